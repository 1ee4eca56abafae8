"""Small models that wear one picture and glow as brightly as that is."""
import numpy as np

from kit import paths
from kit.glb import GAME, Glb
from kit.level.atlas import image_of
from kit.level.rays import triangles_of
from kit.level.site import Site


def save_lit(folder, name, build, picture):
    site, glb = Site(seed=1), Glb(GAME)
    build(site)
    texture, polygons = glb.texture(image_of(picture)), [face.points for face in site.faces]
    points, normals, uvs = (np.concatenate([getattr(face, part) for face in site.faces]) for part in ("points", "normals", "uv"))
    material = glb.material(name, texture, emission=texture)
    glb.node(name, [glb.primitive(points, triangles_of(polygons), normals, uvs * (1, -1) + (0, 1), material=material)])
    glb.save(paths.content(f"{folder}/{name}.glb"))
