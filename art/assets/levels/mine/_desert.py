"""What lies round the mine: buttes, cacti, fallen rocks, pumps, the ropeway, and stains on the ground."""
from itertools import pairwise

import numpy as np

from kit.level.relief import scatter
from kit.street.fittings import bar

from assets.levels.mine._ground import CAVES, OPEN, open_height, outside
from assets.levels.mine._things import RUST, STEEL, boulder, butte, cactus, heap, lattice, pylon, shrub, square

ROPEWAY = (74, 26.5, 21), (-2, 29.5, 9), (-38, 18.2, -3.6)
PUMPS = (-50, -40, 20), (-24, -52, -15), (14, -56, 160)


def far(site):
    for x, z, radius, height in ((-190, -330, 34, 58), (-90, -390, 22, 74), (40, -360, 46, 50), (130, -400, 18, 82),
                                 (250, -300, 40, 56), (330, -180, 30, 70), (-330, -200, 44, 60), (-20, -270, 12, 34)):
        with site.at(x, -1, z):
            butte(site, radius, height)
    for x, z, size in ((-48, -62, 8), (30, -66, 10), (46, -92, 12), (-84, -58, 9)):
        site.put(heap, x, z, size)


def nature(site):
    def in_the_open(x, z):
        return outside(OPEN, x, z) > 2.5 and open_height(x, z) < 4 and not (36 < x < 112 and z > -66)

    def at_the_edge(x, z):
        return .3 < outside(OPEN, x, z) < 2 and outside(CAVES, x, z) > 2

    def on_a_step(x, z):
        around = open_height(x + np.array((-1, 1, 0, 0)), z + np.array((0, 0, -1, 1)))
        return 4 < outside(OPEN, x, z) < 30 and outside(CAVES, x, z) > 2 and np.ptp(around) < .4

    scatter(site, cactus, 10, (-100, 100), (-46, -21), in_the_open)
    scatter(site, cactus, 8, (-130, 150), (-150, -46), in_the_open, 6, False)
    scatter(site, shrub, 48, (-120, 130), (-70, -19), in_the_open)
    scatter(site, boulder, 20, (-120, 130), (-90, -21), in_the_open, 1.3, False)
    scatter(site, shrub, 66, (-120, 102), (-20, 56), at_the_edge)
    scatter(site, boulder, 48, (-120, 102), (-20, 56), at_the_edge, .7, False)
    scatter(site, shrub, 40, (-120, 110), (-20, 84), on_a_step)
    scatter(site, cactus, 8, (-120, 110), (10, 84), on_a_step, 5, False)
    scatter(site, cactus, 6, (-15, 12), (-40, 8), on_a_step, 5, False)
    scatter(site, shrub, 30, (-15, 12), (-40, 8), on_a_step)
    scatter(site, boulder, 16, (-15, 12), (-40, 8), on_a_step, .9, False)


def cableway(site):
    """From the benches over the hill to the tipple. Life has its buckets."""
    site.put(pylon, *ROPEWAY[1][::2], 15)
    with site.detail(.5, solid=False):
        for a, b in pairwise(np.array(ROPEWAY, float)):
            for z in (-2.2, 2.2):
                bar(site, a + (0, 0, z), b + (0, 0, z), .05)


def pump(site):
    """Life has its beam, 6.4 above the ground."""
    lattice(site, square(1.3, 0), square(.3, 6.2), 2, RUST, .14)
    site.box((-6, -2.4), (0, 1.7), (-1, 1), STEEL, skip="y")
    site.box((-6.4, 5.6), (0, .3), (-1.2, 1.2), STEEL.tinted(.7), skip="y")
    site.obstacle(12, 2.4)


def pumps(site):
    for x, z, yaw in PUMPS:
        site.put(pump, x, z, yaw=yaw)


def build(site):
    for part in (far, nature, cableway, pumps):
        with site.random_stream(part.__name__):
            part(site)
