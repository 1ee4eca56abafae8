"""A scientist from the laboratory, his coat open over black, who went on taking notes until he couldn't."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge
from kit.figure.glasses import Glasses
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

WHITE, BLACK = (.90, .90, .85), (.11, .11, .13)

make("mslab_coat", Look(
    skin=(.60, .62, .55),
    build=Build(limbs=.92, waist=.98, shoulders=.98, neck=.95, bony=.4),
    face=Face(size=1.1, width=.97, length=1.06, jaw=.92, chin=.9, brow=.8, nose=1.2, nose_width=1.05, hook=.6, cheeks=-.9,
              gape=1.5, wry=-.7, eyes_open=1.3, iris=(.70, .95, .55), brows=(.55, .54, .50)),
    clothes=[Top(BLACK, sleeves=(0, 0), hem=.95, loose=.003, collar=.030, neckline=0, buttons=False, torn=.2),
             Top(WHITE, sleeves=(.93, .60), hem=.96, loose=.013, gap=.050, neckline=.34, collar=.018, buttons=False, torn=.4),
             CoatTails(WHITE, hem=.50, open=.060, torn=.7), Badge((.80, .12, .10), .105, 1.30, (.020, .028), over=.024),
             Trousers(BLACK, torn=.3), Shoes((.20, .14, .10))],
    headwear=[Hair((.66, .65, .62), thick=.017, bald=1), Glasses()],
    wounds=[Wound((-.02, -.11, 1.17), .050)],
    gorged=.9,
    seed=56))
