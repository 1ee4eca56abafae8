"""What the laboratory is furnished with. Each thing is built on the frame's origin and faces -z."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, IRON, METAL_TAG, sprite
from kit.street.fittings import bar

from assets.levels.laboratory._things import BULBS, CULTURE, DARK, ENAMEL, GLASS, RED, STEEL
from assets.levels.laboratory._tiles import COATED

GOWN, LINEN = CLOTH.tinted(.42, .58, .55), CLOTH.tinted(.66, .68, .64)


def screen(site, name, width=1.5, height=1.1):
    """A tube in its housing, on a foot."""
    with site.detail(5), site.at(yaw=site.rng.normal() * 7):
        site.lathe([(.42, 0), (.38, .06), (.12, .1), (.12, .24)], DARK, 7)
        with site.at(y=.24, pitch=5):
            half, back = width / 2, width * .28
            site.box((-half, half), (0, height), (-.3, .1), ENAMEL, skip="Z")
            for corners in ([(-half, 0), (-half, height), (-back, height * .8), (-back, .1)],
                            [(-half, height), (half, height), (back, height * .8), (-back, height * .8)],
                            [(half, height), (half, 0), (back, .1), (back, height * .8)]):
                site.face([(x, y, z) for (x, y), z in zip(corners, (.1, .1, .65, .65))][::-1], ENAMEL.tinted(.8))
            site.panel(.1 - half, half - .1, .13, height - .07, -.31, DARK)
            with site.circuit("mains"):
                site.panel(.16 - half, half - .16, .19, height - .13, -.32, sprite(name, GLASS_TAG).shining(1.1))


def console(site, *names):
    """A desk with a screen for each name, and what was drunk and written before them."""
    width = 1.9 * len(names) + .4
    with site.detail(6):
        site.box((-width / 2, width / 2), (1.78, 1.92), (-.9, .9), ENAMEL)
        site.box((-width / 2 - .03, width / 2 + .03), (1.74, 1.8), (-.94, .9), DARK, skip="Z")
        for x in (-width / 2 + .12, width / 2 - .12):
            site.box((x - .07, x + .07), (.08, 1.78), (-.7, .8), STEEL, skip="yY")
            site.box((x - .12, x + .12), (0, .1), (-.85, .85), DARK, skip="y")
        site.box((-width / 2, width / 2), (.5, 1.74), (.68, .76), COATED, skip="xXY")
        for y in (.5, .92, 1.34):                               # drawers; the last one hangs out
            out = .5 if y > 1.3 else 0
            site.box((width / 2 - 1.2, width / 2 - .22), (y, y + .38), (-.7 - out, .3), STEEL, skip="Z")
            site.box((width / 2 - .85, width / 2 - .55), (y + .17, y + .22), (-.77 - out, -.7 - out), DARK, skip="Z")
    for index, name in enumerate(names):
        x = (index - (len(names) - 1) / 2) * 1.9
        with site.at(x, 1.92, .3):
            screen(site, name)
        with site.at(x - .1, 1.92, -.45, yaw=site.rng.normal() * 9), site.detail(5):
            site.box((-.55, .55), (0, .07), (-.2, .2), DARK, skip="y")
            site.slab(-.5, .5, -.15, .15, .075, sprite("keys"))
        with site.at(x + .78, 1.93, -.5, yaw=site.rng.normal() * 20), site.detail(5):
            if index % 2:
                site.lathe([(.1, 0), (.12, .28), (.1, .26), (.09, .05)], RED, 7)
            else:
                site.slab(-.26, .26, -.34, .34, .01, sprite("report"))
    with site.circuit("mains"):
        site.lamp((0, 2.9, -1.4), (.5, .85, 1), 5 * len(names), at_dusk=1)
    site.obstacle(width, 1.8, 2)


def stool(site):
    """On castors, with a back."""
    with site.detail(4):
        for turn in range(0, 360, 72):
            with site.at(yaw=turn):
                site.pipe([(0, .22, 0), (0, .12, .58)], .05, STEEL, 4)
                site.box((-.05, .05), (0, .12), (.5, .64), DARK, skip="yY")
        site.pipe([(0, .2, 0), (0, 1.1, 0)], .06, STEEL, 5)
        site.lathe([(.1, 1.06), (.5, 1.1), (.54, 1.2), (.46, 1.28), (.01, 1.27)], RED, 10)
        site.pipe([(0, 1.1, .3), (0, 1.3, .62), (0, 1.9, .66)], .05, STEEL, 4)
        site.box((-.42, .42), (1.7, 2.3), (.56, .66), RED, skip="")


def cabinet(site, name="shelves"):
    """Of steel with doors of glass, one of which somebody has left open."""
    opened = site.chance(.4)
    with site.detail(7):
        site.box((-1.1, 1.1), (.18, 4.08), (-.48, .55), ENAMEL, skip="yYZ", front=sprite(name, GLASS_TAG))
        site.box((-1.04, 1.04), (0, .18), (-.4, .5), DARK, skip="yYZ")
        site.box((-1.13, 1.13), (4.08, 4.22), (-.62, .55), STEEL, skip="Z")
        for left in (-1.1, 0):
            with site.at(left if left else 1.1, 0, -.5, yaw=0 if left or not opened else 70):
                xs = (0, 1.08) if left else (-1.08, 0)
                for y in (.2, 3.92):
                    site.box(xs, (y, y + .14), (-.07, 0), STEEL, skip="")
                for x in xs:
                    site.box(sorted((x, x + (.12 if x == xs[0] else -.12))), (.34, 3.92), (-.07, 0), STEEL, skip="yY")
                handle = xs[1] - .1 if left else xs[0] + .04
                site.box((handle, handle + .06), (1.9, 2.3), (-.17, -.07), DARK, skip="Z")
    site.obstacle(2.2, 1.1, 4)


def server(site, at_wall=True):
    """A rack between its posts. At a wall its cables leave at the top."""
    back = "Z" if at_wall else ""
    with site.circuit("mains"), site.detail(6):
        site.box((-.76, .76), (.16, 4.2), (-.62, .7), DARK, skip="yY" + back, front=sprite("server", METAL_TAG).shining(.75))
    with site.detail(5):
        for x in (-.85, .75):
            site.box((x, x + .1), (0, 4.36), (-.75, -.62), STEEL, skip="yY")
        for y in (0, 4.2):
            site.box((-.85, .85), (y, y + .16), (-.74, .7), STEEL.tinted(.8), skip="y" + back)
        for x in (-.4, -.1, .3) if at_wall else ():
            site.pipe([(x, 4.3, .2), (x + .1, 4.7, .3), (x + site.rng.normal() * .3, 5, .66)], .05, DARK, 4)
    site.obstacle(1.7, 1.5, 4)


def free_server(site):
    server(site, at_wall=False)


def bed(site, slept_in=True):
    """Narrow, of steel, with straps. Its head is at high x."""
    with site.detail(6):
        for x, height in ((-1.5, 1.3), (1.5, 1.9)):
            site.pipe([(x, 0, -.7), (x, height, -.7), (x, height, .7), (x, 0, .7)], .06, STEEL, 5)
            bar(site, (x, .8, 0), (x, height, 0), .035, STEEL)
        site.box((-1.5, 1.5), (.72, .86), (-.72, .72), STEEL.tinted(.8))
        side = (-.66, 0), (-.7, .14), (-.6, .28), (.6, .28), (.7, .14), (.66, 0)
        site.skin([np.array([(x, .86 + up, z * wide) for z, up in side])
                   for x, wide in ((-1.44, .9), (-1.36, 1), (1.36, 1), (1.44, .9))], LINEN)
        site.skin([np.array([(x, 1.14 + up, z) for z, up in ((-.46, 0), (-.4, .2), (.4, .2), (.46, 0))])
                   for x in (.76, .86, 1.24, 1.34)], LINEN.tinted(.9))
        across = list(zip(np.linspace(-.8, .8, 7), (.6, 1.16, 1.2, 1.18, 1.2, 1.16, .7)))
        blanket = [[(x, y + site.rng.uniform(0, .13), z) for z, y in across]
                   for x in np.linspace(-1.4, .1, 5)]
        site.skin(blanket, GOWN, closed=False)
        for x in (-.7, .55):
            site.box((x - .08, x + .08), (1.1, 1.33 if x < 0 else 1.2), (-.74, .74), DARK, skip="y")
    if slept_in:
        grime.on_ground(site, 0, 0, grime.splash(site.rng), 3.4, 3, grime.BLOOD)
        with site.at(-.2, 1.2, 0, pitch=90):
            site.decal(grime.splash(site.rng), 2, 1.3, grime.BLOOD, depth=.3)
    site.obstacle(3, 1.3)


def drip(site):
    """A stand with a bag that is still half full."""
    with site.detail(2, solid=False):
        for turn in range(0, 360, 90):
            with site.at(yaw=turn):
                site.pipe([(0, .16, 0), (0, .08, .46)], .035, STEEL, 3)
        site.pipe([(0, .1, 0), (0, 3.3, 0)], .035, STEEL, 5)
        site.pipe([(-.32, 3.1, 0), (-.3, 3.25, 0), (.3, 3.25, 0), (.32, 3.1, 0)], .03, STEEL, 3)
        with site.at(.28, 2.45):
            site.lathe([(.03, 0), (.15, .1), (.17, .5), (.1, .7), (.02, .74)], CLOTH.tinted(.50, .13, .11), 6)
        site.pipe([(.28, 2.5, 0), (.2, 1.6, -.3), (.5, 1.1, -.5)], .02, RED, 3)


def trolley(site):
    """Instruments on two shelves of steel, on castors."""
    with site.detail(5):
        for y in (.6, 1.7):
            site.box((-.9, .9), (y, y + .05), (-.5, .5), STEEL.tinted(1.2))
            for z in (-.5, .46):
                site.box((-.9, .9), (y + .05, y + .14), (z, z + .04), STEEL, skip="xXy")
        for x in (-.85, .85):
            for z in (-.45, .45):
                site.pipe([(x, .1, z), (x, 1.95, z)], .04, STEEL, 4)
                site.box((x - .05, x + .05), (0, .14), (z - .08, z + .08), DARK, skip="yY")
            site.pipe([(x, 1.95, -.45), (x, 1.95, .45)], .04, STEEL, 4)
        for x in np.linspace(-.7, .3, 5):
            with site.at(x, 1.76, site.rng.normal() * .06, yaw=site.rng.normal() * 9):
                site.box((-.03, .03), (0, .03), (-.3, .25), IRON.tinted(2), skip="y")
        with site.at(.55, 1.75, .1):
            site.lathe([(.12, 0), (.24, .18), (.25, .2), (.2, .1)], STEEL.tinted(1.2), 8, lid=RED.tinted(.6))
        with site.at(-.3, .65):
            site.lathe([(.16, 0), (.16, .5), (.07, .6), (.07, .72)], GLASS, 7)
            site.lathe([(.165, .02), (.165, .26)], CLOTH.tinted(.55, .42, .16), 7)
    site.obstacle(1.6, .8)


def microscope(site):
    with site.detail(5):
        site.box((-.2, .2), (0, .08), (-.25, .28), DARK, skip="y")
        site.pipe([(0, .05, .2), (0, .5, .26), (0, .78, .12)], .07, ENAMEL, 5)
        site.box((-.17, .17), (.32, .37), (-.2, .18), DARK)
        site.pipe([(0, .42, -.02), (0, .8, 0), (0, 1.05, -.2)], (.05, .09, .07), DARK, 6)


def jars(site):
    """A bench on which the next ones grow."""
    with site.detail(6):
        site.box((-2.4, 2.4), (1.5, 1.64), (-.74, .7), ENAMEL)
        site.box((-2.46, 2.46), (1.44, 1.52), (-.8, .7), DARK, skip="Z")
        for x in (-2.25, -.75, .75):
            site.box((x, x + 1.42), (.24, 1.36), (-.6, .66), STEEL, skip="YZ")
            site.box((x + .5, x + .92), (1.14, 1.2), (-.68, -.6), DARK, skip="Z")
        site.box((-2.25, 2.2), (0, .24), (-.5, .6), DARK, skip="yYZ")
        for x in np.arange(-1.8, 1.9, .9):
            height, lit = site.rng.uniform(1, 1.7), site.chance(.7)
            with site.at(x, 1.64, 0):
                if -.5 < x < .5:
                    microscope(site)
                    continue
                site.lathe([(.32, 0), (.32, .12), (.27, .12), (.27, height)],
                           BULB.shining(.62, CULTURE) if lit else GLASS.tinted(.5), 9)
                site.lathe([(.32, height), (.32, height + .14), (.05, height + .2)], DARK, 9)
    site.lamp((0, 2.8, -1.5), CULTURE, 14, at_dusk=1)
    site.obstacle(4.8, 1.4, 3)


def gas_bottle(site):
    """With its valve under a cap."""
    tint = site.pick(((.62, .20, .15), (.30, .46, .52), (.70, .73, .72)))
    with site.detail(4):
        site.lathe([(.34, 0), (.36, .1), (.36, 2.5), (.2, 2.85), (.12, 2.9)], ENAMEL.tinted(*tint), 10)
        site.lathe([(.37, 1.9), (.37, 2.1)], ENAMEL, 10)
        site.lathe([(.09, 2.88), (.07, 3.05), (.13, 3.08), (.13, 3.16)], STEEL, 6, lid=RED)
        site.pipe([(0, 3, 0), (0, 3, -.24)], .045, STEEL, 5)
    site.obstacle(.5, .5)


def waste_drum(site):
    """Yellow, with the trefoil on it."""
    yellow = ENAMEL.tinted(.92, .72, .30)
    with site.detail(5):
        site.lathe([(.62, 0), (.62, .7), (.66, .75), (.62, .8), (.62, 1.9), (.68, 1.93), (.68, 2.03), (.6, 2.05)], yellow, 12,
                   lid=DARK)
        site.panel(-.3, .3, .95, 1.6, -.63, sprite("biohazard", METAL_TAG))
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 3, 2.6, (.62, .66, .34))
    site.obstacle(.9, .9)


def wheelchair(site):
    """Nobody has come back for it."""
    with site.detail(4, solid=False):
        for side in (-1, 1):
            with site.at(side * .66, .74, .16, roll=90):
                site.lathe([(.64, -.05), (.74, 0), (.64, .05)], DARK, 10)
                site.lathe([(.1, -.07), (.1, .07)], STEEL, 5, lid=STEEL)
                for turn in (0, 60, 120):
                    way = np.array((np.sin(np.radians(turn)), 0, np.cos(np.radians(turn)))) * .68
                    bar(site, -way, way, .014, STEEL)
            x = side * .52
            site.pipe([(x, .3, -.85), (x, 1, -.62), (x, 1.05, .42), (x, 2.2, .62), (x, 2.24, .86)], .04, STEEL, 4)
            site.pipe([(x, 1.05, -.5), (x, 1.5, -.45), (x, 1.52, .46)], .04, DARK, 4)
            with site.at(x, .17, -.6, roll=90):
                site.lathe([(.17, -.04), (.17, .04)], DARK, 7, lid=STEEL)
            site.box(sorted((side * .1, side * .5)), (.28, .32), (-1.15, -.8), STEEL)
        seat = CLOTH.tinted(.20, .23, .26)
        site.skin([[(x, 1.04 - .08 * (1 - (x / .5) ** 2), z) for x in np.linspace(-.5, .5, 4)] for z in (.42, -.6)], seat,
                  closed=False)
        for order in (1, -1):
            site.skin([[(x, y, .46 + (y - 1.05) * .17 + .06 * (1 - (x / .5) ** 2)) for x in np.linspace(-.5, .5, 4)[::order]]
                       for y in (1.1, 2.1)], seat, closed=False)
    site.obstacle(1.4, 1.5)


def cages(site, columns=3, rows=2):
    """For those who came before the patients. Some have got out."""
    with site.detail(6):
        site.box((-columns * .8 - .05, columns * .8 + .05), (0, .16), (-.7, .7), DARK, skip="y")
        for row in range(rows):
            for column in range(columns):
                with site.at((column - (columns - 1) / 2) * 1.6, .16 + row * 1.5, 0):
                    site.box((-.76, .76), (0, .1), (-.72, .7), STEEL, skip="")
                    site.box((-.76, .76), (.1, 1.36), (-.68, .68), sprite("cage", METAL_TAG), skip="yZ",
                             front=sprite(site.pick(("cage", "cage_burst", "cage_inmate")), METAL_TAG))
                    site.box((-.8, .8), (1.36, 1.46), (-.72, .7), STEEL, skip="")
                    if site.chance(.4):
                        with site.at(-.74, 0, -.7, yaw=site.rng.uniform(50, 110)):
                            site.two_sided([(0, .14, 0), (0, 1.3, 0), (1.4, 1.3, 0), (1.4, .14, 0)], sprite("cage", METAL_TAG))
    grime.on_ground(site, 0, -1, grime.cloud(site.rng), columns * 2, 2.6, (1.3, 1.15, .75))
    site.obstacle(columns * 1.6, 1.4, 3)


def blood_bank(site):
    """A refrigerator that still hums, and is half empty."""
    with site.detail(7):
        site.box((-1.15, 1.15), (.2, 4.3), (-.6, .6), ENAMEL, skip="yZ")
        site.box((-1.05, 1.05), (0, .2), (-.5, .5), DARK, skip="yYZ")
        site.panel(-.98, .98, .4, 3.7, -.62, sprite("blood_bank", GLASS_TAG).shining(.8))
        for x0, x1, y0, y1 in ((-1.1, -.98, .3, 3.8), (.98, 1.1, .3, 3.8), (-.98, .98, .3, .42), (-.98, .98, 3.68, 3.8)):
            site.box((x0, x1), (y0, y1), (-.72, -.6), STEEL, skip="Z")
        site.box((.8, .88), (1.7, 2.4), (-.84, -.72), DARK, skip="Z")
        site.panel(-1, 1, 3.88, 4.2, -.62, sprite("plate_blood"))
    site.lamp((0, 2.4, -2), (1, .62, .56), 10, at_dusk=1)
    site.obstacle(2.3, 1.2, 4)


def folding_screen(site, panels=3):
    """Cloth in frames of steel. Somebody has bled behind it."""
    x = z = 0
    for number in range(panels):
        turn = (28, -34, 22)[number % 3]
        with site.at(x, 0, z, yaw=turn), site.detail(6, solid=False):
            site.pipe([(0, .1, 0), (0, 3.3, 0), (1.5, 3.3, 0), (1.5, .1, 0)], .045, STEEL, 4)
            for order in (1, -1):
                rows = [[(along, y, np.sin(along * 9 + number) * .05) for along in np.linspace(.06, 1.44, 7)[::order]]
                        for y in (.5, 3.2)]
                site.skin(rows, GOWN, closed=False)
            with site.at(.7, 1.7):
                site.decal(grime.splash(site.rng), 1.4, 2, grime.BLOOD, depth=.4)
        x, z = x + 1.54 * np.cos(np.radians(turn)), z - 1.54 * np.sin(np.radians(turn))
    with site.at(x / 2):
        site.obstacle(x, 1)


def work_lamp(site, power=70):
    """On three legs, with a battery of its own: somebody meant to come back."""
    with site.detail(4, solid=False):
        for turn in (0, 120, 240):
            with site.at(yaw=turn):
                bar(site, (0, 1.5, 0), (0, 0, .8), .045, DARK)
        bar(site, (0, 1.2, 0), (0, 3.5, 0), .05, STEEL)
        with site.at(0, 3.5, 0, pitch=-16):
            site.box((-.5, .5), (0, .6), (-.16, .16), sprite("stripes_yellow", METAL_TAG), skip="z")
            site.panel(-.5, .5, 0, .6, -.16, BULB.shining(2.4, BULBS))
            site.lamp((0, .2, -.7), BULBS, power, aim=(0, -.12, -1), cone=74, at_dusk=1)
        site.box((-.3, .3), (0, .45), (.2, .6), DARK, skip="y")
    site.obstacle(.9, .9)


def files(site, count=3):
    """Boxes of records that somebody wanted to burn, and what fell out of them."""
    for number in range(count):
        z, yaw = site.rng.normal(size=2) * (.08, 12)
        with site.at(number % 2 * 1.05 - .3, number // 2 * .82, z, yaw), site.detail(6):
            site.box((-.46, .46), (0, .74), (-.36, .36), sprite("record_box"), skip="yY")
            site.box((-.44, .44), (.2, .66), (-.34, .34), sprite("folders"), skip="xXyzZ")
    scattered(site, 5, 1.4)
    site.obstacle(1.8, .8)


def scattered(site, count, reach):
    """Pages on the floor."""
    with site.detail(5, solid=False):
        for number in range(count):
            x, z = site.rng.normal(size=2) * reach / 2
            with site.at(x, .03 + number * .004, z, yaw=site.rng.random() * 360):
                curl = site.rng.random() * .16
                site.face([(-.26, 0, -.35), (-.26, 0, .35), (.26, curl, .35), (.26, 0, -.35)],
                          sprite(site.pick(("report", "report", "chart"))).tinted(site.rng.uniform(.75, 1)))


def _sack(rings, folds, sides=11):
    """Rings of cloth that hangs, from (height, half its width, half its depth, how far it is before the middle)."""
    angles = np.arange(sides) * 2 * np.pi / sides
    for index, (y, width, depth, ahead) in enumerate(rings):
        fold = 1 + folds * np.cos(angles * 5 + index * 1.3)
        yield np.stack([np.sin(angles) * width * fold, y + folds * np.sin(angles * 3 + index),
                        np.cos(angles) * depth * fold - ahead], 1)


def suit(site):
    """A protective suit on a hook, which looks as if somebody stood there."""
    cloth = CLOTH.tinted(*site.pick(((.72, .56, .22), (.72, .56, .22), (.66, .69, .68))))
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
                      ENAMEL.tinted(.14, .22, .26))
        for side in (-1, 1):
            site.pipe([(side * .42, 2.8, 0), (side * .6, 2.6, 0), (side * .68, 2.1, -.03), (side * .66, 1.62, -.12)],
                      (.13, .16, .14, .13), cloth, 9)
            site.pipe([(side * .66, 1.66, -.11), (side * .66, 1.5, -.14), (side * .63, 1.26, -.18)], (.1, .11, .05), DARK, 7)
            site.pipe([(side * .2, 1.5, 0), (side * .24, 1.0, -.02), (side * .25, .62, .03), (side * .25, .42, 0)],
                      (.23, .19, .2, .17), cloth, 9)
            site.pipe([(side * .25, .62, .02), (side * .25, .3, 0), (side * .25, .02, -.02)], (.15, .16, .19), DARK, 8)
            site.box(sorted((side * .1, side * .4)), (0, .2), (-.42, .04), DARK, skip="yZ")
