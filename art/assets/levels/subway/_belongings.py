"""What was too heavy to run with, and what nobody will need again. Each thing is built on the frame's origin."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import CLOTH, IRON, METAL, PLANKS, sprite
from kit.street.fittings import bar

from assets.levels.subway._things import DARK, STEEL, YELLOW

DYES = (.42, .20, .17), (.20, .27, .34), (.52, .47, .38), (.22, .26, .22), (.46, .37, .22)
CASES = {"case_red": (.36, .17, .15), "case_blue": (.18, .24, .29), "case_tan": (.42, .35, .24)}
RUBBER, GREEN = CLOTH.tinted(.16), METAL.tinted(.16, .34, .30)


def suitcase(site):
    """With rounded corners, on small wheels, its handle drawn out."""
    name = site.pick(list(CASES))
    shell, wide, high, deep = METAL.tinted(*CASES[name]), *site.rng.uniform((.36, 1.0, .16), (.5, 1.5, .24))
    corners = [(x * (wide - inset), .12 + y * high + (1 - 2 * y) * drop)
               for x, y, inset, drop in ((-1, 0, .1, 0), (-1, 0, 0, .1), (-1, 1, 0, .1), (-1, 1, .1, 0),
                                         (1, 1, .1, 0), (1, 1, 0, .1), (1, 0, 0, .1), (1, 0, .1, 0))]
    site.skin([[(x, y, z) for x, y in corners] for z in (deep, -deep)], shell)
    uv = [((x / wide + 1) / 2, (y - .12) / high) for x, y in corners]
    for order, z in ((1, -deep), (-1, deep)):
        site.face([(x, y, z) for x, y in corners][::order], sprite(name), uv[::order])
    for x in (-wide * .7, wide * .7):
        site.box((x - .05, x + .05), (0, .13), (-deep, deep), RUBBER, skip="yY")
    if site.chance(.5):
        reach = site.rng.uniform(.2, .7)
        site.pipe([(-.17, high + .1, deep * .6), (-.17, high + .1 + reach, deep * .6), (.17, high + .1 + reach, deep * .6),
                   (.17, high + .1, deep * .6)], .022, STEEL, 3)


def rucksack(site):
    dye, turns = CLOTH.tinted(*site.pick(DYES)), np.arange(8) * np.pi / 4
    site.skin([np.stack([np.sin(turns) * wide, np.full(8, y), np.cos(turns) * wide * .62], 1)
               for wide, y in ((.36, .02), (.46, .3), (.42, .75), (.3, 1.02), (.03, 1.1))], dye)
    site.box((-.26, .26), (.14, .5), (-.42, -.2), dye.tinted(.75), skip="Z")


def clothes(site):
    """A heap that has burst out of something."""
    turns = np.arange(8) * np.pi / 4
    for shift, wide, high in ((0, .8, .22), (.5, .5, .16)):
        rough = site.rng.uniform(.7, 1.25, (3, 8))
        rings = [np.stack([np.sin(turns) * wide * reach * own + shift, high * up * own, np.cos(turns) * wide * reach * own], 1)
                 for (reach, up), own in zip(((1, 0), (.7, .7), (.05, 1)), rough)]
        site.skin(rings, CLOTH.tinted(*site.pick(DYES)))


def luggage(site, count):
    """Some of it has fallen over."""
    with site.detail(4):
        for number in range(count):
            x, z = site.rng.uniform((-1.4, -1), (1.4, 1))
            lies = site.chance(.4)
            with site.at(x, .22 * lies, z, site.rng.random() * 360, 90 * lies):
                rucksack(site) if number % 3 == 2 else suitcase(site)
        with site.detail(solid=False), site.at(site.rng.normal() * .8, 0, 1.3):
            clothes(site)


def litter_bin(site):
    """Slats of iron round a liner that nobody will empty."""
    with site.detail(4):
        site.lathe([(.43, .06), (.45, 1.5)], IRON.tinted(.5), 12)
        for turn in range(0, 360, 24):
            with site.at(yaw=turn), site.at(z=-.5):
                site.box((-.07, .07), (.1, 1.52), (-.03, .03), GREEN, skip="yYZ")
        for y in (.06, 1.5):
            site.lathe([(.45, y + .02), (.54, y), (.56, y + .05), (.54, y + .1), (.44, y + .1)], GREEN.tinted(.8), 16)
        site.lathe([(.44, 1.4), (.3, 1.6), (.02, 1.68)], CLOTH.tinted(.30, .28, .24), 9)
        with site.detail(solid=False):
            for turn in site.rng.uniform(0, 360, 5):            # papers
                with site.at(0, 1.56, 0, turn, site.rng.uniform(-50, -10)):
                    site.two_sided([(-.17, 0, .04), (-.2, .1, .42), (.16, .14, .46), (.2, 0, .06)],
                                   sprite("newspaper").tinted(.7))
    site.obstacle(.6, .6)


def pram(site):
    """Empty. One looks, all the same."""
    hood, turns = CLOTH.tinted(.16, .22, .30), np.linspace(0, np.pi / 2, 5)
    with site.detail(4):
        site.skin([[(x, y, z) for x, y in ((-.8, 1.6), (-.66, 1), (.6, 1), (.86, 1.6))] for z in (-.42, .42)],
                  hood, closed=False)
        site.skin([[(x, y, z) for x, y in ((.83, 1.6), (.57, 1.04), (-.63, 1.04), (-.77, 1.6))] for z in (-.4, .4)],
                  hood.tinted(.6), closed=False)
        for z in (-.42, .42):
            site.two_sided([(-.8, 1.6, z), (-.66, 1, z), (.6, 1, z), (.86, 1.6, z)], hood)
        for a, b in zip(turns, turns[1:]):
            site.two_sided([(.1 + np.sin(turn) * .76, 1.6 + np.cos(turn) * .74, z)
                            for turn, z in ((a, -.42), (a, .42), (b, .42), (b, -.42))], hood.tinted(1.2))
        for x in (-.55, .55):
            for z in (-.46, .46):
                with site.at(x, .34, z, pitch=90):
                    site.lathe([(.28, -.03), (.34, 0), (.28, .03)], RUBBER, 10, lid=STEEL)
            bar(site, (x, .34, -.46), (-x * .6, 1, -.4), .03, STEEL)
            bar(site, (x, .34, .46), (-x * .6, 1, .4), .03, STEEL)
        site.pipe([(-.7, 1.2, -.4), (-1.25, 1.95, -.4), (-1.25, 1.95, .4), (-.7, 1.2, .4)], .03, STEEL, 4)


def umbrella(site):
    """Blown open, and dropped."""
    dye, turns = CLOTH.tinted(*site.pick(DYES)), np.arange(9) * np.pi / 4
    with site.detail(3, solid=False), site.at(0, .5, 0, pitch=112):
        for number, (a, b) in enumerate(zip(turns, turns[1:])):
            rim = [(np.sin(turn) * .95, 0, np.cos(turn) * .95) for turn in (a, b)]
            sag = np.array((np.sin((a + b) / 2) * .8, .06, np.cos((a + b) / 2) * .8))
            for edge in ([(0, .42, 0), rim[0], sag], [(0, .42, 0), sag, rim[1]]):
                site.two_sided(edge, dye.tinted((.8, 1)[number % 2]))
            bar(site, (0, .4, 0), rim[0], .018, STEEL)
        site.pipe([(0, .55, 0), (0, -.95, 0), (.09, -1.05, 0), (.16, -.95, 0)], .025, DARK, 4)


def busker(site):
    """His case, a few coins, and a cardboard sign; the accordion still breathes when somebody steps on it."""
    with site.detail(5):
        site.box((-1, .9), (0, .2), (-.42, .42), CLOTH.tinted(.13), skip="yY")
        site.slab(-.95, .85, -.37, .37, .12, CLOTH.tinted(.42, .13, .13))
        with site.at(0, .2, .42, pitch=-68):
            site.box((-1, .9), (0, .1), (0, .84), CLOTH.tinted(.14), skip="y")
        with site.at(1.8, .02, .2, yaw=20, pitch=-18):
            site.panel(-.6, .6, 0, .8, 0, sprite("busker"))
        with site.at(-1.9, .1, -.3, yaw=35, pitch=8):
            for number in range(7):
                x = (number - 3) * .13
                wide = .34 if number % 2 else .42
                site.box((x - .065, x + .065), (.42 - wide, .42 + wide), (-wide, wide), CLOTH.tinted(.4, .12, .12), skip="")
            for x in (-.56, .56):
                site.box((x - .12, x + .12), (-.02, .86), (-.44, .44), METAL.tinted(.15), skip="")


def papers(site, xs, zs, count):
    """Yesterday's news, timetables, and posters that have come down."""
    with site.detail(3, solid=False):
        for number in range(count):
            x, z = site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]))
            with site.at(x, .03 + number * .0006, z, yaw=site.rng.random() * 360):
                size, lift = site.rng.uniform(.22, .38), site.rng.random() * .16
                name = site.pick(("newspaper", "newspaper", "poster_0", "timetable", "missed_0"))
                corners = np.array([(-1, 0, -1.3), (-1, lift, 1.3), (1, 0, 1.3), (1, .1, -1.3)])
                site.face(corners * size, sprite(name).tinted(.72))


def sleepers(site):
    """New ones, for a track that nobody will mend."""
    with site.detail(4):
        for x, y in ((-.55, 0), (0, 0), (.55, 0), (-.3, .34), (.25, .34), (0, .68)):
            with site.at(x, y, site.rng.normal() * .15, yaw=site.rng.normal() * 2):
                site.box((-.24, .24), (0, .32), (-2.2, 2.2), PLANKS.tinted(site.rng.uniform(.24, .40)), skip="")
    site.obstacle(1.6, 4.4, 1.2)


def cable_drum(site):
    with site.at(0, .95, 0, pitch=90), site.detail(5):
        site.lathe([(.6, -.45), (.64, 0), (.6, .45)], RUBBER, 10)
        for side in (-1, 1):
            with site.at(pitch=0 if side > 0 else 180), site.at(y=.45):
                site.lathe([(.6, 0), (.95, 0), (.95, .1)], PLANKS.tinted(.5), 10, lid=PLANKS.tinted(.62))
                site.lathe([(.16, .1), (.13, .15)], IRON, 6, lid=IRON.tinted(.4))
    site.obstacle(1.2, 1.2)


def tools(site):
    """Against a wall towards +z."""
    with site.detail(3, solid=False):
        for number, (x, long) in enumerate(((-.7, 2.5), (-.1, 2.2), (.5, 2.7))):
            with site.at(x, 0, -.8, pitch=17, roll=site.rng.normal() * 6):
                bar(site, (0, 0, 0), (0, long, 0), .05, PLANKS.tinted(.7))
                if number == 1:
                    site.two_sided([(-.2, .5, .04), (.2, .5, .04), (.22, .1, .04), (0, -.1, .1), (-.22, .1, .04)], STEEL)
                else:
                    site.pipe([(-.5, long - .3, 0), (-.2, long - .1, 0), (.2, long - .1, 0), (.5, long - .3, 0)],
                              (.02, .07, .07, .02), STEEL, 4)


def work_lamp(site, power=54):
    """On three legs, with a battery that will not last."""
    with site.detail(4):
        for turn in np.arange(3) * 2 * np.pi / 3:
            bar(site, (np.sin(turn) * .5, 0, np.cos(turn) * .5), (0, 1.6, 0), .04, YELLOW)
        with site.at(0, 1.75, 0, pitch=-78):
            site.lathe([(.14, -.3), (.36, 0), (.40, .05), (.36, .03)], YELLOW, 12)
            site.lathe([(.36, .02), (.19, -.04)], sprite("white").shining(.5, (1, .60, .30)), 12)
            site.lathe([(.19, -.04), (.09, -.02)], sprite("white").shining(1.2, (1, .70, .38)), 10,
                       lid=sprite("white").shining(2.4, (1, .80, .54)))
        site.lamp((0, 1.9, -.9), (1, .70, .38), power, at_dusk=1)
    grime.on_ground(site, .2, .3, grime.splash(site.rng), 1.6, 1.4, grime.OIL)
