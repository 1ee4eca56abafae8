"""A long corridor between cabins, four of which stand open, and the lobby before the bow."""
import numpy as np

from kit.level import grime
from kit.level.rooms import Hall
from kit.level.surfaces import BULB, CLOTH, METAL, METAL_TAG, NEON_RED, PANELS, sprite
from kit.street.furniture import body_bag

from assets.levels.ship._plan import CORRIDOR, LOBBY, LOWER
from assets.levels.ship._things import (CREAM, DARK, GOLD, MAHOGANY, ORANGE, RED, WARM, WHITE, chamber, exit_lamp,
                                        life_jackets, palm, sconce, suitcases)

OPEN = {"Z": (122.0, 143.0), "z": (131.0, 150.0)}       # the middles of the open cabins, to port and to starboard
DOORS = {"Z": (117.0, 129.0, 136.0, 150.0), "z": (117.0, 123.0, 139.0)}
PLINTH = CLOTH.tinted(.25, .30, .46)
BLUE_WALL = PANELS.tinted(.70, .80, .92)


def cabin_at(side, x):
    return Hall((x - 3.4, x + 3.4), (14, 19) if side == "Z" else (.6, 6), 4.6, LOWER)


def bed(site):
    """Its head is at high z."""
    linen = CLOTH.tinted(1, .97, .92)
    with site.detail(5):
        site.box((-1, 1), (0, .7), (-1.9, 1.9), MAHOGANY, skip="y")
        site.box((-.95, .95), (.7, 1.1), (-1.85, 1.8), linen, skip="y")
        site.box((-1, 1), (1.1, 1.2), (-1.9, .3), PLINTH, skip="y")
        site.box((-1.1, 1.1), (0, 2.2), (1.9, 2.05), MAHOGANY, skip="yZ")
        for x in (-.45, .45):
            site.box((x - .38, x + .38), (1.1, 1.36), (1.1, 1.7), linen, skip="y")
    site.obstacle(2.2, 4)


def cabin(site, side, x):
    room = cabin_at(side, x)
    chamber(site, room, [room.doorway(side.swapcase(), x, width=2.6, height=4)], PLINTH, BLUE_WALL)
    with room.frame(site), site.at(yaw=0 if side == "Z" else 180):
        half = room.length / 2
        with site.at(-2.1, 0, half - 2.1):
            bed(site)
        with site.at(z=half), site.detail(9):
            picture = sprite("porthole", METAL_TAG).shining(1.1) if side == "Z" else sprite("seascape_0")
            site.panel(.1, 1.9, 1.9, 3.7, -.05, picture)
        site.lamp((1, 2.8, half - 1), (1, .26, .16) if side == "Z" else WARM, 12, at_dusk=1)
        with site.detail(5):
            site.box((2, 3.3), (0, 1.7), (half - 1.3, half), MAHOGANY, skip="yXZ")
            site.box((2.5, 2.8), (1.7, 2), (half - .8, half - .5), GOLD, skip="y")
            with site.circuit("mains"), site.at(2.65, 2, half - .65):
                site.lathe([(.42, 0), (.26, .6)], BULB.shining(2, WARM), 8)
                site.lamp((0, .9, -.3), WARM, 22, at_dusk=1)
            with site.at(2.7, 0, half - .7):
                site.obstacle(1.3, 1.4)
        with site.at(.9, 0, -.6):
            suitcases(site, 2)
        grime.on_ground(site, .4, half - 1.8, grime.splash(site.rng), 3.4, 3, grime.BLOOD)


def trolley(site):
    """Supper for somebody who never opened."""
    with site.detail(5):
        for y in (.6, 1.7):
            site.box((-.9, .9), (y, y + .08), (-.5, .5), METAL)
        for x in (-.85, .85):
            for z in (-.45, .45):
                site.pipe([(x, 0, z), (x, 2.1, z)], .04, GOLD, 4)
        with site.at(-.3, 1.78):
            site.lathe([(.4, 0), (.3, .3), (.03, .42)], METAL.tinted(1.2), 9)
        site.box((.3, .44), (1.78, 2.4), (-.1, .04), METAL.tinted(.2, .4, .2), skip="y")
    site.obstacle(1.8, 1)


def corridor(site):
    doorways = [CORRIDOR.doorway(wall, CORRIDOR.z) for wall in "xX"]
    doorways += [CORRIDOR.doorway(side, x, width=2.6, height=4) for side, places in OPEN.items() for x in places]
    chamber(site, CORRIDOR, doorways)
    for side, yaw in (("Z", 0), ("z", 180)):
        way, away = (1, CORRIDOR.zs[1]) if side == "Z" else (-1, -CORRIDOR.zs[0])
        with site.at(0, LOWER, 0, yaw=yaw), site.at(z=away):
            for x in DOORS[side]:
                site.box((way * x - 1.5, way * x + 1.5), (0, 4.2), (-.16, 0), MAHOGANY.tinted(.7), skip="yZ")
                site.panel(way * x - 1.2, way * x + 1.2, 0, 4, -.18, sprite("cabin_door"))
            for x in (119.6, 126, 133.6, 139.8 if side == "Z" else 142, 146.6, 153.4):
                sconce(site, way * x, 3.1, 8)
            for number, x in enumerate((125 if side == "Z" else 127, 147.6 if side == "Z" else 145)):
                site.panel(way * x - .7, way * x + .7, 2.4, 3.5, -.05, sprite(f"seascape_{number}"))
    with CORRIDOR.frame(site):
        for x in (-17, -6, 5, 16):
            site.box((x - .2, x + .2), (4.9, 5.2), (-3, 3), MAHOGANY, skip="YzZ")
            with site.circuit("mains"), site.detail(3):
                site.box((x + 4.6, x + 6.4), (5.1, 5.2), (-.5, .5), BULB.shining(2.2, WARM), skip="Y")
                site.lamp((x + 5.5, 4.5, 0), WARM, 17, at_dusk=1)
        for x in (-12, 10):                                     # along the floor, for the way out
            site.lamp((x, 1, 0), NEON_RED, 5, at_dusk=1)
        for z in (-2.9, 2.9):
            site.box((-21, 21), (.02, .1), (z - .05, z + .05), BULB.shining(1.1, (1, .2, .1)), skip="yxX")
    with site.at(y=LOWER):
        for thing, x, z, yaw in ((trolley, 127.4, 11.9, 12), (body_bag, 137, 9, 76), (body_bag, 120, 8.4, 14)):
            with site.at(x, 0, z, yaw=yaw):
                thing(site)
        with site.at(147, 0, 11.6):
            suitcases(site, 4)
        for x, z, size in ((124, 10, 4), (137, 9.6, 5), (151, 10.4, 4.6)):
            grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
        grime.on_ground(site, 144, 9.6, grime.smear(site.rng), 12, 1.8, grime.BLOOD, yaw=4)


def lobby(site):
    chamber(site, LOBBY, [LOBBY.doorway("x", CORRIDOR.z), LOBBY.doorway("X", 0, width=5)], PLINTH)
    with site.at(0, LOWER, LOBBY.zs[1]):
        site.box((159, 163), (1.8, 4.2), (-.1, 0), GOLD, skip="Z", front=sprite("deck_plan"))
        sconce(site, 164.6, 3.6, 26)
    with site.at(LOBBY.xs[1], LOWER, 8, yaw=90), site.detail(5):
        for x in (-3.2, -1.1, 1, 3.1):                          # lockers, two of them torn open
            site.box((x - 1, x + 1), (0, 4), (-1.3, 0), WHITE, skip="yZ", front=DARK if x in (-1.1, 3.1) else ORANGE)
            if x in (-1.1, 3.1):
                site.box((x - .8, x + .8), (.4, 1.4), (-1.5, -1), ORANGE)
        for x0, x1, y0 in ((-5, -4.2, 0), (-4.2, 4.1, 3.9), (4.1, 5.5, 0)):
            site.panel(x0, x1, y0, 5, -.01, CREAM)              # what shows of the wall behind them
        site.obstacle(8.4, 2.6, 4)
    with site.at(LOBBY.xs[0], LOWER, 0, yaw=-90), site.detail(5):
        site.box((-2.4, -.8), (1.5, 3.2), (-.4, 0), RED, skip="Z")
        with site.at(-1.6, 2.35, -.42, pitch=-90):
            site.lathe([(.6, 0), (.6, .14), (.2, .14), (.2, 0)], CLOTH.tinted(.8, .76, .66), 12)
        exit_lamp(site, 2.4, 3.6, 24)
    for x, z in ((162, 1), (162, 9)):
        with site.at(x, LOWER + LOBBY.height, z), site.circuit("mains"), site.detail(3):
            site.lathe([(.9, -.3), (1, 0)], BULB.shining(2.4, WARM), 12)
            site.face([(np.sin(turn) * .9, -.3, -np.cos(turn) * .9) for turn in np.arange(0, 2 * np.pi, np.pi / 6)][::-1],
                      BULB.shining(2.4, WARM))
            site.lamp((0, -1, 0), WARM, 46, at_dusk=1)
    for x, z in ((158.6, -3.4), (165.4, -3.4)):
        with site.at(x, LOWER, z):
            palm(site)
    with site.at(LOBBY.x, LOWER, LOBBY.zs[0], yaw=180):
        site.panel(-1.8, 1.8, 1.9, 4.3, -.06, sprite("seascape_1"))
        for x in (-3, 3):
            sconce(site, x, 3.4, 26)
    with site.at(161, LOWER, 3):
        life_jackets(site, 6)
    with site.at(y=LOWER):
        grime.on_ground(site, 162, 4, grime.smear(site.rng), 10, 2, grime.BLOOD, yaw=60)


def build(site):
    for part in (corridor, lobby):
        with site.random_stream(part.__name__):
            part(site)
    for side, places in OPEN.items():
        for x in places:
            with site.random_stream(side, x):
                cabin(site, side, x)
