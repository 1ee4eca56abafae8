"""White rays that turn slowly behind a pop-up's picture."""
import numpy as np
from PIL import Image

from assets.interface._canvas import smoothstep
from kit import paths

SIZE = 512


def rays(count=13):
    """Each has a width and a strength of its own, so that turning shows."""
    y, x = np.mgrid[-1:1:SIZE * 1j, -1:1:SIZE * 1j]
    far, turn = np.hypot(x, y), np.arctan2(y, x)
    chance, light = np.random.default_rng(11), 0
    for i in range(count):
        middle = (i + chance.uniform(-0.22, 0.22)) * 2 * np.pi / count
        half = chance.uniform(0.07, 0.15)
        off = abs((turn - middle + np.pi) % (2 * np.pi) - np.pi)
        light = light + smoothstep(half + 0.05, half * 0.25, off) * chance.uniform(0.55, 1)
    core = np.exp(-(far / 0.30) ** 2)
    return np.clip(light * (1 - 0.5 * core) + core * 0.8, 0, 1) * (1 - smoothstep(0.25, 0.98, far)) ** 1.2


if __name__ == "__main__":
    cover = np.round(rays() * 255).astype(np.uint8)
    picture = Image.new("RGBA", cover.shape, "white")
    picture.putalpha(Image.fromarray(cover))
    picture.save(paths.content("Texture/UI/Shop/rays.png"), optimize=True)
