"""Brick tunnels and what runs through them. They lie along x from the frame's origin, their walkways at its height."""
from itertools import pairwise

import numpy as np

from .surfaces import CONCRETE, IRON

SEGMENTS = 8                            # of an arch
RIB = .45                               # how far it stands out


class Arch:
    """Half an ellipse over two upright walls: `width` from wall to wall, which rise to `spring`."""

    def __init__(self, width, spring, rise):
        angles = np.linspace(0, np.pi, SEGMENTS + 1)
        self.width, self.spring, self.top = width, spring, spring + rise
        self.across, self.heights = np.cos(angles) * width / 2, spring + np.sin(angles) * rise
        inwards = -np.stack([angles * 0, np.sin(angles) / rise, np.cos(angles) * 2 / width], 1)
        self.normals = inwards / np.linalg.norm(inwards, axis=1, keepdims=True)
        steps = np.hypot(np.diff(self.across), np.diff(self.heights))
        self.way = np.append(0, steps.cumsum())

    def height(self, across):
        return float(np.interp(across, self.across[::-1], self.heights[::-1]))

    def outline(self, bottom=0.0):
        """As x and y, from the lower left over the top to the lower right."""
        half, arch = self.width / 2, [*zip(self.across[::-1], self.heights[::-1])]
        return [(-half, bottom), *arch, (half, bottom)] if bottom < self.spring else arch


def vault(site, length, arch, surface, bay=8.0):
    for x0, x1 in pairwise(np.linspace(0, length, max(1, round(length / bay)) + 1)):
        for a in range(SEGMENTS):
            b = a + 1
            corners = [(x0, arch.heights[a], arch.across[a]), (x0, arch.heights[b], arch.across[b]),
                       (x1, arch.heights[b], arch.across[b]), (x1, arch.heights[a], arch.across[a])]
            uv = [(x0, arch.way[a]), (x0, arch.way[b]), (x1, arch.way[b]), (x1, arch.way[a])]
            site.face(corners, surface, uv, arch.normals[[a, b, b, a]])


def rib(site, x, arch, surface, bottom=0.0, width=1.2):
    """An arch of stone that stands out from wall and vault."""
    outer = np.array(arch.outline(bottom))
    middle = np.array((0, (arch.top + arch.spring) / 2))
    inner = outer + (middle - outer) / np.linalg.norm(middle - outer, axis=1, keepdims=True) * RIB
    inner[[0, -1], 1] = bottom
    x0, x1 = x - width / 2, x + width / 2
    for (a, b), (c, d) in zip(pairwise(inner), pairwise(outer)):
        site.face([(x0, b[1], b[0]), (x0, a[1], a[0]), (x1, a[1], a[0]), (x1, b[1], b[0])], surface)
        site.face([(x0, d[1], d[0]), (x0, c[1], c[0]), (x0, a[1], a[0]), (x0, b[1], b[0])], surface)
        site.face([(x1, b[1], b[0]), (x1, a[1], a[0]), (x1, c[1], c[0]), (x1, d[1], d[0])], surface)


def end_wall(site, arch, surface, bottom=0.0):
    """Closes a tunnel; faces -z."""
    site.face([(x, y, 0) for x, y in arch.outline(bottom)], surface)


def mouth(site, chamber, tunnel, surface):
    """The end of a vaulted chamber, into which a lower tunnel opens in the middle; faces -z."""
    with site.sheet():
        for xa, xb in pairwise(np.unique(np.concatenate([chamber.across, tunnel.across]).round(4))):
            is_open = abs(xa + xb) < tunnel.width
            ya, yb = (tunnel.height(xa), tunnel.height(xb)) if is_open else (0, 0)
            site.face([(xa, ya, 0), (xa, chamber.height(xa), 0), (xb, chamber.height(xb), 0), (xb, yb, 0)], surface)


def channel(site, x0, x1, z0, z1, depth, water, bank=CONCRETE.tinted(.5, .56, .44)):
    """Sunk into the floor, with a kerb on both sides."""
    site.box((x0, x1), (-depth, 0), (z0, z1), bank, skip="xXyY", inward=True)
    for xs in pairwise(np.linspace(x0, x1, max(1, round((x1 - x0) / 8)) + 1)):
        site.slab(*xs, z0, z1, -depth * .6, water)
    for z, way in ((z0, -1), (z1, 1)):
        site.box((x0, x1), (0, .14), sorted((z, z + way * .5)), bank.tinted(1.25), skip="xXy")


def grating(site, width, length, surface=IRON):
    """Bars over a shaft, in the frame's plane."""
    for x in np.linspace(-width / 2, width / 2, round(width / .45) + 1):
        site.box((x - .06, x + .06), (-.06, .06), (-length / 2, length / 2), surface, skip="zZ")
    for z in (-length / 2, 0, length / 2):
        site.box((-width / 2, width / 2), (-.08, .08), (z - .08, z + .08), surface, skip="xX")
