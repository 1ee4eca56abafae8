"""A painted sky as a panorama: clouds lit from below, a far skyline, columns of smoke. Its middle column looks along +x."""
import numpy as np
from scipy.ndimage import map_coordinates

from .atlas import image_of
from .tiles import N, clouds, mix, step

WIDTH, LOWEST = 3072, -10
HEIGHT = WIDTH * (90 - LOWEST) // 360
UP, AROUND = np.mgrid[90:LOWEST:HEIGHT * 1j, -180:180:WIDTH * 1j]


def _sample(noise, x, y):
    return map_coordinates(noise, (y * N, x * N), order=1, mode="grid-wrap")


def _degrees_from(around, up, squash=1.0):
    return np.hypot((AROUND - around + 180) % 360 - 180, (UP - up) * squash)


def _cloud_cover(noise, tilt=0.0):
    """The noise as a layer high above, seen in perspective."""
    reach = .16 / (np.tan(np.radians(np.clip(UP + tilt, 0, 89.9))) + .16)
    return _sample(noise, np.cos(np.radians(AROUND)) * reach * 1.25, np.sin(np.radians(AROUND)) * reach * .8)


def _skyline(rng):
    """The height of the far city in degrees, for each column."""
    tops = np.full(WIDTH, 1.5)
    for _ in range(300):
        start, width, top = rng.integers(WIDTH), rng.integers(7, 24), 2 + rng.exponential(1.5)
        for inset, extra in ((0, 0), (width // 4, rng.random() * .7)):
            columns = slice(start + inset, start + width - inset)
            tops[columns] = np.maximum(tops[columns], min(top, 8) + extra)
    return tops


def _smoke(noise, around):
    rise = np.maximum(UP, 0)
    billows = _sample(noise, AROUND / 90, UP / 90)
    off_centre = np.abs(AROUND - around + rise ** 1.7 * .06 + billows * (.15 + rise * .07)) / (.8 + rise * .24)
    return step(1.1, .2, off_centre) * step(42, 6, rise) * np.clip(.8 + billows * .15, 0, 1)


def paint(hour, fires=()):
    """`fires` are the bearings of the far-off columns of smoke, in degrees to the right of +x."""
    rng = np.random.default_rng(5)
    palette, (x, y, z) = hour.sky, hour.sun_direction
    sun = np.degrees(np.arctan2(-z, x)), np.degrees(np.arctan2(y, np.hypot(x, z)))
    heights, tones = list(palette.tones), np.array(list(palette.tones.values()))
    sky = np.stack([np.interp(UP, heights, tones[:, channel]) for channel in range(3)], 2)
    sky += np.multiply.outer(np.exp(-(_degrees_from(*sun, 2.6) / 44) ** 1.3) * step(0, 5, UP), palette.glow)
    sky += (step(.9993, 1, rng.random(UP.shape)) * palette.stars * step(10, 30, UP))[..., None]
    if palette.stars > .3:                                      # the moon
        sky = mix(sky, (.92, .95, 1), step(1.5, 1.35, _degrees_from(*sun) * np.where(UP < 60, 1, 9)))

    noise, billows = clouds(7, 300, 7), clouds(26, 320, 5)
    cover = _cloud_cover(noise)
    underside = np.clip(.5 + (cover - _cloud_cover(noise, -.7)) * .75, 0, 1) * step(2.4, .1, cover)
    nearness = np.exp(-_degrees_from(*sun, 1.7) / 42)
    cloud = np.add(palette.cloud, np.multiply.outer(underside * (nearness + .07), palette.cloud_rim))
    sky = mix(sky, cloud, step(-.6, .7, cover) * step(2, 11, UP) * .88)

    for around in fires:
        embers = np.multiply.outer(np.exp(-_degrees_from(around, 2) / 5), (.75, .26, .05))
        sky = mix(sky, np.multiply(palette.cloud, .72), _smoke(billows, around)) + embers * .7
    sky = mix(sky, palette.skyline, step(.08, -.08, UP - _skyline(rng)) * .85)
    return mix(sky, tones[0], step(4.5, 0, UP)) + rng.normal(0, .003, UP.shape)[..., None]


def save(hour, path, fires=()):
    image_of(paint(hour, fires)).save(path, quality=93, subsampling=0, optimize=True)
