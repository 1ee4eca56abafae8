"""A pair of mooncakes, one cut open to its yolk."""
import numpy as np

from assets.goods._good import Good
from kit.finishes import Finish
from kit.sdf import clouds, step

CRUST = Finish((.66, .34, .11), (.80, .52, .24), .42, wear=.35, dirt=.25, streaks=.10, relief=.00004)
R, H, SCALLOPS, SIDES = .040, .030, 18, 108
good = Good("yuebing", yaw=10)
angles = np.linspace(0, 2 * np.pi, SIDES, endpoint=False)


def cake(at, turn, sign=None):
    pieces = []
    wave = np.abs(np.sin(angles * SCALLOPS / 2)) ** .7
    rings = []
    for z, inset, depth in ((0, .003, 0), (.0015, .0008, .5), (.005, 0, 1), (H - .006, 0, 1), (H - .002, .0008, .6),
                            (H, .0030, .1)):
        radius = R - inset - .0030 * depth * (1 - wave)
        rings.append([(x, y, z) for x, y in zip(radius * np.cos(angles), radius * np.sin(angles))])
    pieces.append(good._add(rings, CRUST, 0))
    for radius, thick in ((.0335, .0011), (.0165, .0009)):
        pieces.append(good.cord([(radius * np.cos(a), radius * np.sin(a), H) for a in np.linspace(0, 2 * np.pi, 41)[:-1]], thick,
                                CRUST, 5, closed=True))
    for i in range(12):
        a = i * np.pi / 6
        petal = [(.0250 * np.cos(a) + .0062 * np.cos(b) * np.cos(a) - .0045 * np.sin(b) * np.sin(a), .0250 * np.sin(a) + .0062
                  * np.cos(b) * np.sin(a) + .0045 * np.sin(b) * np.cos(a), H) for b in np.linspace(0, 2 * np.pi, 11)[:-1]]
        pieces.append(good.cord(petal, .0008, CRUST, 4, closed=True))
    if sign:
        pieces.append(good.raised(sign, .023, .0011, CRUST).move((0, -.0005, H)))
    for piece in pieces:
        piece.move(turn=turn).move(at)
    return pieces


cake((-.012, .030, 0), (0, 0, 12), "月")
CUT = (.012, -.044)
leaning = cake((*CUT, 0), (0, 0, -8))
for piece in leaning:
    # everything before the knife's way is gone
    piece.cut(good.box((-.1, -.1, -.1), (.1, 0, .1), bevel=0).move(turn=(0, 0, 14)).move((*CUT, 0)))
good.solids = [solid for solid in good.solids if solid.mesh.faces]


def inside(place):
    """Places on the cut: how far from the middle, sideways and up."""
    turn = np.radians(14)
    x, y = place[0] - CUT[0], place[1] - CUT[1]
    return x * np.cos(turn) + y * np.sin(turn), -x * np.sin(turn) + y * np.cos(turn), place[2] - H / 2


def filling(place, normal):
    side, ahead, up = inside(place)
    inner = step(R - .0055, R - .0062, np.abs(side)) * step(H / 2 - .0028, H / 2 - .0034, np.abs(up))
    return step(.0003, .0001, np.abs(ahead)) * inner


def yolk(place, normal):
    side, ahead, up = inside(place)
    return filling(place, normal) * step(.0108, .0100, np.hypot(side - .002, up * 1.1) + clouds(place, .004, 5) * .0003)


def baked(place, normal):
    """Browner where it rises."""
    return step(H - .0005, H + .0006, place[2]) * .42


good.write([(baked, (.40, .16, .04)), (filling, (.30, .085, .03)), (yolk, (1, .56, .06))], scale=1, pitch=32)
