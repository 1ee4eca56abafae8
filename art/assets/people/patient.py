"""A woman with a bandaged head and leg, still in her red jumper."""
from dataclasses import dataclass

import numpy as np

from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.headwear import Hair, Hat
from kit.figure.look import Build, Face, Look
from kit.materials import flat, mix
from kit.sdf import F, clouds, noise, step, vec

LINEN, SEEPING = vec(.92, .88, .80), vec(.50, .07, .05)


def wound_round(p, centre, radius, turns):
    """Linen in overlapping turns, soaked where the wound is."""
    colour = flat(LINEN, p.shape[1]) * (1 - F(.18) * step(.35, .5, np.abs(turns % 1 - F(.5))))
    near = np.linalg.norm(p - vec(*centre)[:, None], axis=0) + clouds(p, .03, 401, 3) * F(.012)
    return mix(colour, SEEPING, step(radius, radius * .55, near))


@dataclass
class HeadBandage(Hat):
    def distance(self, at):
        tilt = at.p[2] - F(.052) + at.p[0] * F(.22) - at.y * F(.12)
        return np.maximum(at.skull - F(.016) - noise(at.p, .02, 402, (1, 1, 4)) * F(.001), np.abs(tilt) - F(.024))

    def paint(self, at):
        return wound_round(at.p, (.045, -.080, .050), .030, (at.p[2] + at.p[0] * F(.3)) / F(.014))


@dataclass
class LegBandage:
    """Round the right thigh, over the torn trousers."""

    def distance(self, at):
        level = at.z - F(.70) + at.p[0] * F(.1)
        return np.maximum(np.maximum(at.leg - F(.022), np.abs(level) - F(.075)), at.p[0] + F(.015))

    def paint(self, at):
        return wound_round(at.p, (-.13, -.075, .68), .055, (at.z + at.p[0] * F(.3)) / F(.030))


make("patient", Look(
    skin=(.97, .68, .53),
    build=Build(limbs=.88, waist=.90, shoulders=.90, hips=1.04, neck=.85, hands=.88, bust=.5),
    face=Face(size=1.04, width=.96, length=.95, jaw=.82, chin=.70, brow=0, nose=.55, nose_width=.85, cheeks=.35, scowl=-.9,
              eyes_open=1.2, gape=.2, snarl=0, mouth_width=.8, lips=(.74, .32, .28), iris=(.28, .34, .22), brows=(.40, .24, .12)),
    clothes=[Top((.80, .24, .17), sleeves=(.95, .95), hem=.92, loose=.012, fitted=True, collar=.022, neckline=.01, buttons=False,
                 torn=0),
             Trousers((.46, .40, .32), length=(.97, .62), loose=.008, torn=.25), LegBandage(), Shoes((.86, .80, .70), slim=.9)],
    headwear=[Hair((.62, .36, .14), thick=.010, fall=.17), HeadBandage()],
    gorged=0, blood=.5, decay=0, seed=44))
