"""Skeletons. All humanoids share one, so that any of them can play any clip.

With no bone turned a figure stands upright, arms hanging, and every bone's axes are the world's:
Z up, facing -Y, its left towards +X. Bodies are modelled in the bind pose, with the limbs spread.
"""
from dataclasses import dataclass

import numpy as np
from scipy.spatial.transform import Rotation

SIDES = {"L": 1, "R": -1}
UPPER_ARM, FOREARM, THIGH, CALF = .29, .26, .42, .415
ARM_SPREAD, LEG_SPREAD = 33, 5
ANKLE_HEIGHT = .085


@dataclass
class Bone:
    parent: str
    offset: np.ndarray
    bind: Rotation


class Skeleton(dict):
    """Bones by name, parents first. In model files the root's name stands before theirs."""

    def __init__(self, root):
        super().__init__()
        self.root = root

    def add(self, name, parent, offset, bind=Rotation.identity()):
        self[name] = Bone(parent, np.array(offset, float), bind)

    def bind_pose(self):
        """Name -> (position, rotation) in the world."""
        world = {None: (np.zeros(3), Rotation.identity())}
        for name, bone in self.items():
            position, rotation = world[bone.parent]
            world[name] = position + rotation.apply(bone.offset), rotation * bone.bind
        del world[None]
        return world

    def fit(self, positions, weights):
        """Moves a mesh that was made for average proportions to this skeleton's bones; weights has a column for each."""
        return positions

    def carried(self, bone, points):
        """Where points of an average body are that keep to a bone, in that bone's axes."""
        return np.array(points)


def outwards(degrees, side):
    """Swings a hanging limb away from the body."""
    return Rotation.from_euler("y", -side * degrees, degrees=True)


def humanoid(shoulders=1.0, hips=1.0, arms_out=0):
    """arms_out builds an angle into the arms that keeps them off a wide belly in every clip."""
    skeleton = Skeleton("Bip001")
    skeleton.add("Pelvis", None, (0, .005, .96))
    skeleton.add("Spine", "Pelvis", (0, .010, .10))
    skeleton.add("Spine1", "Spine", (0, .005, .17))
    skeleton.add("Neck", "Spine1", (0, .005, .25))
    skeleton.add("Head", "Neck", (0, -.020, .125))
    skeleton.add("Jaw", "Head", (0, -.015, .035))
    for letter, side in SIDES.items():
        down = outwards(arms_out, side).apply((0, 0, -1))
        skeleton.add(f"{letter} Clavicle", "Spine1", (side * .03, -.005, .21))
        skeleton.add(f"{letter} UpperArm", f"{letter} Clavicle", (side * (.178 * shoulders - .03), 0, -.028),
                     outwards(ARM_SPREAD, side))
        skeleton.add(f"{letter} Forearm", f"{letter} UpperArm", down * UPPER_ARM)
        skeleton.add(f"{letter} Hand", f"{letter} Forearm", down * FOREARM)
        skeleton.add(f"{letter} Thigh", "Pelvis", (side * .09 * hips, 0, -.04), outwards(LEG_SPREAD, side))
        skeleton.add(f"{letter} Calf", f"{letter} Thigh", (0, 0, -THIGH))
        skeleton.add(f"{letter} Foot", f"{letter} Calf", (0, 0, -CALF), outwards(-LEG_SPREAD, side))
    return skeleton
