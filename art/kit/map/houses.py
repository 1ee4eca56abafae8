"""Houses and grounds of a map: seen from high above, roofs matter more than doors."""
import numpy as np

from ..level.surfaces import (ASPHALT, BRICK, BULB, CONCRETE, CORRUGATED, EARTH, IRON, METAL, PAVING, PLANKS, PLASTER, SODIUM,
                              sprite)
from .shapes import border

STOREY, BAY = 5.0, 3.6
WALLS = (BRICK, BRICK.tinted(.82, .88, .86), BRICK.tinted(.68, .84, .95), PLASTER.tinted(.9, .86, .76),
         PLASTER.tinted(.62, .7, .76), PLASTER.tinted(.66, .72, .64), CONCRETE.tinted(.8))
SLATES = tuple(CORRUGATED.tinted(*tint) for tint in ((.34, .37, .42), (.42, .36, .34), (.30, .33, .36), (.46, .34, .28)))
FLAT = CONCRETE.tinted(.40, .41, .44)
WARM = 1, .82, .55
DARK, LIT = ("window_bare", "window_curtains", "window_blinds", "window_broken"), ("lit_curtains", "lit_blinds", "lit_figure")


def gable(site, width, depth, rise, roof, wall, over=.5):
    """A pitched roof over the frame's origin, its ridge along x."""
    half, end = depth / 2 + over, width / 2 + over
    for side in (-1, 1):
        slope = [(-end, 0, side * half), (-end, rise, 0), (end, rise, 0), (end, 0, side * half)]
        site.face(slope[::-side], roof, [(x, np.hypot(y, z)) for x, y, z in slope[::-side]])
        site.face([(side * width / 2, y, z) for y, z in ((0, -depth / 2), (rise * .93, 0), (0, depth / 2))][::side], wall)
    site.box((-end, end), (rise - .1, rise + .18), (-.2, .2), roof.tinted(.7), skip="y")


def flat_roof(site, width, depth, surface=FLAT, clutter=True):
    site.slab(-width / 2, width / 2, -depth / 2, depth / 2, 0, surface)
    for xs, zs in border(width, depth, .5):
        site.box(xs, (0, .7), zs, CONCRETE.tinted(.7), skip="y")
    for _ in range(int(width * depth / 60) if clutter else 0):
        x, z = site.rng.uniform((1.5 - width / 2, 1.5 - depth / 2), (width / 2 - 1.5, depth / 2 - 1.5))
        with site.at(x, 0, z):
            site.pick((_vent, _stack, _skylight, _hut))(site)


def _vent(site):
    site.block(1.7, 1.1, 1.4, METAL.tinted(.6), skip="y")


def _stack(site):
    site.block(1.1, 2, 1.1, BRICK.tinted(.7), skip="y")


def _skylight(site):
    site.block(2.4, .5, 1.5, BULB.tinted(.25, .33, .38), skip="y")


def _hut(site):
    site.block(2.6, 2.2, 2.4, CONCRETE.tinted(.6), skip="y")


def windows(site, width, height, depth, lit=.1, storey=STOREY, sides="zx"):
    """On the walls round the frame's origin: z and x the low sides, Z and X the high ones."""
    for side, yaw in (("z", 0), ("X", -90), ("Z", 180), ("x", 90)):
        if side not in sides:
            continue
        across, out = (width, depth) if side in "zZ" else (depth, width)
        bays = max(1, int(across / BAY))
        with site.at(yaw=yaw):
            for y in np.arange(1.3, height - 2.6, storey):
                for x in (np.arange(bays) + .5) * across / bays - across / 2:
                    is_lit = site.chance(lit)
                    glass = sprite(site.pick(LIT if is_lit else DARK))
                    glass = glass.shining(2.4, WARM) if is_lit else glass.tinted(.75)
                    site.panel(x - .85, x + .85, y, y + 2.5, -out / 2 - .06, glass)


def house(site, width, depth, storeys, pitched=None, lit=.1, sides="zX"):
    """On the frame's origin, its front towards -z."""
    wall, height = site.pick(WALLS), storeys * STOREY
    site.block(width, height, depth, wall, skip="yY")
    windows(site, width, height, depth, lit, sides=sides)
    with site.at(y=height - .5):
        site.block(width + .4, .5, depth + .6, CONCRETE.tinted(.75), skip="yY")
    with site.at(y=height):
        if site.chance(.55) if pitched is None else pitched:
            gable(site, width, depth, depth * site.rng.uniform(.26, .36), site.pick(SLATES), wall)
            with site.at(site.rng.uniform(-.35, .35) * width, depth * .1, depth * .2):
                site.block(1.3, depth * .25 + 1.2, 1, BRICK.tinted(.7), skip="y")
        else:
            flat_roof(site, width, depth)


def ruin(site, width, depth, storeys):
    """Its roof has fallen in."""
    wall, height = BRICK.tinted(.42, .40, .40), storeys * STOREY
    for xs, zs in border(width, depth, .6):
        along = xs if np.ptp(xs) > np.ptp(zs) else zs
        cuts = np.arange(along[0], along[1] + .1, np.ptp(along) / round(np.ptp(along) / 1.8))
        for low, high in zip(cuts, cuts[1:]):
            top = height * site.rng.uniform(.45, 1)
            site.box(*((low, high) if along is xs else xs, (0, top), (low, high) if along is zs else zs), wall, skip="y")
    site.slab(-width / 2, width / 2, -depth / 2, depth / 2, 1, EARTH.tinted(.3))
    for _ in range(int(width * depth / 14)):
        x, z = site.rng.uniform((-width / 2, -depth / 2), (width / 2, depth / 2))
        with site.at(x, 1 + site.rng.random(), z, *site.rng.uniform(0, 60, 3)):
            rubble = site.pick((PLANKS.tinted(.3), BRICK.tinted(.5), CONCRETE.tinted(.5)))
            site.block(*site.rng.uniform((.6, .3, .6), (3.4, .7, 1)), rubble)


def terrace(site, length, depth, storeys=(2, 3, 4), lit=.1, sides="zX", ruined=.06):
    """Houses side by side along x, round the frame's origin."""
    x = -length / 2
    while length / 2 - x > 5:
        width = min(site.rng.uniform(7.5, 13), length / 2 - x)
        if length / 2 - x - width < 6:
            width = length / 2 - x
        with site.at(x + width / 2):
            if site.chance(ruined):
                ruin(site, width, depth, 2)
            else:
                house(site, width, depth * site.rng.uniform(.88, 1), site.pick(storeys), lit=lit, sides=sides)
        x += width


def pavement(site, width, depth, surface=PAVING.tinted(.72)):
    """The raised ground of a block."""
    site.block(width, .35, depth, surface, skip="y")


def road(site, start, end, width=9.0, line=(.85, .8, .6)):
    """Asphalt from x, z to x, z, with a broken line in its middle."""
    start, end = np.array(start, float), np.array(end, float)
    length = np.linalg.norm(end - start)
    with site.at(*np.insert(start, 1, .03), yaw=np.degrees(np.arctan2(*(end - start)))):
        site.slab(-width / 2, width / 2, 0, length, 0, ASPHALT.tinted(.9))
        for z in np.arange(3, length - 3, 7):
            site.slab(-.18, .18, z, z + 3.4, .04, PLASTER.tinted(*line))
        for x in (.5 - width / 2, width / 2 - .5):
            site.slab(x - .1, x + .1, 0, length, .04, PLASTER.tinted(.6))


def street_lamp(site, power=150, colour=SODIUM):
    site.pipe([(0, 0, 0), (0, 7, 0), (0, 7.4, -1.6)], .14, IRON, 4)
    site.box((-.3, .3), (7.1, 7.4), (-2.4, -1.5), BULB.shining(5, colour))
    site.lamp((0, 6.9, -2), colour, power)


def tree(site, height=8.0, surface=PLANKS.tinted(.34, .33, .31)):
    """Bare; its twigs are what one sees from above."""
    site.pipe([(0, 0, 0), (0, height * .45, 0)], (.34, .24), surface, 4)
    for number in range(11):
        with site.at(yaw=number * 137.5 + site.rng.normal() * 12):
            reach, top = height * (.12 + number * .022), height * site.rng.uniform(.85, 1.05) - height * number * .03
            site.pipe([(0, height * .4, 0), (.1, height * .6, reach * .45), (-.1, top, reach)], (.15, .1, .04), surface, 3)
            site.pipe([(0, height * .55, reach * .4), (reach * .5, top * .92, reach * .85)], (.08, .03), surface, 3)


def fir(site, height=9.0, needles=EARTH.tinted(.34, .48, .36)):
    for low, wide in ((.12, .25), (.38, .19), (.64, .12)):
        with site.at(yaw=site.rng.uniform(0, 60)):
            site.lathe([(height * wide, height * low), (.05, height * (low + .4))], needles, 7)


def shrub(site, tint=(.30, .34, .26)):
    site.lathe([(.9, 0), (1.3, .6), (.8, 1.3), (.05, 1.6)], EARTH.tinted(*tint), 6)


def bridge(site, length, width=9.0):
    """Over a stream, along x."""
    site.box((-length / 2, length / 2), (.2, 1.1), (-width / 2, width / 2), CONCRETE.tinted(.6), skip="yY")
    site.slab(-length / 2, length / 2, -width / 2, width / 2, 1.1, ASPHALT)
    for x, out in ((-length / 2, -5), (length / 2, 5)):
        ramp = [(x, 1.1, -width / 2), (x, 1.1, width / 2), (x + out, .05, width / 2), (x + out, .05, -width / 2)]
        site.two_sided(ramp, ASPHALT)
    for z in (-width / 2, width / 2):
        site.box((-length / 2, length / 2), (1.1, 2.1), (z - .3, z + .3), CONCRETE.tinted(.85), skip="y")


def water_strip(site, path, width, surface, level=.2, bank=CONCRETE.tinted(.6), wall=.9):
    """A stream along points x, z, between low walls."""
    path = np.asarray(path, float)
    ways = np.gradient(path, axis=0)
    aside = np.stack([ways[:, 1], -ways[:, 0]], 1) / np.linalg.norm(ways, axis=1, keepdims=True)
    left, right = path - aside * width / 2, path + aside * width / 2
    for near, far in zip(range(len(path)), range(1, len(path))):
        site.face([(*np.insert(place, 1, level),) for place in (right[near], left[near], left[far], right[far])], surface)
        for edge, out in ((left, -1), (right, 1)):
            inner = [edge[near], edge[far]]
            outer = [edge[near] + aside[near] * out * 1.1, edge[far] + aside[far] * out * 1.1]
            top = [np.insert(place, 1, wall) for place in (inner[0], inner[1], outer[1], outer[0])]
            site.two_sided(top, bank)
            for a, b in ((inner[0], inner[1]), (outer[0], outer[1])):
                site.two_sided([(x, y, z) for (x, z), y in ((a, 0), (a, wall), (b, wall), (b, 0))], bank.tinted(.7))
