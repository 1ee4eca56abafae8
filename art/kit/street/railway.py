"""Freight yards: tracks, wagons, an engine, signals. Everything stands along x."""
from itertools import pairwise

import numpy as np

from ..level import grime
from ..level.surfaces import BULB, CONCRETE, CORRUGATED, IRON, METAL, METAL_TAG, PLANKS, sprite
from .army import container
from .fittings import bar, ladder

GAUGE, RAIL, FLOOR = 2.7, .34, 2.1      # between the rails; their height; that of a wagon's floor
HALF_WIDTH = 2.3


def track(site, x0, x1, z):
    """Rails on sleepers; people step over them."""
    with site.detail(3, solid=False):
        for x in np.arange(x0 + .6, x1, 1.35):
            with site.at(x, .1 + site.rng.random() * .03, z, yaw=site.rng.normal() * .8):
                site.slab(-.26, .26, -2.3, 2.3, 0, PLANKS.tinted(.38, .34, .3))
        for side in (-1, 1):
            rail = z + side * GAUGE / 2
            for low, high in pairwise(np.linspace(x0, x1, round((x1 - x0) / 18) + 1)):
                site.box((low, high), (.1, RAIL), (rail - .07, rail + .07), METAL.tinted(.52, .42, .36), skip="xXy")


def buffer_stop(site):
    """Wagons come from +x."""
    for z in (-GAUGE / 2, GAUGE / 2):
        site.pipe([(-2.6, .2, z), (0, 2, z), (.2, .2, z)], .16, IRON, 4)
    site.box((-.2, .3), (1.5, 2.3), (-1.9, 1.9), PLANKS.tinted(.6, .2, .15))
    site.obstacle(3.4, 3.8)


def _running_gear(site, half_length):
    site.box((-half_length, half_length), (FLOOR - .5, FLOOR), (-1.5, 1.5), IRON.tinted(.7), skip="Y")
    for bogie in (2.4 - half_length, half_length - 2.4):
        for side in (-1, 1):
            site.box((bogie - 1.7, bogie + 1.7), (.75, 1.2), sorted((side * 1.5, side * 1.66)), IRON)
            for x in (bogie - 1.1, bogie + 1.1):
                with site.at(x, .88, side * 1.2, pitch=90 * side):
                    site.lathe([(.62, 0), (.62, .14), (.5, .18)], IRON.tinted(1.1), 10, lid=IRON.tinted(.6))
    for end in (-1, 1):
        for z in (-.95, .95):
            site.pipe([(end * half_length, FLOOR - .2, z), (end * (half_length + .55), FLOOR - .2, z)], (.12, .12), IRON, 6)
            site.box(sorted((end * (half_length + .5), end * (half_length + .62))), (FLOOR - .5, FLOOR + .1), (z - .3, z + .3),
                     IRON)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), half_length * 2.3, 7, grime.OIL)
    site.obstacle(2 * half_length, 2 * HALF_WIDTH, 6)


def boxcar(site, number, *tint):
    """With a sliding door on both sides, one of them open."""
    half, top, boards = 7.0, 6.6, PLANKS.tinted(*tint)
    with site.detail(7):
        for yaw, opened in ((0, site.chance(.5)), (180, False)):
            with site.at(yaw=yaw):
                for x0, x1 in ((-half, -1.6), (1.6, half)):
                    site.panel(x0, x1, FLOOR, top, -HALF_WIDTH, boards)
                for x in (-half, -4.6, -1.7, 1.7, 4.6, half):
                    site.box((x - .1, x + .1), (FLOOR - .2, top), (-HALF_WIDTH - .12, -HALF_WIDTH), IRON, skip="yZ")
                if opened:
                    site.box((-1.6, 1.6), (FLOOR, top), (-HALF_WIDTH, HALF_WIDTH - .2), PLANKS.tinted(.2), skip="zY",
                             inward=True)
                shift = 3.1 if opened else 0
                site.box((shift - 1.7, shift + 1.7), (FLOOR, top - .2), (-HALF_WIDTH - .24, -HALF_WIDTH - .1),
                         CORRUGATED.tinted(*tint), skip="Z")
                site.panel(-5.9, -2.9, 3.4, 4.6, -HALF_WIDTH - .03, sprite(number))
                with site.at(half, yaw=-90):
                    site.panel(-HALF_WIDTH, HALF_WIDTH, FLOOR, top, 0, boards.tinted(.85))
                    ladder(site, (1.6, FLOOR, -.15), (1.6, top, -.15), (.3, 0, 0))
        arch = [(-2.42, top - .12), (-2.3, top + .1), (-1.3, top + .55), (0, top + .7), (1.3, top + .55), (2.3, top + .1),
                (2.42, top - .12)]
        site.skin([[(x, y, z) for z, y in arch] for x in (-half - .1, half + .1)], CORRUGATED.tinted(.42), closed=False)
        for x, order in ((-half - .05, -1), (half + .05, 1)):
            site.face([(x, y, z) for z, y in arch][::order], IRON)
        _running_gear(site, half)


def tank_wagon(site, words, *tint):
    half, steel = 6.6, METAL.tinted(*tint)
    with site.detail(8):
        angles = np.arange(14) * np.pi / 7
        rings = [[(x, 4.3 + np.cos(angle) * radius, np.sin(angle) * radius) for angle in angles]
                 for x, radius in ((-6.3, .01), (-6.1, 1.5), (-5.6, 2.05), (0, 2.1), (5.6, 2.05), (6.1, 1.5), (6.3, .01))]
        site.skin(rings, steel)
        for x in (-4, 0, 4):
            site.skin([[(x + off, 4.3 + np.cos(angle) * 2.16, np.sin(angle) * 2.16) for angle in angles]
                       for off in (-.12, .12)], IRON)
        with site.at(0, 6.2):
            site.lathe([(.75, 0), (.75, .7), (.6, .8)], steel.tinted(.8), 10, lid=IRON)
        for side, yaw in ((-1, 0), (1, 180)):
            with site.at(0, 4.3, side * 2.13, yaw=yaw):
                site.panel(-3.4, -.6, -.5, .5, -.02, sprite(words, METAL_TAG))
            bar(site, (-half, FLOOR + 1.2, side * 2.2), (half, FLOOR + 1.2, side * 2.2), .05)
        ladder(site, (1, FLOOR, -2.3), (1, 6.6, -1.6), (.3, 0, 0))
        site.box((-1.3, 1.3), (6.35, 6.45), (-1.6, 1.6), IRON)
        _running_gear(site, half)


def flat_wagon(site, *tint):
    """Carries a container, or nothing if it has no colour."""
    site.box((-7, 7), (FLOOR, FLOOR + .15), (-HALF_WIDTH, HALF_WIDTH), PLANKS.tinted(.5))
    _running_gear(site, 7)
    if tint:
        with site.at(0, FLOOR + .05):
            container(site, *tint)


def hopper(site, *tint):
    """Full of coal."""
    half, steel = 6.0, METAL.tinted(*tint)
    with site.detail(7):
        for yaw in (0, 180):
            with site.at(yaw=yaw):
                site.face([(-half, FLOOR + .4, -1.7), (-half, 5.6, -HALF_WIDTH), (half, 5.6, -HALF_WIDTH),
                           (half, FLOOR + .4, -1.7)], steel)
                for x in np.linspace(-half, half, 7):
                    bar(site, (x, FLOOR + .3, -1.75), (x, 5.6, -HALF_WIDTH - .06), .1, steel.tinted(.7))
                site.box((-half, half), (5.5, 5.7), (-HALF_WIDTH - .12, -HALF_WIDTH + .05), steel.tinted(.8))
                site.face([(half, FLOOR + .4, -1.7), (half, 5.6, -HALF_WIDTH), (half, 5.6, HALF_WIDTH),
                           (half, FLOOR + .4, 1.7)], steel.tinted(.9))
        xs = np.linspace(-half + .05, half - .05, 7)
        rings = [[(x, 5.3 + (1 - (z / 2.3) ** 2) * (.5 + .4 * np.sin(x * 1.7)) + site.rng.normal() * .08, z)
                  for z in np.linspace(-2.25, 2.25, 5)] for x in xs]
        site.skin(rings, CONCRETE.tinted(.12), closed=False)
        _running_gear(site, half)


def engine(site, number, *tint):
    """A diesel, its nose at +x."""
    paint, half = METAL.tinted(*tint), 8.6
    with site.detail(9):
        site.box((-half, half), (FLOOR, FLOOR + .25), (-2.35, 2.35), IRON)
        site.box((-half + .6, 2.6), (FLOOR + .25, 5.9), (-1.6, 1.6), paint, skip="yX")
        site.box((5.6, half - .5), (FLOOR + .25, 4.9), (-1.6, 1.6), paint, skip="yx")
        site.box((2.6, 5.6), (FLOOR + .25, 7), (-2.3, 2.3), paint, skip="y")
        site.box((2.3, 5.9), (7, 7.25), (-2.5, 2.5), IRON)
        glass = BULB.tinted(.13, .17, .19)
        for side, yaw in ((-1, 0), (1, 180)):
            with site.at(4.1, 0, side * 2.32, yaw=yaw):
                site.panel(-1.1, 1.1, 5.1, 6.6, 0, glass)
            with site.at(-3, 0, side * 1.62, yaw=yaw):
                for x in np.arange(-4.4, 5, 1.55):
                    site.panel(x, x + 1.25, 3.3, 5.2, 0, sprite("air_conditioner", METAL_TAG))
                site.panel(-4.4, 4.8, 2.6, 3.05, 0, sprite("stripes_yellow", METAL_TAG))
            for x0, x1 in ((-half, 2.4), (5.8, half)):
                bar(site, (x0, FLOOR + 1.9, side * 2.25), (x1, FLOOR + 1.9, side * 2.25), .05, METAL.tinted(.8, .7, .2))
                for x in np.linspace(x0, x1, 4):
                    bar(site, (x, FLOOR, side * 2.25), (x, FLOOR + 1.9, side * 2.25), .05, METAL.tinted(.8, .7, .2))
        for x, yaw, low in ((5.62, -90, 5.1), (2.58, 90, 6)):
            with site.at(x, yaw=yaw):
                for z in (-1.2, 1.2):
                    site.panel(z - .8, z + .8, low, 6.7, 0, glass)
        with site.at(half - .48, yaw=-90):
            site.panel(-1, 1, 3.5, 4.3, 0, sprite(number, METAL_TAG))
            for x in (-1.1, 1.1):
                site.panel(x - .25, x + .25, 2.6, 3.1, 0, BULB.shining(2.6, (1, .85, .6)))
        site.lamp((half + 1, 3, 0), (1, .85, .6), 160, aim=(1, -.08, 0), cone=40, at_dusk=.7)
        for x in (-6, -2.6, .4):
            with site.at(x, 5.9):
                site.lathe([(.8, 0), (.8, .3), (.65, .34)], IRON, 10, lid=IRON.tinted(.5))
        _running_gear(site, half)


def signal(site, red=True):
    """Looks towards -x."""
    site.pipe([(0, 0, 0), (0, 7.6, 0)], .13, METAL.tinted(.6), 5)
    with site.at(-.2, 6, 0, yaw=90):
        site.box((-.5, .5), (0, 1.9), (-.1, .2), IRON.tinted(.5))
        for y, colour in ((.5, (1, .05, .03)), (1.35, (.1, 1, .4))):
            with site.at(0, y, -.1, pitch=-90):
                site.lathe([(.26, 0), (.26, .12)], IRON, 8, lid=BULB.shining(3, colour) if red == (y < 1) else IRON.tinted(.3))
    site.lamp((-1, 6.5, 0), (1, .1, .06) if red else (.1, 1, .4), 7)
    site.obstacle(.3, .3)


def light_tower(site, power=420):
    """A lattice mast 21 high with lamps on all sides."""
    for x, z in ((-.8, -.8), (-.8, .8), (.8, .8), (.8, -.8)):
        bar(site, (x, 0, z), (x * .5, 20, z * .5), .09, METAL.tinted(.5))
        for y in np.arange(1, 19, 3):
            shrink = 1 - y / 40
            bar(site, (x * shrink, y, z * shrink), (z * shrink, y + 3, -x * shrink), .05, METAL.tinted(.5))
    site.box((-1.6, 1.6), (20, 20.2), (-1.6, 1.6), IRON)
    for yaw in (0, 90, 180, 270):
        with site.at(0, 20.7, yaw=yaw):
            for x in (-.9, 0, .9):
                site.box((x - .36, x + .36), (-.4, .4), (-1.9, -1.5), IRON, front=BULB.shining(4, (1, .72, .36)))
    site.lamp((0, 19.6, 0), (1, .62, .28), power, aim=(0, -1, 0), cone=80, at_dusk=.5)
    site.obstacle(1.8, 1.8)
