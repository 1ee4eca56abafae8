"""The ballroom, two decks high: a grand staircase, galleries on both sides, and a stage on which the band played to the end."""
from itertools import product

import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, CLOTH, IRON, METAL, PLANKS, PLASTER, sprite
from kit.street.furniture import body_bag, paper

from assets.levels.ship._belongings import (chair, clothes, drinks, laid_for_one, life_jackets, round_table, suitcases)
from assets.levels.ship._plan import BALLROOM, CORRIDOR, GALLERY, LOWER
from assets.levels.ship._things import (BRASS, CEILING, LINEN, MAHOGANY, PLUSH, SKY, WARM, bunting, chamber, emergency_lamp,
                                        exit_lamp, notice, palm, plate, sconce, trodden, weathered)
from assets.levels.ship._tiles import PARQUET, RUNNER, VELVET, WAINSCOT

LANDING, SIDE = 77.0, 10.6              # the balcony's edge; the inner edges of the galleries
STAGE, STAGE_HALF, STAGE_Y = 103.0, 6.5, 1.28
MARBLE, BLACK = PLASTER.tinted(.74, .71, .65), METAL.tinted(.15, .14, .14)
X1 = BALLROOM.xs[1]


def upper_floor(site):
    x0, (z0, z1) = BALLROOM.xs[0], BALLROOM.zs
    with site.detail(8):
        gallery(site, x0, LANDING, z0, z1, GALLERY, RUNNER)
        for zs in ((z0, -SIDE), (SIDE, z1)):
            gallery(site, LANDING, X1, *zs, GALLERY, RUNNER)
            with site.at(y=GALLERY):
                site.floor(LANDING - 4, LANDING + 4, *zs)
    run = stair_run(GALLERY)
    with site.at(LANDING + run, yaw=-90), site.detail(8):
        stairs(site, 8, GALLERY, RUNNER)
        for x, order in ((-4.03, 1), (4.03, -1)):
            site.face([(x, 0, run), (x, GALLERY, run), (x, .32, 0), (x, 0, 0)][::order], WAINSCOT)
    with site.circuit("mains"):
        for z in (-9, 9):                                       # below the landing
            site.lamp((72, 3.6, z), WARM, 16, at_dusk=1)
    for side in (-1, 1):
        for x in (83, 94, 105):
            emergency_lamp(site, x, GALLERY - .62, side * (SIDE + .4))
        railing(site, [(LANDING - .1, GALLERY, side * 4.1), (LANDING - .1, GALLERY, side * SIDE), (X1, GALLERY, side * SIDE)],
                BRASS)
        ends = sorted((side * 4.1, side * (SIDE + .05)))
        site.box((LANDING, LANDING + .06), (GALLERY - .6, GALLERY), ends, MAHOGANY, skip="xzZ")
        edge = sorted((side * SIDE, side * (SIDE - .06)))
        site.box((LANDING + .1, X1), (GALLERY - .6, GALLERY), edge, MAHOGANY, skip="xX")
        for number, x in enumerate((81, 91, 101, 111)):
            with site.at(x, 0, side * (SIDE + .6)):
                column(site)
            is_lit = (number + (side > 0)) % 2 == 0 and x < 111    # every other one
            with site.detail(4), site.circuit("mains" if is_lit else None), site.at(x + 5, GALLERY - .6, side * 12.8):
                glass = BULB.shining(.9, WARM) if is_lit else BULB.tinted(.3)
                site.lathe([(.05, -.26), (.34, -.2), (.42, 0)], glass, 9)
                if is_lit:
                    site.lamp((0, -1, 0), WARM, 20, at_dusk=1)
        linen_room(site, side)
        with site.at(LANDING + run + .2, 0, side * 4.3):        # lanterns at the foot of the stairs
            newel(site)


def linen_room(site, side):
    """At the end of a gallery, open towards the wall: whoever waits in it is seen neither from there nor from the floor."""
    x0, rail, corner = X1 - 5.4, SIDE + .25, SIDE + 2.1
    with site.at(y=GALLERY), site.detail(7):
        for xs, zs in (((x0, x0 + .24), (rail, corner)), ((x0 + .24, X1), (rail, rail + .24))):
            zs = sorted(side * z for z in zs)
            site.box(xs, (0, 4.5), zs, WAINSCOT, skip="y")
            site.box((xs[0] - .05, xs[1] + .05), (4.5, 4.7), (zs[0] - .05, zs[1] + .05), MAHOGANY, skip="y")
            with site.at(sum(xs) / 2, 0, sum(zs) / 2):
                site.obstacle(xs[1] - xs[0], zs[1] - zs[0], 4.5)
        with site.at(x0, 0, side * (SIDE + 1.3), yaw=90):
            notice(site, 0, 2.4, "crew_only", 1.4, .4, .04)


def column(site):
    """Carries the gallery, and the ceiling above it."""
    pillar(site, .9, GALLERY - .6, MARBLE)
    for y, wide, high in ((0, 1.2, .5), (.5, 1.06, .14), (GALLERY - 1.1, 1.06, .14), (GALLERY - .96, 1.2, .36)):
        with site.at(y=y):
            site.block(wide, high, wide, MARBLE.tinted(.8), skip="")
    with site.at(y=GALLERY), site.detail(6):
        site.lathe([(.6, 0), (.6, .3), (.42, .5), (.36, 8), (.44, 8.1), (.62, 9.2)], MARBLE, 9)
        site.obstacle(.8, .8, 4)


def newel(site):
    for y, wide, high in ((0, 1.1, .3), (.3, .9, 1.1), (1.4, 1.06, .2)):
        with site.at(y=y):
            site.block(wide, high, wide, MARBLE)
    site.lathe([(.3, 1.6), (.14, 2), (.2, 3), (.42, 4)], BRASS, 8)
    with site.circuit("mains"):
        site.lathe([(.24, 4), (.38, 4.1), (.44, 4.8)], BULB.shining(.62, (1, .64, .34)), 12)
        site.lamp((0, 6.2, 0), WARM, 26, at_dusk=1)
    site.lathe([(.56, 4.8), (.4, 5.04), (.12, 5.2), (.05, 5.5)], BRASS, 12)
    for turn in np.arange(0, 2 * np.pi, np.pi / 3):
        x, z = np.cos(turn), np.sin(turn)
        site.pipe([(x * .4, 4.05, z * .4), (x * .47, 4.82, z * .47)], .03, BRASS, 4)
    site.obstacle(1, 1, 4)


def piano(site):
    """The keys are at low x."""
    outline = [(-1.4, -1.5), (-1.4, 1.5), (.4, 1.5), (1.5, .9), (2.4, .1), (2.4, -1), (1.8, -1.5)]
    with site.detail(6):
        rings = [[(x, y, z) for x, z in outline] for y in (1.5, 2.3)]
        for (a, b), (c, d) in zip(zip(rings[0], rings[1]), zip(rings[0][1:] + rings[0][:1], rings[1][1:] + rings[1][:1])):
            site.two_sided([a, b, d, c], BLACK)
        site.face(rings[1], BRASS.tinted(.5))
        site.two_sided([(-.9, 2.35, -1.5), (-.6, 4.3, 1), (1.3, 4, .9), (2.2, 2.4, -1.2)], BLACK)
        site.box((-2, -1.4), (1.5, 1.8), (-1.5, 1.5), CLOTH.tinted(.86, .83, .76), skip="X")
        for z in np.arange(-1.3, 1.4, .26):
            site.box((-1.8, -1.42), (1.8, 1.86), (z, z + .12), BLACK, skip="yX")
        for x, z in ((-1.1, -1.2), (-1.1, 1.2), (1.8, -.4)):
            site.pipe([(x, 0, z), (x, .3, z), (x, 1.5, z)], (.07, .09, .16), BLACK, 6)
        site.box((-3.5, -2.7), (.9, 1.1), (-.9, .9), PLUSH)
        for z in (-.75, .75):
            site.pipe([(-3.4, 0, z), (-3.1, .9, z), (-2.8, 0, z)], .05, BLACK, 4)
    site.obstacle(5, 3.2)


def drums(site):
    skin = CLOTH.tinted(.86, .83, .76)
    with site.detail(5):
        for x, z, radius, y, high in ((0, 0, .55, .9, .6), (-.9, .7, .45, 1.3, .5), (.9, .7, .45, 1.3, .5),
                                      (1.2, -.6, .6, .3, 1.3)):
            with site.at(x, y, z):
                site.lathe([(radius, 0), (radius + .03, .05), (radius, .1), (radius, high - .1), (radius + .03, high - .05),
                            (radius, high)], PLUSH, 12, lid=skin)
                site.pipe([(0, -y, .1), (0, 0, 0)], .05, BRASS, 4)
        for x in (-1.5, 1.7):
            site.pipe([(x, 0, 1), (x, 3, 1)], .04, BRASS, 4)
            with site.at(x, 3, 1, pitch=14):
                site.lathe([(.75, 0), (.05, .12)], BRASS, 12)
    site.obstacle(3.2, 2.4)


def music_stand(site, fallen=False):
    """Its notes have stayed."""
    with site.at(0, .2 * fallen, 0, yaw=site.rng.uniform(-30, 30), pitch=86 * fallen), site.detail(5, solid=False):
        for turn in (0, 120, 240):
            with site.at(yaw=turn):
                site.pipe([(0, .5, 0), (0, 0, .55)], .03, BLACK, 3)
        site.pipe([(0, .4, 0), (0, 2.3, 0)], .035, BLACK, 4)
        with site.at(0, 2.2, 0, pitch=-24):
            site.two_sided([(-.55, 0, 0), (-.55, .8, 0), (.55, .8, 0), (.55, 0, 0)], BLACK)
            site.panel(-.42, .3, .06, .76, -.02, sprite("newspaper").tinted(.8))


def curtain(site):
    """Behind the stage; its folds hang free at the foot and are gathered at the top. It faces -x."""
    places = np.linspace(-STAGE_HALF - .6, STAGE_HALF + .6, 73)
    folds = np.sin(np.arange(73) * np.pi / 3 + site.rng.normal(0, .35, 73)) * .5 + .5
    with site.detail(9):
        site.skin([[(X1 - .3 - reach * depth, y, z) for z, reach in zip(places, folds)]
                   for y, depth in ((STAGE_Y, .95), (6, .75), (11.6, .3))], VELVET, closed=False)
        swags = np.abs(np.sin(np.linspace(0, 5 * np.pi, 61)))
        edge = np.linspace(-STAGE_HALF - .9, STAGE_HALF + .9, 61)
        for low, high, thick, look in ((1.1, 0, .34, VELVET.tinted(.8)), (1.3, 1.1, .36, BRASS)):
            site.skin([[(X1 - 1.25 - thick * hang, 12 - high - (low - high) * end - hang * .9 * (end or look == BRASS), z)
                        for z, hang in zip(edge, swags)] for end in (1, 0)], look, closed=False)
    for side in (-1, 1):
        site.box((X1 - 1.5, X1), (0, 11.9), sorted((side * (STAGE_HALF + .7), side * (STAGE_HALF + 1.6))), MAHOGANY, skip="yXY")
    site.box((X1 - 1.7, X1), (11.9, 12.9), (-STAGE_HALF - 1.8, STAGE_HALF + 1.8), MAHOGANY, skip="X")


def banner(site):
    """It has come loose at one end. It faces -z."""
    along = np.linspace(0, 1, 13)
    rows = [[(-5 + 10 * t, top - t ** 3 * 1.3 - .5 * np.sin(t * np.pi), -.1 * (number % 2)) for number, t in enumerate(along)]
            for top in (1.5, 0)]

    def dress(side, _corners):
        return sprite("farewell"), [(along[side], 1), (along[side + 1], 1), (along[side + 1], 0), (along[side], 0)]

    with site.detail(5, solid=False):
        site.skin(rows, None, closed=False, dress=dress)


def stage(site):
    half = STAGE_HALF
    with site.detail(9):
        site.box((STAGE, X1), (0, STAGE_Y), (-half, half), WAINSCOT, skip="yXY")
        for zs in ((-half, -2), (2, half)):
            site.box((STAGE - .12, STAGE), (STAGE_Y - .16, STAGE_Y), zs, MAHOGANY, skip="X")
        site.slab(STAGE, X1, -half, half, STAGE_Y, PLANKS.tinted(.50, .42, .35))
    with site.circuit("mains"), site.detail(3):
        for number, (z, side) in enumerate(product(np.arange(3, half, .95), (-1, 1))):     # footlights under their hoods
            with site.at(STAGE + .25, STAGE_Y, side * z, yaw=-90):
                site.box((-.24, .24), (0, .26), (-.14, .14), IRON, skip="yZ")
                site.panel(.2, -.2, .05, .22, .15, BULB.shining(1.3, WARM) if number % 3 else BULB.tinted(.3))
        for z in (-4.4, 0, 4.4):
            site.lamp((STAGE + 1.2, STAGE_Y + .9, z), (1, .70, .46), 30, at_dusk=1)
        site.lamp((STAGE + 1, 11, 3.4), (1, .86, .70), 380, aim=(.62, -1, 0), cone=40, at_dusk=1)
    with site.at((STAGE + X1) / 2):
        site.obstacle(X1 - STAGE, 2 * half, .6)
    with site.at(y=STAGE_Y):
        site.floor(STAGE, X1, -half, half)
        site.put(piano, 108, 3.2, yaw=150)
        site.put(drums, 110, -3.4, yaw=90)
        for x, z, falls in ((104.4, -3.6, False), (104.6, -5.6, True), (111.6, 5.6, False)):
            site.put(music_stand, x, z, falls, yaw=-90)
        trodden(site, (STAGE + 1, X1 - 2), (-half + 1, half - 1), 8)
    with site.at(STAGE - stair_run(STAGE_Y), yaw=90):
        stairs(site, 4, STAGE_Y, MAHOGANY)
    with site.random_stream("curtain"):
        curtain(site)
    with site.at(STAGE + 2.5, 9.2, 0, yaw=90), site.random_stream("banner"):
        banner(site)


def drape(site, x0, x1, y0, y1):
    """Drawn to the side of a window; faces -z."""
    places, folds = np.linspace(x0, x1, 9), .12 + .2 * (np.arange(9) % 2)
    site.skin([[(x, y, -reach * depth) for x, reach in zip(places, folds)] for y, depth in ((y1, .7), (y0, 1.2))],
              VELVET.tinted(.66), closed=False)


def tall_window(site, x, number, to_starboard):
    """The sea behind it is red to starboard, where the moon stands, and blue to port."""
    y0, y1 = GALLERY + 1.6, GALLERY + 6.4
    site.box((x - 1.9, x + 1.9), (y0 - .2, y1 + .2), (-.12, 0), MAHOGANY, skip="Z")
    site.panel(x - 1.7, x + 1.7, y0, y1, -.14, sprite("red_window" if to_starboard else "blue_window").shining(.9))
    with site.detail(6):
        drape(site, x - 2.7, x - 1.3, y0 - .9, y1 + .4)
        if (number + to_starboard) % 3:
            drape(site, x + 1.3, x + 2.7, y0 - .9, y1 + .4)
        site.pipe([(x - 3, y1 + .42, -.25), (x + 3, y1 + .42, -.25)], .07, BRASS, 5)
        site.box((x + 3.95, x + 5.05), (GALLERY + 2.16, 12.9), (-.22, 0), MARBLE, skip="yYZ")
        site.box((x + 3.8, x + 5.2), (12, 12.4), (-.36, 0), MARBLE, skip="Z")
    with site.circuit("moon" if to_starboard else None):
        site.lamp((x, GALLERY + 4, -2.2), (1, .30, .20) if to_starboard else SKY, 46 if to_starboard else 84, at_dusk=1)
    if to_starboard:
        with site.circuit("mains"):                             # while the lamps burn, the sky looks blue on this side too
            site.lamp((x, GALLERY + 4, -2.2), SKY, 70, at_dusk=1)


def mouldings(site, half, meets=False):
    """The cornice along a wall that faces -z; it may meet those of its neighbours."""
    for y, thick, height in ((12.9, .25, .4), (13.3, .5, .5), (13.8, .9, .5)):
        site.box((-half + thick * meets, half - thick * meets), (y, y + height), (-thick, 0), CEILING, skip="xXZ")


def walls(site):
    with BALLROOM.frame(site):
        for yaw in (0, 180):
            with site.at(yaw=yaw), site.at(z=BALLROOM.length / 2):
                with site.detail(5):
                    mouldings(site, BALLROOM.width / 2)
                for number, x in enumerate((-18, -9, 0, 9, 18)):
                    tall_window(site, x, number, yaw == 180)
                    with site.at(z=-.22):
                        sconce(site, x + 4.5, GALLERY + 5, 24, lit=number % 2 == (yaw > 0))
                for x, picture, wide in ((-13, "seascape_0", 3), (-3, "captain", 2), (7, "seascape_1", 3), (17, "seascape_0", 3)):
                    with site.at(x, 3.4, -.05, roll=site.rng.normal() * 6):
                        site.panel(-wide / 2, wide / 2, -1.1, 1.2, 0, sprite(picture))
                for x, name in ((-9, "programme"), (-7.8, "missed_0"), (2.4, "stay_in"), (12, "missed_1"), (13.1, "note_deck")):
                    notice(site, x, 2.5 + site.rng.uniform(0, .4), name)
                weathered(site, (-22, 22), (1.6, 4.4), 16, blood=2)
                weathered(site, (-22, 22), (GALLERY + 1, 12), 12, blood=1)
                exit_lamp(site, -21, GALLERY + 5, 30)
        for yaw in (-90, 90):
            with site.at(yaw=yaw), site.at(z=BALLROOM.width / 2), site.detail(5):
                mouldings(site, BALLROOM.length / 2, meets=True)
                weathered(site, (-14, 14), (GALLERY + 1, 12), 8)
        for x in np.linspace(-20, 20, 6):
            site.box((x - .4, x + .4), (14.3, 15), (-15, 15), CEILING, skip="YzZ")
        for z in (-9, -3, 3, 9):
            site.box((-23, 23), (14.5, 15), (z - .3, z + .3), CEILING, skip="YxX")
        for x, power in ((-8, 150), (6, 100)):                   # the chandeliers, which sway, hang here
            with site.circuit("mains"):
                site.lamp((x, 9.4, 0), (1, .84, .66), power, at_dusk=1)
    with site.at(X1, LOWER, 0, yaw=90):
        exit_lamp(site, -CORRIDOR.z, 4.7, 30)
        plate(site, -CORRIDOR.z + 3.8, 2.9, "cabins", 2.2, .5)
        notice(site, -CORRIDOR.z - 3.2, 2.5, "aboard", 1.1, 1.5)


def buffet(site):
    """Along a wall that faces -z."""
    with site.detail(7):
        places, folds = np.linspace(-3, 3, 25), .1 * (np.arange(25) % 2)
        site.skin([[(x, y, -1.5 - reach * depth) for x, reach in zip(places, folds)] for y, depth in ((1.7, 0), (.1, 1))], LINEN,
                  closed=False)
        site.box((-3, 3), (0, 1.7), (-1.5, -.1), LINEN, skip="yzZ")
    with site.detail(4):
        for x in np.arange(-2.5, 2.6, .84):
            with site.at(x, 1.7, -.8 + site.rng.normal() * .12, yaw=site.rng.uniform(0, 360)):
                if site.chance(.4):
                    site.lathe([(.36, 0), (.34, .16), (.2, .32), (.03, .38), (.04, .46)], METAL.tinted(.56, .58, .60), 9)
                else:
                    laid_for_one(site)
    with site.at(z=-.8):
        site.obstacle(6, 1.4)


def balloon(site):
    """From the last evening; it has sunk to the floor."""
    size = site.rng.uniform(.24, .36)
    with site.detail(3, solid=False):
        site.lathe(np.array([(.05, 0), (.8, .4), (1, 1.1), (.6, 1.9), (.02, 2.1)]) * size,
                   METAL.tinted(*site.pick(((.46, .15, .14), (.56, .47, .28), (.22, .32, .42), (.6, .58, .52)))), 6)


def dance_floor(site):
    with site.detail(10):
        site.slab(89.5, 98.5, -4.5, 4.5, .012, sprite("compass"))
    for x, z, has_candle in ((90, 7.2, True), (96.4, 7.6, False), (90.6, -7.4, False), (97, -7.2, True), (82, 7.4, True),
                             (82, -7.6, False)):
        with site.at(x, 0, z), site.random_stream(x, z):
            round_table(site, has_candle)
    with site.at(101.4, .9, 8.4, yaw=20, pitch=84), site.random_stream("fallen table"):
        round_table(site, False, chairs=0)
    for x, z, yaw in ((94.6, 1.6, 70), (87.6, -3, 10)):
        with site.at(x, 0, z, yaw=yaw):
            body_bag(site)
    with site.at(88, 0, 3):
        suitcases(site, 3)
    for x, z in ((102, -9), (88.6, 12.9), (79, -12.8), (111, -12.8)):
        with site.at(x, 0, z):
            palm(site)
    with site.at(107, 0, 10):
        life_jackets(site, 5)
    for x, side in ((95, 0), (100, 180)):
        with site.at(x, 0, -15 if side else 15, yaw=side), site.random_stream("buffet", x):
            buffet(site)
    for x, z in product((81, 91, 101), (-SIDE + .25, SIDE - .25)):
        bunting(site, (x, GALLERY - .1, z), (x + 10, GALLERY - .1, z))
    for x, z in site.rng.uniform((87, -10), (102, 10), (30, 2)):
        site.put(paper, x, z)
    for x, z in site.rng.uniform((86, -13.6), (102, 13.6), (14, 2)):
        site.put(balloon, x, z)
    for x, z, yaw in ((99.6, 1.2, 40), (86.4, 5.4, 200), (93, -5.2, 130)):      # kicked over, too low to be in the way
        with site.at(x, .5, z, yaw=yaw, pitch=88), site.detail(4, solid=False), site.random_stream("chair", x):
            chair(site)
    for x, z in ((98.6, -2.8), (86.4, 10.6)):
        site.put(clothes, x, z)
    trodden(site, (82, 112), (-14, 14), 66)
    trodden(site, (68, 80), (-14, 14), 10)
    for x in range(70, 113, 6):                                 # dirt along the walls and before the stage
        for z in (-14.4, 14.4):
            grime.on_ground(site, x, z, grime.cloud(site.rng), 9, 4, (.45, .41, .36))
    grime.on_ground(site, STAGE, 0, grime.cloud(site.rng), 17, 3, (.5, .45, .4), yaw=90)
    for x, z, size in ((92, -2, 6), (98, 4, 5), (104, 11, 5), (85, 9, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 101, 7, grime.smear(site.rng), 12, 2, grime.BLOOD, yaw=-24)


def on_galleries(site):
    """What those left who watched from above."""
    trodden(site, (68, 76), (-14, 14), 20)
    for side in (-1, 1):
        trodden(site, (78, 112), (side * 12.8 - 1.6, side * 12.8 + 1.6), 22)
        for x, thing in ((84, chair), (98.6, clothes), (106.6, chair)):
            with site.at(x, 0, side * 14.3, yaw=0 if side > 0 else 180), site.random_stream(x, side):
                with site.detail(5, solid=False):
                    thing(site)
    grime.on_ground(site, 73, 2, grime.splash(site.rng), 5, 5, grime.BLOOD)
    with site.at(LANDING - .25, 0, 0, yaw=90), site.random_stream("glasses"):
        for z in (-7.4, 7.2):
            with site.at(z, 0, 0):
                drinks(site, 3, .8)


def build(site):
    chamber(site, BALLROOM, [BALLROOM.doorway("x", 0, width=9, height=4.8, y0=GALLERY), BALLROOM.doorway("X", CORRIDOR.z)],
            PARQUET, detail=10)
    with site.at(y=LOWER):
        for part in (upper_floor, stage, dance_floor):
            with site.random_stream(part.__name__):
                part(site)
        with site.at(y=GALLERY), site.random_stream("on_galleries"):
            on_galleries(site)
    with site.random_stream("walls"):
        walls(site)
