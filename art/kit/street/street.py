"""A street as a plan. It runs along x; seen along it, its left side lies towards +z.

Things are put on the lines of a side: in its lane, at its kerb or by its wall. On the pavement they face the road.
"""
from dataclasses import dataclass

from ..level.site import Site
from .houses import row

LANE, KERBSIDE, WALLSIDE = 1.9, .7, .7  # from the kerb into the road; from the kerb, and from the wall, onto the pavement


@dataclass(frozen=True)
class Side:
    site: Site
    is_left: bool
    road: float                         # half the carriageway's width; 0 in an alley
    walls: float                        # half the distance from house to house

    def lane(self, thing, x, *details, yaw=0.0, out=0.0, **placing):
        """`yaw` 0 heads along x; `out` moves it away from the line, towards the walls."""
        self._put(thing, x, self.road - LANE + out, details, yaw, placing)

    def kerb(self, thing, x, *details, yaw=0.0, out=0.0, **placing):
        self._put(thing, x, self.road + KERBSIDE + out, details, self._facing(yaw), placing)

    def wall(self, thing, x, *details, yaw=0.0, out=0.0, **placing):
        self._put(thing, x, self.walls - WALLSIDE + out, details, self._facing(yaw), placing)

    def houses(self, x, houses, closed_ends=(False, False)):
        """From x on, from left to right as one stands before them."""
        with self.site.at(x, 0, self._z(self.walls), yaw=self._facing(0)):
            row(self.site, houses, closed_ends)

    def _put(self, thing, x, distance, details, yaw, placing):
        self.site.put(thing, x, self._z(distance), *details, yaw=yaw, **placing)

    def _z(self, distance):
        return distance if self.is_left else -distance

    def _facing(self, yaw):
        return yaw if self.is_left else yaw + 180


def sides(site, road, walls):
    """Left and right."""
    return Side(site, True, road, walls), Side(site, False, road, walls)
