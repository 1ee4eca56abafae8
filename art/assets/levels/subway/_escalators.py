"""The shaft of the escalators: two stand still, and between them hang the lamps."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, stair_run, stairs
from kit.level.surfaces import BULB, METAL_TAG, sprite
from kit.street.furniture import body_bag, carton

from assets.levels.subway._plan import DEEP, ESCALATORS, PLATFORMS
from assets.levels.subway._things import BLUE, COLD, DARK, STEEL, YELLOW, chamber, emergency_lamp

HEAD, FLIGHTS, WIDTH = 51.5, (-4.6, 4.6), 3.6   # where they begin at the top, their middles in z, and the width of a step
FOOT = HEAD + stair_run(-DEEP)


def escalator(site):
    """Climbs along +z from the frame's origin."""
    run, rise = stair_run(-DEEP), -DEEP
    stairs(site, WIDTH, rise, DARK.tinted(2.6))
    with site.detail(5):
        for x in (-WIDTH / 2 - .25, WIDTH / 2 + .25):
            rail = [(x, 1.3, -1.4), (x, 1.5, -.4), (x, rise + 1.7, run), (x, rise + 1.7, run + 1)]
            site.pipe(rail, .17, DARK, 6)
            for side in (-.16, .16):
                site.two_sided([(x + side, y, z) for y, z in ((0, -1), (1.4, -1), (rise + 1.6, run), (rise, run))], STEEL)
        for x in (-WIDTH / 2 + .1, WIDTH / 2 - .1):
            for step in range(0, round(run / .52), 2):
                y = (step + 1) * .32
                site.slab(x - .05, x + .05, step * .52 + .04, step * .52 + .48, y + .01, YELLOW)


def shaft(site):
    gallery(site, ESCALATORS.xs[0], HEAD, *ESCALATORS.zs, 0, STEEL.tinted(.6), -DEEP)
    with site.at((ESCALATORS.xs[0] + HEAD) / 2, DEEP, 0):
        site.obstacle(HEAD - ESCALATORS.xs[0], ESCALATORS.length, 6)
    for z in FLIGHTS:
        with site.at(FOOT, DEEP, z, yaw=-90):
            escalator(site)
    for z0, z1 in ((-8, -6.9), (-2.3, 2.3), (6.9, 8)):          # what lies between the flights
        with site.detail(6):
            for number, ((x0, y0), (x1, y1)) in enumerate(pairwise(np.linspace((HEAD, .9), (FOOT, DEEP + .9), 13))):
                site.face([(x0, y0, z0), (x0, y0, z1), (x1, y1, z1), (x1, y1, z0)], STEEL.tinted((.24, .32)[number % 2]))
            site.face([(FOOT, DEEP, z1), (FOOT, DEEP, z0), (FOOT, DEEP + .9, z0), (FOOT, DEEP + .9, z1)], STEEL.tinted(.5))
            site.face([(HEAD, 0, z0), (HEAD, 0, z1), (HEAD, .9, z1), (HEAD, .9, z0)], STEEL.tinted(.5))
        with site.at((HEAD + FOOT) / 2, DEEP, (z0 + z1) / 2):
            site.obstacle(FOOT - HEAD, z1 - z0, .3)
        with site.at(HEAD, 0, (z0 + z1) / 2):
            site.obstacle(.3, z1 - z0, 2)


def lamps(site):
    """On posts down the middle, as in better days."""
    for fraction in np.linspace(.06, .94, 5):
        x, y = HEAD + (FOOT - HEAD) * fraction, DEEP * fraction + .9
        with site.at(x, y, 0), site.detail(4):
            site.lathe([(.3, 0), (.14, .3), (.1, 2.6)], DARK.tinted(1.6), 8)
            with site.circuit("mains"):
                site.lathe([(.1, 2.6), (.24, 2.66), (.31, 2.8), (.31, 3.1)], BULB.shining(.62, COLD), 16)
                site.lamp((0, 4.4, 0), COLD, 62, at_dusk=1)
            site.lathe([(.38, 3.1), (.3, 3.3), (.06, 3.42)], DARK.tinted(1.6), 16)
    for yaw, z in ((0, ESCALATORS.zs[1]), (180, ESCALATORS.zs[0])):
        with site.at(0, 0, z, yaw=yaw), site.detail(9):
            for number, fraction in enumerate(np.linspace(.1, .9, 5)):
                x, y = HEAD + (FOOT - HEAD) * fraction, DEEP * fraction + 2.4
                x = x if yaw == 0 else -x
                site.box((x - 1.1, x + 1.1), (y, y + 3), (-.12, 0), DARK, skip="Z", front=sprite(f"advert_{number % 3}"))
    with site.at(ESCALATORS.xs[1], DEEP, 0, yaw=90):
        emergency_lamp(site, -7.2, 4.6, 40)
        emergency_lamp(site, 7.2, 4.6, 40)
        site.box((-2, 2), (6.6, 8.2), (-.2, 0), BLUE, skip="Z", front=sprite("platform_1", METAL_TAG))
    with site.at(ESCALATORS.xs[0], 0, 0, yaw=-90):
        emergency_lamp(site, 0, 6.2, 60)


def left_behind(site):
    with site.at(y=DEEP):
        site.put(carton, 71, -6.6)
        site.put(body_bag, 72, 3, yaw=70)
        grime.on_ground(site, 72, -2, grime.splash(site.rng), 5, 5, grime.BLOOD)
    grime.on_ground(site, 49, 3, grime.splash(site.rng), 4, 4, grime.BLOOD)


def build(site):
    chamber(site, ESCALATORS, [ESCALATORS.doorway("x", 0, width=13, height=5.6, y0=-DEEP),
                               ESCALATORS.doorway("X", PLATFORMS.z, width=11, height=5.6)])
    for part in (shaft, lamps, left_behind):
        with site.random_stream(part.__name__):
            part(site)
