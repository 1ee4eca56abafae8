"""Underground stations: platforms, trains, escalators. Everything stands along x."""
import numpy as np

from ..level.surfaces import BULB, CONCRETE, GLAZED, IRON, METAL, PAVING, PLASTER
from ..street.railway import track

PLATFORM, LENGTH = 1.7, 27.0            # its height; that of a carriage
STEEL, STRIPE = METAL.tinted(.86, .94, 1), METAL.tinted(.16, .42, .85)
COLD = (.62, .82, 1)


def carriage(site, lit=.3, gutted=False):
    """On its rails, round the frame's origin."""
    half, waist, top = LENGTH / 2, 2.25, 6.0
    outline = [(-waist, 1.4), (-waist, 4.9), (-1.7, 5.7), (-.8, top), (.8, top), (1.7, 5.7), (waist, 4.9), (waist, 1.4)]
    site.skin([[(x, y, z) for z, y in outline] for x in (-half, half)], STEEL.tinted(.3) if gutted else STEEL, closed=False)
    for side in (-1, 1):
        site.face([(side * half, y, z) for z, y in outline][::side], STEEL.tinted(.8))
        with site.at(side * half, 0, 0, yaw=-90 * side):
            for x in (-1.3, 1.3):
                site.panel(x - .7, x + .7, 3.3, 4.9, -.06, BULB.tinted(.1, .14, .18))
                site.panel(x - .25, x + .25, 2, 2.4, -.08, BULB.shining(3, (1, .25, .1) if gutted else (1, .95, .8)))
        with site.at(yaw=0 if side < 0 else 180):
            site.panel(-half, half, 2.4, 2.9, -waist - .04, STRIPE)
            for x in np.arange(2.2 - half, half - 1, 3.3):
                is_lit = not gutted and site.chance(lit)
                glass = BULB.shining(.9, (1, .85, .55)) if is_lit else BULB.tinted(.14, .19, .24)
                site.panel(x - 1.1, x + 1.1, 3.3, 4.8, -waist - .05, glass)
    site.box((-half + 1, half - 1), (.5, 1.4), (-1.6, 1.6), IRON.tinted(.6), skip="Y")
    for x in (-half * .55, half * .1, half * .6):
        site.box((x - 1.6, x + 1.6), (top, top + .5), (-.8, .8), METAL.tinted(.5), skip="y")


def train(site, carriages=3, **looks):
    for number in range(carriages):
        with site.at((number - (carriages - 1) / 2) * (LENGTH + .8)):
            carriage(site, **looks)


def derailed(site):
    """Four carriages across everything that stood in their way."""
    for x, y, z, yaw, roll, gutted in ((-30, .3, 10, -3, 0, False), (-4, 1.2, 4, 24, 5, False), (17, 1.8, -8, 42, -4, True),
                                       (20, 2.4, 12, -38, 6, False)):
        with site.at(x, y, z, yaw, roll=roll):
            carriage(site, .5, gutted)


def platform(site, x0, x1, width=12.0, lit=.6):
    """An island between two tracks."""
    site.box((x0, x1), (0, PLATFORM), (-width / 2, width / 2), CONCRETE.tinted(.7), skip="yY")
    site.slab(x0, x1, -width / 2, width / 2, PLATFORM, PAVING.tinted(.74, .80, .88))
    for z in (-width / 2 + .9, width / 2 - .9):
        site.slab(x0, x1, z - .22, z + .22, PLATFORM + .04, PLASTER.tinted(1, .8, .2))
    for number, x in enumerate(np.arange(x0 + 6, x1 - 4, 11)):
        for z in (-2.6, 2.6):
            site.box((x - .4, x + .4), (PLATFORM, 6.6), (z - .4, z + .4), GLAZED.tinted(.7, .8, .92), skip="y")
        with site.at(x + 5.5, PLATFORM, 0):
            if site.chance(lit):
                site.box((-2.6, 2.6), (4.4, 4.6), (-.16, .16), BULB.shining(5, COLD), skip="")
                site.lamp((0, 4, 0), COLD, 120)
            if number % 2:
                site.block(3.6, .8, .9, METAL.tinted(.3, .42, .56))
            else:
                site.block(1.3, 2.6, 1.3, IRON, front=BULB.shining(.8, (.3, .7, 1)))


def escalators(site, count=3, rise=9.0, length=16.0):
    """Up towards -x."""
    for number in range(count):
        z = (number - (count - 1) / 2) * 2.6
        for low in (-1.1, 1.1):
            slope = [(0, 0, z + low), (0, 1.1, z + low), (-length, rise + 1.1, z + low), (-length, rise, z + low)]
            site.two_sided(slope, STEEL)
        for step in np.arange(.5, length, .8):
            height = step / length * rise
            site.box((-step - .4, -step + .4), (height - .4, height + .2), (z - 1, z + 1), IRON.tinted(1.5), skip="y")
    site.box((-length - 5, -length), (rise - .4, rise), (-count * 1.5, count * 1.5), PAVING.tinted(.8))
    site.lamp((-length, rise + 5, 0), (.8, .92, 1), 330)


def tracks(site, x0, x1, z):
    site.slab(x0, x1, z - 2.8, z + 2.8, .05, CONCRETE.tinted(.34, .36, .4))
    track(site, x0, x1, z)
