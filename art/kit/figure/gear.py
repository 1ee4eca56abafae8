"""What is worn over the clothes; made like the garments in clothes.py."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, Ball, Box, clouds, noise, step, vec
from .cloth import band, folds, frayed, patch, rags
from .clothes import WAIST

BRASS = vec(.78, .66, .32)


def plain(colour, at):
    return flat(colour, at.count) * (1 + clouds(at.p, .05, 155) * F(.10))


def _boxes(at, boxes):
    return np.min([Box(centre, size, .008)(at.p) for centre, size in boxes], 0)


@dataclass
class Belt:
    """pouches: (centre, half size) boxes that hang on it."""
    colour: tuple = (.13, .09, .06)
    height: float = WAIST - .008
    over: float = .012
    pouches: tuple = ()

    def distance(self, at):
        strap = np.maximum(at.trunk - F(self.over), np.abs(at.z - F(self.height)) - F(.018))
        return np.minimum(strap, _boxes(at, self.pouches)) if self.pouches else strap

    def paint(self, at):
        return mix(plain(self.colour, at), BRASS * F(.8), band(patch(at, 0, self.height, .018, .011), 0, .004))


@dataclass
class Vest:
    """Body armour, or with bands a road worker's waistcoat."""
    colour: tuple
    thick: float = .030
    hem: float = 1.07
    bands: tuple = None
    pouches: tuple = ()

    def distance(self, at):
        wide = F(at.anatomy.build.shoulders)
        field = np.maximum(at.drape - F(self.thick), F(self.hem) - at.z)
        arm_hole = np.minimum(at.x - F(.128) * wide - step(1.36, 1.20, at.z) ** 2 * F(.07), at.z - F(1.21))
        neck_hole = np.minimum(F(.074) - at.x, at.z - F(1.40) - at.y * F(.25))
        field = np.maximum(field, np.maximum(arm_hole, neck_hole))
        if self.bands:
            open_front = np.minimum(F(.035) + step(1.2, 1.42, at.z) * F(.04) - at.x, -at.y)
            field = np.maximum(field - folds(at, 33, (1, 1, 2)) * F(.002), np.maximum(open_front, rags(at, .2, 53)))
        return np.minimum(field, _boxes(at, self.pouches)) if self.pouches else field

    def paint(self, at):
        colour = plain(self.colour, at)
        if self.bands:
            braces = band(at.x, .10, .016) * (at.z > 1.17)
            return mix(colour, self.bands, np.maximum(braces, np.maximum(band(at.z, 1.17, .018), band(at.z, 1.07, .018))))
        webbing = band(at.z % F(.045), .02, .003) * (at.z < 1.33)
        return colour * (1 - F(.35) * webbing) * (1 + F(.25) * step(-.012, -.004, np.abs(at.x - F(.10)) - F(.03)) * (at.z > 1.36))


@dataclass
class Tie:
    colour: tuple
    over: float = .020

    def distance(self, at):
        askew = at.p[0] - (F(1.44) - at.z) * F(.09)
        width = F(.010) + F(.020) * step(1.41, 1.15, at.z) + F(.008) * step(1.40, 1.425, at.z)
        outline = np.maximum(np.abs(askew) - width, np.maximum(F(1.08) + np.abs(askew) - at.z, at.z - F(1.44)))
        return np.maximum(np.maximum(at.drape - F(self.over), outline), at.y)

    def paint(self, at):
        return plain(self.colour, at) * (1 - F(.35) * band((at.z + at.p[0]) % F(.036), .018, .005))


@dataclass
class Badge:
    """A plate on the chest; over is how far from the body it sits."""
    colour: tuple
    x: float
    z: float
    size: tuple = (.018, .022)
    over: float = .018

    def distance(self, at):
        return np.maximum(at.drape - F(self.over), patch(at, self.x, self.z, *self.size))

    def paint(self, at):
        lettering = (patch(at, self.x, self.z, *self.size) < -.006) * step(-.2, .3, noise(at.p, .007, 157, (1, 9, 3)))
        return plain(self.colour, at) * (1 - F(.6) * lettering)


@dataclass
class Bib:
    """The front and braces of dungarees."""
    colour: tuple
    over: float = .010

    def distance(self, at):
        front = np.maximum(at.x - F(.135) - step(1.18, 1.0, at.z) * F(.2), at.z - F(1.30))
        outline = np.maximum(np.minimum(front, np.abs(at.x - F(.112)) - F(.020)), F(.97) - at.z)
        creases = np.maximum(folds(at, 36, (2.2, 2.2, .7)), 0) * F(.005)
        return np.maximum(np.maximum(at.trunk - F(self.over) - creases, outline), rags(at, .2, 53))

    def paint(self, at):
        colour = plain(self.colour, at) * (1 - F(.4) * band(patch(at, 0, 1.21, .065, .05), 0, .002))
        return mix(colour, BRASS, band(np.hypot(at.x - F(.112), at.z - F(1.295)), 0, .011) * (at.y < 0))


@dataclass
class Scarf:
    """Wound round the neck with one end hanging; without the end, and with a bulge behind, it is a hood thrown back."""
    colour: tuple
    hood: bool = False

    def distance(self, at):
        rim = at.z - F(1.478) - F(.40) * at.y
        ring = np.hypot(np.hypot(at.x, at.y - F(.016)) - F(.072), rim * F(.8)) - F(.021)
        if self.hood:
            hanging = Ball((0, .105, 1.44), (.105, .052, .075))(at.p)
        else:
            hanging = np.maximum(at.drape - F(.026), patch(at, .045, 1.32, .030, .14) + frayed(at, .1))
        return np.minimum(ring, hanging) - folds(at, 34, (1.5, 1.5, .35)) * F(.003)

    def paint(self, at):
        return plain(self.colour, at)


@dataclass
class Rucksack:
    colour: tuple

    def distance(self, at):
        bag = np.minimum(Box((0, .185, 1.23), (.13, .075, .17), .05)(at.p), Box((0, .25, 1.17), (.09, .024, .07), .02)(at.p))
        straps = np.maximum(np.abs(at.x - F(.105) - step(1.34, 1.2, at.z) * F(.05)) - F(.018), F(1.19) - at.z)
        return np.minimum(bag - folds(at, 40, (1, 1, 1)) * F(.002), np.maximum(at.drape - F(.026), straps))

    def paint(self, at):
        return plain(self.colour, at) * (1 - F(.55) * np.maximum(at.y < .11, band(at.x, .06, .008)))
