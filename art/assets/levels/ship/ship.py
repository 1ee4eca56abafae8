"""A cruise ship on a night sea: pool deck, ballroom, cabins and bow."""
import numpy as np

from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import plants, sprites, wrappings

from assets.levels.ship import _ballroom, _bow, _cabins, _outside, _pool, _signs, _tiles
from assets.levels.ship._plan import BALLROOM, CORRIDOR, LOBBY
from assets.levels.ship._scenes import SCENES

site = Site(seed=5)
for part in (_pool, _ballroom, _cabins, _bow, _outside):
    with site.random_stream(part.__name__):
        part.build(site)


def mirroring(share):
    return lambda points: np.full(len(points), share)


turns = np.linspace(0, 2 * np.pi, 24, endpoint=False)
ROUND_HER = [(x, y, z) for y in (10, 30) for x, z in zip(104 + np.cos(turns) * 190, np.sin(turns) * 75)]

publish(
    site, "Ship", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **plants.sprites(), **_signs.sprites()},
    rooms=[*(Room(*hall.corners) for hall in (BALLROOM, CORRIDOR, LOBBY)),
           Room((-420, -21, -480), (660, 30, 480), open_sides="xXzZ")],
    atlases=_tiles.tiles(), flown_past=ROUND_HER, light_map_size=1792,
    gloss={"decking": mirroring(.34), "deck_paint": mirroring(.42), "parquet": mirroring(.34), "water": mirroring(.2)})
