"""Fills the ground of a map with streets and houses, round the places that must stay free."""
from dataclasses import dataclass
from itertools import pairwise

import numpy as np

from ..level.rays import Tracer, triangles_of
from .houses import house, pavement, ruin, tree
from .view import WIDTH

ABOVE = 200                             # where rays start that look for bare ground


def furnish(site, spot, things, yaw=0.0):
    """Puts things under points of the map, each given as x, y, thing and its details. spot(x, y) is the place on the ground."""
    for x, y, thing, *details in things:
        site.put(thing, *spot(x, y), *details, yaw=yaw)


def clear(site, xs, zs, above=.5):
    """Takes away what stands there: a level that is drawn from above leaves room for what it never shows."""
    def stays(place):
        return not (xs[0] < place[0] < xs[1] and zs[0] < place[2] < zs[1] and place[1] > above)
    site.charts = [chart for chart in site.charts if stays(chart.faces[0].points.mean(0))]
    site.lamps = [lamp for lamp in site.lamps if stays(lamp.position)]
    site.decals = [decal for decal in site.decals if stays(decal.frame[:3, 3])]


@dataclass(frozen=True)
class Room:
    """Circles and lines, each with its radius, where no house may stand."""
    circles: tuple = ()                 # ((x, z), radius)
    lines: tuple = ()                   # (path of x, z, half its width)

    def is_free(self, x, z, margin=0.0):
        place = np.array((x, z))
        return (all(np.linalg.norm(place - middle) > radius + margin for middle, radius in self.circles)
                and all(_distance(place, np.asarray(path, float)) > half + margin for path, half in self.lines))


def _distance(place, path):
    starts, ways = path[:-1], np.diff(path, axis=0)
    along = np.clip(((place - starts) * ways).sum(1) / (ways ** 2).sum(1), 0, 1)
    return np.linalg.norm(starts + ways * along[:, None] - place, axis=1).min()


def scatter(site, thing, count, xs, zs, gap=1.0):
    """Puts things at random on bare earth."""
    polygons = [face.points for face in site.faces]
    tracer = Tracer(np.concatenate(polygons), triangles_of(polygons))
    is_earth = np.repeat([face.surface.texture == "earth" for face in site.faces], [len(polygon) - 2 for polygon in polygons])
    spots = site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]), (count, 2))
    is_free = np.ones(count, bool)
    for off in ((0, 0), (gap, 0), (-gap, 0), (0, gap), (0, -gap)):
        triangle, _, distance = tracer.first_hits(np.insert(spots + off, 1, ABOVE, 1), np.tile((0., -1, 0), (count, 1)))
        is_free &= (triangle >= 0) & is_earth[triangle] & (np.abs(distance - ABOVE) < .4)
    for x, z in spots[is_free]:
        site.put(thing, x, z, yaw=site.rng.uniform(0, 360))


def block(site, room, width, depth, storeys=(2, 3, 4), lit=.08, ruined=.07):
    """Two rows of houses back to back round the frame's origin, with yards between them."""
    def is_free(margin):
        x, _, z = site.placed((0, 0, 0))
        return room.is_free(x, z, margin)

    if is_free(min(width, depth) / 2):
        pavement(site, width, depth)
    deep = depth * .34
    for z, yaw in ((deep / 2 - depth / 2 + 1, 0), (depth / 2 - deep / 2 - 1, 180)):
        for low, high in pairwise(_lots(site, width - 2)):
            with site.at((low + high) / 2, .3, z, yaw=yaw):
                if not is_free(8):
                    continue
                if site.chance(ruined):
                    ruin(site, high - low, deep, 2)
                else:
                    deeper = deep * site.rng.uniform(.86, 1)
                    house(site, high - low, deeper, site.pick(storeys), lit=lit, sides="zXZ" if yaw else "zX")
    for x in site.rng.uniform(2 - width / 2, width / 2 - 2, int(width / 11)):
        with site.at(x, .3, site.rng.normal() * depth * .05):
            if is_free(3):
                tree(site, site.rng.uniform(6, 9))


def _lots(site, length):
    """The edges of houses of different widths, round the middle."""
    edges = [-length / 2]
    while length / 2 - edges[-1] > 20:
        edges.append(edges[-1] + site.rng.uniform(8, 13.5))
    rest = length / 2 - edges[-1]
    return [*edges, *([edges[-1] + rest / 2] if rest > 14 else []), length / 2]


def blocks(site, room, xs, zs):
    """One block between each pair of neighbouring streets, given as (middle, half width)."""
    for (x0, left), (x1, right) in pairwise(xs):
        for (z0, low), (z1, high) in pairwise(zs):
            west, east, south, north = x0 + left, x1 - right, z0 + low, z1 - high
            with site.at((west + east) / 2, 0, (south + north) / 2), site.random_stream("block", round(west), round(south)):
                block(site, room, east - west, north - south)


def seen_height(view, points, x, z, half_width, height, lowest=8.0, margin=34.0):
    """How high something may be there without hiding any of these points of the map; 0 if it must not stand there at all."""
    units = WIDTH / view.width * half_width + margin
    while height > lowest:
        (base_x, base), (_, top) = view.point((x, 0, z)), view.point((x, height, z))
        if not any(abs(px - base_x) < units and base - margin < py < top + margin for px, py in points):
            return height
        height *= .8
    return 0
