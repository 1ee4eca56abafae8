"""A holidaymaker under a straw hat as wide as her shoulders."""
from assets.zombies._zombie import make
from kit.figure.caps import SunHat
from kit.figure.clothes import Skirt, Top
from kit.figure.glasses import Glasses
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

VIOLET = (.46, .12, .66)

make("fsbather_hat", Look(
    skin=(.80, .56, .42),
    build=Build(limbs=.84, waist=.86, shoulders=.89, hips=1.04, neck=.84, hands=.88, bust=.8),
    face=Face(size=1.04, width=.96, length=.97, jaw=.86, chin=.8, brow=.2, nose=.75, nose_width=.9, ears=.8, cheeks=-.2, gape=1.8,
              snarl=1, lips=(.80, .10, .20), iris=(.95, .90, .70), torn_cheek=-1),
    clothes=[Top(VIOLET, "dots", sleeves=(0, 0), hem=1.02, loose=.003, fitted=True, neckline=.13, collar=0, buttons=False,
                 torn=.4),
             Skirt(VIOLET, "dots", hem=.50, flare=.045, pleats=.014, torn=.7)],
    headwear=[Hair((.34, .17, .08), thick=.005, fall=.17), Glasses((.90, .88, .82), lenses=(.08, .06, .10)), SunHat()],
    wounds=[Wound((.11, -.05, 1.40), .034), Wound((-.13, -.04, .38), .026)],
    gorged=1.1,
    seed=68))
