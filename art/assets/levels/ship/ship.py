"""A cruise ship on a night sea: pool deck, ballroom, cabins and bow."""
import numpy as np

from kit.level.light import Room
from kit.level.publish import publish
from kit.level.site import Site
from kit.street import sprites, wrappings

from assets.levels.ship import _ballroom, _bow, _cabins, _outside, _pool, _signs
from assets.levels.ship._plan import BALLROOM, CORRIDOR, LOBBY
from assets.levels.ship._scenes import SCENES

site = Site(seed=5)
for part in (_pool, _ballroom, _cabins, _bow, _outside):
    with site.random_stream(part.__name__):
        part.build(site)


def polish(points):
    """Wet decks, and a waxed dance floor."""
    return np.where((points[:, 0] > BALLROOM.xs[0]) & (points[:, 0] < BALLROOM.xs[1]), .6, .36)


turns = np.linspace(0, 2 * np.pi, 24, endpoint=False)
ROUND_HER = [(x, y, z) for y in (10, 30) for x, z in zip(104 + np.cos(turns) * 190, np.sin(turns) * 75)]

publish(
    site, "Ship", SCENES, sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
    rooms=[*(Room(*hall.corners) for hall in (BALLROOM, CORRIDOR, LOBBY)),
           Room((-420, -21, -480), (660, 30, 480), open_sides="xXzZ")],
    gloss={"planks": polish, "resin": lambda points: np.where(points[:, 0] > LOBBY.xs[1], .5, 0),
           "water": lambda points: points[:, 0] * 0 + .2}, flown_past=ROUND_HER)
