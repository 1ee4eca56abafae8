"""Turns a finished site into the files of a scene: model, collision, walkable surface, light maps and probes."""
from collections import defaultdict

import numpy as np

from .. import paths
from . import grime, walk
from .gltf import Glb, triangles_of
from .light import Baker
from .surfaces import STONE_TAG
from .texels import Layout
from .textures import image_of

LIGHT_MAP_SIZE, BRIGHTEST = 2048, 4
SMALLEST_SOLID = .25


def _grouped(items, key):
    groups = defaultdict(list)
    for item in items:
        groups[key(item)].append(item)
    return sorted(groups.items())


def _area(points):
    return np.linalg.norm(np.cross(points - points[0], np.roll(points, -1, 0) - points[0]).sum(0)) / 2


def _linear_tint(surface):
    return np.minimum(surface.tint, 1) ** 2.2


def _encoded(light):
    """What is too bright is dimmed as a whole: cut off channel by channel, firelight would turn green."""
    return np.sqrt(np.maximum(light, 0) / np.maximum(light.max(-1, keepdims=True), BRIGHTEST))


class Scenery:
    def __init__(self, site, textures, gloss, folder, name):
        """`gloss` gives for the textures that mirror the street a function from points to their share of it."""
        self.site, self.textures, self.gloss, self.name = site, textures, gloss, name
        self.stem = paths.content(f"{folder}/{name}")
        self.layout = Layout(site.charts, LIGHT_MAP_SIZE)

    def write_model(self, chunk_of):
        """chunk_of(point) names the part that a face belongs to; parts out of view are not drawn."""
        glb = Glb()
        materials = {name: glb.material(name, texture.image, name in self.gloss) for name, texture in self.textures.items()}
        for chunk, members in _grouped(self.layout.light_uvs(), lambda member: chunk_of(member[0].points.mean(0))):
            by_texture = _grouped(members, lambda member: member[0].surface.texture)
            glb.node(chunk, [self._primitive(glb, materials[name], *zip(*group)) for name, group in by_texture])
        glb.save(f"{self.stem}.glb")
        print(f"{sum(len(face.points) - 2 for face in self.site.faces)} triangles, light map at scale {self.layout.scale:.2f}")

    def write_collision(self):
        solids = [(face.surface.tag, face.points)
                  for face in self.site.faces if face.solid and _area(face.points) > SMALLEST_SOLID]
        glb = Glb()
        for tag, members in _grouped(solids + [(STONE_TAG, roof) for roof in self.site.roofs], lambda member: member[0]):
            polygons = [points for _, points in members]
            points, welded = np.unique(np.concatenate(polygons).round(3), axis=0, return_inverse=True)
            triangles = welded.ravel()[triangles_of(polygons)]
            triangles = triangles[[_area(corners) > 1e-3 for corners in points[triangles]]]
            glb.node(tag, [glb.primitive(points, triangles)])
            print(f"{len(triangles)} triangles tagged {tag}")
        glb.save(f"{self.stem}_collision.glb")

    def write_walk(self, height, creases):
        points, triangles = walk.surface(self.site, height, creases)
        glb = Glb()
        glb.node("Walk", [glb.primitive(points, triangles)])
        glb.save(f"{self.stem}_walk.glb")
        print(f"{len(triangles)} walkable triangles")

    def write_light(self, hours, rays, probe_grid, front_grid):
        """`probe_grid` is the x and z of the probes' columns and rows; `front_grid` x, y and the z of both house fronts."""
        baker = Baker(self.site, self.layout, self._albedo, hours, rays)
        shades, glow = grime.shades(self.site, baker.fine.points, baker.fine.normals), baker.glow[baker.fine.chart]
        xs, ys, wall_zs = front_grid
        fronts = map(np.concatenate, zip(*(baker.reflections(xs, ys, z) for z in wall_zs)))
        for hour, light, probes, front in zip(hours, baker.fine_light(), baker.probes(*probe_grid), fronts):
            stem = paths.content(f"{hour.folder}/{self.name}_{hour.name}")
            light_map = self.layout.picture(baker.fine, np.where(glow.any(1, keepdims=True), glow, light * shades))
            image_of(_encoded(light_map)).save(f"{stem}.jpg", quality=95, subsampling=0)
            image_of(_encoded(probes)).save(f"{stem}_probes.png")
            image_of(np.dstack([_encoded(front[..., :3]), front[..., 3]])).save(f"{stem}_fronts.png")

    def _albedo(self, surface):
        return self.textures[surface.texture].colour(surface) * _linear_tint(surface)

    def _primitive(self, glb, material, faces, light_uvs):
        polygons = [face.points for face in faces]
        points, texture = np.concatenate(polygons), faces[0].surface.texture
        tints = np.repeat([_linear_tint(face.surface) for face in faces], list(map(len, polygons)), 0)
        return glb.primitive(
            points, triangles_of(polygons), np.concatenate([face.normals for face in faces]), material,
            TEXCOORD_0=np.concatenate([self.textures[texture].uv(face) for face in faces]),
            TEXCOORD_1=np.concatenate(light_uvs),
            COLOR_0=np.column_stack([tints, self.gloss[texture](points) if texture in self.gloss else np.ones(len(points))]))
