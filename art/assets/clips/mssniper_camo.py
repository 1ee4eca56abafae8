"""The marksman stands where he was posted, and shoots. Aiming up and down is up to the game, which turns his chest."""
from assets.clips._write import write
from assets.zombies._marksman import AIMING
from kit.figure import skeleton
from kit.figure.motion import cycle, keyed, pulse, wave

SHOT = .50


def scan(t):
    """Breath and a heart that should no longer beat move the muzzle."""
    jerk = pulse(t, .62, .02)
    return AIMING.plus(at=(.006 * wave(t), 0, .003 * wave(2 * t)), hips=(0, 0, 2.5 * wave(t)),
                       chest=(.8 * wave(2 * t), 0, 1.5 * jerk),
                       head=(0, -5 * jerk, 3 * jerk), jaw=3 * wave(2 * t)).but(**_held(.004 * wave(2 * t), 0))


def _held(up, back):
    """The hands go with the rifle."""
    return {hand: AIMING[hand] + (0, -back, up, 0) for hand in ("grip_l", "grip_r")}


def fire():
    """Leans in and freezes: that is the moment to duck. The shot throws him back, and he works the bolt."""
    still = AIMING.plus(at=(0, .02, -.015), chest=(2, 0, 0), head=(2, -3, 0)).but(**_held(-.010, -.01), jaw=0)
    kick = AIMING.plus(at=(0, -.05, .005), spine=(-4, 0, -3), chest=(-6, 0, -5), head=(-6, 0, 0))
    kick = kick.but(**_held(.045, .09), jaw=16)
    bolt = AIMING.plus(chest=(-1, 0, 0), head=(0, 8, -4)).but(**_held(-.03, .02))
    return keyed((0, AIMING), (.22, still), (SHOT - .02, still), (SHOT + .05, kick), (.78, kick.towards(AIMING, .7)),
                 (.98, bolt), (1.14, bolt.plus(chest=(1, 0, 2))), (1.5, AIMING), blows=[SHOT],
                 events=[("AnimationHeadAttack", SHOT)])


def flinch():
    struck = AIMING.plus(at=(0, -.08, -.02), spine=(-4, 0, -8), chest=(-6, 6, -12), head=(-10, 10, -10),
                         jaw=14).but(**_held(-.16, .06))
    return keyed((0, AIMING), (.08, struck), (.24, struck.towards(AIMING, .4)), (.6, AIMING))


CLIPS = {
    "Idle": cycle(4, scan),
    "Attack": fire(),
    "Hit": flinch(),
}

write("mssniper_camo", CLIPS, skeleton.humanoid())
