"""Open ground: places and ways with heights of their own, and the land that lies between them."""
from collections import defaultdict
from dataclasses import dataclass
from itertools import product
from typing import Callable

import numpy as np
from scipy.sparse import csr_matrix, identity
from scipy.sparse.linalg import spsolve
from scipy.spatial import HalfspaceIntersection

from .site import cut

HALVES = [0, 1, 2], [0, 2, 3]             # of a cell
# Of a triangle, as the weights of its corners: points all over it, and four parts.
LATTICE = np.array([(i, j, 4 - i - j) for i in range(5) for j in range(5 - i)]) / 4
QUARTERS = np.array([[(2, 0, 0), (1, 1, 0), (1, 0, 1)], [(1, 1, 0), (0, 2, 0), (0, 1, 1)], [(1, 0, 1), (0, 1, 1), (0, 0, 2)],
                     [(1, 1, 0), (0, 1, 1), (1, 0, 1)]]) / 2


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
    surfaces, in that order, the detail of its light, and how often it is quartered where kinds meet; or nothing if it stays open.
    Their textures run on over every slope without seams."""
    cells = list(_cells(xs, zs, height))
    looks = [dress(points) for points, _ in cells]
    uvs = _unfolded(np.array([points for points, _ in cells]))
    halves = [(np.hstack([points, normals, uv])[order], look)
              for (points, normals), uv, look in zip(cells, uvs, looks) if look for order in HALVES]
    parts = _quartered(np.array([half for half, _ in halves]), np.array([look[2] for _, look in halves]), kinds)
    for (_, look), own in zip(halves, parts):
        with site.detail(look[1]), site.sheet():
            _lay_kinds(site, own, kinds, look[0])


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


def _quartered(triangles, times, kinds):
    """The parts of each triangle, small only where kinds meet."""
    parts, owners = [[] for _ in triangles], np.arange(len(triangles))
    while len(triangles):
        x, _, z = np.moveaxis((LATTICE @ triangles)[..., :3], 2, 0)
        fields = np.stack([*kinds(x, z), np.ones_like(x)])
        kind = (fields > 0).argmax(0)
        is_cut = (kind != kind[:, :1]).any(1) & (times[owners] > 0)
        for owner, triangle in zip(owners[~is_cut], triangles[~is_cut]):
            parts[owner].append(triangle)
        times = times - 1
        triangles, owners = (QUARTERS @ triangles[is_cut][:, None]).reshape(-1, *triangles.shape[1:]), owners[is_cut].repeat(4)
    return parts


def _lay_kinds(site, triangles, kinds, surfaces):
    """They lie in one plane. Their corners are rows of a point, a normal and uv."""
    corners, polygons = np.array(triangles), defaultdict(list)
    for rest in np.concatenate([corners, np.stack(kinds(corners[..., 0], corners[..., 2]), 2)], 2):
        for number, surface in enumerate(surfaces):
            own, rest = cut(rest, rest[:, 8 + number]) if surface is not surfaces[-1] else (rest, rest[:0])
            if len(own):
                polygons[surface].append(own[:, :8])
            if not len(rest):
                break
    for surface, parts in polygons.items():
        for part in _joined(parts):
            site.face(part[:, :3], surface, part[:, 6:], part[:, 3:6])


def _joined(polygons):
    """Neighbours become one where that is convex."""
    done = []
    while polygons:
        polygon = polygons.pop()
        unions = ((number, _union(polygon, other)) for number, other in enumerate(polygons))
        number, union = next((found for found in unions if found[1] is not None), (None, None))
        if union is None:
            done.append(polygon)
        else:
            del polygons[number]
            polygons.append(union)
    return done


def _union(one, other):
    """Of two convex polygons that share a side, if it is convex."""
    spots, others = ([tuple(spot) for spot in polygon[:, (0, 2)].round(3)] for polygon in (one, other))
    for end, spot in enumerate(spots):
        if spot in others and spots[end - 1] == others[(others.index(spot) + 1) % len(others)]:
            ring = np.concatenate([np.roll(one, -end, 0), np.roll(other, -others.index(spots[end - 1]), 0)[1:-1]])
            sides = np.diff(ring[:, (0, 2)], axis=0, append=ring[:1, (0, 2)])
            (x0, z0), (x1, z1) = np.roll(sides, 1, 0).T, sides.T
            turns = (x0 * z1 - z0 * x1) / np.maximum(np.hypot(x0, z0) * np.hypot(x1, z1), 1e-9)
            return ring[np.abs(turns) > 1e-4] if turns.min() > -1e-4 or turns.max() < 1e-4 else None
    return None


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
    """Higher to windward, and drawn out in tongues. It follows the ground down a slope, but does not climb one."""
    count = 12 if size > 1.5 else 7
    turns = np.arange(count) * 2 * np.pi / count
    swell = sum(np.sin(turns * waves + site.rng.uniform(0, 6)) * share for waves, share in ((1, .5), (2, .3), (4, .25), (7, .25)))
    high, reach = height * (.27 + swell * .12), 1.55 + swell * .25
    steps = ((reach, 0, .15), (1 + (reach - 1) * .4, .4, 0), (.7, 1, 0))[::1 if size > 1.5 else 2]
    rings = np.array([np.stack([np.sin(turns) * size * out, high * share - sunk, np.cos(turns) * size * out], 1)
                      for out, share, sunk in steps])
    x, _, z = np.moveaxis(site.placed(rings), 2, 0)
    rings[..., 1] += np.minimum(site.ground.height(x, z) - site.placed((0, 0, 0))[1], height * .1)
    site.skin(rings, look)


def scatter(site, thing, count, xs, zs, fits, *details):
    """Wherever fits(x, z) allows it."""
    for x, z in site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]), (count, 2)):
        if fits(x, z):
            site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
