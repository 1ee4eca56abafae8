"""The survivors' firing range in an old gravel pit."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, sprites, wrappings

from assets.levels.practice import _pit, _range, _signs, _tiles
from assets.levels.practice._pit import EAST, HALF, WEST
from assets.levels.practice._scenes import SCENES

site = Site(seed=91)
for part in (_pit, _range):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "Practice", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room((WEST, 0, -HALF), (EAST, 12, HALF))], atlases={"vehicles": fleet.atlas(), **_tiles.tiles()},
    gloss={"vehicles": fleet.gloss}, light_map_size=1536)
