"""What all parts of the laboratory are made of, and what they are furnished with."""
import numpy as np

from kit.level import grime
from kit.level.rooms import YAWS, room
from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, IRON, METAL_TAG, NEON_RED, PANELS, RESIN, sprite

ENAMEL = sprite("enamel", METAL_TAG)
STEEL, DARK, RED = ENAMEL.tinted(.60, .64, .68), ENAMEL.tinted(.19, .21, .24), ENAMEL.tinted(.78, .09, .06)
CEILING = PANELS.tinted(.60, .63, .67)
GLASS = sprite("white", GLASS_TAG).tinted(.66, .82, .80)
TUBE, CULTURE = (.86, .95, 1), (.30, 1, .70)
LINE = 4.75                             # the height of the red line that leads along all walls
NONE = ()


def between(x0, x1, holes, y):
    """The stretches of a wall that are whole at that height."""
    for hole in sorted(holes, key=lambda hole: hole.x0):
        if hole.y0 <= y < hole.y1 + .1:
            yield x0, hole.x0 - .24
            x0 = hole.x1 + .24
    yield x0, x1


def trim(site, x0, x1, height, holes=NONE):
    """Skirting, the red line, and frames round the doors of a wall that faces -z."""
    with site.detail(4):
        for xs in between(x0, x1, holes, .1):
            site.box(xs, (0, .36), (-.09, 0), DARK, skip="xXyZ")
        if height > LINE + .5:
            for xs in between(x0, x1, holes, LINE):
                site.box(xs, (LINE, LINE + .26), (-.05, 0), RED, skip="xXZ")
        for hole in holes:
            for x in (hole.x0 - .24, hole.x1):
                site.box((x, x + .24), (hole.y0, hole.y1 + .24), (-.16, 0), STEEL, skip="yZ")
            site.box((hole.x0, hole.x1), (hole.y1, hole.y1 + .24), (-.16, 0), sprite("stripes_red", METAL_TAG), skip="xXZ")
    for x in np.arange(x0 + 4, x1 - 3, 9):
        grime.on_wall(site, x + site.rng.normal(), height * .6, grime.streaks(site.rng), 5, height * .8, (.60, .55, .47))
    for x in np.arange(x0 + 2.4, x1 - 2, 3.9) + site.rng.uniform(-.6, .6):
        if not any(hole.x0 - 1.6 < x < hole.x1 + 1.6 for hole in holes if hole.y0 < LINE):
            with site.at(x), site.detail(4):
                site.pick((_junction, _junction, _extinguisher, _grille, _hatch, _conduit))(site)


def _junction(site):
    """A box from which a cable runs up to the line."""
    site.box((-.4, .4), (2.3, 3.3), (-.2, 0), STEEL.tinted(.9), skip="Z", front=ENAMEL.tinted(.78, .8, .82))
    site.pipe([(0, 3.3, -.1), (0, LINE, -.1)], .05, DARK, 4)
    site.panel(.14, .3, 2.42, 2.58, -.21, BULB.shining(1.8, NEON_RED))


def _extinguisher(site):
    site.panel(-.42, .42, 1.2, 3.2, -.02, ENAMEL.tinted(.82, .84, .86))
    site.panel(-.3, .3, 2.98, 3.12, -.03, RED)
    with site.at(0, 1.5, -.28):
        site.lathe([(.17, 0), (.2, .04), (.2, .98), (.16, 1.1), (.07, 1.17)], RED, 12)
        site.lathe([(.205, .42), (.205, .72)], ENAMEL.tinted(.86, .87, .84), 12)
        site.lathe([(.06, 1.15), (.06, 1.28)], STEEL, 8, lid=STEEL)
        site.box((-.05, .05), (1.28, 1.34), (-.26, .08), DARK)
        site.pipe([(.06, 1.22, 0), (.24, 1.16, -.02), (.27, .8, -.02), (.23, .46, -.02)], .03, DARK, 5)


def _grille(site):
    site.panel(-.9, .9, .7, 1.7, -.03, sprite("vent", METAL_TAG))
    grime.on_wall(site, 0, 1.6, grime.cloud(site.rng), 3, 2.6, (.62, .6, .56))


def _hatch(site):
    site.box((-.7, .7), (.9, 2.9), (-.07, 0), ENAMEL.tinted(.8, .83, .86), skip="Z")
    site.box((.42, .54), (1.7, 2.1), (-.13, -.07), DARK, skip="Z")


def _conduit(site):
    for x, tint in ((-.2, (.7, .72, .74)), (0, (.7, .72, .74)), (.2, (.72, .1, .07))):
        site.pipe([(x, .36, -.1), (x, LINE, -.1)], .06, ENAMEL.tinted(*tint), 5)


def cables(site, length):
    """Torn out of a ceiling, from the frame's origin."""
    with site.detail(1, solid=False):
        for _ in range(3):
            sway, reach = site.rng.normal(size=2) * .5, length * site.rng.uniform(.5, 1)
            site.pipe([(0, 0, 0), (sway[0] * .4, -reach * .5, sway[1] * .6), (sway[0], -reach, sway[1])], .045, DARK, 3)


def chamber(site, hall, doorways=NONE, ceiling=CEILING):
    """A hall of the plan with its walls dressed."""
    with hall.frame(site):
        with site.detail(7):
            room(site, hall.width, hall.length, hall.height, PANELS, RESIN, ceiling, doorways)
        for name, yaw in YAWS.items():
            across, away = (hall.width, hall.length) if name in "zZ" else (hall.length, hall.width)
            with site.at(yaw=yaw), site.at(z=away / 2):
                trim(site, -across / 2, across / 2, hall.height, [doorway for doorway in doorways if doorway.wall == name])


def tubes(site, length=4.0, power=60, drop=0.0, is_dead=False):
    """A light fitting along x under the frame's origin, or hung lower; it goes out with the mains."""
    with site.circuit("mains"), site.detail(3), site.at(y=-drop):
        for x in (-length * .35, length * .35) if drop else NONE:
            site.pipe([(x, 0, 0), (x, drop, 0)], .03, IRON, 3)
        site.box((-length / 2, length / 2), (-.22, 0), (-.5, .5), ENAMEL, skip="yY" if not drop else "y")
        site.face([(-length / 2, -.22, .5), (-length / 2, -.22, -.5), (length / 2, -.22, -.5), (length / 2, -.22, .5)],
                  DARK if is_dead else BULB.shining(3, TUBE))
        if not is_dead:
            site.lamp((0, -.7, 0), TUBE, power * .46, at_dusk=1)


def alarm(site, x, y, power=26):
    """A red lamp on a wall, which burns at all times; only a power cut lets it tell."""
    with site.detail(4), site.at(x, y):
        with site.at(pitch=-90):
            site.lathe([(.36, 0), (.36, .1), (.27, .14)], DARK, 14)
            site.lathe([(.24, .1), (.24, .26), (.2, .36), (.11, .43), (.01, .45)], BULB.shining(1.5, (1, .06, .04)), 14)
        for yaw in (0, 90):                                     # its cage
            with site.at(roll=yaw):
                site.pipe([(-.31, 0, -.1), (-.3, 0, -.34), (-.17, 0, -.49), (.17, 0, -.49), (.3, 0, -.34), (.31, 0, -.1)],
                          .022, IRON, 4)
    site.lamp((x, y - .1, -1), NEON_RED, power, at_dusk=1)


def duct(site, length, size=1.3):
    """Along x from the frame's origin, which is in its middle."""
    half = size / 2
    with site.detail(3):
        site.box((0, length), (-half, half), (-half, half), STEEL.tinted(.95))
        for x in np.arange(2, length, 4.2):
            site.box((x - .07, x + .07), (-half - .08, half + .08), (-half - .08, half + .08), STEEL.tinted(.7))
        for x in np.arange(4, length - 1, 8.4):
            site.face([(x, -half - .02, .4), (x, -half - .02, -.4), (x + 1.2, -half - .02, -.4), (x + 1.2, -half - .02, .4)],
                      sprite("vent", METAL_TAG))


def pipes(site, path, radii=(.16, .11, .11), tints=((.72, .74, .76), (.72, .10, .07), (.3, .42, .5)), spread=.44):
    """Side by side, each in the colour of what runs in it. They lie apart along y."""
    for index, (radius, tint) in enumerate(zip(radii, tints)):
        with site.detail(3):
            site.pipe(np.add(path, (0, -index * spread, 0)), radius, ENAMEL.tinted(*tint), 6)


def screen(site, name, width=1.5, height=1.0):
    """Stands on the frame's origin."""
    with site.detail(4):
        site.box((-.1, .1), (0, .3), (-.06, .1), DARK, skip="yY")
        with site.circuit("mains"):
            site.box((-width / 2, width / 2), (.3, .3 + height), (-.06, .06), DARK, skip="y",
                     front=sprite(name, GLASS_TAG).shining(1.5))


def console(site, *names):
    """A desk with a screen for each name."""
    width = 1.9 * len(names) + .4
    with site.detail(5):
        site.box((-width / 2, width / 2), (1.75, 1.92), (-.9, .9), ENAMEL)
        for x in (-width / 2 + .1, width / 2 - .1):
            site.box((x - .1, x + .1), (0, 1.75), (-.8, .8), STEEL, skip="yY")
        site.box((-width / 2, width / 2), (.4, 1.75), (.7, .8), STEEL, skip="xXyY")
    for index, name in enumerate(names):
        x = (index - (len(names) - 1) / 2) * 1.9
        with site.at(x, 1.92, .3, yaw=site.rng.normal() * 7):
            screen(site, name)
        site.box((x - .6, x + .6), (1.92, 1.98), (-.65, -.25), DARK, skip="y")
    with site.circuit("mains"):
        site.lamp((0, 2.7, -1), (.5, .85, 1), 4 * len(names), at_dusk=1)
    site.obstacle(width, 1.8, 2)


def stool(site):
    with site.detail(3):
        site.lathe([(.5, 0), (.1, .1), (.07, 1.1), (.46, 1.15), (.46, 1.3)], STEEL.tinted(.9), 9, lid=RED)


def cabinet(site, name="shelves"):
    site.block(2.2, 4.2, 1.1, ENAMEL, front=sprite(name, GLASS_TAG))
    site.obstacle(2.2, 1.1, 4)


def server(site):
    with site.circuit("mains"):
        site.block(1.7, 4.3, 1.5, DARK, front=sprite("server", METAL_TAG).shining(.9))
    site.obstacle(1.7, 1.5, 4)


def bed(site, slept_in=True):
    """Narrow, of steel, with straps."""
    with site.detail(5):
        for x, height in ((-1.5, 1.3), (1.5, 1.9)):
            site.pipe([(x, 0, -.7), (x, height, -.7), (x, height, .7), (x, 0, .7)], .06, STEEL, 5)
            site.pipe([(x, height - .4, -.7), (x, height - .4, .7)], .04, STEEL, 4)
        site.box((-1.5, 1.5), (.72, .86), (-.72, .72), STEEL.tinted(.8))
        site.box((-1.42, 1.42), (.86, 1.14), (-.66, .66), CLOTH.tinted(.86, .9, .92), skip="y")
        site.box((.8, 1.36), (1.14, 1.34), (-.5, .5), CLOTH, skip="y")
        for x in (-.7, .25):
            site.box((x - .08, x + .08), (1.14, 1.19), (-.7, .7), DARK, skip="y")
    if slept_in:
        grime.on_ground(site, 0, 0, grime.splash(site.rng), 3.4, 3, grime.BLOOD)
        with site.at(-.2, 1.2, 0, pitch=90):
            site.decal(grime.splash(site.rng), 2, 1.3, grime.BLOOD, depth=.3)
    site.obstacle(3, 1.3)


def drip(site):
    """A stand with a bag that is still half full."""
    with site.detail(2, solid=False):
        site.lathe([(.5, 0), (.05, .12), (.035, 3.3)], STEEL, 5)
        site.pipe([(-.32, 3.25, 0), (.32, 3.25, 0)], .035, STEEL, 3)
        site.box((.14, .42), (2.5, 3.2), (-.05, .05), CLOTH.tinted(.72, .12, .1))
        site.pipe([(.28, 2.5, 0), (.2, 1.6, -.3), (.5, 1.1, -.5)], .02, RED, 3)


def trolley(site):
    """Instruments on two shelves of steel."""
    with site.detail(4):
        for y in (.6, 1.7):
            site.box((-.9, .9), (y, y + .07), (-.5, .5), STEEL.tinted(1.1))
        for x in (-.85, .85):
            for z in (-.45, .45):
                site.pipe([(x, 0, z), (x, 1.75, z)], .04, STEEL, 4)
        for x in np.linspace(-.7, .3, 5):
            with site.at(x, 1.78, site.rng.normal() * .06, yaw=site.rng.normal() * 9):
                site.box((-.03, .03), (0, .03), (-.3, .25), IRON.tinted(2), skip="y")
        site.lathe([(.18, 1.77), (.24, 1.95), (.2, 1.97)], STEEL.tinted(1.2), 8) if site.chance(.5) else None
        with site.at(.55, 1.77, .1):
            site.lathe([(.17, 0), (.2, .2)], STEEL, 8, lid=RED.tinted(.6))
    site.obstacle(1.6, .8)


def jars(site):
    """A bench on which the next ones grow."""
    with site.detail(5):
        site.box((-2.4, 2.4), (1.5, 1.66), (-.7, .7), ENAMEL)
        site.box((-2.3, 2.3), (.2, 1.5), (-.5, .68), STEEL.tinted(.7), skip="Yy")
        for x in np.arange(-1.8, 1.9, .9):
            height, lit = site.rng.uniform(1, 1.7), site.chance(.75)
            with site.at(x, 1.66, 0):
                site.lathe([(.32, 0), (.32, .12), (.27, .12), (.27, height)],
                           BULB.shining(.75, CULTURE) if lit else GLASS.tinted(.5), 9)
                site.lathe([(.32, height), (.32, height + .14), (.05, height + .2)], DARK, 9)
                site.lathe([(.1, .3), (.17, .6), (.06, .95)], ENAMEL.tinted(.42, .3, .26), 5)
    site.lamp((0, 2.6, -1), CULTURE, 16, at_dusk=1)
    site.obstacle(4.8, 1.4, 3)


def gas_bottle(site):
    tint = site.pick(((.75, .1, .08), (.3, .5, .56), (.85, .87, .88)))
    site.lathe([(.34, 0), (.36, .1), (.36, 2.5), (.2, 2.85), (.09, 2.9), (.09, 3.1)], ENAMEL.tinted(*tint), 9)
    site.obstacle(.5, .5)


def waste_drum(site):
    """Yellow, with the trefoil on it."""
    yellow = ENAMEL.tinted(.86, .62, .08)
    site.lathe([(.62, 0), (.62, .7), (.66, .75), (.62, .8), (.62, 1.9), (.66, 1.95), (.64, 2.05)], yellow, 11, lid=DARK)
    site.panel(-.3, .3, .95, 1.6, -.63, sprite("biohazard", METAL_TAG))
    site.obstacle(.9, .9)


def _sack(rings, folds, sides=14):
    """Rings of cloth that hangs, from (height, half its width, half its depth, how far it is before the middle)."""
    angles = np.arange(sides) * 2 * np.pi / sides
    for index, (y, width, depth, ahead) in enumerate(rings):
        fold = 1 + folds * np.cos(angles * 5 + index * 1.3)
        yield np.stack([np.sin(angles) * width * fold, y + folds * np.sin(angles * 3 + index),
                        np.cos(angles) * depth * fold - ahead], 1)


def suit(site):
    """A protective suit on a hook, which looks as if somebody stood there."""
    cloth = CLOTH.tinted(*site.pick(((.9, .72, .16), (.9, .72, .16), (.84, .87, .88))))
    with site.detail(9, solid=False), site.at(yaw=site.rng.normal() * 14):
        site.skin([*_sack([(1.32, .42, .26, 0), (1.7, .46, .3, 0), (2.05, .42, .25, 0), (2.5, .5, .29, .02), (2.78, .56, .25, 0),
                           (2.92, .38, .21, 0), (3.0, .22, .19, .02)], .035)], cloth)
        site.skin([*_sack([(2.9, .3, .26, .02), (3.06, .33, .3, .05), (3.3, .31, .32, .07), (3.52, .25, .27, .04),
                           (3.66, .13, .15, 0), (3.72, .02, .02, 0)], .012)], cloth)
        site.pipe([(0, 3.7, 0), (0, 3.95, .06)], .025, IRON, 4)
        with site.at(0, 3.28, -.33):                            # the visor, in its seal
            site.skin([np.array([(x * size, y * size, z)
                                 for x, y in ((-.13, -.15), (-.2, -.04), (-.18, .13), (0, .17),
                                              (.18, .13), (.2, -.04), (.13, -.15))])
                       for size, z in ((1.25, .06), (1.2, -.06), (.95, -.07))], DARK.tinted(.5))
            site.face([(x, y, -.065)
                       for x, y in ((-.13, -.15), (-.2, -.04), (-.18, .13), (0, .17), (.18, .13), (.2, -.04), (.13, -.15))],
                      ENAMEL.tinted(.10, .16, .19))
        for side in (-1, 1):
            site.pipe([(side * .42, 2.8, 0), (side * .6, 2.6, 0), (side * .68, 2.1, -.03), (side * .66, 1.62, -.12)],
                      (.13, .16, .14, .13), cloth, 9)
            site.pipe([(side * .66, 1.66, -.11), (side * .66, 1.5, -.14), (side * .63, 1.26, -.18)], (.1, .11, .05), DARK, 7)
            site.pipe([(side * .2, 1.5, 0), (side * .24, 1.0, -.02), (side * .25, .62, .03), (side * .25, .42, 0)],
                      (.23, .19, .2, .17), cloth, 9)
            site.pipe([(side * .25, .62, .02), (side * .25, .3, 0), (side * .25, .02, -.02)], (.15, .16, .19), DARK, 8)
            site.box(sorted((side * .1, side * .4)), (0, .2), (-.42, .04), DARK, skip="yZ")


def shards(site, x0, x1, y0, y1):
    """What is left of a pane, in its frame in the xy plane, and on the floor before it."""
    with site.detail(2, solid=False):
        for start, end, inwards in (((x0, y0), (x1, y0), (0, 1)), ((x0, y1), (x1, y1), (0, -1)),
                                    ((x0, y0), (x0, y1), (1, 0)), ((x1, y0), (x1, y1), (-1, 0))):
            start, end, inwards = map(np.array, (start, end, inwards))
            count = round(np.linalg.norm(end - start) / .7)
            for index in range(count):
                a, b = (start + (end - start) * (index + part) / count for part in (0, site.rng.uniform(.7, 1)))
                tip = (a + b) / 2 + inwards * site.rng.uniform(.1, .95) + (end - start) * site.rng.normal() * .04
                site.two_sided([(*a, 0), (*tip, 0), (*b, 0)], GLASS)
        for _ in range(9):
            with site.at(site.rng.uniform(x0, x1), y0 + .03, site.rng.normal() * .9 - .6, yaw=site.rng.random() * 360):
                site.face([(-.16, 0, -.1), (-.02, .02, .2), (.2, 0, -.04)], GLASS)
