"""A coaster that has run aground. Its bow is at the frame's origin, on the water line, and points towards +x."""
import numpy as np

from ..level import grime
from ..level.surfaces import BULB, IRON, METAL, METAL_TAG, PLANKS, TUNGSTEN, sprite
from .army import container
from .fittings import bar

HULL, KEEL_RED, WHITE = METAL.tinted(.24, .31, .42), METAL.tinted(.42, .14, .11), METAL.tinted(.82, .82, .78)
# How far aft; half the beam at the water, and at the deck; the deck's height.
STATIONS = ((0, 0, 0, 21), (3, .1, 3.4, 20.4), (7, 1.2, 5.8, 19.6), (13, 4.4, 7.4, 18), (22, 7, 7.9, 15.6), (40, 7.9, 7.9, 15),
            (72, 7, 7.9, 15.4))
STEM = 5                                # how far the bow leans out over the water


def _side(station, side):
    aft, low, high, deck = station
    back = -max(aft, STEM * max(0, 1 - aft / 7) + aft * .6)
    return [(back, -.5, side * low), (back + (-aft - back) * .2, 3, side * (low + (high - low) * .25)),
            (back + (-aft - back) * .6, deck * .6, side * (low + (high - low) * .65)), (-aft, deck, side * high)]


def _name(site, lettering, side, plates):
    """On the plates of one side, which are given from the fore end, low and high."""
    (low_fore, high_fore), (low_aft, high_aft) = plates

    def spot(aft, up):
        fore_edge, aft_edge = low_fore + (high_fore - low_fore) * up, low_aft + (high_aft - low_aft) * up
        return fore_edge + (aft_edge - fore_edge) * aft + (.1, 0, side * .3)

    left, right = (.95, .05) if side < 0 else (.05, .95)
    site.face([spot(left, .6), spot(left, .9), spot(right, .9), spot(right, .6)], lettering)


def ship(site, name):
    with site.detail(4):
        for side in (-1, 1):
            rings = np.array([_side(station, side) for station in STATIONS])
            for low, paint in ((0, KEEL_RED), (1, HULL), (2, HULL)):
                site.skin(rings[:, low:low + 2][:, ::side], paint, closed=False)
            for (xa, _, za, ya), (xb, _, zb, yb) in zip(STATIONS, STATIONS[1:]):        # the bulwark's inner side, and its rail
                rail = [(-xa, ya, side * za), (-xb, yb, side * zb), (-xb, yb - 1.6, side * zb * .97),
                        (-xa, ya - 1.6, side * za * .97)]
                site.face(rail[::-side], WHITE.tinted(.5))
                site.pipe([(-xa, ya, side * za), (-xb, yb, side * zb)], .16, WHITE.tinted(.7), 4)
            _name(site, sprite(name, METAL_TAG), side, rings[2:4, 2:])
            site.pipe([(-5, 12, side * 3.9), (-5.1, 9, side * 4), (-5.2, 7, side * 4.1)], .12, IRON, 4)
            with site.at(-5.2, 5.6, side * 4.1):
                site.pipe([(-1.2, .6, 0), (-.8, -.2, 0), (0, -.5, 0), (.8, -.2, 0), (1.2, .6, 0)], (.06, .2, .24, .2, .06),
                          IRON, 5)
                site.pipe([(0, -.5, 0), (0, 1.8, 0)], .15, IRON, 5)
        for (xa, _, za, ya), (xb, _, zb, yb) in zip(STATIONS, STATIONS[1:]):
            site.face([(-xa, ya - 1.5, -za), (-xa, ya - 1.5, za), (-xb, yb - 1.5, zb), (-xb, yb - 1.5, -zb)][::-1],
                      PLANKS.tinted(.3, .36, .32))
        _superstructure(site)
    with site.detail(3):
        for x, z, tint in ((-28, -3.6, (.5, .2, .14)), (-28, 3.6, (.2, .34, .42)), (-42, -3.6, (.46, .42, .2)),
                           (-42, 3.6, (.5, .2, .14))):
            with site.at(x, 13.6, z):
                container(site, *tint)
        with site.at(-28, 18.5, -3.6):
            container(site, .34, .4, .38)


def _superstructure(site):
    with site.at(-60, 13.8):
        site.block(13, 5, 14, WHITE.tinted(.8), skip="y")
        site.box((-5, 5.6), (5, 10), (-6, 6), WHITE.tinted(.8), skip="y")
        site.box((-3, 5.6), (10, 14), (-7.6, 7.6), WHITE.tinted(.75))
        for z in np.arange(-6.8, 6, 1.9):
            with site.at(5.66, 11.4, z + .8, yaw=-90):
                site.panel(-.75, .75, 0, 1.7, 0, BULB.tinted(.12, .16, .18))
        for z in (-4, -1.4, 1.2, 3.8):
            for y, x in ((2, 6.56), (7, 5.66)):
                with site.at(x, y, z, yaw=-90):
                    site.panel(-.5, .5, 0, 1, 0, BULB.shining(1.4, TUNGSTEN) if z == 1.2 else BULB.tinted(.1))
        site.pipe([(-1, 14, 0), (-1, 23, 0)], (.3, .12), WHITE.tinted(.6), 6)
        bar(site, (-1, 20, -3), (-1, 20, 3), .1)
        site.box((-1.3, -.7), (23, 23.6), (-.3, .3), BULB.shining(4, (1, .05, .03)))
    site.lamp((-51, 20, 0), TUNGSTEN, 40)
    with site.at(-15, 15.4):
        site.pipe([(0, 0, 0), (0, 13, 0)], (.45, .25), WHITE.tinted(.55), 7)
        site.pipe([(0, 12, 0), (-10, 9, 1)], .16, WHITE.tinted(.55), 5)
        site.box((-.25, .25), (13, 13.5), (-.25, .25), BULB.shining(3.5, (1, .9, .7)))
    grime.on_wall(site, -20, 10, grime.streaks(site.rng), 30, 10, (.5, .36, .28))
