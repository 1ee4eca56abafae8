"""A prison's yard with its walls and towers, and the road that leads to its gate."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, prison, sprites, wrappings

from assets.levels.prison import _signs, _things, _yard
from assets.levels.prison._scenes import SCENES
from assets.levels.prison._yard import EAST, HALF, WEST

site = Site(seed=55)
for part in (_yard, _things):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "Prison", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **prison.sprites(), **_signs.sprites()},
    rooms=[Room((WEST, 0, -HALF), (EAST, 14, HALF)), Room((EAST, 0, -40), (180, 14, 40), open_sides="XzZ"),
           Room((-33, 0, -40.1), (-5, 7, -31.1))], atlases={"vehicles": fleet.atlas()},
    gloss={"asphalt": _yard.wetness, "vehicles": fleet.gloss}, flight_heights=[28])
