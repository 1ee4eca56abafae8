"""A policeman in peaked cap, blue shirt and a light vest."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge, Belt, Vest
from kit.figure.headwear import Hair, PeakedCap
from kit.figure.look import Build, Face, Gash, Look, Wound

NAVY = (.15, .19, .31)
HOLSTER, CUFFS = ((-.182, 0, .93), (.020, .040, .080)), ((.11, -.098, .995), (.028, .018, .032))

make("mspolice_blue", Look(
    skin=(.60, .59, .60),
    build=Build(limbs=1.06, waist=1.08, shoulders=1.04, neck=1.06),
    face=Face(width=1.03, length=1.03, jaw=1.1, nose=1.1, nose_width=1.15, cheeks=.15, gape=1.7, snarl=.9, beard=.25,
              wry=-1.3, iris=(.80, .90, .92), gashes=[Gash((-.050, -.012), (.030, -.024), .0045)]),
    clothes=[Top((.46, .60, .78), sleeves=(.36, .34), hem=1.02, loose=.006, torn=.6),
             Vest(NAVY, thick=.020, hem=1.10, pouches=[((-.095, -.135, 1.35), (.018, .016, .040))]),
             Badge((.85, .72, .32), .085, 1.34, over=.025), Badge((.82, .84, .86), 0, 1.25, (.075, .018), over=.023),
             Trousers(NAVY, stripe=(.40, .52, .72), torn=.3), Belt((.07, .07, .07), over=.018, pouches=[HOLSTER, CUFFS]),
             Shoes((.08, .08, .09))],
    headwear=[Hair((.16, .13, .10)), PeakedCap(NAVY)],
    wounds=[Wound((.40, -.02, 1.10), .030), Wound((-.05, -.02, 1.50), .024)],
    seed=9))
