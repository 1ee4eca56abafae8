"""Rooms and tunnels under the ground, with what lies above them taken off."""
import numpy as np

from ..level.surfaces import CONCRETE, EARTH

CELL = 2.0


class Cutaway:
    """The outline is the sum of passages, rooms and basins. Floors lie at height 0 of the frame."""

    def __init__(self):
        self._shapes = []

    def passage(self, path, half_width):
        path = np.asarray(path, float)

        def distance(places):
            found = np.full(len(places), np.inf)
            for start, end in zip(path, path[1:]):
                way = end - start
                along = np.clip((places - start) @ way / (way @ way), 0, 1)
                found = np.minimum(found, np.linalg.norm(places - start - np.outer(along, way), axis=1))
            return found - half_width
        self._shapes.append(distance)

    def room(self, x, z, width, depth, yaw=0.0, corner=.5):
        turn = np.radians(yaw)
        axes = np.array([(np.cos(turn), np.sin(turn)), (-np.sin(turn), np.cos(turn))])

        def distance(places):
            outside = np.abs((places - (x, z)) @ axes) - np.array((width, depth)) / 2 + corner
            return np.linalg.norm(np.maximum(outside, 0), axis=1) + np.minimum(outside.max(1), 0) - corner
        self._shapes.append(distance)

    def basin(self, x, z, radius):
        self._shapes.append(lambda places: np.linalg.norm(places - (x, z), axis=1) - radius)

    def distance(self, places):
        """Negative in the open."""
        return np.min([shape(places) for shape in self._shapes], 0)

    def build(self, site, xs, zs, height=8.0, ground=EARTH.tinted(.5), wall=CONCRETE.tinted(.6), rim=CONCRETE, rim_width=1.1):
        """Fills everything between the outlines with ground, whose cut surface lies at that height."""
        across, along = np.arange(xs[0], xs[1] + CELL, CELL), np.arange(zs[0], zs[1] + CELL, CELL)
        places = np.stack(np.meshgrid(across, along), 2)
        is_solid = self.distance((places[:-1, :-1] + CELL / 2).reshape(-1, 2)).reshape(len(along) - 1, -1) > 0
        around = np.pad(is_solid, 1, "edge")
        corners = np.stack([around[:-1, :-1], around[1:, :-1], around[:-1, 1:], around[1:, 1:]])
        on_outline = corners.any(0) & ~corners.all(0)
        slope = np.zeros_like(places)
        for _ in range(3):                                      # what lies between both is drawn onto the outline
            outline = places[on_outline]
            slope[on_outline] = self._slope(outline)
            places[on_outline] = outline - slope[on_outline] * self.distance(outline)[:, None]
        is_bent = on_outline[:-1, :-1] | on_outline[1:, 1:] | on_outline[:-1, 1:] | on_outline[1:, :-1]

        def top(row, first, last):
            corners = places[row, first], places[row + 1, first], places[row + 1, last + 1], places[row, last + 1]
            site.face([(x, height, z) for x, z in corners], ground)

        for row in range(len(along) - 1):
            first = None
            for column in range(len(across)):
                goes_on = column < len(across) - 1 and is_solid[row, column] and not is_bent[row, column]
                if goes_on and first is None:
                    first = column
                if not goes_on and first is not None:
                    top(row, first, column - 1)
                    first = None
                if column < len(across) - 1 and is_solid[row, column] and is_bent[row, column]:
                    top(row, column, column)
        for row, column in np.argwhere(is_solid[:, :-1] != is_solid[:, 1:]):
            self._edge(site, places, slope, (row, column + 1), (row + 1, column + 1), height, wall, rim, rim_width)
        for row, column in np.argwhere(is_solid[:-1] != is_solid[1:]):
            self._edge(site, places, slope, (row + 1, column), (row + 1, column + 1), height, wall, rim, rim_width)

    def _slope(self, places):
        step = .05
        slope = np.stack([self.distance(places + off) - self.distance(places - off) for off in ((step, 0), (0, step))], 1)
        return slope / np.maximum(np.linalg.norm(slope, axis=1, keepdims=True), 1e-6)

    @staticmethod
    def _edge(site, places, slope, start, end, height, wall, rim, rim_width):
        (ax, az), (bx, bz) = places[start], places[end]
        site.face([(ax, 0, az), (ax, height + .2, az), (bx, height + .2, bz), (bx, 0, bz)], wall)
        (cx, cz), (dx, dz) = places[start] + slope[start] * rim_width, places[end] + slope[end] * rim_width
        site.face([(ax, height + .2, az), (cx, height + .2, cz), (dx, height + .2, dz), (bx, height + .2, bz)], rim)
