"""The fitter carries his spanner on the shoulder and swings it with his whole back."""
from assets.clips._poses import STAND
from assets.clips._write import write
from assets.zombies.msspanner_overall import LOOK
from kit.figure.motion import Step, cycle, gait, keyed, wave
from kit.figure.person import BodyPart

WALK, JOG = 1.5, 4.5
HITS = .82

# The fist lies before the right shoulder, so that the spanner points up and back.
SHOULDERED = STAND.but(
    at=(0, -.01, .93), hips=(0, -2, -4), spine=(0, -3, 0), chest=(3, -3, 0), neck=(10, 0, 0), head=(-16, 10, 6), jaw=5,
    foot_l=(.15, .07, .085), foot_r=(.15, -.07, .085), sole=(0, 18), knee=10,
    hand_r=(.02, .22, -.06), elbow_r=(.5, -.1, -1), wrist_r=(0, -10), hand_l=(.12, .10, -.52), wrist_l=(14, 35))


def idle(t):
    return SHOULDERED.plus(at=(.03 * wave(t), 0, .005 * wave(2 * t)), hips=(0, 2 * wave(t), 0),
                           chest=(2 * wave(2 * t), -2 * wave(t), 3 * wave(t)),
                           head=(3 * wave(2 * t), 4 * wave(t, .2), 8 * wave(t)), jaw=4 * wave(2 * t),
                           hand_l=(.02 * wave(t), .05 * wave(t, .1), 0), hand_r=(0, 0, .012 * wave(2 * t)))


def swagger(t):
    return SHOULDERED.plus(at=(.04 * wave(t, -.04), 0, .016 * wave(2 * t, -.08)),
                           hips=(2, -5 * wave(t, -.03), -9 * wave(t, .25)), spine=(0, 4 * wave(t, -.06), 3 * wave(t, .25)),
                           chest=(2 * wave(2 * t), 3 * wave(t, -.12), 11 * wave(t, .25)),
                           head=(0, -4 * wave(t, -.1), -7 * wave(t, .25)), jaw=4 * wave(t),
                           hand_r=(0, 0, .015 * wave(2 * t, -.1)), hand_l=(.03, .02 - .24 * wave(t, .22), .05 * wave(t, .4)))


def charge(t):
    """The spanner already raised."""
    return SHOULDERED.but(at=(0, .04, .885), hips=(12, 0, 0), spine=(4, 0, 0), chest=(4, 0, 0), neck=(-8, 0, 0),
                          head=(-14, 0, 0), jaw=18).plus(
        at=(0, 0, .026 * wave(2 * t, .15)), hips=(0, 0, -10 * wave(t, .25)), chest=(0, 3 * wave(t), 13 * wave(t, .25))).but(
        hand_r=(.24, .06 + .06 * wave(t), .34 + .04 * wave(2 * t)), elbow_r=(1, -.1, -.5),
        hand_l=(.10, .34 - .18 * wave(t, .22), -.20),
        wrist_l=(10, 60))


def swing():
    """A wide blow from behind the right hip, level with the victim's head."""
    lifted = SHOULDERED.plus(at=(0, -.04, -.02), hips=(0, 0, -8), chest=(-4, 0, -12)).but(hand_r=(.22, .04, .16),
                                                                                          elbow_r=(1, -.1, -.5))
    wound = SHOULDERED.but(at=(-.03, -.12, .90), hips=(2, 0, -30), spine=(0, 0, -16), chest=(-2, 4, -24), neck=(4, 0, 24),
                           head=(-6, 0, 38), jaw=16, hand_r=(.46, -.30, .12), elbow_r=(1, -.5, .1), wrist_r=(-10, -90),
                           hand_l=(-.08, .44, -.04), wrist_l=(10, 60))
    passing = wound.but(at=(0, .12, .90), hips=(6, 0, -6), spine=(3, 0, 0), chest=(2, 0, -2), neck=(0, 0, 4), head=(-14, 0, 8),
                        hand_r=(.50, .26, .14), elbow_r=(1, -.3, .1), wrist_r=(-10, -75), foot_l=(.15, .34, .19),
                        hand_l=(.26, .20, -.10))
    hit = SHOULDERED.but(at=(.02, .34, .88), hips=(10, 0, 14), spine=(6, 0, 10), chest=(4, 0, 16), neck=(-4, 0, -10),
                         head=(-22, 0, -24), jaw=34,
                         foot_l=(.15, .58, .085), foot_r=(.17, -.04, .15), sole_r=(44, 18),
                         hand_r=(.10, .50, .10), elbow_r=(1, -.2, .0), wrist_r=(10, -45), hand_l=(.36, -.16, -.24))
    through = hit.plus(at=(.02, .02, -.03), hips=(0, 0, 12), spine=(2, 0, 10), chest=(4, -4, 14)).but(
        hand_r=(-.34, .34, -.06), elbow_r=(.8, .4, -.2), wrist_r=(10, -20), jaw=14)
    back = through.towards(SHOULDERED, .55).but(hand_r=(.10, .40, -.10), foot_l=(.15, .30, .15))
    return keyed((0, SHOULDERED), (.20, lifted), (.44, wound), (.62, wound.plus(at=(0, -.02, -.01), chest=(0, 0, -4))),
                 (.73, passing), (HITS, hit),
                 (.98, through), (1.12, through.plus(at=(0, 0, .01))), (1.38, back), (1.65, SHOULDERED), blows=[HITS],
                 footfalls=[HITS], events=[("AnimationWeaponAttack", HITS)])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(3.6, idle),
    "Walk": gait(WALK, 1.15, *both(stance=.61, lift=.06, out=.14, heel=12, push=26, toes_out=20), swagger),
    "Jog": gait(JOG, .70, *both(stance=.41, lift=.14, out=.11, ahead=-.08, heel=8, push=42), charge),
    "Attack": swing(),
}

write("msspanner_overall", CLIPS, BodyPart(LOOK).skeleton)
