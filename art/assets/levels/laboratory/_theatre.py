"""The operating theatre: tables under great lamps, between stands from which students used to watch."""
import numpy as np

from kit.level import grime
from kit.level.rooms import Hall
from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, METAL_TAG, sprite
from kit.street.furniture import body_bag, stretcher

from assets.levels.laboratory._gear import (blood_bank, cabinet, drip, files, folding_screen, scattered, stool, trolley,
                                            wheelchair, work_lamp)
from assets.levels.laboratory._plan import LOWER, THEATRE, TO_PLANT, TO_THEATRE
from assets.levels.laboratory._things import (BULBS, DARK, ENAMEL, RED, STEEL, alarm, battery_lamp, caged_bulb, chamber, duct,
                                              floods, notice, plate, tubes)
from assets.levels.laboratory._tiles import CERAMIC, COATED

STAND, ROWS, ROW = 6, 3, 2              # how far the stands reach into the hall, and the depth of a row
WARDS = 55, 71                          # the middles of the passages below the stands, through which patients come
WARD_DEPTH, GAP = 5, 2.6                # half the width of such a passage, with its walls
TABLES = (57, 32.4), (57, 45.6), (69, 45.6)
LAMPS = (57, 33, 20), (57, 45, -16), (69, 39, 8)
COLD = (.92, .97, 1)


def stands(site):
    """On both long sides, cut by two passages each. In the frame of a side z leads up the rows."""
    ends = [THEATRE.xs[0], *(x + side * GAP for x in WARDS for side in (-1, 1)), THEATRE.xs[1]]
    for yaw, z in ((0, THEATRE.zs[1]), (180, THEATRE.zs[0])):
        with site.at(THEATRE.x, 0, z, yaw=yaw), site.at(z=-STAND):
            order = 1 if yaw == 0 else -1
            for index in range(0, len(ends), 2):
                with site.random_stream("stand", yaw, index):
                    _stand(site, *sorted((end - THEATRE.x) * order for end in ends[index:index + 2]))
            for x in WARDS:
                with site.at((x - THEATRE.x) * order):
                    _lintel(site)


def _stand(site, x0, x1):
    with site.detail(6):
        site.box((x0, x1), (0, 1.9), (-.2, 0), CERAMIC, skip="yYZ")
        site.box((x0, x1), (1.9, 2.1), (-.3, .1), STEEL, skip="y")
        site.box((x0, x1), (0, .3), (-.28, -.2), DARK, skip="xXyZ")
        for row in range(ROWS):
            y, z = 1 + row * .95, row * ROW
            site.slab(x0, x1, z, z + ROW, y, STEEL.tinted(.6))
            site.panel(x0, x1, y - .95, y, z, STEEL.tinted(.5))
            count = max(1, round((x1 - x0) / 2.6))
            for left in np.linspace(x0, x1, count + 1)[:-1]:
                width = (x1 - x0) / count
                if site.chance(.86):
                    folded = site.chance(.3)
                    with site.at(0, y + .62, z + 1.5, pitch=-78 if folded else 0):
                        site.box((left + .15, left + width - .15), (0, .14), (-.75, 0), RED, skip="")
                    site.box((left + .15, left + width - .15), (y + .78, y + 1.6), (z + 1.5, z + 1.62), RED.tinted(.9), skip="y")
                    for x in (left + .1, left + width - .18) if row == 0 else ():
                        site.box((x, x + .08), (y, y + 1.1), (z + .9, z + 1.58), DARK, skip="yZ")
        for x, order in ((x0, 1), (x1, -1)):
            for row in range(ROWS):
                near, far, top = row * ROW, (row + 1) * ROW, 1.9 + row * .95
                site.face([(x, 0, near), (x, top, near), (x, top, far), (x, 0, far)][::-order], CERAMIC)
            site.pipe([(x, 1.9, 0), (x, 1.9 + (ROWS - 1) * .95, STAND)], .07, STEEL, 4)
    with site.at((x0 + x1) / 2, 0, STAND / 2 - .1):
        site.obstacle(x1 - x0, STAND + .2, 6)


def _lintel(site):
    """Over a passage, with a lamp that calls the next one in."""
    with site.detail(5):
        site.box((-GAP, GAP), (4.7, 5.5), (STAND - 1, STAND), COATED, skip="Z")
        site.box((-GAP, GAP), (4.85, 5.2), (STAND - 1.04, STAND - 1), sprite("stripes_red", METAL_TAG), skip="xXyYZ")
    with site.at(z=STAND - 1):
        alarm(site, 0, 6, 30)


def ward(site, x, wall):
    """A small dark room behind a stand."""
    low = THEATRE.zs[0] - 1 - WARD_DEPTH if wall == "z" else THEATRE.zs[1] + 1
    hall = Hall((x - 2.6, x + 2.6), (low, low + WARD_DEPTH), 5, LOWER)
    chamber(site, hall, [hall.doorway("Z" if wall == "z" else "z", x)])
    with hall.frame(site):
        site.lamp((0, 4.2, 0), (1, .2, .14), 12, at_dusk=1)
        grime.on_ground(site, 0, 0, grime.smear(site.rng), 7, 2, grime.BLOOD, yaw=90)
        with site.at(0, 4.9, 0):
            site.face([(-.8, 0, .3), (-.8, 0, -.3), (.8, 0, -.3), (.8, 0, .3)], BULB.shining(2, (1, .16, .1)))


def great_lamp(site, aside, is_lit):
    """On its arm; seven bulbs in a dish. Only one of them still burns."""
    bulb = BULB.shining(2.6, COLD) if is_lit else BULB.tinted(.26, .28, .3)
    with site.detail(5, solid=False):
        site.pipe([(0, 0, 0), (0, -2.2, 0), (1.5, -3, 0), (0, -4.6, 0)], .13, ENAMEL, 6)
        for joint in ((0, -2.2, 0), (1.5, -3, 0)):
            with site.at(*joint, pitch=90), site.at(y=-.3):
                site.lathe([(.2, 0), (.24, .1), (.24, .5), (.2, .6)], DARK, 7, lid=STEEL)
        site.lathe([(.7, -.2), (.7, 0)], STEEL, 10)
        with site.at(0, -4.6, 0, roll=aside):
            site.lathe([(1.9, -.62), (2.04, -.5), (2, -.3), (1.4, -.05), (.5, .1), (.3, .3)], COATED, 18)
            rim = [(np.sin(turn) * 1.86, -.6, np.cos(turn) * 1.86) for turn in np.arange(0, 2 * np.pi, np.pi / 8)]
            site.face(rim[::-1], STEEL)
            for side in (-1, 1):
                handle = (1.9, -.4, .4), (2.4, -.5, .3), (2.4, -.5, -.3), (1.9, -.4, -.4)
                site.pipe(np.multiply(handle, (side, 1, 1)), .05, DARK, 4)
            for turn in [None, *range(0, 360, 60)]:
                x, z = (0, 0) if turn is None else (np.sin(np.radians(turn)) * 1.18, np.cos(np.radians(turn)) * 1.18)
                for radius, y, surface in ((.52, -.63, DARK), (.43, -.66, bulb)):
                    disc = [(x + np.sin(a) * radius, y, z + np.cos(a) * radius) for a in np.arange(0, 2 * np.pi, np.pi / 4)]
                    site.face(disc[::-1], surface)
            if is_lit:
                site.lamp((0, -1, 0), COLD, 420, aim=(0, -1, 0), cone=56, at_dusk=1)
                site.lamp((0, -1.6, 0), COLD, 26, at_dusk=1)


def table(site):
    """With its straps open."""
    with site.detail(5):
        site.lathe([(1, 0), (.96, .1), (.5, .2), (.4, .3), (.34, .8), (.42, .84), (.42, 1.1), (.3, 1.14), (.3, 1.3)], STEEL, 12)
        site.box((-2, 2), (1.3, 1.5), (-.75, .75), COATED)
        for z in (-.84, .78):
            site.box((-1.8, 1.8), (1.36, 1.42), (z, z + .06), STEEL.tinted(1.3))
        site.pipe([(1.2, 1.2, -.6), (1.5, 1, -1.1), (1.5, .95, -1.3)], .05, DARK, 4)
        site.box((-1.9, 1), (1.5, 1.72), (-.68, .68), CLOTH.tinted(.34, .48, .46), skip="y")
        with site.at(1, 1.5, 0, roll=18):
            site.box((0, 1), (0, .2), (-.5, .5), CLOTH.tinted(.34, .48, .46), skip="")
        for x in (-1.3, -.3, .6):
            for z in (-.8, .72):
                site.box((x - .07, x + .07), (.9, 1.74), (z, z + .07), DARK)
    with site.at(-.3, 1.75, 0, pitch=90):
        site.decal(grime.splash(site.rng), 3, 1.6, grime.BLOOD, depth=.3)
    grime.on_ground(site, 0, 0, grime.splash(site.rng), 8, 7, grime.BLOOD)
    site.obstacle(4, 1.6, 2)


def operations(site):
    for x, z in TABLES:
        site.put(table, x, z, yaw=site.rng.normal() * 3)
        site.put(trolley, x + 1.4, z + (1.9 if z > THEATRE.z else -1.9))
        site.put(drip, x - 2.4, z + .8)
    site.put(stretcher, 79, 47.6, yaw=-20)
    site.put(stretcher, 47, 30.6, yaw=12)
    site.put(stool, 60.2, 33.6)
    site.put(body_bag, 74.6, 30.4, yaw=16)
    site.put(body_bag, 78.4, 29.4, yaw=-8)
    site.put(body_bag, 49, 48.6, yaw=80)
    for x, z, yaw in ((60.4, 49.9, 10), (49.6, 28.4, 176), (75.6, 49.8, -6), (63.6, 28.3, 184)):    # along the stands
        site.put(folding_screen, x, z, yaw=yaw)
    for x, z, yaw in ((84.2, 49, 40), (65.2, 50, 200), (44.6, 28.6, 130)):
        site.put(wheelchair, x, z, yaw=yaw)
    for x, z, yaw, power in ((84.4, 28.8, 320, 260), (42, 49.6, 140, 260), (67.4, 28.2, 30, 130)):
        site.put(work_lamp, x, z, power, yaw=yaw)
    site.put(files, 81.6, 28.4)
    for x, z in ((50, 36), (60, 41), (69, 37), (79, 40)):
        site.put(scattered, x, z, 5, 4)
    for (x, z, aside), is_lit in zip(LAMPS, (True, False, False)):
        with site.at(x, THEATRE.height, z):
            great_lamp(site, aside, is_lit)


def west_wall(site):
    """Behind him: light boxes, jars, and the way to the plant."""
    with site.at(THEATRE.xs[0], 0, THEATRE.z, yaw=-90):
        for x, films in ((-10.4, ("ribs", "skull")), (-5, ("skull", "ribs")), (5, ("ribs", "ribs")), (10.4, ("skull", "ribs"))):
            for row, name in enumerate(films):
                y, is_lit = 5.3 + row * 2.4, (x + row) % 3 > .5
                with site.detail(6), site.circuit("mains"):
                    site.box((x - 1.7, x + 1.7), (y - .1, y + 2.2), (-.2, 0), STEEL, skip="Z")
                    film = sprite(name, GLASS_TAG)
                    site.panel(x - 1.6, x + 1.6, y, y + 2.1, -.22, film.shining(.85, (.8, .95, 1)) if is_lit else film.tinted(.4))
            with site.circuit("mains"):
                site.lamp((x, 5.6, -2), (.7, .9, 1), 40, at_dusk=1)
        for x in (-11.4, -9, -5.4, 5.4, 9, 11.4):
            with site.at(x, 0, -.6):
                blood_bank(site) if x == 9 else cabinet(site)
        site.panel(-1.3, 1.3, 5.5, 8.4, -.08, sprite("nine"))
        plate(site, 0, 4.9, "plate_plant")
        for x in (-3.3, 3.3):
            caged_bulb(site, x, 4, 130, circuit=None if x > 0 else "mains")
        battery_lamp(site, -7.6, 4.5, 50)
    with site.at(THEATRE.xs[1], 0, THEATRE.z, yaw=90):
        alarm(site, 0, 6.4, 30)
        plate(site, 0, 5, "plate_silence", 3, .84, light=BULBS)
        for x in (-8, 8):
            site.box((x - 3.2, x + 3.2), (5.3, 8.6), (-.16, 0), DARK, skip="Z")     # they watched from there, too
            with site.circuit("mains"):
                site.panel(x - 3, x + 3, 5.5, 8.4, -.18, sprite("observers", GLASS_TAG).shining(.8, (1, .80, .54)))
                site.lamp((x, 6.4, -2.6), BULBS, 90, at_dusk=1)
            for edge in (-3.2, -1.05, .95, 3.1):
                site.box((x + edge, x + edge + .1), (5.3, 8.6), (-.3, -.16), STEEL, skip="Z")
            alarm(site, x, 3.8, 14)
        battery_lamp(site, 3.6, 5.6, 60)
        for x, name in ((-4.2, "theatre_list"), (-5.3, "warning_biological"), (4.4, "consent")):
            notice(site, x, 2.7, name)


def overhead(site):
    for x in (44, 50, 63, 80):
        for z in (25, 53):
            with site.at(x, THEATRE.height, z):
                tubes(site, 5, 110, drop=.6, is_dead=(x in (44, 63)) == (z > 39))
    for x in (44.6, 51, 63, 75, 81.4):
        with site.detail(3):
            site.box((x - .3, x + .3), (THEATRE.height - .9, THEATRE.height), THEATRE.zs, STEEL.tinted(.8), skip="YzZ")
    with site.at(y=THEATRE.height - .9):
        floods(site, [(x, z) for x in (51, 75) for z in (32, 46)], 100)
    for z in (THEATRE.zs[0] + 1.4, THEATRE.zs[1] - 1.4):
        with site.at(THEATRE.xs[0], THEATRE.height - 2, z):
            duct(site, THEATRE.width, 1.6)


def floor(site):
    """A ring that the students were to keep out of, drains, and what ran into them."""
    with site.detail(5):
        for x in (51, 63, 75):
            for z in np.arange(29, 49, 2):
                site.slab(x - .4, x + .4, z, z + 1.7, .02, sprite("vent", METAL_TAG).tinted(.8))
    for x, z, size in ((63, 39, 7), (52, 38, 5), (76, 41, 5), (82, 36, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((48, 39, 15, 4), (66, 35, 14, -18), (74, 43, 12, 24)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 2, grime.BLOOD, yaw=yaw)


def build(site):
    doorways = [THEATRE.doorway("X", TO_THEATRE.z), THEATRE.doorway("x", TO_PLANT.z)]
    chamber(site, THEATRE, doorways + [THEATRE.doorway(wall, x) for wall in "zZ" for x in WARDS])
    for x in WARDS:
        for wall in "zZ":
            with site.random_stream("ward", x, wall):
                ward(site, x, wall)
    with site.at(y=LOWER):
        for part in (stands, operations, west_wall, overhead, floor):
            with site.random_stream(part.__name__):
                part(site)
