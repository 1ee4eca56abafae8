"""The screamer: she glides rather than walks, and draws a long breath before she screams."""
from assets.clips._deaths import death
from assets.clips._poses import KNEEL, PRONE, STAND, moved
from assets.clips._write import write
from assets.zombies.fsscreamer_pale import LOOK
from kit.figure.motion import Clip, Step, cycle, gait, keyed, pulse, wave
from kit.figure.person import BodyPart

# What the game moves her by, in units a second: 1.7 times her speed of 1.1 before the scream, and of 2.5 after it.
WALK, RUN = 1.9, 4.25
SCREAMS, STOPS = 1.15, 3.2

# Upright and slack, the head on one side, the hands hanging from bent wrists. Her mouth is modelled wide open.
LIMP = STAND.but(
    at=(0, -.01, 1.02), hips=(0, 0, 0), spine=(2, 0, 0), chest=(6, 0, 0), neck=(14, 4, 0), head=(6, 14, 0), jaw=-15,
    foot_l=(.08, .02, .085), foot_r=(.08, -.03, .085), sole=(0, 4), knee=-4,
    hand=(.02, .16, -.58), elbow=(.4, -.8, -.2), wrist=(34, 55))


def sway(t):
    twitch = pulse(t, .55, .02) - pulse(t, .60, .02)
    return LIMP.plus(at=(.02 * wave(t), 0, .004 * wave(2 * t)), spine=(0, 2 * wave(t, .1), 0),
                     chest=(1.5 * wave(2 * t), 2 * wave(t), 0),
                     head=(3 * wave(t, .3), 5 * wave(t, .1) - 26 * twitch, 10 * twitch), jaw=2 + 2 * wave(2 * t),
                     hand_l=(0, .02 * wave(t, .2), .03 * twitch), hand_r=(0, .02 * wave(t, .4), 0))


def glide(t):
    """Nothing moves but the feet under the gown; now and then the head snaps to the other side."""
    twitch = pulse(t, .5, .06)
    return LIMP.plus(at=(.006 * wave(t), .02, .003 * wave(2 * t)), hips=(3, 0, -3 * wave(t, .25)),
                     chest=(2, 0, 3 * wave(t, .25)),
                     head=(0, -4 * twitch, 0), hand_l=(0, .03 + .015 * wave(t, .1), .03),
                     hand_r=(0, .03 - .015 * wave(t, .1), 0))


def rush(t):
    """Both claws out, the head thrown back, the jaw loose."""
    return LIMP.plus(at=(0, .05, -.035 + .016 * wave(2 * t, .2)), hips=(16, 0, -6 * wave(t, .25)), spine=(4, 0, 0),
                     chest=(4, 3 * wave(t), 8 * wave(t, .25)), neck=(-16, -4, 0)).but(
        head=(-18 + 4 * wave(2 * t), -10, 4 * wave(t)), jaw=4 + 5 * wave(2 * t, .1),
        hand_l=(.05, .62 - .07 * wave(t, .2), .02 + .06 * wave(t, .4)), hand_r=(.06, .62 + .07 * wave(t, .2),
                                                                                -.06 - .06 * wave(t, .4)),
        elbow=(.8, -.2, -.8), wrist_l=(-12 + 14 * wave(2 * t), 70), wrist_r=(-12 - 14 * wave(2 * t), 70))


def scream():
    """The breath: she folds, then fills up from the hips, arms spread. The scream: head and jaw forward, all of her shaking."""
    folded = LIMP.plus(at=(0, -.04, -.07), hips=(8, 0, 0), spine=(14, 0, 0), chest=(16, 0, 0), neck=(10, 0, 0)).but(
        head=(12, 0, 0), jaw=-20, hand=(-.10, .14, -.26), elbow=(.8, -.5, -.5), wrist=(40, 30))
    filled = LIMP.but(at=(0, -.05, 1.045), hips=(-6, 0, 0), spine=(-13, 0, 0), chest=(-17, 0, 0), neck=(-14, 0, 0),
                      head=(-22, 0, 0), jaw=-6, hand=(.46, -.10, -.28), elbow=(.5, -1, -.2), wrist=(-25, 10))
    burst = LIMP.but(at=(0, .05, 1.0), hips=(10, 0, 0), spine=(8, 0, 0), chest=(12, 0, 0), neck=(16, 0, 0), head=(-34, 0, 0),
                     jaw=14, foot_l=(.10, .16, .085), foot_r=(.10, -.12, .085),
                     hand=(.40, -.26, -.42), elbow=(.6, -1, 0), wrist=(-30, 20))
    emptied = burst.plus(at=(0, -.02, -.02), chest=(6, 0, 0), head=(8, 0, 0)).but(jaw=9)
    drooping = folded.towards(LIMP, .4)
    keys = keyed((0, LIMP), (.34, folded), (.62, folded.plus(at=(0, 0, .01))), (.98, filled),
                 (SCREAMS - .07, filled.plus(jaw=3)),
                 (SCREAMS + .06, burst), (STOPS, emptied), (3.36, drooping), (3.5, LIMP), events=[("AnimatorRoar", SCREAMS)])

    def shaking(time):
        strength = min(max(time - SCREAMS, 0) / .1, max(STOPS - time, 0) / .25, 1)
        return keys.pose(time).plus(
            chest=(0, 2.5 * strength * wave(9 * time), 2 * strength * wave(7.3 * time)),
            head=(2 * strength * wave(11 * time), 5 * strength * wave(8.3 * time), 4 * strength * wave(6.7 * time)),
            hand=(.02 * strength * wave(10 * time), .02 * strength * wave(8 * time), 0))

    return Clip(keys.length, shaking, events=keys.events)


def rake():
    """The right arm goes up behind her, stays a moment, and comes down over the victim's face."""
    lands = .62
    raised = LIMP.but(at=(0, -.07, .99), hips=(-4, 0, -14), spine=(-6, 0, -12), chest=(-7, 5, -16), neck=(8, 0, 10),
                      head=(0, -10, 30), jaw=-4, hand_r=(.24, -.14, .52), elbow_r=(1, -.1, -.4), wrist_r=(-30, 80),
                      hand_l=(.04, .34, -.46))
    landed = LIMP.but(at=(0, .38, .93), hips=(14, 0, 10), spine=(8, 0, 10), chest=(6, 0, 12), neck=(-2, 0, -6),
                      head=(-26, 0, -22), jaw=12, foot_l=(.10, .60, .085), foot_r=(.12, .02, .16), sole_r=(46, 10),
                      hand_r=(.02, .64, .16), elbow_r=(1, -.2, -.5), wrist_r=(-18, 55), hand_l=(.22, -.10, -.50))
    spent = landed.plus(at=(0, .02, -.03), spine=(6, 0, 6), chest=(6, -4, 8)).but(jaw=-8, hand_r=(-.30, .50, -.30),
                                                                                  wrist_r=(38, 50))
    back = spent.towards(LIMP, .6).plus(foot_l=(0, 0, .07))
    swinging = raised.towards(landed, .5).but(hand_r=(.34, .26, .46), foot_l=(.10, .34, .17))
    lifting = LIMP.towards(raised, .5).but(hand_r=(.24, .34, -.10))
    return keyed((0, LIMP), (.14, lifting), (.30, raised), (.46, raised.plus(at=(0, -.02, .01), jaw=4)), (.54, swinging),
                 (lands, landed), (.76, spent), (1.0, back), (1.2, LIMP), blows=[lands], footfalls=[lands],
                 events=[("AnimatorRightAttack", lands)])


def flinch():
    struck = LIMP.plus(at=(0, -.09, -.02), spine=(-8, 0, 0), chest=(-12, 0, 12), neck=(-20, 0, 0), jaw=16).but(
        head=(-10, -24, 16), hand=(.26, .20, -.36), wrist=(-20, 40))
    return keyed((0, LIMP), (.07, struck), (.24, struck.towards(LIMP, .4).plus(head=(10, 0, 0))), (.5, LIMP))


def collapse():
    """Rises on her toes as if pulled up by the hair, then every string is cut."""
    pulled = LIMP.but(at=(0, -.06, 1.06), hips=(-6, 0, 0), spine=(-14, 0, 0), chest=(-18, 0, 0), neck=(-18, 0, 0),
                      head=(-26, 6, 0), jaw=14, foot_l=(.09, .04, .15), foot_r=(.09, -.04, .15), sole=(45, 6),
                      hand=(.34, .10, .20), elbow=(.6, -.5, -.6), wrist=(-30, 40))
    kneeling = KNEEL.plus(at=(0, -.08, .04), spine=(4, 0, 0)).but(head=(30, 12, 0), jaw=-6, hand=(.10, .04, -.58))
    tipping = kneeling.plus(at=(.02, .08, -.02), hips=(16, 4, 0))
    return death([(.12, LIMP.towards(pulled, .6)), (.36, pulled), (.44, pulled.plus(head=(0, -14, 8))), (.78, kneeling),
                  (.94, tipping)],
                 1.30, moved(PRONE, ahead=.10).but(jaw=-8), rest=.5)


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(3.6, sway),
    "Walk": gait(WALK, .58, *both(stance=.60, lift=.022, out=.06, heel=4, push=16, toes_out=2), glide),
    "Run": gait(RUN, .46, *both(stance=.42, lift=.09, out=.07, ahead=-.05, heel=4, push=34, toes_out=4), rush),
    "Scream": scream(),
    "Attack": rake(),
    "Hit": flinch(),
    "Die": collapse(),
}

write("fsscreamer_pale", CLIPS, BodyPart(LOOK).skeleton)
