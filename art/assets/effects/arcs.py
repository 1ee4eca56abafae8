"""Electric arcs that crawl along a weapon. Each stands upright, from the lower edge to the upper one."""
import numpy as np
from scipy import ndimage

from assets.effects._sheet import grid, picture, save

WIDTH, HEIGHT, FRAMES = 64, 160, 8


def jagged(chance, rows, ends, swing):
    """The sideways places of a path that has been broken in the middle again and again."""
    path = np.array(ends, float)
    while len(path) < rows:
        breaks = (path[1:] + path[:-1]) / 2 + chance.normal(size=len(path) - 1) * swing
        path = np.insert(path, np.arange(1, len(path)), breaks)
        swing *= .62
    return np.interp(np.linspace(0, 1, rows), np.linspace(0, 1, len(path)), path)


def arc(seed):
    """With a weaker one that leaves it on the way."""
    chance = np.random.default_rng(seed)
    x, y = grid(WIDTH, HEIGHT)
    stem = jagged(chance, HEIGHT, chance.uniform(-.2, .2, 2), .3)
    beside = jagged(chance, chance.integers(40, 110), (0, chance.choice((-.7, .7))), .12)
    fork = stem + np.pad(beside, (HEIGHT - len(beside), 0), constant_values=9)
    line = sum(gain * np.exp(-((x - path[:, None]) / .035) ** 2) for path, gain in ((stem, 1), (fork, .5)))
    light = line + .9 * ndimage.gaussian_filter(line, 4) + .5 * ndimage.gaussian_filter(line, 9)
    return picture(1, light * np.clip((1 - abs(y)) * 5, 0, 1))


save("arcs", [arc(seed) for seed in range(FRAMES)], columns=4)
