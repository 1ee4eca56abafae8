"""The subway: ticket hall, escalators, and the platform on which a train came off its rails."""
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import sprites, wrappings

from assets.levels.subway import _escalators, _platforms, _signs, _staff, _tickets, _tiles, _tunnel
from assets.levels.subway._plan import ESCALATORS, PLATFORMS, TICKETS, TUNNEL
from assets.levels.subway._scenes import SCENES

site = Site(seed=4)
for part in (_tickets, _escalators, _platforms, _tunnel, _staff):
    with site.random_stream(part.__name__):
        part.build(site)

publish(
    site, "Subway", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[Room(*hall.corners) for hall in (TICKETS, ESCALATORS, PLATFORMS, TUNNEL)],
    atlases=_tiles.tiles(), gloss={"terrazzo": lambda points: points[:, 0] * 0 + .52})
