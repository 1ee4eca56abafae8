"""What lies beyond the street: landmarks at both ends, of which the fog leaves little more than outlines, and for flights the
rest of the town."""
import numpy as np

from kit.level.surfaces import FLAME, SODIUM, sprite
from kit.street.blocks import STREET, YARD, blocks, parked_car, yards
from kit.street.skyline import clock_tower, radio_mast, tower_block

# x, z, yaw, width, height
TOWER_BLOCKS = ((186, -22, 90, 20, 27), (200, 27, 90, 22, 46), (192, -2, 90, 26, 17), (215, -46, 90, 20, 52),
                (-92, 6, -90, 24, 38), (-100, -20, -90, 22, 52), (-80, -4, -90, 26, 16))

WEST, EAST, HORIZON = -200, 260, 180    # how far the town reaches
BACKS, YARD_WALL = 25, 58               # behind the houses of the street
ENDS = (WEST, -68), (168, EAST)         # where the town lies right beside the street
# On each side of the street the stretches of yard from x to x; the houses of an alley stand between them.
NORTH_YARDS, SOUTH_YARDS = ((-64, 17), (53, 164)), ((-164, -88), (-52, 64))
FIRES = (20, 78), (120, -92), (-36, -84), (96, 132)


def ground(site):
    """Streets for the town, yards behind the houses, and a plain that ends in the haze."""
    site.slab(WEST, EAST, -HORIZON, HORIZON, -.06, STREET)
    for z0, z1 in ((-YARD_WALL, -11), (11, YARD_WALL)):
        site.slab(-64, 164, z0, z1, -.02, YARD)
    with site.detail(.1):
        site.slab(-600, 660, -600, 600, -.3, STREET)


def rest_of_town(site):
    for yaw, stretches, ends in ((0, NORTH_YARDS, ENDS), (180, SOUTH_YARDS, [(-x1, -x0) for x0, x1 in ENDS])):
        with site.at(yaw=yaw):
            with site.at(z=BACKS):
                for x0, x1 in stretches:
                    yards(site, x0, x1, YARD_WALL - BACKS)
            for x0, x1 in ends:
                blocks(site, x0, x1, BACKS - 12, YARD_WALL)
            blocks(site, *((WEST, EAST) if yaw == 0 else (-EAST, -WEST)), YARD_WALL, HORIZON)
    for x, z in FIRES:                                          # burning roofs
        site.slab(x - 6, x + 6, z - 4, z + 4, 18.2, sprite("embers").shining(2))
        site.lamp((x, 23, z), FLAME, 900, at_dusk=.8)


def jams(site):
    """Those who came as far as the street's barriers."""
    for x0, x1 in ((-62, -24), (125, 166)):
        for x in np.arange(x0, x1, 10.4):
            for lane in (-4.2, 0, 4.2):
                if site.chance(.8):
                    with site.at(x + site.rng.uniform(0, 1.6), 0, lane, yaw=site.rng.normal() * 5 + site.pick((0, 0, 180))):
                        parked_car(site)
        for x in (x0 + 12, x1 - 8):
            site.lamp((x, 9, 0), SODIUM, 300, aim=(0, -1, 0), cone=75, at_dusk=.7)


def build(site):
    with site.detail(.8, solid=False):
        ground(site)
    with site.detail(.5, solid=False):
        rest_of_town(site)
        with site.random_stream("jams"):
            jams(site)
    with site.detail(.6, solid=False):
        for x, z, yaw, width, height in TOWER_BLOCKS:
            with site.at(x, 0, z, yaw):
                tower_block(site, width, height)
        with site.at(172, 0, 7, yaw=90):
            clock_tower(site)
        with site.at(178, 0, -20):
            radio_mast(site)
