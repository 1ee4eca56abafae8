"""What hangs from a figure on a row of bones of its own: long sleeves, braids, cords.

It is posed after all else: it falls, lies down where it meets the ground, and flies out straight when it is lashed.
"""
from dataclasses import dataclass

import numpy as np
from scipy.spatial.transform import Rotation

from .ik import unit

RESTS_AT = .03          # metres over the ground


def _from_to(start, end):
    """The shortest turn between two directions."""
    axis = np.cross(start, end)
    sine = np.linalg.norm(axis)
    return Rotation.from_rotvec(axis / max(sine, 1e-9) * np.arctan2(sine, start @ end))


def _over_ground(way, height, length):
    """The way of a link that begins so high, tipped up as far as the ground asks."""
    steepest = np.clip((RESTS_AT - height) / length, -1, .9)
    if way[2] >= steepest:
        return way
    return unit(way * (1, 1, 0)) * np.sqrt(1 - steepest ** 2) + np.array((0, 0, steepest))


@dataclass
class Trailing:
    """start: where it hangs from the bone, in that bone's axes; stiff: for each link, how much of the bone's way it keeps."""
    name: str
    bone: str
    start: tuple
    link: float
    stiff: tuple

    @property
    def bones(self):
        return [f"{self.name}{index or ''}" for index in range(len(self.stiff))]

    def grow(self, skeleton):
        above, offset = self.bone, self.start
        for bone in self.bones:
            skeleton.add(bone, above, offset)
            above, offset = bone, (0, 0, -self.link)

    def hang(self, skeleton, pelvis, turns, falls, taut=0):
        """Its local rotations on a posed figure.

        falls: the world's way in which the loose end is drawn; taut: how many links fly out straight."""
        place, turned = _placed(skeleton, pelvis, turns, self.bone)
        limb, result = turned.apply((0, 0, -1)), {}
        for index, (bone, stiff) in enumerate(zip(self.bones, self.stiff)):
            place = place + turned.apply(skeleton[bone].offset)
            share = max(stiff, np.clip(taut - index, 0, 1))
            way = _over_ground(unit(unit(falls) * (1 - share) + limb * share), place[2], self.link)
            above, turned = turned, _from_to(turned.apply((0, 0, -1)), way) * turned
            result[bone] = above.inv() * turned
        return result


def _placed(skeleton, pelvis, turns, bone):
    """Where a bone is in the world, and how it is turned."""
    above = skeleton[bone].parent
    if above is None:
        return pelvis, turns[bone]
    place, turned = _placed(skeleton, pelvis, turns, above)
    return place + turned.apply(skeleton[bone].offset), turned * turns[bone]
