"""A passenger in a white dinner jacket, who was asked to the captain's table."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.finery import BowTie, DinnerJacket
from kit.figure.gear import Badge, Belt
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound

IVORY, BLACK, RED = (.97, .95, .88), (.09, .09, .11), (.76, .07, .09)

make("msguest_dinner", Look(
    skin=(.66, .62, .54),
    build=Build(limbs=.98, waist=1.0, shoulders=1.06, neck=.98),
    face=Face(width=.97, length=1.05, jaw=1.05, chin=1.2, nose=1.1, hook=.4, cheeks=-.7, gape=1.2, snarl=1.5, mouth_width=1.1,
              scowl=1.3, lost_eye=-1, iris=(.85, .92, 1), gashes=[Gash((-.045, .06), (-.025, -.045), .006)]),
    clothes=[Top((.93, .93, .90), sleeves=(.97, .97), hem=1.0, loose=.003, fitted=True, collar=.018, neckline=0, torn=.2),
             BowTie(BLACK), Belt(RED, height=1.045, over=.016),
             DinnerJacket(IVORY, sleeves=(.91, .70), hem=.88, loose=.013, gap=.045, neckline=.36, collar=.014, buttons=False,
                          torn=.4),
             Badge(RED, .100, 1.335, (.013, .013), over=.030), Trousers(BLACK, stripe=(.30, .30, .34), torn=.4),
             Shoes((.06, .06, .06))],
    headwear=[Hair((.13, .10, .08), thick=.005)],
    wounds=[Wound((-.14, -.07, 1.16), .040), Wound((.13, -.07, .56), .036)],
    gorged=.45,
    seed=63))
