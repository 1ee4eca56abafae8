"""The platform under its vault, a train that waits with open doors, and another that did not stop in time."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall, stair_run, stairs
from kit.level.surfaces import CONCRETE, METAL_TAG, sprite
from kit.level.tunnels import Arch, end_wall, rib, vault
from kit.street.furniture import body_bag, dustbin, rubble, vending_machine
from kit.street.houses import Opening, empty
from kit.street.railway import track

from assets.levels.subway._plan import DEEP, PLATFORMS, TRACK
from assets.levels.subway._things import (BAND, DARK, FLOOR, TILES, YELLOW, band, column, emergency_lamp,
                                          luggage, papers, plan_of_the_lines, seats, tube)
from assets.levels.subway._train import carriage

EDGE, RAILS, END = 6.5, 9.05, 160       # half the platform's width, the middle of a track, and where the platform ends
HALF = PLATFORMS.zs[1]
ARCH = Arch(2 * HALF, 4.4, 5)
WRECK = (133, 0, 62)                    # x, z and yaw of the carriage that lies across the platform
BED = CONCRETE.tinted(.26, .30, .36)


def shell(site):
    x0, x1 = PLATFORMS.xs
    with site.at(x0), site.detail(5):
        vault(site, x1 - x0, ARCH, TILES.tinted(.8))
        for x in np.arange(6, x1 - x0, 14):
            rib(site, x, ARCH, CONCRETE.tinted(.5, .58, .70), -TRACK, 1)
    for yaw in (0, 180):
        with site.at(PLATFORMS.x, 0, 0, yaw=yaw), site.at(z=HALF):
            half = (x1 - x0) / 2
            with site.detail(6):
                for xs in pairwise(np.linspace(-half, half, 4)):
                    site.panel(*xs, -TRACK, ARCH.spring, 0, TILES)
            band(site, -half, half)
            for number, x in enumerate(np.arange(-half + 13, half - 4, 14)):
                name = f"advert_{number % 3}" if number % 2 else f"platform_{1 if yaw else 2}"
                with site.detail(8):
                    site.box((x - 1.5, x + 1.5), (.7, 3.7), (-.12, 0), DARK, skip="Z", front=sprite(name, METAL_TAG))
    with site.at(x0, yaw=-90):
        _end_of_hall(site, [Opening(-5.5, 5.5, 0, 5.6, empty)])
    with site.at(x1, yaw=90):
        _end_of_hall(site, [Opening(side * RAILS - 3.4, side * RAILS + 3.4, -TRACK, 4, empty) for side in (-1, 1)])


def _end_of_hall(site, holes):
    """Where a hole reaches above the spring of the vault, the arch begins over it."""
    top = max(ARCH.spring, *(hole.y1 for hole in holes))
    with site.detail(6):
        pierced_wall(site, -HALF, HALF, -TRACK, top, TILES.tinted(.9), holes)
        with site.at(y=ARCH.spring):
            end_wall(site, Arch(2 * HALF, 0, ARCH.top - ARCH.spring), TILES.tinted(.8)) if top == ARCH.spring else None
        if top > ARCH.spring:
            across = np.interp(top, ARCH.heights[:5], ARCH.across[:5])
            outline = [(x, y) for x, y in ARCH.outline()[1:-1] if y > top]
            site.face([(x, y, 0) for x, y in ((-across, top), *outline, (across, top))], TILES.tinted(.8))


def ground(site):
    x0, x1 = PLATFORMS.xs
    with site.detail(9):
        for xs in pairwise(np.linspace(x0, END, 7)):
            site.slab(*xs, -EDGE, EDGE, 0, FLOOR)
    with site.detail(4):
        for side, yaw in ((-1, 0), (1, 180)):
            with site.at(yaw=yaw):
                xs = (x0, END) if yaw == 0 else (-END, -x0)
                site.panel(*xs, -TRACK, 0, -EDGE, CONCRETE.tinted(.4, .45, .52))
                site.slab(*xs, -EDGE - .12, -EDGE + .3, .02, CONCRETE.tinted(1.2))
                site.slab(*xs, -EDGE + .7, -EDGE + 1.1, .02, YELLOW)
            for xs in pairwise(np.linspace(x0, x1, 5)):
                site.slab(*xs, *sorted((side * EDGE, side * HALF)), -TRACK, BED)
        site.slab(END, x1, -EDGE, EDGE, -TRACK, BED)
        with site.at(END, yaw=-90):
            site.panel(-EDGE, EDGE, -TRACK, 0, 0, CONCRETE.tinted(.4, .45, .52))
    site.floor(x0 - 3, END, -EDGE, EDGE)
    with site.at(y=-TRACK):
        for z in (-RAILS, RAILS):
            track(site, x0, x1, z)
        site.floor(END, x1, -HALF, HALF)
    with site.at(END + stair_run(TRACK), -TRACK, 0, yaw=-90):
        stairs(site, 5, TRACK, CONCRETE.tinted(.6, .66, .74))


def trains(site):
    for x, doors in ((92, (0, 2)), (117, (1,))):
        with site.at(x, 0, RAILS):
            carriage(site, [(-1, door) for door in doors])
    x, z, yaw = WRECK
    with site.at(x, 0, z, yaw=yaw):
        carriage(site, [(-1, 1), (1, 1)], lamps=False)
    with site.at(112, -.7, -RAILS - .6, yaw=-5, roll=4):
        carriage(site, lamps=False)
    for x, z, length in ((124, -4.4, 5), (141, 4.2, 6), (128, 5, 4), (139, -5, 4)):
        site.put(rubble, x, z, length, 3, 16, .7)


def furnish(site):
    for x in (82, 94, 106, 118, 150):
        for z in (-3.4, 3.4):
            with site.at(x, 0, z):
                column(site, ARCH.height(3.4), 1.1)
    for x in (88, 112, 154):
        with site.at(x, 0, -.5):
            seats(site)
        with site.at(x, 0, .5, yaw=180):
            seats(site)
    for x in (100, 145):
        site.put(plan_of_the_lines, x, 0, yaw=90)
    with site.circuit("mains"):
        site.put(vending_machine, 79, 5, yaw=-90)
    site.put(dustbin, 84.4, 3.4)
    for x, z, count in ((85, -4.6, 4), (102, 4.6, 5), (122, -2, 3), (151, 4.4, 4)):
        site.put(luggage, x, z, count)
    papers(site, (PLATFORMS.xs[0], END), (-EDGE, EDGE), 70)
    for x, z, yaw in ((97, -4, 10), (109, 4, -20), (148, -3, 60)):
        site.put(body_bag, x, z, yaw=yaw)
    for x in np.arange(82, END, 12):
        with site.at(x + 6, ARCH.height(0), 0):
            tube(site, 5, 105, drop=3.2, has_battery=x in (94, 142))
    for yaw, places in ((0, (97, 139)), (180, (-97, -139, -155))):
        with site.at(yaw=yaw), site.at(z=HALF):
            for x in places:
                emergency_lamp(site, x, BAND + .02, 74)
    for x, z, size in ((86, 2, 5), (104, -2, 5), (123, 0, 6), (147, 2, 5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 114, 1, grime.smear(site.rng), 16, 2, grime.BLOOD, yaw=5)


def build(site):
    with site.at(y=DEEP):
        for part in (shell, ground, trains, furnish):
            with site.random_stream(part.__name__):
                part(site)
