"""Sawn boards whose grain runs along x, unless they stand upright."""
import numpy as np
from scipy import ndimage

from assets.patterns._pattern import Canvas, mixed
from kit.sdf import step

GREY, PALE = (.47, .37, .26), (.80, .66, .45)
SPLIT = .004


def paint(pattern, board, size=768, weathered=.5, marks=None):
    """board gives for each texel the number of its board, how far its edge is, whether it stands upright, and how many
    others it lies on."""
    canvas = Canvas(pattern, size)
    number, edge, upright, layer = board(canvas)
    tone = np.random.default_rng(7).random(number.max() + 1)[number]

    def grain(width, seed, length=22):
        # Every board is cut from another place.
        canvas.x += number * 3.7
        pattern_of_fibres = np.where(upright, canvas.noise(width, seed, (1, length)), canvas.noise(width, seed, (length, 1)))
        canvas.x -= number * 3.7
        return pattern_of_fibres

    fine, coarse = grain(.022, 1, 30), grain(.06, 2)
    rings = np.sin(grain(.35, 3, 9) * 14)
    colour = np.ones((size, size, 3)) * GREY * (.66 + .42 * tone + .11 * fine + .09 * coarse + .07 * rings)[..., None]
    colour = mixed(colour, (.33, .32, .30), step(.2, 1.8, canvas.noise(.5, 4) + coarse * .3) * weathered)
    colour = mixed(colour, (.13, .10, .08), step(1.5, 2.2, fine + coarse * .7) * .4)
    colour = mixed(colour, PALE, step(.035, .012, edge + fine * .004) * .28)
    if marks is not None:
        colour = marks(canvas, colour)

    # Dirt and shade gather where one board lies on another.
    near = pattern.width / size
    shade = np.maximum(ndimage.gaussian_filter(layer.astype(float), .06 / near) - layer, 0)
    colour = mixed(colour * (1 - 1.1 * shade)[..., None], (.04, .035, .03), step(.014, .006, edge))
    height = np.minimum(edge, .03) * .5 + layer * .035 + fine * .0016 + coarse * .0016

    fibres = canvas.noise(.02, 5, (12, 1)) + canvas.noise(.06, 6, (9, 1)) * .7
    split = np.ones((size, size, 3)) * PALE * (.84 + .11 * fibres)[..., None]
    colour = np.where(canvas.inside[..., None], split, colour)
    canvas.save(colour, np.where(canvas.inside, fibres * SPLIT, height))


def nails(canvas, colour, places, radius=.03):
    for x, z in places:
        away = np.hypot(canvas.x - x, canvas.z - z)
        runs = step(.022, 0, abs(canvas.x - x)) * step(.35, 0, z - canvas.z) * (canvas.z < z)
        colour = mixed(colour, (.20, .12, .08), np.maximum(step(.09, .03, away), runs) * .45)
        colour = mixed(colour, (.20, .18, .17), step(radius, radius * .6, away))
    return colour
