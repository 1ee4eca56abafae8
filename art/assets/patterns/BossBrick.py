"""A lump of masonry, torn out to be thrown."""
import numpy as np

from assets.patterns._brick import paint
from assets.patterns._pattern import Pattern

COURSE, BRICK = .34, .8
WIDTH, HEIGHT = 3 * BRICK, 5 * COURSE
ENDS = (-.8, .8), (-1.2, .4), (-1.2, 1.2), (-1.2, 1.2), (-.8, .8)      # of each course: it was torn out, not sawn
# Where a course ends, the two bricks of its depth are seen: two of the second row.
pattern = Pattern("BossBrick", WIDTH, HEIGHT, thick=1.5, canBorderBreak=True, isMultiLayer=True, layersCount=2,
                  editorsideUv="0 17.5 | 66.7 17.5 | 66.7 35 | 0 35")
outline = [], []
for course, ends in enumerate(ENDS):
    low, high = (place * COURSE - HEIGHT / 2 for place in (course, course + 1))
    for side, end in zip(outline, ends):
        side += [(end, low), (end, high)]
    count = round((ends[1] - ends[0]) / BRICK)
    joints = np.linspace(*ends, count + 1)
    if course == 2:                                     # it begins and ends with half a brick
        joints = np.array([ends[0], *(joints[:-1] + BRICK / 2), ends[1]])
    for left, right in zip(joints, joints[1:]):
        pattern.polygons.append([np.array(corner) for corner in ((left, low), (right, low), (right, high), (left, high))])
pattern.outline = list(dict.fromkeys(outline[1] + outline[0][::-1]))


def edge_of(canvas):
    up = (canvas.z + HEIGHT / 2) / COURSE
    course = np.floor(up).astype(int).clip(0)
    along = (canvas.x + WIDTH / 2) / BRICK + (course + 1) % 2 / 2
    across = abs(up - np.round(up)) * COURSE
    return course * 8 + along.astype(int).clip(0), np.minimum(abs(along - np.round(along)) * BRICK, across)


paint(pattern, edge_of)
pattern.write()
