"""The textures that all levels share: walls and grounds that repeat, and the paint of the wrecks."""
from kit.level.atlas import Tile
from kit.level.tiles import TILES
from kit.street import fleet

for name in TILES:
    Tile.paint(name)
fleet.atlas().share()
