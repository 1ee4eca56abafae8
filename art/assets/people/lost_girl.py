"""The elder of the two lost children, in the sailor's dress of that day. Her hair has turned grey meanwhile."""
from assets.people._person import make
from kit.figure.caps import SailorHat
from kit.figure.clothes import Shoes, Skirt, Top
from kit.figure.finery import SailorCollar
from kit.figure.glasses import Glasses
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

make("lost_girl", Look(
    skin=(.94, .68, .56),
    build=Build(limbs=.88, waist=.92, shoulders=.90, hips=1.05, neck=.85, hands=.88, bust=.5),
    face=Face(size=1.05, width=.97, length=.96, jaw=.82, chin=.72, brow=0, nose=.6, nose_width=.9, cheeks=.3, scowl=-.9,
              eyes_open=1.25, gape=.14, snarl=0, mouth_width=.82, lips=(.74, .30, .28), iris=(.26, .34, .24),
              brows=(.46, .42, .38)),
    clothes=[Top((.92, .92, .88), sleeves=(.55, .55), hem=1.075, loose=.004, fitted=True, collar=0, neckline=.03,
                 buttons=False, torn=0),
             SailorCollar(), Skirt((.14, .26, .56), hem=.62, flare=.05, pleats=.014, torn=0), Shoes((.80, .14, .12), slim=.88)],
    headwear=[Hair((.66, .64, .62), thick=.012, fall=.20), SailorHat(), Glasses((.34, .18, .08))],
    gorged=0, blood=.1, decay=0, seed=49))
