"""Houses. In a house's frame x runs to the right along its front, and z into the house."""
from dataclasses import dataclass
from typing import Callable

import numpy as np

from ..level import grime
from ..level.rooms import pierced_wall
from ..level.surfaces import (BRICK, BULB, CONCRETE, CORRUGATED, EXIT_GREEN, FLAME, GLASS_TAG, IRON, PAVING, PLANKS, Surface,
                              sprite)
from . import fittings
from .roofs import flat_roof

STOREY, BAY, REVEAL = 6.0, 3.9, .45
KERB = .3
DEPTH = 14.0
DARK_WINDOWS = ("window_bare", "window_curtains", "window_curtains", "window_blinds", "window_broken", "window_smashed")
LIT_WINDOWS = ("lit_curtains", "lit_curtains", "lit_blinds", "lit_figure")


@dataclass
class Opening:
    x0: float
    x1: float
    y0: float
    y1: float
    fill: Callable                      # fill(site, opening) builds what stands in it

    @property
    def middle(self):
        return (self.x0 + self.x1) / 2

    def close(self, site, surface):
        site.panel(self.x0, self.x1, self.y0, self.y1, REVEAL, surface)


@dataclass
class House:
    width: float
    storeys: int
    wall: Surface
    ground_floor: tuple = ()
    dress: Callable = None              # dress(site) adds signs, awnings and whatever else makes it this house
    base: Surface = None                # the ground floor's wall, if it differs
    lit: tuple = ()                     # (storey, bay) of the windows with a light behind them
    burnt: bool = False
    plain: bool = False                 # backs of houses and those far away: no ornament
    second_front: bool = False          # of a corner house, whose roof and back belong to its first

    @property
    def height(self):
        return self.storeys * STOREY

    def __repr__(self):
        """By this a house gets its random numbers: whatever stands beside it, it looks the same."""
        return f"{getattr(self.dress, '__name__', '')} {self.width:g} x {self.storeys} {self.wall}"


def pane(name, glow=None, power=0.0):
    def fill(site, opening):
        glass = sprite(name, GLASS_TAG)
        opening.close(site, glass.shining(1.3, glow) if glow else glass)
        if power:
            site.lamp((opening.middle, (opening.y0 + opening.y1) / 2 + .5, -.1), glow, power, aim=(0, -.45, -1), cone=110)
    return fill


def boarded(site, opening):
    opening.close(site, sprite("window_bare").tinted(.5))
    half = (opening.x1 - opening.x0) / 2 + .3
    for index, y in enumerate(np.arange(opening.y0 + .4, opening.y1 - .2, .72)):
        with site.at(opening.middle, y, -.02 - .05 * (index % 2) - site.rng.random() * .03, roll=site.rng.normal() * 11 / half):
            fittings.board(site, half * 2)


def empty(_site, _opening):
    pass


def shop_window(x0, x1, fill):
    return Opening(x0, x1, 1.3, 4.3, fill)


def door(x, name):
    return Opening(x - 1, x + 1, KERB, KERB + 4, pane(name))


def shutter(x0, x1, *tint):
    def fill(site, opening):
        with site.detail(site.density * 1.6):                   # what is sprayed on it must stay legible
            opening.close(site, CORRUGATED.tinted(*tint))
    return Opening(x0, x1, KERB, 4.4, fill)


def hallway(site):
    site.panel(-1, 1, 0, 3.6, -.04, sprite(site.pick(("door_red", "door_green"))))
    site.box((-.35, .35), (3.7, 3.95), (-.15, 0), BULB.shining(1.2, EXIT_GREEN), skip="Z")
    site.lamp((0, 3.4, -.9), EXIT_GREEN, 4, at_dusk=1)


def passage(x0, x1, depth=7.0, wall=CONCRETE.tinted(.6), wider=0.0, height=4.2, furnish=hallway):
    """A room that is open to the street: a place to come from unseen. It is furnished from the middle of its back wall."""
    def fill(site, opening):
        xs = x0 - wider, x1 + wider
        with site.detail(12 if wider else 4):
            site.box(xs, (KERB, opening.y1 + wider * .25), (REVEAL, depth), wall, skip="zy", inward=True)
        site.slab(*xs, REVEAL, depth, KERB, PAVING.tinted(.9))
        site.slab(x0, x1, 0, REVEAL, KERB, CONCRETE.tinted(.7))
        site.floor(x0, x1, -3, depth)
        if wider:
            site.floor(*xs, REVEAL, depth)
            with site.at(sum(xs), 0, REVEAL, yaw=180):
                pierced_wall(site, *xs, KERB, opening.y1 + wider * .25, wall, [opening])
        with site.at(opening.middle, KERB, depth):
            furnish(site)
    return Opening(x0, x1, KERB, KERB + height, fill)


def row(site, houses, closed_ends=(False, False)):
    """Houses side by side from the frame's origin, with bare gables above lower neighbours."""
    heights = [0 if closed_ends[0] else np.inf] + [house.height - STOREY * house.burnt for house in houses]
    heights.append(0 if closed_ends[1] else np.inf)
    x = 0
    for house, left, top, right in zip(houses, heights, heights[1:], heights[2:]):
        with site.at(x), site.random_stream(house):
            _build(site, house)
            for low, hidden in ((left, "XyYzZ"), (right, "xyYzZ")):
                if low < top and not house.second_front:
                    with site.detail(5):
                        site.box((0, house.width), (low, top), (0, DEPTH), BRICK.tinted(.8, .82, .84), skip=hidden)
        x += house.width


def _build(site, house):
    with site.detail(site.density * 1.3):
        _storey(site, house, KERB, STOREY, house.base or house.wall, house.ground_floor)
    _plinth(site, house)
    for storey in range(1, house.storeys):
        with site.detail(site.density * (.4 if house.plain else .65)):
            _upper_storey(site, house, storey)
    with site.detail(5):
        if house.burnt:
            _gutted_inside(site, house)
        else:
            if not house.second_front:
                with site.at(y=house.height), site.random_stream("roof"):
                    flat_roof(site, house.width, DEPTH)
            site.box((0, house.width), (house.height - .45, house.height), (-.55, 0), CONCRETE, skip="Z")
        if not house.plain:
            _ornament(site, house)
        if not house.second_front:
            _back(site, house)
    if house.dress:
        house.dress(site)


def _storey(site, house, y0, y1, surface, openings):
    pierced_wall(site, 0, house.width, y0, y1, surface, openings)
    for opening in openings:
        hidden = "zZy" if opening.y0 == KERB or opening.y0 > STOREY else "zZ"
        site.box((opening.x0, opening.x1), (opening.y0, opening.y1), (0, REVEAL), surface.tinted(.85), hidden, inward=True)
        opening.fill(site, opening)


def _plinth(site, house):
    doors = sorted((opening.x0, opening.x1) for opening in house.ground_floor if opening.y0 == KERB)
    for x0, x1 in np.reshape([0, *np.ravel(doors), house.width], (-1, 2)):
        site.box((x0, x1), (KERB, 1.15), (-.12, 0), CONCRETE.tinted(.72), skip="yZ")


def _upper_storey(site, house, storey):
    bays = int(house.width / BAY)
    y, windows = storey * STOREY, []
    for bay in range(bays):
        x = (bay + .5) * house.width / bays
        windows.append(Opening(x - 1, x + 1, y + 1.5, y + 4.6, _window_filling(site, house, storey, bay)))
    _storey(site, house, y, y + STOREY - house.burnt * (storey == house.storeys - 1), house.wall, windows)
    for window in windows:
        site.box((window.x0 - .2, window.x1 + .2), (window.y0 - .25, window.y0), (-.25, REVEAL), CONCRETE, skip="Z")
        grime.on_wall(site, window.middle, window.y0 - 1.3, grime.streaks(site.rng), 2.8, 2.2, (.5, .48, .45))
        if house.burnt:
            grime.on_wall(site, window.middle, window.y1 + .3, grime.cloud(site.rng), 5, 6.5, grime.SOOT)
        elif not house.plain:
            site.box((window.x0 - .2, window.x1 + .2), (window.y1, window.y1 + .4), (-.12, 0), CONCRETE.tinted(.92), skip="ZY")
        if not house.burnt and house.storeys > 2 and site.chance(.13):
            fittings.air_conditioner(site, window.middle, window.y0 - 1.4)


def _window_filling(site, house, storey, bay):
    if house.burnt:
        return empty
    if (storey, bay) in house.lit:
        return pane(site.pick(LIT_WINDOWS), np.multiply((1, .9, .75), site.rng.uniform(1.2, 2)).tolist(), 3)
    return boarded if site.chance(.13) else pane(site.pick(DARK_WINDOWS))


def _ornament(site, house):
    for storey in range(1, house.storeys):
        thick = .4 if storey == 1 else .18
        site.box((0, house.width), (storey * STOREY, storey * STOREY + thick), (-thick * .7, 0), CONCRETE.tinted(.85), skip="Z")
    site.box((house.width - .7, house.width), (STOREY, house.height - 1), (-.2, 0), house.wall.tinted(.9), skip="yZ")
    if house.burnt:
        return
    site.pipe([(.35, KERB, -.3), (.35, house.height - .5, -.3)], .13, IRON.tinted(1.4))
    for x in np.linspace(.9, house.width - .9, int(house.width / 1.6)):
        site.box((x - .16, x + .16), (house.height - .95, house.height - .45), (-.36, 0), CONCRETE.tinted(.9), skip="ZY")
    if house.storeys > 2:
        with site.at(site.rng.uniform(2, house.width - 2), house.height, 1.6):
            fittings.chimney(site)
        with site.at(site.rng.uniform(1, house.width - 1), house.height, 1):
            fittings.aerial(site)


def _back(site, house):
    """For flights. Above the ground floor only where the rooms of others may lie behind it."""
    bottom, top = STOREY * house.plain, house.height - STOREY * house.burnt
    with site.detail(2, solid=False), site.at(house.width, 0, DEPTH, yaw=180), site.random_stream("back"):
        site.panel(0, house.width, bottom, top, 0, house.wall.tinted(.6))
        for y in np.arange(bottom + 1.5, top, STOREY):
            for x in np.arange(1.6, house.width - 2.4, BAY):
                lit = site.chance(.12)
                window = sprite("lit_curtains").shining(1.2, (1.3, 1.1, .8)) if lit else sprite(site.pick(DARK_WINDOWS))
                site.panel(x, x + 1.8, y, y + 2.8, -.05, window)


def _gutted_inside(site, house):
    """No floors and no roof: through the windows one sees the glow on the walls, and rafters against the sky."""
    charred, top = BRICK.tinted(.5), house.height - 1
    with site.detail(2, solid=False):                           # what flights see behind that
        site.box((.1, house.width - .1), (STOREY + 1, top - 1), (6.2, DEPTH - .1), charred.tinted(.6), skip="Y", inward=True)
    site.box((.1, house.width - .1), (STOREY + 1, top - 1), (REVEAL, 6), charred, skip="zY", inward=True)
    edges = np.linspace(0, house.width, 22)
    for x0, x1 in zip(edges, edges[1:]):
        rest = max(.2, 2.2 * np.cos(x0 * .42) + 1.3 + site.rng.normal() * .4)
        site.box((x0, x1), (top, top + rest), (0, REVEAL), house.wall.tinted(.7), skip="yZ")
    for x in np.arange(1.2, house.width, 1.9):
        with site.at(x, top - .5, REVEAL, yaw=site.rng.normal() * 7, pitch=-site.rng.uniform(25, 60)):
            site.box((-.16, .16), (0, .4), (0, site.rng.uniform(3, 8)), PLANKS.tinted(.22), skip="z")
    for x in (.25, .75):
        site.lamp((house.width * x, STOREY + 3.5, 2.5), FLAME, 130, at_dusk=1)
    grime.on_wall(site, house.width / 2, top - 3, grime.cloud(site.rng), house.width * 1.7, 26, (.35, .34, .34))
