"""Makes children of the grown-ups with whom judge.ts tunes: pitch and resonances go up together, the pace stays.

usage: python3 make_children.py FOLDER VOICES.json...
Needs sox. Writes FOLDER/voices.json.
"""
import json, subprocess, sys
from pathlib import Path

CHANGES = {"new, GnuSpeech, man": "speed 1.4 tempo 0.7", "new, Czech man 1": "speed 1.3 tempo 0.78", "new, Czech man 2": "speed 1.4 tempo 0.7",
           "espeak-ng, US woman": "speed 1.22 tempo 0.8", "new, espeak-ng, Klatt man": "speed 1.4 tempo 0.7", "festival slt-hts": "speed 1.35 tempo 0.74"}

folder, made = Path(sys.argv[1]).absolute(), []
folder.mkdir(parents=True, exist_ok=True)
spoken = [one for path in sys.argv[2:] for one in json.loads(Path(path).read_text())]
for voice, change in CHANGES.items():
    for one in (one for one in spoken if one["voice"] == voice):
        file = folder / f"{len(made)}.wav"
        subprocess.run(["sox", "-V1", one["file"], "-r", "16000", "-c", "1", "-b", "16", file, *change.split(), "gain", "-n", "-3"], check=True)
        made.append({**one, "voice": "child of " + voice, "file": str(file)})
folder.joinpath("voices.json").write_text(json.dumps(made))
print(len(made), "recordings")
