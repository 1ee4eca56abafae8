"""Hair and hats. Each has a distance field and a colour, both asked with HeadPoints."""
from dataclasses import dataclass

import numpy as np

from ..clips import turn
from ..materials import flat, mix
from ..sdf import F, Ball, Box, blend, clouds, noise, step, vec
from .clothes import band
from .gear import BRASS


@dataclass
class Hair:
    """Hair that lies on the skull in matted locks. Towards its edges it thins to nothing and goes on as paint.

    recede: how far the hairline has gone back; mange: how much has fallen out; fall: metres that hang below the eyes.
    """
    colour: tuple
    thick: float = .009
    recede: float = 0
    mange: float = .3
    fall: float = 0
    fringe: float = 0
    bun: bool = False

    def strands(self, at, width):
        """Noise that runs from the parting over the skull and down."""
        x, y, z = at.p[0] - F(.014), at.y, at.z
        behind = np.maximum(y - F(.03), 0)
        around = np.minimum(y, F(.03)) - np.abs(x) * F(.35) * step(0, .06, z) + np.arctan2(behind, np.abs(x) + F(.004)) * F(.07)
        return noise(np.stack([around + noise(at.p, .06, 60) * F(.003), np.sign(x) * F(.3), (np.abs(x) - z) * F(.09)]), width, 61)

    def cover(self, at):
        """0..1: how much hair grows here."""
        front = F(.066 + self.recede * .05) + F(self.recede * .03) * step(0, .04, at.x) - F(.03) * step(.045, .068, at.x)
        line = front + (F(.020) - front) * step(-.045 + self.recede * .1, -.015 + self.recede * .1, at.y)
        line -= F(.082) * step(.018, .055, at.y) + F(.04) * band(at.y, -.018, .007) * step(.055, .065, at.x)
        grown = step(-.006, .012, at.z - line + self.strands(at, .008) * F(.004))
        return grown * step(2.3 - 2.2 * self.mange, 1.4 - 2.2 * self.mange, clouds(at.p, .055, 66 + at.seed, 2))

    def distance(self, at):
        locks = F(1) - np.abs(self.strands(at, .022))
        thick = F(self.thick) * (F(.55) + F(.45) * step(0, .08, at.z)) + locks * F(.0032)
        field = at.skull + F(.004) - (thick + F(.004)) * self.cover(at)
        if self.fall:
            field = blend(field, self._curtain(at, locks), .008)
        if self.bun:
            field = blend(field, Ball((0, .112, .015), (.040, .034, .038))(at.p) - locks * F(.003), .01)
        return np.maximum(field, -at.skull - F(.012))

    def _curtain(self, at, locks):
        """What hangs round the face and down the back; it ends in locks of uneven length."""
        column = np.stack([at.x, at.y, np.maximum(at.z, F(.028))])
        outer = Ball((0, .006, .028), (.081, .102, .086))(column) - locks * F(.0045) + step(-.04, -.2, at.z) * F(.008)
        ends = F(-self.fall) * (F(.72) + F(.28) * step(-.02, .05, at.y)) - locks * F(.022) + self.strands(at, .05) * F(.014) - at.z
        parted = F(.056) * np.sqrt(step(.078, -.005, at.z)) - F(self.fringe * .034) * (at.p[0] > 0) * step(-.09, -.02, at.z)
        face = np.minimum(parted - at.x + locks * F(.002), F(.02) - at.y)
        face = np.maximum(face, np.minimum(F(-.030) - at.y - step(-.01, .05, at.z) * F(.09) - F(self.fringe * .03) * (at.p[0] > 0), F(.05) - at.z))
        return np.maximum(np.maximum(outer, ends), face)

    def paint(self, at):
        streaks = self.strands(at, .0028) * F(.17) + self.strands(at, .008) * F(.14) - np.abs(self.strands(at, .022)) * F(.2)
        return flat(self.colour, at.count) * (F(1.12) + streaks) + step(.5, 2, self.strands(at, .004)) * F(.05)

    def on_scalp(self, colour, at):
        return mix(colour, self.paint(at), step(0, .45, self.cover(at) * (1 + self.strands(at, .003) * F(.4))) * F(.92))


class Hat:
    """Hats are modelled level and then knocked askew."""

    def on_scalp(self, colour, at):
        return colour

    @staticmethod
    def tilted(at, back, aside):
        return turn(back, aside, 0).astype(F) @ at.p

    @staticmethod
    def peak(p, height, reach, droop):
        """The brim in front."""
        outline = (np.hypot(p[0] / F(.074), (p[1] + F(.050)) / F(reach - .05)) - 1) * F(.07)
        bend = p[2] - F(height) + np.maximum(-p[1] - F(.08), 0) * F(droop) + p[0] * p[0] * F(2.2)
        return np.maximum(np.maximum(outline, np.abs(bend) - F(.0036)), p[1] + F(.03))

    @staticmethod
    def scuffed(colour, at):
        colour = flat(colour, at.count) * (1 + clouds(at.p, .05, 155) * F(.09))
        return mix(colour, colour * F(.5) + F(.08), step(1.3, 1.7, noise(at.p, .008, 158, (3, 3, 1)) + noise(at.p, .06, 159) * F(.5)))


@dataclass
class Helmet(Hat):
    colour: tuple

    def distance(self, at):
        p = self.tilted(at, 7, 4)
        rim = p[2] - F(.030) + F(.052) * step(-.062, -.012, p[1])
        shell = Ball((0, .004, .030), (.096, .116, .102))(p) - F(.005) * step(.016, 0, rim) - F(.002) * band(p[2], .058, .009)
        strap = np.maximum(at.skull - F(.003), np.abs(at.y + F(.020) - F(.16) * at.z) - F(.006))
        return np.min([np.maximum(shell, -rim), strap, Box((0, -.106, .070), (.017, .010, .018), .004)(p)], 0)

    def paint(self, at):
        p = self.tilted(at, 7, 4)
        colour = mix(self.scuffed(self.colour, at), vec(*self.colour) * F(.6), step(.2, .3, clouds(p, .06, 91, 3)))
        return colour * (1 - F(.55) * np.maximum(band(p[2], .058, .009), at.skull < .005))


@dataclass
class HardHat(Hat):
    colour: tuple

    def distance(self, at):
        p = self.tilted(at, 11, -7)
        ribs = step(.016, .010, np.abs(p[0])) * F(.006) + band(np.abs(p[0]), .042, .005) * F(.003)
        dome = np.maximum(Ball((0, .004, .040), (.086, .106, .090))(p) - ribs * step(.05, .07, p[2]), F(.038) - p[2])
        brim = np.maximum((np.hypot(p[0] / F(.098), (p[1] + F(.010)) / F(.134)) - 1) * F(.1), np.abs(p[2] - F(.040)) - F(.004))
        return blend(dome, brim, .006)

    def paint(self, at):
        return self.scuffed(self.colour, at)


@dataclass
class PeakedCap(Hat):
    colour: tuple

    def distance(self, at):
        p = self.tilted(at, 9, 5)
        rise = p[2] + p[1] * F(.16) * step(.06, .10, p[2])
        spread = F(.024) * step(.070, .108, rise)
        crown = (np.hypot(p[0] / (F(.079) + spread), (p[1] - F(.002)) / (F(.099) + spread)) - 1) * F(.08)
        crown = -blend(-crown, F(.120) - rise, .008)
        return np.minimum(np.maximum(crown, F(.042) - p[2]), self.peak(p, .046, .142, .32))

    def paint(self, at):
        p = self.tilted(at, 9, 5)
        colour = mix(self.scuffed(self.colour, at), vec(.05, .05, .06), step(.052, .049, p[2]))
        chequers = (np.floor(np.arctan2(p[0], p[1]) * 8) + np.floor((p[2] - F(.052)) / F(.010))) % 2
        colour = mix(colour, vec(.80, .80, .78), band(p[2], .062, .010) * chequers)
        return mix(colour, BRASS, band(np.hypot(p[0], (p[2] - F(.096)) * F(.8)), 0, .013) * (p[1] < 0))


@dataclass
class SportsCap(Hat):
    colour: tuple

    def distance(self, at):
        p = self.tilted(at, 10, -3)
        return blend(np.maximum(Ball((0, .004, .036), (.081, .103, .084))(p), F(.038) - p[2]), self.peak(p, .045, .165, .1), .005)

    def paint(self, at):
        p = self.tilted(at, 10, -3)
        seams = band(np.arctan2(p[0], p[1]) % F(np.pi / 3), 0, .03)
        front_panel = (p[1] < -np.abs(p[0]) * F(1.2)) * step(.050, .054, p[2])
        return mix(self.scuffed(self.colour, at), vec(.78, .76, .70), front_panel) * (1 - F(.3) * seams)


@dataclass
class NurseCap(Hat):
    mark: tuple

    def distance(self, at):
        p = self.tilted(at, 20, 6)
        wall = (np.hypot(p[0] / (F(.036) + p[2] * F(.30)), (p[1] + F(.012)) / F(.056)) - 1) * F(.06)
        top = p[2] - F(.150) + p[0] * p[0] * F(3) + (p[1] + F(.06)) * F(.42)
        return np.maximum(np.maximum(wall, top), F(.07) - p[2])

    def paint(self, at):
        p = self.tilted(at, 20, 6)
        across, up = p[0], p[2] - F(.124)
        cross = np.maximum(band(across, 0, .005) * band(up, 0, .015), band(across, 0, .015) * band(up, 0, .005))
        return mix(flat((.90, .90, .86), at.count), self.mark, cross * (p[1] < -.03))
