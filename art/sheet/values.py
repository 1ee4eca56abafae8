"""Measures pictures of levels, to compare them with the first town: /usr/bin/python3 art/sheet/values.py PICTURE ..."""
import sys
from pathlib import Path

import numpy as np
from PIL import Image
from scipy.ndimage import label, uniform_filter


def values(picture):
    """`middle` is the median brightness; all others are percent of the picture."""
    pixels = np.asarray(picture.convert("RGB").resize((800, 450), Image.LANCZOS)) / 255
    light, high, low = pixels @ (.2126, .7152, .0722), pixels.max(2), pixels.min(2)
    mean = uniform_filter(light, 9)
    contrast = np.sqrt(np.maximum(uniform_filter(light ** 2, 9) - mean ** 2, 0)) / np.maximum(mean, .05)
    areas, count = label(contrast < .025)
    warmth = pixels[..., 0] - pixels[..., 2]
    shares = {"burnt": light > .94, "black": light < .04, "vivid": (high - low > .7 * high) & (high > .45),
              "warm": warmth > .08, "cool": warmth < -.02}
    return {"middle": np.median(light), **{name: share.mean() * 100 for name, share in shares.items()},
            "largest flat": np.bincount(areas.ravel())[1:].max() / areas.size * 100 if count else 0}


def line(picture):
    return "  ".join(f"{name} {value:.{2 if name == 'middle' else 1}f}" for name, value in values(picture).items())


if __name__ == "__main__":
    for path in sys.argv[1:]:
        print(f"{Path(path).stem:24}", line(Image.open(path)))
