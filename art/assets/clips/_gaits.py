"""Walks and runs. The left foot lands at the start of each, so any two of them blend."""
from assets.clips._poses import STAND
from kit.figure.motion import Step, gait, pulse, wave

WALK, JOG, RUN = 1.5, 4.5, 6


def striding(t, height, bob, roll, twist, lowest=.04):
    """What every gait has: the pelvis dips after each footfall, rolls over the standing leg and turns against the chest."""
    dip, over, turn = -wave(2 * t, .25 - 2 * lowest), wave(t, -.03), wave(t, .25)
    return STAND.but(at=(0, 0, height), hips=(3, 0, 0), spine=(5, 1, 0), chest=(9, 2, 0)).plus(
        at=(.007 * roll * over, -.012 * dip, bob * dip), hips=(0, -.6 * roll * over, -twist * turn),
        spine=(-1.5 * dip, roll * wave(t, -.08), .7 * twist * turn),
        chest=(-2 * wave(2 * t, .05), .4 * roll * wave(t, -.15), twist * turn),
        head=(3 * wave(2 * t, -.1), -roll * wave(t, -.22), -.6 * twist * turn), jaw=2 + 4 * wave(t, .1))


def shamble(t):
    """The right leg is dragged; the left hand gropes ahead."""
    lurch = pulse(t, .68, .15)
    return striding(t, .895, .014, 5, 8).plus(
        at=(0, .02 * lurch, -.025 * lurch), hips=(2, 0, -7), spine=(5 * lurch, -7 * lurch, 3),
        head=(-3, 5 + 6 * pulse(t, .78, .15), 3),
    ).but(hand_l=(.03 + .03 * wave(t), .44 + .03 * wave(t, .6), -.19 + .05 * wave(2 * t, -.2)),
          wrist_l=(24 + 10 * wave(2 * t, -.35), 70),
          hand_r=(.10 + .03 * wave(t, .5), .06 + .15 * wave(t, .15), -.52), knee_r=22)


def grope(t):
    """Both arms out for the prey."""
    return striding(t, .90, .018, 6, 5).plus(chest=(-3, -5, 0), head=(2, -20, 0), jaw=5).but(
        hand_l=(.07 + .04 * wave(t, -.2), .46, -.17 + .06 * wave(t, .4)), wrist_l=(28 + 12 * wave(t, .2), 65),
        hand_r=(.05 - .04 * wave(t, -.2), .50, -.05 + .06 * wave(t, -.1)), wrist_r=(10 + 14 * wave(t, -.3), 65))


def waddle(t):
    return striding(t, .905, .012, 8, 9).plus(spine=(-8, 0, 0), chest=(-4, 0, 0), head=(14, -4, 0)).but(
        hand_l=(.17, .30 - .11 * wave(t, .2), -.30 - .06 * wave(t, .1)), wrist_l=(6 + 14 * wave(t), 55),
        hand_r=(.17, .30 + .11 * wave(t, .2), -.30 + .06 * wave(t, .1)), wrist_r=(6 - 14 * wave(t), 55),
        elbow=(.4, -.5, -1), knee=16)


def totter(t):
    """Knock-kneed and upright, the head on one shoulder, shaken by spasms."""
    spasm = pulse(t, .3, .035) - pulse(t, .38, .035) + .7 * pulse(t, .82, .03)
    return striding(t, .915, .012, 6, 10).plus(
        spine=(-9, -6, 0), chest=(-3, -5 + 5 * spasm, 0), neck=(0, 14, 0), head=(14, 16 - 14 * spasm, 8 * spasm),
    ).but(hand_l=(.02, .27, -.12 + .04 * spasm), wrist_l=(62, 70), elbow_l=(.3, -.4, -1),
          hand_r=(.17, -.04 + .09 * wave(t, .2), -.50), wrist_r=(-35 + 20 * spasm, 30), knee=-14)


def lope(t):
    """A stumbling trot with slack arms."""
    return striding(t, .875, .028, 4, 10, lowest=.17).plus(
        at=(0, .03, 0), hips=(9, 0, 0), spine=(3, 3, 0), neck=(-6, 0, 0), head=(-6, 4, 0), jaw=5,
    ).but(hand_l=(.09, .27 - .14 * wave(t, .2), -.30 - .08 * wave(t, .15)), wrist_l=(25 + 18 * wave(2 * t), 60),
          hand_r=(.13, .08 + .26 * wave(t, .2), -.42 + .06 * wave(t, .1)), wrist_r=(20 + 18 * wave(2 * t), 40))


def charge(t):
    """Bent low, clawing at the air."""
    return striding(t, .865, .032, 3, 12, lowest=.15).plus(
        at=(0, .06, 0), hips=(17, 0, 0), spine=(4, 0, 0), neck=(-14, 0, 0), head=(-8, -6, 0), jaw=11,
    ).but(hand_l=(.12, .30 - .19 * wave(t, .25), -.14 - .17 * wave(t, .38)), wrist_l=(10 * wave(t) - 5, 65),
          hand_r=(.12, .30 + .19 * wave(t, .25), -.14 + .17 * wave(t, .38)), wrist_r=(-10 * wave(t) - 5, 65))


def barge(t):
    return striding(t, .885, .022, 6, 10, lowest=.2).plus(hips=(5, 0, 0), spine=(-4, 0, 0), jaw=8).but(
        hand_l=(.20, .26 - .14 * wave(t, .25), -.28), hand_r=(.20, .26 + .14 * wave(t, .25), -.28), wrist=(8, 55), knee=14)


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Walk": gait(WALK, 1.2, Step(0, .62, .07, ahead=.02),
                 Step(.54, .56, .012, out=.14, ahead=-.07, heel=0, push=42, toes_out=30, swing_out=.05), shamble),
    "Walk2": gait(WALK, 1.2, *both(stance=.61, lift=.05, out=.12, ahead=-.02, heel=8, push=28, swing_out=.02), grope),
    "FatWalk": gait(WALK, 1.1, *both(stance=.63, lift=.05, out=.15, heel=8, push=22, toes_out=22, swing_out=.03), waddle),
    "NurseWalk": gait(WALK, 1.05, *both(stance=.6, lift=.04, out=.10, ahead=-.02, heel=0, toes_out=-12, swing_out=.03), totter),
    "Jog": gait(JOG, .72, *both(stance=.41, lift=.15, out=.09, ahead=-.08, heel=8, push=42), lope),
    "Run": gait(RUN, .64, *both(stance=.36, lift=.25, out=.08, ahead=-.10, heel=4, push=48), charge),
    "FatRun": gait(JOG, .66, *both(stance=.43, lift=.10, out=.13, ahead=-.05, heel=6, push=36, toes_out=16), barge),
}
