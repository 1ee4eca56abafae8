"""Small models for a level: what moves in it, or lets light through."""
from collections import defaultdict

import numpy as np

from .. import paths
from ..glb import GAME, Glb
from .atlas import Textures
from .model import linear_tint
from .rays import triangles_of
from .site import Site

DAYLIGHT = .62                          # how bright a tint is beside what the light map shows


def evenly(*colour):
    return lambda points: np.tile(colour, (len(points), 1))


def _painted(faces, daylight=DAYLIGHT):
    tints = [(*linear_tint(face.surface) * daylight, 1) for face in faces]
    return np.repeat(tints, [len(face.points) for face in faces], 0)


def save(folder, name, build, colours=None, **material):
    """`colours` gives each point its colour and opacity, or else its surface's tint does."""
    site, glb = Site(seed=1), Glb(GAME)
    build(site)
    polygons = [face.points for face in site.faces]
    points, normals = np.concatenate(polygons), np.concatenate([face.normals for face in site.faces])
    surface = glb.material(name, **material)
    colours = colours(points) if colours else _painted(site.faces)
    glb.node(name, [glb.primitive(points, triangles_of(polygons), normals, colours=colours, material=surface)])
    glb.save(paths.content(f"{folder}/{name}.glb"))


def save_textured(folder, name, build, sprites, seed=1, atlases=None):
    """The same for what is too large to be plain: its faces wear the textures of a level, and shine where they are lamps.

    `atlases` are the level's own tiles."""
    site, glb, alike = Site(seed=seed), Glb(GAME), defaultdict(list)
    build(site)
    textures = Textures(site.faces, sprites, atlases or {})
    for face in site.faces:
        texture, uv = textures.placed(face, is_small=False)
        alike[texture, face.surface.glow].append((face, uv))
    images, parts = {}, []
    for (texture, glow), members in alike.items():
        faces, uvs = zip(*members)
        polygons = [face.points for face in faces]
        if texture not in images:
            images[texture] = glb.texture(textures[texture].image)
        shines = {"emissiveFactor": np.clip(glow, 0, 1).tolist()} if glow else {}
        material = glb.material(texture, images[texture], roughness=.9, **shines)
        parts.append(glb.primitive(
            np.concatenate(polygons), triangles_of(polygons), np.concatenate([face.normals for face in faces]),
            np.concatenate(uvs), colours=_painted(faces, daylight=.8), material=material))
    glb.node(name, parts)
    glb.save(paths.content(f"{folder}/{name}.glb"))
