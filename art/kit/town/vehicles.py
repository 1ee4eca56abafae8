"""Wrecks: a hull over a side outline, with its paint projected from the sides, the ends and above. The nose is at +x."""
from dataclasses import dataclass, replace

import numpy as np
from scipy.ndimage import gaussian_filter

from . import grime
from .canvas import BLOCK, Canvas
from .surfaces import CLOTH, IRON, METAL, METAL_TAG, Surface, picture

RUBBER, CHROME, BLOOD = "#141414", "#8c8c88", "#58140e"
CLEARANCE = .5
BUMPER = ((.9, -.98), (.2, -.95), (-.04, -.7), (-.04, .7), (.2, .95), (.9, .98))    # how far back, share of the half width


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

    @property
    def half_length(self):
        return self.stations[-1][0]

    @property
    def height(self):
        return max(top for _, _, top in self.stations) + .1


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
    ((2.6, 3.7), None), 52)
BUS = Shape(
    ((-8.5, 2.7, 5.2), (-8.2, 2.7, 5.6), (8.1, 2.7, 5.6), (8.5, 2.7, 5.2)), 2.3, .06, (-4.6, 5), .92,
    tuple(_pane(x, x + 2.05, 2.9, 4.7) for x in np.arange(-7.9, 7, 2.28)), (-1.2, 1, 6.2, 8), (), ((3.1, 4.6), (2.6, 4.7)), 40)
LORRY_CAB = Shape(
    ((-2.5, 2.8, 4.3), (-2.3, 2.8, 4.5), (-.4, 2.8, 4.5), (.1, 2.75, 3), (2.3, 2.6, 2.85), (2.5, 2.45, 2.7)), 1.95, .1, (1.1,),
    .95,
    (((-1.9, 3.1), (-1.9, 4.1), (-.6, 4.1), (-.25, 3.1)),), (-2.1, -.1), ((-.34, .06),), pixels=44)


@dataclass(frozen=True)
class Livery:
    name: str
    shape: Shape
    colour: str
    band: str = None
    words: str = None
    ink: str = "#16181c"
    rust: float = 0.0
    burnt: bool = False

    def view(self, name):
        return Surface("vehicles", METAL_TAG, f"{self.name}_{name}")

    def pictures(self):
        views = {"right": self._side(False), "left": self._side(True), "top": self._top(),
                 "tail": self._end(0), "nose": self._end(1)}
        return {self.view(name).picture: canvas.weathered(.6) for name, canvas in views.items()}

    def _canvas(self, x0, y0, x1, y1):
        size = (round(extent * self.shape.pixels) for extent in (x1 - x0, y1 - y0))
        return Canvas(*size, self.colour, (x0, y0, x1, y1), seed=sum(self.name.encode()))

    def _age(self, canvas, low_down=0.0):
        canvas.cover("#8c887c", canvas.noise(30) * .07 + .06)
        for _ in range(canvas.size[0] // 25):
            start = canvas.rng.uniform(canvas.span[:2], canvas.span[2:])
            canvas.line([start, start + canvas.rng.normal(size=2) * (.35, .06)], "#7c7a74", .6)
        rust = canvas.noise(20) * .85 + canvas.noise(2) * .4 + canvas.noise(.7) * .15 + low_down + self.rust
        canvas.cover("#54402e", np.clip((rust - .9) * .35, 0, .5))
        canvas.cover("#9a968a", np.clip((rust - 1.85) * 12, 0, .5))
        canvas.cover("#4a3020", (rust - 2) * 14)
        if self.burnt:
            heat = canvas.noise(26) + canvas.noise(1.6) * .25
            canvas.cover("#8a5430", np.clip(heat * .8 + .3, 0, .8))
            canvas.cover("#a09a90", np.clip((heat - .9) * 3, 0, .8))
            canvas.cover("#1e1c1a", np.clip(-(heat + .3) * 1.6, 0, .85))

    def _glass(self, canvas, outline, upright=True):
        canvas.line([*outline, *outline[:2]], RUBBER, 6)
        middle = np.mean(outline, 0)
        for share, colour in zip(np.linspace(1, .6, 9), np.linspace((52, 56, 58), (20, 26, 33), 9) * (.25 if self.burnt else 1)):
            canvas.polygon(middle + (outline - middle) * share, tuple(colour.astype(int)))
        if self.burnt:
            return
        if upright:
            self._behind_glass(canvas, np.array(outline))
        if canvas.rng.random() < .45:
            self._crack(canvas, np.array(outline))

    @staticmethod
    def _behind_glass(canvas, outline):
        """The window on the far side, a seat against it, and here and there the hand of somebody who wanted to get out."""
        middle, sill, size = outline.mean(0), outline[:, 1].min() + .06, np.ptp(outline[:, 1])
        canvas.polygon(middle + (outline - middle) * .68 + (0, size * .04), "#323d48")
        seat = np.array([(-.36, 0), (-.41, .34), (-.38, .44), (-.30, .46), (-.24, .38), (-.14, 0)])
        canvas.polygon(seat * size + (middle[0], sill), "#181d23")
        if canvas.rng.random() < .4:
            palm = middle + canvas.rng.uniform(-.16, .16, 2) * size
            canvas.disc(*palm, .1, BLOOD)
            for angle in np.radians((-65, -22, -4, 14, 34)):
                canvas.line([palm, palm + np.array((np.sin(angle), np.cos(angle))) * .28], BLOOD, 2)
            for x in palm[0] + np.array((-.06, 0, .05)):
                canvas.line([(x, palm[1]), (x + .02, max(sill, palm[1] - canvas.rng.uniform(.2, .7)))], BLOOD, 1.5)

    @staticmethod
    def _crack(canvas, outline):
        impact = canvas.rng.dirichlet([4] * 4) @ outline
        edges = zip(outline, np.roll(outline, -1, 0))
        ends = np.array([a + (b - a) * share for a, b in edges for share in np.sort(canvas.rng.random(3))])
        webs = [impact + (ends - impact) * reach * canvas.rng.uniform(.7, 1.2, (len(ends), 1)) for reach in (.12, .28, .5, .8)]
        for ray in zip(*webs):
            canvas.line([point + canvas.rng.normal(size=2) * .015 for point in ray[:canvas.rng.integers(2, 5)]], "#5c666c", .6)
        canvas.line(webs[1], "#4c565c", .6)
        canvas.polygon(webs[0], "#060607")
        canvas.line(webs[0], "#7c868c", .8)

    def _side(self, mirrored):
        shape, end = self.shape, self.shape.half_length
        canvas, waist = self._canvas(-end, 0, end, shape.height), shape.stations[2][1]
        if self.band:
            canvas.rect((-end, waist - .85, end, waist - .1), self.band)
        for x in shape.doors:
            canvas.line([(x, CLEARANCE), (x, waist + .1)], "#16140f", 1.2)
            canvas.rect((x + .13, waist - .33, x + .50, waist - .18), "#22211f")
            canvas.rect((x + .15, waist - .28, x + .48, waist - .2), CHROME)
        self._age(canvas, np.linspace(-.6, 1.3, canvas.size[1])[:, None])
        canvas.line([(-end, waist - .9), (end, waist - .9)], "#22211f", 3)
        for outline in shape.side_windows:
            self._glass(canvas, outline)
        for x in shape.axles:
            canvas.disc(x, shape.wheel, shape.wheel + .26, "#1c1a18")
        canvas.cover("#2c2720", np.linspace(-1.3, .8, canvas.size[1])[:, None] + canvas.noise(6) * .1)
        if mirrored:
            canvas.mirror()
        if self.words:
            middle = .3 if mirrored else -.3
            canvas.text(self.words, (middle - end * .42, waist - .72, middle + end * .42, waist - .24), self.ink, BLOCK)
        return canvas

    def _top(self):
        shape, end, half = self.shape, self.shape.half_length, self.shape.half_width
        canvas = self._canvas(-end, -half, end, half)
        if shape.screens:
            canvas.frame((shape.screens[-1][1] + .15, -half * .76, end - .15, half * .76), "#1c1a18", 1)
        self._age(canvas, .35)
        for x0, x1 in shape.screens:
            wide0, wide1 = (_section(shape, x)[5][0] for x in (x0, x1))
            self._glass(canvas, ((x0, -wide0), (x0, wide0), (x1, wide1), (x1, -wide1)), upright=False)
        return canvas

    def _end(self, is_nose):
        shape, half = self.shape, self.shape.half_width
        canvas, lamps = self._canvas(-half, 0, half, shape.height), min(shape.stations[-is_nose][1] - .18, 1.75)
        if self.band:
            canvas.rect((-half, lamps - .3, half, lamps + .6), self.band)
        self._age(canvas, .3)
        if shape.end_windows[is_nose]:
            for x0, x1 in ((-half * .74, -.08), (.08, half * .74)):
                self._glass(canvas, _pane(x0, x1, *shape.end_windows[is_nose]))
        for y in np.arange(lamps - .25, lamps + .12, .09) if is_nose else ():
            canvas.line([(-half * .45, y), (half * .45, y)], "#0c0c0c", 3.5)
        for side in (-half, half):
            box = (side * .52, lamps - .2, side * .86, lamps + .1)
            canvas.rect(box, "#141210" if self.burnt else "#d0d0c0" if is_nose else "#9a1c14")
            for x in np.linspace(box[0], box[2], 4)[1:3]:
                canvas.line([(x, box[1]), (x, box[3])], "#3c2c28", 1)
            canvas.frame(box, RUBBER, 1.5)
        if not is_nose:
            canvas.rect((-.42, lamps - .22, .42, lamps + .08), "#b4b0a0")
            canvas.text(f"LX {canvas.rng.integers(100, 999)}", (-.38, lamps - .17, .38, lamps + .03), RUBBER)
        canvas.rect((-half, 0, half, .7), RUBBER)
        return canvas


def _section(shape, x):
    """Half of the hull at x as (z, y) pairs, from the sill to the middle of the top."""
    xs, waists, tops = zip(*shape.stations)
    waist, top = np.interp(x, xs, waists), np.interp(x, xs, tops)
    half = shape.half_width * np.interp(shape.half_length - abs(x), (0, .3, 1.5), (.9, .97, 1))
    arch = max((shape.wheel + .16) ** 2 - (x - axle) ** 2 for axle in shape.axles)
    sill = shape.wheel + np.sqrt(arch) if arch > 0 else CLEARANCE
    shoulder = half * .95 - shape.lean * (top - waist)
    return [(half * .97, sill), (half, max(sill + .02, waist - .6)), (half * .99, max(sill + .04, waist - .16)),
            (half * .95, max(sill + .06, waist)), (shoulder, max(sill + .08, top - .08)), (shoulder - .16, top), (0, top + .07)]


def _hull(site, livery):
    shape, end, half = livery.shape, livery.shape.half_length, livery.shape.half_width
    arches = [axle + (shape.wheel + .17) * share for axle in shape.axles for share in (-1, -.8, -.35, .35, .8, 1)]
    xs = [x for x, _, _ in shape.stations]
    rings = []
    for x in sorted(xs + [x for x in arches if np.abs(np.subtract(xs, x)).min() > .03]):
        section = _section(shape, x)
        rings.append([(x, y, -z) for z, y in section] + [(x, y, z) for z, y in section[-2::-1]])
    rings = np.array(rings)
    rings[1:-1, :, 1:] += gaussian_filter(site.rng.normal(size=rings[1:-1, :, 1:].shape), (.8, .8, 0)) * .05

    def dress(side, corners):
        x, y, z = (corners / (2 * end, shape.height, 2 * half)).T
        if 4 <= side < 8:
            return livery.view("top"), np.stack([.5 + x, .5 + z], 1)
        return (livery.view("right"), np.stack([.5 + x, y], 1)) if side < 4 else (livery.view("left"), np.stack([.5 - x, y], 1))

    site.skin(rings, None, closed=False, dress=dress)
    for name, ring in (("tail", rings[0][::-1]), ("nose", rings[-1])):
        across = .5 + ring[:, 2] / (2 * half) * np.sign(ring[0, 0])
        site.face(ring, livery.view(name), np.stack([across, ring[:, 1] / shape.height], 1))


def _wheels(site, x, shape):
    for side in (-1, 1):
        with site.at(x, shape.wheel - .06, side * (shape.half_width - .55), site.rng.normal() * 4, pitch=90 * side):
            site.lathe([(shape.wheel, 0), (shape.wheel, .4), (shape.wheel - .08, .5)], CLOTH.tinted(.17), 12,
                       lid=picture("wheel"))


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
    site.skin(rings, picture("tarpaulin"), closed=False)
    across_end = (hoop - hoop.min(0)) / np.ptp(hoop, axis=0)
    site.face(rings[0][::-1], picture("cargo"), across_end)
    for side in (-1, 1):
        flap = np.array([(-6.28, y, z * side) for z, y in (*hoop[:4], (-1.2, 2.9))])
        uv = np.stack([1 - np.abs(flap[:, 2]) / 2.1, (flap[:, 1] - 2.9) / 3.05], 1)
        for order in (1, -1):
            site.face(flap[::order], picture("tarpaulin_flap"), uv[::order])
        site.box((-6.3, -6.2), (1.5, 1.8), (side * 1.7 - .22, side * 1.7 + .22), METAL.tinted(.7, .15, .1))
    with site.at(-6.28, yaw=90):
        site.panel(-2, 2, 2.1, 2.5, 0, picture("stripes_yellow", METAL_TAG))
    site.face(rings[-1], picture("tarpaulin"), across_end)
    site.box((-6.25, 1.15), (1.9, 3), (-2.12, 2.12), picture("lorry_boards", METAL_TAG), skip="Y")
    site.box((-6, 1.3), (.9, 1.9), (-1.2, 1.2), IRON.tinted(.4), skip="Y")
    for x in (-4.6, -2.5):
        _wheels(site, x, cab.shape)
    site.obstacle(12.5, 4.1)


def burnt(livery):
    return replace(livery, name=f"burnt_{livery.name}", colour="#5c554e", band=None, words=None, rust=1.0, burnt=True)
