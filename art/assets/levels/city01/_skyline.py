"""What lies beyond the street: landmarks at both ends, of which the fog leaves little more than outlines, and for flights the
rest of the town."""
from kit.street.blocks import YARD, blocks, yards
from kit.street.skyline import clock_tower, radio_mast, tower_block

# x, z, yaw, width, height
TOWER_BLOCKS = ((186, -22, 90, 20, 27), (200, 27, 90, 22, 46), (192, -2, 90, 26, 17), (215, -46, 90, 20, 52),
                (-92, 6, -90, 24, 38), (-100, -20, -90, 22, 52), (-80, -4, -90, 26, 16))

WEST, EAST, HORIZON = -200, 260, 180    # how far the town reaches
BACKS, YARD_WALL = 25, 58               # behind the houses of the street
# On each side of the street the stretches of yard from x to x; the houses of an alley stand between them.
NORTH_YARDS, SOUTH_YARDS = ((-64, 17), (53, 164)), ((-164, -88), (-52, 64))


def rest_of_town(site):
    site.slab(WEST, EAST, -HORIZON, HORIZON, -.06, YARD)
    for yaw, stretches, ends in ((0, NORTH_YARDS, (WEST, EAST)), (180, SOUTH_YARDS, (-EAST, -WEST))):
        with site.at(yaw=yaw):
            with site.at(z=BACKS):
                for x0, x1 in stretches:
                    yards(site, x0, x1, YARD_WALL - BACKS)
            blocks(site, *ends, YARD_WALL, HORIZON)


def build(site):
    with site.detail(.7, solid=False):
        rest_of_town(site)
    with site.detail(.6, solid=False):
        for x, z, yaw, width, height in TOWER_BLOCKS:
            with site.at(x, 0, z, yaw):
                tower_block(site, width, height)
        with site.at(172, 0, 7, yaw=90):
            clock_tower(site)
        with site.at(178, 0, -20):
            radio_mast(site)
