"""A woman in a pale trench coat and red beret, who has missed the last train."""
from assets.zombies._zombie import make
from kit.figure.caps import Beret
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.workwear import Gloves

PALE, RED, BLACK = (.95, .87, .68), (.80, .08, .10), (.12, .11, .12)

make("fscommuter_trench", Look(
    skin=(.74, .72, .70),
    build=Build(limbs=.84, waist=.84, shoulders=.92, hips=1.0, neck=.84, hands=.88, bust=.6),
    face=Face(size=1.04, width=.95, length=.97, jaw=.85, chin=.75, brow=.2, nose=.7, nose_width=.85, ears=.8, cheeks=-.4,
              eyes_open=1.4, gape=1.7, snarl=.9, lips=(.62, .06, .08), iris=(.75, .90, 1), torn_cheek=-1),
    clothes=[Top(PALE, sleeves=(.92, .92), hem=.96, loose=.010, fitted=True, neckline=.12, collar=.030, buttons=False, torn=.4),
             CoatTails(PALE, hem=.40, open=.012, flare=.03, pleats=.014, torn=.6, loose=.004),
             Belt((.40, .25, .14), height=1.075, over=.028), Gloves(RED, top=.90), Trousers(BLACK, loose=.003, torn=.3),
             Shoes(BLACK, top=.30, slim=.88)],
    headwear=[Hair((.10, .07, .06), thick=.010, fall=.10, locks=[(.056, .05), (-.052, .03)]), Beret(RED)],
    wounds=[Wound((.09, -.08, 1.20), .040), Wound((-.04, -.02, 1.49), .022)],
    gorged=.9,
    seed=61))
