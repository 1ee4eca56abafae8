"""Tracks, goods shed and the two ways over the tracks: a footbridge and the signal bridge."""
from itertools import pairwise, product

import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pierced_wall, railing, stair_run, stairs
from kit.level.surfaces import (ASPHALT, BRICK, BULB, CONCRETE, CORRUGATED, EARTH, FLUORESCENT, IRON, METAL, PLANKS, TUNGSTEN,
                                sprite)
from kit.street.blocks import YARD, blocks
from kit.street.fittings import bar, bed_sheet, posters, sign, wall_lamp
from kit.street.furniture import weeds
from kit.street.houses import Opening, empty
from kit.street.pinning import pinned
from kit.street.railway import track
from kit.street.road import Road
from kit.street.skyline import clock_tower, radio_mast, tower_block

WEST, EAST, SOUTH, NORTH = -44, 112, -36, 22
TRACKS = -16, -8, 0, 8
PLATFORM, DOCK, SHED = 1.92, (14, NORTH), (-20, 86)     # its height, and its edges in z and x
FOOTBRIDGE, BRIDGE_HEIGHT = 34, 8
POST, POST_HEIGHT = -30, 9.6
ROAD = Road(half_width=6, walls=12)
OLD_RAIN = (.45, .44, .4)
STREET = -28                            # the middle of the road beside the tracks


def wetness(points):
    return ROAD.wetness(points - (0, 0, STREET)) * .5


def ground(site):
    with site.detail(11):
        for x0, x1 in pairwise(np.linspace(WEST, EAST, 14)):
            with site.sheet():
                for zs in pairwise(np.linspace(-21, DOCK[0], 6)):
                    site.slab(x0, x1, *zs, 0, EARTH.tinted(.82, .8, .8))
            with site.sheet():
                for xs, zs in product(pairwise((x0, (x0 + x1) / 2, x1)), pairwise(np.linspace(SOUTH, -21, 4))):
                    site.slab(*xs, *zs, 0, ASPHALT.tinted(.6, .62, .68))
    with site.detail(7):
        for xs in ((WEST, SHED[0]), (SHED[1], EAST)):
            site.slab(*xs, *DOCK, 0, EARTH.tinted(.82, .8, .8))
    for z in TRACKS:
        track(site, WEST - 100, EAST + 50, z)
    site.floor(WEST, EAST, SOUTH, DOCK[0])
    with site.detail(1, solid=False):
        site.slab(-200, WEST + 1, -170, 170, -.05, YARD)      # below the edge, or the sky would show in the crack
        site.slab(EAST - 1, 240, -170, 170, -.05, YARD)
        site.slab(WEST, EAST, -170, SOUTH, -.05, YARD)
        site.slab(WEST, EAST, NORTH, 170, -.05, YARD)
        for yaw, ends in ((0, (-200, 240)), (180, (-240, 200))):
            with site.at(yaw=yaw):
                blocks(site, *ends, 56, 150)


def goods_shed(site):
    """A loading dock along the northern track, under a roof of iron; open to the tracks."""
    (x0, x1), length = SHED, SHED[1] - SHED[0]
    with site.detail(9):
        for xs in pairwise(np.linspace(x0, x1, 8)):
            site.slab(*xs, *DOCK, PLATFORM, CONCRETE.tinted(.8))
            site.panel(*xs, 0, PLATFORM, DOCK[0], CONCRETE.tinted(.6))
            site.box(xs, (PLATFORM - .3, PLATFORM + .02), (DOCK[0] - .08, DOCK[0] + .3), sprite("stripes_yellow"), skip="xXyZ")
        for x in (x0, x1):
            site.box((x - .1, x + .1), (0, PLATFORM), DOCK, CONCRETE.tinted(.6), skip="yY")
    with site.at(y=PLATFORM):
        site.floor(x0, x1, *DOCK)
    for x, yaw in ((x0 - stair_run(PLATFORM), 90), (x1 + stair_run(PLATFORM), -90)):
        with site.at(x, 0, DOCK[0] + 3.2, yaw=yaw):
            stairs(site, 4, PLATFORM)
        site.floor(min(x, x0 if yaw > 0 else x1) - 3, max(x, x0 if yaw > 0 else x1) + (3 if yaw < 0 else -3), DOCK[0] - 4,
                   DOCK[0] + 6)
    with site.at(x0, PLATFORM, NORTH), site.detail(8):
        holes = [Opening(x, x + 6, 0, 5.4, empty) for x in (10, 34, 58, 82)]
        pierced_wall(site, 0, length, 0, 9, BRICK.tinted(.8, .74, .7), holes)
        for number, hole in enumerate(holes):
            with site.detail(13):
                site.panel(hole.x0, hole.x1, 0, 5.4, .4, CORRUGATED.tinted(*((.36, .44, .5), (.5, .3, .2))[number % 2]))
            wall_lamp(site, hole.x0 + 3, 6.2, TUNGSTEN, 40)
        sign(site, 21.8, 31.2, "shed", y=6)
        posters(site, 44, 4)
        bed_sheet(site, 70, 7.8, "board_here")
        for x in np.arange(0, length + 1, 10.6):
            site.box((x - .5, x + .5), (0, 9), (-.35, 0), BRICK.tinted(.7), skip="yYZ")
            site.pipe([(x, 0, -7.4), (x, 7.2, -7.4)], .22, IRON.tinted(1.3), 7)
            bar(site, (x, 7.2, -9.4), (x, 9, 0), .14)
            bar(site, (x, 5.6, -7.4), (x, 7, -9), .09)
        for xs in pairwise(np.linspace(0, length, 9)):
            for order in (1, -1):
                roof = np.array([(xs[0], 7.2, -9.8), (xs[0], 9.1, 0), (xs[1], 9.1, 0), (xs[1], 7.2, -9.8)])
                site.face(roof[::order], CORRUGATED.tinted(.55, .52, .5), roof[::order][:, (2, 0)])
        for x in np.arange(5.3, length, 21.2):
            site.box((x - 1.4, x + 1.4), (7, 7.15), (-5.2, -4.9), BULB.shining(3, FLUORESCENT), skip="Y")
            site.lamp((x, 6.6, -5), FLUORESCENT, 46, at_dusk=.8)


def footbridge(site):
    run, ends = stair_run(BRIDGE_HEIGHT), (-24, 11)
    steel = METAL.tinted(.34, .42, .36)
    x0, x1 = FOOTBRIDGE - 1.8, FOOTBRIDGE + 1.8
    gallery(site, x0, x1, *ends, BRIDGE_HEIGHT, PLANKS.tinted(.6), .4)
    with site.at(x0 - run, 0, ends[0] + 2, yaw=90):
        stairs(site, 3.4, BRIDGE_HEIGHT, CORRUGATED.tinted(.6))
    with site.at(x1 + run, 0, ends[1] - 2, yaw=-90):
        stairs(site, 3.4, BRIDGE_HEIGHT, CORRUGATED.tinted(.6))
    y = BRIDGE_HEIGHT
    railing(site, [(x1, y, ends[0]), (x1, y, ends[1] - 4)], steel)
    railing(site, [(x0, y, ends[0] + 4), (x0, y, ends[1])], steel)
    for z in ends:
        railing(site, [(x0, y, z), (x1, y, z)], steel)
    for z in (-20, -12, -4, 4, 10.6):
        for x in (x0, x1):
            site.pipe([(x, 0, z), (x, y - .3, z)], .2, steel, 6)
            with site.at(x, 0, z):
                site.obstacle(.4, .4, 6)
        bar(site, (x0, y - 3, z), (x1, y - .4, z), .08, steel)
    with site.at(FOOTBRIDGE - 1.9, y, -8, yaw=90):
        site.box((-7, 7), (-.1, 1.9), (-.2, -.05), IRON, front=sprite("yard"))


def signal_bridge(site):
    """Spans all tracks; the signalman's cabin is the marksman's post."""
    steel, y = METAL.tinted(.45, .46, .44), POST_HEIGHT
    with site.detail(6):
        for z in (-20.6, 12):
            for x in (POST - 1.6, POST + 1.6):
                site.pipe([(x, 0, z), (x, y, z)], .24, steel, 6)
                with site.at(x, 0, z):
                    site.obstacle(.5, .5, 7)
            for low in (1, 4, 7):
                bar(site, (POST - 1.6, low, z), (POST + 1.6, low + 2.6, z), .09, steel)
        for x in (POST - 1.7, POST + 1.7):
            for low, high in ((y - 1.5, y - 1.3), (y - .2, y)):
                site.box((x - .12, x + .12), (low, high), (-20.8, 12.2), steel)
            for number, z in enumerate(np.arange(-20, 11.5, 2)):
                ends = (y - 1.4, y - .1)[::(-1) ** number]
                bar(site, (x, ends[0], z), (x, ends[1], z + 2), .07, steel)
        site.box((POST - 2.6, POST + 4), (y - .1, y + .02), (-11, 4), CORRUGATED.tinted(.45))
    with site.at(POST, y, -3.5):
        site.floor(-2.4, 3.9, -7.3, 7.3, apart=True)
        with site.detail(7):
            site.box((-2.4, 1), (0, 4.4), (1.8, 7.2), PLANKS.tinted(.42, .5, .44), skip="y")
            site.box((-2.8, 1.4), (4.4, 4.7), (1.4, 7.6), IRON)
            with site.at(1.02, yaw=-90):
                for z in (2.2, 4, 5.8):
                    site.panel(z, z + 1.4, 1.6, 3.8, 0, sprite("lit_blinds").shining(1.2))
        with site.at(-.7, 0, 4.5):
            site.obstacle(3.4, 5.4, 4)
        for z in (-7.4, 7.4):
            railing(site, [(-2.4, 0, z), (3.9, 0, z)])
        site.lamp((2, 3.4, 1), TUNGSTEN, 18)
    for z in TRACKS:
        with site.at(POST + 1.9, y - 3, z, yaw=-90):
            site.box((-.45, .45), (0, 1.7), (-.2, .1), IRON.tinted(.5))
            site.box((-.2, .2), (.3, .7), (-.26, -.2), BULB.shining(3, (1, .05, .03)), skip="Z")


def edges(site):
    """A brick wall to the street, and the town beyond the fog."""
    for x0, x1 in pairwise(np.linspace(WEST, EAST, 9)):
        with site.detail(7), site.at(x1, 0, SOUTH, yaw=180):
            site.panel(0, x1 - x0, 0, 5.4, 0, BRICK.tinted(.75))
            site.box((0, x1 - x0), (5.4, 5.8), (-.2, .5), CONCRETE.tinted(.7), skip="xXy")
            site.box((-.5, .5), (0, 6.2), (-.3, .4), BRICK.tinted(.65), skip="yZ")
            grime.on_wall(site, 8, 3, grime.streaks(site.rng), 12, 5, OLD_RAIN)
    with site.at(20, 0, SOUTH, yaw=180):
        grime.on_wall(site, 0, 3, grime.writing("THE TRAIN\nNEVER CAME"), 12, 4, grime.PALE_SPRAY)
    with site.detail(1, solid=False):
        for x, z, width, height in ((176, -30, 22, 40), (196, 34, 26, 30), (-130, 44, 24, 36), (-120, -46, 26, 30),
                                    (150, 44, 18, 24)):
            with site.at(x, 0, z, yaw=90 if x > 0 else -90):
                tower_block(site, width, height)
        with site.at(170, 0, 8, yaw=90):
            clock_tower(site)
        with site.at(-96, 0, -8):
            radio_mast(site)


def stains(site):
    for _ in range(70):
        x, z = site.rng.uniform((WEST, SOUTH), (EAST, DOCK[0]))
        grime.on_ground(site, x, z, grime.cloud(site.rng), site.rng.uniform(5, 13), site.rng.uniform(3, 7), (.58, .55, .5))
    for x, z, size in ((-20, -12, 5), (4, -4, 5), (20, 4, 4), (40, -12, 5), (52, 4, 5), (70, -4, 5), (88, -12, 4),
                       (10, -27, 6), (60, -28, 5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    with site.at(z=STREET):
        ROAD.papers(site, WEST, EAST, -5.4, 5.4, 80)


def wear(site):
    """Oil between the rails, rust beside them, soot where engines stood, and the ways of those who looked for a seat."""
    for z in TRACKS:
        for x in np.arange(WEST + 3, EAST, 6):
            grime.on_ground(site, x, z, grime.cloud(site.rng), 9, 2.6, grime.OIL)
            if site.chance(.6):
                grime.on_ground(site, x, z + site.pick((-1.6, 1.6)), grime.worn_stripe(site.rng), 7, .8, grime.RUST)
    grime.strewn(site, grime.on_ground, (WEST, EAST), (-21, DOCK[0]), 210, (grime.cloud, 5, 3, grime.OIL),
                 (grime.cloud, 7, 4, grime.DIRT),
                 (grime.cloud, 4, 3, grime.SOOT), (grime.scratches, 5, 3, grime.DUST), (grime.footprints, 7, 1.6, grime.OIL),
                 (grime.smear, 7, 1.6, grime.OLD_BLOOD))
    grime.strewn(site, grime.on_ground, (WEST, EAST), (SOUTH, -21), 110, (grime.cloud, 5, 3, grime.OIL),
                 (grime.cloud, 7, 4, grime.DIRT),
                 (grime.skid_marks, 12, 5, grime.SOOT), (grime.footprints, 7, 1.6, grime.BLOOD),
                 (grime.worn_stripe, 5, 2.4, (.44, .44, .47)))
    with site.at(y=PLATFORM):
        grime.strewn(site, grime.on_ground, SHED, DOCK, 90, (grime.cloud, 4, 3, grime.OIL), (grime.cloud, 6, 3, grime.DIRT),
                     (grime.scratches, 5, 2, grime.DUST), (grime.skid_marks, 8, 3, grime.SOOT),
                     (grime.footprints, 6, 1.5, grime.BLOOD))
        for x, words in ((14, "KEEP\nCLEAR"), (36, "CHILDREN\nFIRST"), (66, "KEEP\nCLEAR")):
            grime.on_ground(site, x, 17.6, grime.writing(words), 6, 3.4, grime.YELLOW_PAINT, yaw=90)
    with site.at(z=NORTH, y=PLATFORM):
        grime.strewn(site, grime.on_wall, SHED, (1, 7), 50, (grime.streaks, 4, 5, OLD_RAIN), (grime.cloud, 4, 3, grime.SOOT),
                     (grime.drips, 2, 3, grime.RUST), (grime.cloud, 3, 2, grime.DUST))
        for x, words, colour in ((0, "NO MORE\nSEATS", grime.BLACK_SPRAY), (47.6, "THEY HEAR\nENGINES", grime.PALE_SPRAY)):
            grime.on_wall(site, x, 3, grime.writing(words), 7, 2.6, colour)
    with site.at(z=DOCK[0]):
        grime.strewn(site, grime.on_wall, SHED, (.6, 1.6), 40, (grime.streaks, 3, 2, OLD_RAIN),
                     (grime.scratches, 4, 1, grime.DUST))
    with site.at(z=SOUTH, yaw=180):
        grime.strewn(site, grime.on_wall, (-EAST, -WEST), (1, 5), 60, (grime.streaks, 5, 5, OLD_RAIN),
                     (grime.cloud, 4, 3, grime.SOOT),
                     (grime.drips, 2, 3, grime.RUST))
        for x, words, colour in ((-62, "EAST IS OPEN", grime.RED_SPRAY), (-96, "LIARS", grime.BLACK_SPRAY),
                                 (10, "SLEEP IN\nTHE COAL", grime.PALE_SPRAY)):
            grime.on_wall(site, x, 3, grime.writing(words), 9, 2.8, colour)


def notes(site):
    """What the railway told people, and what they told each other."""
    with site.at(SHED[0], PLATFORM, NORTH):
        for x, names in ((7, ("departures", "wait_here")), (29, ("missed_0", "shifts", "missed_2")),
                         (50, ("missed_1", "departures")),
                         (76, ("shifts", "stowaway"))):
            pinned(site, names, x)
        sign(site, 11.6, 14.4, "bay_a", y=6.9, height=1)
        sign(site, 80.4, 83.2, "bay_b", y=6.9, height=1)
    with site.at(0, 0, SOUTH, yaw=180):
        for x in (-88, -50, -12, 18):
            posters(site, x, 3)
            pinned(site, site.rng.permutation(("missed_0", "missed_1", "missed_2", "wait_here"))[:2], x + 4.4)
    for number, z in enumerate(TRACKS, 1):
        with site.at(FOOTBRIDGE - 1.9, BRIDGE_HEIGHT - 1.5, z, yaw=90), site.detail(6, solid=False):
            site.box((-.6, .6), (0, 1.2), (-.06, 0), IRON, front=sprite(f"track_{number}"))


def growth(site):
    """Grass that no train has cut for weeks."""
    for z in (*TRACKS, *TRACKS):
        for x in site.rng.uniform(WEST, EAST, 11):
            with site.at(x, 0, z + site.pick((-2.6, -1.1, 1.1, 2.6))):
                weeds(site)


def build(site):
    for part in (ground, goods_shed, footbridge, signal_bridge, edges, stains, wear, notes, growth):
        with site.random_stream(part.__name__):
            part(site)
