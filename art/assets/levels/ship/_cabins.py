"""A long corridor between cabins, four of which stand open, and the lobby before the bow."""
import numpy as np

from kit.level import grime
from kit.level.rooms import Hall
from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, METAL, NEON_RED, sprite
from kit.street.furniture import body_bag, paper

from assets.levels.ship._belongings import bottle, clothes, cushion, life_jackets, suitcases, towel
from assets.levels.ship._plan import CORRIDOR, LOBBY, LOWER
from assets.levels.ship._things import (BRASS, DARK, LINEN, MAHOGANY, RED, SKY, WARM, WHITE, chamber, emergency_lamp, exit_lamp,
                                        notice, palm, plate, porthole, sconce, trodden, weathered)
from assets.levels.ship._tiles import DAMASK, RUNNER, WAINSCOT

OPEN = {"Z": (122.0, 143.0), "z": (131.0, 150.0)}       # the middles of the open cabins, to port and to starboard
DOORS = {"Z": (117.0, 129.0, 136.0, 150.0), "z": (117.0, 123.0, 139.0)}
CABIN_PAPER, SPREAD = DAMASK.tinted(1, .90, .78), CLOTH.tinted(.26, .32, .42)


def cabin_at(side, x):
    return Hall((x - 3.4, x + 3.4), (14, 19) if side == "Z" else (.6, 6), 4.6, LOWER)


def bed(site):
    """Its head is at high z. Somebody has left it in a hurry."""
    with site.detail(7):
        site.box((-1, 1), (.16, .7), (-1.9, 1.9), MAHOGANY, skip="y")
        for x, z in ((-.9, -1.8), (.9, -1.8)):
            site.pipe([(x, 0, z), (x, .9, z)], (.07, .09), MAHOGANY, 5)
        with site.at(y=.7):
            cushion(site, (-.97, .97), .42, (-1.86, 1.84), LINEN, inset=.1)
        rows = [[(x, 1.13 + site.rng.uniform(0, .16), z + site.rng.normal() * .06) for x in np.linspace(-1.04, 1.04, 7)]
                for z in np.linspace(.5, -1.5, 5)]
        fringe = [[(x, .5 + site.rng.uniform(0, .2), z) for x, _, z in rows[-1]]]
        site.skin([row[::-1] for row in rows + [[(x, y, z - .5) for x, y, z in fringe[0]]]], SPREAD, closed=False)
        site.box((-1.1, 1.1), (0, 2.1), (1.9, 2.05), WAINSCOT, skip="yZ")
        site.box((-1.16, 1.16), (2.1, 2.24), (1.86, 2.05), MAHOGANY, skip="Z")
        for x in (-.45, .45):
            with site.at(x, 1.1, 1.35, yaw=site.rng.normal() * 14):
                cushion(site, (-.4, .4), .28, (-.3, .3), LINEN, inset=.14)
    site.obstacle(2.2, 4)


def night_table(site):
    with site.detail(6):
        site.box((-.6, .6), (.2, 1.6), (-.55, .55), MAHOGANY, skip="yXZ")
        site.box((-.68, .68), (1.6, 1.72), (-.62, .55), MAHOGANY.tinted(1.2), skip="yXZ")
        for y in (.35, .95):
            site.box((-.5, .5), (y, y + .5), (-.6, -.55), WAINSCOT, skip="Z")
            site.box((-.08, .08), (y + .22, y + .28), (-.68, -.6), BRASS, skip="Z")
    with site.circuit("mains"), site.at(0, 1.72, .1), site.detail(4):
        site.lathe([(.2, 0), (.06, .06), (.05, .4)], BRASS, 7)
        site.lathe([(.42, .36), (.26, .95)], BULB.shining(1.0, (1, .66, .36)), 9)
        site.lamp((-.2, 1.6, -.8), WARM, 20, at_dusk=1)


def cabin(site, side, x):
    room = cabin_at(side, x)
    chamber(site, room, [room.doorway(side.swapcase(), x, width=2.6, height=4)], RUNNER.tinted(.9, .8, .7), CABIN_PAPER)
    with room.frame(site), site.at(yaw=0 if side == "Z" else 180):
        half = room.length / 2
        with site.at(-2.1, 0, half - 2.1):
            bed(site)
        with site.at(1, 2.9, half):
            if side == "Z":
                porthole(site)
            else:
                site.panel(-1, 1, -.8, .9, -.06, sprite("mirror", GLASS_TAG))
        site.lamp((1, 2.8, half - 1.6), SKY if side == "Z" else WARM, 16, at_dusk=1)
        if side == "Z":                                         # the night sky, as far as the corridor
            site.lamp((0, 3, .9 - half), SKY, 70, at_dusk=1)
        with site.at(2.7, 0, half - .7):
            night_table(site)
            site.obstacle(1.3, 1.4)
        with site.at(3.4, 0, -.3, yaw=90), site.detail(8):
            site.box((-1, 1), (0, 3.6), (-.3, 0), MAHOGANY, skip="yZ", front=sprite("wardrobe"))
            with site.at(-1, 0, -.3, yaw=-66):
                site.box((0, .95), (.05, 3.5), (-.06, 0), MAHOGANY)
        with site.at(.9, 0, -.6):
            suitcases(site, 2)
        with site.at(.1, 0, half - 2.6):
            clothes(site)
        for place, name in ((-.6, "note_mother" if side == "Z" else "note_knock"), (.6, "missed_2")):
            with site.at(-3.4, 0, 0, yaw=-90):
                notice(site, place - 1.2, 2.3, name, .7, .9)
        trodden(site, (-2.6, 2.6), (-half + .6, half - .8), 5)
        for yaw, away in ((0, half), (90, 3.4), (-90, 3.4)):
            with site.at(yaw=yaw), site.at(z=away):
                weathered(site, (-2.4, 2.4), (1.4, 3.8), 3)
        grime.on_ground(site, .4, half - 1.8, grime.splash(site.rng), 3.4, 3, grime.BLOOD)


def trolley(site):
    """Supper for somebody who never opened."""
    with site.detail(6):
        for y in (.5, 1.7):
            site.box((-.9, .9), (y, y + .05), (-.5, .5), METAL.tinted(.6))
            for z in (-.5, .5):
                site.pipe([(-.9, y + .12, z), (.9, y + .12, z)], .025, BRASS, 3)
        for x in (-.85, .85):
            for z in (-.45, .45):
                site.pipe([(x, .12, z), (x, 2.1, z)], .035, BRASS, 4)
                with site.at(x, .12, z, pitch=90):
                    site.lathe([(.02, -.04), (.12, -.04), (.12, .04), (.02, .04)], DARK, 7)
        site.pipe([(-.85, 2.1, -.45), (-.98, 2.2, 0), (-.85, 2.1, .45)], .035, BRASS, 4)
        with site.at(-.3, 1.76):
            site.lathe([(.42, 0), (.4, .1), (.3, .3), (.06, .4), (.05, .48)], METAL.tinted(.7, .72, .74), 11)
        with site.at(.4, 1.76, -.1):
            bottle(site)
        with site.at(.2, .56, 0):
            towel(site)
    site.obstacle(1.8, 1)


def door(site, x, number):
    """In its frame, on a wall that faces -z."""
    with site.detail(8):
        for x0, x1, y0, y1 in ((-1.5, -1.2, 0, 4.2), (1.2, 1.5, 0, 4.2), (-1.2, 1.2, 4, 4.2)):
            site.box((x + x0, x + x1), (y0, y1), (-.2, 0), MAHOGANY, skip="yZ")
        site.panel(x - 1.2, x + 1.2, 0, 4, -.1, sprite("battered_door" if number in (613, 616) else "cabin_door"))
        site.panel(x - .28, x + .28, 3.02, 3.38, -.12, sprite(f"number_{number}"))


def corridor(site):
    doorways = [CORRIDOR.doorway(wall, CORRIDOR.z) for wall in "xX"]
    doorways += [CORRIDOR.doorway(side, x, width=2.6, height=4) for side, places in OPEN.items() for x in places]
    chamber(site, CORRIDOR, doorways, detail=10)
    numbers = iter(range(611, 618))
    for side, yaw in (("Z", 0), ("z", 180)):
        way, away = (1, CORRIDOR.zs[1]) if side == "Z" else (-1, -CORRIDOR.zs[0])
        with site.at(0, LOWER, 0, yaw=yaw), site.at(z=away):
            for x in DOORS[side]:
                door(site, way * x, next(numbers))
            for number, x in enumerate((119.6, 126, 133.6, 139.8 if side == "Z" else 142, 146.6, 153.4)):
                sconce(site, way * x, 3.3, 11, lit=(number + (side == "Z")) % 2 == 0)
            for number, x in enumerate((124.9 if side == "Z" else 127.4, 147.9 if side == "Z" else 145)):
                with site.at(way * x, 3, -.05, roll=site.rng.normal() * 7):
                    site.panel(-.75, .75, -.5, .55, 0, sprite(f"seascape_{number}"))
            for x, name in ((119, "stay_in"), (132.2, "missed_1"), (133, "note_knock")) if side == "Z" else (
                    (120.6, "missed_0"), (134.2, "aboard"), (146.2, "stay_in"), (154.6, "note_deck")):
                notice(site, way * x, 2.3, name, .8, 1.05)
            plate(site, way * (127 if side == "Z" else 136.6), 4.1, "to_boats" if side == "Z" else "cabins", 1.9, .46)
            weathered(site, sorted((way * 115, way * 155)), (1, 4), 16, blood=2)
    with CORRIDOR.frame(site):
        for number, x in enumerate((-17, -6, 5, 16)):
            site.box((x - .2, x + .2), (4.9, 5.2), (-3, 3), MAHOGANY, skip="YzZ")
            is_lit = number % 2 == 0
            with site.circuit("mains" if is_lit else None), site.detail(4), site.at(x + 5.5, 5.2, 0):
                shade = BULB.shining(1.1, WARM) if is_lit else BULB.tinted(.34, .32, .28)
                site.lathe([(.04, -.34), (.5, -.26), (.66, -.06), (.7, 0)], shade, 12)
                if is_lit:
                    site.lamp((0, -1.4, 0), WARM, 24, at_dusk=1)
        for x in (-14.5, -3, 7.5, 18):
            emergency_lamp(site, x, CORRIDOR.height - .1, 0)
        for x in (-12, 10):                                     # along the floor, for the way out
            site.lamp((x, 1, 0), NEON_RED, 4, at_dusk=1)
        for z in (-2.86, 2.86):
            for x in np.arange(-20, 21, 2.5):
                site.box((x - .3, x + .3), (.06, .12), (z - .05, z + .05), BULB.shining(.42, (1, .26, .12)), skip="y")
        for x, z in site.rng.uniform((-19, -2), (19, 2), (9, 2)):
            site.put(paper, x, z)
    with site.at(y=LOWER):
        for thing, x, z, yaw in ((trolley, 127.4, 11.9, 12), (body_bag, 137, 9, 76), (body_bag, 120, 8.4, 14)):
            with site.at(x, 0, z, yaw=yaw):
                thing(site)
        with site.at(147, 0, 11.6):
            suitcases(site, 4)
        for x, z in ((133.4, 12.1), (124.6, 8), (154, 8.2)):
            site.put(clothes, x, z)
        for x, z, size in ((124, 10, 4), (137, 9.6, 5), (151, 10.4, 4.6)):
            grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
        grime.on_ground(site, 144, 9.6, grime.smear(site.rng), 12, 1.8, grime.BLOOD, yaw=4)
        trodden(site, (115, 155), (7.8, 12.2), 24)


def lockers(site):
    """For the life jackets, along a wall that faces -z; two have been torn open."""
    for x in (-3.2, -1.1, 1, 3.1):
        is_open = x in (-1.1, 3.1)
        with site.at(x):
            site.box((-1, 1), (0, 4), (-1.3, 0), WHITE, skip="yzZ")
            for x0, x1, y0, y1 in ((-1, -.86, 0, 4), (.86, 1, 0, 4), (-.86, .86, 0, .2), (-.86, .86, 3.8, 4)):
                site.panel(x0, x1, y0, y1, -1.3, WHITE)
            if is_open:
                site.box((-.86, .86), (.2, 3.8), (-1.28, -.05), DARK, skip="z", inward=True)
                with site.at(-.86, 0, -1.3, yaw=68):
                    site.box((-1.7, 0), (.2, 3.8), (-.07, 0), WHITE)
                with site.at(0, .2, -.7):
                    life_jackets_in(site)
            else:
                site.box((-.84, .84), (.22, 3.78), (-1.36, -1.3), WHITE, skip="Z")
                site.box((.56, .66), (1.8, 2.3), (-1.46, -1.36), BRASS, skip="Z")
                for y in (3, 3.2, 3.4):
                    site.panel(-.5, .5, y, y + .08, -1.37, DARK)
                site.panel(-.4, .4, 2.4, 2.8, -1.37, sprite("raft"))
    site.obstacle(8.4, 2.6, 4)


def life_jackets_in(site):
    for number in range(3):
        with site.at(0, number * .26, 0, yaw=90 + site.rng.normal() * 6):
            cushion(site, (-.46, .46), .25, (-.62, .62), METAL.tinted(.56, .30, .17), sprite("life_jacket"), .07)


def purser(site):
    """His counter, before a wall that faces -z."""
    with site.detail(7):
        site.box((-2.1, 2.1), (0, 2), (-1.5, -.9), WAINSCOT, skip="yZ")
        site.box((-2.25, 2.25), (2, 2.14), (-1.66, -.8), MAHOGANY, skip="")
        site.panel(-1.9, 1.9, 2.2, 3.9, -.05, sprite("keys"))
        plate(site, 0, 4.1, "purser", 2.2, .64, light=(1, .74, .42))
        with site.at(-1.2, 2.14, -1.3):
            site.lathe([(.2, 0), (.17, .1), (.06, .18), (.03, .24)], BRASS, 8)
        with site.at(.7, 2.15, -1.25, yaw=14):
            site.slab(-.45, .45, -.32, .32, .02, sprite("aboard"))
    with site.at(z=-.9):
        site.obstacle(4.3, 1.8)


def lobby(site):
    chamber(site, LOBBY, [LOBBY.doorway("x", CORRIDOR.z), LOBBY.doorway("X", 0, width=5)], RUNNER, detail=10)
    with site.at(0, LOWER, LOBBY.zs[1]):
        site.box((159, 163), (2, 4.4), (-.14, 0), MAHOGANY, skip="Z", front=sprite("deck_plan"))
        sconce(site, 164.6, 3.6, 18)
    with site.at(LOBBY.xs[1], LOWER, 8, yaw=90), site.detail(7):
        lockers(site)
    with site.at(LOBBY.xs[0], LOWER, 0, yaw=-90), site.detail(6):
        site.box((-2.4, -.8), (1.5, 3.2), (-.4, 0), RED, skip="Z")
        with site.at(-1.6, 2.35, -.42, pitch=-90):
            site.lathe([(.6, 0), (.6, .14), (.2, .14), (.2, 0)], CLOTH.tinted(.62, .58, .5), 12)
        notice(site, -1.6, 3.4, "fire_point", .7, .6)
        exit_lamp(site, 2.4, 3.6, 24)
        notice(site, .4, 2.3, "stay_in", 1, 1.35)
        notice(site, 3.9, 2.2, "missed_2", .8, 1.05)
    for x, z, is_lit in ((162, 1, True), (162, 9, False)):
        with site.at(x, LOWER + LOBBY.height, z), site.circuit("mains" if is_lit else None), site.detail(4):
            shade = BULB.shining(1.1, WARM) if is_lit else BULB.tinted(.34, .32, .28)
            site.lathe([(.05, -.5), (.6, -.42), (.9, -.2), (1, 0)], shade, 14)
            site.lathe([(1.04, -.06), (1.08, 0)], BRASS, 14)
            if is_lit:
                site.lamp((0, -1.6, 0), WARM, 50, at_dusk=1)
    for x, z in ((158.6, -3.4), (165.4, -3.4)):
        with site.at(x, LOWER, z):
            palm(site)
    with site.at(LOBBY.x, LOWER, LOBBY.zs[0], yaw=180):
        purser(site)
        for x, lit in ((-3, True), (3, False)):
            sconce(site, x, 3.4, 16, lit)
        weathered(site, (-4, 4), (2.4, 4.6), 4)
    site.lamp((LOBBY.xs[1] - 1.4, LOWER + 3, 0), SKY, 30, at_dusk=1)       # from the deck outside
    emergency_lamp(site, LOBBY.x, LOWER + LOBBY.height - .1, 5)
    with site.at(161, LOWER, 3):
        life_jackets(site, 6)
    with site.at(159.4, LOWER, 10.6):
        suitcases(site, 3)
    with site.at(y=LOWER):
        for x, z in site.rng.uniform((158, -2), (165, 11), (7, 2)):
            site.put(paper, x, z)
        grime.on_ground(site, 162, 4, grime.smear(site.rng), 10, 2, grime.BLOOD, yaw=60)
        trodden(site, (158, 166), (-3, 12), 18)


def build(site):
    for part in (corridor, lobby):
        with site.random_stream(part.__name__):
            part(site)
    for side, places in OPEN.items():
        for x in places:
            with site.random_stream(side, x):
                cabin(site, side, x)
