"""A holiday island: beach, wreck, village and lighthouse, on a path that climbs from the sea to the cliff."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import plants, sprites, wrappings

from assets.levels.island import _beach, _ground, _lighthouse, _marks, _signs, _tiles, _village, _wreck
from assets.levels.island._scenes import SCENES

site = Site(seed=1010, ground=_ground.GROUND)
for part in (_ground, _beach, _wreck, _village, _lighthouse, _marks):
    with site.random_stream(part.__name__), site.detail(6):
        part.build(site)

publish(
    site, "Island", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **plants.sprites(), **_signs.sprites()},
    rooms=[Room((-340, -4, -360), (480, 40, 400), open_sides="xXzZ")], atlases=_tiles.TILES,
    gloss={"sea": lambda points: points[:, 0] * 0 + .62}, flight_heights=[4, 7, 10.5, 14, 30],
    light_map_size=1640)                    # any larger, and the evening takes more than 2 MB
