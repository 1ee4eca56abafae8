"""A deckhand of the cruise liner, in white, blue and stripes."""
from assets.zombies._zombie import make
from kit.figure.caps import SailorHat
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.finery import SailorCollar
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

WHITE = (.92, .92, .88)

make("mssailor_white", Look(
    skin=(.58, .55, .50),
    build=Build(limbs=1.14, waist=.94, shoulders=1.08, neck=1.12),
    face=Face(width=1.01, length=.99, jaw=1.15, chin=1.2, brow=1.2, nose=.8, nose_width=1.25, cheeks=-.4, gape=2.0, snarl=1.1,
              wry=.7, eyes_open=1.2, beard=.5, iris=(.70, .88, 1)),
    clothes=[Top(WHITE, "blue stripes", sleeves=(.62, .40), hem=.94, loose=.009, collar=0, neckline=.02, buttons=False, torn=.6),
             SailorCollar(), Trousers(WHITE, length=(.95, .72), loose=.015, torn=.6), Shoes((.10, .10, .12))],
    headwear=[Hair((.36, .20, .09)), SailorHat()],
    wounds=[Wound((.12, -.08, 1.12), .046), Wound((-.40, -.02, 1.10), .026)],
    seed=65))
