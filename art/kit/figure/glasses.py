"""What the short-sighted and the sunburnt wear."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, step, vec
from .headwear import Hat


@dataclass
class Glasses(Hat):
    """Round ones; without a colour for the lenses these are clear."""
    colour: tuple = (.10, .09, .09)
    lenses: tuple = None

    @staticmethod
    def _off(at):
        """Distance from the middle of a lens, seen from the front."""
        return np.hypot(at.x - F(.0325), at.z - F(.001))

    def distance(self, at):
        off = self._off(at)
        sheet = np.abs(at.y + F(.0985) - at.x * at.x * F(5)) - F(.0036)
        rims = off - F(.0235) if self.lenses else np.abs(off - F(.0215)) - F(.0038)
        bridge = np.maximum(at.x - F(.014), np.abs(at.z - F(.007)) - F(.0030))
        arms = np.max([at.skull - F(.0075), np.abs(at.z - F(.006)) - F(.0036), np.abs(at.y + F(.045)) - F(.045)], 0)
        return np.minimum(np.maximum(np.minimum(rims, bridge), sheet), arms)

    def paint(self, at):
        colour = flat(self.colour, at.count)
        if self.lenses:
            sheen = F(.7) + F(.8) * step(-.006, .012, at.z + at.x * F(.4) - F(.012))
            colour = mix(colour, vec(*self.lenses)[:, None] * sheen, step(.0205, .0195, self._off(at)) * (at.y < -.07))
        return colour
