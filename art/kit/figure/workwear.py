"""Clothes for wet and dirty work."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, blend, clouds, noise, step, vec
from .cloth import band, folds
from .clothes import WAIST, Trousers


@dataclass
class Waders(Trousers):
    """Rubber up to the chest, on braces. What they stood in has left its line."""
    loose: float = .012
    length: tuple = (.98, .98)
    torn: float = 0

    def distance(self, at):
        below_rim = F(1.28) - step(-.04, .06, at.y) * F(.08) - step(.09, .15, at.x) * F(.04) - at.z
        creases = np.maximum(folds(at, 36, (2.2, 2.2, .7)), 0) * F(.006) + step(.016, .006, np.abs(below_rim - F(.010))) * F(.004)
        over = F(.024) * step(WAIST - .10, WAIST + .08, at.z) + creases
        chest = np.max([at.drape - over, -below_rim, F(WAIST - .10) - at.z], 0)
        braces = np.max([at.drape - F(.024), np.abs(at.x - F(.100)) - F(.016), F(1.18) - at.z], 0)
        free_of_arms = at.on_arm - F(.4)
        return np.minimum(blend(super().distance(at), np.maximum(chest, free_of_arms), .02), np.maximum(braces, free_of_arms))

    def paint(self, at):
        colour = flat(self.colour, at.count) * (1 + clouds(at.p, .08, 185, 4) * F(.10))
        colour = colour * (1 - F(.30) * np.maximum(band(at.y, .012, .003), band(at.z, WAIST - .05, .003)))
        shine = step(.2, .9, -at.normal[1]) * step(.3, 1.2, noise(at.p, .03, 186, (1, 1, 6)))
        waterline = step(.06, -.04, at.z - F(.60) + clouds(at.p, .10, 187, 3) * F(.05))
        return mix(mix(colour, vec(1, 1, 1), shine * F(.16)), vec(.13, .14, .08), waterline * F(.58))


@dataclass
class Gloves:
    """top: how far down the arm they begin; 0 is the shoulder, 1 the wrist."""
    colour: tuple
    top: float = .86

    def distance(self, at):
        cuff = np.abs(at.down_arm - F(self.top + .02)) < .02
        return np.maximum(np.minimum(at.hand, at.arm) - F(.0045) - F(.004) * cuff, (F(self.top) - at.down_arm) * F(.55))

    def paint(self, at):
        return flat(self.colour, at.count) * (1 + clouds(at.p, .03, 155, 3) * F(.12))
