"""The crystal polluter: bowed under its load until the sac has burst, a raging ape afterwards."""
import numpy as np

from assets.clips._deaths import death
from assets.clips._poses import KNEEL, PRONE, STAND, moved
from assets.clips._write import write
from assets.zombies.mspolluter_crystal import LOOK
from kit.figure.motion import UNITS_PER_METRE, Step, cycle, footwork, gait, keyed, pulse, wave
from kit.figure.person import BodyPart

# The game moves it by its speed of 1.55; in the frenzy by 2.5 and by 1.75 times that.
WALK, RUN, GALLOP = 1.55, 6.8, .58
SPITS, ROARED = .92, 2.3

BOWED = STAND.but(
    at=(0, -.10, .85), hips=(10, 0, 0), spine=(4, 0, 0), chest=(2, 0, 0), neck=(-8, 0, 0), head=(-30, 0, 0), jaw=6,
    foot_l=(.16, .05, .09), foot_r=(.16, -.07, .09), sole=(0, 16), knee=14,
    hand_l=(.08, .22, -.60), hand_r=(.08, .18, -.62), elbow=(.8, -.5, 0), wrist=(16, 30))
# Upright for the first time, no longer weighed down.
RAGING = BOWED.but(at=(0, -.02, .84), hips=(-2, 0, 0), spine=(-4, 0, 0), chest=(-6, 0, 0), neck=(-8, 0, 0), head=(-16, 0, 0),
                   jaw=16, foot_l=(.24, .08, .09), foot_r=(.24, -.06, .09), hand=(.30, .22, -.40), elbow=(1, -.4, .2),
                   wrist=(5, 40))


def ponder(t):
    gulp = pulse(t, .4, .05)
    return BOWED.plus(at=(.02 * wave(t), 0, .008 * wave(2 * t)), chest=(2.5 * wave(2 * t), 3 * wave(t), 0),
                      jaw=4 * wave(2 * t) + 10 * gulp,
                      neck=(8 * gulp, 0, 0), head=(-6 * gulp, 6 * wave(t, .2), 5 * wave(t)), hand_l=(0, .02 * wave(t), 0),
                      hand_r=(0, -.02 * wave(t), 0))


def trudge(t):
    """The crystals swing from side to side and almost pull it over."""
    load = wave(t, -.14)
    return BOWED.plus(at=(.035 * wave(t, -.03), 0, .016 * wave(2 * t, -.1)), hips=(2, -5 * wave(t), -6 * wave(t, .25)),
                      spine=(0, 4 * load, 3 * wave(t, .25)), chest=(3 * wave(2 * t, -.1), 7 * load, 7 * wave(t, .22)),
                      head=(0, -6 * load, -4 * wave(t, .2)), jaw=4 * wave(2 * t),
                      hand_l=(.02 * load, -.10 * wave(t, .2), 0), hand_r=(-.02 * load, .10 * wave(t, .2), 0))


def spit():
    """Rears up so that the sac shows, chokes it up, and throws head and chest forward."""
    squeezed = BOWED.plus(at=(0, -.02, -.07), hips=(6, 0, 0), spine=(8, 0, 0), chest=(10, 0, 0)).but(
        head=(0, 0, 0), jaw=0, hand=(-.04, .30, -.44), elbow=(1, -.1, 0), wrist=(30, 60))
    reared = BOWED.but(at=(0, -.12, .88), hips=(-16, 0, 0), spine=(-16, 0, 0), chest=(-20, 0, 0), neck=(-16, 0, 0),
                       head=(-22, 0, 0), jaw=12, hand=(.42, .04, -.44), elbow=(.6, -1, 0), wrist=(-20, 30))
    spewing = BOWED.but(at=(0, .12, .82), hips=(14, 0, 0), spine=(6, 0, 0), chest=(0, 0, 0), neck=(2, 0, 0), head=(-34, 0, 0),
                        jaw=25, foot_l=(.17, .24, .09), hand=(.30, -.18, -.48), elbow=(.6, -1, .2))
    return keyed((0, BOWED), (.22, squeezed), (.56, reared), (.78, reared.plus(at=(0, -.01, .01), chest=(-4, 0, 0),
                                                                               neck=(6, 0, 0), jaw=6)),
                 (SPITS, spewing), (1.06, spewing.plus(head=(6, 0, 0), jaw=-10)), (1.5, BOWED), blows=[SPITS],
                 footfalls=[SPITS], events=[("AnimatorSeeAttackSpit", SPITS)])


def frenzy():
    """Clutches where the sac was, sways, and then roars with its arms flung wide."""
    clutching = BOWED.plus(at=(0, -.08, -.14), hips=(12, 0, 0), spine=(10, 0, 0), chest=(10, 0, 0)).but(
        head=(-4, 0, 0), jaw=18, hand=(-.16, .34, -.30), elbow=(1, -.2, 0), wrist=(40, 70))
    roaring = RAGING.but(at=(0, .04, .87), hips=(-10, 0, 0), spine=(-12, 0, 0), chest=(-16, 0, 0), neck=(-8, 0, 0),
                         head=(-14, 0, 0), jaw=26, hand=(.62, .06, .16), elbow=(.3, -.6, -1), wrist=(-30, 20))
    shaken = roaring.plus(chest=(0, 6, 10), head=(4, 16, 10), hand=(-.03, .05, .04))
    return keyed((0, BOWED), (.14, clutching), (.46, clutching.plus(chest=(4, 10, 0))),
                 (.78, clutching.plus(chest=(2, -8, 0), at=(0, 0, -.02))),
                 (1.08, roaring), (1.30, shaken), (1.52, roaring.plus(chest=(0, -6, -10), head=(4, -16, -10))), (1.74, shaken),
                 (1.94, roaring), (ROARED, RAGING), footfalls=[1.08], events=[("AnimatorSeeFrenzy", ROARED - .05)])


def fume(t):
    heave = wave(3 * t)
    return RAGING.plus(at=(.02 * wave(t), 0, .012 * heave), chest=(5 * heave, 0, 6 * wave(t)),
                       head=(-4 * heave, 6 * wave(t), -6 * wave(t)),
                       jaw=8 * heave, hand_l=(.02 * heave, .04 * wave(t), .03 * heave),
                       hand_r=(.02 * heave, -.04 * wave(t), .03 * heave))


def fists(t, lands):
    """Both hands pull the ground past, a little after one another."""
    ahead, _, swing = footwork(t - lands, .30, RUN / UNITS_PER_METRE * GALLOP)
    return .30, .74 + .75 * ahead, .12 + .34 * np.sin(np.pi * swing ** .8), 1


def bound(t):
    """Gallops on fists and feet."""
    thrown = wave(t, .10)
    return BOWED.but(at=(0, .05, .74), hips=(32, 0, 0), spine=(0, 0, 0), chest=(-6, 0, 0), neck=(-30, 0, 0), head=(-36, 0, 0),
                     jaw=18).plus(
        at=(0, 0, .07 * thrown), hips=(-13 * wave(t, .28), 0, 0), spine=(10 * wave(t, .28), 0, 0),
        chest=(7 * wave(t, .25), 0, 4 * wave(t)),
        head=(4 * wave(t, .1), 0, 0), jaw=8 * wave(t)).but(grip_l=fists(t, .50), grip_r=fists(t, .58), elbow=(1, -.2, .2))


def pound():
    """The right arm swings wide from behind, and both fists follow from above."""
    hits = .56
    wound = RAGING.but(at=(0, -.10, .86), hips=(-8, 0, -14), spine=(-6, 0, -10), chest=(-10, 0, -18), head=(-8, 0, 30), jaw=21,
                       hand_r=(.56, -.20, .40), elbow_r=(1, -.2, -.3), wrist_r=(-20, 60), hand_l=(.24, .36, .30))
    hit = RAGING.but(at=(0, .36, .76), hips=(22, 0, 10), spine=(8, 0, 8), chest=(6, 0, 14), neck=(-12, 0, 0),
                     head=(-30, 0, -20), jaw=24,
                     foot_l=(.24, .54, .09), foot_r=(.22, -.04, .16), sole_r=(40, 16),
                     hand_r=(-.04, .70, .06), elbow_r=(1, -.1, -.4), wrist_r=(10, 50), hand_l=(.14, .60, -.10))
    spent = hit.plus(at=(0, .02, -.05), spine=(6, 0, 8)).but(hand_r=(-.30, .56, -.36), hand_l=(.02, .52, -.44), jaw=14)
    return keyed((0, RAGING), (.14, RAGING.towards(wound, .5).but(hand_r=(.50, .30, .0))), (.32, wound),
                 (.42, wound.plus(at=(0, -.02, .01))),
                 (hits, hit), (.70, spent), (.94, spent.towards(RAGING, .6).plus(foot_l=(0, 0, .07))), (1.15, RAGING),
                 blows=[hits], footfalls=[hits], events=[("AnimatorSeeFrenzyAttack", hits)])


def flinch(stance):
    struck = stance.plus(at=(0, -.10, -.04), hips=(-6, 0, 6), chest=(-8, 6, 12), neck=(-6, 0, 0), head=(-8, 14, 12), jaw=16,
                         hand=(.12, .08, .20))
    return keyed((0, stance), (.08, struck), (.26, struck.towards(stance, .4)), (.6, stance))


def crushed():
    """The crystals are too heavy in the end: down on all fours, and then flat under them."""
    struck = BOWED.plus(at=(0, -.08, 0), chest=(-10, 0, 8), head=(-10, 0, 0), jaw=18, hand=(.10, .10, .16))
    kneeling = KNEEL.but(at=(0, .06, .46), hips=(26, 0, 0), foot=(.15, -.12, .10), head=(-20, 0, 0), jaw=16,
                         grip=(.26, .62, .05, 1), elbow=(1, -.2, .2), wrist=(10, 50))
    trembling = kneeling.plus(at=(0, .02, -.04), chest=(6, 5, 0), head=(26, 0, 0))
    return death([(.10, struck), (.52, kneeling), (.80, trembling.plus(at=(0, 0, .02))), (1.02, trembling)], 1.36,
                 moved(PRONE, ahead=.15).but(at=(0, .72, .13)), rest=.5)


def burnt_out():
    """Runs on a step, arms out, and goes down on its side."""
    stretched = RAGING.but(at=(0, .14, .88), hips=(-8, 0, 0), chest=(-16, 0, 0), neck=(-14, 0, 0), head=(-24, 0, 0), jaw=26,
                           foot_r=(.20, .26, .09), hand=(.50, .20, .30), elbow=(.4, -.5, -1))
    sinking = KNEEL.but(at=(.04, .26, .50), hips=(4, 12, 0), foot=(.17, -.06, .10), head=(-20, 16, 0), jaw=20,
                        hand=(.30, .20, -.50))
    return death([(.16, stretched.towards(RAGING, .4)), (.34, stretched), (.76, sinking),
                  (.94, sinking.plus(hips=(14, 10, 0)))], 1.26,
                 moved(PRONE, ahead=.30).but(at=(.05, .88, .13)), rest=.5)


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(3.4, ponder),
    "Walk": gait(WALK, 1.25, *both(stance=.64, lift=.05, out=.16, heel=6, push=24, toes_out=16, swing_out=.02), trudge),
    "Spit": spit(),
    "Hit": flinch(BOWED),
    "Die": crushed(),
    "Frenzy": frenzy(),
    "FrenzyIdle": cycle(2, fume),
    "FrenzyRun": gait(RUN, GALLOP, Step(0, .30, .20, out=.20, ahead=-.12, heel=0, push=46, toes_out=14),
                      Step(.10, .30, .20, out=.20, ahead=-.12, heel=0, push=46, toes_out=14), bound),
    "FrenzyAttack": pound(),
    "FrenzyHit": flinch(RAGING),
    "FrenzyDie": burnt_out(),
}

write("mspolluter_crystal", CLIPS, BodyPart(LOOK).skeleton)
