"""The lie of the land: places and paths on two heights, the rocks between them, and the sea all round."""
from itertools import product

import numpy as np

from kit.level import grime, relief
from kit.level.relief import Place, level
from kit.level.surfaces import EARTH
from kit.level.tiles import step
from kit.level.walk import Ground
from kit.map.terrain import bumps
from kit.street.ship import ship

from assets.levels.island._tiles import ROCK, SAND, SEA

CELL = 4
WEST, EAST, SOUTH, NORTH = -64, 212, -56, 116
OCEAN = (-340, 480, -360, 400)
GRASS = EARTH.tinted(.86, 1, .52)
MOSS = np.array((.38, .28, .64))        # what it takes from the colour of a rock
TERRACE, HEADLAND = 7, 14               # the heights of the village and of the lighthouse


def shore(x, z):
    return .1 + (z + 16) * .065 + x * 0


def climb_inland(x, z):
    return np.interp(z, (14, 42), (shore(0, 14), TERRACE)) + x * 0


def climb_to_light(x, z):
    return np.interp(x, (114, 135), (TERRACE, HEADLAND)) + z * 0


BEACH, BAY = Place((-28, 42), (-15, 14), shore, 9), Place((56, 112), (-15, 14), shore, 10)
PASS = Place((38, 60), (0, 9), shore, 11)
STEEP_PATH, RAVINE = Place((4, 12), (10, 46), climb_inland, 5), Place((99, 107), (10, 46), climb_inland, 7)
GROVE, VILLAGE = Place((0, 72), (42, 57), level(TERRACE), 6), Place((68, 114), (42, 80), level(TERRACE), 5)
RISE = Place((110, 139), (57, 66), climb_to_light, 3)
CLIFF = Place((135, 182), (42, 84), level(HEADLAND), -.8)
PLACES = BEACH, BAY, PASS, STEEP_PATH, RAVINE, GROVE, VILLAGE, RISE, CLIFF


def height(x, z):
    """The sea stands at 0."""
    shares, off = relief.shares(PLACES, x, z)
    land = sum(share * (place.height(x, z) + place.rise * step(.5, 9, off) * (1 + bumps(x, z, 21, 4) * .5))
               for share, place in zip(shares, PLACES))
    land = land + (-7 - land) * step(0, 11, off - 13 - bumps(x, z, 38, 2) * 5)
    is_bay = np.maximum(step(-31, -23, x) * step(45, 38, x), step(53, 60, x) * step(118, 109, x))
    open_shore = step(-11, -18, z) * is_bay
    return land + (np.maximum(shore(x, z), -4) - land) * open_shore + bumps(x, z, 19, 7) * .12 * step(-14, -7, z)


GROUND = Ground(height, tuple(relief.creases(PLACES, CELL)))


def _dress(corners, steepness):
    if corners[:, 1].max() <= -.5:
        return None
    x, y, z = corners.mean(0)
    moss = step(.36, .2, steepness) * step(6, 18, z)
    look = ROCK.tinted(*1 - moss * MOSS) if steepness > .13 else SAND if y < 3.4 and z < 22 else GRASS
    is_near = relief.shares(PLACES, *corners[:, ::2].T)[1].min() < 2
    return look, 7 if is_near else 2.6


def land(site):
    relief.surface(site, np.arange(WEST, EAST + 1, CELL), np.arange(SOUTH, NORTH + 1, CELL), height, _dress)
    for place in PLACES:
        site.floor(*place.xs, *place.zs)


def sea(site):
    west, east, south, north = OCEAN
    xs, zs = np.linspace(west, east, 29), np.linspace(south, north, 27)
    with site.detail(.6, solid=False), site.sheet():
        for x, z in product(range(len(xs) - 1), range(len(zs) - 1)):
            site.slab(xs[x], xs[x + 1], zs[z], zs[z + 1], 0, SEA)
    x, z = np.meshgrid(np.linspace(west, east, 500), np.linspace(north, south, 460))
    depth, middle, size = -height(x, z), ((west + east) / 2, (south + north) / 2), (east - west, north - south)
    far = np.hypot((x - 80) / 1.4, z - 20)
    reefs = step(.2, .9, bumps(x, z, 47, 12)) * step(.8, 2, depth)
    for mask, colour in ((step(.4, 4.5, depth) * .55 + step(90, 250, far) * .45, (.16, .36, .58)), (reefs, (.55, .62, .66)),
                         (step(.7, .0, np.abs(depth)), (1.5, 1.16, 1.1))):
        grime.on_ground(site, *middle, mask, *size, colour)


def burning_ship(site):
    """Far out; it never got away."""
    with site.at(262, -2, -128, yaw=-158, roll=5), site.detail(1, solid=False):
        ship(site, "white")


def trails(site):
    """Feet have worn the grass down to the sand."""
    worn = 2.5, 1.95, 1.35
    for x, z, length, width, yaw in ((8, 46, 18, 9, 90), (22, 50, 30, 8, 4), (46, 49, 32, 8, -4), (70, 51, 22, 9, 6),
                                     (91, 60, 34, 30, 0), (103, 42, 20, 9, 90), (116, 61, 24, 8, 0), (142, 62, 24, 9, 0),
                                     (158, 62, 26, 16, 0)):
        with site.at(x, float(height(x, z)) + .1, z, yaw, pitch=90):
            site.decal(grime.cloud(site.rng), length * 1.3, width * 1.4, worn, depth=1.5)


def stains(site):
    for x, z, size in ((0, -2, 4), (22, 6, 5), (50, 4, 4), (70, -9, 5), (92, -2, 4), (103, 8, 4), (30, 49, 4), (84, 60, 5),
                       (100, 66, 5), (150, 60, 5), (166, 70, 4)):
        with site.at(x, float(height(x, z)) + .1, z, pitch=90):
            site.decal(grime.splash(site.rng), size, size, grime.BLOOD, depth=.8)
    with site.at(10, float(height(10, -6)) + .1, -6, yaw=2, pitch=90):
        site.decal(grime.writing("SOS"), 17, 7, (.34, .32, .30), depth=1.2)


def build(site):
    for part in (land, sea, burning_ship, trails, stains):
        with site.random_stream(part.__name__):
            part(site)
