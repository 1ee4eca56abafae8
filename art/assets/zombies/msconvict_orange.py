"""A convict in orange overalls with his number, his head shaved the morning before it all began."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.prints import Printed

ORANGE = (.94, .40, .06)

make("msconvict_orange", Look(
    skin=(.60, .57, .50),
    build=Build(limbs=1.04, waist=.96, shoulders=1.04, neck=1.08, bony=.3),
    face=Face(width=1.0, length=1.03, jaw=1.12, chin=1.2, brow=1.5, nose=.85, nose_width=1.25, cheeks=-.8, gape=1.5, scowl=1.6,
              mouth_width=1.1, beard=.35, wry=.6, iris=(.95, .80, .35), gashes=[Gash((-.030, .085), (.022, .060), .005)]),
    clothes=[Printed(Top(ORANGE, sleeves=(.90, .48), hem=.93, loose=.014, collar=.014, neckline=.08, torn=.6), "4127"),
             Trousers(ORANGE, length=(.96, .80), loose=.015, torn=.6), Shoes((.80, .79, .74), sole=(.60, .58, .52))],
    headwear=[Hair((.15, .12, .10), mange=.2)],
    wounds=[Wound((.115, -.085, 1.12), .044), Wound((-.13, -.06, .58), .034)],
    seed=50))
