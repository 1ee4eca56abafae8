"""The iron man: every movement begins late and cannot be stopped."""
from dataclasses import replace

from assets.clips._deaths import death
from assets.clips._poses import KNEEL, PRONE, STAND, moved
from assets.clips._write import write
from assets.zombies.msironman_plate import LOOK
from kit.figure.motion import Step, cycle, gait, keyed, pulse, wave
from kit.figure.person import BodyPart

WALK, STRIDE = 1, 2.1
SLAMS, GROUND = 1.05, 1.85

HEAVY = STAND.but(
    at=(0, 0, 1.02), hips=(2, 0, 0), spine=(3, 0, 0), chest=(8, 0, 0), neck=(6, 0, 0), head=(-8, 0, 0), jaw=0,
    foot_l=(.20, .06, .10), foot_r=(.20, -.06, .10), sole=(0, 14), knee=12,
    hand_l=(.17, .10, -.60), hand_r=(.17, .10, -.60), elbow=(.8, -.7, 0), wrist=(14, 35))


def breathe(t):
    return HEAVY.plus(at=(.012 * wave(t), 0, .008 * wave(2 * t)), chest=(3 * wave(2 * t), 0, 0), head=(0, 0, 9 * wave(t, .2)),
                      hand_l=(.02 * wave(2 * t, -.1), 0, .015 * wave(2 * t)),
                      hand_r=(.02 * wave(2 * t, -.1), 0, .015 * wave(2 * t)))


def tread(t):
    """The whole weight falls on each foot, and the shoulders follow a moment later."""
    left, right = pulse(t, .035, .05), pulse(t, .535, .05)
    fall, over = left + right, wave(t, -.06)
    return HEAVY.plus(at=(.055 * over, .02 * fall, -.02 - .045 * fall), hips=(2 * fall, -4 * over, -9 * wave(t, .25)),
                      spine=(4 * fall, 3 * over, 4 * wave(t, .25)), chest=(5 * (pulse(t, .10, .06) + pulse(t, .60, .06)),
                                                                           4 * over, 9 * wave(t, .2)),
                      head=(4 * fall, -4 * over, -5 * wave(t, .2)),
                      hand_l=(.02, -.10 * wave(t, .22), .02 - .03 * fall), hand_r=(.02, .10 * wave(t, .22), .02 - .03 * fall))


def limp(t):
    """The right leg is stiff: it is swung out and dropped, with a lurch to that side."""
    lurch = pulse(t, .58, .10)
    return tread(t).plus(at=(-.05 * lurch, -.02, -.05 * lurch - .02), hips=(4, 8 * lurch, 0), spine=(7, 5 * lurch, 0),
                         chest=(9 + 5 * lurch, 0, -6), head=(-8, -8 * lurch, 0)).but(
        hand_r=(-.02, .26, -.34), elbow_r=(1, -.4, 0), wrist_r=(36, 40))


def hammer():
    """Both fists go up over the helmet, hang there, and fall."""
    gathered = HEAVY.plus(at=(0, -.05, -.10), hips=(8, 0, 0), spine=(8, 0, 0), chest=(8, 0, 0)).but(hand=(.06, .34, -.46))
    raised = HEAVY.but(at=(0, -.10, 1.03), hips=(-7, 0, 0), spine=(-8, 0, 0), chest=(-12, 0, 0), neck=(4, 0, 0), head=(2, 0, 0),
                       hand=(.02, .06, .66), elbow=(1, .5, -.2), wrist=(-25, 60))
    falling = raised.but(at=(0, .14, 1.0), chest=(4, 0, 0), hand=(.02, .52, .46), foot_l=(.20, .38, .24))
    slammed = HEAVY.but(at=(0, .40, .88), hips=(20, 0, 0), spine=(14, 0, 0), chest=(14, 0, 0), neck=(-10, 0, 0),
                        head=(-26, 0, 0), foot_l=(.20, .62, .10), foot_r=(.20, -.10, .13), sole_r=(24, 14),
                        hand=(.0, .66, -.16), elbow=(1, -.1, -.4), wrist=(10, 60))
    spent = slammed.plus(at=(0, .01, -.06), spine=(5, 0, 0), chest=(5, 0, 0), hand=(0, -.08, -.30))
    back = spent.towards(HEAVY, .6).plus(foot_l=(0, 0, .08))
    return keyed((0, HEAVY), (.26, gathered), (.62, raised), (.86, raised.plus(at=(0, -.02, .01), chest=(-3, 0, 0))),
                 (.97, falling), (SLAMS, slammed), (1.16, spent), (1.45, spent.plus(at=(0, 0, .02))), (1.85, back),
                 (2.2, HEAVY), blows=[SLAMS], footfalls=[SLAMS], events=[("AnimatorAttack", SLAMS),
                                                                         ("AnimatorAttackEnd", 1.45)])


def stagger():
    """Knocked back a step and down on one knee; the fist on the ground pushes it up again."""
    reeling = HEAVY.but(at=(0, -.20, .98), hips=(-12, 5, 10), spine=(-8, 0, 6), chest=(-14, 0, 12), head=(-16, 10, 10),
                        foot_r=(.22, -.42, .16), hand_l=(.44, .30, .06), hand_r=(.40, .10, -.10))
    knee = HEAVY.but(at=(0, -.14, .60), hips=(14, 4, 0), spine=(14, 0, 0), chest=(16, 0, 0), neck=(6, 0, 0), head=(14, 0, 0),
                     foot_l=(.22, .26, .10), foot_r=(.20, -.52, .14), sole_r=(62, 10), limp=0,
                     grip_r=(.30, .34, .10, 1), elbow_r=(1, -.4, 0), hand_l=(.06, .26, -.50), wrist_r=(30, 50))
    pushing = knee.plus(at=(0, .02, .10), hips=(6, 0, 0), head=(-30, 0, 0))
    end = limp(0)
    return keyed((0, HEAVY), (.12, reeling.towards(HEAVY, .3)), (.34, reeling), (.78, knee),
                 (.90, knee.plus(at=(0, 0, -.02), chest=(4, 0, 0))),
                 (1.6, pushing), (2.1, pushing.towards(end, .6).but(grip_r=(.30, .34, .10, 0))), (2.6, end),
                 footfalls=[.40, .78])


def felled():
    """Stands, as if nothing had happened; then the knees go, and it falls like a tree."""
    struck = HEAVY.plus(at=(0, -.06, 0), chest=(-10, 0, 6), head=(-14, 0, 0), hand=(.12, .10, .20))
    swaying = HEAVY.plus(at=(.04, .03, -.01), hips=(4, 4, 0), chest=(4, 4, 0), head=(16, 8, 0))
    kneeling = KNEEL.plus(at=(0, -.02, .07), hips=(2, 0, 0)).but(foot=(.20, -.10, .12), head=(20, 0, 0), hand=(.18, .04, -.62))
    tipping = kneeling.plus(at=(0, .10, 0), hips=(24, 0, 0), chest=(-6, 0, 0))
    lying = moved(PRONE, ahead=.25).but(at=(0, .80, .17))
    fall = death([(.10, struck), (.42, swaying), (.66, swaying.plus(at=(-.06, 0, 0), hips=(0, -7, 0))), (1.12, kneeling),
                  (1.42, tipping)], GROUND, lying, rest=.6)
    return replace(fall, events=[("AnimatorDieGround", GROUND)])


def shaking_the_ground(clip):
    return replace(clip, events=[("AnimatorStep", time) for time in clip.footfalls])


FOOT = dict(stance=.68, out=.20, heel=7, push=20, toes_out=14)
CLIPS = {
    "Idle": cycle(4, breathe),
    "Walk": shaking_the_ground(gait(WALK, STRIDE, Step(0, lift=.12, **FOOT), Step(.5, lift=.12, **FOOT), tread)),
    "Limp": shaking_the_ground(gait(
        WALK, STRIDE, Step(0, lift=.08, **FOOT),
        Step(.55, .60, .05, out=.24, ahead=-.06, heel=0, push=12, toes_out=34, swing_out=.12), limp)),
    "Attack": hammer(),
    "Stagger": stagger(),
    "Die": felled(),
}

write("msironman_plate", CLIPS, BodyPart(LOOK).skeleton)
