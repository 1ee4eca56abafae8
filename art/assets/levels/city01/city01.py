"""The first town: one street with two alleys."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, sprites, wrappings

from assets.levels.city01 import _ground, _houses, _signs, _skyline, _things
from assets.levels.city01._ground import EAST, ROAD, WEST
from assets.levels.city01._scenes import SCENES

site = Site(seed=8, ground=ROAD.ground(WEST, EAST))
for part in (_ground, _houses, _things, _skyline):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "City01", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room((-40, 0, -ROAD.walls), (160, 26, ROAD.walls), open_sides="xX")], atlases={"vehicles": fleet.atlas()},
    gloss={"asphalt": ROAD.wetness, "vehicles": fleet.gloss}, flight_heights=[16])
