"""The sewer: the trunk, the weir, the settling basins and the pump hall, one behind the other."""
import numpy as np

from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, sprites, wrappings

from assets.levels.sewer import _basins, _fallen, _marks, _pumps, _signs, _tiles, _trunk, _walls, _weir
from assets.levels.sewer._scenes import SCENES

site = Site(seed=21)
for part in (_trunk, _weir, _fallen, _basins, _pumps, _marks):
    with site.random_stream(part.__name__):
        part.build(site)

x, z = _pumps.MIDDLE
publish(
    site, "Sewer", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room((0, -1, -_trunk.HALF), (_trunk.LENGTH, 9, _trunk.HALF)),
           Room((_trunk.LENGTH, _walls.LOWER, -_weir.HALF), (_weir.END, 12, _weir.HALF)),
           Room((_basins.WEST, _walls.LOWER, -_basins.HALF), (_basins.EAST, 6, _basins.HALF)),
           Room((x - 22, _walls.LOWER, z - 19), (x + 22, 8.5, z + 19))],
    gloss={"flagstones": _walls.wetness, "sewage": lambda points: np.full(len(points), .55), "vehicles": fleet.gloss},
    atlases={**_tiles.tiles(), "vehicles": fleet.atlas()})
