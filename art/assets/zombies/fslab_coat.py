"""The head of the test series, in a white coat over violet, with the gloves still on."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Skirt, Top
from kit.figure.gear import Badge
from kit.figure.glasses import Glasses
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.workwear import Gloves

WHITE, VIOLET = (.92, .92, .88), (.42, .16, .50)

make("fslab_coat", Look(
    skin=(.66, .68, .62),
    build=Build(limbs=.82, waist=.84, shoulders=.90, hips=1.02, neck=.84, hands=.88, bust=.6),
    face=Face(size=1.04, width=.95, length=1, jaw=.84, chin=.8, brow=.3, nose=.8, nose_width=.85, ears=.8, cheeks=-.8,
              eyes_open=1.3, gape=1.3, snarl=1.2, lips=(.50, .10, .16), iris=(.70, .95, .55), lost_eye=1, brows=(.40, .16, .06)),
    clothes=[Top(VIOLET, sleeves=(0, 0), hem=1.0, loose=.003, fitted=True, collar=.024, neckline=0, buttons=False, torn=.2),
             Top(WHITE, sleeves=(.70, .80), hem=.96, loose=.012, gap=.040, neckline=.30, collar=.016, buttons=False, torn=.5),
             CoatTails(WHITE, hem=.54, open=.045, torn=.6), Skirt(VIOLET, hem=.62, flare=-.02, pleats=.001, torn=.3),
             Badge((.80, .12, .10), .085, 1.33, (.018, .026), over=.024), Gloves(VIOLET, top=.90),
             Shoes((.10, .09, .10), slim=.86)],
    headwear=[Hair((.50, .17, .07), thick=.012, bun=True, locks=[(.058, .07), (-.050, .03)]), Glasses((.55, .10, .10))],
    wounds=[Wound((-.05, -.02, 1.49), .022)],
    gorged=1.2,
    seed=59))
