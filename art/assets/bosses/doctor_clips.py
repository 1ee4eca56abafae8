"""Doctor Edgar's clips. He moves like a wading bird, bowed to the side on which the arm hangs."""
from assets.bosses._boss import paced, write_clips
from assets.bosses.doctor import LOOK, SCALE
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.person import BodyPart
from kit.figure.pose import UPRIGHT

WALK, CHARGE = 4.4, 6
WALK_CYCLE, CHARGE_CYCLE = 1.08, .74
STRIKES, RECOVERED = .80, 2.05

STAND = UPRIGHT.but(
    at=(-.02, -.02, 1.22), hips=(4, -3, 0), spine=(10, -5, -4), chest=(12, -6, -4), neck=(4, 4, 2), head=(-20, 7, 4), jaw=0,
    foot_l=(.13, .08, .10), foot_r=(.15, -.08, .10), sole=(0, 16), knee=10,
    hand_l=(.02, .34, -.34), elbow_l=(.9, -.8, -.4), wrist_l=(40, 50), hand_r=(.16, .16, -.78), elbow_r=(.8, -.6, 0),
    wrist_r=(10, 30))


def idle(t):
    """Strokes the air with one hand; the needles of the other twitch by themselves."""
    twitch = pulse(t, .22, .02) + pulse(t, .27, .02) + pulse(t, .74, .025)
    return STAND.plus(at=(.012 * wave(t), 0, .008 * wave(2 * t)), chest=(2 * wave(2 * t), 2 * wave(t), 3 * wave(t)),
                      neck=(0, 0, 6 * wave(t, .2)), head=(0, 10 * pulse(t, .5, .09), 12 * wave(t, .2)),
                      hand_l=(.04 * wave(2 * t), .05 * wave(t), .05 * wave(2 * t, .25)),
                      wrist_l=(22 * wave(2 * t, .1), 20 * wave(t)), hand_r=(0, .02 * wave(t) + .02 * twitch, .03 * twitch),
                      wrist_r=(26 * twitch, -14 * twitch))


def stalk(t):
    """High knees, and a head that stays where it is while the body goes on."""
    return STAND.plus(at=(.03 * wave(t, -.03), 0, -.05 + .022 * wave(2 * t, .12)), hips=(2, -3 * wave(t), -7 * wave(t, .25)),
                      spine=(0, 2 * wave(t), 3 * wave(t, .25)), chest=(2 * wave(2 * t), 3 * wave(t, -.1), 6 * wave(t, .22)),
                      neck=(12 * wave(2 * t, .3), 0, 0), head=(-12 * wave(2 * t, .3), 0, -4 * wave(t, .22)),
                      hand_l=(0, .04 * wave(2 * t), .03 * wave(2 * t, .2)), hand_r=(.03, .14 * wave(t, .18), .03 * wave(2 * t)))


def charge(t):
    """The arm is carried high and far ahead of him, and drags him after it."""
    return STAND.but(at=(0, .02, 1.13), hips=(20, -2, 6), spine=(12, -4, 4), chest=(8, -4, 8), neck=(-10, 0, -6),
                     head=(-26, 4, -8)).plus(
        at=(.02 * wave(t), 0, .03 * wave(2 * t, .15)), hips=(0, -3 * wave(t), -8 * wave(t, .25)),
        chest=(3 * wave(2 * t), 0, 7 * wave(t, .25)), head=(-3 * wave(2 * t), 0, 0)).but(
        hand_r=(.14 + .04 * wave(t), .66 + .05 * wave(2 * t), .10 + .09 * wave(t, .2)), elbow_r=(1, -.2, -.4),
        wrist_r=(-20 + 16 * wave(2 * t), 40), hand_l=(.24, -.40 + .08 * wave(t), -.38), elbow_l=(.6, -1, .4), wrist_l=(10, 30))


def strike():
    """The arm swings up behind his head, where it hangs for a moment, and comes down and across with every needle."""
    drawn = STAND.but(at=(-.04, -.12, 1.20), hips=(-6, 0, -16), spine=(-4, -4, -12), chest=(-6, -8, -18), neck=(6, 0, 14),
                      head=(-8, 8, 28), foot_l=(.13, .18, .10), hand_r=(.48, -.22, .56), elbow_r=(1, -.2, -.2),
                      wrist_r=(-30, 30), hand_l=(.16, .58, .04), elbow_l=(1, -.2, -.4))
    struck = STAND.but(at=(.04, .50, 1.02), hips=(26, 0, 12), spine=(12, 0, 12), chest=(10, -4, 18), neck=(-8, 0, -10),
                       head=(-28, 0, -22), foot_l=(.13, .84, .10), foot_r=(.15, .04, .17), sole_r=(42, 16), knee=14,
                       hand_r=(.08, .80, .02), elbow_r=(1, -.1, -.3), wrist_r=(0, 40), hand_l=(.40, -.20, -.46),
                       elbow_l=(.7, -.9, 0))
    through = struck.plus(at=(0, .02, -.04), spine=(6, 0, 8), chest=(4, 0, 12)).but(hand_r=(-.30, .56, -.46), wrist_r=(30, 40))
    home = STAND.plus(at=(0, .20, -.04)).but(foot_l=(.13, .40, .16), foot_r=(.15, .12, .10))
    return keyed((0, STAND), (.18, STAND.towards(drawn, .5).but(hand_r=(.66, .14, .0))), (.40, drawn),
                 (.62, drawn.plus(at=(0, -.03, .01), hand_r=(0, -.03, .03), chest=(-3, 0, -3))), (STRIKES, struck),
                 (1.0, through), (1.34, home), (1.7, STAND), blows=[STRIKES], footfalls=[STRIKES],
                 events=[("AnimatorEventAttackEnd", STRIKES)])


CALLING = STAND.but(at=(0, -.05, 1.25), hips=(-6, 0, 0), spine=(-6, 0, 0), chest=(-10, 0, 0), neck=(-12, 0, 0),
                    head=(-22, 0, 0), hand_l=(.30, .10, .62), elbow_l=(1, -.1, -.3), wrist_l=(-10, 20), hand_r=(.40, .14, -.70))


def calls(t):
    """Beckons them out of their houses with the whole arm."""
    beckon = wave(2 * t)
    return CALLING.plus(at=(.02 * wave(t), 0, .010 * wave(2 * t)), chest=(3 * beckon, 0, 10 * wave(t)),
                        head=(4 * wave(2 * t), 0, 18 * wave(t)), hand_l=(.05 * wave(t), .20 * beckon, -.10 - .10 * beckon),
                        wrist_l=(40 * beckon, 0), hand_r=(0, .04 * wave(t), .02 * beckon))


def call_end():
    """And points at his man."""
    pointing = STAND.but(at=(0, .10, 1.16), hips=(12, 0, -10), chest=(4, 0, -16), neck=(-4, 0, 10), head=(-16, 0, 16),
                         foot_l=(.13, .34, .10), hand_l=(-.04, .74, .04), elbow_l=(1, -.1, -.2), wrist_l=(0, 60),
                         hand_r=(.34, -.06, -.78))
    return keyed((0, calls(0)), (.26, pointing), (.62, pointing.plus(at=(0, .01, 0))), (1.0, STAND))


COMMANDING = STAND.but(at=(0, .02, 1.18), hips=(2, 0, 0), spine=(-2, 4, 0), chest=(-4, 6, 6), neck=(-6, 0, 0),
                       head=(-14, -6, 10), foot_l=(.18, .14, .10), foot_r=(.20, -.10, .10), hand_l=(.12, .44, .44),
                       elbow_l=(1, -.2, -.5), wrist_l=(-60, 0), hand_r=(.40, .46, -.30), elbow_r=(1, -.3, 0), wrist_r=(-20, 40))


def commands(t):
    """Holds up the ball; a current runs through him."""
    shock = wave(11 * t) * (.4 + .6 * pulse(t, .35, .12) + .6 * pulse(t, .8, .10))
    return COMMANDING.plus(at=(.006 * shock, 0, .012 * wave(t)), chest=(2 * wave(t), 2 * shock, 5 * wave(t)),
                           head=(3 * shock, 5 * shock, 8 * wave(t)), hand_l=(.008 * shock, 0, .03 * wave(t)),
                           hand_r=(.03 * shock, .04 * wave(t), .03 * shock), wrist_r=(18 * shock, 0))


def command_end():
    """Flings it at the crowd."""
    flung = COMMANDING.but(at=(0, .16, 1.10), hips=(18, 0, -8), spine=(8, 0, -6), chest=(8, 0, -12), neck=(-6, 0, 8),
                           head=(-22, 0, 12), foot_l=(.16, .38, .10), hand_l=(.10, .72, .02), wrist_l=(-20, 40),
                           hand_r=(.42, .56, .10))
    return keyed((0, commands(0)), (.14, COMMANDING.plus(at=(0, -.04, .02), chest=(-6, 0, 0), hand_l=(0, -.10, .06))),
                 (.34, flung), (.58, flung.plus(at=(0, .01, -.01))), (1.0, STAND))


def laughs(t):
    """From the knees up, holding his side."""
    shake = wave(8 * t) * (.55 + .45 * wave(t))
    return STAND.but(at=(0, -.04, 1.20), hips=(4, 0, 0), spine=(4, 0, 0), chest=(4, 0, 0), neck=(-4, 0, 0), head=(-20, 0, 0),
                     hand_l=(-.16, .24, -.36), elbow_l=(1, -.2, -.1), wrist_l=(50, 30), hand_r=(.38, .20, -.70),
                     elbow_r=(1, -.5, 0)).plus(
        at=(0, 0, .014 * shake), spine=(8 * wave(t), 0, 0), chest=(6 * wave(t) + 3 * shake, 0, 3 * wave(t, .2)),
        neck=(-4 * wave(t), 0, 0), head=(-12 * wave(t) + 4 * shake, 10 * wave(t, .2), 10 * wave(t)),
        hand_l=(0, 0, .015 * shake), hand_r=(0, .03 * wave(t), .04 * shake))


def pain():
    """The arm has a will of its own: he fights it down, it throws him about, and then it is the arm that leads."""
    seized = STAND.but(at=(-.04, -.04, 1.10), hips=(12, -8, -10), spine=(16, -8, -8), chest=(18, -8, -10), neck=(10, 0, 0),
                       head=(0, 10, -10), knee=22, hand_r=(.02, .46, -.50), elbow_r=(1, -.2, .2), wrist_r=(30, 40),
                       hand_l=(-.30, .40, -.44), elbow_l=(1, 0, 0), wrist_l=(30, 60))
    thrown = STAND.but(at=(-.06, -.14, 1.20), hips=(-10, -10, -12), spine=(-10, -8, -8), chest=(-14, -10, -12),
                       neck=(-10, 0, 0), head=(-18, 14, 12), foot_l=(.15, .16, .10), hand_r=(.62, .10, .40),
                       elbow_r=(1, -.3, -.2), wrist_r=(-30, 30), hand_l=(.34, .30, -.30))
    leading = charge(0).but(foot_l=(.13, .16, .10), foot_r=(.15, -.14, .10))
    return keyed((0, STAND), (.20, seized), (.42, seized.plus(at=(.02, 0, -.02), chest=(4, 6, 6))),
                 (.62, seized.plus(chest=(-4, -4, -4))), (.86, thrown),
                 (1.02, thrown.plus(at=(.03, 0, 0), chest=(6, 8, 8), hand_r=(-.03, .06, -.10))), (1.20, thrown),
                 (1.48, seized.plus(at=(0, .02, -.04))), (1.84, leading.plus(at=(0, -.06, -.03))), (2.15, leading),
                 events=[("AnimatorEventPainEnd", RECOVERED)])


def flinch(side):
    struck = STAND.plus(at=(-.04 * side, -.12, -.02), hips=(-10, -6 * side, 6 * side), spine=(-8, -6 * side, 0),
                        chest=(-10, -8 * side, 14 * side), neck=(-8, 0, 0),
                        head=(-6, -14 * side, 14 * side)).but(hand_l=(.30, .36, .06), hand_r=(.42, .26, -.56))
    return keyed((0, STAND), (.08, struck), (.28, struck.towards(STAND, .35)), (.65, STAND))


def folded():
    """Reels, and folds up joint by joint like a rule; the arm is the last to lie still."""
    reeling = STAND.but(at=(0, -.22, 1.18), hips=(-12, 4, 10), spine=(-12, 4, 0), chest=(-14, 6, 12), neck=(-12, 0, 0),
                        head=(-18, 12, 10), foot_l=(.14, -.10, .10), foot_r=(.16, -.30, .13), hand_l=(.44, .30, .30),
                        elbow_l=(.6, -.5, -.6), hand_r=(.60, .24, -.10))
    kneeling = STAND.but(at=(0, -.06, .62), hips=(4, 0, 0), spine=(10, -6, 0), chest=(14, -8, 0), neck=(14, 0, 0),
                         head=(10, 8, 0), limp=1, foot=(.14, -.52, .12), knee=10, hand_l=(.08, .20, -.62),
                         hand_r=(.20, .24, -.70), wrist=(30, 30))
    sitting = kneeling.but(at=(.02, -.04, .50), hips=(0, -6, 0), spine=(18, -8, 0), chest=(18, -10, 0), foot_l=(.36, -.36, .12),
                           foot_r=(-.16, -.40, .12), knee=-40, hand_l=(.12, .22, -.58), hand_r=(.30, .30, -.60))
    lying = STAND.but(at=(-.40, -.06, .17), hips=(20, -80, -10), spine=(14, -6, 0), chest=(12, -4, 6), neck=(14, -10, 0),
                      head=(10, -14, 0), limp=1, foot_l=(.16, -.10, .14), foot_r=(-.26, -.34, .10), knee_l=-6, knee_r=0,
                      hand_l=(-.20, .36, -.36), elbow_l=(1, 0, .2), hand_r=(.10, .76, .10), elbow_r=(.3, 0, 1), wrist=(20, 40))
    clutch = lying.plus(hand_r=(0, -.10, .10), head=(0, 6, 0)).but(wrist_r=(60, 40))
    return keyed((0, STAND), (.12, reeling.towards(STAND, .4)), (.42, reeling), *dropping((.62, reeling.towards(kneeling, .35)),
                                                                                          (.98, kneeling)),
                 (1.14, kneeling.plus(at=(0, 0, .02))), (1.46, sitting), *dropping((1.62, sitting.towards(lying, .12)),
                                                                                   (2.0, lying)),
                 (2.12, lying.plus(at=(0, 0, .03))), (2.28, lying), (2.5, clutch), (2.64, lying), (2.78, clutch), (3.0, lying),
                 (3.2, lying), footfalls=[.98, 2.0])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(4, idle),
    "Walk": paced(WALK, SCALE, gait, WALK_CYCLE, *both(stance=.60, lift=.24, out=.12, heel=14, push=34, toes_out=14), stalk),
    "Charge": paced(CHARGE, SCALE, gait, CHARGE_CYCLE, *both(stance=.42, lift=.30, out=.11, ahead=-.08, heel=6, push=46,
                                                             toes_out=10), charge),
    "Strike": strike(),
    "CallStart": keyed((0, STAND), (.4, calls(0))),
    "Call": cycle(1.5, calls),
    "CallEnd": call_end(),
    "CommandStart": keyed((0, STAND), (.45, commands(0))),
    "Command": cycle(2, commands),
    "CommandEnd": command_end(),
    "LaughStart": keyed((0, STAND), (.35, laughs(0))),
    "Laugh": cycle(1.3, laughs),
    "LaughEnd": keyed((0, laughs(0)), (.6, STAND)),
    "Pain": pain(),
    "Hit1": flinch(1),
    "Hit2": flinch(-1),
    "Die": folded(),
}

if __name__ == "__main__":
    write_clips("ms_doctor", CLIPS, BodyPart(LOOK).skeleton, SCALE)
