"""What the effects' pictures share. A picture is an array of rows, columns and RGBA from 0 to 1; y grows downwards."""
from functools import cache

import numpy as np
from PIL import Image
from scipy import ndimage

from kit import paths
from kit.sdf import step

FIRE = ((0, (.45, .04, 0)), (.25, (.9, .22, .02)), (.5, (1, .55, .1)), (.75, (1, .85, .45)), (1, (1, 1, .92)))


def grid(width, height=None):
    """x and y of every pixel, both from -1 to 1."""
    return np.meshgrid(*((np.arange(count) + .5) / count * 2 - 1 for count in (width, height or width)))


@cache
def _noise_tile(seed, roughness):
    waves = np.fft.fftfreq(256, 1 / 256)
    pitch = np.hypot(*np.meshgrid(waves, waves))
    spectrum = np.fft.fft2(np.random.default_rng(seed).normal(size=pitch.shape)) * (pitch ** 2 + 9) ** (roughness - 1.5)
    tile = np.fft.ifft2(spectrum).real
    return (tile - tile.mean()) / tile.std()


def noise(x, y, seed, roughness=.45):
    """Clouds with a deviation of 1. They repeat every 2 units."""
    return ndimage.map_coordinates(_noise_tile(seed, roughness), [y * 128, x * 128], order=1, mode="grid-wrap")


def around(x, y, seed, fineness=.5, outwards=0.):
    """Noise that changes with the angle: rays, or with some change outwards, streaks."""
    angle, reach = np.arctan2(y, x), fineness + np.hypot(x, y) * outwards
    return noise(np.cos(angle) * reach, np.sin(angle) * reach, seed)


def ramp(value, stops):
    places, colours = zip(*stops)
    return np.stack([np.interp(value, places, channel) for channel in zip(*colours)], -1)


def picture(colour, alpha):
    """From colours or greys. The rim is always clear, so that no frame shows its square or leaks into the next."""
    x, y = grid(*alpha.shape[::-1])
    colour = np.asarray(colour, float)
    colour = np.broadcast_to(colour if colour.ndim == 3 else colour[..., None], (*alpha.shape, 3))
    return np.dstack([colour, np.clip(alpha, 0, 1) * step(.98, .88, np.maximum(abs(x), abs(y)))])


def save(name, frames, columns=1):
    """Lays the frames out like a page."""
    rows = [np.hstack(frames[first:first + columns]) for first in range(0, len(frames), columns)]
    pixels = np.round(np.clip(np.vstack(rows), 0, 1) * 255).astype(np.uint8)
    is_grey = not np.ptp(pixels[..., :3], axis=2).any()
    Image.fromarray(pixels).convert("LA" if is_grey else "RGBA").save(paths.content(f"Texture/Effects/{name}.png"), optimize=True)
