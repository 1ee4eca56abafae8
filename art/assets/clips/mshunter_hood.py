"""The hunter: always low and on its toes, and never still before a leap."""
from assets.clips._poses import SUPINE, STAND, moved
from assets.clips._write import write
from assets.zombies.mshunter_hood import LOOK
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.person import BodyPart

PROWL, RUN = 1.5, 5

STALKING = STAND.but(
    at=(0, -.10, .80), hips=(26, 0, 0), spine=(12, 0, 0), chest=(8, 0, 0), neck=(-10, 0, 0), head=(-34, 0, 0), jaw=6,
    foot_l=(.17, .16, .12), foot_r=(.17, -.16, .12), sole=(18, 16), knee=20,
    hand_l=(.26, .22, -.46), hand_r=(.26, .22, -.46), elbow=(1, -.7, .4), wrist=(-18, 50))


def watch(t):
    tilt = pulse(t, .30, .08) - pulse(t, .75, .08)
    return STALKING.plus(at=(.05 * wave(t), 0, .02 * wave(2 * t)), hips=(0, 3 * wave(t), 5 * wave(t)),
                         chest=(2 * wave(2 * t), 0, -5 * wave(t)),
                         head=(0, 20 * tilt, 0), hand_l=(.02 * wave(2 * t), .03 * wave(t), .03 * wave(2 * t, .2)),
                         hand_r=(.02 * wave(2 * t, .4), -.03 * wave(t), .03 * wave(2 * t, .5)), wrist=(10 * wave(3 * t), 0))


def prowl(t):
    """Each foot is felt for and set down toes first; the head stays level."""
    return STALKING.plus(at=(.035 * wave(t, -.05), 0, .012 * wave(2 * t, .1)), hips=(0, -3 * wave(t), -9 * wave(t, .25)),
                         chest=(0, 4 * wave(t, -.1), 14 * wave(t, .25)), head=(0, 0, -5 * wave(t, .25)),
                         hand_l=(.02, -.14 * wave(t, .22), .04 * wave(t, .4)),
                         hand_r=(.02, .14 * wave(t, .22), -.04 * wave(t, .4)),
                         wrist_l=(14 * wave(t, .1), 0), wrist_r=(-14 * wave(t, .1), 0))


def dash(t):
    """Bent double, the arms streaming behind."""
    return STALKING.but(at=(0, .05, .86), hips=(36, 0, 0), spine=(10, 0, 0), chest=(4, 0, 0), neck=(-18, 0, 0),
                        head=(-36, 0, 0), jaw=14).plus(
        at=(0, 0, .028 * wave(2 * t, .15)), hips=(0, 0, -8 * wave(t, .25)), chest=(0, 0, 13 * wave(t, .25)),
        head=(0, 0, -5 * wave(t, .25)),
    ).but(hand_l=(.30, -.34 + .06 * wave(t, .2), -.22), hand_r=(.30, -.34 - .06 * wave(t, .2), -.22), elbow=(.7, -.4, .8),
          wrist=(-10, 20))


COILED = STALKING.but(at=(0, -.16, .50), hips=(40, 0, 0), spine=(16, 0, 0), chest=(8, 0, 0), neck=(-14, 0, 0), head=(-42, 0, 0),
                      foot_l=(.20, .12, .13), foot_r=(.20, -.24, .14), sole=(26, 20), knee=34,
                      grip_l=(.26, .34, .05, 1), hand_r=(.40, -.30, .10), elbow_l=(1, -.4, .4), elbow_r=(0, -.6, 1),
                      wrist_r=(-10, 40))


def ready(t):
    return COILED.plus(at=(.02 * wave(2 * t), .03 * wave(t), .018 * wave(3 * t)), hips=(2 * wave(t), 0, 4 * wave(2 * t)),
                       head=(2 * wave(t), 5 * wave(t), 0), jaw=4 * wave(3 * t),
                       hand_r=(.02 * wave(3 * t), 0, .03 * wave(2 * t)))


# Face and claws first, and low, since the hero sees it from below.
LEAPING = STAND.but(at=(0, 0, .38), hips=(78, 0, 0), spine=(-6, 0, 0), chest=(-10, 0, 0), neck=(-20, 0, 0), head=(-16, 0, 0),
                    jaw=34, limp=.8, foot_l=(.22, -.86, .46), foot_r=(.26, -.50, .26), knee=24, hand_l=(.20, .62, -.20),
                    hand_r=(.30, .50, -.02), elbow=(.2, -1, .4), wrist=(-34, 60))


def leap(t):
    return LEAPING.plus(hips=(0, 3 * wave(t), 0), foot_l=(0, .03 * wave(t), 0), foot_r=(0, -.04 * wave(t), 0),
                        chest=(0, 0, 4 * wave(t)),
                        hand_l=(0, .03 * wave(t), .03 * wave(2 * t)), hand_r=(0, -.03 * wave(t), .03 * wave(2 * t)),
                        wrist=(8 * wave(2 * t), 0))


def take_off():
    sprung = LEAPING.but(at=(0, .14, 1.16), hips=(22, 0, 0), foot=(.17, -.22, .16), sole=(60, 8), limp=.2, hand=(.30, .10, .50))
    return keyed((0, COILED), (.10, COILED.plus(at=(0, -.03, -.05)).but(grip_l=(.26, .34, .05, .6))), (.28, sprung),
                 (.50, LEAPING))


def land():
    touching = STALKING.but(at=(0, -.06, .78), hips=(30, 0, 0), foot=(.20, .06, .12), hand=(.44, .10, .10))
    squashed = COILED.plus(at=(0, .10, -.04))
    return keyed((0, LEAPING), (.16, touching), (.26, squashed), (.42, squashed.plus(at=(0, 0, .04))), (.7, STALKING),
                 footfalls=[.16])


def slash(first, second):
    """Two quick cuts, right and left, that rise from below."""
    drawn = STALKING.but(at=(0, -.10, .78), spine=(10, 0, -10), chest=(4, 0, -20), head=(-34, 0, 28), hand_r=(.30, -.24, -.30),
                         elbow_r=(1, -.6, .4), hand_l=(.10, .40, -.16), jaw=20)
    cut = STALKING.but(at=(0, .26, .86), hips=(16, 0, 6), spine=(6, 0, 8), chest=(2, 0, 18), neck=(-8, 0, -6),
                       head=(-28, 0, -22), jaw=34,
                       foot_l=(.17, .48, .10), foot_r=(.17, -.04, .16), sole_r=(44, 14),
                       hand_r=(-.06, .62, .26), elbow_r=(1, -.1, -.2), wrist_r=(-10, 60), hand_l=(.34, -.18, -.30))
    other = cut.but(at=(0, .32, .88), hips=(16, 0, -6), spine=(6, 0, -8), chest=(2, 0, -18), head=(-28, 0, 22),
                    hand_l=(-.06, .62, .28), elbow_l=(1, -.1, -.2), wrist_l=(-10, 60), hand_r=(-.10, .30, -.20))
    return keyed((0, STALKING), (.22, drawn), (.34, drawn.plus(at=(0, -.02, -.02))), (first, cut),
                 (.60, cut.plus(hand_r=(-.06, -.10, -.04))),
                 (.82, other.towards(cut, .5).but(hand_l=(.36, .20, -.14))), (second, other),
                 (1.08, other.plus(hand_l=(-.14, -.10, .10))), (1.30, other.towards(STALKING, .6).plus(foot_l=(0, 0, .07))),
                 (1.5, STALKING), blows=[first, second], footfalls=[first],
                 events=[("AnimationRightAttack", first), ("AnimationLeftAttack", second)])


def shot():
    """Thrown round by the shot and onto its back, also when it was in the air: the game lets it fall."""
    struck = LEAPING.but(at=(0, -.14, .98), hips=(-4, 10, 20), spine=(14, 0, 10), chest=(14, 0, 14), head=(10, 10, 10),
                         foot_l=(.18, .20, .36), foot_r=(.20, -.10, .30), hand=(.36, .34, .04))
    over = struck.but(at=(0, -.42, .70), hips=(-48, 8, 10), foot_l=(.20, .10, .56), foot_r=(.20, -.04, .40),
                      hand=(.44, .20, .26))
    lying = moved(SUPINE, ahead=-.35)
    thud = lying.plus(foot=(0, 0, .16), hand=(0, 0, .20))
    return keyed((0, STALKING), (.12, struck), (.30, over), *dropping((.36, over.towards(thud, .3)), (.56, thud)),
                 (.66, lying.plus(at=(0, 0, .05))), (.80, lying), (1.2, lying), footfalls=[.56])


def flinch():
    struck = STALKING.plus(at=(0, -.12, .02), hips=(-14, 0, 8), chest=(-8, 0, 16), head=(16, 16, 14), jaw=20,
                           hand=(.10, .10, .26))
    return keyed((0, STALKING), (.07, struck), (.22, struck.towards(STALKING, .4)), (.5, STALKING))


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(3, watch),
    "Walk": gait(PROWL, 1.15, *both(stance=.62, lift=.12, out=.15, ahead=.02, heel=-8, push=34, toes_out=12), prowl),
    "Run": gait(RUN, .56, *both(stance=.36, lift=.22, out=.10, ahead=-.08, heel=-6, push=50, toes_out=6), dash),
    "Ready": cycle(1.2, ready),
    "TakeOff": take_off(),
    "Flight": cycle(.6, leap),
    "Land": land(),
    "Attack": slash(.46, .98),
    "Hit": flinch(),
    "Die": shot(),
}

write("mshunter_hood", CLIPS, BodyPart(LOOK).skeleton)
