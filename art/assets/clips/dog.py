"""Every clip of the zombie dogs, and the table of their lengths, speeds and events."""
from assets.clips._write import write
from kit.figure import quadruped
from kit.figure.motion import cycle, dropping, keyed, pulse, wave
from kit.figure.quadruped import STANDING, Stride, gait

SNAPS = .42
STALKING = STANDING.but(at=(0, 0, -.035), hips=(2, 0, 0), chest=(3, 0, 0), neck=(22, 0, 0), head=(-14, 0, 0), jaw=7,
                        tail=(-6, 0, 0))


def idle(t):
    """Swaying on its legs, panting."""
    pant = wave(6 * t)
    return STALKING.plus(at=(.008 * wave(t), 0, .004 * wave(2 * t)), chest=(.6 * pant, 0, 0),
                         neck=(3 * wave(t, .2), 0, 5 * wave(t)), head=(0, 4 * wave(t, .1), 6 * wave(t, -.1)),
                         jaw=5 + 3 * pant, tail=(0, 0, 5 * wave(2 * t)))


def sniff(t):
    """The nose along the ground, then up towards the prey."""
    up = pulse(t, .68, .14)
    return idle(t).plus(neck=(30 - 62 * up, 0, 16 * wave(t)), head=(14 - 8 * up, 0, 8 * wave(2 * t)), jaw=-4 + 12 * up)


def bark(t):
    call = pulse(t, .25, .06) + pulse(t, .60, .06)
    return STALKING.plus(at=(0, .03 * call, .01 * call), hips=(-3 * call, 0, 0), chest=(-5 * call, 0, 0),
                         neck=(-24 - 8 * call, 0, 0), head=(6 - 10 * call, 0, 0), jaw=2 + 26 * call, tail=(22, 0, 0))


def walk(t):
    return STALKING.plus(at=(.012 * wave(t, .1), 0, .008 * wave(2 * t, .1)), hips=(0, 3 * wave(t), 4 * wave(t, .2)),
                         chest=(0, -2 * wave(t), -6 * wave(t, .2)), neck=(4 * wave(2 * t, .3), 0, 2 * wave(t)),
                         head=(-3 * wave(2 * t, .25), 0, 2 * wave(t)), tail=(0, 0, 8 * wave(t)))


def back_off(t):
    """Step by step backwards, low, the teeth towards the threat."""
    return walk(-t).plus(at=(0, -.02, -.05), neck=(-6, 0, 0), head=(2, 0, 0), jaw=5 + 3 * wave(5 * t), tail=(-30, 0, 0))


def trot(t):
    bounce = wave(2 * t, .12)
    return STALKING.plus(at=(0, 0, .02 + .018 * bounce), hips=(1.5 * bounce, 1.5 * wave(t), 2 * wave(t)),
                         chest=(-1.5 * bounce, 0, -3 * wave(t)), neck=(-8 + 2 * bounce, 0, 0), head=(2 - 2 * bounce, 0, 0),
                         jaw=6, tail=(10 + 4 * bounce, 0, 6 * wave(t)))


def gallop(t):
    """The back bends as the hind legs reach under the body, and stretches as they throw it forward."""
    gathered = wave(t, .32)
    return STALKING.plus(at=(0, 0, .035 + .035 * wave(t, .02)), hips=(-10 * gathered - 3, 0, 0), spine=(11 * gathered, 0, 0),
                         chest=(9 * gathered + 3, 0, 0), neck=(-16 - 9 * gathered, 0, 0), head=(4 - 3 * gathered, 0, 0),
                         jaw=12 + 4 * wave(t), tail=(14 + 8 * wave(t, -.1), 0, 0))


def strides(lands, hind, fore):
    """lands: the phases of the left hind, left fore, right hind and right fore paw; hind and fore: what these pairs do."""
    legs = zip(("hind_l", "fore_l", "hind_r", "fore_r"), lands, (hind, fore) * 2)
    return {leg: Stride(phase, **step) for leg, phase, step in legs}


def bite(side):
    """Off the hind legs at the victim's face, a snap, a tug to one side, and back on all fours."""
    crouched = STALKING.but(at=(0, -.10, -.14), hips=(6, 0, 0), chest=(2, 0, 0), neck=(2, 0, 0), head=(-12, 0, 0), jaw=12)
    rising = STANDING.but(at=(0, .20, .02), hips=(-34, 0, 0), chest=(-6, 0, 0), neck=(8, 0, 0), head=(14, 0, 0), jaw=26,
                          limp=(1, 0), fore=(.02, .12, .10), heel=25, tail=(20, 0, 0))
    seized = rising.but(at=(0, .62, .10), hips=(-56, 8 * side, 0), chest=(-8, 0, 6 * side), neck=(26, 0, 10 * side),
                        head=(26, 30 * side, 0), jaw=30, fore=(.03, .30, .26), hind=(.02, .34, 0), heel=35)
    snapped = seized.plus(at=(0, .04, .01), neck=(6, 0, -8 * side), head=(4, -24 * side, -10 * side)).but(jaw=0)
    tugged = snapped.plus(at=(0, -.06, -.02), neck=(4, 0, 26 * side), head=(0, 20 * side, 24 * side))
    landing = STALKING.but(at=(0, .26, -.06), hips=(-8, 0, 0), chest=(6, 0, 0), fore=(.02, .30, .10), hind=(0, .30, 0))
    stepping_back = STALKING.but(at=(0, .12, -.03), fore=(0, .12, .04), hind=(0, .08, .03))
    return keyed((0, STALKING), (.13, crouched), (.22, rising), (SNAPS - .07, seized), (SNAPS, snapped), (.56, tugged),
                 (.78, landing), (.95, stepping_back), (1.1, STALKING), blows=[SNAPS], footfalls=[.8])


def flinch():
    struck = STALKING.plus(at=(.03, -.08, -.07), hips=(5, 8, -6), chest=(4, -6, 12), neck=(18, 0, 22), head=(6, 12, 14), jaw=18,
                           tail=(-30, 0, 0))
    return keyed((0, STALKING), (.07, struck), (.24, struck.towards(STALKING, .4)), (.5, STALKING))


def lying(side):
    """On its left (1) or right (-1) side; the legs above sink."""
    above, below = ("_r", "_l")[::side]
    legs = {"fore" + above: (-.16, .08, .05), "hind" + above: (-.15, .10, .04), "fore" + below: (.02, -.06, .10),
            "hind" + below: (.02, .02, .03)}
    return STANDING.but(at=(.26 * side, 0, -.50), hips=(0, 84 * side, 0), chest=(0, 4 * side, -5 * side), neck=(4, 4 * side, 0),
                        head=(4, 0, 4 * side), jaw=14, limp=(1, 1), tail=(-4, 0, -8 * side), toes=40, heel=30, **legs)


def collapse():
    """The fore legs give way in mid-stride; it slides on its chest and rolls over."""
    end = lying(1).plus(at=(0, .55, 0))
    faltering = STALKING.plus(at=(0, .08, -.04), chest=(8, 0, 0), neck=(14, 0, 0))
    buckled = STANDING.but(at=(.02, .30, -.06), hips=(26, 6, 0), chest=(10, 0, 0), neck=(-10, 0, 14), head=(-18, 0, 10), jaw=20,
                           limp=(1, 0), fore=(.02, -.22, .20), hind=(0, .16, 0), toes=60)
    rolling = buckled.towards(end, .6).plus(at=(0, 0, .04))
    return keyed((0, STALKING), (.10, faltering), *dropping((.16, STALKING.towards(buckled, .5)), (.34, buckled)),
                 (.56, rolling),
                 (.72, end), (.82, end.plus(at=(0, 0, .02), head=(0, 8, 0))), (1, end), footfalls=[.36, .7])


def thrown():
    """Knocked off its feet by the shot; the legs kick once more."""
    end = lying(-1).plus(at=(-.25, -.35, 0))
    struck = STANDING.but(at=(-.10, -.14, .12), hips=(-14, -34, -10), chest=(-6, -10, -8), neck=(-20, 0, -20),
                          head=(-10, 0, -10),
                          jaw=28, limp=(1, 1), fore=(.04, .16, .20), hind=(.05, .04, .10))
    kick = end.plus(at=(0, 0, .02), fore=(0, .10, .08), hind=(0, -.14, .06), head=(0, -10, 0), jaw=8)
    return keyed((0, STALKING), *dropping((.09, struck), (.42, end)), (.52, end.plus(at=(0, 0, .05))), (.64, end), (.80, kick),
                 (1.05, end), (1.2, end), footfalls=[.42])


STEP = dict(stance=.64, lift=.05), dict(stance=.62, lift=.06)
TROT = dict(stance=.42, lift=.09), dict(stance=.40, lift=.11)
LEAP = dict(stance=.24, lift=.13, ahead=-.05), dict(stance=.22, lift=.16, ahead=.04)
CLIPS = {
    "Idle": cycle(3, idle),
    "Sniff": cycle(4, sniff),
    "Walk": gait(2, .74, strides((0, .24, .5, .74), *STEP), walk),
    "Trot": gait(6, .44, strides((0, .51, .5, .01), *TROT), trot),
    "Gallop": gait(12, .40, strides((0, .57, .11, .45), *LEAP), gallop),
    "BackOff": gait(-2, .74, strides((0, .75, .5, .25), *STEP), back_off),
    "Bark": cycle(1.4, bark),
    "BiteLeft": bite(1),
    "BiteRight": bite(-1),
    "Hit": flinch(),
    "DieCollapse": collapse(),
    "DieThrown": thrown(),
}

write("Dog", CLIPS, quadruped.skeleton(), quadruped.solve)
