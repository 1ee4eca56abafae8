"""The survivors' wall: sandbags, boards and a sheet of roofing, propped from behind."""
from random import Random
import numpy as np
from assets.props._boards import board
from assets.props._prop import STENCIL_WHITE, TIMBER_UPRIGHT, write
from kit import bake, hard
from kit.finishes import CANVAS, PAINT
from kit.marks import lettering, stamp

bake.clear()
kit, chance = hard.Kit("Barricade"), Random(7)
for x in (-1.9, -.1, 1.9):
    kit.box((x - .06, 0, 0), (x + .06, .11, chance.uniform(1.55, 1.75)), TIMBER_UPRIGHT.shaded(.7), bevel=.008)
    kit.plate([(.10, 1.25), (.10, 1.12), (.68, 0), (.79, 0)], x - .04, x + .04, TIMBER_UPRIGHT.shaded(.8), bevel=0)
for x in (-1, .95):
    for z in (.62, .96, 1.32):
        board(kit, chance, 2.25, -.002 * x, z, chance.uniform(-5, 5), x)
board(kit, chance, 2.2, -.04, 1.0, 24, -1)

waves = [(x, -.075 + .018 * (-1) ** i) for i, x in enumerate(np.linspace(.25, 1.75, 24))]
sheet = kit.plate(waves + [(x, y + .006) for x, y in waves[::-1]], .45, 1.42, PAINT.tinted(.50, .17, .12), bevel=0)
sheet.move(turn=(0, -90, 0)).move(turn=(0, 0, -90)).move(turn=(0, 2, 0))

BAG = [(-.36, .07, .11, .10), (-.30, .02, .17, .18), (-.12, 0, .20, .20), (.12, 0, .20, .20), (.30, .02, .17, .18),
       (.36, .07, .11, .10)]
for y, rows in ((-.27, 3), (.33, 2)):
    for row in range(rows):
        for x in np.arange(-1.72 + row % 2 * .34, 1.8, .69):
            bag = kit.loft("y", BAG, CANVAS.shaded(chance.uniform(.8, 1.1)), bevel=0, sides=8, between=1)
            bag.move((x, y + chance.uniform(-.03, .03), row * .17), (chance.uniform(-3, 3), 0, 90 + chance.uniform(-7, 7)))

marks = [(stamp(lettering("KEEP OUT"), (1.0, -.12, 1.0), (0, -1, 0), .29, worn=.6), STENCIL_WHITE),
         (stamp(lettering("HOLD THE LINE"), (-1, 0, .97), (0, 1, 0), .19, worn=.6), STENCIL_WHITE)]
write(kit, marks, size=1024, scale=10)
