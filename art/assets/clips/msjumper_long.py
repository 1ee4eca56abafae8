"""The jumper: on all fours with knees and elbows above its back, until it folds up like a spring."""
import numpy as np

from assets.clips._poses import PRONE, SUPINE, moved
from assets.clips._write import write
from assets.zombies.msjumper_long import LOOK
from kit.figure.motion import UNITS_PER_METRE, Step, cycle, dropping, footwork, gait, keyed, pulse, wave
from kit.figure.person import BodyPart
from kit.figure.pose import UPRIGHT

WALK, CYCLE = 1.25, 1.05
TAKES_OFF, LANDS = .26, .20

LOW = UPRIGHT.but(
    at=(0, -.16, .60), hips=(50, 0, 0), spine=(2, 0, 0), chest=(-8, 0, 0), neck=(-22, 0, 0), head=(-34, 0, 0), jaw=10,
    foot=(.44, -.20, .10), sole=(0, 30), knee=48, grip=(.40, .62, .05, 1), elbow=(1, -.1, 1.2), wrist=(10, 60))


def lurk(t):
    """Presses itself up and down; the head tilts like a bird's."""
    tilt = pulse(t, .3, .05) - pulse(t, .8, .05)
    return LOW.plus(at=(.02 * wave(t), .02 * wave(t, .2), .025 * wave(2 * t)), hips=(2 * wave(2 * t), 3 * wave(t), 0),
                    chest=(0, 0, 5 * wave(t)), head=(3 * wave(2 * t), 26 * tilt, 8 * wave(t)), jaw=4 * wave(3 * t))


def reaching(t, lands):
    """A hand that stands while the body passes, and is thrown ahead with a high wrist."""
    ahead, _, swing = footwork(t - lands, .62, WALK / UNITS_PER_METRE * CYCLE)
    return .40 + .05 * np.sin(np.pi * swing), .62 + ahead, .05 + .26 * np.sin(np.pi * swing ** .8), 1


def stalk(t):
    return LOW.plus(at=(.03 * wave(t, .05), .02 * wave(2 * t), .02 * wave(2 * t, .1)), hips=(0, 6 * wave(t), 9 * wave(t, .2)),
                    chest=(0, -7 * wave(t), -12 * wave(t, .2)), head=(2 * wave(2 * t), 5 * wave(t), 6 * wave(t, .2)),
                    jaw=3 * wave(2 * t)).but(grip_l=reaching(t, .56), grip_r=reaching(t, .06))


COILED = LOW.but(at=(0, -.30, .40), hips=(38, 0, 0), spine=(10, 0, 0), chest=(4, 0, 0), neck=(-18, 0, 0), head=(-34, 0, 0),
                 jaw=4, foot=(.34, -.30, .10), sole=(12, 26), knee=40, grip=(.30, .40, .05, 1), elbow=(1, -.2, 1.4))


def coiled(t):
    """Rocks on its haunches, closer to the ground with every breath."""
    return COILED.plus(at=(.012 * wave(3 * t), .05 * wave(t), -.02 + .02 * wave(t, .25)),
                       hips=(4 * wave(t), 0, 3 * wave(2 * t)),
                       head=(-3 * wave(t), 3 * wave(5 * t), 0), jaw=5 + 5 * wave(4 * t))


FLYING = UPRIGHT.but(
    at=(0, 0, 1.0), hips=(62, 0, 0), spine=(-6, 0, 0), chest=(-12, 0, 0), neck=(-26, 0, 0), head=(-32, 0, 0), jaw=21, limp=.8,
    foot_l=(.30, -.95, .95), foot_r=(.36, -.72, .70), knee=26, hand=(.36, .66, .18), elbow=(1, -.3, .6), wrist=(-30, 65))


def flight(t):
    """The claws open and close."""
    return FLYING.plus(hips=(0, 4 * wave(t), 0), foot_l=(0, .05 * wave(t), 0), foot_r=(0, -.05 * wave(t), 0),
                       hand_l=(0, 0, .05 * wave(t)), hand_r=(0, 0, -.05 * wave(t)), wrist=(10 * wave(2 * t), 0),
                       jaw=4 * wave(2 * t))


def take_off():
    """The game moves it from the event on, so the feet leave the ground there."""
    deepest = COILED.plus(at=(0, -.05, -.09), hips=(-6, 0, 0), head=(6, 0, 0))
    stretched = FLYING.but(at=(0, .20, 1.12), hips=(34, 0, 0), foot=(.20, -.34, .12), sole=(60, 10), hand=(.24, .50, .55))
    return keyed((0, COILED), (.14, deepest), (TAKES_OFF, COILED.towards(stretched, .55).but(grip=(.3, .6, .3, .2))),
                 (.34, stretched), (.5, FLYING), events=[("AnimatorJumpStart", TAKES_OFF)])


def landing():
    touching = LOW.but(at=(0, -.10, .72), hips=(30, 0, 0), foot=(.36, .10, .12), grip=(.38, .60, .20, .8), jaw=20)
    squashed = LOW.plus(at=(0, -.02, -.24), hips=(6, 0, 0), chest=(8, 0, 0), head=(12, 0, 0))
    return keyed((0, FLYING), (LANDS, touching), (LANDS + .09, squashed), (.46, squashed.plus(at=(0, 0, .06))), (.8, LOW),
                 footfalls=[LANDS])


def strike():
    """Rears up on its haunches, the left claw snatches, the right one comes down with all its length."""
    snatches, hits = .50, 1.08
    reared = LOW.but(at=(0, -.22, .78), hips=(6, 0, 0), spine=(0, 0, 0), chest=(0, 0, 0), neck=(4, 0, 0), head=(-18, 0, 0),
                     jaw=18, foot=(.34, -.06, .10), grip=(.3, .5, .5, 0), hand=(.34, .40, .34), elbow=(1, -.2, -.2),
                     wrist=(-30, 60))
    left = reared.but(at=(0, .04, .74), hips=(22, 0, -10), chest=(6, 0, -16), head=(-30, 0, 14),
                      hand_l=(-.04, .92, .04), wrist_l=(30, 60), hand_r=(.40, .06, .44))
    wound = reared.plus(at=(0, -.06, .08), hips=(-4, 0, -6), chest=(-6, 0, -16)).but(
        hand_r=(.26, -.06, .80), hand_l=(.30, .40, -.10), jaw=23, head=(-20, 0, 16))
    right = reared.but(at=(0, .16, .66), hips=(34, 0, 8), chest=(8, 0, 16), neck=(-14, 0, 0), head=(-34, 0, -14), jaw=23,
                       hand_r=(-.02, .96, .10), wrist_r=(10, 60), hand_l=(.36, .16, -.30))
    spent = right.plus(at=(0, .02, -.08), hips=(8, 0, 0)).but(hand_r=(-.20, .78, -.36), wrist_r=(40, 60), jaw=8)
    return keyed((0, LOW), (.22, reared), (.38, reared.plus(at=(0, -.03, .02))), (snatches, left),
                 (.62, left.plus(hand_l=(-.10, -.16, -.16))),
                 (.84, wound), (.98, wound.plus(at=(0, -.02, .02))), (hits, right), (1.24, spent), (1.6, LOW),
                 blows=[snatches, hits], events=[("AnimatorRightAttackSmall", snatches), ("AnimatorRightAttack", hits)])


def flinch():
    struck = LOW.plus(at=(.04, -.14, -.06), hips=(-8, 10, -10), chest=(8, -8, 16), neck=(10, 0, 0), head=(10, 20, 18),
                      jaw=17).but(
        grip_r=(.44, .50, .30, 1))
    return keyed((0, LOW), (.07, struck), (.22, struck.towards(LOW, .4)), (.5, LOW))


# On its back, the limbs drawn in over the belly like a dead spider's.
CURLED = SUPINE.but(
    hips=(-84, 6, 10), spine=(10, 0, 0), chest=(8, 0, 0), neck=(-10, 0, 8), head=(-16, 0, 20), jaw=18,
    foot_l=(.16, .12, .50), foot_r=(.28, .02, .34), knee_l=26, knee_r=44,
    hand_l=(.02, .12, .44), hand_r=(.16, .26, .26), elbow=(1, .1, .1), wrist=(70, 40))


def topple():
    """Springs up, falls on its back and draws in its limbs; they twitch once."""
    jolted = LOW.but(at=(0, -.20, .86), hips=(10, 8, 0), chest=(-14, 0, 0), neck=(-10, 0, 0), head=(-26, 10, 0), jaw=23,
                     grip=(.3, .5, .5, 0), hand=(.54, .30, .34), wrist=(-30, 50), foot=(.36, -.10, .10))
    tipping = jolted.but(at=(0, -.62, .62), hips=(-44, 6, 6), foot=(.36, .06, .30), limp=.6, hand=(.50, .40, .30))
    spread = moved(CURLED, ahead=-.45).but(foot_l=(.40, .36, .30), foot_r=(.50, .20, .16), hand=(.62, .20, .16),
                                           wrist=(-10, 40))
    curled = moved(CURLED, ahead=-.45)
    return keyed((0, LOW), (.07, LOW.plus(at=(0, -.08, .06), hips=(-8, 0, 0), jaw=16)), (.24, jolted),
                 *dropping((.40, tipping), (.72, spread)), (.84, spread.plus(at=(0, 0, .03))), (1.25, curled), (1.38,
                                                                      curled.plus(foot_l=(.10, .10, -.10),
                                                                                  hand_r=(.12, 0, -.08))),
                 (1.6, curled), (1.8, curled), footfalls=[.72])


def shot_down():
    """Struck in flight: every limb goes slack, and it comes down on its face. The game lets it fall."""
    struck = FLYING.plus(at=(0, -.10, .04), hips=(-14, 26, 0), spine=(14, 0, 0), chest=(16, 0, 10), head=(30, 20, 0)).but(
        hand_l=(.50, .20, -.20), hand_r=(.30, .40, -.40), wrist=(30, 30))
    sprawled = moved(PRONE, ahead=-.45).but(foot_l=(.42, -.75, .12), foot_r=(.30, -.95, .09), knee_l=50, knee_r=24,
                                            hand_l=(.60, .36, -.2), hand_r=(.40, .66, -.2), elbow=(1, 0, .4))
    return keyed((0, FLYING), (.10, struck), *dropping((.26, struck.towards(sprawled, .5)), (.46, sprawled)),
                 (.56, sprawled.plus(at=(0, 0, .05), hand=(0, 0, .08))), (.70, sprawled), (1.1, sprawled), footfalls=[.46])


CLIPS = {
    "Idle": cycle(3, lurk),
    "Walk": gait(WALK, CYCLE, Step(0, .64, .12, out=.44, ahead=-.20, heel=0, push=34, toes_out=30),
                 Step(.5, .64, .12, out=.44, ahead=-.20, heel=0, push=34, toes_out=30), stalk),
    "Crouch": cycle(1.25, coiled),
    "TakeOff": take_off(),
    "Flight": cycle(.6, flight),
    "Land": landing(),
    "Attack": strike(),
    "Hit": flinch(),
    "Die": topple(),
    "DieFlight": shot_down(),
}

write("msjumper_long", CLIPS, BodyPart(LOOK).skeleton)
