"""Small models for a level: what moves in it, or lets light through."""
import numpy as np

from .. import paths
from ..glb import GAME, Glb
from .rays import triangles_of
from .site import Site


def evenly(*colour):
    return lambda points: np.tile(colour, (len(points), 1))


def save(folder, name, build, colours, **material):
    """`colours` gives each point its colour and opacity."""
    site, glb = Site(seed=1), Glb(GAME)
    build(site)
    polygons = [face.points for face in site.faces]
    points, normals = np.concatenate(polygons), np.concatenate([face.normals for face in site.faces])
    surface = glb.material(name, **material)
    mesh = glb.primitive(points, triangles_of(polygons), normals, colours=colours(points), material=surface)
    glb.node(name, [mesh])
    glb.save(paths.content(f"{folder}/{name}.glb"))
