"""From parts to a model file: one skinned mesh in three levels of detail, with one texture."""
import bpy
import numpy as np
from PIL import Image

from .. import bake
from ..sdf import F, spread
from . import atlas, layout
from .layout import TEXTURE_SIZE
from .person import BodyPart, HeadPart
from .rigged import RiggedModel
from .volume import Volume

MESH_NAMES = ("body", "body_mid", "body_far")


def person(look, name, *attachments):
    """The model of a human being, living or dead, ready to be saved. Attachments take their triangles from the body."""
    body = BodyPart(look)
    if attachments:
        body.rectangle = layout.BODY_ABOVE_STRIP
        body.triangles = np.subtract(body.triangles, np.sum([part.triangles for part in attachments], 0))
    return build([body, *attachments, HeadPart(look)], body.skeleton, name)


def build(parts, skeleton, name, coarser=1):
    """parts: see part.py. coarser divides the size of the textures of what is never seen from close by."""
    bake.clear()
    painted, levels = [], []
    for part in parts:
        volume = Volume(part.distance, *part.bounds, part.cell)
        ob = bake.low_poly(volume, *part.bounds, part.cell, part.triangles[0], part.detail)
        bake.unwrap(ob, _without_scraps(ob, part.chart))
        atlas.pack(ob, part.rectangle, TEXTURE_SIZE, part.texel_density)
        painted.append(_paint(ob, part, volume))
        levels.append([_corners(_thinned(ob, count), part, skeleton) for count in part.triangles])

    texels, albedo, normal_map, emission = (np.concatenate(arrays, -1) for arrays in zip(*painted))
    model = RiggedModel(skeleton)
    maps = zip((albedo, normal_map, emission), (coarser, 2 * coarser, 2 * coarser))
    model.dress(name, *(_texture(texels, values).reduce(factor) for values, factor in maps))
    for mesh_name, pieces in zip(MESH_NAMES, zip(*levels)):
        vertices, triangles = np.unique(np.concatenate(pieces), axis=0, return_inverse=True)
        model.mesh(mesh_name, *np.split(vertices, (3, 6, 8), 1), triangles.reshape(-1, 3))
    return model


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
    surface = bake.Surface(ob, volume, TEXTURE_SIZE, part.occlusion_reach)
    occlusion = surface.shade(.9) * _curvature(surface, volume)
    samples = np.concatenate([surface.place, surface.normal, occlusion[None]]).astype(F)
    albedo = spread(lambda s: part.colour(s[:3], s[3:6], s[6]), samples)
    return surface.pixels, albedo, surface.bumps(), spread(part.emission, samples[:3])


def _curvature(surface, volume):
    """Lighter on ridges and darker in creases, so that folds show even where the light is flat."""
    reach = volume.cell * F(2)
    bulge = sum(volume(surface.place + way * reach)
                for way in (*bake.TETRAHEDRON, *-bake.TETRAHEDRON)) / 8 - volume(surface.place)
    return 1 + np.clip((bulge / reach - F(.07)) * F(1.5), -.4, .14)


def _texture(texels, values):
    return Image.fromarray((bake.bled(TEXTURE_SIZE, texels, values)[::-1] * 255 + .5).astype(np.uint8))


def _thinned(ob, triangles):
    """A copy of the object's mesh with fewer triangles and the same texture layout."""
    modifier = ob.modifiers.new("thin", "DECIMATE")
    modifier.ratio, modifier.use_collapse_triangulate = min(triangles / len(ob.data.polygons), 1), True
    mesh = bpy.data.meshes.new_from_object(ob.evaluated_get(bpy.context.evaluated_depsgraph_get()))
    ob.modifiers.clear()
    return mesh


def _corners(mesh, part, skeleton):
    """A row for each corner of each triangle: position, normal, uv, and a weight for every bone."""
    positions = bake.read(mesh.vertices, "co", 3)
    held = part.weights(np.ascontiguousarray(positions.T))
    weights = np.stack([np.broadcast_to(held.get(bone, F(0)), len(positions)) for bone in skeleton], 1)
    mesh.vertices.foreach_set("co", skeleton.fit(positions, weights).astype(F).ravel())
    corners = [values.reshape(-1, values.shape[-1]) for values in bake.corners(mesh)]
    vertices = bake.read(mesh.loop_triangles, "vertices", 3, np.int32).ravel()
    return np.concatenate([*corners, weights[vertices]], 1).round(5)
