"""A suspension bridge in the fog, with an army post before it and a quay below."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import fleet, sprites, wrappings

from assets.levels.city03 import _ground, _signs, _things
from assets.levels.city03._scenes import SCENES

site = Site(seed=33)
for part in (_ground, _things):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "City03", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room((-170, -16, -180), (240, 30, 180), open_sides="xXzZ")], atlases={"vehicles": fleet.atlas()},
    gloss={"asphalt": _ground.wetness, "water": _ground.wetness, "vehicles": fleet.gloss}, flight_heights=[26])
