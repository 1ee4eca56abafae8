"""Turns the picture of a place into a plan that somebody drew over: outlines, hatching, wax pencil, worn paper."""
from dataclasses import dataclass

import numpy as np
from scipy.ndimage import distance_transform_edt, gaussian_filter, map_coordinates, zoom

from ..level.tiles import step
from .view import MIDDLE, WIDTH

INK = np.array((.012, .016, .022), "f4")
WHITE_WAX, RED_WAX = (.80, .82, .78), (.86, .13, .08)
GRID = 100                              # units between the grid's lines
SHEET = 1490, 652                       # beyond it the drawing has all but worn off


@dataclass(frozen=True)
class Paper:
    tint: tuple = (1, 1, 1)             # of the whole sheet
    wash: float = .35                   # how far colours give way to the tint
    exposure: float = 1.0
    folds: tuple = (-2 / 3, -.22, .24, .68)


def noise(shape, grain, seed, stretch=(1, 1)):
    """Soft noise with bumps of that width in pixels, deviation 1."""
    coarse = max(1, int(min(grain * min(stretch) / 3, 24)))
    small = np.random.default_rng(seed).standard_normal([side // coarse + 4 for side in shape]).astype("f4")
    small = gaussian_filter(small, np.multiply(stretch, grain / coarse))
    bumps = zoom(small, coarse, order=1)[:shape[0], :shape[1]] if coarse > 1 else small[:shape[0], :shape[1]]
    return (bumps - bumps.mean()) / bumps.std()


def _shift(buffer, down, across):
    return np.roll(buffer, (-down, -across), (0, 1))


def outlines(survey):
    """Strong where something stands before something else, weaker where surfaces meet."""
    pixel = survey.view.size_of_pixel(np.minimum(survey.distance, 1e4), survey.size[0])
    silhouette, crease = (np.zeros(survey.distance.shape, "f4") for _ in range(2))
    for down, across in ((0, 1), (1, 0)):
        away = _shift(survey.places, down, across) - survey.places
        off_plane = np.minimum(np.abs((away * survey.normals).sum(2)),
                               np.abs((away * _shift(survey.normals, down, across)).sum(2))) / pixel
        bend = 1 - (survey.normals * _shift(survey.normals, down, across)).sum(2)
        silhouette = np.maximum(silhouette, step(5, 16, off_plane))
        changes = _shift(survey.surface, down, across) != survey.surface
        crease = np.maximum(crease, np.maximum(step(.2, .6, bend), changes * .45))
    return silhouette, crease


def _drawn(lines, scale, seed):
    """By a hand that trembles and presses unevenly."""
    rows, columns = np.mgrid[:lines.shape[0], :lines.shape[1]].astype("f4")
    places = [axis + noise(lines.shape, 26 * scale, seed + number) * .7 * scale for number, axis in enumerate((rows, columns))]
    pressure = np.clip(.85 + noise(lines.shape, 34 * scale, seed + 2) * .25, .35, 1.15)
    return np.clip(map_coordinates(lines, places, order=1, mode="nearest") * pressure, 0, 1)


def inked(survey, image, paper, scale, seed=1):
    """`image` is linear light, `scale` the pixels a unit. The result is as the screen shows it."""
    light = image * paper.exposure
    light = light / (1 + light * .55)
    grey = light @ np.array((.3, .55, .15), "f4")
    light = light + (grey[..., None] * paper.tint - light) * paper.wash
    shown = np.clip(light, 0, 1) ** (1 / 2.2)

    silhouette, crease = (lines * (1 - survey.hidden) for lines in outlines(survey))
    thick = gaussian_filter(silhouette, .55 * scale) * 2.3
    thin = gaussian_filter(crease, .3 * scale) * 1.25
    shines = gaussian_filter((survey.glow.max(2) > .2).astype("f4"), .6 * scale)
    lines = _drawn(np.clip(np.maximum(thick, thin * .62), 0, 1) * (1 - np.clip(shines * 1.4, 0, .8)), scale, seed)
    rim = _drawn(np.clip(_shift(thick, -int(1.5 * scale), -int(scale)), 0, 1), scale, seed) * (1 - lines)

    rows, columns = np.mgrid[:grey.shape[0], :grey.shape[1]].astype("f4") / scale
    waver = noise(grey.shape, 40 * scale, seed + 5) * 1.5
    strokes = step(.25, .8, np.sin((rows + columns * .8 + waver) * 1.35))
    hatching = strokes * step(-1.4, .3, noise(grey.shape, 9 * scale, seed + 6)) * step(.16, .03, grey) * .28
    shown = shown * (1 - hatching[..., None])
    shown = shown + rim[..., None] * (.05 + shown * .22)
    return shown + (INK ** (1 / 2.2) - shown) * (lines * .9)[..., None]


def _units(shape):
    """The place of every pixel on the map."""
    rows, columns = np.mgrid[:shape[0], :shape[1]].astype("f4")
    scale = shape[1] / WIDTH
    return (columns + .5) / scale - WIDTH / 2 + MIDDLE, (shape[0] / 2 - rows - .5) / scale


def on_paper(shown, paper, seed=1):
    """Grid, folds, stains, and edges from which the drawing has worn off."""
    shape, scale = shown.shape[:2], shown.shape[1] / WIDTH
    x, y = _units(shape)
    fibres = noise(shape, .7 * scale, seed + 20, (1, 2.5)) * .018 + noise(shape, 5 * scale, seed + 21) * .012
    stains = step(.9, 2.2, noise(shape, 60 * scale, seed + 22)) * .16
    shown = shown * (1 + fibres - stains)[..., None] + (fibres * .25)[..., None]

    faded = np.clip(.6 + noise(shape, 30 * scale, seed + 23) * .35, 0, 1)
    to_line = [np.abs((axis + GRID / 2) % GRID - GRID / 2) for axis in (x - MIDDLE, y)]
    at_crossing = step(7, 5, np.maximum(*to_line))
    grid = step(.9, .3, np.minimum(*to_line)) * (.5 + .5 * at_crossing)
    shown = shown + (grid * faded * .17)[..., None] * np.array(paper.tint, "f4")

    for number, fold in enumerate(paper.folds):
        bent = x - MIDDLE - fold * WIDTH / 2 + noise(shape, 50 * scale, seed + 30 + number) * .5
        shown = shown * (1 + step(5, 0, np.abs(bent)) * np.sign(bent) * .13)[..., None]
        bare = step(1.6, .2, np.abs(bent)) * step(.2, 1.4, noise(shape, 4 * scale, seed + 40 + number))
        shown = shown + bare[..., None] * .10
    across = y + noise(shape, 50 * scale, seed + 50) * .5
    shown = shown * (1 + step(5, 0, np.abs(across)) * np.sign(across) * .1)[..., None]

    inside = np.minimum(SHEET[1] / 2 - np.abs(y), SHEET[0] / 2 - np.abs(x - MIDDLE))
    ragged = inside + noise(shape, 22 * scale, seed + 60) * 7 + noise(shape, 4 * scale, seed + 61) * 2.5
    shown = shown * (.42 + .58 * step(-8, 110, inside))[..., None]
    to_end = np.minimum(shape[0] / scale / 2 - np.abs(y), WIDTH / 2 - np.abs(x - MIDDLE))
    torn = step(0, 2.5, ragged) * step(10, 3, ragged)
    kept = step(0, 30, to_end) * (1 - step(3, -1, ragged) * .72)
    return shown * kept[..., None] + torn[..., None] * np.array(paper.tint, "f4") * .07


class Wax:
    """A grease pencil on the finished sheet. Places are points of the map."""

    def __init__(self, shown, seed=1):
        self.shown, self.scale, self.rng = shown, shown.shape[1] / WIDTH, np.random.default_rng(seed)
        fine, coarse = (noise(shown.shape[:2], size * self.scale, seed + 70) for size in (.55, 6))
        self._grain = step(-1.7, -.3, fine + coarse * .4)

    def stroke(self, path, colour=WHITE_WAX, width=4.4, strength=.82):
        """Along a path of points, thinner where the hand is quick."""
        path = np.asarray(path, "f4")
        steps = np.linalg.norm(np.diff(path, axis=0), axis=1).cumsum()
        along = np.arange(0, steps[-1], .5)
        path = np.stack([np.interp(along, np.append(0, steps), axis) for axis in path.T], 1)
        rows, columns = self._pixels(path)
        margin = int(width * self.scale * 2) + 2
        top, left = int(rows.min()) - margin, int(columns.min()) - margin
        shape = int(np.ptp(rows)) + 2 * margin + 2, int(np.ptp(columns)) + 2 * margin + 2
        ink = np.zeros(shape, "f4")
        sway = gaussian_filter(self.rng.standard_normal((2, len(path))), (0, 24)) * 5 * self.scale
        cells = np.array((rows - top, columns - left)) + sway
        ink[tuple(np.clip(cells, 0, np.subtract(shape, 1)[:, None]).astype(int))] = 1
        rough = gaussian_filter(self.rng.standard_normal(shape), .8 * self.scale) * self.scale * .5
        ink = step(.62, .38, (distance_transform_edt(ink < .5) + rough) / width / self.scale)
        window = slice(max(top, 0), top + shape[0]), slice(max(left, 0), left + shape[1])
        ink = ink[max(-top, 0):, max(-left, 0):][:self.shown[window].shape[0], :self.shown[window].shape[1]]
        cover = (ink * self._grain[window] * strength)[..., None]
        self.shown[window] += (np.array(colour, "f4") - self.shown[window]) * cover

    def ring(self, x, y, wide=62, high=50, colour=WHITE_WAX, turns=1.12, **pressing):
        """Closed in haste, so that its ends overlap."""
        turn = self.rng.random() * 2 * np.pi + np.linspace(0, turns * 2 * np.pi, 90)
        size = 1 + np.linspace(-.05, .06, 90)
        self.stroke(np.stack([x + np.cos(turn) * wide * size, y + np.sin(turn) * high * size], 1), colour, **pressing)

    def arrow(self, start, end, bend=.18, colour=WHITE_WAX, **pressing):
        start, end = np.array(start, float), np.array(end, float)
        aside = np.array((start[1] - end[1], end[0] - start[0])) * bend
        t = np.linspace(0, 1, 40)[:, None]
        path = start * (1 - t) ** 2 + 2 * t * (1 - t) * ((start + end) / 2 + aside) + end * t ** 2
        self.stroke(path, colour, **pressing)
        back = np.arctan2(*(path[-6] - end)[::-1])
        for side in (-.5, .5):
            self.stroke([end, end + 21 * np.array((np.cos(back + side), np.sin(back + side)))], colour, **pressing)

    def cross(self, x, y, size=13, colour=RED_WAX, **pressing):
        for slant in (-1, 1):
            self.stroke([(x - size, y - size * slant), (x + size, y + size * slant * .9)], colour, **pressing)

    def _pixels(self, path):
        x, y = path.T
        return self.shown.shape[0] / 2 - y * self.scale, (x - MIDDLE + WIDTH / 2) * self.scale
