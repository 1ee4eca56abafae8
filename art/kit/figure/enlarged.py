"""Giants. They are modelled and posed at a size near a man's, and grow when their files are written."""
from . import pose
from .skeleton import Skeleton


class Enlarged(Skeleton):
    def __init__(self, actual, scale):
        super().__init__(actual.root)
        self.actual, self.scale = actual, scale
        for name, bone in actual.items():
            self.add(name, bone.parent, bone.offset * scale, bone.bind)

    def fit(self, positions, weights):
        return self.actual.fit(positions, weights) * self.scale


def solver(solve=pose.solve):
    """The solver for an enlarged skeleton, from that for the actual one."""
    def solved(pose, skeleton):
        pelvis, rotations = solve(pose, skeleton.actual)
        return pelvis * skeleton.scale, rotations

    return solved
