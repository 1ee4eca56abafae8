"""The Convict's clips: an ape on his knuckles, who carries the wall from which he breaks what he throws."""
import numpy as np

from assets.bosses._boss import paced, write_clips
from assets.bosses.convict import LOOK, SCALE
from kit.figure.motion import UNITS_PER_METRE, Step, cycle, dropping, footwork, gait, keyed, pulse, wave
from kit.figure.person import BodyPart
from kit.figure.pose import UPRIGHT

WALK, RUN = 5, 15
WALK_CYCLE, RUN_CYCLE = .95, .66
TAKES_HOLD, THROWS, THROWN = .58, 1.25, 1.95
LEAVES, LANDS = .30, .45     # he leaves the ground so long after the take-off began, and reaches it so long after the landing

STAND = UPRIGHT.but(
    at=(0, -.16, .50), hips=(40, 0, 0), spine=(4, 0, 0), chest=(-4, 0, 0), neck=(-16, 0, 0), head=(-26, 0, 0), jaw=8,
    foot=(.20, -.12, .10), sole=(0, 24), knee=32, grip=(.40, .42, .13, 1), elbow=(1, -.5, .3), wrist=(10, 40))
REARED = STAND.but(at=(0, -.10, .56), hips=(2, 0, 0), spine=(0, 0, 0), chest=(-2, 0, 0), neck=(-2, 0, 0), head=(-6, 0, 0),
                   foot_l=(.22, .06, .10), foot_r=(.22, -.10, .10), grip=(.4, .4, .3, 0), hand=(.34, .24, -.56),
                   elbow=(1, -.4, .2))


def idle(t):
    """Sways on his fists, and now and then shakes the cage."""
    rattle = pulse(t, .55, .06) * wave(14 * t)
    return STAND.plus(at=(.035 * wave(t), 0, .012 * wave(2 * t)), hips=(0, 3 * wave(t), 3 * wave(t, .2)),
                      chest=(2 * wave(2 * t), -4 * wave(t), -4 * wave(t, .2)), head=(6 * pulse(t, .55, .08), 4 * wave(t),
                                                                                     12 * wave(t, .3) + 22 * rattle),
                      jaw=5 * wave(2 * t) + 8 * pulse(t, .55, .08))


def fist(t, lands, speed, length, stance, high):
    """A hand that stands while the body passes over it."""
    ahead, _, swing = footwork(t - lands, stance, speed / SCALE / UNITS_PER_METRE * length)
    return .38 + .06 * np.sin(np.pi * swing), .40 + ahead, .10 + high * np.sin(np.pi * swing ** .8), 1


def knuckle_walk(t):
    return STAND.plus(at=(.04 * wave(t, -.03), 0, .018 * wave(2 * t, .1)), hips=(0, -5 * wave(t), -8 * wave(t, .22)),
                      spine=(0, 3 * wave(t), 4 * wave(t, .22)), chest=(2 * wave(2 * t), 4 * wave(t, -.1), 10 * wave(t, .2)),
                      head=(2 * wave(2 * t), -4 * wave(t, -.1), -8 * wave(t, .18)), jaw=4 * wave(t)).but(
        grip_l=fist(t, .52, WALK, WALK_CYCLE, .58, .16), grip_r=fist(t, .02, WALK, WALK_CYCLE, .58, .16))


def gallop(t):
    """Both fists, then both feet; the wall lifts him and comes down on him at each bound."""
    thrown = wave(t, .12)
    return STAND.but(at=(0, -.04, .50), hips=(46, 0, 0), chest=(-8, 0, 0), neck=(-22, 0, 0), head=(-32, 0, 0), jaw=18).plus(
        at=(0, 0, .06 * thrown), hips=(-15 * wave(t, .30), 0, 0), spine=(10 * wave(t, .30), 0, 0),
        chest=(9 * wave(t, .26), 0, 4 * wave(t)), head=(5 * wave(t, .1), 0, 0), jaw=8 * wave(t)).but(
        grip_l=fist(t, .48, RUN, RUN_CYCLE, .26, .34), grip_r=fist(t, .58, RUN, RUN_CYCLE, .26, .34))


def throw():
    """Reaches behind him, breaks a lump out of the wall, and pitches it with all the length of his arm."""
    reaching = REARED.but(at=(-.03, -.12, .56), hips=(0, 0, -10), spine=(2, 0, -8), chest=(6, 6, -14), neck=(10, 0, 10),
                          head=(6, 0, 10), jaw=4, hand_r=(.12, -.24, .40), elbow_r=(1, 0, .3), wrist_r=(10, 10),
                          hand_l=(.36, .40, -.40))
    torn = REARED.but(at=(-.05, -.18, .55), hips=(-10, 0, -20), spine=(-8, 4, -12), chest=(-8, 6, -20), neck=(2, 0, 16),
                      head=(-2, 0, 30), jaw=18, foot_l=(.22, .16, .10), hand_r=(.52, -.20, .50), elbow_r=(1, -.1, -.1),
                      wrist_r=(-30, 10), hand_l=(.30, .62, .06), elbow_l=(1, -.3, -.2))
    pitched = REARED.but(at=(.02, .22, .48), hips=(26, 0, 16), spine=(8, 0, 14), chest=(6, -6, 22), neck=(-10, 0, -12),
                         head=(-24, 0, -24), jaw=24, foot_l=(.22, .40, .10), foot_r=(.22, -.10, .16), sole_r=(40, 20),
                         hand_r=(.16, .70, .36), elbow_r=(1, -.1, -.3), wrist_r=(10, 10), hand_l=(.46, -.10, -.50))
    spent = STAND.but(at=(0, .14, .44), hips=(52, 0, 10), chest=(2, 0, 10), foot_l=(.22, .34, .10), foot_r=(.22, .02, .13),
                      grip_l=(.40, .44, .10, 1), grip_r=(.22, .92, .10, 1))
    home = STAND.plus(at=(0, .06, .02)).but(foot_l=(.20, .10, .16), foot_r=(.20, -.06, .10), grip_r=(.36, .62, .20, 1))
    return keyed((0, STAND), (.24, REARED), (.42, REARED.towards(reaching, .5).but(hand_r=(.62, .14, .08))),
                 (TAKES_HOLD, reaching), (.68, reaching.plus(chest=(3, 0, 4), at=(0, .01, -.01))), (.92, torn),
                 (1.08, torn.plus(at=(0, -.02, 0), chest=(-3, 0, -3))), (THROWS, pitched), (1.48, spent), (1.76, home),
                 (2.1, STAND), blows=[THROWS], footfalls=[THROWS],
                 events=[("AnimatorEventThrowStart", .05), ("AnimatorEventCreateThrowObject", TAKES_HOLD),
                         ("AnimatorEventThrowObjectRun", THROWS), ("AnimatorEventThrowEnd", THROWN)])


def roar():
    """Hoots himself up, stands as tall as he can, drums on his chest and bellows with his arms flung wide."""
    hoots = [(i * .22 + .10, STAND.plus(at=(0, 0, .02 + .012 * i), hips=(-4 * i, 0, 0), head=(-6, 0, 0), jaw=12))
             for i in range(4)]
    rests = [(i * .22 + .21, STAND.plus(at=(0, 0, .01 * i), hips=(-4 * i, 0, 0), jaw=-4)) for i in range(3)]
    tall = REARED.but(at=(0, -.08, .585), hips=(-10, 0, 0), spine=(-6, 0, 0), chest=(-10, 0, 0), neck=(-10, 0, 0),
                      head=(-16, 0, 0), jaw=24, hand=(-.14, .22, .02), elbow=(1, -.1, .1), wrist=(60, 30))
    away = dict(hand=(.16, .44, .04))
    drums = [(1.0 + i * .13, tall.but(**{f"hand_{'rl'[i % 2]}": away["hand"]}).plus(chest=(0, 0, (-1) ** i * 5)))
             for i in range(7)]
    wide = tall.but(hips=(-12, 0, 0), chest=(-18, 0, 0), neck=(-14, 0, 0), head=(-24, 0, 0), jaw=28, hand=(.70, .06, .24),
                    elbow=(.3, -.5, -1), wrist=(-20, 20))
    keys = sorted([*hoots, *rests], key=lambda key: key[0])
    return keyed((0, STAND), *keys, *drums, (2.02, wide), (2.18, wide.plus(chest=(0, 0, 10), head=(0, 14, 8))),
                 (2.34, wide.plus(chest=(0, 0, -8), head=(0, -14, -8))), (2.7, STAND), footfalls=[2.66],
                 events=[("AnimatorEventSnarl", 2.62)])


def flinch():
    struck = STAND.plus(at=(.03, -.10, -.02), hips=(-12, 6, -8), chest=(4, -8, 14), neck=(10, 0, 8), head=(8, 18, 14),
                        jaw=14).but(
        grip_r=(.42, .10, .50, .3), hand_r=(.40, .20, .10))
    return keyed((0, STAND), (.08, struck), (.26, struck.towards(STAND, .4)), (.6, STAND))


COILED = STAND.but(at=(0, -.22, .36), hips=(44, 0, 0), spine=(8, 0, 0), chest=(8, 0, 0), neck=(-18, 0, 0), head=(-34, 0, 0),
                   foot=(.22, -.14, .10), grip=(.40, .20, .12, 1), knee=44)
FLYING = UPRIGHT.but(at=(0, 0, .70), hips=(24, 0, 0), spine=(-4, 0, 0), chest=(-10, 0, 0), neck=(-14, 0, 0), head=(-20, 0, 0),
                     jaw=20, limp=.8, foot_l=(.26, -.26, .36), foot_r=(.26, -.10, .46), knee=36, hand=(.46, .10, .56),
                     elbow=(1, -.3, -.2), wrist=(-20, 20))


def flight(t):
    return FLYING.plus(hips=(0, 3 * wave(t), 0), foot_l=(0, .05 * wave(t), 0), foot_r=(0, -.05 * wave(t), 0),
                       hand_l=(0, .04 * wave(t), 0), hand_r=(0, -.04 * wave(t), 0), jaw=4 * wave(2 * t))


def take_off():
    pushing = FLYING.but(at=(0, .12, .62), hips=(30, 0, 0), foot=(.22, -.22, .12), sole=(55, 20), limp=.2, hand=(.40, .40, .30))
    return keyed((0, STAND), (.17, COILED), (LEAVES, pushing.towards(COILED, .35).but(grip=(.4, .4, .3, 0))), (.40, pushing),
                 (.62, FLYING), events=[("AnimatorEventJumpStart", .36)])


def landing():
    """Feet first, then both fists, and the wall on top."""
    reaching = FLYING.but(at=(0, -.06, .66), hips=(16, 0, 0), foot=(.26, .16, .16), limp=0, hand=(.44, .40, .36))
    squashed = STAND.but(at=(0, -.10, .29), hips=(56, 0, 0), spine=(8, 0, 0), chest=(8, 0, 0), head=(-20, 0, 0),
                         foot=(.26, .0, .10), knee=50, grip=(.44, .46, .10, 1))
    return keyed((0, FLYING), (.28, reaching), (LANDS, STAND.but(at=(0, -.08, .46), hips=(26, 0, 0), foot=(.26, .06, .10),
                                                                 grip=(.42, .44, .30, .7))),
                 (LANDS + .10, squashed), (.72, squashed.plus(at=(0, 0, .03))), (1.15, STAND), footfalls=[LANDS],
                 events=[("AnimatorEventJumpEnd", LANDS)])


def dragged_down():
    """Rises once more, tears at the cage, and the wall pulls him over backwards."""
    risen = REARED.but(at=(0, -.06, .57), hips=(-6, 0, 0), chest=(-10, 0, 0), neck=(-6, 0, 0), head=(-16, 8, 0), jaw=26,
                       hand=(-.14, .26, .22), elbow=(1, 0, -.4), wrist=(50, 20))
    tearing = risen.plus(chest=(6, 4, 6), head=(20, -16, 12), hand=(0, .02, -.02))
    tipping = risen.but(at=(0, -.26, .52), hips=(-26, 4, 0), spine=(-6, 0, 0), head=(4, 0, 0), foot_l=(.22, .10, .13),
                        foot_r=(.24, .02, .10), hand_l=(.50, .50, .16), hand_r=(.40, .56, .10), elbow=(1, -.3, -.2),
                        wrist=(-20, 20))
    lying = UPRIGHT.but(at=(0, -.60, .21), hips=(-64, 3, 4), spine=(-4, 0, 0), chest=(-14, 4, 0), neck=(-14, 0, 0),
                        head=(-20, 16, 20), jaw=20, foot_l=(.26, -.26, .10), foot_r=(.34, -.14, .10), knee_l=40, knee_r=56,
                        sole_l=(-20, 40), sole_r=(-20, 50), hand_l=(.62, .10, -.34), hand_r=(.66, -.12, -.34),
                        elbow=(.8, 0, .8), wrist=(-10, 20))
    crashed = lying.plus(hand=(-.10, .06, .62), foot=(0, .10, .26), head=(24, 0, 0), jaw=-8)
    return keyed((0, STAND), (.16, STAND.plus(at=(0, -.08, 0), hips=(-12, 0, 0), head=(-10, 10, 0), jaw=16)), (.50, risen),
                 (.68, tearing), (.84, risen), (1.0, tearing), *dropping((1.14, tipping), (1.58, crashed)),
                 (1.72, crashed.plus(at=(0, 0, .03), hand=(0, 0, -.1))), (2.05, lying), (2.3, lying.plus(head=(-3, 0, 0))),
                 (2.6, lying), footfalls=[1.56])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(3.6, idle),
    "Walk": paced(WALK, SCALE, gait, WALK_CYCLE, *both(stance=.56, lift=.09, out=.20, ahead=-.10, heel=4, push=26, toes_out=24,
                                                       swing_out=.05),
                  knuckle_walk),
    "Run": paced(RUN, SCALE, gait, RUN_CYCLE, Step(0, .26, .16, out=.18, ahead=-.06, heel=0, push=46, toes_out=20),
                 Step(.10, .26, .16, out=.18, ahead=-.06, heel=0, push=46, toes_out=20), gallop),
    "Throw": throw(),
    "Roar": roar(),
    "Hit": flinch(),
    "TakeOff": take_off(),
    "Flight": cycle(.7, flight),
    "Land": landing(),
    "Die": dragged_down(),
}

if __name__ == "__main__":
    write_clips("ms_convict", CLIPS, BodyPart(LOOK).skeleton, SCALE)
