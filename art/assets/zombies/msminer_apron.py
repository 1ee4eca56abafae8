"""From the mine's forge: bare chest, a leather apron, and gauntlets that have seen worse."""
from assets.zombies._zombie import make
from kit.figure.caps import Bandana
from kit.figure.clothes import Shoes, Trousers
from kit.figure.hanging import Apron
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.workwear import Gloves

LEATHER = (.17, .12, .10)

make("msminer_apron", Look(
    skin=(.78, .80, .82),
    build=Build(limbs=1.34, waist=1.02, shoulders=1.18, hips=1.02, neck=1.35, hands=1.12, arms_out=5),
    face=Face(size=1.06, width=1.05, jaw=1.3, chin=1.35, brow=1.8, nose=.8, nose_width=1.4, cheeks=-.2, gape=1.0, snarl=1.6,
              mouth_width=1.2, scowl=1.9, lost_eye=1, beard=1.4, iris=(1, .70, .25), brows=(.12, .10, .09),
              gashes=[Gash((.05, .07), (.035, -.05), .010)]),
    clothes=[Trousers((.30, .34, .40), loose=.013, torn=.5), Apron(LEATHER, hem=.50, top=1.30, torn=.3), Gloves(LEATHER, top=.74),
             Shoes((.13, .11, .10), top=.24, slim=1.14)],
    headwear=[Hair((.12, .10, .09)), Bandana((.05, .50, .62))],
    wounds=[Wound((-.15, -.03, 1.43), .040), Wound((.10, .09, 1.26), .050)],
    gorged=.8,
    seed=71))
