"""Open ground: places and ways with heights of their own, and the land that lies between them."""
from dataclasses import dataclass
from itertools import product
from typing import Callable

import numpy as np
from scipy.sparse import csr_matrix, identity
from scipy.sparse.linalg import spsolve
from scipy.spatial import HalfspaceIntersection

from .site import cut

HALVES = [0, 1, 2], [0, 2, 3]             # of a cell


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
    for points, normals in _cells(xs, zs, height):
        steepness = 1 - normals.mean(0)[1]
        look = dress(points, steepness)
        if look:
            order = slice(None, None, -1 if roof else 1)
            with site.detail(look[1]):
                _lay(site, points[order], normals[order] * (-1 if roof else 1), look[0], steepness > crisp)


def _cells(xs, zs, height):
    """The corners and the normals of each."""
    x, z = np.meshgrid(xs, zs)
    y = height(x, z)
    down, right = np.gradient(y, zs, xs)
    points, normals = np.stack([x, y, z], 2), np.stack([-right, np.ones_like(y), -down], 2)
    normals /= np.linalg.norm(normals, axis=2, keepdims=True)
    for row, column in product(range(len(zs) - 1), range(len(xs) - 1)):
        corners = (row, row + 1, row + 1, row), (column, column, column + 1, column + 1)
        yield points[corners], normals[corners]


def _lay(site, points, normals, look, is_crisp):
    """Bent cells are cut in two, or it could not be told from where they are seen."""
    is_bent = abs((points[::2].mean(0) - points[1::2].mean(0))[1]) > .12
    for corners in HALVES if is_bent else ([0, 1, 2, 3],):
        site.face(points[corners], look, normals=None if is_crisp else normals[corners])


def meeting(site, xs, zs, height, kinds, dress):
    """Ground over a grid whose kinds meet along winding lines, not along its cells.

    kinds(x, z) has a field for each kind but the last, which lies where none is above 0. dress(corners) gives a cell its
    surfaces, in that order, the detail of its light, and how finely it is cut where kinds meet; or nothing if it stays open.
    Their textures run on over every slope without seams."""
    cells = list(_cells(xs, zs, height))
    for (points, normals), uvs in zip(cells, _unfolded(np.array([points for points, _ in cells]))):
        look = dress(points)
        for order in HALVES if look else ():
            with site.detail(look[1]), site.sheet():
                _lay_kinds(site, np.hstack([points, normals, uvs])[order], kinds, look[0], look[2])


def _unfolded(cells):
    """Texture coordinates for the corners of cells, which stretch as little as a cloth laid over the land."""
    corners, places = np.unique(cells.reshape(-1, 3).round(6), axis=0, return_inverse=True)
    triangles = places.reshape(-1, 4)[:, HALVES].reshape(-1, 3)
    starts, ends = triangles.ravel(), np.roll(triangles, -1, 1).ravel()
    normals = np.cross(*(corners[triangles[:, end]] - corners[triangles[:, 0]] for end in (1, 2)))
    normals /= np.linalg.norm(normals, axis=1, keepdims=True)
    up, edges = np.array((0, 1, 0)), corners[ends] - corners[starts]
    # The axes of the plan, tipped over with each triangle.
    axes = [axis - (normals @ axis / (1 + normals @ up))[:, None] * (normals + up) for axis in np.eye(3)[[0, 2]]]
    lengths = np.stack([(edges * np.repeat(axis, 3, 0)).sum(1) for axis in axes], 1)
    rows = np.arange(len(edges))
    spans = csr_matrix((np.repeat((1., -1.), len(rows)), (np.tile(rows, 2), np.concatenate([ends, starts]))))
    return spsolve((spans.T @ spans + identity(len(corners)) * 1e-6).tocsc(), spans.T @ lengths)[places].reshape(-1, 4, 2)


def _lay_kinds(site, triangle, kinds, surfaces, finer):
    """Cuts a triangle only if kinds meet in it. Its corners are rows of a point, a normal, uv and later the fields."""
    pieces = _divided(finer) @ triangle
    fields = np.stack(kinds(pieces[..., 0], pieces[..., 2]), 2)
    is_inside = (fields > 0).reshape(-1, fields.shape[2])
    if (is_inside.all(0) | ~is_inside.any(0)).all():
        pieces, fields = triangle[None], fields[:1]
    for rest in np.concatenate([pieces, fields], 2):
        for number, surface in enumerate(surfaces):
            own, rest = cut(rest, rest[:, 8 + number]) if surface is not surfaces[-1] else (rest, rest[:0])
            if len(own):
                site.face(own[:, :3], surface, own[:, 6:8], own[:, 3:6])
            if not len(rest):
                break


def _divided(count):
    """count * count parts of a triangle, as the weights of its corners."""
    def part(*spots):
        return [((count - i) / count, (i - j) / count, j / count) for i, j in spots]
    return np.array([part((i, j), (i + 1, j), (i + 1, j + 1)) for i in range(count) for j in range(i + 1)]
                    + [part((i, j), (i + 1, j + 1), (i, j + 1)) for i in range(count) for j in range(i)])


def rock(site, look, size, height, blocks=True, drift=None):
    """Split along flat planes, with a lump that has come off; it goes down below the ground. `drift` is what the wind has heaped
    against it."""
    look = look.tinted(site.rng.uniform(.8, 1))
    with site.detail(4):
        _boulder(site, look, size, height)
        if size > 1:
            turn = site.rng.uniform(0, 360)
            with site.at(yaw=turn), site.at(z=size * 1.05, yaw=turn):
                _boulder(site, look, size * .36, height * .45)
        if drift:
            _drift(site, drift, size, height)
    if blocks:
        site.obstacle(size * 1.7, size * 1.7, 3)


def _boulder(site, look, size, height):
    """What planes leave of a block: a ring of steep ones, two that have broken off the top, and one below."""
    turns = np.arange(7) * 2 * np.pi / 7 + site.rng.normal(0, .16, 7)
    leans, ways = site.rng.uniform(.05, .65, 7), site.rng.uniform(0, 2 * np.pi, 3)
    sides = np.stack([np.sin(turns), leans, np.cos(turns)], 1)
    tops = np.stack([np.sin(ways) * (.12, .5, .9), np.ones(3), np.cos(ways) * (.12, .5, .9)], 1)
    normals = np.concatenate([sides, tops, [(0, -1, 0)]])
    reaches = np.concatenate([site.rng.uniform(.82, 1.08, 7) + leans * .25, site.rng.uniform((.8, .9, 1), (1, 1.1, 1.2)), [.5]])
    corners = HalfspaceIntersection(np.column_stack([normals, -reaches]), np.zeros(3)).intersections
    for normal, reach in zip(normals[:-1], reaches):
        own = np.unique(corners[np.abs(corners @ normal - reach) < 1e-6].round(6), axis=0)
        if len(own) > 2:
            aside = np.cross(normal, (.31, .87, .38))
            around = (own - own.mean(0)) @ np.stack([aside, np.cross(normal, aside) / np.linalg.norm(normal)], 1)
            site.face(own[np.argsort(np.arctan2(*around.T[::-1]))] * (size, height, size), look)


def _drift(site, look, size, height):
    """Higher to windward. It follows the ground down a slope, but does not climb one."""
    turns = np.arange(12) * np.pi / 6
    steep = 1.2 + np.sin(turns + site.rng.uniform(0, 6)) * .5 + site.rng.normal(0, .08, 12)
    rings = np.array([np.stack([np.sin(turns) * size * reach, y + turns * 0, np.cos(turns) * size * reach], 1)
                      for reach, y in ((1.15 + steep * .35, -.25), (1.08, height * .09 * steep), (.8, height * .2 * steep))])
    x, _, z = np.moveaxis(site.placed(rings), 2, 0)
    rings[..., 1] += np.minimum(site.ground.height(x, z) - site.placed((0, 0, 0))[1], height * .2)
    site.skin(rings, look)


def scatter(site, thing, count, xs, zs, fits, *details):
    """Wherever fits(x, z) allows it."""
    for x, z in site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]), (count, 2)):
        if fits(x, z):
            site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
