"""What stands and lies in a street. Each thing is built on the frame's origin and keeps walkers out of its ground."""
import numpy as np

from ..level import grime
from ..level.surfaces import (BRICK, BULB, CLOTH, CONCRETE, CORRUGATED, FLAME, FLOODLIGHT, GLASS_TAG, IRON, METAL, METAL_TAG,
                              PLANKS, SODIUM, sprite)
from .fittings import bar, board, ladder

OLIVE = (.47, .52, .38)


def street_lamp(site, lit=True):
    """Its arm reaches towards -z."""
    steel = METAL.tinted(.42, .46, .46)
    site.lathe([(.3, 0), (.28, 1.3), (.16, 1.6)], steel, 8)
    site.pipe([(0, 1.5, 0), (0, 9.2, 0), (0, 10.2, -.4), (0, 10.8, -1.4), (0, 10.9, -2.6)], (.16, .11, .1, .08, .07), steel, 6)
    site.box((-.34, .34), (10.75, 11), (-3.9, -2.5), steel)
    site.box((-.26, .26), (10.55, 10.75), (-3.8, -2.8), BULB.shining(4, (1, .7, .36)) if lit else BULB.tinted(.5), skip="Y")
    if lit:
        site.lamp((0, 10.3, -3.3), SODIUM, 260, aim=(0, -1, 0), cone=58, at_dusk=.6)
    site.obstacle(.2, .2)


def road_sign(site, name, width=1.5, height=1.9):
    site.pipe([(0, 0, .1), (0, 4.2 + height, .1)], .07, IRON.tinted(1.5))
    site.box((-width / 2, width / 2), (4.2, 4.2 + height), (-.03, .02), METAL.tinted(.6), "xXyY", sprite(name, METAL_TAG))
    site.obstacle(.1, .1)


def traffic_light(site):
    site.pipe([(0, 0, 0), (0, 8, 0), (0, 8.9, -.8), (0, 9.2, -6)], (.2, .15, .13, .08), IRON, 6)
    with site.at(0, 7, -5.4, yaw=90, roll=7):
        site.block(.8, 2.2, .6, METAL.tinted(.62, .52, .15), skip="")
        for y, lens in ((1.75, BULB.shining(2, (1, .05, .03))), (1.1, IRON.tinted(.4)), (.45, IRON.tinted(.4))):
            with site.at(0, y, -.3, pitch=-90):
                site.lathe([(.26, 0), (.26, .08)], IRON, 8, lid=lens)
    site.obstacle(.2, .2)


def hydrant(site):
    site.lathe([(.36, 0), (.25, .15), (.25, 1), (.33, 1.08), (.22, 1.35), (.02, 1.5)], METAL.tinted(.85, .25, .18), 8)
    site.box((-.42, .42), (.68, .92), (-.12, .12), METAL.tinted(.7, .2, .15))
    site.obstacle(.1, .1)


def bin_bags(site, count):
    for index in range(count):
        size, x = site.rng.uniform(.8, 1.15), (index - count / 2 + .5) * .85
        with site.at(x, -.05, site.rng.normal() * .15, site.rng.random() * 360, site.rng.normal() * 14):
            site.lathe(np.array([(.45, 0), (.66, .35), (.5, .8), (.08, 1.1), (.2, 1.32)]) * size, sprite("bin_bag"), 8)
    site.obstacle(count * .85 - .4, .5)


def dustbin(site):
    site.lathe([(.5, 0), (.6, 1.6), (.66, 1.62), (.64, 1.75), (.01, 1.9)], CORRUGATED.tinted(.7), 10)
    site.obstacle(.6, .6)


def carton(site):
    with site.at(yaw=site.rng.normal() * 20):
        site.block(*site.rng.uniform(.8, 1.3, 3), sprite("carton"))


def dumpster(site, *tint):
    steel = METAL.tinted(*tint)
    site.box((-2, 2), (.3, 2.2), (-1, 1), steel, skip="y")
    site.box((-2.1, 2.1), (2.05, 2.3), (-1.1, 1.1), steel.tinted(.85))
    for x in (-1.7, -.6, .6, 1.7):
        site.box((x - .08, x + .08), (0, 2.05), (-1.08, 1.08), steel.tinted(.8), skip="yY")
    for x, opened in ((-1.02, 4), (1.02, 38)):
        with site.at(x, 2.3, 1, pitch=opened):
            site.box((-1, 1), (0, .1), (-2.1, 0), IRON.tinted(.8))
    with site.at(1, 1.7):
        bin_bags(site, 2)
    site.obstacle(4.2, 2.2)


def bench(site):
    for y, z, pitch in ((.9, -.3, 90), (.9, .2, 90), (1.35, .5, 10), (1.85, .58, 10)):
        with site.at(0, y, z, pitch=pitch):
            site.box((-1.8, 1.8), (-.2, .2), (0, .08), PLANKS.tinted(.7, .8, .75))
    for x in (-1.5, 1.5):
        site.pipe([(x, 0, -.5), (x, .8, -.4), (x, .8, .5), (x, 2, .7)], .07, IRON, 4)
        bar(site, (x, 0, .6), (x, .8, .5), .07)


def vending_machine(site):
    site.block(2, 3.6, 1.3, METAL.tinted(.2, .35, .6), front=sprite("vending_machine", GLASS_TAG).shining(.8))
    site.lamp((0, 2.2, -1.2), (.45, .7, 1), 9)
    site.obstacle(2, 1.3)


def dead_tree(site):
    def branch(start, way, length, radius, forks):
        bend = start + way * length * .5 + site.rng.normal(size=3) * length * .07
        end = start + way * length
        t = np.linspace(0, 1, 6 if forks > 2 else 3)
        path = start + np.outer(t, end - start) + np.outer(4 * t * (1 - t), bend - (start + end) / 2)
        site.pipe(path, radius * (1 - .4 * t), sprite("bark"), 7 if forks > 2 else 3)
        for _ in range(site.pick((2, 2, 3)) if forks else 0):
            onward = way + site.rng.normal(size=3) * .45 + (0, .2, 0)
            branch(end, onward / np.linalg.norm(onward), length * .66, radius * .58, forks - 1)

    with site.detail(2, solid=False):
        branch(np.zeros(3), np.array((0, 1, 0)), 4.6, .34, 4)
    site.slab(-.8, .8, -.8, .8, .02, CONCRETE.tinted(.36, .32, .27))
    site.obstacle(.3, .3)


def rubble(site, length, width, count, height=0.0):
    """Scattered bricks; with a height they lie on a heap that nobody crosses."""
    if height:
        angles = np.arange(10) * np.pi / 5
        rings = [np.stack([np.sin(angles) * length / 2 * reach, (1 - reach) * height * site.rng.uniform(.8, 1.2, 10),
                           np.cos(angles) * width / 2 * reach], 1) for reach in (1, .6, .3, .01)]
        site.skin(rings, CONCRETE.tinted(.55, .5, .46))
        site.obstacle(length * .6, width * .6)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), length * 1.7, width * 1.9, (1.3, 1.1, .9))
    for _ in range(count):
        reach, angle = site.rng.random() ** .6, site.rng.random() * 2 * np.pi
        is_lump = height and site.chance(.3)
        size = np.array((.55, .2, .28)) * (site.rng.uniform(1.4, 2.6) if is_lump else site.rng.uniform(.6, 1.1))
        place = np.sin(angle) * reach * length / 2, (1 - reach) * height - .04, np.cos(angle) * reach * width / 2
        with site.at(*place, angle * 500, *site.rng.normal(size=2) * (20 if height else 5)), site.detail(4, solid=False):
            site.block(*size, site.pick((BRICK, BRICK.tinted(.7), CONCRETE.tinted(.8))))


def paper(site):
    with site.at(0, .03, 0, yaw=site.rng.random() * 360), site.detail(3, solid=False):
        corners = np.array([(-1, 0, -1.3), (-1, site.rng.random() * .3, 1.3), (1, 0, 1.3), (1, .12, -1.3)])
        corners *= site.rng.uniform(.22, .38)
        site.face(corners, sprite(site.pick(("newspaper", "newspaper", "poster_0"))).tinted(.8))


def weeds(site):
    with site.detail(1, solid=False):
        for _ in range(4):
            with site.at(site.rng.normal() * .15, yaw=site.rng.random() * 360):
                tip = 0, site.rng.uniform(.3, .7), site.rng.random() * .35
                for spread in (-.22, 0, .3):
                    blade = [(-.014, 0, 0), np.multiply(tip, .75 - abs(spread)) + (spread * .7, 0, 0), (.014, 0, 0)]
                    site.two_sided(blade, CLOTH.tinted(.74, .76, .46))


def tyre(site):
    site.lathe([(.6, 0), (.7, .12), (.7, .36), (.58, .46), (.36, .42), (.34, .05)], CLOTH.tinted(.2), 10)


def cone(site):
    site.block(.8, .07, .8, IRON)
    for low, high, tint in ((0, .55, (1, .42, .14)), (.55, .85, (1, 1, 1)), (.85, 1.3, (1, .42, .14))):
        site.lathe([(.3 - low * .2, low), (.3 - high * .2, high)], CLOTH.tinted(*tint), 7)


def fire_drum(site):
    profile = [(.6, 0), (.6, .55), (.64, .6), (.6, .65), (.6, 1.1), (.64, 1.15), (.6, 1.2), (.61, 1.7)]
    site.lathe(profile, METAL.tinted(.45, .34, .28), 10, lid=sprite("embers", METAL_TAG).shining(1.6))
    site.lamp((0, 2.9, 0), FLAME, 42, at_dusk=.85)
    site.obstacle(.9, .9)


def concrete_barrier(site):
    """4 long along x."""
    profile = [(-.62, 0), (-.62, .3), (-.28, .75), (-.18, 1.7), (.18, 1.7), (.28, .75), (.62, .3), (.62, 0)]
    for (za, ya), (zb, yb) in zip(profile, profile[1:]):
        site.face([(-2, ya, za), (-2, yb, zb), (2, yb, zb), (2, ya, za)], CONCRETE)
    for yaw in (0, 180):
        with site.at(yaw=yaw):
            with site.sheet():
                for low in range(3):
                    site.face([(2, y, z) for z, y in profile[low:low + 2] + profile[6 - low:8 - low]], CONCRETE)
            site.face([(-1.9, 1.1, -.26), (-1.9, 1.55, -.215), (1.9, 1.55, -.215), (1.9, 1.1, -.26)], sprite("stripes_red"))
    site.obstacle(4, 1.2)


def sandbags(site, count, layers):
    """A wall of bags along x, each 1.3 long."""
    angles = np.arange(6) * np.pi / 3
    rings = [np.stack([np.full(6, x), .2 + np.sin(angles) * thick, -np.cos(angles) * wide], 1)
             for x, thick, wide in ((-.68, .01, .36), (-.46, .22, .46), (0, .29, .5), (.46, .22, .46), (.68, .01, .36))]
    for layer in range(layers):
        for index in range(count - layer % 2):
            x = (index - (count - layer % 2 - 1) / 2) * 1.3
            with site.at(x, layer * .41, site.rng.normal() * .05, *site.rng.normal(size=3) * (9, 5, 4)), site.detail(8):
                site.skin(rings, sprite("sandbag").tinted(site.rng.uniform(.8, 1.05)))
    site.obstacle(count * 1.3, 1)


def razor_wire(site, length):
    turns = np.arange(0, length / .4, 1 / 11)
    path = np.stack([turns * .4 - length / 2, .55 + np.sin(turns * 2 * np.pi) * .55, np.cos(turns * 2 * np.pi) * .55], 1)
    with site.detail(.5, solid=False):
        site.pipe(path + site.rng.normal(size=path.shape) * .012, .018, METAL.tinted(.55), 3)


def trestle(site):
    for y in (1, 1.8):
        site.box((-1.9, 1.9), (y, y + .42), (-.05, .05), sprite("stripes_yellow"), skip="xXy")
    for x in (-1.6, 1.6):
        for z in (-.55, .55):
            site.pipe([(x, 0, z), (x, 2.2, 0)], .08, PLANKS, 4)
    site.obstacle(3.6, .8)


def hoarding(site, length, height):
    """A fence of odd sheets of iron along x."""
    edges = np.linspace(-length / 2, length / 2, round(length / 2) + 1)
    for x0, x1 in zip(edges, edges[1:]):
        top, z = height + site.rng.normal() * .25, site.rng.random() * .15
        iron = CORRUGATED.tinted(*site.pick(((.7, .72, .72), (.5, .6, .66), (.66, .52, .44), (.52, .6, .52))))
        corners = np.array([(x0 - .1, 0, z), (x0 - .1, top, z), (x1 + .1, top, z), (x1 + .1, 0, z)])
        site.face(corners, iron, corners[:, (1, 0)])
        site.face(corners[::-1], iron, corners[::-1, (1, 0)])
        bar(site, (x0, 0, -.1), (x0, height + .6, -.1), .08)


def floodlight(site, aim):
    site.box((-.6, .6), (-.4, .4), (0, .5), IRON, front=BULB.shining(4, FLOODLIGHT))
    site.lamp((0, 0, -.5), FLOODLIGHT, 420, aim=aim, cone=48, at_dusk=.45)


def watchtower(site):
    steel, half, deck = METAL.tinted(*OLIVE), 1.5, 6.5
    for x, z in ((-half, -half), (-half, half), (half, half), (half, -half)):
        site.pipe([(x, 0, z), (x, deck + 4, z)], .11, steel, 4)
        bar(site, (x, .3, z), (z, deck, -x), .06, steel)
        bar(site, (x, deck, z), (z, .3, -x), .06, steel)
    site.box((-1.7, 1.7), (deck, deck + 1.8), (-1.7, 1.7), CORRUGATED.tinted(*OLIVE))
    with site.at(0, deck + 4, 0, pitch=6):
        site.block(4.2, .12, 4.2, CORRUGATED.tinted(.5), skip="")
    ladder(site, (0, 0, 1.7), (0, deck, 1.7), (.5, 0, 0))
    site.obstacle(3.2, 3.2)


def stall(site, *tint):
    site.block(4.4, 1.8, 1.5, PLANKS.tinted(.8))
    site.box((-2.4, 2.4), (1.8, 1.95), (-.95, .75), PLANKS)
    for x in (-2.2, 2.2):
        bar(site, (x, 1.9, -.7), (x, 4.2, -.7), .06)
    site.two_sided([(-2.5, 4, -1.4), (-2.5, 4.9, .8), (2.5, 4.9, .8), (2.5, 4.1, -1.4)], CLOTH.tinted(*tint))
    for x in (-1.4, -.2, 1.3):
        with site.at(x, 1.95, -.1):
            tall = site.rng.uniform(.25, .6)
            outline = [(.36, 0), (.38, tall - .04), (.42, tall), (.05, tall + .08), (.06, tall + .17)]
            site.lathe(outline, sprite("steamer", METAL_TAG), 12)
    bar(site, (0, 3.9, -.2), (0, 4.5, -.2), .02)
    with site.at(0, 3.65, -.2):
        site.lathe([(.02, 0), (.1, .08), (.1, .16), (.04, .28)], BULB.shining(3, (1, .75, .4)), 6)
    site.lamp((0, 3.3, -.5), (1, .7, .36), 8)
    site.obstacle(4.6, 1.6)


def pallet(site):
    for y in np.arange(.25, 2.4, .56):
        with site.at(0, y, -.14):
            board(site, 2.3)
    for x in (-1.05, 0, 1.05):
        site.box((x - .09, x + .09), (0, 2.2), (-.12, .1), PLANKS.tinted(.7), skip="yZ")


def body_bag(site):
    angles = np.linspace(0, np.pi, 5)
    outline = ((-1.75, .02, .1), (-1.5, .42, .3), (-1.15, .36, .34), (-.85, .5, .58), (.1, .44, .52), (1.2, .28, .36),
               (1.6, .48, .32), (1.75, .02, .2))
    site.skin([np.stack([np.full(5, x), np.sin(angles) * high, -np.cos(angles) * wide], 1) for x, high, wide in outline],
              sprite("shroud"), closed=False)
    grime.on_ground(site, -1.1, 0, grime.splash(site.rng), 2.6, 2.4, grime.OLD_BLOOD)


def stretcher(site):
    site.box((-1.8, 1.8), (1.4, 1.62), (-.6, .6), CLOTH.tinted(.55, .75, .75))
    for z in (-.5, .5):
        for x in (-1.3, 1.3):
            bar(site, (x, 0, z), (-x * .6, 1.4, z), .06, METAL)
    with site.at(y=1.62):
        body_bag(site)
    site.obstacle(3.4, 1)
