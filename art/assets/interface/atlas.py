"""Draws all interface sprites and packs them into content/Atlas/Interface and its second texture, Pictures."""
from pathlib import Path

import numpy as np
from PIL import Image

from assets.interface import _badges, _flags, _frames, _goods, _icons, _map, _marks, _parts, _pictures, _ration, _spins
from assets.interface._canvas import DENSITY
from kit import paths

NAME = "Interface"

# The game compresses all but the texture that bears the atlas's name, which is for shapes that must stay crisp.
SHEETS = {
    NAME: (_frames, _icons),
    "Pictures": (_goods, _pictures, _marks, _spins, _parts, _map, _flags, _ration, _badges),
}
WIDTH = 1280
BLOCK = 4  # pixels a side that are compressed as one, and so must not be shared
MARGIN = 4  # repeats the sprite's edge, so that smaller mip levels don't mix neighbours


def with_margin(pixels):
    rows, columns = (MARGIN + -size % BLOCK for size in pixels.shape[:2])
    return np.pad(pixels, ((MARGIN, rows), (MARGIN, columns), (0, 0)), "edge")


def pack(sizes):
    """Places (height, width) boxes on shelves, tallest first. Returns their corners and the height used."""
    corners, x, y, shelf = {}, 0, 0, 0
    for name, (height, width) in sorted(sizes.items(), key=lambda entry: -entry[1][0]):
        if x + width > WIDTH:
            x, y, shelf = 0, y + shelf, 0
        corners[name] = x, y
        x, shelf = x + width, max(shelf, height)
    return corners, y + shelf


def write_sheet(name, rooms):
    """Saves one texture, and returns the lines of the atlas for its sprites."""
    canvases = {sprite: draw() for room in rooms for sprite, draw in room.SPRITES.items()}
    pixels = {sprite: canvas.pixels() for sprite, canvas in canvases.items()}
    tiles = {sprite: with_margin(image) for sprite, image in pixels.items()}
    corners, height = pack({sprite: tile.shape[:2] for sprite, tile in tiles.items()})
    sheet = np.zeros((height, WIDTH, 4), np.uint8)
    texture = "" if name == NAME else f' texture="{name}"'
    lines = []
    for sprite, tile in tiles.items():
        (x, y), border = corners[sprite], canvases[sprite].border
        rows, columns = pixels[sprite].shape[:2]
        sheet[y:y + tile.shape[0], x:x + tile.shape[1]] = tile
        border = f' border="{border * DENSITY}"' if border else ""
        lines.append(f'  <Sprite name="{sprite}"{texture} rect="{x + MARGIN} {y + MARGIN} {columns} {rows}"{border}/>')
    Image.fromarray(sheet).save(paths.content(f"Atlas/{name}.png"), optimize=True)
    return lines


def main():
    lines = [line for name, rooms in SHEETS.items() for line in write_sheet(name, rooms)]
    lines = [f'<Atlas texture="{NAME}" density="{DENSITY}">', *lines, "</Atlas>", ""]
    Path(paths.content(f"Atlas/{NAME}.atlas")).write_text("\n".join(lines))


if __name__ == "__main__":
    main()
