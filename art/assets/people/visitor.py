"""A man in a yellow raincoat, who had only come out for an hour."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

OILCLOTH = (.94, .72, .14)

make("visitor", Look(
    skin=(.56, .38, .27),
    build=Build(limbs=.97, waist=.96, shoulders=1, neck=1),
    face=Face(size=1.05, width=.97, length=1.03, jaw=.98, chin=1.05, brow=.45, nose=.95, nose_width=1.3, cheeks=.1, scowl=-.7,
              eyes_open=1.2, gape=.2, snarl=0, mouth_width=.9, lips=(.46, .26, .23), iris=(.18, .12, .08),
              brows=(.12, .10, .09)),
    clothes=[Top((.86, .88, .90), sleeves=(0, 0), hem=.96, loose=.004, collar=.018, neckline=.03, torn=0),
             Top(OILCLOTH, sleeves=(.94, .94), hem=.96, loose=.015, gap=.030, collar=.022, neckline=.16, pockets=True, torn=0),
             CoatTails(OILCLOTH, hem=.62, open=.035, torn=0), Trousers((.18, .22, .30), torn=0), Shoes((.24, .15, .09))],
    headwear=[Hair((.16, .15, .14), thick=.006, bald=.2)],
    gorged=0, blood=.25, decay=0, seed=47))
