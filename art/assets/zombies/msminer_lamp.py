"""A miner in blue dungarees. Somebody has left a pickaxe in his back; his lamp still burns."""
import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Bib
from kit.figure.headwear import Hair
from kit.figure.helmets import LampHelmet
from kit.figure.look import Build, Face, Look, Wound
from kit.materials import flat, mix
from kit.sdf import F, Loft, clouds, noise, step, vec

BLUE = (.16, .40, .72)
ASH, STEEL = vec(.62, .46, .26), vec(.36, .37, .38)

LOOK = Look(
    skin=(.44, .44, .44),
    build=Build(limbs=1.14, waist=1.0, shoulders=1.10, neck=1.12, hands=1.06),
    face=Face(width=1.0, jaw=1.15, chin=1.2, brow=1.3, nose=1, nose_width=1.25, cheeks=-.7, gape=1.5, snarl=1.2, wry=.8, beard=.8,
              eyes_open=1.4, iris=(1, .95, .75)),
    clothes=[Top((.80, .80, .76), sleeves=(.56, .50), hem=1.0, loose=.005, fitted=True, collar=.010, neckline=.08, torn=.5),
             Bib(BLUE, over=.022), Trousers(BLUE, "denim", loose=.013, torn=.45), Shoes((.16, .13, .11), top=.22, slim=1.1)],
    headwear=[Hair((.10, .09, .08)), LampHelmet((.86, .88, .90))],
    wounds=[Wound((-.060, .11, 1.30), .040), Wound((-.060, -.10, 1.27), .034), Wound((.14, -.07, .60), .036)],
    blood=1.1,
    seed=70)

# The handle leans over his right shoulder; the head has gone in, and its point looks out in front.
EYE = vec(-.060, .175, .060)
HANDLE = Loft(EYE + vec(.02, -.002, -.06), vec(-.300, .330, .520),
              [(0, .018, .014), (.1, .016, .012), (.9, .017, .013), (1, .021, .016)])
POINT = Loft(EYE, vec(-.058, -.190, -.030), [(0, .022, .020), (.5, .017, .016), (1, .004, .004)])
BLADE = Loft(EYE, vec(-.064, .400, -.060), [(0, .022, .020), (.6, .017, .022), (1, .005, .034)])


def pickaxe(p):
    return np.min([HANDLE(p), POINT(p), BLADE(p)], 0)


def worn(p, normal):
    wood = flat(ASH, p.shape[1]) * (1 + noise(p, .010, 209, (1, 1, 8)) * F(.10))
    iron = mix(flat(STEEL, p.shape[1]), vec(.34, .19, .10), step(.1, 1.2, clouds(p, .04, 210, 3)) * F(.7))
    colour = mix(wood, iron, (np.minimum(POINT(p), BLADE(p)) < HANDLE(p)).astype(F))
    return mix(colour, vec(.30, .03, .02), step(-.10, -.15, p[1] + noise(p, .02, 211) * F(.010)) * F(.9))


if __name__ == "__main__":
    make("msminer_lamp", LOOK,
         Attachment(LOOK, [Piece("Spine1", pickaxe, worn)], (-.36, -.26, 1.10), (.06, .48, 1.80), layout.SHORT_STRIP,
                    (500, 160, 60)))
