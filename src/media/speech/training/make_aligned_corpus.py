"""The same as make_corpus.py with speakers that tell no times: the listener itself finds them.

usage: python3 make_aligned_corpus.py CMU_DICTIONARY_JS OUTPUT.npz COUNT LISTENER.bin pico | rhvoice
Needs Debian's libttspico-utils (an American and a British woman, and four voices of other languages for talk that goes on behind
a child) or rhvoice and rhvoice-english (an American man and woman).
"""
import random, subprocess, sys, tempfile, wave
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path
import numpy as np
import torch
from make_corpus import FOREIGN, FRAME, HERE, PHONES, dictionary, list_of
from train import EDGES, begun, filters, normalise, settle, spectrum

ENGLISH = {"pico": ["en-US", "en-GB"], "rhvoice": ["bdl", "clb"]}
OTHERS = {"pico": ["de-DE", "es-ES", "fr-FR", "it-IT"], "rhvoice": []}
FIRST_VOICE = {"pico": 90, "rhvoice": 96}
# What these speakers may make of a sound, as in pronunciation.ts.
NEAR = {"ax": ["ah", "ih", "eh", "uh", "iy", "uw", "ey", "ae", "aa", "er"], "aa": ["ao", "ah"], "ao": ["aa", "ow"], "er": ["ax", "ah"], "ah": ["ax"], "ih": ["ax", "iy"], "t": ["d"], "ae": ["aa"]}
OTHER_COST = 0.7
POOREST = 0.12  # of the readings, in which a word was said in another way


def speak(job):
    voice, text, pitch, speed = job
    with tempfile.NamedTemporaryFile(suffix=".wav", dir="/dev/shm") as file:
        if "-" in voice:
            subprocess.run(["pico2wave", "-l", voice, "-w", file.name, f'<pitch level="{pitch}"><speed level="{speed}">{text}</speed></pitch>'], capture_output=True)
        else:
            subprocess.run(["RHVoice-test", "-p", voice, "-R", "16000", "-t", f"{pitch}", "-r", f"{speed}", "-o", file.name], input=text.encode(), capture_output=True)
        with wave.open(file.name) as sound:
            samples = np.frombuffer(sound.readframes(-1), "<i2")
    spoken = np.flatnonzero(np.abs(samples) > 100)
    samples = samples[max(0, spoken[0] - 800):spoken[-1] + 2400]
    return samples[:len(samples) // FRAME * FRAME]


def align(fit, words):
    """Of each frame the sound that is heard, and how much worse than the best these sounds fit."""
    states = [(0, [0])]
    for phones in words:
        for i, phone in enumerate(phones):
            silent = phone == "r" and i and phones[i - 1] in "aa ao eh ih uh er".split()  # "car" as the British say it
            states.append((1 + silent, [PHONES.index(one) for one in [phone, *NEAR.get(phone, [])]]))
        states.append((0, [0]))
    fits = np.stack([(fit[:, phones] - OTHER_COST * (np.arange(len(phones)) > 0)).max(1) for _, phones in states], 1)
    may_miss = np.array([kind != 1 for kind, _ in states])
    path, origins = np.full(len(states), -np.inf), []
    path[0], path[1] = fits[0, 0], fits[0, 1]
    for now in fits[1:]:
        ways = np.full((4, len(states)), -np.inf)
        ways[0] = path
        ways[1, 1:] = path[:-1]
        ways[2, 2:] = np.where(may_miss[1:-1], path[:-2], -np.inf)
        ways[3, 3:] = np.where(may_miss[1:-2] & may_miss[2:-1], path[:-3], -np.inf)
        origins.append(ways.argmax(0))
        path = ways.max(0) + now
    state = len(states) - 1 - int(path[-2] > path[-1])
    total, of_frames = path[state], [state]
    for origin in origins[::-1]:
        state -= origin[state]
        of_frames.append(state)
    of_frames = np.array(of_frames[::-1])
    labels = np.zeros(len(fit), np.uint8)
    for state in np.unique(of_frames):
        here, phones = of_frames == state, states[state][1]
        labels[here] = phones[int((fit[here][:, phones].sum(0) - OTHER_COST * here.sum() * (np.arange(len(phones)) > 0)).argmax())]
    return labels, (fit.max(1).sum() - total) / len(fit)


def main():
    random.seed(4)
    torch.set_num_threads(1)
    lexicon = dictionary(sys.argv[1])
    words = [word for word in (HERE / "words.txt").read_text().split() if word.lower() in lexicon]
    sentences = [line for line in (HERE / "sentences.txt").read_text().splitlines() if all(word in lexicon for word in wordsIn(line))]

    def text():
        kind = random.random()
        pool = words if kind < 0.6 else list_of(lexicon)
        return random.choice(sentences) if kind < 0.15 else " ".join(random.choice(pool) for _ in range(random.randint(1, 6)))

    count, maker = int(sys.argv[3]), sys.argv[5]
    english, others = ENGLISH[maker], OTHERS[maker]
    voices = [voice for voice in english for _ in range(count // 2)] + [voice for voice in others for _ in range(count // 20)]
    jobs = [(voice, text() if voice in english else " ".join(random.sample(sentences, 2)), random.randint(70, 170), random.randint(60, 125)) for voice in voices]
    with ThreadPoolExecutor(4) as pool:
        sounds = list(pool.map(speak, jobs))
    model, _ = begun(sys.argv[4])
    silence = np.random.default_rng(1).standard_normal(16000)
    made, misfits = [], []
    for (voice, text_, *_), samples in zip(jobs, sounds):
        if voice in others:
            made.append((samples, np.full(len(samples) // FRAME, FOREIGN, np.uint8), voice))
            misfits.append(0)
            continue
        if not 20 < len(samples) // FRAME < 400:
            continue
        power = spectrum(torch.from_numpy(np.pad(samples, (80, 320)) + 3 * np.resize(silence, len(samples) + 400)).float()[None] / 3000) @ filters(EDGES)
        heard = normalise(power)
        if not made:
            settle(model, heard)
            model.eval()
        with torch.no_grad():
            fit = model(*heard)[0].log_softmax(0).clamp(min=-9).T.numpy()[:len(samples) // FRAME]
        labels, misfit = align(fit, [lexicon[word] for word in wordsIn(text_)])
        made.append((samples, labels, voice))
        misfits.append(misfit)
    most = np.quantile(misfits, 1 - POOREST)
    made = [one for one, misfit in zip(made, misfits) if misfit <= most]
    np.savez(sys.argv[2], samples=np.concatenate([m[0] for m in made]), labels=np.concatenate([m[1] for m in made]),
             lengths=np.array([len(m[1]) for m in made]), voices=np.array([FIRST_VOICE[maker] + (english + others).index(m[2]) for m in made]))
    print(len(made), "utterances,", round(sum(len(m[1]) for m in made) / 50 / 3600, 1), "hours; frames misfit by", np.quantile(misfits, [0.1, 0.5, 0.9]).round(2))


def wordsIn(text):
    return [word for word in "".join(letter if letter.isalpha() or letter == "'" else " " for letter in text.lower()).split()]


if __name__ == "__main__":
    main()
