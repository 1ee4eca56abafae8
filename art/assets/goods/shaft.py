"""The light that stands on an open chest: brightest at its foot, wider above, with soft rays."""
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter1d

from kit import paths

WIDTH, HEIGHT = 128, 256

if __name__ == "__main__":
    y, x = np.mgrid[1:0:HEIGHT * 1j, -1:1:WIDTH * 1j]
    across = x / (.60 + .36 * y)
    rays = gaussian_filter1d(np.random.default_rng(6).standard_normal(400), 7)
    rays = 1 + .9 * np.interp(across, np.linspace(-1, 1, 400), rays / rays.std()) * .35
    light = np.clip(1 - np.abs(across) ** 4, 0, 1) ** 1.4 * (1 - y) ** 1.25 * np.clip(y / .03, 0, 1) * np.clip(rays, .2, 2)
    alpha = np.clip(light / light.max() * 1.5, 0, 1)
    white = np.full((HEIGHT, WIDTH, 3), 255, np.uint8)
    picture = Image.fromarray(np.dstack([white, (alpha * 255).round().astype(np.uint8)]))
    picture.save(paths.content("Texture/Chest/shaft.png"), optimize=True)
