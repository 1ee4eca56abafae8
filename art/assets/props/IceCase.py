"""A white polystyrene case without its lid, full of ice."""
from dataclasses import replace

import numpy as np

from assets.props._prop import AROUND, on_side, write
from kit import bake, hard
from kit.finishes import PLASTIC
from kit.marks import lettering, stamp

HALF_WIDTH, HALF_DEPTH, HEIGHT, WALL = .37, .24, .40, .05
FOAM = PLASTIC.tinted(.86, .87, .88)
ICE = replace(PLASTIC, colour=(.62, .82, .92), worn=(.92, .98, 1), dirt=0, rough=.12)

bake.clear()
kit = hard.Kit("IceCase")
kit.box((-HALF_WIDTH, -HALF_DEPTH, 0), (HALF_WIDTH, HALF_DEPTH, HEIGHT), FOAM, bevel=.02, steps=2).cut(
    kit.box((-HALF_WIDTH + WALL, -HALF_DEPTH + WALL, .2), (HALF_WIDTH - WALL, HALF_DEPTH - WALL, HEIGHT + .1)))
chance = np.random.default_rng(9)
for x in np.linspace(-.24, .24, 5):
    for y in (-.11, .01, .12):
        size = chance.uniform(.055, .075)
        kit.box((-size, -size, -size), (size, size, size), ICE, bevel=.012).move(
            (x, y, HEIGHT - chance.uniform(.03, .06)), turn=chance.uniform(0, 90, 3))
write(kit, [(stamp(lettering("ICE"), on_side(facing, HALF_WIDTH if facing[0] else HALF_DEPTH, .17), facing, .2, worn=.2), (.06, .34, .66))
            for facing in AROUND], size=256, scale=5)
