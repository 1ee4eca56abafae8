"""The mine's lift man: a cap with a brass badge, a waistcoat, and glasses for his list."""
from assets.people._person import make
from kit.figure.caps import ServiceCap
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge
from kit.figure.glasses import Glasses
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

NAVY, BRASS = (.13, .19, .34), (.92, .72, .28)

make("liftman", Look(
    skin=(.88, .62, .50),
    build=Build(limbs=1.02, waist=1.14, shoulders=1.0, hips=1.04, neck=1.05, belly=.35),
    face=Face(size=1.08, width=1.03, length=1.02, jaw=1.05, chin=.95, brow=.4, nose=1.15, nose_width=1.3, cheeks=.45, scowl=-.6,
              eyes_open=1.05, gape=.12, snarl=0, mouth_width=.9, beard=.9, lips=(.60, .36, .33), iris=(.30, .38, .44),
              brows=(.80, .78, .74)),
    clothes=[Top((.90, .88, .80), sleeves=(.56, .56), hem=.97, loose=.008, collar=.020, torn=0),
             Top(NAVY, sleeves=(0, 0), hem=.94, loose=.012, gap=.004, neckline=.17, collar=0, pockets=True, torn=0),
             Badge(BRASS, .075, 1.32, (.018, .018), over=.026), Trousers((.24, .25, .28), torn=0), Shoes((.12, .10, .09))],
    headwear=[Hair((.84, .82, .78), thick=.010, bald=.5), ServiceCap(NAVY, ribbon=BRASS), Glasses(BRASS)],
    gorged=0, blood=.1, decay=0, seed=47))
