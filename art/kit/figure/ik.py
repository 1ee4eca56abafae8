"""Turning bones towards where they should be."""
import numpy as np
from scipy.spatial.transform import Rotation

UP = np.array((0., 0., 1.))


def unit(v):
    return v / max(np.linalg.norm(v), 1e-9)


def square_to(line, v):
    return unit(v - line * (v @ line))


def euler(axes, *degrees):
    return Rotation.from_euler(axes, degrees if len(degrees) > 1 else degrees[0], degrees=True)


def frame(x, z):
    """The rotation that brings the axes x and z there; x must be square to z."""
    z = unit(z)
    return Rotation.from_matrix(np.stack([x, np.cross(z, x), z], 1))


def mix(a, b, share):
    return a * Rotation.from_rotvec((a.inv() * b).as_rotvec() * share)


def in_world(position, side=1):
    """From (out, ahead, up)."""
    return np.array(position) * (side, -1, 1)


def triangle(first, second, distance):
    """How far along a line of that length two bones that bridge it have their joint, and how far off the line."""
    along = (first ** 2 - second ** 2 + distance ** 2) / (2 * distance)
    return along, np.sqrt(max(first ** 2 - along ** 2, 0))
