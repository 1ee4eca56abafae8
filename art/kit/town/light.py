"""Bakes the light of a site: lamps and sun with sharp shadows, sky and bounces on a coarser grid.

What each point sees is traced once and serves for every hour of the day.
"""
from concurrent.futures import ThreadPoolExecutor
from dataclasses import dataclass

import numpy as np
from scipy.ndimage import distance_transform_edt, gaussian_filter

from ..tiles import step
from . import walk
from .gltf import triangles_of
from .rays import Tracer
from .site import unit
from .texels import Grid

THREADS, BATCH = 3, 5000
COARSE = .3
BOUNCES = 3
FAINTEST = .06
SKY_ROUND, SKY_UP = 16, 6
LAMP_SPOTS = np.array([(.16, 0, .1), (-.16, .04, .1), (0, -.04, -.18)], "f4")
CHEST_HEIGHT = 2.4
BODY_SIDES = np.array([(1, 0, 0), (-1, 0, 0), (0, 0, 1), (0, 0, -1), (0, 1, 0)], "f4")


@dataclass
class Hour:
    """The light of one time of day."""
    name: str
    folder: str                         # of its scene, under content/
    towards_sun: tuple
    sun: tuple
    zenith: tuple
    horizon: tuple
    afterglow: tuple                    # added to the sky round the sun
    is_dusk: bool

    def power(self, lamp):
        return lamp.power * (lamp.at_dusk if self.is_dusk else 1)

    def sky(self):
        """The light from each patch of the sky."""
        up, around = np.mgrid[0:SKY_UP, 0:SKY_ROUND].reshape(2, -1) + .5
        y, angle = up / SKY_UP, around / SKY_ROUND * 2 * np.pi - np.pi
        ways = np.stack([np.sin(angle) * np.sqrt(1 - y * y), y, np.cos(angle) * np.sqrt(1 - y * y)], 1)
        near_sun = np.maximum(ways @ unit(np.array(self.towards_sun)), 0) ** 5
        return (np.outer(1 - y, self.horizon) + np.outer(y, self.zenith) + np.outer(near_sun, self.afterglow)).astype("f4")


def _sky_patch(ways):
    up = np.clip(ways[:, 1] * SKY_UP, 0, SKY_UP - 1).astype(int)
    return up * SKY_ROUND + ((np.arctan2(ways[:, 0], ways[:, 2]) / (2 * np.pi) + .5) * SKY_ROUND).astype(int) % SKY_ROUND


def _hemispheres(normals, count, rng):
    """`count` directions round each normal, denser where more light comes in, each bundle twisted by chance."""
    radius = np.sqrt((np.arange(count) + rng.random((len(normals), 1))) / count).astype("f4")
    angle = (np.arange(count) * 2.399963 + rng.random((len(normals), 1)) * 2 * np.pi).astype("f4")
    local = np.stack([radius * np.cos(angle), radius * np.sin(angle), np.sqrt(1 - radius * radius)], 2)
    aside = np.cross(normals, np.array((.31, .87, .38), "f4"))
    aside /= np.maximum(np.linalg.norm(aside, axis=1, keepdims=True), 1e-6)
    return (local @ np.stack([aside, np.cross(normals, aside), normals], 1)).reshape(-1, 3)


def _in_batches(work, count):
    with ThreadPoolExecutor(THREADS) as pool:
        return np.concatenate(list(pool.map(work, (slice(start, start + BATCH) for start in range(0, count, BATCH)))))


class Baker:
    def __init__(self, site, layout, albedo, hours, rays):
        """albedo(surface) is the share of the light that a surface throws back."""
        self.site, self.hours, self.rays = site, hours, rays
        self.fine, self.coarse = Grid(layout, layout.scale), Grid(layout, layout.scale * COARSE)
        self._index_triangles()
        surfaces = [chart.faces[0].surface for chart in site.charts]
        self.albedo = np.array([albedo(surface) for surface in surfaces], "f4")[self.coarse.chart]
        self.glow = np.array([surface.glow or (0, 0, 0) for surface in surfaces], "f4")
        self.darkness = len(self.coarse.points) + SKY_UP * SKY_ROUND
        self.seen = self._look_around(self.coarse.points, self.coarse.normals)
        direct = self._direct(self.coarse.points, self.coarse.normals)
        self.soft, self.brightness = zip(*(self._bounce(hour, direct[:, number]) for number, hour in enumerate(hours)))

    def fine_light(self):
        """For each hour the light on every point of the fine grid."""
        sharp = self._direct(self.fine.points, self.fine.normals)
        return [self.coarse.resampled(soft, self.fine) + self.fine.blurred(sharp[:, hour]) for hour, soft in enumerate(self.soft)]

    def probes(self, xs, zs):
        """For each hour a map of the light on an upright body. Where nobody can stand, the nearest place counts."""
        places = np.stack(np.meshgrid(xs, zs), 2)
        free = walk.is_walkable(self.site, places.reshape(-1, 2)).reshape(places.shape[:2])
        points = np.insert(places[free], 1, CHEST_HEIGHT, 1).astype("f4")
        light = np.zeros(free.shape + (len(self.hours), 3))
        for side in BODY_SIDES:
            normals = np.tile(side, (len(points), 1))
            seen = self._look_around(points, normals)
            soft = np.stack([self._gather(seen, brightness) for brightness in self.brightness], 1)
            light[free] += (self._direct(points, normals) + soft) / len(BODY_SIDES)
        filled = light[tuple(distance_transform_edt(~free, return_distances=False, return_indices=True))]
        return gaussian_filter(filled, (1, 1, 0, 0)).transpose(2, 0, 1, 3)

    def reflections(self, xs, ys, wall_z):
        """For each hour the house fronts at that z as a puddle shows them, with their lamps; a fourth channel is 0 for sky."""
        x, y = np.meshgrid(xs, ys)
        origins = np.stack([x, y, np.full(x.shape, wall_z * .75)], 2).reshape(-1, 3)
        met = self._meet(origins, np.tile((0, 0, np.sign(wall_z)), (len(origins), 1))).reshape(x.shape)
        is_wall = (met < len(self.coarse.points)) | (met == self.darkness)
        for hour, brightness in zip(self.hours, self.brightness):
            picture = brightness[met] * is_wall[..., None]
            for lamp in self.site.lamps:
                if .7 < lamp.position[2] / wall_z < 1:
                    halo = np.exp(-(x - lamp.position[0]) ** 2 / 2 - (y - lamp.position[1]) ** 2 / 5)
                    picture += np.multiply.outer(halo * hour.power(lamp) ** .5 * .3, lamp.colour)
            yield gaussian_filter(np.dstack([picture, is_wall]), (2, 1.3, 0))

    def _bounce(self, hour, direct):
        """The soft light on the coarse grid, and the brightness of everything that a ray can meet."""
        soft = 0
        for _ in range(BOUNCES):
            surfaces = (direct + soft + self.glow[self.coarse.chart]) * self.albedo
            brightness = np.minimum(np.concatenate([surfaces, hour.sky(), [(0, 0, 0)]]), 2).astype("f4")
            soft = self._gather(self.seen, brightness)
        in_the_open = ((self.seen == self.darkness).mean(1, keepdims=True) < .3).astype("f4") + 1e-3
        return self.coarse.blurred(soft * in_the_open) / self.coarse.blurred(in_the_open), brightness

    def _index_triangles(self):
        faces = self.site.faces
        polygons = [face.points for face in faces] + self.site.roofs
        points, triangles = np.concatenate(polygons), triangles_of(polygons)
        self.tracer = Tracer(points, triangles)
        charts = [number for number, chart in enumerate(self.site.charts) for _ in chart.faces] + [0] * len(self.site.roofs)
        self.chart_of = np.repeat(charts, [len(polygon) - 2 for polygon in polygons])
        shares = np.concatenate([face.light_uv for face in faces] + [np.zeros((4 * len(self.site.roofs), 2))])[triangles]
        self.cells = (shares * (self.coarse.counts[self.chart_of, None] - 1)).astype("f4")
        corners = points[triangles].astype("f4")
        self.facing = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])

    def _meet(self, origins, ways):
        """What each ray meets: a coarse point, a patch of sky, or the dark inside of something."""
        triangle, weights = self.tracer.first_hits(origins, ways)
        a, b, c = self.cells[triangle].transpose(1, 0, 2)
        cell = (a + (b - a) * weights[:, :1] + (c - a) * weights[:, 1:] + .5).astype(int)
        from_outside = np.einsum("ij,ij->i", self.facing[triangle], ways) < 0
        met = np.where(from_outside, self.coarse.index(self.chart_of[triangle], cell), self.darkness)
        return np.where(triangle < 0, len(self.coarse.points) + _sky_patch(ways), met).astype("i4")

    def _look_around(self, points, normals):
        def look(batch):
            ways = _hemispheres(normals[batch], self.rays, np.random.default_rng(batch.start))
            return self._meet(np.repeat(points[batch], self.rays, 0), ways).reshape(-1, self.rays)
        return _in_batches(look, len(points))

    def _gather(self, seen, brightness):
        evenly = np.full(self.rays, 1 / self.rays, "f4")
        return _in_batches(lambda batch: evenly @ brightness.take(seen[batch], 0), len(seen))

    def _direct(self, points, normals):
        """Sun and lamps, by point, hour and colour."""
        def shine(batch):
            light = np.stack([self._sunlight(hour, points[batch], normals[batch]) for hour in self.hours], 1)
            low, high = points[batch].min(0), points[batch].max(0)
            for lamp in self.site.lamps:
                if ((np.clip(lamp.position, low, high) - lamp.position) ** 2).sum() < lamp.power / FAINTEST:
                    lit, strength = self._lamplight(lamp, points[batch], normals[batch])
                    light[lit] += np.multiply.outer(strength, np.outer([hour.power(lamp) for hour in self.hours], lamp.colour))
            return light
        return _in_batches(shine, len(points))

    def _sunlight(self, hour, points, normals):
        way = unit(np.array(hour.towards_sun, "f4"))
        strength = np.maximum(normals @ way, 0)
        lit = np.flatnonzero(strength)
        strength[lit] *= np.mean([self.tracer.is_clear(points[lit], way + spot * .03, np.inf) for spot in LAMP_SPOTS], 0)
        return np.outer(strength, hour.sun).astype("f4")

    def _lamplight(self, lamp, points, normals):
        """The points that a lamp reaches, and the share of its power that arrives on them."""
        offsets = lamp.position.astype("f4") - points
        distance = np.sqrt(np.einsum("ij,ij->i", offsets, offsets)) + 1e-4
        share = np.einsum("ij,ij->i", offsets, normals) / distance / (distance ** 2 + 2)
        if lamp.aim is not None:
            share *= step(*np.cos(np.radians((lamp.cone, lamp.cone * .45))), -(offsets @ lamp.aim) / distance)
        lit = np.flatnonzero(share * lamp.power > FAINTEST)
        clear = np.mean([self.tracer.is_clear(points[lit], offsets[lit] + spot, .99) for spot in LAMP_SPOTS], 0)
        return lit, (share[lit] - FAINTEST / lamp.power) * clear
