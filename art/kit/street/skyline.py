"""Landmarks that stand far off: the fog leaves little more than their outlines."""
from ..level.surfaces import BRICK, BULB, CONCRETE, IRON, sprite
from . import fittings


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
        fittings.bar(site, (x, 0, z), (x * .06, 62, z * .06), .25)
        for y in range(14, 49, 7):
            low, high = 1 - y / 62, 1 - (y + 7) / 62
            fittings.bar(site, (x * low, y, z * low), (z * high, y + 7, -x * high), .14)
    site.box((-.4, .4), (62, 62.8), (-.4, .4), BULB.shining(4, (1, .05, .03)))
