"""What all parts of the subway are made of, and what hangs and stands everywhere."""
from dataclasses import replace

import numpy as np

from kit.level import grime
from kit.level.rooms import YAWS, pierced_wall, room
from kit.level.surfaces import BULB, CONCRETE, GLASS_TAG, IRON, METAL, METAL_TAG, NEON_RED, PLANKS, sprite
from kit.street.fittings import bar, board

from assets.levels.subway._tiles import BEVELLED, DADO, TERRAZZO

TILES, FLOOR, CEILING = BEVELLED, TERRAZZO, CONCRETE.tinted(.50, .49, .46)
STEEL, BLUE, DARK = METAL.tinted(.58, .60, .60), METAL.tinted(.14, .25, .26), METAL.tinted(.17, .18, .19)
YELLOW, BRASS, WOOD = METAL.tinted(.72, .54, .22), METAL.tinted(.56, .43, .23), PLANKS.tinted(.50, .40, .31)
COLD, WARM = (.58, .80, 1), (1, .68, .34)
MILK_GLASS = sprite("milk_glass", GLASS_TAG)
BAND = 4.4                              # the height of the frieze along all walls
STAINS = ((grime.cloud, 3.6, 3.0, grime.DIRT), (grime.cloud, 2.4, 2.2, grime.OIL), (grime.splash, 1.7, 1.6, grime.OLD_BLOOD),
          (grime.footprints, 4.4, 1.3, grime.OLD_BLOOD), (grime.scratches, 3.2, 2.4, grime.DUST),
          (grime.footprints, 5, 1.3, grime.DIRT))
WALL_STAINS = ((grime.streaks, 3.2, 4.6, grime.DIRT), (grime.drips, 2.4, 3, grime.RUST), (grime.cloud, 3, 2.2, grime.SOOT),
               (grime.drips, 1.6, 2.2, grime.OLD_BLOOD), (grime.streaks, 2.4, 3.6, (.55, .60, .56)))


def dress(site, x0, x1, holes=(), top=BAND):
    """A wall's green dado, plinth and frieze, for one that faces -z. Its doorways have frames."""
    low = [replace(hole, height=min(hole.height, top - hole.y0)) for hole in holes if hole.y0 < top]
    with site.detail(7), site.at(z=-.04):
        pierced_wall(site, x0, x1, 0, top, DADO, low)
    with site.detail(4):
        for y, thick, height, surface in ((0, .14, .46, DARK), (top - .1, .10, .12, BRASS), (top + .02, .07, .5, BLUE)):
            start = x0
            for hole in [*sorted(holes, key=lambda hole: hole.x0), None]:
                if hole and not hole.y0 <= y < hole.y1:
                    continue
                end = hole.x0 if hole else x1
                site.box((start, end), (y, y + height), (-thick, 0), surface, skip="xXZ" + "y" * (y == 0))
                start = hole.x1 if hole else x1
        for hole in holes:
            for xs in ((hole.x0 - .5, hole.x0), (hole.x1, hole.x1 + .5)):
                site.box(xs, (hole.y0, hole.y1), (-.2, 0), CONCRETE.tinted(.5), skip="yYZ")
            site.box((hole.x0 - .5, hole.x1 + .5), (hole.y1, hole.y1 + .5), (-.24, 0), CONCRETE.tinted(.56), skip="Z")
    length = x1 - x0
    grime.strewn(site, grime.on_wall, (x0 + 1, x1 - 1), (1.4, top + 1), round(length / 2.2), *WALL_STAINS)


def chamber(site, hall, doorways=(), floor=FLOOR):
    with hall.frame(site):
        with site.detail(7):
            room(site, hall.width, hall.length, hall.height, TILES, floor, CEILING, doorways)
        for name, yaw in YAWS.items():
            across, away = (hall.width, hall.length) if name in "zZ" else (hall.length, hall.width)
            with site.at(yaw=yaw), site.at(z=away / 2):
                dress(site, -across / 2, across / 2, [doorway for doorway in doorways if doorway.wall == name])


def tube(site, length=4.0, power=40, drop=0.0, has_battery=False, colour=COLD, is_dead=False):
    """A lamp along x under the frame's origin. Without a battery it goes out with the mains. A dead one hangs by one wire."""
    with site.circuit(None if has_battery else "mains"), site.detail(3), site.at(y=-drop):
        for x in (-length * .4, length * .4) if drop else ():
            site.pipe([(x, 0, 0), (x, drop, 0)], .03, IRON, 3)
        with site.at(-length * .4, roll=-site.rng.uniform(4, 16) if is_dead and drop else 0), site.at(length * .4):
            site.box((-length / 2, length / 2), (-.1, .04), (-.28, .28), DARK, skip="")
            glass = BULB.tinted(.34) if is_dead else BULB.shining(1.2, colour)
            for z in (-.14, .14):
                site.pipe([(-length * .47, -.17, z), (length * .47, -.17, z)], .07, glass, 4)
        if not is_dead:
            site.lamp((0, -.7, 0), colour, power, at_dusk=1)


def milk_glass(site, radius, is_lit, sides=24):
    """A globe round the frame's origin."""
    turns = np.linspace(-1.32, 1.32, sides // 3 + 1)
    look = MILK_GLASS.tinted(.70, .68, .64).shining(2.3, WARM) if is_lit else MILK_GLASS.tinted(.40, .38, .34)
    site.lathe(np.stack([np.cos(turns), np.sin(turns)], 1) * radius, look, sides)


def globe(site, power=0.0, drop=1.7, has_battery=False, sides=15):
    """Milk glass on a brass rod. Without power it has died. One that hangs low needs more sides."""
    with site.circuit(None if has_battery else "mains"), site.detail(3), site.at(y=-drop):
        bar(site, (0, 0, 0), (0, drop, 0), .045, BRASS)
        site.lathe([(.26, -.1), (.28, 0), (.2, .12), (.05, .2)], BRASS, sides)
        site.lathe([(.03, -1), (.15, -.93), (.16, -.88)], BRASS, sides // 2)
        with site.at(y=-.46):
            milk_glass(site, .48, power, sides)
        if power:
            site.lamp((0, -1.5, 0), WARM, power, at_dusk=1)


def gloom(site, xs, zs, y, power=34):
    """What eyes make of no light at all, once the mains have failed."""
    with site.circuit("emergency"):
        for x in xs:
            for z in zs:
                site.lamp((x, y, z), (.30, .54, 1), power, at_dusk=1)


def emergency_lamp(site, x, y, power=30, colour=NEON_RED):
    """On a wall, at all times."""
    site.box((x - .46, x + .46), (y - .04, y + .34), (-.16, 0), DARK, skip="Z")
    with site.at(x, y + .15, -.16, pitch=-90):
        glass = BULB.shining(1.6, colour)
        site.lathe([(.15, 0), (.14, .12), (.06, .2)], glass, 10, lid=glass)
    site.lamp((x, y, -1), colour, power, at_dusk=1)


def pinned(site, names, x=0.0, y=1.9, pitch=1.15):
    """Papers side by side on a wall that faces -z."""
    for number, name in enumerate(names):
        with site.at(x + (number - (len(names) - 1) / 2) * pitch, y + site.rng.uniform(-.14, .14), -.075 - number * .006,
                     roll=site.rng.normal() * 3):
            site.panel(-.48, .48, 0, 1.3, 0, sprite(name))


def plate(site, name, width, height, x=0.0, y=0.0, depth=.12, glow=0.0):
    """A sign of enamel in its frame, on a wall that faces -z."""
    face = sprite(name, METAL_TAG)
    site.box((x - width / 2, x + width / 2), (y, y + height), (-depth, 0), DARK, skip="Z",
             front=face.shining(glow) if glow else face)


def hung(site, name, width, height, drop, glow=0.0):
    """A sign below the frame's origin, to be read from both sides."""
    with site.detail(6):
        for x in (-width * .4, width * .4):
            bar(site, (x, -drop, 0), (x, 0, 0), .05, DARK)
        site.box((-width / 2, width / 2), (-drop - height, -drop), (-.14, .14), DARK, skip="zZ")
        for yaw in (0, 180):
            with site.at(yaw=yaw):
                face = sprite(name, METAL_TAG)
                site.panel(-width / 2, width / 2, -drop - height, -drop, -.14, face.shining(glow) if glow else face)


def column(site, height, width=1.3, papers=()):
    """Clad in tiles, on a foot of iron, with notices towards -x."""
    half = width / 2
    with site.detail(7):
        with site.detail(solid=False):
            site.box((-half - .04, half + .04), (0, BAND), (-half - .04, half + .04), DADO, skip="yY")
        site.box((-half, half), (0, height), (-half, half), TILES, skip="yY")
        site.block(width + .14, .5, width + .14, DARK, skip="y")
        site.box((-half - .08, half + .08), (BAND - .1, BAND + .5), (-half - .08, half + .08), BLUE, skip="")
        for low, out in ((.9, .14), (.45, .3)):
            site.box((-half - out, half + out), (height - low, height - low + .45), (-half - out, half + out),
                     CONCRETE.tinted(.5), skip="Y")
    if papers:
        with site.at(-half, yaw=90):
            pinned(site, papers)
    site.obstacle(width, width, height)


def seats(site):
    """A bench of varnished slats between ends of cast iron."""
    with site.detail(4):
        for y, z, pitch in ((1, -.3, 90), (.98, .22, 84), (1.36, .48, 10), (1.9, .57, 10)):
            with site.at(0, y, z, pitch=pitch):
                wood = WOOD.tinted(site.rng.uniform(.7, 1.1))
                for yaw in (0, 180):                            # both sides of a slat
                    with site.at(yaw=yaw):
                        board(site, 4.7, wood)
        for x in (-2.3, 0, 2.3):
            site.pipe([(x, 0, -.44), (x, .9, -.36), (x, .9, .36), (x, 2.15, .64)], .06, DARK, 4)
            bar(site, (x, 0, .52), (x, .9, .34), .06, DARK)
    site.obstacle(4.8, 1)


def plan_of_the_lines(site):
    """A lit board on two posts, with times and fares below."""
    with site.detail(5):
        for x in (-1.78, 1.78):
            with site.at(x, 0, 0), site.detail(solid=False):
                site.pipe([(0, 0, 0), (0, 4.5, 0)], .1, BRASS, 6)
                site.lathe([(.28, 0), (.24, .1), (.1, .2)], DARK, 7)
                site.lathe([(.1, 4.5), (.18, 4.6), (.12, 4.74), (.02, 4.8)], BRASS, 6)
        site.box((-1.7, 1.7), (4.05, 4.25), (-.3, .3), DARK, skip="")
        with site.circuit("mains"):
            site.box((-1.6, 1.6), (1.8, 4.05), (-.1, .1), DARK, skip="zZ")
            for yaw in (0, 180):
                with site.at(yaw=yaw):
                    site.panel(-1.6, 1.6, 1.9, 4, -.1, sprite("lines", METAL_TAG).tinted(.72).shining(1.1, (1, .86, .66)))
                    site.lamp((0, 3, -1.3), WARM, 7, at_dusk=1)
    site.obstacle(3.6, .4)
