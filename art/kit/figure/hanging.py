"""What hangs from the body below the belt: the tails of a coat, and aprons. Like skirts, they follow the thighs."""
from dataclasses import dataclass

import numpy as np

from ..materials import mix
from ..sdf import F, blend, clouds, noise, step, vec
from .cloth import band, fabric, folds, frayed
from .clothes import WAIST, Skirt


def falling(at, height):
    """Distance to loose cloth that falls straight down from this height. It is exact far from the body too, where hems swing."""
    p = np.stack([at.x, at.y, np.maximum(at.z, F(height))])
    trunk = at.anatomy.trunk.exact(p)
    for shape, softness in at.anatomy.masses:
        trunk = blend(trunk, shape.exact(p), softness)
    return blend(trunk, at.anatomy.drape.exact(p), .015)


def fallen(at, hem):
    """0 from the waist up, 1 at the hem."""
    return np.maximum(F(WAIST) - at.z, 0) / F(WAIST - hem)


@dataclass
class CoatTails(Skirt):
    """Continue a Top of the same colour, whose hem they cover. open: half the width by which they gape in front."""
    open: float = .05
    loose: float = .012

    def _gap(self, at):
        """Below zero where the coat is open."""
        return np.maximum(at.x - F(self.open) - step(WAIST, self.hem, at.z) * F(.045), at.y - F(.012))

    def distance(self, at):
        down, around = fallen(at, self.hem), np.arctan2(at.y, at.p[0])
        ripple = np.sin(around * 9 + noise(at.p, .25, 7) * F(1.5)) * F(self.pleats) * down + folds(at, 39, (.9, .9, 3)) * F(.004)
        over = F(self.loose + .012) * step(WAIST + .07, WAIST - .03, at.z) + F(.030 + self.flare) * down + ripple
        field = np.max([falling(at, .93) - over, at.z - F(WAIST + .07), F(self.hem) - at.z + frayed(at, self.torn)], 0)
        return np.maximum(field, -self._gap(at)) if self.open else field

    def paint(self, at):
        lining = step(.014, .006, self._gap(at)) * (at.normal[1] > -.75) if self.open else 0
        return super().paint(at) * (1 - F(.6) * lining)


@dataclass
class Apron(Skirt):
    """With a bib; it falls over the belly and is tied behind."""
    top: float = 1.34

    def _edge(self, at):
        """How far a point is outside, seen from the front."""
        half = np.interp(at.z, (self.hem, 1.0, 1.12, 1.24, self.top), (.215, .195, .165, .125, .108))
        return at.x - half.astype(F) * F(max(at.look.build.waist, 1))

    def distance(self, at):
        hull = np.minimum(falling(at, .95), falling(at, 1.06)) - F(.024) - F(.018 + self.flare) * fallen(at, self.hem)
        hull -= folds(at, 39, (1.1, 1.1, 3)) * F(.004) * step(1.15, .95, at.z)
        hem = F(self.hem) - at.z + frayed(at, self.torn)
        sheet = np.max([hull, self._edge(at), at.z - F(self.top), hem, at.y + F(.035)], 0)
        straps = np.maximum(np.abs(at.x - F(.094)) - F(.013), F(self.top - .03) - at.z)
        strings = np.maximum(np.abs(at.z - F(WAIST + .02)) - F(.013), -at.y - F(.04))
        return np.minimum(sheet, np.max([at.drape - F(.019), np.minimum(straps, strings), at.on_arm - F(.4)], 0))

    def paint(self, at):
        colour = fabric(at, self.colour, self.pattern) * (1 - F(.8) * step(-.5, -.85, at.normal[2]))
        pocket = np.maximum(at.x - F(.095), np.abs(at.z - F(.93)) - F(.07))
        seams = np.maximum(band(self._edge(at), -.014, .0016), band(pocket, 0, .0018)) * (at.y < -.03)
        return mix(colour * (1 + clouds(at.p, .12, 163, 4) * F(.10)), vec(*self.colour) * F(.45), seams * F(.8))


@dataclass
class TiedJacket(Skirt):
    """Hangs behind, with its sleeves knotted in front."""
    hem: float = .70

    def distance(self, at):
        creases = np.abs(folds(at, 39, (1, 1, 2))) * F(.007)
        hull, level = falling(at, .95) - F(.016) - creases, at.z - F(WAIST)
        roll = np.maximum(hull - F(.010), np.abs(level + F(.020) + at.y * F(.10)) - F(.030) - creases)
        hem = F(self.hem) - at.z + frayed(at, self.torn) - at.x * F(.25)
        behind = np.max([hull - F(.03) * fallen(at, self.hem), F(.010) - at.y, hem, level], 0)
        apart = F(.030) - level * at.by_side(.24, .14)
        sleeves = np.max([hull - F(.016), np.abs(at.x - apart) - F(.026), at.y, level + F(.01), at.by_side(.74, .80) - at.z], 0)
        knot = np.max([hull - F(.030), np.hypot(at.x, level + F(.025)) - F(.034), at.y], 0)
        return blend(np.minimum(roll, behind), np.minimum(sleeves, knot), .008)
