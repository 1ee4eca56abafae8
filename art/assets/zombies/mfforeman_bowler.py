"""The foreman: bowler hat, green waistcoat, and a belly that the mine has paid for."""
from assets.zombies._zombie import make
from kit.figure.caps import Bowler
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.finery import BowTie
from kit.figure.gear import Badge
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

WHITE, GREEN, GOLD = (.93, .92, .87), (.06, .40, .30), (.92, .74, .28)

make("mfforeman_bowler", Look(
    skin=(.68, .56, .54),
    build=Build(limbs=1.36, waist=1.40, shoulders=1.18, hips=1.24, neck=1.4, belly=.95, arms_out=8),
    face=Face(size=1.12, width=1.09, length=1.02, jaw=1.1, chin=1.1, brow=1.2, nose=1.2, nose_width=1.5, cheeks=1, gape=1.1,
              snarl=.9, mouth_width=1.05, scowl=1.7, beard=1.5, iris=(.85, 1, .55), brows=(.55, .53, .50)),
    clothes=[Top(WHITE, sleeves=(.92, .58), hem=.98, loose=.002, fitted=True, collar=.020, torn=.4),
             BowTie((.62, .08, .08), over=.018),
             Top(GREEN, sleeves=(0, 0), hem=.96, loose=.010, fitted=True, neckline=.16, collar=0, pockets=True, torn=.35),
             Badge(GOLD, .070, 1.165, (.016, .016), over=.030), Trousers((.22, .20, .24), loose=.009, torn=.3),
             Shoes((.10, .08, .07), slim=1.12)],
    headwear=[Hair((.62, .60, .56)), Bowler()],
    wounds=[Wound((-.12, -.27, 1.02), .056)],
    gorged=.8,
    seed=72))
