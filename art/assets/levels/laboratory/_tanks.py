"""The hall of tanks, two storeys high: one comes in on a balcony, and the great vessel in the middle has burst."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, GLASS_TAG, METAL_TAG, NEON_RED, sprite
from kit.street.furniture import body_bag

from assets.levels.laboratory._plan import LOWER, SCRUB, TANKS, TO_THEATRE
from assets.levels.laboratory._things import (CULTURE, DARK, ENAMEL, RED, STEEL, alarm, cabinet, chamber, console, duct,
                                              gas_bottle, jars, pipes, server, stool, tubes, waste_drum)

BALCONY = 13.5                          # its edge
RADIUS, BOTTOM, TOP = 1.7, 1.0, 6.6     # of a tank's glass
VESSEL, VESSEL_RADIUS = (112, 32), 4.6
WHOLE = (103, 21), (121, 21), (97, 28), (127, 28), (127, 35.5), (104, 43.4), (120, 43.4), (127, 43.4)
BURST = (97, 33.6), (112, 43.8)


def tank(site, is_whole):
    with site.detail(5):
        site.lathe([(2.3, 0), (2.3, .5), (1.95, .7), (1.95, BOTTOM)], STEEL, 16, lid=DARK)
        site.lathe([(2.34, .16), (2.34, .34)], BULB.shining(1.6, CULTURE if is_whole else NEON_RED), 16)
        site.lathe([(1.95, TOP), (2.2, TOP + .2), (2.2, TOP + .9), (1.3, TOP + 1.4), (.5, TOP + 1.5)], ENAMEL, 16)
        lid = [(np.sin(turn) * 1.95, TOP, -np.cos(turn) * 1.95) for turn in np.arange(0, 2 * np.pi, np.pi / 6)]
        site.face(lid[::-1], BULB.shining(1.7, CULTURE) if is_whole else DARK)
        for turn in (45, 135, 225, 315):
            with site.at(yaw=turn):
                site.box((-.12, .12), (.6, TOP + .1), (-2.02, -1.78), STEEL.tinted(.8), skip="yY")
        site.pipe([(0, TOP + 1.4, 0), (0, TANKS.height, 0)], .4, ENAMEL.tinted(.8), 8)
        site.pipe([(.9, TOP + 1, .6), (1, TOP + 2.6, .6), (1, TANKS.height, .6)], .12, RED, 5)
    site.panel(-.5, .5, .1, .62, -2.36, sprite("keypad", METAL_TAG))
    if is_whole:
        site.lamp((0, TOP - .5, 0), CULTURE, 40, at_dusk=1)
        site.lamp((0, BOTTOM + .4, -.9), CULTURE, 10, at_dusk=1)
    else:
        grime.on_ground(site, 0, -2.4, grime.splash(site.rng), 9, 8, (.5, .78, .7))
    site.obstacle(4, 4, TOP)


def burst_glass(site, radius, bottom, low, high, surface):
    """What stands of a round pane, seen from both sides."""
    turns = np.linspace(0, 2 * np.pi, 25)
    heights = np.append(tops := site.rng.uniform(low, high, 24), tops[0]) + bottom
    for a, b, left, right in zip(turns, turns[1:], heights, heights[1:]):
        site.two_sided([(np.sin(turn) * radius, y, np.cos(turn) * radius)
                        for turn, y in ((a, bottom), (a, left), (b, right), (b, bottom))], surface)


def vessel(site):
    """From this the worst of them came."""
    radius = VESSEL_RADIUS
    with site.detail(6):
        site.lathe([(radius + 1.3, 0), (radius + 1.3, .7), (radius + .3, 1), (radius + .3, 1.3)], STEEL, 24)
        site.lathe([(radius + 1.34, .2), (radius + 1.34, .42)], BULB.shining(2.4, NEON_RED), 24)
        site.lathe([(radius, 1.3), (.05, 1.28)], sprite("embers").shining(1.2, (1, .1, .07)), 20)
        for turn in range(0, 360, 45):
            with site.at(yaw=turn + 22):
                site.box((-.28, .28), (0, 10.6), (radius + .3, radius + .9), ENAMEL, skip="y")
                site.box((-.3, .3), (4.6, 5.2), (radius + .28, radius + .92), sprite("stripes_red", METAL_TAG), skip="yY")
        for y in (5.6, 10.2):
            inner, outer = radius + .3, radius + 1
            site.lathe([(inner, y), (outer, y), (outer, y + .5), (inner, y + .5), (inner, y)], STEEL, 24)
        site.lathe([(radius + .6, 10.7), (3.2, 12.2), (1.2, 12.6), (1.2, TANKS.height)], ENAMEL.tinted(.85), 18)
    for turn in (30, 150, 270):
        with site.at(yaw=turn), site.detail(4):
            hose = (0, .5, 1), (.4, .5, 2.2), (1.4, .3, 3.2), (1.6, -.2, 3.6)
            site.pipe(np.add(hose, (0, 0, radius)), .3, DARK, 7)
    for y, power in ((3.4, 70), (9.8, 80)):
        site.lamp((0, y, 0), NEON_RED, power, at_dusk=1)
    grime.on_ground(site, -1, -6.4, grime.splash(site.rng), 13, 9, grime.BLOOD)
    grime.on_ground(site, -4, -10, grime.smear(site.rng), 15, 3, grime.BLOOD, yaw=64)
    site.obstacle(2 * radius + 1.4, 2 * radius + 1.4, 10)


def balcony(site):
    height, (x0, x1) = -LOWER, TANKS.xs
    with site.at(y=LOWER):
        with site.detail(7):
            gallery(site, x0, x1, TANKS.zs[0], BALCONY, height, ENAMEL.tinted(.60, .64, .68))
        for x in (x0 + 2.6, x1 - 2.6):
            with site.at(x, 0, BALCONY + stair_run(height), yaw=180):
                stairs(site, 4, height, STEEL)
        railing(site, [(x0 + 4.6, height, BALCONY - .1), (x1 - 4.6, height, BALCONY - .1)], STEEL)
        site.box((x0 + 4.6, x1 - 4.6), (height - .62, height - .2), (BALCONY, BALCONY + .05), RED, skip="xXyzY")
        for x in (102, 112, 122):
            with site.at(x, 0, BALCONY - .8):
                pillar(site, .8, height - .6, ENAMEL.tinted(.8))
    site.put(console, 114, 12, "alert", "helix", "heartbeat", yaw=180)
    site.put(console, 120.6, 12, "helix", "heartbeat", yaw=180)
    site.put(stool, 113, 10.4)
    for x in (125, 126.8, 128.6):
        site.put(server, x, TANKS.zs[0] + .9, yaw=180)
    for x in (109.4, 111.7, 114):
        site.put(cabinet, x, TANKS.zs[0] + .7, yaw=180)
    with site.at(0, 0, TANKS.zs[0], yaw=180):
        alarm(site, -100, 5.8, 60)
        alarm(site, -120, 5.8, 60)


def below(site):
    with site.at(y=LOWER):
        for x in (98, 107, 117, 126):
            with site.at(x, -LOWER - .62, 10):
                tubes(site, 3, 26)
        for x in (106.9, 109.2, 119.4):
            site.put(cabinet, x, TANKS.zs[0] + .7, yaw=180)
        for x in (102.4, 114):
            site.put(jars, x, TANKS.zs[0] + .9, yaw=180)
        for x, z in ((95, 8.6), (96.6, 8.4), (95.6, 10.2), (129, 9)):
            site.put(waste_drum, x, z)
        for x in (123.4, 124.4, 125.4):
            site.put(gas_bottle, x, 7.8)
        for x, z, yaw in ((108, 24, 40), (118, 39.6, -20), (101.6, 38.4, 80)):
            site.put(body_bag, x, z, yaw=yaw)
        for x, z, size in ((100, 25, 5), (122, 30, 6), (96, 39, 5), (114, 17, 5)):
            grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)


def walls(site):
    """Above head height: ducts, pipes and lamps."""
    with TANKS.frame(site):
        for yaw in (0, 90, -90):
            with site.at(yaw=yaw), site.at(z=20):
                alarm(site, -9 if yaw else 0, 7.4, 90)
                ys = 5.4 if yaw < 0 else 0, TANKS.height        # clear of the door to the theatre
                for x in np.linspace(-20, 20, 6)[1:-1]:
                    site.box((x - .35, x + .35), ys, (-.3, 0), ENAMEL.tinted(.72, .75, .8), skip="yYZ")
        with site.at(-20, 11.6, 18.6):
            duct(site, 40, 1.7)
        pipes(site, [(-20, 9.6, 19.5), (20, 9.6, 19.5)], (.3, .2, .2), spread=.7)
        pipes(site, [(19.5, 10.6, -20), (19.5, 10.6, 20)], (.3, .2, .2), spread=.7)
        for x in (-12, 12):
            for z in (-14, -3, 9):
                with site.at(x, TANKS.height, z):
                    tubes(site, 4.6, 120, drop=1.6)
        for z in (-12, 0, 12):
            site.box((-20, 20), (TANKS.height - .8, TANKS.height), (z - .25, z + .25), STEEL.tinted(.7), skip="YxX")


def scrub(site):
    """The room between cells and tanks, where one washed and read what the night had brought."""
    chamber(site, SCRUB, [SCRUB.doorway("x", SCRUB.z), SCRUB.doorway("Z", 100)])
    for x in (94.6, 101.4):
        with site.at(x, SCRUB.height, 0, yaw=90):
            tubes(site, 4, 24)
    site.put(console, 103.6, -.6, "heartbeat", "alert", "helix", yaw=90)
    site.put(stool, 102, .4)
    for x in (92.6, 94.9):
        site.put(cabinet, x, 5.3)
    with site.at(0, 0, SCRUB.zs[0], yaw=180), site.detail(5):
        site.box((-103, -94), (1.3, 1.9), (-1.2, 0), STEEL, skip="Z")
        for x in (-101.6, -98.5, -95.4):
            site.slab(x - .9, x + .9, -1, -.2, 1.91, DARK)
            site.pipe([(x, 1.9, -.1), (x, 2.7, -.15), (x, 2.7, -.6), (x, 2.5, -.62)], .05, STEEL.tinted(1.4), 5)
            site.panel(x - .9, x + .9, 2.9, 4.3, -.03, sprite("window_bare", GLASS_TAG).tinted(1.2))
        alarm(site, -92.6, 3.8, 12)
    with site.at(98.5, 0, SCRUB.zs[0] + .6):
        site.obstacle(9, 1.2, 3)
    grime.on_ground(site, 97, 0, grime.smear(site.rng), 9, 1.8, grime.BLOOD, yaw=-28)
    grime.on_ground(site, 100, -4.4, grime.splash(site.rng), 4, 3, grime.BLOOD)


def corridor(site):
    chamber(site, TO_THEATRE, [TO_THEATRE.doorway(wall, TO_THEATRE.z) for wall in "xX"])
    with site.at(TO_THEATRE.x, LOWER, TO_THEATRE.zs[1]):
        alarm(site, 0, 3.6, 10)


def build(site):
    chamber(site, TANKS, [TANKS.doorway("z", 100, y0=-LOWER), TANKS.doorway("x", TO_THEATRE.z)])
    for places, is_whole in ((WHOLE, True), (BURST, False)):
        for x, z in places:
            site.put(tank, x, z, is_whole, lift=LOWER, yaw=180 if z > 32 else 0)
    site.put(vessel, *VESSEL, lift=LOWER)
    for part in (balcony, below, walls, scrub, corridor):
        with site.random_stream(part.__name__):
            part(site)
