"""Outlines that many things of a map share."""
import numpy as np


def circle(radius, y=0.0, count=24):
    """Points round the y axis; the last is the first."""
    return [(np.sin(turn) * radius, y, np.cos(turn) * radius) for turn in np.linspace(0, 2 * np.pi, count + 1)]


def border(width, depth, thick):
    """The four strips inside the edges of a rectangle, each from x to x and from z to z."""
    east, north = width / 2, depth / 2
    return (((-east, east), (-north, thick - north)), ((-east, east), (north - thick, north)),
            ((-east, thick - east), (-north, north)), ((east - thick, east), (-north, north)))
