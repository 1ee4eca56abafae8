"""Indoors: rooms with doorways, corridors, stairs and galleries. Each is built on the frame's origin."""
from contextlib import contextmanager
from dataclasses import dataclass

import numpy as np

from .surfaces import BULB, CONCRETE, FLUORESCENT, IRON
from .walk import CLEARANCE

WALL = .5                               # its thickness, which shows in doorways
STAIR_RISE, STAIR_RUN = .32, .52        # of one step
RAILING = 2.0                           # its height
# For each wall of a room the yaw at which x runs to the right as one faces it from inside.
YAWS = {"Z": 0, "X": 90, "z": 180, "x": -90}


@dataclass(frozen=True)
class Doorway:
    wall: str                           # x or z for the low side, X or Z for the high one
    middle: float = 0.0                 # to the right of the wall's middle, seen from inside
    width: float = 4.4
    height: float = 4.6
    y0: float = 0.0                     # above the room's floor, if it leads to a gallery

    x0 = property(lambda self: self.middle - self.width / 2)
    x1 = property(lambda self: self.middle + self.width / 2)
    y1 = property(lambda self: self.y0 + self.height)


@dataclass(frozen=True)
class Hall:
    """A room by its place in the level, so that the doors of neighbours meet. Between two halls lie the walls of both."""
    xs: tuple
    zs: tuple
    height: float
    floor: float = 0.0

    width = property(lambda self: self.xs[1] - self.xs[0])
    length = property(lambda self: self.zs[1] - self.zs[0])
    x = property(lambda self: sum(self.xs) / 2)
    z = property(lambda self: sum(self.zs) / 2)
    corners = property(lambda self: ((self.xs[0], self.floor, self.zs[0]), (self.xs[1], self.floor + self.height, self.zs[1])))

    @contextmanager
    def frame(self, site):
        """Its middle, on its floor."""
        with site.at(self.x, self.floor, self.z):
            yield

    def doorway(self, wall, place, **details):
        """`place` is the x or z of its middle, in the level."""
        middle = {"Z": place - self.x, "z": self.x - place, "X": self.z - place, "x": place - self.z}[wall]
        return Doorway(wall, middle, **details)


def pierced_wall(site, x0, x1, y0, y1, surface, holes):
    """Faces -z. The holes stand side by side."""
    with site.sheet():
        for hole in sorted(holes, key=lambda hole: hole.x0):
            site.panel(x0, hole.x0, y0, y1, 0, surface)
            site.panel(hole.x0, hole.x1, y0, hole.y0, 0, surface)
            site.panel(hole.x0, hole.x1, hole.y1, y1, 0, surface)
            x0 = hole.x1
        site.panel(x0, x1, y0, y1, 0, surface)


def room(site, width, length, height, walls, floor, ceiling, doorways=()):
    """`width` along x, `length` along z. Doorways lead through the wall; what lies beyond is another room's business."""
    site.slab(-width / 2, width / 2, -length / 2, length / 2, 0, floor)
    site.box((-width / 2, width / 2), (0, height), (-length / 2, length / 2), ceiling, skip="xXyzZ", inward=True)
    site.floor(-width / 2, width / 2, -length / 2, length / 2)
    for name, yaw in YAWS.items():
        across, away = (width, length) if name in "zZ" else (length, width)
        own = [doorway for doorway in doorways if doorway.wall == name]
        with site.at(yaw=yaw), site.at(z=away / 2):
            pierced_wall(site, -across / 2, across / 2, 0, height, walls, own)
            for doorway in own:
                xs, reach = (doorway.x0, doorway.x1), 2 * CLEARANCE + .1
                with site.at(y=doorway.y0):
                    site.box(xs, (0, doorway.height), (0, WALL), walls.tinted(.8), skip="yzZ", inward=True)
                    site.slab(*xs, 0, WALL, 0, floor)
                    site.floor(*xs, -reach, WALL + reach)


def lamps_along(site, length, spacing, y, colour=FLUORESCENT, power=30):
    """Tubes under a ceiling at height y, in a row along z."""
    for z in np.arange(spacing / 2, length, spacing) - length / 2:
        site.box((-.16, .16), (y - .35, y - .2), (z - 1.2, z + 1.2), BULB.shining(3, colour), skip="Y")
        site.box((-.3, .3), (y - .2, y), (z - 1.35, z + 1.35), IRON, skip="Y")
        site.lamp((0, y - .7, z), colour, power, at_dusk=1)


def stair_run(height):
    """How far a stair reaches."""
    return round(height / STAIR_RISE) * STAIR_RUN


def stairs(site, width, height, surface=CONCRETE):
    """Climbs along +z from the frame's origin; where it ends, the upper floor begins."""
    steps, run = round(height / STAIR_RISE), stair_run(height)
    rise = height / steps
    for step in range(steps):
        z, y = step * STAIR_RUN, step * rise
        site.panel(-width / 2, width / 2, y, y + rise, z, surface.tinted(.8))
        site.slab(-width / 2, width / 2, z, z + STAIR_RUN, y + rise, surface)
    for x, order in ((-width / 2, 1), (width / 2, -1)):
        site.face([(x, 0, run), (x, height, run), (x, rise, 0), (x, 0, 0)][::order], surface)
        railing(site, [(x, rise, 0), (x, height, run)])
    # A walker goes from nose to nose, and nobody goes where the steps are solid.
    site.ramp(-width / 2, width / 2, -STAIR_RUN, run - STAIR_RUN, height)
    with site.at(z=run / 2 + STAIR_RUN):
        site.obstacle(width, run - 2 * STAIR_RUN, height=STAIR_RISE)


def gallery(site, x0, x1, z0, z1, y, surface, thickness=.6):
    """An upper floor on which people can walk."""
    site.box((x0, x1), (y - thickness, y), (z0, z1), surface)
    with site.at(y=y):
        site.floor(x0, x1, z0, z1)


def railing(site, path, surface=IRON):
    """Posts and rails along a line on the floor."""
    path = np.asarray(path, float)
    with site.detail(3):
        for start, end in zip(path, path[1:]):
            for height in (RAILING, RAILING / 2):
                site.pipe([start + (0, height, 0), end + (0, height, 0)], .06, surface, 4)
            for post in np.linspace(start, end, max(2, round(np.linalg.norm(end - start) / 1.6))):
                site.pipe([post, post + (0, RAILING, 0)], .05, surface, 4)


def pillar(site, width, height, surface):
    site.block(width, height, width, surface, skip="yY")
    site.obstacle(width, width)
