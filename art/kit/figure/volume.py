"""A costly distance field sampled once, so that meshing, normals and shade can ask it as often as they like."""
from itertools import combinations

import numpy as np
from scipy.ndimage import map_coordinates, zoom

from ..sdf import F, spread


class Volume:
    def __init__(self, field, low, high, cell):
        self.low, self.high, self.cell = np.array(low, F), np.array(high, F), F(cell)
        counts = np.ceil((self.high - self.low) / (cell * 8)).astype(int) + 1
        self.grid = self._sample(field, np.indices(counts).reshape(3, -1), 8).reshape(counts)
        for stride in (4, 2, 1):
            self.grid = zoom(self.grid, [(2 * n - 1) / n for n in self.grid.shape], order=1)
            near = np.nonzero(np.abs(self.grid) < cell * stride * 2.4)
            self.grid[near] = self._sample(field, np.stack(near), stride)
        self._close_pinches(near)

    def _sample(self, field, indices, stride):
        return spread(field, self.low[:, None] + indices.astype(F) * self.cell * F(stride))

    def _close_pinches(self, near):
        """Where two samples inside touch only across a diagonal, the mesh would pinch and could not be thinned out."""
        values, strides = self.grid.reshape(-1), np.array(self.grid.strides) // self.grid.itemsize
        cells = np.ravel_multi_index(near, self.grid.shape)
        cells = cells[cells < values.size - strides.sum()]
        values[cells] = np.copysign(np.maximum(np.abs(values[cells]), self.cell * F(.03)), values[cells])
        for _ in range(6):
            for u, v in combinations(strides, 2):
                square = cells + np.array([[0], [u], [u + v], [v]])
                a, b, c, d = values[square] < 0
                pinched = square[:, (a == c) & (b == d) & (a != b)]
                values[pinched] = np.minimum(values[pinched], self.cell * F(-.03))

    def __call__(self, p):
        return map_coordinates(self.grid, (p - self.low[:, None]) / self.cell, order=1, mode="nearest")
