"""Poses in which the clips of the dead begin and end. They are hunched, and one side is worse than the other."""
from kit.figure.pose import UPRIGHT

STAND = UPRIGHT.but(
    at=(0, -.02, .925), hips=(2, -2, -6), spine=(5, 3, 3), chest=(9, 4, 5), neck=(12, -3, 0), head=(-24, 7, -2), jaw=3,
    foot_l=(.13, .09, .085), foot_r=(.15, -.10, .085), sole_r=(0, 20),
    hand_l=(.09, .20, -.45), wrist_l=(14, 45), hand_r=(.09, .07, -.53), wrist_r=(12, 25))

SUPINE = UPRIGHT.but(
    at=(0, -.55, .11), hips=(-89, 0, 4), chest=(0, 3, -4), neck=(2, 0, 12), head=(-4, 4, 30), jaw=8, limp=1,
    foot_l=(.16, .17, .07), knee_l=55, foot_r=(.24, .30, .07), knee_r=35,
    hand_l=(.42, -.16, -.2), elbow_l=(.5, 0, -1), hand_r=(.24, .46, -.2), elbow_r=(1, -.2, 0), wrist=(10, 60))

PRONE = UPRIGHT.but(
    at=(0, .55, .11), hips=(89, 0, -3), chest=(0, -3, 4), neck=(-4, 0, -22), head=(-4, 0, -46), jaw=6, limp=1,
    foot_l=(.17, -.32, .085), knee_l=25, foot_r=(.24, -.27, .085), knee_r=60,
    hand_l=(.22, -.46, -.2), elbow_l=(1, -.3, 0), hand_r=(.20, .30, -.2), elbow_r=(1, -.1, -.5), wrist_l=(25, 0), wrist_r=(0, 60))

# On the knees, the feet where they stood.
KNEEL = STAND.but(
    at=(0, .24, .51), hips=(4, 0, 0), spine=(6, 2, 0), chest=(10, 3, 0), neck=(16, 0, 0), head=(14, 6, 0), limp=1,
    foot_l=(.12, -.08, .10), foot_r=(.14, -.12, .10), hand=(.10, .03, -.53))

# Up on one foot and one hand, on the way from the ground.
CROUCH = STAND.but(
    at=(0, -.14, .50), hips=(44, 0, -6), spine=(14, 0, 0), chest=(12, 0, 6), neck=(-10, 0, 0), head=(-26, 6, 0),
    foot_r=(.15, -.34, .16), sole_r=(55, 10), knee_l=16, hand_l=(.08, .10, -.40), hand_r=(.06, .16, -.52), wrist=(-15, 70))

STOOP = STAND.plus(at=(0, -.07, -.10), hips=(22, 0, 0), spine=(14, 0, 0), chest=(12, 0, 0), head=(16, 0, 0),
                   hand_l=(0, -.14, -.07))


def moved(pose, left=0.0, ahead=0.0):
    """The whole figure at another place."""
    return pose.plus(at=(left, ahead, 0), foot_l=(left, ahead, 0), foot_r=(-left, ahead, 0))
