"""The shaft of the escalators: two flights between walls of varnished wood, and globes of milk glass down the middle."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, stair_run, stairs
from kit.level.surfaces import PLANKS, sprite
from kit.street.furniture import body_bag, carton

from assets.levels.subway._belongings import luggage, papers, umbrella
from assets.levels.subway._plan import DEEP, ESCALATORS, PLATFORMS, staff_doors
from assets.levels.subway._things import (BRASS, DARK, FLOOR, STAINS, WALL_STAINS, WARM, WOOD, YELLOW, chamber,
                                          emergency_lamp, gloom, hung, milk_glass, pinned, plate, tube)
from assets.levels.subway._tiles import TREADS

HEAD, FLIGHTS, WIDTH = 51.5, (-4.6, 4.6), 3.6   # where they begin at the top, their middles in z, and the width of a step
FOOT = HEAD + stair_run(-DEEP)
GLOBES = np.linspace(.06, .94, 5)


def along(fraction, lift=0.0):
    """A place on the slope between the flights."""
    return HEAD + (FOOT - HEAD) * fraction, DEEP * fraction + lift


def escalator(site):
    """Climbs along +z from the frame's origin."""
    run, rise = stair_run(-DEEP), -DEEP
    stairs(site, WIDTH, rise, TREADS)
    with site.detail(5):
        for x in (-WIDTH / 2 - .25, WIDTH / 2 + .25):
            rail = [(x, 1.3, -1.4), (x, 1.5, -.4), (x, rise + 1.7, run), (x, rise + 1.7, run + 1)]
            site.pipe(rail, .17, DARK.tinted(.5), 6)
            for side in (-.16, .16):
                edge = [(0, -1), (1.4, -1), (rise + 1.6, run), (rise, run)]
                site.two_sided([(x + side, y, z) for y, z in edge], WOOD.tinted(.62))
                for lift in (.5, 1.25):                         # strips of brass
                    site.two_sided([(x + side * 1.12, y + lift + up, z)
                                    for y, z, up in ((0, -.4, 0), (0, -.4, .07), (rise, run, .07), (rise, run, 0))], BRASS)
        for x in (-WIDTH / 2 + .1, WIDTH / 2 - .1):
            for step in range(0, round(run / .52), 2):
                y = (step + 1) * .32
                site.slab(x - .05, x + .05, step * .52 + .04, step * .52 + .48, y + .01, YELLOW)


def shaft(site):
    gallery(site, ESCALATORS.xs[0], HEAD, *ESCALATORS.zs, 0, FLOOR, -DEEP)
    with site.at((ESCALATORS.xs[0] + HEAD) / 2, DEEP, 0):
        site.obstacle(HEAD - ESCALATORS.xs[0], ESCALATORS.length, 6)
    for z in FLIGHTS:
        with site.at(FOOT, DEEP, z, yaw=-90):
            escalator(site)
        for end, y in ((HEAD + .3, .02), (FOOT + .5, DEEP + .02)):              # the combs, where soles are caught
            site.slab(end - .8, end, z - WIDTH / 2, z + WIDTH / 2, y, BRASS.tinted(.7))
    for z0, z1 in ((-8, -6.9), (-2.3, 2.3), (6.9, 8)):          # what lies between the flights
        with site.detail(6):
            for number, ((x0, y0), (x1, y1)) in enumerate(pairwise(np.linspace((HEAD, .9), (FOOT, DEEP + .9), 13))):
                site.face([(x0, y0, z0), (x0, y0, z1), (x1, y1, z1), (x1, y1, z0)],
                          PLANKS.tinted(*((.32, .33, .34), (.38, .39, .40))[number % 2]))
            site.face([(FOOT, DEEP, z1), (FOOT, DEEP, z0), (FOOT, DEEP + .9, z0), (FOOT, DEEP + .9, z1)], WOOD.tinted(.6))
            site.face([(HEAD, 0, z0), (HEAD, 0, z1), (HEAD, .9, z1), (HEAD, .9, z0)], WOOD.tinted(.6))
        with site.at((HEAD + FOOT) / 2, DEEP, (z0 + z1) / 2):
            site.obstacle(FOOT - HEAD, z1 - z0, .3)
        with site.at(HEAD, 0, (z0 + z1) / 2):
            site.obstacle(.3, z1 - z0, 2)


def lamps(site):
    """On posts to both sides of the middle, so that one sees up between them. One has died."""
    for number, fraction in enumerate(GLOBES):
        x, y = along(fraction, .9)
        with site.at(x, y, 1.5 - number % 2 * 3), site.detail(4):
            site.lathe([(.34, 0), (.3, .12), (.13, .3), (.09, 1.1), (.13, 1.2), (.08, 1.3), (.08, 2.4), (.2, 2.5), (.22, 2.66)],
                       BRASS, 16)
            is_lit = number != 1
            with site.circuit(None if number in (0, 3) else "mains"):
                with site.at(y=3.1):
                    milk_glass(site, .54, is_lit, 27)
                if is_lit:
                    site.lamp((0, 4.6, 0), WARM, 34 if number in (0, 3) else 28, at_dusk=1)
            site.lathe([(.17, 3.58), (.15, 3.66), (.06, 3.72), (.07, 3.8), (.01, 3.9)], BRASS, 12)
    for x, has_battery in ((49.6, False), (55, False), (60.5, False), (66, True), (73.6, False)):
        with site.at(x, DEEP + ESCALATORS.height, 4.4 if x in (55, 66) else -4.4):
            tube(site, 4, 30 if x < 52 else 210, drop=1 + max(0, x - 56) * .38, has_battery=has_battery)


def darkness(site):
    for fraction in (.05, .35, .65, .95):
        x, y = along(fraction, 7)
        with site.at(y=y):
            gloom(site, (x,), (-4, 4), 0, 36)


def walls(site):
    for yaw, z in ((0, ESCALATORS.zs[1]), (180, ESCALATORS.zs[0])):
        with site.at(0, 0, z, yaw=yaw):
            way = 1 if yaw == 0 else -1
            with site.detail(8):
                for number, fraction in enumerate(np.linspace(.06, .94, 7)):
                    x, y = along(fraction, 2.6 + site.rng.normal() * .03)
                    with site.at(x * way, y, 0, roll=site.rng.normal() * (1 + 7 * (number == 4))):
                        plate(site, f"advert_{(number + (yaw > 0) * 2) % 4}", 2, 2.8)
            with site.detail(4):
                for lift, high, look in ((2, .16, BRASS), (6, .14, BRASS)):     # rails of brass along the slope
                    (x0, y0), (x1, y1) = along(0, lift), along(1, lift)
                    corners = [(x0 * way, y0, -.085), (x0 * way, y0 + high, -.085),
                               (x1 * way, y1 + high, -.085), (x1 * way, y1, -.085)]
                    site.face(corners[::way], look)
            for fraction in np.linspace(.02, .98, 9):
                x, y = along(fraction, 3.4)
                grime.strewn(site, grime.on_wall, (x * way - 2, x * way + 2), (y - 2, y + 3), 2, *WALL_STAINS)
    with site.at(ESCALATORS.xs[1], DEEP, 0, yaw=90):
        emergency_lamp(site, -7.2, 4.9, 24)
        emergency_lamp(site, 7.2, 4.9, 24)
        with site.detail(11):                                   # laid in a better year
            site.box((-6.6, 6.6), (8.4, 14.6), (-.16, 0), BRASS.tinted(.6), skip="Z", front=sprite("mosaic"))
        plate(site, "station_name", 6, 1.4, 0, 6.4, .2)
        plate(site, "platform_1", 1.3, 1.3, -4.3, 6.45)
        plate(site, "platform_2", 1.3, 1.3, 4.3, 6.45)
        pinned(site, ("missed_1", "note_train"), 6.6)
    with site.at(ESCALATORS.xs[0], 0, 0, yaw=-90):
        emergency_lamp(site, 0, 6.5, 34)
    with site.at(HEAD - .6, DEEP + ESCALATORS.height, 0), site.circuit("mains"):
        hung(site, "to_trains", 5.4, 1.27, 2.4, .7)
    for x, z, yaw in ((HEAD - .06, 0, 90), (HEAD - .06, 7.4, 90)):
        with site.at(x, 0, z, yaw=yaw), site.detail(8):
            site.panel(-.7, .7, -.02, .92, -.04, sprite("stand_right"))


def left_behind(site):
    with site.at(y=DEEP):
        site.put(carton, 74.2, -6.8)
        site.put(body_bag, 72, 3, yaw=70)
        site.put(luggage, 74.2, 6.8, 3)
        papers(site, (69.6, 75), (-7, 7), 12)
        grime.strewn(site, grime.on_ground, (69.4, 75), (-7, 7), 14, *STAINS)
    for fraction, z in ((.34, .9), (.45, -1), (.8, .7)):        # what has slid down
        x, y = along(fraction, .92)
        with site.at(x, y, z, roll=-31.6):
            luggage(site, 2)
    site.put(umbrella, 48.6, -6.6, yaw=30)
    papers(site, (47.2, 51), (-7, 7), 10)
    grime.strewn(site, grime.on_ground, (47.4, 51), (-7, 7), 12, *STAINS)
    for z in FLIGHTS:
        for fraction in (.1, .35, .6, .85):
            x, y = along(fraction)
            with site.at(x, y, z, roll=-31.6), site.at(pitch=90):
                site.decal(grime.smear(site.rng), 5, 1.8, grime.BLOOD if fraction > .3 else grime.OLD_BLOOD, depth=.8)
    grime.on_ground(site, 49, 3, grime.splash(site.rng), 4, 4, grime.BLOOD)


def build(site):
    chamber(site, ESCALATORS, [ESCALATORS.doorway("x", 0, width=13, height=5.6, y0=-DEEP),
                               ESCALATORS.doorway("X", PLATFORMS.z, width=11, height=5.6), *staff_doors(ESCALATORS)])
    for part in (shaft, lamps, darkness, walls, left_behind):
        with site.random_stream(part.__name__):
            part(site)
