"""A woman in a long white gown, drowned-pale, her black hair down to the hips. Her jaw hangs far too low."""
from dataclasses import dataclass

import numpy as np

from assets.zombies._zombie import make
from kit.figure.clothes import Skirt, Top
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.proportions import Stretch
from kit.materials import flat
from kit.sdf import F, noise, step

GOWN, BLACK = (.80, .82, .80), (.075, .07, .075)


@dataclass
class Mane:
    """What hangs below the head: a sheet over the back, and a wet strand before each shoulder."""
    colour: tuple
    ends: float

    def _locks(self, at):
        return np.abs(noise(at.p, .030, 61, (1, 1, 14)))

    def distance(self, at):
        locks = self._locks(at)
        ends = F(self.ends) + locks * F(.13) + noise(at.p, .05, 62, (1, 1, .3)) * F(.03) - at.z
        behind = F(.012) - at.y + step(1.30, 1.44, at.z) * F(.03)
        strand = np.maximum(np.abs(at.x - F(.075) - noise(at.p, .12, 63) * F(.012)) - F(.030) * step(1.02, 1.25, at.z), at.y)
        sheet = np.minimum(at.drape, at.neck + F(.006)) - F(.014) - F(.014) * step(.95, 1.2, at.z) + locks * F(.010)
        return np.maximum(np.maximum(sheet, np.minimum(behind, strand)), np.maximum(ends, at.z - F(1.55)))

    def paint(self, at):
        return flat(self.colour, at.count) * (F(1.25) - self._locks(at) * F(.6) + noise(at.p, .004, 64, (1, 1, 30)) * F(.2))


ARM = Stretch(1.24, .85, .9)
LOOK = Look(
    skin=(.74, .79, .80),
    build=Build(limbs=.74, waist=.76, shoulders=.80, hips=.92, neck=.80, hands=.92, bust=.35, bony=1.2),
    face=Face(size=1.06, width=.93, length=1.16, jaw=.84, chin=.7, brow=.2, nose=.6, nose_width=.8, ears=.6, cheeks=-1.2,
              eyes_open=1.7, gape=3.2, mouth_width=.95, snarl=.8, lips=(.16, .10, .13), iris=(.92, .96, 1)),
    clothes=[Top((.97, .98, .96), sleeves=(.16, .12), hem=1.02, loose=.004, fitted=True, neckline=.10, collar=0, buttons=False,
                 torn=.5),
             Skirt(GOWN, hem=.07, flare=.022, pleats=.012, torn=1), Mane(BLACK, .93)],
    headwear=[Hair(BLACK, thick=.014, fall=.27, locks=[(.050, .12), (-.052, .16)])],
    proportions={"Neck": Stretch(1.35, .9, .9), "UpperArm": ARM, "Forearm": ARM, "Hand": Stretch(1.35),
                 "Thigh": Stretch(1.08), "Calf": Stretch(1.08)},
    wounds=[Wound((-.05, -.03, 1.50), .020)],
    blood=.8,
    gorged=.9,
    seed=21)

if __name__ == "__main__":
    make("fsscreamer_pale", LOOK)
