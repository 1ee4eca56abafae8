"""Those whom a marksman looks after. Nobody sees them but through a scope, so their textures are coarser."""
from assets.people._person import ClosedHands
from kit.figure import model
from kit.figure.caps import ServiceCap
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.finery import BowTie, DinnerJacket
from kit.figure.gear import Belt, Tie, Vest
from kit.figure.glasses import Glasses
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair, HardHat
from kit.figure.look import Build, Face, Look
from kit.figure.person import HeadPart
from kit.paths import content

WHITE, ORANGE = (.92, .92, .89), (.97, .42, .06)
CALM = dict(snarl=0, gape=.12, scowl=-.6, eyes_open=1.15)
HIS = Build(limbs=1.06, waist=1.04, neck=1.05)
HERS = Build(limbs=.88, waist=.90, shoulders=.90, hips=1.04, neck=.85, hands=.88, bust=.5)

PEOPLE = {
    "doctor": Look(
        skin=(.90, .64, .52), build=HERS,
        face=Face(jaw=.84, chin=.75, brow=0, nose=.7, cheeks=.2, lips=(.64, .28, .26), brows=(.50, .48, .46), **CALM),
        clothes=[Top((.20, .42, .66), sleeves=(0, 0), hem=.97, loose=.004, fitted=True, collar=.014, torn=0),
                 Top(WHITE, sleeves=(.92, .92), hem=.96, loose=.014, gap=.035, neckline=.26, collar=.018, torn=0),
                 CoatTails(WHITE, hem=.52, open=.045, torn=0), Trousers((.16, .17, .22), torn=0), Shoes((.16, .13, .12), slim=.9)],
        headwear=[Hair((.66, .64, .62), thick=.014, fall=.08), Glasses((.55, .10, .12))],
        gorged=0, blood=.15, decay=0, seed=51),
    "signalman": Look(
        skin=(.58, .38, .27), build=HIS,
        face=Face(nose=.95, nose_width=1.35, brow=.6, cheeks=.2, beard=1.1, lips=(.46, .26, .22), brows=(.08, .06, .05), **CALM),
        clothes=[Top((.16, .24, .42), hem=.94, loose=.012, collar=.018, torn=0),
                 Vest(ORANGE, thick=.026, hem=.98, bands=(.95, .95, .70)),
                 Trousers((.16, .24, .42), loose=.013, torn=0), Shoes((.14, .11, .10), top=.20, slim=1.05)],
        headwear=[Hair((.07, .06, .05)), HardHat(WHITE)],
        gorged=0, blood=.15, decay=0, seed=52),
    "guest": Look(
        skin=(.95, .68, .56), build=Build(limbs=1.0, waist=1.2, hips=1.06, neck=1.1, belly=.3),
        face=Face(cheeks=.7, nose=1, nose_width=1.2, brow=.4, lips=(.64, .36, .34), brows=(.30, .20, .12), **CALM),
        clothes=[Top(WHITE, sleeves=(.95, .95), hem=.96, loose=.003, fitted=True, collar=.020, neckline=0, torn=0),
                 BowTie((.70, .08, .10)),
                 DinnerJacket((.95, .92, .82), loose=.009, hem=.88, gap=.045, neckline=.36, collar=.014, buttons=False, torn=0),
                 Trousers((.10, .10, .13), torn=0), Shoes((.08, .07, .07))],
        headwear=[Hair((.32, .20, .11), thick=.008, bald=.6)],
        gorged=0, blood=.1, decay=0, seed=53),
    "driver": Look(
        skin=(.80, .56, .42), build=HIS,
        face=Face(nose=1.05, brow=.5, cheeks=.3, beard=.9, lips=(.56, .32, .28), brows=(.20, .14, .10), **CALM),
        clothes=[Top((.52, .70, .88), sleeves=(.40, .40), hem=.96, loose=.009, collar=.020, pockets=True, torn=0),
                 Tie((.60, .10, .12)), Trousers((.13, .17, .27), torn=0), Belt((.10, .08, .07)), Shoes((.10, .08, .07))],
        headwear=[Hair((.18, .13, .10)), ServiceCap((.13, .17, .27), ribbon=(.86, .66, .20))],
        gorged=0, blood=.15, decay=0, seed=73),
}

for name, look in PEOPLE.items():
    body = ClosedHands(look)
    model.build([body, HeadPart(look)], body.skeleton, name, coarser=2).save(content(f"Models/Person/{name}.glb"))
