"""Open ground: places and ways with heights of their own, and the land that lies between them."""
from dataclasses import dataclass
from itertools import product
from typing import Callable

import numpy as np


@dataclass(frozen=True)
class Place:
    """People walk here."""
    xs: tuple
    zs: tuple
    height: Callable                    # height(x, z)
    rise: float = 0.0                   # how far the rocks round it, or those over it, stand above it

    def distance(self, x, z):
        return np.hypot(*(np.maximum(np.maximum(low - at, at - high), 0) for at, (low, high) in ((x, self.xs), (z, self.zs))))


def level(y):
    return lambda x, z: y + x * 0 + z * 0


def along_x(*points):
    """Through (x, y), and level beyond the first and the last."""
    return lambda x, z: np.interp(x, *zip(*points)) + z * 0


def along_z(*points):
    return lambda x, z: np.interp(z, *zip(*points)) + x * 0


def shares(places, x, z):
    """How much each place tells at a point, and how far that lies outside of all of them."""
    distances = np.array([place.distance(x, z) for place in places])
    weights = (distances + .2) ** -4.
    return weights / weights.sum(0), distances.min(0)


def creases(places, cell):
    """Lines along which the walk mesh bends as the ground does."""
    for place in places:
        (x0, x1), (z0, z1) = place.xs, place.zs
        yield from (((x, z0), (x, z1)) for x in range(-(-x0 // cell) * cell, x1 + 1, cell * 2))
        yield from (((x0, z), (x1, z)) for z in range(-(-z0 // cell) * cell, z1 + 1, cell * 2))


def surface(site, xs, zs, height, dress, crisp=2.0, roof=False):
    """Ground over a grid, or the underside of a roof.

    dress(corners, steepness) gives each cell its surface and the detail of its light, or nothing if it stays open. What is
    steeper than `crisp` has edges."""
    x, z = np.meshgrid(xs, zs)
    y = height(x, z)
    down, right = np.gradient(y, zs, xs)
    normals = np.stack([-right, np.ones_like(y), -down], 2)
    normals /= np.linalg.norm(normals, axis=2, keepdims=True)
    points = np.stack([x, y, z], 2)
    for row, column in product(range(len(zs) - 1), range(len(xs) - 1)):
        corners = (row, row + 1, row + 1, row), (column, column, column + 1, column + 1)
        steepness = 1 - normals[corners].mean(0)[1]
        look = dress(points[corners], steepness)
        if look:
            order = slice(None, None, -1 if roof else 1)
            with site.detail(look[1]):
                _lay(site, points[corners][order], normals[corners][order] * (-1 if roof else 1), look[0], steepness > crisp)


def _lay(site, points, normals, look, is_crisp):
    """Bent cells are cut in two, or it could not be told from where they are seen."""
    is_bent = abs((points[::2].mean(0) - points[1::2].mean(0))[1]) > .12
    for corners in ([0, 1, 2], [0, 2, 3]) if is_bent else ([0, 1, 2, 3],):
        site.face(points[corners], look, normals=None if is_crisp else normals[corners])


def rock(site, look, size, height, blocks=True):
    """Rounded; it goes down below the ground."""
    turns, sides = np.arange(8) * np.pi / 4, site.rng.uniform(.78, 1.12, 8) * site.rng.uniform(.96, 1.04, (5, 8))
    rings = [np.stack([np.sin(turns) * wide * size * own, np.full(8, y * size * height), np.cos(turns) * wide * size * own], 1)
             for (wide, y), own in zip(((1.05, -.5), (1, .1), (.86, .5), (.5, .84), (.06, .94)), sides)]
    with site.detail(4):
        site.skin(rings, look.tinted(site.rng.uniform(.8, 1)))
    if blocks:
        site.obstacle(size * 1.7, size * 1.7, 3)


def scatter(site, thing, count, xs, zs, fits, *details):
    """Wherever fits(x, z) allows it."""
    for x, z in site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]), (count, 2)):
        if fits(x, z):
            site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
