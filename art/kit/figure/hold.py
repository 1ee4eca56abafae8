"""What is held: a weapon that follows the right hand, or a load that follows the chest."""
import numpy as np

from . import skeleton
from .pose import solve

BONES = skeleton.humanoid()

# The middle of the right fist, from the wrist of a hanging arm; and that of a weapon's handle, from its origin.
FIST = np.array((.026, 0, -.076))
HANDLE = np.array((0, .008, -.015))


def where(pose, bone):
    """(place, rotation) of a bone in the world."""
    place, turns = solve(pose, BONES)
    chain = []
    while bone:
        chain.insert(0, bone)
        bone = BONES[bone].parent
    turn = turns[chain[0]]
    for bone in chain[1:]:
        place = place + turn.apply(BONES[bone].offset)
        turn = turn * turns[bone]
    return place, turn


def gripped(place):
    """The channel of a hand that keeps to that place; for the right hand, mirror it first."""
    return *place * (1, -1, 1), 1


class Hold:
    """A weapon in the right fist, which follows from the pose in which it is level.

    fore_end: where the left wrist goes, from the weapon's origin along its own axes; left, ahead and up."""

    def __init__(self, aim, fore_end):
        _, turn = where(aim, "R Hand")
        self.fore_end = np.array(fore_end) * (1, -1, 1)
        self.turn = turn.inv()
        self.grip = FIST - self.turn.apply(HANDLE)
        self.aim = self.both(aim)

    def both(self, pose):
        """The pose with the left hand on the weapon, wherever the right one has it."""
        place, turn = where(pose, "R Hand")
        return pose.but(grip_l=gripped(place + turn.apply(self.grip) + (turn * self.turn).apply(self.fore_end)))


def carrying(pose, load, half_width):
    """The pose with both hands at the sides of a load, whose place is given from the chest's bone: left, ahead and up."""
    place, turn = where(pose, "Spine1")
    left, right = (place + turn.apply(np.array(load) * (1, -1, 1) + (side * half_width, 0, 0)) for side in (1, -1))
    return pose.but(grip_l=gripped(left), grip_r=gripped(right * (-1, 1, 1)))
