"""What an army leaves behind. Like all furniture, each thing is built on the frame's origin."""
import numpy as np

from ..level import grime
from ..level.surfaces import BULB, CLOTH, CONCRETE, CORRUGATED, IRON, METAL, METAL_TAG, PLANKS, sprite
from .fittings import bar
from .furniture import OLIVE

DRAB, SAND = METAL.tinted(.36, .40, .28), CLOTH.tinted(.74, .64, .46)


def gabions(site, count, layers=1):
    """Wire baskets of sand along x, each 2.3 wide."""
    def dress(_side, corners):
        return SAND, np.stack([corners[:, 0] + corners[:, 2], corners[:, 1]], 1)

    for layer in range(layers):
        for index in range(count - layer):
            x = (index - (count - layer - 1) / 2) * 2.3
            with site.at(x, layer * 2.1, site.rng.normal() * .04, yaw=45 + site.rng.normal() * 1.5), site.detail(7):
                site.lathe([(1.6, 0), (1.68, .7), (1.66, 1.5), (1.58, 2.1)], None, 4, dress=dress)
                site.lathe([(1.56, 2), (.9, 2.3), (.05, 2.4)], SAND.tinted(.8), 4)
                for y in (.05, .7, 1.4, 2.05):
                    site.lathe([(1.7, y), (1.7, y + .07)], IRON.tinted(.8), 4)
    site.obstacle(count * 2.3, 2.3, layers * 2.1)


def container(site, *tint):
    """12 long, of the kind that ships carry."""
    steel = CORRUGATED.tinted(*tint)
    for yaw in (0, 180):
        with site.at(yaw=yaw):
            corners = np.array([(-6, .25, -2.3), (-6, 4.8, -2.3), (6, 4.8, -2.3), (6, .25, -2.3)])
            site.face(corners, steel, corners[:, (1, 0)])
    site.slab(-6, 6, -2.3, 2.3, 4.8, steel.tinted(.8))
    for x0, x1, hidden in ((-6, -5.9, "XyYzZ"), (5.9, 6, "xyYzZ")):
        site.box((x0, x1), (.25, 4.8), (-2.3, 2.3), steel.tinted(.9), skip=hidden)
    for z in (-1.5, -.5, .5, 1.5):
        bar(site, (6.06, .4, z), (6.06, 4.7, z), .06, IRON.tinted(1.5))
    frame = steel.tinted(.6)
    for z in (-2.3, 2.3):
        for x in (-6, 6):
            site.box((x - .12, x + .12), (0, 4.9), (z - .12, z + .12), frame, skip="y")
        for y in (.25, 4.8):
            site.box((-6, 6), (y - .12, y + .12), (z - .1, z + .1), frame, skip="xX")
    site.obstacle(12, 4.6, 4.8)


def crates(site, count):
    """Ammunition boxes, stacked askew."""
    for index in range(count):
        with site.at((index % 3 - 1) * 1.5 + site.rng.normal() * .06, index // 3 * .72, site.rng.normal() * .08,
                     site.rng.normal() * 5):
            site.block(1.35, .7, .9, PLANKS.tinted(.42, .5, .32), skip="y")
            for x in (-.5, .5):
                site.box((x - .06, x + .06), (0, .73), (-.48, .48), IRON, skip="y")
    site.obstacle(4.4, 1)


def _track(site, side):
    """Round the wheels, with rollers inside."""
    outline = [(-4.9, 1.2), (-4.5, .35), (-3.8, 0), (3.4, 0), (4.6, .5), (5.1, 1.35), (4.7, 1.85), (-4.4, 1.8)]
    site.skin([[(x, y, side * z) for x, y in outline[::side]] for z in (1.45, 2.55)], IRON.tinted(.55))
    for z, order in ((2.55, side), (1.45, -side)):
        site.face([(x, y, side * z) for x, y in outline[::order]], IRON.tinted(.3))
    for x in (-3.5, -2.2, -.9, .4, 1.7, 3):
        with site.at(x, .72, side * 2.5, pitch=90 * side):
            site.lathe([(.6, 0), (.58, .14), (.34, .18)], DRAB.tinted(.7), 9, lid=IRON.tinted(.7))
    for x in (-4.3, 4.4):
        with site.at(x, 1.15, side * 2.5, pitch=90 * side):
            site.lathe([(.5, 0), (.46, .14)], DRAB.tinted(.6), 8, lid=IRON.tinted(.5))


def tank(site, aim=0.0):
    """Its nose is at +x; `aim` turns the turret."""
    with site.detail(7):
        for side in (-1, 1):
            _track(site, side)
            site.box((-4.9, 5), (1.85, 2.05), sorted((side * 1.4, side * 2.7)), DRAB.tinted(.9))
            for x in (-3.4, -1.6, 2.9):
                site.box((x - .7, x + .7), (2.05, 2.6), sorted((side * 1.75, side * 2.6)), DRAB.tinted(.8), skip="y")
        hull = [(-4.8, 1.1), (-5, 2.4), (-4.4, 2.75), (2.6, 2.75), (5.1, 1.75), (4.3, .7), (-4.2, .65)]
        for side in (-1, 1):
            site.face([(x, y, side * 1.5) for x, y in hull[::-side]], DRAB)
        for (xa, ya), (xb, yb) in zip(hull, hull[1:] + hull[:1]):
            site.face([(xa, ya, -1.5), (xa, ya, 1.5), (xb, yb, 1.5), (xb, yb, -1.5)], DRAB.tinted(.95))
        for x in np.arange(-4.2, -2.3, .4):
            site.box((x, x + .22), (2.75, 2.85), (-1.2, 1.2), IRON, skip="y")
        with site.at(-.3, 2.75, yaw=aim):
            rings = [[(x * size, y, z * size) for x, z in (
                (2.3, -.8), (1.1, -1.65), (-1.7, -1.6), (-2.5, -1), (-2.5, 1), (-1.7, 1.6), (1.1, 1.65), (2.3, .8))]
                for y, size in ((0, .92), (.35, 1), (1.3, .78))]
            site.skin(rings, DRAB)
            site.face(rings[-1], DRAB.tinted(.9))
            site.pipe([(1.6, .75, 0), (2.6, .75, 0), (2.7, .75, 0), (5.2, .78, 0), (5.3, .78, 0), (6.2, .79, 0), (6.3, .79, 0),
                       (8.4, .8, 0)],
                      (.42, .36, .17, .16, .24, .24, .15, .14), DRAB.tinted(.85), 8)
            with site.at(-.5, 1.25, -.55):
                site.lathe([(.55, 0), (.55, .25), (.5, .3)], DRAB.tinted(.8), 10, lid=IRON.tinted(.2))
            with site.at(-1.05, 1.4, -.55, roll=70):
                site.lathe([(.52, 0), (.5, .12)], DRAB, 10, lid=DRAB)
            site.pipe([(-.2, 1.6, .5), (1.5, 1.75, .5)], .06, IRON, 5)
            site.box((-.7, -.1), (1.25, 1.75), (.25, .75), IRON, skip="y")
            bar(site, (-2, 1.2, 1), (-2.4, 4.6, 1.1), .03)
            for z in (-1.2, 0, 1.2):
                site.box((-3.1, -2.4), (.2, .85), (z - .5, z + .5), CLOTH.tinted(.42, .42, .3))
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 14, 9, grime.OIL)
    site.obstacle(10.4, 5.4, 3)


def generator(site):
    site.block(3, 2.1, 1.7, METAL.tinted(*OLIVE), skip="y")
    site.box((-1.3, .2), (.5, 1.7), (-.9, -.85), sprite("air_conditioner", METAL_TAG), skip="Z")
    site.pipe([(1, 2.1, .3), (1, 2.9, .3), (1.2, 3.1, .3)], .1, IRON, 5)
    site.box((.6, 1), (1.3, 1.5), (-.9, -.85), BULB.shining(3, (.2, 1, .3)), skip="Z")
    site.obstacle(3, 1.7)


def light_mast(site, lamp):
    """Four lamps on a mast 11 high that look towards -z; lamp(site, aim) builds the light itself."""
    site.block(1.8, .9, 1.4, METAL.tinted(*OLIVE), skip="y")
    site.pipe([(0, .9, 0), (0, 5, 0), (0, 5.1, 0), (0, 10.6, 0)], (.16, .16, .1, .1), IRON.tinted(1.4), 5)
    site.box((-1.4, 1.4), (10.4, 10.6), (-.1, .1), IRON)
    for x in (-1.05, -.35, .35, 1.05):
        site.box((x - .28, x + .28), (10.6, 11.2), (-.3, .1), IRON, front=BULB.shining(4, (.9, .96, 1)))
    with site.at(0, 10.9, -.4):
        lamp(site)
    site.obstacle(1.8, 1.4)


def pontoon(site, length, width):
    """A barge that lies on the water, its deck at the frame's height."""
    site.box((-length / 2, length / 2), (-1.6, 0), (-width / 2, width / 2), METAL.tinted(.22, .26, .28), skip="y")
    site.box((-length / 2 - .1, length / 2 + .1), (-.25, .12), (-width / 2 - .1, width / 2 + .1), IRON.tinted(.8), skip="yY")
    site.slab(-length / 2, length / 2, -width / 2, width / 2, .12, PLANKS.tinted(.5))
    for x in (-length / 2 + .8, length / 2 - .8):
        for z in (-width / 2 + .5, width / 2 - .5):
            with site.at(x, .12, z):
                site.lathe([(.2, 0), (.2, .5), (.3, .55), (.3, .7)], IRON, 7, lid=CONCRETE.tinted(.3))
