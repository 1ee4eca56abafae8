"""The fishermen's village behind its palisade, and the grove of palms that leads to it."""
import numpy as np

from kit.level.relief import scatter
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BULB, FLAME, PLANKS, TUNGSTEN, sprite
from kit.map.houses import gable
from kit.street.army import crates
from kit.street.fittings import bar, washing
from kit.street.furniture import body_bag, carton, fire_drum, pallet, stall
from kit.street.houses import Opening

from assets.levels.island._ground import PLACES, RAVINE, RISE, STEEP_PATH, height
from assets.levels.island._things import (BARK, RED, ROPE, TEAL, THATCH, WHITE, WOOD, boat, fern, low_wall, palm, rock,
                                          swaying_palm, torch)

FLOOR = 1.0                             # of a hut, above the ground
GATE = 70


def straw_roof(site, width, depth, rise):
    """Two layers, with a fringe along the eaves."""
    for y, size in ((0, 1.25), (.34, .8)):
        with site.at(y=y):
            gable(site, width, depth, rise, THATCH.tinted(site.rng.uniform(.82, 1)), WOOD.tinted(.62), size)
    half, end = depth / 2 + 1.25, width / 2 + 1.25
    with site.detail(2, solid=False):
        for side in (-1, 1):
            for x in np.arange(-end, end - .3, .72):
                drop = site.rng.uniform(.3, .75)
                site.two_sided([(x, .02, side * half), (x + .72, .02, side * half), (x + .36, -drop, side * (half + .12))],
                               THATCH.tinted(.8))


def hut(site, width=7.0, depth=6.0, wall=WOOD, door=TEAL):
    """On posts, with its porch towards -z."""
    tall, front = 3.9, -depth / 2
    for x in (-width / 2 + .3, width / 2 - .3):
        for z in (front - 1.9, front, depth / 2 - .3):
            bar(site, (x, -.6, z), (x, FLOOR if z > front else FLOOR + tall, z), .17, BARK)
    site.box((-width / 2 - .2, width / 2 + .2), (FLOOR - .22, FLOOR), (front - 2.2, depth / 2 + .1), WOOD.tinted(.85))
    with site.at(y=FLOOR):
        window = Opening(width * .14, width * .14 + 1.5, 1.3, 2.7, None)
        entry = Opening(-width * .3, -width * .3 + 1.7, 0, 3, None)
        with site.at(z=front), site.detail(8):
            pierced_wall(site, -width / 2, width / 2, 0, tall, wall, [entry, window])
            for hole in (entry, window):
                site.box((hole.x0, hole.x1), (hole.y0, hole.y1), (0, .3), WOOD.tinted(.5), skip="zZ", inward=True)
                with site.circuit("torches"):
                    site.panel(hole.x0, hole.x1, hole.y0, hole.y1, .3, BULB.tinted(.34, .24, .16).shining(.55, TUNGSTEN))
            for x in (window.x0 - .62, window.x1):
                site.box((x, x + .62), (1.2, 2.8), (-.1, 0), door, skip="Z")
            site.box((entry.x0 - .9, entry.x0), (0, 3), (-.12, 0), door, skip="yZ")
        site.box((-width / 2, width / 2), (0, tall), (front, depth / 2), wall.tinted(.9), skip="zyY")
        with site.at(y=tall), site.random_stream("roof"):
            straw_roof(site, width, depth + 1.4, 2.9)
        for x in (-width / 2 + .2, width / 2 - .2):
            bar(site, (x, 1.1, front - 2), (x, 1.1, front), .07, BARK)
        bar(site, (entry.x1 + .4, 1.1, front - 2), (width / 2 - .2, 1.1, front - 2), .07, BARK)
        with site.circuit("torches"), site.at(entry.x1 + .5, 2.9, front - .4):
            site.lathe([(.02, .4), (.17, .25), (.17, 0), (.02, -.08)], BULB.shining(2.6, TUNGSTEN), 6)
            site.lamp((0, -.3, -.5), TUNGSTEN, 34, at_dusk=1)
    for step in range(3):
        site.box((entry.x0 - .1, entry.x1 + .1), (0, FLOOR - .28 * (step + 1)),
                 (front - 2.6 - step * .4, front - 2.2 - step * .4), WOOD, skip="yZ")
    with site.at(0, 0, -1.2):
        site.obstacle(width + .6, depth + 3, 6)


def totem(site):
    """Carved from one trunk, and looking towards -z."""
    y = 0
    for number, (tint, high) in enumerate((((.8, .3, .18), 1.9), ((.25, .55, .5), 1.7), ((.9, .68, .3), 1.8),
                                           ((.8, .3, .18), 1.4))):
        with site.at(y=y), site.detail(7):
            site.lathe([(.72, 0), (.84, .3), (.84, high - .3), (.7, high)], PLANKS.tinted(*tint), 8)
            for x in (-.34, .34):
                site.box((x - .17, x + .17), (high * .56, high * .78), (-.96, -.6), WHITE, skip="Z")
                site.box((x - .07, x + .07), (high * .6, high * .74), (-1.0, -.9), BULB.tinted(.04), skip="Z")
            site.box((-.5, .5), (high * .18, high * .34), (-.98, -.6), BULB.tinted(.1, .03, .02), skip="Z")
            site.box((-.14, .14), (high * .36, high * .6), (-1.2, -.7), PLANKS.tinted(*tint), skip="Z")
        y += high
    for side in (-1, 1):
        site.two_sided([(side * .7, 5, 0), (side * 2.7, 6.4, .2), (side * 2.3, 5.2, .1), (side * .7, 4.2, 0)], RED)
    site.obstacle(1.8, 1.8, 4)


def fire_pit(site):
    for turn in range(0, 360, 40):
        with site.at(yaw=turn), site.at(z=1.5), site.detail(3):
            site.block(.85, .5, .6, PLANKS.tinted(.5, .48, .46))
    site.lathe([(1.3, .02), (1, .3), (.1, .5)], sprite("embers").shining(1.6, (1.2, .7, .4)), 9)
    for turn in (10, 100, 190, 280):
        with site.at(yaw=turn):
            bar(site, (0, .1, 1.2), (0, 1.5, .1), .14, PLANKS.tinted(.25))
    site.lamp((0, 3, 0), FLAME, 190, at_dusk=.25)
    site.obstacle(3, 3, 2)


def fish_rack(site):
    for x in (-2.6, 2.6):
        bar(site, (x - .7, 0, 0), (x, 3, 0), .1, BARK)
        bar(site, (x + .7, 0, 0), (x, 3, 0), .1, BARK)
    for y in (2.1, 2.9):
        bar(site, (-3, y, 0), (3, y, 0), .06, BARK)
        with site.detail(1, solid=False):
            for x in np.arange(-2.3, 2.4, .46):
                site.two_sided([(x, y, 0), (x - .14, y - .4, 0), (x, y - .85, 0), (x + .14, y - .4, 0)],
                               WHITE.tinted(.7, .72, .75))
    site.obstacle(6, 1, 3)


def palisade(site, x0, x1):
    """Pointed stakes along x."""
    with site.detail(3):
        for x in np.arange(x0, x1, .8):
            top = site.rng.uniform(4.2, 5.2)
            with site.at(x + .4, -.6, site.rng.normal() * .06):
                site.lathe([(.4, 0), (.38, top), (.03, top + .9)], BARK.tinted(site.rng.uniform(.75, 1)), 5)
    bar(site, (x0, 3, -.45), (x1, 3, -.45), .1, ROPE)
    with site.at((x0 + x1) / 2):
        site.obstacle(x1 - x0, 1, 5)


def fence(site):
    with site.at(GATE, 7, 0, yaw=-90):
        palisade(site, 41, 47)
        palisade(site, 53, 58)
        for x in (46.6, 53.4):
            bar(site, (x, 0, 0), (x, 7.4, 0), .34, BARK)
        bar(site, (45.4, 6.8, 0), (54.6, 6.8, 0), .26, BARK)
        site.box((47.6, 52.4), (5.4, 6.6), (-.1, .1), RED, skip="y")


def houses(site):
    for x, z, yaw, width, wall, door in ((78, 73, 0, 8, WOOD, TEAL), (90, 75, 4, 7, WOOD.tinted(.8, .9, .9), RED),
                                         (102, 73, -14, 8, WOOD, WHITE), (81.6, 46.4, 176, 7, WOOD.tinted(.95, .85, .7), RED),
                                         (91, 46, 184, 8, WOOD, TEAL), (110, 49, 210, 6, WOOD.tinted(.8, .9, .9), TEAL),
                                         (73.4, 63, 88, 7, WOOD, WHITE)):
        site.put(hut, x, z, width, 6, wall, door, yaw=yaw)
    site.put(totem, 94, 65.6, yaw=28)
    site.put(fire_pit, 87, 60)
    site.put(fish_rack, 84, 67.4, yaw=12)
    site.put(fish_rack, 101, 53.6, yaw=74)
    site.put(stall, 108, 71, .8, .3, .2, yaw=30)
    site.put(boat, 97, 50, TEAL, yaw=-62)
    for x, z, count in ((74, 44.6, 4), (107, 54.4, 3), (96.4, 69.6, 5)):
        site.put(crates, x, z, count)
    for thing, x, z in ((fire_drum, 104, 66), (carton, 78, 62), (carton, 92, 55), (pallet, 75.6, 56), (body_bag, 81, 61),
                        (body_bag, 98, 61)):
        site.put(thing, x, z, yaw=site.rng.uniform(0, 360))
    for x, start, end in ((81.4, 69, 52.4), (105.8, 69, 55.6)):
        washing(site, (x, 13.4, start), (x, 13.2, end))
        for z in (start, end):
            bar(site, (x, 7, z), (x, 13.5, z), .1, BARK)
    for x, z in ((72, 46.2), (72, 53.6), (82, 56), (93, 57), (92.4, 70), (109.6, 56), (109.6, 67.2)):
        site.put(torch, x, z)


def grove(site):
    for x, z in ((3, 45), (16, 55.4), (20, 43.6), (27, 52), (33, 44.6), (38, 55.6), (43, 47), (50, 54.6), (55, 44), (62, 55),
                 (65, 45.4), (-2, 54), (13.4, 40), (2.4, 36), (110, 40), (95.6, 38), (74, 82), (85, 82.6), (97, 82), (109, 80),
                 (116, 73), (117, 50), (66, 60), (66, 40)):
        site.put(palm, x, z, site.rng.uniform(7.6, 12.5), 8, yaw=site.rng.uniform(0, 360))
    for x, z, size in ((10, 51, 1.6), (36, 49.6, 2.2), (58, 49, 1.8), (24, 57, 2.6), (46, 41.6, 2.8)):
        site.put(rock, x, z, size, 1.2)
    with site.at(52, 7, 50.6, yaw=12):
        low_wall(site, 4)
    for x, z in ((13.2, 30), (2.8, 20), (97.4, 30), (108.4, 22), (30, 46)):
        site.put(torch, x, z)
    for x, z in ((24, 46.2), (48, 52.8)):
        site.put(swaying_palm, x, z)
    site.put(crates, 40, 52, 4)
    site.put(body_bag, 30, 50.6, yaw=40)


def undergrowth(site):
    """Also palms for a distance, where nobody walks."""
    def off(x, z):
        return min(place.distance(x, z) for place in PLACES)

    scatter(site, fern, 620, (-40, 190), (8, 92), lambda x, z: .2 < off(x, z) < 5 and height(x, z) > 2)
    scatter(site, fern, 90, (2, 70), (43, 56), lambda x, z: abs(z - 49.5) > 3.4)
    scatter(site, palm, 120, (-44, 190), (12, 100), lambda x, z: 5 < off(x, z) < 14 and 4 < height(x, z) < 17, 8.5, 6, 2)


def loose_rocks(site):
    """Along the edges of the paths that climb."""
    def is_edge(x, z):
        return any(.1 < place.distance(x, z) < 1.4 for place in (STEEP_PATH, RAVINE, RISE))

    for xs, zs in (((2, 14), (14, 44)), ((97, 109), (14, 44)), ((110, 138), (55, 68))):
        scatter(site, rock, 46, xs, zs, is_edge, 1.1, 1.1, False)


def build(site):
    for part in (fence, houses, grove, undergrowth, loose_rocks):
        with site.random_stream(part.__name__):
            part(site)
