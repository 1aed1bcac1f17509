"""Cuts out what some thirty actors say in a freely given adventure game, for judge.ts: people with accents, who speak as fast as people do.

usage: python3 make_actors.py FOLDER VOICES.json       (after make_voices.py)
Needs ffmpeg, sox and Debian's flight-of-the-amazon-queen. For measuring only: the game may be given on but not sold, so nothing
of it is in the model. Its sound ends at 5.5 kHz; what goes on behind these people is made as narrow.
"""
import json, re, struct, subprocess, sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

GAME = Path("/usr/share/scummvm/flight-of-the-amazon-queen/queen.1c")
HEADER, TALK_HEADER, OPTIONS = 13, 20, 32
BEHIND = ["television", "music", "Spanish and French (real women)"]
UNCLEAR = ["ape", "dog", "joe"]  # grunts, barks, and the hero, who would outweigh all others

folder = Path(sys.argv[1]).absolute()
game = GAME.read_bytes()
short = lambda data, at: struct.unpack_from(">h", data, at)[0]


def files():
    """Of each its place and size: name, bundle, place, size; 21 bytes an entry."""
    count = struct.unpack_from(">H", game, HEADER)[0]
    entries = [struct.unpack_from(">12sBII", game, HEADER + 2 + 21 * i) for i in range(count)]
    return {name.split(b"\0")[0].decode(): game[place:place + size] for name, _, place, size in entries}


def strings(talk, at, count):
    """Numbered texts, each at a place that four divides."""
    for _ in range(count):
        number, length = short(talk, at + 2), talk[at + 4]
        yield number, talk[at + 5:at + 5 + length].decode("latin1")
        at = (at + 5 + length + 3) & ~3 if length else at + 5


def lines(held):
    for name in (name for name in held if name.endswith(".DOG")):
        talk, who = held[name][TALK_HEADER:], re.sub(r"\d*\.DOG", "", name).lower()
        key, theirs = short(talk, 4), short(talk, 8)
        for number, text in strings(talk, struct.unpack_from(">H", talk, 22)[0], theirs):
            for i, part in enumerate(text.split("*")):  # a sign for the figure's hands and face follows
                spoken = (part if i == 0 else part[2:]).strip()
                file = f"{key:2d}{number & 0xFFFF:4x}P{i + 1:x}.SB".replace(" ", "0")
                if file in held and re.fullmatch(r"[A-Za-z ,.!?'-]*[A-Za-z]{2}[A-Za-z ,.!?'-]*", spoken) and who not in UNCLEAR:
                    yield f"actor, {who}", spoken, file


def made(job):
    voice, text, source, command = job
    file = folder / f"{source}.wav"
    subprocess.run(command.format(file=file), shell=True, input=held.get(source), check=True)
    return {"voice": voice, "text": text, "file": str(file)}


folder.mkdir(parents=True, exist_ok=True)
held = files()
jobs = [(voice, text, file, "ffmpeg -v error -y -f mp3 -i - -ar 16000 -ac 1 {file}") for voice, text, file in {line[2]: line for line in lines(held)}.values()]
behind = [one for one in json.loads(Path(sys.argv[2]).read_text()) if one["voice"] in BEHIND]
jobs += [("narrow, " + one["voice"], "", f"behind-{i}", f"sox -V1 {one['file']} -b 16 {{file}} lowpass 5400 lowpass 5400 lowpass 5400") for i, one in enumerate(behind)]
with ThreadPoolExecutor(6) as pool:
    voices = list(pool.map(made, jobs))
folder.joinpath("voices.json").write_text(json.dumps(voices))
print(len(voices), "recordings")
