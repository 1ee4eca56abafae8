"""The slanted look down on a place, and where a point of the map lies on its ground.

Points of a map are units of the interface: x counts from the left edge of a window of 16:9, y from its middle upwards.
"""
from dataclasses import dataclass

import numpy as np

PIXELS = 2560, 1536                     # of the picture: sharp at 1920 x 1080
WIDTH, MIDDLE = 1520.0, 569.0           # the same in units, for windows of any shape; the x in its middle


@dataclass(frozen=True)
class View:
    focus: tuple                        # x and z in the middle of the picture
    width: float                        # how much of the place the picture spans there
    bearing: float = 0.0                # degrees from north, clockwise
    tilt: float = 50.0                  # how far it looks down
    lens: float = 24.0                  # the field of view; the less, the more it looks like a plan

    @property
    def _axes(self):
        turn, down = np.radians((self.bearing, self.tilt))
        forward = np.array((np.sin(turn) * np.cos(down), -np.sin(down), np.cos(turn) * np.cos(down)))
        right = np.array((np.cos(turn), 0, -np.sin(turn)))
        return right, np.cross(forward, right), forward

    @property
    def _slope(self):
        return np.tan(np.radians(self.lens / 2))

    @property
    def eye(self):
        return np.array((self.focus[0], 0, self.focus[1])) - self._axes[2] * self.width / 2 / self._slope

    def rays(self, across, up):
        """Directions through places of the picture: from -1 to 1 across, and in the same measure up."""
        right, above, forward = self._axes
        rays = forward + self._slope * (np.multiply.outer(across, right) + np.multiply.outer(up, above))
        return rays / np.linalg.norm(rays, axis=-1, keepdims=True)

    def spot(self, x, y, height=0.0):
        """The x and z that lie under a point of the map at that height."""
        ray = self.rays((x - MIDDLE) * 2 / WIDTH, y * 2 / WIDTH)
        place = self.eye + ray * (height - self.eye[1]) / ray[1]
        return float(place[0]), float(place[2])

    def point(self, places):
        """The x and y on the map at which places, each x, height and z, are seen."""
        right, above, forward = self._axes
        offsets = np.asarray(places, float) - self.eye
        scale = WIDTH / 2 / self._slope / (offsets @ forward)
        return MIDDLE + offsets @ right * scale, offsets @ above * scale

    def size_of_pixel(self, distance, pixels):
        return distance * 2 * self._slope / pixels
