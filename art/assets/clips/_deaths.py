"""Deaths from standing: the shot, a moment of lost balance, the drop, and a bounce on the ground."""
from assets.clips._flinches import BODY_HIT, HEAD_HIT, arm_hit, leg_hit
from assets.clips._poses import KNEEL, PRONE, STAND, SUPINE, moved
from kit.figure.motion import dropping, keyed

ON_LEFT_SIDE = SUPINE.but(
    at=(.55, -.05, .17), hips=(0, 86, 18), spine=(10, 0, 4), chest=(12, 2, 8), neck=(10, 12, 0), head=(6, 16, 10),
    foot_l=(-.28, -.08, .06), foot_r=(.16, .24, .08), knee_l=0, knee_r=-14,
    hand_l=(.30, .44, -.12), elbow_l=(-.3, 0, -1), hand_r=(.06, .32, -.40), elbow_r=(0, -.1, -1))


def death(staggering, lands, lying, rest=.45, arms_flung=0):
    """staggering: the keys up to the loss of balance. The arms of a body on its back come down after the trunk."""
    thud = lying.plus(foot=(0, 0, .05), hand=(0, 0, arms_flung)).but(head=lying["head"] * (1, .4, .4))
    bounce = lying.plus(at=(0, 0, .035), foot_l=(0, 0, .10), foot_r=(0, 0, .05), jaw=6).but(head=lying["head"] * .7)
    return keyed((0, STAND), *staggering[:-1], *dropping(staggering[-1], (lands, thud)), (lands + .11, bounce),
                 (lands + .25, lying.but(head=lying["head"] * .9)), (lands + rest, lying), footfalls=[lands])


def backwards():
    """Driven a step back, then off its feet."""
    stepping = BODY_HIT.plus(at=(0, -.12, .02), hips=(-12, 0, 0), foot_l=(0, -.22, .10))
    toppling = stepping.but(at=(0, -.50, .76), hips=(-28, 0, 8), foot_l=(.14, -.36, .085), sole_r=(-25, 20), hand=(.20, .42, .02))
    return death([(.08, BODY_HIT), (.26, stepping), (.48, toppling)], .85, moved(SUPINE, ahead=-.38), arms_flung=.4)


def forwards():
    """Doubles up and pitches on its face."""
    clutching = BODY_HIT.plus(at=(0, .16, -.05), hips=(8, 0, 0), head=(20, 0, 0)).but(hand=(-.10, .10, -.36))
    toppling = clutching.but(at=(0, .30, .66), hips=(42, 0, -6), spine=(8, 0, 0), chest=(6, 0, 0), head=(-10, 0, -16), limp=.3,
                             foot_r=(.15, -.10, .14), hand=(.16, .10, -.44))
    return death([(.08, BODY_HIT), (.32, clutching), (.56, toppling)], .85, moved(PRONE, ahead=.15))


def thrown_back():
    """Folded round the blow and carried off its feet, with arms and legs trailing; it skids a little on its back."""
    struck = STAND.but(at=(0, -.30, 1.02), hips=(-6, 0, 4), spine=(16, 0, 0), chest=(16, 0, 0), head=(12, 0, 0), jaw=16, limp=.6,
                       foot_l=(.14, .06, .22), foot_r=(.16, -.06, .18), hand=(.16, .42, -.20))
    flying = struck.but(at=(0, -1.05, 1.08), hips=(-52, 4, 10), spine=(10, 0, 0), chest=(4, 0, 0), head=(-6, 0, 12), limp=1,
                        foot_l=(.20, -.30, .86), foot_r=(.18, -.46, .62), hand_l=(.36, .20, .30), hand_r=(.28, .36, .22))
    return _skidding([(.07, struck), (.27, flying)], .58, moved(SUPINE, ahead=-1.45), skid=-.25)


def thrown_forward():
    """Hit in the back: the chest goes first, and it lands on its face."""
    struck = STAND.but(at=(0, .28, 1.02), hips=(14, 0, -4), spine=(-14, 0, 0), chest=(-14, 0, 0), head=(-26, 0, 0), jaw=16,
                       limp=.6,
                       foot_l=(.14, .02, .20), foot_r=(.16, -.10, .22), hand=(.24, -.30, -.32))
    flying = struck.but(at=(0, 1, 1.04), hips=(60, -4, -8), spine=(-10, 0, 0), chest=(-8, 0, 0), limp=1,
                        foot_l=(.20, .26, .80), foot_r=(.18, .34, .60), hand_l=(.46, -.10, .10), hand_r=(.42, .24, -.08))
    return _skidding([(.07, struck), (.27, flying)], .58, moved(PRONE, ahead=1.35), skid=.25)


def _skidding(flight, lands, lying, skid):
    """Comes down short of where it will lie, legs last."""
    thud = moved(lying, ahead=-skid).plus(foot_l=(0, 0, .42), foot_r=(0, 0, .28), hand=(0, 0, .3))
    bounce = moved(lying, ahead=-skid * .35).plus(at=(0, 0, .06), foot_l=(0, 0, .16), foot_r=(0, 0, .05))
    return keyed((0, STAND), *flight[:-1], *dropping(flight[-1], (lands, thud)), (lands + .12, bounce), (lands + .34, lying),
                 (1.3, lying), footfalls=[lands])


def sideways(side):
    jolt = STAND.plus(at=(.07 * side, -.03, 0), spine=(-4, 10 * side, 0), chest=(-5, 12 * side, 0), head=(0, -18 * side, 0),
                      jaw=12,
                      hand=(.10, .04, .12))
    buckling = STAND.but(at=(.26, -.03, .70), hips=(8, 24, 10), spine=(8, 6, 0), head=(4, -14, 0), foot_r=(.15, -.04, .13),
                         hand_l=(.30, .30, -.30), hand_r=(.16, .36, -.26), elbow=(.1, -.3, -1), limp=.2)
    lying = ON_LEFT_SIDE
    if side < 0:
        buckling, lying = buckling.mirrored(), lying.mirrored()
    return death([(.09, jolt), (.46, buckling)], .85, lying)


def head_shot():
    """The head snaps back and the body follows like a plank."""
    arched = HEAD_HIT.plus(at=(0, -.20, -.04), hips=(-22, 0, 0), neck=(6, 0, 0), hand=(.10, .08, .24), sole=(-18, 0))
    spread = moved(SUPINE.mirrored(), ahead=-.2).but(hand_l=(.48, .10, -.2), elbow_l=(.3, -.1, 1), hand_r=(.34, -.34, -.2))
    return death([(.06, HEAD_HIT), (.34, arched)], .76, spread, rest=.54, arms_flung=.4)


def spun(side):
    """Twisted half round by the arm, so that it lands face down, away from the shot."""
    turning = STAND.but(at=(.05, -.26, .78), hips=(-14, 0, 80), spine=(6, 0, 14), chest=(6, 0, 14), head=(0, -10, 10), limp=.4,
                        foot_l=(.02, -.24, .10), foot_r=(.02, .04, .13), sole_l=(0, 80), sole_r=(20, -60),
                        hand_l=(-.10, -.22, -.44), hand_r=(-.24, .24, -.34))
    lying = PRONE.but(at=(.08, -.78, .11), hips=(-89, 0, 174), foot_l=(-.10, .08, .085), foot_r=(-.28, .05, .085),
                      knee_l=-30, sole_l=(60, 150), sole_r=(60, -150), hand_l=(-.24, .44, -.2), hand_r=(-.24, -.30, -.2))
    if side < 0:
        turning, lying = turning.mirrored(), lying.mirrored()
    return death([(.08, arm_hit(side)), (.44, turning)], .85, lying)


def felled(side):
    """The leg is shot away: down on the knees, then over."""
    kneeling = KNEEL.plus(hips=(14, 10 * side, 10 * side), head=(-30, 0, 0), hand=(.12, .18, .14))
    lying = moved(PRONE if side < 0 else PRONE.mirrored(), left=.1 * side, ahead=.14).plus(hips=(0, 0, 12 * side))
    tipping = kneeling.plus(at=(.02 * side, .08, -.02), hips=(12, 0, 0))
    return death([(.08, leg_hit(side)), (.34, kneeling), (.52, tipping)], .88, lying, rest=.42)


# The shot that takes the head snaps the back and flings the arms.
BEHEADED = STAND.plus(at=(0, -.11, .02), hips=(-6, 0, 0), spine=(-14, 0, 0), chest=(-22, 0, 6), neck=(-18, 0, 0)).but(
    hand_l=(.26, .34, -.10), hand_r=(.30, .26, -.18), wrist=(-15, 50))


def headless():
    """Stands twitching, feels for what is gone, and folds."""
    stiff = STAND.plus(at=(0, -.04, .02), spine=(-8, 0, 0), chest=(-12, 0, 0), neck=(-10, 0, 0), hand=(.12, .10, .18))
    feeling = stiff.plus(spine=(4, 5, 6)).but(hand_l=(0, .24, .06), hand_r=(.14, .26, -.14), elbow=(.6, -.1, -1), wrist=(30, 10))
    sagging = KNEEL.plus(at=(0, .08, -.02), hips=(14, 4, 0))
    giving_way = feeling.plus(at=(0, .04, -.07), chest=(8, -8, 0))
    return death([(.08, BEHEADED), (.24, stiff), (.38, feeling), (.52, giving_way), (.8, KNEEL), (.98, sagging)], 1.32,
                 moved(PRONE, ahead=.14))


def headless_walking():
    """The legs take two more steps."""
    slack = STAND.plus(spine=(-6, 0, 0), chest=(-10, 0, 0), neck=(-8, 0, 0)).but(hand=(.16, .12, -.46))
    first = slack.but(at=(-.03, .26, .89), foot_r=(.14, .48, .085), hips=(4, -5, 8))
    second = first.but(at=(.04, .62, .78), foot_l=(.14, .80, .085), foot_r=(.14, .50, .13), sole_r=(30, 15), hips=(22, 8, -8),
                       spine=(8, 4, 0))
    keys = [(.08, BEHEADED), (.26, slack.towards(first, .5).plus(foot_r=(0, 0, .08))), (.42, first),
            (.62, first.towards(second, .5).plus(foot_l=(0, 0, .07))), (.82, second)]
    return death(keys, 1.24, moved(PRONE.mirrored(), ahead=.68))


CLIPS = {
    "DieBack": backwards(),
    "DieForward": forwards(),
    "DieThrownBack": thrown_back(),
    "DieThrownForward": thrown_forward(),
    "DieLeft": sideways(1),
    "DieRight": sideways(-1),
    "DieHead": head_shot(),
    "DieLeftArm": spun(1),
    "DieRightArm": spun(-1),
    "DieLeftLeg": felled(1),
    "DieRightLeg": felled(-1),
    "DieNoHead": headless(),
    "DieNoHeadMove": headless_walking(),
}
