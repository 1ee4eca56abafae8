"""The railhead: where the ore is loaded and the men were paid. Its rails run on through a cutting into the open cut."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import BRICK, CONCRETE, METAL_TAG, TUNGSTEN, sprite
from kit.map.houses import gable
from kit.street.army import generator
from kit.street.fittings import bar, cable, ladder, wall_lamp
from kit.street.furniture import bench, body_bag, fire_drum, pallet, sandbags
from kit.street.houses import Opening, boarded, pane
from kit.street.railway import boxcar, buffer_stop, engine, hopper, signal, track

from assets.levels.mine._gear import (barrel, barrels, barrow, board, bottles, boxes, keg, lamp_post, logs, reel, table, tools,
                                      tyre)
from assets.levels.mine._signs import plate, post
from assets.levels.mine._things import (MERCURY, RUST, SHEET, STEEL, TIMBER, brick_wall, conveyor, flood_mast, heap, pole, portal,
                                        shack, store, trough, tub, tub_track)

MAIN, SIDING = -11.5, -5              # the z of its tracks
TIPPLE = -39
RED_BRICK = BRICK.tinted(.68, .66, .66)
PANE, COUNTERS = (2.2, 1.5), (.8, 3.8, 9.4)   # the glass of the pay office, which Life has, and where it begins


def tipple(site):
    """Fills the wagons that stand below it."""
    for x in (-4.2, 0, 4.2):
        for z in (-3.6, 3.6):
            site.pipe([(x, -.3, z), (x, 8.2, z)], .3, RUST, 6)
            with site.at(x, 0, z):
                site.box((-.5, .5), (0, .5), (-.5, .5), CONCRETE.tinted(.7), skip="y")
                site.obstacle(.8, .8, 8)
        bar(site, (x, 7.2, -3.6), (x, 7.2, 3.6), .2, RUST)
    for z in (-3.6, 3.6):
        for x in (-4.2, 0):
            bar(site, (x, 4.6, z), (x + 4.2, 8, z), .13, RUST)
            bar(site, (x, 8, z), (x + 4.2, 4.6, z), .13, RUST)
    with site.detail(6):
        trough(site, SHEET.tinted(.85), (8, 4, 3), (10.4, 9.4, 7.8), (15.4, 9.4, 7.8))
        trough(site, RUST, (6.5, 1.7, 1.5), (8, 4, 3))
        with site.at(y=15.4):
            gable(site, 9.4, 7.8, 2.2, SHEET.tinted(.7), SHEET, .5)
        for z in (-3.98, 3.98):
            with site.at(z=z, yaw=0 if z < 0 else 180):
                site.panel(-4, 4, 11.6, 13.6, 0, sprite("mine_name", METAL_TAG))
    site.box((-6.4, 6.4), (8, 8.18), (-5.6, -3.7), STEEL)
    railing(site, [(-6.4, 8.18, -3.9), (-6.4, 8.18, -5.5), (6.4, 8.18, -5.5), (6.4, 8.18, -3.9)], RUST)
    ladder(site, (6.5, 0, -4.6), (6.5, 9.6, -4.6), (0, 0, .4))
    site.lamp((0, 7, 0), MERCURY, 150, at_dusk=.8)


def pay_office(site):
    """Brick, 15 wide; its door is towards -z."""
    width, depth, tall = 15.0, 7.0, 6.6
    lit, dark = pane("lit_blinds", (1, .78, .45), 9), pane("window_broken")
    fronts = (*(Opening(x, x + PANE[0], 2, 2 + PANE[1], lit) for x in COUNTERS), Opening(6.6, 8.5, 0, 4.2, pane("door_green")),
              Opening(12.4, 14.1, 1.5, 4.3, boarded))
    with site.detail(9):
        with site.at(-width / 2, 0, -depth / 2):
            brick_wall(site, width, tall, fronts, RED_BRICK)
        for yaw, out in ((90, width / 2), (-90, width / 2)):
            with site.at(yaw=yaw), site.at(-depth / 2, 0, -out):
                brick_wall(site, depth, tall, (Opening(2.6, 4.3, 1.5, 4.3, dark),), RED_BRICK)
        with site.at(y=tall):
            site.block(width + .5, .7, depth + .5, CONCRETE.tinted(.56))
        with site.at(0, tall + .7, -depth / 2):
            site.box((-3, 3), (0, 1.9), (0, .5), RED_BRICK, skip="y")
            with site.at(0, .25, -.04):
                site.panel(-.7, .7, 0, 1.4, 0, sprite("clock").shining(.5))
    with site.at(0, 0, -depth / 2):
        site.box((-2, 2), (0, .3), (-1.6, 0), CONCRETE.tinted(.7), skip="yZ")
        for x in (-2.2, 2.4):
            wall_lamp(site, x, 4.6, TUNGSTEN, 30)
        plate(site, "pay_office", 4, .66, 5.3)
        for x in np.linspace(-width / 2 + 1, width / 2 - 1, 7):
            grime.on_wall(site, x, 5.2, grime.streaks(site.rng), 2.4, 3.6, grime.SOOT)
            grime.on_wall(site, x, .7, grime.cloud(site.rng), 3.4, 2.2, grime.DIRT)
        grime.on_wall(site, -.3, 2.4, grime.splash(site.rng), 2.4, 2.4, grime.BLOOD)
        grime.on_wall(site, -.3, 1, grime.streaks(site.rng), 1.6, 2, grime.BLOOD)
    site.obstacle(width + .3, depth + .3, 6)


def rails(site):
    track(site, -98, 76, MAIN)
    track(site, -66, -13, SIDING)
    for x, thing, *details in ((-56.6, boxcar, "wagon_number", .34, .38, .39), (TIPPLE, hopper, .40, .34, .31),
                               (-22.6, engine, "engine_number", .30, .39, .43)):
        site.put(thing, x, SIDING, *details)
    for x, half in ((-56.6, 7), (TIPPLE, 6), (-22.6, 8.4)):
        for yaw in (0, 180):
            with site.at(x, 0, SIDING, yaw), site.at(z=-2.4):
                for place in np.linspace(-half, half, 6):
                    grime.on_wall(site, place, 4.8, grime.streaks(site.rng), 2, 4, site.pick((grime.SOOT, (.5, .34, .26))))
                    grime.on_wall(site, place, 2.4, grime.cloud(site.rng), 3.4, 1.8, (.62, .55, .48))
    site.put(buffer_stop, 77, MAIN, yaw=180)
    site.put(buffer_stop, -98, MAIN)
    site.put(signal, -14, -16, True, yaw=180)
    with site.at(-32, .03, .4, yaw=-90):
        tub_track(site, 37)
    site.put(tub, -32, .7, yaw=90)


def buildings(site):
    site.put(tipple, TIPPLE, SIDING)
    conveyor(site, (TIPPLE - 5, 15.6, 23), (TIPPLE - 4.4, 14.2, SIDING + 2))
    site.put(pay_office, -56, 8.3)
    site.put(shack, -18.4, 8, "lamp_room", 8, 5.4)
    site.put(portal, -32, 12, "drift_main")
    site.put(store, -44, 12)
    for x, z, yaw in ((-64, -16.6, 215), (-15.4, 2, 74)):
        site.put(flood_mast, x, z, yaw=yaw)


def desert_side(site):
    """A fence that keeps nobody out, and the line of poles."""
    for x in np.arange(-98, -13, 4.2):
        if site.chance(.86):
            bar(site, (x, 0, -18.6), (x + site.rng.normal() * .1, 2.1, -18.6), .11, TIMBER)
            for y in (.9, 1.8):
                bar(site, (x, y, -18.6), (x + 4.2, y + site.rng.normal() * .12, -18.6), .05, TIMBER)
    for x in (-92, -66, -40, -14):
        site.put(pole, x, -24)
        if x < -20:
            for z in (-25.1, -22.9):
                cable(site, (x, 9.6, z), (x + 26, 9.6, z), 1.2)


def left_behind(site):
    for thing, x, z, *details in (
            (fire_drum, -47, 3), (bench, -50, 2.8), (boxes, -39, 3, 5), (boxes, -24.6, 10.4, 4), (generator, -65, -7),
            (keg, -26, 3), (keg, -48.6, 1.2), (pallet, -38.4, 10.6), (tyre, -27, 9), (tyre, -62, 1), (body_bag, -43, 4.6),
            (body_bag, -20, 1.4), (body_bag, -52, -15), (boxes, -34, -16.4, 6), (fire_drum, -24.8, -17),
            (sandbags, -71, -13.6, 4, 2), (tyre, -46, -15.6), (keg, -29, -15)):
        site.put(thing, x, z, *details, yaw=90 if thing is sandbags else site.rng.normal() * 30)
    for thing, x, z, yaw, *details in (
            (reel, -49.4, 10, 30), (barrels, -26, 8.2, 200), (logs, -64.4, 9, 0),
            (table, -47.2, 5.6, 20), (bottles, -62.6, 3.6, 90), (barrel, -34.6, -16.2, 0), (barrel, -33.2, -16.8, 0),
            (tools, -50, 12.1, 0), (board, -24, 12.2, 0, "notice_cage", "missed_shift", "warning_blasting"),
            (board, -66.6, 5.2, -60, "note_pay", "notice_shift"),
            (post, -28, -17.4, 185, "warning_cable", 1.6, 1.8), (post, -60.6, -16.8, 200, "trucks"), (barrow, -56, -16.2, 10),
            (reel, -42, -17, 80), (lamp_post, -27.4, -18, 20), (lamp_post, -70, -17.4, 170),
            (keg, -57.4, 2.4, 0), (post, -13.6, -6.2, 275, "warning_blasting", 1.6, 1.8)):
        site.put(thing, x, z, *details, yaw=yaw)
    for x, z, size in ((-70, 6, 4), (-9.6, -2, 3.4)):
        site.put(heap, x, z, size)


def build(site):
    for part in (rails, buildings, desert_side, left_behind):
        with site.random_stream(part.__name__):
            part(site)
