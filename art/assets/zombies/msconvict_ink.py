"""Block C's tattooist, his own best customer: vest, red headscarf, and the overalls down to his hips."""
from assets.zombies._zombie import make
from kit.figure.caps import Bandana
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.hanging import TiedJacket
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.prints import Tattoos

ORANGE = (.94, .40, .06)

make("msconvict_ink", Look(
    skin=(.82, .72, .60),
    build=Build(limbs=1.22, waist=.95, shoulders=1.12, neck=1.25, hands=1.05, arms_out=3),
    face=Face(width=1.02, jaw=1.2, chin=1.3, brow=1.4, nose=.9, nose_width=1.3, cheeks=-.4, gape=.8, snarl=1.5, scowl=1.8,
              beard=.9, mouth_width=1.15, torn_cheek=-1, iris=(.90, .92, .85)),
    clothes=[Tattoos(),
             Top((.84, .83, .76), sleeves=(0, 0), hem=.96, loose=.003, fitted=True, neckline=.10, collar=0, buttons=False,
                 torn=.7),
             Trousers(ORANGE, length=(.96, .96), loose=.015, torn=.5), TiedJacket(ORANGE), Shoes((.14, .13, .13), top=.16)],
    headwear=[Hair((.10, .08, .07)), Bandana((.62, .08, .09))],
    wounds=[Wound((-.10, -.09, 1.10), .046)],
    gorged=.6,
    blood=.5,
    seed=51))
