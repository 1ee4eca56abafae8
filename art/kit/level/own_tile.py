"""A texture that belongs to one level."""
import numpy as np
from PIL import Image

from .atlas import image_of
from .tiles import embossed


class OwnTile:
    """Repeats like the tiles that levels share, but travels with the model."""

    def __init__(self, painter, units, size=512):
        self.units = units
        self.image = image_of(embossed(*painter())[::-1]).resize((size, size), Image.LANCZOS)
        self._colour = ((np.asarray(self.image) / 255) ** 2.2).mean((0, 1))

    def uv(self, face):
        return face.uv * (1, -1) / self.units

    def colour(self, _surface):
        return self._colour
