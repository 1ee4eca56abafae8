"""Those without a weapon: they wait, walk, limp, carry, call for help and take cover."""
from assets.clips._gaits import striding
from assets.clips._poses import PRONE
from kit.figure.hold import carrying
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.pose import UPRIGHT

AT_EASE = UPRIGHT.but(at=(.015, 0, .948), hips=(0, -2, 3), chest=(2, 2, -2), neck=(6, 0, 0), head=(-6, 0, 0),
                      foot_l=(.11, 0, .085), foot_r=(.15, .05, .085), sole_r=(0, 18), hand=(.07, .06, -.53), wrist=(10, 5))

# Where a load hangs on the chest, and half its width.
LOAD, HALF = (0, .39, -.13), .235
WALK, CARRY, LIMP = 2, 1, 1.2


def idle(t):
    glance = pulse(t, .3, .1) - pulse(t, .7, .1)
    return AT_EASE.plus(at=(.008 * wave(t), 0, 0), chest=(1.2 * wave(2 * t), 0, 7 * glance), neck=(0, 0, 12 * glance),
                        head=(0, 0, 26 * glance), hand=(0, .01 * wave(t, .3), 0))


def upright(t, height, bob, roll, twist):
    """A gait of the dead, straightened up."""
    return striding(t, height, bob, roll, twist).plus(spine=(-4, -1, 0), chest=(-6, -2, 0)).but(
        neck=(4, 0, 0), head=(-5, 0, -.6 * twist * wave(t, .25)), jaw=0)


def stroll(t):
    return upright(t, .938, .016, 2, 6).but(
        hand_l=(.07, .05 - .17 * wave(t, .22), -.52 + .02 * wave(t, .22)), wrist_l=(12, 10), elbow=(.5, -1, -.2),
        hand_r=(.07, .05 + .17 * wave(t, .22), -.52 - .02 * wave(t, .22)), wrist_r=(12, 10))


def loaded(pose):
    return carrying(pose.but(elbow=(.7, -1, -.5), wrist=(6, -20)), LOAD, HALF)


def lug(t):
    """Leans back under the weight."""
    return loaded(upright(t, .925, .018, 4, 3).plus(hips=(-4, 0, 0), spine=(-4, 0, 0), chest=(2, 0, 0)))


def hobble(t):
    """Spares the right leg: the body drops on to the good one, a hand pressed on the wound."""
    spared = pulse(t, .62, .14)
    return upright(t, .918, .012, 4, 5).plus(
        at=(.03 * spared, 0, -.012 * spared), hips=(7, 0, -5), spine=(5, 5 * spared, 0), chest=(7, 3, 0),
        head=(-6, -4 * spared, 0),
    ).but(hand_r=(-.03, .20, -.50), elbow_r=(1, -.5, -.2), wrist_r=(20, 30), knee_r=2,
          hand_l=(.20, .10 - .10 * wave(t, .2), -.44), elbow_l=(1, -.5, -.6), wrist_l=(-10, 60), jaw=2 + 2 * wave(t))


# Ducked behind the arms; the scare comes from a shot that was meant for somebody else.
DUCKED = AT_EASE.plus(at=(0, -.16, -.36), hips=(34, 0, 0), spine=(16, 0, 0), chest=(14, 0, 0), neck=(14, 0, 0),
                      head=(10, 0, 0)).but(
    foot_l=(.14, .10, .085), foot_r=(.15, -.16, .12), sole_r=(38, 12), knee=12,
    hand_l=(-.11, .16, .22), hand_r=(-.11, .14, .24), elbow=(.8, .5, -.5), wrist=(25, 20))


def cower(t):
    shiver = wave(11 * t)
    return DUCKED.plus(at=(0, 0, .008 * wave(2 * t)), spine=(0, 0, 1.2 * shiver),
                       head=(0, 4 * wave(2 * t), 12 * pulse(t, .55, .06)), hand=(.004 * shiver, 0, 0))


def pick_up():
    """The hands are on it after a third of a second."""
    down = AT_EASE.but(at=(0, -.20, .46), hips=(40, 0, 0), spine=(10, 0, 0), chest=(14, 0, 0), neck=(-14, 0, 0), head=(-14, 0, 0),
                       foot_l=(.19, .06, .085), foot_r=(.19, -.02, .085), sole=(0, 16), knee=22)
    heave = down.plus(at=(0, .05, .26), hips=(-14, 0, 0), neck=(6, 0, 0), jaw=4)
    return keyed((0, AT_EASE.but(grip=(.22, .30, .95, 0))), (.34, loaded(down)), (.5, loaded(down)), (.95, loaded(heave)),
                 (1.5, loaded(upright(0, .925, .018, 4, 3))))


def put_down():
    """It lets go after half a second, and straightens a back that has had enough."""
    low = AT_EASE.but(at=(0, -.20, .50), hips=(38, 0, 0), spine=(10, 0, 0), chest=(12, 0, 0), neck=(-14, 0, 0), head=(-10, 0, 0),
                      foot_l=(.19, .06, .085), foot_r=(.19, -.02, .085), sole=(0, 16), knee=22)
    stretch = AT_EASE.plus(spine=(-8, 0, 0), chest=(-9, 0, 0), head=(-8, 0, 0), jaw=6).but(
        hand=(.02, -.13, -.40), elbow=(1, -.7, 0), wrist=(-30, 40), grip=(.22, .30, .95, 0))
    return keyed((0, loaded(AT_EASE)), (.45, loaded(low)), (.55, loaded(low)),
                 (.8, low.but(hand=(.16, .34, -.36), grip=(.3, .4, .4, 0))),
                 (1.35, stretch), (1.6, stretch), (2, AT_EASE.but(grip=(.22, .30, .95, 0))))


def struck(rest, hold=lambda pose: pose):
    """A blow from ahead, and a step back into balance."""
    reel = rest.plus(at=(.03, -.14, -.05), hips=(-3, 0, 8), spine=(-6, 5, 12), chest=(-8, 6, 14), neck=(6, 6, 0),
                     head=(12, 8, 14), foot_r=(.03, -.20, 0), jaw=14)
    return keyed((0, hold(rest)), (.12, hold(reel)), (.3, hold(reel.towards(rest, .25))), (1, hold(rest)))


def die():
    """Both hands to the chest, down on the knees, and on the face."""
    hit = AT_EASE.plus(at=(0, -.05, -.03), spine=(10, 0, 0), chest=(14, 0, 0), head=(-14, 0, 0), jaw=14).but(
        hand=(-.08, .20, -.20), elbow=(1, -.2, -.6), wrist=(20, 40))
    knees = hit.but(at=(0, .16, .51), hips=(10, 0, 0), foot_l=(.12, -.16, .10), foot_r=(.14, -.20, .10), limp=1, neck=(20, 0, 0),
                    head=(14, 0, 0))
    return keyed((0, AT_EASE), (.18, hit), (.62, knees), (.80, knees), *dropping((.82, knees), (1.3, PRONE)), (1.45, PRONE))


# Behind a wheel: the seat is at .38, the roof at 1.37.
SEATED = AT_EASE.but(at=(0, 0, .47), hips=(-12, 0, 0), spine=(6, 0, 0), chest=(6, 0, 0), neck=(6, 0, 0), head=(0, 0, 0),
                     foot=(.13, .60, .37), sole=(-30, 6), knee=4, hand=(-.02, .38, -.16), elbow=(.5, -.2, -1), wrist=(10, 70))


def sit(t):
    """Holds on to the wheel and looks from window to window."""
    look, shiver = wave(t) + .5 * wave(3 * t), wave(13 * t)
    return SEATED.plus(chest=(2 * wave(2 * t), 0, 10 * look), neck=(0, 0, 16 * look), head=(2 * wave(3 * t), 0, 30 * look),
                       jaw=2 + 2 * wave(2 * t), hand=(.003 * shiver, 0, .004 * shiver))


def call():
    """Out of the left window with head and arm."""
    lean = SEATED.plus(at=(.10, 0, .02), hips=(0, 14, 14), spine=(0, 10, 16), chest=(4, 8, 18), neck=(0, -6, 16),
                       head=(-6, -10, 22), jaw=20)

    def wave_arm(out, up):
        return lean.but(hand_l=(out, .16, up), elbow_l=(1, -.2, -.3), wrist_l=(-5, 70))

    return keyed((0, SEATED), (.35, wave_arm(.26, .36)), (.6, wave_arm(.42, .24)), (.85, wave_arm(.22, .38)),
                 (1.1, wave_arm(.42, .24)), (1.35, wave_arm(.24, .36).but(jaw=8)), (1.6, wave_arm(.42, .22)), (2.1, SEATED))


def scare():
    """Throws up the arms and goes under the dashboard."""
    fend = SEATED.plus(at=(-.08, -.04, 0), hips=(0, -10, 0), chest=(-8, -10, -12), head=(8, -10, 0), jaw=24).but(
        hand_l=(-.04, .30, .14), hand_r=(-.02, .24, .12), elbow=(1, .2, -.5), wrist=(-30, 40))
    under = SEATED.plus(at=(-.14, .04, -.05), hips=(22, -16, 0), spine=(22, 0, 0), chest=(20, 0, 0), neck=(18, 0, 0),
                        head=(14, 0, 0)).but(hand=(-.10, .12, .18), elbow=(.8, .5, -.6), wrist=(25, 20), jaw=6)
    return keyed((0, SEATED), (.22, fend), (.5, fend.plus(head=(0, 6, 8))), (1, under), (1.3, under))


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(6, idle),
    "Walk": gait(WALK, 1.1, *both(stance=.60, lift=.09, out=.09, heel=16, push=38), stroll),
    "Limp": gait(LIMP, 1.2, Step(0, .64, .06, out=.10, heel=8, push=26),
                 Step(.56, .50, .02, out=.13, ahead=-.05, heel=0, push=20, toes_out=18, swing_out=.03), hobble),
    "Cower": cycle(2.4, cower),
    "Flinch": struck(AT_EASE),
    "Die": die(),
    "PickUp": pick_up(),
    "Carry": gait(CARRY, 1.1, *both(stance=.64, lift=.05, out=.12, heel=8, push=22, toes_out=12), lug),
    "CarryFlinch": struck(AT_EASE.plus(hips=(-3, 0, 0)), loaded),
    "PutDown": put_down(),
    "Sit": cycle(5, sit),
    "Call": call(),
    "Scare": scare(),
}
