"""Sprites for what is soft or round. Each is stretched over a whole hull: across it runs round, upwards from end to end."""
import numpy as np

from ..level.canvas import Canvas
from ..level.tiles import mix, shaded, step

BLOOD, ROPE = "#4a0e0a", "#54462e"


def _grid(canvas):
    """Shares of the width and of the height, for each pixel."""
    return np.meshgrid(np.linspace(0, 1, canvas.size[0]), np.linspace(1, 0, canvas.size[1]))


def _creases(canvas, grain, stretch):
    """Sharp ridges, about -1..1, drawn out upwards if the stretch is above 1."""
    return .8 - np.abs(canvas.noise(grain, stretch, octaves=1))


def _in_relief(pixels, height):
    down, across = np.gradient(height)
    return shaded(pixels, np.clip(1 + (down + across) * 1.3 + height * .1, .45, 1.5))


def _lash(canvas, heights, colour, pixels):
    """Ropes or straps all the way round."""
    for y in heights:
        path = [(x, y + canvas.rng.normal() * .002) for x in np.linspace(0, 1, 7)]
        canvas.line(path, "#1c1a14", pixels + 2)
        canvas.line(path, colour, pixels)


def tarpaulin():
    canvas = Canvas(560, 440, "#565c44")
    canvas.cover("#77785e", canvas.noise(40) * .25 + .1)
    for box in ((.05, .3, .13, .42), (.84, .56, .95, .68)):
        canvas.rect(box, "#464e3c")
        canvas.frame(box, "#24281c", 1)
    _lash(canvas, (.02, .25, .5, .75, .98), "#3c402c", 6)
    for edge, eyes in ((0, .035), (1, .965)):
        canvas.line([(eyes if i % 2 else edge, y) for i, y in enumerate(np.linspace(0, 1, 25))], "#9c9070", 2)
    return _in_relief(canvas.weathered(.6), _creases(canvas, 42, .2) + _creases(canvas, 16, .3) * .25)


def tarpaulin_flap():
    canvas = Canvas(176, 256, "#565c44")
    canvas.cover("#77785e", canvas.noise(24) * .25 + .1)
    canvas.line([(.43, 0), (1, .99)], "#32382a", 14)
    for fraction in np.linspace(.06, .9, 7):
        canvas.disc(.41 + fraction * .57, fraction, .01, "#a8a48c")
    return _in_relief(canvas.weathered(.6), _creases(canvas, 9, 9) * .8)


def cargo():
    """What shows between the flaps."""
    canvas = Canvas(176, 128, "#0c0d0b")
    for x, y, shade in ((.24, 0, "#4a4028"), (.52, 0, "#3a4028"), (.36, .3, "#2c2818")):
        canvas.rect((x, y, x + .27, y + .29), shade)
        canvas.frame((x, y, x + .27, y + .29), "#12100a", 2)
        canvas.text("RATIONS", (x + .04, y + .12, x + .23, y + .17), "#12100a")
    return canvas.weathered()


def lorry_boards():
    canvas = Canvas(448, 80, "#4c543c")
    for y in (.33, .66):
        canvas.line([(0, y), (1, y)], "#1c2016", 1.5)
    for x in np.linspace(.01, .99, 6):
        canvas.line([(x, 0), (x, 1)], "#1c2016", 11)
        canvas.line([(x, 0), (x, 1)], "#59604a", 7)
    canvas.cover("#40301f", (canvas.noise(4) - 1.4) * 4)
    return canvas.weathered(1.3)


def sandbag():
    canvas = Canvas(192, 128, "#8c8064")
    u, v = _grid(canvas)
    canvas.cover("#4c4230", canvas.noise(12) * .2 + .3 * step(.5, .7, u))
    for y in (.07, .93):
        canvas.line([(0, y), (1, y)], "#3c3424", 1.5)
    weave = canvas.noise(.5, 3) * .045 + canvas.noise(1.5, .3) * .045
    puckers = _creases(canvas, 5, 5) * step(.15, .5, np.abs(v - .5))
    return _in_relief(shaded(canvas.weathered(.5), 1 + weave), puckers * .5 + _creases(canvas, 14, .5) * .3)


def bin_bag():
    canvas = Canvas(256, 128, "#24272b")
    _, v = _grid(canvas)
    folds = _creases(canvas, 5, 7) * step(.3, .8, v) + _creases(canvas, 11, 1.6) * step(.9, .4, v)
    return mix(_in_relief(canvas.pixels(), folds), (.46, .5, .56), step(.62, .85, folds) * step(-.5, 1, canvas.noise(9)) * .55)


def shroud():
    canvas = Canvas(160, 320, "#b0b0a6")
    u, v = _grid(canvas)
    head, belly = 1 - np.hypot((u - .5) * 2.5, (v - .13) * 9), .8 - np.hypot((u - .35) * 3, (v - .42) * 7)
    soaked = np.maximum(head, belly) + canvas.noise(7) * .3
    canvas.cover("#7a5c44", step(-.5, .1, soaked) * .6)
    canvas.cover(BLOOD, step(0, .3, soaked) * .9)
    _lash(canvas, (.21, .5, .8), ROPE, 3)
    return _in_relief(canvas.weathered(.7), _creases(canvas, 9, 4) * .6)


def bark():
    canvas = Canvas(96, 256, "#463c32")
    canvas.cover("#565c48", canvas.noise(12) * .3)
    return _in_relief(canvas.weathered(), -_creases(canvas, 2.6, 6) * .6)


def carton():
    canvas = Canvas(112, 112, "#8c704c")
    canvas.rect((.43, .62, .57, 1), "#b09c70")
    canvas.text("FRAGILE", (.14, .34, .86, .48), "#5c1c14")
    canvas.rect((.6, .08, .9, .25), "#bcb8a8")
    canvas.frame((0, 0, 1, 1), "#54422c", 2)
    return canvas.weathered(1.3)


def steamer():
    """Bamboo baskets, one on the other, under a woven lid."""
    canvas = Canvas(192, 96, "#a88c58")
    for x in np.arange(0, 1, .03):
        canvas.line([(x, .5), (x, 1)], "#6c5430", 1.5)
    _lash(canvas, (.02, .17, .32, .46), "#c0a470", 4)
    return shaded(canvas.weathered(), 1 + canvas.noise(4, .15) * .07)


def beacon():
    """Ribbed glass with the bulb behind it; the colour is its light's."""
    canvas = Canvas(96, 32, "#ffffff")
    u, v = _grid(canvas)
    pixels = shaded(canvas.pixels(), (.85 + .15 * np.sin(u * 70)) * (1.1 - np.hypot(u - .5, (v - .55) * .6) * 1.1))
    return mix(pixels, (.1, .1, .1), v < .16)


def sprites():
    painters = (tarpaulin, tarpaulin_flap, cargo, lorry_boards, sandbag, bin_bag, shroud, bark, carton, steamer, beacon)
    return {painter.__name__: painter() for painter in painters}
