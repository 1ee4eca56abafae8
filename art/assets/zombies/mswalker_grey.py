"""A clerk, long dead: ashen, half scalped, still in shirt and tie."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Tie
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound

make("mswalker_grey", Look(
    skin=(.58, .62, .55),
    build=Build(limbs=.92, waist=.96, shoulders=.98, bony=.6),
    face=Face(length=1.06, width=.96, nose=1.2, hook=1, cheeks=-1, brow=1.1, ears=1.1, brows=(.25, .24, .22), gape=1.4,
              wry=1, gashes=[Gash((-.012, .098), (-.058, .030), .019)]),
    clothes=[Top((.74, .75, .73), sleeves=(.92, .52), hem=.93, pockets=True, torn=.85), Tie((.48, .10, .10)),
             Trousers((.27, .28, .30), torn=.7), Shoes((.13, .11, .10))],
    headwear=[Hair((.27, .25, .23), bald=.8, mange=.4)],
    wounds=[Wound((.105, -.085, 1.20), .052), Wound((-.045, -.02, 1.50), .022)],
    seed=1))
