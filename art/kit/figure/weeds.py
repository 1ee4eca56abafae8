"""Water plants, on those who have lain in them."""
import numpy as np

from ..materials import flat, mix
from ..sdf import F, Ball, noise, step, vec
from .headwear import Hat

GREEN, WITHERED = vec(.21, .29, .10), vec(.33, .29, .13)


def _slime(p):
    colour = mix(flat(GREEN, p.shape[1]), WITHERED, step(-.2, 1.2, noise(p, .05, 193)) * F(.75))
    return colour * (1 + noise(p, .007, 192, (1, 1, 9)) * F(.24))


class Weeds:
    """They have wound themselves round shoulders, arms and hips."""

    def distance(self, at):
        swayed = at.p + noise(at.p, .16, 188)[None] * F(.030)
        ropes = np.abs(noise(swayed, .060, 189, (1, 1, 9))) - F(.42)
        clumps = noise(at.p, .24, 190, (1, 1, 2)) + step(1.05, 1.40, at.z) * F(1.1) - F(.45)
        # None in the armpits: they would glue arms to trunk.
        between = np.minimum(F(.050) - np.abs(at.arm - at.trunk), F(1.38) - at.z)
        on_skin = at.skin - F(.017) - np.abs(noise(at.p, .02, 191)) * F(.003)
        region = np.max([between, F(.90) - at.z, at.z - F(1.50), at.down_arm - F(.9)], 0)
        return np.max([on_skin, ropes * F(.030), -clumps * F(.05), region], 0)

    def paint(self, at):
        return _slime(at.p)


class WeedWig(Hat):
    """Some of it lies on the head, and hangs over one ear and down the neck."""

    def distance(self, at):
        column = np.stack([at.p[0], at.y, np.maximum(at.z, F(.028))])
        ropes = np.abs(noise(at.p + noise(at.p, .08, 194)[None] * F(.012), .026, 197, (1, 1, 7)))
        hull = Ball((0, .008, .028), (.080, .101, .085)).exact(column) - F(.007) + ropes * F(.007)
        around = noise(at.p * vec(1, 1, 0)[:, None], .050, 198) + at.p[0] * F(9) + at.y * F(7)
        parted = step(-.035, -.075, at.y) * step(.045, .010, np.abs(at.p[0] + F(.022))) * F(.045)
        ends = F(.030) - step(-.3, 1.5, around) * F(.19) + parted + ropes * F(.016)
        return np.maximum(hull, (ends - at.z) * F(.6))

    def paint(self, at):
        return _slime(at.p)
