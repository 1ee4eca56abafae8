"""The diving club's teacher, in a suit as red as the flag under which one dives. Her hair is still wet."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

RUBBER, RED = (.15, .17, .21), (.93, .15, .09)

make("teacher", Look(
    skin=(.93, .64, .47),
    build=Build(limbs=.94, waist=.88, shoulders=.98, hips=1.02, neck=.90, hands=.90, bust=.5),
    face=Face(size=1.04, width=.96, length=.97, jaw=.88, chin=.80, brow=0, nose=.65, nose_width=.85, cheeks=.25, scowl=-.6,
              eyes_open=1.2, gape=.15, snarl=0, mouth_width=.9, lips=(.74, .36, .32), iris=(.20, .40, .46), brows=(.62, .48, .28)),
    clothes=[Top(RED, sleeves=(.95, .95), hem=.97, loose=.004, fitted=True, collar=.022, neckline=0, buttons=False, stripe=RUBBER,
                 torn=0),
             Trousers(RUBBER, length=(.96, .96), loose=.004, stripe=RED, torn=0), Belt((.95, .80, .10), over=.012),
             Shoes(RUBBER, top=.12, slim=.92)],
    headwear=[Hair((.78, .58, .30), thick=.009, bun=True, locks=[(-.05, .05)])],
    gorged=0, blood=.1, decay=0, seed=49))
