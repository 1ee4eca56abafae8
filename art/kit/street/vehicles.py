"""Wrecks: a hull over a side outline, with its livery projected from the sides, the ends and above. The nose is at +x."""
from dataclasses import dataclass

import numpy as np
from scipy.ndimage import gaussian_filter

from ..level import grime
from ..level.surfaces import CLOTH, IRON, METAL, METAL_TAG, sprite

CLEARANCE = .5
BUMPER = ((.9, -.98), (.2, -.95), (-.04, -.7), (-.04, .7), (.2, .95), (.9, .98))    # how far back, fraction of the half width


@dataclass(frozen=True)
class Shape:
    stations: tuple                     # x, height of the waist, height of the top; from tail to nose
    half_width: float
    lean: float                         # how far the sides draw in for each unit above the waist
    axles: tuple
    wheel: float
    side_windows: tuple                 # polygons in x and y
    doors: tuple                        # x of the seams
    screens: tuple = ()                 # from x to x: the glass that is seen from above
    end_windows: tuple = (None, None)   # from y to y, at tail and nose
    pixels: int = 70                    # a unit
    panels: tuple = ()                  # polygons that are pressed into the sides

    @property
    def half_length(self):
        return self.stations[-1][0]

    @property
    def height(self):
        return max(top for _, _, top in self.stations) + .1

    def end_height(self, is_nose):
        return self.stations[-is_nose][2] + .1

    def section(self, x):
        """Half of the hull at x as (z, y) pairs, from the sill to the middle of the top."""
        xs, waists, tops = zip(*self.stations)
        waist, top = np.interp(x, xs, waists), np.interp(x, xs, tops)
        half = self.half_width * np.interp(self.half_length - abs(x), (0, .3, 1.5), (.9, .97, 1))
        arch = max((self.wheel + .16) ** 2 - (x - axle) ** 2 for axle in self.axles)
        sill = self.wheel + np.sqrt(arch) if arch > 0 else CLEARANCE
        shoulder = half * .95 - self.lean * (top - waist)
        return [(half * .97, sill), (half, max(sill + .02, waist - .6)), (half * .99, max(sill + .04, waist - .16)),
                (half * .95, max(sill + .06, waist)), (shoulder, max(sill + .08, top - .08)), (shoulder - .16, top),
                (0, top + .07)]


def _pane(x0, x1, y0, y1):
    return (x0, y0), (x0, y1), (x1, y1), (x1, y0)


SALOON = Shape(
    ((-4.25, 1.5, 1.62), (-4.05, 1.72, 1.84), (-2.85, 1.78, 1.92), (-1.85, 1.78, 2.68), (-1.4, 1.78, 2.76), (.2, 1.76, 2.76),
     (.6, 1.76, 2.68), (1.8, 1.74, 1.88), (3.95, 1.52, 1.64), (4.25, 1.36, 1.46)), 1.72, .36, (-2.5, 2.65), .64,
    (((-2.35, 1.86), (-1.65, 2.52), (-.55, 2.56), (-.55, 1.86)), ((-.35, 1.86), (-.35, 2.56), (.45, 2.52), (1.4, 1.86))),
    (-1.9, -.45, 1.55), ((-2.75, -1.92), (.68, 1.74)))
VAN = Shape(
    ((-4.8, 2.2, 4.1), (-4.6, 2.2, 4.3), (1.9, 2.2, 4.3), (2.4, 2.2, 4.1), (3.5, 2.15, 2.45), (4.55, 1.85, 2.05),
     (4.8, 1.6, 1.75)),
    1.9, .12, (-2.8, 3.1), .72, (((1.1, 2.45), (1.1, 3.75), (2.2, 3.75), (3.05, 2.45)),), (-1.6, .8, 3.2), ((2.5, 3.44),),
    ((2.6, 3.7), None), 52, (_pane(-4.35, -1.85, 2.45, 3.8), _pane(-1.35, .55, 2.45, 3.8)))
BUS = Shape(
    ((-8.5, 2.7, 5.2), (-8.2, 2.7, 5.6), (8.1, 2.7, 5.6), (8.5, 2.7, 5.2)), 2.3, .06, (-4.6, 5), .92,
    tuple(_pane(x, x + 2.05, 2.9, 4.7) for x in np.arange(-7.9, 7, 2.28)), (-1.2, 1, 6.2, 8), (), ((3.1, 4.6), (2.6, 4.7)), 40)
LORRY_CAB = Shape(
    ((-2.5, 2.8, 4.3), (-2.3, 2.8, 4.5), (-.4, 2.8, 4.5), (.1, 2.75, 3), (2.3, 2.6, 2.85), (2.5, 2.45, 2.7)), 1.95, .1, (1.1,),
    .95,
    (((-1.9, 3.1), (-1.9, 4.1), (-.6, 4.1), (-.25, 3.1)),), (-2.1, -.1), ((-.34, .06),), pixels=44)


def _hull(site, livery):
    shape, end, half = livery.shape, livery.shape.half_length, livery.shape.half_width
    arches = [axle + (shape.wheel + .17) * fraction for axle in shape.axles for fraction in (-1, -.8, -.35, .35, .8, 1)]
    xs = [x for x, _, _ in shape.stations]
    rings = []
    for x in sorted(xs + [x for x in arches if np.abs(np.subtract(xs, x)).min() > .03]):
        section = shape.section(x)
        rings.append([(x, y, -z) for z, y in section] + [(x, y, z) for z, y in section[-2::-1]])
    rings = np.array(rings)
    rings[1:-1, :, 1:] += gaussian_filter(site.rng.normal(size=rings[1:-1, :, 1:].shape), (.8, .8, 0)) * .05

    def dress(side, corners):
        x, y, z = (corners / (2 * end, shape.height, 2 * half)).T
        if 4 <= side < 8:
            return livery.view("top"), np.stack([.5 + x, .5 + z], 1)
        return (livery.view("right"), np.stack([.5 + x, y], 1)) if side < 4 else (livery.view("left"), np.stack([.5 - x, y], 1))

    site.skin(rings, None, closed=False, dress=dress)
    for is_nose, (name, ring) in enumerate((("tail", rings[0][::-1]), ("nose", rings[-1]))):
        across = .5 + ring[:, 2] / (2 * half) * np.sign(ring[0, 0])
        site.face(ring, livery.view(name), np.stack([across, ring[:, 1] / shape.end_height(is_nose)], 1))


def _wheels(site, x, shape):
    for side in (-1, 1):
        with site.at(x, shape.wheel - .06, side * (shape.half_width - .55), site.rng.normal() * 4, pitch=90 * side):
            site.lathe([(shape.wheel, 0), (shape.wheel, .4), (shape.wheel - .08, .5)], CLOTH.tinted(.17), 12,
                       lid=sprite("wheel"))


def _body(site, livery):
    shape, end, half = livery.shape, livery.shape.half_length, livery.shape.half_width
    with site.detail(8), site.at(pitch=site.rng.normal() * 1.2, roll=site.rng.normal() * .7):
        _hull(site, livery)
        site.box((.2 - end, end - .2), (CLEARANCE - .08, 1.35), (.5 - half, half - .5), IRON.tinted(.3), skip="Y")
        for x in (-end, end):
            path = [(x - np.sign(x) * back, .76, half * across) for back, across in BUMPER]
            site.pipe(path, (.02, .16, .17, .17, .16, .02), IRON.tinted(.6 if livery.burnt else 1.2), 6)
        for x in shape.axles:
            _wheels(site, x, shape)
        for z in (-half, half) if shape.screens else ():
            x, y = shape.screens[-1][1] - .35, shape.stations[2][1] + .15
            site.box((x, x + .1), (y, y + .2), (z - .17, z + .17), IRON)


def vehicle(site, livery):
    _body(site, livery)
    length, width = 2 * livery.shape.half_length, 2 * livery.shape.half_width
    site.obstacle(length, width)
    spread, colour = (1.9, grime.SOOT) if livery.burnt else (1.1, grime.OIL)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), length * spread, width * spread * 1.4, colour)


def lorry(site, cab):
    """12.5 long, under a tarpaulin."""
    with site.at(3.75):
        _body(site, cab)
    hoop = np.array([(-2.1, 2.9), (-2.1, 5), (-1.6, 5.7), (0, 5.95), (1.6, 5.7), (2.1, 5), (2.1, 2.9)])
    rings = [[(x, y - slack * (y > 3), z * (1 - slack * .3 * (y > 3))) for z, y in hoop]
             for x, slack in zip(np.linspace(-6.2, 1.1, 9), [0, .14] * 5)]
    site.skin(rings, sprite("tarpaulin"), closed=False)
    across_end = (hoop - hoop.min(0)) / np.ptp(hoop, axis=0)
    site.face(rings[0][::-1], sprite("cargo"), across_end)
    for side in (-1, 1):
        flap = np.array([(-6.28, y, z * side) for z, y in (*hoop[:4], (-1.2, 2.9))])
        uv = np.stack([1 - np.abs(flap[:, 2]) / 2.1, (flap[:, 1] - 2.9) / 3.05], 1)
        for order in (1, -1):
            site.face(flap[::order], sprite("tarpaulin_flap"), uv[::order])
        site.box((-6.3, -6.2), (1.5, 1.8), (side * 1.7 - .22, side * 1.7 + .22), METAL.tinted(.7, .15, .1))
    with site.at(-6.28, yaw=90):
        site.panel(-2, 2, 2.1, 2.5, 0, sprite("stripes_yellow", METAL_TAG))
    site.face(rings[-1], sprite("tarpaulin"), across_end)
    site.box((-6.25, 1.15), (1.9, 3), (-2.12, 2.12), sprite("lorry_boards", METAL_TAG), skip="Y")
    site.box((-6, 1.3), (.9, 1.9), (-1.2, 1.2), IRON.tinted(.4), skip="Y")
    for x in (-4.6, -2.5):
        _wheels(site, x, cab.shape)
    site.obstacle(12.5, 4.1)
