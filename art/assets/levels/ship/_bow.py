"""The bow under the moon: a landing pad between winch houses, the forecastle with the foremast, and the bridge above the door.

Here the Wolf King leaps from height to height."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing, stair_run, stairs
from kit.level.surfaces import BULB, GLASS_TAG, IRON, RESIN, WATER, sprite
from kit.street.fittings import cable, ladder
from kit.street.furniture import body_bag
from kit.street.houses import Opening, empty

from assets.levels.ship._plan import FORECASTLE, HALF, LOWER, RAISED, SEA, SHOULDER, STERN, TIP, WELL, half_beam
from assets.levels.ship._things import (DECK, GOLD, HULL, NAVY, ORANGE, RED, WARM, WHITE, bollard, deck_front, exit_lamp,
                                        life_jackets, life_rafts, life_ring, suitcases)

GREEN = RESIN.tinted(.52, .82, .76)
BULWARK = 2.3
WINCH_HOUSES = (193.0, 11.6), (201.0, -10.6)


def planking(site, xs, y):
    """A deck as wide as the ship, and the floors on it."""
    with site.detail(6), site.sheet():
        for a, b in zip(xs, xs[1:]):
            za, zb = half_beam(a), half_beam(b)
            site.face([(a, y, -za), (a, y, za), (b, y, zb), (b, y, -zb)], GREEN)
    with site.at(y=y):
        for x in xs[1:]:
            half = half_beam(x) - .2
            if half > 2:
                site.floor(xs[0], x, -half, half)


def hull(site):
    """Her sides, from the bulwark down to the water."""
    xs = [WELL[0], SHOULDER, 190, 200, FORECASTLE[0], 218, 226, 233, 238.5, TIP]
    for side in (-1, 1):
        for a, b in zip(xs, xs[1:]):
            deck = LOWER + RAISED * (a >= FORECASTLE[0])
            (za, zb), top = side * half_beam(np.array((a, b))), deck + BULWARK
            inner = [(a, deck, za), (a, top, za), (b, top, zb), (b, deck, zb)]
            with site.detail(5):
                site.face(inner[::side], WHITE.tinted(.8))
                site.pipe([(a, top, za), (b, top, zb)], .16, NAVY, 5)
            flares = 1 - .2 * np.clip((np.array((a, b)) - WELL[0]) / 40, 0, 1)
            for y0, y1, paint in ((SEA, SEA + 3.2, RED), (SEA + 3.2, top, HULL)):
                (a0, b0), (a1, b1) = ((za, zb) * (flares + (1 - flares) * (y - SEA) / (top - SEA)) for y in (y0, y1))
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


def decks(site):
    planking(site, [WELL[0], 180, 190, 200, FORECASTLE[0]], LOWER)
    planking(site, [FORECASTLE[0], 218, 226, 233, 238, TIP], LOWER + RAISED)
    half = half_beam(FORECASTLE[0])
    with site.at(FORECASTLE[0], LOWER, yaw=90), site.detail(6):
        site.panel(-half, half, 0, RAISED, 0, WHITE)
        site.box((-half, half), (RAISED - .35, RAISED + .02), (-.1, 0), NAVY, skip="xXZ")
        for x in (-2.6, 0, 2.6):
            site.panel(x - .7, x + .7, .5, 1.9, -.05, sprite("porthole"))
    for z in (-8.6, 8.6):
        with site.at(FORECASTLE[0] - stair_run(RAISED), LOWER, z, yaw=90):
            stairs(site, 4.4, RAISED, GREEN.tinted(.9))
    with site.at(FORECASTLE[0] + .1, LOWER + RAISED):
        railing(site, [(0, 0, -6.3), (0, 0, 6.3)], WHITE)
    with site.at(y=LOWER), site.detail(10):
        site.slab(180, 194, -7, 7, .02, sprite("helipad"))
        with site.circuit("mains"), site.detail(3):
            for turn in np.arange(0, 2 * np.pi, np.pi / 6):
                x, z = 187 + np.cos(turn) * 7.6, np.sin(turn) * 7.6
                site.box((x - .11, x + .11), (0, .16), (z - .11, z + .11), BULB.shining(3, (.4, 1, .6)), skip="y")
                site.lamp((x, .9, z), (.4, 1, .6), 5, at_dusk=1)


def bridge(site):
    """The front of her house, with the door from the lobby."""
    with site.at(WELL[0], LOWER, yaw=-90):
        deck_front(site, HALF, 3, [Opening(-2.5, 2.5, 0, 4.6, empty)])
        exit_lamp(site, 4.2, 3.5, 34)
        site.box((-HALF, HALF), (3 * DECK, 3 * DECK + 5.4), (1.6, 2.4), WHITE, skip="Zy")
        with site.circuit("mains"):
            for x in np.arange(-HALF + 1.4, HALF - 1, 2.5):
                site.panel(x - 1.05, x + 1.05, 3 * DECK + 1.7, 3 * DECK + 4.3, 1.5,
                           sprite("saloon_dark", GLASS_TAG).shining(3.6, (.5, .9, 1)))
            for x in (-12, 12):
                site.box((x - .8, x + .8), (4.5, 4.9), (-1.1, -.5), BULB.shining(3.6, (1, .9, .76)))
                site.lamp((x, 4.6, -1.8), (1, .84, .64), 420, aim=(-x * .02, -.5, -1), cone=80, at_dusk=1)
        for y in (DECK, 3 * DECK):                              # walks along the front, and the bridge's wings
            site.box((-HALF - (y > 9) * 3, HALF + (y > 9) * 3), (y - .3, y), (-3.2, 1.6), WHITE.tinted(.9))
            railing(site, [(-HALF, y, -3.1), (HALF, y, -3.1)], WHITE)
        for x in (-10.4, 10.4):
            ladder(site, (x, 0, -3.3), (x, DECK + 1.8, -3.3), .45)
        for x in (-15, 8):
            with site.at(x, 2, -.1):
                life_ring(site)


def winch_house(site):
    with site.detail(6):
        site.block(6, 3.8, 5, WHITE)
        site.box((-3.3, 3.3), (3.8, 4.1), (-2.8, 2.8), NAVY)
        site.panel(-1, 1, 0, 3.5, -2.54, sprite("cabin_door"))
        for side in (-1, 1):
            with site.at(side * 1.6, 4.1, .8):
                site.lathe([(.5, 0), (.44, 1.2), (.6, 1.8)], ORANGE, 9)
        for y in (1, 2.6):
            site.box((2.98, 3.04), (y, y + .2), (-2.5, 2.5), RED, skip="xzZ")
    with site.circuit("mains"):
        site.box((-.4, .4), (3.4, 3.7), (-3.1, -2.5), BULB.shining(3, WARM), skip="Z")
        site.lamp((0, 3, -3.6), WARM, 60, at_dusk=1)
        with site.detail(4):                                    # a floodlight for whoever works on the roof
            site.pipe([(2.7, 4.1, 2.3), (2.7, 8.6, 2.3)], .09, WHITE, 5)
            site.box((2.4, 3), (8.4, 8.8), (1.8, 2.3), NAVY)
            site.box((2.46, 2.94), (8.34, 8.4), (1.84, 2.26), BULB.shining(3.6, (1, .9, .76)), skip="Y")
        site.lamp((2.6, 8.4, 1.4), (1, .88, .7), 210, aim=(-.5, -1, -.4), cone=80, at_dusk=1)
    site.obstacle(6.2, 5.2, 4)


def windlass(site):
    """Its chain runs out at high x."""
    with site.detail(6):
        site.block(2.6, .5, 4.6, IRON)
        with site.at(0, 1.5, -2.2, pitch=90):
            site.lathe([(.9, 0), (.9, .3), (.5, .4), (.5, 1.7), (1.1, 1.8), (1.1, 2.2), (.6, 2.3), (.6, 4.2), (.9, 4.3),
                        (.9, 4.6)], GREEN.tinted(.8), 12)
        for z in (-2.1, 2.1):
            site.box((-.5, .5), (.5, 1.6), (z - .2, z + .2), IRON.tinted(1.3), skip="y")
        for number, x in enumerate(np.arange(1.2, 9, .62)):
            with site.at(x, .22 + max(0, 1.2 - x * .5), 0, roll=90 * (number % 2)):
                site.box((-.38, .38), (-.2, .2), (-.07, .07), IRON.tinted(1.5))
    site.obstacle(2.8, 5)


def foremast(site):
    with site.detail(5):
        site.pipe([(0, 0, 0), (0, 11, 0), (0, 20, 0)], (.7, .5, .2), WHITE, 10)
        site.lathe([(.6, 9), (2.3, 9.3), (2.3, 9.5)], NAVY, 12, lid=GREEN)
        site.lathe([(2.3, 10.9), (2.3, 11.05)], WHITE, 12)
        site.pipe([(0, 15, -4.4), (0, 15, 4.4)], .16, WHITE, 6)
        for side in (-1, 1):
            ladder(site, (-.9, 0, 0), (-.7, 9.4, 0), .4)
            cable(site, (0, 19.6, 0), (8, .4, side * 6), .4)
            cable(site, (0, 19.6, 0), (-13, .4 - RAISED, side * 12), .4)
        with site.at(-1.1, 3):
            site.lathe([(.5, 0), (.36, .3), (.3, .7), (.05, .9)], GOLD, 10)
            site.pipe([(0, .9, 0), (.6, 1.2, 0)], .06, GOLD, 4)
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
        for x, z, size in ((178, -3, 5), (197, 3, 7), (188, -9, 5), (204, 0, 6)):
            grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
        grime.on_ground(site, 190, 3, grime.smear(site.rng), 15, 2.2, grime.BLOOD, yaw=10)
    with site.at(y=LOWER + RAISED):
        with site.at(215):
            foremast(site)
        for z in (-4, 4):
            with site.at(223, 0, z, yaw=-z):
                windlass(site)
        for x, z in ((214, -11), (214, 11), (231, -5.6), (231, 5.6)):
            with site.at(x, 0, z):
                ventilator(site) if x == 214 else bollard(site)


def build(site):
    for part in (sea, hull, decks, bridge, on_deck):
        with site.random_stream(part.__name__):
            part(site)
