"""Other proportions for a figure that was modelled as an average one.

Skin, clothes and weights are made for the average skeleton; then each bone stretches what it carries and moves
the bones below it. So a garment fits an ape, and the common clips can be played by all.
"""
from dataclasses import dataclass

import numpy as np
from scipy.spatial.transform import Rotation

from .skeleton import ANKLE_HEIGHT, SIDES, Skeleton


@dataclass
class Stretch:
    """Factors for a bone and its flesh, along it, from side to side and from front to back.

    lean bends it forward and out away from the body, by degrees that are then part of every pose."""
    length: float = 1
    width: float = 1
    depth: float = 1
    lean: float = 0
    out: float = 0

    def matrix(self, side):
        turn = Rotation.from_euler("YX", (-side * self.out, self.lean), degrees=True)
        return turn.as_matrix() * (self.width, self.depth, self.length)


class Reshaped(Skeleton):
    """A humanoid skeleton with some bones stretched. A name without a side, such as "Hand", means both."""

    def __init__(self, average, stretches):
        super().__init__(average.root)
        self.average = average.bind_pose()
        self.matrices = {}
        for name, bone in average.items():
            stretch = stretches.get(name) or stretches.get(name.split()[-1], Stretch())
            self.matrices[name] = stretch.matrix(SIDES.get(name.split()[0], 0))
            self.add(name, bone.parent, self.matrices.get(bone.parent, np.eye(3)) @ bone.offset, bone.bind)
        ankle = sum(self[f"L {bone}"].offset[2] for bone in ("Thigh", "Calf", "Foot"))
        self["Pelvis"].offset[2] = self.matrices["L Foot"][2, 2] * ANKLE_HEIGHT - ankle

    def carried(self, bone, points):
        return points @ self.matrices[bone].T

    def fit(self, positions, weights):
        fitted = np.zeros_like(positions)
        for name, share in zip(self, weights.T):
            old, turn = self.average[name]
            new, _ = self.bind_pose()[name]
            fitted += share[:, None] * (new + turn.apply(turn.inv().apply(positions - old) @ self.matrices[name].T))
        return fitted
