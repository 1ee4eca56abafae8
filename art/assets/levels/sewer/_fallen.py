"""Where the street came down into the weir's chamber: a bus hangs by her threads in the hole, and the day falls in round it."""
from itertools import pairwise

import numpy as np

from kit.level.surfaces import ASPHALT, BULB, CLOTH, IRON, METAL
from kit.street.fleet import CITY_BUS
from kit.street.furniture import rubble
from kit.street.vehicles import vehicle

from assets.levels.sewer._walls import DAYLIGHT, LOWER, OLD_BRICK, STONE, daylight
from assets.levels.sewer._weir import ARCH

BUS, YAW, STEEP = (74.4, 10.5, 3.1), 115, -62        # its middle, and how it hangs: nobody's shots or ways cross it
HOLE, REACH = (73.4, .9), (4.4, 5.4)                # along x and z


def _edge(shares):
    turns = np.arange(len(shares)) * 2 * np.pi / len(shares)
    x, z = HOLE[0] + np.sin(turns) * REACH[0] * shares, HOLE[1] + np.cos(turns) * REACH[1] * shares
    return np.stack([x, [ARCH.height(place) for place in z], z], 1)


def hole(site):
    shares = site.rng.uniform(.84, 1.14, 16)
    rim, middle = _edge(shares) - (0, .1, 0), np.array((HOLE[0], ARCH.height(HOLE[1]) - .05, HOLE[1]))
    day = BULB.shining(1.5, DAYLIGHT)
    with site.detail(2, solid=False), site.circuit("day"):
        for a, b in pairwise([*rim, rim[0]]):
            site.face([middle, b, a], day)
    for number, (x, y, z) in enumerate(_edge(shares * 1.04)):
        with site.at(x, y - .3, z, np.degrees(number * 2 * np.pi / len(shares)), *site.rng.normal(size=2) * 12), site.detail(6):
            site.block(site.rng.uniform(1.7, 2.5), site.rng.uniform(.5, 1), 1.1, site.pick((OLD_BRICK, STONE, ASPHALT)), skip="")
    for x, y, z in _edge(shares[::3] * .97):                    # cables and bars of the street
        sway = site.rng.normal(size=2) * .5
        with site.detail(1, solid=False):
            site.pipe([(x, y, z), (x + sway[0], y - 1.2, z + sway[1]), (x + sway[0] * 1.3, y - site.rng.uniform(1.8, 3.4), z)],
                      site.pick((.05, .09)), site.pick((IRON, METAL.tinted(.46, .28, .18))), 4)
    for x, z, power in ((70.2, 4, 620), (76.8, 3, 420), (70.4, -3.4, 620), (76.8, -3, 360)):
        daylight(site, (x, 11.4, z), power, cone=76, at_night=.15)


def bus(site):
    x, y, z = BUS
    with site.at(x, y, z, YAW, roll=STEEP):
        vehicle(site, CITY_BUS)


def threads(site):
    """From the bus to whatever holds."""
    silk = CLOTH.tinted(.62, .66, .64)
    forward = np.array((np.cos(np.radians(YAW)), 0, -np.sin(np.radians(YAW))))
    with site.detail(1, solid=False):
        for _ in range(30):
            along, turn = site.rng.uniform(.5, 5.4), site.rng.uniform(0, 2 * np.pi)
            start = np.array(BUS) + forward * (along + 1) + (np.sin(turn) * 1.8, 1.5 - along * 1.6, np.cos(turn) * 1.8)
            z = np.clip(start[2] + np.cos(turn) * site.rng.uniform(5, 13), -15, 15)
            end = np.array((np.clip(start[0] + np.sin(turn) * site.rng.uniform(4, 12), 60, 85), ARCH.height(z) - .1, z))
            middle = (start + end) / 2 - (0, site.rng.uniform(.1, .9), 0)
            site.pipe([start, middle, end], (.06, .025, .045), silk, 4)


def landed(site):
    """What fell through before it. Shots and splashes pass, for the water is alive in some missions."""
    with site.at(0, LOWER - 1.1), site.detail(solid=False):
        site.put(rubble, 73, -1, 7, 5, 22, 1.7)
        with site.at(76.2, .3, 2.2, 40, roll=24):
            site.pipe([(0, -1, 0), (0, 5.4, 0)], .09, IRON.tinted(1.4), 6)
            with site.at(y=4.6, yaw=-110):
                site.box((-.8, .8), (0, 1.1), (-.04, .04), METAL.tinted(.5), skip="xXyY")


def build(site):
    for part in (hole, bus, threads, landed):
        with site.random_stream(part.__name__):
            part(site)
