"""A lorry driver as broad as his door, in a red plaid shirt under a borrowed vest. He carries the machine gun because he can."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt, Vest
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

MAGAZINES = [((x, -.150, 1.17), (.032, .020, .046)) for x in (-.085, 0, .085)]

make("gunner", Look(
    skin=(.74, .52, .40),
    build=Build(limbs=1.28, waist=1.16, shoulders=1.15, hips=1.06, neck=1.25, hands=1.1, belly=.35, arms_out=5),
    face=Face(size=1.08, width=1.06, length=1.02, jaw=1.25, chin=1.3, brow=.9, nose=1, nose_width=1.3, cheeks=.35, scowl=.2,
              eyes_open=1.05, gape=.1, snarl=0, mouth_width=.95, beard=1.6, lips=(.56, .32, .28), iris=(.24, .30, .34),
              brows=(.36, .18, .08)),
    clothes=[Top((.72, .20, .13), "plaid", sleeves=(.50, .50), hem=.93, loose=.009, torn=0),
             Vest((.62, .50, .32), thick=.030, hem=1.08, pouches=MAGAZINES),
             Trousers((.33, .29, .22), loose=.013, torn=0), Belt((.25, .16, .09), over=.020),
             Shoes((.30, .19, .11), top=.25, slim=1.1)],
    headwear=[Hair((.42, .20, .08), thick=.006, bald=.7)],
    gorged=0, blood=.25, decay=0, seed=42))
