"""The island's guide, in the colours of the tourist board: whoever follows her finds her again."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge, Scarf
from kit.figure.headwear import Hair, SportsCap
from kit.figure.look import Build, Face, Look

CORAL, CREAM = (.95, .34, .22), (.93, .89, .78)

make("guide", Look(
    skin=(.72, .46, .32),
    build=Build(limbs=.88, waist=.88, shoulders=.90, hips=1.03, neck=.85, hands=.88, bust=.6),
    face=Face(size=1.04, width=.98, length=.95, jaw=.84, chin=.74, brow=0, nose=.65, nose_width=1.0, cheeks=.4, scowl=-.8,
              eyes_open=1.2, gape=.1, snarl=0, mouth_width=.9, lips=(.66, .22, .22), iris=(.20, .12, .07), brows=(.08, .06, .05)),
    clothes=[Top(CREAM, sleeves=(.34, .34), hem=.97, loose=.007, fitted=True, collar=.018, pockets=True, torn=0),
             Scarf(CORAL), Badge(CORAL, .080, 1.30, (.024, .016), over=.020),
             Trousers((.20, .44, .46), length=(.58, .58), loose=.016, torn=0), Shoes((.50, .33, .19), top=.17, slim=.9)],
    headwear=[Hair((.08, .06, .05), thick=.012, fall=.12), SportsCap(CORAL)],
    gorged=0, blood=.1, decay=0, seed=48))
