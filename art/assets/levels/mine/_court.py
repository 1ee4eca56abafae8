"""The court of the headframe, with the winding house and what the shift left behind."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import BRICK, BULB, CONCRETE, CORRUGATED, IRON, NEON_RED, sprite
from kit.map.houses import gable
from kit.street.army import container, generator
from kit.street.fittings import bar, ladder, washing, water_tank
from kit.street.furniture import bench, body_bag, fire_drum, pallet, sandbags
from kit.street.houses import Opening, boarded, pane

from assets.levels.mine._gear import (barrel, barrels, barrow, board, bottles, boxes, helmets, keg, lamp_post, logs, reel,
                                      table, tools, tyre)
from assets.levels.mine._ground import TERRACE
from assets.levels.mine._signs import pinned, plate, post
from assets.levels.mine._things import (MERCURY, ORE, RUST, SHEET, STEEL, TIMBER, boulder, brick_wall, flood_mast, heap, hood,
                                        lattice, portal, shack, square, store, tub, tub_track)

TOWER, DECK = (-89, 29), 27             # where the headframe stands, and how high its wheels' deck is
WHEEL, WHEEL_GAP = 3.1, 1.5             # their radius, and how far each is off the middle
HOUSE = (-111, 29)
FRAME = STEEL.tinted(.92, .84, .80)
WALL = BRICK.tinted(.66, .64, .64)


def headframe(site):
    """Over the shaft, with its stays towards -x. Life has its wheels."""
    with site.detail(4):
        lattice(site, square(4.2, 0), square(2.8, DECK), 6, FRAME, .42)
        for z in (-2.4, 2.4):
            site.pipe([(-2.4, DECK - .4, z), (-15, -.2, z * 1.5)], .4, FRAME, 6)
            for part in (.3, .62):
                foot, head = np.array((-15, -.2, z * 1.5)), np.array((-2.4, DECK - .4, z))
                middle, way = foot + (head - foot) * (1 - part), (head - foot) / 70
                site.pipe([middle - way, middle + way], .52, STEEL, 6)
            with site.at(-15, 0, z * 1.5):
                site.block(1.8, .8, 1.8, CONCRETE.tinted(.7))
                site.obstacle(1.6, 1.6, 4)
        for part in (.25, .5, .75):
            x, y, z = -2.4 - 12.6 * part, DECK * (1 - part), 2.4 + 1.2 * part
            bar(site, (x, y, -z), (x, y, z), .2, FRAME)
            bar(site, (x, y, 0), (-3.2 - part, y, 0), .16, FRAME)
    site.box((-4.4, 4.4), (DECK, DECK + .3), (-4, 4), STEEL)
    railing(site, [(-4.3, DECK + .3, -3.9), (4.3, DECK + .3, -3.9), (4.3, DECK + .3, 3.9), (-4.3, DECK + .3, 3.9)], RUST)
    for z in (-3, 0, 3):
        for x in (-1.6, 1.6):
            bar(site, (x, DECK + .3, z), (0, DECK + 4.2, z), .2, RUST)
    with site.at(y=DECK + 8):
        gable(site, 9, 8, 1.8, SHEET.tinted(.8), SHEET, .6)
    for x in (-4.2, 4.2):
        for z in (-3.6, 3.6):
            bar(site, (x, DECK, z), (x, DECK + 8, z), .15, RUST)
    with site.at(0, DECK + 10.2, 0):
        site.lathe([(.05, 0), (.3, .1), (.3, .5), (.05, .7)], BULB.shining(5, NEON_RED), 8)
    with site.detail(1, solid=False):
        for z in (-WHEEL_GAP, WHEEL_GAP):
            bar(site, (WHEEL, 3.6, z), (WHEEL, DECK + 4.2, z), .05)
            bar(site, (-1, DECK + 4.2 + WHEEL, z), (HOUSE[0] - TOWER[0] + 1, 3.4, z * .6), .05)
    ladder(site, (4.5, 0, 0), (3.2, DECK, 0), (0, 0, .4))
    collar(site)


def collar(site):
    """Of the shaft: a pit behind a fence, and the cage that never went down again."""
    site.box((-3.4, 3.4), (0, 1), (-3.4, 3.4), CONCRETE.tinted(.62), skip="y")
    site.slab(-2.9, 2.9, -2.9, 2.9, 1.02, IRON.tinted(.12))
    railing(site, [(-3.3, 1, -3.3), (3.3, 1, -3.3), (3.3, 1, 3.3), (-3.3, 1, 3.3), (-3.3, 1, -3.3)], RUST)
    with site.at(1.2, 1.05, 0), site.detail(6):
        for y in (0, 4.4):
            site.box((-1.5, 1.5), (y, y + .2), (-2, 2), RUST, skip="")
        for x in (-1.5, 1.5):
            for z in np.linspace(-2, 2, 6):
                bar(site, (x, .1, z), (x, 4.4, z), .07, RUST)
        site.box((-.5, .5), (4.1, 4.35), (-.3, .3), BULB.shining(3, MERCURY), skip="Y")
        site.lamp((0, 3.4, 0), MERCURY, 90, at_dusk=1)
    site.obstacle(8.6, 8.6, 9)


def winding_house(site):
    """Its front is open towards +x, where the ropes come in. Life has the drum."""
    half_width, half_depth, tall = 4.6, 7.5, 7.4
    walls = (0, half_depth, half_width * 2), (180, half_depth, half_width * 2), (90, half_width, half_depth * 2)
    tall_window = pane("window_broken")
    with site.detail(8):
        for yaw, out, length in walls:
            windows = tuple(Opening(x, x + 1.9, 1.7, 5.4, fill) for x, fill in zip(
                np.arange(1.5, length - 2, 3.4), (tall_window, boarded, pane("lit_blinds", (1, .74, .4), 8), tall_window)))
            with site.at(yaw=yaw):
                with site.at(-length / 2, 0, -out):
                    brick_wall(site, length, tall, windows, WALL)
                with site.at(-length / 2, 0, -out + .5, yaw=180), site.at(-length):
                    site.panel(0, length, 0, tall, 0, WALL.tinted(.6))
        with site.at(half_width, yaw=-90):
            for x0, x1, hidden in ((-half_depth, -4.4, "xyY"), (4.4, half_depth, "XyY")):
                site.box((x0, x1), (-.4, tall), (0, .5), WALL, skip=hidden)
            site.box((-4.4, 4.4), (5.6, tall), (0, .5), WALL, skip="xXY")
        with site.at(y=tall, yaw=90):
            gable(site, half_depth * 2, half_width * 2, 3.2, CORRUGATED.tinted(.46, .36, .32), WALL, .6)
        site.face([(-half_width, tall, half_depth), (-half_width, tall, -half_depth), (half_width, tall, -half_depth),
                   (half_width, tall, half_depth)], TIMBER.tinted(.4))
        site.slab(-half_width, half_width, -half_depth, half_depth, .04, CONCRETE.tinted(.46))
    for z in (-2.7, 2.7):
        site.box((-3, 0), (0, 2.1), (z - .35, z + .35), STEEL, skip="y")
    with site.at(-1.5):
        site.obstacle(3.6, 6, 3)
    site.box((-3.8, -2.6), (0, 2.6), (4.2, 6), STEEL, skip="y", front=sprite("air_conditioner"))
    for yaw, out, length in walls:
        with site.at(yaw=yaw), site.at(0, 0, -out + .25):
            site.obstacle(length, .5, 7)
    for z in (-1, 1):
        with site.at(half_width - .25, 0, z * 5.95):
            site.obstacle(.5, 3.1, 7)
    with site.at(half_width - .01, 0, 0, yaw=-90):
        plate(site, "mine_name", 7, .9, 6.1)
        for side in (-1, 1):
            with site.at(side * 5.95, 0, 0):
                pinned(site, ("switchboard", "notice_bells") if side > 0 else ("warning_cable", "notice_cage"))
                grime.on_wall(site, 0, 5, grime.streaks(site.rng), 3, 5, grime.SOOT)
                grime.on_wall(site, 0, .8, grime.cloud(site.rng), 4, 2.4, grime.DIRT)
        grime.on_wall(site, 0, 6.4, grime.streaks(site.rng), 8, 2.6, (.5, .42, .36))
    with site.at(1, 6.5, 0):
        bar(site, (0, 0, 0), (0, .9, 0), .03)
        hood(site, 120, at_dusk=1)


def buildings(site):
    site.put(headframe, *TOWER)
    site.put(winding_house, *HOUSE)
    site.put(portal, -76, 46, "drift_west", yaw=90)
    site.put(store, -89, 52, "lift")
    site.put(shack, -98, 48.6, "lamp_room", 10, 5)
    site.put(shack, -110.6, 47.4, "pay_office", 8, 5.6, SHEET.tinted(.8, .9, .9), "door_red", yaw=20)
    site.put(container, -79.6, 20.4, .38, .30, .27, yaw=88)
    site.put(water_tank, -82.6, 14.4)
    for x, z, yaw in ((-79, 35.6, 82), (-103, 14, 190)):
        site.put(flood_mast, x, z, yaw=yaw)


def tag_wall(site):
    """Everybody who goes down takes his tag off this board, and hangs it back when he is up."""
    with site.detail(8):
        site.box((-2.6, 2.6), (1.1, 4.5), (0, .14), TIMBER.tinted(.6), skip="Z")
        site.panel(-2.4, 2.4, 1.3, 4.4, -.02, sprite("tag_board"))
        site.box((-2.8, 2.8), (4.5, 4.66), (-.6, .2), SHEET, skip="Z")
    with site.at(0, 5.3, -.9):
        site.pipe([(0, -.64, .7), (0, .1, .6), (0, .14, .2), (0, -.02, 0)], .04, IRON, 4)
        hood(site, 22, at_dusk=1)


def left_behind(site):
    for x, load in ((-83, ORE), (-86.6, ORE)):
        site.put(tub, x, 46, load)
    with site.at(-108, TERRACE, 39.6, yaw=0):
        tub_track(site, 26)
    site.put(tub, -99, 39.6, None)
    for thing, x, z, *details in (
            (fire_drum, -94, 42), (bench, -97, 43.4), (boxes, -83.4, 50, 6), (boxes, -107, 17.6, 5), (generator, -114, 18.4),
            (keg, -93.4, 45), (pallet, -102.6, 50.6), (tyre, -84, 38), (body_bag, -100, 35), (body_bag, -86, 16),
            (body_bag, -94, 21), (sandbags, -95, 17.4, 4, 2), (boxes, -79, 29.4, 4), (keg, -106, 41.6), (tyre, -112, 41),
            (fire_drum, -101, 20), (sandbags, -95, -5, 4, 2)):
        site.put(thing, x, z, *details, yaw=0 if thing is sandbags else site.rng.normal() * 40)
    for x, z, size in ((-113.6, 13.8, 1.5), (-78, 50.6, 1.1), (-89.4, 6, .8), (-100.6, -6, 1), (-100.4, 10, .9),
                       (-78.4, 13.4, 1.2)):
        site.put(boulder, x, z, size)
    site.put(heap, -79.6, 40.4, 2.6)
    for thing, x, z, yaw, *details in (
            (board, -93.5, 50.9, 0, "section", "notice_shift", "missed_cart", "poster_lamp"), (tag_wall, -84.4, 50.8, 0),
            (reel, -113.4, 36, 30), (logs, -114, 22.6, 0), (bottles, -105, 43.4, 180), (table, -101.6, 41.8, 12),
            (barrels, -78.8, 34, 60), (barrow, -96, 37.4, 40), (barrel, -105.4, 37.4, 0), (keg, -97.4, 22.4, 0),
            (tools, -104, 46.4, 0), (helmets, -95, 46, 0), (post, -99.4, 14.8, 190, "way_out", 2.6, .8),
            (post, -91, 13, 10, "keep_out"), (post, -84.2, 23.2, 235, "warning_rock", 1.6, 1.8),
            (barrow, -82, 47.8, 170), (lamp_post, -99, 7, 90), (barrels, -91.8, 5.6, 0), (barrow, -98, 1.4, 70),
            (keg, -92.2, 9.4, 0), (lamp_post, -91, -15.8, 200), (boxes, -97.6, 10.4, 80, 3)):
        site.put(thing, x, z, *details, yaw=yaw)
    washing(site, (-102.6, TERRACE + 5, 47), (-106.4, TERRACE + 5, 45.4))


def build(site):
    for part in (buildings, left_behind):
        with site.random_stream(part.__name__):
            part(site)
