"""Lean and quick, in a long torn coat, of the face only two eyes in a deep hood."""
from dataclasses import dataclass

import numpy as np

from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Skirt, Top, Trousers
from kit.figure.gear import Belt
from kit.figure.headwear import Hat
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.proportions import Stretch
from kit.materials import flat
from kit.sdf import F, Ball, Loft, blend, carve, clouds, noise, step

COAT = (.17, .18, .17)


@dataclass
class Hood(Hat):
    """Drawn far over the brow, with a point behind."""
    colour: tuple

    def distance(self, at):
        p = at.p
        cloth = blend(Ball((0, .010, .026), (.090, .112, .100))(p), Ball((0, -.050, .032), (.076, .092, .084))(p), F(.03))
        peak = Loft((0, .05, .07), (0, .150, .110), [(0, .050, .050), (.6, .024, .024), (1, .005, .005)])
        cloth = blend(cloth, peak(p), F(.04))
        shoulders = Loft((0, .012, -.02), (0, .020, -.22), [(0, .076, .084), (.5, .084, .088), (1, .128, .112)])
        cloth = blend(cloth, shoulders(p), F(.03))
        creases = np.maximum(noise(p, .045, 241, (1, 1, 2.5)), 0) * F(.006)
        hollow = Ball((0, -.105, -.020), (.058, .120, .096))(p) + noise(p, .03, 242) * F(.003)
        return carve(cloth - creases, hollow, F(.006))

    def paint(self, at):
        return flat(self.colour, at.count) * (1 + clouds(at.p, .06, 243) * F(.14) + noise(at.p, .004, 139) * F(.03))


@dataclass
class Tails(Skirt):
    """The skirts of a coat that hangs open."""

    def distance(self, at):
        open_front = np.maximum(at.x - F(.035) - step(1.0, .5, at.z) * F(.085), at.y - F(.035))
        return carve(super().distance(at), open_front + noise(at.p, .05, 244) * F(.008), F(.01))


LOOK = Look(
    skin=(.25, .25, .24),
    build=Build(limbs=.90, waist=.84, shoulders=.98, hips=.90, neck=.95, hands=1.05, bony=1),
    face=Face(width=.92, length=1.05, jaw=.95, nose=0, cheeks=-1.3, brow=1.2, gape=.8, mouth_width=1.25, snarl=1.7,
              eyes_open=1.5, iris=(1, .30, .16)),
    clothes=[Top(COAT, hem=1.0, loose=.012, neckline=.10, collar=.014, buttons=False, torn=.5, sleeves=(.80, .88)),
             Tails(COAT, hem=.40, flare=.030, pleats=.012, torn=1), Trousers((.13, .13, .14), loose=.004, torn=.6),
             Belt((.20, .14, .09), over=.026), Shoes((.10, .09, .08), top=.30, slim=.92)],
    headwear=[Hood(COAT)],
    proportions={"Spine1": Stretch(1, 1, 1, lean=10), "UpperArm": Stretch(1.12), "Forearm": Stretch(1.18),
                 "Hand": Stretch(1.45, .95, .95), "Thigh": Stretch(1.08), "Calf": Stretch(1.12)},
    wounds=[Wound((.40, -.02, 1.08), .026)],
    blood=.8,
    gorged=.6,
    seed=28)

if __name__ == "__main__":
    make("mshunter_hood", LOOK)
