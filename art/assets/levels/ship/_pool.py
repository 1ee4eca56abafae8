"""The pool deck: a slide, an upper promenade to port, lifeboats to starboard, and a bar on the terrace before the ballroom."""
import numpy as np

from kit.level import grime
from kit.level.canvas import BLOCK, Canvas
from kit.level.rooms import Hall, gallery, pillar, railing, room, stair_run, stairs
from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, GLAZED, IRON, METAL, METAL_TAG, sprite
from kit.street.fittings import bed_sheet, ladder
from kit.street.furniture import body_bag, paper
from kit.street.houses import Opening, empty
from kit.street.plaza import cafe_table

from assets.levels.ship._belongings import cushion, drinks, life_jackets, lounger, suitcases, towel
from assets.levels.ship._plan import BAR, HALF, POOL, STERN, TERRACE
from assets.levels.ship._things import (BRASS, DARK, DECK, MAHOGANY, NAVY, ORANGE, PLUSH, RED, WARM, WHITE, bunting, deck_front,
                                        exit_lamp, festoon, life_rafts, life_ring, locker, notice, palm, plate, rope, trodden,
                                        weathered)
from assets.levels.ship._tiles import DECKING, PLATES, WAINSCOT

BASIN, DEPTH = ((18.0, 40.0), (-7.0, 7.0)), 3.2
TURQUOISE, TILES = (.34, .84, .90), GLAZED.tinted(.38, .56, .58)
PROMENADE, PROMENADE_Y = ((10.0, 44.0), (13.6, HALF)), 5.76
STORES = Hall((-16, -8.5), (5, 17), 5)          # in the house astern; whoever waits beside its door isn't seen from the deck
SUNCLOTH = (.56, .24, .19), (.62, .59, .52), (.24, .34, .42)


def deck(site):
    (x0, x1), (z0, z1) = BASIN
    with site.detail(8):
        for xs, zs in (((STERN, x0), (-HALF, HALF)), ((x1, POOL[1]), (-HALF, HALF)), ((x0, x1), (-HALF, z0)),
                       ((x0, x1), (z1, HALF))):
            site.slab(*xs, *zs, 0, DECKING)
    site.floor(*POOL, .3 - HALF, HALF - .3)
    with site.at(y=TERRACE):
        with site.detail(8):
            site.slab(*BAR, -HALF, HALF, 0, DECKING)
        site.floor(*BAR, .3 - HALF, HALF - .3)
        trodden(site, (51, 65), (-18, 18), 48)
    with site.at(BAR[0], yaw=90), site.detail(6):
        site.panel(-HALF, HALF, 0, TERRACE, 0, PLATES)
        site.box((-HALF, HALF), (TERRACE - .3, TERRACE + .02), (-.12, 0), NAVY, skip="xXZ")
        for x, name, wide in ((-9, "no_smoking", 2.4), (9.4, "to_ballroom", 2.2), (14, "muster_b", 1.3)):
            notice(site, x, .5, name, wide, .8 if name == "muster_b" else .5, .06)
        weathered(site, (-18, 18), (.4, 1.2), 9)
    with site.at(BAR[0] - stair_run(TERRACE), yaw=90):
        stairs(site, 11, TERRACE, DECKING)
    for xs, zs, count in (((-7, 17), (-18, 18), 66), ((41, 49), (-18, 18), 22), ((18, 40), (-18, -8.5), 26),
                          ((18, 40), (8.5, 18), 20)):
        trodden(site, xs, zs, count)


def basin(site):
    (x0, x1), (z0, z1) = BASIN
    rim = GLAZED.tinted(.62, .66, .66)
    with site.detail(7):
        site.box((x0, x1), (-DEPTH, 0), (z0, z1), TILES, skip="Y", inward=True)
        for xs, zs in (((x0 - .9, x1 + .9), (z0 - .9, z0)), ((x0 - .9, x1 + .9), (z1, z1 + .9)), ((x0 - .9, x0), (z0, z1)),
                       ((x1, x1 + .9), (z0, z1))):
            site.box(xs, (0, .22), zs, rim, skip="y")
    for yaw, away, half in ((0, z1, 11), (180, -z0, 11), (90, x1, 7), (-90, -x0, 7)):
        with site.at(29 * (half == 11), 0, 0, yaw=yaw), site.at(z=away):
            grime.strewn(site, grime.on_wall, (-half, half), (-1.4, -.4), half, (grime.streaks, 3, 2.4, (.45, .50, .38)),
                         (grime.cloud, 4, 1.6, (.40, .46, .36)))
    with site.at(y=-DEPTH):                                     # who bled there has sunk, or climbed out
        grime.on_ground(site, 33, -2.4, grime.splash(site.rng), 10, 8, (.34, .08, .07))
        grime.strewn(site, grime.on_ground, (20, 38), (-6, 6), 9, (grime.cloud, 6, 4, (.40, .48, .38)))
    grime.on_ground(site, 41, -3, grime.smear(site.rng), 6, 1.8, grime.BLOOD, yaw=20)
    with site.circuit("mains"):
        for yaw, away in ((0, z1), (180, -z0)):
            with site.at(29, -1.5, 0, yaw=yaw), site.at(z=away):
                for x in (-8, -2.7, 2.7, 8):
                    is_lit = x * (1 if yaw else -1) not in (2.7, -8)
                    with site.at(x, 0, 0, pitch=-90), site.detail(4):
                        site.lathe([(.46, 0), (.4, .08)], METAL.tinted(.6), 9,
                                   lid=BULB.shining(1.9, (.5, .95, 1)) if is_lit else DARK)
                    if is_lit:
                        site.lamp((x, 0, -2), TURQUOISE, 40, at_dusk=1)
        for x in (22, 34):
            site.lamp((x, 1.6, 0), TURQUOISE, 20, at_dusk=1)
    with site.detail(4):
        for x in (x0 + .1, x1 - .1):
            for z in (-.5, .5):
                way = 1 if x < 29 else -1
                site.pipe([(x + way * .5, -2, z), (x + way * .5, 1, z), (x, 1.6, z), (x - way * .9, 1.5, z),
                           (x - way * 1.1, .2, z)],
                          .07, METAL.tinted(.7), 5)
    with site.at(sum(BASIN[0]) / 2):
        site.obstacle(x1 - x0 + 1, z1 - z0 + 1, 2)
    for x, z, tint in ((24, 3, ORANGE), (33.6, -3.4, RED)):      # nobody came back for them
        with site.at(x, -.42, z, roll=5), site.detail(4, solid=False):
            site.lathe([(.6, 0), (1.15, 0), (1.2, .3), (.9, .48), (.6, .3), (.6, 0)], tint, 12)
    with site.at(28, -.38, 4.6, yaw=34), site.detail(5, solid=False):
        cushion(site, (-.6, .6), .2, (-1.7, 1.7), CLOTH.tinted(*SUNCLOTH[2]))


def slide(site):
    """Down a spiral into the pool, which lies at high x."""
    turns = np.radians(np.linspace(180, 630, 32))
    spiral = np.stack([np.cos(turns) * 3.5, np.linspace(9, 1.5, 32), np.sin(turns) * 3.5], 1)
    path = np.concatenate([spiral, [(1.6, 1.3, -3.5), (3.4, 1.15, -3.5), (5.2, 1.05, -3.5)]])
    ahead, up = np.gradient(path, axis=0) * (1, 0, 1), np.array((0, 1, 0))
    aside = np.cross(ahead, up) / np.linalg.norm(ahead, axis=1)[:, None]
    arc = np.linspace(-1.75, 1.75, 7)[:, None]
    rings = path[:, None] + aside[:, None] * np.sin(arc) - up * np.cos(arc)
    paint = METAL.tinted(.62, .41, .27)

    def sections(order):
        """Bolted together, and each faded in its own way."""
        tints = site.rng.uniform(.72, 1, 12)

        def dress(_side, corners):
            number = np.linalg.norm(path[:, None] - corners.mean(0), axis=2).argmin()
            return paint.tinted(tints[number // 3] * (.9 if order < 0 else 1)), corners[:, (0, 1)] + corners[:, 2:]
        return dress

    with site.detail(4):
        for order in (1, -1):
            site.skin(rings[:, ::order], None, closed=False, dress=sections(order))
        for ring in rings[1:-1:3]:
            site.pipe(ring - (0, .03, 0), .075, IRON, 3)
        site.pipe([(0, 0, 0), (0, 11, 0)], .34, WHITE, 8)
        site.lathe([(.8, 0), (.8, .12), (.4, .2)], IRON, 10)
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
    gallery(site, x0, x1, z0, z1, PROMENADE_Y, DECKING, .5)
    with site.at(x0 - stair_run(PROMENADE_Y), 0, z1 - 2.7, yaw=90):
        stairs(site, 4, PROMENADE_Y, DECKING)
    railing(site, [(x0, PROMENADE_Y, z0 + .1), (x1, PROMENADE_Y, z0 + .1), (x1, PROMENADE_Y, z1 - .1),
                   (x0, PROMENADE_Y, z1 - .1)], WHITE)
    site.box((x0, x1), (PROMENADE_Y - .55, PROMENADE_Y - .1), (z0 - .06, z0), NAVY, skip="xXZ")
    for number, x in enumerate(np.linspace(x0 + 1, x1 - 1, 5)):
        with site.at(x, 0, z0 + .5):
            pillar(site, .5, PROMENADE_Y - .5, WHITE)
            with site.at(z=-.25):
                notice(site, 0, 2.4, ("to_boats", "drinks", "no_diving", "muster_a", "missed_1")[number], 1 if number else 1.6,
                       1.1 if number else .44)
        is_lit = number % 2 == 0
        with site.circuit("mains" if is_lit else None), site.detail(4), site.at(x, PROMENADE_Y - .5, 16.4):
            site.lathe([(.04, -.26), (.3, -.2), (.38, 0)], BULB.shining(1.4, WARM) if is_lit else BULB.tinted(.3), 9)
            if is_lit:
                site.lamp((0, -.9, 0), WARM, 34, at_dusk=1)
    for x, tint in zip((16, 19, 33), SUNCLOTH):
        with site.at(x, PROMENADE_Y, 18, yaw=90):
            lounger(site, *tint)
    with site.at(y=PROMENADE_Y):
        trodden(site, (11, 43), (14.6, 18.6), 20)
    with site.at(37, 0, z0, yaw=0):
        bed_sheet(site, 0, PROMENADE_Y + 1.4, "help_us")


def bar(site):
    """Faces -z."""
    with site.detail(7):
        site.box((-5, 5), (0, 2), (-.8, .4), WAINSCOT, skip="y")
        site.box((-5.3, 5.3), (2, 2.16), (-1.1, .5), MAHOGANY)
        site.pipe([(-4.9, .4, -1.05), (4.9, .4, -1.05)], .06, BRASS, 5)
        with site.circuit("mains"):
            site.box((-5, 5), (1.7, 1.8), (-.86, -.8), BULB.shining(.9, TURQUOISE), skip="xXZ")
            site.box((-5, 5), (1.6, 4.3), (2.2, 2.6), MAHOGANY, skip="Z",
                     front=sprite("bottles", GLASS_TAG).shining(.9, (1, .84, .6)))
            site.lamp((0, 4, .2), WARM, 34, at_dusk=1)
        with site.at(z=2.2):
            plate(site, 0, 4.3, "lido_bar", 3.8, .9, light=(.5, 1, .95))
        site.box((-5, 5), (0, 1.6), (2.2, 2.6), MAHOGANY, skip="yZ")
        for x in (-3.8, -1.9, 1.9, 3.8):
            with site.at(x, .42 * (x == 1.9), -2, roll=0 if x != 1.9 else 86):
                site.lathe([(.4, 0), (.06, .1), (.06, 1.5), (.42, 1.55), (.44, 1.64), (.4, 1.74)], METAL.tinted(.7), 9, lid=PLUSH)
        with site.at(-4.2, 0, -.8):
            notice(site, 0, .7, "drinks", .8, 1.1)
    for x in (-3.4, 0, 3.2):
        with site.at(x, 2.16, -.4):
            drinks(site, 4, 1.2)
    with site.at(z=1):
        site.obstacle(10.6, 4, 4)


BOAT = (-5.6, .05), (-5.2, .5), (-4.4, .8), (-3, .96), (-1, 1), (1, 1), (3, .96), (4.4, .8), (5.2, .5), (5.6, .05)


def boat(site, from_afar=False):
    """Hangs 5.4 above the rail, and 3.2 outside it, which is at low z."""
    sections = BOAT[::2] + BOAT[-1:] if from_afar else BOAT
    hood, hull = METAL.tinted(.60, .33, .19), METAL.tinted(.56, .56, .52)

    def dress(side, corners):
        return (hood if side < 5 else hull), corners[:, (0, 1)]

    turns = np.arange(10) * np.pi / 5
    rings = [np.stack([np.full(10, x), 5.4 + np.sin(turns) * 1.75 * size, -3.2 - np.cos(turns) * 1.9 * size], 1)
             for x, size in sections]
    with site.detail(3):
        site.skin(rings, None, dress=dress)
        for side in () if from_afar else (-1, 1):               # the strake, and the line that swimmers hold on to
            site.pipe([(x, 5.4, -3.2 + side * 1.95 * size) for x, size in BOAT[1:-1:2]], .1, DARK, 3)
            ends = np.linspace(-4, 4, 13)
            site.pipe([(x, 5.1 - .28 * (number % 2), -3.2 + side * 1.9) for number, x in enumerate(ends)], .03,
                      CLOTH.tinted(.6), 3)
        for x in (-2.7, -.9, .9, 2.7):                          # windows, which lie on the hood
            for grown, out, surface in ((.1, .02, hull), (0, .04, DARK)):
                low, high = 5.76 - grown, 6.3 + grown
                below, above = (out - 1.3 - .35 * (y - 5.4) for y in (low, high))
                site.face([(x + .45 + grown, low, below), (x + .45 + grown, high, above), (x - .45 - grown, high, above),
                           (x - .45 - grown, low, below)], surface)
        site.pipe([(-5, 3.9, -3.2), (5, 3.66, -3.2)], .12, hull.tinted(.5), 4)
    if not from_afar:
        with site.detail(9), site.at(0, 5.3, -1.2, yaw=180):
            site.panel(-2.5, 2.5, -.2, .3, 0, sprite("boat_7"))


def davits(site, from_afar=False):
    """Cranes for a boat over the side, which is at low z."""
    with site.detail(3):
        for x in (-4.2, 4.2):
            site.pipe([(x, 0, -.2), (x, 6, 0), (x, 8.4, -1), (x, 9, -3.2)], (.32, .28, .22, .14), WHITE, 4 if from_afar else 7)
            if from_afar:
                continue
            for y in (1.2, 4):
                with site.at(x, y, -.16):
                    site.lathe([(.36, 0), (.4, .06), (.4, .24), (.36, .3)], IRON, 8)
            with site.at(x, 9, -3.2, roll=90):
                site.lathe([(.02, -.1), (.3, -.1), (.3, .1), (.02, .1)], IRON, 9)
            site.box((x - .3, x + .3), (1.6, 2.4), (.1, .44), NAVY)
            with site.at(x):
                site.obstacle(.8, .8, 4)


def lifeboat(site, from_afar=False):
    """On its davits over the side, which is at low z."""
    boat(site, from_afar)
    davits(site, from_afar)
    for x in (-4.2, 4.2):
        site.pipe([(x, 9, -3.2), (x, 6.4, -3.2)], .05, IRON, 3)


def gone_boat(site):
    """Its ropes still swing; between them the moon stands on the sea."""
    davits(site)
    with site.detail(3, solid=False):
        site.pipe([(-4.2, 9, -3.2), (-4.1, 5, -3.1), (-4.3, -3, -3.4)], .05, IRON, 3)
        site.pipe([(4.2, 9, -3.2), (4.1, 6.6, -3.1), (4.4, 5.2, -3.3)], .05, IRON, 3)


def rail_sign(site, x, name, width, height):
    """Tied to a railing along x; read from low z."""
    with site.at(x, .9, -.12, roll=site.rng.normal() * 4), site.detail(8):
        site.panel(-width / 2, width / 2, 0, height, 0, sprite(name))
        site.box((-width / 2, width / 2), (0, height), (0, .04), DARK, skip="z")


def sides(site):
    for yaw in (0, 180):
        with site.at(yaw=yaw), site.at(z=HALF - .1):
            way = 1 if yaw == 0 else -1
            for (x0, x1), y in ((POOL, 0), (BAR, TERRACE)):
                railing(site, [(way * x0, y, 0), (way * x1, y, 0)], WHITE)
                site.box(sorted((way * x0, way * x1)), (y, y + .35), (-.08, 0), WHITE, skip="xXyZ")
            for x in (3, 20, 47, 58):
                with site.at(way * x, 1.1 + (x > 50) * TERRACE, -.1):
                    life_ring(site)
            for x, name, wide, high in ((-3, "muster_a", 1.5, 1), (15.4, "boat_7", 3, .4), (22, "no_smoking", 2.2, .44),
                                        (34, "muster_b", 1.5, 1), (44.4, "to_boats", 2, .5)):
                rail_sign(site, way * x, name, wide, high)
            with site.at(y=TERRACE):
                rail_sign(site, way * 62, "muster_b", 1.5, 1)
    for x, thing in ((9, lifeboat), (27, gone_boat)):
        with site.at(x, 0, 1.2 - HALF):
            thing(site)
    with site.at(BAR[0] + .1, TERRACE):
        for side in (-1, 1):
            railing(site, [(0, 0, side * 5.6), (0, 0, side * (HALF - .2))], WHITE)


def easel(site, name):
    """Leans back; faces -z."""
    with site.detail(8), site.at(pitch=-9):
        for x in (-.6, .6):
            site.pipe([(x, 0, 0), (x * .3, 3.1, .04)], .045, MAHOGANY, 4)
        site.pipe([(0, 2.8, .05), (0, 0, 1.1)], .045, MAHOGANY, 4)
        site.box((-.66, .66), (1, 2.75), (-.1, -.03), MAHOGANY, front=sprite(name))


def fronts(site):
    with site.at(BAR[1], TERRACE, yaw=90):
        deck_front(site, HALF, 3, [Opening(-4.5, 4.5, 0, 4.8, empty)])
        with site.detail(8):
            for x in (-5, 5):
                site.box((x - .5, x + .5), (0, 5), (-1.2, 0), WAINSCOT, skip="yYZ")
                for y, high in ((0, .3), (4.6, .4)):
                    site.box((x - .62, x + .62), (y, y + high), (-1.32, 0), MAHOGANY, skip="yZ")
            site.box((-5.6, 5.6), (5, 5.6), (-2.8, 0), NAVY, skip="Z")
            with site.circuit("mains"):
                for x in np.arange(-5.2, 5.3, .8):
                    with site.at(x, 5.3, -2.8, pitch=-90):
                        site.lathe([(.11, 0), (.05, .12)], BULB.shining(1.7, WARM), 5, lid=BULB.shining(1.7, WARM))
                for x in (-3, 3):
                    site.lamp((x, 4.2, -2.2), WARM, 34, at_dusk=1)
        with site.at(z=-2.5):
            plate(site, 0, 5.6, "ballroom", 8.2, 1.4, light=(1, .66, .36))
        with site.at(5.9, 0, -1.3, yaw=12):
            easel(site, "programme")
        exit_lamp(site, 7.6, 3.9, 26)
        for x, name, wide, high in ((-7.2, "stay_in", 1, 1.35), (-8.4, "missed_0", .8, 1.05), (9, "deck_plan", 2.2, 1.3),
                                    (-15.6, "missed_2", .8, 1.05), (16, "pool_closed", 2, .75)):
            notice(site, x, .3 if wide > 1.9 else .4, name, wide, high, .07)
        bed_sheet(site, -12.6, DECK + 1.2, "turn_back")
        weathered(site, (-18, 18), (1.4, 4.4), 14, blood=2)
    with site.at(BAR[1] + 6, TERRACE + 3 * DECK):
        site.pipe([(0, 0, 0), (0, 11, 0)], (.5, .2), WHITE, 8)
        for y, reach in ((4, 3.6), (7.5, 2.4)):
            site.box((-.3, .3), (y, y + .3), (-reach, reach), WHITE.tinted(.8))
        site.box((-.4, .4), (9, 9.6), (-2, 2), NAVY)
    with site.at(STERN, yaw=-90):
        deck_front(site, HALF, 2, [Opening(9.7, 12.3, 0, 4, empty)])
        site.panel(-12.1, -9.9, 0, 4, -.07, sprite("steel_door", METAL_TAG))
        with site.at(12.3, 0, -.1, yaw=-118), site.detail(8):   # the other one stands open
            site.box((-2.5, 0), (.05, 3.95), (-.06, .06), WHITE.tinted(.8), front=sprite("steel_door", METAL_TAG))
        for x in (-11, 11):
            exit_lamp(site, x, 4.1, 24)
            notice(site, x + 1.9, 2.2, "crew_only", 1.2, .36, .06)
        for x, name in ((-4, "pool_closed"), (2, "no_diving"), (5.6, "high_voltage")):
            notice(site, x, .3, name, 2 if x < 0 else 1.1, .8 if x < 0 else 1.25, .06)
        with site.at(-7.4):
            locker(site)
        weathered(site, (-18, 18), (1.4, 4.4), 14, blood=2)
        railing(site, [(-HALF, 2 * DECK, -.4), (HALF, 2 * DECK, -.4)], WHITE)


def stores(site):
    with STORES.frame(site):
        with site.detail(5):
            room(site, STORES.width, STORES.length, STORES.height, PLATES.tinted(.5), DECKING.tinted(.5), METAL.tinted(.2),
                 [STORES.doorway("X", 11, width=2.6, height=4)])
        with site.circuit("mains"):
            site.lamp((-1, 4, 0), WARM, 16, at_dusk=1)
        for x, z in ((-2.6, -4), (-2.8, .4)):
            site.put(suitcases, x, z, 4)
        site.put(life_jackets, -2.4, 4.4, 5)


def changing_cabins(site):
    """In a row below the promenade, with room enough behind them for whoever doesn't want to be seen. They face -z."""
    site.box((-2.9, 2.9), (0, 5.2), (0, 1.6), WAINSCOT.tinted(1, .95, .9), skip="yY")
    for number, x in enumerate((-2.1, -.7, .7, 2.1)):
        with site.detail(8):
            site.box((x - .62, x + .62), (.3, 3.7), (-.08, 0), (NAVY, WHITE)[number % 2], skip="Z")
            site.box((x - .3, x + .3), (3, 3.2), (-.1, -.08), DARK, skip="Z")
            site.box((x + .42, x + .5), (1.8, 2.1), (-.16, -.08), BRASS, skip="Z")
    notice(site, 0, 4, "no_diving", 1, 1, .04)
    weathered(site, (-2.6, 2.6), (.6, 3), 4)
    with site.at(z=.8):
        site.obstacle(5.8, 1.6, 5)


def funnel(site):
    """On the after deckhouse, in her line's colours."""
    turns = np.arange(18) * np.pi / 9
    heights = (0, 9, RED), (9, 11, WHITE), (11, 13, RED), (13, 15.4, DARK)
    with site.detail(3):
        for low, high, paint in heights:
            site.skin([np.stack([np.sin(turns) * 5.6 - y * .22, np.full(18, y), np.cos(turns) * 3.4], 1) for y in (low, high)],
                      paint)
        for y in (4.4, 9, 15.4):
            site.pipe([(np.sin(turn) * 5.66 - y * .22, y, np.cos(turn) * 3.46) for turn in (*turns, 0)], .12, DARK, 3)
        site.face([(np.sin(turn) * 5.6 - 3.4, 15.3, np.cos(turn) * 3.4) for turn in turns], DARK.tinted(.4))
        for z in (-1.2, 1.2):
            site.pipe([(-3, 15, z), (-3.6, 17.4, z)], .6, DARK, 8)
    with site.circuit("mains"):
        for z in (-6, 6):
            site.lamp((9, 2, z), (1, .84, .66), 150, aim=(-1, .7, -z * .1), cone=70, at_dusk=1)


def shuffleboard():
    """The court's lines, as a mask."""
    canvas = Canvas(96, 384, "#000000")
    for points in ([(.1, .02), (.9, .02), (.9, .98), (.1, .98), (.1, .02)], [(.1, .1), (.5, .36), (.9, .1)], [(.1, .1), (.9, .1)],
                   [(.26, .2), (.74, .2)], [(.1, .9), (.5, .64), (.9, .9)], [(.1, .9), (.9, .9)], [(.26, .8), (.74, .8)]):
        canvas.line(points, "#ffffff", 4)
    for text, y in (("10", .25), ("8", .14), ("-10", .04), ("10", .7), ("8", .82), ("-10", .92)):
        canvas.text(text, (.34, y, .66, y + .04), "#ffffff", BLOCK)
    return canvas.pixels()[..., 0] * np.clip(.8 + canvas.noise(9) * .3, 0, 1)


def left_behind(site):
    for x, z, yaw, tint in ((21, -10.4, 4, 1), (24, -10.4, -3, 2), (27, -10.5, 2, 1), (33, -10.3, 8, 0), (36, -10.4, -6, 1),
                            (21, 10.2, 183, 0), (27, 10.3, 178, 1), (30.4, 10.5, 210, 2), (36, 10.2, 181, 1)):
        site.put(lounger, x, z, *SUNCLOTH[tint], yaw=yaw)
    with site.at(27, 0, 16.6):
        bar(site)
    with site.at(37.4, 0, 14.9), site.random_stream("changing_cabins"):
        changing_cabins(site)
    with site.at(y=TERRACE):
        for x, z in ((64.6, -8), (64.6, 9.6)):
            with site.at(x, 0, z):
                palm(site, 1.2)
        for x, z, tint in ((61, -15.4, 2), (56, 12.4, 2), (61.4, 15, 0)):
            with site.at(x, 0, z):
                cafe_table(site, *SUNCLOTH[tint])
                with site.at(y=1.5):
                    drinks(site, 3, .5)
        for x, z in site.rng.uniform((52, -16), (65, 16), (12, 2)):
            site.put(paper, x, z, lift=TERRACE)
    for x, z in ((-5.6, -5), (-5.6, 5), (16, -10), (42.4, 10.4), (47.6, 17.4)):
        site.put(palm, x, z)
    site.put(life_rafts, 39, -17.8, 3)
    site.put(suitcases, 45, -8, 5)
    site.put(suitcases, 3, 9, 3)
    site.put(life_jackets, 13, -15, 5)
    site.put(life_jackets, 30, -15.4, 4)
    site.put(body_bag, 44.5, 7, yaw=30)
    site.put(body_bag, 2, -8, yaw=100)
    for x, z in ((21.4, -17.6), (33, -16.8), (5.6, -17.4), (-4, 17.6)):
        site.put(rope, x, z)
    for x, z, yaw in ((29.6, -12.4, 20), (38.4, 9, 70), (8, -11, 130), (42, -14, 10)):
        site.put(towel, x, z, yaw=yaw)
    for x, z in site.rng.uniform((-6, -17), (48, 17), (26, 2)):
        if not (17 < x < 41 and abs(z) < 8):
            site.put(paper, x, z)
    with site.at(8, .1, -14.4, yaw=90, pitch=90):
        site.decal(shuffleboard(), 3.4, 13, (1.9, 1.85, 1.7), .3)
    for x, z, size in ((44, 2, 5), (30, -12.6, 5), (6, 10, 5), (41.6, -11, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 45, -2, grime.smear(site.rng), 9, 1.8, grime.BLOOD, yaw=-50)


def lamps(site):
    for start, end in (((-7.4, 10, -18), (13.5, 11.4, 0)), ((13.5, 11.4, 0), (44, 8, 13.7)), ((13.5, 11.4, 0), (45, 9, -18.6)),
                       ((45, 9, -18.6), (44, 8, 13.7)), ((45, 9, -18.6), (66.4, 10, -6)), ((44, 8, 13.7), (66.4, 10, 6))):
        festoon(site, start, end, 170)
    bunting(site, (13.5, 10.8, 0), (-7.4, 9, 17))
    bunting(site, (13.5, 10.8, 0), (30, 5.8, 13.6))
    bunting(site, (45, 8, -18.6), (66.4, 8.4, -12))
    for x, y, z in ((45, 9, -18.6), (44, 8, 13.7)):
        site.pipe([(x, 0, z), (x, y, z)], .14, WHITE, 6)


def build(site):
    for part in (deck, basin, promenade, sides, fronts, stores, left_behind, lamps):
        with site.random_stream(part.__name__):
            part(site)
    site.put(slide, 13.5, 0)
    with site.at(STERN - 10, 2 * DECK):
        funnel(site)
