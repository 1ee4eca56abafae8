"""Casts millions of rays at triangles, through the Embree library that Blender brings along."""
import ctypes
import ctypes.util

import numpy as np

INDEX_BUFFER, VERTEX_BUFFER, UINT3, FLOAT3 = 0, 1, 0x5003, 0x9003
RAY_WORDS, RAY_AND_HIT_WORDS = 12, 20
ORIGIN, DIRECTION, LENGTH, MASK, BARYCENTRIC, TRIANGLE, GEOMETRY = slice(0, 3), slice(4, 7), 8, 9, slice(15, 17), 17, 18

_embree = ctypes.CDLL(ctypes.util.find_library("embree3"))


def _call(name, *arguments):
    function = getattr(_embree, name)
    function.restype = ctypes.c_void_p
    return ctypes.c_void_p(function(*(ctypes.c_size_t(a) if isinstance(a, int) else a for a in arguments)))


def triangles_of(polygons):
    """Fans over convex polygons, as indices into all their points in a row."""
    starts = np.cumsum([0] + [len(points) for points in polygons])
    return np.array([(start, start + corner, start + corner + 1) for points, start in zip(polygons, starts)
                     for corner in range(1, len(points) - 1)])


class Tracer:
    def __init__(self, points, triangles):
        device = _call("rtcNewDevice", b"threads=1")
        self._scene, geometry = _call("rtcNewScene", device), _call("rtcNewGeometry", device, 0)
        for kind, form, values in ((VERTEX_BUFFER, FLOAT3, points.astype("f4")), (INDEX_BUFFER, UINT3, triangles.astype("u4"))):
            buffer = _call("rtcSetNewGeometryBuffer", geometry, kind, 0, form, 12, len(values))
            ctypes.memmove(buffer, values.tobytes(), values.nbytes)
        _call("rtcCommitGeometry", geometry)
        _call("rtcAttachGeometry", self._scene, geometry)
        _call("rtcCommitScene", self._scene)

    def is_clear(self, origins, directions, lengths):
        return self._cast("rtcOccluded1M", RAY_WORDS, origins, directions, lengths)[:, LENGTH] >= 0

    def first_hits(self, origins, directions):
        """For each ray the triangle (-1 for none), the weights of its second and third corner, and the distance."""
        rays = self._cast("rtcIntersect1M", RAY_AND_HIT_WORDS, origins, directions, np.inf)
        return rays.view("i4")[:, TRIANGLE], rays[:, BARYCENTRIC], rays[:, LENGTH]

    def _cast(self, function, words, origins, directions, lengths):
        rays = np.zeros((len(origins), words), "f4")
        rays[:, ORIGIN], rays[:, DIRECTION], rays[:, LENGTH] = origins, directions, lengths
        rays.view("i4")[:, MASK] = -1
        rays.view("i4")[:, TRIANGLE:GEOMETRY + 1] = -1
        context = np.array((0, 0, 0, 0, -1, 0), "i4")
        _call(function, self._scene, context.ctypes.data, rays.ctypes.data, len(rays), words * 4)
        return rays
