"""An open ammunition can with a belt hanging over its rim."""
import numpy as np

from assets.goods._good import Good
from kit.finishes import BLACK, BRASS, COPPER, HOLLOW, PAINT, RUBBER, STEEL
from kit.marks import lettering, stamp

OLIVE = PAINT.tinted(.29, .33, .18)
W, D, H, WALL = .150, .078, .185, .004      # half width, half depth, height
CASE = [(0, .0084), (.0035, .0084), (.0042, .0068), (.0075, .0084), (.052, .0078), (.060, .0056), (.068, .0056)]
TIP = [(.068, .0052), (.079, .0044), (.093, .0005)]
good = Good("ammobox", yaw=30)

for side in (-1, 1):
    good.box((side * W - WALL, -D, 0), (side * W + WALL, D, H), OLIVE, .002)
    good.box((-W, side * D - WALL, 0), (W, side * D + WALL, H), OLIVE, .002)
    # rolled rim and pressed ribs
    good.box((-W - .007, side * D - .007, H - .012), (W + .007, side * D + .007, H), OLIVE, .003, 2)
    good.box((side * W - .007, -D, H - .012), (side * W + .007, D, H), OLIVE, .003, 2)
    for z in (.022, .128):
        good.box((-W + .014, side * D - .0065, z), (W - .014, side * D + .0065, z + .007), OLIVE, .003, 2)
good.box((-W, -D, .002), (W, D, .010), OLIVE, .002)
good.box((-W + .004, -D + .004, .158), (W - .004, D - .004, .162), HOLLOW, 0)
for x in (-W - .009, W + .002):
    good.box((x, -.022, .095), (x + .007, .022, .150), STEEL, .002)
good.bar([(-.042, .126), (-.034, .098), (0, .092), (.034, .098), (.042, .126)], .006, .006, STEEL, .001).move((W + .012, 0, 0))

# the lid stands open behind, with its seal and handle
hinge = (0, D + .006, H - .002)
lid = [good.box((-W - .010, -D - .014, H + .001), (W + .010, D + .010, H + .009), OLIVE, .003, 2),
       good.box((-W - .010, -D - .014, H - .016), (W + .010, -D - .010, H + .004), OLIVE, .0015),
       good.box((-W + .006, -D + .002, H - .004), (W - .006, D - .006, H + .002), RUBBER, .002),
       *(good.box((side * (W + .008) - .002, -D - .012, H - .016), (side * (W + .008) + .002, D + .008, H + .004), OLIVE, .0015)
         for side in (-1, 1))]
for piece in lid:
    piece.move(turn=(-104, 0, 0), about=hinge)
good.tube((-W * .8, *hinge[1:]), (W * .8, *hinge[1:]), .0045, STEEL, sides=10)


def cartridge(at, turn):
    for profile, finish in ((CASE, BRASS), (TIP, COPPER)):
        good.lathe((0, -.047, 0), (0, 1, 0), profile, finish, sides=6).move(turn=turn).move(at)
    good.box((-.0104, -.016, -.0104), (.0104, .003, .0104), BLACK, 0).move(turn=turn).move(at)


# a belt lies folded inside, and its end hangs over the front
STEP = .0205
for i in range(13):
    cartridge(((i - 6) * STEP, .006, .176 + .004 * np.sin(i * .9)), (0, 0, 4 * np.sin(i * 1.7)))
path = [(.052, -.040, .190), (.052, -.060, .199), (.052, -.080, .200), (.052, -.097, .190), (.052, -.1015, .170)]
path += [(.052 - i * .0010, -.1015, .170 - STEP * i) for i in range(1, 6)]
for i, at in enumerate(path):
    cartridge(np.add(at, (.014, 0, 0)), (0, 0, 90 + 3 * np.sin(i * 1.3)))

marks = [(stamp(lettering("7.62 MM"), (-.055, -D, .092), (0, -1, 0), .026, worn=.4), (.92, .72, .20)),
         (stamp(lettering("400 CTG  LINKED"), (-.055, -D, .064), (0, -1, 0), .013, worn=.45), (.92, .72, .20)),
         (stamp(lettering("LOT 07-B"), (-.055, -D, .045), (0, -1, 0), .013, worn=.45), (.92, .72, .20)),
         (stamp(lettering("AMMO"), (-W, 0, .065), (-1, 0, 0), .030, worn=.4), (.92, .72, .20))]
good.write(marks, scale=2)
