"""The gravel pit: its floor, the banks all round it, and what grows on them."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import CONCRETE, EARTH
from kit.street.furniture import dead_tree, rubble, weeds
from kit.street.road import stripe

from assets.levels.practice._signs import DISTANCES

WEST, EAST, HALF = -14, 84, 16
GRAVEL, SOIL, ROCK = EARTH.tinted(1.1, 1.04, .94), EARTH.tinted(.86, .8, .68), CONCRETE.tinted(.72, .64, .52)


def bank(site, length, width, height):
    """Heaped up along x, in two terraces; the upper one is rock."""
    profile = np.array([(-.5, -.03), (-.4, .3), (-.33, .42), (-.2, .46), (-.13, .86), (0, 1), (.2, .9), (.5, -.03)])
    rings = []
    for x in np.linspace(-length / 2, length / 2, round(length / 4) + 1):
        wide, high = width * site.rng.uniform(.93, 1.07, 8), height * site.rng.uniform(.9, 1.12, 8)
        rings.append(np.stack([np.full(8, x) + site.rng.normal(size=8) * .5, profile[:, 1] * high, profile[:, 0] * wide], 1))

    def dress(side, corners):
        return (ROCK if side in (0, 1, 3) else SOIL), np.stack([corners[:, 0], corners[:, 1] + corners[:, 2]], 1)

    with site.detail(3):
        site.skin(rings, None, closed=False, dress=dress)


def ground(site):
    with site.detail(8):
        for x in range(WEST - 4, EAST + 8, 10):
            site.slab(x, x + 10, -HALF - 3, HALF + 3, 0, GRAVEL)
    with site.detail(.5, solid=False):
        site.slab(-200, 260, -200, 200, -.3, SOIL)
    site.floor(-6.6, 76, -12.5, 12.5)


def banks(site):
    for x, z, yaw, length, width, height in ((36, HALF + 7, 0, 124, 18, 11), (36, -HALF - 7, 180, 124, 18, 10),
                                             (EAST + 6, 0, 90, 50, 20, 14), (WEST - 7, 0, -90, 50, 18, 10)):
        with site.at(x, 0, z, yaw=yaw):
            bank(site, length, width, height)
    for x, z in ((4, 23.5), (27, 24), (61, 23), (16, -23), (48, -24), (72, -23.4), (91, 9), (92, -12)):
        site.put(dead_tree, x, z, lift=9)


def floor_of_the_pit(site):
    for x in DISTANCES:
        stripe(site, x, 0, 23, .3, yaw=90)
    stripe(site, 4.4, 0, 23, .4, grime.YELLOW_PAINT, yaw=90)
    for _ in range(46):
        x, z = site.rng.uniform((WEST, -HALF), (EAST, HALF))
        grime.on_ground(site, x, z, grime.cloud(site.rng), site.rng.uniform(5, 13), site.rng.uniform(3, 8), (.66, .62, .54))
    for z in (-1.9, 1.9):
        grime.on_ground(site, 40, z, grime.smear(site.rng), 76, 1.6, (.62, .58, .52))
    for x, z, size in ((18, -3, 3), (27, 5, 4), (41, -6, 4), (55, 2, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.OLD_BLOOD)
    for x, z in ((22, 14.4), (69, -13.6), (77, 11), (34, -14)):
        site.put(rubble, x, z, 5, 3, 14, 1)
    for _ in range(90):
        x, side = site.rng.uniform(WEST, EAST), site.rng.choice((-1, 1))
        with site.at(x, 0, side * site.rng.uniform(10.5, HALF)):
            weeds(site)


def build(site):
    for part in (ground, banks, floor_of_the_pit):
        with site.random_stream(part.__name__):
            part(site)
