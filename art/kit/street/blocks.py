"""The rest of the town, as flights show it: yards behind the houses, then block upon block until the fog hides them."""
from itertools import product

import numpy as np

from ..level.surfaces import BRICK, BULB, CONCRETE, CORRUGATED, GLASS_TAG, IRON, PLANKS, SODIUM, TUNGSTEN, sprite
from .fittings import washing
from .fleet import BLUE_VAN, GREEN_CAR, RED_CAR, TAXI
from .houses import STOREY
from .roofs import COVERINGS

BLOCK, SIDE_STREET = (46, 30), 12
YARD, STREET, PAVEMENT = (CONCRETE.tinted(*tint) for tint in ((.34, .36, .28), (.3, .3, .33), (.58, .56, .53)))
LAWN = CONCRETE.tinted(.3, .36, .2)
FACADES = (1, .96, .9), (.8, .76, .76), (.62, .66, .7), (.9, .74, .62)
# Where the sprite of a front has its windows, as fractions of its width and height.
WINDOW_COLUMNS, WINDOW_ROWS, WINDOW_SIZE = np.arange(.035, .99, .1), (.08, .4, .72), (.06, .17)


def bare_tree(site):
    """For a distance: a trunk and a few boughs."""
    height, bark = site.rng.uniform(6, 10), sprite("bark").tinted(.7)
    site.pipe([(0, 0, 0), (site.rng.normal() * .3, height, 0)], (.3, .05), bark, 3)
    for part in (.35, .5, .64, .8):
        angle, reach = site.rng.random() * 6.3, height * (1.05 - part) * .62
        site.pipe([(0, height * part, 0), (np.cos(angle) * reach, height * part + reach * 1.1, np.sin(angle) * reach)],
                  (.13, .02), bark, 3)


def parked_car(site):
    """A box in a car's paint, which is enough from above."""
    livery = site.pick((GREEN_CAR, RED_CAR, TAXI, BLUE_VAN))
    x, z, height = livery.shape.half_length, livery.shape.half_width, livery.shape.height
    top = height * (.8 if livery is BLUE_VAN else .62)
    for yaw, name in ((0, "right"), (180, "left")):
        with site.at(yaw=yaw):
            site.panel(-x, x, .3, top, -z, livery.view(name))
    for yaw, name in ((90, "tail"), (-90, "nose")):
        with site.at(yaw=yaw):
            site.panel(-z, z, .3, top, -x, livery.view(name))
    site.slab(-x, x, -z, z, top, livery.view("top"))


def _yard(site, width, depth):
    """From the house's back to the wall at its end."""
    if site.chance(.6):
        site.slab(1, width - 1, 3, depth - 8, .04, LAWN)
    shed = site.rng.uniform((3, 3, 2.4), (6, 6, 3.4))
    with site.at(width / 2, 0, depth - 4, yaw=site.pick((0, 90))):
        site.block(shed[0], shed[2], shed[1], site.pick((BRICK.tinted(.6), CORRUGATED.tinted(.6))), skip="yY")
        site.slab(-shed[0] / 2 - .3, shed[0] / 2 + .3, -shed[1] / 2 - .3, shed[1] / 2 + .3, shed[2], CORRUGATED.tinted(.4))
    things = bare_tree, bare_tree, parked_car, _clothes_line, _beds, None
    for z in np.arange(4, depth - 10, 7):
        thing = site.pick(things)
        if thing:
            with site.at(site.rng.uniform(3.5, width - 3.5), 0, z + site.rng.uniform(0, 3), yaw=site.pick((0, 90, 180))):
                thing(site)
    if site.chance(.35):
        site.box((width * .3, width * .3 + .5), (3.6, 3.9), (0, .4), BULB.shining(2.5, TUNGSTEN), skip="z")
        site.lamp((width * .3, 3.4, 1.2), TUNGSTEN, 50)


def _clothes_line(site):
    for x in (-3, 3):
        site.pipe([(x, 0, 0), (x, 2.4, 0)], .08, IRON, 3)
    washing(site, (-3, 2.4, 0), (3, 2.4, 0))


def _beds(site):
    for z in (-1.4, 0, 1.4):
        site.box((-2, 2), (0, .25), (z - .5, z + .5), PLANKS.tinted(.34, .36, .26), skip="y")


def yards(site, x0, x1, depth):
    """From the frame's origin along z, closed off by a wall and parted by others."""
    edges = np.linspace(x0, x1, max(2, round((x1 - x0) / 13) + 1))
    site.box((x0, x1), (0, 2.6), (depth - .4, depth), BRICK.tinted(.7), skip="xXy")
    for left, right in zip(edges, edges[1:]):
        site.box((left - .15, left + .15), (0, 2.3), (0, depth - .4), BRICK.tinted(.6), skip="yzZ")
        with site.at(left), site.random_stream("yard", left):
            _yard(site, right - left, depth)


def _lit_windows(site, width, height):
    window = sprite("window_blinds", GLASS_TAG).shining(3.4, (1, .62, .26))
    for _ in range(site.rng.integers(4)):
        x, y = width * (site.pick(WINDOW_COLUMNS) - .5), height * site.pick(WINDOW_ROWS)
        with site.circuit("night"):
            site.panel(x, x + width * WINDOW_SIZE[0], y, y + height * WINDOW_SIZE[1], -.08, window)


def _house(site, width, depth, height):
    site.block(width, height, depth, sprite("facade").tinted(*site.pick(FACADES)), skip="yY")
    site.slab(-width / 2, width / 2, -depth / 2, depth / 2, height, site.pick(COVERINGS))
    for yaw in (0, 180):
        with site.at(yaw=yaw), site.at(z=-depth / 2):
            _lit_windows(site, width, height)
    for x, z in site.rng.uniform((-.36, -.36), (.36, .36), (2, 2)) * (width, depth):
        size = site.rng.uniform((1.2, .9, 1.2), (3.4, 2.8, 3.4))
        with site.at(x, height, z):
            site.block(*size, site.pick((BRICK.tinted(.7), CONCRETE.tinted(.7), IRON)), skip="y")


def _block(site, width, depth):
    """Houses on three sides of a court, a pavement round them, and cars at the kerb."""
    site.slab(-width / 2 - 2.5, width / 2 + 2.5, -depth / 2 - 2.5, depth / 2 + 2.5, .15, PAVEMENT)
    site.slab(-width * .2, width * .12, -depth / 2, depth * .08, .22, LAWN)
    for x, z, wide, deep in ((-width * .36, 0, width * .28, depth), (width * .12, depth * .3, width * .68, depth * .4),
                             (width * .3, -depth * .22, width * .34, depth * .46)):
        with site.at(x, 0, z):
            _house(site, wide, deep, STOREY * site.pick((2, 3, 3, 4)))
    for x in site.rng.uniform(-width * .18, width * .1, 2):
        with site.at(x, 0, site.rng.uniform(-depth * .4, 0)):
            bare_tree(site)
    for x in site.rng.permutation(np.arange(-width / 2 + 4, width / 2, 11))[:2]:
        with site.at(x, 0, -depth / 2 - 4.2, yaw=site.pick((0, 180))):
            parked_car(site)
    with site.at(-width / 2 - 1.6, 0, -depth / 2 - 1.6), site.circuit("night"):
        site.pipe([(0, 0, 0), (0, 9, 0)], .16, IRON, 3)
        site.box((-.4, .4), (9, 9.3), (-1.2, .2), BULB.shining(4, SODIUM))
        site.lamp((-.8, 8.6, -2), SODIUM, 240, aim=(-.3, -1, -.3), cone=75, at_dusk=.7)


def blocks(site, x0, x1, z0, z1):
    pitch = np.add(BLOCK, SIDE_STREET)
    for x, z in product(np.arange(x0 + pitch[0] / 2, x1, pitch[0]), np.arange(z0 + SIDE_STREET + BLOCK[1] / 2, z1, pitch[1])):
        with site.at(x, 0, z, yaw=site.pick((0, 180))), site.random_stream("block", x, z):
            _block(site, *BLOCK)
