"""The hall of tanks, two storeys high: one comes in on a balcony. In the middle hangs what all of them were grown for."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, GLASS_TAG, METAL_TAG, sprite
from kit.street.furniture import body_bag

from assets.levels.laboratory._gear import (blood_bank, cabinet, cages, console, files, gas_bottle, jars, scattered, server,
                                            stool, waste_drum, wheelchair, work_lamp)
from assets.levels.laboratory._plan import LOWER, SCRUB, TANKS, TO_THEATRE
from assets.levels.laboratory._things import (BULBS, CULTURE, DARK, ENAMEL, RED, STEEL, alarm, battery_lamp, caged_bulb, chamber,
                                              duct, floods, notice, pipes, plate, tubes)
from assets.levels.laboratory._tiles import BROTH, COATED, TREAD

BALCONY = 13.5                          # its edge
RADIUS, BOTTOM, TOP = 1.7, 1.0, 6.6     # of a tank's glass
VESSEL, VESSEL_RADIUS = (112, 32), 4.6
HEART, LID = 5.5, 10.3                  # the heights of its middle and of the lid from which it hangs
HEARTBLOOD = (1, .24, .15)
WHOLE = (103, 21), (121, 21), (97, 28), (127, 28), (127, 35.5), (104, 43.4), (120, 43.4), (127, 43.4)
BURST = (97, 33.6), (112, 43.8)


def bolts(site, radius, y, count, size=.09):
    """On a flange, standing up."""
    for turn in np.arange(count) * 360 / count:
        with site.at(yaw=turn), site.at(0, y, -radius):
            site.lathe([(size, 0), (size, .1)], STEEL, 4, lid=DARK)


def tank(site, is_whole):
    with site.detail(5):
        site.lathe([(2.36, 0), (2.36, .14), (2.2, .2), (2.2, .5), (1.95, .7), (1.95, BOTTOM)], COATED, 16, lid=DARK)
        site.lathe([(2.22, .28), (2.22, .4)], BULB.shining(1.2, CULTURE if is_whole else HEARTBLOOD), 16)
        site.lathe([(1.95, TOP), (2.3, TOP + .1), (2.3, TOP + .3), (2, TOP + .36), (2, TOP + .95), (2.26, TOP + 1),
                    (2.26, TOP + 1.2), (1.7, TOP + 1.24), (1.2, TOP + 1.55), (.5, TOP + 1.62)], COATED.tinted(.8, .86, .84), 16)
        bolts(site, 2.16, TOP + .3, 8)
        lid = [(np.sin(turn) * 1.95, TOP, -np.cos(turn) * 1.95) for turn in np.arange(0, 2 * np.pi, np.pi / 6)]
        site.face(lid[::-1], BULB.shining(1.3, CULTURE) if is_whole else DARK)
        for turn in (45, 135, 225, 315):
            with site.at(yaw=turn):
                site.box((-.12, .12), (.6, TOP + .1), (-2.06, -1.8), STEEL, skip="yY")
                for y in (1.4, 3.6, 5.8):
                    site.box((-.17, .17), (y, y + .16), (-2.12, -1.76), DARK, skip="Z")
        site.pipe([(0, TOP + 1.5, 0), (0, TANKS.height, 0)], .4, ENAMEL, 8)
        for y in (TOP + 2.2, TOP + 5):
            site.pipe([(0, y, 0), (0, y + .22, 0)], .54, STEEL, 8)
        site.pipe([(.9, TOP + 1.2, .6), (1, TOP + 2.6, .6), (1, TANKS.height, .6)], .12, RED, 5)
        site.pipe([(-1, TOP + 1.2, .4), (-1.1, TOP + 2.2, .5), (-.7, TOP + 3.4, .3), (-.5, TANKS.height, .2)], .07, DARK, 4)
    with site.detail(9):
        site.box((-.62, .62), (TOP + .38, TOP + .94), (-2.2, -1.8), ENAMEL, skip="Z")
        for x, reading in ((-.3, "gauge_low"), (.3, "gauge_high")):
            site.panel(x - .24, x + .24, TOP + .42, TOP + .9, -2.21, sprite(reading))
        site.box((-.55, .55), (.66, 1.3), (-2.4, -1.9), ENAMEL, skip="Z")
        site.panel(-.46, .02, .7, 1.26, -2.41, sprite("keypad", METAL_TAG))
        site.panel(.08, .5, .72, 1.24, -2.41, sprite("warning_pressure" if is_whole else "warning_biological"))
    if is_whole:
        site.lamp((0, TOP - .5, 0), CULTURE, 40, at_dusk=1)
        site.lamp((0, BOTTOM + .4, -.9), CULTURE, 10, at_dusk=1)
        site.lamp((0, 3, -3.4), CULTURE, 9, at_dusk=1)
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
    """They called it Mother. Its glass has burst, and the heart goes on."""
    radius = VESSEL_RADIUS
    rim = np.add([(1.5, 0), (1.5, .16), (1.3, .24), (1.3, .8), (.6, 1.05), (.6, 1.34), (-.4, 1.34), (-.4, 1)], (radius, 0))
    with site.detail(7):
        site.lathe(rim, COATED.tinted(.85), 24)
        site.lathe([(radius + 1.32, .4), (radius + 1.32, .56)], BULB.shining(1.5, HEARTBLOOD), 24)
        bolts(site, radius + 1.4, .16, 24)
        turns = np.arange(0, 2 * np.pi, np.pi / 12)
        pool = np.stack([np.sin(turns) * (radius - .38), np.full(len(turns), 1.16), np.cos(turns) * (radius - .38)], 1)
        site.face(pool, BROTH, pool[:, (0, 2)])
        for number, turn in enumerate(range(0, 360, 45)):
            with site.at(yaw=turn + 22):
                site.box((-.26, .26), (0, 10.6), (radius + .72, radius + .82), STEEL, skip="xXyY")
                for x in (-.32, .24):
                    site.box((x, x + .08), (0, 10.6), (radius + .5, radius + 1.04), COATED, skip="y")
                site.box((-.36, .36), (4.6, 5.1), (radius + .46, radius + 1.08), sprite("stripes_red", METAL_TAG), skip="yY")
                site.pipe([(.5, .8, radius + .8), (.5, 10.4, radius + .8)], .09, RED if number % 2 else DARK, 5)
        for y in (8.3, 10.2):
            inner, outer = radius + .42, radius + 1.1
            site.lathe([(inner, y), (outer, y), (outer, y + .4), (inner, y + .4), (inner, y)], COATED, 24)
        site.lathe([(.2, LID), (radius + .5, 10.62), (radius + 1, 10.66), (radius + 1, 10.9), (radius + .2, 10.95), (3.4, 12),
                    (3.5, 12.1), (3.5, 12.3), (1.4, 12.8), (1.4, TANKS.height)], COATED.tinted(.8), 24)
        bolts(site, radius + .8, 10.9, 24, .12)
    for turn in (30, 150, 270):
        with site.at(yaw=turn), site.detail(4):
            ribs = np.linspace(0, 1, 11)
            hose = np.column_stack([1.7 * ribs ** 2, .62 - .9 * ribs ** 3, radius + 1 + 3 * ribs - .3 * ribs ** 2])
            site.pipe(hose, np.where(np.arange(11) % 2, .25, .31), DARK.tinted(1.5), 6)
            site.pipe(hose[[0, 3]], .38, STEEL, 8)
    _feeders(site)
    with site.at(yaw=180 + 14), site.at(z=-radius - 1.1):
        plate(site, 0, 1.7, "plate_vessel", 3, .94)
        notice(site, 1.1, 2.7, "note_hears", .8, .9)
    with site.at(yaw=14), site.at(z=-radius - 1.1):
        plate(site, 0, 1.7, "plate_vessel", 3, .94)
    site.lamp((0, 8.9, 0), HEARTBLOOD, 34, at_dusk=1)
    for turn in range(30, 390, 90):                             # from inside, the glass lets it out on all sides
        with site.at(yaw=turn):
            site.lamp((0, 4, -radius + 1), HEARTBLOOD, 34, at_dusk=1)
    grime.on_ground(site, -1, -6.4, grime.splash(site.rng), 13, 9, grime.BLOOD)
    grime.on_ground(site, -4, -10, grime.smear(site.rng), 15, 3, grime.BLOOD, yaw=64)
    grime.on_ground(site, 5, 6, grime.splash(site.rng), 10, 8, grime.BLOOD)
    site.obstacle(2 * radius + 1.4, 2 * radius + 1.4, 10)


def _feeders(site):
    """Hoses from the rings to the heart, and what drips from it into the pool."""
    with site.detail(3, solid=False):
        for turn, y, low in ((12, 10, 6.8), (75, 8.4, 5.4), (140, 10, 6.2), (205, 8.4, 4.6), (262, 10, 7), (318, 8.4, 5.8)):
            with site.at(yaw=turn):
                path = [(0, y, VESSEL_RADIUS + .5), (.2, y - .9, 3.4), (.1, low - .5, 2.4), (0, low, 1.2)]
                site.pipe(path, (.13, .12, .1, .08), DARK if turn % 2 else RED.tinted(.7), 5)


def balcony(site):
    height, (x0, x1) = -LOWER, TANKS.xs
    with site.at(y=LOWER):
        with site.detail(8):
            gallery(site, x0, x1, TANKS.zs[0], BALCONY, height, TREAD)
        for x in (x0 + 2.6, x1 - 2.6):
            with site.at(x, 0, BALCONY + stair_run(height), yaw=180):
                stairs(site, 4, height, TREAD.tinted(1))
        railing(site, [(x0 + 4.6, height, BALCONY - .1), (x1 - 4.6, height, BALCONY - .1)], STEEL)
        site.box((x0 + 4.6, x1 - 4.6), (height - .62, height - .2), (BALCONY, BALCONY + .05),
                 sprite("stripes_yellow", METAL_TAG).tinted(.7), skip="xXyzY")
        for x in (102, 112, 122):
            with site.at(x, 0, BALCONY - .8):
                pillar(site, .8, height - .6, COATED)
                site.box((-.46, .46), (1.4, 2.1), (-.46, .46), sprite("stripes_yellow", METAL_TAG).tinted(.8), skip="yY")
    site.put(console, 114, 12, "alert", "helix", "heartbeat", yaw=180)
    site.put(console, 120.6, 12, "helix", "heartbeat", yaw=180)
    site.put(stool, 113, 10.4)
    site.put(files, 124.4, 12.4)
    site.put(scattered, 107, 9.4, 7, 3)
    for x in (125, 126.8, 128.6):
        site.put(server, x, TANKS.zs[0] + .9, yaw=180)
    for x in (109.4, 111.7, 114):
        site.put(cabinet, x, TANKS.zs[0] + .7, yaw=180)
    with site.at(0, 0, TANKS.zs[0], yaw=180):
        alarm(site, -100, 5.8, 40)
        for x in (-106, -118.6):
            caged_bulb(site, x, 5.4, 60, circuit=None if x == -106 else "mains")
        battery_lamp(site, -122, 4.9, 30)
        plate(site, -104.4, 3.4, "plate_scrub")
        site.box((-119.4, -116), (2.5, 4.8), (-.16, 0), DARK, skip="Z", front=sprite("stages"))


def below(site):
    with site.at(y=LOWER):
        for x, is_dead in ((98, False), (107, True), (117, False), (126, True)):
            with site.at(x, -LOWER - .62, 10):
                tubes(site, 3, 30, is_dead=is_dead, colour=BULBS)
        for x in (106.9, 119.4):
            site.put(cabinet, x, TANKS.zs[0] + .7, yaw=180)
        site.put(blood_bank, 109.2, TANKS.zs[0] + .7, yaw=180)
        for x in (102.4, 114):
            site.put(jars, x, TANKS.zs[0] + .9, yaw=180)
        for x, z in ((95, 8.6), (96.6, 8.4), (95.6, 10.2), (129, 9)):
            site.put(waste_drum, x, z)
        for x in (123.4, 124.4, 125.4):
            site.put(gas_bottle, x, 7.8)
        for x, z, yaw in ((108, 24, 40), (118, 39.6, -20), (101.6, 38.4, 80)):
            site.put(body_bag, x, z, yaw=yaw)
        for x in (107.8, 116):                                  # the ways behind the tanks stay free
            site.put(cages, x, 46, 2)
        site.put(wheelchair, 121.8, 8.3, yaw=190)
        site.put(work_lamp, 123.6, 45.8, 220, yaw=200)
        for x, z in ((106, 18), (116, 27), (100, 36), (124, 32)):
            site.put(scattered, x, z, 5, 3)
        for x, z, size in ((100, 25, 5), (122, 30, 6), (96, 39, 5), (114, 17, 5)):
            grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)


def walls(site):
    """Above head height: ducts, pipes and lamps."""
    with TANKS.frame(site):
        for yaw in (0, 90, -90):
            with site.at(yaw=yaw), site.at(z=20):
                alarm(site, -9 if yaw else 0, 7.4, 60)
                battery_lamp(site, 7, 6.2, 60)
                caged_bulb(site, -15 if yaw else 13, 5.2, 130, circuit="mains" if yaw else None)
                ys = 5.4 if yaw < 0 else 0, TANKS.height        # clear of the door to the theatre
                for x in np.linspace(-20, 20, 6)[1:-1]:
                    site.box((x - .35, x + .35), ys, (-.3, 0), COATED, skip="yYZ")
        with site.at(y=TANKS.height - .8):
            floods(site, [(x, z) for x in (-12, 12) for z in (-7, 12)], 150)
        with site.at(-20, 11.6, 18.6):
            duct(site, 40, 1.7)
        pipes(site, [(-20, 9.6, 19.5), (20, 9.6, 19.5)], (.3, .2, .2), spread=.7)
        pipes(site, [(19.5, 10.6, -20), (19.5, 10.6, 20)], (.3, .2, .2), spread=.7)
        for x, z in ((-12, -14), (12, -14), (-12, -3), (12, -3), (-12, 9), (12, 9)):
            with site.at(x, TANKS.height, z):
                tubes(site, 4.6, 260, drop=1.6, is_dead=(x > 0) == (z != -3))
        for z in (-12, 0, 12):
            site.box((-20, 20), (TANKS.height - .8, TANKS.height), (z - .25, z + .25), STEEL.tinted(.7), skip="YxX")


def scrub(site):
    """The room between cells and tanks, where one washed and read what the night had brought."""
    chamber(site, SCRUB, [SCRUB.doorway("x", SCRUB.z), SCRUB.doorway("Z", 100)])
    for x, is_dead in ((94.6, True), (101.4, False)):
        with site.at(x, SCRUB.height, 0, yaw=90):
            tubes(site, 4, 40, is_dead=is_dead)
    site.put(console, 103.6, -.6, "heartbeat", "alert", "helix", yaw=90)
    site.put(stool, 102, .4)
    for x in (92.6, 94.9):
        site.put(cabinet, x, 5.3)
    with site.at(0, 0, SCRUB.zs[1]):
        plate(site, 100, 4.72, "plate_tanks")
        caged_bulb(site, 97, 4.1, 16)
    with site.at(0, 0, SCRUB.zs[0], yaw=180), site.detail(6):
        site.box((-103, -94), (1.3, 1.9), (-1.2, 0), STEEL, skip="Z")
        site.box((-103.1, -93.9), (1.84, 1.98), (-1.3, -1.2), STEEL.tinted(1.3), skip="Z")
        for x in (-102.6, -98.5, -94.4):
            site.box((x - .08, x + .08), (0, 1.3), (-1, -.1), DARK, skip="yY")
        for x in (-101.6, -98.5, -95.4):
            site.slab(x - .9, x + .9, -1, -.2, 1.91, DARK)
            site.pipe([(x, 1.9, -.1), (x, 2.7, -.15), (x, 2.7, -.6), (x, 2.5, -.62)], .05, STEEL.tinted(1.4), 5)
            site.box((x - .98, x + .98), (2.84, 4.36), (-.15, 0), DARK, skip="Z")
            site.panel(x - .9, x + .9, 2.9, 4.3, -.16, sprite("window_broken" if x > -96 else "window_bare", GLASS_TAG).tinted(1))
        battery_lamp(site, -93, 3.6, 12)                        # a red one would belie the green over the open door
        battery_lamp(site, -104, 4.4, 14)
    with site.at(98.5, 0, SCRUB.zs[0] + .6):
        site.obstacle(9, 1.2, 3)
    site.put(scattered, 98, 1, 6, 3)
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
