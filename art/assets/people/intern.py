"""The last intern: a clean white coat, a visitor's badge, and glasses that have been mended once."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge
from kit.figure.glasses import Glasses
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

WHITE, TEAL = (.90, .91, .90), (.10, .50, .54)

make("intern", Look(
    skin=(.80, .52, .38),
    build=Build(limbs=.86, waist=.86, shoulders=.88, hips=1.02, neck=.85, hands=.88, bust=.5),
    face=Face(size=1.05, width=.95, length=.94, jaw=.80, chin=.70, brow=0, nose=.55, nose_width=.9, cheeks=.3, scowl=-.8,
              eyes_open=1.25, gape=.12, snarl=0, mouth_width=.8, lips=(.66, .28, .26), iris=(.24, .15, .08),
              brows=(.10, .07, .06)),
    clothes=[Top(TEAL, sleeves=(0, 0), hem=.97, loose=.004, fitted=True, collar=0, neckline=.03, buttons=False, torn=0),
             Top(WHITE, sleeves=(.90, .90), hem=.96, loose=.012, gap=.040, neckline=.30, collar=.016, buttons=False, torn=0),
             CoatTails(WHITE, hem=.60, open=.045, torn=0), Badge((.96, .70, .16), .085, 1.33, (.020, .028), over=.024),
             Trousers((.20, .26, .38), torn=0), Shoes((.88, .86, .82), slim=.88)],
    headwear=[Hair((.09, .06, .05), thick=.013, bun=True, locks=[(.055, .06)]), Glasses((.08, .09, .10))],
    gorged=0, blood=.12, decay=0, seed=46))
