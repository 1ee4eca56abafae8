"""A docker in orange overalls and a red cap, whom nobody takes for one of the dead."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt, Bib
from kit.figure.headwear import Hair, SportsCap
from kit.figure.look import Build, Face, Look

OVERALL = (.94, .44, .08)

make("porter", Look(
    skin=(.52, .34, .23),
    build=Build(limbs=1.14, waist=1.02, shoulders=1.08, neck=1.15, hands=1.06),
    face=Face(size=1.07, width=1.03, jaw=1.1, chin=1.1, brow=.6, nose=.85, nose_width=1.45, cheeks=.15, scowl=-.4, eyes_open=1.15,
              gape=.12, snarl=0, mouth_width=1, beard=.7, lips=(.44, .24, .21), iris=(.20, .12, .07), brows=(.07, .05, .04)),
    clothes=[Top((.92, .88, .76), sleeves=(.36, .36), hem=1.0, loose=.004, collar=0, neckline=.02, buttons=False, torn=0),
             Bib(OVERALL, over=.034), Trousers(OVERALL, loose=.015, torn=0), Belt((.34, .20, .10), over=.040),
             Shoes((.40, .25, .13), top=.22, slim=1.05)],
    headwear=[Hair((.08, .06, .05)), SportsCap((.78, .12, .10))],
    gorged=0, blood=.15, decay=0, seed=43))
