"""A red envelope from which old coins look out."""
import numpy as np

from assets.goods._good import Good
from kit.finishes import GOLD, Finish
from kit.marks import stamp
from kit.sdf import step
from kit.typefaces import inked

PAPER = Finish((.66, .045, .035), (.80, .25, .18), .55, wear=.25, dirt=.25, streaks=.05, relief=.00001)
FOIL = (.95, .70, .24)
W, H, T = .045, .100, .0065
good = Good("hongbao", yaw=-22)


def coin(x, y, z, lean, turn):
    """With a square hole, as they were strung on cords."""
    hole = good.box((-.0052, -.01, -.0052), (.0052, .01, .0052), bevel=0).move(turn=(0, 0, 0))
    disc = good.lathe((0, -.0011, 0), (0, 1, 0), [(0, .0168), (.0002, .0178), (.0020, .0178), (.0022, .0168)], GOLD,
                      sides=36).cut(hole)
    frame = [good.box((-.0072, -.0017, -.0072), (.0072, .0017, .0072), GOLD, .0003).cut(
        good.box((-.0052, -.01, -.0052), (.0052, .01, .0052), bevel=0))]
    rim = good.cord([(.0163 * np.cos(a), 0, .0163 * np.sin(a)) for a in np.linspace(0, 2 * np.pi, 37)[:-1]], (.0019), GOLD, 6,
                    closed=True)
    for piece in (disc, rim, *frame):
        piece.move(turn=(0, lean, 0)).move(turn=(turn, 0, 0)).move((x, y, z))


coin(-.021, .0012, H + .0025, 20, 4)
coin(.019, .0030, H + .0005, -14, 8)
coin(-.001, -.0012, H + .0085, 40, -3)

# a pillow of folded paper, its flap thrown back
rings = []
for share in np.linspace(0, 1, 15):
    swell = T * (.25 + .75 * np.sin(np.pi * min(share * 1.15, 1)) ** .6 if share < .86 else .62 + .9 * (1 - share))
    half = W - .0008 * np.sin(np.pi * share)
    x = np.linspace(-1, 1, 13)
    side = swell * (1 - np.abs(x) ** 3.2) + .0006
    dip = H * share - (.010 * (1 - x ** 2) if share == 1 else 0)
    rings.append([*((a * half, -b, c) for a, b, c in zip(x, side, np.broadcast_to(dip, x.shape))),
                  *((a * half, b, H * share) for a, b in zip(x[::-1], side[::-1]))])
good._add(rings, PAPER, 0)
good.plate([(T * .9, H - .002), (T * .9 + .0008, H - .002), (T + .013, H + .027), (T + .0122, H + .0275)], -W + .0015, W - .0015,
           PAPER.shaded(.86), .0003)


def border(place, normal):
    x, z = np.abs(place[0]), place[2]
    edge = np.minimum(W - x, np.minimum(z, H - z + .004))
    return step(.0005, .0002, np.abs(edge - .0052)) * (place[1] < -.0008) * (z < H - .012)


def cloud(place, normal):
    """Curling clouds along the lower edge."""
    total = 0
    for x, z, r in ((-.030, .010, .012), (-.012, .007, .010), (.006, .010, .013), (.026, .008, .011)):
        far = np.hypot(place[0] - x, place[2] - z)
        total = total + step(.0006, .0002, np.abs(far % .0036 - .0018)) * (far < r) * (place[2] > z - .001)
    return np.clip(total, 0, 1) * (place[1] < -.0008) * (place[2] > .0055) * (np.abs(place[0]) < W - .0056)


def seal(place, normal):
    far = np.hypot(place[0], place[2] - .054)
    rings = step(.0006, .0002, np.abs(far - .0225) - .0009) + step(.0004, .0001, np.abs(far - .0198) - .0002)
    return rings * (place[1] < 0)


marks = [(border, FOIL), (cloud, FOIL), (seal, FOIL), (stamp(inked("福"), (0, -T, .054), (0, -1, 0), .026), FOIL)]
good.write(marks, scale=1, pitch=8)
