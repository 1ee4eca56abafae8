"""The building site: collects faces, lamps, decals and ground plans, each placed in the frame that is current."""
from collections import Counter
from contextlib import contextmanager
from dataclasses import dataclass, field
from zlib import crc32

import numpy as np

from .surfaces import Surface
from .walk import FLAT, Floor, Obstacle, Ramp

UNIT_SQUARE = np.array([(0, 0), (0, 1), (1, 1), (1, 0)], float)


@dataclass
class Face:
    points: np.ndarray                  # clockwise, seen from outside
    normals: np.ndarray
    uv: np.ndarray
    surface: Surface
    solid: bool
    light_uv: np.ndarray = None


@dataclass
class Chart:
    """Faces in one plane that share one rectangle of the light map."""
    density: float                      # texels a unit
    circuit: str = None
    faces: list = field(default_factory=list)


@dataclass
class Lamp:
    position: np.ndarray
    colour: tuple
    power: float                        # the light that arrives one unit away
    aim: np.ndarray                     # None shines all round
    cone: float                         # half angle in degrees
    at_dusk: float                      # fraction of its power before nightfall
    circuit: str = None


@dataclass
class Decal:
    """A mask that is projected on whatever lies within `depth` of it, and multiplies its albedo."""
    frame: np.ndarray
    size: tuple
    mask: np.ndarray
    colour: tuple
    depth: float


def normalized(vector):
    return vector / max(np.linalg.norm(vector), 1e-9)


def normal_of(points):
    (ax, ay, az), (bx, by, bz) = (points - points[0]).T, np.roll(points - points[0], -1, 0).T
    return normalized(np.array([ay @ bz - az @ by, az @ bx - ax @ bz, ax @ by - ay @ bx]))


def area(points):
    return np.linalg.norm(np.cross(points - points[0], np.roll(points, -1, 0) - points[0]).sum(0)) / 2


def cut(polygon, values):
    """The parts of a convex polygon where the values at its corners are above 0, and where they are not."""
    parts = [], []
    for start, end, low, high in zip(polygon, np.roll(polygon, -1, 0), values, np.roll(values, -1)):
        parts[int(low <= 0)].append(start)
        if (low > 0) != (high > 0):
            for part in parts:
                part.append(start + (end - start) * low / (low - high))
    return [np.reshape(part, (-1, polygon.shape[1])) for part in parts]


def rotation(yaw, pitch, roll):
    (sy, sp, sr), (cy, cp, cr) = np.sin(np.radians((yaw, pitch, roll))), np.cos(np.radians((yaw, pitch, roll)))
    about_y = np.array([(cy, 0, sy), (0, 1, 0), (-sy, 0, cy)])
    about_x = np.array([(1, 0, 0), (0, cp, -sp), (0, sp, cp)])
    about_z = np.array([(cr, -sr, 0), (sr, cr, 0), (0, 0, 1)])
    return about_y @ about_x @ about_z


class Site:
    def __init__(self, seed, ground=FLAT):
        """`ground` is the Ground on which floors lie and things stand."""
        self.ground = ground
        self.charts, self.lamps, self.decals = [], [], []
        self.washes = []                    # functions from points to the factors by which their colours change
        self.floors, self.obstacles = [], []
        self.density, self._solid, self._circuit = 11.0, True, None
        self._frame, self._sheet = np.eye(4), None
        self._seed, self._streams = (seed,), Counter()
        self.rng = np.random.default_rng(seed)

    @property
    def faces(self):
        return [face for chart in self.charts for face in chart.faces]

    def pick(self, choices):
        return choices[self.rng.integers(len(choices))]

    def chance(self, probability):
        return self.rng.random() < probability

    @contextmanager
    def random_stream(self, *key):
        """Random numbers of its own for what is built inside, so that a new thing leaves all others as they are."""
        outer = self.rng, self._seed
        stream = *self._seed, crc32(repr(key).encode())
        self._streams[stream] += 1
        self._seed = *stream, self._streams[stream]
        self.rng = np.random.default_rng(self._seed)
        yield
        self.rng, self._seed = outer

    @contextmanager
    def at(self, x=0.0, y=0.0, z=0.0, yaw=0.0, pitch=0.0, roll=0.0):
        outer, inner = self._frame, np.eye(4)
        inner[:3, :3], inner[:3, 3] = rotation(yaw, pitch, roll), (x, y, z)
        self._frame = outer @ inner
        yield
        self._frame = outer

    def put(self, thing, x, z, *details, yaw=0.0, lift=0.0, lean=0.0):
        """Builds thing(site, *details) on the ground there, with random numbers of its own."""
        place_x, _, place_z = self.placed((x, 0, z)).round(3)
        name = getattr(thing, "__name__", "thing")
        with self.at(x, self.ground.height(place_x, place_z) + lift, z, yaw, lean), self.random_stream(name, place_x, place_z):
            thing(self, *details)

    @contextmanager
    def detail(self, density=None, solid=True):
        """Sets how finely the light is kept, and whether shots and bodies meet what is built."""
        outer = self.density, self._solid
        self.density, self._solid = density or self.density, solid and self._solid
        yield
        self.density, self._solid = outer

    @contextmanager
    def circuit(self, name):
        """Lamps and shining surfaces built inside go out at an Hour that cuts this circuit."""
        outer, self._circuit = self._circuit, name
        yield
        self._circuit = outer

    @contextmanager
    def sheet(self):
        """The faces built inside lie in one plane and are lit as one, without seams."""
        self._sheet = Chart(self.density, self._circuit)
        yield
        if self._sheet.faces:
            self.charts.append(self._sheet)
        self._sheet = None

    def placed(self, points):
        return np.asarray(points, float) @ self._frame[:3, :3].T + self._frame[:3, 3]

    def turned(self, directions):
        return np.asarray(directions, float) @ self._frame[:3, :3].T

    def face(self, points, surface, uv=None, normals=None):
        """A convex polygon. A sprite is stretched over it from the lower left; a tile repeats along its main plane."""
        points = np.asarray(points, float)
        normal = normal_of(points)
        if not normal.any():
            return
        if uv is None and surface.sprite:
            uv = UNIT_SQUARE[np.arange(len(points)) % 4]
        elif uv is None:
            uv = points[:, [(2, 1), (0, 2), (0, 1)][np.argmax(np.abs(normal))]] + self._frame[(0, 2), 3].sum() * np.array((1, 0))
        normals = np.tile(normal, (len(points), 1)) if normals is None else normals
        face = Face(self.placed(points), self.turned(normals), np.asarray(uv, float), surface, self._solid)
        if self._sheet:
            self._sheet.faces.append(face)
        else:
            self.charts.append(Chart(self.density, self._circuit, [face]))

    def panel(self, x0, x1, y0, y1, z, surface):
        """An upright rectangle that faces -z."""
        self.face([(x0, y0, z), (x0, y1, z), (x1, y1, z), (x1, y0, z)], surface)

    def slab(self, x0, x1, z0, z1, y, surface):
        """A level rectangle that faces up."""
        self.face([(x0, y, z0), (x0, y, z1), (x1, y, z1), (x1, y, z0)], surface)

    def two_sided(self, points, surface):
        self.face(points, surface)
        self.face(points[::-1], surface)

    def box(self, xs, ys, zs, surface, skip="", front=None, inward=False):
        """`skip` names the sides that nobody sees (xyz the low ones, XYZ the high); `front` dresses the side at low z."""
        (x0, x1), (y0, y1), (z0, z1) = xs, ys, zs
        sides = {
            "z": [(x0, y0, z0), (x0, y1, z0), (x1, y1, z0), (x1, y0, z0)],
            "Z": [(x1, y0, z1), (x1, y1, z1), (x0, y1, z1), (x0, y0, z1)],
            "x": [(x0, y0, z1), (x0, y1, z1), (x0, y1, z0), (x0, y0, z0)],
            "X": [(x1, y0, z0), (x1, y1, z0), (x1, y1, z1), (x1, y0, z1)],
            "y": [(x0, y0, z1), (x0, y0, z0), (x1, y0, z0), (x1, y0, z1)],
            "Y": [(x0, y1, z0), (x0, y1, z1), (x1, y1, z1), (x1, y1, z0)]}
        for name, points in sides.items():
            if name not in skip:
                self.face(points[::-1] if inward else points, front if front and name == "z" else surface)

    def block(self, width, height, depth, surface, skip="y", front=None):
        """A box that stands on the frame's origin."""
        self.box((-width / 2, width / 2), (0, height), (-depth / 2, depth / 2), surface, skip, front)

    def skin(self, rings, surface, closed=True, dress=None):
        """A smooth hull over rings of points that run clockwise seen from the last ring.

        A sprite is stretched over all of it, unless dress(side, corners) gives each quad a surface and uv of its own."""
        rings = np.asarray(rings, float)
        around = np.roll(rings, -1, 1) - np.roll(rings, 1, 1) if closed else np.gradient(rings, axis=1)
        normals = np.cross(around, np.gradient(rings, axis=0))
        normals /= np.maximum(np.linalg.norm(normals, axis=2, keepdims=True), 1e-9)
        count = rings.shape[1]
        girths = np.append(0, np.linalg.norm(np.roll(rings, -1, 1) - rings, axis=2).mean(0)[:count - (not closed)].cumsum())
        lengths = np.append(0, np.linalg.norm(np.diff(rings, axis=0), axis=2).mean(1).cumsum())
        if surface and surface.sprite:
            girths, lengths = girths / girths[-1], lengths / lengths[-1]
        for ring in range(len(rings) - 1):
            for side in range(len(girths) - 1):
                rows, columns = [ring, ring, ring + 1, ring + 1], np.array([side, side + 1, side + 1, side])
                corners = rings[rows, columns % count]
                look, uv = dress(side, corners) if dress else (surface, np.stack([girths[columns], lengths[rows]], 1))
                self.face(corners, look, uv, normals[rows, columns % count])

    def lathe(self, profile, surface, sides=10, lid=None, dress=None):
        """Turns (radius, height) pairs about the y axis.

        Where they go up one sees the outside, where they go down the inside."""
        angles = np.arange(sides) * 2 * np.pi / sides
        rings = [np.stack([np.sin(angles) * radius, np.full(sides, y), np.cos(angles) * radius], 1) for radius, y in profile]
        self.skin(rings, surface, dress=dress)
        if lid:
            self.face(rings[-1], lid, np.stack([np.sin(angles), np.cos(angles)], 1) * .5 + .5)

    def pipe(self, path, radius, surface, sides=5):
        """A tube along a path; the radius may be one for each point."""
        path = np.asarray(path, float)
        directions = np.gradient(path, axis=0)
        aside = np.eye(3)[np.argmin(np.abs(directions).max(0))]
        angles = np.arange(sides)[:, None] * 2 * np.pi / sides
        rings = []
        for point, direction, size in zip(path, directions, np.broadcast_to(radius, len(path))):
            first = normalized(np.cross(direction, aside))
            rings.append(point + (first * np.cos(angles) + np.cross(normalized(direction), first) * np.sin(angles)) * size)
        self.skin(rings, surface)

    def lamp(self, position, colour, power, aim=None, cone=75.0, at_dusk=.5):
        aim = None if aim is None else normalized(self.turned(aim))
        self.lamps.append(Lamp(self.placed(position), colour, power, aim, cone, at_dusk, self._circuit))

    def decal(self, mask, width, height, colour, depth=.5):
        """Centred on the frame's origin in its xy plane: pitch the frame by 90 degrees to paint the ground."""
        self.decals.append(Decal(self._frame, (width, height), mask, colour, depth))

    def floor(self, x0, x1, z0, z1, apart=False):
        """People can walk here, at the frame's height above the ground. Floors join where they overlap by two body widths.

        One that is `apart` needs no way to the rest of the level: a roof for a marksman, for instance."""
        self.floors.append(Floor(self._outline(x0, x1, z0, z1), self.ground, self._frame[1, 3], apart))

    def ramp(self, x0, x1, z0, z1, rise):
        """People can walk up from z0 to z1, where the floors that it joins begin."""
        self.floors.append(Ramp(self._outline(x0, x1, z0, z1), self.ground, self._frame[1, 3], rise=rise))

    def obstacle(self, width, depth, height=1.0):
        """Nobody can walk through what stands on the frame's origin."""
        outline = self._outline(-width / 2, width / 2, -depth / 2, depth / 2)
        self.obstacles.append(Obstacle(outline, self._frame[1, 3], self._frame[1, 3] + height))

    def _outline(self, x0, x1, z0, z1):
        return self.placed([(x0, 0, z0), (x1, 0, z0), (x1, 0, z1), (x0, 0, z1)])[:, (0, 2)]
