"""The open cut: the floor on which the great machines stand, and the bench above it that is being drilled."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import CORRUGATED, TUNGSTEN, sprite
from kit.street.army import container, crates
from kit.street.furniture import body_bag, carton, concrete_barrier, cone, fire_drum, pallet, sandbags, tyre
from kit.street.railway import hopper

from assets.levels.mine._ground import TERRACE
from assets.levels.mine._machines import BURNT, drill_rig, haul_truck, shovel
from assets.levels.mine._railhead import MAIN
from assets.levels.mine._things import (ORE, RUST, SHEET, boulder, conveyor, flood_mast, heap, pole, portal, pylon, shack,
                                        store, tub, tub_track)


def machines(site):
    site.put(shovel, 60, 2.6, yaw=-58)
    site.put(haul_truck, 39, 2, yaw=14)
    site.put(haul_truck, 77, 4.4, BURNT, None, yaw=176)
    site.put(drill_rig, 22, 4, yaw=-96)
    site.put(hopper, 67, MAIN, .52, .30, .22)
    site.put(haul_truck, 53, 27, yaw=172)
    site.put(drill_rig, 34, 38, yaw=-80)


def office(site):
    """Of the foreman, in two containers, one upon the other."""
    site.put(container, 69, 41, .28, .42, .46, yaw=4)
    with site.at(69, TERRACE + 4.9, 41, yaw=4), site.detail(6):
        site.box((-4, 4), (0, 4), (-2.2, 2.2), CORRUGATED.tinted(.86, .74, .55), skip="y")
        for x in (-3.3, -.2):
            site.panel(x, x + 2.6, 1.2, 3.4, -2.24, sprite("lit_blinds").shining(1.2, TUNGSTEN))
        site.box((-4.3, 4.3), (4, 4.2), (-3.4, 2.5), SHEET.tinted(.7))
        railing(site, [(-5.8, 0, -2.2), (5.8, 0, -2.2), (5.8, 0, 2.2)], RUST)
        site.lamp((0, 2.4, -3.4), TUNGSTEN, 130, at_dusk=.7)


def terrace(site):
    site.put(portal, 20, 29, yaw=-90)
    with site.at(4, TERRACE, 29):
        tub_track(site, 30)
    for x, load in ((28.6, ORE), (32.2, None)):
        site.put(tub, x, 29, load)
    office(site)
    site.put(shack, 50, 43, 9, 5, SHEET.tinted(.9, .95, 1), "door_red")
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
            (crates, 30, 8.4, 6), (crates, 28, -4, 4), (fire_drum, 50, -4), (cone, 45, -5), (cone, 33, -5.4), (cone, 54, -7),
            (tyre, 46.6, -6), (tyre, 73, -4), (tyre, 72, -5.6), (body_bag, 34, -16), (body_bag, 55, -14.6), (body_bag, 76, 2),
            (carton, 26.6, 9), (pallet, 65, -6), (crates, 44, -16.4, 5), (crates, 62, 36.6, 5), (fire_drum, 43, 33),
            (carton, 46, 38), (body_bag, 36, 23), (body_bag, 66, 31), (tyre, 62, 21), (cone, 40, 36), (cone, 34, 37),
            (crates, 76, 30, 4), (pallet, 57, 38.6), (fire_drum, 84, 41), (carton, 92, 44), (crates, 95, 43.4, 4),
            (tyre, 88, 36)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))


def tracks(site):
    """Where the trucks turned."""
    for x, z, length, yaw in ((30, -3, 30, 4), (56, -5, 34, -8), (78, -2, 26, 20), (92, 10, 24, 90), (90, 28, 24, 90),
                              (64, 33, 34, 4), (36, 31, 26, -5)):
        with site.at(x, float(site.ground.height(x, z)) + .1, z, yaw, pitch=90):
            site.decal(grime.skid_marks(site.rng), length, 9, (.66, .60, .57), depth=1.6)


def rubble(site):
    """Fallen from the faces."""
    for x, z, size in ((14.6, 9.6, 1.5), (34, 10.8, 1), (57, 11.2, 1.3), (80, 10.4, 1.2), (96.6, -4, 1.4), (22.4, 18.6, 1.1),
                       (24, 44, 1.5), (97, 38, 1), (13, -19, 1.6), (85, 6, .9)):
        site.put(boulder, x, z, size)


def ramp(site):
    """The way up, with a bank on its outer side."""
    for z in np.arange(13, 36, 4.6):
        site.put(tyre, 86.9, z, yaw=z * 50)
        site.put(tyre, 86.9, z, yaw=z * 20, lift=.42)
    for z in (16, 27):
        site.put(pole, 97.2, z)
    site.put(crates, 96, 21, 4, yaw=90)
    site.put(sandbags, 93.6, 35.4, 3, 3)
    site.put(fire_drum, 96.6, 32)


def build(site):
    for part in (machines, terrace, floor, left_behind, tracks, rubble, ramp):
        with site.random_stream(part.__name__):
            part(site)
