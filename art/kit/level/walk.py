"""The walk mesh: a site's floors and ramps, set back from their edges and from what stands on them, as welded triangles.

One triangulation of the plan serves all storeys, so that a ramp and the floors at its ends share their edges.
"""
from dataclasses import dataclass
from typing import Callable

import numpy as np
from scipy.sparse import coo_matrix
from scipy.sparse.csgraph import connected_components

CLEARANCE = .85                         # from the middle of a body to any edge
STEP, BODY_HEIGHT = .6, 3.4
WELD = .02
LARGEST_POCKET = 30                     # square units behind obstacles that may be lost without a word


class BrokenWalkMesh(Exception):
    """A floor on which nobody can walk, with its place and the reason."""


@dataclass(frozen=True)
class Ground:
    """height(x, z) of the open ground, and the lines at which it bends or triangles are to end."""
    height: Callable
    creases: tuple = ()


FLAT = Ground(lambda x, _z: x * 0)


@dataclass
class Floor:
    outline: np.ndarray                 # x and z of the corners
    ground: Ground
    lift: float = 0.0                   # above the ground
    apart: bool = False
    creases = ()

    def height(self, points):
        return self.ground.height(*points.T) + self.lift

    @property
    def walkable(self):
        return grown(self.outline, -CLEARANCE)

    @property
    def is_raised(self):
        return self.lift > STEP

    def __str__(self):
        (x0, z0), (x1, z1) = self.outline.min(0), self.outline.max(0)
        height = self.height(self.outline).max()
        return f"The floor at x {x0:.1f} to {x1:.1f}, z {z0:.1f} to {z1:.1f}, y {height:.1f}"


@dataclass
class Ramp(Floor):
    """Rises from its first two corners to the others, and goes on level beyond both ends, into the floors that it joins."""
    rise: float = 0.0
    is_raised = True

    def __post_init__(self):
        self.creases = [tuple(self.outline[:2]), tuple(self.outline[2:])]
        self.foot, head = self.outline[:2].mean(0), self.outline[2:].mean(0)
        self.length = np.linalg.norm(head - self.foot)
        self.direction = (head - self.foot) / self.length
        self.outline = self.outline + np.outer((-1, -1, 1, 1), self.direction * 3 * CLEARANCE)

    def height(self, points):
        return super().height(points) + np.interp((points - self.foot) @ self.direction, (0, self.length), (0, self.rise))


@dataclass
class Obstacle:
    outline: np.ndarray
    bottom: float
    top: float


def grown(outline, margin):
    """A rectangle with each side moved outwards."""
    ahead, behind = np.roll(outline, -1, 0) - outline, np.roll(outline, 1, 0) - outline
    inwards = ahead / np.linalg.norm(ahead, axis=1, keepdims=True) + behind / np.linalg.norm(behind, axis=1, keepdims=True)
    return outline - inwards * margin


def inside(outline, points):
    edges, offsets = np.roll(outline, -1, 0) - outline, points[:, None] - outline
    return (np.cross(edges, offsets) >= 0).all(1)


def standing_heights(site, points):
    """For each floor and point the height at which a body can stand there, or nan."""
    levels = np.array([floor.height(points) for floor in site.floors])
    heights = np.where([inside(floor.walkable, points) for floor in site.floors], levels, np.nan)
    free = np.isfinite(heights)
    for index, floor in enumerate(site.floors):
        # Of floors that lie on each other the highest counts, of equal ones the first.
        above = heights[index] - heights
        free &= ~((above > 0) & (above <= STEP))
        free[index + 1:] &= above[index + 1:] != 0
        if floor.is_raised:
            above = levels[index] - heights
            free &= ~((above > STEP) & (above < BODY_HEIGHT) & inside(grown(floor.outline, CLEARANCE), points))
    for obstacle in site.obstacles:
        within_reach = (heights < obstacle.top) & (heights + BODY_HEIGHT > obstacle.bottom)
        free &= ~(within_reach & inside(grown(obstacle.outline, CLEARANCE), points))
    return np.where(free, heights, np.nan)


def storeys(site):
    """The heights of the floors, from the lowest; steps and platforms count as part of the storey below."""
    heights = []
    for lift in sorted(floor.lift for floor in site.floors if not isinstance(floor, Ramp)):
        if not heights or lift > heights[-1] + BODY_HEIGHT:
            heights.append(lift)
    return heights


def extent(site):
    """The corners, in x and z, of the area that holds all floors, in whole units."""
    outlines = np.concatenate([floor.outline for floor in site.floors])
    return np.floor(outlines.min(0)) - 1, np.ceil(outlines.max(0)) + 1


def surface(site):
    """Points and triangles. Raises BrokenWalkMesh for a floor that would be missing."""
    points, triangles = _triangulated(site)
    plan_triangle, floor = np.nonzero(np.isfinite(standing_heights(site, points[triangles].mean(1)).T))
    triangles, floor = triangles[plan_triangle], np.array(floor)
    heights = np.empty(triangles.shape)
    for index in np.unique(floor):
        own = floor == index
        heights[own] = site.floors[index].height(points[triangles[own]].reshape(-1, 2)).reshape(-1, 3)
    corners = np.column_stack([triangles.ravel(), heights.ravel().round(3)])
    corners, triangles = np.unique(corners, axis=0, return_inverse=True)
    x, z = points[corners[:, 0].astype(int)].T
    points, triangles = np.stack([x, corners[:, 1], z], 1), triangles.reshape(-1, 3)

    piece = _pieces(triangles)
    wanted = {np.bincount(piece).argmax(), *piece[[site.floors[index].apart for index in floor]]}
    kept = np.isin(piece, list(wanted))
    _require_all_floors(site, points[triangles], piece, kept)
    used, triangles = np.unique(triangles[kept], return_inverse=True)
    return points[used], triangles.reshape(-1, 3)[:, ::-1]


def _triangulated(site):
    """The plan, cut along everything at which the floor may end or bend."""
    from mathutils.geometry import delaunay_2d_cdt              # only Blender's Python has it
    outlines = [floor.walkable for floor in site.floors] + [grown(each.outline, CLEARANCE) for each in site.obstacles]
    outlines += [grown(floor.outline, CLEARANCE) for floor in site.floors if floor.is_raised]
    lines = [line for outline in outlines for line in zip(outline, np.roll(outline, -1, 0))] + list(site.ground.creases)
    ends = np.reshape(lines + [crease for floor in site.floors for crease in floor.creases], (-1, 2)).tolist()
    points, _, triangles, *_ = delaunay_2d_cdt(ends, [(i, i + 1) for i in range(0, len(ends), 2)], [], 0, WELD)
    return np.array(points), np.array(triangles)


def _pieces(triangles):
    """The number of the connected piece to which each triangle belongs."""
    edges = np.sort(np.stack([triangles, np.roll(triangles, -1, 1)], 2).reshape(-1, 2), 1)
    edge_numbers = np.unique(edges, axis=0, return_inverse=True)[1].ravel()
    owners = coo_matrix((np.ones(len(edges)), (np.arange(len(edges)) // 3, edge_numbers)))
    return connected_components(owners @ owners.T)[1]


def _require_all_floors(site, corners, piece, kept):
    """Small pockets behind obstacles may go, since a zombie would be stranded there. A floor may not."""
    middles = corners.mean(1)
    faults = []
    for floor in site.floors:
        own = inside(floor.walkable, middles[:, [0, 2]])
        own &= np.abs(floor.height(middles[:, [0, 2]]) - middles[:, 1]) < STEP
        width = np.linalg.norm(np.diff(floor.outline[:3], axis=0), axis=1).min()
        if width <= 2 * CLEARANCE:
            faults.append(f"{floor} is {width:.1f} wide; a body needs more than {2 * CLEARANCE}.")
        elif not own.any():
            faults.append(f"{floor} has no room to stand: obstacles cover it, or there is too little headroom.")
        elif not kept[own].any():
            faults.append(f"{floor} can't be reached: {_gap(middles[own], middles[kept])}.")
    areas = np.abs(np.cross(corners[:, 1, ::2] - corners[:, 0, ::2], corners[:, 2, ::2] - corners[:, 0, ::2])) / 2
    for pocket in set(piece[~kept]):
        own = piece == pocket
        if not faults and areas[own].sum() > LARGEST_POCKET:
            x, y, z = np.average(middles[own], 0, areas[own])
            faults.append(f"{areas[own].sum():.0f} square units of floor round {x:.1f}, {y:.1f}, {z:.1f} can't be reached: "
                          f"{_gap(middles[own], middles[kept])}.")
    if faults:
        raise BrokenWalkMesh("\n".join(faults))


def _gap(lost, kept):
    distances = np.linalg.norm(lost[:, None] - kept, axis=2)
    here, there = np.unravel_index(distances.argmin(), distances.shape)
    return (f"no ramp or overlap joins it to the rest, which comes nearest at {kept[there].round(1).tolist()}, "
            f"{lost[here][1] - kept[there][1]:+.1f} in height")
