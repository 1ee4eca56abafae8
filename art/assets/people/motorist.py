"""An elderly gentleman who should not have gone out today: white hair, tie, and a cardigan the colour of wine."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Tie
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

make("motorist", Look(
    skin=(.96, .66, .52),
    build=Build(limbs=.94, waist=1.04, shoulders=.96, neck=.95),
    face=Face(size=1.07, width=1, length=1.03, jaw=.95, chin=1.05, brow=.5, nose=1.05, nose_width=1.15, cheeks=.3, scowl=-.9,
              eyes_open=1.3, gape=.45, snarl=0, mouth_width=.9, lips=(.64, .38, .36), iris=(.26, .36, .46),
              brows=(.86, .84, .80)),
    clothes=[Top((.90, .87, .78), sleeves=(.97, .97), hem=.95, loose=.004, collar=.020, torn=0), Tie((.80, .50, .14), over=.014),
             Top((.50, .12, .15), sleeves=(.90, .90), hem=.93, loose=.018, gap=.006, collar=0, neckline=.24, torn=0),
             Trousers((.42, .36, .28), torn=0), Shoes((.30, .17, .10))],
    headwear=[Hair((.90, .89, .86), thick=.012, bald=.35)],
    gorged=0, blood=.3, decay=0, seed=45))
