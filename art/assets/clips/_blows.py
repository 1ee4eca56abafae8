"""Blows at a victim two metres away: a wind-up that can be read, a lunging step, and the face kept in view throughout."""
from assets.clips._poses import STAND
from kit.figure.motion import keyed

LANDS = .4

COILED = STAND.but(at=(0, -.07, .91), spine=(-4, 0, 0), chest=(-5, 0, 0), neck=(8, 0, 0), head=(0, 0, 0), jaw=12)
STEPPING = dict(foot_l=(.13, .36, .20), sole_l=(-10, 8))
LUNGE = STAND.but(at=(0, .40, .84), hips=(14, 0, 0), spine=(8, 0, 0), chest=(5, 0, 0), neck=(-6, 0, 0), head=(-26, 0, 0), jaw=18,
                  foot_l=(.13, .66, .085), foot_r=(.15, -.02, .16), sole_r=(42, 16))


def blow(wound_up, swinging, landed, spent):
    stepping_back = spent.towards(STAND, .6).plus(foot_l=(0, 0, .08))
    return keyed((0, STAND), (.2, wound_up), (.32, swinging.but(**STEPPING)), (LANDS, landed), (.53, spent), (.74, stepping_back),
                 (.9, STAND), blows=[LANDS], footfalls=[LANDS])


def swipe():
    """The right claw, from high behind across the victim's face."""
    raised = COILED.plus(hips=(0, 0, -12), spine=(0, 4, -12), chest=(0, 6, -16), head=(0, -8, 36)).but(
        hand_r=(.30, -.10, .33), elbow_r=(1, .1, -.6), wrist_r=(-25, 60), hand_l=(.05, .38, -.20))
    landed = LUNGE.plus(hips=(0, 0, 8), spine=(0, 0, 10), chest=(0, 0, 12), head=(0, 0, -26)).but(
        hand_r=(-.04, .52, .14), elbow_r=(1, -.2, -.5), wrist_r=(-15, 50), hand_l=(.22, .02, -.38))
    spent = landed.plus(at=(0, .03, -.02), spine=(5, 0, 8), chest=(3, -5, 10), head=(0, 0, -10), jaw=-10).but(
        hand_r=(-.32, .32, -.26), wrist_r=(35, 50), hand_l=(.20, -.12, -.42))
    return blow(raised, raised.towards(landed, .55).but(hand_r=(.32, .28, .30)), landed, spent)


def smash():
    """Both hands from over the head."""
    raised = COILED.plus(at=(0, 0, .02), spine=(-4, 0, 0), chest=(-6, 0, 0), head=(4, 0, 0)).but(
        hand_l=(.15, .04, .44), hand_r=(.18, 0, .42), elbow=(1, .5, -.3), wrist=(-20, 60))
    landed = LUNGE.but(hand_l=(.02, .52, .10), hand_r=(.03, .51, .15), elbow=(1, -.1, -.7), wrist=(-22, 55))
    spent = landed.plus(at=(0, .03, -.04), spine=(8, 0, 0), chest=(7, 0, 0), head=(-6, 0, 0), jaw=-10).but(
        hand=(-.03, .34, -.38), wrist=(35, 55), elbow=(.8, -.6, -.4))
    return blow(raised, raised.towards(landed, .55).but(hand=(.12, .33, .38)), landed, spent)


def bite():
    """Rears up with the arms wide, seizes and snaps."""
    reared = COILED.plus(chest=(-6, 0, 0), head=(-14, 0, 0), jaw=10).but(hand=(.36, .16, .02), elbow=(.4, -.5, -1), wrist=(-25, 45))
    landed = LUNGE.plus(at=(0, .12, 0), hips=(4, 0, 0), neck=(12, 0, 0), head=(-16, 16, 0), jaw=6, foot_l=(0, .1, 0), foot_r=(0, .08, 0))
    landed = landed.but(hand=(.14, .46, .04), wrist=(0, 25))
    spent = landed.plus(at=(0, -.02, 0), head=(14, -34, 10)).but(jaw=-9, hand=(.03, .32, -.08), wrist=(40, 25))
    return blow(reared, reared.towards(landed, .55).but(jaw=24), landed, spent)


def left_swipe():
    """The swipe mirrored, from the stance in which all clips begin."""
    clip = swipe()
    return blow(*(clip.pose(time).mirrored().but(**{name: clip.pose(time)[name] for name in ("foot_l", "foot_r", "sole_l", "sole_r")})
                  for time in (.2, .32, LANDS, .53)))


CLIPS = {"AttackRight": swipe(), "AttackLeft": left_swipe(), "AttackFront": smash(), "AttackHead": bite()}
