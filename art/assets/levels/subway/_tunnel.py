"""Where the train came from: two tracks in a bare vault, a carriage that burns, and a fall of rock."""
from itertools import pairwise

import numpy as np

from kit.level import grime, relief
from kit.level.rooms import gallery, pierced_wall, railing, stair_run, stairs
from kit.level.surfaces import BULB, CONCRETE, FLAME, METAL_TAG, NEON_RED, sprite
from kit.level.tunnels import Arch, end_wall, rib, vault
from kit.street.furniture import body_bag, fire_drum, rubble
from kit.street.houses import Opening, empty
from kit.street.railway import track

from assets.levels.subway._plan import TRACK, TUNNEL
from assets.levels.subway._platforms import BED, RAILS
from assets.levels.subway._things import BLUE, DARK, STEEL, chamber, emergency_lamp, tube
from assets.levels.subway._train import HALF_LENGTH, carriage

HALF = TUNNEL.zs[1]
ARCH = Arch(2 * HALF, 4.6, 4.4)
ROCK, LINING = CONCRETE.tinted(.36, .41, .48), CONCRETE.tinted(.46, .53, .63)
FALLEN = CONCRETE.tinted(.40, .42, .46)
LEDGE = (-HALF, -HALF + 3.6)            # a walk along the right wall, level with the platforms


def shell(site):
    x0, x1 = TUNNEL.xs
    with site.at(x0), site.detail(5):
        vault(site, x1 - x0, ARCH, ROCK)
        for x in np.arange(4, x1 - x0, 9):
            rib(site, x, ARCH, LINING, 0, 1.4)
    for yaw in (0, 180):
        with site.at(TUNNEL.x, 0, 0, yaw=yaw), site.at(z=HALF), site.detail(6):
            half = (x1 - x0) / 2
            holes = [Opening(-2.2, 2.2, 0, 4.2, empty)] if yaw == 0 else []
            for number, xs in enumerate(pairwise(np.linspace(-half, half, 8))):
                pierced_wall(site, *xs, 0, ARCH.spring, ROCK, holes if number == 3 else [])
            for y, radius in ((3.3, .09), (3.55, .09), (3.8, .09), (2.7, .2)):
                for xs in ((-half, -2.6), (2.6, half)):
                    site.pipe([(xs[0], y, -.25), (xs[1], y, -.25)], radius, DARK if radius < .1 else STEEL.tinted(.6), 5)
            for x in np.arange(-half + 5, half, 7):
                grime.on_wall(site, x, 2.4, grime.streaks(site.rng), 5, 5, (.5, .52, .5))
    for x, yaw in ((x0, -90), (x1, 90)):
        with site.at(x, yaw=yaw), site.detail(5):
            top = 4 + TRACK
            ways = [Opening(side * RAILS - 3.4, side * RAILS + 3.4, 0, top, empty) for side in (-1, 1)] if yaw < 0 else []
            pierced_wall(site, -HALF, HALF, 0, ARCH.spring if not ways else top, ROCK, ways)
            with site.at(y=ARCH.spring if not ways else top):
                end_wall(site, Arch(2 * HALF, 0, ARCH.top - (ARCH.spring if not ways else top)), ROCK)


def ground(site):
    x0, x1 = TUNNEL.xs
    with site.detail(6):
        for xs in pairwise(np.linspace(x0, x1, 5)):
            site.slab(*xs, -HALF, HALF, 0, BED)
    for z in (-RAILS, RAILS):
        track(site, x0, x1, z)
        site.floor(x0 - 3, x0 + 3, z - 3.4, z + 3.4)
        site.slab(x0 - 1, x0, z - 3.4, z + 3.4, 0, BED)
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
        carriage(site, lamps=False, soot=.24)
        for x in np.linspace(-HALF_LENGTH + 3, HALF_LENGTH - 3, 4):
            site.slab(x - 2, x + 2, -1.7, 1.7, .06, sprite("embers", METAL_TAG).shining(1.5))
            site.lamp((x, 2.6, 0), FLAME, 60, at_dusk=1)
        for x, z in ((-6, -5), (6, -5), (0, 5)):
            site.lamp((x, 4.6, z), FLAME, 130, at_dusk=1)
    with site.at(211, TRACK - .2, RAILS - .6, yaw=4):
        carriage(site, lamps=False)
    for x, z, length, width, height in ((217, -10, 9, 8, 1.6), (217.6, -4.4, 8, 8, 1.8), (217, 1, 9, 7, 1.6), (211, -7, 6, 5, 1),
                                       (177, 9, 5, 3, .8), (198, -1.6, 5, 3, .8)):
        site.put(rubble, x, z, length, width, 26, height)


def fall_of_rock(site):
    """Where the vault came down, with what lay on it. Over the right track a cleft leads into it."""
    blocks = site.rng.uniform((209, -HALF), (223, HALF), (90, 2))
    lifts, tilts = site.rng.uniform(-.9, .9, 90), site.rng.uniform(-.55, .55, (90, 2))

    def height(x, z):
        offsets = np.stack([x, z], -1)[..., None, :] - blocks
        nearest = (offsets ** 2).sum(-1).argmin(-1)
        offset = np.take_along_axis(offsets, nearest[..., None, None], -2)[..., 0, :]
        slope = np.interp(x + np.sin(z * .7) * .8, (211, 213, 217, 221), (-.9, 1.2, 4.2, 7.4))
        heap = slope + np.where(slope > 0, lifts[nearest] + (offset * tilts[nearest]).sum(-1), 0)
        cleft = np.interp(np.abs(z + RAILS), (1.1, 1.9), (0, 1))
        return np.minimum(heap * cleft - .1, np.interp(np.abs(z), ARCH.across[:5][::-1], ARCH.heights[:5][::-1]))

    def dress(corners, steepness):
        tint = .8 + .5 * np.sin(corners.mean(0) @ (3.1, 0, 5.7)) ** 2
        return (FALLEN.tinted(tint), 4) if corners[:, 1].max() > -.05 else None

    relief.surface(site, np.arange(209.4, 222.1, .9), np.linspace(-HALF, HALF, 36), height, dress, crisp=.02)
    with site.at(218, 0, -RAILS, yaw=90):
        site.panel(-2.4, 2.4, 0, 4.4, 0, DARK.tinted(.1))
    for x, z, yaw, pitch in ((213.4, -4.4, 20, 32), (214, 2.6, -35, 40), (215.8, -1.4, 70, 50)):
        with site.at(x, .9, z, yaw, pitch), site.detail(4):
            site.block(3, .5, 1.8, LINING, skip="")


def signals(site):
    """Red, for the last train and all after it."""
    for x, z in ((171.6, -12.9), (171.6, 12.9), (206, -3)):
        with site.at(x, 0, z, yaw=90), site.detail(4):
            site.pipe([(0, 0, 0), (0, 4.6, 0)], .09, DARK, 5)
            site.box((-.34, .34), (3.4, 5), (-.3, .1), DARK)
            for y, lens in ((4.55, BULB.shining(2, (1, .08, .05))), (3.85, DARK)):
                turns = np.arange(0, 2 * np.pi, np.pi / 5)
                site.face([(np.sin(turn) * .22, y + np.cos(turn) * .22, -.32) for turn in turns], lens)
            site.lamp((0, 4.5, -.9), NEON_RED, 16, at_dusk=1)
            site.obstacle(.3, .3)
    for yaw, places in ((0, (172, 211)), (180, (-183, -200))):
        with site.at(yaw=yaw), site.at(z=HALF):
            for x in places:
                emergency_lamp(site, x, 4.1, 34)
    for x in (171, 182, 196, 209):
        with site.at(x, ARCH.height(4), -4):
            tube(site, 4, 150, drop=1, has_battery=x == 196)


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
            site.block(1.8, 4, 1.4, BLUE.tinted(.6), skip="y")
            for y in (1, 1.9, 2.8):
                site.panel(-.7, .7, y, y + .5, -.72, BULB.shining(1.1, site.pick(((1, .3, .1), (.2, 1, .5), (.9, .8, .4)))))
            site.obstacle(1.8, 1.4, 4)
    site.lamp((x, 4, z), (1, .6, .3), 20, at_dusk=1)
    site.put(body_bag, x + 3, z - 1, yaw=30)


def left_behind(site):
    site.put(fire_drum, 174, -2)
    site.put(body_bag, 180, -3, yaw=20)
    for x, z, size in ((176, 0, 5), (190, -7, 5), (202, -5, 5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 188, 3, grime.cloud(site.rng), 30, 14, grime.SOOT)


def build(site):
    with site.at(y=TUNNEL.floor):
        for part in (shell, ground, wrecks, fall_of_rock, signals, relay_room, left_behind):
            with site.random_stream(part.__name__):
                part(site)
