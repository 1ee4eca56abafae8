"""What a hen leaves in the air."""
import numpy as np

from assets.effects._sheet import grid, noise, picture, save
from kit.sdf import step


def feather(seed):
    x, y = grid(48, 80)
    bent = x - (seed - 1.5) * .22 * (1 - y * y)
    width = .5 * np.sqrt(np.clip(1 - (y / .9) ** 2, 0, 1)) * (1 - .35 * y)
    split = step(.5, .9, noise(x * .2, y * .5 - abs(bent) * .6, seed, .8)) * step(.1, .4, abs(bent)) * .3
    vane = np.where(y < .72, width - abs(bent) - split, -1)
    quill = step(.07, .02, abs(bent)) * (abs(y) < .9)
    grey = .88 + noise(x * .3, y - abs(bent) * .8, seed + 4, .9) * .08 - quill * .22 - step(.3, -.8, y) * .1
    return picture(grey, np.maximum(step(0, .12, vane), quill))


save("feathers", [feather(seed) for seed in range(4)], columns=2)
