"""A lump of masonry, torn out to be thrown."""
import numpy as np

from assets.patterns._brick import paint
from assets.patterns._pattern import Pattern

WIDTH, HEIGHT, COLUMNS, ROWS = 2.4, 1.7, 4, 3
chance = np.random.default_rng(9)
pattern = Pattern("BossBrick", WIDTH, HEIGHT, thick=1.5, canBorderBreak=True, isMultiLayer=True, layersCount=2,
                  editorsideUv="0 0 | 0 77 | 60 77 | 60 0")
corners = [[np.array((x, z)) + chance.uniform(-.13, .13, 2) * (abs(x) < WIDTH / 2 - .01, abs(z) < HEIGHT / 2 - .01)
            for x in np.linspace(-WIDTH / 2, WIDTH / 2, COLUMNS + 1)] for z in np.linspace(-HEIGHT / 2, HEIGHT / 2, ROWS + 1)]
for low, high in zip(corners, corners[1:]):
    for i in range(COLUMNS):
        pattern.polygons.append([low[i], low[i + 1], high[i + 1], high[i]])


def edge_of(canvas):
    row = np.floor((canvas.z + HEIGHT) / .34).astype(int)
    along = (canvas.x + WIDTH) / .8 + row % 2 / 2
    across = abs((canvas.z + HEIGHT) / .34 - np.round((canvas.z + HEIGHT) / .34)) * .34
    return row * 8 + along.astype(int), np.minimum(abs(along - np.round(along)) * .8, across)


paint(pattern, edge_of)
pattern.write()
