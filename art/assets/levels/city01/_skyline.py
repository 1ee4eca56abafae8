"""What lies beyond the street: landmarks at both ends, of which the fog leaves little more than outlines, and for flights the
rest of the town."""
from kit.level.surfaces import BRICK, BULB, CONCRETE, IRON, sprite
from kit.street import fittings
from kit.street.blocks import YARD, blocks, yards

# x, z, yaw, width, height
TOWER_BLOCKS = ((186, -22, 90, 20, 27), (200, 27, 90, 22, 46), (192, -2, 90, 26, 17), (215, -46, 90, 20, 52),
                (-92, 6, -90, 24, 38), (-100, -20, -90, 22, 52), (-80, -4, -90, 26, 16))

WEST, EAST, HORIZON = -200, 260, 180    # how far the town reaches
BACKS, YARD_WALL = 25, 58               # behind the houses of the street
# On each side of the street the stretches of yard from x to x; the houses of an alley stand between them.
NORTH_YARDS, SOUTH_YARDS = ((-64, 17), (53, 164)), ((-164, -88), (-52, 64))


def tower_block(site, width, height):
    site.block(width, height, width, CONCRETE.tinted(.5), skip="yYZ")
    with site.at(width * .15, height):
        site.block(width * .35, 3.5, width * .5, CONCRETE.tinted(.4), skip="yYZ")
        fittings.aerial(site)
    for y in range(10, int(height) - 3, 5):
        for x in range(2 - width // 2, width // 2 - 2, 3):
            window = sprite("lit_blinds").shining(3) if site.chance(.1) else sprite("window_bare").tinted(.5)
            site.panel(x, x + 1.7, y, y + 2.6, -width / 2 - .3, window)


def clock_tower(site):
    site.block(9, 36, 9, BRICK.tinted(.6), skip="yY")
    site.box((-5.2, 5.2), (36, 37), (-5.2, 5.2), CONCRETE.tinted(.6))
    site.panel(-2.6, 2.6, 29, 34.2, -4.8, sprite("clock").shining(2.6))
    with site.at(yaw=45):
        site.lathe([(5.6, 37), (5.4, 41), (3.2, 43), (.05, 56)], IRON, 4)


def radio_mast(site):
    for x, z in ((-3, -3), (-3, 3), (3, 3), (3, -3)):
        fittings.bar(site, (x, 0, z), (0, 62, 0), .25)
        for y in range(14, 56, 7):
            low, high = 1 - y / 62, 1 - (y + 7) / 62
            fittings.bar(site, (x * low, y, z * low), (z * high, y + 7, -x * high), .14)
    site.box((-.4, .4), (62, 62.8), (-.4, .4), BULB.shining(4, (1, .05, .03)))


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
