"""The galleries: three drifts that meet in a cavern, where the vein was thickest."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import FLAME, sprite
from kit.level.tiles import step
from kit.street.army import crates
from kit.street.fittings import bar, ladder
from kit.street.furniture import body_bag, carton, fire_drum, pallet, tyre

from assets.levels.mine._ground import CAVERN, TERRACE, cave_floor, cave_roof
from assets.levels.mine._things import (LAMPLIGHT, ORE, STEEL, TIMBER, boulder, bulb, heap, lattice, square, timber_set,
                                        tub, tub_track)
from assets.levels.mine._tiles import STRATA

PILLAR = (-39, 39)
FIRES = {(-24.5, 50): 420, (-46, 33): 420, (-8, 31.6): 130, (-60, 43.6): 130}      # and their power
PENDANTS = (-29, 33), (-27, 46), (-43, 48)
GOLD = (3.2, 2.3, .7)


def drifts(site):
    for x, z in (*((x, 29) for x in np.arange(-15.5, 17, 4.4)), *((x, 46) for x in np.arange(-72.4, -50, 4.4))):
        with site.at(x, float(cave_floor(x, z)), z):
            timber_set(site, 7.4, 5.6)
    for z in (17.6, 22):
        with site.at(-32, 0, z, yaw=90):
            timber_set(site, 7.4, 5.6)
    for x, z in ((13, 29), (4, 29), (-5, 29), (-13.4, 29), (-32, 20), (-54, 46), (-62, 46), (-70, 46)):
        with site.at(x, float(cave_floor(x, z)) + 4.4, z + .8):
            bulb(site)


def rails(site):
    for x, y, z, length, climb in ((-18, 0, 29, 21.2, 19.3), (-37, 0, 29, 19, 0), (-68, TERRACE, 46, 19.3, -21.2),
                                   (-50, 0, 46, 14, 0), (-92, TERRACE, 46, 24, 0)):
        with site.at(x, y, z, roll=climb):
            tub_track(site, length)
    for x, z, load, yaw in ((-45.6, 46, ORE, 0), (-42, 46, None, 0), (-32, 35, ORE, 90)):
        site.put(tub, x, z, load, yaw=yaw)


def pillar(site):
    """Left standing to carry the roof."""
    turns, top = np.arange(11) * 2 * np.pi / 11, float(cave_roof(*PILLAR)) + 1
    rings = [np.stack([np.sin(turns) * wide * own, np.full(11, y * top), np.cos(turns) * wide * own], 1)
             for (wide, y), own in zip(((4.2, -.04), (3.4, .12), (2.7, .34), (2.5, .55), (3.2, .8), (4.8, 1)),
                                       site.rng.uniform(.84, 1.1, (6, 11)))]

    def dress(side, corners):
        """The tile goes round it once, so that there is no seam."""
        return STRATA.tinted(.78, .84, .93), np.column_stack([np.array((0, 1, 1, 0)) + side, corners[:, 1]]) * (14 / 11, 1)

    with site.at(PILLAR[0], 0, PILLAR[1]):
        site.skin(rings, None, dress=dress)
        site.obstacle(6, 6, 9)


def scaffold(site):
    """From which they drilled under the roof."""
    lattice(site, square(2.4, 0), square(2.4, 8), 3, TIMBER, .2)
    for y in (4.2, 8):
        site.box((-2.7, 2.7), (y, y + .14), (-2.7, 2.7), TIMBER)
    ladder(site, (-2.7, 0, 0), (-2.7, 9, 0), (0, 0, .4))
    with site.at(.4, 8.2, 0, yaw=30):
        site.pipe([(-1, .5, 0), (.6, 1.1, 0), (.7, 1.15, 0), (2.6, 1.8, 0)], (.28, .28, .08, .08), STEEL, 6)
        bar(site, (0, 0, 0), (0, .9, 0), .08)
    site.obstacle(5, 5, 7)


def props(site):
    """What holds the roof of the cavern; some of it has burnt."""
    for x, z in ((-30, 27), (-21.4, 39), (-46, 44), (-33, 53), (-24, 43.6)):
        top = float(cave_roof(x, z)) + .3
        with site.at(x, 0, z, yaw=site.rng.uniform(0, 90)):
            site.pipe([(0, -.2, 0), (0, top, 0)], (.44, .38), TIMBER.tinted(.8), 7)
            for turn in (0, 90):
                with site.at(yaw=turn):
                    bar(site, (-1.9, top - .2, 0), (0, top - 2.6, 0), .17, TIMBER.tinted(.7))
                    bar(site, (1.9, top - .2, 0), (0, top - 2.6, 0), .17, TIMBER.tinted(.7))
            site.obstacle(.8, .8, 8)


def timber_heap(site, power):
    """In one state of the light it burns."""
    for number in range(9):
        x, z, turn = site.rng.normal(size=3) * (.5, .5, 12)
        with site.at(x, .2 + number // 3 * .45, z, yaw=number // 3 * 70 + turn):
            bar(site, (-1.8, 0, 0), (1.8, 0, 0), .2, TIMBER.tinted(.34))
    with site.circuit("blaze"):
        site.lathe([(1.6, .05), (1.1, .5), (.1, .9)], sprite("embers").tinted(.5).shining(2.4, (1.1, .55, .25)), 8)
        site.lamp((0, 2.6, 0), FLAME, power, at_dusk=1)
    site.obstacle(2.6, 2.6, 3)


def cavern(site):
    pillar(site)
    site.put(scaffold, -23.6, 35, yaw=12)
    for (x, z), power in FIRES.items():
        site.put(timber_heap, x, z, power)
    for x, z in PENDANTS:
        with site.circuit("gallery"):
            site.lamp((x, 6.6, z), LAMPLIGHT, 330, at_dusk=1)
    for x, z, size in ((-46.6, 53.4, 3.6), (-20.6, 53, 2.6)):
        site.put(heap, x, z, size, STRATA.tinted(.8))
    for thing, x, z, *details in (
            (crates, -36, 53.6, 6), (crates, -47.4, 28, 4), (carton, -34, 51), (body_bag, -30, 41), (body_bag, -36, 31.6),
            (tyre, -44, 40), (pallet, -20, 45.6), (fire_drum, -31, 48), (body_bag, -64, 44), (crates, 7, 31.4, 3),
            (body_bag, 6, 27)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    for x, z, size in ((-48.4, 38.6, 1.2), (-19.6, 26.4, 1), (-37, 25.4, 1.2), (-28, 54.6, 1.4), (-34.8, 42.6, .8),
                       (-6, 26, .7), (-57, 48.6, .8)):
        site.put(boulder, x, z, size)


def veins(site):
    """Gold runs through the walls, and glints where light falls on it."""
    def seam(rng):
        y, x = np.mgrid[-1:1:96j, -1:1:96j]
        line = step(.2, .05, np.abs(y + np.sin(x * 2.4 + rng.random() * 6) * .34))
        return line * np.clip(.35 + grime.smear(rng), 0, 1) * step(1, .8, np.abs(x))

    (x0, x1), (z0, z1) = CAVERN.xs, CAVERN.zs
    for x, y, z, yaw in ((x0, 4, 36, -90), (x0, 7, 52, -90), (-44, 5, z1, 0), (-30, 6, z1, 0), (-22, 3.6, z1, 0), (x1, 5, 44, 90),
                         (x1, 3, 52, 90), (-44, 5, z0, 180), (-24, 6, z0, 180),
                         (PILLAR[0], 5, PILLAR[1] - 3, 0), (PILLAR[0] + 3, 4, PILLAR[1], 90)):
        with site.at(x, y, z, yaw, roll=site.rng.normal() * 16):
            site.decal(seam(site.rng), 10, 5, GOLD, depth=2.4)


def build(site):
    for part in (drifts, rails, cavern, props, veins):
        with site.random_stream(part.__name__):
            part(site)
