"""Where the trains came from: two tracks between rings of iron, a carriage that burns, and a fall of rock."""
from itertools import pairwise

import numpy as np

from kit.level import grime, relief
from kit.level.rooms import gallery, pierced_wall, railing, stair_run, stairs
from kit.level.surfaces import CONCRETE, FLAME, METAL, METAL_TAG, NEON_RED, sprite
from kit.level.tunnels import Arch, end_wall, rib, vault
from kit.street.fittings import bar
from kit.street.furniture import body_bag, fire_drum, hoarding, rubble
from kit.street.houses import Opening, empty
from kit.street.railway import track

from assets.levels.subway._belongings import cable_drum, luggage, papers, sleepers, tools, work_lamp
from assets.levels.subway._plan import MOUTH, TRACK, TUNNEL
from assets.levels.subway._platforms import RAILS
from assets.levels.subway._things import (BLUE, BRASS, DARK, STAINS, STEEL, WARM, chamber, emergency_lamp, gloom, pinned, plate,
                                          tube)
from assets.levels.subway._tiles import BALLAST, TUBBING
from assets.levels.subway._train import RED_LIGHT, burnt_carriage, carriage, lamp

HALF = TUNNEL.zs[1]
ARCH = Arch(2 * HALF, 4.6, 4.4)
LINING = CONCRETE.tinted(.36, .38, .40)
FALLEN = CONCRETE.tinted(.42, .42, .43), CONCRETE.tinted(.44, .415, .38), CONCRETE.tinted(.32, .34, .37)
LEDGE = (-HALF, -HALF + 3.6)            # a walk along the right wall, level with the platforms


def shell(site):
    x0, x1 = TUNNEL.xs
    with site.at(x0), site.detail(5):
        vault(site, x1 - x0, ARCH, TUBBING)
        for x in np.arange(4, x1 - x0, 9):
            rib(site, x, ARCH, LINING, 0, 1.4)
    for yaw in (0, 180):
        with site.at(TUNNEL.x, 0, 0, yaw=yaw), site.at(z=HALF), site.detail(6):
            half = (x1 - x0) / 2
            holes = [Opening(-2.2, 2.2, 0, 4.2, empty)] if yaw == 0 else []
            for number, xs in enumerate(pairwise(np.linspace(-half, half, 8))):
                pierced_wall(site, *xs, 0, ARCH.spring, TUBBING, holes if number == 3 else [])
            for y, radius, look in ((3.3, .07, DARK), (3.5, .07, DARK), (3.7, .07, METAL.tinted(.4, .2, .15)),
                                    (2.7, .2, STEEL.tinted(.6))):
                for start, end in ((-half, -2.6), (2.6, half)):
                    places = np.linspace(start, end, 7)
                    sag = np.where(np.arange(7) % 2, site.rng.uniform(.05, .3), 0) * (radius < .1)
                    site.pipe([(x, y - drop, -.28) for x, drop in zip(places, sag)], radius, look, 4)
            for x in np.arange(-half + 4.6, half, 4.9):         # brackets
                if abs(x) > 2.7:
                    site.box((x - .06, x + .06), (2.4, 3.95), (-.3, 0), DARK, skip="Z")
            grime.strewn(site, grime.on_wall, (-half + 2, half - 2), (1, 5), 44, (grime.streaks, 4, 5, (.5, .52, .5)),
                         (grime.drips, 2.6, 3.4, grime.RUST), (grime.drips, 2.2, 3, grime.DUST),
                         (grime.cloud, 4, 3, grime.SOOT))
            for number, (x, name) in enumerate(((-19, "metre_12.4"), (-7, "live_rail"), (4, "metre_12.5"), (19, "metre_12.6"))):
                if name == "live_rail":
                    plate(site, name, 1.1, 1.25, x, 1, .34)
                else:
                    plate(site, name, 1.3, .55, x, 4.1, .34)
    for x, yaw in ((x0, -90), (x1, 90)):
        with site.at(x, yaw=yaw), site.detail(5):
            top = 4 + TRACK
            ways = [Opening(side * RAILS - MOUTH, side * RAILS + MOUTH, 0, top, empty) for side in (-1, 1)] if yaw < 0 else []
            pierced_wall(site, -HALF, HALF, 0, ARCH.spring if not ways else top, TUBBING, ways)
            for way in ways:                                    # as thick as the way to the station's wall
                site.box((way.x0, way.x1), (0, top), (0, 1), LINING, skip="yzZ", inward=True)
            with site.at(y=ARCH.spring if not ways else top):
                end_wall(site, Arch(2 * HALF, 0, ARCH.top - (ARCH.spring if not ways else top)), TUBBING)


def ground(site):
    x0, x1 = TUNNEL.xs
    with site.detail(6):
        for xs in pairwise(np.linspace(x0, x1, 5)):
            site.slab(*xs, -HALF, HALF, 0, BALLAST)
    for z in (-RAILS, RAILS):
        track(site, x0, x1, z)
        site.floor(x0 - 3, x0 + 3, z - MOUTH, z + MOUTH)
        site.slab(x0 - 1, x0, z - MOUTH, z + MOUTH, 0, BALLAST)
    site.floor(x0, x1, -HALF, HALF)
    with site.detail(6):
        gallery(site, 176, 212, *LEDGE, TRACK, LINING, TRACK)
    with site.at(194, 0, sum(LEDGE) / 2):
        site.obstacle(36, LEDGE[1] - LEDGE[0], 1)
    for x, yaw in ((176 - stair_run(TRACK), 90), (212 + stair_run(TRACK), -90)):
        with site.at(x, 0, sum(LEDGE) / 2, yaw=yaw):
            stairs(site, 3.4, TRACK, LINING)
    railing(site, [(176, TRACK, LEDGE[1]), (212, TRACK, LEDGE[1])], STEEL)


def wrecks(site):
    with site.at(188, TRACK - .3, 3, yaw=-21, roll=3):
        burnt_carriage(site)
        for x, z in ((-6, -5), (6, -5), (0, 5)):
            site.lamp((x, 4.6, z), FLAME, 46, at_dusk=1)
    with site.at(211, TRACK - .2, RAILS - 1.2, yaw=4):
        carriage(site, cabs={-1: 0})
    for x, z, length, width, height in ((217, -10, 9, 8, 1.6), (217.6, -4.4, 8, 8, 1.8), (217, 1, 9, 7, 1.6),
                                       (211, -7, 6, 5, 1), (177, 9, 5, 3, .8), (198, -1.6, 5, 3, .8)):
        site.put(rubble, x, z, length, width, 26, height)


def fall_of_rock(site):
    """Where the vault came down, with what lay on it. Over the right track a cleft leads into it."""
    blocks = site.rng.uniform((209, -HALF), (223, HALF), (90, 2))
    lifts, tilts, tints = site.rng.uniform(-.5, .5, 90), site.rng.uniform(-.4, .4, (90, 2)), site.rng.uniform(.62, 1, 90)

    def height(x, z):
        offsets = np.stack([x, z], -1)[..., None, :] - blocks
        nearest = (offsets ** 2).sum(-1).argmin(-1)
        offset = np.take_along_axis(offsets, nearest[..., None, None], -2)[..., 0, :]
        slope = np.interp(x + np.sin(z * .7) * .8, (211, 213, 217, 221), (-.9, 1.2, 4.2, 7.4))
        heap = slope + np.where(slope > 0, lifts[nearest] + (offset * tilts[nearest]).sum(-1), 0)
        cleft = np.interp(np.abs(z + RAILS), (1.1, 1.9), (0, 1))
        return np.minimum(heap * cleft - .1, np.interp(np.abs(z), ARCH.across[:5][::-1], ARCH.heights[:5][::-1]))

    def dress(corners, steepness):
        tint = tints[((corners.mean(0)[[0, 2]] - blocks) ** 2).sum(-1).argmin()]
        return (FALLEN[0].tinted(tint), 4) if corners[:, 1].max() > -.05 else None

    relief.surface(site, np.arange(209.4, 222.1, .9), np.linspace(-HALF, HALF, 36), height, dress, crisp=.02)
    with site.at(218, 0, -RAILS, yaw=90):
        site.panel(-2.4, 2.4, 0, 4.4, 0, DARK.tinted(.1))
    for x, z in site.rng.uniform((212.6, 1 - HALF), (221, HALF - 1), (44, 2)):
        if abs(z + RAILS) > 3.2:
            size = site.rng.uniform(.6, 1.7)
            with site.at(x, height(x, z) - size * .1, z, site.rng.uniform(0, 360), *site.rng.normal(size=2) * 14):
                relief.rock(site, site.pick(FALLEN), size, size * site.rng.uniform(.6, .95), blocks=False)
    for x, y, z, size in ((216.2, 4.2, -10.6, 1.6), (216.6, 4.5, -7.9, 1.8), (218.6, 5.2, -9.2, 2.4)):      # over the cleft
        with site.at(x, y, z, roll=12):
            relief.rock(site, FALLEN[2], size, 1.5, blocks=False)
    for x, z, yaw, pitch, roll in ((213.2, -4.2, 20, 32, 0), (213.8, 2.6, -35, 40, 8), (215.8, -1.4, 70, 50, -12),
                                   (214.6, 6.6, 110, 24, 20), (217, 3.4, 10, 64, 0)):
        with site.at(x, height(x, z) + .5, z, yaw, pitch, roll):
            piece_of_lining(site)


def piece_of_lining(site):
    """As thick as an arm, bent as the vault was, with the bolts that did not hold."""
    turns = np.linspace(-.3, .3, 5)
    outer, inner = (np.stack([np.sin(turns), np.cos(turns)], 1) * reach - (0, 6) for reach in (6, 5.7))
    with site.detail(4):
        site.skin([[(x, y, z) for x, y in (*outer, *inner[::-1])] for z in (1.1, -1.1)], TUBBING)
        for (a, b), (d, c) in zip(pairwise(outer), pairwise(inner)):
            for order, z in ((1, -1.1), (-1, 1.1)):
                site.face([(x, y, z) for x, y in (a, b, c, d)][::order], TUBBING.tinted(.6))
        for x in (-1.2, 0, 1.2):
            site.pipe([(x, -.2, 1), (x, -.16, 1.5)], .05, BRASS.tinted(.6), 5)


def signals(site):
    """Red, for the last train and all after it. Whoever stands at 192, 11 sees all three: one on a post, two on brackets."""
    for x, z, yaw, stay in ((171.6, HALF - 1.1, -90, (0, -4.2, 0)), (167.3, -3, -90, (0, 0, .3)),
                            (204.6, HALF - .7, 90, (-.7, 0, 0))):
        with site.at(x, 0, z, yaw=yaw), site.detail(4):
            site.pipe([(0, 4.2, 0), np.add((0, 4.2, 0), stay)], .09, DARK, 5)
            site.box((-.34, .34), (3.4, 5), (-.3, .1), DARK)
            for y, colour in ((4.55, RED_LIGHT), (3.85, None)):
                lamp(site, 0, y, -.34, .2, colour)
                site.box((-.3, .3), (y + .28, y + .34), (-.8, -.3), DARK, skip="Z")
            site.lamp((0, 4.5, -.9), NEON_RED, 16, at_dusk=1)
            if stay[1]:
                site.obstacle(.3, .3)
    for yaw, places in ((0, (172, 211)), (180, (-183, -200))):
        with site.at(yaw=yaw), site.at(z=HALF):
            for x in places:
                emergency_lamp(site, x, 4.1, 16)
    for x in (171, 176.6, 196, 209):
        with site.at(x, ARCH.height(4), -4):
            tube(site, 4, 330, drop=1, has_battery=x == 196)


def darkness(site):
    gloom(site, np.arange(171, 214, 9), (-8, 5), 6, 34)


def relay_room(site):
    """Behind a door in the left wall."""
    x, z = TUNNEL.x, HALF + 5
    room = type(TUNNEL)((x - 6, x + 6), (z - 4, z + 5), 5, TUNNEL.floor)
    with site.at(y=-TUNNEL.floor):
        chamber(site, room, [room.doorway("z", x)])
    site.box((x - 2.2, x + 2.2), (0, 4.2), (HALF, HALF + .5), DARK, skip="YzZ", inward=True)
    site.floor(x - 2.2, x + 2.2, HALF - 1.8, HALF + 2.8)
    for offset in (-4.8, -2.9, 2.6, 4.5):
        with site.at(x + offset, 0, room.zs[1] - .8), site.detail(5):
            site.block(1.8, 4, 1.4, BLUE.tinted(.7), skip="y")
            glow = site.pick(((1, .74, .54), (.8, 1, .9)))
            site.panel(-.8, .8, .2, 3.8, -.72, sprite("relays", METAL_TAG).shining(1.3, glow))
            site.obstacle(1.8, 1.4, 4)
    with site.at(x, 0, room.zs[1]), site.detail(6):
        plate(site, "chart", 3, 1.24, -.2, 2.4, .16, .6)
        plate(site, "gauge", .6, .6, -.2, 1.5)
    with site.at(room.xs[0], 0, z, yaw=-90):
        pinned(site, ("timetable", "note_train"), 0, 2)
    site.lamp((x, 4, z), (1, .66, .36), 80, at_dusk=1)
    site.put(body_bag, x + 3, z - 1, yaw=30)
    site.put(cable_drum, x - 4.4, z + .8, yaw=20)


def works(site):
    """They had meant to mend it."""
    for thing, x, z, yaw in ((sleepers, 174, 13.05, 90), (work_lamp, 174.8, 4.8, 200),
                             (work_lamp, 204.4, -5.6, 110), (work_lamp, 196.8, 11.9, 30)):
        site.put(thing, x, z, yaw=yaw)
    for x in (182, 201.4):
        with site.at(x, 0, HALF - .3):
            tools(site)
    for x, z, yaw, length in ((207.6, 3.1, 90, 3.8), (208.4, 1.2, 0, 1.8), (209, 13.15, 90, 1.7)):  # round what is worth stealing
        with site.at(x, 0, z, yaw=yaw):
            hoarding(site, length, 4.2)
            site.obstacle(length, .3, 4)
    with site.at(0, TRACK, -HALF, yaw=180), site.detail(6):     # along the ledge
        for x, name, wide, high in ((-180, "telephone", .9, 1.2), (-186.4, "hose_cabinet", 1.2, 1.2),
                                    (-191.6, "low_roof", 1.1, 1.3), (-197.6, "telephone", .9, 1.2),
                                    (-206, "no_running", 1.1, 1.3)):
            plate(site, name, wide, high, x, .9 if name == "telephone" else .7, .36)
        for x in (-189, -194.8, -203.6):
            emergency_lamp(site, x, 2.2, 26, WARM)
    for x in (179.6, 198):
        with site.at(x, TRACK, -HALF + .55, yaw=site.rng.uniform(0, 360)):
            luggage(site, 2)
    with site.at(167.2, 0, 0, yaw=-90), site.detail(8):
        plate(site, "station_name", 4.8, 1.12, 0, 2.4, .2)
        plate(site, "last_stop", 4.4, .55, 0, 3.8, .2)
    for start, end in (((170, 8.4, 3), (186, 7.9, -2)), ((192, 8.1, 2.4), (207, 8.3, -3))):     # cables that have come down
        path = np.linspace(start, end, 9) - np.outer(np.sin(np.linspace(0, np.pi, 9)) * 1.1, (0, 1, 0))
        with site.detail(1, solid=False):
            site.pipe(path, .05, DARK.tinted(.5), 3)
            for point in path[2:8:3]:
                bar(site, point, point + (.1, -site.rng.uniform(.5, 1.3), .1), .03, BRASS.tinted(.6))


def left_behind(site):
    site.put(fire_drum, 174, -2)
    site.put(body_bag, 180, -3, yaw=20)
    site.put(body_bag, 199, -9, yaw=100)
    papers(site, (168, 210), (-8, 12), 24)
    x0, x1 = TUNNEL.xs
    grime.strewn(site, grime.on_ground, (x0, x1 - 12), (-HALF + 4, HALF), 90, *STAINS, (grime.cloud, 5, 4, grime.OIL),
                 (grime.cloud, 4, 3, grime.RUST))
    with site.at(y=TRACK):
        grime.strewn(site, grime.on_ground, (176, 212), (LEDGE[0] + .4, LEDGE[1] - .4), 22, *STAINS)
    for x, z, size in ((176, 0, 5), (190, -7, 5), (202, -5, 5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 188, 3, grime.cloud(site.rng), 30, 14, grime.SOOT)
    with site.at(0, 0, -HALF, yaw=180):
        grime.on_wall(site, -184, 4.6, grime.writing("HARBOUR 9 KM"), 7, 1.3, grime.PALE_SPRAY, 2)
        grime.on_wall(site, -203, 4.5, grime.writing("DON'T SLEEP HERE"), 6.4, 1.2, grime.RED_SPRAY, -2)
    with site.at(0, 0, HALF):
        grime.on_wall(site, 178, 2, grime.writing("NO WAY ON"), 5, 1.4, grime.PALE_SPRAY, 3)


def build(site):
    with site.at(y=TUNNEL.floor):
        for part in (shell, ground, wrecks, fall_of_rock, signals, darkness, relay_room, works, left_behind):
            with site.random_stream(part.__name__):
                part(site)
