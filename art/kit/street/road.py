"""A road along x between two pavements, with its puddles, its markings and what lies about on it."""
from dataclasses import dataclass
from itertools import pairwise, product

import numpy as np

from ..level import grime
from ..level.surfaces import ASPHALT, CONCRETE, IRON, METAL_TAG, PAVING, Surface, sprite
from ..level.walk import Ground
from ..sdf import clouds, step
from . import furniture
from .houses import KERB

KERBSTONE = .45
STEP_UP = .3                            # walkers begin to step up this far before the kerb
CREASE_SPACING, FIRST_CREASE = 8, 4.3   # off the whole units, where most edges lie


@dataclass(frozen=True)
class Road:
    half_width: float                   # of the carriageway
    walls: float                        # half the distance from house to house
    surface: Surface = ASPHALT
    pavement: Surface = PAVING

    def height(self, _x, z):
        return np.interp(np.abs(z), (self.half_width - STEP_UP, self.half_width), (0, KERB))

    def ground(self, x0, x1):
        edge = self.half_width
        along = [((x0, z), (x1, z)) for z in (-edge, STEP_UP - edge, edge - STEP_UP, edge)]
        across = [((x, -edge), (x, edge)) for x in np.arange(x0 + FIRST_CREASE, x1, CREASE_SPACING)]
        return Ground(self.height, (*along, *across))

    def wetness(self, points):
        """Above one half there stands a puddle; most lie in the gutters."""
        from_middle = np.abs(points[:, 2])
        dips = clouds(points.T, 8, 720, 2, (1.5, 1, 1))
        in_gutter = step(self.half_width - 2, self.half_width, from_middle)
        return np.clip(.40 + dips * .17 + in_gutter * .1, 0, 1) * (from_middle < self.walls)

    def lay(self, site, x0, x1, cells=1):
        """Carriageway, kerbs and pavements. The road's vertices carry its wetness, so it needs many of them."""
        edge = self.half_width
        with site.sheet():
            for xs, zs in product(pairwise(np.linspace(x0, x1, cells + 1)), pairwise(np.linspace(-edge, edge, cells + 1))):
                site.slab(*xs, *zs, 0, self.surface)
        for yaw, xs in ((0, (x0, x1)), (180, (-x1, -x0))):
            with site.at(yaw=yaw):
                site.slab(*xs, edge + KERBSTONE, self.walls, KERB, self.pavement)
                site.box(xs, (0, KERB), (edge, edge + KERBSTONE), CONCRETE.tinted(.9), skip="xXyZ")

    def gutters(self, site, x0, x1):
        """Dirt along both kerbs."""
        for x, z in product(range(x0, x1, 4), (-self.half_width, self.half_width)):
            grime.on_ground(site, x, z * .96, grime.cloud(site.rng), 8, 2, (.5, .47, .4))

    def weeds(self, site, x0, x1, count):
        for x in site.rng.uniform(x0, x1, count):
            z = site.pick((-1, 1)) * site.pick((self.half_width - .1, self.half_width + KERBSTONE))
            with site.at(x, KERB * (abs(z) > self.half_width), z):
                furniture.weeds(site)

    def papers(self, site, x0, x1, z0, z1, count):
        for x, z in site.rng.uniform((x0, z0), (x1, z1), (count, 2)):
            if abs(abs(z) - self.half_width) > .5:
                with site.at(x, self.height(x, z), z):
                    furniture.paper(site)


def stripe(site, x, z, length, width, paint=grime.WHITE_PAINT, yaw=0):
    grime.on_ground(site, x, z, grime.worn_stripe(site.rng), length, width, paint, yaw)


def middle_line(site, x0, x1):
    for x in range(x0, x1, 7):
        stripe(site, x, 0, 3.6, .34, grime.YELLOW_PAINT)


def zebra_crossing(site, x, half_width):
    for z in np.arange(1.25 - half_width, half_width - .5, 1.5):
        stripe(site, x, z, 5, .85)


def manhole(site):
    site.lathe([(.95, 0), (.9, .03)], IRON, 14, lid=sprite("manhole", METAL_TAG))
