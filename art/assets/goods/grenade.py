"""A cast fragmentation grenade with lever, ring and pin."""
from dataclasses import replace

import numpy as np

from assets.goods._good import Good
from kit.finishes import BRASS, PAINT, STEEL, STAINLESS
from kit.hard import Solid
from kit.marks import lettering, stamp
from kit.sdf import step

OLIVE = replace(PAINT, colour=(.30, .34, .18), worn=(.40, .42, .30), wear=.5)
good = Good("grenade", yaw=20)

# the body: eight columns and five rows of lumps
SIDES, ROWS, COLUMNS = 48, 26, 8
angles = np.linspace(0, 2 * np.pi, SIDES, endpoint=False)


def lump(share, count):
    return 1 - np.clip(abs((share * count) % 1 - .5) * 2 - .62, 0, 1) ** 1 / .38


rings = []
for share in np.linspace(0, 1, ROWS):
    height = -.046 + .092 * share
    radius = .0325 * (1 - abs(height / .054) ** 2.6) ** .5
    groove = np.minimum(lump(angles / 2 / np.pi, COLUMNS), lump(share, 5) if .02 < share < .98 else 1)
    rings.append([(x, y, height) for x, y in zip((radius - .0032 * (1 - groove)) * np.sin(angles),
                                                 (radius - .0032 * (1 - groove)) * np.cos(angles))])
good.solids.append(Solid(rings, OLIVE, "body", 0))

# fuze, lever, pin
good.lathe((0, 0, .042), (0, 0, 1), [(0, .0175), (.006, .0175), (.008, .0145), (.012, .0145), (.014, .0125), (.027, .0125)],
           STAINLESS, .0006, sides=24)
good.plate([(-.0125, .062), (-.0125, .076, .003), (.0125, .076, .003), (.0125, .062)], -.0075, .0075, STEEL, .001)
good.bar([(-.014, .0775), (.006, .0790), (.022, .0745), (.0335, .058), (.0405, .032), (.0425, .006), (.0405, -.020),
          (.036, -.036)], .0115, .0016, OLIVE.shaded(.9), .0004).move(turn=(0, 0, -48))
good.tube((-.0135, 0, .0705), (.0135, 0, .0705), .0017, BRASS, sides=10)
good.tube((-.0125, 0, .066), (-.0095, 0, .066), .0036, STEEL, sides=12)
ring = [(.0155 * np.sin(a), .0155 * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 33)[:-1]]
torus = [[(.0013 * np.cos(b), (.0155 + .0013 * np.sin(b)) * np.sin(a), (.0155 + .0013 * np.sin(b)) * np.cos(a))
          for b in np.linspace(0, 2 * np.pi, 8, endpoint=False)] for a in np.linspace(0, 6.15, 33)]
good.solids.append(Solid(torus, BRASS, "body", 0).move((-.0165, -.003, .0545), (14, 12, 0)))


def band(place, normal):
    return step(.0022, .0018, np.abs(place[2] - .0405)) * (np.hypot(place[0], place[1]) < .0265)


marks = [(band, (.92, .70, .12)), (stamp(lettering("FRAG"), (0, -.033, .0135), (0, -1, 0), .0085, worn=.5), (.9, .72, .2))]
good.write(marks, scale=.8, whole=True)
