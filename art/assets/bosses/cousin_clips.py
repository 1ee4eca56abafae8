"""The cousin's clips. He carries the hydrant over his shoulder, and runs like a wall once his hands are free."""
from assets.bosses._boss import paced, write_clips
from assets.bosses.cousin import LOOK, SCALE
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.person import BodyPart
from kit.figure.pose import UPRIGHT

WALK, RUN = 7, 16
STRIKES, LANDS, HAMMERS, THROWS, ROARS = .95, 1.02, .90, 1.0, .80

STAND = UPRIGHT.but(
    at=(0, 0, .965), hips=(2, 0, 0), spine=(4, 0, 0), chest=(4, 0, -6), neck=(4, 0, 2), head=(-8, 0, 4), jaw=4,
    foot_l=(.13, .10, .095), foot_r=(.13, -.08, .095), sole=(0, 14), knee=10,
    hand_l=(.22, .10, -.56), elbow_l=(1, -.6, 0), wrist_l=(6, 20), hand_r=(.12, .34, -.08), elbow_r=(.7, .1, -1),
    wrist_r=(-10, -55))


def idle(t):
    """Breathes with his shoulders and shifts the weight on them."""
    breath, heave = wave(2 * t), pulse(t, .58, .06)
    return STAND.plus(at=(.014 * wave(t), 0, .006 * breath), hips=(0, 2 * wave(t), 0), chest=(-3 * breath, 0, 3 * wave(t)),
                      head=(2 * breath, 7 * pulse(t, .28, .07), 12 * wave(t, .15)),
                      hand_l=(.01 * breath, .02 * wave(t), .012 * breath),
                      hand_r=(0, -.02 * heave, .012 * breath + .07 * heave))


def struts(t):
    """The shoulders go to and fro over small hips, like a wardrobe that is walked across a room."""
    fall = pulse(t, .06, .07) + pulse(t, .56, .07)
    return STAND.plus(at=(.024 * wave(t, -.03), .02, -.045 - .018 * fall), hips=(5, -4 * wave(t), -7 * wave(t, .25)),
                      spine=(3 * fall, 5 * wave(t, -.06), 5 * wave(t, .25)),
                      chest=(2 + 3 * fall, 5 * wave(t, -.1), 11 * wave(t, .23)),
                      neck=(0, -3 * wave(t, -.1), -6 * wave(t, .23)), head=(-4 - 3 * fall, -4 * wave(t, -.1),
                                                                            -8 * wave(t, .22)),
                      hand_l=(.05, -.26 * wave(t, .22), .06 * fall + .04), hand_r=(0, .02 * wave(t), -.03 * fall))


def runs(t):
    """Head down, shoulder first, and both fists pumping."""
    drive = wave(t, .25)
    return STAND.but(at=(0, .04, .88), hips=(18, 0, 0), spine=(12, 0, 0), chest=(10, 0, 0), neck=(-8, 0, 0), head=(-24, 0, 0),
                     jaw=14, elbow=(1, -.7, 0), wrist=(10, 20)).plus(
        at=(.018 * wave(t), 0, .035 * wave(2 * t, .12)), hips=(0, -3 * wave(t), -10 * drive), spine=(0, 2 * wave(t), 6 * drive),
        chest=(3 * wave(2 * t), 3 * wave(t), 16 * drive), head=(-3 * wave(2 * t), 0, -12 * drive)).but(
        hand_l=(.20, .14 - .40 * drive, -.34 - .10 * drive), hand_r=(.20, .14 + .40 * drive, -.34 + .10 * drive))


HIGH = STAND.but(at=(0, -.08, .985), hips=(-6, 0, 6), spine=(-6, 0, 6), chest=(-12, 0, 14), neck=(6, 0, -6), head=(8, 0, -14),
                 jaw=20, foot_l=(.14, .16, .095), foot_r=(.16, -.14, .095), hand_r=(.14, -.04, .58), elbow_r=(1, .1, -.2),
                 wrist_r=(-10, -90), hand_l=(.30, .50, .04), elbow_l=(1, -.2, -.5), wrist_l=(10, 30))


def fells():
    """The hydrant goes up behind him as far as it will, hangs there, and comes down on the hero from above."""
    stepping = HIGH.but(at=(0, .24, .96), hips=(4, 0, 2), spine=(-4, 0, 0), foot_l=(.14, .56, .20), foot_r=(.16, -.06, .13),
                        sole_r=(26, 14))
    down = STAND.but(at=(0, .60, .80), hips=(26, 0, 6), spine=(16, 0, 4), chest=(16, 0, 24), neck=(-10, 0, -12),
                     head=(-30, 0, -20), jaw=24, foot_l=(.15, .92, .095), foot_r=(.16, .06, .17), sole_r=(44, 14), knee=14,
                     hand_r=(-.12, .62, -.22), elbow_r=(.4, -.2, -1), wrist_r=(-30, -90), hand_l=(.36, -.26, -.34),
                     elbow_l=(1, -.8, .2))
    buried = down.plus(at=(0, .02, -.05), spine=(4, 0, 0)).but(hand_r=(-.14, .52, -.40))
    wrenched = down.but(at=(0, .40, .84), hips=(14, 0, 4), spine=(6, 0, 0), chest=(4, 0, 4), head=(-16, 0, 0), jaw=8,
                        foot_r=(.16, .06, .095), sole_r=(0, 14), hand_r=(.10, .46, -.30))
    back = STAND.plus(at=(0, .16, -.02)).but(foot_l=(.13, .44, .17), foot_r=(.13, .02, .095), hand_r=(.16, .44, -.10))
    return keyed((0, STAND), (.20, STAND.plus(at=(0, .02, -.05), hips=(6, 0, 0), hand_r=(0, .02, -.06))), (.46, HIGH),
                 (.68, HIGH.plus(at=(0, -.02, .01), chest=(-4, 0, 2), hand_r=(0, -.02, .01))), (.82, stepping), (STRIKES, down),
                 (1.08, buried), (1.30, buried.plus(at=(0, -.01, .01))), (1.58, wrenched), (1.86, back), (2.15, STAND),
                 blows=[LANDS], footfalls=[STRIKES], events=[("AnimatorEventAttackEnd", LANDS)])


def sweeps():
    """From far behind his right shoulder, round in front of him and past."""
    drawn = STAND.but(at=(-.03, -.06, .93), hips=(2, 0, -22), spine=(0, 0, -16), chest=(-4, -6, -26), neck=(4, 0, 20),
                      head=(-6, 4, 36), jaw=14, foot_l=(.15, .20, .095), foot_r=(.17, -.20, .095), hand_r=(.62, -.16, .10),
                      elbow_r=(.4, -.2, -1), wrist_r=(-30, -90), hand_l=(-.04, .52, -.10), elbow_l=(1, 0, -.3),
                      wrist_l=(10, 40))
    swung = STAND.but(at=(.02, .44, .84), hips=(14, 0, 16), spine=(10, 0, 12), chest=(8, 4, 18), neck=(-4, 0, -12),
                      head=(-18, 0, -22), jaw=24, foot_l=(.16, .72, .095), foot_r=(.18, -.02, .15), sole_r=(38, 14), knee=16,
                      hand_r=(.04, .62, -.30), elbow_r=(.4, -.2, -1), wrist_r=(-10, -90), hand_l=(.46, -.10, -.32),
                      elbow_l=(1, -.6, .2))
    past = swung.plus(hips=(0, 0, 8), spine=(0, 0, 8), chest=(0, 0, 16)).but(hand_r=(-.44, .48, -.26))
    home = STAND.plus(at=(0, .14, -.03)).but(foot_l=(.13, .38, .16), foot_r=(.13, .0, .095), hand_r=(.06, .48, -.14))
    return keyed((0, STAND), (.20, STAND.plus(chest=(2, 0, 8)).but(hand_r=(.34, .36, .10))), (.48, drawn),
                 (.72, drawn.plus(at=(0, -.02, -.01), chest=(0, 0, -4), hand_r=(.0, -.03, .02))),
                 (.86, drawn.towards(swung, .45).but(foot_l=(.16, .52, .17))), (STRIKES, swung), (1.14, past),
                 (1.36, past.plus(at=(0, -.02, 0), chest=(0, 0, 3))), (1.72, home), (2.05, STAND),
                 blows=[LANDS], footfalls=[STRIKES], events=[("AnimatorEventAttackEnd", LANDS)])


FREE = STAND.but(hand_r=(.22, .10, -.56), elbow_r=(1, -.6, 0), wrist_r=(6, 20), chest=(6, 0, 0), neck=(4, 0, 0),
                 head=(-10, 0, 0))


def stands_free(t):
    """Without his load he can't keep still."""
    breath = wave(3 * t)
    return FREE.plus(at=(.016 * wave(t), 0, -.02 + .010 * breath), hips=(4, 2 * wave(t), 0),
                     chest=(2 - 4 * breath, 0, 4 * wave(t)), head=(3 * breath, 0, 9 * wave(t, .1)), jaw=6 + 5 * breath,
                     hand=(.05 + .012 * breath, .06 + .02 * wave(2 * t), .05 + .02 * breath))


def hammers():
    """Both fists, joined over his head, and all of him behind them."""
    raised = HIGH.but(hips=(-8, 0, 0), spine=(-8, 0, 0), chest=(-14, 0, 0), neck=(10, 0, 0), head=(8, 0, 0),
                      hand=(-.16, -.02, .58), elbow=(1, .1, -.2), wrist=(0, 10))
    stepping = raised.but(at=(0, .50, .95), hips=(6, 0, 0), foot_l=(.14, .92, .24), foot_r=(.16, .14, .16), sole_r=(34, 14))
    down = STAND.but(at=(0, 1.05, .74), hips=(32, 0, 0), spine=(18, 0, 0), chest=(16, 0, 0), neck=(-10, 0, 0), head=(-34, 0, 0),
                     jaw=26, foot_l=(.15, 1.34, .095), foot_r=(.16, .54, .17), sole_r=(46, 14), knee=18, hand=(-.16, .56, -.30),
                     elbow=(1, -.3, 0), wrist=(0, 20))
    buried = down.plus(at=(0, .01, -.04), spine=(4, 0, 0)).but(hand=(-.16, .46, -.46))
    rising = FREE.plus(at=(0, .66, -.06), hips=(10, 0, 0)).but(foot_l=(.14, .90, .18), foot_r=(.15, .54, .095))
    back = FREE.plus(at=(0, .28, -.03)).but(foot_l=(.13, .44, .095), foot_r=(.14, .22, .18))
    return keyed((0, FREE), (.16, FREE.plus(at=(0, 0, -.08), hips=(10, 0, 0)).but(hand=(.06, .44, -.36))), (.42, raised),
                 (.62, raised.plus(at=(0, -.03, .01), chest=(-4, 0, 0))), (.76, stepping), (HAMMERS, down), (1.02, buried),
                 (1.20, buried.plus(at=(0, -.01, .01))), (1.50, rising), (1.78, back), (2.0, FREE),
                 blows=[HAMMERS], footfalls=[HAMMERS], events=[("AnimatorEventAttackEnd", HAMMERS)])


def throws():
    """He turns the hydrant once over his head, leans back, and lets go."""
    lifted = HIGH.but(at=(0, -.02, .97), chest=(-4, 0, 4), hand_r=(.30, .20, .50), jaw=8)
    circling = HIGH.but(at=(0, -.04, .96), chest=(-6, -6, -8), hand_r=(.46, -.10, .44))
    drawn = HIGH.but(at=(-.02, -.14, .92), hips=(-8, 0, -14), spine=(-8, 0, -10), chest=(-12, -4, -18), neck=(6, 0, 14),
                     head=(0, 0, 26), foot_l=(.14, .22, .095), foot_r=(.17, -.24, .095), hand_r=(.34, -.30, .42),
                     hand_l=(.10, .60, .12))
    thrown = STAND.but(at=(.02, .26, .90), hips=(16, 0, 12), spine=(12, 0, 10), chest=(12, 0, 18), neck=(-6, 0, -12),
                       head=(-24, 0, -20), jaw=26, foot_l=(.15, .52, .095), foot_r=(.17, -.10, .16), sole_r=(40, 14), knee=14,
                       hand_r=(-.02, .64, .14), elbow_r=(1, -.3, -.2), wrist_r=(-30, -90), hand_l=(.42, -.20, -.36),
                       elbow_l=(1, -.8, .2))
    through = thrown.plus(at=(0, .03, -.04), spine=(6, 0, 4)).but(hand_r=(-.30, .42, -.40))
    return keyed((0, STAND), (.22, lifted), (.42, circling), (.62, drawn),
                 (.82, drawn.plus(at=(0, -.02, 0), chest=(-3, 0, -3), hand_r=(0, -.02, .01))), (THROWS, thrown),
                 (1.16, through), (1.42, through.plus(at=(0, -.01, 0))), (1.9, FREE), blows=[THROWS], footfalls=[THROWS],
                 events=[("AnimatorEventThrowSound", .20), ("AnimatorEventThrowStart", THROWS)])


ROARING = STAND.but(at=(0, .02, .93), hips=(-2, 0, 0), spine=(-8, 0, 0), chest=(-18, 0, 0), neck=(-14, 0, 0), head=(-18, 0, 0),
                    jaw=34, foot_l=(.20, .12, .095), foot_r=(.20, -.10, .095), knee=18, hand_l=(.56, .06, -.02),
                    elbow_l=(.4, -.6, -1), wrist_l=(-10, 40), hand_r=(.44, .14, .30), elbow_r=(.8, -.2, -1))


def roars(t):
    shake = wave(9 * t)
    return ROARING.plus(at=(.005 * shake, 0, .008 * wave(2 * t)), chest=(3 * wave(2 * t), 2 * shake, 9 * wave(t)),
                        head=(4 * wave(3 * t), 4 * shake, 16 * wave(t, .1)), jaw=4 * shake,
                        hand=(0, .02 * wave(2 * t), .03 * wave(t, .3)))


def begins_to_roar():
    """He fills himself, and the seams of the coat creak."""
    low = STAND.but(at=(0, .02, .88), hips=(16, 0, 0), spine=(12, 0, 0), chest=(16, 0, 0), neck=(10, 0, 0), head=(10, 0, 0),
                    knee=18, hand=(.10, .38, -.36), elbow=(1, -.2, 0))
    return keyed((0, STAND), (.32, low), (.58, low.plus(at=(0, -.01, .02), chest=(-4, 0, 0))),
                 (ROARS, ROARING.plus(chest=(-4, 0, 0))), (1.0, roars(0)), footfalls=[ROARS])


def flinches():
    struck = FREE.plus(at=(0, -.14, -.02), hips=(-10, 0, 8), spine=(-8, 5, 4), chest=(-12, 0, 16), neck=(-8, 0, 0),
                       head=(-10, 12, 14)).but(jaw=22, foot_r=(.15, -.24, .095), hand_l=(.46, .26, .04),
                                               hand_r=(.52, -.04, -.20))
    return keyed((0, FREE), (.10, struck), (.34, struck.towards(FREE, .35)), (.75, FREE))


def sits_down():
    """Too heavy above to stay up: he reels, sits down with a crash, props himself on a fist that slips, and his head sinks."""
    struck = FREE.plus(at=(0, -.16, -.02), hips=(-10, 0, 6), spine=(-8, 4, 0), chest=(-16, 0, 10), neck=(-12, 0, 0),
                       head=(-16, 10, 0)).but(jaw=30, foot_r=(.16, -.24, .095), hand=(.54, .10, .10), elbow=(.6, -.6, -.6))
    reeling = struck.but(at=(.03, -.42, .90), hips=(6, 6, -4), spine=(8, 5, 0), chest=(8, 6, -6), head=(4, -12, 0),
                         foot_l=(.14, -.20, .095), foot_r=(.17, -.48, .095), hand=(.44, .34, -.16))
    tipping = reeling.but(at=(0, -.66, .70), hips=(-14, 0, 0), spine=(10, 0, 0), chest=(10, 0, 0), head=(6, 0, 0),
                          foot_l=(.18, -.16, .095), foot_r=(.20, -.30, .095), hand=(.36, .46, -.10))
    sitting = STAND.but(at=(0, -.82, .15), hips=(-16, 0, 0), spine=(12, 0, 0), chest=(16, 0, 0), neck=(10, 0, 0),
                        head=(8, 0, 0), jaw=16, foot_l=(.30, -.02, .10), foot_r=(.28, -.10, .10), sole=(-26, 20), knee=16,
                        hand_l=(.36, .20, -.56), hand_r=(.40, -.16, -.56), elbow=(1, -.4, .2), wrist=(0, 30))
    bounced = sitting.plus(at=(0, -.01, .04), head=(8, 0, 0))
    propped = sitting.plus(at=(0, .02, .05), hips=(8, -6, 0), chest=(-6, -6, 0), head=(-26, 6, 0)).but(
        jaw=24, hand_r=(.42, .02, -.56))
    slumped = sitting.but(hips=(-6, 4, 0), spine=(26, 4, 0), chest=(26, 5, 6), neck=(22, 0, 0), head=(22, 10, 0), jaw=20,
                          hand_l=(.22, .36, -.46), hand_r=(.24, .34, -.46), wrist=(20, 50))
    return keyed((0, FREE), (.12, struck), (.55, reeling), *dropping((.76, tipping), (1.12, sitting)), (1.24, bounced),
                 (1.38, sitting), (1.80, propped), (2.10, propped.plus(head=(4, 0, 0))),
                 *dropping((2.22, propped.towards(slumped, .15)), (2.62, slumped)), (2.78, slumped.plus(chest=(-3, 0, 0))),
                 (2.98, slumped), (3.4, slumped), footfalls=[1.12, 2.60])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(4, idle),
    "Walk": paced(WALK, SCALE, gait, .94, *both(stance=.60, lift=.10, out=.11, heel=14, push=34, toes_out=12), struts),
    "Run": paced(RUN, SCALE, gait, .62, *both(stance=.34, lift=.24, out=.10, ahead=-.06, heel=4, push=48, toes_out=8), runs),
    "Fell": fells(),
    "Sweep": sweeps(),
    "Free": cycle(2.4, stands_free),
    "Hammer": hammers(),
    "Throw": throws(),
    "Hit": flinches(),
    "RoarStart": begins_to_roar(),
    "Roar": cycle(1.6, roars),
    "RoarEnd": keyed((0, roars(0)), (.34, ROARING.towards(STAND, .6)), (.8, STAND)),
    "Die": sits_down(),
}

if __name__ == "__main__":
    write_clips("ms_cousin", CLIPS, BodyPart(LOOK).skeleton, SCALE)
