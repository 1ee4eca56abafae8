"""He has dug for months, and has arms like a crane. The red of his shirt can still be told under the dust."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt
from kit.figure.headwear import Hair
from kit.figure.helmets import LampHelmet
from kit.figure.look import Build, Face, Look
from kit.figure.workwear import Gloves

make("digger", Look(
    skin=(.70, .50, .38),
    build=Build(limbs=1.42, waist=1.06, shoulders=1.24, hips=1.02, neck=1.4, hands=1.15, arms_out=6),
    face=Face(size=1.07, width=1.05, length=1.03, jaw=1.25, chin=1.3, brow=.9, nose=1.1, nose_width=1.3, cheeks=0, scowl=.1,
              eyes_open=1.05, gape=.1, snarl=0, mouth_width=.95, beard=2.2, lips=(.50, .30, .26), iris=(.26, .34, .40),
              brows=(.36, .28, .20)),
    clothes=[Top((.64, .16, .11), sleeves=(.30, .30), hem=.98, loose=.003, fitted=True, collar=0, neckline=.09, torn=.1),
             Trousers((.36, .29, .20), loose=.014, torn=.1), Belt((.22, .14, .08), over=.020), Gloves((.58, .42, .24), top=.80),
             Shoes((.22, .15, .10), top=.25, slim=1.12)],
    headwear=[Hair((.40, .31, .22), thick=.010, fall=.06), LampHelmet((.95, .70, .10))],
    gorged=0, blood=.05, decay=0, seed=50))
