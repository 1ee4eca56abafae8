"""What lies over the drums: their curve into shadow, the lamp between them and the pane, the pay line and scratched glass."""
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter

from kit import paths

DENSITY = 2
WIDTH, HEIGHT = 392, 204        # units
DRUM = 105                      # radius: the layout turns its cells round the same
AMBER = 1, .66, .25


def scratches(size, chance):
    """Long faint arcs, as a ring on a finger leaves them."""
    height, width = size
    layer = np.zeros(size)
    for _ in range(46):
        x, y, way = chance.uniform(0, width), chance.uniform(0, height), chance.normal(.5, .5)
        bend, strength = chance.normal(0, .004), chance.uniform(.2, 1)
        for step in range(int(chance.exponential(110)) + 20):
            x, y, way = x + np.cos(way), y + np.sin(way), way + bend
            if 0 <= x < width and 0 <= y < height:
                layer[int(y), int(x)] = strength * np.sin(np.pi * min(step / 25, 1) / 2)
    return gaussian_filter(layer, .55) * 1.6


def main():
    height, width = HEIGHT * DENSITY, WIDTH * DENSITY
    y, x = np.mgrid[0:height, 0:width].astype(float)
    up = 1 - 2 * (y + .5) / height
    chance = np.random.default_rng(31)

    # Premultiplied: colour is light that the pane adds, cover is what it takes away.
    facing = np.sqrt(np.clip(1 - (up * HEIGHT / 2 / DRUM) ** 2, 0, 1))
    cover = np.clip(1 - facing ** 1.15, 0, 1) * .97
    cover = np.maximum(cover, .75 * np.exp(-np.minimum(y, 60) / 14))
    light = np.exp(-(up / .42) ** 2)[..., None] * AMBER * .085

    slope = (x - y * .55) / width
    sheen = .055 * (np.clip(np.sin(slope * 9.2 + .6), 0, 1) ** 6 + .6 * np.clip(np.sin(slope * 9.2 + 1.35), 0, 1) ** 24)
    dust = gaussian_filter(chance.random((height, width)), 9)
    dust = np.clip((dust - dust.mean()) / dust.std(), 0, 2) * .014 * (1 + 2 * np.abs(up))
    light = light + (sheen + dust + .16 * scratches((height, width), chance))[..., None] * (.86, .93, 1)

    line = np.exp(-((up * HEIGHT / 2) / .9) ** 2) * (.30 + .25 * (x % (14 * DENSITY) < 9 * DENSITY))
    light = light * (1 - line[..., None]) + line[..., None] * (1, .22, .12)
    cover = np.maximum(cover, line)

    whole = np.clip(cover + light.max(-1), 0, 1)
    colour = np.clip(light / np.maximum(whole, 1e-4)[..., None], 0, 1)
    Image.fromarray((np.dstack([colour, whole]) * 255).round().astype(np.uint8)).save(
        paths.content("Texture/UI/Slots/glass.png"), optimize=True)


if __name__ == "__main__":
    main()
