"""The galleries: three drifts that meet in a cavern, where the vein was thickest. What light there is falls from a shaft."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.surfaces import BULB, FLAME, sprite
from kit.level.tiles import step
from kit.street.fittings import bar, ladder
from kit.street.furniture import body_bag, fire_drum, pallet

from assets.levels.mine._gear import barrel, barrow, boxes, cables, canary, duct, helmets, keg, lantern, plunger, tools, tyre
from assets.levels.mine._ground import CAVERN, SHAFT, TERRACE, cave_floor, cave_roof
from assets.levels.mine._signs import plate
from assets.levels.mine._things import (LAMPLIGHT, MERCURY, ORE, STEEL, TIMBER, boulder, bulb, heap, lattice, square,
                                        timber_set, tub, tub_track)
from assets.levels.mine._tiles import STRATA

PILLAR = (-39, 39)
FIRES = {(-24.5, 50): 15, (-46, 33): 15, (-8, 31.6): 7, (-60, 43.6): 7}     # and their power, which reaches 8 units
DAYLIGHT, DARKNESS = (.42, .68, 1), (.26, .46, .90)     # what falls down the shaft; what eyes make of no light at all
PENDANTS = {(-29, 33): LAMPLIGHT, (-27, 46): LAMPLIGHT, (-43, 48): MERCURY}
GOLD = (3.2, 2.3, .7)


def drifts(site):
    for x, z in (*((x, 29) for x in np.arange(-15.5, 17, 4.4)), *((x, 46) for x in np.arange(-72.4, -50, 4.4))):
        with site.at(x, float(cave_floor(x, z)), z):
            timber_set(site, 7.4, 5.6)
    for z in (17.6, 22):
        with site.at(-32, 0, z, yaw=90):
            timber_set(site, 7.4, 5.6)
    for number, (x, z) in enumerate(((13, 30.7), (4, 30.7), (-5, 30.7), (-13.4, 30.7), (-30.3, 20.8), (-54, 47.7), (-62, 47.7),
                                     (-70, 47.7))):             # beside the tracks, where nobody's head is
        with site.at(x, float(cave_floor(x, z)) + 4.4, z):
            bulb(site, is_lit=number % 3 != 1, colour=LAMPLIGHT if number % 2 else MERCURY)


def supplies(site):
    """Air, power and word for those at the face."""
    for path in (((20, 11.6, 27.2), (2, 11.6, 27.2), (-18, 4.6, 27.2)),
                 ((-78, 11.6, 44.2), (-68, 11.6, 44.2), (-50, 4.6, 44.2))):
        for start, end in pairwise(np.array(path)):
            duct(site, start, end)
            cables(site, start + (0, -.9, 5.2), end + (0, -.9, 5.2))
    cables(site, (-28.6, 4, 10), (-28.6, 4, 27))
    for name, x, z, yaw in (("chalk_lamps", 2.1, 29, -90), ("chalk_knock", -11.1, 29, -90), ("way_out", -2.3, 29, 90),
                            ("chalk_days", -59.2, 46, 90), ("chalk_deeper", -68, 46, 90), ("chalk_deeper", -32, 17.6, 0)):
        with site.at(x, float(cave_floor(x, z)) + 4.5, z, yaw), site.detail(6):
            plate(site, name, 3, .74, z=-.28)
    for x, z in ((6.5, 30.6), (-63.6, 47.6)):
        with site.at(x, float(cave_floor(x, z)) + 5.1, z):
            canary(site)


def shaft(site):
    """Dug for air; those who fell asleep on the hill come down here."""
    (x0, x1), (z0, z1), top = SHAFT.xs, SHAFT.zs, 21.0
    with site.detail(4):
        for y0, y1 in pairwise(np.linspace(12.5, top, 4)):
            site.box((x0, x1), (y0, y1), (z0, z1), TIMBER.tinted(.7), skip="yY", inward=True)
        site.box((x0 - .1, x1 + .1), (top - .1, top), (z0 - .1, z1 + .1), BULB.tinted(.62, .80, 1), skip="xXyzZ", inward=True)
        for y in (12, 15, 18):
            for z in (z0 + .16, z1 - .16):
                bar(site, (x0, y, z), (x1, y, z), .2, TIMBER)
        for x in (x0 - .3, x1 + .3):
            site.box((x - .3, x + .3), (11.7, 12.5), (z0 - .6, z1 + .6), TIMBER, skip="")
        for z in (z0 - .3, z1 + .3):
            site.box((x0, x1), (11.8, 12.4), (z - .3, z + .3), TIMBER, skip="xX")
        ladder(site, (x0 + .3, 7, z0 + .8), (x0 + .3, top, z0 + .8), (0, 0, .4))
    x, z = np.mean(SHAFT.xs), np.mean(SHAFT.zs)
    site.lamp((x, top - 2.2, z), DAYLIGHT, 60, aim=(0, 1, 0), cone=89, at_dusk=4)
    site.lamp((x, top - 1, z), DAYLIGHT, 500, aim=(.05, -1, -.02), cone=34, at_dusk=2.5)
    site.lamp((x, 8, z), DAYLIGHT, 40, at_dusk=5.3)              # what the dust in it throws back


def darkness(site):
    """Without it, the lamps would be all that one sees, and shade would be brown."""
    for x, z in (*((x, 29) for x in range(-14, 20, 7)), *((x, 46) for x in range(-74, -50, 7)), (-32, 14), (-32, 21), (-24, 33),
                 (-43, 31), (-45, 50), (-24, 46), (-35, 52)):
        site.lamp((x, float(cave_floor(x, z)) + 4, z), DARKNESS, 15, at_dusk=1)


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
        return STRATA.tinted(.80, .86, .96), np.column_stack([np.array((0, 1, 1, 0)) + side, corners[:, 1]])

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
        site.lathe([(1.6, .05), (1.1, .5), (.1, .9)], sprite("embers").tinted(.5).shining(1.8, (1.1, .55, .25)), 8)
        site.lamp((0, 2, 0), FLAME, power, at_dusk=1)
    site.obstacle(2.6, 2.6, 3)


def cavern(site):
    pillar(site)
    site.put(scaffold, -23.6, 35, yaw=12)
    for (x, z), power in FIRES.items():
        site.put(timber_heap, x, z, power)
    for (x, z), colour in PENDANTS.items():
        with site.circuit("gallery"):
            site.lamp((x, 6.6, z), colour, 90, at_dusk=1)
    for x, z, size in ((-46.6, 53.4, 3.6), (-20.6, 53, 2.6)):
        site.put(heap, x, z, size, STRATA.tinted(.8))
    for thing, x, z, *details in (
            (boxes, -36, 53.6, 6), (boxes, -47.4, 28, 4), (keg, -34, 51), (body_bag, -30, 41), (body_bag, -36, 31.6),
            (tyre, -44, 40), (pallet, -20, 45.6), (fire_drum, -31, 48), (body_bag, -64, 44), (boxes, 7, 31.4, 3),
            (body_bag, 6, 27), (barrow, -35, 47), (barrow, -46.8, 36.8), (keg, -33.2, 51.8), (keg, 9.4, 26.6), (barrel, -20, 42),
            (keg, -56.6, 44), (barrel, -19.6, 35), (lantern, -35, 33), (lantern, -46.4, 29.4), (lantern, -28.2, 53.6)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    for thing, x, z, yaw in ((tools, -42.6, 55.5, 0), (helmets, -29, 55.5, 0), (tools, -49.4, 37.6, -90),
                             (plunger, -37.6, 27.4, 200), (tools, 15, 32.2, 0), (helmets, -18.5, 40, 90), (tools, -58, 49.2, 0)):
        site.put(thing, x, z, yaw=yaw)
    with site.at(-38.5, 0, 56, yaw=90):
        timber_set(site, 5.6, 4.7)
    site.put(lantern, -40, 57.2)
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
    for part in (drifts, supplies, shaft, darkness, rails, cavern, props, veins):
        with site.random_stream(part.__name__):
            part(site)
