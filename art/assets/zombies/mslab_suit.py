"""In a yellow protective suit whose visor was torn out from the wrong side."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Rucksack
from kit.figure.helmets import Hood
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.workwear import Gloves

YELLOW, BLACK = (.95, .80, .12), (.12, .12, .13)

make("mslab_suit", Look(
    skin=(.56, .58, .52),
    build=Build(limbs=1.22, waist=1.18, shoulders=1.08, hips=1.12, neck=1.05, hands=1.08, arms_out=4),
    face=Face(nose=.9, brow=1.2, cheeks=-.7, gape=1.9, snarl=1.3, mouth_width=1.1, scowl=1.5, eyes_open=1.4, iris=(1, .45, .30),
              gashes=[Gash((-.05, .05), (-.01, -.04), .007), Gash((-.035, .055), (.01, -.02), .004)]),
    clothes=[Top(YELLOW, sleeves=(.94, .94), hem=.93, loose=.013, collar=.030, neckline=0, torn=.25),
             Trousers(YELLOW, length=(.94, .94), loose=.015, torn=.25), Rucksack((.30, .33, .36)), Gloves(BLACK),
             Shoes(BLACK, top=.30, slim=1.18)],
    headwear=[Hood(YELLOW, wide=1.12, visor=(.62, .76, .82))],
    wounds=[Wound((.13, -.12, 1.08), .050)],
    gorged=1.2,
    seed=57))
