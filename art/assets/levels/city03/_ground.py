"""The near bank, the deck of the bridge with its hole, and the quay below."""
from itertools import pairwise, product

import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, railing, stair_run, stairs
from kit.level.surfaces import ASPHALT, CONCRETE, IRON, PAVING, SETTS, WATER
from kit.street.bridge import deck, main_cables, parapet, tower, underside
from kit.street.road import Road, manhole, stripe

WEST, BANK, EAST = -62, -10, 128        # where the camp, the bridge and the way across begin and end
SOUTH, NORTH = -38, 30                  # the camp's sides
HALF, CABLES = 11.5, 12.6               # of the bridge, and where its cables hang
TOWERS, TOP, POST = (16, 100), 40, 15
HOLE = (62, 76, 2, HALF)
QUAY, QUAY_EDGE, RIVER = -11.2, 1, -15
STAIR_FOOT = -14
ROAD = Road(half_width=8, walls=HALF)
TARMAC = ASPHALT.tinted(.6, .62, .68)


def wetness(points):
    return np.where(points[:, 1] > -1, ROAD.wetness(points * (1, 1, 0)) * .3, .4)


def _bank(site):
    with site.detail(12):
        edges = np.linspace(WEST, BANK, 11)
        with site.sheet():
            for xs, zs in product(pairwise(edges), pairwise(np.linspace(-16, 16, 7))):
                site.slab(*xs, *zs, 0, TARMAC)
        for z0, z1 in ((SOUTH, -16), (16, NORTH)):
            with site.sheet():
                for xs in pairwise(edges[::2]):
                    site.slab(*xs, z0, z1, 0, CONCRETE.tinted(.62, .63, .6))
    site.floor(WEST, BANK, SOUTH, NORTH)
    site.floor(BANK - 4, BANK + 4, -HALF, HALF)
    with site.detail(2):
        site.slab(-150, WEST, -16, 16, 0, TARMAC)
        for z0, z1 in ((-150, SOUTH), (NORTH, 150)):
            site.slab(-150, BANK, z0, z1, -.05, CONCRETE.tinted(.4, .42, .36))
        site.slab(-150, WEST, SOUTH, NORTH, -.04, CONCRETE.tinted(.4, .42, .36))


def _quay_wall(site, *zs):
    for z0, z1 in pairwise(zs):
        site.face([(BANK, RIVER, z0), (BANK, 0, z0), (BANK, 0, z1), (BANK, RIVER, z1)], PAVING.tinted(1, .95, .84))


def _embankment(site):
    """The quay wall, with vaults in it, and the stairs that lead down."""
    with site.detail(2):
        _quay_wall(site, -150, -90)
        _quay_wall(site, 90, 150)
    with site.detail(7):
        _quay_wall(site, -90, -60, SOUTH, -20, 0, 16, 34, 60, 90)
        site.slab(BANK, QUAY_EDGE, -44, 34, QUAY, SETTS)
        site.box((QUAY_EDGE, QUAY_EDGE + .8), (RIVER - 1, QUAY + .25), (-44, 34), CONCRETE.tinted(.6), skip="xy")
        for z, way in ((-44, "Z"), (34, "z")):
            site.box((BANK, QUAY_EDGE), (RIVER - 1, QUAY), (z - .1, z + .1), CONCRETE.tinted(.5), skip="xyY" + way)
    with site.at(y=QUAY):
        site.floor(BANK, QUAY_EDGE, -44, 34)
    x, top = BANK + 2.2, STAIR_FOOT - stair_run(-QUAY)
    with site.at(x, QUAY, STAIR_FOOT, yaw=180):
        stairs(site, 4, -QUAY, CONCRETE.tinted(.8))
    gallery(site, BANK, BANK + 4.2, top - 5, top, 0, CONCRETE.tinted(.7))
    site.floor(BANK - 5, BANK + 4.2, top - 5, top)
    railing(site, [(BANK + 4.1, 0, top), (BANK + 4.1, 0, top - 4.9), (BANK, 0, top - 4.9)])


def _bridge(site):
    x0, x1, z0, _ = HOLE
    with site.detail(13):
        deck(site, BANK, 14, -HALF, HALF, cells=4, road=TARMAC)
        deck(site, 14, 38, -HALF, HALF, cells=4, road=TARMAC)
        deck(site, 38, x0, -HALF, HALF, cells=4, road=TARMAC)
        deck(site, x0, x1, -HALF, z0, cells=3, road=TARMAC)
        deck(site, x1, 102, -HALF, HALF, cells=4, road=TARMAC)
        deck(site, 102, EAST, -HALF, HALF, cells=4, road=TARMAC)
    site.floor(BANK, EAST, -HALF, z0)
    site.floor(BANK, x0, -HALF, HALF)
    site.floor(x1, EAST, -HALF, HALF)
    with site.detail(2):                                        # where nobody goes
        site.slab(EAST, 190, -HALF, HALF, 0, TARMAC)
        site.box((EAST, 190), (-1.3, 0), (-HALF, HALF), CONCRETE.tinted(.5), skip="Yx")
    for z in (-HALF + .2, HALF - .2):
        parapet(site, BANK, x0 + 1, z)
        parapet(site, x1 - 1, EAST + 24, z)
    parapet(site, x0 + 1, x1 - 1, -HALF + .2)
    for z0, z1 in ((SOUTH, STAIR_FOOT - stair_run(-QUAY) - 5), (STAIR_FOOT - stair_run(-QUAY), -HALF), (HALF, NORTH + 30)):
        if z1 - z0 > 2:
            with site.at(BANK, 0, z1, yaw=90):
                parapet(site, 0, z1 - z0, 0)
    underside(site, BANK, HOLE[0], HALF - .5)


def _steel(site):
    for x in TOWERS:
        with site.at(x):
            tower(site, CABLES, RIVER, TOP, (12.5, 34))
            with site.at(y=RIVER), site.detail(3):
                site.block(9, 4, 34, CONCRETE.tinted(.6), skip="y")
        for z in (-CABLES, CABLES):
            with site.at(x, 0, z):
                site.obstacle(3.6, 3)
    main_cables(site, CABLES, (TOWERS[0], TOP + .8), (TOWERS[1], TOP + .8), TOP - 8, gap=HOLE[:2])
    main_cables(site, CABLES, (-44, .5), (TOWERS[0], TOP + .8), 0)
    main_cables(site, CABLES, (TOWERS[1], TOP + .8), (160, .5), 0)
    for z in (-CABLES, CABLES):
        with site.at(-45, 0, z):
            site.block(6, 3.6, 3.6, CONCRETE.tinted(.75))
            site.obstacle(6, 3.6)


def _river(site):
    with site.detail(.4), site.sheet():
        for xs, zs in product(pairwise((BANK, 40, 90, 150, 240)), pairwise((-180, -70, 0, 70, 180))):
            site.slab(*xs, *zs, RIVER, WATER)


def _broken_edge(site):
    """Slabs that hang into the hole, and the bars that held them."""
    x0, x1, z0, z1 = HOLE
    with site.detail(6):
        for x, z, yaw, pitch, roll, size in ((64.2, 5.5, 0, 4, -34, 4.6), (64, 9, 4, -6, -48, 3.8), (74, 4.6, 0, 8, 38, 4.4),
                                             (68, 2.4, 3, 30, 5, 5.4)):
            with site.at(x, -1, z, yaw, pitch, roll):
                site.box((-size / 2, size / 2), (-.6, .5), (-1.7, 1.7), CONCRETE.tinted(.66))
    with site.detail(1, solid=False):
        for x, way in ((x0, 1), (x1, -1)):
            for z in np.arange(z0 + .4, z1, .8):
                reach, drop = site.rng.uniform(.8, 2.6), site.rng.uniform(.2, 1.8)
                site.pipe([(x, -.5, z), (x + way * reach * .6, -.5, z),
                           (x + way * reach, -.5 - drop, z + site.rng.normal() * .3)], .05, IRON, 3)
        for x in np.arange(x0 + .5, x1, .8):
            reach = site.rng.uniform(.6, 2)
            site.pipe([(x, -.5, z0), (x, -.5, z0 + reach * .6), (x, -.9 - reach * .4, z0 + reach)], .05, IRON, 3)


def _paint(site):
    for x in np.arange(WEST + 4, EAST, 7):
        if not -26 < x < -12:
            stripe(site, x, 0, 3.6, .34, grime.YELLOW_PAINT)
    for x in np.arange(BANK, EAST, 11):
        stripe(site, x, -7.6, 11, .3)
        if not HOLE[0] - 6 < x < HOLE[1]:
            stripe(site, x, 7.6, 11, .3)
    for x in (BANK, 14, 38, 102):                               # the joints between its parts
        grime.on_ground(site, x, 0, grime.worn_stripe(site.rng), 23, .5, (.2, .2, .2), yaw=90)
    for x, z, yaw in ((-40, -3, 5), (8, 3, -9), (30, -3, 14), (50, 1, -24), (56, 4, -12), (84, -2, 12), (108, 3, -6)):
        grime.on_ground(site, x, z, grime.skid_marks(site.rng), 15, 6, grime.OIL, yaw)
    for x, z, size in ((-30, 2, 5), (-14, -4, 4), (4, 1, 5), (22, 4, 5), (34, -2, 4), (44, 2, 6), (57, -4, 4), (82, 2, 5),
                       (96, -3, 4),
                       (-34, 20, 5), (-26, -24, 5), (110, 1, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((12, 2, 11, 14), (40, 0, 12, -20), (-30, 16, 9, 70), (88, 0, 10, 30)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 2, grime.BLOOD, yaw)
    for _ in range(46):
        x, z = site.rng.uniform((WEST, SOUTH), (BANK, NORTH))
        grime.on_ground(site, x, z, grime.cloud(site.rng), site.rng.uniform(6, 15), site.rng.uniform(4, 10), (.6, .58, .53))
    for x in np.arange(BANK, EAST, 5):
        for z in (-7.4, 7.4):
            grime.on_ground(site, x, z, grime.cloud(site.rng), 9, 2.4, (.5, .47, .4))
    with site.at(y=QUAY):
        for z in np.arange(-40, 32, 5):
            grime.on_ground(site, site.rng.uniform(BANK, 0), z, grime.cloud(site.rng), 9, 6, (.5, .52, .42))
        grime.on_ground(site, -4, 4, grime.splash(site.rng), 5, 5, grime.BLOOD)
    for x, z in ((-50, 3), (-34, -7), (2, .4), (30, 0), (90, .2)):
        site.put(manhole, x, z)


def _wear(site):
    """What thirty years of lorries and one night of war have left on the roadway."""
    for x0, x1 in ((BANK + 4, HOLE[0] - 3), (HOLE[1] + 3, EAST)):
        for x in np.arange(x0, x1, 6.5):                        # holes that were filled with newer tar
            length, width = site.rng.uniform((3, 1.4), (7, 3.2))
            grime.on_ground(site, x, site.rng.uniform(-6, 6), grime.worn_stripe(site.rng), length, width, (.44, .44, .47))
        grime.strewn(site, grime.on_ground, (x0, x1), (-7, 7), round((x1 - x0) * 1.1), (grime.cloud, 5, 3, grime.OIL),
                     (grime.cloud, 7, 4, grime.DIRT), (grime.scratches, 5, 3, grime.DUST), (grime.skid_marks, 12, 5, grime.SOOT),
                     (grime.footprints, 7, 1.6, grime.BLOOD), (grime.smear, 7, 1.6, grime.OLD_BLOOD))
    for x, z, size in ((88, 6, 15), (79, 1, 8), (69, -2, 11), (44, 3, 9), (8.6, -9.8, 5), (-34, -19, 6), (-24.6, 19.4, 6)):
        grime.on_ground(site, x, z, grime.cloud(site.rng), size * 1.3, size, grime.SOOT)
    for x, z, words, length in ((-2, -3.4, "TURN BACK", 9), (24, 4, "NO ONE\nCROSSES", 8), (53, -4.6, "MAMA\nWE SWAM", 6),
                                (93, -4, "SOS", 8), (-45, 9.4, "QUEUE HERE", 8)):
        grime.on_ground(site, x, z, grime.writing(words), length, 3.4, grime.WHITE_PAINT, yaw=90)
    grime.strewn(site, grime.on_ground, (WEST, BANK), (SOUTH, NORTH), 70, (grime.cloud, 6, 4, grime.OIL), (grime.cloud, 8, 5, grime.DIRT),
                 (grime.skid_marks, 12, 5, grime.SOOT), (grime.footprints, 7, 1.6, grime.DIRT), (grime.smear, 7, 1.6, grime.BLOOD))
    small = ((grime.cloud, 1.8, 1.3, grime.OIL), (grime.splash, 1.5, 1.5, grime.OIL), (grime.cloud, 2.8, 1.9, grime.DIRT),
             (grime.scratches, 2.6, 1.3, grime.DUST), (grime.footprints, 4, 1.2, grime.DIRT), (grime.smear, 3, .8, grime.OLD_BLOOD))
    for xs, zs, count in (((WEST, BANK), (SOUTH, NORTH), 180), ((BANK, HOLE[0]), (-11, 11), 150), ((HOLE[1], EAST), (-11, 11), 110)):
        grime.strewn(site, grime.on_ground, xs, zs, count, *small)
    with site.at(y=QUAY):
        grime.strewn(site, grime.on_ground, (BANK, 0), (-40, 32), 50, *small)


def _litter(site):
    ROAD.papers(site, WEST, BANK, -7.3, 7.3, 60)
    ROAD.papers(site, BANK, HOLE[0], -7.3, 7.3, 60)
    ROAD.papers(site, HOLE[1], EAST, -7.3, 7.3, 40)


def build(site):
    for part in (_bank, _embankment, _bridge, _steel, _river, _broken_edge, _paint, _wear, _litter):
        with site.random_stream(part.__name__):
            part(site)
