"""Half a freighter on the sand. The sun falls through its plates, and the way leads in at the stern."""
import numpy as np

from kit.level.surfaces import BULB, FLAME, IRON, METAL, PLANKS
from kit.street.army import container, crates
from kit.street.fittings import bar
from kit.street.furniture import body_bag, carton, pallet, rubble, tyre

from assets.levels.island._things import ROPE, WHITE, palm, rock, swaying_palm, torch

STERN, MIDDLE, LENGTH, BEAM, DECK = 63, -1.5, 40, 7.6, 11.5
STATIONS = 14
WATER_LINE, TOPSIDES = METAL.tinted(.58, .22, .15), METAL.tinted(.20, .42, .46)
RUST, RIB = METAL.tinted(.52, .34, .24), METAL.tinted(.34, .22, .16)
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
                if is_open or is_lost and at < STATIONS - 2:
                    continue
                paint = site.pick((RUST, WATER_LINE if row < 2 else TOPSIDES, WATER_LINE if row < 2 else TOPSIDES))
                plate = [near[row], near[row + 1], far[row + 1], far[row]]
                site.face(plate[::-side], paint.tinted(site.rng.uniform(.8, 1)))
                site.face(plate[::side], RIB.tinted(site.rng.uniform(1, 1.5)))
            if (side, at) not in BREACH:
                start, end = near[1], far[1]
                with site.at(*(start + end) / 2, yaw=-np.degrees(np.arctan2(end[2] - start[2], end[0] - start[0]))):
                    site.obstacle(np.hypot(*(end - start)[[0, 2]]) + .2, 1.0, 5)
        for at in range(STATIONS + 1):
            site.pipe(frame(at, side), .17, RIB, 5)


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
                site.box((left[0] - .1, left[0] + LENGTH / STATIONS + .1), (left[1] + .16, left[1] + .26), (z, z + .9),
                         PLANKS.tinted(site.rng.uniform(.45, .8)))


def inside(site):
    for thing, x, z, *details in ((crates, 9, 4, 6), (crates, 20.5, -3.6, 4), (pallet, 15, 4.6), (carton, 12, -4),
                                  (carton, 26, 3.4), (body_bag, 17, .6), (tyre, 23, 4), (crates, 31, 1.5, 5)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 90))
    for x, z, drop in ((6, 2.6, 4), (13.6, -3, 6), (18, 3, 3), (24, -2, 5)):
        with site.detail(1, solid=False):
            bar(site, (x, DECK, z), (x + .4, DECK - drop, z + .3), .05, ROPE)
    with site.circuit("torches"), site.at(21, 6.4, 0):
        bar(site, (0, .5, 0), (0, 4, 0), .04, IRON)
        site.lathe([(.05, .6), (.3, .4), (.3, 0), (.05, -.1)], BULB.shining(2.6, FLAME), 8)
        site.lamp((0, -.6, 0), FLAME, 110, at_dusk=1)


def funnel(site):
    """It lies on its side, along x."""
    turns, white = np.arange(12) * np.pi / 6, ((0, 2.3, TOPSIDES), (2.3, 3.6, WHITE), (3.6, 6.4, TOPSIDES))
    with site.detail(5):
        for start, end, paint in white:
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


def cargo(site):
    for x, z, yaw, lean, tint in ((72, 9.6, 12, 0, (.78, .34, .16)), (92, 10.6, -24, 5, (.20, .46, .56)),
                                  (113, -19, 40, -6, (.80, .62, .20)), (75, -24, 30, 9, (.78, .34, .16))):
        site.put(container, x, z, *tint, yaw=yaw, lean=lean, lift=-.35)
    site.put(funnel, 82, 8.4, yaw=-14)
    site.put(anchor, 98, -12, yaw=30)
    for x, z, count in ((60, 10.6, 5), (100, 4, 4), (69, -12.4, 5)):
        site.put(crates, x, z, count)
    for thing, x, z, *details in ((tyre, 58, -8), (carton, 80, -12), (carton, 83, -13.4), (pallet, 88, -12.6),
                                  (body_bag, 95, -9.6), (rubble, 104, 11, 5, 3, 12), (body_bag, 59, 2)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    for x, z in ((57.4, -2), (57.4, 10.6), (108, 11.6), (97.6, 12.6)):
        site.put(torch, x, z)


def nature(site):
    for x, z, size, high in ((56, -14, 3, 1.4), (112, 2, 3.6, 1.7), (113, -13, 4, 1.5), (85, 15.6, 2.8, 1.2), (64, 15, 3.2, 1.4),
                             (100, -27, 3, 1), (90, -33, 2.2, .8), (58, -26, 3.4, 1.2)):
        site.put(rock, x, z, size, high, z > -16)
    for x, z, high in ((67, 13.4, 9), (110, 10, 10), (78, 15.4, 8), (95.4, 14, 9.4)):
        site.put(palm, x, z, high, yaw=180 + site.rng.normal() * 60)
    for x, z in ((104, 12.6), (58, 12.6)):
        site.put(swaying_palm, x, z)


def build(site):
    with site.at(STERN, 1, MIDDLE), site.detail(5):
        for part in (hull, deck):
            with site.random_stream(part.__name__):
                part(site)
    with site.at(STERN, 0, MIDDLE), site.random_stream("inside"):
        inside(site)
    for part in (cargo, nature):
        with site.random_stream(part.__name__):
            part(site)
