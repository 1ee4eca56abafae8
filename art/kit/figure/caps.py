"""Hats and caps that tell from far away who somebody was."""
from dataclasses import dataclass

import numpy as np

from ..materials import mix
from ..sdf import F, Ball, Loft, blend, noise, step, vec
from .cloth import band
from .gear import BRASS
from .headwear import Hat, PeakedCap


def _round(p, wide, deep):
    """Distance to an upright oval wall."""
    return (np.hypot(p[0] / F(wide), (p[1] - F(.004)) / F(deep)) - 1) * F(min(wide, deep))


@dataclass
class ServiceCap(PeakedCap):
    """A railwayman's."""
    ribbon: tuple

    def paint(self, at):
        p = self.tilted(at, 9, 5)
        colour = mix(self.scuffed(self.colour, at), vec(.05, .05, .06), step(.052, .049, p[2]))
        colour = mix(colour, self.ribbon, band(p[2], .063, .011))
        return mix(colour, BRASS, band(np.hypot(p[0], (p[2] - F(.072)) * F(.8)), 0, .017) * (p[1] < 0))


class SailorHat(Hat):
    """White and round, with the brim turned up."""
    WHITE, BLUE = (.90, .90, .86), vec(.12, .22, .46)

    def distance(self, at):
        p = self.tilted(at, -6, 9)
        crown = np.maximum(Ball((0, .004, .052), (.081, .101, .066))(p), F(.044) - p[2])
        flare = (p[2] - F(.046)) * F(.20)
        brim = np.maximum(np.abs(_round(p, .090, .111) - flare) - F(.0050), np.abs(p[2] - F(.070)) - F(.026))
        return blend(crown, brim, .004)

    def paint(self, at):
        p = self.tilted(at, -6, 9)
        return mix(self.scuffed(self.WHITE, at), self.BLUE, band(p[2], .058, .006) * (_round(p, .090, .111) > .002))


class Toque(Hat):
    """A cook's, as tall as his rank, and no longer quite upright."""
    room = (-.17, -.22, 1.38), (.17, .22, 1.99)

    def distance(self, at):
        p = self.tilted(at, 9, 7)
        pleats = np.sin(np.arctan2(p[0], p[1]) * 13 + noise(at.p, .08, 181) * F(1.2)) * F(.0035)
        collar = np.maximum(_round(p, .083, .104), np.abs(p[2] - F(.072)) - F(.032))
        rise = step(.085, .175, p[2])
        puff = np.maximum(_round(p, .082, .102) - rise * F(.026) - pleats * (rise + F(.4)), np.abs(p[2] - F(.130)) - F(.060))
        top = Ball((.012, .012, .186), (.112, .130, .038))(p) - pleats
        return blend(collar, blend(puff, top, .02), .004)

    def paint(self, at):
        return self.scuffed((.92, .91, .86), at)


class Brimmed(Hat):
    """Its brim is so wide that it has an underside of its own."""
    back, aside = 8, -6

    def brim(self, p):
        """How far a point is above the middle of the brim."""
        raise NotImplementedError

    def underside(self, at):
        p = self.tilted(at, self.back, self.aside)
        return (_round(p, .092, .112) > 0) & (self.brim(p) < 0)


class Bowler(Brimmed):
    def brim(self, p):
        return p[2] - F(.044) - p[0] ** 2 * F(2.2) + (p[1] / F(.14)) ** 2 * F(.006)

    def distance(self, at):
        p = self.tilted(at, self.back, self.aside)
        dome = np.maximum(Ball((0, .004, .052), (.086, .106, .092))(p), F(.044) - p[2])
        return blend(dome, np.maximum(_round(p, .120, .140), np.abs(self.brim(p)) - F(.0048)), .005)

    def paint(self, at):
        p = self.tilted(at, self.back, self.aside)
        ribbon = band(p[2], .062, .011) * (_round(p, .098, .118) < 0)
        return mix(self.scuffed((.13, .11, .10), at), vec(.05, .05, .05), ribbon)


class SunHat(Brimmed):
    """Straw, as wide as the shoulders, with a ribbon. It droops and waves."""
    room = (-.27, -.28, 1.38), (.27, .27, 1.89)
    back, aside = 7, 6

    def brim(self, p):
        from_head = np.maximum(np.hypot(p[0], p[1]) - F(.09), 0)
        return p[2] - F(.052) + from_head * (F(.22) - np.sin(np.arctan2(p[0], p[1]) * 3 + 1) * F(.13))

    def distance(self, at):
        p = self.tilted(at, self.back, self.aside)
        dome = np.maximum(Ball((0, .004, .050), (.086, .106, .078))(p), F(.046) - p[2])
        edge = _round(p, .205, .220) + noise(at.p, .03, 182) * F(.004)
        return blend(dome, np.maximum(edge, np.abs(self.brim(p)) - F(.0045)), .006)

    def paint(self, at):
        p = self.tilted(at, self.back, self.aside)
        from_head = np.hypot(p[0], p[1])
        weave = np.sin(np.where(from_head > .10, from_head, p[2]) * F(900)) * F(.07)
        straw = self.scuffed((.86, .72, .42), at) * (1 + weave)
        colour = mix(straw, vec(.80, .16, .20), band(p[2], .070, .015) * (from_head < .125))
        return colour * (1 - F(.35) * self.underside(at))


@dataclass
class Beret(Hat):
    """Pulled down over the right ear."""
    colour: tuple

    def distance(self, at):
        p = self.tilted(at, 6, -13)
        disc = Ball((-.012, .012, .088), (.106, .118, .040))(p) - noise(at.p, .05, 183) * F(.003)
        ring = np.maximum(_round(p, .080, .101), np.abs(p[2] - F(.056)) - F(.012))
        stalk = Loft((-.012, .012, .12), (-.010, .010, .140), [(0, .004, .004), (1, .004, .004)])(p)
        return np.minimum(blend(disc, ring, .008), stalk)

    def paint(self, at):
        return self.scuffed(self.colour, at)


@dataclass
class Bandana(Hat):
    """Tied behind the head."""
    colour: tuple

    @staticmethod
    def _edge(at):
        return F(.047) - np.maximum(at.y, 0) * F(.42) - at.z

    def distance(self, at):
        cloth = np.maximum(at.skull - F(.0065) - np.abs(noise(at.p, .035, 184, (2, .6, 1))) * F(.003), self._edge(at))
        tail = Loft((.004, .100, .004), (.030, .128, -.075), [(0, .010, .006), (1, .022, .004)], front=(0, 1, .3))
        tails = np.minimum(tail(at.p), tail(at.p * vec(-1, 1, .8)[:, None]))
        return np.min([cloth, Ball((0, .104, .008), (.017, .013, .013))(at.p), tails], 0)

    def paint(self, at):
        u, v = np.arctan2(at.p[0], at.y) * F(4.2), at.z / F(.017)
        dots = step(.30, .22, np.hypot((u + np.floor(v) / 2) % 1 - F(.5), v % 1 - F(.5)))
        white = np.maximum(dots, band(self._edge(at), -.007, .0016))
        return mix(self.scuffed(self.colour, at), vec(.88, .86, .80), white * F(.85))
