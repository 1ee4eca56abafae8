"""How a rifle is aimed, from which follows how it lies in the hand."""
import numpy as np

from kit.figure.hold import where
from kit.figure.pose import UPRIGHT

AIMING = UPRIGHT.but(
    at=(.01, -.02, .90), hips=(3, 0, -34), spine=(3, 0, 6), chest=(6, 0, 8), neck=(8, -8, 6), head=(2, -12, 14), jaw=5,
    foot_l=(.10, .20, .085), sole_l=(0, -4), foot_r=(.16, -.17, .085), sole_r=(0, 42), knee=8,
    grip_r=(.125, .235, 1.335, 1), elbow_r=(1, -.2, -.5), wrist_r=(-25, -75),
    grip_l=(-.085, .560, 1.355, 1), elbow_l=(.35, -.1, -1), wrist_l=(10, -90))
GRIP = -.125, -.295, 1.345

# (rotation, place of its grip) in the hand's axes.
_PLACE, _TURN = where(AIMING, "R Hand")
RIFLE_IN_HAND = _TURN.inv(), _TURN.inv().apply(np.array(GRIP) - _PLACE)
