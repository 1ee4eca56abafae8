"""Stones in a sling, which are drawn across the firing range on a line. Who hits the red one loses points."""
from dataclasses import replace
from random import Random

import numpy as np

from assets.props._prop import write
from kit import bake, hard
from kit.finishes import CANVAS, RUST, STEEL

PALE = replace(RUST, colour=(.74, .71, .64), worn=(.88, .86, .80), dirt=.4, wear=.6)
RED = replace(PALE, colour=(.80, .07, .05), worn=(.70, .62, .56))
ROPE = CANVAS.tinted(.55, .46, .30)
SLING = (.23, .17, .10), (.25, .18, .30), (.10, .08, .55), (0, 0, .80)
TOP = 1.55

for name, finish in (("Stone", PALE), ("StoneRed", RED)):
    bake.clear()
    kit, chance = hard.Kit(name), Random(5)
    sections = [(z, -reach * chance.uniform(.85, 1.1), reach * chance.uniform(.85, 1.1), reach * chance.uniform(1, 1.25))
                for z, reach in ((0, .10), (.06, .19), (.20, .25), (.34, .25), (.46, .17), (.52, .08))]
    kit.loft("z", sections, finish, bevel=0, square=2.7, sides=10, between=1)
    for x in (-1, 1):
        for y in (-1, 1):
            for start, end in zip(SLING, SLING[1:]):
                kit.tube(np.multiply(start, (x, y, 1)), np.multiply(end, (x, y, 1)), .012, ROPE, bevel=0, sides=5)
    kit.tube((0, 0, .78), (0, 0, TOP), .014, ROPE, bevel=0, sides=6)
    kit.lathe((-.025, 0, TOP), (1, 0, 0), [(0, .07), (.015, .05), (.035, .05), (.05, .07)], STEEL, sides=12)
    write(kit, size=512, scale=5)
