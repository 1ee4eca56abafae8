"""A nurse from the clinic, in cap and white uniform."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Skirt, Top
from kit.figure.gear import Badge, Belt
from kit.figure.headwear import Hair, NurseCap
from kit.figure.look import Build, Face, Look, Wound

WHITE = (.86, .87, .85)

make("fsnurse_white", Look(
    skin=(.58, .66, .63),
    build=Build(limbs=.82, waist=.82, shoulders=.88, hips=1.02, neck=.84, hands=.86, bust=.8),
    face=Face(size=1.04, width=.96, length=.97, jaw=.86, chin=.8, brow=.2, nose=.75, nose_width=.85, ears=.8, cheeks=-.5,
              eyes_open=1.3, gape=.5, mouth_width=1.3, snarl=1.1, torn_cheek=-1, lips=(.42, .10, .12), iris=(.95, .42, .28)),
    clothes=[Top(WHITE, sleeves=(.30, .30), hem=1.02, loose=.004, fitted=True, neckline=.09, collar=.013, torn=.6),
             Skirt(WHITE, hem=.63, flare=0, pleats=.002, torn=.25), Belt((.20, .48, .50), height=1.075, over=.020),
             Badge((.25, .55, .58), .075, 1.365, (.024, .012), over=.010), Shoes((.78, .78, .74), top=.085, slim=.86)],
    headwear=[Hair((.33, .18, .11), thick=.009, fall=.09, locks=[(.058, .04), (-.056, .02)]), NurseCap((.10, .52, .48))],
    wounds=[Wound((.04, -.02, 1.50), .022), Wound((-.13, -.04, .56), .030)],
    blood=1.15,
    gorged=1.15,
    seed=7))
