"""Feeding, lying and crawling, and getting up from each."""
import numpy as np

from assets.clips._poses import CROUCH, PRONE, STAND, STOOP, SUPINE, moved
from kit.figure.motion import UNITS_PER_METRE, cycle, dropping, keyed, pulse, wave

CRAWL_SPEED, CRAWL_CYCLE = .75, 1.4

FEEDING = STAND.but(
    at=(0, -.22, .36), hips=(48, 0, 0), spine=(20, 0, 0), chest=(18, 0, 0), neck=(4, 0, 0), head=(-6, 0, 0), limp=1,
    foot=(.13, -.38, .09), knee=16, grip_l=(.24, .34, .04, 1), grip_r=(.14, .40, .10, 1), elbow=(1, -.4, -.6), wrist=(20, 60))
LYING = moved(SUPINE, ahead=.35).but(hand_l=(.34, .38, -.2), elbow_l=(1, -.2, -.2))
FLAT = moved(PRONE, ahead=-.8).but(hand_l=(.28, .22, -.2), elbow_l=(1, -.1, -.5), wrist_l=(0, 60))
CRAWLING = FLAT.but(hips=(82, 0, 0), spine=(-10, 0, 0), chest=(-14, 0, 0), neck=(-24, 0, 0), head=(-30, 0, 0), jaw=8,
                    at=(0, -.25, .13), elbow=(1, -.2, -.6), grip=(.27, .48, .04, 1), wrist=(0, 70))
ALL_FOURS = FEEDING.but(at=(0, -.24, .49), hips=(76, 0, 0), spine=(4, 0, 0), chest=(0, 0, 0), neck=(-16, 0, 0), head=(-20, 0, 0),
                        foot=(.13, -.60, .09), knee=8, grip=(.26, .36, .04, 1))


def feed(t):
    """Burrows, tears a piece off with a jerk, and chews."""
    burrow, tear = pulse(t, .2, .16), pulse(t, .56, .13)
    return FEEDING.plus(
        at=(0, .05 * burrow - .02 * tear, .02 * burrow), hips=(10 * burrow - 10 * tear, 0, 0),
        chest=(4 * burrow - 8 * tear, 0, 8 * tear),
        head=(-14 * tear, 12 * burrow * wave(7 * t), 14 * burrow * wave(7 * t, .2) + 16 * tear), jaw=2 + 9 * wave(6 * t),
        grip_r=(-.07 * tear, -.08 * tear, .30 * tear, 0))


def lie(t):
    twitch = pulse(t, .7, .02)
    return LYING.plus(chest=(1.2 * wave(t), 0, 0), head=(0, 0, 3 * wave(t) - 7 * twitch), jaw=3 * wave(t),
                      foot_r=(0, -.03 * twitch, 0))


def claw(phase):
    """A hand that digs in far ahead, pulls at the speed of the crawl, and is thrown forward again."""
    pull = CRAWL_SPEED / UNITS_PER_METRE * CRAWL_CYCLE * .65
    phase %= 1
    if phase < .65:
        return .27, .68 - pull * phase / .65, .04, 1
    share = (phase - .65) / .35
    behind, lift = .5 + .5 * np.cos(np.pi * share), np.sin(np.pi * share ** 1.4)
    return .27 + .05 * lift, .68 - pull * behind, .04 + .2 * lift, 1


def crawl(t):
    return CRAWLING.plus(
        at=(.025 * wave(t), .025 * wave(2 * t, -.2), 0), hips=(0, 0, 9 * wave(t, .1)),
        spine=(0, -7 * wave(t, .25), -5 * wave(t, .1)),
        chest=(-4 * wave(2 * t, -.1), -7 * wave(t, .25), -10 * wave(t, .1)),
        head=(4 * wave(2 * t), 10 * wave(t, .2), 6 * wave(t)),
        jaw=6 * wave(t), foot_l=(.02 * wave(t), .03 + .03 * wave(t, .3), 0), foot_r=(0, .07 + .11 * wave(t, .1), 0),
    ).but(grip_l=claw(t), grip_r=claw(t + .5))


def lurk(t):
    return CRAWLING.plus(chest=(3 * wave(2 * t), 0, 3 * wave(t)), head=(0, 9 * wave(t), 10 * wave(t, .3)))


def crawl_attack():
    """Its victim's eyes are far above: it rears up on its knees, into their view, before it throws itself forward."""
    pushing = ALL_FOURS.plus(hips=(-12, 0, 0), at=(0, 0, -.03))
    reared = ALL_FOURS.but(at=(0, -.16, .52), hips=(6, 0, -10), spine=(-4, 0, -6), chest=(-6, 4, -12), neck=(4, 0, 0),
                           head=(-22, -6, 26), jaw=18, grip_l=(.34, .20, .90, 1), grip_r=(.42, .02, 1.34, 1), wrist=(-25, 70))
    rising = pushing.towards(reared, .55).but(grip_l=(.30, .42, .52, 1), grip_r=(.36, .46, .80, 1))
    straining = reared.plus(hips=(-5, 0, -3), chest=(-4, 0, -4), jaw=5, grip_r=(0, -.08, .05, 0))
    landed = reared.but(at=(0, .10, .52), hips=(24, 0, 8), spine=(4, 0, 8), chest=(0, 0, 12), head=(-40, 0, -24),
                        foot=(.13, -.50, .09), grip_l=(.30, .50, .72, 1), grip_r=(.04, .86, 1.12, 1))
    spent = moved(ALL_FOURS, ahead=.2).plus(at=(0, 0, -.10), grip=(0, .3, 0, 0))
    return keyed((0, crawl(0)), (.2, pushing), (.34, rising), (.48, reared), (.7, straining), (.85, landed), (1.15, spent),
                 (1.5, crawl(0)), blows=[.85])


def rise(length, *poses):
    """Through the given poses, evenly timed, then by way of a crouch to standing; the head comes up last."""
    ways = [(length * .56 * i / len(poses), pose) for i, pose in enumerate(poses)]
    crouch = CROUCH.but(grip_l=poses[-1]["grip_l"] * (1, 1, 1, 0), grip_r=poses[-1]["grip_r"] * (1, 1, 1, 0))
    stoop = STOOP.but(grip_l=crouch["grip_l"], grip_r=crouch["grip_r"])
    return keyed(*ways, (length * .58, crouch), (length * .8, stoop), (length, STAND), footfalls=[length * .56, length * .8])


def feed_rise():
    alert = FEEDING.plus(hips=(-14, 0, 0), chest=(-12, 0, 0), neck=(-22, 0, 0), head=(-30, 14, 0), grip=(0, -.1, .12, 0))
    return rise(2.5, feed(0), alert, alert.plus(head=(0, -24, 0), jaw=16), ALL_FOURS.plus(at=(0, .04, 0), foot=(0, .12, 0)))


def lie_rise():
    sitting = LYING.but(hips=(-22, 0, 0), spine=(18, 0, 0), chest=(20, 0, 0), neck=(6, 0, 0), head=(-14, 8, 0), limp=.4, knee=18,
                        foot_l=(.14, .34, .085), foot_r=(.16, .42, .085), hand_l=(.06, .42, -.16), hand_r=(.26, .06, -.48),
                        elbow=(1, -.3, -.4))
    squatting = CROUCH.but(at=(0, -.18, .30), hips=(22, 0, -6), foot_l=(.14, .12, .085), foot_r=(.16, .04, .085), sole_r=(0, 20),
                           knee=20,
                           hand_l=(.06, .42, -.2), hand_r=(.22, .04, -.50))
    return rise(1.5, lie(0), sitting, squatting)


def die_on_ground():
    arched = CRAWLING.plus(spine=(-8, 0, 0), chest=(-10, 0, 12), head=(-6, 14, 0), jaw=14, grip_r=(.08, 0, .32, 0),
                           foot_l=(0, .08, .2))
    still = FLAT.but(grip_l=(.32, .58, .04, 1), grip_r=(.42, .40, .04, 1), elbow=CRAWLING["elbow_l"])
    return keyed((0, crawl(0)), (.1, arched), *dropping((.32, arched.plus(chest=(5, 0, 0))), (.62, still)),
                 (.74, still.plus(chest=(-5, 0, 0), foot_r=(0, .03, .1))), (.9, still), (1.3, still), footfalls=[.62])


def die_kneeling():
    """Jerks up from its knees and slumps on its face."""
    hunched = FEEDING.but(grip=(0, 0, 0, 0), hand=(.12, .20, -.40))
    jolt = hunched.plus(at=(0, 0, .08), hips=(-26, 0, 6), spine=(-14, 0, 0), chest=(-16, 0, 8), head=(-14, 10, 0), jaw=14,
                        hand=(.14, 0, .12))
    still = moved(PRONE, ahead=-.4)
    return keyed((0, hunched), (.12, jolt), *dropping((.36, jolt.plus(hips=(12, 0, 0), head=(24, 0, 0))), (.8, still)),
                 (.91, still.plus(at=(0, 0, .03), foot_l=(0, 0, .1))), (1.05, still), (1.3, still), footfalls=[.8])


CLIPS = {
    "Feed": cycle(2.4, feed),
    "FeedRise": feed_rise(),
    "Lie": cycle(3, lie),
    "LieRise": lie_rise(),
    "CrawlIdle": cycle(3, lurk),
    "Crawl": cycle(CRAWL_CYCLE, crawl, speed=CRAWL_SPEED, footfalls=[0, CRAWL_CYCLE / 2]),
    "CrawlAttack": crawl_attack(),
    "CrawlRise": rise(2, crawl(0), CRAWLING.towards(ALL_FOURS, .45).plus(foot=(0, -.06, 0)), ALL_FOURS),
    "DieGround": die_on_ground(),
    "DieKneeling": die_kneeling(),
}
