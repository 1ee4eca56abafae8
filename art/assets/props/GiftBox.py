"""A present in dotted paper with a golden bow."""
from dataclasses import replace
import numpy as np
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import PLASTIC
from kit.sdf import step

HALF, HEIGHT, BAND = .28, .50, .05
PAPER, RIBBON = PLASTIC.tinted(.78, .10, .13), replace(PLASTIC, colour=(.98, .76, .22), worn=(1, .9, .5))
bake.clear()
kit = hard.Kit("GiftBox")
kit.box((-HALF, -HALF, 0), (HALF, HALF, HEIGHT - .1), PAPER, bevel=.008)
kit.box((-HALF - .015, -HALF - .015, HEIGHT - .12), (HALF + .015, HALF + .015, HEIGHT), PAPER, bevel=.008)
for angle, top in ((0, HEIGHT + .003), (90, HEIGHT + .006)):
    kit.box((-BAND, -HALF - .004, 0), (BAND, HALF + .004, HEIGHT - .11), RIBBON, bevel=0).move(turn=(0, 0, angle))
    kit.box((-BAND, -HALF - .019, HEIGHT - .123), (BAND, HALF + .019, top), RIBBON, bevel=0).move(turn=(0, 0, angle))
LOOP = [(.01, HEIGHT + .02), (.09, HEIGHT + .13), (.19, HEIGHT + .15), (.21, HEIGHT + .06), (.03, HEIGHT + .01)]
for angle in range(30, 390, 72):
    kit.bar(LOOP, .085, .006, RIBBON, bevel=0).move(turn=(0, 0, angle))
kit.lathe((0, 0, HEIGHT), (0, 0, 1), [(0, .05), (.05, .055), (.08, .03)], RIBBON, sides=8)


def dots(place, normal):
    cell = ((place + .062) / .124 % 1 - .5) * (1 - np.abs(normal))
    on_paper = (np.abs(place[:2]).min(0) > BAND + .01) & (place[2] < HEIGHT + .001)
    return step(.17, .14, np.linalg.norm(cell, axis=0)) * on_paper


write(kit, [(dots, (.96, .90, .80))], scale=4)
