"""The settling basins: four pools below catwalks, in a hall of pillars."""
import numpy as np

from kit.level import grime
from kit.level.rooms import Doorway, pierced_wall, railing, room
from kit.level.surfaces import CONCRETE, CORRUGATED, IRON, NEON_RED
from kit.level.tunnels import channel
from kit.street.fittings import sign, wall_lamp
from kit.street.furniture import bin_bags, body_bag, carton, pallet
from kit.street.houses import Opening

from assets.levels.sewer import _weir
from assets.levels.sewer._signs import pinned, plate
from assets.levels.sewer._tiles import CAST, PORCELAIN, SEWAGE
from assets.levels.sewer._walls import (DARK_BRICK, FLAGS, HEAD_ROOM, LOWER, OLD_BRICK, STONE, YELLOW, candles, chemical_drum,
                                        eggs, gully, hanging_lamp, lamp, main_pipe, nook, side_vault, spill, wall, web)

WEST, EAST, HALF, HEIGHT = 100, 148, 20, 10.5
POOLS = ((104, 121), (127, 144)), ((-16, -3), (3, 16))
PILLARS = (102, -18), (102, 0), (102, 18), (124, -18), (124, 0), (146, -18), (146, 0), (146, 18)
DOOR, CORRIDOR = 124, 10                # to the pump hall, in the left wall
DRAINS = -13, 13                        # in the far wall
TILES = 5.6                             # how high the tiles reach, against which whoever comes stands out


def _tiled_wall(site, x0, x1, holes=()):
    """Faces -z."""
    wall(site, x0, x1, 0, TILES, holes, PORCELAIN)
    with site.detail(6):
        pierced_wall(site, x0, x1, TILES, HEIGHT, OLD_BRICK, ())
        site.box((x0, x1), (TILES, TILES + .3), (-.12, 0), STONE, skip="xXZ")


def shell(site):
    length, middle = EAST - WEST, (WEST + EAST) / 2
    with site.at(WEST, yaw=-90):
        _tiled_wall(site, -HALF, HALF, [Opening(_weir.DOOR - 2.2, _weir.DOOR + 2.2, 0, 4.6, None)])
        lamp(site, _weir.DOOR, 5.2)
        sign(site, -6, -1, "basins", y=4, height=.9)
        pinned(site, "basins", 1)
    with site.at(EAST, yaw=90):
        _tiled_wall(site, -HALF, HALF, [Opening(x - 2, x + 2, 0, 4, None) for x in DRAINS])
        for x in DRAINS:
            with site.at(x):
                side_vault(site)
        lamp(site, -9, 5, 60, battery=True)
        lamp(site, 9, 5, 60)
        grime.on_wall(site, 0, 3.6, grime.writing("DO NOT DRINK"), 16, 2.4, grime.PALE_SPRAY)
    with site.at(middle, 0, HALF):
        _tiled_wall(site, -length / 2, length / 2, [Opening(DOOR - middle - 2.2, DOOR - middle + 2.2, 0, 4.6, None)])
        for x in (-18, 4.4, 18):
            lamp(site, x, 5, 60, battery=x == 4.4)
        sign(site, -8, -3, "pumps", y=4, height=.9)
        plate(site, "gas", 2, 1.1, 8, 1.9, -3)
        plate(site, "warning_scraper", 1.1, 1.25, -13, 1.8)
    with site.at(middle, 0, -HALF, yaw=180):
        _tiled_wall(site, -length / 2, length / 2)
        for x in (-18, 0, 18):
            lamp(site, x, 5, 60)
    with site.detail(5):
        for x0 in np.arange(WEST, EAST, 12):
            site.face([(x0, HEIGHT, HALF), (x0, HEIGHT, -HALF), (x0 + 12, HEIGHT, -HALF), (x0 + 12, HEIGHT, HALF)],
                      CONCRETE.tinted(.40, .39, .38))
        for x in (102, 113, 124, 135, 146):
            site.box((x - .5, x + .5), (HEIGHT - 1.1, HEIGHT), (-HALF, HALF), STONE.tinted(.7), skip="YzZ")


def floors(site):
    (west, east), (right, left) = POOLS
    with site.detail(11):
        for xs in ((WEST, west[0]), (west[1], east[0]), (east[1], EAST)):
            site.slab(*xs, -HALF, HALF, 0, FLAGS)
            site.floor(*xs, -HALF, HALF)
        for zs in ((-HALF, right[0]), (right[1], left[0]), (left[1], HALF)):
            for xs in (west, east):
                site.slab(*xs, *zs, 0, FLAGS)
            site.floor(WEST, EAST, *zs)
    for number, (x, yaw) in enumerate(((112.5, 180), (135.5, 180), (112.5, 0), (135.5, 0)), 1):
        with site.at(x, 0, 19.9 if yaw == 0 else -19.9, yaw):
            plate(site, f"pool_{number}", 2.4, .76, 0, 2.7)
    for x, z in ((116, -9.5), (131, 9.5), (108, 9.5), (140, -9.5)):
        with site.at(x, HEIGHT - .14, z):
            gully(site, 1750, 3)
    for xs in POOLS[0]:
        for zs in POOLS[1]:
            with site.random_stream("pool", xs, zs):
                _pool(site, xs, zs)


def _pool(site, xs, zs):
    with site.detail(4):
        channel(site, *xs, *zs, 2.2, SEWAGE, STONE)
        for x, order in ((xs[0], 1), (xs[1], -1)):
            site.face([(x, -2.2, zs[1]), (x, 0, zs[1]), (x, 0, zs[0]), (x, -2.2, zs[0])][::-order], STONE)
            site.box(sorted((x, x - order * .5)), (0, .14), zs, STONE, skip="y")
    middle, across = sum(zs) / 2, (zs[1] - zs[0]) / 2
    x = xs[0] + 6 + site.rng.random() * 5                       # the scraper, which runs on both banks
    with site.at(x, 0, middle):
        steel = CAST.tinted(*YELLOW)
        site.box((-1, 1), (1.5, 1.65), (-across - .6, across + .6), CORRUGATED.tinted(.5))
        for side in (-1, 1):
            site.box((side - .1, side + .1), (1.1, 1.7), (-across - .6, across + .6), steel, skip="zZ")
            with site.at(0, 0, side * (across + .5)):
                _carrier(site, steel.tinted(.8))
            railing(site, [(side, 1.65, -across), (side, 1.65, across)], steel)
        for z in np.linspace(-across + 1, across - 1, 5):
            site.pipe([(0, 1.5, z), (0, -1.6, z)], .08, IRON, 4)
        site.box((-.1, .1), (-1.6, -.7), (-across + .4, across - .4), IRON.tinted(.8))
        with site.at(0, 0, across + .5):
            site.obstacle(2.6, .8)
        with site.at(0, 0, -across - .5):
            site.obstacle(2.6, .8)


def _carrier(site, steel):
    """On two wheels along the bank, with a motor that starts by itself."""
    outline = [(-1.35, .42), (-1.35, .7), (-1.05, 1.1), (1.05, 1.1), (1.35, .7), (1.35, .42)]
    site.skin([[(x, y, z) for x, y in outline] for z in (.24, -.24)], steel)
    for order, z in ((1, -.24), (-1, .24)):
        site.face([(x, y, z) for x, y in outline[::order]], steel)
    for x in (-.85, .85):
        with site.at(x, .37, 0, pitch=90):
            site.lathe([(.2, -.3), (.37, -.3), (.37, .3), (.2, .3)], IRON, 14)
        for z in (-.3, .3):
            with site.at(x, .37, z, pitch=90 if z > 0 else -90):
                site.lathe([(.2, 0), (.16, .04), (.05, .05)], IRON.tinted(1.6), 8)
    with site.at(-.5, 1.36, 0, roll=-90):
        site.lathe([(.08, -.2), (.24, -.1), (.26, 0), (.26, .7), (.2, .8), (.06, .84)], steel.tinted(.7), 12)


def pillars(site):
    for x, z in PILLARS:
        with site.at(x, 0, z), site.detail(7):
            site.block(1.5, HEIGHT, 1.5, OLD_BRICK, skip="yY")
            site.block(2, .9, 2, STONE, skip="y")
            site.box((-1, 1), (HEIGHT - 1.9, HEIGHT - 1.1), (-1, 1), STONE)
            site.obstacle(1.9, 1.9, HEIGHT)
    for x, z in ((113, 0), (135, 0), (124, -9.5), (124, 9.5), (102, -9), (102, 9), (146, -9), (146, 9)):
        with site.at(x, HEIGHT, z):
            hanging_lamp(site, 3.6, 105)
    main_pipe(site, [(WEST, 8.4, -1.9), (EAST, 8.4, -1.9)], .5)
    main_pipe(site, [(WEST, 8.2, 2), (EAST, 8.2, 2)], .3, (.5, .36, .26))
    for x in (112, 136):
        main_pipe(site, [(x, 8.4, -1.9), (x, 8.4, -9), (x, -1, -9)], .4)


def left_behind(site):
    for x, z in ((101, -11), (122.8, -1.4), (145, -18.8), (140.6, 19.2)):
        site.put(candles, x, z, 4)
    site.put(chemical_drum, 125.8, -17)
    site.put(chemical_drum, 127.2, -18.4)
    site.put(spill, 129.6, -18, yaw=200)
    site.put(body_bag, 110, 18.4, yaw=4)
    site.put(body_bag, 113.8, 18.1, yaw=-6)
    site.put(bin_bags, 101.2, -12, 2, yaw=90)
    site.put(pallet, 139, 19.6, lean=12)
    for x, z in ((141, 19), (142.6, 18.6), (101.4, 5)):
        site.put(carton, x, z)
    for x, z, count in ((146.4, -8.4, 6), (146.2, 8.4, 5), (104, -18.6, 4)):
        with site.at(x, 0, z):
            eggs(site, count)
    with site.at(124.8, 5.2, .2, yaw=0):
        web(site, 20.4, 4.6)
    with site.at(146, HEAD_ROOM, -17.2, yaw=-90):
        web(site, 16.4, 5)
    with site.at(EAST - .2, 3.4, 0, yaw=90):
        wall_lamp(site, 0, 0, NEON_RED, 50)
    for x, z, size in ((124, 1, 5), (102, 8, 4), (145, 2, 5), (116, 0, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 118, -1, grime.smear(site.rng), 13, 2, grime.BLOOD, yaw=-4)


def way_on(site):
    length = CORRIDOR - .5                                      # the wall of the pump hall is as thick as this one's
    with site.at(DOOR, 0, HALF + .5 + length / 2):
        with site.detail(8):
            room(site, 4.8, length, 5, DARK_BRICK, FLAGS.tinted(.8), DARK_BRICK, [Doorway("z"), Doorway("Z"), nook(site, 2.4)])
        with site.at(2.4, 3.4, 0, yaw=90):
            wall_lamp(site, 0, 0, NEON_RED, 14)


def build(site):
    with site.at(y=LOWER):
        for part in (shell, floors, pillars, left_behind, way_on):
            with site.random_stream(part.__name__):
                part(site)
