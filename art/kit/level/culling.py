"""Spares the renderer what it can't see: drops faces that no eye ever meets, and cuts the rest into chunks by place."""
import numpy as np

from . import walk
from .rays import Tracer, triangles_of
from .site import area

EYE_HEIGHT, EYE_SPACING = 3.3, 3.0
FLIGHT_HEIGHTS, FLIGHT_SPACING = (14, 26, 40), 15.0
HALF_VIEW = np.tan(np.radians(22.5)) * np.array((16 / 9, 1))     # of the hero's camera, across and up
HEADINGS = np.arange(8) * np.pi / 4
EYES_TRIED = 100
SPOT_SPACING, MOST_RINGS = 2.5, 8       # of the places at which a face is looked at
TOO_LARGE_TO_JUDGE = 400                # square units: the far ground may show through any gap
TRIANGLES_A_DRAW = 120                  # that cost as much as one more draw call


def _grid(floors, spacing):
    corners = np.concatenate([floor.outline for floor in floors])
    x, z = np.meshgrid(*(np.arange(low, high + spacing, spacing) for low, high in zip(corners.min(0), corners.max(0))))
    return np.stack([x.ravel(), z.ravel()], 1)


def eyes_of(site):
    """Where somebody may stand and look."""
    places = _grid(site.floors, EYE_SPACING)
    heights = walk.standing_heights(site, places)
    floor, place = np.nonzero(np.isfinite(heights))
    return np.insert(places[place], 1, heights[floor, place] + EYE_HEIGHT, 1)


def eyes_above(site):
    """From where flights show the level."""
    places = _grid(site.floors, FLIGHT_SPACING)
    return np.concatenate([np.insert(places, 1, height, 1) for height in FLIGHT_HEIGHTS])


def seen_faces(site, eyes, already=False):
    """Whether any of these eyes sees each face: its middle, a point near one of its corners, or on a large one others between.

    Those `already` seen need no look."""
    faces = site.faces
    polygons = [face.points for face in faces]
    tracer = Tracer(np.concatenate(polygons), triangles_of(polygons))
    middles, normals = (np.array([getattr(face, part).mean(0) for face in faces]) for part in ("points", "normals"))
    spots = [_spots(points) + normal * .02 for points, normal in zip(polygons, normals)]
    owners, spots = np.repeat(np.arange(len(faces)), list(map(len, spots))), np.concatenate(spots)
    seen = np.array([area(points) > TOO_LARGE_TO_JUDGE for points in polygons]) | already
    for eye in np.random.default_rng(0).permutation(eyes):
        facing = np.einsum("ij,ij->i", normals, eye - middles) > -.5
        tried = np.flatnonzero((~seen & facing)[owners])
        seen[owners[tried[tracer.is_clear(spots[tried], eye - spots[tried], .999)]]] = True
    return seen


def _spots(points):
    """Where a polygon is looked at. The larger it is, the more may hide all but a part of it."""
    middle = points.mean(0)
    rings = int(np.clip(np.ceil(np.sqrt(area(points)) / SPOT_SPACING), 1, MOST_RINGS))
    return np.concatenate([[middle], *(middle + (_divided(points, ring) - middle) * ring / rings * .9
                                       for ring in range(1, rings + 1))])


def _divided(points, count):
    """Its corners, and `count` - 1 places on each edge."""
    along = np.arange(count)[:, None, None] / count
    return (points + (np.roll(points, -1, 0) - points) * along).reshape(-1, 3)


class Chunker:
    """Cuts faces into chunks so that a walker's camera draws the fewest triangles in the fewest calls."""

    def __init__(self, faces, eyes):
        self.low, self.high = (np.array([getattr(face.points, end)(0) for face in faces]) for end in ("min", "max"))
        self.middles = (self.low + self.high) / 2
        self.triangles = np.array([len(face.points) - 2 for face in faces])
        ahead = np.stack([np.cos(HEADINGS), HEADINGS * 0, np.sin(HEADINGS)], 1)
        aside, up = np.stack([-ahead[:, 2], HEADINGS * 0, ahead[:, 0]], 1), np.array((0, 1, 0))
        across, upwards = HALF_VIEW
        self.planes = np.stack([ahead * across + aside, ahead * across - aside, ahead * upwards + up, ahead * upwards - up], 1)
        eyes = eyes[np.linspace(0, len(eyes) - 1, EYES_TRIED).astype(int)]
        self.offsets = np.einsum("hpk,ek->ehp", self.planes, eyes)

    def chunks(self):
        """Lists of indices of faces."""
        return list(self._cut(np.arange(len(self.triangles))))

    def _cut(self, members):
        halves = self._best_cut(members)
        if halves:
            yield from self._cut(halves[0])
            yield from self._cut(halves[1])
        else:
            yield members

    def _best_cut(self, members):
        best, whole = (0, None), self._cost(members)
        for places in self.middles[members].T:
            for fraction in (.3, .5, .7):
                below = places <= np.quantile(places, fraction)
                if not below.all():
                    halves = members[below], members[~below]
                    best = max(best, (whole - sum(map(self._cost, halves)), halves), key=lambda cut: cut[0])
        return best[1]

    def _cost(self, members):
        """What it costs on average over all eyes and headings."""
        reach = np.where(self.planes > 0, self.high[members].max(0), self.low[members].min(0))
        in_view = ((reach * self.planes).sum(2) >= self.offsets).all(2).mean()
        return in_view * (self.triangles[members].sum() + TRIANGLES_A_DRAW)
