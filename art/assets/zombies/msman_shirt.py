"""A road worker in checked shirt, bright waistcoat and hard hat."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Vest
from kit.figure.headwear import Hair, HardHat
from kit.figure.look import Build, Face, Look, Wound

make("msman_shirt", Look(
    skin=(.60, .59, .44),
    build=Build(limbs=1.1, waist=1.06, shoulders=1.08, neck=1.1),
    face=Face(width=1.04, jaw=1.18, chin=1.3, nose=.9, nose_width=1.3, brow=1.4, cheeks=-.3, beard=.9, gape=.7, torn_cheek=1,
              brows=(.17, .11, .07)),
    clothes=[Top((.50, .20, .16), "plaid", sleeves=(.55, .60), hem=.95, torn=.7),
             Vest((.84, .42, .11), thick=.018, hem=1.0, bands=(.82, .82, .76)),
             Trousers((.22, .30, .42), "denim", torn=.7), Shoes((.38, .26, .13), top=.16)],
    headwear=[Hair((.22, .15, .09)), HardHat((.80, .64, .16))],
    wounds=[Wound((-.135, -.07, .66), .045), Wound((.42, -.02, 1.07), .028)],
    seed=2))
