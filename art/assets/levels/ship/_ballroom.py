"""The ballroom, two decks high: a grand staircase, galleries on both sides, and a stage on which the band played to the end."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, CLOTH, METAL, PLANKS, RESIN, sprite
from kit.street.furniture import body_bag

from assets.levels.ship._plan import BALLROOM, CORRIDOR, GALLERY, LOWER
from assets.levels.ship._things import (CARPET, CREAM, GOLD, MAHOGANY, WARM, chamber, exit_lamp, life_jackets, palm,
                                        round_table, sconce, suitcases)

LANDING, SIDE = 77.0, 10.6              # the balcony's edge; the inner edges of the galleries
STAGE, STAGE_HALF, STAGE_Y = 103.0, 6.5, 1.28
PARQUET, MARBLE, BLACK = PLANKS.tinted(.92, .68, .50), RESIN.tinted(1.5, 1.42, 1.34), METAL.tinted(.05, .05, .06)
X1 = BALLROOM.xs[1]


def upper_floor(site):
    x0, (z0, z1) = BALLROOM.xs[0], BALLROOM.zs
    with site.detail(7):
        gallery(site, x0, LANDING, z0, z1, GALLERY, CARPET)
        for zs in ((z0, -SIDE), (SIDE, z1)):
            gallery(site, LANDING, X1, *zs, GALLERY, CARPET)
            with site.at(y=GALLERY):
                site.floor(LANDING - 4, LANDING + 4, *zs)
    run = stair_run(GALLERY)
    with site.at(LANDING + run, yaw=-90), site.detail(7):
        stairs(site, 8, GALLERY, CARPET)
    for side in (-1, 1):
        railing(site, [(LANDING - .1, GALLERY, side * 4.1), (LANDING - .1, GALLERY, side * SIDE), (X1, GALLERY, side * SIDE)],
                GOLD)
        ends = sorted((side * 4.1, side * (SIDE + .05)))
        site.box((LANDING, LANDING + .06), (GALLERY - .6, GALLERY), ends, GOLD.tinted(.8), skip="xzZ")
        edge = sorted((side * SIDE, side * (SIDE - .06)))
        site.box((LANDING, X1), (GALLERY - .6, GALLERY), edge, GOLD.tinted(.8), skip="xX")
        for x in (81, 91, 101, 111):
            with site.at(x, 0, side * (SIDE + .6)):
                pillar(site, .9, GALLERY - .6, MARBLE)
                site.block(1.2, .5, 1.2, GOLD.tinted(.8))
                with site.at(y=GALLERY), site.detail(5):
                    site.lathe([(.55, 0), (.42, .4), (.36, 8.2), (.62, 9.2)], MARBLE, 10)
                    site.obstacle(.8, .8, 4)
            with site.detail(3), site.circuit("mains"):
                site.box((x + 4.4, x + 5.6), (GALLERY - .7, GALLERY - .6), sorted((side * 12.2, side * 13.4)),
                         BULB.shining(2.6, WARM), skip="Y")
                if x < 111:
                    site.lamp((x + 5, GALLERY - 1.2, side * 12.8), WARM, 26, at_dusk=1)
        with site.at(LANDING + run + .2, 0, side * 4.3):        # figures at the foot of the stairs
            site.block(1, 1.6, 1, MARBLE)
            site.lathe([(.3, 1.6), (.14, 2), (.2, 3), (.42, 4)], GOLD, 8)
            with site.circuit("mains"):
                site.lathe([(.24, 4), (.38, 4.1), (.44, 4.8)], BULB.shining(.7, (1, .66, .34)), 12)
                site.lamp((0, 6.2, 0), WARM, 30, at_dusk=1)
            site.lathe([(.56, 4.8), (.4, 5.04), (.12, 5.2), (.05, 5.5)], GOLD, 12)
            for turn in np.arange(0, 2 * np.pi, np.pi / 3):
                x, z = np.cos(turn), np.sin(turn)
                site.pipe([(x * .4, 4.05, z * .4), (x * .47, 4.82, z * .47)], .03, GOLD, 4)
            site.obstacle(1, 1, 4)


def piano(site):
    """The keys are at low x."""
    outline = [(-1.4, -1.5), (-1.4, 1.5), (.4, 1.5), (1.5, .9), (2.4, .1), (2.4, -1), (1.8, -1.5)]
    with site.detail(6):
        rings = [[(x, y, z) for x, z in outline] for y in (1.5, 2.3)]
        for (a, b), (c, d) in zip(zip(rings[0], rings[1]), zip(rings[0][1:] + rings[0][:1], rings[1][1:] + rings[1][:1])):
            site.two_sided([a, b, d, c], BLACK)
        site.face(rings[1], GOLD.tinted(.5))
        site.two_sided([(-.9, 2.35, -1.5), (-.6, 4.3, 1), (1.3, 4, .9), (2.2, 2.4, -1.2)], BLACK)
        site.box((-2, -1.4), (1.5, 1.8), (-1.5, 1.5), CLOTH.tinted(1, .98, .92), skip="X")
        for z in np.arange(-1.3, 1.4, .26):
            site.box((-1.8, -1.4), (1.8, 1.86), (z, z + .12), BLACK, skip="yX")
        for x, z in ((-1.1, -1.2), (-1.1, 1.2), (1.8, -.4)):
            site.box((x - .12, x + .12), (0, 1.5), (z - .12, z + .12), BLACK, skip="yY")
        site.box((-3.5, -2.7), (.9, 1.1), (-.9, .9), CARPET)
        site.box((-3.3, -2.9), (0, .9), (-.7, .7), BLACK, skip="yY")
    site.obstacle(5, 3.2)


def drums(site):
    skin = CLOTH.tinted(1, .96, .88)
    with site.detail(5):
        for x, z, radius, y, high in ((0, 0, .55, .9, .6), (-.9, .7, .45, 1.3, .5), (.9, .7, .45, 1.3, .5),
                                      (1.2, -.6, .6, .3, 1.3)):
            with site.at(x, y, z):
                site.lathe([(radius, 0), (radius, high)], CARPET, 12, lid=skin)
        for x in (-1.5, 1.7):
            site.pipe([(x, 0, 1), (x, 3, 1)], .04, GOLD, 4)
            with site.at(x, 3, 1, pitch=14):
                site.lathe([(.75, 0), (.05, .12)], GOLD, 12)
    site.obstacle(3.2, 2.4)


def stage(site):
    half = STAGE_HALF
    with site.detail(7):
        site.box((STAGE, X1), (0, STAGE_Y), (-half, half), MAHOGANY, skip="yXY")
        site.slab(STAGE, X1, -half, half, STAGE_Y, PARQUET.tinted(.7))
    with site.circuit("mains"), site.detail(3):
        site.box((STAGE - .1, STAGE), (STAGE_Y - .2, STAGE_Y + .06), (2.6, half), BULB.shining(2.4, WARM), skip="X")
        site.box((STAGE - .1, STAGE), (STAGE_Y - .2, STAGE_Y + .06), (-half, -2.6), BULB.shining(2.4, WARM), skip="X")
        for z in (-4.4, 4.4):
            site.lamp((STAGE + 2, 9.6, z), (1, .5, .42), 80, aim=(.7, -1, 0), cone=60, at_dusk=1)
    with site.at((STAGE + X1) / 2):
        site.obstacle(X1 - STAGE, 2 * half, .6)
    with site.at(y=STAGE_Y):
        site.floor(STAGE, X1, -half, half)
        site.put(piano, 108, 3.2, yaw=150)
        site.put(drums, 110, -3.4, yaw=90)
    with site.at(STAGE - stair_run(STAGE_Y), yaw=90):
        stairs(site, 4, STAGE_Y, MAHOGANY)
    edges = np.linspace(-half - .6, half + .6, 27)
    depth = .55 * (np.arange(27) % 2) + site.rng.uniform(0, .2, 27)
    with site.detail(5):
        folds = [[(X1 - .3 - reach, y, z) for z, reach in zip(edges, depth)] for y in (STAGE_Y, 11.6)]
        site.skin(folds, CLOTH.tinted(.74, .07, .08), closed=False)
        site.skin([ring[::-1] for ring in folds], CLOTH.tinted(.74, .07, .08), closed=False)
        site.box((X1 - 1.2, X1), (11.2, 12.2), (-half - 1, half + 1), GOLD, skip="X")


def walls(site):
    with BALLROOM.frame(site):
        for yaw in (0, 180):
            with site.at(yaw=yaw), site.at(z=BALLROOM.length / 2):
                for x in (-18, -9, 0, 9, 18):
                    site.box((x - 1.9, x + 1.9), (GALLERY + 1.4, GALLERY + 6.6), (-.12, 0), GOLD, skip="Z")
                    site.panel(x - 1.7, x + 1.7, GALLERY + 1.6, GALLERY + 6.4, -.14, sprite("tall_window").shining(1.2))
                    site.lamp((x, GALLERY + 4, -1.4), (1, .30, .20), 34, at_dusk=1)     # the moon
                    sconce(site, x + 4.5, GALLERY + 4, 22)
                for number, x in enumerate((-13, -3, 7, 17)):
                    site.panel(x - 1.5, x + 1.5, 2.4, 4.5, -.05, sprite(f"seascape_{number % 2}"))
                exit_lamp(site, -21, GALLERY + 5, 60)
        for x in np.linspace(-20, 20, 6):
            site.box((x - .4, x + .4), (14.3, 15), (-15, 15), MARBLE, skip="YzZ")
        for x in (-8, 6):                                       # the chandeliers, which sway, hang here
            with site.circuit("mains"):
                site.lamp((x, 9.8, 0), (1, .78, .52), 135, at_dusk=1)
    with site.at(X1, LOWER, 0, yaw=90):
        exit_lamp(site, -CORRIDOR.z, 4.7, 44)


def dance_floor(site):
    with site.detail(9):
        site.slab(89.5, 98.5, -4.5, 4.5, .012, sprite("compass"))
    for x, z, has_candle in ((90, 7.2, True), (96.4, 7.6, False), (90.6, -7.4, False), (97, -7.2, True), (82, 7.4, True),
                             (82, -7.6, False)):
        with site.at(x, 0, z), site.random_stream(x, z):
            round_table(site, has_candle)
    with site.at(101.4, .9, 8.4, yaw=20, pitch=84):
        round_table(site, False, chairs=0)
    for x, z, yaw in ((94.6, 1.6, 70), (87.6, -3, 10)):
        with site.at(x, 0, z, yaw=yaw):
            body_bag(site)
    with site.at(88, 0, 3):
        suitcases(site, 3)
    for x, z in ((102, -9), (88.6, 12.9), (79, -12.8), (111, -12.8)):
        with site.at(x, 0, z):
            palm(site)
    with site.at(107, 0, 10):
        life_jackets(site, 5)
    for x, z, size in ((92, -2, 6), (98, 4, 5), (104, 11, 5), (85, 9, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 101, 7, grime.smear(site.rng), 12, 2, grime.BLOOD, yaw=-24)
    with site.at(y=GALLERY):
        grime.on_ground(site, 73, 2, grime.splash(site.rng), 5, 5, grime.BLOOD)


def build(site):
    chamber(site, BALLROOM, [BALLROOM.doorway("x", 0, width=9, height=4.8, y0=GALLERY), BALLROOM.doorway("X", CORRIDOR.z)],
            PARQUET, CREAM, detail=6)
    with site.at(y=LOWER):
        for part in (upper_floor, stage, dance_floor):
            with site.random_stream(part.__name__):
                part(site)
    with site.random_stream("walls"):
        walls(site)
