"""The gravel pit: its floor, the banks all round it, and what grows on them."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import CORRUGATED, EARTH, IRON, METAL
from kit.level.tiles import step
from kit.map.terrain import bumps
from kit.street.furniture import dead_tree, rubble, weeds
from kit.street.road import stripe

from assets.levels.practice._signs import DISTANCES
from assets.levels.practice._tiles import FACE, GRAVEL

WEST, EAST, HALF = -14, 84, 16
SOIL = EARTH.tinted(.8, .78, .68)
MOSS, DAMP, WHEELS = (.30, .16, .42), (.46, .44, .40), (.30, .30, .29)       # what each takes from a colour


def tones(points):
    """The banks are wet at their feet and green where nobody digs; the floor is darkest where wheels and feet went."""
    x, y, z = points.T
    is_outside = np.maximum(step(HALF - 1, HALF + 1, np.abs(z)), step(EAST - 6, EAST - 2, x) + step(WEST, WEST - 2, x))
    on_bank = step(.2, 1.2, y) * is_outside
    factor = (1 + bumps(x + y, z, 26, 61) * .2 + bumps(x, z - y, 7, 62) * .15)[:, None] * np.ones(3)
    factor *= 1 - np.outer(on_bank * step(5.2, 1, y + bumps(x, z, 8, 63) * 1.6), DAMP)
    factor *= 1 - np.outer(on_bank * step(4, 7.5, y) * step(-.3, .6, bumps(x, z, 9, 64)), MOSS)
    return factor * (1 - np.outer((y < .1) * step(9, 3, np.abs(z + bumps(x, z, 30, 65) * 3)), WHEELS))


def bank(site, length, width, height):
    """Heaped up along x, in two terraces; the upper one is rock."""
    profile = np.array([(-.5, -.03), (-.4, .3), (-.33, .42), (-.2, .46), (-.13, .86), (0, 1), (.2, .9), (.5, -.03)])
    rings = []
    for x in np.linspace(-length / 2, length / 2, round(length / 4) + 1):
        wide, high = width * site.rng.uniform(.93, 1.07, 8), height * site.rng.uniform(.9, 1.12, 8)
        rings.append(np.stack([np.full(8, x) + site.rng.normal(size=8) * .5, profile[:, 1] * high, profile[:, 0] * wide], 1))

    def dress(side, corners):
        return (FACE if side in (0, 1, 3) else SOIL), np.stack([corners[:, 0], corners[:, 1] + corners[:, 2]], 1)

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


def gravel_works(site):
    """On the far bank: a hopper on its legs, and the belt that filled it."""
    steel, sheet = METAL.tinted(.5, .34, .22), CORRUGATED.tinted(.6, .5, .38)
    with site.detail(2, solid=False):
        with site.at(97, 8, 12):
            for x, z in ((-4, -4), (-4, 4), (4, 4), (4, -4)):
                site.pipe([(x, 0, z), (x * .9, 13, z * .9)], .3, steel, 5)
                for y in (0, 6.5):
                    site.pipe([(x, y, z), (z * .95, y + 6.5, -x * .95)], .14, steel, 4)
            rings = [[(x * size, y, z * size) for x, z in ((-4, -4), (-4, 4), (4, 4), (4, -4))]
                     for y, size in ((10, .35), (14, 1.05), (21, 1.05))]
            site.skin(rings, sheet)
            site.box((-4.6, 4.6), (21, 21.5), (-4.6, 4.6), steel)
            site.box((-2, 2), (21.5, 25), (-2, 2), sheet, skip="y")
        for side in (-1, 1):
            site.pipe([(99, 3, -34 + side), (97, 30, 8 + side)], .2, steel, 4)
        for share in np.linspace(.04, 1, 15):
            x, y, z = np.array((99, 3, -34)) + np.array((-2, 27, 42)) * share
            site.box((x - .15, x + .15), (y - .9, y + .9), (z - 1, z + 1), steel)
            if share < .85 and round(share * 14) % 4 == 0:
                site.pipe([(x, 0, z), (x, y, z)], .22, steel, 4)
        site.face([(98.2, 3.2, -35), (96.2, 30.2, 7), (97.8, 30.2, 7), (99.8, 3.2, -35)], IRON.tinted(.7))
        site.face([(99.8, 3.1, -35), (97.8, 30.1, 7), (96.2, 30.1, 7), (98.2, 3.1, -35)], IRON.tinted(.5))


def floor_of_the_pit(site):
    for x in DISTANCES:
        stripe(site, x, 0, 23, .3, yaw=90)
    stripe(site, 4.4, 0, 23, .4, grime.YELLOW_PAINT, yaw=90)
    grime.strewn(site, grime.on_ground, (WEST, EAST), (-HALF, HALF), 150, (grime.cloud, 9, 5, (.66, .62, .56)),
                 (grime.cloud, 5, 3, grime.DUST), (grime.footprints, 7, 1.6, grime.DIRT), (grime.scratches, 5, 3, grime.DIRT),
                 (grime.skid_marks, 12, 5, grime.DIRT), (grime.splash, 3, 2.6, grime.OIL), (grime.smear, 7, 1.6, grime.OLD_BLOOD))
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
    site.washes.append(tones)
    for part in (ground, banks, gravel_works, floor_of_the_pit):
        with site.random_stream(part.__name__):
            part(site)
