"""What is drawn on cloth and skin."""
from dataclasses import dataclass
from functools import cached_property

import numpy as np

from ..materials import mix
from ..sdf import F, clouds, noise, step, vec
from ..typefaces import CAPTION, inked
from . import flesh
from .cloth import band


@dataclass
class Printed:
    """A garment with black words on white, on chest and back."""
    garment: object
    text: str
    SIZE, HEIGHT = .085, 1.30

    def distance(self, at):
        return self.garment.distance(at)

    @cached_property
    def _letters(self):
        return inked(self.text, CAPTION)

    def paint(self, at):
        u, v = np.where(at.y < 0, at.p[0], -at.p[0]) / F(self.SIZE), (at.z - F(self.HEIGHT)) / F(self.SIZE)
        faces = (np.abs(at.normal[1]) > .35) * (1 - at.on_arm)
        panel = step(.02, -.02, np.maximum(np.abs(u) - F(.30 * len(self.text)), np.abs(v) - F(.78)))
        worn = 1 - step(.4, 1.4, clouds(at.p, .03, 161, 3)) * F(.6)
        colour = mix(self.garment.paint(at), vec(1, 1, .96), panel * faces * F(.92))
        return mix(colour, vec(.06, .06, .07), self._letters(u, v) * faces * worn)


class Tattoos:
    """Both arms full of them, and barbed wire round the neck."""

    def distance(self, at):
        return at.skin - F(.0003)

    @staticmethod
    def _drawn(at):
        bent = at.p + noise(at.p, .05, 171)[None] * F(.010)
        scrolls = step(.115, .085, np.abs(noise(bent, .075, 172, (1, 1, 1.7)) % F(.62) - F(.31)))
        scrolls *= step(.06, .10, at.down_arm) * step(.86, .83, at.down_arm)
        rings = sum(band(at.down_arm, place, width) for place, width in ((.38, .014), (.42, .006), (.90, .020), (.95, .006)))
        wire = band(at.z - F(1.50) - np.abs(np.sin(at.p[0] * F(90))) * F(.014), 0, .006)
        return np.minimum(np.where(at.on_arm > .5, np.maximum(scrolls, rings), wire), 1)

    def paint(self, at):
        return mix(flesh.body_skin(at), vec(.05, .09, .13), self._drawn(at) * F(.9))


class TanLines:
    """Everything is burnt but what a vest has covered."""

    def distance(self, at):
        return at.skin - F(.0003)

    def paint(self, at):
        arm_hole = np.minimum(at.x - F(.118) - step(1.36, 1.20, at.z) ** 2 * F(.07), at.z - F(1.21))
        neck_hole = np.minimum(F(.070) - at.x, at.z - F(1.37) - at.y * F(.25))
        covered = step(.004, -.004, np.maximum(arm_hole, neck_hole)) * (at.z > .9) * (at.z < 1.47) * (1 - at.on_arm)
        burnt = flesh.body_skin(at) * F(1.25)
        return mix(burnt, vec(.92, .80, .70)[:, None] * np.minimum(burnt.mean(0) / F(np.mean(at.look.skin)), 1), covered)
