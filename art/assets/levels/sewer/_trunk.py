"""The trunk sewer: a long vault with a walkway on both sides of the stream, and vaults where people hid."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import CLOTH, IRON, METAL_TAG, NEON_RED, TUNGSTEN, sprite
from kit.level.tunnels import Arch, channel, end_wall, rib, vault
from kit.street.fittings import posters, sign, wall_lamp
from kit.street.furniture import bin_bags, body_bag, carton, fire_drum, pallet, sandbags, tyre
from kit.street.houses import Opening

from assets.levels.sewer._signs import pinned, plate
from assets.levels.sewer._tiles import CAST, SEWAGE
from assets.levels.sewer._walls import (DARK_BRICK, DAYLIGHT, FLAGS, HEAD_ROOM, OLD_BRICK, STONE, candles, chemical_drum, eggs,
                                        gully, lamp, main_pipe, plank_bridge, side_vault, spill, wall, web)

LENGTH, HALF, STREAM = 56, 8, 2.8
ARCH = Arch(2 * HALF, 4.8, 4.8)
BRIDGES = 8, 29, 50
SHAFT, DRAINS = 29, (10, 47.5)          # where the day falls in
# From the left end as one faces the wall, and between two ribs: the middles of the side vaults on both sides.
NORTH_VAULTS, SOUTH_VAULTS = (10.25, 47.75), (20.5,)
FUSE_BOX = 40.7                         # on the left wall, between its vaults


def _side_wall(site, vaults):
    wall(site, 0, LENGTH, 0, ARCH.spring, [Opening(x - 2, x + 2, 0, 4, None) for x in vaults])
    for x in vaults:
        with site.at(x):
            side_vault(site, 10)
    for x in np.arange(4, LENGTH, 8):
        if min(abs(x - place) for place in vaults) > 3:
            lamp(site, x, 3.9)


def shell(site):
    with site.detail(7):
        vault(site, LENGTH, ARCH, OLD_BRICK)
        for x in np.arange(4, LENGTH, 12.5):
            rib(site, x, ARCH, STONE)
        with site.at(yaw=-90):
            end_wall(site, ARCH, DARK_BRICK, -1.8)
    with site.at(z=HALF):
        _side_wall(site, NORTH_VAULTS)
    with site.at(LENGTH, 0, -HALF, yaw=180):
        _side_wall(site, SOUTH_VAULTS)
    with site.detail(12):
        for z0, z1 in ((-HALF, -STREAM), (STREAM, HALF)):
            for x in np.arange(0, LENGTH, 8):
                site.slab(x, x + 8, z0, z1, 0, FLAGS)
            site.floor(0, LENGTH + 4, z0, z1)
    with site.detail(3):
        channel(site, 0, LENGTH, -STREAM, STREAM, 1.8, SEWAGE, STONE)
    for x in BRIDGES:
        site.put(plank_bridge, x, 0, 0, -STREAM, STREAM)


def inlet(site):
    """Where the stream comes from: a grating as high as the vault."""
    with site.at(.5, yaw=-90):
        for x in np.arange(-HALF + .5, HALF, .8):
            top = ARCH.spring + (ARCH.top - ARCH.spring) * np.sqrt(max(0, 1 - (x / HALF) ** 2))
            site.pipe([(x, -1.6, 0), (x, top, 0)], .09, IRON, 4)
        for y in (1.4, 4.2, 7):
            site.box((-HALF, HALF), (y - .12, y + .12), (-.08, .08), IRON, skip="xX")
    with site.at(0, 0, 0, yaw=-90):
        site.obstacle(2 * HALF, 2)
    with site.circuit("day"):
        for z in (-4, 4):                                       # the outfall behind it lies in the open
            site.lamp((1.6, 6, z), DAYLIGHT, 60)


def shaft(site):
    """Street gullies high above: the only daylight."""
    with site.at(SHAFT, ARCH.top - .14):
        gully(site, 1500)
    for x in DRAINS:
        with site.at(x, ARCH.top - .14):
            gully(site, 950, 1.6)


def pipes(site):
    main_pipe(site, [(0, 6.6, 6.9), (LENGTH, 6.6, 6.9)], .42)
    main_pipe(site, [(0, 7.4, 5.9), (LENGTH, 7.4, 5.9)], .22, (.5, .36, .26))
    for number, x, side in ((12, 13, -1), (13, 35, 1), (14, 46, -1)):       # outfalls that still run
        with site.at(x, 2.6, side * HALF, yaw=0 if side > 0 else 180):
            outfall(site)
            grime.on_wall(site, 0, -1.6, grime.streaks(site.rng), 2.4, 3.2, (.34, .32, .24))
            plate(site, f"outfall_{number}", .8, .6, 1.4, .4)


def outfall(site):
    """A cast mouth with a flap against the rats, which has rusted half open."""
    rust, bolts = CAST.tinted(.52, .42, .34), np.radians(np.arange(0, 360, 45) + 22)
    with site.detail(5), site.at(pitch=-90):
        site.lathe([(.8, -.2), (.8, .84), (1, .88), (1, 1.02), (.76, 1.04), (.7, .96)], rust, 22)
        site.lathe([(.7, .96), (.7, .1)], IRON.tinted(.8), 22, lid=IRON.tinted(.12))
        for x, z in np.stack([np.sin(bolts), np.cos(bolts)], 1) * .89:
            with site.at(x, 1.02, z):
                site.lathe([(.06, 0), (.055, .06), (.01, .07)], rust.tinted(.7), 6)
    with site.at(0, .84, -1.08, pitch=34), site.detail(5):
        site.pipe([(-.4, 0, 0), (.4, 0, 0)], .07, rust.tinted(.7), 6)
        for pitch in (-90, 90):
            with site.at(0, -.84, 0, pitch=pitch):
                site.lathe([(.82, 0), (.82, .05), (.74, .07)], rust.tinted(.85), 22, lid=rust.tinted(.75))
        site.box((-.07, .07), (-1.5, 0), (-.14, -.06), rust.tinted(.7), skip="Z")


def refuge(site):
    """Those who went down when the street was lost."""
    with site.at(NORTH_VAULTS[0], 0, HALF):
        for x, z, yaw in ((-1.3, 5, 88), (1.4, 7.4, 95)):
            with site.at(x, 0, z, yaw):
                site.box((-1.5, 1.5), (0, .35), (-.6, .6), CLOTH.tinted(.6, .58, .5), skip="y")
        site.lamp((0, 3.4, 6), TUNGSTEN, 40)
        site.put(carton, 1.3, 4)
        site.put(candles, -1.6, 2.4, 4)
        with site.at(2.2, 0, 4, yaw=90):
            pinned(site, "refuge", -2.4)
        with site.at(0, 0, 10.45):
            grime.on_wall(site, 0, 2.4, grime.writing("DAY 31"), 3.4, 1.4, grime.PALE_SPRAY)
            plate(site, "tallies", 2.4, 1, 0, .9)
    site.put(sandbags, 21.6, 5.4, 3, 3, yaw=90)
    site.put(fire_drum, 23.6, 7)
    site.put(pallet, 26, 7.7, lean=12)
    site.put(bin_bags, 35.4, 7.2, 3)
    site.put(body_bag, 14.6, -6.6, yaw=8)
    site.put(body_bag, 18.2, -6.9, yaw=-4)
    site.put(chemical_drum, 23, -7)
    site.put(chemical_drum, 24.4, -7.2)
    site.put(spill, 27.6, -6.8, yaw=30)
    site.put(tyre, 45, 4)
    with site.at(LENGTH - SOUTH_VAULTS[0], 0, -HALF - 9):
        eggs(site, 6)
    with site.at(NORTH_VAULTS[1], 0, HALF + 9):
        eggs(site, 5)
    with site.at(NORTH_VAULTS[1] - 2, HEAD_ROOM, HALF + .2):
        web(site, 2.2, 4 - HEAD_ROOM)
    with site.at(0, 0, HALF):
        sign(site, 25.6, 31, "trunk", y=3, height=.9)
        plate(site, "flood_staff", .62, 4, 13.2)
        plate(site, "way_up", 4.6, .62, 21.6, 3.3, 2)
        pinned(site, "trunk", 17)
        for x in (19.4, 33):
            site.put(candles, x, -.6, 4)
        posters(site, 42.9, 2)
        site.put(fuse_box, FUSE_BOX, 0)
        grime.on_wall(site, 36.6, 2.4, grime.writing("SHE HEARS\nYOU WALK"), 6, 2.4, grime.RED_SPRAY)
    with site.at(LENGTH, 0, -HALF, yaw=180):
        grime.on_wall(site, 28, 2.6, grime.writing("KEEP TO\nTHE LIGHT"), 6, 2.4, grime.PALE_SPRAY)
        plate(site, "gas", 2, 1.1, 10, 1.9)
        plate(site, "flood_staff", .62, 4, 24.4)
        plate(site, "section", 2.7, 1.5, 38.6, 1.8, -2)
        site.put(candles, 47, -.7, 5)
    for x, z, size in ((12, 5, 4), (31, 0, 3), (40, -5, 5), (52, 5, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 46, 5.4, grime.smear(site.rng), 12, 2, grime.BLOOD, yaw=4)


def fuse_box(site):
    """On a wall that faces -z. The last fitter has taken its door along."""
    paint, half, low, high, deep = CAST.tinted(.52, .60, .50), .75, 1.1, 3.4, .46
    with site.detail(14):
        site.box((-half, half), (low, high), (-deep, 0), paint, skip="Z", front=sprite("fuses", METAL_TAG))
        for x0, x1, y0, y1 in ((-half, half, high - .07, high), (-half, half, low, low + .07), (-half, .07 - half, low, high),
                               (half - .07, half, low, high)):
            site.box((x0, x1), (y0, y1), (-deep - .1, -deep), paint, skip="Z")
        for x in (-.45, -.15, .15, .45):
            site.pipe([(x, high, -.2), (x, high + .5 + abs(x), -.2), (x * .6, ARCH.spring + .6, .1)], .05, IRON.tinted(1.4), 6)
        site.pipe([(.3, low, -.2), (.3, 0, -.2)], .07, IRON.tinted(1.4), 6)
    with site.circuit("battery"):
        wall_lamp(site, 0, high + .5, NEON_RED, 26)


def build(site):
    for part in (shell, inlet, shaft, pipes, refuge):
        with site.random_stream(part.__name__):
            part(site)
