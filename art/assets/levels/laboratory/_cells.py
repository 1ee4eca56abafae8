"""The cell block: fourteen cells behind glass along an aisle, and the walk above them from which they were watched."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pierced_wall, railing, stair_run, stairs
from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, METAL_TAG, PANELS, sprite
from kit.street.furniture import body_bag, stretcher
from kit.street.houses import Opening, empty

from assets.levels.laboratory._plan import CELLS, SCRUB, TO_CELLS
from assets.levels.laboratory._things import (CEILING, DARK, ENAMEL, RED, STEEL, TUBE, alarm, bed, cables, chamber, console,
                                              drip, duct, pipes, server, shards, stool, tubes)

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
        pierced_wall(site, 0, CELL, 0, WALK, PANELS, [PANE])
        site.box((PANE.x0, PANE.x1), (0, PANE.y1), (0, .3), DARK, skip="yzZ", inward=True)
        site.box((.12, CELL - .12), (0, top), (.3, BACK), PANELS.tinted(.9), skip="zyY", inward=True)
        with site.at(CELL, 0, .3, yaw=180):                     # the front, seen from inside
            pierced_wall(site, .12, CELL - .12, 0, top, PANELS, [Opening(CELL - PANE.x1, CELL - PANE.x0, 0, PANE.y1, empty)])
    with site.detail(4):
        for x in (PANE.x0 - .2, PANE.x1):
            site.box((x, x + .2), (0, PANE.y1 + .2), (-.14, 0), STEEL, skip="yZ")
        site.box((PANE.x0, PANE.x1), (PANE.y1, PANE.y1 + .2), (-.14, 0), STEEL, skip="xXZ")
        site.box((0, CELL), (WALK - .5, WALK - .24), (-.06, 0), RED, skip="xXZ")
        site.box((PANE.x1 + .2, CELL), (0, .36), (-.09, 0), DARK, skip="XyZ")
    site.panel(5.5, 6.5, 2.9, 3.9, -.04, sprite(f"cell_{number % 8 + 1}"))
    site.panel(5.8, 6.2, 1.7, 2.3, -.04, sprite("keypad", METAL_TAG))
    _light(site, number, top)
    _furnish(site, number, is_broken)
    if is_broken:
        shards(site, PANE.x0, PANE.x1, 0, PANE.y1)
        for x, width in ((0, .24), (CELL, .24)):
            with site.at(x, 0, depth / 2):
                site.obstacle(width, depth, top)
        with site.at((PANE.x1 + CELL) / 2, 0, .15):
            site.obstacle(CELL - PANE.x1, .4, top)
    else:
        with site.at(CELL / 2, 0, depth / 2):
            site.obstacle(CELL, depth, top)


def _light(site, number, top):
    """In the ceiling; every third has turned red."""
    red = number % 3 == 2
    colour = (1, .16, .12) if red else TUBE
    with site.circuit(None if red else "mains"), site.at(CELL / 2, top, 4):
        site.face([(-1.3, -.03, .5), (-1.3, -.03, -.5), (1.3, -.03, -.5), (1.3, -.03, .5)], BULB.shining(2.6, colour))
        site.lamp((0, -.6, 0), colour, 16 if red else 13, at_dusk=1)


def _furnish(site, number, is_broken):
    with site.at(1.2, 0, 5.6, yaw=-90):
        bed(site, slept_in=number % 2 == 0)
    with site.at(5.9, 0, BACK - .75), site.detail(4):                  # basin and mirror
        site.box((-.5, .5), (1.5, 1.8), (-.1, .7), ENAMEL)
        site.panel(-.5, .5, 2.5, 3.5, .74, sprite("window_bare", GLASS_TAG).tinted(1.1))
    if number % 4 == 1:
        with site.at(4.2, 0, 6.4):
            drip(site)
    if not is_broken and number % 2:
        with site.at(4, 0, 4.2, yaw=site.rng.uniform(20, 160)):
            body_bag(site)
    with site.at(z=BACK):
        grime.on_wall(site, 3.4, 2.4, grime.splash(site.rng), 4, 3.4, grime.BLOOD)
    if number % 3 == 0:                                         # somebody counted the days
        with site.at(z=BACK):
            for day in range(9):
                grime.on_wall(site, 4.4 + day * .2, 2.8, grime.worn_stripe(site.rng), .7, .07, (.2, .2, .22), roll=90)
    grime.on_ground(site, 2.8, -.6, grime.smear(site.rng), 5, 1.2, grime.BLOOD, yaw=site.rng.uniform(60, 120))


def walks(site):
    """The roofs of the cells. One can walk on the northern one."""
    end, edge = CELLS.xs[0] + CELL * len(NORTH), AISLE
    with site.detail(7):
        gallery(site, CELLS.xs[0], end, edge + .04, CELLS.zs[1], WALK, ENAMEL.tinted(.62, .66, .7), SLAB)
        site.box(CELLS.xs, (WALK - SLAB, WALK), (CELLS.zs[0], -AISLE - .04), ENAMEL.tinted(.5, .53, .57), skip="xXz")
    foot = end + stair_run(WALK)
    with site.at(foot, 0, edge + 2.4, yaw=-90):
        stairs(site, 4, WALK, STEEL.tinted(.95))
    railing(site, [(CELLS.xs[0], WALK, edge + .1), (end, WALK, edge + .1)], STEEL)
    railing(site, [(end - .1, WALK, edge + 4.6), (end - .1, WALK, CELLS.zs[1])], STEEL)
    railing(site, [(CELLS.xs[0], WALK, -edge - .1), (CELLS.xs[1], WALK, -edge - .1)], STEEL)
    with site.at(y=WALK):
        for x, names in ((43, ("helix", "heartbeat")), (57.5, ("heartbeat", "alert", "helix")), (70, ("heartbeat", "helix"))):
            site.put(console, x, CELLS.zs[1] - 1.2, *names)
            site.put(stool, x + .4, CELLS.zs[1] - 3)
        for x in (49, 50.8, 63, 64.8):
            site.put(server, x, CELLS.zs[1] - .85)


def below_the_stairs(site):
    """Where stretchers wait for the next."""
    site.put(stretcher, 79, 11.4, yaw=4)
    site.put(stretcher, 83.6, 11.7, yaw=-7)
    with site.at(0, 0, CELLS.zs[1]):
        site.panel(86.6, 88.4, 1.6, 3.4, -.04, sprite("biohazard", METAL_TAG))
        alarm(site, 81, 3.8, 36)


def aisle(site):
    for x in np.arange(38, 90, 8):
        with site.at(x, CELLS.height, 0):
            tubes(site, 4.6, 110, drop=.9, is_dead=x in (54, 78))
    with site.at(CELLS.xs[0], 9.3, -7):
        duct(site, CELLS.width, 1.5)
    for x in (44, 58, 72, 86):                                  # to the cells below
        with site.at(x, 0, -7), site.detail(3):
            site.box((-.45, .45), (WALK, 8.6), (-.45, .45), STEEL.tinted(.85), skip="yY")
    pipes(site, [(CELLS.xs[0], 8.6, CELLS.zs[0] + .3), (CELLS.xs[1], 8.6, CELLS.zs[0] + .3)], (.24, .16, .16), spread=.6)
    pipes(site, [(CELLS.xs[0], 9.8, CELLS.zs[1] - .3), (CELLS.xs[1], 9.8, CELLS.zs[1] - .3)], (.24, .16, .16), spread=.6)
    for x, length in ((54.4, 4.6), (66, 2.2), (77, 3.4)):
        with site.at(x, CELLS.height, 1.2):
            cables(site, length)
    for x in np.arange(41, 90, 7):
        with site.detail(4):
            site.box((x - .2, x + .2), (CELLS.height - .6, CELLS.height), CELLS.zs, CEILING.tinted(.8), skip="YzZ")
    for yaw, x in ((-90, CELLS.xs[0]), (90, CELLS.xs[1])):
        with site.at(x, 0, 0, yaw=yaw):
            alarm(site, 0, 6.9, 50)
            for side in (-7.5, 7.5):
                alarm(site, side, 7.6, 22)
            site.panel(-.95, .95, 7.9, 9.9, -.05, sprite("nine")) if yaw > 0 else None


def left_behind(site):
    site.put(stretcher, 52, 2.8, yaw=14)
    site.put(stretcher, 70.5, 2.7, yaw=166)
    site.put(body_bag, 44.5, -3.6, yaw=6)
    site.put(body_bag, 74, 3.4, yaw=-12)
    with site.at(60, .55, 3.4, yaw=30, pitch=88):               # a chair that nobody set up again
        site.box((-.5, .5), (0, .1), (-.5, .5), RED, skip="")
        site.box((-.5, .5), (.1, 1.1), (.4, .5), RED, skip="y")
    for _ in range(26):
        x, z = site.rng.uniform(36, 88), site.rng.uniform(-4.4, 4.4)
        with site.at(x, .03, z, yaw=site.rng.random() * 360), site.detail(3, solid=False):
            site.slab(-.24, .24, -.34, .34, 0, CLOTH.tinted(site.rng.uniform(.8, 1.1)))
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
