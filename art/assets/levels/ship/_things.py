"""What all parts of the ship are made of."""
import numpy as np

from kit.level import grime
from kit.level.rooms import YAWS, pierced_wall, room
from kit.level.surfaces import (BULB, CLOTH, EXIT_GREEN, IRON, METAL, METAL_TAG, PANELS, PLANKS, RESIN, Surface, sprite)
from kit.street.fittings import cable

TEAK, MAHOGANY = PLANKS.tinted(.86, .80, .76), PLANKS.tinted(.62, .34, .22)
WHITE, NAVY, DARK = METAL.tinted(.86, .88, .92), METAL.tinted(.12, .20, .38), METAL.tinted(.15, .17, .21)
GOLD, RED, ORANGE = METAL.tinted(1, .72, .30), METAL.tinted(.72, .13, .09), METAL.tinted(.96, .36, .08)
CARPET, CREAM, CEILING = CLOTH.tinted(.50, .09, .10), PANELS.tinted(.98, .92, .84), RESIN.tinted(1, .98, .95)
PLATING = Surface("panels", METAL_TAG).tinted(.92, .95, 1)
HULL = PLATING.tinted(.26, .34, .52)
WARM = 1, .72, .43
DECK = 5.2                              # from one deck to the next, on her outside


def deck_front(site, half, decks, holes=()):
    """Faces -z: a white wall with a row of windows on each deck."""
    with site.detail(5):
        pierced_wall(site, -half, half, 0, decks * DECK, PLATING, holes)
    for deck in range(decks):
        y = deck * DECK
        site.box((-half, half), (y + DECK - .35, y + DECK), (-.6, 0), WHITE.tinted(.8), skip="xXZ")
        if deck:
            site.box((-half, half), (y + .2, y + .5), (-.05, 0), NAVY, skip="xXZ")
        for x in np.arange(2.4 - half, half - 1.6, 3.3):
            if deck == 0 and any(hole.x0 - 1.3 < x < hole.x1 + 1.3 for hole in holes):
                continue
            pane = sprite("saloon_lit").shining(1.5, (1, .84, .62)) if site.chance(.55) else sprite("saloon_dark")
            with site.circuit("mains" if pane.glow else None):
                site.panel(x - 1, x + 1, y + 1.7, y + 4, -.04, pane)
        grime.on_wall(site, site.rng.uniform(-half, half) * .8, y + 2, grime.streaks(site.rng), 12, 6, (.62, .5, .4))


def dado(site, x0, x1, holes=()):
    """Panelling with a gilded rail, along a wall that faces -z."""
    with site.detail(5):
        for y, thick, height, surface in ((0, .07, 2, MAHOGANY), (2, .12, .14, GOLD)):
            start = x0
            for hole in [*sorted((hole for hole in holes if hole.y0 <= y < hole.y1), key=lambda hole: hole.x0), None]:
                end = hole.x0 if hole else x1
                site.box((start, end), (y, y + height), (-thick, 0), surface, skip="xXZy")
                start = hole.x1 if hole else x1


def chamber(site, hall, doorways=(), floor=CARPET, walls=CREAM, ceiling=CEILING, detail=7):
    with hall.frame(site):
        with site.detail(detail):
            room(site, hall.width, hall.length, hall.height, walls, floor, ceiling, doorways)
        for name, yaw in YAWS.items():
            across, away = (hall.width, hall.length) if name in "zZ" else (hall.length, hall.width)
            with site.at(yaw=yaw), site.at(z=away / 2):
                dado(site, -across / 2, across / 2, [doorway for doorway in doorways if doorway.wall == name])


def sconce(site, x, y, power=22):
    """On a wall."""
    with site.detail(3), site.circuit("mains"):
        site.box((x - .07, x + .07), (y - .5, y), (-.3, 0), GOLD, skip="Z")
        with site.at(x, y, -.26):
            site.lathe([(.1, 0), (.22, .55)], BULB.shining(2.4, (1, .76, .46)), 7, lid=BULB.shining(3, (1, .8, .5)))
        site.lamp((x, y + .4, -.9), WARM, power, at_dusk=1)


def exit_lamp(site, x, y, power=22):
    """It burns when all others have failed."""
    site.box((x - .9, x + .9), (y, y + .9), (-.14, 0), DARK, skip="Z", front=sprite("way_out", METAL_TAG).shining(1.5))
    site.lamp((x, y, -1.1), EXIT_GREEN, power, at_dusk=1)


def festoon(site, start, end, power=60):
    """Bulbs on a wire."""
    path = cable(site, start, end, 1.3)
    with site.circuit("mains"), site.detail(1, solid=False):
        for point in np.concatenate([path[1:-1], (path[1:] + path[:-1]) / 2]):
            with site.at(*(point - (0, .3, 0))):
                site.block(.14, .2, .14, BULB.shining(3.4, (1, .62, .26)), skip="")
        for point in path[2:-1:2]:
            site.lamp(point - (0, .8, 0), WARM, power / 3, at_dusk=1)


def lounger(site, *tint):
    """Its head is at high z."""
    cloth = CLOTH.tinted(*tint)
    with site.detail(4):
        site.box((-.6, .6), (.6, .74), (-1.9, .5), cloth, skip="Z")
        site.two_sided([(-.6, .72, .5), (-.6, 1.8, 1.5), (.6, 1.8, 1.5), (.6, .72, .5)], cloth)
        for z in (-1.7, .4):
            site.box((-.58, .58), (0, .6), (z - .05, z + .05), WHITE, skip="yY")
    site.obstacle(1.2, 3.2)


def life_ring(site):
    """On a wall or a railing, facing -z."""
    def dress(side, corners):
        return (RED if side // 2 % 2 else WHITE), corners[:, (0, 1)]
    with site.at(pitch=-90), site.detail(4):
        site.lathe([(.5, 0), (.8, 0), (.84, .14), (.65, .22), (.46, .14), (.5, 0)], None, 12, dress=dress)


def life_jackets(site, count):
    """Dropped in a hurry."""
    with site.detail(4, solid=False):
        for _ in range(count):
            x, z = site.rng.uniform(-1.8, 1.8, 2)
            with site.at(x, 0, z, yaw=site.rng.random() * 360):
                for side in (-.34, .34):
                    site.box((side - .28, side + .28), (0, .2), (-.6, .6), ORANGE, skip="y")
                site.box((-.64, .64), (.2, .23), (-.1, .1), WHITE, skip="y")


def suitcases(site, count):
    with site.detail(4):
        for _ in range(count):
            x, z = site.rng.uniform((-1.1, -.7), (1.1, .7))
            with site.at(x, 0, z, yaw=site.rng.random() * 360):
                tint = site.pick(((.42, .2, .1), (.16, .26, .34), (.5, .4, .24), (.44, .08, .1)))
                site.block(1.3, site.pick((.5, .9)), .5, METAL.tinted(*tint), skip="y")


def round_table(site, has_candle=True, chairs=3):
    """Laid for four; some chairs have fallen."""
    linen = CLOTH.tinted(1, .96, .88)
    with site.detail(5):
        site.lathe([(1.42, .35), (1.3, 1.5), (1.24, 1.55)], linen, 12, lid=linen)
        if has_candle:
            site.box((-.07, .07), (1.55, 2.1), (-.07, .07), BULB.shining(2.2, (1, .72, .36)), skip="y")
            site.lamp((0, 2.6, 0), WARM, 5, at_dusk=1)
        for turn in site.rng.choice(4, chairs, replace=False) * 90 + 45:
            is_upright = site.chance(.6)
            with site.at(yaw=turn + site.rng.normal() * 9), site.at(0, 0 if is_upright else .5, 2.1,
                                                                    pitch=0 if is_upright else 88):
                site.box((-.46, .46), (.9, 1.04), (-.45, .45), CARPET)
                site.box((-.46, .46), (1.3, 2.3), (.4, .5), GOLD)
                for x in (-.4, .4):
                    site.box((x - .05, x + .05), (0, 1.3), (.38, .48), GOLD, skip="yY")
                    site.box((x - .05, x + .05), (0, .9), (-.42, -.34), GOLD, skip="yY")
    site.obstacle(2.8, 2.8)


def bollard(site):
    with site.detail(4):
        site.block(2.6, .2, 1, IRON, skip="y")
        for x in (-.8, .8):
            with site.at(x, .2):
                site.lathe([(.32, 0), (.3, .9), (.42, 1), (.42, 1.15)], IRON.tinted(1.2), 9, lid=IRON)
    site.obstacle(2.6, 1)


def palm(site, size=1.0):
    """In a tub."""
    with site.detail(4, solid=False):
        site.lathe([(.7, 0), (.9, 1.1), (.96, 1.3), (.8, 1.3)], NAVY, 10, lid=DARK)
        trunk = np.array([(0, 1.2, 0), (.12, 2.6 * size, .1), (.05, 4 * size, .25)])
        site.pipe(trunk, (.2, .15, .1), MAHOGANY, 6)
        for turn in np.arange(0, 360, 40) + site.rng.normal(0, 9, 9):
            leaf = CLOTH.tinted(.20, site.rng.uniform(.36, .5), .16)
            with site.at(*trunk[-1], yaw=turn, pitch=site.rng.normal() * 14):
                spine = [(0, 0, .1), (.42, .7, 1), (.36, .4, 2), (0, -.7, 2.9)]
                for (wide, y, z), (next_wide, next_y, next_z) in zip(spine, spine[1:]):
                    for side in (-1, 1):                        # each half droops from the rib
                        site.two_sided([(0, y, z), (side * wide, y - wide * .6, z),
                                        (side * next_wide, next_y - next_wide * .6, next_z),
                                        (0, next_y, next_z)], leaf)
    site.obstacle(1.6, 1.6, 4)


def bunting(site, start, end):
    """Pennants on a line."""
    path, dyes = cable(site, start, end, 1), ((.9, .16, .1), (.95, .9, .8), (.14, .3, .62), (.95, .66, .1))
    fractions = np.linspace(0, 8, 33)
    points = np.stack([np.interp(fractions, np.arange(9), path[:, axis]) for axis in range(3)], 1)
    with site.detail(2, solid=False):
        for number, (a, b) in enumerate(zip(points[:-1:2], points[1::2])):
            tip = (a + b) / 2 - (0, 1.1, 0) + site.rng.normal(0, .12, 3)
            site.two_sided([a, b, tip], CLOTH.tinted(*dyes[number % 4]))


def life_rafts(site, count):
    """In their canisters, along x."""
    with site.detail(4):
        for x in (np.arange(count) - (count - 1) / 2) * 3.2:
            for foot in (-.8, .8):
                site.box((x + foot - .1, x + foot + .1), (0, .6), (-.7, .7), NAVY, skip="y")
            with site.at(x - 1.3, 1.2, 0, roll=-90):
                site.lathe([(.1, 0), (.66, .12), (.7, 1.2), (.76, 1.25), (.76, 1.35), (.7, 1.4), (.66, 2.48), (.1, 2.6)],
                           WHITE, 10)
    site.obstacle(3.2 * count, 1.6)
