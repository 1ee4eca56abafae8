"""The walkable surface: a site's floors without its obstacles, set back from both, as welded triangles."""
import numpy as np
from mathutils.geometry import delaunay_2d_cdt
from scipy.sparse import coo_matrix
from scipy.sparse.csgraph import connected_components

CLEARANCE = .85
WELD = .02


def grown(outline, margin):
    """A rectangle with each side moved outwards."""
    ahead, behind = np.roll(outline, -1, 0) - outline, np.roll(outline, 1, 0) - outline
    inwards = ahead / np.linalg.norm(ahead, axis=1, keepdims=True) + behind / np.linalg.norm(behind, axis=1, keepdims=True)
    return outline - inwards * margin


def inside(outlines, points):
    found = np.zeros(len(points), bool)
    for outline in outlines:
        edges, offsets = np.roll(outline, -1, 0) - outline, points[:, None] - outline
        found |= (np.cross(edges, offsets) >= 0).all(1)
    return found


def is_walkable(site, points):
    floors = [grown(floor, -CLEARANCE) for floor in site.floors]
    return inside(floors, points) & ~inside([grown(obstacle, CLEARANCE) for obstacle in site.obstacles], points)


def surface(site, height, creases):
    """Points and triangles. height(x, z) is the ground; `creases` are lines at which it bends or triangles are to end."""
    outlines = [grown(floor, -CLEARANCE) for floor in site.floors] + [grown(each, CLEARANCE) for each in site.obstacles]
    lines = [line for outline in outlines for line in zip(outline, np.roll(outline, -1, 0))] + list(creases)
    ends = np.reshape(lines, (-1, 2)).tolist()
    points, _, triangles, *_ = delaunay_2d_cdt(ends, [(i, i + 1) for i in range(0, len(ends), 2)], [], 0, WELD)
    points, triangles = np.array(points), np.array(triangles)
    triangles = _largest_piece(triangles[is_walkable(site, points[triangles].mean(1))])
    used, triangles = np.unique(triangles, return_inverse=True)
    x, z = points[used].T
    return np.stack([x, height(x, z), z], 1), triangles.reshape(-1, 3)[:, ::-1]


def _largest_piece(triangles):
    """Drops the islands behind obstacles, where a zombie would be stranded."""
    edges = np.sort(np.stack([triangles, np.roll(triangles, -1, 1)], 2).reshape(-1, 2), 1)
    edge_numbers = np.unique(edges, axis=0, return_inverse=True)[1].ravel()
    owners = coo_matrix((np.ones(len(edges)), (np.arange(len(edges)) // 3, edge_numbers)))
    pieces = connected_components(owners @ owners.T)[1]
    return triangles[pieces == np.bincount(pieces).argmax()]
