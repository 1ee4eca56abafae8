"""A bloated docker in dungarees, gone green in the crate that he was shut in."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Trousers
from kit.figure.gear import Bib
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound

DUNGAREES = (.46, .33, .19)

make("fatguy_green", Look(
    skin=(.47, .57, .38),
    build=Build(limbs=1.5, waist=1.36, shoulders=1.28, hips=1.2, neck=1.45, belly=.85, arms_out=7),
    face=Face(size=1.1, width=1.06, length=1.06, jaw=1.35, chin=1.5, brow=1.9, nose=.6, nose_width=1.5, cheeks=.6, gape=1.5,
              mouth_width=1.2, torn_cheek=1, scowl=1.5, iris=(.92, .85, .35), gashes=[Gash((-.03, .09), (.03, .05), .011)]),
    clothes=[Bib(DUNGAREES), Trousers(DUNGAREES, length=(.86, .80), loose=.007), Shoes((.14, .16, .13), top=.26, slim=1.12)],
    headwear=[Hair((.12, .12, .09), bald=.9, mange=.4)],
    wounds=[Wound((-.19, -.06, 1.41), .050), Wound((.36, -.04, 1.26), .038)],
    seed=11))
