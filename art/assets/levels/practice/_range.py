"""What the survivors built: the shelter from which they fire, shelves, lines for the stones, and a trap for the bullets."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import BULB, CLOTH, CORRUGATED, IRON, METAL, METAL_TAG, PLANKS, TUNGSTEN, sprite
from kit.street.army import container, crates, gabions, generator
from kit.street.fittings import bar, bed_sheet, cable
from kit.street.fleet import BLUE_VAN, BURNT_CAR, CITY_BUS
from kit.street.furniture import (bench, concrete_barrier, cone, fire_drum, hoarding, pallet, road_sign, sandbags, tyre,
                                  watchtower)
from kit.street.vehicles import vehicle

from assets.levels.practice._signs import DISTANCES

SHELF, LINE = 1.75, 7                   # the heights of shelves and lines
SHELVES = (13, -6.4, 6), (13, 6.4, 6), (24, 0, 7), (36, -6, 6), (36, 6, 6)
LINES = 18, 30


def shelter(site):
    for z in (-10.5, -4, 4, 10.5):
        for x, top in ((-6, 5), (4.2, 6)):
            site.pipe([(x, 0, z), (x, top, z)], .15, PLANKS.tinted(.6), 5)
        bar(site, (-6, 5, z), (4.2, 6, z), .12, PLANKS.tinted(.55))
    for z in np.arange(-11, 11, 2):
        lift, tint = site.rng.random() * .08, site.pick(((.62, .5, .42), (.55, .57, .56), (.5, .46, .42)))
        corners = np.array([(-6.8, 5.05 + lift, z), (-6.8, 5.05 + lift, z + 2.1), (5, 6.2 + lift, z + 2.1), (5, 6.2 + lift, z)])
        site.face(corners, CORRUGATED.tinted(*tint), corners[:, (2, 0)])
        site.face(corners[::-1], CORRUGATED.tinted(*tint), corners[::-1, (2, 0)])
    for z in (-6, 6):
        with site.at(2.4, 5.2, z):
            bar(site, (0, 0, 0), (0, .8, 0), .02)
            site.lathe([(.34, -.1), (.1, .12), (.02, .14)], IRON, 8)
            site.lathe([(.02, -.22), (.12, -.12), (.1, 0)], BULB.shining(3, TUNGSTEN), 6)
            site.lamp((0, -.5, 0), TUNGSTEN, 26, at_dusk=.7)
    with site.at(5, 6.2, yaw=-90):
        site.box((-4, 4), (0, 1.2), (-.1, 0), IRON, skip="Z", front=sprite("range", METAL_TAG))
    site.put(sandbags, 2.9, 0, 10, 3, yaw=90)


def behind_the_line(site):
    site.put(container, -10.4, 0, .3, .42, .5, yaw=90)
    with site.at(-8, 0, 0, yaw=-90):
        site.panel(-2, 2, 1.5, 3.7, -.12, sprite("rules"))
        grime.on_wall(site, 4, 3.4, grime.writing("142"), 2.6, 1.4, grime.PALE_SPRAY)
    for z in (-8, 8):
        site.put(bench, -5.6, z, yaw=-90)
    site.put(crates, -5.6, 11.4, 6)
    site.put(generator, -4.6, -11.6)
    site.put(fire_drum, -3, 10)
    site.put(watchtower, -10, 12.6)
    for z in (-11.4, 11.4):
        site.put(cone, 4.4, z)


def shelf(site, length):
    """A plank on two drums, for bottles."""
    for x in (-length / 2 + .7, length / 2 - .7):
        with site.at(x):
            site.lathe([(.5, 0), (.5, .5), (.54, .55), (.5, .6), (.5, 1.05), (.54, 1.1), (.5, 1.15), (.5, SHELF - .14)],
                       METAL.tinted(*site.pick(((.5, .26, .18), (.3, .38, .42), (.46, .42, .3)))), 9)
    site.box((-length / 2, length / 2), (SHELF - .14, SHELF), (-.42, .42), PLANKS.tinted(.8))
    site.obstacle(length, .9)


def targets(site):
    for x, z, length in SHELVES:
        site.put(shelf, x, z, length, yaw=90)
    for x in LINES:
        for z in (-13, 13):
            site.pipe([(x, 0, z), (x, LINE + .3, z)], .16, PLANKS.tinted(.6), 5)
            bar(site, (x, LINE, z), (x, 0, z * 1.2), .03)
        cable(site, (x, LINE, -13), (x, LINE, 13), .12)
    for distance in DISTANCES:
        for z in (-11.6, 11.6):
            site.put(road_sign, distance, z, f"distance_{distance}", 1.7, 1.4, yaw=90)


def bunting(site):
    """Somebody wanted it to look like a fair."""
    dyes = (.8, .2, .14), (.86, .66, .16), (.2, .42, .62), (.82, .8, .74), (.26, .5, .3)
    for z in (-12.6, 12.6):
        for x0, x1 in ((4.4, 18), (18, 30)):
            path = cable(site, (x0, 6, z), (x1, 6.4, z), 1.1)
            with site.detail(2, solid=False):
                for index, start in enumerate(np.linspace(0, .94, 12)):
                    a, b = (np.array([np.interp(share * 8, range(9), axis) for axis in path.T])
                            for share in (start, start + .05))
                    tip = (a + b) / 2 - (0, .95, site.rng.normal() * .2)
                    site.two_sided([a, b, tip], CLOTH.tinted(*dyes[index % len(dyes)]))


def trap(site):
    """Sandbags before the far bank, and wrecks that were fired at until nothing of them was whole."""
    site.put(sandbags, 77.4, -7, 9, 7, yaw=90)
    site.put(sandbags, 77.4, 7, 9, 7, yaw=90)
    site.put(vehicle, 70, -1, CITY_BUS, yaw=82)
    site.put(vehicle, 50, -10.6, BURNT_CAR, yaw=24)
    site.put(vehicle, 57, 10.8, BLUE_VAN, yaw=196)
    for x, z in ((46, 8), (46.6, 8.9), (62, -6), (21, -10.4), (27.5, 10.2)):
        site.put(tyre, x, z)


def sides(site):
    site.put(container, 25, 15.2, .56, .24, .16)
    site.put(container, 39, 15.6, .42, .46, .3, yaw=3)
    site.put(container, 38.4, -15.6, .3, .4, .46, yaw=-2)
    site.put(hoarding, 20, -14.6, 20, 4.4, yaw=180)
    site.put(hoarding, 60, 15, 18, 4.6)
    site.put(gabions, 55, -14.8, 5, 2)
    site.put(gabions, 10, 14.6, 5)
    site.put(concrete_barrier, 67, -12.4, yaw=12)
    site.put(pallet, 30.4, -13.9, yaw=180, lean=9)
    for x, z, yaw, text, height in ((25, 12.9, 0, "HEADS ONLY", 3), (38.4, -13.3, 180, "DON'T MISS", 2.9)):
        with site.at(x, height, z, yaw=yaw):
            grime.on_wall(site, 0, 0, grime.writing(text), 9, 2, grime.PALE_SPRAY)
    with site.at(40, 0, 13.1):
        bed_sheet(site, 0, 4.7, "last_day")


def build(site):
    for part in (shelter, behind_the_line, targets, bunting, trap, sides):
        with site.random_stream(part.__name__):
            part(site)
