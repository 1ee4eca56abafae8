"""Half a freighter on the sand, and the ducks that she carried. The sun falls through her plates; the way in is the stern."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import BULB, CLOTH, FLAME, IRON, PLANKS, sprite
from kit.street.army import container
from kit.street.fittings import bar
from kit.street.furniture import body_bag, pallet, paper, tyre

from assets.levels.island._gear import (PLASTIC, barrels, camp, cool_box, duck, fish_boxes, floats, hanging_net, litter, pots,
                                        spilt)
from assets.levels.island._signs import notice_board, plate, post
from assets.levels.island._things import ROPE, palm, rock, swaying_palm, torch
from assets.levels.island._tiles import HULL

STERN, MIDDLE, LENGTH, BEAM, DECK = 63, -1.5, 40, 7.6, 11.5
STATIONS = 14
WATER_LINE, TOPSIDES, CREAM = HULL.tinted(1, .70, .58), HULL.tinted(.62, .84, .88), HULL.tinted(1, .96, .84)
RUST, RIB, INSIDE = HULL.tinted(1, .86, .74), HULL.tinted(.90, .76, .66), HULL.tinted(.74, .84, .98)
NAMED = 9, 12                           # the stations between which her name stands
BREACH = {(-1, 8), (-1, 9), (1, 4), (1, 5)}     # the sides, -1 that to the sea, and stations through which one can step out


def frame(at, side):
    """From the keel to the rail, at that station."""
    along = at / STATIONS
    fullness = np.interp(along, (0, .2, .62, .88, 1), (.9, 1, 1, .5, .05))
    curve = ((-1.2, .45), (.4, .74), (2.9, .93), (5.6, 1), (8.6, 1.02), (DECK + 3 * max(along - .6, 0), 1.06))
    flare = np.interp(along, (0, .7, 1), (0, 0, 1.5))
    return np.array([(along * LENGTH + flare * y / DECK * 2.4, y, side * BEAM * wide * fullness) for y, wide in curve])


def hull(site):
    for side in (-1, 1):
        for at in range(STATIONS):
            near, far = frame(at, side), frame(at + 1, side)
            for row in range(len(near) - 1):
                is_open = (side, at) in BREACH and row < 3
                is_lost = site.chance(.30 if row > 2 else .10) or at == 0 and site.chance(.6)
                carries_name = row == 3 and NAMED[0] <= at < NAMED[1]
                if is_open or is_lost and at < STATIONS - 2 and not carries_name:
                    continue
                paint = site.pick((RUST, WATER_LINE if row < 2 else TOPSIDES, WATER_LINE if row < 2 else TOPSIDES))
                sheet = [near[row], near[row + 1], far[row + 1], far[row]]
                site.face(sheet[::-side], paint.tinted(site.rng.uniform(.8, 1)))
                site.face(sheet[::side], INSIDE.tinted(site.rng.uniform(.85, 1.05)))
            if (side, at) not in BREACH:
                start, end = near[1], far[1]
                with site.at(*(start + end) / 2, yaw=-np.degrees(np.arctan2(end[2] - start[2], end[0] - start[0]))):
                    site.obstacle(np.hypot(*(end - start)[[0, 2]]) + .2, 1.0, 5)
        for at in range(STATIONS + 1):
            site.pipe(frame(at, side), .17, RIB, 5)
        name_of(site, side)


def name_of(site, side):
    """On the plates of her bow."""
    def spot(at, up):
        low, high = frame(at, side)[3:5]
        return low + (high - low) * up + (0, 0, side * .1)

    left, right = NAMED if side < 0 else NAMED[::-1]
    with site.detail(8):
        site.face([spot(left, .2), spot(left, .85), spot(right, .85), spot(right, .2)], sprite("ship_name"))


def deck(site):
    """Beams, and what is left of the planks on them: stripes of shadow."""
    for at in range(STATIONS + 1):
        left, right = (frame(at, side)[-1] - (0, 1.1, 0) for side in (-1, 1))
        if at not in (3, 8):
            site.pipe([left, (left + right) / 2 + (0, .25, 0), right], .16, RIB, 4)
        else:
            site.pipe([left, left + (.6, -1.6, 4.4)], .16, RIB, 4)
        if at == STATIONS:
            break
        width = right[2] - left[2]
        for z in np.arange(left[2] + .5, right[2] - .5, 1.1):
            if site.chance(.42 if width > 8 else .9):
                site.box((left[0], left[0] + LENGTH / STATIONS), (left[1] + .16, left[1] + .26), (z, z + .9),
                         PLANKS.tinted(site.rng.uniform(.45, .8)))


def inside(site):
    for thing, x, z, *details in ((fish_boxes, 9, 4, 5), (barrels, 20.5, -3.6), (pallet, 15, 4.6), (floats, 12, -4),
                                  (cool_box, 26, 3.4), (body_bag, 17, .6), (tyre, 23, 4), (fish_boxes, 31, 1.5),
                                  (litter, 19, 1), (paper, 14, -1), (paper, 24, .6)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 90))
    for x, z, drop in ((6, 2.6, 4), (13.6, -3, 6), (18, 3, 3), (24, -2, 5)):
        with site.detail(1, solid=False):
            bar(site, (x, DECK, z), (x + .4, DECK - drop, z + .3), .05, ROPE)
    with site.at(10, 6.2, 5.4, yaw=8):
        hanging_net(site, 7, 3.4)
    with site.circuit("torches"), site.at(21, 6.4, 0):
        bar(site, (0, .5, 0), (0, 4, 0), .04, IRON)
        site.lathe([(.05, -.1), (.3, 0), (.3, .4), (.05, .6)], BULB.shining(2.6, FLAME), 8)
        site.lamp((0, -.6, 0), FLAME, 110, at_dusk=1)


def stains(site):
    """On her sides, within and without."""
    for side in (-1, 1):
        for at in np.arange(.6, STATIONS - 1, .7):
            near, far = frame(at - .5, side), frame(at + .5, side)
            row = site.rng.integers(1, 5)
            x, y, z = (near[row] + far[row]) / 2
            yaw = -np.degrees(np.arctan2(far[row][2] - near[row][2], far[row][0] - near[row][0]))
            mask, wide, high, colour = site.pick((
                (grime.streaks, 3, 4, (.56, .34, .22)), (grime.streaks, 2.4, 4, grime.SOOT),
                (grime.cloud, 4, 2.4, (.5, .52, .44)),
                (grime.splash, 2.2, 2, grime.BLOOD), (grime.drips, 2, 3, grime.OLD_BLOOD)))
            with site.at(x, y, z, yaw):
                site.decal(mask(site.rng), wide, high, colour, depth=1)


def funnel(site):
    """It lies on its side, along x."""
    turns, paints = np.arange(12) * np.pi / 6, ((0, 2.3, TOPSIDES), (2.3, 3.6, CREAM), (3.6, 6.4, TOPSIDES))
    with site.detail(5):
        for start, end, paint in paints:
            rings = [[(x, 1.9 + np.cos(turn) * 2.1, np.sin(turn) * 2.1) for turn in turns] for x in (start, end)]
            site.skin(rings, paint)
            site.skin([ring[::-1] for ring in rings], RIB.tinted(.6))
    with site.at(3.2):
        site.obstacle(6.4, 4.2, 4)


def anchor(site):
    site.pipe([(-1.7, .9, 0), (-1.2, 0, 0), (0, -.3, 0), (1.2, 0, 0), (1.7, .9, 0)], (.08, .26, .3, .26, .08), RIB, 6)
    site.pipe([(0, -.3, 0), (.3, 3, .6)], .2, RIB, 6)
    bar(site, (-.7, 2.6, .5), (1.3, 2.6, .6), .14, RIB)
    for link in range(14):
        with site.at(.5 + link * .52, .12, .8 + np.sin(link * .6) * .7, yaw=link * 27), site.detail(1, solid=False):
            site.block(.5, .2, .3, RIB)


def burst(site):
    """A container whose doors, towards -x, could no longer hold forty thousand ducks."""
    container(site, .56, .30, .17)
    with site.at(0, 1.5, -2.42), site.detail(8):
        plate(site, "load_ducks", 3.4, 1.7, .3)
    with site.at(-6.05, 0, 0, yaw=90):
        site.panel(-2.1, 2.1, .35, 4.6, -.02, CLOTH.tinted(.05))
        for side, turn in ((-1, 74), (1, -58)):
            with site.at(side * 2.15, .3, -.06, yaw=turn), site.detail(6):
                x0, x1 = sorted((0, -side * 2.1))
                site.box((x0, x1), (0, 4.3), (-.06, .06), HULL.tinted(.86, .5, .36), skip="y")
                for x in (-side * .6, -side * 1.5):
                    bar(site, (x, .1, -.1), (x, 4.2, -.1), .05)
        turns = np.arange(9) * np.pi / 8
        rings = [[(np.cos(turn) * 1.9 * wide, 2.2 * high, -np.sin(turn) * 3.4 * wide) for turn in turns]
                 for wide, high in ((1, 0), (.7, .45), (.3, .9), (.02, 1))]
        with site.detail(5):
            site.skin([ring[::-1] for ring in rings], PLASTIC.tinted(.7), closed=False)
        for _ in range(14):
            turn, wide = site.rng.uniform(.1, np.pi - .1), site.rng.uniform(.1, .95)
            with site.at(np.cos(turn) * 1.9 * wide, 2.2 * (1 - wide) - .04, -np.sin(turn) * 3.4 * wide, site.rng.uniform(0, 360),
                         *site.rng.normal(0, 40, 2)):
                duck(site, 1.1)


def cargo(site):
    site.put(burst, 72, 9.6, yaw=12, lift=-.35)
    for x, z, yaw, lean, tint in ((92, 10.6, -24, 5, (.18, .34, .40)), (113, -19, 40, -6, (.56, .44, .18)),
                                  (75, -24, 30, 9, (.52, .26, .14))):
        site.put(container, x, z, *tint, yaw=yaw, lean=lean, lift=-.35)
    with site.at(92, 2.6, 10.6, yaw=-24, pitch=5), site.at(-2, -.5, -2.5), site.detail(8):
        plate(site, "load_masks", 3.6, 1.1)
    site.put(funnel, 82, 8.4, yaw=-14)
    site.put(anchor, 98, -12, yaw=30)
    for thing, x, z, *details in ((fish_boxes, 60, 10.6), (pots, 100, 4), (barrels, 69, -12.4), (fish_boxes, 104.6, 10.8)):
        site.put(thing, x, z, *details)
    for thing, x, z, *details in ((tyre, 58, -8), (floats, 80, -12), (cool_box, 83, -13.4), (pallet, 88, -12.6),
                                  (body_bag, 95, -9.6), (body_bag, 59, 2), (litter, 62, -6),
                                  (litter, 101, 7), (floats, 107, 2), (paper, 60, 6), (paper, 96, 3), (paper, 104, -4),
                                  (floats, 61, -11)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    for x, z, count, reach in ((65, 8, 14, 4), (62, 0, 8, 6), (70, -13, 8, 8), (92, -13, 6, 9), (48, 4, 5, 6), (102, 6, 3, 6)):
        spilt(site, x, z, count, reach)
    site.put(camp, 109.4, -8, yaw=120)
    for x, z, yaw, name in ((57.6, 7.4, 74, "warning_wreck"), (110.6, 10.2, 44, "island_map")):
        site.put(post, x, z, name, yaw=yaw)
    site.put(notice_board, 49, 9.6, "note_boat", "missed_cook", "radio_calls", yaw=4)
    for x, z in ((57.4, -2), (57.4, 10.6), (108, 11.6), (97.6, 12.6)):
        site.put(torch, x, z)


def nature(site):
    for x, z, size, high in ((56, -14, 3, 2.2), (112, 2, 3.6, 2.8), (113, -13, 4, 2.6), (85, 15.6, 2.8, 2.2), (64, 15, 3.2, 2.6),
                             (100, -27, 3, 1), (90, -33, 2.2, .8), (58, -26, 3.4, 1.2), (103.6, 13.2, 1.3, .8)):
        site.put(rock, x, z, size, high, z > -16)
    for x, z, high in ((67, 13.4, 9), (116, 17, 10), (78, 15.4, 8), (95.4, 14, 9.4)):
        site.put(palm, x, z, high, yaw=180 + site.rng.normal() * 60)
    for x, z in ((86.4, 13.2), (58, 12.6)):
        site.put(swaying_palm, x, z)


def build(site):
    with site.at(STERN, 1, MIDDLE), site.detail(5):
        for part in (hull, deck, stains):
            with site.random_stream(part.__name__):
                part(site)
    with site.at(STERN, 0, MIDDLE), site.random_stream("inside"):
        inside(site)
    for part in (cargo, nature):
        with site.random_stream(part.__name__):
            part(site)
