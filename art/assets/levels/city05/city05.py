"""A freight yard: wagons on four tracks, a loading dock, and two ways over the tracks."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, sprites, wrappings

from assets.levels.city05 import _signs, _things, _wagons, _yard
from assets.levels.city05._scenes import SCENES
from assets.levels.city05._yard import EAST, SOUTH, WEST

site = Site(seed=77)
for part in (_yard, _wagons, _things):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "Yard", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites(), **_wagons.GRAFFITI.sprites},
    rooms=[Room((WEST, 0, SOUTH), (EAST, 12, -20), open_sides="xX")], atlases={"vehicles": fleet.atlas()},
    gloss={"asphalt": _yard.wetness, "vehicles": fleet.gloss}, flight_heights=[26])
