"""Dirt, soot, blood and paint. They are multiplied into the light map, so they cost nothing to draw and never repeat."""
import numpy as np
from scipy.ndimage import gaussian_filter, map_coordinates

from ..sdf import clouds, step
from .canvas import SPRAYED, Canvas

BLOOD = (.30, .036, .03)
OLD_BLOOD = (.42, .22, .17)
SOOT = (.10, .09, .085)
OIL = (.30, .30, .33)
DIRT = (.50, .46, .40)
RUST = (.66, .40, .24)
DUST = (1.5, 1.42, 1.3)
WHITE_PAINT = (3.6, 3.5, 3.2)
YELLOW_PAINT = (4.2, 3.0, .9)
RED_SPRAY = (.9, .10, .08)
BLACK_SPRAY = (.07, .07, .08)
PALE_SPRAY = (3.2, 4.2, 4.6)

MASK_SIZE = 96
_Y, _X = np.mgrid[-1:1:MASK_SIZE * 1j, -1:1:MASK_SIZE * 1j]


def _rough(rng, grain):
    noise = gaussian_filter(rng.standard_normal(_X.shape), grain)
    return noise / noise.std()


def splash(rng):
    """A pool with drops round it."""
    distance = np.hypot(_X, _Y)
    pool = step(.46, .36, distance + _rough(rng, 7) * .12 + _rough(rng, 2) * .03)
    return np.maximum(pool, step(.9, 1.3, _rough(rng, 1.2) - distance * 1.1)) * step(1, .85, distance)


def smear(rng):
    """Something was dragged along x."""
    across = np.abs(_Y + np.sin(_X * 3 + rng.random() * 6) * .3)
    return step(.6, .2, across) * step(-1.2, .6, _rough(rng, (1.5, 14)) - _X * .7) * step(1, .8, np.abs(_X))


def cloud(rng):
    return step(1, .15, np.hypot(_X, _Y) + _rough(rng, 6) * .13) * step(1, .8, np.hypot(_X, _Y))


def streaks(rng):
    """What rain washes down from the upper edge."""
    return step(-.6, 1.2, _rough(rng, (30, 2.5)) * .6 - _Y * 1.1) * step(1, .8, np.abs(_X)) * step(1, .5, _Y)


def worn_stripe(rng):
    return step(-1.6, .4, _rough(rng, 1.5) * .7 + _rough(rng, 9) * .7) * step(1, .8, np.abs(_Y)) * step(1, .96, np.abs(_X))


def skid_marks(rng):
    across = _Y + .5 * _X * _X - .25
    return step(.11, .05, np.abs(np.abs(across) - .42)) * step(-1.5, 1, _rough(rng, (1, 12)) + _X) * step(1, .9, np.abs(_X))


def footprints(rng):
    """Somebody with wet soles went along x."""
    steps = (_X + 1) * 5
    place, side = steps % 1 - .5, np.floor(steps) % 2 * 2 - 1
    sole = np.hypot(place * 1.9, (_Y - side * .38) * 2.3 - place * .2)
    return step(.62, .42, sole + _rough(rng, 1.5) * .05) * step(-1.4, .4, _rough(rng, 2) - _X * .8)


def scratches(rng):
    """Something heavy has been moved here, again and again."""
    lines = step(1.3, 1.9, _rough(rng, (.7, 16))) + step(1.6, 2.2, _rough(rng, (1, 9)))
    return np.minimum(lines, 1) * step(1, .4, np.hypot(_X, _Y))


def drips(rng):
    """Thin runs from the upper edge, each as far as it came."""
    ends = gaussian_filter(rng.standard_normal(MASK_SIZE), 1.2, mode="wrap")
    return step(.2, -.1, -_Y - .2 - ends / ends.std() * .5) * step(.1, .8, ends / ends.std()) * step(1, .9, np.abs(_X))


def writing(text, font=SPRAYED):
    lines = text.split("\n")
    canvas = Canvas(384, 64 * len(lines), "#000000")
    for row, line in enumerate(lines):
        canvas.text(line, (.03, 1 - (row + .9) / len(lines), .97, 1 - (row + .1) / len(lines)), "#ffffff", font)
    return canvas.pixels()[..., 0]


def on_ground(site, x, z, mask, length, width, colour, yaw=0.0):
    with site.at(x, .15, z, yaw, pitch=90):
        site.decal(mask, length, width, colour, depth=.3)


def on_wall(site, x, y, mask, width, height, colour, roll=0.0):
    with site.at(x, y, 0, roll=roll):
        site.decal(mask, width, height, colour, depth=.7)


def strewn(site, paint, xs, ys, count, *stains):
    """Stains all over a part of the ground or of a wall, which `paint` tells: each a mask, its size and its colour."""
    for _ in range(count):
        mask, width, height, colour = site.pick(stains)
        size = site.rng.uniform(.7, 1.35)
        turn = {"yaw": site.rng.uniform(0, 360)} if paint is on_ground else {}
        paint(site, site.rng.uniform(*xs), site.rng.uniform(*ys), mask(site.rng), width * size, height * size, colour, **turn)


def shades(site, points, normals):
    """The factor by which the colour of each point is changed."""
    upright = step(.7, .4, np.abs(normals[:, 1]))
    blotches = clouds(points.T, 9, 700, 4)
    rain = step(0, 1.8, clouds(points.T, 1.6, 710, 3, (1, 9, 1)) + blotches * .5) * upright
    damp = step(2.8, .2, points[:, 1] + blotches * .6) * upright
    shade = np.outer(1 + blotches * .11, (1, 1, 1))
    for fraction, colour in ((rain, (.58, .56, .52)), (damp, (.50, .51, .44))):
        shade *= 1 + np.outer(fraction, np.subtract(colour, 1))
    for wash in site.washes:
        shade *= wash(points)
    order = np.argsort(points[:, 0])
    sorted_x = points[order, 0]
    for decal in site.decals:
        reach = np.abs(decal.frame[0, :3]) @ (decal.size[0] / 2, decal.size[1] / 2, decal.depth)
        near = order[slice(*np.searchsorted(sorted_x, np.float32(decal.frame[0, 3] + np.array((-reach, reach)))))]
        _apply(decal, near, points, shade)
    return shade


def _apply(decal, near, points, shade):
    local = (points[near] - decal.frame[:3, 3]) @ decal.frame[:3, :3] / (decal.size[0] / 2, -decal.size[1] / 2, decal.depth)
    covered = (np.abs(local) < 1).all(1)
    cells = (local[covered][:, (1, 0)] * .5 + .5) * np.subtract(decal.mask.shape, 1)
    shade[near[covered]] *= 1 + np.outer(map_coordinates(decal.mask, cells.T, order=1), np.subtract(decal.colour, 1))
