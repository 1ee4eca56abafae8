"""What all parts of the subway are made of."""
import numpy as np

from kit.level import grime
from kit.level.rooms import YAWS, room
from kit.level.surfaces import BULB, CONCRETE, GLAZED, IRON, METAL, METAL_TAG, NEON_RED, PAVING, sprite

TILES, FLOOR, CEILING = GLAZED.tinted(.50, .66, .86), PAVING.tinted(.62, .70, .80), CONCRETE.tinted(.42, .50, .60)
STEEL, BLUE, DARK = METAL.tinted(.74, .82, .90), METAL.tinted(.12, .30, .62), METAL.tinted(.15, .18, .22)
YELLOW = METAL.tinted(.95, .70, .10)
COLD, WARM = (.66, .84, 1), (1, .78, .48)
BAND = 4.4                              # the height of the blue band along all walls


def band(site, x0, x1, holes=()):
    """A wall's plinth and band, for one that faces -z."""
    with site.detail(4):
        for y, thick, height, surface in ((0, .1, .5, DARK), (BAND, .06, .5, BLUE)):
            start = x0
            for hole in [*sorted(holes, key=lambda hole: hole.x0), None]:
                if hole and not hole.y0 <= y < hole.y1:
                    continue
                end = hole.x0 if hole else x1
                site.box((start, end), (y, y + height), (-thick, 0), surface, skip="xXZ" + "y" * (y == 0))
                start = hole.x1 if hole else x1
    for x in np.arange(x0 + 4, x1 - 3, 8):
        grime.on_wall(site, x + site.rng.normal(), 3.4, grime.streaks(site.rng), 5, 6.4, (.52, .54, .52))


def chamber(site, hall, doorways=(), floor=FLOOR):
    with hall.frame(site):
        with site.detail(7):
            room(site, hall.width, hall.length, hall.height, TILES, floor, CEILING, doorways)
        for name, yaw in YAWS.items():
            across, away = (hall.width, hall.length) if name in "zZ" else (hall.length, hall.width)
            with site.at(yaw=yaw), site.at(z=away / 2):
                band(site, -across / 2, across / 2, [doorway for doorway in doorways if doorway.wall == name])


def tube(site, length=4.0, power=40, drop=0.0, has_battery=False):
    """A lamp along x under the frame's origin. Without a battery it goes out with the mains."""
    with site.circuit(None if has_battery else "mains"), site.detail(3), site.at(y=-drop):
        for x in (-length * .4, length * .4) if drop else ():
            site.pipe([(x, 0, 0), (x, drop, 0)], .03, IRON, 3)
        site.box((-length / 2, length / 2), (-.16, .02), (-.24, .24), STEEL, skip="y")
        site.face([(-length / 2, -.16, .2), (-length / 2, -.16, -.2), (length / 2, -.16, -.2), (length / 2, -.16, .2)],
                  BULB.shining(3, COLD))
        site.lamp((0, -.6, 0), COLD, power, at_dusk=1)


def emergency_lamp(site, x, y, power=30):
    """On a wall, at all times."""
    site.box((x - .4, x + .4), (y, y + .3), (-.16, 0), DARK, skip="Z")
    site.panel(x - .34, x + .34, y + .04, y + .26, -.18, BULB.shining(1.6, NEON_RED))
    site.lamp((x, y, -1), NEON_RED, power, at_dusk=1)


def column(site, height, width=1.3):
    """Clad in tiles, with a band of blue."""
    with site.detail(7):
        site.block(width, height, width, TILES, skip="yY")
        site.block(width + .14, .5, width + .14, DARK, skip="y")
        site.box((-width / 2 - .05, width / 2 + .05), (BAND, BAND + .5), (-width / 2 - .05, width / 2 + .05), BLUE, skip="yY")
    site.obstacle(width, width, height)


def luggage(site, count):
    """What was too heavy to run with."""
    with site.detail(4):
        for _ in range(count):
            x, z = site.rng.uniform((-1.4, -1), (1.4, 1))
            with site.at(x, 0, z, yaw=site.rng.random() * 360, roll=site.pick((0, 0, 88))):
                tint = site.pick(((.5, .12, .1), (.16, .22, .34), (.34, .27, .18), (.2, .34, .3)))
                site.block(1.2, .8, .36, METAL.tinted(*tint), skip="")
                site.box((-.2, .2), (.8, .9), (-.04, .04), DARK, skip="y")


def papers(site, xs, zs, count):
    with site.detail(3, solid=False):
        for _ in range(count):
            x, z = site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]))
            with site.at(x, .03, z, yaw=site.rng.random() * 360):
                site.slab(-.28, .28, -.36, .36, 0, sprite(site.pick(("newspaper", "newspaper", "poster_0"))).tinted(.8))


def seats(site):
    """Seats of steel on one beam."""
    with site.detail(4):
        site.box((-2.4, 2.4), (.75, .87), (-.1, .1), DARK)
        for x in (-1.8, 1.8):
            site.box((x - .08, x + .08), (0, .8), (-.3, .3), DARK, skip="yY")
        for x in (-1.8, -.6, .6, 1.8):
            site.box((x - .5, x + .5), (.9, 1), (-.5, .45), BLUE)
            site.box((x - .5, x + .5), (1, 2), (.4, .5), BLUE, skip="y")
    site.obstacle(4.8, 1)


def plan_of_the_lines(site):
    """A lit board on two posts."""
    with site.detail(5):
        for x in (-1.7, 1.7):
            site.box((x - .08, x + .08), (0, 4), (-.08, .08), STEEL, skip="y")
        with site.circuit("mains"):
            for yaw in (0, 180):
                with site.at(yaw=yaw):
                    site.box((-1.7, 1.7), (1.5, 3.9), (-.1, 0), DARK, skip="Z", front=sprite("lines", METAL_TAG).shining(.9))
            site.lamp((0, 2.6, -1.2), COLD, 6, at_dusk=1)
    site.obstacle(3.6, .4)
