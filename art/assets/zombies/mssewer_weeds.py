"""One who drowned down here weeks ago: bleached by the water, swollen, and overgrown."""
from assets.zombies._zombie import make
from kit.figure.clothes import Top, Trousers
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.weeds import Weeds, WeedWig

make("mssewer_weeds", Look(
    skin=(.86, .88, .92),
    build=Build(limbs=1.22, waist=1.16, shoulders=1.04, hips=1.08, neck=1.3, belly=.42, arms_out=3),
    face=Face(size=1.12, width=1.08, jaw=1.05, chin=.9, brow=.7, nose=.7, nose_width=1.4, cheeks=.8, gape=1.9, eyes_open=1.5,
              mouth_width=1.05, snarl=.5, lips=(.30, .30, .44), iris=(.80, 1, .92)),
    clothes=[Top((.52, .36, .34), sleeves=(.30, .55), hem=.98, loose=.004, fitted=True, gap=.05, collar=0, neckline=.12, torn=.7),
             Trousers((.40, .42, .50), length=(.74, .42), loose=.007, torn=.7), Weeds()],
    headwear=[WeedWig()],
    wounds=[Wound((.10, -.14, 1.16), .050)],
    blood=.45,
    gorged=.4,
    seed=55))
