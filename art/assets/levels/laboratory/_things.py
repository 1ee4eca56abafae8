"""What all parts of the laboratory are made of, and what they are furnished with."""
import numpy as np

from kit.level import grime
from kit.level.rooms import YAWS, room
from kit.level.surfaces import BULB, GLASS_TAG, IRON, METAL, METAL_TAG, NEON_RED, sprite

from assets.levels.laboratory._signs import NOTICES
from assets.levels.laboratory._tiles import CERAMIC, CLADDING, COATED, POURED, SOFFIT

ENAMEL = METAL.tinted(.70, .74, .73)
STEEL, DARK, RED = METAL.tinted(.47, .51, .54), METAL.tinted(.17, .19, .21), METAL.tinted(.42, .15, .115)
GLASS = sprite("white", GLASS_TAG).tinted(.34, .45, .44)
TUBE, CULTURE, BULBS = (.70, .88, 1), (.42, 1, .80), (1, .70, .40)
LINE = 4.75                             # the height of the red line that leads along all walls
DADO = 2.5                              # that of the ceramic below
HUNG = -.14                             # how far before a wall that hangs which must clear the ceramic's rail
NONE = ()


def hands(rng):
    """Of somebody who leant there and slid down."""
    y, x = np.mgrid[-1:1:96j, -1:1:96j]
    shape = np.hypot(x * 2.6, (y + .28) * 3.4)
    for place, reach in zip((-.30, -.11, .09, .28, .46), (.52, .64, .60, .50, .16)):
        along = np.clip((-.34 - y) / reach, 0, 1)
        shape = np.minimum(shape, np.hypot(x - place * (1 + along * .5), y + .34 + along * reach) * 11)
    slid = (np.abs(x + np.sin(y * 4) * .05) < .33) * np.clip((y + .25) * 6, 0, 1) * np.clip(1 - y, 0, 1)
    streaks = np.clip(np.sin(x * 26 + rng.random() * 6) * .6 + .35, 0, 1)
    return np.clip(np.clip((1.1 - shape) * 4, 0, 1) + slid * streaks * .8, 0, 1)


def weathered(site, xs, ys, count):
    """Stains on a wall that faces -z: of water, of wheels and shoulders, and of those who wanted out."""
    grime.strewn(site, grime.on_wall, xs, ys, count, (grime.streaks, 2.4, 4, (.48, .44, .36)),
                 (grime.cloud, 4, 2.2, (.50, .48, .42)), (grime.streaks, 1.4, 3, (.56, .38, .26)),
                 (grime.scratches, 4, 1.4, (.45, .45, .44)), (hands, 1.1, 1.4, grime.BLOOD), (grime.drips, 1.6, 2.4, grime.BLOOD))


def trodden(site, xs, zs, count):
    """Stains on a floor: what was spilt in years, and in the last night."""
    grime.strewn(site, grime.on_ground, xs, zs, count, (grime.cloud, 5, 3.4, (.44, .43, .39)),
                 (grime.cloud, 3, 2.6, (.62, .60, .48)),
                 (grime.scratches, 4.4, 2.6, (1.5, 1.5, 1.45)), (grime.footprints, 7, 1.7, (.46, .12, .10)),
                 (grime.footprints, 6, 1.6, (.45, .46, .46)), (grime.splash, 2.4, 2, grime.BLOOD),
                 (grime.smear, 6, 1.3, grime.OLD_BLOOD), (grime.splash, 2, 1.8, (.52, .70, .62)))


def between(x0, x1, holes, y):
    """The stretches of a wall that are whole at that height."""
    for hole in sorted(holes, key=lambda hole: hole.x0):
        if hole.y0 <= y < hole.y1 + .1:
            yield x0, hole.x0 - .24
            x0 = hole.x1 + .24
    yield x0, x1


def dado(site, x0, x1, holes=NONE):
    """Ceramic with a rail, along a wall that faces -z."""
    for xs in between(x0, x1, holes, .1):
        with site.detail(7):
            site.box(xs, (.3, DADO), (-.05, 0), CERAMIC, skip="xXyYZ")
        with site.detail(4):
            site.box(xs, (0, .3), (-.1, 0), DARK, skip="xXyZ")
            site.box(xs, (DADO, DADO + .16), (-.12, 0), STEEL, skip="xXZ")


def trim(site, x0, x1, height, holes=NONE, is_bare=False):
    """Ceramic, the red line, and frames round the doors of a wall that faces -z."""
    dado(site, x0, x1, holes)
    with site.detail(4):
        if height > LINE + .5:
            for xs in between(x0, x1, holes, LINE):
                site.box(xs, (LINE, LINE + .22), (-.04, 0), RED, skip="xXZ")
        for hole in holes:
            for x in (hole.x0 - .24, hole.x1):
                site.box((x, x + .24), (hole.y0, hole.y1 + .24), (-.16, 0), STEEL, skip="yZ")
            site.box((hole.x0, hole.x1), (hole.y1, hole.y1 + .24), (-.16, 0), sprite("stripes_red", METAL_TAG), skip="xXZ")
    weathered(site, (x0 + 1, x1 - 1), (.8, height * .75), round((x1 - x0) * height / 26))
    for x in np.arange(x0 + 2.4, x1 - 2, 3.3) + site.rng.uniform(-.4, .4):
        if not is_bare and not any(hole.x0 - 1.6 < x < hole.x1 + 1.6 for hole in holes if hole.y0 < LINE):
            with site.at(x), site.detail(5):
                site.pick((_junction, _papers, _extinguisher, _papers, _grille, _hatch, _conduit, _papers))(site)


def notice(site, x, y, name, width=.9, height=1.2):
    """On a wall that faces -z, not quite straight; its lower edge at y."""
    with site.at(x, y, HUNG, roll=site.rng.normal() * 2.5), site.detail(9):
        site.panel(-width / 2, width / 2, 0, height, 0, sprite(name))


def plate(site, x, y, name, width=2.6, height=.62, light=None):
    """A sign with a rim on a wall that faces -z. Lit ones go out with the mains."""
    face = sprite(name, METAL_TAG).shining(1.2) if light else sprite(name, METAL_TAG)
    with site.detail(9), site.circuit("mains" if light else None):
        site.box((x - width / 2, x + width / 2), (y, y + height), (-.2, 0), DARK, skip="Z", front=face)
        if light:
            site.lamp((x, y - .3, -2), light, 3 * width, at_dusk=1)


def _papers(site):
    """Two or three that belong to each other, or not at all."""
    first = site.rng.integers(len(NOTICES))
    for number in range(site.rng.integers(2, 4)):
        notice(site, (number - 1) * 1.02, 2.72 + site.rng.uniform(0, .2), NOTICES[(first + number * 5) % len(NOTICES)], .86, 1.14)


def _junction(site):
    """A box from which a cable runs up to the line."""
    site.box((-.4, .4), (2.3, 3.3), (-.2, 0), STEEL.tinted(.9), skip="Z", front=ENAMEL.tinted(.78, .8, .82))
    site.pipe([(0, 3.3, -.1), (0, LINE, -.1)], .05, DARK, 4)
    site.panel(.14, .3, 2.42, 2.58, -.21, BULB.shining(1.8, NEON_RED))


def _extinguisher(site):
    site.box((-.42, .42), (1.2, 3.2), (-.14, 0), ENAMEL, skip="Z")
    site.panel(-.3, .3, 2.98, 3.12, -.15, RED)
    with site.at(0, 1.5, -.28):
        site.lathe([(.2, 0), (.2, .98), (.16, 1.1), (.07, 1.17)], RED, 9)
        site.lathe([(.21, .42), (.21, .72)], ENAMEL.tinted(.86, .87, .84), 9)
        site.lathe([(.06, 1.15), (.06, 1.28)], STEEL, 5, lid=STEEL)
        site.box((-.05, .05), (1.28, 1.34), (-.26, .08), DARK)
        site.pipe([(.06, 1.22, 0), (.24, 1.16, -.02), (.27, .8, -.02), (.23, .46, -.02)], .03, DARK, 3)


def _grille(site):
    site.box((-.9, .9), (.7, 1.7), (-.13, 0), STEEL, skip="Z", front=sprite("vent", METAL_TAG))
    grime.on_wall(site, 0, 1.9, grime.cloud(site.rng), 3, 2.6, (.62, .6, .56))


def _hatch(site):
    site.box((-.7, .7), (.6, 2.42), (-.16, 0), ENAMEL, skip="Z")
    site.panel(-.42, .2, 1.5, 2.1, -.17, sprite("warning_volts"))
    site.box((.42, .54), (1.2, 1.6), (-.24, -.16), DARK, skip="Z")


def _conduit(site):
    for x, tint in ((-.2, (.8, .84, .82)), (0, (.7, .62, .42)), (.2, (.72, .2, .14))):
        site.pipe([(x, .3, -.17), (x, LINE, -.17)], .06, ENAMEL.tinted(*tint), 5)


def cables(site, length):
    """Torn out of a ceiling, from the frame's origin."""
    with site.detail(1, solid=False):
        for _ in range(3):
            sway, reach = site.rng.normal(size=2) * .5, length * site.rng.uniform(.5, 1)
            site.pipe([(0, 0, 0), (sway[0] * .4, -reach * .5, sway[1] * .6), (sway[0], -reach, sway[1])], .045, DARK, 3)


def chamber(site, hall, doorways=NONE, ceiling=SOFFIT, floor=POURED, stains=8, bare_walls=""):
    """A hall of the plan with its walls dressed; so many stains on 100 square units of its floor."""
    with hall.frame(site):
        with site.detail(7):
            room(site, hall.width, hall.length, hall.height, CLADDING, floor, ceiling, doorways)
        trodden(site, (.5 - hall.width / 2, hall.width / 2 - .5), (.5 - hall.length / 2, hall.length / 2 - .5),
                round(hall.width * hall.length * stains / 100))
        for name, yaw in YAWS.items():
            across, away = (hall.width, hall.length) if name in "zZ" else (hall.length, hall.width)
            with site.at(yaw=yaw), site.at(z=away / 2):
                trim(site, -across / 2, across / 2, hall.height, [doorway for doorway in doorways if doorway.wall == name],
                     is_bare=name in bare_walls)


def tubes(site, length=4.0, power=60, drop=0.0, is_dead=False, colour=TUBE):
    """A light fitting along x under the frame's origin, or hung lower; it goes out with the mains."""
    with site.circuit("mains"), site.detail(4), site.at(y=-drop, roll=9 if is_dead and drop else 0):
        for x in (-length * .35, length * .35) if drop else NONE:
            site.pipe([(x, 0, 0), (x, drop, 0)], .03, IRON, 3)
        site.box((-length / 2, length / 2), (-.16, 0), (-.56, .56), ENAMEL, skip="y" if drop else "yY")
        for z in (-.26, .26):
            for x in (-length / 2 + .06, length / 2 - .16):
                site.box((x, x + .1), (-.3, -.16), (z - .12, z + .12), DARK, skip="Y")
            site.box((.16 - length / 2, length / 2 - .16), (-.29, -.17), (z - .07, z + .07),
                     BULB.tinted(.4, .42, .42) if is_dead else BULB.shining(2.4, colour), skip="xXY")
        site.face([(-length / 2, -.16, .56), (-length / 2, -.16, -.56), (length / 2, -.16, -.56), (length / 2, -.16, .56)],
                  STEEL if is_dead else BULB.shining(.9, colour))
        if not is_dead:
            site.lamp((0, -.9, 0), colour, power * .46, at_dusk=1)


def caged_bulb(site, x, y, power=24, colour=BULBS, circuit="mains"):
    """A bulkhead lamp on a wall that faces -z."""
    with site.detail(5), site.circuit(circuit), site.at(x, y, 0, pitch=-90):
        site.lathe([(.32, 0), (.3, .14), (.2, .16)], DARK, 9)
        site.lathe([(.25, .12), (.23, .36), (.01, .46)], BULB.shining(1.4, colour), 9)
        site.pipe([(-.32, .1, 0), (-.24, .5, 0), (.24, .5, 0), (.32, .1, 0)], .025, IRON, 3)
    with site.circuit(circuit):
        site.lamp((x, y - .2, -1.7), colour, power, at_dusk=1)


def battery_lamp(site, x, y, power=20):
    """Two heads on a box on a wall that faces -z. It wakes when the mains have failed."""
    with site.circuit("battery"), site.detail(5):
        site.box((x - .5, x + .5), (y, y + .5), (-.3, 0), ENAMEL, skip="Z")
        for side in (-.3, .3):
            with site.at(x + side, y + .68, -.2, yaw=side * -70, pitch=-76):
                site.lathe([(.1, -.1), (.2, .12)], DARK, 8, lid=BULB.shining(2, (.72, .9, 1)))
        site.lamp((x, y + .1, -2.2), (.50, .74, 1), power * .6, at_dusk=1)


def alarm(site, x, y, power=26):
    """A red lamp on a wall, which burns at all times, and brighter after a power cut."""
    with site.detail(4), site.at(x, y):
        with site.at(pitch=-90):
            site.lathe([(.36, 0), (.36, .1), (.2, .14)], DARK, 8)
            site.lathe([(.24, .1), (.22, .32), (.01, .45)], BULB.shining(1.1, (1, .12, .08)), 8)
        for yaw in (0, 90):                                     # its cage
            with site.at(roll=yaw):
                site.pipe([(-.31, 0, -.1), (-.24, 0, -.44), (.24, 0, -.44), (.31, 0, -.1)], .022, IRON, 3)
    for circuit, share in ((None, .4), ("battery", 1.2)):
        with site.circuit(circuit):
            site.lamp((x, y - .1, -1), NEON_RED, power * share, at_dusk=1)


def floods(site, places, power=150):
    """Cold lamps under a ceiling at the frame's height, which wake when the mains have failed."""
    with site.circuit("battery"), site.detail(4):
        for x, z in places:
            site.box((x - .5, x + .5), (-.2, 0), (z - .2, z + .2), DARK, skip="Y")
            site.box((x - .4, x + .4), (-.26, -.2), (z - .12, z + .12), BULB.shining(2, (.6, .84, 1)), skip="Y")
            site.lamp((x, -1.2, z), (.50, .74, 1), power * .35, at_dusk=1)


def duct(site, length, size=1.3):
    """Along x from the frame's origin, which is in its middle."""
    half = size / 2
    with site.detail(3):
        site.box((0, length), (-half, half), (-half, half), COATED.tinted(.62, .65, .66), skip="xX")
        for x in np.arange(2, length, 4.2):
            site.box((x - .07, x + .07), (-half - .08, half + .08), (-half - .08, half + .08), STEEL.tinted(.7))
        for x in np.arange(4, length - 1, 8.4):
            site.face([(x, -half - .02, .4), (x, -half - .02, -.4), (x + 1.2, -half - .02, -.4), (x + 1.2, -half - .02, .4)],
                      sprite("vent", METAL_TAG))


def pipes(site, path, radii=(.16, .11, .11), tints=((.80, .82, .80), (.70, .26, .18), (.36, .50, .56)), spread=.44):
    """Side by side, each in the colour of what runs in it. They lie apart along y."""
    for index, (radius, tint) in enumerate(zip(radii, tints)):
        with site.detail(3):
            site.pipe(np.add(path, (0, -index * spread, 0)), radius, ENAMEL.tinted(*tint), 6)


def shards(site, x0, x1, y0, y1):
    """What is left of a pane, in its frame in the xy plane, and on the floor before it."""
    with site.detail(2, solid=False):
        corners = np.array([(x0, y0), (x0, y1), (x1, y1), (x1, y0)])
        for edge, (start, end) in enumerate(zip(corners, np.roll(corners, -1, 0))):
            length = np.linalg.norm(end - start)
            along = (end - start) / length
            places = np.linspace(0, length, round(length / .7))
            places[1:-1] += site.rng.normal(0, .08, len(places) - 2)
            depths = np.minimum(.05 + site.rng.exponential(.2, len(places)), .9)
            feet = start + np.outer(places, along)
            tips = feet + np.outer(depths, (along[1], -along[0]))
            for a, b, tip, other in zip(feet, feet[1:], tips, tips[1:]):
                site.two_sided([(*point, edge * .02) for point in (a, tip, other, b)], GLASS.tinted(.64))
        for _ in range(9):
            with site.at(site.rng.uniform(x0, x1), y0 + .03, site.rng.normal() * .9 - .6, yaw=site.rng.random() * 360):
                site.face([(-.16, 0, -.1), (-.02, .02, .2), (.2, 0, -.04)], GLASS)
