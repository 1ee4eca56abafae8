"""A thickset fitter in blue overalls and flat cap. What he holds is a template of its own, since he loses it."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt, Bib
from kit.figure.headwear import Hair, SportsCap
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.proportions import Stretch

OVERALL = (.20, .29, .40)
POUCH, RAG = ((.165, -.045, .93), (.030, .045, .060)), ((-.12, .115, .90), (.035, .012, .075))

LOOK = Look(
    skin=(.60, .52, .42),
    build=Build(limbs=1.28, waist=1.15, shoulders=1.2, hips=1.08, neck=1.3, hands=1.15, belly=.35, arms_out=4),
    face=Face(size=1.06, width=1.05, jaw=1.3, chin=1.4, nose=1.1, nose_width=1.45, brow=1.5, cheeks=.25, beard=.75, gape=.9,
              snarl=1.3, scowl=1.7, lost_eye=-1, gashes=[Gash((-.060, .03), (-.018, -.03), .006)]),
    clothes=[Top((.62, .58, .50), sleeves=(.42, .38), hem=1.0, loose=.007, collar=.012, torn=.5), Bib(OVERALL, over=.022),
             Trousers(OVERALL, loose=.011, torn=.25), Belt(over=.030, pouches=[POUCH, RAG]),
             Shoes((.22, .15, .09), top=.17, slim=1.15)],
    headwear=[Hair((.16, .12, .09)), SportsCap((.16, .19, .24))],
    proportions={"UpperArm": Stretch(1.06, 1.1, 1.1), "Forearm": Stretch(1.10, 1.2, 1.2), "Hand": Stretch(1.12, 1.1, 1.1)},
    wounds=[Wound((-.13, -.09, 1.12), .050)],
    blood=.9,
    gorged=.8,
    seed=26)

if __name__ == "__main__":
    make("msspanner_overall", LOOK)
