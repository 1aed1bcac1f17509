"""Finds the weights in engine/wordScore.ts with which right readings pass and wrong ones fail, sentences and single words at once.

usage: npx tsx judge.ts features MODEL.bin VOICES.json... > FEATURES; python3 fit.py FEATURES
Needs PyTorch. Of what it finds for short texts, take a third of the way: they must not be refused. First it tells what passes of voices that took no part in the fit, each third left out in turn.
"""
import json, math, sys
from collections import defaultdict
import torch
from torch.nn import functional as F

PASS, STEEPNESS, SAID = 1.1, 0.8, 4  # as in wordScore.ts and SpeechScorer.ts
LONE = 0.5
BEGIN = [[-0.072, -0.266, -0.323, -3.096, -0.417, 3.301], [-0.235, -0.243, -0.878, -1.465, 0.601, 4.222]]  # among others, alone
WORDS = 12

cases = [case for case in map(json.loads, open(sys.argv[1])) if case["ways"]]
shape = len(cases), 3, WORDS
features, sounds, said = torch.zeros(*shape, 6), torch.zeros(shape), torch.zeros(len(cases), WORDS)
for i, case in enumerate(cases):
    said[i, :len(case["said"])] = torch.tensor(case["said"]).float()
    for way, found in enumerate(case["ways"]):
        count = len(found["sounds"])
        features[i, way, :count] = F.pad(torch.tensor(found["features"]), (0, 1), value=1)
        sounds[i, way, :count] = torch.tensor(found["sounds"]) + 1.0
counts = torch.tensor([len(case["said"]) for case in cases])[:, None, None]
brevity = ((4 - counts) / 3).clamp(min=0)
right = torch.tensor([case["kind"].startswith("right") for case in cases]).float()
isolated = counts[:, 0, 0] == 1
# What it costs to judge a case wrongly: a child refused though right stops speaking, and one that keeps silent has read nothing.
COSTS = {"right line, television": 0.8, "right": 1.5, "other line, television": 2, "other line": 1.5, "television alone": 4}
cost = torch.tensor([next((cost for kind, cost in COSTS.items() if case["kind"].startswith(kind)), 1.0) for case in cases])
cost[isolated] = torch.where(right[isolated] > 0, 3.0, 0.75)
share = sounds / sounds.sum(-1, keepdim=True).clamp(min=1)


def score(weights, is_said):
    """Of each reading, as in SpeechScorer.ts; and how sure each of its words is."""
    among, alone = features @ weights[0], features @ weights[1]
    odds = among + (alone - among) * brevity - PASS / counts
    words = 10 * torch.sigmoid(STEEPNESS * odds + math.log(1.5))
    said = is_said(words) * (sounds > 0)
    around = F.pad(said[..., :-1], (1, 0), value=1) * F.pad(said[..., 1:], (0, 1))
    scores = (words * share).sum(-1) * ((said + LONE * (1 - said) * around * (counts > 3)) * share).sum(-1)
    best = scores.masked_fill(sounds.sum(-1) == 0, -1).max(1)
    return best.values, odds[torch.arange(len(cases)), best.indices], sounds[torch.arange(len(cases)), best.indices] > 0


def fit(taught):
    begin = torch.tensor(BEGIN)
    weights = begin.clone().requires_grad_()
    learner = torch.optim.Adam([weights], 0.03)
    weight = cost * taught
    for _ in range(500):
        scores, odds, there = score(weights, lambda words: torch.sigmoid(3 * (words - SAID)))
        readings = F.binary_cross_entropy_with_logits(1.5 * (scores - 6), right, weight, reduction="sum") / weight.sum()
        there = there * taught[:, None]
        words = F.binary_cross_entropy_with_logits(odds, said, there, reduction="sum") / there.sum()
        loss = readings + 0.15 * words + 0.01 * ((weights - begin) ** 2).sum()
        learner.zero_grad()
        loss.backward()
        learner.step()
    return weights.detach()


def passing(weights):
    return (score(weights, lambda words: (words >= SAID).float())[0] >= 5.95).float()


torch.set_num_threads(1)
voices = sorted({case["voice"] for case in cases})
of = torch.tensor([voices.index(case["voice"]) for case in cases])
apart = torch.zeros(len(cases))
for third in range(3):
    apart = torch.where(of % 3 == third, passing(fit((of % 3 != third).float())), apart)
kinds = defaultdict(list)
for case, passes in zip(cases, apart.tolist()):
    kinds[case["kind"]].append(passes)
for kind, passes in kinds.items():
    print(f"{100 * sum(passes) / len(passes):3.0f} of 100 pass: {kind}")
for name, row in zip(["among others", "alone"], fit(torch.ones(len(cases))).tolist()):
    print(f"{name}: weights {[round(value, 3) for value in row[:-1]]}, bias {row[-1]:.3f}")
