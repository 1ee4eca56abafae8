"""Grown out of all proportion: arms and legs like a spider's on a starved trunk."""
from assets.zombies._zombie import make
from kit.figure.clothes import Trousers
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.proportions import Stretch

LOOK = Look(
    skin=(.52, .50, .47),
    build=Build(limbs=.80, waist=.74, shoulders=1.0, hips=.86, neck=.8, hands=1.05, bony=1.8),
    face=Face(width=.90, length=1.12, jaw=1.05, chin=1.3, nose=0, brow=1.6, ears=.6, cheeks=-1.4, eyes_open=1.5, gape=2,
              mouth_width=1.35, snarl=1.7, iris=(1, .62, .20), gashes=[Gash((-.05, .085), (-.01, .060), .012)]),
    clothes=[Trousers((.24, .22, .20), length=(.34, .22), loose=.006, torn=1)],
    headwear=[Hair((.10, .09, .08), bald=1, mange=.8)],
    proportions={"Spine1": Stretch(1.05, 1.05, 1.05, lean=18), "Neck": Stretch(1.2, .85, .85, lean=22),
                 "UpperArm": Stretch(1.55, .92, .92), "Forearm": Stretch(1.75, .85, .85), "Hand": Stretch(1.7, 1.1, 1.1),
                 "Thigh": Stretch(1.40, .92, .95), "Calf": Stretch(1.50, .85, .85), "Foot": Stretch(1.1, 1.15, 1.5)},
    wounds=[Wound((.09, .095, 1.24), .050), Wound((-.10, -.08, 1.16), .035)],
    blood=.9,
    seed=22)

if __name__ == "__main__":
    make("msjumper_long", LOOK)
