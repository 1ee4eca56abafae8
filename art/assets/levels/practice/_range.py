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

from assets.levels.practice._signs import DISTANCES, OLD_TARGETS

SHELF, LINE = 1.75, 7                   # the heights of shelves and lines
GLASS = (.16, .34, .2), (.4, .22, .08), (.42, .5, .46)
BRASS, BARE = METAL.tinted(.86, .62, .26), METAL.tinted(.56)
SHELVES = (13, -6.4, 6), (13, 6.4, 6), (24, 0, 7), (36, -6, 6), (36, 6, 6)
LINES = 18, 30


def holes(site, xs, ys, z, count):
    """What bullets leave in sheet iron: black, with a bright rim."""
    turn = -np.arange(6) * np.pi / 3
    with site.detail(3, solid=False):
        for x, y, size in site.rng.uniform((xs[0], ys[0], .025), (xs[1], ys[1], .045), (count, 3)):
            for radius, out, surface in ((size * 1.6, 0, BARE), (size, .012, IRON.tinted(.1))):
                site.face(np.stack([x + np.cos(turn) * radius, y + np.sin(turn) * radius, np.full(6, z - out)], 1), surface)


def brass(site, xs, zs, count):
    """Spent cases, where they fell."""
    with site.detail(2, solid=False):
        for x, z, yaw in site.rng.uniform((xs[0], zs[0], 0), (xs[1], zs[1], 360), (count, 3)):
            with site.at(x, .05, z, yaw):
                site.pipe([(-.11, 0, 0), (.11, 0, 0)], .045, BRASS, 4)


def ammunition(site, is_open=False):
    """A steel box with a handle; in an open one lie the rounds."""
    green = METAL.tinted(.32, .36, .24)
    site.block(.95, .6, .48, green, skip="yY", front=sprite("cartridges", METAL_TAG))
    for x in (-.49, .49):
        site.box((x - .02, x + .02), (.1, .5), (-.1, .1), IRON, skip="yY")
    with site.at(0, .6, .26, pitch=-105 if is_open else 0):
        site.box((-.5, .5), (0, .08), (-.52, 0), green.tinted(.9))
        site.pipe([(-.2, .08, -.26), (-.16, .17, -.26), (.16, .17, -.26), (.2, .08, -.26)], .025, IRON, 4)
    if is_open:
        site.slab(-.46, .46, -.23, .23, .5, IRON.tinted(.4))
        for x in np.linspace(-.4, .4, 8):
            site.pipe([(x, .54, -.2), (x, .54, .08), (x, .54, .2)], (.045, .045, .01), BRASS, 4)


def old_target(site, number):
    """A man of paper on a board, leaning against what stands behind."""
    site.box((-.85, .85), (.1, 2.8), (-.04, .04), PLANKS.tinted(.5), front=sprite(f"silhouette_{number}").tinted(.8))
    for x in (-.6, .6):
        site.box((x - .06, x + .06), (0, 3), (.04, .12), PLANKS.tinted(.45), skip="z")


def pinned(site, places, y, names):
    for x, name in zip(places, names):
        with site.at(x, y, 0, roll=site.rng.normal() * 3):
            site.panel(-.42, .42, -.55, .55, 0, sprite(name))


def shelter(site):
    for z in (-10.5, -4, 4, 10.5):
        for x, top in ((-6, 5), (4.2, 6)):
            site.pipe([(x, 0, z), (x, top, z)], .15, PLANKS.tinted(.42), 5)
        bar(site, (-6, 5, z), (4.2, 6, z), .12, PLANKS.tinted(.36))
    for z in np.arange(-11, 11, 2):
        lift, tint = site.rng.random() * .08, site.pick(((.34, .25, .2), (.27, .29, .3), (.24, .22, .21)))
        corners = np.array([(-6.8, 5.05 + lift, z), (-6.8, 5.05 + lift, z + 2.1), (5, 6.2 + lift, z + 2.1), (5, 6.2 + lift, z)])
        site.face(corners, CORRUGATED.tinted(*tint), corners[:, (2, 0)])
        site.face(corners[::-1], CORRUGATED.tinted(*tint), corners[::-1, (2, 0)])
    for z in (-6, 6):
        with site.at(2.4, 5.2, z):
            bar(site, (0, 0, 0), (0, .8, 0), .02)
            site.lathe([(.34, -.1), (.1, .12), (.02, .14)], IRON, 8)
            site.lathe([(.02, -.22), (.12, -.12), (.1, 0)], BULB.shining(3, TUNGSTEN), 6)
            site.lamp((0, -.5, 0), TUNGSTEN, 26, at_dusk=.7)
    for z in (-7.4, 7.4):
        with site.at(5.3, 5.9, z, yaw=-90):
            site.box((-.55, .55), (-.32, .32), (0, .4), IRON, front=BULB.shining(4, TUNGSTEN))
            site.lamp((0, 0, -.5), (1, .78, .5), 230, aim=(z * -.03, -.8, -1), cone=46, at_dusk=.9)
    with site.at(5, 6.2, yaw=-90):
        site.box((-4, 4), (0, 1.2), (-.1, 0), IRON, skip="Z", front=sprite("range", METAL_TAG))
    site.put(sandbags, 2.9, 0, 10, 3, yaw=90)
    site.put(brass, 0, 0, (-2.4, 2.2), (-6, 6), 90)
    site.put(brass, 0, 0, (3.6, 10), (-5, 5), 40)


def behind_the_line(site):
    site.put(container, -10.4, 0, .34, .54, .68, yaw=90)
    with site.at(-8, 0, 0, yaw=-90):
        site.panel(-2, 2, 1.5, 3.7, -.12, sprite("rules"))
        site.panel(-5.3, -2.5, .9, 4.4, -.14, sprite("scores"))
        with site.at(z=-.13):
            pinned(site, (2.8, 3.8, 4.8), 3.3, ("rations", "watches", "live_rounds"))
            pinned(site, (3.1, 4.3), 1.9, ("missed_0", "brass"))
        grime.strewn(site, grime.on_wall, (-5, 5), (1, 4), 9,
                      (grime.streaks, 3, 3, grime.RUST), (grime.drips, 2, 2, grime.SOOT))
    for z in (-8, 8):
        site.put(bench, -5.6, z, yaw=-90)
    site.put(crates, -5.6, 11.4, 6)
    for x, z, yaw, is_open in ((1.9, -4.6, 84, True), (1.8, -5.8, 96, False), (1.9, 4.8, 90, True), (1.7, 6, 70, False),
                               (-5.4, -6.6, 20, False), (-5.8, 6.4, -30, True)):
        site.put(ammunition, x, z, is_open, yaw=yaw)
    site.put(ammunition, 1.8, -5.8, yaw=80, lift=.68)
    site.put(generator, -4.6, -11.6)
    site.put(fire_drum, -3, 10)
    site.put(watchtower, -10, 12.6)
    for z in (-11.4, 11.4):
        site.put(cone, 4.4, z)


def bottles(site):
    """A crate of the next ones."""
    wood = PLANKS.tinted(.42)
    site.block(1.3, .7, .8, wood, skip="yY")
    site.slab(-.65, .65, -.4, .4, .6, IRON.tinted(.3))
    for x in (-.45, -.15, .15, .45):
        for z in (-.2, .2):
            if site.chance(.75):
                site.pipe([(x, .6, z), (x, .74, z), (x, .98, z)], (.1, .05, .045), METAL.tinted(*site.pick(GLASS)), 5)


def shards(site, xs, zs, count):
    with site.detail(2, solid=False):
        for x, z in site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]), (count, 2)):
            turns = -np.sort(site.rng.uniform(0, 6.3, 3))
            corners = np.stack([x + np.cos(turns) * .14, site.rng.uniform(.02, .08, 3), z + np.sin(turns) * .14], 1)
            site.two_sided(corners, METAL.tinted(*site.pick(GLASS)))


def shelf(site, length):
    """A plank on two drums, for bottles."""
    shards(site, (-length / 2, length / 2), (-1.3, 1.6), 44)
    for x in (-.9, 1):
        site.put(bottles, x, 0, yaw=site.rng.normal() * 9)
    for x in (-length / 2 + .7, length / 2 - .7):
        with site.at(x):
            for turn in (-40, 0, 40):
                with site.at(yaw=turn):
                    holes(site, (-.1, .1), (.15, 1.5), -.5, 3)
            site.lathe([(.5, 0), (.5, .5), (.54, .55), (.5, .6), (.5, 1.05), (.54, 1.1), (.5, 1.15), (.5, SHELF - .14)],
                       METAL.tinted(*site.pick(((.42, .2, .14), (.24, .31, .35), (.38, .35, .25)))), 9)
    site.box((-length / 2, length / 2), (SHELF - .14, SHELF), (-.42, .42), PLANKS.tinted(.56))
    site.obstacle(length, .9)


def score_board(site):
    for x in (-1.3, 1.3):
        site.pipe([(x, 0, .1), (x, 5.6, .1)], .1, PLANKS.tinted(.42), 5)
    site.box((-1.5, 1.5), (1.7, 5.5), (-.08, 0), PLANKS.tinted(.4), front=sprite("scores"))


def targets(site):
    for x, z, length in SHELVES:
        site.put(shelf, x, z, length, yaw=90)
    for x in LINES:
        for z in (-13, 13):
            site.pipe([(x, 0, z), (x, LINE + .3, z)], .16, PLANKS.tinted(.6), 5)
            bar(site, (x, LINE, z), (x, 0, z * 1.2), .03)
        cable(site, (x, LINE, -13), (x, LINE, 13), .12)
    site.put(score_board, 22, -13.2, yaw=62)
    for x, z, yaw, lean in ((13.4, -14, 180, 10), (15.6, -14, 176, 12), (25.2, -14, 184, 9), (34, 12.6, 0, 9),
                            (42.4, 12.7, 4, 11), (52.6, 14.2, -3, 10), (65.4, 14.1, 2, 12)):
        site.put(old_target, x, z, site.rng.integers(OLD_TARGETS), yaw=yaw, lean=lean)
    for x, z, yaw in ((10.8, -7.6, 70), (20.6, 6.8, 120), (33, -2.6, 80), (44, 3, 100)):      # shot off their feet
        with site.at(x, .08, z, yaw, pitch=88), site.detail(solid=False):
            site.panel(-.85, .85, -1.35, 1.35, 0, sprite(f"silhouette_{site.rng.integers(OLD_TARGETS)}").tinted(.62))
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
    with site.at(70, 0, -1, yaw=82), site.at(z=-2.3):
        grime.strewn(site, grime.on_wall, (-8, 8), (1, 5.4), 46, (grime.streaks, 3, 3, grime.DIRT),
                     (grime.cloud, 2.4, 1.6, grime.RUST), (grime.splash, .7, .7, grime.SOOT), (grime.drips, 2, 2, grime.SOOT))
    site.put(vehicle, 50, -10.6, BURNT_CAR, yaw=24)
    site.put(vehicle, 57, 10.8, BLUE_VAN, yaw=196)
    for x, z in ((46, 8), (46.6, 8.9), (62, -6), (21, -10.4), (27.5, 10.2)):
        site.put(tyre, x, z)


def sides(site):
    site.put(container, 25, 15.2, .56, .24, .16)
    site.put(container, 39, 15.6, .42, .46, .3, yaw=3)
    site.put(container, 38.4, -15.6, .3, .4, .46, yaw=-2)
    site.put(hoarding, 20.2, -14.6, 20, 4.4, yaw=180)
    site.put(hoarding, 60, 15, 18, 4.6)
    site.put(gabions, 55, -14.8, 5, 2)
    site.put(gabions, 10, 14.6, 5)
    site.put(concrete_barrier, 67, -12.4, yaw=12)
    site.put(pallet, 30.4, -13.9, yaw=180, lean=9)
    for x, z, yaw, words, height in ((25, 12.9, 0, "heads_only", 3), (38.4, -13.3, 180, "dont_miss", 2.9)):
        with site.at(x, height, z, yaw=yaw):
            site.box((-3.6, 3.6), (-.8, .8), (-.12, 0), PLANKS.tinted(.4), skip="Z", front=sprite(words))
            grime.strewn(site, grime.on_wall, (-5, 5), (-1.6, 1.4), 6, (grime.streaks, 3, 3, grime.RUST))
            holes(site, (-5.6, 5.6), (-2.2, 1.5), -.14, 40)
    with site.at(40, 0, 13.1):
        bed_sheet(site, 0, 4.7, "last_day")


def build(site):
    for part in (shelter, behind_the_line, targets, bunting, trap, sides):
        with site.random_stream(part.__name__):
            part(site)
