"""The first town: one street with two alleys."""
import numpy as np

from kit import tiles
from kit.town import pictures, wrappings
from kit.town.publish import Scenery
from kit.town.site import Site
from kit.town.textures import Atlas, Tile

from assets.town import _ground, _houses, _signs, _skyline, _things
from assets.town._hours import DUSK, NIGHT

CHUNK_LENGTH = 28
RAYS = 192
PROBE_GRID = np.linspace(-19.75, 119.75, 280), np.linspace(44.75, -44.75, 180)
FRONT_GRID = np.linspace(-40, 160, 512), np.linspace(26, 0, 64), (_ground.STREET, -_ground.STREET)


def chunk_of(point):
    x, _, z = point
    if z > 13 and 22 < x < 48:
        return "MarketAlley"
    if z < -13 and 57 < x < 82:
        return "ServiceAlley"
    return f"Street{int(np.clip(x // CHUNK_LENGTH + 1, 0, 5))}"


site = Site(seed=8)
for part in (_ground, _houses, _things, _skyline):
    part.build(site)

textures = {name: Tile(name) for name in tiles.TILES}
textures["details"] = Atlas({**pictures.common(), **wrappings.pictures(), **_signs.pictures()})
textures["vehicles"] = Atlas({name: pixels for livery in _things.LIVERIES for name, pixels in livery.pictures().items()})
gloss = {"asphalt": _ground.wetness, "vehicles": lambda points: np.full(len(points), .42)}

scenery = Scenery(site, textures, gloss, DUSK.folder, "City01")
scenery.write_model(chunk_of)
scenery.write_collision()
scenery.write_walk(_ground.height, _ground.creases())
scenery.write_light((DUSK, NIGHT), RAYS, PROBE_GRID, FRONT_GRID)
