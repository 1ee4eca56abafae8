"""What stands in tunnels and halls under the ground."""
import numpy as np

from ..level.surfaces import (BRICK, BULB, CONCRETE, CORRUGATED, EXIT_GREEN, FLUORESCENT, IRON, METAL, PLANKS, PLASTER,
                              TUNGSTEN, WATER, sprite)
from .shapes import circle

GOLD = METAL.tinted(1, .74, .22)
SILK = PLASTER.tinted(.95, 1, .95).shining(.9, (.8, 1, .85))


def bulkhead_lamp(site, colour=EXIT_GREEN, power=70, height=5.2):
    site.box((-.5, .5), (height, height + .4), (-.4, .4), BULB.shining(5, colour))
    site.lamp((0, height - .6, 0), colour, power)


def web(site, radius=9.0, spokes=13, height=5.8):
    """Spun over a hole in the ground, sagging towards its middle."""
    turns = np.arange(spokes) * 2 * np.pi / spokes + site.rng.normal(size=spokes) * .08
    reach = radius * site.rng.uniform(.85, 1.15, spokes)

    def knot(turn, size, part):
        return np.sin(turn) * size * part, height * (.55 + .45 * part), np.cos(turn) * size * part

    for turn, size in zip(turns, reach):
        site.pipe([knot(turn, size, part) for part in (0, .5, 1.12)], .17, SILK, 3)
    for part in (.16, .3, .44, .58, .72, .87):
        ring = [knot(turn, size, part) for turn, size in zip(turns, reach)]
        site.pipe([*ring, ring[0]], .12, SILK, 3)


def eggs(site, count=9, glow=(.35, 1, .25)):
    for _ in range(count):
        x, z = site.rng.normal(size=2) * 3.4
        size = site.rng.uniform(.7, 1.5)
        with site.at(x, 0, z):
            outline = np.array([(.5, 0), (1, .7), (.8, 1.7), (.05, 2.1)]) * size
            site.lathe(outline, SILK.shining(.6, glow), 8)
    site.lamp((0, 4, 0), glow, 150)


def settling_tank(site, radius=11.0, liquid=WATER):
    """A round basin with the bridge of its scraper."""
    site.lathe([(radius * .97, .7), (.05, .71)], liquid, 28)
    site.lathe([(radius + .2, 0), (radius + .2, 1.6), (radius - .6, 1.6), (radius - .6, .7)], CONCRETE.tinted(.8), 28)
    site.lathe([(1.5, 0), (1.5, 3), (.1, 3.2)], METAL.tinted(.6), 10)
    with site.at(yaw=site.rng.uniform(0, 360)):
        site.box((-.8, .8), (2.2, 2.5), (-radius, radius), CORRUGATED.tinted(.8))
        for x in (-.8, .8):
            site.box((x - .07, x + .07), (3.3, 3.45), (-radius, radius), METAL.tinted(.9, .75, .2))


def pump(site):
    site.lathe([(2.7, 0), (2.7, .8), (1.9, 1), (1.9, 3.4), (1.1, 4), (.05, 4.2)], METAL.tinted(.32, .52, .46), 12)
    site.pipe([(0, 1.6, 0), (0, 1.6, 5), (0, .4, 6)], .85, METAL.tinted(.6, .3, .2), 8)
    site.box((-.3, .3), (4, 4.7), (-.3, .3), BULB.shining(4, (1, .25, .1)))


def pump_hall(site, count=4):
    for number in range(count):
        with site.at((number - (count - 1) / 2) * 7.4):
            pump(site)
    for x in (-count * 2.4, count * 2.4):
        with site.at(x, 0, -3):
            bulkhead_lamp(site, FLUORESCENT, 130)


def strongroom(site):
    """Whoever filled it has not come back for it."""
    site.slab(-8, 8, -6, 6, .1, METAL.tinted(.55, .56, .6))
    for x, z, layers in ((-5.4, 2.6, 3), (-2.2, 3.2, 2), (1.4, 3, 3), (5, 2.4, 2), (5.4, -1.4, 1), (-5.6, -1.2, 2)):
        for layer in range(layers):
            with site.at(x, .1 + layer * 1.2, z, yaw=site.rng.normal() * 4):
                site.block(2.7 - layer * .3, 1.1, 2, GOLD.shining(.16, (1, .72, .2)), skip="")
    with site.at(0, 0, -6.4, pitch=90):
        site.lathe([(3.2, -.7), (3.2, .3), (2.6, .5), (.05, .6)], METAL.tinted(.8), 18)
    site.lamp((0, 5, -1), TUNGSTEN, 300)


def pit(site, radius=9.0):
    """Where they bet on who comes out: a ring of light round trodden sand."""
    site.lathe([(radius, .1), (.05, .15)], PLANKS.tinted(.85, .75, .5), 24)
    for size in (.62, .66):
        site.pipe(circle(radius * size, .25), .16, PLASTER.tinted(1, .3, .2), 3)
    for turn in range(0, 360, 60):
        with site.at(yaw=turn):
            with site.at(0, 0, radius * .88):
                site.pipe([(0, 0, 0), (0, 5.6, 0)], .2, IRON.tinted(1.5), 4)
                site.box((-.7, .7), (5.4, 6.2), (-.5, .1), IRON, front=BULB.shining(5, (1, .9, .7)))
                site.lamp((0, 5.4, -1), (1, .88, .66), 90)


def lookout(site, height=15.0):
    """A steel tower with a cabin, from which every passage can be seen."""
    for x, z in ((-2.4, -2.4), (-2.4, 2.4), (2.4, 2.4), (2.4, -2.4)):
        site.pipe([(x, 0, z), (x * .9, height, z * .9)], .3, METAL.tinted(.7, .62, .3), 4)
        for low in np.arange(1, height - 3, 4.2):
            site.pipe([(x, low, z), (z, low + 4, -x)], .13, METAL.tinted(.6, .52, .25), 3)
    with site.at(y=height):
        site.block(7, .5, 7, IRON.tinted(1.6), skip="")
        with site.at(y=.5):
            site.block(4.8, 1.4, 4.8, CORRUGATED.tinted(.5, .58, .5), skip="y")
            site.box((-2.3, 2.3), (1.4, 3), (-2.3, 2.3), BULB.shining(.8, (1, .8, .45)), skip="yY")
            site.box((-2.9, 2.9), (3, 3.4), (-2.9, 2.9), CORRUGATED.tinted(.4), skip="")
        site.box((-.35, .35), (3.9, 4.7), (-.35, .35), BULB.shining(7, (1, .1, .07)))
        site.lamp((0, 6.5, 0), (1, .1, .07), 60)
        site.lamp((0, -1.5, -4), (1, .8, .45), 110)


def ladder_shaft(site, light=(.75, .9, 1)):
    """Daylight falls through an open lid."""
    for x in (-.5, .5):
        site.pipe([(x, 0, 3), (x, 16, 3)], .13, IRON.tinted(1.8), 4)
    for y in np.arange(.6, 16, .9):
        site.pipe([(-.5, y, 3), (.5, y, 3)], .08, IRON.tinted(1.8), 3)
    site.lathe([(2.2, 15.6), (2.2, 16.2), (1.6, 16.2), (1.6, 15.6)], IRON.tinted(1.6), 14)
    site.lamp((0, 15, 0), light, 1500, aim=(0, -1, 0), cone=48)




def crates(site, count=6):
    for _ in range(count):
        x, z = site.rng.normal(size=2) * 2.4
        with site.at(x, 0, z, yaw=site.rng.uniform(0, 90)):
            site.block(1.6, 1.5, 1.6, site.pick((PLANKS.tinted(.7), METAL.tinted(.42, .5, .36), BRICK.tinted(.5))), skip="y")


def barrels(site, count=6, glow=None):
    for _ in range(count):
        x, z = site.rng.normal(size=2) * 2.2
        with site.at(x, 0, z):
            paint = METAL.tinted(*site.pick(((.8, .65, .15), (.3, .45, .55), (.6, .25, .15))))
            lid = sprite("white").shining(.7, glow) if glow else METAL.tinted(.5)
            site.lathe([(.75, 0), (.75, 2), (.7, 2.1)], paint, 9, lid=lid)
