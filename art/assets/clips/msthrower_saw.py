"""The grenade thrower: the saw pulls his left side down, and he works with it as with an axe."""
from dataclasses import replace

from assets.clips._deaths import death
from assets.clips._poses import KNEEL, PRONE, STAND, moved
from assets.clips._write import write
from assets.zombies.msthrower_saw import LOOK
from kit.figure.motion import Step, cycle, gait, keyed, pulse, wave
from kit.figure.person import BodyPart

WALK, STRIDE = 2.5, 1.3     # he is moved by 2.5 times his speed of 1
THROWS, SAWS, PUNCHES = .95, .80, .62

BURDENED = STAND.but(
    at=(0, -.02, .965), hips=(4, 4, 8), spine=(5, 3, 3), chest=(6, 4, 4), neck=(2, 0, 0), head=(-18, -6, -12), jaw=8,
    foot_l=(.20, .08, .09), foot_r=(.19, -.10, .09), sole=(0, 16), knee=12,
    hand_l=(.30, .20, -.50), elbow_l=(1, -.7, .1), wrist_l=(-14, 20), hand_r=(.18, .14, -.56), elbow_r=(.9, -.6, .1),
    wrist_r=(20, 40))


def idle(t):
    """The engine shakes the arm."""
    rattle = wave(20 * t)
    return BURDENED.plus(at=(.02 * wave(t), 0, .008 * wave(2 * t)), chest=(3 * wave(2 * t), 2 * wave(t), 0),
                         head=(3 * wave(2 * t), 5 * wave(t), 0),
                         jaw=4 * wave(2 * t), hand_l=(.004 * rattle, .004 * rattle, .006 * rattle),
                         hand_r=(0, .02 * wave(t), 0))


def stomp(t):
    fall = pulse(t, .04, .06) + pulse(t, .54, .06)
    return BURDENED.plus(at=(.04 * wave(t, -.04), .01 * fall, -.015 - .030 * fall),
                         hips=(3 + 2 * fall, -4 * wave(t), -9 * wave(t, .25)),
                         spine=(3 * fall, 3 * wave(t, -.06), 3 * wave(t, .25)),
                         chest=(4 * fall, 4 * wave(t, -.1), 8 * wave(t, .22)),
                         head=(-2, -4 * wave(t, -.1), -5 * wave(t, .2)), jaw=4 * wave(2 * t),
                         hand_l=(0, -.05 * wave(t, .2), .03 * wave(2 * t)), hand_r=(.02, .16 * wave(t, .2), .02 * wave(2 * t)))


def throw():
    """Takes the ring between his teeth, tears, leans far back and throws over the shoulder."""
    at_mouth = BURDENED.but(at=(0, -.03, .95), hips=(2, 0, -4), spine=(6, 0, 0), chest=(8, 0, -4), neck=(8, 0, 0),
                            head=(0, 8, -8), jaw=18, hand_r=(-.08, .30, .12), elbow_r=(1, -.1, -.6), wrist_r=(40, 40))
    torn = at_mouth.but(head=(-10, -20, 26), jaw=0, hand_r=(.14, .42, .06))
    wound = BURDENED.but(at=(0, -.12, .95), hips=(-6, 0, -24), spine=(-6, 0, -12), chest=(-8, 5, -16), neck=(0, 0, 14),
                         head=(-10, 0, 30), foot_l=(.20, .26, .14), hand_r=(.28, -.34, .30), elbow_r=(1, -.3, -.2),
                         wrist_r=(-30, 60), hand_l=(.20, .50, -.10))
    out = BURDENED.but(at=(0, .22, .92), hips=(14, 0, 12), spine=(8, 0, 10), chest=(8, -4, 14), neck=(-4, 0, -8),
                       head=(-20, 0, -16), jaw=28,
                       foot_l=(.20, .50, .09), foot_r=(.18, -.14, .14), sole_r=(40, 14),
                       hand_r=(.06, .54, .34), elbow_r=(1, -.1, -.3), wrist_r=(20, 50), hand_l=(.34, -.04, -.44))
    followed = out.plus(at=(0, .02, -.03), spine=(6, 0, 6)).but(hand_r=(-.24, .40, -.30), wrist_r=(40, 40))
    return keyed((0, BURDENED), (.24, at_mouth), (.36, at_mouth.plus(head=(4, 0, 0), jaw=-14)), (.46, torn), (.74, wound),
                 (.84, wound.plus(at=(0, .03, 0))), (THROWS, out), (1.1, followed), (1.5, BURDENED), blows=[THROWS],
                 footfalls=[.90], events=[("AnimationThrowOut", THROWS)])


def saw():
    """Heaves the saw up on his left and lets it fall across the victim."""
    heaved = BURDENED.but(at=(0, -.10, .98), hips=(-6, 0, 16), spine=(-6, 0, 10), chest=(-8, -6, 16), neck=(4, 0, -10),
                          head=(-6, 8, -28), jaw=20, hand_l=(.34, .06, .44), elbow_l=(1, -.2, -.4), wrist_l=(-10, 40),
                          hand_r=(.06, .36, .0))
    swinging = heaved.but(at=(0, .12, .96), hips=(6, 0, 4), chest=(0, 0, 4), hand_l=(.30, .48, .30), foot_l=(.20, .30, .20))
    landed = BURDENED.but(at=(0, .34, .90), hips=(14, 0, -8), spine=(8, 0, -8), chest=(7, 0, -12), neck=(-4, 0, 8),
                          head=(-26, 0, 20), jaw=28,
                          foot_l=(.20, .56, .09), foot_r=(.20, -.06, .15), sole_r=(44, 16),
                          hand_l=(.0, .56, .0), elbow_l=(1, -.3, -.2), wrist_l=(-10, 60), hand_r=(.30, .02, -.40))
    through = landed.plus(at=(0, .02, -.03), spine=(4, 0, -8), chest=(4, 0, -12)).but(hand_l=(-.14, .46, -.20), jaw=16)
    return keyed((0, BURDENED), (.20, BURDENED.towards(heaved, .5)), (.42, heaved),
                 (.62, heaved.plus(at=(0, -.02, .01), chest=(-3, 0, 0))),
                 (.71, swinging), (SAWS, landed), (.98, through), (1.25,
                                                                   through.towards(BURDENED, .6).plus(foot_l=(0, 0, .07))),
                 (1.5, BURDENED), blows=[SAWS], footfalls=[SAWS], events=[("AnimationSawAttack", SAWS)])


def punch():
    """A backhanded blow with the free fist."""
    drawn = BURDENED.but(at=(0, -.08, .95), hips=(0, 0, 8), spine=(0, 0, 14), chest=(0, 4, 24), neck=(2, 0, -12),
                         head=(-8, 0, -34), jaw=14,
                         hand_r=(-.26, .30, .14), elbow_r=(1, .3, -.2), wrist_r=(40, 40))
    struck = BURDENED.but(at=(0, .30, .92), hips=(10, 0, -6), spine=(6, 0, -10), chest=(4, 0, -16), neck=(-4, 0, 10),
                          head=(-22, 0, 24), jaw=28,
                          foot_l=(.20, .50, .09), foot_r=(.19, -.04, .14), sole_r=(40, 14),
                          hand_r=(.16, .60, .16), elbow_r=(1, -.1, -.3), wrist_r=(-10, 60), hand_l=(.34, .12, -.42))
    spent = struck.plus(spine=(0, 0, -8), chest=(0, 0, -14)).but(hand_r=(.58, .26, -.06), jaw=12)
    return keyed((0, BURDENED), (.14, BURDENED.towards(drawn, .5)), (.32, drawn), (.48, drawn.plus(at=(0, -.02, 0))),
                 (PUNCHES, struck), (.76, spent), (1.0, spent.towards(BURDENED, .6).plus(foot_l=(0, 0, .07))), (1.2, BURDENED),
                 blows=[PUNCHES], footfalls=[PUNCHES], events=[("AnimationRightAttack", PUNCHES)])


def felled():
    """Turns half round after his saw, drops on one knee, and it drags him down."""
    struck = BURDENED.plus(at=(0, -.08, 0), chest=(-10, 0, 10), head=(-10, 0, 0), jaw=24, hand_r=(.14, .14, .26))
    dragged = BURDENED.but(at=(.10, .10, .86), hips=(12, 14, 16), spine=(8, 10, 6), chest=(10, 10, 10), head=(10, 10, 0),
                           jaw=16, hand_l=(.36, .30, -.46), hand_r=(.44, .10, .10))
    kneeling = KNEEL.but(at=(.12, .26, .50), hips=(18, 16, 14), foot=(.18, -.06, .10), head=(20, 10, 0),
                         hand_l=(.40, .34, -.40), hand_r=(.30, .10, -.44))
    return death([(.10, struck), (.44, dragged), (.80, kneeling), (1.02, kneeling.plus(hips=(12, 6, 0)))], 1.38,
                 moved(PRONE, ahead=.28).but(at=(.10, .84, .14), hand_l=(.50, .30, -.2)), rest=.55)


def both(**step):
    return Step(0, **step), Step(.5, **step)


walk = gait(WALK, STRIDE, *both(stance=.62, lift=.10, out=.19, heel=9, push=28, toes_out=16, swing_out=.02), stomp)
CLIPS = {
    "Idle": cycle(3, idle),
    "Walk": replace(walk, events=[("AnimationStepFloor", time) for time in walk.footfalls]),
    "Throw": throw(),
    "AttackSaw": saw(),
    "AttackRight": punch(),
    "Die": felled(),
}

write("msthrower_saw", CLIPS, BodyPart(LOOK).skeleton)
