"""Hills, shores and pits. A Terrain can be the ground of a Site."""
from itertools import product

import numpy as np

from ..level.site import normalized
from ..level.surfaces import EARTH, PLASTER
from ..level.tiles import step

SAND, SCRUB, GRASS, ROCK = (PLASTER.tinted(.96, .84, .60), EARTH.tinted(.86, .90, .56), EARTH.tinted(.52, .78, .44),
                            EARTH.tinted(.80, .78, .78))


def bumps(x, z, size, seed=0):
    """Soft noise of about that size, between -1 and 1."""
    rng, total = np.random.default_rng(seed), 0
    for octave in range(4):
        for _ in range(3):
            turn, phase = rng.random(2) * 2 * np.pi
            along = x * np.cos(turn) + z * np.sin(turn)
            total = total + np.sin(along * 2 * np.pi / size * 1.9 ** octave + phase) * .5 ** octave
    return total / 3.2


class Terrain:
    """`height(x, z)` takes arrays; `surface(height, steepness)` says what the ground is made of, or nothing."""

    def __init__(self, height, surface):
        self.height, self.surface = height, surface

    def level(self, view, points, radius=12.0, lowest=-np.inf):
        """Makes even ground under points of the map, and returns those places."""
        places, before = [self.under(view, *point) for point in points], self.height
        levels = [max(float(before(*place)), lowest) for place in places]

        def height(x, z):
            ground = before(x, z)
            for (px, pz), own in zip(places, levels):
                ground = ground + (own - ground) * step(radius * 1.5, radius, np.hypot(x - px, z - pz))
            return ground
        self.height = height
        return places

    def build(self, site, xs, zs, cell=3.0, finer=3):
        """Cells in which one kind of ground meets another are cut up, so that its edge is smooth."""
        small = cell / finer
        x, z = np.meshgrid(np.arange(xs[0], xs[1] + small, small), np.arange(zs[0], zs[1] + small, small))
        y = self.height(x, z)
        down, right = np.gradient(y, small)
        points, normals = np.stack([x, y, z], 2), np.stack([-right, np.ones_like(y), -down], 2)
        normals /= np.linalg.norm(normals, axis=2, keepdims=True)

        def patch(row, column, size):
            surface = self.surface(y[row, column], 1 - normals[row, column, 1])
            if surface:
                corners = (row, row + size, row + size, row), (column, column, column + size, column + size)
                site.face(points[corners], surface, normals=normals[corners])

        for row, column in product(range(0, len(y) - finer, finer), range(0, len(y[0]) - finer, finer)):
            corners = product((row, row + finer), (column, column + finer))
            if len({self.surface(y[corner], 1 - normals[corner][1]) for corner in corners}) == 1:
                patch(row, column, finer)
                continue
            for off, aside in product(range(finer), repeat=2):
                patch(row + off, column + aside, 1)

    def under(self, view, x, y):
        """The x and z of the place that is seen at a point of the map."""
        height = 0.0
        for _ in range(12):
            place = view.spot(x, y, height)
            height += (float(self.height(*place)) - height) * .7
        return place

    def scatter(self, site, thing, count, xs, zs, heights, steepest=.25, apart=(), gap=13.0):
        """Puts things at random where the ground lies between these heights and is not too steep, `gap` away from places."""
        for x, z in site.rng.uniform((xs[0], zs[0]), (xs[1], zs[1]), (count, 2)):
            height = float(self.height(x, z))
            slope = normalized(np.array((self.height(x + 1, z) - height, 1, self.height(x, z + 1) - height), float))
            fits = heights[0] < height < heights[1] and 1 - slope[1] < steepest
            if fits and all(np.hypot(x - px, z - pz) > gap for px, pz in apart):
                site.put(thing, x, z, yaw=site.rng.uniform(0, 360))
