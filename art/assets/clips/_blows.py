"""Blows at a victim two metres away: a wind-up that can be read, a lunging step, and the face kept in view throughout."""
from assets.clips._poses import STAND
from kit.figure.motion import keyed

LANDS = .55

COILED = STAND.but(at=(0, -.07, .91), spine=(-4, 0, 0), chest=(-5, 0, 0), neck=(8, 0, 0), head=(0, 0, 0), jaw=12)
STEPPING = dict(foot_l=(.13, .36, .20), sole_l=(-10, 8))
LUNGE = STAND.but(at=(0, .46, .885), hips=(10, 0, 0), spine=(5, 0, 0), chest=(2, 0, 0), neck=(-2, 0, 0), head=(-24, 0, 0), jaw=18,
                  foot_l=(.13, .66, .085), foot_r=(.15, .04, .19), sole_r=(50, 16))


def _ahead(raised):
    """A hand on its way up passes in front of the body."""
    return raised[0] * .6, .36, raised[2] / 2 - .24


def blow(wound_up, swinging, landed, spent):
    stepping_back = spent.towards(STAND, .6).plus(foot_l=(0, 0, .08))
    lifting = STAND.towards(wound_up, .5).but(hand_l=_ahead(wound_up["hand_l"]), hand_r=_ahead(wound_up["hand_r"]))
    straining = wound_up.plus(at=(0, -.03, .01), chest=(-4, 0, 0), jaw=8)
    return keyed((0, STAND), (.11, lifting), (.24, wound_up), (.38, straining), (.47, swinging.but(**STEPPING)), (LANDS, landed),
                 (.68, spent), (.89, stepping_back), (1.05, STAND), blows=[LANDS], footfalls=[LANDS])


def swipe():
    """The right claw, from high behind across the victim's face."""
    raised = COILED.plus(hips=(0, 0, -12), spine=(0, 4, -12), chest=(0, 6, -16), head=(0, -8, 36)).but(
        hand_r=(.30, -.10, .33), elbow_r=(1, .1, -.6), wrist_r=(-25, 85), hand_l=(.05, .38, -.20))
    landed = LUNGE.plus(hips=(0, 0, 8), spine=(0, 0, 10), chest=(0, 0, 12), head=(0, 0, -26)).but(
        hand_r=(-.02, .50, .22), elbow_r=(1, -.2, -.5), wrist_r=(-15, 50), hand_l=(.22, .02, -.38))
    spent = landed.plus(at=(0, .03, -.02), spine=(5, 0, 8), chest=(3, -5, 10), head=(0, 0, -10), jaw=-10).but(
        hand_r=(-.34, .38, -.10), wrist_r=(35, 50), hand_l=(.20, -.12, -.42))
    return raised, raised.towards(landed, .55).but(hand_r=(.32, .28, .30)), landed, spent


def smash():
    """Both hands from over the head."""
    raised = COILED.plus(at=(0, 0, .02), spine=(-4, 0, 0), chest=(-6, 0, 0), head=(4, 0, 0)).but(
        hand_l=(.15, .04, .44), hand_r=(.18, 0, .42), elbow=(1, .5, -.3), wrist=(-20, 60))
    landed = LUNGE.but(hand_l=(.02, .50, .18), hand_r=(.03, .48, .23), elbow=(1, -.1, -.7), wrist=(-22, 55))
    spent = landed.plus(at=(0, .03, -.04), spine=(8, 0, 0), chest=(7, 0, 0), head=(-6, 0, 0), jaw=-10).but(
        hand=(-.03, .44, -.22), wrist=(35, 55), elbow=(.8, -.6, -.4))
    return raised, raised.towards(landed, .55).but(hand=(.12, .33, .38)), landed, spent


def bite():
    """Rears up with the arms wide, seizes and snaps."""
    reared = COILED.plus(chest=(-6, 0, 0), head=(-14, 0, 0), jaw=10).but(
        hand=(.34, .20, .14), elbow=(.4, -.5, -1), wrist=(-25, 45))
    landed = LUNGE.plus(at=(0, .14, .02), hips=(3, 0, 0), neck=(10, 0, 0), head=(-18, 16, 0), jaw=6, foot=(0, .14, 0))
    landed = landed.but(hand=(.08, .48, .18), elbow=(.6, -.2, -1), wrist=(-10, 35))
    spent = landed.plus(at=(0, -.02, 0), head=(14, -34, 10)).but(jaw=-9, hand=(.02, .36, .06), wrist=(40, 25))
    return reared, reared.towards(landed, .55).but(jaw=24), landed, spent


def other_handed(pose):
    """Mirrored above the legs: every blow steps out with the left foot."""
    return pose.mirrored().but(**{name: pose[name] for name in ("foot_l", "foot_r", "sole_l", "sole_r")})


CLIPS = {
    "AttackRight": blow(*swipe()),
    "AttackLeft": blow(*map(other_handed, swipe())),
    "AttackFront": blow(*smash()),
    "AttackHead": blow(*bite()),
}
