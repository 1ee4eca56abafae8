"""An old square with a burnt-out tram, a covered gallery and an avenue."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, sprites, wrappings

from assets.levels.city02 import _gate, _ground, _houses, _signs, _things
from assets.levels.city02._ground import AVENUE, CORNER, EAST, SQUARE, WEST
from assets.levels.city02._scenes import SCENES

site = Site(seed=21, ground=SQUARE.ground(WEST, EAST))
for part in (_ground, _gate, _houses, _things):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "City02", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room((WEST, 0, -SQUARE.walls), (CORNER, 24, SQUARE.walls), open_sides="X"),
           Room((CORNER, 0, -AVENUE.walls), (160, 24, AVENUE.walls), open_sides="xX")], atlases={"vehicles": fleet.atlas()},
    gloss={"setts": SQUARE.wetness, "vehicles": fleet.gloss}, flight_heights=[26])
