"""The great digger at the rim of the cut. Nobody steers it any more, and its wheel, which Life has, still turns."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import BULB, CORRUGATED, FLOODLIGHT, IRON, METAL_TAG, NEON_RED, TUNGSTEN, sprite
from kit.street.fittings import bar, ladder

from assets.levels.mine._machines import GLASS, cab
from assets.levels.mine._things import FADED, OCHRE, ORE, RUST, STEEL, heap, lattice

PLACE, YAW = (84, -46), 207             # of its turntable
HUB, RADIUS, BUCKETS = (37.0, 11.2), 8.6, 12    # the wheel's axle before and above that
MAST, TAIL = 33.0, -25.0
PAINT = OCHRE.tinted(.86)


def wheel(site):
    """In the xy plane; Life turns it from one bucket to the next."""
    turns = np.linspace(0, 2 * np.pi, 2 * BUCKETS + 1)
    for z in (-1.1, 1.1):
        site.pipe([(np.cos(turn) * (RADIUS - .9), np.sin(turn) * (RADIUS - .9), z) for turn in turns], .3, FADED.tinted(.7), 3)
        for turn in turns[:-1:4]:
            bar(site, (0, 0, z * 1.3), (np.cos(turn) * (RADIUS - 1), np.sin(turn) * (RADIUS - 1), z), .26, FADED.tinted(.6))
    site.pipe([(0, 0, -2.2), (0, 0, 2.2)], 1.1, STEEL, 9)
    for turn in np.degrees(turns[:-1:2]):
        with site.at(roll=turn), site.at(RADIUS - .8):
            mouth, back = [(.1, 1.3, -1.3), (.1, 1.3, 1.3), (1.5, .9, 1.2), (1.5, .9, -1.2)], (.3, -.7)
            low = [(back[0], back[1], -.9), (back[0], back[1], .9), (1.1, -.5, .8), (1.1, -.5, -.8)]
            for corner in range(4):
                site.two_sided([low[corner - 1], mouth[corner - 1], mouth[corner], low[corner]], RUST.tinted(.9))
            site.two_sided(low, RUST.tinted(.7))
            for z in (-1, 0, 1):
                site.pipe([(1.4, .9, z), (1.9, 1.7, z)], (.17, .04), STEEL.tinted(1.3), 3)


def _track(site, z):
    outline = [(x * 5.4, y) for x, y in ((-1, 1.7), (-.8, 0), (.8, 0), (1, 1.7), (.8, 2.9), (-.8, 2.9))]
    site.skin([[(x, y, z + side) for x, y in outline[::-1]] for side in (1, -1)], IRON.tinted(.6))
    for side in (-1, 1):
        site.face([(x, y, z + side) for x, y in outline[::side]], IRON.tinted(.4))


def _feet(site):
    for x, z in ((-6.5, -6), (-6.5, 6), (7, 0)):
        with site.at(x, 0, z):
            for side in (-1.5, 1.5):
                _track(site, side)
            site.box((-1.4, 1.4), (2.2, 4.2), (-1, 1), PAINT.tinted(.7), skip="yY")
    site.lathe([(7.4, 4), (7.4, 5), (5.4, 5.2), (5.4, 6.6)], PAINT.tinted(.8), 14)


def _house(site):
    site.box((-8, 5.4), (6.6, 7.4), (-5, 5), IRON)
    site.box((-7.4, 3), (7.4, 13), (-3.9, 3.9), PAINT, skip="y")
    site.box((-7.8, 3.4), (13, 13.4), (-4.3, 4.3), CORRUGATED.tinted(.5), skip="y")
    railing(site, [(5.3, 7.4, -4.9), (-7.9, 7.4, -4.9)], RUST)
    railing(site, [(5.3, 7.4, 4.9), (-7.9, 7.4, 4.9)], RUST)
    ladder(site, (5.6, .2, -4.4), (5.6, 7.4, -4.4), (0, 0, .5))
    for yaw in (0, 180):
        with site.at(-2.2, yaw=yaw), site.detail(6):
            site.panel(-4.6, 4.6, 10.2, 12.3, -3.96, sprite("digger_name", METAL_TAG))
            for x in (-4, -1, 2):
                site.panel(x, x + 2.2, 7.8, 9.6, -3.95, sprite("radiator", METAL_TAG))
            for x in (-4, -.4, 3):
                grime.on_wall(site, x, 10.6, grime.streaks(site.rng), 2.6, 5, (.52, .38, .29))
    with site.at(5, 8.6, 3.2):                                  # the cab, in which a lamp still burns
        cab(site, PAINT, 3.2, 3, 3.4)
        with site.at(1.52, yaw=-90):
            site.panel(-1.3, 1.3, 1.1, 3, -.06, GLASS.tinted(1).shining(.9, TUNGSTEN))
    site.lamp((8, 10, 3.2), TUNGSTEN, 26, at_dusk=1)


def _arms(site):
    """A mast with stays to both ends, the arm with its belt, and the counterweight."""
    top, (reach, height) = (-1, MAST, 0), HUB
    for z in (-1, 1):
        site.pipe([(-5, 13, z * 3.4), (-1, MAST, z * .9)], (.5, .34), PAINT, 5)
        site.pipe([(3, 7.4, z * 3.4), (-1, MAST, z * .9)], (.5, .34), PAINT, 5)
        for part in (.3, .6):
            y = 13 + (MAST - 13) * part
            bar(site, (-5 + 4 * part, y, z * (3.4 - 2.5 * part)), (1.6 - 2.6 * part, y, z * (3 - 2.1 * part)), .2, PAINT)
        for end in ((reach - 5, height + 2.2, z * 1.4), (reach * .55, 12.6, z * 1.7), (TAIL + 3, 15.6, z * 1.8)):
            bar(site, np.add(top, (0, 0, z * .8)), end, .11, STEEL)
        site.pipe([(reach - 9, height + .4, z * 1.7), (reach, height, z * 1.7)], (.7, .42), PAINT, 4)
    bar(site, (-1, MAST - 4, -1.6), (-1, MAST - 4, 1.6), .22, PAINT)
    lattice(site, [(3, 8.6 + y, z) for y, z in ((0, -2.1), (0, 2.1), (3.6, 2.1), (3.6, -2.1))],
            [(reach - 8, height + y, z) for y, z in ((-1, -1.5), (-1, 1.5), (1.8, 1.5), (1.8, -1.5))], 7, PAINT.tinted(.9), .24)
    site.two_sided([(3, 9.4, -1.2), (3, 9.4, 1.2), (reach - 2, height + 1, 1), (reach - 2, height + 1, -1)], STEEL.tinted(.5))
    lattice(site, [(-7, 9 + y, z) for y, z in ((0, -2), (0, 2), (3.4, 2), (3.4, -2))],
            [(TAIL, 13 + y, z) for y, z in ((0, -1.8), (0, 1.8), (2.4, 1.8), (2.4, -1.8))], 4, PAINT.tinted(.9), .24)
    site.box((TAIL - 3, TAIL + 2), (11.4, 16.2), (-3, 3), PAINT.tinted(.7), skip="")
    for yaw in (0, 180):
        with site.at(TAIL - .5, yaw=yaw):
            site.panel(-2.5, 2.5, 11.5, 12.2, -3.05, sprite("stripes_yellow", METAL_TAG))
    for place in ((-1, MAST + .2, 0), (TAIL, 16.4, 0), (reach - 6, height + 3.2, 0)):
        with site.at(*place):
            site.lathe([(.08, 0), (.42, .14), (.42, .6), (.08, .8)], BULB.shining(4, NEON_RED), 7)
        site.lamp(np.add(place, (0, 1.2, 0)), NEON_RED, 24, at_dusk=1)
    with site.circuit("floodlights"):
        site.lamp((reach - 14, 15, 2), FLOODLIGHT, 900, aim=(1, -.35, 0), cone=38, at_dusk=0)


def digger(site):
    """Its arm reaches along +x."""
    with site.detail(2.2, solid=False):
        for part in (_feet, _house, _arms):
            part(site)


def build(site):
    site.put(digger, *PLACE, yaw=YAW)
    x, z = hub_place()
    for dx, dz, size in ((-5, -3, 6.5), (4, -7, 5), (-9, 3, 4)):
        site.put(heap, x + dx, z + dz, size, ORE)


def hub_place():
    """Where the wheel's axle stands in the level."""
    turn = np.radians(YAW)
    return PLACE[0] + np.cos(turn) * HUB[0], PLACE[1] - np.sin(turn) * HUB[0]
