"""The yard: its ground, the buildings round it, the gantry, and the dark passage behind its south wall."""
from itertools import pairwise, product

import numpy as np

from kit.level import grime
from kit.level.rooms import Doorway, pierced_wall, railing, room, stair_run, stairs
from kit.level.surfaces import (ASPHALT, BRICK, BULB, CLOTH, CONCRETE, CORRUGATED, EARTH, FLUORESCENT, IRON, METAL, NEON_RED,
                                TUNGSTEN, sprite)
from kit.level.canvas import Canvas
from kit.sdf import clouds, step
from kit.street.fittings import bed_sheet, posters, sign, wall_lamp
from kit.street.furniture import bin_bags, carton, paper, weeds
from kit.street.houses import Opening, pane
from kit.street.pinning import pinned
from kit.street.prison import (CELL, GROUND_FLOOR, STOREY, YELLOW_BRICK, catwalk, cell_block, guard_tower,
                                prison_wall)
from kit.street.road import Road, stripe

WEST, EAST, HALF = -34, 44, 30          # the yard's walls
GATE = 6                                # half its width
ROAD_END = 132
GANTRY, GANTRY_FROM, GANTRY_LENGTH, GANTRY_HEIGHT = -14, -9, 24, 8
PASSAGE, PASSAGE_WIDTH, PASSAGE_LENGTH = (-19, -35.6), 9, 28
ROAD = Road(half_width=7, walls=16)
DRY = (.74, .7, .5)
RED_BRICK = BRICK.tinted(.9, .8, .74)
MOONLIT = .5, .76, 1


def wetness(points):
    """Puddles stand where the yard has sunk; the road is only damp."""
    in_yard = points[:, 0] < EAST
    return np.clip(np.where(in_yard, .28, .2) + clouds(points.T, 9, 731, 2) * np.where(in_yard, .46, .2), 0, .9)


def gateway(x0, x1, height):
    """A roller gate."""
    def fill(site, opening):
        site.panel(opening.x0, opening.x1, opening.y0, opening.y1, .4, CORRUGATED.tinted(.42, .46, .42))
    return Opening(x0, x1, 0, height, fill)


def door(x, name):
    return Opening(x - 1, x + 1, 0, 4, pane(name))


def ground(site):
    with site.detail(13), site.sheet():
        for xs, zs in product(pairwise(np.linspace(WEST, EAST, 27)), pairwise(np.linspace(-HALF, HALF, 21))):
            site.slab(*xs, *zs, 0, ASPHALT)
    with site.detail(10):
        for x0, x1 in pairwise(np.linspace(EAST, ROAD_END, 8)):
            with site.sheet():
                for xs, zs in product(pairwise((x0, (x0 + x1) / 2, x1)), pairwise((-7, 0, 7))):
                    site.slab(*xs, *zs, 0, ASPHALT)
            for z0, z1 in ((-22, -7), (7, 22)):
                site.slab(x0, x1, z0, z1, 0, EARTH)
    with site.detail(1.5, solid=False):
        for z0, z1 in ((-170, -22), (22, 170)):
            for x0, x1 in pairwise((EAST, 90, 140, 230)):
                site.slab(x0, x1, z0, z1, 0, EARTH.tinted(.9))
        site.slab(ROAD_END, 230, -7, 7, 0, ASPHALT)
        for z0, z1 in ((-22, -7), (7, 22)):
            site.slab(ROAD_END, 230, z0, z1, 0, EARTH.tinted(.9))
        for z0, z1 in ((-170, -HALF), (HALF, 170)):
            site.slab(WEST, EAST, z0, z1, -.05, EARTH.tinted(.9))
        site.slab(-190, WEST, -170, 170, -.05, EARTH.tinted(.9))
    site.floor(WEST, EAST, -HALF, HALF)
    site.floor(EAST - 4, EAST + 5, -GATE, GATE)
    site.floor(EAST + 1, ROAD_END, -16, 16)


def _rags(site, width):
    """Overalls, sheets and blankets that hang out of the cells since the riot."""
    cells, dyes = int(width / CELL), ((1, .42, .12), (1, .42, .12), (.85, .83, .78), (.34, .42, .56), (.6, .2, .16))
    with site.detail(5, solid=False):
        for cell in site.rng.permutation(cells)[:12]:
            x, top = (cell + .5) * width / cells, GROUND_FLOOR + site.rng.integers(3) * STOREY + 1.6
            for left in site.rng.uniform(-1, .2, site.pick((1, 1, 2))) + x:
                wide, drop, lean = site.rng.uniform((.7, 1.6, -.3), (1.2, 3, .3))
                site.face([(left + lean, top - drop, -.5), (left, top, -.26), (left + wide, top, -.26),
                           (left + wide + lean, top - drop * .9, -.42)], CLOTH.tinted(*site.pick(dyes)))


def main_block(site):
    """The cell block to the west; from its roof one sees over the gate and along the road."""
    lit = [(0, 3), (1, 9), (2, 5), (1, 14), (2, 16)]
    with site.at(WEST, 0, -HALF, yaw=-90):
        cell_block(site, 2 * HALF, 3, openings=[door(8, "door_green"), gateway(27, 33, 4.6), door(46, "door_green")], lit=lit)
        for x, letter in ((8, "A"), (46, "B")):
            site.panel(x - 1.2, x + 1.2, 4.6, 7.6, -.1, sprite(f"block_{letter}"))
            wall_lamp(site, x + 2.4, 4.2, TUNGSTEN, 70)
        sign(site, 27.9, 32.1, "line", y=4.62, height=.56)
        bed_sheet(site, 20, 14.6, "free")
        bed_sheet(site, 39, 10, "dead_inside")
        _rags(site, 2 * HALF)
        for x in (17, 30, 43):
            grime.on_wall(site, x, 12, grime.streaks(site.rng), 9, 13, (.5, .47, .4))
        grime.on_wall(site, 14, 2.6, grime.writing("NO GUARDS\nNO GODS"), 9, 3.6, grime.RED_SPRAY)


def workshops(site):
    """Two roofs to the north and east, and one to the south: far enough apart for a leap."""
    with site.at(-12, 0, HALF):
        cell_block(site, 30, 1, RED_BRICK, openings=[gateway(3, 9, 4.6), door(14, "door_red"), gateway(19, 25, 4.6)],
                   lit=[(0, 6)])
        sign(site, 10.6, 17.4, "workshop", y=4.7, height=1)
        wall_lamp(site, 11.4, 3.7, FLUORESCENT, 45)
        for lamp in (1.8, 26.4):
            wall_lamp(site, lamp, 5.4, TUNGSTEN, 85)
    with site.at(EAST, 0, HALF, yaw=90):
        cell_block(site, 16, 1, CONCRETE.tinted(1, .96, .86), depth=12, ground=4.6,
                   openings=[door(4, "door_green"), gateway(8, 13, 4)])
        sign(site, 7, 14, "laundry_block", y=4.2, height=1)
        site.pipe([(15, 0, -.4), (15, 10, -.4), (14, 12, 2)], .4, METAL.tinted(.6), 8)
    with site.at(26, 0, -HALF, yaw=180):
        cell_block(site, 27, 1, YELLOW_BRICK.tinted(.9),
                   openings=[door(5, "door_red"), door(7.2, "door_red"), gateway(14, 19, 4.4)], lit=[(0, 2)])
        sign(site, 2.6, 9.6, "canteen", y=4.6, height=1)
        wall_lamp(site, 11, 4, TUNGSTEN, 45)
        grime.on_wall(site, 22.6, 3, grime.writing("EAT OR\nBE EATEN"), 7, 3, grime.BLACK_SPRAY)


def walls(site):
    for x, z, yaw, length in ((WEST, HALF + .5, 0, 22), (18, HALF + .5, 0, 26), (EAST, -HALF - .5, 180, 18),
                              (EAST + .5, 14, 90, 14 - GATE), (EAST + .5, -GATE, 90, HALF - GATE)):
        with site.at(x, 0, z, yaw=yaw):
            prison_wall(site, length)
    for lamp in (-20, -10.6, 11):
        with site.at(EAST, 0, lamp, yaw=90):
            wall_lamp(site, 0, 7, TUNGSTEN, 145)
    for x, z, yaw in ((EAST + 1, HALF + 2, -130), (EAST + 1, -HALF - 2, -50), (WEST - 1, HALF + 2, 140)):
        with site.at(x, 0, z, yaw=yaw), site.random_stream("tower", x, z):
            guard_tower(site)


def gate(site):
    """Double: a steel gate stands open, its beam above."""
    for side in (-1, 1):
        with site.at(EAST + .5, 0, side * (GATE + .9)):
            site.block(3, 12, 2.4, CONCRETE.tinted(.9, .88, .8), skip="y")
            site.box((-1.7, 1.7), (12, 12.6), (-1.4, 1.4), CONCRETE.tinted(.7))
            site.obstacle(3, 2.4)
    site.box((EAST - .6, EAST + 1.6), (8.6, 11.4), (-GATE, GATE), CONCRETE.tinted(.86, .84, .76), skip="zZ")
    for yaw, x in ((90, EAST - .7), (-90, EAST + 1.7)):
        with site.at(x, 0, 0, yaw=yaw):
            sign(site, -5, 5, "prison", y=9.1, height=1.8)
    with site.at(EAST + 2.6, 0, GATE + 5.4, yaw=90):
        site.box((-4.4, 4.4), (.2, 7.6), (-.12, .12), METAL.tinted(.34, .38, .32))
        for x in np.arange(-4, 4.1, 2):
            site.box((x - .1, x + .1), (.2, 7.6), (-.26, .26), IRON, skip="yY")
        site.obstacle(8.8, .4)
    site.lamp((EAST - 2, 8, 0), TUNGSTEN, 90, aim=(-.3, -1, 0), cone=80, at_dusk=.4)


def gantry(site):
    with site.at(GANTRY, 0, GANTRY_FROM):
        catwalk(site, GANTRY_LENGTH, 3.6, GANTRY_HEIGHT)
    with site.at(GANTRY, 0, GANTRY_FROM - stair_run(GANTRY_HEIGHT)):
        stairs(site, 3, GANTRY_HEIGHT, CORRUGATED.tinted(.5))
    x0, x1, z1 = GANTRY - 1.7, GANTRY + 1.7, GANTRY_FROM + GANTRY_LENGTH
    railing(site, [(x0, GANTRY_HEIGHT, GANTRY_FROM), (x0, GANTRY_HEIGHT, z1 - .1), (x1, GANTRY_HEIGHT, z1 - .1)])
    for z in (GANTRY_FROM + 3, z1 - 4):
        site.lamp((GANTRY, GANTRY_HEIGHT - 1, z), FLUORESCENT, 22, at_dusk=.6)
        site.box((GANTRY - .9, GANTRY + .9), (GANTRY_HEIGHT - .55, GANTRY_HEIGHT - .4), (z - .12, z + .12),
                 BULB.shining(2.6, FLUORESCENT), skip="Y")


def _cage(site, kept):
    """Bars before a wall that the frame's z points at, and what was locked away behind them."""
    for bar_x in np.arange(-1.4, 1.5, .4):
        site.pipe([(bar_x, 0, -1), (bar_x, 5.2, -1)], .05, IRON.tinted(.8), 3)
    for y in (1.6, 3.4):
        site.box((-1.5, 1.5), (y, y + .12), (-1.06, -.94), IRON.tinted(.8))
    site.box((-1.5, 1.5), (5.1, 5.25), (-.98, .48), IRON.tinted(.8))
    for thing, place, *details in kept:
        site.put(thing, place, -.1, *details)
    site.obstacle(3, 2.2)


def _mattress(site):
    site.box((-1.3, 1.3), (.9, 1), (-.4, .47), IRON.tinted(1.4))
    site.box((-1.2, 1.2), (1, 1.3), (-.36, .46), CLOTH.tinted(.6, .56, .46))
    site.box((-.2, 1.25), (1.28, 1.36), (-.46, .48), CLOTH.tinted(.34, .4, .5))


def _tube(site, lit):
    """Between two beams of the passage's ceiling."""
    site.box((-1.5, 1.5), (6.62, 6.8), (-.24, .24), IRON, skip="Y")
    site.box((-1.3, 1.3), (6.5, 6.62), (-.1, .1), BULB.shining(2.4, MOONLIT) if lit else BULB.tinted(.3), skip="Y")
    if lit:
        site.lamp((0, 6, 0), MOONLIT, 56, at_dusk=1)


def passage(site):
    """Runs behind the south wall, from one door in it to the other. Most of its tubes are dead."""
    x, z = PASSAGE
    doorways = [Doorway("Z", -9, 4, 4.4), Doorway("Z", 9, 4, 4.4)]
    front, width = -HALF - .6, PASSAGE_WIDTH / 2
    with site.at(x, 0, z):
        with site.detail(9):
            room(site, PASSAGE_LENGTH, PASSAGE_WIDTH, 7, BRICK.tinted(.66, .64, .6), CONCRETE.tinted(.56),
                 CONCRETE.tinted(.46), doorways)
        for beam in np.arange(-10, 11, 4):
            site.box((beam - .25, beam + .25), (6.2, 7), (-4.5, 4.5), CONCRETE.tinted(.42), skip="YzZ")
        for pipe_z, y, radius in ((-3.6, 6, .3), (-2.9, 5.7, .16), (3.7, 5.9, .22)):
            site.pipe([(-14, y, pipe_z), (14, y, pipe_z)], radius, METAL.tinted(.45, .32, .24), 7)
        for tube, lit in ((-8, True), (-4, False), (0, False), (4, True), (8, False)):
            with site.at(tube):
                _tube(site, lit)
        with site.at(z=-width, yaw=180):
            for lamp, colour, power in ((12, NEON_RED, 16), (-.5, TUNGSTEN, 30), (-12.4, TUNGSTEN, 30)):
                wall_lamp(site, lamp, 4.7, colour, power)
        for spot, side, *kept in ((-7.4, -1, (_mattress, 0)), (-4.4, 1, (carton, -.8), (bin_bags, .6, 2)),
                                  (4, 1, (_mattress, 0)), (7.6, -1, (bin_bags, -.6, 2), (carton, .8))):
            with site.at(spot, 0, side * 4, yaw=0 if side > 0 else 180):
                _cage(site, kept)
        _passage_marks(site, width)
    with site.at(x + PASSAGE_LENGTH / 2 + 4, 0, front, yaw=180):
        holes = [Opening(PASSAGE_LENGTH / 2 + 4 + middle - 2, PASSAGE_LENGTH / 2 + 4 + middle + 2, 0, 4.4, None)
                 for middle in (-9, 9)]
        with site.detail(8):
            pierced_wall(site, 0, PASSAGE_LENGTH + 5, 0, 8.4, CONCRETE.tinted(.9, .88, .8), holes)
        site.box((0, PASSAGE_LENGTH + 5), (8, 8.9), (-.2, 10.4), CONCRETE.tinted(.6), skip="y")
        for hole in holes:
            site.box((hole.x0 - .3, hole.x1 + .3), (4.4, 4.9), (-.3, 0), sprite("stripes_yellow"), skip="Z")
            site.floor(hole.x0, hole.x1, -4, 3)
        site.slab(0, PASSAGE_LENGTH + 5, -.6, .05, .012, CONCRETE.tinted(.6))
        posters(site, 15, 3)
        grime.on_wall(site, 18, 5.6, grime.writing("DON'T LOOK UP"), 9, 1.6, grime.RED_SPRAY)
        with site.at(0, 8.9):
            site.floor(.4, PASSAGE_LENGTH + 4.6, .2, 10, apart=True)
    with site.detail(2, solid=False), site.at(x, 0, z - PASSAGE_WIDTH / 2 - 1, yaw=0):
        site.panel(-PASSAGE_LENGTH / 2 - 1, PASSAGE_LENGTH / 2 + 4, 0, 8.4, 0, CONCRETE.tinted(.7))


def _passage_marks(site, width):
    """What the guards wrote there, what the others did, and what both have left on the floor."""
    for yaw, notices, words in ((180, ((-10.4, ("rules", "roll_call")), (-2.6, ("missed_1", "tunnel", "quarantine"))),
                                 ((3.6, "IT HANGS\nABOVE YOU", grime.PALE_SPRAY),)),
                                (0, ((.4, ("rules", "missed_2")),), ((-.2, "KEYS?", grime.YELLOW_PAINT),))):
        with site.at(yaw=yaw), site.at(z=width):
            grime.strewn(site, grime.on_wall, (-13, 13), (1, 6), 26, (grime.streaks, 3, 5, (.45, .44, .38)),
                         (grime.drips, 2, 3, grime.RUST), (grime.cloud, 3, 2, grime.SOOT), (grime.splash, 2, 2, grime.BLOOD))
            for at, names in notices:
                pinned(site, names, at)
            for at, text, colour in words:
                grime.on_wall(site, at, 4.2, grime.writing(text), 5.6, 1.5, colour)
    for side, yaw, name in ((1, 90, "block_B"), (-1, -90, "block_A")):
        with site.at(side * PASSAGE_LENGTH / 2, yaw=yaw):
            site.panel(-1.2, 1.2, 2.4, 5.4, -.05, sprite(name))
            pinned(site, ("danger_saws", "rules"), 2.6)
            grime.on_wall(site, 0, 3.5, grime.streaks(site.rng), 8, 7, (.45, .44, .38))
    grime.strewn(site, grime.on_ground, (-13, 13), (-4, 4), 26, (grime.cloud, 4, 3, grime.OIL), (grime.cloud, 5, 3, grime.DIRT),
                 (grime.scratches, 4, 2, grime.DUST), (grime.footprints, 6, 1.5, grime.BLOOD))
    for stain_x, stain_z in ((-9, 0), (2, 1.4), (10, -1)):
        grime.on_ground(site, stain_x, stain_z, grime.splash(site.rng), 5, 4, grime.BLOOD)
    grime.on_ground(site, -3, .4, grime.smear(site.rng), 12, 2, grime.BLOOD, yaw=4)
    for paper_x, paper_z in ((-11, 1), (-5.6, -1.8), (-1, 1.6), (6, -.6), (11, 2)):
        site.put(paper, paper_x, paper_z)


def _ring():
    """A circle's line, for a mask."""
    away = np.hypot(*np.mgrid[-1:1:96j, -1:1:96j])
    return step(.1, .05, np.abs(away - .86))


def _paint(site):
    """What is left of the ball court's colours."""
    green, red = (.66, 1.12, 1), (1.7, .74, .55)
    grime.on_ground(site, 12, 5, grime.worn_stripe(site.rng), 28, 18, green)
    for x in (0, 24):
        grime.on_ground(site, x, 5, grime.worn_stripe(site.rng), 7, 7, np.divide(red, green))
    grime.on_ground(site, 12, 5, _ring(), 7, 7, grime.WHITE_PAINT)
    for x, yaw in ((3.6, 0), (20.4, 0)):
        grime.on_ground(site, x, 5, _ring(), 7, 7, grime.WHITE_PAINT, yaw)


def court(site):
    """Two courts and the lines on which the prisoners stood."""
    _paint(site)
    for x, z, length, yaw in ((12, 13, 26, 0), (12, -3, 26, 0), (-1, 5, 16, 90), (25, 5, 16, 90), (12, 5, 16, 90)):
        stripe(site, x, z, length, .35, yaw=yaw)
    for x in (2.6, 21.4):
        stripe(site, x, 5, 6, .3, yaw=90)
    for z in (-22, -19):
        stripe(site, 4, z, 40, .4, grime.YELLOW_PAINT)
    for x in np.arange(EAST + 6, ROAD_END, 7):
        stripe(site, x, 0, 3.6, .3)
    for _ in range(60):
        x, z = site.rng.uniform((WEST, -HALF), (EAST, HALF))
        grime.on_ground(site, x, z, grime.cloud(site.rng), site.rng.uniform(5, 14), site.rng.uniform(4, 9), (.62, .6, .55))
    for x, z, size in ((-20, 4, 5), (-6, 12, 4), (8, 4, 6), (20, -12, 5), (30, 2, 5), (-26, -18, 5), (-10, -26, 4),
                       (38, -1, 4), (56, 2, 5),
                       (72, -3, 5), (90, 3, 4), (0, -10, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((-24, -24, 11, 60), (24, 0, 14, 10), (6, 18, 10, 120), (60, 0, 12, -12)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 2, grime.BLOOD, yaw)
    for x, z, yaw in ((36, 1, 4), (52, -2, 14), (84, 2, -8)):
        grime.on_ground(site, x, z, grime.skid_marks(site.rng), 16, 6, grime.OIL, yaw)
    for x0, x1, z in ((WEST, EAST, HALF - 6), (WEST, EAST, 7), (EAST, 110, 7)):
        ROAD.papers(site, x0 + 1, x1 - 1, -6.4, 6.4, 40)


def _cracks(rng):
    """Where frost has broken the ground: lines that turn and fork."""
    canvas = Canvas(160, 160, "#000000")
    for _ in range(4):
        turns = np.cumsum(rng.normal(0, .5, 12)) + rng.uniform(0, 7)
        ways = np.stack([np.cos(turns), np.sin(turns)], 1) * rng.uniform(.03, .1, (12, 1))
        canvas.line(np.clip(.5 + rng.normal(0, .06, 2) + np.cumsum(ways, 0), .03, .97), "#ffffff", 2)
    return canvas.pixels()[..., 0]


def wear(site):
    """Ground that was never mended, and the riot that went over it."""
    spots = site.rng.uniform((WEST + 3, 3 - HALF), (EAST - 3, HALF - 3), (46, 2))
    for x, z in spots:
        size = site.rng.uniform(7, 12)
        grime.on_ground(site, x, z, _cracks(site.rng), size, size, (.2, .2, .2), site.rng.uniform(0, 360))
        for near_x, near_z in site.rng.normal((x, z), .9, (2, 2)):
            with site.at(near_x, 0, near_z):
                weeds(site)
    for z in (HALF - .7, .7 - HALF):
        for x in site.rng.uniform(WEST + 1, EAST - 1, 16):
            with site.at(x, 0, z):
                weeds(site)
    grime.strewn(site, grime.on_ground, (WEST, EAST), (-HALF, HALF), 190, (grime.cloud, 5, 3, grime.OIL),
                 (grime.cloud, 7, 4, grime.DIRT),
                 (grime.worn_stripe, 5, 2.6, (.5, .5, .53)), (grime.scratches, 5, 3, grime.DUST),
                 (grime.footprints, 7, 1.6, grime.BLOOD),
                 (grime.smear, 7, 1.6, grime.OLD_BLOOD), (grime.cloud, 4, 3, grime.SOOT))
    grime.strewn(site, grime.on_ground, (EAST, ROAD_END), (-7, 7), 90, (grime.cloud, 5, 3, grime.OIL),
                 (grime.skid_marks, 12, 5, grime.SOOT),
                 (grime.worn_stripe, 5, 2.6, (.5, .5, .53)), (grime.footprints, 7, 1.6, grime.BLOOD))
    for z0, z1 in ((-16, -7), (7, 16)):
        grime.strewn(site, grime.on_ground, (EAST, ROAD_END), (z0, z1), 40, (grime.cloud, 7, 4, grime.DIRT),
                     (grime.cloud, 6, 4, DRY),
                     (grime.footprints, 7, 1.6, grime.OIL))
    for yaw, ends, y1 in ((0, (-34, 44), 9), (180, (-44, 34), 9), (-90, (-30, 30), 17), (90, (-30, 30), 8)):
        with site.at(yaw=yaw), site.at(z=HALF if yaw in (0, 180) else -WEST if yaw < 0 else EAST):
            grime.strewn(site, grime.on_wall, ends, (1, y1), 45, (grime.streaks, 4, 6, (.45, .44, .38)),
                         (grime.cloud, 4, 3, grime.SOOT),
                         (grime.drips, 2, 3, grime.RUST), (grime.scratches, 3, 2, grime.DUST))
    rubber_mats = -24.4, 21.4, grime.worn_stripe(site.rng), 13, 9, (.34, .34, .37), 8
    grime.on_ground(site, *rubber_mats)
    for x, z, size in ((-24, -6, 6), (30, 20, 6), (9, -24, 6), (74, 3.6, 12)):
        grime.on_ground(site, x, z, grime.cloud(site.rng), size * 1.3, size, grime.SOOT)
    for x, z, words, length in ((-8, -21.4, "SOS", 9), (33, 3, "WAIT FOR\nTHE BUS", 8), (-27, 13, "BLOCK A\nLIFTS", 6),
                                (56, -3, "TURN BACK", 9)):
        grime.on_ground(site, x, z, grime.writing(words), length, 3.6, grime.WHITE_PAINT, yaw=90)


def notes(site):
    """Orders on paper, and the answers to them."""
    with site.at(WEST, 0, -HALF, yaw=-90):
        for x, names in ((11.6, ("visits", "rules")), (22.6, ("missed_0", "roll_call", "tunnel")),
                         (37, ("menu", "quarantine", "rules")),
                         (51.4, ("roll_call", "missed_1"))):
            pinned(site, names, x)
    with site.at(-12, 0, HALF):
        for x, names in ((1.4, ("danger_saws",)), (11.6, ("shifts", "missed_2")), (27.4, ("danger_saws", "rules"))):
            pinned(site, names, x)
    with site.at(26, 0, -HALF, yaw=180):
        for x, names in ((2.4, ("menu", "quarantine")), (11.2, ("menu", "tunnel")), (25, ("roll_call",))):
            pinned(site, names, x)
    with site.at(EAST, 0, HALF, yaw=90):
        pinned(site, ("visits", "missed_0"), 6.4)


def build(site):
    for part in (ground, main_block, workshops, walls, gate, gantry, passage, court, wear, notes):
        with site.random_stream(part.__name__):
            part(site)
