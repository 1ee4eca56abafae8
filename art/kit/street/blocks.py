"""The rest of the town, as flights show it: yards behind the houses, then block upon block until the fog hides them."""
from itertools import product

import numpy as np

from ..level.surfaces import BRICK, CONCRETE, CORRUGATED, sprite
from .houses import ROOFING, STOREY

BLOCK, SIDE_STREET = (46, 30), 12
YARD = CONCRETE.tinted(.34, .36, .28)
FACADES = 1, .8, .62


def yards(site, x0, x1, depth):
    """From the frame's origin along z, closed off by a wall, with sheds and fences between them."""
    site.box((x0, x1), (0, 2.6), (depth - .4, depth), BRICK.tinted(.7), skip="xXy")
    for x in np.arange(x0 + 12, x1 - 6, 13):
        site.box((x - .15, x + .15), (0, 2.3), (0, depth - .4), BRICK.tinted(.6), skip="yzZ")
        width, length, height = site.rng.uniform((3, 3, 2.4), (6, 6, 3.4))
        with site.at(x + 6, 0, depth - 4, yaw=site.pick((0, 90))):
            site.block(width, height, length, site.pick((BRICK.tinted(.6), CORRUGATED.tinted(.6))), skip="yY")
            site.slab(-width / 2 - .3, width / 2 + .3, -length / 2 - .3, length / 2 + .3, height, CORRUGATED.tinted(.4))


def _block(site, width, depth):
    """Houses on three sides of a court."""
    for x, z, wide, deep in ((-width * .36, 0, width * .28, depth), (width * .12, depth * .3, width * .68, depth * .4),
                             (width * .3, -depth * .22, width * .34, depth * .46)):
        height = STOREY * site.pick((2, 3, 3, 4))
        with site.at(x, 0, z):
            site.block(wide, height, deep, sprite("facade").tinted(site.pick(FACADES)), skip="yY")
            site.slab(-wide / 2, wide / 2, -deep / 2, deep / 2, height, ROOFING)


def blocks(site, x0, x1, z0, z1):
    pitch = np.add(BLOCK, SIDE_STREET)
    for x, z in product(np.arange(x0 + pitch[0] / 2, x1, pitch[0]), np.arange(z0 + SIDE_STREET + BLOCK[1] / 2, z1, pitch[1])):
        with site.at(x, 0, z, yaw=site.pick((0, 180))), site.random_stream("block", x, z):
            _block(site, *BLOCK)
