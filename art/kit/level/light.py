"""Bakes the light of a site: lamps and sun with sharp shadows, sky and bounces on a coarser grid.

What each point sees is traced once and serves for every hour of the day.
"""
import os
from concurrent.futures import ThreadPoolExecutor
from dataclasses import dataclass

import numpy as np
from scipy.ndimage import distance_transform_edt, gaussian_filter

from . import walk
from .lightmap import Grid
from .rays import Tracer, triangles_of
from .site import normalized
from .tiles import step

THREADS, BATCH = int(os.environ.get("ART_THREADS", 3)), 5000
# A draft shows where light and shade fall, in a fraction of the time.
DRAFT = "ART_DRAFT" in os.environ
BLOCK = 4.0                             # units: points in the same one are lit together, by the few lamps that reach them
COARSE = .3
BOUNCES = 3
FAINTEST = .06
SKY_AROUND, SKY_UP = 16, 6
LAMP_SPOTS = np.array([(.16, 0, .1), (-.16, .04, .1), (0, -.04, -.18)], "f4")[:1 if DRAFT else None]
CHEST_HEIGHT = 2.4
BODY_SIDES = np.array([(1, 0, 0), (-1, 0, 0), (0, 0, 1), (0, 0, -1), (0, 1, 0)], "f4")
WALL_WIDTH, WALL_HEIGHT = 512, 64       # pixels of a wall that wet ground mirrors
MIRROR_REACH = 36                       # beyond it there is only fog to mirror


@dataclass(frozen=True)
class Room:
    """The box whose four walls glossy ground mirrors: from corner to corner, each x, y, z.

    `open_sides` names those behind which there is only fog: x and z the low ones, X and Z the high."""
    low: tuple
    high: tuple
    open_sides: str = ""

    def holds(self, points):
        return ((points >= self.low) & (points <= self.high)).all(-1)


def _sky_patch(directions):
    up = np.clip(directions[:, 1] * SKY_UP, 0, SKY_UP - 1).astype(int)
    turn = np.arctan2(directions[:, 0], directions[:, 2]) / (2 * np.pi) + .5
    return up * SKY_AROUND + (turn * SKY_AROUND).astype(int) % SKY_AROUND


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
        """albedo(surface) is the fraction of the light that a surface throws back."""
        self.site, self.hours, self.rays = site, hours, rays
        self.fine, self.coarse = Grid(layout, layout.scale), Grid(layout, layout.scale * COARSE)
        self._index_triangles()
        surfaces = [chart.faces[0].surface for chart in site.charts]
        self.albedo = np.array([albedo(surface) for surface in surfaces], "f4")[self.coarse.chart]
        self.glow = [np.array([hour.glow(chart) for chart in site.charts], "f4") for hour in hours]
        self.paint = [np.array([[hour.paint(chart)] for chart in site.charts], "f4") for hour in hours]
        self.darkness = len(self.coarse.points) + SKY_UP * SKY_AROUND
        self.seen = self._look_around(self.coarse.points, self.coarse.normals)
        direct = self._direct(self.coarse.points, self.coarse.normals)
        self.soft, self.brightness = zip(*(self._bounce(number, direct[:, number]) for number in range(len(hours))))

    def fine_light(self):
        """For each hour the light on every point of the fine grid; what shines itself shows its own."""
        sharp = self._direct(self.fine.points, self.fine.normals)
        for hour, soft in enumerate(self.soft):
            light = self.coarse.resampled(soft, self.fine) + self.fine.blurred(sharp[:, hour])
            yield light * self.paint[hour][self.fine.chart], self.glow[hour][self.fine.chart]

    def probes(self, xs, zs, storey):
        """For each hour a map of the light on a body upright on that storey. Where none can stand, the nearest place counts."""
        places = np.stack(np.meshgrid(xs, zs), 2)
        free = self._standing_room(places.reshape(-1, 2), storey).reshape(places.shape[:2])
        points = np.insert(places[free], 1, storey + CHEST_HEIGHT, 1).astype("f4")
        light = np.zeros(free.shape + (len(self.hours), 3))
        for side in BODY_SIDES:
            normals = np.tile(side, (len(points), 1))
            seen = self._look_around(points, normals)
            soft = np.stack([self._gather(seen, brightness) for brightness in self.brightness], 1)
            light[free] += (self._direct(points, normals) + soft) / len(BODY_SIDES)
        filled = light[tuple(distance_transform_edt(~free, return_distances=False, return_indices=True))]
        return gaussian_filter(filled, (1, 1, 0, 0)).transpose(2, 0, 1, 3)

    def reflections(self, room):
        """For each hour the room's walls at +z, -z, +x and -x, one below the other, as wet ground mirrors them.

        A fourth channel is 0 where it mirrors the sky."""
        low, high = np.array(room.low, float), np.array(room.high, float)
        middle, reach = (low + high) / 2, (high - low) / 2
        walls = [[] for _ in self.hours]
        for side, axis, sign in (("Z", 2, 1), ("z", 2, -1), ("X", 0, 1), ("x", 0, -1)):
            along = 2 - axis
            across, y = np.meshgrid(np.linspace(low[along], high[along], WALL_WIDTH), np.linspace(high[1], low[1], WALL_HEIGHT))
            origins = np.empty(across.shape + (3,))
            origins[..., along], origins[..., 1], origins[..., axis] = across, y, middle[axis] + sign * reach[axis] * .75
            met, distance = self._meet(origins.reshape(-1, 3), np.tile(np.eye(3)[axis] * sign, (across.size, 1)))
            met = met.reshape(across.shape)
            is_wall = (met < len(self.coarse.points)) | (met == self.darkness)
            is_wall = is_wall * step(MIRROR_REACH, MIRROR_REACH * .9, distance.reshape(across.shape))
            is_wall *= side not in room.open_sides
            for hour, brightness, images in zip(self.hours, self.brightness, walls):
                image = brightness[met] * is_wall[..., None]
                for lamp in self.site.lamps if side not in room.open_sides else ():
                    if .7 < (lamp.position[axis] - middle[axis]) * sign / reach[axis] < 1:
                        halo = np.exp(-(across - lamp.position[along]) ** 2 / 2 - (y - lamp.position[1]) ** 2 / 5)
                        image += np.multiply.outer(halo * hour.power(lamp) ** .5 * .3, lamp.colour)
                images.append(gaussian_filter(np.dstack([image, is_wall]), (2, 1.3, 0)))
        return map(np.concatenate, walls)

    def _standing_room(self, points, storey):
        """Where people can stand on that storey or, if it is in the open air, wherever there is nothing."""
        heights = walk.standing_heights(self.site, points)
        on_storey = (np.abs(heights - storey) < CHEST_HEIGHT).any(0)
        if on_storey.any():
            return on_storey
        places = np.insert(points, 1, storey + CHEST_HEIGHT, 1)
        return self._meet(places, np.tile((0., 1, 0), (len(places), 1)))[0] != self.darkness

    def _bounce(self, hour, direct):
        """The soft light on the coarse grid, and the brightness of everything that a ray can meet."""
        soft, sky = 0, self.hours[hour].sky_patches(SKY_UP, SKY_AROUND)
        albedo = self.albedo * self.paint[hour][self.coarse.chart]
        for _ in range(BOUNCES):
            surfaces = (direct + soft + self.glow[hour][self.coarse.chart]) * albedo
            brightness = np.minimum(np.concatenate([surfaces, sky, [(0, 0, 0)]]), 2).astype("f4")
            soft = self._gather(self.seen, brightness)
        in_the_open = ((self.seen == self.darkness).mean(1, keepdims=True) < .3).astype("f4") + 1e-3
        return self.coarse.blurred(soft * in_the_open) / self.coarse.blurred(in_the_open), brightness

    def _index_triangles(self):
        faces = self.site.faces
        polygons = [face.points for face in faces]
        points, triangles = np.concatenate(polygons), triangles_of(polygons)
        self.tracer = Tracer(points, triangles)
        charts = [number for number, chart in enumerate(self.site.charts) for _ in chart.faces]
        self.chart_of = np.repeat(charts, [len(polygon) - 2 for polygon in polygons])
        light_uvs = np.concatenate([face.light_uv for face in faces])[triangles]
        self.cells = (light_uvs * (self.coarse.counts[self.chart_of, None] - 1)).astype("f4")
        corners = points[triangles].astype("f4")
        self.facing = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])

    def _meet(self, origins, directions):
        """What each ray meets, and how far off: a coarse point, a patch of sky, or the dark inside of something."""
        triangle, weights, distance = self.tracer.first_hits(origins, directions)
        a, b, c = self.cells[triangle].transpose(1, 0, 2)
        cell = (a + (b - a) * weights[:, :1] + (c - a) * weights[:, 1:] + .5).astype(int)
        from_outside = np.einsum("ij,ij->i", self.facing[triangle], directions) < 0
        met = np.where(from_outside, self.coarse.index(self.chart_of[triangle], cell), self.darkness)
        return np.where(triangle < 0, len(self.coarse.points) + _sky_patch(directions), met).astype("i4"), distance

    def _look_around(self, points, normals):
        def look(batch):
            directions = _hemispheres(normals[batch], self.rays, np.random.default_rng(batch.start))
            return self._meet(np.repeat(points[batch], self.rays, 0), directions)[0].reshape(-1, self.rays)
        return _in_batches(look, len(points))

    def _gather(self, seen, brightness):
        evenly = np.full(self.rays, 1 / self.rays, "f4")
        return _in_batches(lambda batch: evenly @ brightness.take(seen[batch], 0), len(seen))

    def _direct(self, points, normals):
        """Sun and lamps, by point, hour and colour."""
        order = np.lexsort(np.floor(points / BLOCK).T)
        points, normals = points[order], normals[order]

        def shine(batch):
            light = np.stack([self._sunlight(hour, points[batch], normals[batch]) for hour in self.hours], 1)
            low, high = points[batch].min(0), points[batch].max(0)
            for lamp in self.site.lamps:
                if ((np.clip(lamp.position, low, high) - lamp.position) ** 2).sum() < lamp.power / FAINTEST:
                    lit, strength = self._lamplight(lamp, points[batch], normals[batch])
                    light[lit] += np.multiply.outer(strength, np.outer([hour.power(lamp) for hour in self.hours], lamp.colour))
            return light
        light = _in_batches(shine, len(points))
        light[order] = light.copy()
        return light

    def _sunlight(self, hour, points, normals):
        direction = normalized(np.array(hour.sun_direction, "f4"))
        strength = np.maximum(normals @ direction, 0) * any(hour.sun)
        lit = np.flatnonzero(strength)
        strength[lit] *= np.mean([self.tracer.is_clear(points[lit], direction + spot * .03, np.inf) for spot in LAMP_SPOTS], 0)
        return np.outer(strength, hour.sun).astype("f4")

    def _lamplight(self, lamp, points, normals):
        """The points that a lamp reaches, and the fraction of its power that arrives on them."""
        offsets = lamp.position.astype("f4") - points
        distance = np.sqrt(np.einsum("ij,ij->i", offsets, offsets)) + 1e-4
        fraction = np.einsum("ij,ij->i", offsets, normals) / distance / (distance ** 2 + 2)
        if lamp.aim is not None:
            fraction *= step(*np.cos(np.radians((lamp.cone, lamp.cone * .45))), -(offsets @ lamp.aim) / distance)
        lit = np.flatnonzero(fraction * lamp.power > FAINTEST)
        clear = np.mean([self.tracer.is_clear(points[lit], offsets[lit] + spot, .99) for spot in LAMP_SPOTS], 0)
        return lit, (fraction[lit] - FAINTEST / lamp.power) * clear
