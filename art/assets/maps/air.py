"""What drifts and sweeps over the drawn maps: a bank of mist, a puff of smoke, the beam of a searchlight."""
import numpy as np
from PIL import Image

from kit import paths
from kit.level.tiles import step
from kit.map.ink import noise


def save(name, cover):
    pixels = np.dstack([np.full(cover.shape, 255), np.clip(cover, 0, 1) * 255]).astype("u1")
    Image.fromarray(pixels, "LA").convert("RGBA").save(paths.content(f"Texture/Maps/{name}.png"), optimize=True)


def field(width, height):
    return np.meshgrid(np.linspace(-1, 1, width), np.linspace(-1, 1, height))


def mist():
    x, y = field(512, 256)
    wisps = noise(x.shape, 26, 3, (.7, 1.6)) * .5 + noise(x.shape, 9, 4, (.7, 1.6)) * .25
    return step(-.5, 1.6, wisps + .55) * step(1, .25, np.hypot(x, y) + wisps * .12)


def puff():
    x, y = field(128, 128)
    ragged = np.hypot(x, y) * 1.25 + noise(x.shape, 10, 7) * .12 + noise(x.shape, 4, 8) * .05
    return step(1, 0, ragged) * step(1, .8, np.hypot(x, y))


def beam():
    """From the middle of its lower edge upwards."""
    x, y = field(128, 256)
    along = .5 - y / 2
    return step(1, .1, np.abs(x) / (along * .92 + .04)) * step(1, .35, along) * step(0, .04, along)


for painter in (mist, puff, beam):
    save(painter.__name__, painter())
