"""A soldier of the cordon, in helmet and body armour."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Vest
from kit.figure.headwear import Hair, Helmet
from kit.figure.look import Build, Face, Look, Wound

CAMOUFLAGE = (.47, .47, .32)
POUCHES = [((x, -.158, 1.145), (.036, .024, .052)) for x in (-.082, 0, .082)] + [((.085, -.152, 1.31), (.026, .018, .044))]
PACK = ((0, .185, 1.27), (.115, .055, .135))

make("mssoldier_camo", Look(
    skin=(.60, .63, .52),
    build=Build(limbs=1.1, waist=1.05, shoulders=1.08, neck=1.12, arms_out=3),
    face=Face(jaw=1.2, chin=1.4, brow=1.3, nose=.95, cheeks=-.6, lost_eye=1, gape=.3, snarl=1.7, mouth_width=1.2,
              scowl=1.6, beard=.3, iris=(.95, .55, .28)),
    clothes=[Top(CAMOUFLAGE, "camouflage", hem=.92, loose=.010, collar=.02, torn=.2),
             Vest((.46, .41, .29), pouches=[*POUCHES, PACK]),
             Trousers(CAMOUFLAGE, "camouflage", length=(.84, .84), loose=.014, torn=.25), Shoes((.24, .19, .13), top=.25)],
    headwear=[Hair((.2, .16, .1)), Helmet((.40, .42, .29))],
    wounds=[Wound((-.11, -.085, .72), .044)],
    gorged=.5,
    seed=8))
