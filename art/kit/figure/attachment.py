"""What a figure carries for good, or has grown, that is neither skin nor cloth: tools, weapons, crystals."""
from dataclasses import dataclass
from typing import Callable

import numpy as np

from ..sdf import F
from .anatomy import Anatomy
from .part import Part


@dataclass
class Piece:
    """One solid. Shape and colours are asked in its bone's own axes: a limb hangs along -Z, the body faces -Y."""
    bone: str
    shape: Callable             # points -> distance
    paint: Callable             # points, normals -> colour
    glow: Callable = None       # points -> emission
    halves: tuple = (1, 0, 0)   # across the cut through its middle that lays it flat for the texture


class Attachment(Part):
    """Solids that keep stiffly to their bones, with a rectangle of the texture for themselves."""

    def __init__(self, look, pieces, low, high, rectangle, triangles, cell=.004, occlusion_reach=.5):
        """low and high: the corners of a box that holds it in the bind pose."""
        self.pieces, self.bounds, self.rectangle, self.triangles = pieces, (low, high), rectangle, triangles
        self.cell, self.occlusion_reach = cell, occlusion_reach
        self.joints = Anatomy(look).skeleton.bind_pose()

    def _inside(self, piece, p):
        position, rotation = self.joints[piece.bone]
        return rotation.as_matrix().T.astype(F) @ (p - position.astype(F)[:, None])

    def _nearest(self, p):
        return np.stack([piece.shape(self._inside(piece, p)) for piece in self.pieces]).argmin(0)

    def _by_piece(self, p, ask):
        """An answer of each piece for the points that are nearest to it."""
        nearest, result = self._nearest(p), np.zeros_like(p)
        for index, piece in enumerate(self.pieces):
            here = nearest == index
            result[:, here] = ask(piece, here)
        return result

    def distance(self, p):
        return np.min([piece.shape(self._inside(piece, p)) for piece in self.pieces], 0)

    def colour(self, p, normal, occlusion):
        def paint(piece, here):
            turn = self.joints[piece.bone][1].as_matrix().T.astype(F)
            return piece.paint(self._inside(piece, p[:, here]), turn @ normal[:, here])

        return self._by_piece(p, paint) * occlusion

    def emission(self, p):
        return self._by_piece(p, lambda piece, here: piece.glow(self._inside(piece, p[:, here])) if piece.glow else F(0))

    def weights(self, p):
        nearest, weights = self._nearest(p), {}
        for index, piece in enumerate(self.pieces):
            weights[piece.bone] = weights.get(piece.bone, 0) + (nearest == index).astype(F)
        return weights

    def chart(self, p):
        nearest, charts = self._nearest(p), np.zeros(p.shape[1], int)
        for index, piece in enumerate(self.pieces):
            here = nearest == index
            across = np.array(piece.halves, F) @ self._inside(piece, p[:, here])
            charts[here] = 2 * index + (across > across.mean())
        return charts
