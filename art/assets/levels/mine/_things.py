"""What stands in more than one place of the mine."""
from itertools import pairwise

import numpy as np

from kit.level import grime, relief
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BULB, CLOTH, CONCRETE, CORRUGATED, FLOODLIGHT, IRON, METAL, PLANKS, TUNGSTEN, sprite
from kit.map.houses import gable
from kit.street.fittings import bar
from kit.street.houses import REVEAL

from assets.levels.mine._signs import ROSTER, pinned, plate
from assets.levels.mine._tiles import DUST, ENAMEL, STRATA

RUST, OCHRE, STEEL = METAL.tinted(.47, .35, .29), ENAMEL, METAL.tinted(.38, .38, .39)
HOOD = METAL.tinted(.22, .31, .28)
SHEET, TIMBER = CORRUGATED.tinted(.56, .53, .50), PLANKS.tinted(.60, .54, .48)
FADED = METAL.tinted(.60, .51, .33)      # the enamel of what is small, or moves
ORE, CACTUS, STRAW = DUST.tinted(.62, .58, .60), CLOTH.tinted(.34, .41, .31), CLOTH.tinted(.66, .60, .46)
LAMPLIGHT, MERCURY = (1, .77, .50), (.48, .74, 1)     # under the ground, and where the company had newer lamps
GAUGE = 1.5                             # of the tubs' rails


def trough(site, surface, *sections):
    """Four walls through level rectangles of height, length and width."""
    outlines = [[(x * length / 2, y, z * width / 2) for x, z in ((-1, -1), (-1, 1), (1, 1), (1, -1))]
                for y, length, width in sections]
    for low, high in pairwise(outlines):
        for corner in range(4):
            site.two_sided([low[corner - 1], high[corner - 1], high[corner], low[corner]], surface)


def lattice(site, feet, heads, parts, surface, radius=.2):
    """Four legs with crossed braces between them."""
    feet, heads = np.array(feet, float), np.array(heads, float)
    levels = [feet + (heads - feet) * part for part in np.linspace(0, 1, parts + 1)]
    for foot, head in zip(feet, heads):
        site.pipe([foot, head], radius, surface, 4)
    for low, high in pairwise(levels):
        for corner in range(4):
            bar(site, low[corner - 1], high[corner], radius * .45, surface)
            bar(site, low[corner], high[corner - 1], radius * .45, surface)
            bar(site, high[corner - 1], high[corner], radius * .6, surface)


def square(half, y):
    return [(-half, y, -half), (-half, y, half), (half, y, half), (half, y, -half)]


def tub_track(site, length):
    """Narrow rails along x from the frame's origin."""
    with site.detail(3, solid=False):
        for x in np.arange(.5, length, 1.35):
            with site.at(x, .05, 0, yaw=site.rng.normal() * 1.6):
                site.slab(-.2, .2, -1.25, 1.25, 0, TIMBER.tinted(.45))
        for side in (-1, 1):
            rail = side * GAUGE / 2
            for low, high in pairwise(np.linspace(0, length, round(length / 12) + 1)):
                site.box((low, high), (.05, .22), (rail - .05, rail + .05), RUST.tinted(.9), skip="xXy")


def tub(site, load=ORE):
    """For ore, on rails along x; one that is empty has no load."""
    with site.detail(6):
        trough(site, RUST.tinted(site.rng.uniform(.8, 1)), (.62, 2.1, 1.1), (1.15, 2.9, 1.7), (2.05, 3, 1.8))
        trough(site, STEEL, (1.95, 3.14, 1.94), (2.1, 3.14, 1.94))
        if load:
            site.lathe([(1.05, 1.7), (.8, 2.25), (.4, 2.5), (.03, 2.55)], load, 7)
            site.slab(-1.45, 1.45, -.86, .86, 1.85, load)
        for x in (-.8, .8):
            bar(site, (x, .42, -.9), (x, .42, .9), .08)
            for side in (-1, 1):
                with site.at(x, .42, side * .66, pitch=90 * side):
                    site.lathe([(.36, 0), (.36, .14)], IRON, 9, lid=IRON.tinted(1.6))
        for end in (-1, 1):
            bar(site, (end * 1.5, .8, 0), (end * 1.85, .8, 0), .1)
    site.obstacle(3.2, 1.9, 2)


def beam(site, x0, x1, ys, zs, surface=TIMBER):
    """Along x, as its grain runs; nobody sees its ends."""
    (y0, y1), (z0, z1) = ys, zs
    first, along = site.rng.integers(8) * .4, min(x1 - x0, 3.1)     # any longer, and it would show the joint of the tile
    for (ya, za), (yb, zb) in (((y0, z0), (y1, z0)), ((y1, z0), (y1, z1)), ((y1, z1), (y0, z1)), ((y0, z1), (y0, z0))):
        wide = first + abs(yb - ya) + abs(zb - za)
        site.face([(x0, ya, za), (x0, yb, zb), (x1, yb, zb), (x1, ya, za)], surface,
                  [(first, .05), (wide, .05), (wide, along), (first, along)])


def timber_set(site, width, height):
    """Props a drift that runs along x."""
    wood = TIMBER.tinted(site.rng.uniform(.75, 1))
    for z in (.36 - width / 2, width / 2 - .36):
        with site.at(0, 0, z, pitch=np.sign(-z) * 3, roll=90):
            beam(site, -.1, height - .4, (-.24, .24), (-.24, .24), wood)
        bar(site, (0, height - 1.9, z * .97), (0, height - .4, z * .62), .15, wood)
    with site.at(yaw=90):
        beam(site, .05 - width / 2, width / 2 - .05, (height - .45, height), (-.28, .28), wood)


def bulb(site, is_lit=True, colour=LAMPLIGHT):
    """A cable above the frame's origin, and the light of its lamp. Those that burn hang in the scene; others were shot out."""
    with site.circuit("gallery" if is_lit else "dead"), site.detail(2, solid=False):
        bar(site, (0, .35, 0), (0, 1.2, 0), .03)
        site.lamp((0, -.3, 0), colour, 32, at_dusk=1)


def hood(site, power, at_dusk=.8, colour=TUNGSTEN):
    """An enamelled shade with its bulb, which hangs from the frame's origin."""
    with site.detail(3, solid=False):
        site.lathe([(.46, -.42), (.38, -.28), (.14, -.14), (.07, 0)], HOOD, 8)
        site.lathe([(.14, -.17), (.44, -.41)], HOOD.tinted(2.6).shining(.5, colour), 8)
        site.lathe([(.05, -.64), (.17, -.46), (.08, -.2)], BULB.shining(3, colour), 7)
    site.lamp((0, -1.3, -.4), colour, power, at_dusk=at_dusk)


def wall_lamp(site, power, at_dusk=.8):
    """On an arm from a wall that faces -z, bolted on at the frame's origin."""
    with site.detail(3, solid=False):
        site.box((-.13, .13), (-.2, .2), (-.06, 0), IRON, skip="Z")
        site.pipe([(0, 0, -.05), (0, .34, -.4), (0, .36, -.9), (0, .12, -1.1)], .045, IRON, 5)
    with site.at(0, .16, -1.1):
        hood(site, power, at_dusk)


def flood_mast(site, height=15.0, power=1500):
    """Four lamps that look towards -z and down."""
    lattice(site, square(.8, 0), square(.45, height), 2, RUST, .13)
    site.box((-2.2, 2.2), (height, height + .16), (-.7, .7), STEEL)
    with site.circuit("floodlights"):
        for x in (-1.6, -.55, .55, 1.6):
            with site.at(x, height + .75, -.2, pitch=-28):
                site.box((-.46, .46), (-.42, .42), (-.3, .35), IRON, front=BULB.tinted(.42, .45, .48).shining(4, FLOODLIGHT))
        site.lamp((0, height + .5, -1.6), FLOODLIGHT, power, aim=(0, -.72, -1), cone=62, at_dusk=0)
    site.obstacle(1.8, 1.8)


def pole(site):
    """Carries cables along x."""
    with site.detail(3):
        site.pipe([(0, -.3, 0), (0, 10, 0)], (.22, .16), TIMBER.tinted(.6), 6)
        site.box((-.1, .1), (8.9, 9.15), (-1.3, 1.3), TIMBER.tinted(.6))
        for z in (-1.1, 1.1):
            with site.at(0, 9.15, z):
                site.lathe([(.09, 0), (.14, .1), (.05, .34)], CONCRETE, 6)
    site.obstacle(.4, .4)


def shack(site, name, width=9.0, depth=6.5, paint=SHEET, door="door_green"):
    """Of corrugated iron, with a porch towards -z."""
    tall, front = 4.2, -depth / 2
    with site.detail(7):
        site.box((-width / 2, width / 2), (-.5, tall), (front, depth / 2), paint, skip="yY")
    with site.at(y=tall), site.detail(5):
        gable(site, width, depth, 1.9, CORRUGATED.tinted(.44, .34, .30), paint.tinted(.9), .6)
    with site.at(z=front):
        middle = width * site.rng.uniform(-.18, .1)
        site.panel(middle - .9, middle + .9, .2, 3.5, -.04, sprite(door))
        for x0, window in ((middle + 1.6, "window_curtains"), (middle - 3, "window_broken")):
            if -width / 2 < x0 and x0 + 1.5 < width / 2:
                site.panel(x0, x0 + 1.5, 1.4, 2.9, -.04, sprite(window))
        half = width / 2 + .3
        awning = np.array([(-half, 3.3, -2.4), (-half, 3.9, 0), (half, 3.9, 0), (half, 3.3, -2.4)])
        site.face(awning, paint.tinted(.7))
        site.face(awning[::-1] - (0, .04, 0), TIMBER.tinted(.5))
        site.box((-width / 2, width / 2), (0, .2), (-2.3, 0), TIMBER, skip="yZ")
        for x in (-width / 2, -width / 6, width / 6, width / 2):
            bar(site, (x, 0, -2.2), (x, 3.3, -2.2), .11, TIMBER)
        plate(site, name, 2.8, .55, 3.06, middle, -2.4)
        pinned(site, ("notice_shift", "warning_cable") if width > 8 else ("notice_bells",), y=1.5, x=-width / 2 + 1.2)
        for x in np.linspace(-width / 2 + 1, width / 2 - 1, 4):
            grime.on_wall(site, x, 2.6, grime.streaks(site.rng), 1.6, 3.4, site.pick((grime.SOOT, (.52, .34, .25))))
            grime.on_wall(site, x, .4, grime.cloud(site.rng), 3, 1.6, (.5, .45, .4))
        with site.at(middle + 1.2, 3.05, 0):
            wall_lamp(site, 60, at_dusk=.7)
    site.pipe([(width * .3, tall + .5, 1), (width * .3, tall + 2.8, 1), (width * .3, tall + 3, 1)], (.16, .16, .26), STEEL, 6)
    with site.at(z=-1):
        site.obstacle(width + .4, depth + 2.2, 5)


def conveyor(site, start, end, legs=6):
    """A covered belt from one point to another; its trestles stand on the ground."""
    start, end = np.array(start, float), np.array(end, float)
    aside = np.cross(end - start, (0, 1, 0))
    aside *= 1.25 / np.linalg.norm(aside)
    up = np.array((0, 1, 0))
    with site.detail(4):
        site.two_sided([start - aside, start + aside, end + aside, end - aside], STEEL.tinted(.5))
        for edge in (-1, 1):
            for low in (0, .9):
                site.pipe([start + aside * edge + up * low, end + aside * edge + up * low], .11, RUST, 4)
            for a, b in pairwise(np.linspace(start, end, round(np.linalg.norm(end - start) / 2.2) + 1)):
                bar(site, a + aside * edge, b + aside * edge + up * .9, .06, RUST)
        cover = [start + aside * side + up * high for side, high in ((-1.1, 1), (0, 2.1), (1.1, 1))]
        for a, b in pairwise(cover):
            site.two_sided([a, b, b + end - start, a + end - start], SHEET.tinted(.8))
        for part in np.linspace(.06, .94, legs):
            place = start + (end - start) * part
            ground = float(site.ground.height(*site.placed(place)[[0, 2]]))
            if place[1] - ground > 2:
                for edge in (-1, 1):
                    x, _, z = place + aside * edge * 1.7
                    site.pipe([place + aside * edge, (x, ground - .3, z)], .15, RUST, 4)
                bar(site, place + aside - up * 1.5, place - aside * 1.3 - up * min(5, place[1] - ground), .08, RUST)


def pylon(site, height):
    """Carries both ropes of the cableway, which run along x."""
    lattice(site, square(1.7, -.5), square(.7, height), 4, RUST, .17)
    site.box((-.5, .5), (height, height + .35), (-2.7, 2.7), RUST)
    for z in (-2.2, 2.2):
        with site.at(0, height + .65, z - .1, pitch=90):
            site.lathe([(.55, 0), (.42, .1), (.55, .2)], IRON, 10, lid=IRON)
    site.obstacle(3.6, 3.6)


def boulder(site, size=1.6, blocks=True):
    relief.rock(site, STRATA, size, size * site.rng.uniform(.55, .8), blocks)


def heap(site, radius=5.0, load=ORE):
    """What was tipped there."""
    turns = np.arange(11) * 2 * np.pi / 11
    rings = [np.stack([np.sin(turns) * radius * wide * site.rng.uniform(.9, 1.1, 11), np.full(11, y * radius),
                       np.cos(turns) * radius * wide * site.rng.uniform(.9, 1.1, 11)], 1)
             for wide, y in ((1, -.05), (.68, .25), (.3, .52), (.01, .62))]
    site.skin(rings, load.tinted(site.rng.uniform(.85, 1)))
    site.obstacle(radius * 1.4, radius * 1.4, 3)


def cactus(site, height=5.5, is_near=True):
    trunk, arms = (7, 5) if is_near else (4, 3)
    with site.detail(2, solid=False):
        site.pipe([(0, -.3, 0), *[(0, height * .5, 0)] * is_near, (0, height - .5, 0), (0, height, 0)],
                  (.40, *[.46] * is_near, .40, .03), CACTUS, trunk)
        for side in (-1, 1):
            low, reach, tall = height * site.rng.uniform(.3, .55), site.rng.uniform(.8, 1.3), site.rng.uniform(1, 2.2)
            out = side * reach
            site.pipe([(0, low, 0), (out, low + .3, 0), (out, low + tall, 0), (out, low + tall + .4, 0)], (.24, .28, .27, .03),
                      CACTUS, arms)
    site.obstacle(.6, .6)


def shrub(site):
    """Dry; it hides where dust and rock meet."""
    with site.detail(1, solid=False):
        for turn in np.arange(5) * 72 + site.rng.uniform(0, 72):
            size = site.rng.uniform(.5, 1.2)
            with site.at(yaw=turn + site.rng.normal() * 14):
                site.two_sided([(-.09, -.1, 0), (site.rng.normal() * .12, size, size * .75), (.09, -.1, 0)],
                               STRAW.tinted(site.rng.uniform(.55, 1)))


def butte(site, radius, height):
    """Far out in the desert."""
    turns = np.arange(12) * np.pi / 6
    sides, broken = site.rng.uniform(.62, 1.2, 12), site.rng.uniform(.86, 1.05, 12)
    rings = []
    for wide, y, ragged in ((3.4, -.06, .3), (2.1, .16, .5), (1.3, .40, .9), (1.12, .46, 1), (1.08, .66, 1), (.92, .70, 1),
                            (.86, .96, 1), (.5, 1, .8), (.02, 1, 0)):
        reach = radius * wide * (1 + (sides - 1) * ragged)
        top = height * y * np.where(y > .9, 1 + (broken - 1) * ragged, 1)
        rings.append(np.stack([np.sin(turns) * reach, top, np.cos(turns) * reach], 1))

    def dress(side, corners):
        """Its layers are as thick as those of the hill, seen from afar."""
        return STRATA, np.column_stack([np.array((0, 1, 1, 0)) + side, corners[:, 1] * .22])

    with site.detail(.5, solid=False):
        site.skin(rings, None, dress=dress)


def portal(site, name, width=6.6, height=5.0, reach=7.8):
    """Where a gallery begins, towards +z; it stands `reach` to both sides."""
    wall, wood = CONCRETE.tinted(.74, .72, .70), TIMBER.tinted(.8)
    for side in (-1, 1):
        site.box(sorted((side * width / 2, side * reach)), (-.5, 7.6), (-.35, 3.2), wall, skip="yY")
        with site.at(side * (width / 2 + .25), roll=90):
            beam(site, -.1, height + .1, (-.25, .25), (-.65, -.36), wood)
        site.box(sorted((side * (reach - .9), side * (reach + .1))), (-.5, 7.4), (-.8, -.3), wall.tinted(.85), skip="yYZ")
        with site.at(side * (width / 2 + .25), 0, -.67), site.detail(5):
            site.face([(-.25, .1, 0), (-.25, 2, 0), (.25, 2, 0), (.25, .1, 0)], sprite("stripes_yellow"),
                      [(0, 0), (1, 0), (1, 1), (0, 1)])
        with site.at(side * (width / 2 + reach) / 2, 0, 1.4):
            site.obstacle(reach - width / 2, 3.6, 7)
        room = (width / 2 + .5 + reach - .9) / 2
        with site.at(side * room, 0, -.36), site.detail(8):
            if reach > 6:
                pinned(site, [ROSTER[site.rng.integers(len(ROSTER))] for _ in range(2)], y=1.8)
                plate(site, site.pick(("helmet_lamp_tag", "accidents")) if side > 0 else site.pick(("no_fire", "keep_out")),
                      2, 1.2, 3.6)
            else:
                plate(site, "keep_out" if side > 0 else "no_fire", 1.2, .85, 2.3, roll=site.rng.normal() * 4)
            for mask, wide, high, y, colour in (
                    (grime.streaks, 3.2, 5, 5, grime.SOOT), (grime.streaks, 2.4, 4, 5.6, (.5, .36, .28)),
                    (grime.cloud, 4, 2.6, .6, (.5, .46, .42)), (grime.splash, 1.6, 1.6, 2, grime.OLD_BLOOD)):
                grime.on_wall(site, site.rng.normal() * .5, y, mask(site.rng), wide, high, colour)
    site.box((-width / 2, width / 2), (height, 7.6), (-.35, 3.2), wall, skip="xXY")
    beam(site, -width / 2 - .9, width / 2 + .9, (height, height + .6), (-.75, -.36), wood)
    site.box((-reach - .3, reach + .3), (7.6, 8.1), (-.9, 3.3), wall.tinted(.8), skip="")
    with site.at(0, 0, -.36), site.detail(8):
        plate(site, name, min(width, 6), .84, height + .72)
        grime.on_wall(site, 0, height + 1.5, grime.cloud(site.rng), width, 2.6, grime.SOOT)
    with site.detail(2, solid=False):
        for y in (7.1, 7.3):
            site.pipe([(-reach, y, -.42), (0, y - .12, -.44), (reach, y, -.42)], .05, IRON, 3)
    with site.at(0, height + 1.95, -.36):
        wall_lamp(site, 60, at_dusk=1)


def store(site, name="store_blasting"):
    """A portal as wide as a door of the town, so that whatever closes those fits here too."""
    portal(site, name, 4.4, 4.2, 4.7)


def brick_wall(site, width, height, openings, wall):
    """Faces -z; x runs from the frame's origin. The openings fill themselves."""
    pierced_wall(site, 0, width, -.4, height, wall, openings)
    for opening in openings:
        hidden = "zZ" if opening.y0 > 0 else "yzZ"
        site.box((opening.x0, opening.x1), (opening.y0, opening.y1), (0, REVEAL), wall.tinted(.7), hidden, inward=True)
        if opening.y0 > .5:
            sill = opening.x0 - .15, opening.x1 + .15
            site.box(sill, (opening.y0 - .25, opening.y0), (-.16, 0), CONCRETE.tinted(.8), skip="Z")
        site.box((opening.x0 - .2, opening.x1 + .2), (opening.y1, opening.y1 + .4), (-.06, 0), wall.tinted(.75), skip="Z")
        opening.fill(site, opening)
