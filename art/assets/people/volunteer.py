"""One of those who fight beside the hero: worn fatigues, an orange band round the helmet, another round the arm."""
from dataclasses import dataclass

import numpy as np

from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt, Scarf, Vest
from kit.figure.headwear import Hair, Helmet
from kit.figure.look import Build, Face, Look
from kit.materials import flat, mix
from kit.sdf import F, clouds, step, vec

ORANGE, SAND = (.96, .42, .08), (.66, .54, .36)
POUCHES = [((x, -.146, 1.17), (.034, .018, .046)) for x in (-.082, .082)]


@dataclass
class Armband:
    """On both arms, so that nobody shoots at him from either side."""

    def distance(self, at):
        return np.maximum(at.arm - F(.024), np.abs(at.down_arm - F(.27)) - F(.085))

    def paint(self, at):
        return flat(ORANGE, at.count) * (1 + clouds(at.p, .05, 155) * F(.1))


class BandedHelmet(Helmet):
    def paint(self, at):
        up = self.tilted(at, 7, 4)[2]
        return mix(super().paint(at), vec(*ORANGE), step(.020, .016, np.abs(up - F(.066))))


LOOK = Look(
    skin=(.92, .63, .46),
    build=Build(limbs=1.06, waist=1, shoulders=1.05, neck=1.08),
    face=Face(size=1.06, width=1, jaw=1.08, chin=1.15, brow=.6, nose=.9, nose_width=1.1, cheeks=.2, scowl=.1,
              eyes_open=1.1, gape=.06,
              snarl=0, mouth_width=.85, beard=.55, lips=(.60, .37, .33), iris=(.26, .34, .24), brows=(.28, .18, .10)),
    clothes=[Top(SAND, sleeves=(.93, .93), hem=.92, loose=.010, collar=.018, torn=0), Armband(),
             Vest((.47, .36, .22), thick=.030, hem=1.09, pouches=POUCHES), Scarf((.80, .58, .30)),
             Trousers(SAND, length=(.86, .86), loose=.014, torn=0), Belt((.27, .19, .11), over=.020),
             Shoes((.33, .21, .12), top=.25)],
    headwear=[Hair((.30, .19, .10)), BandedHelmet((.58, .47, .30))],
    gorged=0, blood=.2, decay=0, seed=46)

if __name__ == "__main__":
    make("volunteer", LOOK)
