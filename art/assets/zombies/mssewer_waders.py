"""A sewerman in yellow waders, whose lamp still burns."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top
from kit.figure.headwear import Hair
from kit.figure.helmets import LampHelmet
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.workwear import Waders

YELLOW = (.93, .70, .10)

make("mssewer_waders", Look(
    skin=(.62, .62, .56),
    build=Build(limbs=1.08, waist=1.06, shoulders=1.05, neck=1.08),
    face=Face(width=1.02, jaw=1.1, chin=1.1, brow=1.2, nose=1.15, nose_width=1.3, cheeks=-.3, gape=1.3, wry=-1, beard=1.1,
              iris=(.90, .95, .75), brows=(.30, .22, .14), gashes=[Gash((.030, .012), (.058, -.045), .006)]),
    clothes=[Top((.20, .30, .46), sleeves=(.90, .62), hem=1.15, loose=.012, collar=.022, neckline=.01, buttons=False, torn=.6),
             Waders(YELLOW), Shoes((.16, .16, .15), top=.36, slim=1.12)],
    headwear=[Hair((.34, .24, .14)), LampHelmet((.90, .89, .84))],
    wounds=[Wound((.30, -.03, 1.24), .034), Wound((-.045, -.02, 1.50), .024)],
    gorged=.8,
    seed=53))
