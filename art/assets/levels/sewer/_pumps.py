"""The pump hall, in which something has spun its webs from engine to engine."""
import numpy as np

from kit.level import grime
from kit.level.rooms import WALL, Doorway, gallery, pillar, railing, room, stair_run, stairs
from kit.level.surfaces import CONCRETE, IRON, METAL, METAL_TAG, NEON_RED, sprite
from kit.street.fittings import wall_lamp
from kit.street.furniture import body_bag, rubble

from assets.levels.sewer import _basins
from assets.levels.sewer._signs import pinned, plate
from assets.levels.sewer._tiles import CAST, PORCELAIN
from assets.levels.sewer._walls import (FLAGS, GLOW, HEAD_ROOM, LOWER, STONE, candles, eggs, gully, handwheel, hanging_lamp, lamp,
                                        main_pipe, side_vault, slimy, web)

WIDTH, LENGTH, HEIGHT = 44, 38, 13
MIDDLE = _basins.DOOR, _basins.HALF + _basins.CORRIDOR + 1 + LENGTH / 2
GALLERY, BALCONY = 5.44, 6.5
CELLARS = -9, 9                         # below the gallery
PUMPS = (-14, -9), (14, -9), (-14, 4), (14, 4)
PAINT = CAST.tinted(.58, .74, .72)


def hall(site):
    with site.detail(8):
        room(site, WIDTH, LENGTH, HEIGHT, PORCELAIN.tinted(.82, .9, .88), FLAGS, CONCRETE.tinted(.36),
             [Doorway("z"), *(Doorway("Z", x, 4, 4) for x in CELLARS)])
        for x in CELLARS:
            with site.at(x, z=LENGTH / 2 + WALL):
                side_vault(site)
    for yaw, half, away in ((0, WIDTH, LENGTH), (90, LENGTH, WIDTH), (-90, LENGTH, WIDTH), (180, WIDTH, LENGTH)):
        with site.at(yaw=yaw), site.at(z=away / 2):
            slimy(site, -half / 2, half / 2, HEIGHT, 5)
            for x in (-half / 3, half / 3):
                lamp(site, x, 8.4 if yaw == 0 or x * yaw < 0 else 5.4, 76)   # higher above the gallery
            for x in np.linspace(-half / 2, half / 2, 6)[1:-1]:
                site.box((x - .6, x + .6), (5 if yaw == 180 else 0, HEIGHT), (-.4, 0), STONE, skip="yYZ")
    for z in (-10, 2, 13):
        with site.at(0, HEIGHT - 2.2, z), site.detail(3):
            for y in (0, 1.6):
                site.box((-WIDTH / 2, WIDTH / 2), (y, y + .3), (-.2, .2), IRON.tinted(1.3), skip="xX")
            for x in np.arange(-WIDTH / 2, WIDTH / 2, 4):
                site.pipe([(x, .2, 0), (x + 2, 1.7, 0), (x + 4, .2, 0)], .09, IRON.tinted(1.3), 4)
    for x, z in ((-9, -4), (9, -4), (0, 8)):
        with site.at(x, HEIGHT, z):
            hanging_lamp(site, 5, 130)
    for x, z in ((3, -11), (-17, -1)):
        with site.at(x, HEIGHT - .14, z):
            gully(site, 1300)


def emergency_lamps(site):
    """They burn at all times, but only a power cut lets them tell."""
    for yaw, away, x in ((90, WIDTH, -6), (-90, WIDTH, 6), (180, LENGTH, 6)):
        with site.at(yaw=yaw), site.at(z=away / 2):
            wall_lamp(site, x, 4.2, NEON_RED, 90)


def upper_floor(site):
    edge = LENGTH / 2 - BALCONY
    with site.at(-18, z=edge - stair_run(GALLERY)):
        stairs(site, 4, GALLERY, STONE)
    with site.detail(7):
        gallery(site, -WIDTH / 2, WIDTH / 2, edge, LENGTH / 2, GALLERY, STONE)
    railing(site, [(-WIDTH / 2, GALLERY, edge), (-20, GALLERY, edge)])
    railing(site, [(-16, GALLERY, edge), (WIDTH / 2, GALLERY, edge)])
    for x in (-11, 0, 11, 20):
        with site.at(x, z=edge + .8):
            pillar(site, 1, GALLERY - .6, STONE)
    with site.at(y=GALLERY, z=LENGTH / 2 - .9):                 # switchboards
        for x in (-6, -3.4, -.8, 1.8):
            with site.at(x):
                site.block(2.3, 4, 1.2, PAINT.tinted(1.2), skip="yZ", front=sprite("switchboard", METAL_TAG))
                site.obstacle(2.3, 1.4, 4)
    with site.at(8, GALLERY, LENGTH / 2):
        wall_lamp(site, 0, 4, NEON_RED, 60)


def pump(site):
    """An engine as high as two men, on its bed."""
    with site.detail(6):
        site.block(7.4, .9, 4.2, CONCRETE.tinted(.5, .56, .44), skip="y")
        with site.at(-1.6, 3, 0, pitch=90):                     # the volute, seen from the side
            site.lathe([(.3, -1.3), (1.9, -1.2), (2.1, -.8), (2.1, .8), (1.9, 1.2), (.3, 1.3)], PAINT, 14)
        with site.at(0, 3, 0, roll=-90):
            site.lathe([(.5, -.4), (.5, .6), (1.2, .7), (1.35, .9), (1.35, 3), (1.2, 3.2), (.4, 3.3)], PAINT.tinted(.8), 12,
                       lid=IRON)
        for x in np.arange(1, 3, .4):
            with site.at(x, 3, 0, roll=-90):
                site.lathe([(1.34, 0), (1.5, .05), (1.5, .13), (1.34, .18)], PAINT.tinted(.7), 10)
        site.block(1.2, 2, 2.4, PAINT.tinted(.6), skip="yY")
        for x in (-3, -.4):
            site.box((x - .2, x + .2), (.9, 2.4), (-1.5, 1.5), PAINT.tinted(.6), skip="yY")
        for z in (-1.4, 1.4):
            site.box((1, 3), (.9, 1.9), (z - .3, z + .3), PAINT.tinted(.6), skip="y")
    main_pipe(site, [(-1.6, 4.8, 0), (-1.6, HEIGHT, 0)], .8)
    with site.at(-1.6, 7.2, -1, pitch=-90):
        handwheel(site, .86, METAL.tinted(.6, .16, .12))
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 13, 8, grime.OIL)
    site.obstacle(7.4, 4.2, 5)


def engines(site):
    for number, (x, z) in enumerate(PUMPS, 1):
        site.put(pump, x, z, yaw=0 if x < 0 else 180)
        for yaw in (0, 180):
            with site.at(x, z=z, yaw=yaw), site.at(z=-1.44):
                plate(site, f"pump_{number}", 1, 1, -2.3 if (x < 0) == (yaw == 0) else 2.3, 2.3)
    with site.at(0, z=-LENGTH / 2, yaw=180):
        pinned(site, "pumps", -9)
        plate(site, "warning_start", 1.1, 1.25, 5.6, 1.8)
        plate(site, "flood_staff", .62, 4, 8)
    for x, z in ((-6, -17.8), (7, -17.6), (-20.6, -3), (20.6, 1)):
        site.put(candles, x, z, 4)


def nest(site):
    """The middle of the hall is hers."""
    for (xa, za), (xb, zb), y, height in (((-12, -7), (12, -7), 4.6, 7.6), ((-12, 6), (-14, -7), HEAD_ROOM, 5.3),
                                          ((12, 6), (15, -7), HEAD_ROOM, 5.5)):
        with site.at(xa, y, za, yaw=-np.degrees(np.arctan2(zb - za, xb - xa))):
            web(site, float(np.hypot(xb - xa, zb - za)), height)
    silk = sprite("shroud").tinted(.74, .78, .74)
    for x, y, z in ((-3, 11.6, -2), (4, 11.4, 5), (0, 11.8, 9)):
        with site.at(x, y, z), site.detail(3, solid=False):     # what she keeps for later
            site.pipe([(0, 0, 0), (0, -2.4, 0)], .05, silk, 3)
            site.lathe([(.05, -6), (.45, -5.6), (.62, -4.6), (.5, -3.4), (.3, -2.7), (.05, -2.3)], silk, 8)
    for x, z, count in ((-4, 9.6, 7), (3, 10.4, 6), (19, -15, 6), (-19, -15.4, 5), (20, 9, 5)):
        with site.at(x, 0, z):
            eggs(site, count)
    site.put(rubble, 7, -14.8, 5, 4, 16, .9)
    site.put(body_bag, -6, -14, yaw=30)
    for x, z, size in ((0, 0, 7), (-5, 6, 5), (6, -3, 5), (2, -13, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 1, -10, grime.smear(site.rng), 14, 2, grime.BLOOD, yaw=84)
    for x, z in ((-6, 8), (6, 8), (0, -4), (-18, 12), (18, 12)):
        site.lamp((x, 1.6, z), GLOW, 110)


def build(site):
    with site.at(MIDDLE[0], LOWER, MIDDLE[1]):
        for part in (hall, emergency_lamps, upper_floor, engines, nest):
            with site.random_stream(part.__name__):
                part(site)
