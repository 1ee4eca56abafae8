"""The Wolf King's clips: upright to strike and to roar, on all fours when he runs, and always on his toes."""
import numpy as np

from assets.bosses._boss import write_clips
from assets.bosses.wolf_king import SCALE, TAIL, Wolf
from kit.figure import pose
from kit.figure.ik import euler
from kit.figure.motion import UNITS_PER_METRE, cycle, dropping, footwork, keyed, pulse, wave
from kit.figure.pose import UPRIGHT

LOPE, RUN = 7, 14
LOPE_CYCLE, RUN_CYCLE = .62, .50
CLAWS, BITES, ROARS = .75, .76, .95
LEAVES, LANDS = .33, .13
BALL, INSTEP = .33, .097        # metres from the ankle to the ball of the foot: ahead and down
BODY = Wolf()


def solve(posed, skeleton):
    """The tail comes after all else: raised, leant and wagged, as much at each of its bones."""
    pelvis, turns = pose.solve(posed, BODY.tailless)
    raised, lean, wag = posed["tail"]
    return pelvis, turns | {name: euler("YXZ", lean, raised, wag) for name in TAIL}


def toes(out, ahead, pitch=48, up=0.0):
    """(foot, sole) when the ball of the foot is there."""
    angle = np.radians(pitch)
    return (out, ahead - BALL * np.cos(angle) + INSTEP * np.sin(angle),
            up + BALL * np.sin(angle) + INSTEP * np.cos(angle)), (pitch, 10)


def standing(left, right):
    """left, right: what toes() asks for."""
    (foot_l, sole_l), (foot_r, sole_r) = toes(*left), toes(*right)
    return dict(foot_l=foot_l, sole_l=sole_l, foot_r=foot_r, sole_r=sole_r)


STAND = UPRIGHT.but(
    at=(0, -.06, .94), hips=(16, 0, 0), spine=(10, 0, 0), chest=(12, 0, 0), neck=(-6, 0, 0), head=(-22, 0, 0), jaw=6,
    tail=(14, 0, 0), knee=14, **standing((.19, .20), (.19, .04)), hand=(.20, .34, -.46), elbow=(1, -.7, .1), wrist=(14, 50))


def idle(t):
    """Breathes like a bellows, and never takes his eyes off."""
    breath = wave(3 * t)
    return STAND.plus(at=(.025 * wave(t), 0, .010 * breath), hips=(0, 2 * wave(t), 0),
                      chest=(3 * breath, -2 * wave(t), 4 * wave(t)), head=(-3 * breath, 6 * pulse(t, .6, .06), -4 * wave(t)),
                      jaw=5 + 4 * breath + 10 * pulse(t, .62, .05), tail=(4 * wave(t), 0, 12 * wave(2 * t)),
                      hand_l=(.02 * wave(t), .03 * wave(t, .3), .02 * breath), hand_r=(.02 * wave(t), -.03 * wave(t, .3),
                                                                                       .02 * breath),
                      wrist_l=(14 * wave(2 * t), 0), wrist_r=(-14 * wave(2 * t, .2), 0))


def gallop(speed, length, stance, bound, lands):
    """lands: the phases of the left and right hind paw, and of the left and right hand."""
    stride = speed / SCALE / UNITS_PER_METRE * length

    def hind(t, landing):
        ahead, standing, swing = footwork(t - landing, stance, stride)
        push = 48 + 26 * max((standing - .5) / .5, 0) - 20 * np.sin(np.pi * swing) if not swing else 74 - 40 * swing ** .6
        return toes(.16, .20 + ahead, push, .26 * np.sin(np.pi * swing ** .8))

    def hand(t, landing):
        ahead, _, swing = footwork(t - landing, stance, stride)
        return .20, .70 + ahead, .10 + .30 * np.sin(np.pi * swing ** .8), 1

    def posed(time):
        t = time / length
        gathered = wave(t, .30)
        (foot_l, sole_l), (foot_r, sole_r) = hind(t, lands[0]), hind(t, lands[1])
        return STAND.but(at=(0, 0, .70), hips=(64, 0, 0), spine=(2, 0, 0), chest=(-2, 0, 0), neck=(-26, 0, 0), head=(-42, 0, 0),
                         jaw=16, tail=(8, 0, 0), knee=8, foot_l=foot_l, sole_l=sole_l, foot_r=foot_r, sole_r=sole_r,
                         grip_l=hand(t, lands[2]), grip_r=hand(t, lands[3]), elbow=(.7, -1, .2)).plus(
            at=(0, 0, bound * (.02 + .05 * wave(t, .02))), hips=(-12 * bound * gathered, 0, 0),
            spine=(12 * bound * gathered, 0, 0), chest=(9 * bound * gathered, 0, 3 * wave(t)),
            neck=(-6 * bound * gathered, 0, 0), head=(-3 * bound * gathered, 0, 0), jaw=6 * wave(t),
            tail=(9 * wave(t, -.1), 0, 4 * wave(t)))

    return cycle(length, lambda phase: posed(phase * length), speed=speed, footfalls=sorted(phase * length for phase in lands))


def claw():
    """Coils, opens the right hand behind his head, and tears down across with a leap."""
    coiled = STAND.but(at=(0, -.14, .82), hips=(20, 0, -10), spine=(10, 0, -8), chest=(10, -4, -14), neck=(-4, 0, 10),
                       head=(-24, 0, 22), jaw=14, hand_r=(.44, -.06, .16), elbow_r=(1, -.3, -.1), hand_l=(.26, .50, -.16),
                       tail=(-6, 0, 10))
    drawn = coiled.but(at=(0, -.12, .88), hips=(4, 0, -16), spine=(0, 0, -10), chest=(-4, -6, -18), head=(-12, 6, 30), jaw=20,
                       hand_r=(.40, -.24, .50), elbow_r=(1, -.2, -.2), wrist_r=(-40, 40), hand_l=(.20, .62, .04))
    tearing = STAND.but(at=(0, .62, .84), hips=(38, 0, 14), spine=(12, 0, 10), chest=(10, -4, 16), neck=(-14, 0, -10),
                        head=(-36, 0, -22), jaw=28, **standing((.20, 1.04), (.20, .30, 66)), hand_r=(-.02, .66, .02),
                        elbow_r=(1, -.1, -.3), wrist_r=(10, 50), hand_l=(.46, -.10, -.36), tail=(34, 0, -14))
    through = tearing.plus(at=(0, .03, -.05), spine=(6, 0, 8), chest=(4, 0, 10)).but(hand_r=(-.34, .46, -.38), wrist_r=(40, 50),
                                                                                     jaw=16)
    home = STAND.plus(at=(0, .28, -.05)).but(**standing((.19, .58, 48, .07), (.19, .30)))
    return keyed((0, STAND), (.22, coiled), (.42, drawn), (.58, drawn.plus(at=(0, -.02, -.02), chest=(-3, 0, -3))),
                 (CLAWS, tearing), (.92, through), (1.22, home), (1.55, STAND), blows=[CLAWS], footfalls=[CLAWS],
                 events=[("AnimatorEventAttackEnd", CLAWS)])


def bite():
    """Both hands seize, the jaws go wide, and he shakes what he has."""
    gathered = STAND.but(at=(0, -.16, .74), hips=(34, 0, 0), spine=(10, 0, 0), chest=(6, 0, 0), neck=(-20, 0, 0),
                         head=(-34, 0, 0), jaw=6, hand=(.32, .40, -.26), tail=(-10, 0, 0))
    gaping = gathered.but(at=(0, -.10, .84), hips=(14, 0, 0), chest=(-6, 0, 0), neck=(-24, 0, 0), head=(-30, 0, 0), jaw=38,
                          hand=(.44, .50, .16), wrist=(-30, 50))
    seized = STAND.but(at=(0, .84, .82), hips=(48, 0, 0), spine=(10, 0, 0), chest=(4, 0, 0), neck=(-8, 0, 0), head=(-38, 0, 0),
                       jaw=34, **standing((.20, 1.20), (.20, .56, 66)), hand=(.30, .52, -.28), elbow=(1, -.3, .1),
                       wrist=(10, 50), tail=(36, 0, 0))
    shut = seized.plus(at=(0, .05, -.02), neck=(8, 0, 0), head=(4, 0, 0)).but(jaw=0)
    shaken = [(BITES + .14 + i * .13, shut.plus(neck=(2, 0, side * 12), head=(0, side * 14, side * 20), chest=(0, 0, side * 6)))
              for i, side in enumerate((1, -1, 1))]
    home = STAND.plus(at=(0, .40, -.05)).but(**standing((.19, .74, 48, .07), (.19, .44)))
    return keyed((0, STAND), (.26, gathered), (.46, gaping), (.60, gaping.plus(at=(0, -.02, -.02))), (BITES - .05, seized),
                 (BITES, shut), *shaken, (1.52, home), (1.9, STAND), blows=[BITES], footfalls=[BITES - .05],
                 events=[("AnimatorEventBitEnd", BITES)])


ROARING = STAND.but(at=(0, 0, 1.0), hips=(-4, 0, 0), spine=(-12, 0, 0), chest=(-14, 0, 0), neck=(16, 0, 0), head=(18, 0, 0),
                    jaw=34, **standing((.24, .26), (.24, .06)), hand=(.54, .10, -.16), elbow=(.4, -.5, -.9), wrist=(-30, 30),
                    tail=(40, 0, 0))


def roars(t):
    shake = wave(10 * t)
    return ROARING.plus(at=(.005 * shake, 0, .012 * wave(2 * t)), chest=(4 * wave(2 * t), 1.5 * shake, 6 * wave(t)),
                        neck=(8 * wave(t), 0, 0), head=(3 * wave(3 * t), 3 * shake, 12 * wave(t, .1)),
                        hand=(.02 * wave(2 * t), 0, .04 * wave(t, .3)), tail=(4 * wave(2 * t), 0, 12 * wave(t)))


def begin_roar():
    low = STAND.but(at=(0, -.16, .66), hips=(42, 0, 0), spine=(14, 0, 0), chest=(16, 0, 0), neck=(6, 0, 0), head=(4, 0, 0),
                    jaw=2, hand=(.10, .26, -.40), elbow=(1, -.2, .3), wrist=(30, 50), tail=(-14, 0, 0))
    return keyed((0, STAND), (.36, low), (.60, low.plus(at=(0, 0, -.02), chest=(3, 0, 0))), (.70, low),
                 (ROARS, ROARING.plus(chest=(-4, 0, 0))), (1.15, roars(0)), footfalls=[ROARS],
                 events=[("AnimatorEventSnarlStart", ROARS)])


COILED = STAND.but(at=(0, -.14, .56), hips=(62, 0, 0), spine=(10, 0, 0), chest=(8, 0, 0), neck=(-28, 0, 0), head=(-44, 0, 0),
                   jaw=8, **standing((.20, .10), (.20, .02)), grip=(.26, .60, .10, 1), elbow=(.8, -.8, .4), tail=(10, 0, 0))
FLYING = STAND.but(at=(0, 0, .96), hips=(58, 0, 0), spine=(-4, 0, 0), chest=(-10, 0, 0), neck=(-22, 0, 0), head=(-38, 0, 0),
                   jaw=26, limp=.5, foot_l=(.18, -.62, .74), foot_r=(.20, -.42, .56), sole=(70, 6), hand=(.20, .68, .10),
                   elbow=(1, -.3, -.2), wrist=(-20, 60), tail=(26, 0, 0))


def flight(t):
    return FLYING.plus(foot_l=(0, .05 * wave(t), 0), foot_r=(0, -.05 * wave(t), 0), hand_l=(0, 0, .04 * wave(t)),
                       hand_r=(0, 0, -.04 * wave(t)), tail=(6 * wave(t), 0, 6 * wave(t, .2)), jaw=4 * wave(t))


def take_off():
    pushing = FLYING.but(at=(0, .18, .90), hips=(40, 0, 0), **standing((.19, .02, 74), (.19, -.06, 74)), limp=0,
                         hand=(.20, .60, .20))
    return keyed((0, STAND), (.18, COILED), (LEAVES, COILED.towards(pushing, .6).but(grip=(.26, .6, .3, 0))), (.40, pushing),
                 (.58, FLYING), events=[("AnimatorEventJumpStart", .37)])


def landing():
    touching = COILED.but(at=(0, -.10, .74), hips=(46, 0, 0), grip=(.26, .70, .14, .9))
    squashed = COILED.plus(at=(0, 0, -.08), chest=(6, 0, 0), head=(12, 0, 0))
    return keyed((0, FLYING), (LANDS, touching), (LANDS + .09, squashed), (.44, squashed.plus(at=(0, 0, .04))), (.85, STAND),
                 footfalls=[LANDS])


def last_howl():
    """Rears up to howl, and the howl breaks; down on his hands, on one elbow, on his side. The tail beats once more."""
    struck = STAND.plus(at=(0, -.12, 0), hips=(-18, 6, 8), chest=(-12, 6, 10), head=(-4, 14, 10), jaw=16,
                        tail=(-20, 0, 14)).but(hand=(.46, .24, .06))
    howl = ROARING.plus(at=(0, -.04, -.04), chest=(0, 5, 0), neck=(-42, 0, 0), head=(-54, 8, 0))
    broken = howl.plus(at=(0, .02, -.10), spine=(14, 0, 0), chest=(18, 6, 0), neck=(24, 0, 0), head=(30, 10, 10),
                       jaw=-18).but(hand=(.30, .30, -.30))
    on_hands = COILED.but(at=(0, -.10, .62), hips=(56, 0, 0), neck=(6, 0, 0), head=(6, 10, 0), jaw=16, grip=(.26, .62, .10, 1),
                          tail=(-12, 0, 0))
    on_elbow = on_hands.plus(at=(.08, .02, -.14), hips=(10, 20, 0), chest=(4, 10, 0), head=(8, 10, 0)).but(grip_l=(.34, .66,
                                                                                                                   .06, 1))
    lying = STAND.but(at=(.42, -.08, .18), hips=(20, 80, 14), spine=(10, 2, 4), chest=(10, 4, 8), neck=(4, 8, 0),
                      head=(-8, 12, 8), jaw=18, limp=1, foot_l=(-.26, -.10, .10), foot_r=(.20, .16, .14), sole=(60, 0), knee=0,
                      hand_l=(.10, .50, -.10), elbow_l=(.6, -.3, -.4), hand_r=(.02, .40, -.36), elbow_r=(0, -.1, -1),
                      wrist=(30, 30), tail=(-6, 0, 0))
    return keyed((0, STAND), (.10, struck), (.42, howl), (.92, howl.plus(chest=(0, -8, 6), head=(0, -12, 0))), (1.10, broken),
                 *dropping((1.22, broken.towards(on_hands, .4)), (1.46, on_hands)),
                 (1.72, on_hands.plus(at=(0, 0, .03), head=(-14, 0, 0), jaw=8)), (1.98, on_elbow),
                 *dropping((2.08, on_elbow.towards(lying, .15)), (2.42, lying)), (2.52, lying.plus(at=(0, 0, .03))),
                 (2.68, lying), (2.86, lying.plus(tail=(26, 0, 0), jaw=10)), (3.0, lying), (3.3, lying), footfalls=[1.44, 2.40])


CLIPS = {
    "Idle": cycle(3.2, idle),
    "Lope": gallop(LOPE, LOPE_CYCLE, .42, .6, (0, .12, .50, .62)),
    "Run": gallop(RUN, RUN_CYCLE, .26, 1, (0, .10, .48, .58)),
    "Claw": claw(),
    "Bite": bite(),
    "RoarStart": begin_roar(),
    "Roar": cycle(2, roars),
    "RoarEnd": keyed((0, roars(0)), (.30, STAND.plus(at=(0, 0, -.06), chest=(6, 0, 0), head=(10, 0, 0))), (.7, STAND)),
    "TakeOff": take_off(),
    "Flight": cycle(.6, flight),
    "Land": landing(),
    "Die": last_howl(),
}

if __name__ == "__main__":
    write_clips("ms_wolfking", CLIPS, BODY.skeleton, SCALE, solve)
