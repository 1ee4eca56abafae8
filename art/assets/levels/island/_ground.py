"""The lie of the land: places and paths on two heights, the rocks between them, and the sea all round."""
from itertools import pairwise, product

import numpy as np

from kit.level import relief
from kit.level.relief import Place, level
from kit.level.tiles import step
from kit.level.walk import Ground
from kit.map.terrain import bumps
from kit.street.ship import ship

from assets.levels.island._tiles import ROCK, SAND, SEA, SOIL, TURF, WORN

CELL = 4
WEST, EAST, SOUTH, NORTH = -64, 212, -56, 116
OCEAN, SURF = (-340, 480, -360, 400), (-40, 124, -46, -14)
TERRACE, HEADLAND = 7, 14               # the heights of the village and of the lighthouse
SLIPWAY = .065                          # how fast the beach falls


def shore(x, z):
    return .1 + (z + 16) * SLIPWAY + x * 0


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
    rocks = step(.5, 9, off) * (1 + bumps(x, z, 21, 4) * .5)
    land = sum(share * (place.height(x, z) + place.rise * rocks) for share, place in zip(shares, PLACES))
    land = land + (bumps(x, z, 11, 5) * 1.3 + np.abs(bumps(x, z, 17, 6)) * 1.6) * step(2, 7, off) * step(-8, 6, z)
    land = land + (-7 - land) * step(0, 11, off - 13 - bumps(x, z, 38, 2) * 5)
    is_bay = np.maximum(step(-31, -23, x) * step(45, 38, x), step(53, 60, x) * step(118, 109, x))
    open_shore = step(-11, -18, z) * is_bay
    return land + (np.maximum(shore(x, z), -4) - land) * open_shore + bumps(x, z, 19, 7) * .12 * step(-14, -7, z)


GROUND = Ground(height, tuple(relief.creases(PLACES, CELL)))


def steepness(x, z):
    across, along = height(x + CELL, z) - height(x - CELL, z), height(x, z + CELL) - height(x, z - CELL)
    return 1 - 1 / np.sqrt(1 + (across ** 2 + along ** 2) / (2 * CELL) ** 2)


TRAILS = (                              # from each point to the next, with half their width
    (2.6, (8, 12), (8.4, 30), (8, 45), (16, 49.6), (24, 49.2), (31, 46.9), (40, 46.8), (48, 47.6),
     (58, 46.6), (64, 49.4), (72, 50.4), (80, 54)),
    (2.8, (103, 12), (102.6, 28), (103.4, 42), (100, 52)), (9.5, (86, 60), (98, 61)),
    (3, (98, 61), (110, 61.6), (124, 61), (140, 61.8)), (4.6, (140, 61.8), (150, 62), (154, 70)),
    (3.4, (150, 62), (160, 53), (174, 55)))


def trodden(x, z):
    """How far inside of a trail a place lies, where feet have worn the grass away."""
    inside = np.full(np.shape(x), -50.)
    for half, *points in TRAILS:
        for start, end in pairwise(np.array(points, float)):
            way = end - start
            share = np.clip(((x - start[0]) * way[0] + (z - start[1]) * way[1]) / (way @ way), 0, 1)
            inside = np.maximum(inside, half - np.hypot(x - start[0] - way[0] * share, z - start[1] - way[1] * share))
    return inside


def kinds(x, z):
    """How far inside of rock, of sand, of bare soil and of worn ground a place lies, in units; what is outside of all is grass.

    Worn ground has something of all others, and lies between them."""
    steep = steepness(x, z)
    frayed = bumps(x, z, 6.5, 32) * 1.3
    ragged = bumps(x, z, 2.4, 37) * 1.6 * step(.03, .12, steep)     # on a slope seams would be straight
    rock = (steep - .13) * 22 + bumps(x, z, 14, 31) * 1.8 + frayed * .6 + ragged
    beach = np.minimum((3.2 - height(x, z)) * 4, 21 - z) + bumps(x, z, 15, 33) * 3.4 + frayed * 1.6 + ragged
    path = trodden(x, z) + bumps(x, z, 9, 34) * 1.2 + frayed * .8
    return rock, beach, path - 2.6, np.maximum(beach + 2.6, path)


def _dress(corners):
    if corners[:, 1].max() <= -.5:
        return None
    off = relief.shares(PLACES, *corners[:, ::2].T)[1].min()
    return (ROCK, SAND, SOIL, WORN, TURF), *((7, 2 if corners[:, 2].min() < 26 else 1) if off < 2 else (2.6, 1 if off < 12 else 0))


def land(site):
    relief.meeting(site, np.arange(WEST, EAST + 1, CELL), np.arange(SOUTH, NORTH + 1, CELL), height, kinds, _dress)
    for place in PLACES:
        site.floor(*place.xs, *place.zs)


def sea(site):
    """Its light is kept finely where it breaks."""
    west, east, south, north = OCEAN
    surf_west, surf_east, surf_south, surf_north = SURF
    xs = np.concatenate([np.linspace(west, surf_west, 5), [(surf_west + surf_east) / 2], np.linspace(surf_east, east, 5)])
    zs = np.concatenate([np.linspace(south, surf_south, 5), [(surf_south + surf_north) / 2], np.linspace(surf_north, north, 5)])
    cells = [(x, z, surf_west <= xs[x] < surf_east and surf_south <= zs[z] < surf_north)
             for x, z in product(range(len(xs) - 1), range(len(zs) - 1))]
    for breaks, detail in ((False, .5), (True, 4)):
        with site.detail(detail, solid=False), site.sheet():
            for x, z, is_surf in cells:
                if is_surf == breaks:
                    site.slab(xs[x], xs[x + 1], zs[z], zs[z + 1], 0, SEA)


def burning_ship(site):
    """Far out; it never got away."""
    with site.at(262, -2, -128, yaw=-158, roll=5), site.detail(1, solid=False):
        ship(site, "white")


def build(site):
    for part in (land, sea, burning_ship):
        with site.random_stream(part.__name__):
            part(site)
