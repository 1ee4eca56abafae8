"""The paint of the wrecks: five sprites for each, with the relief of the sheet metal painted in as lit from above."""
from dataclasses import dataclass, replace

import numpy as np
from scipy.ndimage import gaussian_filter
from scipy.spatial import cKDTree

from ..level.canvas import BLOCK, Canvas
from ..level.surfaces import METAL_TAG, Surface
from ..level.tiles import step
from .vehicles import CLEARANCE, Shape

RUBBER, CHROME, BLOOD, GAP, BARE = "#141414", "#8c8c88", "#58140e", "#100e0c", "#a09c92"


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
    fineness: float = 1                 # more pixels for those that the player stands beside

    def view(self, name):
        return Surface("vehicles", METAL_TAG, f"{self.name}_{name}")

    def sprites(self):
        views = {"right": self._side(False), "left": self._side(True), "top": self._top(),
                 "tail": self._end(0), "nose": self._end(1)}
        return {self.view(name).sprite: canvas.weathered(.2 if name == "top" else .5) for name, canvas in views.items()}

    def _canvas(self, x0, y0, x1, y1, fineness=1):
        size = (round(extent * self.shape.pixels * self.fineness * fineness) for extent in (x1 - x0, y1 - y0))
        return Canvas(*size, self.colour, (x0, y0, x1, y1), seed=sum(self.name.encode()))

    def _tone(self, brightness):
        return tuple(min(255, round(channel * brightness)) for channel in bytes.fromhex(self.colour[1:]))

    def _seam(self, canvas, points):
        canvas.line(np.add(points, (.018, -.018)), self._tone(1.4), 1)
        canvas.line(points, GAP, 1.5)

    def _age(self, canvas, low_down=0.0):
        canvas.cover("#8c887c", canvas.noise(30) * .07 + .06)
        rust = canvas.noise(20) * .85 + canvas.noise(2) * .4 + canvas.noise(.7) * .15 + low_down + self.rust
        canvas.cover("#54402e", np.clip((rust - .9) * .35, 0, .5))
        canvas.cover(BARE, np.clip((rust - 1.85) * 20, 0, .6))
        canvas.cover("#4a3020", (rust - 2) * 24)
        canvas.cover("#7c4826", (rust > 2.05) * step(0, 1, canvas.noise(1.2)) * .7)
        if self.burnt:
            _scorch(canvas)
        _dent(canvas)
        for _ in range(canvas.size[0] // 90):
            _scrape(canvas)

    def _glass(self, canvas, outline, upright=True):
        outline = np.array(outline)
        if self.burnt:
            _gutted(canvas, outline, upright)
            return
        canvas.line([*outline, *outline[:2]], CHROME, 8)
        canvas.line([*outline, *outline[:2]], RUBBER, 6)
        middle = outline.mean(0)
        for fraction, colour in zip(np.linspace(1, .6, 9), np.linspace((52, 56, 58), (20, 26, 33), 9)):
            canvas.polygon(middle + (outline - middle) * fraction, tuple(colour.astype(int)))
        (_behind_glass if upright else _behind_screen)(canvas, outline)
        if canvas.rng.random() < (.45 if upright else .8):
            _crack(canvas, outline)

    def _side(self, mirrored):
        shape, end = self.shape, self.shape.half_length
        canvas, waist = self._canvas(-end, 0, end, shape.height), shape.stations[2][1]
        if self.band:
            canvas.rect((-end, waist - .85, end, waist - .1), self.band)
        self._age(canvas, np.linspace(-.6, 1.3, canvas.size[1])[:, None])
        self._press_side(canvas, waist)
        for outline in shape.side_windows:
            self._glass(canvas, outline)
        for x in shape.axles:
            canvas.disc(x, shape.wheel + .015, shape.wheel + .3, self._tone(1.25))
            canvas.disc(x, shape.wheel, shape.wheel + .26, "#1c1a18")
        canvas.cover("#2c2720", np.linspace(-1.3, .8, canvas.size[1])[:, None] + canvas.noise(6) * .1)
        if mirrored:
            canvas.mirror()
        if self.words:
            middle = .3 if mirrored else -.3
            canvas.text(self.words, (middle - end * .42, waist - .72, middle + end * .42, waist - .24), self.ink, BLOCK)
        _shoot_up(canvas, (canvas.rng.uniform(-.8, .8) * end, waist - .25))
        for outline in shape.panels[:1]:
            for palm in np.mean(outline, 0) * (-1 if mirrored else 1, 1) + ((-.45, .1), (.3, .3)):
                _hand_print(canvas, palm, waist - .4)
        return canvas

    def _press_side(self, canvas, waist):
        """Shoulder, panels, doors and trim."""
        shape, end = self.shape, self.shape.half_length
        x, y = _places(canvas)
        _emboss(canvas, step(waist - .1, waist - .16, y) * 2.2 + step(waist - .62, waist - .68, y) * -1.6)
        for (x0, y0), _, (x1, y1), _ in shape.panels:
            _emboss(canvas, step(0, .05, np.maximum.reduce([x0 - x, x - x1, y0 - y, y - y1])) * 3)
            for rivet in np.arange(x0, x1, .21):
                canvas.disc(rivet, y1 + .17, .022, self._tone(.5))
        for door in shape.doors:
            self._seam(canvas, [(door, CLEARANCE), (door, shape.height - .45 if shape.panels else waist + .1)])
        for door in shape.doors[:-1]:
            canvas.rect((door + .13, waist - .35, door + .47, waist - .21), "#1a1918")
            canvas.fade((door + .15, waist - .29, door + .45, waist - .22), "#4c4c4a", "#6c6258" if self.burnt else "#b4b4ae")
        flap = np.array(((0, 0), (0, .26), (.3, .26), (.3, 0), (0, 0))) + (.45 - end, waist - .55)
        self._seam(canvas, flap)
        canvas.line([(-end, waist - .9), (end, waist - .9)], "#1a1918", 5)
        canvas.line([(-end, waist - .88), (end, waist - .88)], CHROME, 1)

    def _top(self):
        shape, end, half = self.shape, self.shape.half_length, self.shape.half_width
        canvas = self._canvas(-end, -half, end, half, 1 if shape.screens else .3)
        self._age(canvas, .35)
        if shape.screens:
            self._press_top(canvas)
        for x0, x1 in shape.screens:
            wide0, wide1 = (shape.section(x)[5][0] for x in (x0, x1))
            self._glass(canvas, ((x0, -wide0), (x0, wide0), (x1, wide1), (x1, -wide1)), upright=False)
        if shape.screens and not self.burnt:
            cowl = shape.screens[-1][1]
            for z in (-.95, .1):
                canvas.line([(cowl + .06, z), (cowl - .1, z + .3), (cowl - .16, z + .9)], "#060606", 2.5)
        return canvas

    def _press_top(self, canvas):
        """The bonnet with its ribs and vents, and the lid of the boot where there is one."""
        shape, end, half = self.shape, self.shape.half_length, self.shape.half_width
        (rear, _), (_, cowl) = shape.screens[0], shape.screens[-1]
        x, z = _places(canvas)
        _emboss(canvas, step(.05, 0, np.abs(z) - .62 + (x - cowl) * .12) * step(cowl + .3, cowl + .5, x) * 3)
        for x0, x1 in [(cowl + .3, end - .15)] + [(.15 - end, rear - .14)] * (len(shape.screens) - 1):
            self._seam(canvas, [(x0, -half * .76), (x0, half * .76), (x1, half * .74), (x1, -half * .74), (x0, -half * .76)])
        for slot in np.arange(.2, 1, .07):
            for side in (-1, 1):
                canvas.line([(cowl + .12, slot * side), (cowl + .24, slot * side)], GAP, 2)

    def _end(self, is_nose):
        shape, half, height = self.shape, self.shape.half_width, self.shape.end_height(is_nose)
        canvas, lamps = self._canvas(-half, 0, half, height), min(shape.stations[-is_nose][1] - .18, 1.75)
        if self.band:
            canvas.rect((-half, lamps - .3, half, lamps + .6), self.band)
        self._age(canvas, .3)
        if shape.panels and not is_nose:
            for x in (-half * .8, 0, half * .8):
                self._seam(canvas, [(x, .7), (x, height - .3)])
            canvas.rect((.08, lamps + .42, .42, lamps + .5), CHROME)
        if shape.end_windows[is_nose]:
            for x0, x1 in ((-half * .72, -.12), (.12, half * .72)):
                bottom, top = shape.end_windows[is_nose]
                self._glass(canvas, ((x0, bottom), (x0, top), (x1, top), (x1, bottom)))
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


def burnt(livery):
    return replace(livery, name=f"burnt_{livery.name}", colour="#6c645a", band=None, words=None, rust=1.0, burnt=True)


def _places(canvas):
    x0, y0, x1, y1 = canvas.span
    return np.meshgrid(np.linspace(x0, x1, canvas.size[0]), np.linspace(y1, y0, canvas.size[1]))


def _emboss(canvas, height):
    """The height is in pixels."""
    down, across = np.gradient(height)
    _shade(canvas, down + across * .6)


def _shade(canvas, slope):
    canvas.cover("#d8dce0", np.clip(slope * .35, 0, .3))
    canvas.cover("#000000", np.clip(-slope * .7, 0, .55))


def _dent(canvas):
    """Patches of flat facets, as sheet metal folds."""
    x, y = _places(canvas)
    middles = canvas.rng.uniform(canvas.span[:2], canvas.span[2:], (round(np.ptp(x) * np.ptp(y) * 3), 2))
    _, facet = cKDTree(middles * (1, .55)).query(np.dstack([x, y * .55]))
    tilt = canvas.rng.normal(size=len(middles))[facet] * step(.3, 1.5, canvas.noise(40, octaves=1))
    _shade(canvas, gaussian_filter(tilt, 1.2) * .3)


def _scrape(canvas):
    start, way = canvas.rng.uniform(canvas.span[:2], canvas.span[2:]), canvas.rng.normal(size=2) * (.45, .06)
    for shift in canvas.rng.normal(size=(4, 2)) * (.12, .035):
        canvas.line([start + shift, start + shift + way * canvas.rng.uniform(.5, 1.2)], "#86827a", .5)


def _scorch(canvas):
    """Rust where the paint has burnt off, white ash round it, and what is left of the paint, black and crazed."""
    heat = canvas.noise(34) + canvas.noise(3) * .18 + canvas.noise(.8) * .07
    canvas.cover("#7c4c30", step(-1, .4, heat) * .85)
    canvas.cover("#54301e", step(.4, 1.2, canvas.noise(1.1)) * .5)
    canvas.cover("#b0aaa0", step(1.1, 1.7, heat) * .6 + step(.25, 0, np.abs(heat + .45)) * .7)
    paint = step(-.52, -.58, heat)
    canvas.cover("#24201e", paint * .92)
    canvas.cover("#7c7268", paint * step(.16, .04, np.abs(canvas.noise(3.5, octaves=1))) * .6)


def _shoot_up(canvas, middle):
    for hole in middle + canvas.rng.normal(size=(5, 2)) * (.3, .14):
        turns = np.arange(9) * 2 * np.pi / 9
        canvas.polygon(hole + np.stack([np.cos(turns), np.sin(turns)], 1) * canvas.rng.uniform(.035, .065, (9, 1)), BARE)
        canvas.disc(*hole, .026, "#060606")


def _hand_print(canvas, palm, floor):
    canvas.disc(*palm, .09, BLOOD)
    for angle, reach in zip(np.radians((-65, -22, -4, 14, 34)), (.2, .26, .28, .27, .22)):
        canvas.line([palm, palm + np.array((np.sin(angle), np.cos(angle))) * reach], BLOOD, 2.5)
    for x in palm[0] + np.array((-.06, 0, .05)):
        canvas.line([(x, palm[1]), (x + .02, max(floor, palm[1] - canvas.rng.uniform(.2, .9)))], BLOOD, 1.5)


def _pane_places(outline, upright):
    """Maps (across, up), both from 0 to 1, into a window. Seen from above, up is the way to the roof."""
    corners = outline if upright else outline[[3, 0, 1, 2]] if outline[0, 0] > 0 else outline[[0, 3, 2, 1]]

    def place(points):
        across, up = np.array(points, float).T[:, :, None]
        left, right = corners[0] + (corners[1] - corners[0]) * up, corners[3] + (corners[2] - corners[3]) * up
        return left + (right - left) * across
    return place


def _seat(middle, half):
    """A back with its headrest, as (across, up)."""
    side = ((1, 0), (.92, .44), (.7, .52), (.2, .53), (.2, .58), (.48, .6), (.48, .76), (.3, .8))
    return [(middle - x * half, y) for x, y in side] + [(middle + x * half, y) for x, y in side[::-1]]


def _behind_screen(canvas, outline):
    """Two seats against the screen at the far end."""
    place = _pane_places(outline, upright=False)
    canvas.polygon(place(((.16, .3), (.2, .84), (.8, .84), (.84, .3))), "#2e3842")
    for middle in (.28, .72):
        canvas.polygon(place(_seat(middle, .15)), "#14181d")


def _gutted(canvas, outline, upright):
    """Charred seats against the embers inside, behind what is left of the glass."""
    place = _pane_places(outline, upright)
    canvas.polygon(outline, GAP)
    licks = canvas.rng.uniform(.55, 1, 18)
    for top, colour in zip(np.linspace(1, .1, 24), np.geomspace((22, 12, 10), (255, 115, 28), 24)):
        canvas.polygon(place([(0, 0), *zip(np.linspace(0, 1, 18), licks * top), (1, 0)]), tuple(colour.astype(int)))
    for middle, half in ((.4, .2),) if upright else ((.28, .15), (.72, .15)):
        canvas.polygon(place(_seat(middle, half)), "#0c0908")
        canvas.line(place(_seat(middle, half)), "#70381c", 1)
    for across in canvas.rng.uniform(.06, .94, 9):
        edge, tooth = canvas.rng.choice((0, 0, 1)), canvas.rng.uniform(.06, .2)
        canvas.polygon(place(((across - .05, edge), (across + .02, abs(edge - tooth)), (across + .05, edge))), "#4c504e")
    canvas.line([*outline, *outline[:2]], "#8c8074", 6)
    canvas.line([*outline, *outline[:2]], GAP, 3)


def _behind_glass(canvas, outline):
    """The window on the far side, a seat against it, and here and there the hand of somebody who wanted to get out."""
    middle, sill, size = outline.mean(0), outline[:, 1].min() + .06, np.ptp(outline[:, 1])
    canvas.polygon(middle + (outline - middle) * .68 + (0, size * .04), "#323d48")
    seat = np.array([(-.36, 0), (-.41, .34), (-.38, .44), (-.30, .46), (-.24, .38), (-.14, 0)])
    canvas.polygon(seat * size + (middle[0], sill), "#181d23")
    if canvas.rng.random() < .4:
        _hand_print(canvas, middle + canvas.rng.uniform(-.16, .16, 2) * size, sill)


def _crack(canvas, outline):
    impact = canvas.rng.dirichlet([4] * 4) @ outline
    edges = zip(outline, np.roll(outline, -1, 0))
    ends = np.array([a + (b - a) * fraction for a, b in edges for fraction in np.sort(canvas.rng.random(3))])
    webs = [impact + (ends - impact) * reach * canvas.rng.uniform(.7, 1.2, (len(ends), 1)) for reach in (.12, .28, .5, .8)]
    for ray in zip(*webs):
        canvas.line([point + canvas.rng.normal(size=2) * .015 for point in ray[:canvas.rng.integers(2, 5)]], "#5c666c", .6)
    canvas.line(webs[1], "#4c565c", .6)
    canvas.polygon(webs[0], "#060607")
    canvas.line(webs[0], "#7c868c", .8)
