"""Draws all interface sprites and packs them into content/Atlas/Interface."""
from pathlib import Path

import numpy as np
from PIL import Image

from assets.interface import _flags, _frames, _goods, _icons, _map, _marks, _parts, _pictures, _spins
from assets.interface._canvas import DENSITY
from kit import paths

ROOMS = _frames, _icons, _goods, _pictures, _parts, _map, _marks, _spins, _flags
NAME = "Interface"
WIDTH = 1280
MARGIN = 4  # repeats the sprite's edge, so that smaller mip levels don't mix neighbours


def pack(sizes):
    """Places (height, width) boxes on shelves, tallest first. Returns their corners and the height used."""
    corners, x, y, shelf = {}, 0, 0, 0
    for name, (height, width) in sorted(sizes.items(), key=lambda entry: -entry[1][0]):
        if x + width > WIDTH:
            x, y, shelf = 0, y + shelf, 0
        corners[name] = x, y
        x, shelf = x + width, max(shelf, height)
    return corners, y + shelf


def main():
    canvases = {name: draw() for room in ROOMS for name, draw in room.SPRITES.items()}
    tiles = {name: np.pad(c.pixels(), ((MARGIN, MARGIN), (MARGIN, MARGIN), (0, 0)), "edge") for name, c in canvases.items()}
    corners, height = pack({name: tile.shape[:2] for name, tile in tiles.items()})
    sheet = np.zeros((height, WIDTH, 4), np.uint8)
    lines = [f'<Atlas texture="{NAME}" density="{DENSITY}">']
    for name, c in canvases.items():
        (x, y), tile = corners[name], tiles[name]
        rows, columns = np.subtract(tile.shape[:2], 2 * MARGIN)
        sheet[y:y + tile.shape[0], x:x + tile.shape[1]] = tile
        border = f' border="{c.border * DENSITY}"' if c.border else ""
        lines.append(f'  <Sprite name="{name}" rect="{x + MARGIN} {y + MARGIN} {columns} {rows}"{border}/>')
    Image.fromarray(sheet).save(paths.content(f"Atlas/{NAME}.png"), optimize=True)
    Path(paths.content(f"Atlas/{NAME}.atlas")).write_text("\n".join(lines + ["</Atlas>", ""]))


if __name__ == "__main__":
    main()
