"""He was told to wait here, forty years ago: a striped jumper, short trousers, and a satchel that has become small."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Rucksack
from kit.figure.headwear import Hair, SportsCap
from kit.figure.look import Build, Face, Look

make("lost_boy", Look(
    skin=(.96, .68, .54),
    build=Build(limbs=1.02, waist=1.14, shoulders=.98, neck=1, belly=.7),
    face=Face(size=1.10, width=1.08, length=.97, jaw=1, chin=.85, brow=.1, nose=.8, nose_width=1.2, ears=1.3, cheeks=.7,
              scowl=-.9, eyes_open=1.3, gape=.16, snarl=0, mouth_width=.9, beard=.7, lips=(.70, .36, .32), iris=(.28, .38, .46),
              brows=(.34, .20, .10)),
    clothes=[Top((.98, .76, .14), "blue stripes", sleeves=(.66, .62), hem=.97, loose=.010, collar=.020, neckline=.01,
                 buttons=False, torn=0),
             Trousers((.24, .20, .18), length=(.40, .40), loose=.014, torn=0), Rucksack((.66, .13, .10)),
             Shoes((.52, .26, .12), top=.13)],
    headwear=[Hair((.36, .21, .10)), SportsCap((.12, .24, .56))],
    gorged=0, blood=.1, decay=0, seed=48))
