"""What stands on coasts."""
import numpy as np

from ..level.surfaces import BULB, CLOTH, CONCRETE, EARTH, FLAME, IRON, METAL, PLANKS, PLASTER, TUNGSTEN, WATER, sprite
from .depths import GOLD
from .houses import gable, windows
from .shapes import circle

LEAF, TRUNK, THATCH = EARTH.tinted(.42, .72, .40), PLANKS.tinted(.56, .48, .40), PLANKS.tinted(.80, .66, .38)


def palm(site, height=9.0):
    lean = site.rng.uniform(1, 3)
    site.pipe([(0, 0, 0), (lean * .35, height * .5, 0), (lean, height, 0)], (.42, .3, .22), TRUNK, 5)
    for number in range(9):
        with site.at(lean, height, 0, yaw=number * 40 + site.rng.normal() * 8):
            reach = site.rng.uniform(3.4, 4.8)
            for side in (-1, 1):
                leaf = [(0, 0, 0), (side * .75, .55, reach * .45), (0, -1.1, reach), (0, .9, reach * .45)]
                site.two_sided(leaf, LEAF.tinted(site.rng.uniform(.7, 1)))


def lighthouse(site, height=25.0):
    """Red and white, and still turning."""
    site.lathe([(5.6, -2), (5.4, 1.2), (5, 1.3)], CONCRETE.tinted(.8), 14, lid=CONCRETE.tinted(.7))
    edges = np.linspace(0, 1, 6)
    for number, (low, high) in enumerate(zip(edges, edges[1:])):
        paint = METAL.tinted(.82, .14, .10) if number % 2 else PLASTER.tinted(.95, .95, .92)
        site.lathe([(3.7 - low * 1.5, 1 + low * height), (3.7 - high * 1.5, 1 + high * height)], paint, 14)
    top = height + 1
    site.lathe([(3.3, top), (3.3, top + .5)], IRON, 14, lid=IRON.tinted(1.4))
    site.lathe([(1.7, top + .5), (1.7, top + 3.2)], BULB.shining(5, (1, .92, .66)), 12)
    site.lathe([(2.2, top + 3.2), (.1, top + 5.2)], METAL.tinted(.82, .14, .10), 12)
    site.lamp((0, top + 2, -4), (1, .9, .62), 420)
    with site.at(-7, 0, 2):
        site.block(7, 4, 6, PLASTER.tinted(.9, .9, .86), skip="y")
        windows(site, 7, 4, 6, .8, 4)
        with site.at(y=4):
            gable(site, 7, 6, 2.4, METAL.tinted(.6, .2, .16), PLASTER)


def trading_post(site):
    """On stilts, with lanterns and full shelves."""
    site.box((-9, 9), (1.2, 1.6), (-7, 6), PLANKS.tinted(.8))
    for x in np.linspace(-8.4, 8.4, 5):
        for z in (-6.4, 0, 5.4):
            site.pipe([(x, -3, z), (x, 1.4, z)], .24, TRUNK, 4)
    with site.at(0, 1.6, 1.4):
        site.block(14, 4.4, 8, PLANKS.tinted(.74, .68, .56), skip="y")
        site.panel(-6, 6, .8, 3.4, -4.06, BULB.shining(1.1, (1, .70, .32)))
        for x in np.arange(-6, 6.1, 2.4):
            site.box((x - .14, x + .14), (0, 4.4), (-4.3, -4), TRUNK, skip="yY")
        with site.at(y=4.4):
            gable(site, 15, 10, 4.2, THATCH, PLANKS, 1.4)
    for x in (-6, 0, 6):
        site.lamp((x, 4.4, -5.6), TUNGSTEN, 120)
    for x in (-7, -5.6, 6.2):
        with site.at(x, 1.6, -5.4):
            site.lathe([(.7, 0), (.8, .8), (.7, 1.6)], PLANKS.tinted(.7), 8, lid=GOLD.shining(.3, (1, .7, .2)))


def torches(site, radius=10.0, count=8):
    """A fighting ring of sand, with poles that burn."""
    site.lathe([(radius, .1), (.05, .25)], PLASTER.tinted(.98, .82, .55), 22)
    for turn in np.arange(count) * 2 * np.pi / count:
        with site.at(np.sin(turn) * radius, 0, np.cos(turn) * radius):
            site.pipe([(0, -1, 0), (0, 4.4, 0)], .2, TRUNK, 4)
            site.lathe([(.3, 4.3), (.55, 4.9), (.05, 6)], BULB.shining(4, (1, .5, .15)), 6)
            site.lamp((0, 6.4, 0), FLAME, 60)
    for size in (.97, 1.06):
        site.pipe(circle(radius * size, 1 + size * .2), .16, TRUNK, 3)


def hut(site):
    site.block(6, 3.2, 5.4, PLANKS.tinted(.6, .55, .46), skip="y")
    site.panel(-.8, .8, 0, 2.4, -2.76, BULB.shining(.9, (1, .68, .3)) if site.chance(.4) else BULB.tinted(.06))
    with site.at(y=3.2):
        gable(site, 6.6, 6.4, 3, THATCH.tinted(.8), PLANKS.tinted(.5), .8)


def jetty(site, length=26.0):
    """Out along -z from the frame's origin."""
    for z in np.arange(0, length, 1.1):
        site.box((-1.7, 1.7), (1.2, 1.5), (-z - .95, -z), PLANKS.tinted(site.rng.uniform(.55, .85)), skip="y")
    for z in np.arange(1, length, 5):
        for x in (-1.7, 1.7):
            site.pipe([(x, -4, -z), (x, 2.4, -z)], .22, TRUNK, 4)


def canoe(site):
    for side in (-1, 1):
        ribs = (-3.4, .1), (-1.8, .8), (1.8, .8), (3.4, .1)
        site.skin([[(side * wide * fat, y, along) for y, wide in ((0, .3), (.9, .9))] for along, fat in ribs],
                  PLANKS.tinted(.7, .5, .4), closed=False)


def boulder(site, size=2.0, tint=.62):
    size *= site.rng.uniform(.5, 1.6)
    outline = (.9, -.3), (1.1, .3), (.7, .9), (.1, 1.15)
    site.lathe([(size * wide, size * high) for wide, high in outline], EARTH.tinted(tint), 6)


def sea_cell(depth):
    """Water by its depth: foam, turquoise over sand, and dark farther out."""
    shallow, foam = float(np.clip(1 - depth / 12, 0, 1)) ** 1.6, depth < .5
    tint = (.9, 1, 1) if foam else (.14 + .3 * shallow, .36 + .6 * shallow, .48 + .5 * shallow)
    return WATER.tinted(*tint).shining(round(4 if foam else 4.5 * shallow, 1), (.7, 1, 1) if foam else (.10, .95, .85))


def beach_fire(site):
    site.lathe([(1.5, 0), (1.1, .5), (.1, .8)], sprite("embers").shining(3.4, (1.2, .7, .4)), 8)
    site.lamp((0, 3, 0), FLAME, 260)
    for turn in (60, 170, 290):
        with site.at(yaw=turn):
            site.box((-1.6, 1.6), (0, .6), (3.4, 4), TRUNK)


def sun_shades(site):
    for x in (-4, 0, 4):
        with site.at(x, 0, site.rng.normal(), yaw=site.rng.uniform(-20, 20)):
            dye = site.pick(((.9, .9, .85), (.3, .5, .6), (.8, .4, .25)))
            site.two_sided([(-1.8, 0, -1.6), (-1.8, 2.6, 1), (1.8, 2.6, 1), (1.8, 0, -1.6)], CLOTH.tinted(*dye))
