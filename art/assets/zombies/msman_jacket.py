"""A runner in track suit and cap, lean and freshly turned."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Scarf
from kit.figure.headwear import Hair, SportsCap
from kit.figure.look import Build, Face, Gash, Look, Wound

make("msman_jacket", Look(
    skin=(.47, .42, .35),
    build=Build(limbs=.94, waist=.92, hips=.95),
    face=Face(width=.97, jaw=.95, nose=.8, nose_width=1.35, cheeks=-.5, gape=1.4, mouth_width=1.1, eyes_open=1.25, scowl=1.4,
              iris=(.95, .72, .30), gashes=[Gash((.058, z), (.022, z - .022)) for z in (-.006, -.019, -.032)]),
    clothes=[Top((.76, .74, .68), sleeves=(0, 0), hem=.93, loose=.003, collar=0, neckline=0, buttons=False),
             Top((.17, .44, .48), hem=.95, loose=.014, gap=.035, collar=0, buttons=False, stripe=(.85, .85, .80), torn=.6),
             Scarf((.12, .42, .46), hood=True),
             Trousers((.20, .21, .25), length=(.92, .55), stripe=(.80, .80, .76)), Shoes((.72, .72, .70), sole=(.62, .60, .55))],
    headwear=[Hair((.08, .07, .06)), SportsCap((.52, .15, .13))],
    wounds=[Wound((-.17, -.035, .33), .034), Wound((.13, -.05, 1.40), .036)],
    gorged=.7,
    seed=3))
