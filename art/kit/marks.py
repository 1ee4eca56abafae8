"""Stamps, stencils and signs: masks over (place, normal) for Surface to paint."""
import bpy
import numpy as np
from scipy.ndimage import gaussian_filter, map_coordinates
from .sdf import F, clouds, step

PIXELS_PER_LETTER = 48


def stamp(shape, centre, facing, size, worn=0):
    """Projects shape(u, v), drawn in units of size, on what lies near centre and faces that way. worn flakes it off."""
    facing = np.array(facing, F)
    up = np.array((0, 1, 0) if abs(facing[2]) > .9 else (0, 0, 1), F)
    right = np.cross(up, facing)

    def mask(place, normal):
        q = place - np.array(centre, F)[:, None]
        near = np.flatnonzero((facing @ normal > .3) & (np.abs(facing @ q) < size * 1.5))
        cover = np.zeros(place.shape[1], F)
        cover[near] = shape(right @ q[:, near] / F(size), up @ q[:, near] / F(size))
        cover[near] *= 1 - step(0, 1.2, clouds(place[:, near], size * .5, 330)) * F(worn)
        return cover
    return mask


def polygon(*points):
    def shape(u, v):
        inside = np.zeros(u.shape, bool)
        for (u0, v0), (u1, v1) in zip(points, points[1:] + points[:1]):
            if v0 != v1:
                inside ^= ((v0 > v) != (v1 > v)) & (u < u0 + (v - v0) * (u1 - u0) / (v1 - v0))
        return inside.astype(F)
    return shape


def cross(u, v):
    return step(.51, .49, np.maximum(np.abs(u), np.abs(v))) * step(.18, .16, np.minimum(np.abs(u), np.abs(v)))


def lettering(text):
    """Centred text, one unit a line."""
    triangles = _triangles_of(text) * PIXELS_PER_LETTER
    middle = np.ceil(np.abs(triangles).max((0, 1))).astype(int) + 3
    picture = np.zeros(middle * 2, F)
    for corners in triangles + middle:
        low, high = corners.min(0).astype(int), corners.max(0).astype(int) + 1
        u, v = np.mgrid[low[0]:high[0], low[1]:high[1]]
        sides = np.array([(b[0] - a[0]) * (v - a[1]) - (b[1] - a[1]) * (u - a[0])
                          for a, b in zip(corners, np.roll(corners, 1, 0))])
        picture[u, v] += (sides >= 0).all(0) | (sides <= 0).all(0)
    bold = np.minimum(gaussian_filter(np.minimum(picture, 1), 1.2) * 2.2, 1)
    return lambda u, v: map_coordinates(bold, np.stack([u, v]) * PIXELS_PER_LETTER + middle[:, None], order=1)


def _triangles_of(text):
    curve = bpy.data.curves.new("lettering", "FONT")
    curve.body, curve.align_x, curve.align_y, curve.space_character = text, "CENTER", "CENTER", 1.1
    ob = bpy.data.objects.new("lettering", curve)
    mesh = ob.to_mesh()
    mesh.calc_loop_triangles()
    triangles = np.array([[mesh.vertices[i].co.xy for i in triangle.vertices] for triangle in mesh.loop_triangles])
    bpy.data.objects.remove(ob)
    return triangles
