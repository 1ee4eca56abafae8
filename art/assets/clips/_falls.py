"""Dropping from a roof: in the air, onto the feet or onto the face."""
from assets.clips._ground import ALL_FOURS, CRAWLING, FLAT, rise
from assets.clips._poses import CROUCH, STAND, STOOP
from kit.figure.motion import cycle, keyed, wave


def fall(t):
    return STAND.plus(hips=(10, 3 * wave(t), 0), chest=(-8, 0, 6 * wave(t)), head=(14, 0, 0), jaw=12, limp=.4).but(
        foot_l=(.16, .06 + .16 * wave(t), .30 + .10 * wave(t, .25)), foot_r=(.16, -.08 - .16 * wave(t), .28 - .10 * wave(t, .25)),
        hand_l=(.38, .10 + .14 * wave(t), .18 + .12 * wave(t, .25)), hand_r=(.38, .10 - .14 * wave(t), .18 - .12 * wave(t, .25)),
        elbow=(.4, -.6, -1))


def land():
    squashed = CROUCH.plus(at=(0, 0, -.07), hips=(6, 0, 0), head=(26, 0, 0)).but(
        foot_r=STAND["foot_r"], sole_r=STAND["sole_r"], knee=24, hand=(.14, .14, -.5))
    touching = STAND.plus(at=(0, -.03, -.12), hips=(14, 0, 0)).but(hand=(.38, .18, -.05))
    return keyed((0, fall(0)), (.05, touching), (.17, squashed), (.36, squashed.plus(at=(0, 0, .04), head=(-34, 0, 0), jaw=14)),
                 (.64, STOOP.plus(head=(-30, 0, 0))), (.9, STAND), footfalls=[.05])


def crash():
    buckled = ALL_FOURS.plus(hips=(-22, 0, 0), foot=(0, .2, 0)).but(grip=(0, 0, 0, 0), hand=(.30, .24, -.25))
    bounce = FLAT.plus(at=(0, 0, .05), chest=(-8, 0, 0), foot_l=(0, .1, .28), foot_r=(0, .04, .18))
    return keyed((0, fall(0)), (.11, buckled), (.24, FLAT), (.35, bounce), (.52, FLAT), (.8, FLAT), footfalls=[.24])


CLIPS = {
    "Fall": cycle(.8, fall),
    "Land": land(),
    "Crash": crash(),
    "GetUp": rise(1.5, FLAT, CRAWLING.towards(ALL_FOURS, .3), ALL_FOURS),
}
