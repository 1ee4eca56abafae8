"""The bow under the moon: a landing pad between winch houses, the forecastle with the foremast, and the bridge above the door.

Here the Wolf King leaps from height to height."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import railing, stair_run, stairs
from kit.level.surfaces import BULB, FLAME, GLASS_TAG, IRON, METAL, METAL_TAG, PLASTER, WATER, sprite
from kit.street.fittings import bed_sheet, cable, ladder
from kit.street.furniture import body_bag, cone, fire_drum, paper
from kit.street.houses import Opening, empty

from assets.levels.ship._belongings import clothes, life_jackets, suitcases
from assets.levels.ship._plan import FORECASTLE, HALF, LOWER, RAISED, SEA, SHOULDER, STERN, TIP, WELL, half_beam
from assets.levels.ship._things import (BRASS, DARK, DECK, HULL, NAVY, ORANGE, RED, WARM, WHITE, bollard, deck_front, exit_lamp,
                                        life_rafts, life_ring, locker, notice, porthole, rope, trodden, weathered)
from assets.levels.ship._tiles import DECK_PAINT, PLATES

BULWARK, PLATE = 2.3, .1                        # its height and thickness
PAD = 187.0                                     # x of the landing pad's middle
LINES = PLASTER.tinted(.84, .85, .82)           # paint, long walked on
WINCH_HOUSES = (193.0, 11.6), (201.0, -10.6)


def planking(site, xs, y):
    """A deck as wide as the ship, and the floors on it."""
    with site.detail(7), site.sheet():
        for a, b in pairwise(xs):
            za, zb = half_beam(a), half_beam(b)
            site.face([(a, y, -za), (a, y, za), (b, y, zb), (b, y, -zb)], DECK_PAINT)
    with site.at(y=y):
        for x in xs[1:]:
            half = half_beam(x) - .2
            if half > 2:
                site.floor(xs[0], x, -half, half)
        for a, b in pairwise(xs):
            half = half_beam(b) - 1.5
            if half > 2:
                trodden(site, (a, b), (-half, half), round((b - a) * half * 2 * .1))


def hull(site):
    """Her sides, from the bulwark down to the water."""
    xs = [WELL[0], SHOULDER, 190, 200, FORECASTLE[0], 218, 226, 233, 238.5, TIP]
    for side in (-1, 1):
        for a, b in pairwise(xs):
            deck = LOWER + RAISED * (a >= FORECASTLE[0])
            (za, zb), top = side * half_beam(np.array((a, b))), deck + BULWARK
            inner = [(a, deck, za), (a, top, za), (b, top, zb), (b, deck, zb)]
            with site.detail(7):
                site.face(inner[::side], PLATES.tinted(.92))
            with site.detail(4):
                site.pipe([(a, top, za), (b, top, zb)], .16, NAVY, 5)
                for share in np.arange(.5, b - a, 2.6) / (b - a):        # stays that hold the bulwark up
                    x, z = a + (b - a) * share, za + (zb - za) * share
                    site.two_sided([(x, deck, z), (x, top - .1, z), (x, deck, z - side * .8)], WHITE)
            flares = 1 - .2 * np.clip((np.array((a, b)) - WELL[0]) / 40, 0, 1)       # from the water up to the well deck
            for y0, y1, paint in ((SEA, SEA + 3.2, RED), (SEA + 3.2, deck, HULL), (deck, top, HULL)):
                (a0, b0), (a1, b1) = ((za, zb) * (flares + (1 - flares) * min((y - SEA) / (LOWER - SEA), 1)) + side * PLATE
                                      for y in (y0, y1))
                outer = np.array([(a, y0, a0), (a, y1, a1), (b, y1, b1), (b, y0, b0)])
                with site.detail(.6, solid=False):
                    for corners in ((0, 1, 2), (0, 2, 3)):      # they are twisted
                        site.face(outer[list(corners)][::-side], paint)
        x = STERN - 26
        outer = [(x, SEA, side * HALF), (x, 0, side * HALF), (WELL[0], 0, side * HALF), (WELL[0], SEA, side * HALF)]
        with site.detail(.4, solid=False):
            site.face(outer[::-side], HULL)


def sea(site):
    with site.detail(.06, solid=False):
        for x0, x1 in zip(*(np.linspace(-420, 660, 7)[part] for part in (slice(-1), slice(1, None)))):
            for z0, z1 in ((-480, -160), (-160, 160), (160, 480)):
                site.slab(x0, x1, z0, z1, SEA, WATER.tinted(.30, .34, .48))


def landing_pad(site):
    """Lines on the deck, and green lamps in their cages round them."""
    turns = np.linspace(0, 2 * np.pi, 37)
    with site.detail(8):
        for a, b in pairwise(turns):
            site.face([(PAD + np.cos(turn) * reach, .014, np.sin(turn) * reach) for turn, reach in
                       ((a, 6.5), (a, 5.9), (b, 5.9), (b, 6.5))], LINES)
        for xs, zs in (((-2.6, 2.6), (-2.3, -1.5)), ((-2.6, 2.6), (1.5, 2.3)), ((-.4, .4), (-1.5, 1.5))):
            site.slab(PAD + xs[0], PAD + xs[1], *zs, .014, LINES)
    for number, turn in enumerate(np.arange(0, 2 * np.pi, np.pi / 6)):
        is_lit = number % 4 != 1
        with site.at(PAD + np.cos(turn) * 7.6, 0, np.sin(turn) * 7.6), site.circuit("mains" if is_lit else None), site.detail(4):
            site.lathe([(.26, 0), (.24, .07), (.13, .08)], IRON, 8)
            glass = BULB.shining(1.6, (.4, 1, .6)) if is_lit else BULB.tinted(.3)
            site.lathe([(.13, .08), (.13, .2), (.05, .27)], glass, 7, lid=glass)
            if is_lit:
                site.lamp((0, 1, 0), (.4, 1, .6), 7, at_dusk=1)


def decks(site):
    planking(site, [WELL[0], 180, 190, 200, FORECASTLE[0]], LOWER)
    planking(site, [FORECASTLE[0], 218, 226, 233, 238, TIP], LOWER + RAISED)
    half = half_beam(FORECASTLE[0])
    with site.at(FORECASTLE[0], LOWER, yaw=90), site.detail(7):
        site.panel(-half, half, 0, RAISED, 0, PLATES)
        site.box((-half, half), (RAISED - .35, RAISED + .02), (-.1, 0), NAVY, skip="xXZ")
        for x in (-2.6, 0, 2.6):
            with site.at(x, 1.15):
                porthole(site)
        for x, name, wide, high in ((-5.2, "winch", 1.1, 1.25), (5.2, "crew_only", 1.6, .45), (-12.4, "high_voltage", 1.1, 1.25),
                                    (12.6, "no_smoking", 2, .4)):
            notice(site, x, .7, name, wide, high, .05)
        weathered(site, (-14, 14), (.6, 1.8), 12)
    for z in (-8.6, 8.6):
        with site.at(FORECASTLE[0] - stair_run(RAISED), LOWER, z, yaw=90):
            stairs(site, 4.4, RAISED, DECK_PAINT)
    with site.at(FORECASTLE[0] + .1, LOWER + RAISED):
        railing(site, [(0, 0, -6.3), (0, 0, 6.3)], WHITE)
    with site.at(y=LOWER):
        landing_pad(site)


def bridge(site):
    """The front of her house, with the door from the lobby."""
    with site.at(WELL[0], LOWER, yaw=-90):
        deck_front(site, HALF, 3, [Opening(-2.5, 2.5, 0, 4.6, empty)])
        exit_lamp(site, 4.2, 3.5, 30)
        with site.detail(4):
            site.box((.03 - HALF, HALF - .03), (3 * DECK, 3 * DECK + 5.4), (1.6, 2.4), PLATES, skip="Zy")
        with site.circuit("mains"):
            for number, x in enumerate(np.arange(-HALF + 1.4, HALF - 1, 2.5)):
                pane = sprite("saloon_dark", GLASS_TAG)
                site.panel(x - 1.05, x + 1.05, 3 * DECK + 1.7, 3 * DECK + 4.3, 1.5,
                           pane if number % 5 == 2 else pane.shining(2.4, (.5, .9, 1)))
            with site.detail(8):
                site.box((-7, 7), (3 * DECK - 2.9, 3 * DECK - .7), (-3.36, -3.2), DARK,
                         front=sprite("her_name", METAL_TAG).shining(1.2))
            for x in (-12, 12):
                site.box((x - .8, x + .8), (4.5, 4.9), (-1.1, -.5), DARK)
                site.box((x - .7, x + .7), (4.44, 4.5), (-1.04, -.56), BULB.shining(2, (1, .9, .76)), skip="Y")
                site.lamp((x, 4.2, -2.6), (1, .80, .58), 300, aim=(-x * .02, -.6, -1), cone=76, at_dusk=1)
        for y, reach in ((DECK, 0), (3 * DECK, 3)):             # walks along the front, and the bridge's wings
            site.box((-HALF - reach, HALF + reach), (y - .3, y), (-3.2, -.6), WHITE.tinted(.9))
            railing(site, [(-HALF, y, -3.1), (HALF, y, -3.1)], WHITE)
        site.box((-HALF - 3, HALF + 3), (3 * DECK - .3, 3 * DECK), (0, 1.6), WHITE.tinted(.9), skip="z")
        for x in (-10.4, 10.4):
            ladder(site, (x, 0, -3.3), (x, DECK + 1.8, -3.3), .45)
        for x in (-15, 8):
            with site.at(x, 2, -.1):
                life_ring(site)
        for x, name, wide, high in ((-5.2, "well_deck", 3.2, .5), (-3.6, "rotor", 1.1, 1.25), (6.6, "missed_1", .8, 1.05),
                                    (16.4, "muster_a", 1.5, 1), (-17, "fire_point", .9, .8)):
            notice(site, x, 3.9 if wide > 3 else .35, name, wide, high, .07)
        with site.at(-7.8):
            locker(site)
        with site.at(z=-2.8):
            bed_sheet(site, 6.4, DECK + 1.2, "help_us")
        weathered(site, (-18, 18), (1, 4.2), 16, blood=2)


def winch_house(site):
    """Its roof stays free, for those who leap."""
    with site.detail(8):
        site.block(6, 3.8, 5, PLATES, skip="yY")
        site.box((-3.3, 3.3), (3.8, 4.1), (-2.8, 2.8), NAVY)
        for x in (-3, 3):                                       # strips where the plates meet
            for z in (-2.5, 2.5):
                site.box((x - .12, x + .12), (0, 3.8), (z - .12, z + .12), WHITE, skip="yY")
        for x0, x1 in ((-1.16, -1), (1, 1.16)):
            site.box((x0, x1), (0, 3.66), (-2.66, -2.5), WHITE, skip="yZ")
        site.box((-1.16, 1.16), (3.5, 3.66), (-2.66, -2.5), WHITE, skip="Z")
        site.panel(-1, 1, 0, 3.5, -2.54, sprite("winch_door", METAL_TAG))
    for yaw, away, name in ((0, 2.5, "winch"), (90, 3, "high_voltage"), (-90, 3, "well_deck"), (180, 2.5, "crew_only")):
        with site.at(yaw=yaw), site.at(z=-away):
            flat = name in ("well_deck", "crew_only")
            notice(site, -2 if yaw == 0 else 0, 1.9, name, 2.6 if flat else 1, .42 if flat else 1.15, .05)
            weathered(site, (-2, 2), (1.2, 3), 4)
            if yaw:
                with site.detail(5):                            # slats of a vent, and a pipe
                    for y in np.arange(.7, 1.5, .2):
                        site.box((-1.9, -.9), (y, y + .06), (-.1, 0), DARK, skip="Z")
                    site.pipe([(1.7, 0, -.18), (1.7, 3.3, -.18), (1.4, 3.5, -.18), (-1.2, 3.5, -.18)], .08, RED, 5)
    for side in (-1, 1):
        with site.at(side * 1.6, 4.1, .8), site.detail(5):
            site.lathe([(.5, 0), (.44, 1.2), (.6, 1.8)], ORANGE, 9)
    with site.circuit("mains"):
        with site.detail(4):
            site.box((-.4, .4), (3.5, 3.74), (-3.1, -2.5), DARK, skip="Z")
            site.box((-.32, .32), (3.42, 3.5), (-3.04, -2.56), BULB.shining(1.8, WARM), skip="Y")
            site.pipe([(2.7, 4.1, 2.3), (2.7, 8.6, 2.3)], .09, WHITE, 5)        # a floodlight for whoever works on the roof
            site.box((2.4, 3), (8.4, 8.8), (1.8, 2.3), NAVY)
            site.box((2.46, 2.94), (8.34, 8.4), (1.84, 2.26), BULB.shining(2.6, (1, .9, .76)), skip="Y")
        site.lamp((0, 2.9, -4.2), WARM, 60, at_dusk=1)
        site.lamp((2.6, 8.4, 1.4), (1, .86, .66), 170, aim=(-.5, -1, -.4), cone=80, at_dusk=1)
    site.obstacle(6.2, 5.2, 4)


def windlass(site):
    """Its chain runs out at high x."""
    with site.detail(6):
        site.block(2.6, .5, 4.6, IRON)
        with site.at(0, 1.5, -2.2, pitch=90):
            site.lathe([(.9, 0), (.9, .3), (.5, .4), (.5, 1.7), (1.1, 1.8), (1.1, 2.2), (.6, 2.3), (.6, 4.2), (.9, 4.3),
                        (.9, 4.6)], METAL.tinted(.26, .36, .33), 12)
        for z in (-2.1, 2.1):
            site.box((-.5, .5), (.5, 1.6), (z - .2, z + .2), IRON.tinted(1.3), skip="y")
        for number, x in enumerate(np.arange(1.2, 9, .62)):
            with site.at(x, .22 + max(0, 1.2 - x * .5), 0, roll=90 * (number % 2)):
                site.box((-.38, .38), (-.2, .2), (-.07, .07), IRON.tinted(1.5))
    site.obstacle(2.8, 5)


def foremast(site):
    with site.detail(5):
        site.pipe([(0, 0, 0), (0, 11, 0), (0, 20, 0)], (.7, .5, .2), WHITE, 10)
        site.lathe([(.6, 9), (2.3, 9.3), (2.3, 9.5)], NAVY, 12, lid=DECK_PAINT)
        site.lathe([(2.3, 10.9), (2.3, 11.05)], WHITE, 12)
        site.pipe([(0, 15, -4.4), (0, 15, 4.4)], .16, WHITE, 6)
        for side in (-1, 1):
            ladder(site, (-.9, 0, 0), (-.7, 9.4, 0), .4)
            with site.at(side * .9, 0, side * .9):
                rope(site, .5, 3)
            cable(site, (0, 19.6, 0), (8, .4, side * 6), .4)
            cable(site, (0, 19.6, 0), (-13, .4 - RAISED, side * 12), .4)
        with site.at(-1.1, 3):
            site.lathe([(.5, 0), (.36, .3), (.3, .7), (.05, .9)], BRASS, 10)
            site.pipe([(0, .9, 0), (.6, 1.2, 0)], .06, BRASS, 4)
        site.box((-.2, .2), (20, 20.5), (-.2, .2), BULB.shining(4, (1, .9, .8)), skip="y")
    with site.circuit("mains"):
        site.lamp((-2.6, 8.6, 0), (1, .9, .76), 170, aim=(-.8, -1, 0), cone=80, at_dusk=1)
    site.obstacle(1.6, 1.6, 4)


def ventilator(site):
    """A cowl that looks aft."""
    with site.detail(5):
        site.pipe([(0, 0, 0), (0, 2.2, 0), (-.3, 3, 0), (-1.1, 3.3, 0)], (.5, .5, .66, 1), WHITE, 9)
        disc = [(-1.0, 3.3 + np.cos(turn) * .9, np.sin(turn) * .9) for turn in np.arange(0, 2 * np.pi, np.pi / 5)]
        site.two_sided(disc, RED.tinted(.5))
    site.obstacle(1.2, 1.2, 4)


def drum_of_rope(site):
    """A reel for the mooring lines, along x."""
    with site.detail(6):
        for x in (-1, .8):
            with site.at(x, 1.1, roll=-90):
                site.lathe([(.1, 0), (1, 0), (1, .2), (.1, .2)], METAL.tinted(.30, .36, .34), 12)
            for z in (-.6, .6):
                site.pipe([(x + .1, 0, z), (x + .1, 1.1, 0)], .08, IRON, 4)
        with site.at(-.8, 1.1, roll=-90):
            site.lathe([(.7 + .05 * (number % 2), number * .133) for number in range(13)], METAL.tinted(.52, .47, .38), 10)
    site.obstacle(2.4, 2)


def on_deck(site):
    with site.at(y=LOWER):
        for number, (x, z) in enumerate(WINCH_HOUSES):
            with site.at(x, 0, z, yaw=180 if z < 0 else 0):
                winch_house(site)
        for x, z in ((172, -14), (172, 14), (184, 15.4), (186, -15.6)):
            with site.at(x, 0, z):
                bollard(site) if x > 180 else ventilator(site)
        for x, z, yaw in ((177, -9, 20), (199, 3.4, 84), (188.6, 9.4, 140)):
            with site.at(x, 0, z, yaw=yaw):
                body_bag(site)
        for x, z in ((178.4, 17.4), (178.4, -17.4), (194, -16)):
            with site.at(x, 0, z):
                life_rafts(site, 3 if x < 180 else 2)
        with site.at(176, 0, 9.6):
            suitcases(site, 4)
        with site.at(181, 0, -10):
            life_jackets(site, 6)
        for x, z in ((207.6, 13.6), (208, -14)):                # somebody has kept a fire, as a signal
            with site.at(x, 0, z):
                fire_drum(site)
                site.lamp((-1.4, 4, 0), FLAME, 90, at_dusk=1)
        for x, z in ((189.6, -16.4), (202.4, 14.4), (206.8, -3.4), (171, 17.6), (183, -16.8)):
            site.put(rope, x, z, lift=LOWER)
        for x, z in ((179.2, 6), (195.4, -5.6), (178.8, -5.4)):
            site.put(clothes, x, z, lift=LOWER)
        for x, z, yaw in ((169.2, 7.2, 0), (169.4, -5.4, 30), (204.6, 6.6, 0)):
            with site.at(x, 0, z, yaw=yaw), site.detail(5, solid=False):
                cone(site)
        for x, z in site.rng.uniform((170, -15), (208, 15), (22, 2)):
            site.put(paper, x, z, lift=LOWER)
        for x, z, size in ((178, -3, 5), (197, 3, 7), (188, -9, 5), (204, 0, 6)):
            grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
        grime.on_ground(site, 190, 3, grime.smear(site.rng), 15, 2.2, grime.BLOOD, yaw=10)
        grime.on_ground(site, PAD, 0, grime.cloud(site.rng), 11, 11, (.72, .71, .70))
        for turn in (20, 74):
            grime.on_ground(site, PAD + 1, 1, grime.skid_marks(site.rng), 9, 3, (.34, .33, .33), yaw=turn)
    with site.at(y=LOWER + RAISED):
        with site.at(215):
            foremast(site)
        for z in (-4, 4):
            with site.at(223, 0, z, yaw=-z):
                windlass(site)
        for x, z in ((214, -11), (214, 11), (231, -5.6), (231, 5.6)):
            with site.at(x, 0, z):
                ventilator(site) if x == 214 else bollard(site)
        with site.at(220.6, 0, -10.4):
            drum_of_rope(site)


def build(site):
    for part in (sea, hull, decks, bridge, on_deck):
        with site.random_stream(part.__name__):
            part(site)
