"""A holidaymaker who fell asleep in the sun, in pink trunks and his daughter's rubber duck."""
import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Trousers
from kit.figure.glasses import Glasses
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.prints import TanLines
from kit.materials import flat, mix
from kit.sdf import F, Ball, Loft, blend, noise, step, vec

YELLOW, BEAK, WHITE, BLACK = vec(.98, .80, .08), vec(.94, .34, .06), vec(.95, .95, .92), vec(.05, .05, .06)
HEAD = vec(0, -.285, .235)

LOOK = Look(
    skin=(.84, .38, .28),
    build=Build(limbs=1.02, waist=1.0, shoulders=1.0, neck=1.02, belly=.15, arms_out=19),
    face=Face(width=1.02, jaw=1, nose=1.1, nose_width=1.3, cheeks=.1, gape=1.7, snarl=.8, wry=-.6, eyes_open=1.2,
              iris=(.95, .95, .80), brows=(.62, .48, .26)),
    clothes=[TanLines(), Trousers((.96, .16, .46), "dots", length=(.36, .36), loose=.012, torn=.3)],
    headwear=[Hair((.74, .58, .32), thick=.006, bald=.5), Glasses((.92, .92, .90), lenses=(.07, .07, .09))],
    wounds=[Wound((-.11, -.09, 1.26), .050), Wound((.15, -.05, .42), .030)],
    gorged=.8,
    blood=.8,
    seed=67)


def ring(p):
    """Half a metre across; it has lost some air."""
    tube = np.hypot((np.hypot(p[0], p[1] * F(1.14)) - F(.222)), p[2] - F(.035)) - F(.060) - noise(p, .09, 202) * F(.004)
    return blend(tube, Ball((0, .280, .085), (.036, .050, .030))(p), F(.03))


def head(p):
    neck = Loft((0, -.230, .060), HEAD, [(0, .050, .050), (1, .046, .046)])(p)
    bill = Ball(HEAD + vec(0, -.078, -.012), (.036, .042, .014))(p)
    return np.minimum(blend(neck, Ball(HEAD, (.060, .066, .058))(p), F(.02)), bill)


def rubber(p, normal):
    x, y, z = p - HEAD[:, None]
    eye = np.hypot(y + F(.030), z - F(.016))
    colour = flat(YELLOW, p.shape[1]) * (1 + noise(p, .05, 203) * F(.05))
    colour = mix(colour, WHITE, step(.018, .016, eye) * (np.abs(x) > .03))
    colour = mix(colour, BLACK, step(.010, .008, eye) * (np.abs(x) > .03))
    colour = mix(colour, BEAK, (y < -.052) & (np.abs(z + F(.012)) < .016))
    return mix(colour, vec(.36, .03, .02), step(1.2, 1.7, noise(p, .07, 204) + noise(p, .012, 205) * F(.4)) * F(.9))


if __name__ == "__main__":
    make("msbather_trunks", LOOK,
         Attachment(LOOK, [Piece("Pelvis", ring, rubber, halves=(0, 0, 1)), Piece("Pelvis", head, rubber)], (-.32, -.44, .90),
                    (.32, .36, 1.28), layout.STRIP, (900, 260, 90)))
