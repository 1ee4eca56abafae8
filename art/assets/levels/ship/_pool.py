"""The pool deck: a slide, an upper promenade to port, lifeboats to starboard, and a bar on the terrace before the ballroom."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, GLAZED, GLASS_TAG, IRON, METAL, sprite
from kit.street.fittings import ladder
from kit.street.furniture import body_bag
from kit.street.houses import Opening, empty
from kit.street.plaza import cafe_table

from assets.levels.ship._plan import BAR, HALF, POOL, STERN, TERRACE
from assets.levels.ship._things import (CARPET, DARK, DECK, GOLD, MAHOGANY, NAVY, ORANGE, RED, TEAK, WARM, WHITE, bunting,
                                        deck_front, exit_lamp, festoon, life_jackets, life_rafts, life_ring, lounger,
                                        palm, suitcases)

BASIN, DEPTH = ((18.0, 40.0), (-7.0, 7.0)), 3.2
TURQUOISE, TILES = (.18, .86, 1), GLAZED.tinted(.46, .86, .94)
PROMENADE, PROMENADE_Y = ((10.0, 44.0), (13.6, HALF)), 5.76


def deck(site):
    (x0, x1), (z0, z1) = BASIN
    with site.detail(6):
        for xs, zs in (((STERN, x0), (-HALF, HALF)), ((x1, POOL[1]), (-HALF, HALF)), ((x0, x1), (-HALF, z0)),
                       ((x0, x1), (z1, HALF))):
            site.slab(*xs, *zs, 0, TEAK)
    site.floor(*POOL, .3 - HALF, HALF - .3)
    with site.at(y=TERRACE):
        with site.detail(6):
            site.slab(*BAR, -HALF, HALF, 0, TEAK)
        site.floor(*BAR, .3 - HALF, HALF - .3)
    with site.at(BAR[0], yaw=90), site.detail(5):
        site.panel(-HALF, HALF, 0, TERRACE, 0, WHITE)
        site.box((-HALF, HALF), (TERRACE - .3, TERRACE + .02), (-.12, 0), NAVY, skip="xXZ")
    with site.at(BAR[0] - stair_run(TERRACE), yaw=90):
        stairs(site, 11, TERRACE, TEAK)


def basin(site):
    (x0, x1), (z0, z1) = BASIN
    with site.detail(7):
        site.box((x0, x1), (-DEPTH, 0), (z0, z1), TILES, skip="Y", inward=True)
        for xs, zs in (((x0 - .9, x1 + .9), (z0 - .9, z0)), ((x0 - .9, x1 + .9), (z1, z1 + .9)), ((x0 - .9, x0), (z0, z1)),
                       ((x1, x1 + .9), (z0, z1))):
            site.box(xs, (0, .22), zs, GLAZED.tinted(.9, .95, 1), skip="y")
    with site.circuit("mains"):
        for yaw, away in ((0, z1), (180, -z0)):
            with site.at(29, -1.5, 0, yaw=yaw), site.at(z=away):
                for x in (-8, -2.7, 2.7, 8):
                    site.panel(x - .4, x + .4, -.4, .4, -.04, BULB.shining(3.6, (.5, 1, 1)))
                    site.lamp((x, 0, -1.6), TURQUOISE, 46, at_dusk=1)
        for x in (22, 29, 36):
            site.lamp((x, 1.6, 0), TURQUOISE, 24, at_dusk=1)
    with site.detail(4):
        for x in (x0 + .1, x1 - .1):
            for z in (-.5, .5):
                way = 1 if x < 29 else -1
                site.pipe([(x + way * .5, -2, z), (x + way * .5, 1, z), (x, 1.6, z), (x - way * .9, 1.5, z),
                           (x - way * 1.1, .2, z)],
                          .07, METAL, 5)
    with site.at(sum(BASIN[0]) / 2):
        site.obstacle(x1 - x0 + 1, z1 - z0 + 1, 2)
    for x, z, tint in ((24, 3, ORANGE), (33.6, -3.4, RED)):      # nobody came back for them
        with site.at(x, -.42, z, roll=5), site.detail(4, solid=False):
            site.lathe([(.6, 0), (1.15, 0), (1.2, .3), (.9, .48), (.6, .3), (.6, 0)], tint, 12)


def slide(site):
    """Down a spiral into the pool, which lies at high x."""
    turns = np.radians(np.linspace(180, 630, 32))
    spiral = np.stack([np.cos(turns) * 3.5, np.linspace(9, 1.5, 32), np.sin(turns) * 3.5], 1)
    path = np.concatenate([spiral, [(1.6, 1.3, -3.5), (3.4, 1.15, -3.5), (5.2, 1.05, -3.5)]])
    ahead, up = np.gradient(path, axis=0) * (1, 0, 1), np.array((0, 1, 0))
    aside = np.cross(ahead, up) / np.linalg.norm(ahead, axis=1)[:, None]
    arc = np.linspace(-1.75, 1.75, 7)[:, None]
    rings = path[:, None] + aside[:, None] * np.sin(arc) - up * np.cos(arc)
    with site.detail(5):
        for order, paint in ((1, ORANGE), (-1, ORANGE.tinted(.85))):
            site.skin(rings[:, ::order], paint, closed=False)
        site.pipe([(0, 0, 0), (0, 11, 0)], .34, WHITE, 8)
        for point in path[3:32:5]:
            site.pipe([(0, point[1] - 1, 0), point - (0, 1, 0)], .09, WHITE, 4)
        site.box((-7, -3), (7.7, 8), (-1.7, 1.7), NAVY)
        for x in (-6.8, -3.6):
            for z in (-1.5, 1.5):
                site.pipe([(x, 0, z), (x, 10.4 if x < -4 else 7.7, z)], .13, WHITE, 5)
        site.pipe([(-6.8, 10.3, -1.5), (-6.8, 10.3, 1.5)], .08, WHITE, 4)
    railing(site, [(-6.8, 8, 1.6), (-3.2, 8, 1.6)], WHITE)
    railing(site, [(-6.8, 8, -1.6), (-3.2, 8, -1.6)], WHITE)
    ladder(site, (-7.4, 0, 0), (-6.9, 9.4, 0), .5)
    site.obstacle(8, 8.4, 3)
    with site.at(-5):
        site.obstacle(5, 4, 3)


def promenade(site):
    (x0, x1), (z0, z1) = PROMENADE
    gallery(site, x0, x1, z0, z1, PROMENADE_Y, TEAK, .5)
    with site.at(x0 - stair_run(PROMENADE_Y), 0, z1 - 2.7, yaw=90):
        stairs(site, 4, PROMENADE_Y, TEAK)
    railing(site, [(x0, PROMENADE_Y, z0 + .1), (x1, PROMENADE_Y, z0 + .1), (x1, PROMENADE_Y, z1 - .1),
                   (x0, PROMENADE_Y, z1 - .1)], WHITE)
    site.box((x0, x1), (PROMENADE_Y - .55, PROMENADE_Y - .1), (z0 - .06, z0), NAVY, skip="xXZ")
    for x in np.linspace(x0 + 1, x1 - 1, 5):
        with site.at(x, 0, z0 + .5):
            pillar(site, .5, PROMENADE_Y - .5, WHITE)
        with site.circuit("mains"), site.detail(3):
            site.box((x - 1.4, x + 1.4), (PROMENADE_Y - .6, PROMENADE_Y - .5), (16.2, 16.6), BULB.shining(3, WARM), skip="Y")
            site.lamp((x, PROMENADE_Y - 1.1, 16.4), WARM, 26, at_dusk=1)
    for x, tint in ((16, (.9, .3, .2)), (19, (.9, .9, .85)), (33, (.2, .5, .7))):
        with site.at(x, PROMENADE_Y, 18, yaw=90):
            lounger(site, *tint)


def bar(site):
    """Faces -z."""
    with site.detail(6):
        site.box((-5, 5), (0, 2), (-.8, .4), MAHOGANY, skip="y")
        site.box((-5.3, 5.3), (2, 2.2), (-1.1, .5), GOLD.tinted(.7))
        with site.circuit("mains"):
            site.box((-5, 5), (1.7, 1.86), (-.86, -.8), BULB.shining(1.8, TURQUOISE), skip="xXZ")
            site.box((-5, 5), (1.6, 4.8), (2.2, 2.6), MAHOGANY, skip="Z",
                     front=sprite("bottles", GLASS_TAG).shining(1.5, (1, .84, .6)))
            site.lamp((0, 4, .6), WARM, 34, at_dusk=1)
        site.box((-5, 5), (0, 1.6), (2.2, 2.6), MAHOGANY, skip="yZ")
        for x in (-3.8, -1.9, 1.9, 3.8):
            with site.at(x, 0, -2, roll=0 if x != 1.9 else 86):
                site.lathe([(.4, 0), (.06, .1), (.06, 1.5), (.42, 1.55), (.42, 1.7)], METAL, 8, lid=CARPET)
    with site.at(z=1):
        site.obstacle(10.6, 4, 4)


def boat(site):
    """Hangs 5.4 above the rail, and 3.2 outside it, which is at low z."""
    def dress(side, corners):
        return (ORANGE if side < 5 else WHITE), corners[:, (0, 1)]
    turns = np.arange(10) * np.pi / 5
    sections = (-5.6, .05), (-5, .62), (-3, .96), (3, .96), (5, .62), (5.6, .05)
    rings = [np.stack([np.full(10, x), 5.4 + np.sin(turns) * 1.75 * size, -3.2 - np.cos(turns) * 1.9 * size], 1) for x,
             size in sections]
    with site.detail(4):
        site.skin(rings, None, dress=dress)
        for x in (-3.6, -1.2, 1.2, 3.6):
            site.box((x - .5, x + .5), (6.2, 6.8), (-1.68, -1.5), DARK, skip="xXyYZ")


def lifeboat(site):
    """On its davits over the side, which is at low z."""
    boat(site)
    with site.detail(4):
        for x in (-4.2, 4.2):
            site.pipe([(x, 0, -.2), (x, 6, 0), (x, 8.4, -1), (x, 9, -3.2)], (.32, .28, .22, .14), WHITE, 6)
            site.pipe([(x, 9, -3.2), (x, 6.4, -3.2)], .05, IRON, 3)
            with site.at(x):
                site.obstacle(.8, .8, 4)


def sides(site):
    for yaw in (0, 180):
        with site.at(yaw=yaw), site.at(z=HALF - .1):
            way = 1 if yaw == 0 else -1
            for (x0, x1), y in ((POOL, 0), (BAR, TERRACE)):
                railing(site, [(way * x0, y, 0), (way * x1, y, 0)], WHITE)
                site.box(sorted((way * x0, way * x1)), (y, y + .35), (-.08, 0), WHITE, skip="xXyZ")
            for x in (3, 22, 47, 58):
                with site.at(way * x, 1.1 + (x > 50) * TERRACE, -.1):
                    life_ring(site)
    for x in (9, 27):
        with site.at(x, 0, 1.2 - HALF):
            lifeboat(site)
    with site.at(BAR[0] + .1, TERRACE):
        for side in (-1, 1):
            railing(site, [(0, 0, side * 5.6), (0, 0, side * (HALF - .2))], WHITE)


def fronts(site):
    with site.at(BAR[1], TERRACE, yaw=90):
        deck_front(site, HALF, 3, [Opening(-4.5, 4.5, 0, 4.8, empty)])
        with site.detail(8):
            for x in (-5, 5):
                site.box((x - .5, x + .5), (0, 5.2), (-1.2, 0), GOLD.tinted(.8), skip="yZ")
            site.box((-5.6, 5.6), (5, 5.8), (-2.8, 0), NAVY, skip="Z")
            with site.circuit("mains"):
                site.box((-5.4, 5.4), (5.2, 5.5), (-2.86, -2.8), BULB.shining(2, WARM), skip="xXZ")
                for x in (-3, 3):
                    site.lamp((x, 4.6, -1.8), WARM, 40, at_dusk=1)
        exit_lamp(site, 7.2, 3.9, 26)
    with site.at(BAR[1] + 6, TERRACE + 3 * DECK):
        site.pipe([(0, 0, 0), (0, 11, 0)], (.5, .2), WHITE, 8)
        for y, reach in ((4, 3.6), (7.5, 2.4)):
            site.box((-.3, .3), (y, y + .3), (-reach, reach), WHITE.tinted(.8))
        site.box((-.4, .4), (9, 9.6), (-2, 2), NAVY)
    with site.at(STERN, yaw=-90):
        deck_front(site, HALF, 2)
        for x in (-11, 11):
            site.panel(x - 1.1, x + 1.1, 0, 4, -.07, sprite("cabin_door"))
            exit_lamp(site, x, 4.1, 24)
        railing(site, [(-HALF, 2 * DECK, -.4), (HALF, 2 * DECK, -.4)], WHITE)


def funnel(site):
    """On the after deckhouse, in her line's colours."""
    turns = np.arange(18) * np.pi / 9
    heights = (0, 9, RED), (9, 11, WHITE), (11, 13, RED), (13, 15.4, DARK)
    with site.detail(3):
        for low, high, paint in heights:
            site.skin([np.stack([np.sin(turns) * 5.6 - y * .22, np.full(18, y), np.cos(turns) * 3.4], 1) for y in (low, high)],
                      paint)
        site.face([(np.sin(turn) * 5.6 - 3.4, 15.3, np.cos(turn) * 3.4) for turn in turns], DARK.tinted(.4))
        for z in (-1.2, 1.2):
            site.pipe([(-3, 15, z), (-3.6, 17.4, z)], .6, DARK, 8)
    with site.circuit("mains"):
        for z in (-6, 6):
            site.lamp((9, 2, z), (1, .84, .66), 150, aim=(-1, .7, -z * .1), cone=70, at_dusk=1)


def left_behind(site):
    for x, z, yaw, tint in ((21, -10.4, 4, (.9, .9, .86)), (24, -10.4, -3, (.2, .5, .7)), (27, -10.5, 2, (.9, .9, .86)),
                            (33, -10.3, 8, (.9, .3, .2)), (36, -10.4, -6, (.9, .9, .86)),
                            (21, 10.2, 183, (.9, .3, .2)), (27, 10.3, 178, (.9, .9, .86)),
                            (30.4, 10.5, 210, (.2, .5, .7)), (36, 10.2, 181, (.9, .9, .86))):
        site.put(lounger, x, z, *tint, yaw=yaw)
    with site.at(27, 0, 16.6):
        bar(site)
    with site.at(y=TERRACE):
        for x, z in ((64.6, -8), (64.6, 9.6)):
            with site.at(x, 0, z):
                palm(site, 1.2)
        for x, z, tint in ((61, -15.4, (.16, .4, .62)), (56, 12.4, (.16, .4, .62)), (61.4, 15, (.8, .2, .14))):
            with site.at(x, 0, z):
                cafe_table(site, *tint)
    for x, z in ((-5.6, -5), (-5.6, 5), (16, -10), (42.4, 10.4), (47.6, 17.4)):
        site.put(palm, x, z)
    site.put(life_rafts, 39, -17.8, 3)
    site.put(suitcases, 45, -8, 5)
    site.put(suitcases, 3, 9, 3)
    site.put(life_jackets, 13, -15, 5)
    site.put(life_jackets, 30, -15.4, 4)
    site.put(body_bag, 44.5, 7, yaw=30)
    site.put(body_bag, 2, -8, yaw=100)
    for x, z, size in ((44, 2, 5), (30, -12.6, 5), (6, 10, 5), (41.6, -11, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 45, -2, grime.smear(site.rng), 9, 1.8, grime.BLOOD, yaw=-50)


def lamps(site):
    for start, end in (((-7.4, 10, -18), (13.5, 11.4, 0)), ((13.5, 11.4, 0), (44, 8, 13.7)), ((13.5, 11.4, 0), (45, 9, -18.6)),
                       ((45, 9, -18.6), (44, 8, 13.7)), ((45, 9, -18.6), (66.4, 10, -6)), ((44, 8, 13.7), (66.4, 10, 6))):
        festoon(site, start, end, 210)
    bunting(site, (13.5, 10.8, 0), (-7.4, 9, 17))
    bunting(site, (13.5, 10.8, 0), (30, 5.8, 13.6))
    bunting(site, (45, 8, -18.6), (66.4, 8.4, -12))
    for x, y, z in ((45, 9, -18.6), (44, 8, 13.7)):
        site.pipe([(x, 0, z), (x, y, z)], .14, WHITE, 6)


def build(site):
    for part in (deck, basin, promenade, sides, fronts, left_behind, lamps):
        with site.random_stream(part.__name__):
            part(site)
    site.put(slide, 13.5, 0)
    with site.at(STERN - 10, 2 * DECK):
        funnel(site)
