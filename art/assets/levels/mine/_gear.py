"""What miners work with, and leave lying about. Each thing is built on the frame's origin; what leans does so towards +z."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import BULB, CLOTH, IRON, METAL, PLANKS, sprite
from kit.street.fittings import bar

from assets.levels.mine._signs import pinned
from assets.levels.mine._things import LAMPLIGHT, ORE, RUST, SHEET, STEEL, TIMBER, hood

BLUE, GREEN, BRASS = METAL.tinted(.26, .36, .44), METAL.tinted(.28, .38, .33), METAL.tinted(.56, .44, .24)
RUBBER, HOSE = CLOTH.tinted(.16), CLOTH.tinted(.34, .30, .24)


def barrel(site, paint=None):
    paint = paint or site.pick((BLUE, GREEN, RUST, STEEL))
    with site.detail(5):
        site.lathe([(.58, 0), (.58, .58), (.64, .68), (.58, .78), (.61, 1.8), (.55, 1.74)], paint, 9, lid=paint.tinted(.6))


def barrels(site):
    """Three that stand and one that has rolled away."""
    for x, z in ((-.8, .2), (.5, .35), (-.1, -.9)):
        with site.at(x, 0, z, yaw=site.rng.uniform(0, 360)):
            barrel(site)
    with site.at(1.9, .6, -.8, yaw=site.rng.uniform(-30, 30), roll=90):
        barrel(site)
    grime.on_ground(site, 2, -1, grime.splash(site.rng), 3.4, 2.8, grime.OIL)
    site.obstacle(1.8, 1.8)


def boxes(site, count):
    """With rope handles and battened lids, each stencilled with what it holds. Somebody has opened the last."""
    for index in range(count):
        x, y = (index % 3 - 1) * 1.5 + site.rng.normal() * .06, index // 3 * .8
        with site.at(x, y, site.rng.normal() * .08, site.rng.normal() * 6), site.detail(6):
            goods, wood = site.pick(("dynamite", "candles", "fuses")), PLANKS.tinted(site.rng.uniform(.5, .66))
            for yaw, out, half, side in ((0, .42, .62, f"box_{goods}"), (180, .42, .62, f"box_{goods}"),
                                         (90, .62, .42, "box_end"), (-90, .62, .42, "box_end")):
                with site.at(yaw=yaw):
                    site.panel(-half, half, 0, .68, -out, sprite(side))
            if index < count - 1:
                site.box((-.68, .68), (.66, .78), (-.47, .47), wood, skip="Y")
                site.slab(-.68, .68, -.47, .47, .78, sprite("box_lid"))
            else:
                site.box((-.57, .57), (.52, .68), (-.37, .37), wood.tinted(.7), skip="yY", inward=True)
                site.slab(-.57, .57, -.37, .37, .53, sprite(f"in_{goods}"))
                for z in (-.395, .395):
                    site.slab(-.62, .62, z - .025, z + .025, .68, wood.tinted(1.3))
                for end in (-.595, .595):
                    site.slab(end - .025, end + .025, -.37, .37, .68, wood.tinted(1.3))
    site.obstacle(4.4, 1)


def keg(site):
    with site.at(yaw=site.rng.uniform(0, 360), roll=site.pick((0, 0, 88)), y=.05), site.detail(5):
        site.lathe([(.36, 0), (.46, .5), (.36, 1.05)], TIMBER.tinted(.8), 8, lid=TIMBER.tinted(.5))
        site.lathe([(.44, .28), (.46, .38)], IRON, 8)


def reel(site):
    """A drum of cable."""
    with site.at(0, 1.25, 0, pitch=90), site.detail(5):
        site.lathe([(.74, -.55), (.78, 0), (.74, .55)], RUBBER, 9)
        for side in (-1, 1):
            with site.at(pitch=0 if side > 0 else 180), site.at(y=.55):
                site.lathe([(1.25, 0), (1.25, .12)], TIMBER.tinted(.8), 9, lid=TIMBER)
                site.lathe([(.7, 0), (1.25, 0)], TIMBER.tinted(.7), 9)
                site.lathe([(.2, .12), (.16, .17)], IRON, 6, lid=IRON.tinted(.4))
    with site.detail(1, solid=False):
        turns = np.linspace(0, 9, 15)
        site.pipe(np.stack([1 + turns * .22, .07 + np.exp(-turns) * .5, np.sin(turns) * turns * .12], 1), .055, RUBBER, 4)
    site.obstacle(1.6, 1.4)


def bottles(site):
    """Of gas, chained to a trolley."""
    with site.detail(4):
        for x, paint in ((-.34, BLUE), (.34, RUST)):
            with site.at(x, .2, 0):
                site.lathe([(.3, 0), (.3, 1.9), (.2, 2.2), (.08, 2.3), (.08, 2.5), (.14, 2.56)], paint, 7, lid=BRASS)
        site.box((-.74, .74), (.08, .2), (-.4, .4), IRON, skip="y")
        for x in (-.72, .72):
            site.pipe([(x, .1, .4), (x, 2.2, .42), (x, 2.6, .9)], .05, IRON, 4)
            with site.at(x, .34, .42, roll=90):
                site.lathe([(.34, -.06), (.34, .06)], RUBBER, 9, lid=RUBBER)
        bar(site, (-.74, 1.5, -.33), (.74, 1.5, -.33), .035)


def tyre(site):
    with site.detail(4):
        site.lathe([(.64, 0), (.74, .1), (.74, .34), (.64, .44), (.42, .38)], RUBBER.tinted(1.5), 10)


def lamp_post(site):
    """A bare bulb on a leaning pole, for the way home."""
    with site.at(roll=site.rng.normal() * 3), site.detail(3, solid=False):
        site.pipe([(0, -.3, 0), (0, 6.2, 0), (0, 6.5, -.9)], (.12, .08, .05), TIMBER.tinted(.6), 5)
        with site.at(0, 6.5, -.9):
            hood(site, 46, colour=LAMPLIGHT)
    site.obstacle(.3, .3)


def tools(site, count=4):
    """Picks and shovels against a wall."""
    with site.detail(3, solid=False):
        for number in range(count):
            with site.at((number - count / 2) * .62 + site.rng.normal() * .08, 0, -.75, pitch=17, roll=site.rng.normal() * 7):
                bar(site, (0, 0, 0), (0, 2.5, 0), .055, TIMBER)
                if number % 2:
                    ends = np.array([(-.62, 2.2, 0), (-.3, 2.42, 0), (.3, 2.42, 0), (.62, 2.2, 0)])
                    site.pipe(ends, (.02, .07, .07, .02), STEEL, 4)
                else:
                    site.two_sided([(-.2, .5, .04), (.2, .5, .04), (.22, .1, .04), (0, -.12, .1), (-.22, .1, .04)], STEEL)


def barrow(site):
    """With what was in it, or tipped over."""
    is_tipped, turns = site.chance(.4), (np.arange(10) + .5) * np.pi / 5
    outline = [np.sign(way) * np.abs(way) ** .6 for way in (np.sin(turns), np.cos(turns))]

    def ring(y, length, width):
        """The tray leans out over its wheel."""
        return np.stack([outline[0] * length + y * .24, np.full(10, y), outline[1] * width], 1)

    with site.at(0, .62, 0, pitch=62 * is_tipped), site.detail(5):
        site.skin([ring(-.12, .46, .28), ring(.54, .96, .64), ring(.6, 1.04, .71), ring(.58, .93, .61), ring(-.04, .44, .26),
                   ring(-.04, .02, .02)], site.pick((GREEN, RUST, STEEL)).tinted(1.2))
        if not is_tipped:
            site.skin([ring(.4, .82, .52), ring(.66, .5, .3), ring(.74, .04, .04)], ORE)
        for z in (-.36, .36):
            site.pipe([(1.1, -.24, z * .3), (-.6, -.12, z), (-1.9, .16, z * 1.3)], .05, TIMBER, 4)
            bar(site, (-.6, -.1, z), (-.7, -.62, z), .04)
        with site.at(1.1, -.24, 0, pitch=90):
            site.lathe([(.02, -.1), (.34, -.07), (.37, 0), (.34, .07)], RUBBER.tinted(1.5), 10, lid=IRON)
    grime.on_ground(site, .8, -.7, grime.cloud(site.rng), 4, 3, (.62, .58, .56))


def compressor(site):
    """On two wheels, with its hose."""
    with site.detail(6):
        with site.at(-1.7, 1.6, 0, roll=-90):
            site.lathe([(.02, -.1), (.5, 0), (.66, .2), (.66, 3.2), (.5, 3.4), (.02, 3.5)], GREEN, 10)
        site.box((-1.2, .7), (2.1, 3), (-.55, .55), BLUE, skip="y", front=sprite("radiator"))
        for x in (-1, .5):
            site.pipe([(x, 3, .2), (x, 3.5, .2)], .09, IRON, 5)
        with site.at(1.2, 2.3, -.58):
            site.panel(-.22, .22, -.22, .22, 0, sprite("gauge_high"))
            site.box((-.26, .26), (-.26, .26), (.02, .5), IRON, skip="zZ")
        for z in (-.85, .85):
            with site.at(-.1, .62, z, pitch=90 * np.sign(z)):
                site.lathe([(.62, -.14), (.62, .14), (.34, .18)], RUBBER, 10, lid=IRON)
        site.pipe([(1.7, 1.3, 0), (2.8, .5, 0), (3.1, .3, 0)], .07, IRON, 4)
    with site.detail(1, solid=False):
        turns = np.linspace(0, 12, 20)
        site.pipe(np.stack([-2 - turns * .3, np.maximum(.08, 1.2 - turns), np.sin(turns) * .7], 1), .075, HOSE, 4)
    grime.on_ground(site, 0, 0, grime.splash(site.rng), 5, 3.4, grime.OIL)
    site.obstacle(4, 2)


def logs(site):
    """Props for the next drift, which nobody will drive."""
    with site.detail(4):
        for x, y in ((-.9, .3), (-.3, .3), (.3, .3), (.9, .3), (-.6, .82), (0, .82), (.6, .82), (-.1, 1.34)):
            with site.at(x, y, site.rng.normal() * .2, pitch=90), site.at(y=-2.4):
                site.lathe([(.29, 0), (.27, 4.8)], TIMBER.tinted(site.rng.uniform(.55, .8)), 6, lid=TIMBER.tinted(1.1))
    site.obstacle(2.4, 4.8, 1.6)


def plunger(site):
    """Its wires lead to the next charge."""
    with site.detail(6):
        site.box((-.3, .3), (0, .75), (-.24, .24), PLANKS.tinted(.5, .3, .24), skip="y", front=sprite("box_fuses"))
        bar(site, (0, .7, 0), (0, 1.35, 0), .04, BRASS)
        bar(site, (-.34, 1.35, 0), (.34, 1.35, 0), .055, TIMBER)
    with site.detail(1, solid=False):
        along = np.linspace(0, 6, 13)
        site.pipe(np.stack([.2 + along, along * 0 + .05, np.sin(along * 1.7) * .4], 1), .03, CLOTH.tinted(.5, .16, .12), 3)


def lantern(site, power=7.0, circuit=None):
    """Stands, or hangs with its ring at the frame's origin if it is lifted."""
    site.lathe([(.17, 0), (.19, .06), (.12, .14)], BRASS, 7)
    with site.circuit(circuit):
        site.lathe([(.11, .13), (.13, .3), (.09, .42)], BULB.shining(2.6, LAMPLIGHT), 7)
        site.lamp((0, .5, 0), LAMPLIGHT, power, at_dusk=1)
    site.lathe([(.14, .42), (.04, .6), (.02, .66)], BRASS, 7)


def canary(site):
    """Its cage hangs from the frame's origin. It no longer sings."""
    with site.detail(2, solid=False):
        bar(site, (0, 0, 0), (0, -.7, 0), .02)
        with site.at(y=-1.75):
            site.lathe([(.42, 0), (.42, .07)], BRASS, 9, lid=TIMBER.tinted(.6))
            for turn in np.arange(9) * 2 * np.pi / 9:
                x, z = np.sin(turn) * .4, np.cos(turn) * .4
                site.pipe([(x, .05, z), (x, .75, z), (0, 1.08, 0)], .014, BRASS, 3)
            with site.at(.1, .14, .04, yaw=40):
                site.lathe([(.02, -.06), (.1, 0), (.08, .08), (.02, .12)], CLOTH.tinted(.95, .80, .24), 6)
                site.pipe([(.05, .02, 0), (.26, .0, 0)], (.05, .01), CLOTH.tinted(.85, .68, .2), 4)


def helmets(site, count=5):
    """On a rail along a wall that faces -z."""
    with site.detail(3, solid=False):
        site.box((-count * .36, count * .36), (2.5, 2.66), (-.1, 0), TIMBER, skip="Z")
        for number in range(count):
            x, paint = (number - count / 2 + .5) * .7, site.pick((METAL.tinted(.6, .5, .26), METAL.tinted(.5, .5, .48), RUST))
            if site.chance(.8):
                with site.at(x, 2.28, -.24, pitch=-70 + site.rng.normal() * 6):
                    site.lathe([(.35, 0), (.27, .05), (.2, .24), (.02, .31)], paint, 7)


def duct(site, start, end):
    """Air for those below, in a hose that hangs from the roof and has come down in places."""
    start, end = np.array(start, float), np.array(end, float)
    parts = round(np.linalg.norm(end - start) / 1.1)
    sag = np.abs(np.sin(np.linspace(0, parts / 4 * np.pi, parts + 1))) * site.rng.uniform(.1, .3)
    path = np.linspace(start, end, parts + 1) - np.outer(sag, (0, 1, 0))
    with site.detail(3, solid=False):
        site.pipe(path, np.where(np.arange(parts + 1) % 2, .37, .30), CLOTH.tinted(.36, .35, .29), 7)
        for point in path[::4]:
            bar(site, point, point + (0, 1.2, 0), .025)


def cables(site, start, end, count=3):
    """Along a wall, from hook to hook."""
    start, end = np.array(start, float), np.array(end, float)
    parts = max(2, round(np.linalg.norm(end - start) / 4.4)) * 2
    with site.detail(1, solid=False):
        for number in range(count):
            drops = number * .3 + .22 * (np.arange(parts + 1) % 2)
            path = np.linspace(start, end, parts + 1) - np.outer(drops, (0, 1, 0))
            site.pipe(path, .045, (RUBBER, IRON, CLOTH.tinted(.44, .2, .15))[number % 3], 3)


def board(site, *names):
    """Under a little roof, for all who go on shift."""
    half = len(names) * .625 + .25
    with site.detail(6):
        for x in (-half, half):
            site.box((x - .11, x + .11), (-.2, 3.9), (-.11, .11), TIMBER.tinted(.7), skip="yY")
        site.box((-half + .11, half - .11), (1.4, 3.5), (-.05, .05), TIMBER.tinted(.8), skip="xX")
        eaves = half + .4
        site.two_sided([(-eaves, 3.6, -.9), (-eaves, 4.05, .3), (eaves, 4.05, .3), (eaves, 3.6, -.9)], SHEET.tinted(.8))
        with site.at(z=-.05):
            pinned(site, names)
    site.obstacle(half * 2, .3)


def table(site):
    """Where the shift had its tea."""
    with site.detail(5):
        for z in (-.5, 0, .5):
            site.box((-1.5, 1.5), (1.42, 1.52), (z - .23, z + .23), TIMBER.tinted(site.rng.uniform(.7, 1)), skip="")
        for x in (-1.2, 1.2):
            bar(site, (x, 0, -.6), (x, 1.45, .5), .07, TIMBER)
            bar(site, (x, 0, .6), (x, 1.45, -.5), .07, TIMBER)
        for x, z in ((-.9, .2), (-.2, -.3), (.8, .1)):
            with site.at(x, 1.52, z):
                site.lathe([(.09, 0), (.11, .2)], site.pick((BLUE, STEEL, BRASS)), 7, lid=RUBBER)
        with site.at(.3, 1.53, -.1, yaw=20):
            site.slab(-.4, .4, -.3, .3, 0, sprite("section"))
    site.obstacle(3, 1.2)
