"""What a shot does that does not kill: a jolt within four frames, a sag, and back."""
from assets.clips._poses import STAND
from kit.figure.motion import keyed

HEAD_HIT = STAND.plus(at=(0, -.06, .01), spine=(-9, 0, 0), chest=(-14, 0, 4), neck=(-22, 0, 0), head=(-12, 6, 14), jaw=14,
                      hand_l=(.10, .10, .20), hand_r=(.14, .18, .18))
BODY_HIT = STAND.plus(at=(0, -.13, -.04), hips=(6, 0, 0), spine=(12, 0, 0), chest=(13, 0, -5), head=(6, 0, 0), jaw=12,
                      hand_l=(0, .14, .15), hand_r=(.03, .26, .16))


def arm_hit(side):
    """Spun by the left (1) or right (-1) shoulder."""
    struck, other = ("hand_l", "hand_r")[::side]
    return STAND.plus(at=(.02 * side, -.06, -.01), hips=(0, 0, 10 * side), spine=(-5, 0, 13 * side),
                      chest=(-7, 4 * side, 19 * side),
                      head=(6, -10 * side, -16 * side), jaw=10).but(**{struck: (.32, -.22, -.32), other: (-.02, .32, -.34)})


def leg_hit(side):
    knocked = {"foot_l": (.02, -.14, .07), "sole_l": (30, 0)} if side > 0 else {"foot_r": (.02, -.14, .07), "sole_r": (30, 0)}
    return STAND.plus(at=(.05 * side, -.03, -.13), hips=(12, 10 * side, 9 * side), spine=(7, 3 * side, 0),
                      chest=(4, -6 * side, 0),
                      head=(0, -10 * side, 0), jaw=10, hand=(.14, .08, .14), **knocked)


def flinch(jolt):
    sag = jolt.towards(STAND, .35).plus(at=(0, 0, -.02), chest=(5, 0, 0), head=(8, 0, 0))
    return keyed((0, STAND), (.07, jolt), (.22, sag), (.5, STAND))


CLIPS = {
    "HitHead": flinch(HEAD_HIT),
    "HitBody": flinch(BODY_HIT),
    "HitLeftArm": flinch(arm_hit(1)),
    "HitRightArm": flinch(arm_hit(-1)),
    "HitLeftLeg": flinch(leg_hit(1)),
    "HitRightLeg": flinch(leg_hit(-1)),
}
