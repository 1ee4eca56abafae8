"""What moves in the subway: the train that still leaves on time, the trolley of the works, and the steps of an escalator."""
from functools import partial

from kit.level.props import save_textured
from kit.level.rooms import stair_run
from kit.level.surfaces import BULB
from kit.street import sprites, wrappings
from kit.street.fittings import bar
from kit.street.furniture import sandbags

from assets.levels.subway import _signs, _tiles
from assets.levels.subway._escalators import WIDTH
from assets.levels.subway._plan import DEEP
from assets.levels.subway._scenes import SCENES
from assets.levels.subway._things import BLUE, DARK, STEEL, WARM, YELLOW
from assets.levels.subway._tiles import TREADS
from assets.levels.subway._train import carriage

STEP, RISE = .52, .32                   # of the escalator's stairs


def train(site):
    """Leaves along +x. Its origin lies between the rails, on the height of its floor."""
    carriage(site, cabs={-1: 0, 1: 1})


def trolley(site):
    """Leaves along +z, on rails at its origin's height: a deck with a motor, a rail on both sides, and bags at its end."""
    for z in (-1.9, 1.9):
        for side in (-1.35, 1.35):
            with site.at(side, .46, z, roll=90):
                site.lathe([(.05, -.08), (.46, -.08), (.46, .08), (.05, .08)], DARK, 12)
    site.box((-1.7, 1.7), (.75, 1.05), (-3.4, 3.4), STEEL.tinted(.7))
    for side in (-1.72, 1.72):
        for z in range(-3, 4):
            site.box((side - .04, side + .04), (.74, 1.06), (z - .24, z + .24), YELLOW)
    site.box((-1.1, 1.1), (1.05, 2.2), (1.7, 3.2), BLUE)
    site.box((-1, 1), (2.2, 2.28), (1.8, 3.1), DARK)
    for x in (-.7, .7):
        site.box((x - .2, x + .2), (1.5, 1.9), (3.2, 3.3), BULB.shining(1, WARM))
    for side in (-1.55, 1.55):
        bar(site, (side, 2.2, -3.2), (side, 2.2, 1.6), .06, YELLOW)
        for z in (-3.2, -.8, 1.6):
            bar(site, (side, 1, z), (side, 2.2, z), .05, YELLOW)
    with site.at(0, 1.05, -3):
        sandbags(site, 2, 1)


def steps(site):
    """An escalator's stairs without its lowest one, a little above those that stand; each moves to the place of the next."""
    width = WIDTH / 2 - .08
    for step in range(1, round(stair_run(-DEEP) / STEP) - 1):
        z, y = step * STEP - .04, step * RISE + .05
        site.panel(-width, width, y, y + RISE, z, TREADS.tinted(.8))
        site.slab(-width, width, z, z + STEP, y + RISE, TREADS)
        site.slab(-width, width, z, z + .07, y + RISE + .01, YELLOW)


save = partial(save_textured, next(iter(SCENES)), sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
               atlases=_tiles.tiles())
for name, build in (("SubwayTrain", train), ("SubwayTrolley", trolley), ("SubwaySteps", steps)):
    save(name, build)
