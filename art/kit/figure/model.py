"""From a look to a .glb: three weights of one skinned mesh that share a texture."""
import bpy
import numpy as np
from PIL import Image

from .. import bake
from ..sdf import F, spread
from . import atlas
from .glb import FigureFile
from .layout import TEXTURE_SIZE
from .parts import BodyPart, HeadPart
from .volume import Volume

MESH_NAMES = ("body", "body_mid", "body_far")


def build(look, name):
    """The figure as a file that is ready to be saved."""
    bake.clear()
    body = BodyPart(look)
    bones = body.anatomy.bones
    painted, levels = [], []
    for part in (body, HeadPart(look)):
        volume = Volume(part.distance, *part.bounds, part.cell)
        ob = bake.low_poly(volume, *part.bounds, part.cell, part.triangles[0], part.detail)
        bake.unwrap(ob, _without_scraps(ob, part.chart))
        atlas.pack(ob, part.rectangle, TEXTURE_SIZE, part.enlarge)
        painted.append(_paint(ob, part, volume))
        levels.append([_corners(_thinned(ob, count), part, bones) for count in part.triangles])

    pixels, colour, bumps, shine = (np.concatenate(arrays, -1) for arrays in zip(*painted))
    file = FigureFile(bones)
    file.skin(name, _picture(pixels, colour), _picture(pixels, bumps).reduce(2), _picture(pixels, shine).reduce(2))
    for mesh_name, pieces in zip(MESH_NAMES, zip(*levels)):
        vertices, triangles = np.unique(np.concatenate(pieces), axis=0, return_inverse=True)
        file.mesh(mesh_name, *np.split(vertices, (3, 6, 8), 1), triangles)
    return file


def _without_scraps(ob, chart):
    """The chart function with smoother borders: a triangle joins the chart that two of its neighbours share."""
    edges = bake.read(ob.data.loops, "edge_index", 1, np.int32)[:, 0]
    sides = np.argsort(edges)
    shared = np.flatnonzero(np.diff(edges[sides]) == 0)
    neighbours = np.arange(len(sides)) // 3
    neighbours[sides[shared]], neighbours[sides[shared + 1]] = sides[shared + 1] // 3, sides[shared] // 3

    def tidy(centres):
        charts = chart(centres)
        for _ in range(2):
            for face, around in enumerate(neighbours.reshape(-1, 3)):
                low, middle, high = np.sort(charts[around])
                if low == middle or middle == high or charts[face] not in (low, middle, high):
                    charts[face] = middle
        return charts

    return tidy


def _paint(ob, part, volume):
    surface = bake.Surface(ob, volume, TEXTURE_SIZE, part.shade_reach)
    samples = np.concatenate([surface.place, surface.normal, (surface.shade(.9) * _relief(surface, volume))[None]]).astype(F)
    colour = spread(lambda s: part.colour(s[:3], s[3:6], s[6]), samples)
    return surface.pixels, colour, surface.bumps(), spread(part.shine, samples[:3])


def _relief(surface, volume):
    """Lighter on ridges and darker in creases, so that folds show even where the light is flat."""
    reach = volume.cell * F(2)
    bulge = sum(volume(surface.place + way * reach)
                for way in (*bake.TETRAHEDRON, *-bake.TETRAHEDRON)) / 8 - volume(surface.place)
    return 1 + np.clip((bulge / reach - F(.07)) * F(1.5), -.4, .14)


def _picture(pixels, values):
    return Image.fromarray((bake.bled(TEXTURE_SIZE, pixels, values)[::-1] * 255 + .5).astype(np.uint8))


def _thinned(ob, triangles):
    """A copy of the object's mesh with fewer triangles and the same texture layout."""
    modifier = ob.modifiers.new("thin", "DECIMATE")
    modifier.ratio, modifier.use_collapse_triangulate = min(triangles / len(ob.data.polygons), 1), True
    mesh = bpy.data.meshes.new_from_object(ob.evaluated_get(bpy.context.evaluated_depsgraph_get()))
    ob.modifiers.clear()
    return mesh


def _corners(mesh, part, bones):
    """A row for each corner of each triangle: place, normal, uv, and a weight for every bone."""
    places, normals, uvs = (values.reshape(-1, values.shape[-1]) for values in bake.corners(mesh))
    held = part.weights(np.ascontiguousarray(places.T))
    weights = np.stack([held.get(bone, np.zeros(len(places))) for bone in bones], 1)
    return np.concatenate([places, normals, uvs, weights], 1).round(5)
