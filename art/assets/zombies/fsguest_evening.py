"""A passenger in an emerald evening dress, with pearls and long gloves. The gloves were white."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Skirt
from kit.figure.finery import Bodice, Pearls
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.workwear import Gloves

EMERALD = (.04, .62, .42)

make("fsguest_evening", Look(
    skin=(.80, .77, .72),
    build=Build(limbs=.80, waist=.80, shoulders=.88, hips=1.0, neck=.82, hands=.86, bust=.8),
    face=Face(size=1.04, width=.95, length=.97, jaw=.84, chin=.75, brow=.1, nose=.7, nose_width=.85, ears=.8, cheeks=-.4,
              eyes_open=1.4, gape=1.9, snarl=.8, lips=(.70, .05, .08), iris=(.60, 1, .80), brows=(.46, .32, .14), torn_cheek=1),
    clothes=[Bodice(EMERALD, sleeves=(0, 0), hem=1.02, loose=.003, fitted=True, neckline=.12, collar=0, buttons=False, torn=.3),
             Skirt(EMERALD, hem=.07, flare=.020, pleats=.010, torn=.8), Pearls(), Gloves((.94, .93, .88), top=.46),
             Shoes((.70, .60, .30), slim=.86)],
    headwear=[Hair((.80, .60, .26), thick=.014, bun=True, locks=[(.056, .09)])],
    wounds=[Wound((-.10, -.03, 1.43), .030)],
    gorged=.35,
    seed=64))
