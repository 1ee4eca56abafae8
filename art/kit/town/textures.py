"""The few textures that a whole town is drawn with: tiles that repeat, and atlases of pictures."""
import numpy as np
from PIL import Image

from .. import tiles
from .texels import shelves

ATLAS_WIDTH, ATLAS_BORDER = 2048, 6


def image_of(pixels):
    return Image.fromarray((np.clip(pixels, 0, 1) * 255 + .5).astype("u1"))


def _mean_colour(pixels):
    return (np.clip(pixels, 0, 1) ** 2.2).mean((0, 1))


class Tile:
    def __init__(self, name):
        painter, self.units, size = tiles.TILES[name]
        pixels = tiles.embossed(*painter())[::-1]
        self.image, self._colour = image_of(pixels).resize((size, size), Image.LANCZOS), _mean_colour(pixels)

    def uv(self, face):
        return face.uv * (1, -1) / self.units

    def colour(self, _surface):
        return self._colour


class Atlas:
    def __init__(self, pictures):
        sizes = np.array([pixels.shape[1::-1] for pixels in pictures.values()])
        corners, height = shelves(sizes + 2 * ATLAS_BORDER, ATLAS_WIDTH)
        self.image = Image.new("RGB", (ATLAS_WIDTH, -(-height // 64) * 64))
        for pixels, corner in zip(pictures.values(), corners):
            self.image.paste(image_of(np.pad(pixels, [(ATLAS_BORDER,) * 2] * 2 + [(0, 0)], "edge")), tuple(corner))
        self._places = dict(zip(pictures, zip(corners + ATLAS_BORDER, sizes)))
        self._colours = {name: _mean_colour(pixels) for name, pixels in pictures.items()}

    def uv(self, face):
        corner, size = self._places[face.surface.picture]
        return (corner + (np.clip(face.uv, 0, 1) * (1, -1) + (0, 1)) * size) / self.image.size

    def colour(self, surface):
        return self._colours[surface.picture]
