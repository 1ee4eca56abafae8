"""The textures of the town's smoke, lamps and blowing paper."""
import numpy as np
from scipy.ndimage import gaussian_filter, map_coordinates

from kit import paths
from kit.level.tiles import step
from kit.street import sprites
from kit.level.atlas import image_of

rng = np.random.default_rng(3)


def save(name, colour, alpha):
    pixels = np.dstack([np.broadcast_to(colour, alpha.shape + (3,)), alpha])
    image_of(pixels).save(paths.content(f"Texture/Town/{name}.png"))


def sheet(frames, columns):
    return np.vstack([np.hstack(frames[start:start + columns]) for start in range(0, len(frames), columns)])


def smoke():
    y, x = np.mgrid[-1:1:128j, -1:1:128j]
    puffs = []
    for _ in range(4):
        layers = [gaussian_filter(rng.standard_normal(x.shape), grain) * grain ** 1.7 for grain in (12, 6, 3, 1.5)]
        billows = sum(layers) / np.std(sum(layers))
        puffs.append(np.dstack([billows, step(.95, .1, np.hypot(x, y) - billows * .13) * step(1, .8, np.hypot(x, y))]))
    billows, alpha = sheet(puffs, 2).transpose(2, 0, 1)
    save("smoke", (.8 + (np.roll(billows, -3, 0) - billows) * .16)[..., None], alpha)


def halo():
    distance = np.hypot(*np.mgrid[-1:1:128j, -1:1:128j])
    save("halo", 1, (np.exp(-(distance / .13) ** 2) * .6 + np.exp(-distance * 3.2) * .6) * step(1, .5, distance))


def beam():
    """Lamplight in the fog, from the upper edge downwards."""
    down, x = np.mgrid[0:1:128j, -1:1:128j]
    save("beam", 1, step(1, .2, np.abs(x) / (down * .92 + .08)) * (1 - down) ** 1.6 * step(0, .05, down))


def paper():
    """A sheet that turns over as it flies."""
    page = image_of(sprites.newspaper())
    y, x = np.mgrid[-1:1:48j, -1:1:48j]
    frames = []
    for angle in np.arange(16) * np.pi / 16 + .1:
        across = (x - np.sin(angle) * .35 * np.cos(y * 2.2) + .15 * np.sin(angle)) / (np.cos(angle) * .7)
        cells = (y / .9 * .5 + .5) * page.height, (across * .5 + .5) * page.width
        ink = map_coordinates(np.asarray(page.convert("L")) / 255, cells, order=1, mode="nearest")
        frames.append(np.dstack([ink * (1 - .3 * np.sin(angle)), (np.abs(across) < 1) & (np.abs(y) < .9)]))
    ink, alpha = sheet(frames, 4).transpose(2, 0, 1)
    save("paper", ink[..., None], alpha)


for paint in (smoke, halo, beam, paper):
    paint()
