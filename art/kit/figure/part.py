"""Of what every creature is made: closed surfaces, each with its own share of triangles and texels."""
import numpy as np

from ..sdf import F
from . import layout


class Part:
    """p, in every method, is points in the bind pose of the average skeleton, as an array of shape (3, n)."""
    bounds, cell = None, .004               # the box that holds it, and the finest detail, in metres
    triangles = (4100, 1070, 330)           # close up, at mid range, far away
    rectangle = layout.BODY_RECTANGLE
    occlusion_reach = 1                     # less for small parts

    def distance(self, p):
        raise NotImplementedError

    def colour(self, p, normal, occlusion):
        raise NotImplementedError

    def weights(self, p):
        """Bone -> its skinning weights."""
        raise NotImplementedError

    def chart(self, p):
        """Numbers the pieces into which the surface is cut for the texture."""
        raise NotImplementedError

    def emission(self, p):
        return np.zeros_like(p)

    def detail(self, p):
        """Where triangles matter, 0..1."""
        return np.zeros(p.shape[1], F)

    @staticmethod
    def texel_density(centre):
        return 1


class Transplant(Part):
    """A part of one body on another: moved, turned, scaled, and held by other bones."""

    def __init__(self, part, position, rotation, scale, bones, rectangle):
        """position: where the origin of the part's own space comes to lie; bones: its own -> those that hold it now."""
        self.part, self.position, self.turn, self.scale = part, np.array(position, F), rotation.as_matrix().astype(F), F(scale)
        self.held_by, self.rectangle, self.triangles = bones, rectangle, part.triangles
        self.cell, self.occlusion_reach = part.cell * scale, part.occlusion_reach * scale
        corners = self._there(np.array(np.meshgrid(*zip(*part.bounds), indexing="ij"), F).reshape(3, -1))
        self.bounds = corners.min(1), corners.max(1)

    def _there(self, p):
        return self.turn @ p * self.scale + self.position[:, None]

    def _back(self, p):
        return self.turn.T @ (p - self.position[:, None]) / self.scale

    def distance(self, p):
        return self.part.distance(self._back(p)) * self.scale

    def colour(self, p, normal, occlusion):
        return self.part.colour(self._back(p), self.turn.T @ normal, occlusion)

    def emission(self, p):
        return self.part.emission(self._back(p))

    def weights(self, p):
        weights = {}
        for bone, share in self.part.weights(self._back(p)).items():
            weights[self.held_by[bone]] = weights.get(self.held_by[bone], 0) + share
        return weights

    def detail(self, p):
        return self.part.detail(self._back(p))

    def chart(self, p):
        return self.part.chart(self._back(p))

    def texel_density(self, centre):
        return self.part.texel_density(self._back(np.array(centre, F)[:, None])[:, 0])
