"""On his way home, like every evening: a tan suit, a red tie, the satchel still across his chest."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Tie
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.straps import Satchel

TAN = (.88, .64, .36)

make("mscommuter_suit", Look(
    skin=(.62, .58, .50),
    build=Build(limbs=.98, waist=1.02, shoulders=1.04, neck=.98),
    face=Face(width=.98, length=1.02, jaw=1, nose=1.05, nose_width=1.1, cheeks=-.4, gape=1.6, snarl=1.2, wry=.8, eyes_open=1.2,
              torn_cheek=1, iris=(.85, .90, .95), gashes=[Gash((.045, .07), (.020, .035), .006)]),
    clothes=[Top((.90, .89, .84), sleeves=(.97, .97), hem=.95, loose=.004, collar=.018, torn=.2), Tie((.70, .08, .08), over=.016),
             Top(TAN, sleeves=(.90, .58), hem=.87, loose=.014, gap=.020, neckline=.26, collar=.014, buttons=False, torn=.45),
             Satchel((.26, .13, .07), over=.030), Trousers(TAN, torn=.5), Shoes((.10, .08, .07))],
    headwear=[Hair((.16, .11, .08), thick=.007, bald=.25)],
    wounds=[Wound((-.13, -.06, .60), .040), Wound((-.30, -.03, 1.24), .032)],
    seed=60))
