"""A braced shipping crate."""
from assets.props._prop import AROUND, STENCIL_BLACK, TIMBER_ACROSS, TIMBER_UPRIGHT, on_side, write
from kit import bake, hard
from kit.finishes import TIMBER
from kit.marks import lettering, stamp

HALF, BATTEN, BOARDS = .58, .12, 5
SIDE, INNER = HALF * 2, HALF - .03
bake.clear()
kit = hard.Kit("Crate")
board = (SIDE - .06) / BOARDS
for quarter in range(4):
    along = TIMBER if quarter % 2 else TIMBER_ACROSS
    wall = [kit.box((-INNER, -INNER, .03 + i * board), (INNER, -INNER + .02, .024 + (i + 1) * board),
                    along.shaded(.72 + (i * 3 + quarter) % 4 * .07), bevel=0) for i in range(BOARDS)]
    wall += [kit.box((BATTEN - HALF, -HALF, z), (HALF - BATTEN, BATTEN - HALF, z + BATTEN), along, bevel=.007)
             for z in (0, SIDE - BATTEN)]
    wall.append(kit.box((-HALF, -HALF, 0), (BATTEN - HALF, BATTEN - HALF, SIDE), TIMBER_UPRIGHT, bevel=.007))
    wall.append(kit.box((-.68, -HALF + .005, HALF - .055), (.68, -INNER, HALF + .055), along, bevel=.005)
                .move(turn=(0, -45, 0), about=(0, 0, HALF)))
    for piece in wall:
        piece.move(turn=(0, 0, quarter * 90))
for z in (.02, SIDE - .04):
    for i in range(BOARDS):
        kit.box((-INNER + i * board, -INNER, z), (-INNER + (i + 1) * board - .006, INNER, z + .02),
                TIMBER.shaded(.8 + i % 3 * .07), bevel=0)

marks = []
for facing in AROUND:
    x, y, _ = on_side(facing, INNER, 0)
    for text, right, z in (("SUPPLY", -.17, .90), ("07-B", .22, .27)):
        marks.append((stamp(lettering(text), (x - facing[1] * right, y + facing[0] * right, z), facing, .14, worn=.7),
                      STENCIL_BLACK))
write(kit, marks, size=1024)
