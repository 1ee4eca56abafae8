"""A young woman in a summer dress, barefoot, her black hair over one eye."""
from assets.zombies._zombie import make
from kit.figure.clothes import Skirt, Top
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

DRESS = (.72, .56, .22)

make("fswoman_dress", Look(
    skin=(.70, .73, .72),
    build=Build(limbs=.80, waist=.82, shoulders=.87, hips=1.0, neck=.84, hands=.86, bust=.7, bony=.3),
    face=Face(size=1.05, width=.95, length=.96, jaw=.84, chin=.7, brow=.2, nose=.7, nose_width=.85, ears=.8, cheeks=-.3,
              eyes_open=1.4, gape=2.1, mouth_width=.9, snarl=.6, iris=(.80, .90, .92)),
    clothes=[Top(DRESS, "dots", sleeves=(.22, .12), hem=1.02, loose=.003, fitted=True, neckline=.11, collar=0, buttons=False),
             Skirt(DRESS, "dots", hem=.60, flare=.025, torn=.7)],
    headwear=[Hair((.11, .10, .10), thick=.009, fall=.21, locks=[(.040, .08), (.056, .10), (-.058, .08)])],
    wounds=[Wound((-.095, -.035, 1.44), .032), Wound((.135, -.045, .40), .026)],
    gorged=.6,
    seed=4))
