"""Where the light is measured: a grid of points on each chart, and the charts' places in the light map."""
import numpy as np
from scipy.ndimage import distance_transform_edt

from .atlas import shelves
from .site import UNIT_SQUARE, normal_of, normalized

GUTTER = 2
FINEST_SPLIT = 500


def _flatten(chart):
    """The chart's four corners and normals; leaves each face's place in it, 0 to 1, in `light_uv`."""
    first = chart.faces[0]
    if len(chart.faces) == 1 and len(first.points) == 4:
        corners, normals, first.light_uv = first.points, first.normals, UNIT_SQUARE
    else:
        normal, up = normal_of(first.points), normalized(first.points[1] - first.points[0])
        axes = np.array([np.cross(normal, up), up])
        flat = [(face.points - first.points[0]) @ axes.T for face in chart.faces]
        low, high = np.concatenate(flat).min(0), np.concatenate(flat).max(0)
        for face, places in zip(chart.faces, flat):
            face.light_uv = (places - low) / np.maximum(high - low, 1e-6)
        corners = first.points[0] + (low + UNIT_SQUARE * (high - low)) @ axes
        known, places = np.concatenate([face.normals for face in chart.faces]), np.insert(np.concatenate(flat), 0, 1, 1)
        normals = np.insert(low + UNIT_SQUARE * (high - low), 0, 1, 1) @ np.linalg.lstsq(places, known, rcond=None)[0]
    if np.linalg.norm(corners[1] - corners[0]) <= np.linalg.norm(corners[3] - corners[0]):
        return corners, normals
    for face in chart.faces:                                    # lying charts pack tighter than standing ones
        face.light_uv = face.light_uv[:, ::-1]
    return corners[[0, 3, 2, 1]], normals[[0, 3, 2, 1]]


class Layout:
    """All charts of a site, as finely divided as a light map of that size allows."""

    def __init__(self, charts, size):
        self.charts, self.size = charts, size
        self.corners, self.normals = (np.array(part, "f4") for part in zip(*map(_flatten, charts)))
        self.extents = np.linalg.norm(self.corners[:, (3, 1)] - self.corners[:, :1], axis=2)
        self.wanted = self.extents * np.array([chart.density for chart in charts])[:, None]
        self.scale, height = 1.5, np.inf
        while height > size:
            self.scale *= .97
            self.places, height = shelves(self.counts(self.scale) + GUTTER, size)
        self.places += GUTTER // 2

    def counts(self, scale):
        return np.clip(np.round(self.wanted * scale).astype(int) + 1, 2, FINEST_SPLIT)

    def light_uvs(self):
        """Each face with its coordinates in the light map. A chart's edges run through the middles of texels."""
        for chart, place, counts in zip(self.charts, self.places, self.counts(self.scale)):
            for face in chart.faces:
                yield face, (place + .5 + face.light_uv * (counts - 1)) / self.size

    def image(self, grid, values):
        image, empty = np.zeros((self.size, self.size, 3), "f4"), np.ones((self.size, self.size), bool)
        x, y = (self.places[grid.chart] + grid.cell).T
        image[y, x], empty[y, x] = values, False
        return image[tuple(distance_transform_edt(empty, return_distances=False, return_indices=True))]


class Grid:
    """The points of all charts in one row."""
    INSET, LIFT = .02, .025             # off the edges and off the face, so that a point is not shaded by its neighbours

    def __init__(self, layout, scale):
        self.counts = layout.counts(scale)
        totals = self.counts.prod(1)
        self.starts = totals.cumsum() - totals
        self.chart = np.repeat(np.arange(len(totals)), totals)
        row, column = np.divmod(np.arange(totals.sum()) - self.starts[self.chart], self.counts[self.chart, 0])
        self.cell = np.stack([column, row], 1)
        self.fraction = (self.cell / (self.counts[self.chart] - 1)).astype("f4")
        inset = np.minimum(self.INSET / np.maximum(layout.extents, 1e-6), .3)[self.chart]
        across, up = np.clip(self.fraction, inset, 1 - inset).T[:, :, None]
        weights = ((1 - across) * (1 - up), (1 - across) * up, across * up, across * (1 - up))
        self.normals = sum(layout.normals[self.chart, corner] * weights[corner] for corner in range(4))
        self.normals /= np.maximum(np.linalg.norm(self.normals, axis=1, keepdims=True), 1e-6)
        self.points = sum(layout.corners[self.chart, corner] * weights[corner] for corner in range(4)) + self.normals * self.LIFT

    def index(self, chart, cell):
        counts = self.counts[chart]
        cell = np.clip(cell, 0, counts - 1)
        return self.starts[chart] + cell[:, 1] * counts[:, 0] + cell[:, 0]

    def blurred(self, values):
        """Each point mixed with its neighbours on the same chart."""
        for step in np.eye(2, dtype=int):
            before, after = self.index(self.chart, self.cell - step), self.index(self.chart, self.cell + step)
            values = (values[before] + values * 2 + values[after]) / 4
        return values

    def resampled(self, values, finer):
        place = finer.fraction * (self.counts[finer.chart] - 1)
        cell, rest = place.astype(int), (place % 1).astype("f4")
        return sum(values[self.index(finer.chart, cell + step)] * np.where(step, rest, 1 - rest).prod(1, keepdims=True)
                   for step in UNIT_SQUARE.astype(int))
