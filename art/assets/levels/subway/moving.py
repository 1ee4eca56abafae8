"""What moves in the subway: the train that still leaves on time, the trolley of the works, the steps of an escalator, and once
the vault itself."""
from functools import partial

import numpy as np

from kit.level import props
from kit.level.rooms import stair_run
from kit.level.surfaces import BULB, CONCRETE, IRON
from kit.street import sprites, wrappings
from kit.street.fittings import bar
from kit.street.furniture import sandbags

from assets.levels.subway import _signs, _tiles
from assets.levels.subway._escalators import WIDTH
from assets.levels.subway._plan import DEEP
from assets.levels.subway._scenes import SCENES
from assets.levels.subway._things import BLUE, DARK, STEEL, WARM, YELLOW
from assets.levels.subway._tiles import TREADS, TUBBING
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


def breach(site):
    """Where a foot came through the vault, right below which it hangs: bent lining round a hole in which nothing can be seen."""
    count, rng = 13, site.rng
    turns = np.arange(count) * 2 * np.pi / count + rng.normal(size=count) * .1

    def ring(reach, drop):
        return np.stack([np.sin(turns) * reach * 2.3, -np.broadcast_to(drop, count), np.cos(turns) * reach * 1.9], 1)

    torn = rng.uniform(.84, 1.08, count)
    outer, hole, lip = (ring(torn * 1.12, .02), ring(torn, .03),
                        ring(torn * rng.uniform(.72, .92, count), rng.uniform(.3, .95, count)))
    for number in range(count):
        ends = [number, (number + 1) % count]
        (a, b), (c, d), (e, f) = outer[ends], hole[ends], lip[ends]
        site.face([(0, -.03, 0), d, c], DARK.tinted(.03))
        site.two_sided([a, b, d, c], CONCRETE.tinted(.62, .60, .56))
        if number % 4 != 1:
            site.face([c, d, f, e], TUBBING.tinted(rng.uniform(.7, 1)))
            site.face([e, f, d, c], CONCRETE.tinted(.3))
            site.pipe([e, f], .05, CONCRETE.tinted(.7), 4)
        if number % 4 == 2:                                     # a plate that hangs by its last bolts
            tip, side = (c + d) * (.42, .5, .42) - (0, rng.uniform(1.4, 2.2), 0), (d - c) * .45
            site.two_sided([c, d, tip + side, tip - side], TUBBING)
        elif number % 2:
            bent = (c + d) * rng.uniform(.2, .4) - (0, rng.uniform(.7, 1.7), 0)
            site.pipe([(c + d) / 2, ((c + d) / 2 + bent) / 2 + (0, .16, 0), bent], .035, IRON.tinted(1.8, 1, .6), 4)
    for number in (0, 3, 5, 8, 10):                             # cracks
        start, way = outer[number], outer[number] * (1, 0, 1) / np.linalg.norm(outer[number])
        aside = np.array((way[2], 0, -way[0])) * .07
        site.face([start + aside, start + way * rng.uniform(.7, 1.6) + aside * rng.normal() * 4, start - aside][::-1],
                  DARK.tinted(.3))
    site.pipe([(-2.2, -.16, .7), (.3, -.3, .5)], .14, STEEL.tinted(.5), 7)             # of a main that ended here
    site.pipe([(2.2, -.12, -.6), (1.3, -.3, -.4), (1, -1.6, -.3), (1.1, -2.5, -.2)], .045, DARK.tinted(.5), 4)


def fallen(site):
    """What the breach was, on the ground below it."""
    for _ in range(16):
        turn, reach = site.rng.uniform(0, 2 * np.pi), site.rng.random() ** .7
        size = site.rng.uniform(.25, .8) * (1.2 - reach * .6)
        with site.at(np.sin(turn) * reach * 3, size * .2, np.cos(turn) * reach * 2.2, site.rng.uniform(0, 360),
                     *site.rng.normal(size=2) * 16):
            site.block(size * 1.7, size * .6, size * 1.1, CONCRETE.tinted(site.rng.uniform(.3, .55)))


save = partial(props.save_textured, next(iter(SCENES)), sprites={**sprites.common(), **wrappings.sprites(), **_signs.sprites()},
               atlases=_tiles.tiles())
for name, build in (("SubwayTrain", train), ("SubwayTrolley", trolley), ("SubwaySteps", steps),
                    ("SubwayBreach", breach)):
    save(name, build)
props.save(next(iter(SCENES)), "SubwayFallen", fallen)
