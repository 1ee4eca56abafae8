"""Trams, their rails, and the wires above them. A tram stands along x; its windows are holes, and it has an inside."""
from dataclasses import replace

import numpy as np

from ..level import grime
from ..level.rooms import pierced_wall
from ..level.surfaces import BULB, CLOTH, FLAME, IRON, METAL, METAL_TAG, PLANKS, TUNGSTEN, sprite
from .fittings import bar, cable
from .houses import Opening, empty

HALF_LENGTH, HALF_WIDTH, NOSE = 11.0, 2.25, 1.15
SKIRT, FLOOR, SILL, LINTEL, EAVES = .75, 1.3, 2.75, 4.75, 5.35
SHEET = .1                              # the thickness of its walls
GAUGE, WIRE = 2.7, 10.2
DOORS = -7.4, 7.4
WINDOWS = np.linspace(-9.6, 9.6, 9)     # those where a door is are left out
RED, CREAM = METAL.tinted(.60, .13, .09), METAL.tinted(.95, .86, .66)


def _wall(site, width, openings, lower, upper, inside):
    """Faces -z, and on its inner side +z. The openings lie alike to the left and to the right."""
    for outer, z, yaw in ((True, 0, 0), (False, SHEET, 180)):
        with site.at(z=z, yaw=yaw):
            for surface, bottom, top in ((lower, SKIRT, SILL), (upper, SILL, EAVES)):
                holes = [replace(each, y0=max(each.y0, bottom), y1=min(each.y1, top)) for each in openings if each.y0 < top]
                pierced_wall(site, -width / 2, width / 2, bottom, top, surface if outer else inside, holes)
    for each in openings:
        site.box((each.x0, each.x1), (each.y0, each.y1), (0, SHEET), IRON, skip="zZ", inward=True)


def _end(site, lower, upper, inside, number):
    """The three panels of a nose that lies at +x."""
    with site.at(HALF_LENGTH + NOSE, yaw=-90):
        _wall(site, 2.7, [Opening(-1.15, 1.15, SILL + .1, LINTEL, empty)], lower, upper, inside)
        site.box((-1.1, 1.1), (LINTEL + .1, LINTEL + .62), (-.12, 0), IRON, skip="Z", front=sprite(number, METAL_TAG))
        site.box((-1.35, 1.35), (SKIRT - .15, SKIRT + .25), (-.3, 0), IRON, skip="Z")
        with site.at(0, 2, -.05, pitch=-90):
            site.lathe([(.34, 0), (.34, .16), (.26, .2)], IRON, 10, lid=BULB.tinted(.5))
    for side in (-1, 1):
        yaw = np.degrees(np.arctan2(1.35 - HALF_WIDTH, -side * NOSE))
        with site.at(HALF_LENGTH + NOSE / 2, 0, side * (HALF_WIDTH + 1.35) / 2, yaw):
            _wall(site, np.hypot(NOSE, HALF_WIDTH - 1.35), [Opening(-.5, .5, SILL + .1, LINTEL, empty)], lower, upper, inside)


def _roof(site, surface, inside, sag):
    section = np.array([(-2.4, 5.25), (-2.35, 5.45), (-1.7, 5.9), (0, 6.12), (1.7, 5.9), (2.35, 5.45), (2.4, 5.25)])
    places = ((-12.3, .55), (-11, 1), (-6, 1), (-2, 1), (2, 1), (6, 1), (11, 1), (12.3, .55))
    for drop, look, order in ((0, surface, 1), (.07, inside, -1)):
        rings = [[(x, y - drop - sag * np.exp(-((x - 3) / 3.4) ** 2) * (1 - (z / 2.4) ** 2), z * width) for z,
                  y in section[::order]]
                 for x, width in places]
        site.skin(rings, look, closed=False)
    for x in (-8.4, -5.6, 8.4):
        site.box((x - .8, x + .8), (5.95, 6.3), (-.55, .55), surface.tinted(.8), skip="y")


def _running_gear(site):
    site.box((-HALF_LENGTH, HALF_LENGTH), (.85, FLOOR), (-2, 2), IRON.tinted(.5), skip="Y")
    site.slab(-HALF_LENGTH - .9, HALF_LENGTH + .9, -2.1, 2.1, FLOOR, PLANKS.tinted(.35))
    for bogie in (-6.2, 6.2):
        site.box((bogie - 2.4, bogie + 2.4), (.45, .8), (-1.75, 1.75), IRON.tinted(.7))
        for x in (bogie - 1.5, bogie + 1.5):
            for side in (-1, 1):
                with site.at(x, .68, side * 1.25, pitch=90 * side):
                    site.lathe([(.74, 0), (.74, .12), (.64, .16), (.64, .34)], IRON.tinted(1.2), 12, lid=IRON.tinted(.6))


def _seats(site, burnt):
    for x in np.arange(-5.6, 5.7, 1.6):
        for z in (-1.35, 1.35):
            if burnt:
                for edge in (-.5, .5):
                    site.pipe([(x, FLOOR, z + edge), (x, FLOOR + .8, z + edge), (x - .35, FLOOR + 2, z + edge)], .05,
                              IRON.tinted(.8), 3)
                bar(site, (x - .35, FLOOR + 2, z - .5), (x - .35, FLOOR + 2, z + .5), .05)
            else:
                site.box((x - .5, x + .4), (FLOOR + .7, FLOOR + .9), (z - .6, z + .6), PLANKS.tinted(.7, .45, .3))
                site.box((x - .5, x - .4), (FLOOR + .9, FLOOR + 2.1), (z - .6, z + .6), PLANKS.tinted(.7, .45, .3))
    for z in (-.75, .75):
        bar(site, (-HALF_LENGTH, 5, z), (HALF_LENGTH, 5, z), .045, METAL)


def tram(site, number, burnt=False):
    """Its number is the sprite above the windscreens. One that is burnt still glows inside."""
    lower, upper, roof = (METAL.tinted(.30, .19, .15), METAL.tinted(.36, .32, .28), IRON.tinted(.75)) if burnt else \
                         (RED, CREAM, METAL.tinted(.42, .43, .44))
    inside = METAL.tinted(.13, .11, .1) if burnt else METAL.tinted(.62, .55, .4)
    openings = [Opening(x - 1, x + 1, SILL, LINTEL, empty) for x in WINDOWS if np.abs(np.subtract(DOORS, x)).min() > 1.3]
    openings += [Opening(x - 1, x + 1, FLOOR, LINTEL, empty) for x in DOORS]
    with site.detail(8):
        for yaw in (0, 180):
            with site.at(yaw=yaw):
                _end(site, lower, upper, inside, number)
                with site.at(z=-HALF_WIDTH):
                    _wall(site, 2 * HALF_LENGTH, openings, lower, upper, inside)
                    site.box((-HALF_LENGTH, HALF_LENGTH), (SILL - .09, SILL + .05), (-.06, 0), IRON.tinted(1.4), skip="xXZ")
                    for each in openings if burnt else ():
                        grime.on_wall(site, (each.x0 + each.x1) / 2, LINTEL + .3, grime.cloud(site.rng), 3.4, 3.4, grime.SOOT)
        _roof(site, roof, inside, .9 if burnt else 0)
        _running_gear(site)
    with site.detail(3, solid=False):
        _seats(site, burnt)
        pole = [(-1, 6.1, 0), (-3, 7.2, .6), (-8, 7.6, 3)] if burnt else [(-1, 6.1, 0), (-2.6, 8, 0), (-6.5, WIRE, 0)]
        site.pipe(pole, (.12, .08, .05), IRON, 4)
    if burnt:
        for x in (-8, -2.5, 3.2, 8.6):
            site.slab(x - 1.6, x + 1.6, -1.6, 1.6, FLOOR + .04, sprite("embers", METAL_TAG).shining(1.5))
            site.lamp((x, 3.5, 0), FLAME, 85, at_dusk=1)
    else:
        for x in (-6, 0, 6):
            site.box((x - .7, x + .7), (5.45, 5.6), (-.2, .2), BULB.shining(3, TUNGSTEN), skip="Y")
            site.lamp((x, 4.8, 0), TUNGSTEN, 26, at_dusk=1)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 36 if burnt else 27, 13 if burnt else 7, grime.SOOT if burnt
                    else grime.OIL)
    site.obstacle(2 * (HALF_LENGTH + NOSE), 2 * HALF_WIDTH)


def rails(site, x0, x1, z):
    """One track, laid level with the road."""
    with site.detail(3, solid=False):
        edges = np.linspace(x0, x1, round((x1 - x0) / 16) + 1)
        for start, end in zip(edges, edges[1:]):
            for side in (-1, 1):
                rail = z + side * GAUGE / 2
                site.slab(start, end, rail - .07, rail + .07, .03, METAL.tinted(.62, .58, .55))
                site.slab(start, end, rail - .05 - side * .11, rail + .05 - side * .11, .025, IRON.tinted(.5))


def overhead_line(site, x0, x1, tracks, half_span, spacing=24.0):
    """Poles on both sides, wires across, and a contact wire over each track."""
    for x in np.arange(x0, x1 + 1, spacing):
        for side in (-1, 1):
            with site.at(x, site.ground.height(x, np.array(half_span)), side * half_span), site.detail(3):
                site.lathe([(.34, 0), (.3, 1.2), (.18, 1.5), (.13, 11.6), (.22, 11.7), (.02, 12.1)],
                           METAL.tinted(.22, .28, .25), 7)
                site.obstacle(.3, .3)
        cable(site, (x, 11.2, -half_span), (x, 11.2, half_span), .7)
        for z in tracks:
            with site.detail(1, solid=False):
                bar(site, (x, WIRE, z), (x, 10.7, z), .04)
    for z in tracks:
        for x in np.arange(x0, x1 - 1, spacing):
            cable(site, (x, WIRE, z), (x + spacing, WIRE, z), .12)


def torn_wire(site, x, z, length):
    """Hangs from the line down to the ground."""
    path = [(x, WIRE, z), (x + .8, 6, z + .3), (x + 1.2, 2, z + .2), (x + 1.8, .1, z + .9), (x + length, .08, z + 2.2)]
    with site.detail(1, solid=False):
        site.pipe(path, .04, CLOTH.tinted(.12), 3)
