"""The weir: the trunk's stream falls into a chamber as high as a house, and stairs lead down beside it."""
from kit.level import grime
from kit.level.rooms import Doorway, pierced_wall, railing, room, stair_run, stairs
from kit.level.surfaces import IRON, NEON_RED
from kit.level.tunnels import Arch, channel, end_wall, mouth, rib, vault
from kit.street.fittings import sign, wall_lamp
from kit.street.furniture import body_bag, rubble, tyre
from kit.street.houses import Opening

from assets.levels.sewer._signs import pinned, plate
from assets.levels.sewer._tiles import CAST, SEWAGE
from assets.levels.sewer._trunk import ARCH as TRUNK_ARCH, LENGTH as START, STREAM
from assets.levels.sewer._walls import (DARK_BRICK, FLAGS, LOWER, OLD_BRICK, STONE, candles, eggs, handwheel, hanging_lamp,
                                        lamp, main_pipe, nook, plank_bridge, side_vault, slimy, wall)

END, HALF, LEDGE = 86, 17, 64           # the ledge over which the water falls
ARCH = Arch(2 * HALF, 6.5, 6.5)
STAIRS, POOL = 12, (LEDGE, 79, -5, 5)
DOOR = 11                               # how far left of the middle the way on lies
CORRIDOR = 13
DRAIN = -7.6                            # along z, in the wall below the ledge


def shell(site):
    with site.at(START), site.detail(6):
        vault(site, END - START, ARCH, OLD_BRICK)
        for x in (8, 16, 24):
            rib(site, x, ARCH, STONE, LOWER if x > 8 else 0, 1.6)
    with site.at(START, yaw=-90), site.detail(7):
        mouth(site, ARCH, TRUNK_ARCH, OLD_BRICK)
    for yaw in (0, 180):
        with site.at((START + END) / 2, LOWER, yaw=yaw), site.at(z=HALF):
            half = (END - START) / 2
            wall(site, -half, half, 0, ARCH.spring - LOWER)
            for x in (-9, 1, 10):
                lamp(site, x, 8.4, 110, battery=x < 0)
    with site.at(END, LOWER, yaw=90):
        wall(site, -HALF, HALF, 0, ARCH.spring - LOWER, [Opening(-DOOR - 2.2, -DOOR + 2.2, 0, 4.6, None)])
        with site.at(y=ARCH.spring - LOWER), site.detail(6):
            end_wall(site, Arch(2 * HALF, 0, ARCH.top - ARCH.spring), OLD_BRICK)
        lamp(site, -DOOR, 5.2, 60, battery=True)
        sign(site, -DOOR - 7.6, -DOOR - 2.8, "basins", y=3.4, height=.9)
        pinned(site, "weir", -4)
        plate(site, "flood_staff", .62, 4, 2.4)
        plate(site, "no_swimming", 2.6, 1.35, 6.4, 2.1, 3)
        site.put(candles, 12.6, -.7, 5)


def hanging_lamps(site):
    for x, z in ((LEDGE - 4, 9), (LEDGE - 4, -9), (82, 10), (82, -10)):
        with site.at(x, ARCH.height(z), z):
            hanging_lamp(site, ARCH.height(z) - (6 if x < LEDGE else 4), 165)


def ledge(site):
    """Level with the trunk, cut through by its stream."""
    with site.detail(12):
        for z0, z1 in ((-HALF, -STREAM), (STREAM, HALF)):
            site.slab(START, LEDGE, z0, z1, 0, FLAGS)
            site.floor(START - 4, LEDGE, max(z0, -HALF), min(z1, HALF))
    with site.detail(4):
        channel(site, START, LEDGE, -STREAM, STREAM, 1.8, SEWAGE, STONE)
        with site.at(LEDGE, yaw=-90):
            pierced_wall(site, -HALF, -STREAM, LOWER - 1.2, 0, STONE, [Opening(DRAIN - 2, DRAIN + 2, LOWER, LOWER + 3.6, None)])
            for x0, x1, top in ((-STREAM, STREAM, -1.1), (STREAM, HALF, 0)):
                site.panel(x0, x1, LOWER - 1.2, top, 0, STONE)
            with site.at(DRAIN, LOWER):
                side_vault(site, 4.5, 3.7)
            slimy(site, -9, 9, -LOWER, 3)
            site.panel(-STREAM + .2, STREAM - .2, LOWER - .8, -1.05, -.12, SEWAGE)
    site.put(plank_bridge, START + 3, 0, 0, -STREAM, STREAM)
    for side in (-1, 1):
        railing(site, [(LEDGE - .2, 0, side * STREAM), (LEDGE - .2, 0, side * (STAIRS - 2))])
        railing(site, [(LEDGE - .2, 0, side * (STAIRS + 2)), (LEDGE - .2, 0, side * HALF)])
        with site.at(LEDGE + stair_run(-LOWER), LOWER, side * STAIRS, yaw=-90):
            stairs(site, 4, -LOWER, STONE)


def sluice(site):
    """A gate of steel across the pool, between ribs, with the screw that lifts it."""
    steel, rust = CAST.tinted(.58, .80, 1), CAST.tinted(.80, .78, .76)
    site.box((-.1, .1), (-.4, 1.6), (-3.4, 3.4), steel, skip="zZ")
    for y in (.2, .9, 1.6):
        site.box((-.19, .19), (y - .05, y + .05), (-3.4, 3.4), steel, skip="zZ")
    for z in (-2.5, 0, 2.5):
        site.box((-.22, .22), (-.4, 1.7), (z - .13, z + .13), rust, skip="y")
        for y in (0, .4, .7, 1.1, 1.4):
            for side in (-1, 1):
                with site.at(side * .22, y, z, roll=-90 * side):
                    site.lathe([(.06, 0), (.05, .05), (.01, .06)], rust.tinted(.7), 5)
    for z in (-3.6, 3.6):                                       # rails with a groove, in which it runs
        for x in (-.22, .22):
            site.box((x - .05, x + .05), (-1.6, 3.3), (z - .2, z + .2), rust, skip="yY")
        site.box((-.17, .17), (-1.6, 3.3), sorted((z * 1.02, z * 1.055)), rust.tinted(.7), skip="yYxX")
    for low, high, half in ((3.24, 3.31, .34), (3.31, 3.63, .06), (3.63, 3.7, .34)):
        site.box((-half, half), (low, high), (-4.1, 4.1), rust, skip="" if half > .1 else "yYzZ")
    site.pipe([(0, 1.6, 0), (0, 5, 0)], .07, IRON.tinted(1.6), 7)
    site.lathe([(.3, 3.7), (.3, 3.82), (.2, 3.9), (.17, 4.3), (.1, 4.36)], rust, 12)
    with site.at(y=4.86):
        handwheel(site, .74, CAST.tinted(.6, .2, .15))


def basin(site):
    x0, x1, z0, z1 = POOL
    with site.at(y=LOWER):
        with site.detail(11):
            for xs, zs in (((LEDGE, END), (z1, HALF)), ((LEDGE, END), (-HALF, z0)), ((x1, END), (z0, z1))):
                site.slab(*xs, *zs, 0, FLAGS)
            site.floor(LEDGE, END, z1, HALF)
            site.floor(LEDGE, END, -HALF, z0)
            site.floor(x1, END, -HALF, HALF)
        with site.detail(4):
            channel(site, x0, x1, z0, z1, 1.6, SEWAGE, STONE)
            site.face([(x1, -1.6, z1), (x1, -1.6, z0), (x1, 0, z0), (x1, 0, z1)][::-1], STONE)
            site.box((x1, x1 + .5), (0, .14), (z0, z1), STONE, skip="y")
        for x in (70, 76):                                      # gates that nobody raises any more
            site.put(sluice, x, 0)
        site.put(rubble, 82, -12, 5, 4, 18, 1)
        site.put(body_bag, 80.6, 8.4, yaw=74)
        site.put(tyre, 68, -8)
        with site.at(84, 0, -3):
            eggs(site, 5)
        main_pipe(site, [(LEDGE + 1, 9.4, HALF - .9), (END, 9.4, HALF - .9)], .55)
        main_pipe(site, [(LEDGE + 1, 7.8, -HALF + .7), (END, 7.8, -HALF + .7)], .34, (.5, .36, .26))
    for x, z, size in ((60, 10, 5), (59, -8, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    with site.at(y=LOWER):
        grime.on_ground(site, 82, 4, grime.smear(site.rng), 13, 2, grime.BLOOD, yaw=70)
        grime.on_ground(site, 74, 9, grime.splash(site.rng), 5, 5, grime.BLOOD)
    with site.at((START + LEDGE) / 2, 0, HALF):
        wall_lamp(site, 0, 4, NEON_RED, 40)
        plate(site, "weir", 3.6, .64, 0, 5)
        grime.on_wall(site, -1, 2.6, grime.writing("IT LAYS\nHERE"), 5, 2.2, grime.PALE_SPRAY)


def way_on(site):
    """A low corridor to the basins."""
    with site.at(END + .5 + CORRIDOR / 2, LOWER, DOOR, yaw=90):
        with site.detail(8):
            with site.at(yaw=180):
                nook(site, 2.4)
            room(site, 4.8, CORRIDOR, 5, DARK_BRICK, FLAGS.tinted(.8), DARK_BRICK,
                 [Doorway("z"), Doorway("Z"), Doorway("X", 0, 3, 3.5)])
        main_pipe(site, [(1.8, 4.3, -CORRIDOR / 2), (1.8, 4.3, CORRIDOR / 2)], .3)
        with site.at(-2.4, 3.4, 0, yaw=-90):
            wall_lamp(site, 0, 0, NEON_RED, 14)


def build(site):
    for part in (shell, hanging_lamps, ledge, basin, way_on):
        with site.random_stream(part.__name__):
            part(site)
