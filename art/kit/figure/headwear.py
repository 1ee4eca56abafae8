"""Hair and hats. Each has a distance field and a colour, both asked with HeadPoints."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, Ball, Box, blend, clouds, noise, step, vec
from .cloth import band
from .gear import BRASS
from .head import turn


@dataclass
class Hair:
    """Hair that lies on the skull in matted locks. Towards its edges it thins to nothing and goes on as paint.

    thick: 0 for paint alone; bald: how bare the pate is; mange: how much has fallen out in patches;
    fall: metres that hang below the eyes; locks: (x, metres below the eyes) where strands over the face end.
    """
    colour: tuple
    thick: float = 0
    bald: float = 0
    mange: float = 0
    fall: float = 0
    locks: tuple = ()
    bun: bool = False

    def strands(self, at, width):
        """Noise that runs from the parting over the skull and down."""
        x, y, z = at.p[0] - F(.014), at.y, at.z
        behind = np.maximum(y - F(.03), 0)
        around = np.minimum(y, F(.03)) - np.abs(x) * F(.35) * step(0, .06, z) + np.arctan2(behind, np.abs(x) + F(.004)) * F(.07)
        return noise(np.stack([around + noise(at.p, .06, 60) * F(.003), np.sign(x) * F(.3), (np.abs(x) - z) * F(.09)]), width, 61)

    def cover(self, at):
        """0..1: how much hair grows here."""
        forehead = F(.064) - F(.03) * step(.045, .068, at.x)
        line = forehead + (F(.016) - forehead) * step(-.045, -.015, at.y)
        line -= F(.080) * step(.018, .055, at.y) + F(.035) * step(.012, .003, np.abs(at.y + F(.016))) * step(.055, .065, at.x)
        grown = step(-.008, .014, at.z - line + self.strands(at, .008) * F(.004))
        pate = step(.035, .065, at.z - np.maximum(at.y, 0) * F(.25)) * F(self.bald)
        patches = step(-.4, .6, clouds(at.p, .055, 66 + at.seed, 2) + F(2 * self.mange - 1.4)) * F(self.mange > 0)
        return grown * (1 - pate) * (1 - patches * F(.85))

    def distance(self, at):
        if not self.thick:
            return np.ones(at.count, F)
        locks = F(1) - np.abs(self.strands(at, .020))
        thick = F(self.thick) * (F(.55) + F(.45) * step(0, .08, at.z)) + locks * F(.0036) + noise(at.p, .04, 63) * F(.0015)
        cover = self.cover(at)
        field = np.maximum(at.skull + F(.004) - (thick + F(.004)) * cover, F(.004) - cover * F(.03))
        if self.fall:
            field = np.minimum(blend(field, self._curtain(at, locks), .008), self._loose_locks(at))
        if self.bun:
            field = blend(field, Ball((0, .112, .015), (.040, .034, .038))(at.p) - locks * F(.003), .01)
        return field

    def _curtain(self, at, locks):
        """What hangs beside the face and down the back; it ends in locks of uneven length."""
        column = np.stack([at.x, at.y, np.maximum(at.z, F(.028))])
        clumps = self.strands(at, .045) * step(.04, -.12, at.z) * F(.005)
        outer = Ball((0, .008, .028), (.079, .100, .084))(column) - locks * F(.005) - clumps + step(-.04, -.2, at.z) * F(.008)
        ends = F(-self.fall) * (F(.72) + F(.28) * step(-.02, .05, at.y)) - locks * F(.026)
        ends += self.strands(at, .05) * F(.016) - at.z
        face = F(-.028) - at.y + step(.07, .04, at.x) * F(.035) + noise(at.p, .05, 64) * F(.004)
        return -blend(-np.maximum(outer, ends), -face, .012)

    def _loose_locks(self, at):
        """Wet strands that have fallen from the parting over brow and cheeks."""
        outline = np.ones(at.count, F)
        for end, drop in self.locks:
            middle = F(.014) + F(end - .014) * np.sqrt(step(.10, -.02, at.z)) + noise(at.p, .05, 65) * F(.002)
            outline = np.minimum(outline, np.abs(at.p[0] - middle) - F(.014) * step(-drop - .03, .08, at.z) + F(.001))
        return np.maximum(np.maximum(at.skin - F(.0035), outline), at.y)

    def paint(self, at):
        streaks = self.strands(at, .0025) * F(.20) + self.strands(at, .007) * F(.15) - np.abs(self.strands(at, .020)) * F(.2)
        return flat(self.colour, at.count) * (F(1.12) + streaks) + step(.3, 2, self.strands(at, .0035)) * F(.07)

    def on_scalp(self, colour, at):
        wisps = self.cover(at) * (1 + self.strands(at, .0028) * F(.55) + self.strands(at, .009) * F(.3))
        return mix(colour, self.paint(at), step(.05, .6, wisps) * F(.92))


class Hat:
    """Hats are modelled level and then knocked askew."""

    def on_scalp(self, colour, at):
        return colour

    @staticmethod
    def tilted(at, back, aside):
        return turn(back, aside, 0) @ at.p

    @staticmethod
    def peak(p, height, reach, droop):
        """The brim in front."""
        outline = (np.hypot(p[0] / F(.074), (p[1] + F(.050)) / F(reach - .05)) - 1) * F(.07)
        bend = p[2] - F(height) + np.maximum(-p[1] - F(.08), 0) * F(droop) + p[0] * p[0] * F(2.2)
        return np.maximum(np.maximum(outline, np.abs(bend) - F(.0036)), p[1] + F(.03))

    @staticmethod
    def scuffed(colour, at):
        colour = flat(colour, at.count) * (1 + clouds(at.p, .05, 155) * F(.09))
        scratches = step(1.3, 1.7, noise(at.p, .008, 158, (3, 3, 1)) + noise(at.p, .06, 159) * F(.5))
        return mix(colour, colour * F(.5) + F(.08), scratches)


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
        return blend(np.maximum(Ball((0, .004, .036), (.081, .103, .084))(p), F(.038) - p[2]), self.peak(p, .047, .170, .34),
                     .005)

    def paint(self, at):
        p = self.tilted(at, 10, -3)
        seams = band(np.arctan2(p[0], p[1]) % F(np.pi / 3), 0, .03)
        emblem = band(np.abs(p[0]) + np.abs(p[2] - F(.076)) * F(1.3), .018, .004) * (p[1] < 0)
        return mix(self.scuffed(self.colour, at), vec(.70, .68, .60), emblem) * (1 - F(.3) * seams)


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
