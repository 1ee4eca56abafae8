"""What guests and fishermen have left where they stood. Each thing is built on the frame's origin."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import CLOTH, IRON, METAL, PLANKS, sprite
from kit.street.fittings import bar

from assets.levels.island._signs import plate
from assets.levels.island._things import BARK, RED, ROPE, RUST, TEAL, WHITE, WOOD, YELLOW
from assets.levels.island._tiles import SAND

TOWELS = "towel_red", "towel_blue", "towel_yellow"
DYES = (.56, .22, .17), (.22, .33, .42), (.62, .46, .18), (.55, .52, .45), (.24, .36, .30)
PLASTIC, BEAK = METAL.tinted(.96, .70, .17), METAL.tinted(.95, .36, .12)
CORK, WICKER, GLASS = CLOTH.tinted(.72, .38, .16), PLANKS.tinted(.62, .50, .34), METAL.tinted(.20, .34, .26)


def towel(site):
    """Left flat; the wind has turned a corner up."""
    rows, name = [], site.pick(TOWELS)
    for z in np.linspace(1.4, -1.4, 4):
        rows.append([(x, .05 + site.rng.uniform(0, .07), z + site.rng.normal() * .04) for x in np.linspace(.72, -.72, 3)])
    rows[0][0] = rows[0][0][0] - .2, .34, rows[0][0][2] - .2
    with site.detail(6, solid=False):
        site.skin(rows, sprite(name), closed=False)


def lounger(site):
    """Of canvas on a wooden frame, its head at high z; some have tipped over."""
    cloth, fallen = sprite(site.pick(TOWELS)), site.chance(.2)
    with site.detail(4, solid=False), site.at(0, .6 * fallen, 0, roll=78 * fallen):
        for x in (-.58, .58):
            site.pipe([(x, .62, -1.8), (x, .66, .5), (x, 1.7, 1.5)], .055, WOOD, 4)
            bar(site, (x, .64, -1.4), (x, 0, -1.6), .05, WOOD)
            bar(site, (x, .64, .4), (x, 0, .8), .05, WOOD)
        rows = [[(x, y - .09 * (x == 0), z) for x in (.54, 0, -.54)]
                for y, z in ((1.72, 1.5), (.7, .5), (.66, -.6), (.66, -1.78))]
        site.skin(rows, cloth, closed=False)
        site.skin([row[::-1] for row in rows], cloth.tinted(.7), closed=False)


def parasol(site, *tint, torn=False):
    """Over two loungers and a small table."""
    cloth, turns = CLOTH.tinted(*tint), np.arange(11) * np.pi / 5
    with site.at(roll=site.rng.normal() * 4 + 9 * torn, pitch=site.rng.normal() * 4), site.detail(4):
        bar(site, (0, -.3, 0), (0, 4.5, 0), .07, WOOD)
        rim = np.stack([np.sin(turns) * 2.5, 3.25 + (np.arange(11) % 2) * .1, np.cos(turns) * 2.5], 1)
        for number, (a, b) in enumerate(zip(rim, rim[1:])):
            panel = cloth if number % 2 else CLOTH.tinted(.66, .62, .54)
            if torn and number in (3, 4):
                bar(site, (0, 4.2, 0), a, .03, IRON)
                continue
            site.two_sided([a, (0, 4.3, 0), b], panel.tinted(site.rng.uniform(.85, 1)))
            drop = (a + b) / 2 - (0, site.rng.uniform(.3, .5), 0)
            site.two_sided([a, b, drop], panel.tinted(.85))
        site.lathe([(.09, 4.3), (.03, 4.6)], WOOD, 5)
    for x, turn in ((-1.5, -4), (1.6, 8)):
        with site.at(x, 0, -.3, yaw=turn + site.rng.normal() * 9):
            lounger(site)
    with site.at(.1, 0, .6):
        side_table(site)
    site.obstacle(4.4, 2.6)


def side_table(site):
    with site.detail(4, solid=False):
        site.lathe([(.42, .8), (.42, .88)], WOOD, 8, lid=WOOD)
        for turn in (30, 150, 270):
            with site.at(yaw=turn):
                bar(site, (0, 0, .34), (0, .82, .1), .035, WOOD)
        with site.at(.1, .88, .05):
            bottle(site)


def bottle(site):
    site.lathe([(.08, 0), (.08, .36), (.03, .64)],
               site.pick((GLASS, METAL.tinted(.34, .20, .10), METAL.tinted(.45, .50, .50))), 4)


def litter(site, count=3):
    """Bottles on the sand."""
    with site.detail(2, solid=False):
        for _ in range(count):
            x, z = site.rng.uniform(-1.3, 1.3, 2)
            with site.at(x, .07, z, site.rng.uniform(0, 360), pitch=88):
                bottle(site)


def sandals(site):
    """Side by side, as one leaves them."""
    with site.detail(3, solid=False):
        colour = CLOTH.tinted(*site.pick(DYES))
        for x, turn in ((-.16, 6), (.17, -9)):
            with site.at(x, 0, site.rng.normal() * .1, yaw=turn):
                outline = [(-.09, -.28), (-.12, .05), (-.1, .26), (.08, .28), (.12, .05), (.08, -.28)]
                site.face([(px, .07, pz) for px, pz in outline], colour)
                site.two_sided([(-.12, .07, .02), (0, .17, .16), (.12, .07, .02)], colour.tinted(.5))


def cool_box(site):
    """Its lid lies beside it."""
    paint = site.pick((RED, TEAL, YELLOW))
    with site.detail(6, solid=False):
        sides = [(x * 1, z * 1) for x, z in ((-.62, -.4), (-.62, .4), (.62, .4), (.62, -.4))]
        rings = [[(x * wide, y, z * wide) for x, z in sides[::-1]] for y, wide in ((0, .9), (.75, 1), (.75, .88), (.2, .8))]
        for low, high in zip(rings, rings[1:]):
            for corner in range(4):
                site.face([low[corner - 1], high[corner - 1], high[corner], low[corner]],
                          paint if low is rings[0] else WHITE)
        site.face(rings[-1][::-1], WHITE.tinted(.5))
        site.pipe([(-.64, .5, -.2), (-.8, .95, -.2), (-.8, .95, .2), (-.64, .5, .2)], .035, IRON, 4)
        with site.at(1.0, .3, .2, roll=-58):
            site.box((-.62, .62), (0, .12), (-.42, .42), WHITE, skip="")
        with site.at(.2, .3, 0, roll=site.rng.normal() * 9):
            bottle(site)


def ball(site):
    """Half of its air has gone."""
    with site.detail(4, solid=False):
        for turn, look in zip(range(6), (RED, WHITE, TEAL, WHITE, YELLOW, WHITE)):
            angles = np.radians(np.array((turn, turn + 1)) * 60)
            rows = [[(np.sin(angle) * wide, y, np.cos(angle) * wide) for angle in angles] for y, wide in
                    ((.02, .2), (.24, .44), (.52, .36), (.66, .05))]
            site.skin(rows, look, closed=False)


def castle(site):
    """Nobody has trodden on it yet."""
    wet = SAND.tinted(.70, .66, .60)
    with site.detail(6, solid=False):
        for x, z, size in ((-.7, -.7, 1), (.7, -.7, .9), (-.7, .7, 1.05), (.7, .7, .95), (0, 0, 1.5)):
            with site.at(x, -.05, z):
                site.lathe(np.array([(.36, 0), (.3, .62), (.35, .66), (.33, .8)]) * size, wet, 8, lid=wet.tinted(.8))
        for yaw in range(0, 360, 90):
            with site.at(yaw=yaw):
                site.box((-.5, .5), (0, .36), (-.8, -.6), wet, skip="yxX")
        with site.at(1.5, 0, .3, roll=86), site.at(y=-.2):
            site.lathe([(.18, 0), (.26, .42)], RED, 8)
        bar(site, (0, 1.1, 0), (0, 1.7, 0), .02)
        site.two_sided([(0, 1.7, 0), (.4, 1.58, .05), (0, 1.45, 0)], CLOTH.tinted(.6, .2, .15))


def duck(site, size=1.0, is_fallen=False):
    """Of forty thousand. It looks towards +z, or lies on its side."""
    turns = np.arange(5) * np.pi * .4
    with site.detail(3, solid=False), site.at(0, .17 * size * is_fallen, roll=96 * is_fallen):
        rings = [np.stack([np.sin(turns) * wide, y + np.cos(turns) * high, turns * 0 + z], 1) * size
                 for z, y, wide, high in ((.3, .16, .1, .09), (.02, .17, .22, .18), (-.42, .34, .03, .03))]
        site.skin(rings, PLASTIC)
        with site.at(0, .29 * size, .15 * size):
            site.lathe(np.array([(.1, 0), (.155, .12), (.1, .24)]) * size, PLASTIC, 5, lid=PLASTIC)
            site.two_sided(np.array([(-.08, .11, .12), (0, .1, .29), (.08, .11, .12)]) * size, BEAK)


def spilt(site, x, z, count, reach=4.0):
    """Ducks round a place of the ground, as the sea has left them."""
    for px, pz in site.rng.normal((x, z), reach / 2, (count, 2)):
        size, yaw, is_upright = site.rng.uniform(.85, 1.1), site.rng.uniform(0, 360), site.chance(.7)
        site.put(duck, px, pz, size, not is_upright, yaw=yaw, lean=site.rng.normal() * 14 if is_upright else 0)


def lobster_pot(site):
    """Hoops in a net, with its rope and float."""
    with site.detail(3, solid=False):
        site.box((-.8, .8), (0, .08), (-.5, .5), WOOD.tinted(.6), skip="y")
        turns = np.linspace(0, np.pi, 6)
        arch = np.stack([turns * 0, np.sin(turns) * .72 + .06, np.cos(turns) * .5], 1)
        for x in (-.78, 0, .78):
            site.pipe(arch + (x, 0, 0), .04, WICKER, 3)
        for along in (1, 3, 4):
            y, z = arch[along, 1:]
            bar(site, (-.8, y, z), (.8, y, z), .022, ROPE)
        for low, high in ((-.78, 0), (.78, 0)):
            for a, b in zip(arch[:-2], arch[2:]):
                site.two_sided([a + (low, 0, 0), a + (low, .03, 0), b + (high, .03, 0), b + (high, 0, 0)], ROPE)


def pots(site, count=3):
    for number in range(count):
        with site.at((number % 2 - .5) * 1.75, number // 2 * .78, site.rng.normal() * .1, yaw=site.rng.normal() * 6):
            lobster_pot(site)
    site.obstacle(3.6, 1.2)


def fish_boxes(site, count=4):
    """Slatted, with handles cut into their ends; one lies open."""
    for index in range(count):
        x, y = (index % 2 - .5) * 1.6 + site.rng.normal() * .07, index // 2 * .56
        with site.at(x, y, site.rng.normal() * .08, site.rng.normal() * 7), site.detail(6):
            wood, name = WOOD.tinted(site.rng.uniform(.66, .9)), site.pick(("box_cod", "box_ice", "box_bait", "box_rum"))
            for low in (0, .27):
                for z in (-.46, .4):
                    site.box((-.7, .7), (low, low + .22), (z, z + .06), wood, skip="xX",
                             front=sprite(name) if z < 0 and low else None)
            for x_end in (-.7, .64):
                site.box((x_end, x_end + .06), (0, .54), (-.46, .46), wood.tinted(.85), skip="y")
            site.slab(-.66, .66, -.42, .42, .34 if index + 2 < count else .16, CLOTH.tinted(.42, .46, .48))
    site.obstacle(4.2, 1)


def barrels(site):
    """Two that stand and one that has rolled off."""
    def barrel(look):
        with site.detail(5):
            site.lathe([(.5, 0), (.64, .8), (.5, 1.7)], look, 9, lid=look.tinted(.7))
            for y, wide in ((.3, .57), (1.26, .59)):
                site.lathe([(wide, y), (wide, y + .12)], RUST, 9)

    for x, z in ((-.7, .1), (.6, .3)):
        with site.at(x, 0, z):
            barrel(WOOD.tinted(site.rng.uniform(.6, .8)))
    with site.at(.4, .6, -1.1, yaw=site.rng.uniform(-30, 30), roll=90), site.at(y=-.8):
        barrel(WOOD.tinted(.7))
    site.obstacle(2, 1.2)


def floats(site, count=5):
    """On a rope, in a heap."""
    with site.detail(2, solid=False):
        turns = np.linspace(0, 8, 8)
        coil = np.stack([np.sin(turns) * (.5 + turns * .07), .06 + turns * .02, np.cos(turns) * (.5 + turns * .06)], 1)
        site.pipe(coil, .05, ROPE, 3)
        for number in range(count):
            turn = number * 1.1
            with site.at(np.sin(turn) * .9, .04, np.cos(turn) * .8, yaw=number * 70, pitch=site.rng.normal() * 30):
                site.lathe([(.1, 0), (.28, .24), (.06, .5)], site.pick((CORK, CORK, GLASS)), 5)


def oars(site):
    """Against a wall that lies at +z."""
    with site.detail(3, solid=False):
        for x in (-.5, .1, .45):
            with site.at(x + site.rng.normal() * .1, 0, -.8, pitch=13, roll=site.rng.normal() * 5):
                bar(site, (0, .7, 0), (0, 3.6, 0), .05, WOOD)
                site.two_sided([(-.15, 0, 0), (-.1, .9, 0), (.1, .9, 0), (.15, 0, 0)], site.pick((TEAL, RED, WOOD)))


def hanging_net(site, width, height, look=CLOTH.tinted(.34, .42, .38)):
    """Along x from the frame's origin, in swags, with corks at its upper edge."""
    columns, rows = max(3, round(width / 1.1)), max(2, round(height / .7))
    xs = np.linspace(0, width, columns + 1)
    sag = .35 * np.sin(xs / width * np.pi) + site.rng.normal(0, .05, columns + 1)
    spots = np.array([[(x, height * (1 - row / rows) - low * (1 - row / rows * .4), np.sin(x * 2 + row) * .08)
                       for x, low in zip(xs, sag)] for row in range(rows + 1)])
    with site.detail(1, solid=False):
        for row in range(rows):
            for column in range(columns):
                for start, end in ((spots[row, column], spots[row + 1, column + 1]),
                                   (spots[row, column + 1], spots[row + 1, column])):
                    site.two_sided([start, end, end + (.035, .02, 0), start + (.035, .02, 0)], look)
        for spot in spots[0, ::2]:
            with site.at(*spot):
                site.lathe([(.05, -.12), (.14, 0), (.05, .12)], CORK, 5)


def lifebuoy(site):
    """On a wall that faces -z, or on its post."""
    turns = np.linspace(0, 2 * np.pi, 13)
    with site.detail(4, solid=False):
        for start, look in zip(range(0, 12, 3), (RED, WHITE, RED, WHITE)):
            part = turns[start:start + 4]
            site.pipe(np.stack([np.sin(part) * .52, np.cos(part) * .52, part * 0 - .14], 1), .13, look, 4)


def ice_cart(site):
    """White once, on two wheels, under a parasol of its own."""
    with site.detail(6):
        site.box((-1.4, 1.4), (.75, 2.1), (-.75, .75), WHITE, skip="y")
        site.box((-1.5, 1.5), (2.1, 2.22), (-.85, .85), TEAL, skip="")
        for yaw, half, out in ((0, 1.4, .75), (180, 1.4, .75), (90, .75, 1.4), (-90, .75, 1.4)):
            with site.at(yaw=yaw):
                site.panel(-half, half, 1.45, 2.08, -out - .015, sprite("ices"))
                for x in (-half, half - .09):           # hoops that hold the boards
                    site.box((x, x + .09), (.7, 2.1), (-out - .05, -out), RUST, skip="yYZ")
                site.box((-half, half), (.7, .84), (-out - .06, -out), RED, skip="Z")
        for x in (-.7, .7):
            with site.at(x, 2.22, 0):
                site.lathe([(.34, 0), (.3, .08), (.05, .16), (.04, .26)], METAL.tinted(.45), 9)
        with site.at(z=-.76):
            plate(site, "poster_sun", .9, 1.1, .88, .85, roll=-3)
            plate(site, "hire_chairs", .8, 1.08, .9, -.85, roll=4)
        for z in (-.9, .9):
            with site.at(-.5, .72, z, pitch=90):
                site.lathe([(.7, -.06), (.7, .06)], IRON, 12, lid=sprite("wheel"))
        with site.at(-.5, .72, -.97, pitch=-90):
            site.lathe([(.7, 0), (.69, .02)], IRON, 12, lid=sprite("wheel"))
        site.pipe([(1.4, 1.9, -.5), (2.1, 2, -.5), (2.1, 2, .5), (1.4, 1.9, .5)], .05, IRON, 4)
        bar(site, (1.1, .8, 0), (1.2, 0, 0), .06)
    grime.on_ground(site, 0, -1.4, grime.splash(site.rng), 3, 2, grime.OLD_BLOOD)
    site.obstacle(3.4, 2)


def podium(site):
    """For the fastest three."""
    with site.detail(6, solid=False):
        for x, high, place in ((-1.3, .8, "second"), (0, 1.25, "first"), (1.3, .5, "third")):
            site.box((x - .6, x + .6), (0, high), (-.6, .6), WOOD.tinted(.7), skip="y", front=sprite(f"place_{place}"))
            site.box((x - .66, x + .66), (high - .02, high + .1), (-.66, .66), WOOD, skip="")
            with site.at(x, high + .1, .05, yaw=180 + site.rng.normal() * 20):
                duck(site, 1.5)
    site.obstacle(3.8, 1.3)


def camp(site):
    """Where somebody waited for a ship: a ring of stones, driftwood, and a sheet on two oars."""
    for turn in range(0, 360, 45):
        with site.at(yaw=turn), site.at(z=.95), site.detail(3, solid=False):
            site.lathe([(.26, 0), (.2, .22), (.02, .3)], WOOD.tinted(.4), 5)
    with site.detail(2, solid=False):
        for turn in (10, 130, 250):
            with site.at(yaw=turn):
                site.pipe([(0, .08, -.5), (0, .3, .6)], (.09, .06), PLANKS.tinted(.2), 5)
    with site.at(.4, 0, 2.4), site.detail(4, solid=False):
        for x in (-1.5, 1.5):
            bar(site, (x, 0, 0), (x, 2.2, .1), .06, WOOD)
        rows = [[(x, y - .2 * (1 - (x / 1.5) ** 2), z) for x in (1.5, .5, -.5, -1.5)] for y, z in ((2.1, 0), (1.3, 1), (.1, 1.9))]
        site.skin(rows, CLOTH.tinted(.52, .50, .44), closed=False)
        site.skin([row[::-1] for row in rows], CLOTH.tinted(.40, .38, .34), closed=False)
        with site.at(z=1):
            site.obstacle(3, 1.6)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 4, 4, grime.SOOT)


def hammock(site, length=5.6):
    """Between two posts, along x."""
    for x, lean in ((0, -.3), (length, .3)):
        bar(site, (x, -.3, 0), (x + lean, 3.5, 0), .13, BARK)
    t = np.linspace(0, 1, 7)
    rows = [[(length * at, 3 - 1.7 * np.sin(at * np.pi) ** .7 + side ** 2 * .3, side * .62 * np.sin(at * np.pi) ** .5)
             for side in (-1, 0, 1)] for at in t[1:-1]]
    with site.detail(3, solid=False):
        look = sprite(site.pick(TOWELS))
        site.skin(rows, look, closed=False)
        site.skin([row[::-1] for row in rows], look.tinted(.6), closed=False)
        for end, row in ((0, rows[0]), (length, rows[-1])):
            for spot in (row[0], row[-1]):
                bar(site, (end, 3.1, 0), spot, .025, ROPE)


def volleyball_net(site):
    for x in (-5, 5):
        bar(site, (x, -.3, 0), (x, 4.2, 0), .1, WOOD)
        bar(site, (x, 4, 0), (x * 1.3, 0, 0), .02, ROPE)
    with site.at(-5, 2.5, 0):
        hanging_net(site, 10, 1.5, CLOTH.tinted(.62, .58, .5))
    with site.detail(4, solid=False):
        site.two_sided([(-5, 3.95, 0), (-5, 4.1, 0), (0, 3.85, 0), (0, 3.65, 0)], RED)
        site.two_sided([(0, 3.65, 0), (0, 3.85, 0), (5, 4.1, 0), (5, 3.95, 0)], RED)
