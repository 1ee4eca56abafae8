"""What the map's camera sees: for each pixel the place, the normal, the colour and the glow."""
import os
from concurrent.futures import ThreadPoolExecutor

import numpy as np

from ..level import grime
from ..level.model import linear_tint
from ..level.rays import Tracer, triangles_of

THREADS, STRIP = int(os.environ.get("ART_THREADS", 3)), 32


def in_strips(work, height):
    """Calls work(slice) for strips of rows."""
    with ThreadPoolExecutor(THREADS) as pool:
        list(pool.map(work, (slice(row, min(row + STRIP, height)) for row in range(0, height, STRIP))))


class Survey:
    """`size` is width and height in pixels."""

    def __init__(self, site, view, textures, size):
        self.site, self.view, self.size = site, view, size
        self._index(site, textures)
        shape = size[1], size[0]
        self.places, self.normals, self.colours, self.glow = (np.zeros((*shape, 3), "f4") for _ in range(4))
        self.distance, self.surface = np.full(shape, np.inf, "f4"), np.full(shape, -1, "i4")
        self.is_water = np.zeros(shape, bool)
        self.hidden = np.zeros(shape, "f4")                     # by mist
        up = size[1] / size[0]
        across, rows = np.linspace(-1, 1, size[0]), np.linspace(up, -up, size[1])
        in_strips(lambda strip: self._look(strip, view.rays(across, rows[strip, None] + 0 * across), textures), size[1])
        shades = grime.shades(site, self.places.reshape(-1, 3), self.normals.reshape(-1, 3))
        self.colours *= np.clip(shades, 0, 4).reshape(self.colours.shape).astype("f4")

    def _index(self, site, textures):
        faces = site.faces
        polygons = [face.points for face in faces]
        points, triangles = np.concatenate(polygons), triangles_of(polygons)
        self.tracer = Tracer(points, triangles)
        counts = [len(polygon) - 2 for polygon in polygons]
        numbers = np.array([textures.number(face.surface) for face in faces])
        textures.pack()
        units = np.array([textures.units[number] or 1 for number in numbers])
        uv = np.concatenate([face.uv / unit for face, unit in zip(faces, units)])
        normals = np.concatenate([face.normals for face in faces])
        self._uv, self._normals = uv[triangles].astype("f4"), normals[triangles].astype("f4")
        corners, ends = points[triangles], uv[triangles]
        world = np.linalg.norm(np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0]), axis=1)
        (ax, ay), (bx, by) = (ends[:, 1] - ends[:, 0]).T, (ends[:, 2] - ends[:, 0]).T
        self._density = np.sqrt(np.abs(ax * by - ay * bx) / np.maximum(world, 1e-9)).astype("f4")
        self._texture = np.repeat(numbers, counts)
        tints = np.array([linear_tint(face.surface) for face in faces], "f4")
        glows = np.array([face.surface.glow or (0, 0, 0) for face in faces], "f4")
        self._tint, self._glow = np.repeat(tints, counts, 0), np.repeat(glows, counts, 0)
        kinds = {}
        self._water = np.repeat([face.surface.texture == "water" for face in faces], counts)
        self._kind = np.repeat([kinds.setdefault((face.surface.texture, face.surface.sprite, face.surface.tint), len(kinds))
                                for face in faces], counts)

    def _look(self, strip, rays, textures):
        rays = rays.reshape(-1, 3).astype("f4")
        triangle, weights, distance = self.tracer.first_hits(np.tile(self.view.eye.astype("f4"), (len(rays), 1)), rays)
        met = np.flatnonzero(triangle >= 0)
        triangle, (second, third) = triangle[met], weights[met].T[..., None]

        def between(corners):
            return corners[:, 0] * (1 - second - third) + corners[:, 1] * second + corners[:, 2] * third

        normals = between(self._normals[triangle])
        normals *= np.where((normals * rays[met]).sum(1, keepdims=True) > 0, -1, 1)
        footprint = self._density[triangle] * self.view.size_of_pixel(distance[met], self.size[0])
        colours = textures.colours(self._texture[triangle], between(self._uv[triangle]), footprint)
        for buffer, values in (
                (self.places, self.view.eye + rays[met] * distance[met, None]),
                (self.normals, normals / np.maximum(np.linalg.norm(normals, axis=1, keepdims=True), 1e-6)),
                (self.colours, colours * self._tint[triangle]), (self.glow, colours * self._glow[triangle]),
                (self.distance, distance[met]), (self.surface, self._kind[triangle]),
                (self.is_water, self._water[triangle])):
            buffer[strip].reshape(len(rays), *buffer.shape[2:])[met] = values
