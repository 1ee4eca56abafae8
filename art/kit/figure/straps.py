"""What runs across the chest."""
from dataclasses import dataclass

import numpy as np

from ..materials import mix
from ..sdf import F, Box
from .cloth import band
from .gear import BRASS, plain


@dataclass
class Strap:
    """From the right shoulder to the left hip and round the back."""
    colour: tuple
    over: float = .026
    half_width: float = .030

    @staticmethod
    def height(x):
        """Of its middle, in front."""
        return 1.24 - .96 * x

    def distance(self, at):
        across = (at.z - self.height(np.where(at.y > 0, -at.p[0], at.p[0]))) * F(.72)
        strap = np.maximum(at.drape - F(self.over), np.abs(across) - F(self.half_width))
        return np.maximum(strap, np.maximum(F(1.0) - at.z, at.on_arm - F(.5)))

    def paint(self, at):
        return plain(self.colour, at)


@dataclass
class Satchel(Strap):
    """With the bag on the left hip."""
    half_width: float = .017
    BAG = Box((.215, .005, .945), (.040, .115, .085), .018)
    FLAP = Box((.222, .005, .975), (.042, .119, .060), .014)

    def distance(self, at):
        return np.min([super().distance(at), self.BAG(at.p), self.FLAP(at.p)], 0)

    def paint(self, at):
        colour = super().paint(at)
        on_bag = (at.p[0] > .17) & (at.z < 1.05)
        buckles = band(np.hypot(np.abs(at.y - F(.005)) - F(.055), at.z - F(.925)), 0, .012) * on_bag
        return mix(colour * (1 - F(.35) * band(at.z, .915, .004) * on_bag), BRASS, buckles)
