"""A doorway walled up in a hurry, two bricks deep. It comes down in four slabs."""
import numpy as np

from assets.patterns._brick import paint
from assets.patterns._pattern import Pattern

WIDTH, HEIGHT, ROWS, COLUMNS = 4.4, 4.2, 10, 5
pattern = Pattern("BrickWall", WIDTH, HEIGHT, thick=.5, canBorderBreak=True, isMultiLayer=True, layersCount=2,
                  isBreakGroup=True, GroupNumber=4, inGroupCount=14)
length, half, levels = WIDTH / COLUMNS, WIDTH / 2, np.linspace(-HEIGHT / 2, HEIGHT / 2, ROWS + 1)
for row, (low, high) in enumerate(zip(levels, levels[1:])):
    joints = np.clip(np.arange(COLUMNS + 1 + row % 2) * length - half - row % 2 * length / 2, -half, half)
    for left, right in zip(joints, joints[1:]):
        pattern.polygons.append([(left, low), (right, low), (right, high), (left, high)])


def edge_of(canvas):
    row = np.clip(np.searchsorted(levels, canvas.z) - 1, 0, ROWS - 1)
    along = (canvas.x + half) / length + row % 2 / 2
    across = np.min([abs(canvas.z - level) for level in levels], 0)
    return row * (COLUMNS + 2) + along.astype(int) % (COLUMNS + 2), np.minimum(abs(along - np.round(along)) * length, across)


paint(pattern, edge_of)
pattern.write()
