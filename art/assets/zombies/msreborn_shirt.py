"""A labourer whose chest has burst open: the ribs stand out like the legs of a crab, and something stirs between them."""
import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.flesh import BONE, OLD_BLOOD, meat
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.materials import flat, mix
from kit.sdf import F, Loft, blend, clouds, noise, step, vec

LOOK = Look(
    skin=(.63, .58, .50),
    build=Build(limbs=1.0, waist=.95, shoulders=1.05, bony=.4),
    face=Face(width=.98, length=1.04, jaw=1.05, nose=1.05, nose_width=1.2, cheeks=-.5, gape=2.2, mouth_width=1.05, beard=.5,
              eyes_open=1.3, wry=.9, iris=(.90, .80, .78), gashes=[Gash((.010, .090), (.050, .060), .006)]),
    clothes=[Top((.56, .40, .24), sleeves=(.40, .88), hem=.90, gap=.070, loose=.011, torn=.8),
             Trousers((.20, .22, .27), torn=.6), Shoes((.15, .12, .10))],
    headwear=[Hair((.11, .09, .07), thick=.006, mange=.3)],
    wounds=[Wound((0, -.125, 1.26), .105), Wound((0, -.11, 1.13), .060)],
    blood=1.2,
    gorged=1.4,
    seed=25)


def rib(side, row):
    """One that has sprung outwards, with flesh at its root."""
    height = .115 - .052 * row
    reach = (.335, .385, .365, .295)[row]
    root = vec(side * .055, -.075, height)
    bend = vec(side * (.150 + .025 * row), -.190, height + .015)
    tip = vec(side * reach, -.260 - .03 * (row % 2), height + .115 - .045 * row)
    inner = Loft(root, bend, [(0, .018, .014), (1, .014, .011)])
    outer = Loft(bend, tip, [(0, .014, .011), (.7, .011, .009), (1, .003, .003)])

    def shape(p):
        return blend(inner(p), outer(p), F(.012)) - clouds(p, .02, 221, 2) * F(.0012)

    def paint(p, normal):
        out = np.clip(np.abs(p[0]) / F(reach), 0, 1) + noise(p, .02, 222) * F(.08)
        colour = mix(flat(BONE, p.shape[1]), OLD_BLOOD * F(1.6), step(-.2, 1, noise(p, .03, 223)) * F(.6))
        return mix(colour, meat(p), step(.62, .40, out))

    return Piece("Spine1", shape, paint, halves=np.cross(bend - root, tip - root) * 100)


RIBS = [rib(side, row) for side in (1, -1) for row in range(4)]

if __name__ == "__main__":
    make("msreborn_shirt", LOOK,
         Attachment(LOOK, RIBS, (-.44, -.34, 1.08), (.44, -.02, 1.50), layout.STRIP, (900, 230, 70), cell=.0035))
