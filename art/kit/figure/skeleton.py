"""One skeleton for every humanoid, so that all of them share the clips.

With no bone turned the figure stands upright, arms hanging, and every bone's axes are the world's:
Z up, facing -Y, its left towards +X. Bodies are modelled in the bind pose, with the limbs spread.
"""
from dataclasses import dataclass

import numpy as np
from scipy.spatial.transform import Rotation

SIDES = {"L": 1, "R": -1}
UPPER_ARM, FOREARM, THIGH, CALF = .29, .26, .42, .415
ARM_SPREAD, LEG_SPREAD = 33, 5


@dataclass
class Bone:
    parent: str
    offset: np.ndarray
    bind: Rotation


def outwards(degrees, side):
    """Swings a hanging limb away from the body."""
    return Rotation.from_euler("y", -side * degrees, degrees=True)


def bones(shoulders=1.0, hips=1.0, arms_out=0):
    """Bones by name, parents first. arms_out builds an angle into the arms that keeps them off a wide belly in every clip."""
    result = {}

    def add(name, parent, offset, bind=Rotation.identity()):
        result[name] = Bone(parent, np.array(offset, float), bind)

    add("Pelvis", None, (0, .005, .96))
    add("Spine", "Pelvis", (0, .010, .10))
    add("Spine1", "Spine", (0, .005, .17))
    add("Neck", "Spine1", (0, .005, .25))
    add("Head", "Neck", (0, -.020, .125))
    add("Jaw", "Head", (0, -.015, .035))
    for letter, side in SIDES.items():
        down = outwards(arms_out, side).apply((0, 0, -1))
        add(f"{letter} Clavicle", "Spine1", (side * .03, -.005, .21))
        add(f"{letter} UpperArm", f"{letter} Clavicle", (side * (.178 * shoulders - .03), 0, -.028), outwards(ARM_SPREAD, side))
        add(f"{letter} Forearm", f"{letter} UpperArm", down * UPPER_ARM)
        add(f"{letter} Hand", f"{letter} Forearm", down * FOREARM)
        add(f"{letter} Thigh", "Pelvis", (side * .09 * hips, 0, -.04), outwards(LEG_SPREAD, side))
        add(f"{letter} Calf", f"{letter} Thigh", (0, 0, -THIGH))
        add(f"{letter} Foot", f"{letter} Calf", (0, 0, -CALF), outwards(-LEG_SPREAD, side))
    return result


def bind_pose(skeleton):
    """Name -> (place, rotation) in the world."""
    world = {None: (np.zeros(3), Rotation.identity())}
    for name, bone in skeleton.items():
        place, rotation = world[bone.parent]
        world[name] = place + rotation.apply(bone.offset), rotation * bone.bind
    del world[None]
    return world
