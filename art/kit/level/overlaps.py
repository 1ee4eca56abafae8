"""Finds faces that lie on each other in one plane. Which of them is drawn changes with every step: the wall flickers."""
import numpy as np

from .site import area, cut, normal_of

APART = .004                            # what the depth buffer tells apart at the far end of a street
LEAST = .1                              # square units that anybody notices
MOST_NAMED = 12


class Flicker(Exception):
    """Faces overlap in one plane."""


def refuse(faces, is_draft=False):
    """Raises Flicker; of a draft it only tells them."""
    found = sorted(overlaps(faces), key=lambda overlap: -overlap[0])
    if not found:
        return
    report = [f"{len(found)} pairs of faces overlap in one plane and will flicker, the largest"]
    report += [f"  {size:.2f} square units round {', '.join(f'{at:.1f}' for at in middle)}: {one} and {other}"
               for size, middle, one, other in found[:MOST_NAMED]]
    if not is_draft:
        raise Flicker("\n".join(report))
    print("\n".join(report))


def overlaps(faces):
    """The area and the middle of each overlap, and what its two faces are made of."""
    polygons = [face.points for face in faces]
    normals = np.array([normal_of(points) for points in polygons])
    offsets = np.einsum("ij,ij->i", normals, [points.mean(0) for points in polygons])
    low, high = (np.array([getattr(points, end)(0) for points in polygons]) for end in ("min", "max"))
    for members in _planes(normals, offsets):
        members = members[np.argsort(low[members, 0])]
        ends = np.searchsorted(low[members, 0], high[members, 0])
        for place, (first, end) in enumerate(zip(members, ends)):
            others = members[place + 1:end]
            near = (low[others] < high[first] + APART).all(1) & (high[others] > low[first] - APART).all(1)
            for second in others[near & (np.abs(offsets[others] - offsets[first]) < APART)]:
                shared = _shared(polygons[first], polygons[second], normals[first])
                if len(shared) > 2 and area(shared) > LEAST and not _alike(faces[first], faces[second], shared):
                    yield area(shared), shared.mean(0), _name(faces[first]), _name(faces[second])


def _planes(normals, offsets):
    """Groups of faces that look the same way and lie about as far along it."""
    _, direction = np.unique(normals.round(3) + 0., axis=0, return_inverse=True)
    order = np.lexsort((offsets, direction.ravel()))
    is_next = (np.diff(direction.ravel()[order]) > 0) | (np.diff(offsets[order]) > APART)
    return (members for members in np.split(order, np.flatnonzero(is_next) + 1) if len(members) > 1)


def _shared(polygon, other, normal):
    """What a convex polygon has in common with another one in its plane."""
    for start, end in zip(other, np.roll(other, -1, 0)):
        polygon, _ = cut(polygon, (polygon - start) @ np.cross(normal, end - start))
    return polygon


def _alike(face, other, places):
    """Nobody sees which of two faces is drawn if they wear the same there."""
    if face.surface != other.surface:
        return False
    own, others = (np.insert(places, 0, 1, 1) @ np.linalg.lstsq(np.insert(each.points, 0, 1, 1), each.uv, rcond=None)[0]
                   for each in (face, other))
    return np.abs(own - others).max() < .01


def _name(face):
    return face.surface.sprite or face.surface.texture
