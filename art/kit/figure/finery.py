"""What people wear to be looked at."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, noise, step, vec
from .cloth import band, folds
from .clothes import Top
from .gear import plain


@dataclass
class BowTie:
    colour: tuple
    over: float = .022

    def distance(self, at):
        across, up = np.abs(at.p[0] - F(.003)), at.z - F(1.446) - at.p[0] * F(.16)
        wings = np.maximum(across - F(.052), np.abs(up) - F(.007) - across * F(.36))
        front = np.minimum(at.drape, at.neck) - F(self.over) - step(.012, .008, across) * F(.006)
        return np.max([front, wings, at.y], 0)

    def paint(self, at):
        return flat(self.colour, at.count) * (1 - F(.4) * band(np.abs(at.p[0] - F(.003)), .012, .002))


class DinnerJacket(Top):
    """With a shawl collar of black satin."""

    def paint(self, at):
        from_edge = self._opening(at) + noise(at.p, .04, 201) * F(.001)
        satin = step(-.046, -.042, from_edge) * step(1.06, 1.12, at.z) * (at.y < .02) * (1 - at.on_arm)
        return mix(super().paint(at), vec(.08, .08, .10), satin)


class Bodice(Top):
    """Leaves the shoulders free."""

    def distance(self, at):
        return np.maximum(super().distance(at), at.z - F(1.335) - step(.02, .10, at.x) * F(.020))


class Pearls:
    """Two rows of them, close round the neck."""

    @staticmethod
    def _beads(at):
        """0 between two, 1 on the middle of one."""
        return np.abs(np.sin(np.arctan2(at.p[0], at.y - F(.016)) * 15))

    def distance(self, at):
        level = at.z - F(1.490) - at.y * F(.40)
        row = np.minimum(np.abs(level), np.abs(level + F(.017)))
        return np.hypot(np.maximum(at.neck - F(.011), 0), row) - F(.0058) - self._beads(at) * F(.004)

    def paint(self, at):
        return flat((.95, .92, .84), at.count) * (1 - F(.5) * step(.35, .10, self._beads(at)))


class SailorCollar:
    """Square behind, pointed in front, with a knotted kerchief."""
    BLUE, WHITE, RED = vec(.13, .25, .52), vec(.90, .90, .86), vec(.78, .10, .10)

    @staticmethod
    def _edge(at):
        """Below zero on the collar."""
        behind = np.maximum(at.x - F(.150), F(1.265) - at.z)
        point = np.abs(at.x - F(.012) - (at.z - F(1.26)) * F(.40)) - F(.036) * step(1.25, 1.36, at.z)
        return np.where(at.y > 0, behind, np.maximum(point, F(1.25) - at.z))

    @staticmethod
    def _knot(at):
        ends = np.maximum(np.abs(at.x - (F(1.27) - at.z) * F(.30)) - F(.016), np.abs(at.z - F(1.20)) - F(.065))
        return np.maximum(np.minimum(ends, np.hypot(at.x, at.z - F(1.262)) - F(.022)), at.y)

    def distance(self, at):
        cloth = np.minimum(at.drape, at.neck + F(.012)) - F(.022)
        collar = np.max([cloth - folds(at, 34, (1.5, 1.5, .5)) * F(.002), self._edge(at), at.z - F(1.50), at.on_arm - F(.45)], 0)
        return np.minimum(collar, np.maximum(cloth - F(.010), self._knot(at)))

    def paint(self, at):
        colour = plain(self.BLUE, at)
        lines = np.maximum(band(self._edge(at), -.012, .0022), band(self._edge(at), -.021, .0022))
        return mix(mix(colour, self.WHITE, lines), self.RED, step(.003, -.001, self._knot(at)) * (at.z < 1.29))
