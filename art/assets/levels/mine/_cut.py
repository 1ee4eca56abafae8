"""The open cut: the floor on which the great machines stand, and the bench above it that is being drilled."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import CORRUGATED, TUNGSTEN, sprite
from kit.street.army import container
from kit.street.furniture import body_bag, concrete_barrier, cone, fire_drum, pallet, sandbags
from kit.street.railway import hopper

from assets.levels.mine._gear import (barrel, barrels, barrow, board, bottles, boxes, compressor, keg, lamp_post, logs,
                                      plunger, reel, table, tools, tyre)
from assets.levels.mine._ground import TERRACE
from assets.levels.mine._machines import BURNT, drill_rig, haul_truck, shovel
from assets.levels.mine._railhead import MAIN
from assets.levels.mine._signs import pinned, plate, post
from assets.levels.mine._things import (OCHRE, ORE, RUST, SHEET, boulder, conveyor, flood_mast, heap, pole,
                                        portal, pylon, shack, store, tub, tub_track)


def machines(site):
    site.put(shovel, 60, 2.6, yaw=-58)
    site.put(haul_truck, 39, 2, yaw=14)
    site.put(haul_truck, 77, 4.4, BURNT, None, "truck_12", yaw=176)
    site.put(drill_rig, 22, 4, yaw=-96)
    site.put(hopper, 67, MAIN, .38, .35, .33)
    site.put(haul_truck, 53, 27, OCHRE, ORE, "truck_19", yaw=172)
    site.put(drill_rig, 34, 38, yaw=-80)


def office(site):
    """Of the foreman, in two containers, one upon the other."""
    site.put(container, 69, 41, .30, .36, .38, yaw=4)
    with site.at(69, TERRACE + 4.9, 41, yaw=4), site.detail(6):
        site.box((-4, 4), (0, 4), (-2.2, 2.2), CORRUGATED.tinted(.50, .50, .46), skip="y")
        for x in (-3.3, -.2):
            site.panel(x, x + 2.6, 1.2, 3.4, -2.24, sprite("lit_blinds").shining(1.2, TUNGSTEN))
        site.box((-4.3, 4.3), (4, 4.2), (-3.4, 2.5), SHEET.tinted(.7))
        railing(site, [(-5.8, 0, -2.2), (5.8, 0, -2.2), (5.8, 0, 2.2)], RUST)
        site.lamp((0, 2.4, -3.4), TUNGSTEN, 60, at_dusk=.8)
    with site.at(69, TERRACE, 41, yaw=4), site.at(z=-2.36):
        plate(site, "accidents", 3, 1.3, 2.9, -2.6)
        plate(site, "helmet_lamp_tag", 3, 1.05, 3, 2.4)
        pinned(site, ("notice_shift", "warning_blasting", "missed_shift"), x=-3)
        for x in (-4.6, -1, 2.6, 5):
            grime.on_wall(site, x, 3.2, grime.streaks(site.rng), 1.8, 3.6, (.46, .32, .25))
            grime.on_wall(site, x, .7, grime.cloud(site.rng), 3.4, 2, (.62, .56, .50))


def terrace(site):
    site.put(portal, 20, 29, "drift_east", yaw=-90)
    with site.at(4, TERRACE, 29):
        tub_track(site, 30)
    for x, load in ((28.6, ORE), (32.2, None)):
        site.put(tub, x, 29, load)
    office(site)
    site.put(shack, 50, 43, "lamp_room", 9, 5, SHEET.tinted(.9, .95, 1), "door_red")
    site.put(pylon, 74, 21, 19)
    site.put(heap, 28, 42, 4.4)
    site.put(store, 42, 46)
    conveyor(site, (66, 9.4, 20), (67, 7.6, MAIN + 2), 3)
    for x in (28, 44, 52, 60, 68):
        site.put(concrete_barrier, x, 16.6, yaw=site.rng.normal() * 5)
    for x, z, yaw in ((46, 16.9, 180), (79, 44.6, 30)):
        site.put(flood_mast, x, z, yaw=yaw)


def floor(site):
    site.put(store, 98, -10, yaw=90)
    for x, z, yaw in ((30, -18.4, 150), (96, -18, 125), (64.6, 10.8, 20)):
        site.put(flood_mast, x, z, yaw=yaw)
    for x, z, size in ((47, 9.4, 3), (18, -18, 3.6), (95, 5, 2.6), (52, -18.4, 3)):
        site.put(heap, x, z, size)


def left_behind(site):
    for thing, x, z, *details in (
            (boxes, 30, 8.4, 6), (boxes, 28, -4, 4), (fire_drum, 50, -4), (cone, 45, -5), (cone, 33, -5.4), (cone, 54, -7),
            (tyre, 46.6, -6), (tyre, 73, -4), (tyre, 72, -5.6), (body_bag, 34, -16), (body_bag, 55, -14.6), (body_bag, 76, 2),
            (keg, 26.6, 9), (pallet, 65, -6), (boxes, 44, -16.4, 5), (boxes, 62, 36.6, 5), (fire_drum, 43, 33),
            (keg, 46, 38), (body_bag, 36, 23), (body_bag, 66, 31), (tyre, 62, 21), (cone, 40, 36), (cone, 34, 37),
            (boxes, 76, 30, 4), (pallet, 57, 38.6), (fire_drum, 84, 41), (keg, 92, 44), (boxes, 95, 43.4, 4),
            (tyre, 88, 36), (barrow, 32, 9.8), (barrel, 56.4, 10.8), (barrel, 57.8, 11), (keg, 31.6, -4.8), (barrow, 25.4, 39.6),
            (barrel, 47, 40.2), (keg, 60, 38.4), (barrel, 97, -17), (keg, 94.6, 8.8)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))


def works(site):
    """What stands where somebody was at work, along the walls."""
    for thing, x, z, yaw, *details in (
            (compressor, 27, 10.2, 176), (reel, 36.4, 10.4, 20), (logs, 70, 10.2, 90), (bottles, 54, 11.2, 170),
            (reel, 90.6, -18.2, 70), (compressor, 38, 44.4, 184),
            (bottles, 46.6, 44.8, 180), (table, 60.4, 42.6, 8), (barrels, 94.6, 38, 100),
            (plunger, 44.4, 18.2, 10), (plunger, 24, 18.2, 60), (tools, 48.6, 40.2, 0),
            (board, 32, 44.9, 0, "notice_bells", "missed_cart", "section", "note_gas"),
            (board, 64.6, 10.9, 0, "warning_rock", "notice_shift", "poster_look_up"),
            (post, 20.6, -17.6, 250, "trucks"), (post, 81, 11.6, 340, "warning_blasting", 1.6, 1.8),
            (post, 22.2, 19.4, 320, "warning_buckets", 1.6, 1.8), (post, 85.2, 35, 20, "trucks"),
            (lamp_post, 29.6, 17.6, 150), (lamp_post, 87.4, 22, 270), (lamp_post, 40.4, -19, 190), (lamp_post, 79, -19, 170),
            (post, 35, -19, 170, "keep_out"), (post, 70, -19, 190, "keep_out")):
        site.put(thing, x, z, *details, yaw=yaw)


def rubble(site):
    """Fallen from the faces."""
    for x, z, size in ((14.6, 9.6, 1.5), (34, 10.8, 1), (57, 11.2, 1.3), (80, 10.4, 1.2), (96.6, -4, 1.4), (22.4, 18.6, 1.1),
                       (24, 44, 1.5), (97, 38, 1), (13, -19, 1.6), (85, 6, .9)):
        site.put(boulder, x, z, size)


def ramp(site):
    """The way up, with a bank on its outer side."""
    for z in np.arange(13, 36, 4.6):
        site.put(tyre, 86.9, z, yaw=z * 50)
        site.put(tyre, 86.9, z, yaw=z * 20, lift=.4)
    for z in (16, 27):
        site.put(pole, 97.2, z)
    site.put(boxes, 96, 21, 4, lean=-16)
    site.put(body_bag, 93.6, 20.6, yaw=24, lean=-16)
    for thing, x, z, yaw in ((barrow, 89.2, 18.6, 60), (reel, 95.9, 25.4, 90), (barrels, 88.6, 28.6, 0), (boulder, 89, 23.6, 0),
                             (tools, 97.2, 17.6, 90)):
        site.put(thing, x, z, yaw=yaw)
    site.put(sandbags, 93.6, 35.4, 3, 3)
    site.put(fire_drum, 96.6, 32)


def build(site):
    for part in (machines, terrace, floor, left_behind, works, rubble, ramp):
        with site.random_stream(part.__name__):
            part(site)
