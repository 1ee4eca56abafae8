"""Two rice dumplings in bamboo leaves, tied with cord."""
import numpy as np

from assets.goods._good import Good
from kit.finishes import CANVAS, Finish
from kit.sdf import noise, step

LEAF = Finish((.235, .31, .10), (.44, .46, .20), .50, wear=.45, dirt=.55,
              grain=lambda p: noise(p, .0012, 71, (1, 1, 14)) * np.float32(.8),
              streaks=.16, relief=.00005)
CORD = CANVAS.tinted(.74, .64, .44)
R = .030
FACES = np.array([(0, 0, -1), *((np.cos(a) * .943, np.sin(a) * .943, .333) for a in np.radians((-90, 30, 150)))])
good = Good("zongzi", yaw=20)


def reach(way, round_=7.0):
    """How far the leaves lie from the middle, that way: a pyramid with soft edges."""
    return R / (np.maximum(way @ FACES.T, 0) ** round_).sum(-1) ** (1 / round_)


def bundle(at, turn, size=1.0):
    pieces, rings = [], []
    angles = np.linspace(0, 2 * np.pi, 32, endpoint=False)
    for rise in np.linspace(-.49, .49, 18) * np.pi:
        ways = np.stack([np.cos(angles) * np.cos(rise), np.sin(angles) * np.cos(rise), np.full_like(angles, np.sin(rise))], 1)
        # each leaf ends in a step on the next one
        overlap = .0009 * (((angles * 3 / 2 / np.pi + rise * .55) % 1) ** 2)
        rings.append(ways * np.minimum(reach(ways) + overlap, R * 2.15)[:, None] * size)
    pieces.append(good._add([[tuple(point) for point in ring] for ring in rings], LEAF, 0))
    for tilt, lean in ((14, 0), (-6, 3), (58, 30), (4, -34)):
        around = np.linspace(0, 2 * np.pi, 29)[:-1]
        flat = np.stack([np.cos(around), np.sin(around), np.zeros_like(around)], 1)
        a, b = np.radians((tilt, lean))
        turned = flat @ np.array(((1, 0, 0), (0, np.cos(a), np.sin(a)), (0, -np.sin(a), np.cos(a)))) @ np.array(
            ((np.cos(b), 0, -np.sin(b)), (0, 1, 0), (np.sin(b), 0, np.cos(b))))
        pieces.append(good.cord(turned * (np.minimum(reach(turned), R * 2.1) + .0012)[:, None] * size, .0013 * size, CORD, 4,
                                closed=True))
    for piece in pieces:
        piece.move(turn=turn).move(at)
    return pieces


bundle((0, 0, .030), (0, 0, 8))
bundle((.058, .040, .027), (0, 0, 70), .88)
knot = np.array((-.002, -.0335, .034))
for ends in (((0, 0, 0), (-.009, -.006, .008), (-.015, -.004, .001), (-.006, -.001, 0)),
             ((0, 0, 0), (.009, -.006, .008), (.015, -.004, 0), (.006, -.001, 0)),
             ((0, 0, 0), (-.005, -.006, -.010), (-.009, -.006, -.022)), ((0, 0, 0), (.005, -.006, -.011), (.006, -.007, -.025))):
    good.cord(knot + ends, .0012, CORD, 4, steps=9)


def folds(place, normal):
    """Where one leaf lies on the next."""
    lines = 0
    for x, y in ((0, 0), (.058, .040)):
        around = np.arctan2(place[1] - y, place[0] - x) * 1.5 / np.pi + place[2] * 9
        lines = lines + step(.035, 0, around % 1) * (np.hypot(place[0] - x, place[1] - y) < .034)
    return np.clip(lines, 0, 1) * .7


good.write([(folds, (.06, .08, .025))], scale=1, pitch=20, whole=True)
