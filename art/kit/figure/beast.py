"""Bodies that are no person's: flesh that belongs to bones. Weights and the cuts for the texture follow from it."""
from dataclasses import dataclass
from functools import cached_property

import numpy as np

from ..sdf import F, blend, step
from .part import Part
from .skeleton import SIDES

TRUNK = "Pelvis", "Spine", "Spine1", "Neck", "Clavicle"


@dataclass
class Flesh:
    """A shape on the middle or the left of the body. bones: one, or a chain along a Loft, which hands over at the joints."""
    bones: str
    shape: object
    softness: float = .02   # how far it melts into the flesh before it


class BeastPoints:
    """Points near a beast; half has them mirrored to its left side."""

    def __init__(self, beast, p, normal=None):
        self.beast, self.p, self.normal, self.count = beast, p, normal, p.shape[1]
        self.half = np.stack([np.abs(p[0]), p[1], p[2]])
        self.x, self.y, self.z = self.half

    @cached_property
    def flesh(self):
        """The distance to each piece of flesh."""
        return np.stack([flesh.shape(self.half) for flesh in self.beast.flesh])

    @cached_property
    def body(self):
        field = self.flesh[0]
        for flesh, distance in zip(self.beast.flesh[1:], self.flesh[1:]):
            field = blend(field, distance, F(flesh.softness))
        return field

    @cached_property
    def shares(self):
        """Bone -> how much of each point it moves."""
        shares, result = np.exp((self.flesh.min(0) - self.flesh) / self.beast.joint_softness), {}
        for flesh, share in zip(self.beast.flesh, shares / shares.sum(0)):
            first, *others = flesh.bones.split(", ")
            for bone in others:
                joint, reach = flesh.shape.along(self.beast.joints[bone][:, None]), self.beast.joint_reach / flesh.shape.length
                further = share * step(joint - reach, joint + reach, flesh.shape.along(self.half))
                result[first] = result.get(first, 0) + share - further
                first, share = bone, further
            result[first] = result.get(first, 0) + share
        return result

    def belonging(self, *bones):
        return sum(self.shares.get(bone, F(0)) for bone in bones)


class Beast(Part):
    """A closed surface of flesh. Its kinds say what is worn, torn or grown on it, and paint it."""
    joint_softness, joint_reach = .012, .06

    def __init__(self, skeleton, flesh):
        self.skeleton, self.flesh = skeleton, flesh
        self.joints = {name: position.astype(F) for name, (position, _) in skeleton.bind_pose().items()}

    def surface(self, at):
        return at.body

    def paint(self, at):
        raise NotImplementedError

    def distance(self, p):
        return self.surface(BeastPoints(self, p))

    def colour(self, p, normal, occlusion):
        return self.paint(BeastPoints(self, p, normal)) * occlusion

    def weights(self, p):
        weights = {}
        for bone, share in BeastPoints(self, p).shares.items():
            if bone.startswith("L "):
                weights.update({letter + bone[1:]: share * step(-.008, .008, p[0] * side) for letter, side in SIDES.items()})
            else:
                weights[bone] = share
        return weights

    def chart(self, p):
        """Trunk, head and tail are cut along the middle, a limb along its front and back."""
        at = BeastPoints(self, p)
        pieces = np.array([self._piece(flesh.bones.split(", ")[0]) for flesh in self.flesh])
        outer = np.stack([self._outwards(flesh.shape, at.half) > 0 if flesh.bones.startswith("L ") else np.zeros(at.count, bool)
                          for flesh in self.flesh])
        nearest = at.flesh.argmin(0)
        return pieces[nearest] * 4 + 2 * (p[0] > 0) + outer[nearest, np.arange(at.count)]

    def _piece(self, bone):
        """The number of the bone from which a limb, the head or the tail begins; 0 for the trunk."""
        if bone.split()[-1] in TRUNK:
            return 0
        parent = self.skeleton[bone].parent
        return self._piece(parent) or 1 + list(self.skeleton).index(bone)

    @staticmethod
    def _outwards(shape, half):
        middle, side = (shape.a, shape.side) if hasattr(shape, "side") else (shape.centre, np.array((1, 0, 0), F))
        return side @ (half - middle[:, None])
