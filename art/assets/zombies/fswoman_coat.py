"""An old woman in raincoat and red scarf, her grey hair in a bun."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Skirt, Top
from kit.figure.gear import Belt, Scarf
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound

COAT = (.64, .55, .41)

make("fswoman_coat", Look(
    skin=(.62, .58, .46),
    build=Build(limbs=.84, waist=.92, shoulders=.90, hips=1.04, neck=.86, hands=.88, bust=.5),
    face=Face(size=1.04, width=.95, jaw=.88, chin=1.1, brow=.5, nose=1.1, nose_width=.9, hook=1.2, cheeks=-1, gape=.6, snarl=1.25,
              lost_eye=-1, wry=-.7, gashes=[Gash((-.020, .055), (-.048, -.045), .005)], brows=(.4, .38, .36)),
    clothes=[Top(COAT, hem=1.06, loose=.010, fitted=True, neckline=.2, collar=.02, torn=.6),
             Skirt(COAT, hem=.56, flare=.015, pleats=.005),
             Belt((.40, .32, .22), height=1.075, over=.022), Scarf((.58, .13, .16)), Shoes((.20, .13, .10), top=.36, slim=.88)],
    headwear=[Hair((.60, .58, .55), thick=.011, bun=True)],
    wounds=[Wound((.11, -.06, 1.17), .040)],
    gorged=.4,
    seed=5))
