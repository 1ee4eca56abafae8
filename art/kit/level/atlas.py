"""The few textures that a whole level is drawn with: tiles that repeat, and atlases of sprites.

Small faces take their piece of a tile from the atlas too. The fewer textures a place needs, the fewer draw calls it costs.
"""
import numpy as np
from PIL import Image

from .. import paths
from . import tiles

ATLAS_WIDTH, ATLAS_BORDER = 2048, 6
OWN_ATLAS = "details"
# The tiles of which an atlas holds a copy, and its size.
PACKED = {"painted_metal": 512, "concrete": 512, "planks": 512, "brick": 512, "plaster": 512, "corrugated": 256, "cloth": 256}


def shelves(sizes, width):
    """Packs rectangles in rows, the tallest first. Returns their corners and the height used."""
    corners = np.zeros((len(sizes), 2), int)
    x = y = row_height = 0
    for index in np.lexsort((-sizes[:, 0], -sizes[:, 1])):
        if x + sizes[index, 0] > width:
            x, y, row_height = 0, y + row_height, 0
        corners[index] = x, y
        x, row_height = x + sizes[index, 0], max(row_height, sizes[index, 1])
    return corners, y + row_height


def image_of(pixels):
    return Image.fromarray((np.clip(pixels, 0, 1) * 255 + .5).astype("u1"))


def _mean_colour(pixels):
    return (np.clip(pixels, 0, 1) ** 2.2).mean((0, 1))


class Tile:
    """A texture that repeats. All levels share it: `image` is the path of the file."""

    def __init__(self, name):
        self.name, self.image = name, f"Levels/{name}.jpg"
        _, self.units, _ = tiles.TILES[name]
        self._image = Image.open(paths.ROOT / "content/Texture" / self.image)
        self._colour = _mean_colour(np.asarray(self._image) / 255)

    @staticmethod
    def paint(name):
        painter, _, size = tiles.TILES[name]
        image = image_of(tiles.embossed(*painter())[::-1]).resize((size, size), Image.LANCZOS)
        image.save(paths.content(f"Texture/Levels/{name}.jpg"), quality=88, optimize=True)

    def uv(self, face):
        return face.uv * (1, -1) / self.units

    def colour(self, _surface):
        return self._colour

    def sprite(self):
        return np.asarray(self._image.resize((PACKED[self.name],) * 2, Image.LANCZOS)) / 255

    def uv_in_sprite(self, face):
        """One piece of the tile, from the upper left; squeezed if it would be larger."""
        uv = self.uv(face)
        uv = uv - np.where(np.floor(uv.min(0)) == np.floor(uv.max(0) - 1e-6), np.floor(uv.min(0)), uv.min(0))
        return uv / np.maximum(uv.max(0), 1)


class Atlas:
    """`image` holds all sprites, or is the path of the file in which levels share them."""

    def __init__(self, sprites, shared_as=None):
        sizes = np.array([pixels.shape[1::-1] for pixels in sprites.values()])
        corners, height = shelves(sizes + 2 * ATLAS_BORDER, ATLAS_WIDTH)
        self._size, self._sprites = (ATLAS_WIDTH, -(-height // 64) * 64), sprites
        self._places = dict(zip(sprites, zip(corners + ATLAS_BORDER, sizes)))
        self._colours = {name: _mean_colour(pixels) for name, pixels in sprites.items()}
        self.image = shared_as or self._packed()

    def share(self):
        """Writes the file that levels refer to."""
        self._packed().save(paths.content(f"Texture/{self.image}"), quality=88, optimize=True)

    def uv(self, face):
        return self.uv_of(face.surface.sprite, np.clip(face.uv, 0, 1) * (1, -1) + (0, 1))

    def uv_of(self, name, uv):
        corner, size = self._places[name]
        return (corner + uv * size) / self._size

    def colour(self, surface):
        return self._colours[surface.sprite]

    def _packed(self):
        image = Image.new("RGB", self._size)
        for name, pixels in self._sprites.items():
            corner = self._places[name][0] - ATLAS_BORDER
            image.paste(image_of(np.pad(pixels, [(ATLAS_BORDER,) * 2] * 2 + [(0, 0)], "edge")), tuple(corner))
        return image


class Textures:
    """All that a level is drawn with. `sprites` are its own, `atlases` those that it shares with others."""

    def __init__(self, faces, sprites, atlases):
        surfaces = {face.surface for face in faces}
        self._tiles = {name: Tile(name) for name in tiles.TILES if name in {surface.texture for surface in surfaces}}
        own = {name: sprites[name] for name in sorted(
            {surface.sprite for surface in surfaces if surface.texture == OWN_ATLAS})}
        own.update({name: tile.sprite() for name, tile in self._tiles.items() if name in PACKED})
        self._by_name = {**self._tiles, **atlases, OWN_ATLAS: Atlas(own)}

    def __getitem__(self, name):
        return self._by_name[name]

    def albedo(self, surface):
        return self._by_name[surface.texture].colour(surface)

    def placed(self, face, is_small):
        """The name of the texture for a face, and its coordinates in it."""
        name = face.surface.texture
        texture = self._by_name[name]
        if name in PACKED and (is_small or np.ptp(texture.uv(face), axis=0).max() <= 1):
            return OWN_ATLAS, self._by_name[OWN_ATLAS].uv_of(name, texture.uv_in_sprite(face))
        return name, texture.uv(face)
