"""A mine in the desert: the railhead, the open cut with its benches, the galleries, and the court of the headframe."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import sprites, wrappings

from assets.levels.mine import _court, _cut, _desert, _digger, _gallery, _ground, _marks, _railhead, _signs, _tiles
from assets.levels.mine._scenes import SCENES

site = Site(seed=1111, ground=_ground.GROUND)
for part in (_ground, _railhead, _cut, _gallery, _court, _desert, _digger, _marks):
    with site.random_stream(part.__name__), site.detail(6):
        part.build(site)

publish(
    site, "Mine", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room((-430, -4, -430), (430, 60, 170), open_sides="xXzZ")], atlases=_tiles.tiles(),
    flight_heights=[3.5, 7, 14], light_map_size=1560)
