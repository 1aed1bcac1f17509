"""Half of a trained listener and half of the one from which it went on: it hears strangers better than either.

usage: python3 blend.py OUTPUT.bin LISTENER.bin...
"""
import json, struct, sys
import torch
from train import begun, export

output, *paths = sys.argv[1:]
model, *others = (begun(path)[0].eval() for path in paths)
with torch.no_grad():
    for weights, *same in zip(model.parameters(), *(other.parameters() for other in others)):
        weights.copy_(sum(same, weights) / len(paths))
for norm in model.norms:  # has melted into the weights
    norm.eps, norm.weight.data, norm.bias.data = 0, torch.ones_like(norm.weight), torch.zeros_like(norm.bias)
with open(paths[0], "rb") as file:
    header = json.loads(file.read(struct.unpack("<I", file.read(4))[0]))
export(model, output, header["prior"])
