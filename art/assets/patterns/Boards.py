"""Boards wedged across a doorway and nailed to two posts. Each splits along its grain and snaps where it is weakest."""
import numpy as np

from assets.patterns._pattern import Pattern
from assets.patterns._wood import nails, paint

WIDTH, HEIGHT, POST, ROWS = 4.4, 3.9, .34, 5
chance = np.random.default_rng(6)
pattern = Pattern("Boards", WIDTH, HEIGHT, thick=.14, canBorderBreak=True)
inner, half = WIDTH / 2 - POST, WIDTH / 2

# The lower and the upper edge of each board, at both ends.
pitch = HEIGHT / ROWS
edges = []
for row in range(ROWS):
    low, high = -HEIGHT / 2 + row * pitch, -HEIGHT / 2 + (row + 1) * pitch
    slope = chance.uniform(-.1, .1)
    edges.append(((low + (row > 0) * (.11 + slope), low + (row > 0) * (.11 - slope)),
                  (high - (row < ROWS - 1) * (.11 - slope), high - (row < ROWS - 1) * (.11 + slope))))


def at(edge, x):
    return x, np.interp(x, (-half, half), edge)


for row, (low, high) in enumerate(edges):
    middle = [np.mean(end) for end in zip(low, high)]
    cracks = [at(middle, -half)]
    for i, x in enumerate(np.linspace(-half, half, 6)[1:-1] + chance.uniform(-.15, .15, 4)):
        cracks.append((x, at(middle, x)[1] + (-1) ** (i + row) * chance.uniform(.08, .13)))
    cracks.append(at(middle, half))
    # Above and below the long crack it snaps in different places, aslant.
    for side, edge, snap in ((-1, low, 2 + row % 2), (1, high, 3 - row % 2)):
        corner = at(edge, cracks[snap][0] + chance.uniform(.25, .4) * (-1) ** row)
        pattern.polygons.append([at(edge, -half), corner, *cracks[snap::-1]][::side])
        pattern.polygons.append([corner, at(edge, half), *cracks[:snap - 1:-1]][::side])
for (_, low), (high, _) in zip(edges, edges[1:]):
    for left, right in ((-half, -inner), (inner, half)):
        pattern.polygons.append([at(low, left), at(low, right), at(high, right), at(high, left)])
    pattern.openings.append([at(low, -inner), at(low, inner), at(high, inner), at(high, -inner)])


def board(canvas):
    """The posts stand behind the boards."""
    number, edge = np.full(canvas.x.shape, ROWS), np.minimum(half - abs(canvas.x), abs(canvas.x) - inner)
    for row, (low, high) in enumerate(edges):
        reach = np.minimum(canvas.z - at(low, canvas.x)[1], at(high, canvas.x)[1] - canvas.z)
        number, edge = np.where(reach > 0, row, number), np.where(reach > 0, np.minimum(reach, .5), edge)
    return number, edge, number == ROWS, number < ROWS


NAILS = [(x * side, np.mean(high + low) + z) for low, high in edges for side in (-1, 1)
         for x, z in ((half - .12, .14), (half - .22, -.16))]
paint(pattern, board, size=1024, marks=lambda canvas, colour: nails(canvas, colour, NAILS))
pattern.write()
