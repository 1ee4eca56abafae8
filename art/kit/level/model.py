"""Writes the model of a level: the faces of each material in chunks by place, so that few triangles out of view are drawn."""
from collections import defaultdict, namedtuple

import numpy as np

from ..glb import GAME, Glb
from .atlas import OWN_ATLAS
from .culling import EYE_SPACING, FLIGHT_HEIGHTS, Chunker
from .rays import triangles_of
from .site import area

# Faces up to this thickness make chunks of their own, which are not drawn where they are less than a pixel thick.
DETAILS = {"Specks": .045, "Details": .07, "Trim": .1, "Fittings": .15}
THINNEST = .012                         # of a triangle; where a cone ends almost in a point, one of each two is thinner
ABOVE_EYES = .5                         # one who walks never gets that much higher

Drawn = namedtuple("Drawn", "face light_uv uv")


def linear_tint(surface):
    return np.minimum(surface.tint, 1) ** 2.2


def _kind(face):
    thickness = area(face.points) / np.linalg.norm(np.roll(face.points, -1, 0) - face.points, axis=1).max()
    return next((kind for kind, most in DETAILS.items() if thickness < most), "Scenery")


def _triangles(polygons, points):
    triangles = triangles_of(polygons)
    a, b, c = points[triangles].transpose(1, 0, 2)
    longest = np.linalg.norm([a - b, b - c, c - a], axis=2).max(0)
    is_seen = np.linalg.norm(np.cross(b - a, c - a), axis=1) > THINNEST * longest
    return triangles[is_seen] if is_seen.any() else triangles


def _out_of_sight(eyes):
    """Where the camera is when what only flights see need not be drawn: below them, or with those who stand as high as they fly."""
    lowest_flight = FLIGHT_HEIGHTS[0] - ABOVE_EYES
    places = {"minCameraHeight": round(min(eyes[:, 1].max() + ABOVE_EYES, lowest_flight), 2)}
    high = eyes[eyes[:, 1] > lowest_flight]
    if len(high):
        reach = np.array((EYE_SPACING, ABOVE_EYES, EYE_SPACING))
        places["hiddenFrom"] = np.concatenate([high.min(0) - reach, high.max(0) + reach]).round(2).tolist()
    return places


class ModelWriter:
    def __init__(self, textures, gloss, rooms, eyes):
        """`gloss` maps textures to functions from points to how much they mirror. They mirror the room that holds them, or else
        the first one."""
        self.textures, self.gloss, self.rooms, self.eyes = textures, gloss, rooms, eyes
        self._glb, self._images = Glb(GAME), {}

    def add(self, faces, only_from_above=False):
        """`faces` are pairs of a face and its coordinates in the light map."""
        alike = defaultdict(list)
        for face, light_uv in faces:
            kind = "Aerial" if only_from_above else _kind(face)
            texture, uv = self.textures.placed(face, is_small=kind in DETAILS)
            alike[kind, texture, self._room_of(face) if texture in self.gloss else -1].append(Drawn(face, light_uv, uv))
        for (kind, texture, room), drawn in sorted(alike.items()):
            material = self._material(texture, room)
            for number, members in enumerate(Chunker([each.face for each in drawn], self.eyes).chunks()):
                chunk = self._primitive(texture, material, [drawn[member] for member in members])
                self._glb.scenery(f"{kind}_{texture}_{room + 1}_{number}", chunk, extras=self._culling(kind))
        print(f"{sum(len(face.points) - 2 for face, _ in faces)} triangles{' only seen from above' * only_from_above}")

    def save(self, path):
        print(f"{len(self._glb.json['nodes'])} chunks")
        self._glb.save(path)

    def _culling(self, kind):
        if kind == "Aerial":
            return _out_of_sight(self.eyes)
        return {"detailSize": DETAILS[kind]} if kind in DETAILS else {}

    def _room_of(self, face):
        holding = [number for number, room in enumerate(self.rooms) if room.holds(face.points.mean(0))]
        return (holding or [0])[0]

    def _material(self, texture, room):
        """One for each texture and, if it is glossy, for each room that it mirrors."""
        if texture not in self._images:
            # Only what has letters on it needs its colours as finely as its light.
            self._images[texture] = self._glb.texture(
                self.textures[texture].image, quality=88, subsampling=0 if texture == OWN_ATLAS else 2)
        reflection = {} if room < 0 else {
            "_RoomLow": [*self.rooms[room].low, room], "_RoomHigh": [*self.rooms[room].high, len(self.rooms)]}
        return self._glb.material(texture, self._images[texture], roughness=1 if room < 0 else .3, extras=reflection)

    def _primitive(self, texture, material, drawn):
        polygons = [each.face.points for each in drawn]
        points = np.concatenate(polygons)
        tints = np.repeat([linear_tint(each.face.surface) for each in drawn], list(map(len, polygons)), 0)
        gloss = self.gloss[texture](points) if texture in self.gloss else np.ones(len(points))
        return self._glb.primitive(
            points, _triangles(polygons, points), np.concatenate([each.face.normals for each in drawn]),
            np.concatenate([each.uv for each in drawn]), np.concatenate([each.light_uv for each in drawn]),
            np.column_stack([tints, gloss]), material=material)
