"""Giants on wheels and tracks, left where their drivers left them. All of them look towards +x."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import BULB, CLOTH, IRON, METAL, METAL_TAG, sprite
from kit.street.fittings import bar, ladder

from assets.levels.mine._things import OCHRE, ORE, RUST, STEEL, lattice, trough

RUBBER, GLASS = CLOTH.tinted(.17), BULB.tinted(.16, .19, .20)
BURNT = METAL.tinted(.26, .22, .21)
FLOUR = (.56, .66, 1.25)                # what dust makes of yellow


def cab(site, paint, width=2.6, length=2.6, height=3.0):
    """Glazed all round, its floor on the frame's origin."""
    site.box((-length / 2, length / 2), (0, height), (-width / 2, width / 2), paint, skip="y")
    site.box((-length / 2 - .2, length / 2 + .4), (height, height + .16), (-width / 2 - .2, width / 2 + .2), paint.tinted(.7))
    for yaw, out, wide in ((0, width, length), (180, width, length), (90, length, width), (-90, length, width)):
        with site.at(yaw=yaw):
            site.panel(.2 - wide / 2, wide / 2 - .2, height * .38, height - .25, -out / 2 - .03, GLASS)


def wheel(site, radius, width, hub):
    """Its axle is the frame's z, with the outside at +z."""
    with site.at(pitch=90):
        site.lathe([(radius * .55, -width / 2), (radius * .92, -width / 2), (radius, -width * .32), (radius, width * .32),
                    (radius * .92, width / 2), (radius * .56, width / 2)], RUBBER, 12)
        rim = (radius * .56, width / 2 - .05), (radius * .5, width * .2), (radius * .2, width * .22)
        site.lathe(rim, hub, 10, lid=hub.tinted(.6))


def dusted(site, half, high, out, count=5):
    """Dust on the lower half of both sides of what is that long, and rust and oil that ran down."""
    for yaw in (0, 180):
        with site.at(yaw=yaw), site.at(z=-out):
            for x in np.linspace(-half, half, count):
                grime.on_wall(site, x, high * .3, grime.cloud(site.rng), half * 3 / count, high * .9, FLOUR)
                grime.on_wall(site, x + site.rng.normal(), high * .72, grime.streaks(site.rng), 1.8, high * .5,
                              site.pick((grime.SOOT, (.46, .34, .28), (.5, .4, .34))))


def haul_truck(site, paint=OCHRE, load=ORE, number="truck_07"):
    """17 long and as high as two men."""
    with site.detail(5):
        for x, z in ((5, 3.3), (-3.8, 3.5), (-3.8, 2)):
            for side in (-1, 1):
                with site.at(x, 2.1, side * z, yaw=0 if side > 0 else 180):
                    wheel(site, 2.15, 1.35, paint)
        site.box((-6.5, 7.6), (1.9, 3), (-1.5, 1.5), IRON)
        site.box((4, 8), (2.4, 5.2), (-1.9, 1.9), paint)
        site.box((2.8, 8.3), (5.2, 5.45), (-3.9, 3.9), paint.tinted(.8))
        with site.at(8.02, yaw=-90):
            site.panel(-1.6, 1.6, 2.8, 4.9, 0, sprite("radiator", METAL_TAG))
            site.panel(-3.6, -2.2, 3, 4, .1, sprite(number, METAL_TAG))
            site.box((-3.9, 3.9), (1.7, 2.4), (-.5, 0), paint.tinted(.7), skip="")
            site.panel(-3.7, 3.7, 1.8, 2.3, -.52, sprite("stripes_yellow", METAL_TAG))
            for x in (-3.2, 3.2):
                site.box((x - .5, x + .5), (4.3, 4.9), (-.2, .2), STEEL, front=BULB.tinted(.8, .76, .6))
        with site.at(5.2, 5.45, 2.1):
            cab(site, paint)
        ladder(site, (8.3, .8, -2.9), (8.3, 5.3, -2.9), (0, 0, .45))
        for z in (-3.8, 3.8):
            bar(site, (3, 6.9, z), (8.2, 6.9, z), .06, paint)
            for x in (3, 5.6, 8.2):
                bar(site, (x, 5.4, z), (x, 6.9, z), .06, paint)
        side = [(-8.4, 5.4), (-7.6, 7), (3, 8.2), (2.6, 3.9), (-5, 3.7)]
        for z in (-3.7, 3.7):
            site.two_sided([(x, y, z) for x, y in side], paint)
            for x in (-5.6, -3.4, -1.2, 1):
                site.box((x - .16, x + .16), (3.8, 7.2 + x * .09), sorted((z, z * 1.05)), paint.tinted(.75),
                         skip="yYZ" if z < 0 else "yYz")
            site.pipe([(-5, 3.7, z), (2.6, 3.9, z), (3, 8.2, z), (-7.6, 7, z), (-8.4, 5.4, z)], .17, paint.tinted(.8), 4)
            site.pipe([(1.6, 2.2, z * .5), (-1.4, 4, z * .5)], (.24, .15), STEEL, 6)
            with site.at(-2.3, 5, z, yaw=0 if z < 0 else 180):
                site.panel(-.95, .95, 0, 1.36, -.03, sprite(number, METAL_TAG))
        for (xa, ya), (xb, yb) in ((side[2], side[3]), (side[3], side[4]), (side[4], side[0]), ((3, 8.2), (7.6, 8.7))):
            site.two_sided([(xa, ya, -3.7), (xa, ya, 3.7), (xb, yb, 3.7), (xb, yb, -3.7)], paint.tinted(.85))
        if load:
            rings = [[(x, 5.2 + (1 - (z / 3.7) ** 2) * (2.9 - (x + 2.2) ** 2 * .1) + site.rng.normal() * .12, z)
                      for z in np.linspace(-3.6, 3.6, 6)] for x in np.linspace(-7.4, 2.8, 7)]
            site.skin(rings, load, closed=False)
    dusted(site, 7.4, 5.4, 3.75)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 19, 10, grime.OIL)
    grime.on_ground(site, 4, -3, grime.splash(site.rng), 5, 4, grime.OIL)
    site.obstacle(16.4, 8, 8)


def crawler(site, half, z, width=1.5, size=1.0):
    """One of its tracks, twice its size high."""
    outline = [(half * x, y * size)
               for x, y in ((-1, 1.3), (-.9, .4), (-.7, 0), (.7, 0), (.9, .4), (1, 1.3), (.85, 2), (-.85, 2))]
    low, high = z - width / 2, z + width / 2
    for (xa, ya), (xb, yb) in pairwise([*outline, outline[0]]):
        site.face([(xa, ya, high), (xb, yb, high), (xb, yb, low), (xa, ya, low)], IRON.tinted(.6))
    for side in (-1, 1):
        site.face([(x, y, z + side * width / 2) for x, y in outline[::side]], IRON.tinted(.45))
        for x in np.linspace(-half * .66, half * .66, 5):
            with site.at(x, .75 * size, z + side * width / 2, yaw=0 if side > 0 else 180, pitch=90):
                site.lathe([(.55 * size, 0), (.5 * size, .14)], RUST, 8, lid=IRON)


def shovel(site, reach=13.0):
    """An excavator that could lift a car."""
    with site.detail(5):
        for z in (-2.8, 2.8):
            crawler(site, 4.8, z, 1.8)
        site.lathe([(2, 1.6), (2, 2.7)], IRON, 12)
        site.box((-5.6, 3), (2.7, 6.6), (-3.3, 3.3), OCHRE)
        site.box((-6.6, -5.6), (2.7, 5.8), (-3.3, 3.3), OCHRE.tinted(.7), skip="X")
        with site.at(-6.6, yaw=90):
            site.panel(-3.1, 3.1, 2.9, 3.6, -.03, sprite("stripes_yellow", METAL_TAG))
            site.panel(-2.2, 2.2, 4, 5.5, -.03, sprite("radiator", METAL_TAG))
        for yaw in (0, 180):
            with site.at(-1.6, yaw=yaw):
                for x in (-3.4, -.6, 2.2):
                    site.panel(x, x + 2.3, 3.8, 6, -3.34, sprite("radiator", METAL_TAG))
                site.panel(-3.8, 4.4, 2.8, 3.3, -3.34, sprite("stripes_yellow", METAL_TAG))
        with site.at(3.2, 4.4, 2.2):
            cab(site, OCHRE, 2.3, 2.8, 3.4)
        elbow, wrist = np.array((reach * .62, 11.6, 0)), np.array((reach, 4.4, 0))
        for z in (-.9, .9):
            site.pipe([(2.4, 3.6, z), (reach * .3, 9.4, z), elbow + (0, 0, z * .6)], (.42, .55, .36), OCHRE, 4)
            bar(site, (3, 3.4, z * 1.3), (reach * .36, 8.2, z * 1.3), .2, STEEL)
        site.pipe([elbow + (-1.4, 1.2, 0), elbow, wrist], (.3, .55, .34), OCHRE, 4)
        bar(site, (reach * .34, 10.2, 0), elbow + (-1.3, 1.2, 0), .2, STEEL)
        with site.at(*wrist - (0, 2.6, 0), roll=28):
            trough(site, RUST, (0, 2.4, 3), (2.6, 3.4, 3.4))
            site.two_sided([(-1.2, 0, -1.5), (-1.2, 0, 1.5), (1.2, 0, 1.5), (1.2, 0, -1.5)], RUST.tinted(.8))
            for z in np.linspace(-1.5, 1.5, 5):
                site.pipe([(1.7, 2.4, z), (2.3, 3.2, z)], (.2, .05), STEEL, 4)
        ladder(site, (-4.6, 1, -3.4), (-4.6, 6.6, -3.4), (.4, 0, 0))
        for x in (-3.6, -.6):
            site.pipe([(x, 6.6, 1.6), (x, 8, 1.6), (x - .3, 8.3, 1.6)], .18, STEEL, 6)
        railing(site, [(2.8, 6.6, -3.2), (-5.4, 6.6, -3.2), (-5.4, 6.6, 3.2)], RUST)
    with site.at(-1.3):
        dusted(site, 3.6, 5.6, 3.35, 3)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 16, 11, grime.OIL)
    site.obstacle(12, 7.6, 7)
    with site.at(reach):
        site.obstacle(3.6, 3.6, 3)


def drill_rig(site):
    """Its mast stands over the next hole."""
    with site.detail(5):
        for z in (-1.6, 1.6):
            crawler(site, 3, z, 1)
        site.box((-3, 1.4), (1.7, 4), (-1.8, 1.8), OCHRE)
        with site.at(-2.2, 4, 0):
            site.lathe([(.22, 0), (.22, 1.5), (.3, 1.6)], STEEL, 7)
        with site.at(.2, 4, -.6):
            cab(site, OCHRE, 1.6, 1.8, 2.2)
        with site.at(3):
            lattice(site, [(x * .55, 1, z * .55) for x, z in ((-1, -1), (-1, 1), (1, 1), (1, -1))],
                    [(x * .55, 15, z * .55) for x, z in ((-1, -1), (-1, 1), (1, 1), (1, -1))], 5, RUST, .1)
            bar(site, (0, 0, 0), (0, 14, 0), .13, STEEL)
            site.box((-.7, .7), (9.2, 10.4), (-.7, .7), OCHRE.tinted(.8))
            site.pipe([(.5, 9.6, .5), (.2, 6, 1.1), (-1.4, 4.4, .9), (-2.6, 3.8, .6)], .08, RUBBER, 4)
        bar(site, (-1, 4, 0), (2.6, 9, 0), .16, STEEL)
        for yaw in (0, 180):
            with site.at(-.8, yaw=yaw):
                site.panel(-1.6, 1, 2, 3.4, -1.83, sprite("radiator", METAL_TAG))
                site.panel(-2.1, 2.1, 1.75, 2, -1.84, sprite("stripes_yellow", METAL_TAG))
    with site.at(-.8):
        dusted(site, 2, 3.8, 1.85, 2)
    grime.on_ground(site, 0, 0, grime.splash(site.rng), 8, 6, grime.OIL)
    site.obstacle(7.6, 4.4, 5)
