"""The clips of the dragon boat. He rides on his short legs as if on waves; his head is the last to go where he goes."""
import numpy as np

from assets.bosses._boss import paced, write_clips
from assets.bosses.dumpling import SCALE, Limbs
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.pose import UPRIGHT

WALK, RUN, CHARGE = 3, 8, 13
STRIKES, ROARS, STAMPS, TAKES, THROWS = .95, 1.0, 1.0, .62, 1.28
ANKLE, SHUT = .106, -16
BODY = Limbs()

STAND = UPRIGHT.but(
    at=(0, 0, .635), hips=(0, 0, 0), spine=(2, 0, 0), chest=(4, 0, 0), neck=(16, 0, 0), head=(-10, 0, 0), jaw=SHUT,
    foot_l=(.23, .04, ANKLE), foot_r=(.23, -.04, ANKLE), sole=(0, 18), knee=18,
    hand=(.42, .16, -.50), elbow=(1, -.5, .2), wrist=(14, -30))


def idle(t):
    """A boat at its mooring."""
    return STAND.plus(at=(.025 * wave(t), 0, .010 * wave(2 * t)), hips=(1.5 * wave(2 * t), 3 * wave(t), 0),
                      spine=(0, -1.5 * wave(t), 0), chest=(2 * wave(2 * t, .1), 0, 3 * wave(t, .1)),
                      neck=(6 * wave(2 * t, -.15), 0, 8 * wave(t, .1)),
                      head=(-7 * wave(2 * t, -.05), 7 * wave(t, .2), 8 * wave(t)),
                      jaw=6 + 6 * wave(2 * t) + 12 * pulse(t, .6, .05),
                      hand_l=(.02 * wave(t), .03 * wave(2 * t), .02 * wave(2 * t)),
                      hand_r=(.02 * wave(t, .5), .03 * wave(2 * t, .3), .02 * wave(2 * t)))


def rolling(lean, roll, arms):
    """lean: degrees ahead; roll: from side to side; arms: how far the fists swing."""
    def posed(t):
        over, fall = wave(t, -.03), pulse(t, .06, .07) + pulse(t, .56, .07)
        return STAND.plus(at=(.006 * roll * over, .02, -.030 - .018 * fall), hips=(lean, -roll * over, -8 * wave(t, .25)),
                          spine=(2 * fall, .5 * roll * over, 3 * wave(t, .25)),
                          chest=(3 * fall, .4 * roll * over, 7 * wave(t, .22)), neck=(-.5 * lean + 6 * wave(2 * t, .30), 0, 0),
                          head=(-.6 * lean - 5 * wave(2 * t, .38), -.5 * roll * over, -5 * wave(t, .2)),
                          jaw=4 + .6 * lean + 8 * pulse((2 * t) % 1, .2, .15),
                          hand_l=(.02, -arms * wave(t, .16) + .006 * lean, .02 * fall + .004 * lean),
                          hand_r=(.02, arms * wave(t, .16) + .006 * lean, .02 * fall + .004 * lean))

    return posed


def landed(ahead):
    return dict(foot_l=(.23, ahead + .06, ANKLE), foot_r=(.23, ahead - .08, ANKLE))


def fist():
    """Leans far back with the right fist behind him, and throws himself after it, boat and all."""
    wound = STAND.but(at=(-.06, -.07, .57), hips=(-4, 0, -20), spine=(-5, 0, -10), chest=(-8, 0, -20), neck=(12, 0, 20),
                      head=(-8, 0, 26), jaw=8, hand_r=(.46, -.46, .24), elbow_r=(1, -.4, .3), hand_l=(.20, .58, .04),
                      elbow_l=(1, -.1, -.3), wrist_r=(20, 0))
    leaping = wound.but(at=(-.02, .40, .88), hips=(6, 0, -14), foot_l=(.23, .54, .36), foot_r=(.23, .22, .30), limp=.6,
                        hand_r=(.40, -.10, .58), jaw=24)
    struck = STAND.but(at=(.02, .86, .52), hips=(20, 0, 14), spine=(10, 0, 10), chest=(12, 0, 18), neck=(-4, 0, -14),
                       head=(-30, 0, -20), jaw=26, hand_r=(.02, .70, -.16), elbow_r=(1, -.1, .1), wrist_r=(0, 30),
                       hand_l=(.52, -.34, -.14), **landed(.86))
    buried = struck.plus(at=(0, .01, -.04), spine=(5, 0, 4)).but(hand_r=(-.04, .56, -.40), jaw=2)
    rising = STAND.plus(at=(0, .80, -.02), hips=(4, 0, 0)).but(**landed(.80))
    steps = [(1.62, STAND.plus(at=(-.05, .58, -.01), hips=(0, 7, 0)).but(foot_l=(.23, .56, .22), foot_r=(.23, .70, ANKLE))),
             (1.78, STAND.plus(at=(.05, .36, -.01), hips=(0, -7, 0)).but(foot_l=(.23, .30, ANKLE), foot_r=(.23, .38, .22))),
             (1.94, STAND.plus(at=(-.03, .16, -.01), hips=(0, 5, 0)).but(foot_l=(.23, .18, .17), foot_r=(.23, .06, ANKLE)))]
    return keyed((0, STAND), (.40, wound), (.66, wound.plus(at=(0, -.02, -.02), hand_r=(0, -.02, .03), chest=(-2, 0, -3))),
                 (.82, leaping), (STRIKES, struck), (1.06, buried), (1.24, buried.plus(at=(0, 0, .01))), (1.46, rising), *steps,
                 (2.15, STAND), blows=[STRIKES], footfalls=[STRIKES, 1.78, 2.05], events=[("AnimatorEventAttackEnd", STRIKES)])


SUNK = STAND.but(at=(0, -.04, .53), hips=(8, 0, 0), spine=(8, 0, 0), chest=(10, 0, 0), neck=(20, 0, 0), head=(4, 0, 0), knee=26,
                 hand=(.34, .38, -.40), elbow=(1, .1, .3))
ROARING = STAND.but(at=(0, .04, .63), hips=(-4, 0, 0), spine=(-7, 0, 0), chest=(-9, 0, 0), neck=(12, 0, 0), head=(-5, 0, 0),
                    jaw=30, hand=(.62, .10, .12), elbow=(.3, -.5, -1), wrist=(-20, 40))


def roars(t):
    """The prow swings from side to side, over all who stand before it."""
    shake = wave(9 * t)
    return ROARING.plus(at=(.006 * shake, 0, .010 * wave(2 * t)), hips=(0, 2 * wave(t), 0),
                        chest=(2 * wave(2 * t), 1.5 * shake, 6 * wave(t)),
                        neck=(4 * wave(2 * t), 0, 16 * wave(t, .05)), head=(3 * wave(3 * t), 4 * shake, 14 * wave(t)),
                        jaw=3 * shake, hand=(0, .03 * wave(2 * t), .04 * wave(t, .3)))


def begin_roar():
    return keyed((0, STAND), (.42, SUNK), (.72, SUNK.plus(at=(0, -.02, -.01), chest=(3, 0, 0))),
                 (ROARS, ROARING.plus(chest=(-5, 0, 0), neck=(-5, 0, 0))), (1.15, roars(0)), footfalls=[ROARS],
                 events=[("AnimatorEventSnarlStart", ROARS)])


STAMPING = STAND.but(at=(0, .02, .60), hips=(2, 0, 0), chest=(2, 0, 0), neck=(8, 0, 0), head=(-14, 0, 0), jaw=14,
                     hand=(.56, .14, -.10), elbow=(.6, -.6, -.5), wrist=(-10, 40))


def stamps(t):
    """Left, right: a foot comes down at 0 and at one half."""
    def foot(phase):
        rise = phase % 1
        return .30 * np.sin(np.pi * ((rise - .5) / .5) ** 1.6) if rise > .5 else 0

    left, right = foot(t), foot(t + .5)
    jolt = pulse(t, .03, .045) + pulse(t, .53, .045)
    return STAMPING.plus(at=(.26 * (right - left), 0, .10 * (left + right) - .045 * jolt),
                         hips=(-5 * jolt, 44 * (right - left), 0),
                         spine=(5 * jolt, -20 * (right - left), 0), chest=(5 * jolt, -12 * (right - left), 0),
                         neck=(10 * jolt, 0, 0), head=(8 * jolt, 0, 0), jaw=-14 * jolt,
                         hand=(0, 0, .45 * (left + right) - .07 * jolt), foot_l=(.02, .10 * left, left),
                         foot_r=(.02, .10 * right, right))


def begin_stamp():
    raised = STAMPING.but(at=(-.12, -.03, .655), hips=(-8, -17, 0), spine=(0, 8, 0), chest=(-4, 5, 0), head=(-8, 0, 0), jaw=22,
                          foot_l=(.27, .20, .46), sole_l=(-16, 14), hand=(.56, .06, .34))
    return keyed((0, STAND), (.26, STAND.plus(at=(.06, 0, -.05), hips=(0, 6, 0))), (.58, raised),
                 (.84, raised.plus(at=(0, 0, .01), foot_l=(0, 0, .03))), (STAMPS, stamps(0)), (1.08, stamps(.06)),
                 (1.2, stamps(0).plus(at=(0, 0, .02))), footfalls=[STAMPS], events=[("AnimatorEventStampStart", STAMPS)])


def throw():
    """Takes a boulder from his shoulder, lets its weight bend him back, and hurls it with the whole hull."""
    grasping = STAND.but(at=(-.03, -.02, .60), hips=(0, -3, -8), spine=(4, -4, -6), chest=(8, -6, -10), neck=(14, 0, 14),
                         head=(-4, 10, 16), hand_r=(.22, -.24, .40), elbow_r=(1, .2, .8), wrist_r=(10, 0),
                         hand_l=(.30, .44, -.20), elbow_l=(1, -.2, 0))
    lifted = STAND.but(at=(-.02, -.08, .62), hips=(-7, 0, -10), spine=(-6, 0, -8), chest=(-10, 0, -12), neck=(14, 0, 12),
                       head=(0, 0, 16), jaw=10, hand_r=(.24, -.10, .66), elbow_r=(1, .2, 0), wrist_r=(-62, 0),
                       hand_l=(.34, .56, .18), elbow_l=(1, -.1, -.3), foot_l=(.23, .16, ANKLE))
    thrown = STAND.but(at=(.02, .14, .58), hips=(14, 0, 14), spine=(8, 0, 10), chest=(10, 0, 16), neck=(0, 0, -14),
                       head=(-22, 0, -18), jaw=26, foot_l=(.23, .28, ANKLE), foot_r=(.23, -.02, .15), sole_r=(28, 18),
                       hand_r=(.10, .66, .26), elbow_r=(1, -.1, -.1), wrist_r=(-10, 10), hand_l=(.52, -.30, -.22))
    through = thrown.plus(at=(0, .02, -.03), chest=(4, 0, 4)).but(hand_r=(-.04, .58, -.34), wrist_r=(20, 20), jaw=0)
    return keyed((0, STAND), (.42, grasping), (TAKES, grasping.plus(at=(0, 0, -.02))), (.90, lifted),
                 (1.10, lifted.plus(at=(0, -.02, -.02), chest=(-3, 0, -2))), (THROWS, thrown), (1.44, through), (2.05, STAND),
                 blows=[THROWS], footfalls=[THROWS], events=[("AnimatorEventThrowNew", TAKES),
                                                             ("AnimatorEventThrowOut", THROWS)])


def founders():
    """A pyramid can't fall over. It comes down on its base, rocks until it is still, and the prow goes under last."""
    struck = STAND.but(at=(0, -.08, .62), hips=(-9, 4, 6), spine=(-6, 0, 0), chest=(-8, 0, 6), neck=(-6, 0, 0),
                       head=(-16, 12, 10), jaw=26, hand=(.60, .10, .16), elbow=(.3, -.5, -1))
    reeling = struck.but(at=(.07, -.02, .60), hips=(8, 11, -6), head=(6, -14, -10), hand=(.56, .28, -.20))
    other = struck.but(at=(-.08, -.04, .59), hips=(-3, -13, 6), head=(0, 16, 10), hand=(.58, .10, -.24))
    sitting = STAND.but(at=(0, -.03, .345), hips=(-3, 0, 0), spine=(4, 0, 0), chest=(6, 0, 0), neck=(22, 0, 0), head=(12, 0, 0),
                        limp=.5, jaw=-6, foot_l=(.42, .36, .13), foot_r=(.44, .30, .13), sole=(-30, 30), knee=40,
                        hand=(.52, .16, -.46), elbow=(1, -.4, .2), wrist=(20, 30))

    def rocking(lean, ahead, **more):
        return sitting.plus(at=(-.004 * lean, 0, .0035 * abs(lean)), hips=(ahead, lean, 0), neck=(-.6 * ahead, 0, 0),
                            head=(0, -.8 * lean, 0), **more)

    last = sitting.but(at=(0, -.05, .350), hips=(-7, 0, 0), chest=(-5, 0, 0), neck=(-18, 0, 0), head=(-26, 0, 8), jaw=32,
                       hand=(.50, .26, -.40))
    under = sitting.but(spine=(8, 0, 0), chest=(12, 0, 0), neck=(34, 0, 0), head=(22, 8, -10), jaw=10, hand_l=(.50, .20, -.50),
                        hand_r=(.56, .06, -.50))
    return keyed((0, STAND), (.14, struck), (.52, reeling), (.90, other),
                 *dropping((1.08, other.towards(sitting, .15)), (1.40, sitting)),
                 (1.52, rocking(0, 2, jaw=12)), (1.72, rocking(8, 0)), (1.98, rocking(-6, 0)), (2.20, rocking(3, -2)),
                 (2.56, last), (2.82, last.plus(head=(-2, 0, -4), jaw=2)), *dropping((2.92, last), (3.22, under)),
                 (3.30, under.plus(neck=(-4, 0, 0))), (3.42, under), (3.7, under), footfalls=[1.40, 3.22])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(4.2, idle),
    "Walk": paced(WALK, SCALE, gait, .95, *both(stance=.60, lift=.10, out=.23, heel=2, push=12, toes_out=18, swing_out=.03),
                  rolling(2, 9, .12)),
    "Run": paced(RUN, SCALE, gait, .60, *both(stance=.38, lift=.15, out=.21, heel=2, push=12, toes_out=14),
                 rolling(12, 7, .18)),
    "Charge": paced(CHARGE, SCALE, gait, .48, *both(stance=.28, lift=.18, out=.19, heel=2, push=12, toes_out=10),
                    rolling(22, 6, .22)),
    "Strike": fist(),
    "RoarStart": begin_roar(),
    "Roar": cycle(1.7, roars),
    "RoarEnd": keyed((0, roars(0)), (.28, SUNK.towards(STAND, .4)), (.8, STAND)),
    "StampStart": begin_stamp(),
    "Stamp": cycle(.96, stamps, footfalls=[0, .48]),
    "StampEnd": keyed((0, stamps(0)), (.25, STAND.plus(at=(0, 0, -.05), chest=(5, 0, 0))), (.7, STAND)),
    "Throw": throw(),
    "Die": founders(),
}

if __name__ == "__main__":
    write_clips("ms_dumpling", CLIPS, BODY.skeleton, SCALE)
