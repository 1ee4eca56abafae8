"""An underground driver in the company's red, cap and all. He still announces the next stop, but nobody understands it."""
from assets.zombies._zombie import make
from kit.figure.caps import ServiceCap
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge, Tie
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

RED, BLACK, BRASS = (.66, .10, .10), (.10, .10, .12), (.90, .72, .30)

make("msdriver_cap", Look(
    skin=(.64, .60, .46),
    build=Build(limbs=1.06, waist=1.14, shoulders=1.05, neck=1.12, belly=.25, arms_out=3),
    face=Face(size=1.08, width=1.04, length=1.03, jaw=1.12, chin=1.1, nose=1.15, nose_width=1.3, cheeks=.4, gape=1.1, snarl=1.3,
              wry=-1.1, beard=1.3, iris=(.95, .78, .35), lost_eye=-1, brows=(.50, .46, .42)),
    clothes=[Top((.86, .87, .84), sleeves=(0, 0), hem=.97, loose=.004, collar=.018, torn=.1), Tie(BLACK, over=.016),
             Top(RED, sleeves=(.93, .93), hem=.88, loose=.013, gap=.004, neckline=.17, collar=.014, pockets=True, stripe=BRASS,
                 torn=.35),
             Badge(BRASS, -.085, 1.36, (.026, .012), over=.028), Trousers(BLACK, stripe=RED, torn=.4), Shoes((.07, .07, .07))],
    headwear=[Hair((.52, .48, .44)), ServiceCap(RED, ribbon=BLACK)],
    wounds=[Wound((.10, -.14, 1.12), .044)],
    seed=62))
