"""Road, pavements and alley floors of the first town, and all that is painted, spilt and dropped on them."""
from itertools import pairwise, product

import numpy as np

from kit.sdf import clouds, step
from kit.town import furniture, grime
from kit.town.houses import KERB
from kit.town.surfaces import ASPHALT, CONCRETE, IRON, METAL_TAG, PAVING, picture

WEST, EAST = -19, 119                   # where the walls behind the buses stand
ROAD, STREET, KERBSTONE = 6.5, 11, .45  # half widths of the carriageway and from house to house
RAMP = .3                               # walkers begin to step up this far before the kerb
MARKET_ALLEY, SERVICE_ALLEY = (31, 39, 11, 41), (66, 74, -41, -11)


def height(_x, z):
    return np.interp(np.abs(z), (ROAD - RAMP, ROAD), (0, KERB))


def creases():
    along = [((WEST, z), (EAST, z)) for z in (-ROAD, RAMP - ROAD, ROAD - RAMP, ROAD)]
    return along + [((x, -ROAD), (x, ROAD)) for x in np.arange(WEST + 4.3, EAST, 8)]


def wetness(points):
    """Above one half there stands a puddle; most lie in the gutters."""
    from_middle = np.abs(points[:, 2])
    dips = clouds(points.T, 8, 720, 2, (1.5, 1, 1))
    return np.clip(.40 + dips * .17 + step(4.5, ROAD, from_middle) * .1, 0, 1) * (from_middle < STREET)


def _stretch(site, x0, x1, cells=1):
    """The road's corners carry its wetness, so it needs many of them."""
    with site.sheet():
        for xs, zs in product(pairwise(np.linspace(x0, x1, cells + 1)), pairwise(np.linspace(-ROAD, ROAD, cells + 1))):
            site.ground(*xs, *zs, 0, ASPHALT)
    for yaw, xs in ((0, (x0, x1)), (180, (-x1, -x0))):
        with site.at(yaw=yaw):
            site.ground(*xs, ROAD + KERBSTONE, STREET, KERB, PAVING)
            site.box(xs, (0, KERB), (ROAD, ROAD + KERBSTONE), CONCRETE.tinted(.9), skip="xXyZ")


def _markings(site):
    def stripe(x, z, length, width, paint=grime.WHITE_PAINT, yaw=0):
        grime.on_ground(site, x, z, grime.worn_stripe(site.rng), length, width, paint, yaw)

    for x in range(-16, 120, 7):
        if not 30 < x < 41:
            stripe(x, 0, 3.6, .34, grime.YELLOW_PAINT)
    for z in np.arange(-5.25, 6, 1.5):
        stripe(35, z, 5, .85)
    stripe(15.5, 0, 12, .6, yaw=90)
    grime.on_ground(site, 12.6, -3.2, grime.writing("STOP"), 9, 3.4, (2.3, 2.3, 2.1), yaw=90)
    for x in range(-16, 120, 4):
        for z in (-ROAD, ROAD):
            grime.on_ground(site, x, z * .96, grime.cloud(site.rng), 8, 2, (.5, .47, .4))
    for x, z, yaw in ((1, 3, -6), (38, -2.4, 12), (77, 2.5, -14), (56, 3, -8), (88, -2, 10)):
        grime.on_ground(site, x, z, grime.skid_marks(site.rng), 15, 6, grime.OIL, yaw)
    for x, z in ((5.5, -1.6), (47, 2), (72, -1.5), (101, .8)):
        with site.at(x, 0, z):
            site.lathe([(.95, 0), (.9, .03)], IRON, 14, lid=picture("manhole", METAL_TAG))


def _bloodshed(site):
    for x, z, size in ((8, -2.6, 4), (18, 1, 3), (24, -1, 5), (41, 1.5, 3.5), (55, 8.5, 5), (54, 16, 6), (62, -3, 4),
                       (70, -17, 4),
                       (35, 22, 4), (80, 1, 4.5), (93, -.5, 3.5), (-4, 2, 3.5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((10.8, -7, 10, 62), (54.6, 8, 15, -84), (70, -23, 11, 92), (44, -1, 8, 30)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 2, grime.BLOOD, yaw)


def _litter(site):
    for x0, x1, z0, z1, count in ((WEST, EAST, -10.5, 10.5, 130), (*MARKET_ALLEY, 24), (*SERVICE_ALLEY, 20)):
        for x, z in site.rng.uniform((x0 + .5, z0), (x1 - .5, z1), (count, 2)):
            if abs(abs(z) - ROAD) > .5:
                with site.at(x, height(x, z), z):
                    furniture.paper(site)
    for x in site.rng.uniform(WEST, EAST, 90):
        z = site.pick((-1, 1)) * site.pick((ROAD - .1, ROAD + KERBSTONE))
        with site.at(x, KERB * (abs(z) > ROAD), z):
            furniture.weeds(site)


def build(site):
    with site.detail(20):
        for x in range(-22, 122, 12):
            _stretch(site, x, x + 12, cells=7)
        site.ground(*MARKET_ALLEY, KERB, PAVING.tinted(.9, .84, .8))
        site.ground(*SERVICE_ALLEY, KERB, ASPHALT)
    with site.detail(2):
        _stretch(site, -90, -22)
        _stretch(site, 122, 190)
    site.floor(WEST, EAST, -STREET, STREET)
    for x0, x1, z0, z1 in (MARKET_ALLEY, SERVICE_ALLEY):
        site.floor(x0, x1, min(z0, 0), max(z1, 0))
    _markings(site)
    _bloodshed(site)
    _litter(site)
