"""Models for what sways with the ship: chandeliers, their candles, and lanterns. Each hangs from its origin."""
import numpy as np

from kit.level.props import evenly, save
from kit.level.surfaces import METAL

from assets.levels.ship._scenes import SCENES

CHAIN = 3.6
CROWNS = (2.7, CHAIN + 1.5, 12), (1.6, CHAIN + .5, 8)   # radius, depth below the ceiling, candles


def candles_of(radius, depth, count):
    turns = np.arange(count) * 2 * np.pi / count
    return np.stack([np.sin(turns) * radius, np.full(count, -depth), np.cos(turns) * radius], 1)


def chandelier(site):
    site.pipe([(0, 0, 0), (0, -CHAIN - 1.8, 0)], .07, METAL, 5)
    with site.at(y=-CHAIN - 2.3):
        site.lathe([(.05, 0), (.4, .4), (.24, .9), (.5, 1.6), (.12, 2.4), (.06, 2.9)], METAL, 10)
    for radius, depth, count in CROWNS:
        with site.at(y=-depth):
            site.lathe([(radius - .08, 0), (radius + .08, 0), (radius + .08, .2), (radius - .08, .2), (radius - .08, 0)],
                       METAL, 20)
        for x, y, z in candles_of(radius, depth, count):
            site.pipe([(x * .1, y - .1, z * .1), (x * .6, y - .5, z * .6), (x, y, z)], .05, METAL, 4)
            with site.at(x, y + .15, z):
                site.lathe([(.04, 0), (.2, .12), (.2, .16)], METAL, 6)


def candles(site):
    for crown in CROWNS:
        for x, y, z in candles_of(*crown):
            with site.at(x, y + .3, z):
                site.lathe([(.08, 0), (.1, .34), (.01, .62)], METAL, 6)
    with site.at(y=-CHAIN - 2.5):
        site.lathe([(.02, 0), (.16, .14), (.02, .3)], METAL, 8)


def lantern(site):
    site.pipe([(0, 0, 0), (0, -.8, 0)], .03, METAL, 4)
    with site.at(y=-1.75):
        site.lathe([(.3, 0), (.32, .1), (.24, .14)], METAL, 8)
        site.lathe([(.34, .74), (.2, .9), (.05, 1)], METAL, 8)
        for turn in range(0, 360, 90):
            with site.at(yaw=turn):
                site.pipe([(0, .1, .27), (0, .76, .27)], .025, METAL, 4)


def flame(site):
    with site.at(y=-1.6):
        site.lathe([(.02, 0), (.19, .08), (.2, .5), (.02, .58)], METAL, 8)


folder = next(iter(SCENES))
for name, build in (("ShipChandelier", chandelier), ("ShipLantern", lantern)):
    save(folder, name, build, evenly(.27, .125, .03, 1), roughness=.5)
for name, build in (("ShipCandles", candles), ("ShipFlame", flame)):
    save(folder, name, build, evenly(1, .72, .38, 1), roughness=1, emissiveFactor=[1, .66, .30])
