"""What breakable panes share: the drawing of their cracks, their texture, and the tool that works out their pieces.

All lengths are the game's. A pane lies in x and z; upright, z points up, so the rows of a texture run upwards too.
"""
import subprocess
import textwrap

import numpy as np
from PIL import Image, ImageDraw
from scipy import ndimage

from kit import paths
from kit.sdf import F, noise

# The face takes the lower part of the texture, what shows of the inside a strip above it.
FACE, STRIP = .875, (.90, .985)
FRAMES = {"editorUv": f"0 0 | 100 0 | 100 {FACE * 100} | 0 {FACE * 100}",
          "editorsideUv": " | ".join(f"{x * 100:g} {z * 100:g}" for x, z in (
              (.02, STRIP[0]), (.02, STRIP[1]), (.40, STRIP[1]), (.40, STRIP[0])))}


class Pattern:
    """A pane of that size around its origin, whose cracks run along the sides of polygons."""

    def __init__(self, name, width, height, **settings):
        self.name, self.width, self.height, self.settings = name, width, height, settings
        x, z = width / 2, height / 2
        self.outline = [(-x, -z), (x, -z), (x, z), (-x, z)]
        self.polygons, self.openings, self.ring = [], [], []

    def write(self):
        """Writes the drawing and its pieces. With a ring, the tool finds the polygons by itself."""
        loops = [[_rounded(corner) for corner in loop] for loop in self.polygons + self.openings]
        places = sorted({corner for loop in loops for corner in loop} | set(map(_rounded, self.outline)))
        # A crack that ends on a side makes a corner there.
        loops = [_through(loop, places) for loop in loops]
        border = _through(list(map(_rounded, self.outline)), places)
        inner = [place for place in places if place not in border]
        number = {place: i for i, place in enumerate(border + inner)}
        indices = [[number[corner] for corner in loop] for loop in loops]
        edges = sorted({tuple(sorted(side)) for loop in indices + [list(range(len(border)))]
                        for side in zip(loop, loop[1:] + loop[:1])})

        solid = indices[:len(self.polygons)]
        lists = {"editorBorderPoint": border, "editorInnerPoint": inner, "editorAllEdgesStruct": edges}
        if self.ring:
            lists["preSetPoly"] = [[number[_rounded(corner)] for corner in self.ring]]
        else:
            lists["polyData"] = solid
        if self.openings:
            lists["openings"] = indices[len(self.polygons):]
        lines = [" ".join(f'{name}="{_text(value)}"' for name, value in self.settings.items())]
        lines += [f'{name}="{value}"' for name, value in FRAMES.items() if name not in self.settings]
        for name, items in lists.items():
            text = " | ".join("_".join(f"{value:g}" for value in item) for item in items)
            wrapped = textwrap.wrap(f'{name}="{text}"', 112, subsequent_indent="  ", break_long_words=False)
            lines += [line.replace("_", " ") for line in wrapped]
        with open(paths.content(f"Patterns/{self.name}.pattern"), "w", encoding="utf-8") as file:
            file.write("<!-- Written by art/make patterns -->\n<Pattern " + "\n         ".join(lines) + "/>\n")
        subprocess.run(["dotnet", "run", "--project", "src/Desktop", "--", "--patterns", str(paths.CONTENT)], check=True)


class Canvas:
    """The texture of a pattern in the making, and for each of its texels the place, the polygon and the next crack."""

    def __init__(self, pattern, size):
        self.pattern, self.size = pattern, size
        self.face = round(size * FACE)
        column, row = np.meshgrid(np.arange(size) + .5, np.arange(size) + .5)
        self.x = (column / size - .5) * pattern.width
        self.z = (row / self.face - .5) * pattern.height
        # The strip is as deep as the pane.
        self.inside = row > self.face + .005 * size
        mask = Image.new("I", (size, size), 0)
        for number, loop in enumerate(pattern.polygons, 1):
            ImageDraw.Draw(mask).polygon([self.pixel(corner) for corner in loop], fill=number)
        self.polygon = np.array(mask)
        cracks = (self.polygon != np.roll(self.polygon, 1, 0)) | (self.polygon != np.roll(self.polygon, 1, 1))
        unit = pattern.width / size, pattern.height / self.face
        self.crack = ndimage.distance_transform_edt(~cracks, sampling=unit[::-1])

    def pixel(self, place):
        x, z = place
        return (x / self.pattern.width + .5) * self.size - .5, (z / self.pattern.height + .5) * self.face - .5

    def noise(self, size, seed, stretch=(1, 1)):
        place = np.stack([self.x.ravel(), self.z.ravel(), np.zeros(self.x.size)]).astype(F)
        return noise(place, size, seed, (*stretch, 1)).reshape(self.x.shape)

    def tone(self, seed):
        """A random number from 0 to 1 for each polygon."""
        return np.random.default_rng(seed).random(len(self.pattern.polygons) + 1)[self.polygon]

    def save(self, colour, height=None, alpha=None):
        """Colours from 0 to 1; a height in the game's units becomes the normal map."""
        picture = np.clip(colour, 0, 1)
        if alpha is not None:
            picture = np.dstack([picture, np.clip(alpha, 0, 1)])
        _save(picture, self.pattern.name, alpha is not None)
        if height is None:
            return
        texel = self.pattern.height / self.face, self.pattern.width / self.size
        up, right = np.gradient(ndimage.gaussian_filter(height, .7), *texel)
        normal = np.dstack([-right, up, np.ones_like(up)])
        _save(normal / np.linalg.norm(normal, axis=2, keepdims=True) / 2 + .5, self.pattern.name + "_normal", False)


def mixed(colour, other, share):
    return colour + (np.asarray(other, float) - colour) * np.asarray(share)[..., None]


def _save(picture, name, clear):
    image = Image.fromarray(np.round(picture * 255).astype(np.uint8))
    if clear:
        image.save(paths.content(f"Texture/Patterns/{name}.png"), optimize=True)
    else:
        image.save(paths.content(f"Texture/Patterns/{name}.jpg"), quality=90, subsampling=0, optimize=True)


def _rounded(place):
    return round(float(place[0]), 3) + 0., round(float(place[1]), 3) + 0.


def _text(value):
    return str(value).lower() if isinstance(value, bool) else value


def _through(loop, places):
    """The loop with all places that lie on its sides."""
    whole = []
    for start, end in zip(loop, loop[1:] + loop[:1]):
        along = np.subtract(end, start)
        length = np.hypot(*along)
        on_side = []
        for place in places:
            offset = np.subtract(place, start)
            share = offset @ along / length ** 2
            if 0 < share < 1 and place not in (start, end) and abs(offset[0] * along[1] - offset[1] * along[0]) / length < 2e-3:
                on_side.append((share, place))
        whole += [start] + [place for _, place in sorted(on_side)]
    return whole
