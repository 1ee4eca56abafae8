"""Road, pavements and alley floors of the first town, and all that is painted, spilt and dropped on them."""
from kit.level import grime
from kit.level.surfaces import ASPHALT, PAVING
from kit.street.houses import KERB
from kit.street.road import Road, manhole, middle_line, stripe, zebra_crossing

WEST, EAST = -19, 119                   # where the walls behind the buses stand
ROAD = Road(half_width=6.5, walls=11)
MARKET_ALLEY, SERVICE_ALLEY = (31, 39, 11, 41), (66, 74, -41, -11)


def _markings(site):
    middle_line(site, WEST + 3, 29)
    middle_line(site, 47, EAST)
    zebra_crossing(site, 35, ROAD.half_width)
    stripe(site, 15.5, 0, 12, .6, yaw=90)
    grime.on_ground(site, 12.6, -3.2, grime.writing("STOP"), 9, 3.4, (2.3, 2.3, 2.1), yaw=90)
    ROAD.gutters(site, WEST + 3, EAST + 1)
    for x, z, yaw in ((1, 3, -6), (38, -2.4, 12), (77, 2.5, -14), (56, 3, -8), (88, -2, 10)):
        grime.on_ground(site, x, z, grime.skid_marks(site.rng), 15, 6, grime.OIL, yaw)
    for x, z in ((5.5, -1.6), (47, 2), (72, -1.5), (101, .8)):
        site.put(manhole, x, z)


def _bloodshed(site):
    for x, z, size in ((8, -2.6, 4), (18, 1, 3), (24, -1, 5), (41, 1.5, 3.5), (55, 8.5, 5), (54, 16, 6), (62, -3, 4),
                       (70, -17, 4), (35, 22, 4), (80, 1, 4.5), (93, -.5, 3.5), (-4, 2, 3.5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((10.8, -7, 10, 62), (54.6, 8, 15, -84), (70, -23, 11, 92), (44, -1, 8, 30)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 2, grime.BLOOD, yaw)


def _litter(site):
    ROAD.papers(site, WEST + .5, EAST - .5, -10.5, 10.5, 130)
    for (x0, x1, z0, z1), count in ((MARKET_ALLEY, 24), (SERVICE_ALLEY, 20)):
        ROAD.papers(site, x0 + .5, x1 - .5, z0, z1, count)
    ROAD.weeds(site, WEST, EAST, 90)


def build(site):
    with site.detail(20):
        for x in range(-22, 122, 12):
            ROAD.lay(site, x, x + 12, cells=7)
        site.slab(*MARKET_ALLEY, KERB, PAVING.tinted(.64, .77, .87))
        site.slab(*SERVICE_ALLEY, KERB, ASPHALT)
    with site.detail(2):
        ROAD.lay(site, -90, -22)
        ROAD.lay(site, 122, 190)
    site.floor(WEST, EAST, -ROAD.walls, ROAD.walls)
    for x0, x1, z0, z1 in (MARKET_ALLEY, SERVICE_ALLEY):
        site.floor(x0, x1, min(z0, 0), max(z1, 0))
    for part in (_markings, _bloodshed, _litter):
        with site.random_stream(part.__name__):
            part(site)
