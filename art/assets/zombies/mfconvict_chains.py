"""The one whom they never let out into the yard, in the stripes of a century ago and all the iron that they had."""
from assets.bosses.convict import Chains, shackle
from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound

STRIPED = (.82, .80, .73)

LOOK = Look(
    skin=(.58, .54, .48),
    build=Build(limbs=1.55, waist=1.30, shoulders=1.34, hips=1.20, neck=1.6, hands=1.15, belly=.55, arms_out=8),
    face=Face(size=1.08, width=1.10, jaw=1.4, chin=1.5, brow=2.1, nose=.6, nose_width=1.6, ears=.8, cheeks=.3, gape=1.3,
              mouth_width=1.25, snarl=1.4, scowl=2, lost_eye=1, beard=.6, iris=(1, .60, .20),
              gashes=[Gash((.045, .08), (.036, -.03), .008)]),
    clothes=[Top(STRIPED, "black stripes", sleeves=(.20, .14), hem=.96, loose=.004, fitted=True, neckline=.10, collar=0,
                 buttons=False, torn=.8),
             Trousers(STRIPED, "black stripes", length=(.80, .62), loose=.010, torn=.7), Chains(over=.024),
             Shoes((.13, .11, .10), top=.20, slim=1.2)],
    headwear=[Hair((.12, .10, .08), bald=.8, mange=.5)],
    wounds=[Wound((-.14, -.22, 1.02), .05), Wound((.36, -.03, 1.24), .036)],
    seed=52)

if __name__ == "__main__":
    make("mfconvict_chains", LOOK,
         Attachment(LOOK, [shackle("L"), shackle("R")], (-.72, -.20, .74), (.72, .20, 1.22), layout.STRIP, (800, 220, 60)))
