"""The Butcher's clips. The weight of his belly and of two cleavers rolls through everything he does."""
from assets.bosses._boss import paced, write_clips
from assets.bosses.butcher import LOOK, SCALE
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.person import BodyPart
from kit.figure.pose import UPRIGHT

WALK, FLEE = 2.5, 2.2
CHOPS, THROWS, DRAWS, ROARS = 1.0, (.62, .86), .56, .90

STAND = UPRIGHT.but(
    at=(0, -.02, .745), hips=(-4, 0, 0), spine=(-3, 0, 0), chest=(6, 0, 0), neck=(10, 0, 0), head=(-6, 0, 0),
    foot_l=(.26, .05, .104), foot_r=(.26, -.04, .104), sole=(0, 18), knee=14,
    hand=(.27, .16, -.48), elbow=(1, -.5, .1), wrist=(0, -88))


def idle(t):
    """Breathes with the whole belly, and weighs his blades."""
    breath, heft = wave(2 * t), pulse(t, .62, .06)
    return STAND.plus(at=(.02 * wave(t), 0, .010 * breath), hips=(0, 2 * wave(t), 0), spine=(2 * breath, -2 * wave(t), 0),
                      chest=(-3 * breath, 0, 3 * wave(t)), head=(3 * breath, 9 * pulse(t, .3, .08) - 7 * heft, 8 * wave(t)),
                      hand_l=(0, .02 * wave(t), .010 * breath), hand_r=(0, .05 * heft, .10 * heft),
                      wrist_r=(0, -8 * heft))


def waddle(t):
    """From one leg to the other like a barrel; the blades swing after it."""
    over, fall = wave(t, -.03), pulse(t, .05, .07) + pulse(t, .55, .07)
    return STAND.plus(at=(.065 * over, .02, -.035 - .022 * fall), hips=(4, -7 * over, -9 * wave(t, .25)),
                      spine=(3 * fall, 6 * wave(t, -.1), 4 * wave(t, .25)),
                      chest=(3 + 3 * fall, 5 * wave(t, -.16), 9 * wave(t, .22)),
                      head=(-3 - 3 * fall, -5 * wave(t, -.16), -7 * wave(t, .2)),
                      hand_l=(.02, -.12 * wave(t, .16), .04 * fall), hand_r=(.02, .12 * wave(t, .16), .04 * fall))


def scuttle(t):
    """Away, bent double, the blades crossed over his back like a shell."""
    over = wave(t, -.03)
    return STAND.plus(at=(.045 * over, .04, -.05 + .018 * wave(2 * t, .1)), hips=(16, -5 * over, -8 * wave(t, .25)),
                      spine=(8, 4 * over, 4 * wave(t, .25)), chest=(8, 4 * over, 6 * wave(t, .25)), neck=(-6, 0, 0),
                      head=(-4, 8 * over, 34 * wave(t, .1))).but(
        hand_l=(.18, .02 + .04 * wave(2 * t), .40), hand_r=(.18, .02 - .04 * wave(2 * t), .40), elbow=(1, .3, -.2),
        wrist=(10, 20))


RAISED = STAND.but(at=(0, -.10, .755), hips=(-8, 0, 0), spine=(-8, 0, 0), chest=(-12, 0, 0), neck=(14, 0, 0), head=(8, 0, 0),
                   hand=(.20, -.02, .56), elbow=(1, -.1, -.2), wrist=(-6, 10))


def chop():
    """Both blades go up as far as they will, hang there, and come down with all of him behind them."""
    stepping = RAISED.but(at=(0, .30, .74), hips=(2, 0, 0), spine=(-6, 0, 0), foot_l=(.26, .60, .22), foot_r=(.26, .06, .14),
                          sole_l=(-14, 16), sole_r=(30, 18))
    down = STAND.but(at=(0, .92, .64), hips=(24, 0, 0), spine=(15, 0, 0), chest=(14, 0, 0), neck=(-10, 0, 0), head=(-26, 0, 0),
                     foot_l=(.26, 1.14, .104), foot_r=(.26, .44, .17), sole_r=(42, 18), knee=18,
                     hand=(.05, .48, -.36), elbow=(1, -.3, .1), wrist=(0, 0))
    buried = down.plus(at=(0, .01, -.03), spine=(5, 0, 0)).but(hand=(.04, .36, -.48))
    rising = STAND.plus(at=(0, .62, -.02), hips=(8, 0, 0)).but(foot_l=(.26, .84, .20), foot_r=(.26, .44, .104))
    back = STAND.plus(at=(0, .26, -.02)).but(foot_l=(.26, .40, .104), foot_r=(.26, .20, .20))
    return keyed((0, STAND), (.18, STAND.plus(at=(0, 0, -.06), hips=(6, 0, 0)).but(hand=(.24, .36, -.30))), (.44, RAISED),
                 (.66, RAISED.plus(at=(0, -.03, .01), chest=(-4, 0, 0), hand=(0, -.02, .01))), (.84, stepping), (CHOPS, down),
                 (1.12, buried), (1.32, buried.plus(at=(0, -.01, .01))), (1.66, rising), (1.95, back), (2.2, STAND),
                 blows=[CHOPS], footfalls=[CHOPS], events=[("AnimationNearAttackEnd", CHOPS)])


def throw():
    """The left one over the shoulder, and with the same turn the right one after it."""
    left, right = THROWS
    wound = STAND.but(at=(0, -.10, .73), hips=(-6, 0, 14), spine=(-6, 0, 10), chest=(-10, 0, 14), neck=(10, 0, -8),
                      head=(4, 0, -22), foot_l=(.26, .16, .104), hand_l=(.30, -.22, .42), elbow_l=(1, -.1, -.1),
                      hand_r=(.46, .22, .30), elbow_r=(1, -.1, -.2), wrist_l=(-10, 20))
    thrown = STAND.but(at=(0, .12, .70), hips=(10, 0, -16), spine=(8, 0, -12), chest=(8, 0, -18), neck=(0, 0, 10),
                       head=(-12, 0, 28), foot_l=(.26, .30, .104), hand_l=(.02, .60, .02), elbow_l=(1, -.1, -.3),
                       hand_r=(.32, -.24, .44), elbow_r=(1, -.1, -.1), wrist_r=(-10, 20))
    both = thrown.but(at=(0, .20, .68), hips=(14, 0, 14), spine=(8, 0, 12), chest=(10, 0, 16), head=(-14, 0, -22),
                      foot_r=(.26, .02, .16), sole_r=(34, 18), hand_l=(.16, .34, -.42), hand_r=(.02, .60, .0),
                      elbow_r=(1, -.1, -.3))
    return keyed((0, STAND), (.34, wound), (.48, wound.plus(at=(0, -.02, 0), hand_l=(0, -.03, .02))), (left, thrown),
                 (right, both), (1.02, both.plus(at=(0, .02, -.02)).but(hand_r=(-.08, .42, -.34))),
                 (1.5, STAND), blows=list(THROWS), footfalls=[left],
                 events=[("ThrowOutLeftBlade", left), ("ThrowOutRightBlade", right)])


def draw():
    """Reaches over both shoulders for the next pair."""
    grasping = STAND.but(at=(0, .02, .72), hips=(8, 0, 0), spine=(8, 0, 0), chest=(12, 0, 0), neck=(12, 0, 0), head=(8, 0, 0),
                         hand=(-.02, -.17, .24), elbow=(1, .2, 1), wrist=(30, 20))
    drawn = RAISED.plus(at=(0, .04, 0), chest=(4, 0, 0))
    return keyed((0, STAND), (.34, grasping), (DRAWS, grasping.plus(chest=(4, 0, 0), hand=(0, -.01, .01))), (.84, drawn),
                 (.98, drawn.plus(at=(0, 0, -.02))), (1.35, STAND), events=[("PickupBlades", DRAWS)])


def recoil():
    """Doubled up, both hands on the belly, then a step back."""
    struck = STAND.but(at=(0, -.16, .74), hips=(-10, 0, 8), spine=(-8, 4, 4), chest=(-14, 0, 10), neck=(-10, 0, 0),
                       head=(-20, 12, 10), hand=(.42, .22, .10), elbow=(.6, -.6, -.6), wrist=(-20, 40))
    doubled = STAND.but(at=(0, -.12, .64), hips=(16, 0, 0), spine=(14, 0, -4), chest=(16, 0, -4), neck=(14, 0, 0),
                        head=(10, -8, 0), foot_l=(.26, -.02, .104), foot_r=(.28, -.22, .104), hand=(.02, .42, -.30),
                        elbow=(1, .1, 0), wrist=(40, 30))
    return keyed((0, STAND), (.12, struck), (.40, doubled), (.66, doubled.plus(chest=(3, 4, 0), at=(0, 0, .02))), (1.0, STAND))


HUNCHED = STAND.but(at=(0, -.04, .64), hips=(14, 0, 0), spine=(12, 0, 0), chest=(16, 0, 0), neck=(14, 0, 0), head=(14, 0, 0),
                    knee=24, hand=(.14, .36, -.34), elbow=(1, .1, .3), wrist=(30, 30))
ROARING = STAND.but(at=(0, .02, .73), hips=(-2, 0, 0), spine=(-12, 0, 0), chest=(-18, 0, 0), neck=(-16, 0, 0), head=(-22, 0, 0),
                    foot_l=(.30, .10, .104), foot_r=(.30, -.08, .104), knee=22,
                    hand=(.54, .02, .14), elbow=(.3, -.5, -1), wrist=(-20, 40))


def roars(t):
    shake = wave(9 * t)
    return ROARING.plus(at=(.006 * shake, 0, .008 * wave(2 * t)), chest=(3 * wave(2 * t), 2 * shake, 8 * wave(t)),
                        head=(4 * wave(3 * t), 4 * shake, 14 * wave(t, .1)), hand=(0, .02 * wave(2 * t), .03 * wave(t, .3)))


def begin_roar():
    drawn_in = HUNCHED.plus(at=(0, -.02, .02), chest=(2, 0, 0))
    return keyed((0, STAND), (.34, HUNCHED), (.62, drawn_in), (.74, drawn_in.plus(at=(0, 0, -.02))),
                 (ROARS, ROARING.plus(chest=(-6, 0, 0))), (1.05, roars(0)), footfalls=[ROARS],
                 events=[("AnimatorEventSnarlStart", ROARS)])


def end_roar():
    return keyed((0, roars(0)), (.30, HUNCHED.towards(STAND, .4)), (.50, HUNCHED.towards(STAND, .3)), (.9, STAND))


SWOLLEN = STAND.but(at=(0, 0, .765), hips=(-8, 0, 0), spine=(-10, 0, 0), chest=(-12, 0, 0), neck=(4, 0, 0), head=(-4, 0, 0),
                    hand=(.46, .10, -.34), elbow=(1, -.4, .4), wrist=(10, 40))


def grow():
    """Two seconds in which he gets bigger: he curls up, strains in three heaves, and unfolds."""
    heave = [(time, HUNCHED.towards(SWOLLEN, share)) for time, share in
             ((.62, .22), (.74, .14), (1.06, .48), (1.18, .40), (1.56, .82), (1.68, .74))]
    return keyed((0, STAND), (.34, HUNCHED), *heave, (2.0, strains(0)))


def strains(t):
    return SWOLLEN.plus(chest=(4 * wave(2 * t), 0, 0), hand=(.02 * wave(2 * t), 0, .02 * wave(2 * t)),
                        head=(0, 5 * wave(t), 8 * wave(t)))


def fall():
    """To his knees, and over on the belly, on which he rocks until all is still."""
    struck = STAND.but(at=(0, -.18, .74), hips=(-12, 0, 6), spine=(-10, 4, 0), chest=(-16, 0, 8), neck=(-12, 0, 0),
                       head=(-24, 10, 0), foot_r=(.26, -.20, .13), hand=(.50, .10, .20), elbow=(.5, -.6, -.6), wrist=(-20, 40))
    reeling = struck.but(at=(.05, -.26, .70), hips=(2, 8, -6), spine=(6, 6, 0), chest=(4, 6, -8), head=(6, -14, 0),
                         foot_l=(.26, -.14, .104), foot_r=(.28, -.34, .104), hand=(.46, .20, -.10))
    kneeling = STAND.but(at=(0, -.10, .44), hips=(-2, 0, 0), spine=(6, 0, 0), chest=(10, 0, 0), neck=(14, 0, 0),
                         head=(16, 8, 0), limp=1, foot=(.25, -.32, .13), knee=10, hand=(.30, .14, -.50), elbow=(.6, -.6, 0),
                         wrist=(20, 30))
    lolling = kneeling.plus(at=(0, .03, -.01), chest=(5, 4, 0), head=(8, 0, 0))
    prone = STAND.but(at=(0, .30, .335), hips=(84, 0, 0), spine=(0, 0, 0), chest=(4, 0, 0), neck=(2, 0, -10), head=(-8, 0, -30),
                      limp=1, foot_l=(.30, -.34, .16), foot_r=(.34, -.30, .16), knee=20, hand_l=(.42, .24, -.44),
                      hand_r=(.46, .00, -.44), elbow=(1, 0, .3), wrist=(10, 70))
    nose_down = prone.plus(hips=(10, 0, 0), foot=(0, 0, .16), hand=(0, .05, .02))
    feet_down = prone.plus(hips=(-7, 0, 0), foot=(0, 0, -.06), hand=(0, 0, .05))
    return keyed((0, STAND), (.12, struck), (.55, reeling), *dropping((.70, reeling.towards(kneeling, .3)), (1.05, kneeling)),
                 (1.2, kneeling.plus(at=(0, 0, .02))), (1.55, lolling), *dropping((1.75, lolling.plus(hips=(8, 0, 0))),
                                                                                  (2.25, nose_down)),
                 (2.55, feet_down), (2.85, prone.plus(hips=(3, 0, 0), foot=(0, 0, .04))), (3.1, prone.plus(hips=(-1, 0, 0))),
                 (3.4, prone), (3.6, prone), footfalls=[1.05, 2.2])


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(4, idle),
    "Walk": paced(WALK, SCALE, gait, 1.35, *both(stance=.62, lift=.09, out=.25, heel=8, push=26, toes_out=18, swing_out=.04),
                  waddle),
    "Flee": paced(FLEE, SCALE, gait, 1.25, *both(stance=.56, lift=.12, out=.22, ahead=-.02, heel=4, push=36, toes_out=16),
                  scuttle),
    "Chop": chop(),
    "Throw": throw(),
    "Draw": draw(),
    "Hit": recoil(),
    "RoarStart": begin_roar(),
    "Roar": cycle(1.6, roars),
    "RoarEnd": end_roar(),
    "Grow": grow(),
    "Grown": cycle(1.8, strains),
    "GrowEnd": keyed((0, strains(0)), (.7, STAND)),
    "Die": fall(),
}

if __name__ == "__main__":
    write_clips("ms_butcher", CLIPS, BodyPart(LOOK).skeleton, SCALE)
