"""Words sprayed on wagons: sprites that hold a piece of the wagon's own boards, so that only the paint is seen."""
import numpy as np
from scipy.ndimage import gaussian_filter

from kit.level.atlas import Tile
from kit.level.canvas import SPRAYED, Canvas
from kit.level.model import linear_tint
from kit.level.surfaces import sprite
from kit.level.tiles import mix

RESOLUTION = 76                         # texels a unit
PALE, RED, YELLOW = (.78, .80, .78), (.66, .13, .09), (.80, .62, .18)
WALLS = {name: Tile(name) for name in ("planks", "painted_metal", "corrugated")}


def _paint(words, width, height, rng):
    """How much of it covers each texel: letters, a mist round them, and runs where the can was held too long."""
    canvas, lines = Canvas(width, height, "#000000"), words.split("\n")
    for row, line in enumerate(lines):
        canvas.text(line, (.04, 1 - (row + .86) / len(lines), .96, 1 - (row + .12) / len(lines)), "#ffffff", SPRAYED)
    letters = canvas.pixels()[..., 0]
    paint = np.maximum(letters * .94, gaussian_filter(letters, 5) * .4)
    for column in rng.integers(width * .1, width * .9, 5):
        if letters[:, column].max() > .5:
            foot = np.flatnonzero(letters[:, column] > .5)[-1]
            paint[foot:foot + rng.integers(8, 26), column:column + 2] = .8
    return paint


class Graffiti:
    def __init__(self):
        self.sprites = {}

    def spray(self, site, words, colour, x, y, width, height, wall, shift=(0, 0), turned=False):
        """`wall` is the surface behind it. Its pattern is shifted against this frame, and `turned` where its u runs upwards."""
        pixels = round(width * RESOLUTION), round(height * RESOLUTION)
        across, up = np.meshgrid(np.linspace(x - width / 2, x + width / 2, pixels[0]) + shift[0],
                                 np.linspace(y + height / 2, y - height / 2, pixels[1]) + shift[1])
        ground, units = WALLS[wall.texture].sprite(), WALLS[wall.texture].units
        u, v = ((up, across) if turned else (across, up))
        column, row = (np.floor(part / units % 1 * ground.shape[0]).astype(int) % ground.shape[0] for part in (u, -v))
        paint = _paint(words, *pixels, site.rng)
        name = f"sprayed_{len(self.sprites)}"
        self.sprites[name] = mix(ground[row, column] * linear_tint(wall) ** .5, colour, paint)
        with site.detail(7, solid=False):
            site.panel(x - width / 2, x + width / 2, y - height / 2, y + height / 2, -.03, sprite(name, wall.tag))
