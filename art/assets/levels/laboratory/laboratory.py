"""Laboratory 9: airlock, cells, the hall of tanks, the operating theatre and the plant, in a ring on two storeys."""
import numpy as np

from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import sprites, wrappings

from assets.levels.laboratory import _airlock, _cells, _plant, _signs, _tanks, _theatre, _tiles
from assets.levels.laboratory._plan import AIRLOCK, CELLS, PLANT, TANKS, THEATRE
from assets.levels.laboratory._scenes import SCENES

site = Site(seed=9)
for part in (_airlock, _cells, _tanks, _theatre, _plant):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "Laboratory", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room(*hall.corners) for hall in (AIRLOCK, CELLS, TANKS, THEATRE, PLANT)],
    gloss={"poured": lambda points: np.full(len(points), .45), "broth": lambda points: np.full(len(points), .7)},
    atlases=_tiles.tiles(), light_map_size=1920)
