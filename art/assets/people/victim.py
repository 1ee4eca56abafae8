"""A paramedic who did not get back to the clinic: what the feeding zombies kneel over."""
from kit.figure import model, motion
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.motion import cycle
from kit.figure.pose import UPRIGHT
from kit.paths import content

UNIFORM = (.20, .46, .38)

LOOK = Look(
    skin=(.76, .66, .58),
    build=Build(),
    face=Face(brow=.7, cheeks=0, scowl=0, eyes_open=.3, gape=.6, snarl=.1, mouth_width=.85, lips=(.45, .33, .36),
              iris=(.2, .16, .12), gashes=[Gash((.055, .01), (.025, -.05))]),
    clothes=[Top(UNIFORM, sleeves=(.4, .4), hem=.95, pockets=True, stripe=(.82, .82, .70)), Trousers(UNIFORM),
             Shoes((.10, .10, .11))],
    headwear=[Hair((.14, .11, .09), thick=.008)],
    wounds=[Wound((.01, -.10, 1.14), .095), Wound((-.07, -.10, 1.24), .06), Wound((.13, -.07, .66), .055),
            Wound((-.05, -.02, 1.50), .028)],
    blood=1.15,
    decay=0,
    seed=13)

SPRAWLED = UPRIGHT.but(
    at=(0, -.12, .11), hips=(-89, 0, 3), chest=(0, 5, -3), neck=(0, 0, -14), head=(-10, -6, -38), jaw=6, limp=1,
    foot_l=(.20, .70, .07), knee_l=40, foot_r=(.10, .50, .07), knee_r=70,
    hand_l=(.22, .44, -.2), elbow_l=(1, -.2, 0), hand_r=(.26, -.36, -.2), elbow_r=(1, 0, -.4), wrist=(14, 40))

person = model.person(LOOK, "victim")
motion.add_clips(person, {"Idle": cycle(.1, lambda _: SPRAWLED)})
person.save(content("Models/Person/victim.glb"))
