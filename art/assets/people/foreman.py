"""An old foreman of the sewers: white hair, a full white beard, and a donkey jacket that has been down there as long as he."""
from dataclasses import dataclass

import numpy as np

from assets.people._person import make
from kit.figure.cloth import band, patch
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt, Scarf
from kit.figure.headwear import Hair, Hat
from kit.figure.look import Build, Face, Look
from kit.materials import flat, mix
from kit.sdf import F, clouds, noise, step, vec

WHITE = (.93, .92, .88)
LEATHER, MUD = vec(.20, .13, .09), vec(.25, .21, .15)


@dataclass
class Beard(Hat):
    """Full, from ear to ear; moustache and all."""
    colour: tuple
    thick: float = .020

    def distance(self, at):
        mouth = at.z - F(at.head.mouth_height)
        edge = F(-.046) + F(.050) * step(.036, .064, at.x) - at.z + noise(at.p, .02, 71) * F(.003)
        moustache = np.maximum(np.abs(mouth - F(.015) + at.x * F(.25)) - F(.0105), at.x - F(.036))
        lips = np.maximum(np.abs(mouth + F(.001)) - F(.006), at.x - F(.020))
        grown = np.maximum(np.maximum(np.minimum(-edge, moustache), -lips), (at.y + F(.004)) * F(.6))
        locks = np.abs(noise(at.p, .012, 72, (1, 1, 4))) * F(.004)
        full = F(self.thick) * step(.003, -.014, grown) * (F(.45) + F(.95) * step(-.060, -.115, at.z))
        return np.maximum(at.skull + F(.004) - full + locks, grown)

    def paint(self, at):
        return flat(self.colour, at.count) * (F(1) + noise(at.p, .004, 73, (1, 1, 6)) * F(.12))


class DonkeyJacket(Top):
    """Felted wool with leather over the shoulders, and leather again where the elbows have gone through."""

    def paint(self, at):
        colour = super().paint(at) * (1 + clouds(at.p, .09, 171, 4) * F(.16))
        elbow = step(.10, .08, np.abs(at.down_arm - F(.52))) * step(.0, .012, at.y - F(.01)) * (at.on_arm > .5)
        yoke = step(1.362, 1.366, at.z + at.y * F(.2))
        seam = band(at.z + at.y * F(.2), 1.358, .0025)
        leather = LEATHER[:, None] * (1 + noise(at.p, .02, 172) * F(.18))
        colour = mix(colour * (1 - F(.4) * seam), leather, np.maximum(elbow, yoke))
        return mix(colour, MUD, step(.96, .84, at.z + clouds(at.p, .08, 173, 3) * F(.04)) * F(.5))


class WorkTrousers(Trousers):
    """A patch on one knee, and what splashes up to the other."""

    def paint(self, at):
        knee = patch(at, -.10, .52, .060, .075)
        colour = mix(super().paint(at), vec(.34, .40, .48), step(.001, -.001, knee))
        colour = colour * (1 - F(.5) * band(knee, -.006, .0016))
        return mix(colour, MUD, step(.46, .20, at.z + clouds(at.p, .10, 174, 3) * F(.07)) * F(.85))


make("foreman", Look(
    skin=(.88, .60, .46),
    build=Build(limbs=1.06, waist=1.08, shoulders=1.06, neck=1.05, hands=1.08, belly=.3),
    face=Face(size=1.08, width=1.03, length=1.02, jaw=1.05, chin=1.1, brow=.9, nose=1.1, nose_width=1.35, cheeks=.2, scowl=-.2,
              eyes_open=1.05, gape=.12, snarl=0, mouth_width=.9, beard=1.4, lips=(.62, .36, .32), iris=(.30, .42, .50),
              brows=(.90, .89, .85)),
    clothes=[Top((.74, .66, .50), "checks", sleeves=(0, 0), hem=.97, loose=.004, collar=.020, torn=0),
             DonkeyJacket((.60, .39, .22), sleeves=(.94, .94), hem=.84, loose=.016, gap=.045, neckline=.22, collar=.024,
                          pockets=True, torn=.12),
             Scarf((.74, .36, .12)), WorkTrousers((.50, .46, .37), loose=.015, torn=.1), Belt((.25, .16, .09)),
             Shoes((.20, .17, .13), top=.30, slim=1.12)],
    headwear=[Hair(WHITE, thick=.017), Beard(WHITE)],
    gorged=0, blood=.1, decay=0, seed=47))
