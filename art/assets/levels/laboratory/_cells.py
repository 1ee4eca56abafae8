"""The cell block: fourteen cells behind glass along an aisle, and the walk above them from which they were watched."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pierced_wall, railing, stair_run, stairs
from kit.level.surfaces import BULB, GLASS_TAG, METAL_TAG, sprite
from kit.street.furniture import body_bag, stretcher
from kit.street.houses import Opening, empty

from assets.levels.laboratory._gear import bed, console, drip, files, free_server, scattered, server, stool, wheelchair, work_lamp
from assets.levels.laboratory._plan import CELLS, SCRUB, TO_CELLS
from assets.levels.laboratory._signs import NOTICES
from assets.levels.laboratory._things import (BULBS, DARK, ENAMEL, RED, STEEL, alarm, battery_lamp, cables, caged_bulb, chamber,
                                              duct, floods, hands, notice, pipes, plate, shards, tubes, weathered)
from assets.levels.laboratory._tiles import CERAMIC, CLADDING, COATED, TREAD

AISLE, WALK, SLAB = 5, 5.44, .6         # half its width; the upper walk's height and thickness
CELL, BACK = 7.0, 7.4                   # a cell's width, and how far its back wall lies behind the front
PANE = Opening(.6, 5.0, 0, 4.2, empty)  # as wide as a shop window, so that one fits that can be broken
SOUTH, NORTH = range(8), range(6)       # from the airlock; the last two in the north made room for the stairs
BROKEN = {("south", 1), ("south", 4), ("south", 6), ("north", 0), ("north", 3), ("north", 5)}


def frames(site):
    """The name and number of each cell, within its frame: its left corner on the aisle, as one faces it."""
    for side, numbers, yaw, z in (("south", SOUTH, 180, -AISLE), ("north", NORTH, 0, AISLE)):
        for number in numbers:
            x = CELLS.xs[0] + CELL * (number if side == "north" else number + 1)
            with site.at(x, 0, z, yaw=yaw), site.random_stream(side, number):
                yield side, number


def cell(site, side, number):
    is_broken, top, depth = (side, number) in BROKEN, WALK - SLAB, CELLS.zs[1] - AISLE
    with site.detail(8):
        pierced_wall(site, 0, CELL, 0, WALK, CLADDING, [PANE])
        site.box((PANE.x0, PANE.x1), (0, PANE.y1), (0, .3), DARK, skip="yzZ", inward=True)
        site.box((.12, CELL - .12), (2.6, top), (.3, BACK), CLADDING, skip="zyY", inward=True)
        site.box((.12, CELL - .12), (0, 2.6), (.3, BACK), CERAMIC, skip="zyY", inward=True)
        with site.at(CELL, 0, .3, yaw=180):                     # the front, seen from inside
            pierced_wall(site, .12, CELL - .12, 0, top, CERAMIC, [Opening(CELL - PANE.x1, CELL - PANE.x0, 0, PANE.y1, empty)])
    with site.detail(5):
        for x in (PANE.x0 - .2, PANE.x1):
            site.box((x, x + .2), (0, PANE.y1 + .2), (-.16, 0), STEEL, skip="yZ")
            for y in (.5, 2, 3.5):
                site.box((x - .05, x + .25), (y, y + .24), (-.24, -.1), DARK, skip="Z")
        site.box((PANE.x0, PANE.x1), (PANE.y1, PANE.y1 + .2), (-.16, 0), STEEL, skip="xXZ")
        site.box((0, CELL), (WALK - .5, WALK - .3), (-.05, 0), RED, skip="xXZ")
        site.box((PANE.x1 + .2, CELL), (0, 1.1), (-.07, 0), CERAMIC, skip="XyZ")
        site.box((5.3, 6.7), (1.2, 4.3), (-.11, 0), COATED, skip="Z")               # who is in there, and how to get him out
    with site.detail(9):
        site.panel(5.5, 6.5, 3.2, 4.2, -.12, sprite(f"cell_{number % 8 + 1}"))
        site.box((5.42, 5.86), (1.5, 2.2), (-.2, -.11), DARK, skip="Z", front=sprite("keypad", METAL_TAG))
        notice(site, 6.28, 2, NOTICES[(number * 3 + (side == "north") * 7) % len(NOTICES)], .74, 1)
    if number % 2 == (side == "north"):
        caged_bulb(site, 6, 4.62, 19, circuit=None if number % 8 == 1 else "mains")
    _light(site, number, top, is_broken)
    _furnish(site, number, is_broken)
    weathered(site, (4.6, CELL - .2), (.6, 4), 2)
    if is_broken:
        grime.on_wall(site, 5.2, 2.4, hands(site.rng), 1.1, 1.4, grime.BLOOD)
        grime.on_ground(site, 2.6, -1.8, grime.footprints(site.rng), 7, 1.7, (.46, .12, .10), yaw=site.rng.uniform(200, 340))
        shards(site, PANE.x0, PANE.x1, 0, PANE.y1)
        for x, width in ((0, .24), (CELL, .24)):
            with site.at(x, 0, depth / 2):
                site.obstacle(width, depth, top)
        with site.at((PANE.x1 + CELL) / 2, 0, .15):
            site.obstacle(CELL - PANE.x1, .4, top)
    else:
        with site.at(CELL / 2, 0, depth / 2):
            site.obstacle(CELL, depth, top)


def _light(site, number, top, is_broken):
    """In the ceiling: a bulb for those who still live there. Every third cell has turned red, and the broken ones are dark."""
    red = number % 3 == 2
    colour, power = ((1, .20, .14), 15) if red else (BULBS, 34)
    is_lit = red or not is_broken
    with site.circuit(None if red else "mains"), site.at(CELL / 2 - .6, top, 3.6), site.detail(5):
        site.box((-.9, .9), (-.14, 0), (-.34, .34), DARK, skip="Y")
        site.face([(-.8, -.15, .26), (-.8, -.15, -.26), (.8, -.15, -.26), (.8, -.15, .26)],
                  BULB.shining(1.5, colour) if is_lit else BULB.tinted(.3))
        if is_lit:
            site.lamp((0, -.9, 0), colour, power, at_dusk=1)


def _furnish(site, number, is_broken):
    with site.at(1.2, 0, 5.6, yaw=-90):
        bed(site, slept_in=number % 2 == 0)
    with site.at(5.9, 0, BACK - .05), site.detail(6):                  # basin and mirror
        site.skin([np.array([(x * wide, y, z * wide) for x, z in ((.5, 0), (.45, -.6), (-.45, -.6), (-.5, 0))])
                   for y, wide in ((1.2, .5), (1.7, 1.05), (1.8, 1.05), (1.78, .8), (1.5, .5))], ENAMEL)
        site.pipe([(0, 1.3, -.1), (0, .5, -.1), (0, .5, 0)], .06, STEEL, 5)
        site.pipe([(0, 2.1, 0), (0, 2.1, -.3), (0, 2, -.32)], .04, STEEL, 4)
        site.box((-.56, .56), (2.5, 3.6), (-.08, 0), STEEL, skip="Z",
                 front=sprite("window_broken" if number % 2 else "window_bare", GLASS_TAG))
    with site.at(4.1, 0, BACK - .4), site.detail(5):                   # and the rest
        site.lathe([(.2, 0), (.22, .5), (.4, .92), (.14, .7)], ENAMEL.tinted(.8), 7)
    if number % 4 == 1:
        with site.at(4.2, 0, 5.4):
            drip(site)
    if number % 4 == 3 and not is_broken:
        with site.at(3.6, 0, 5, yaw=150):
            wheelchair(site)
    if not is_broken and number % 2:
        with site.at(4, 0, 4.2, yaw=site.rng.uniform(20, 160)):
            body_bag(site)
    with site.at(3.4, 0, 3):
        scattered(site, 3, 2)
    with site.at(z=BACK):
        grime.on_wall(site, 3.4, 2.4, grime.splash(site.rng), 4, 3.4, grime.BLOOD)
        for x in (2.6, 4.9):
            grime.on_wall(site, x, 2.9, hands(site.rng), 1, 1.3, grime.BLOOD)
        if number % 3 == 1:
            words = ("LET US SING", "I AM NOT 4", "MOTHER IS AWAKE", "NINE", "COUNT AGAIN")[number % 5]
            grime.on_wall(site, 3.2, 3.9, grime.writing(words), 4.6, .9, grime.BLOOD)
    if number % 3 == 0:                                         # somebody counted the days
        with site.at(z=BACK):
            for day in range(9):
                grime.on_wall(site, 4.4 + day * .2, 3.2, grime.worn_stripe(site.rng), .7, .07, (2.4, 2.4, 2.3), roll=90)
    grime.on_ground(site, 2.8, -.6, grime.smear(site.rng), 5, 1.2, grime.BLOOD, yaw=site.rng.uniform(60, 120))


def walks(site):
    """The roofs of the cells. One can walk on the northern one."""
    end, edge = CELLS.xs[0] + CELL * len(NORTH), AISLE
    with site.detail(7):
        gallery(site, CELLS.xs[0], end, edge + .04, CELLS.zs[1], WALK, TREAD, SLAB)
        site.box(CELLS.xs, (WALK - SLAB, WALK), (CELLS.zs[0], -AISLE - .04), TREAD.tinted(.9), skip="xXz")
    foot = end + stair_run(WALK)
    with site.at(foot, 0, edge + 2.4, yaw=-90):
        stairs(site, 4, WALK, TREAD)
    railing(site, [(CELLS.xs[0], WALK, edge + .1), (end, WALK, edge + .1)], STEEL)
    railing(site, [(end - .1, WALK, edge + 4.6), (end - .1, WALK, CELLS.zs[1])], STEEL)
    railing(site, [(CELLS.xs[0], WALK, -edge - .1), (CELLS.xs[1], WALK, -edge - .1)], STEEL)
    with site.at(y=WALK):
        for x, names in ((43, ("helix", "heartbeat")), (57.5, ("heartbeat", "alert", "helix")), (70, ("heartbeat", "helix"))):
            site.put(console, x, CELLS.zs[1] - 1.2, *names)
            site.put(stool, x + .4, CELLS.zs[1] - 3)
        for x in (49, 50.8, 63, 64.8):
            site.put(server, x, CELLS.zs[1] - .85)
        for z in (8.7, 10.4, 12.1):                             # the corner behind them is seen from nowhere on the walk
            site.put(free_server, 40, z, yaw=-90)
        site.put(files, 66.8, CELLS.zs[1] - .9)
        with site.at(z=CELLS.zs[1]):
            for x in (46, 55.6, 67.4, 73.6):
                caged_bulb(site, x, 3.2, 90, circuit=None if x == 67.4 else "mains")
            for x in (53.6, 61, 70):
                battery_lamp(site, x, 3.6, 22)
        for x in (45, 60, 71):
            site.put(scattered, x, 8.6, 6, 3)


def below_the_stairs(site):
    """Where stretchers wait for the next."""
    site.put(stretcher, 79, 11.4, yaw=4)
    site.put(stretcher, 83.6, 11.7, yaw=-7)
    site.put(wheelchair, 88.6, 11.9, yaw=24)
    with site.at(0, 0, CELLS.zs[1]):
        plate(site, 87.4, 3.4, "plate_quarantine", 2.6, 1.06)
        alarm(site, 81, 3.8, 30)
        caged_bulb(site, 85.4, 3.9, 34)


def aisle(site):
    for x in np.arange(38, 90, 8):
        with site.at(x, CELLS.height, 0):
            tubes(site, 4.6, 210, drop=.9, is_dead=x in (46, 62, 78))
    with site.at(y=CELLS.height - .6):
        floods(site, [(x, 2) for x in (41, 55, 69, 83)], 70)
    with site.at(CELLS.xs[0], 9.3, -7):
        duct(site, CELLS.width, 1.5)
    for x in (44, 58, 72, 86):                                  # to the cells below
        with site.at(x, 0, -7), site.detail(3):
            site.box((-.45, .45), (WALK, 8.6), (-.45, .45), COATED, skip="yY")
            site.box((-.55, .55), (WALK, WALK + .24), (-.55, .55), STEEL, skip="y")
    pipes(site, [(CELLS.xs[0], 8.6, CELLS.zs[0] + .3), (CELLS.xs[1], 8.6, CELLS.zs[0] + .3)], (.24, .16, .16), spread=.6)
    pipes(site, [(CELLS.xs[0], 9.8, CELLS.zs[1] - .3), (CELLS.xs[1], 9.8, CELLS.zs[1] - .3)], (.24, .16, .16), spread=.6)
    for x, length in ((54.4, 4.6), (66, 2.2), (77, 3.4)):
        with site.at(x, CELLS.height, 1.2):
            cables(site, length)
    for x in np.arange(41, 90, 7):
        with site.detail(4):
            site.box((x - .2, x + .2), (CELLS.height - .6, CELLS.height), CELLS.zs, STEEL.tinted(.8), skip="YzZ")
    for yaw, x in ((-90, CELLS.xs[0]), (90, CELLS.xs[1])):
        with site.at(x, 0, 0, yaw=yaw):
            alarm(site, 0, 6.9, 36)
            for side in (-7.5, 7.5):
                alarm(site, side, 7.6, 18)
            for side in (-3.4, 3.4):
                caged_bulb(site, side, 4.1, 90)
                battery_lamp(site, side, 5.6, 40)
            plate(site, 0, 5.14, "plate_scrub" if yaw > 0 else "plate_airlock", 3.4, .8)
            site.panel(-.95, .95, 7.9, 9.9, -.05, sprite("nine")) if yaw > 0 else None
    for number, x in enumerate((44.6, 58.6, 72.6)):             # across the aisle, from wall to wall
        name = ("plate_observed", "plate_cells", "plate_days")[number]
        with site.at(x, 0, -AISLE + .2, yaw=-90), site.detail(9):
            site.box((3, 6.6), (6.7, 7.5 if number < 2 else 8.2), (-.08, .08), DARK, skip="", front=sprite(name, METAL_TAG))
            with site.at(4.8, yaw=180):
                site.panel(-1.8, 1.8, 6.7, 7.5 if number < 2 else 8.2, -.09, sprite(name, METAL_TAG))
            for along in (3.4, 6.2):
                site.pipe([(along, 7.4, 0), (along, CELLS.height - .6, 0)], .035, STEEL, 3)


def left_behind(site):
    site.put(stretcher, 52, 2.8, yaw=14)
    site.put(stretcher, 70.5, 2.7, yaw=166)
    site.put(body_bag, 44.5, -3.6, yaw=6)
    site.put(body_bag, 74, 3.4, yaw=-12)
    with site.at(60, .62, 3.6, yaw=30, pitch=84):               # a chair that nobody set up again
        stool(site)
    for x, z, yaw in ((42, -4.2, 120), (67.4, 4.2, 230), (80.6, 4.3, 300)):
        with site.at(x, 0, z, yaw=yaw):
            wheelchair(site)
    for x, z, yaw, power in ((54, 4.3, 120, 170), (77, -4.3, 300, 170)):
        with site.at(x, 0, z, yaw=yaw):
            work_lamp(site, power)
    with site.at(63, 0, -4.2):
        files(site, 3)
    for x in np.arange(38, 88, 5):
        site.put(scattered, x, site.rng.uniform(-3, 3), 4, 4)
    for x, z, size in ((40, 2, 4), (56, -1, 6), (70, 1.6, 5), (85, -2, 5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((47, 0, 13, 3), (63, 1.4, 14, -5), (79, 0, 11, 9)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 1.7, grime.BLOOD, yaw=yaw)


def build(site):
    chamber(site, CELLS, [CELLS.doorway("x", TO_CELLS.z), CELLS.doorway("X", SCRUB.z)])
    for name in frames(site):
        cell(site, *name)
    for part in (walks, below_the_stairs, aisle, left_behind):
        with site.random_stream(part.__name__):
            part(site)
