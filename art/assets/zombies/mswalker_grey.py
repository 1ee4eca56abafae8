"""A clerk, long dead: ashen, thin on top, still in shirt and tie."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Tie
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

make("mswalker_grey", Look(
    skin=(.64, .66, .62),
    build=Build(limbs=.92, waist=.96, shoulders=.98, bony=.6),
    face=Face(length=1.06, width=.96, nose=1.2, hook=1, cheeks=-1, brow=1.1, ears=1.1, brows=(.25, .24, .22)),
    clothes=[Top((.74, .75, .73), sleeves=(.92, .52), hem=.93, pockets=True, torn=.5), Tie((.48, .10, .10)),
             Trousers((.33, .34, .36)), Shoes((.13, .11, .10))],
    headwear=[Hair((.27, .25, .23), bald=.8, mange=.4)],
    wounds=[Wound((.105, -.085, 1.20), .052), Wound((-.045, -.02, 1.50), .022)],
    seed=1))
