"""A survivor with a rucksack, who talks to the hero. His clips are inside his own file."""
from kit.figure import model, motion
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Rucksack, Scarf
from kit.figure.headwear import Hair, SportsCap
from kit.figure.look import Build, Face, Look
from kit.figure.motion import cycle, pulse, wave
from kit.figure.pose import UPRIGHT
from kit.paths import content

LOOK = Look(
    skin=(.78, .62, .52),
    build=Build(shoulders=1.03, neck=1.04),
    face=Face(size=1.06, width=1.05, length=.98, jaw=1, chin=1.1, brow=.5, nose=.8, nose_width=1.2, cheeks=.3, scowl=-.5,
              eyes_open=1.1, gape=.12, snarl=0, mouth_width=.8, beard=1.1, lips=(.62, .38, .34), iris=(.30, .22, .14),
              brows=(.20, .13, .08)),
    clothes=[Top((.66, .64, .58), sleeves=(0, 0), hem=.94, loose=.003, collar=0, neckline=0, buttons=False, torn=0),
             Top((.33, .42, .28), hem=.92, loose=.013, gap=.03, collar=0, buttons=False, pockets=True, torn=0),
             Scarf((.29, .37, .25), hood=True), Rucksack((.62, .30, .14)),
             Trousers((.22, .29, .40), "denim", torn=0), Shoes((.34, .23, .13), top=.15)],
    headwear=[Hair((.24, .16, .10)), SportsCap((.20, .28, .42))],
    blood=.45,
    gorged=0,
    decay=0,
    seed=12)

AT_EASE = UPRIGHT.but(at=(.015, 0, .948), hips=(0, -2, 3), chest=(2, 2, -2), neck=(6, 0, 0), head=(-6, 0, 0),
                      foot_l=(.11, 0, .085), foot_r=(.15, .05, .085), sole_r=(0, 18), hand=(.07, .06, -.53), wrist=(10, 5))


def breathing(t):
    return AT_EASE.plus(at=(.008 * wave(t), 0, 0), chest=(1.2 * wave(2 * t), 0, 0), hand=(0, .01 * wave(t, .3), 0))


def idle(t):
    """Keeps an eye on both ends of the street."""
    glance = pulse(t, .3, .1) - pulse(t, .7, .1)
    return breathing(t).plus(chest=(0, 0, 7 * glance), neck=(0, 0, 12 * glance), head=(0, 0, 26 * glance))


def talk(t):
    stress = wave(3 * t) * (.6 + .4 * wave(t))
    return breathing(t).plus(head=(3 * stress, 3 * wave(t), 5 * wave(2 * t)), jaw=1.5 + 1.5 * wave(13 * t)).but(
        hand_r=(.10 + .05 * wave(2 * t), .29, -.26 + .05 * stress), wrist_r=(-10, -35), elbow_r=(.3, -.6, -1))


def beckon(t):
    return AT_EASE.plus(chest=(-2, 4 + 2 * wave(t), 0), head=(-3, -4, 0)).but(
        hand_r=(.20 + .13 * wave(t), .12, .40 - .05 * wave(t)), elbow_r=(1, .2, -.6), wrist_r=(-8, 80))


def cower(t):
    shiver = wave(11 * t)
    return AT_EASE.plus(at=(0, -.12, -.22), hips=(26, 0, 0), spine=(12, 0, .8 * shiver), chest=(10, 0, 0),
                        head=(-4, 0, 18 * wave(t))).but(
        hand_l=(-.08, .27, .04 + .004 * shiver), hand_r=(-.06, .29, -.02), elbow=(.6, .3, -1), wrist=(10, 10))


person = model.person(LOOK, "survivor")
motion.add_clips(person, {"Idle": cycle(6, idle), "Talk": cycle(3, talk), "Wave": cycle(.7, beckon), "Scared": cycle(2, cower)})
person.save(content("Models/Person/survivor.glb"))
