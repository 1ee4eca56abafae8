"""Samples the textures of levels as they look from afar, each at the mip level that suits."""
import numpy as np
from PIL import Image

from .. import paths
from ..level import tiles

SMALLEST = 4


def _linear(pixels):
    return np.clip(pixels, 0, 1).astype("f4") ** 2.2


class Textures:
    """`sprites` are those of the atlases: arrays by name."""

    def __init__(self, sprites):
        self._sprites, self._numbers = sprites, {}
        self._texels, self._levels, self._length = [], [], 0
        self.units = []                 # that one copy covers; sprites are stretched instead

    def number(self, surface):
        key = surface.sprite or surface.texture
        if key not in self._numbers:
            self._numbers[key] = len(self._levels)
            if surface.sprite:
                pixels, units = self._sprites[key][..., :3], 0
            else:
                image = Image.open(paths.ROOT / f"content/Texture/Levels/{key}.jpg")
                pixels, units = np.asarray(image) / 255, tiles.TILES[key][1]
            self.units.append(units)
            self._add(_linear(pixels))
        return self._numbers[key]

    def _add(self, image):
        levels = []
        while min(image.shape[:2]) >= SMALLEST:
            levels.append((self._length, *image.shape[:2]))
            self._texels.append(image.reshape(-1, 3))
            self._length += image.shape[0] * image.shape[1]
            height, width = image.shape[0] // 2 * 2, image.shape[1] // 2 * 2
            image = image[:height, :width].reshape(height // 2, 2, width // 2, 2, 3).mean((1, 3))
        self._levels.append(levels)

    def pack(self):
        most = max(map(len, self._levels))
        self._texels = np.concatenate(self._texels)
        self._levels = np.array([levels + levels[-1:] * (most - len(levels)) for levels in self._levels])
        self._is_tile = np.array(self.units) > 0

    def colours(self, numbers, uv, texels_a_pixel):
        """`uv` counts up from the lower left; `texels_a_pixel` as fractions of the texture."""
        height = self._levels[numbers, 0, 1]
        level = np.clip(np.log2(np.maximum(texels_a_pixel * height, 1)) + .2, 0, self._levels.shape[1] - 1).astype(int)
        start, rows, columns = self._levels[numbers, level].T
        tile = self._is_tile[numbers]
        x, y = uv[:, 0] * columns - .5, (1 - uv[:, 1]) * rows - .5
        left, top = np.floor(x).astype(int), np.floor(y).astype(int)
        across, down = (x - left).astype("f4")[:, None], (y - top).astype("f4")[:, None]

        def texel(column, row):
            column = np.where(tile, column % columns, np.clip(column, 0, columns - 1))
            row = np.where(tile, row % rows, np.clip(row, 0, rows - 1))
            return self._texels[start + row * columns + column]

        upper = texel(left, top) * (1 - across) + texel(left + 1, top) * across
        lower = texel(left, top + 1) * (1 - across) + texel(left + 1, top + 1) * across
        return upper * (1 - down) + lower * down
