"""From the gas patrol: mask, hood and an orange jacket with bright bands. The mask did not help."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt, Vest
from kit.figure.helmets import GasMask, Hood
from kit.figure.look import Build, Face, Look, Wound

ORANGE, SILVER = (.98, .36, .05), (.92, .94, .90)

make("mssewer_mask", Look(
    skin=(.58, .58, .50),
    build=Build(limbs=1.05, waist=1.05, shoulders=1.06, neck=1.05),
    face=Face(nose=.3, cheeks=-.2, gape=0, snarl=.2, brow=.6, chin=.8, eyes_open=1.4, iris=(.65, 1, .55)),
    clothes=[Top(ORANGE, hem=.90, loose=.018, collar=.020, buttons=False, torn=.35),
             Vest(ORANGE, thick=.028, hem=.94, bands=SILVER), Trousers((.17, .19, .22), loose=.014, torn=.4),
             Belt((.10, .10, .10), over=.036, pouches=[((-.20, -.02, .93), (.030, .060, .065))]),
             Shoes((.20, .22, .18), top=.34, slim=1.12)],
    headwear=[Hood(ORANGE), GasMask()],
    wounds=[Wound((-.12, -.09, 1.14), .048), Wound((.14, -.07, .62), .036)],
    gorged=.3,
    seed=54))
