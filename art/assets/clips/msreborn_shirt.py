"""The reborn: its chest goes first, as if something in there pulled. Without its head it is quicker."""
from assets.clips._deaths import BEHEADED
from assets.clips._poses import KNEEL, STAND
from assets.clips._write import write
from kit.figure import skeleton
from kit.figure.motion import Clip, Step, cycle, gait, keyed, pulse, wave

WALK, RUN = 1.5, 2
ROARS, RISEN = 7.5, 9
LASHES = .70        # the tongue's own clip lands there too

PULLED = STAND.but(
    at=(0, .01, .925), hips=(-8, 0, 0), spine=(-9, 0, 0), chest=(-12, 0, 0), neck=(-10, 4, 0), head=(2, 14, 0), jaw=12,
    foot_l=(.13, .05, .085), foot_r=(.13, -.07, .085), hand_l=(.20, -.16, -.50), hand_r=(.22, -.12, -.50), elbow=(.5, -1, 0),
    wrist=(-12, 10))
HEADLESS = PULLED.but(at=(0, .02, .90), hips=(-4, 0, 0), spine=(-14, 0, 0), chest=(-20, 0, 0), neck=(-20, 0, 0), head=(0, 0, 0),
                      jaw=0, foot_l=(.17, .08, .085), foot_r=(.17, -.10, .085), hand_l=(.36, -.10, -.36),
                      hand_r=(.36, -.10, -.36), wrist=(-30, 30))


def stand(t):
    """The ribs work; at times a jerk from inside lifts it onto its toes."""
    jerk = pulse(t, .4, .03) + .6 * pulse(t, .47, .025)
    return PULLED.plus(at=(.015 * wave(t), .04 * jerk, .015 * jerk), chest=(2.5 * wave(3 * t) - 9 * jerk, 0, 5 * jerk),
                       head=(-12 * jerk, 6 * wave(t), 0), jaw=4 * wave(3 * t) + 10 * jerk,
                       hand_l=(0, -.05 * jerk, .03 * wave(t)), hand_r=(0, -.05 * jerk, .03 * wave(t, .3)))


def tow(t):
    """Each step is a fall that the feet only just catch."""
    tug = pulse(t, .40, .09) + pulse(t, .90, .09)
    return PULLED.plus(at=(.02 * wave(t, -.03), .04 * tug, .010 * wave(2 * t, -.1)), hips=(0, -4 * wave(t), -6 * wave(t, .25)),
                       spine=(-3 * tug, 3 * wave(t, -.1), 0), chest=(-6 * tug, 0, 6 * wave(t, .25)),
                       head=(-8 * tug, 8 * wave(t, -.2), 0),
                       jaw=6 * tug, hand_l=(0, -.05 * tug - .04 * wave(t, .2), .02 * wave(2 * t)),
                       hand_r=(0, -.05 * tug + .04 * wave(t, .2), .02 * wave(2 * t, .2)))


def wait(t):
    return HEADLESS.plus(at=(.03 * wave(t), .015 * wave(2 * t), .008 * wave(2 * t)),
                         chest=(4 * wave(2 * t), 4 * wave(t), 6 * wave(t, .2)),
                         hand_l=(.02 * wave(2 * t), .04 * wave(t), .05 * wave(t)),
                         hand_r=(.02 * wave(2 * t), -.04 * wave(t), -.05 * wave(t)))


def scurry(t):
    """Short hard steps, the arms flailing behind."""
    return HEADLESS.plus(at=(.025 * wave(t, -.03), .05, .018 * wave(2 * t, .1)), hips=(4, -4 * wave(t), -8 * wave(t, .25)),
                         chest=(4 * wave(2 * t), 5 * wave(t, -.1), 12 * wave(t, .25)),
                         hand_l=(.04 * wave(2 * t), -.10 - .10 * wave(t, .2), .10 * wave(t, .4)),
                         hand_r=(.04 * wave(2 * t, .3), -.10 + .10 * wave(t, .2), -.10 * wave(t, .4)),
                         wrist=(16 * wave(2 * t), 0))


def rebirth():
    """The head is gone and it sinks on its knees. What has its chest now lifts it by the breastbone and roars."""
    sunk = KNEEL.but(at=(0, .20, .46), hips=(10, 0, 0), spine=(20, 0, 0), chest=(24, 0, 0), neck=(16, 0, 0), head=(0, 0, 0),
                     hand=(.12, .10, -.52), elbow=(.5, -1, 0))
    heaved = sunk.but(at=(0, .20, .50), hips=(-6, 0, 0), spine=(-18, 6, 0), chest=(-26, 6, 0), neck=(-16, 0, 0),
                      hand=(.30, -.10, -.40))
    lifted = HEADLESS.but(at=(0, .10, .70), hips=(-14, 0, 0), spine=(-18, 0, 0), chest=(-24, 0, 0), limp=.2,
                          foot_l=(.17, .10, .085), foot_r=(.15, -.20, .13), sole_r=(50, 10), hand=(.26, -.16, -.46))
    roar = HEADLESS.but(at=(0, .04, .93), hips=(-8, 0, 0), spine=(-18, 0, 0), chest=(-26, 0, 0), hand=(.56, .04, .02),
                        elbow=(.5, -.6, -1), wrist=(-35, 20))
    keys = keyed((0, STAND), (.08, BEHEADED), (.30, BEHEADED.towards(STAND, .5)), (.95, sunk.plus(at=(0, 0, .05))),
                 (1.15, sunk), (2.1, sunk.plus(chest=(4, 0, 0))), (2.5, heaved), (2.9, sunk.plus(chest=(0, -8, 6))),
                 (3.6, heaved.plus(chest=(-4, -12, 0))),
                 (4.1, sunk), (5.0, sunk), (5.7, heaved), (6.7, lifted), (7.2, HEADLESS.plus(chest=(14, 0, 0))),
                 (ROARS + .12, roar), (8.4, roar.plus(chest=(3, 0, 0))), (RISEN, HEADLESS), footfalls=[.95])

    def convulsed(time):
        cramps = sum(pulse(time / RISEN, at / RISEN, .006) for at in (1.5, 1.7, 2.5, 3.4, 3.6, 3.8, 4.6, 5.6, 5.8))
        tremor = min(max(time - ROARS, 0) / .1, max(8.5 - time, 0) / .3, 1) * wave(11 * time)
        return keys.pose(time).plus(chest=(-9 * cramps, 3 * tremor, 6 * cramps + 3 * tremor),
                                    hand_l=(.06 * cramps, .02 * tremor, .10 * cramps),
                                    hand_r=(.04 * cramps, -.02 * tremor, .05 * cramps))

    return Clip(keys.length, convulsed, footfalls=keys.footfalls)


def lash():
    """The body is only the handle of the whip: it leans back and jerks its chest forward."""
    back = HEADLESS.but(at=(0, -.12, .86), hips=(-10, 0, 0), spine=(-16, 0, 0), chest=(-26, 0, 0), hand=(.30, .26, -.30),
                        elbow=(.6, -.5, -.6))
    thrown = HEADLESS.but(at=(0, .16, .88), hips=(6, 0, 0), spine=(2, 0, 0), chest=(-2, 0, 0), neck=(-10, 0, 0),
                          foot_l=(.17, .30, .085), hand=(.34, -.42, -.20), elbow=(.6, -1, .2))
    return keyed((0, HEADLESS), (.34, back), (.52, back.plus(at=(0, -.02, -.01))), (LASHES, thrown),
                 (.84, thrown.plus(at=(0, -.02, -.02))), (1.2, HEADLESS), blows=[LASHES], footfalls=[LASHES])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(3.2, stand),
    "Walk": gait(WALK, 1.05, *both(stance=.60, lift=.04, out=.13, ahead=.03, heel=14, push=20, toes_out=12), tow),
    "Rebirth": rebirth(),
    "RebornIdle": cycle(2, wait),
    "RebornRun": gait(RUN, .62, *both(stance=.55, lift=.09, out=.17, heel=4, push=26, toes_out=18), scurry),
    "RebornAttack": lash(),
}

write("msreborn_shirt", CLIPS, skeleton.humanoid())
