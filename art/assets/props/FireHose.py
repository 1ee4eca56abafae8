"""A fire hose, torn off with its hydrant: the half with the nozzle is "up", the one with the hydrant "down"."""
import numpy as np
from assets.props._pieces import write
from kit import bake, hard
from kit.finishes import BRASS, CANVAS, PAINT, STEEL
from mathutils import Vector

TURNS, COIL, HOSE = 2.6, .235, .062
bake.clear()
kit = hard.Kit("FireHose")
CLOTH = CANVAS.tinted(.80, .66, .34)
RED = PAINT.tinted(.78, .09, .05)


def hose(points, sides=8):
    """A round hose along these points."""
    points = [Vector(point) for point in points]
    rings, side = [], Vector((1, 0, 0))
    for i, point in enumerate(points):
        ahead = (points[min(i + 1, len(points) - 1)] - points[max(i - 1, 0)]).normalized()
        side = (side - ahead * side.dot(ahead)).normalized()        # carried along, so that the hose never twists
        up = ahead.cross(side)
        around = np.linspace(0, 2 * np.pi, sides, endpoint=False)
        rings.append([point + HOSE * (side * np.cos(a) + up * np.sin(a)) for a in around])
    kit.solids.append(hard.Solid(rings, CLOTH, kit.bone, bevel=0))


def coil(x0, x1, turns, end=None):
    """Windings about x; with an end, the hose goes on to that place on the axis."""
    windings = [(x, COIL * np.cos(a), COIL * np.sin(a))
                for x, a in zip(np.linspace(x0, x1, int(14 * turns)), np.linspace(0, 2 * np.pi * turns, int(14 * turns)))]
    hose(windings + ([(x1 + .07, windings[-1][1] * .55, windings[-1][2] * .55), (end - .03, 0, 0), (end, 0, 0)] if end else []))


with kit.moving("up"):
    coil(.06, .36, TURNS, end=.52)
    kit.lathe((.48, 0, 0), (1, 0, 0), [(0, .075), (.02, .095), (.09, .095), (.11, .07), (.24, .062), (.26, .085), (.30, .085),
                                       (.42, .045), (.46, .058), (.50, .058)], BRASS, sides=14)
    kit.lathe((.61, 0, 0), (1, 0, 0), [(0, .07), (.01, .078), (.09, .078), (.10, .07)], RED, sides=14)

with kit.moving("down"):
    coil(-.16, .02, 1.6)
    kit.lathe((-.06, 0, 0), (-1, 0, 0), [(0, .05), (.02, .10), (.10, .17), (.15, .185), (.17, .215), (.21, .215), (.22, .165),
                                         (.62, .165), (.63, .215), (.68, .215), (.69, .15), (.74, .14)], RED, bevel=.006)
    kit.lathe((-.06, 0, 0), (1, 0, 0), [(-.04, .045), (.05, .045)], STEEL, sides=5)
    for y, z, reach, radius in ((1, 0, .25, .075), (-1, 0, .25, .075), (0, 1, .27, .10)):
        cap = [(reach - .03, radius * 1.25), (reach + .02, radius * 1.25), (reach + .04, radius * .7)]
        kit.lathe((-.42, 0, 0), (0, y, z), [(0, radius), (reach - .04, radius), *cap], RED, sides=10)
        kit.tube((-.42, y * (reach + .03), z * (reach + .03)), (-.42, y * (reach + .09), z * (reach + .09)), .028, BRASS, sides=5)
    for y, z in ((.19 * np.cos(a), .19 * np.sin(a)) for a in np.linspace(0, 2 * np.pi, 8, endpoint=False)):
        kit.tube((-.66, y, z), (-.78, y, z), .016, STEEL, bevel=0, sides=6)
write(kit)
