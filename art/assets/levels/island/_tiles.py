"""The grounds that only the island has: sand, rock and a shallow sea."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import Surface
from kit.level.tiles import Y, clouds, cracks, mix, shaded, soft, step

SAND, ROCK, SEA = (Surface(name) for name in ("sand", "rock", "sea"))


def sand():
    """Rippled by the wind, with broken shells."""
    ripples = np.sin((Y * 44 + soft(5, 401) * .45) * 2 * np.pi) * step(-.4, 1.4, clouds(4, 402))
    colour = shaded((.70, .615, .465), 1 + clouds(7, 403) * .035 + soft(420, 404) * .035)
    colour = mix(colour, (.88, .84, .76), step(3, 3.4, soft(240, 405)) * .7)
    return colour, ripples * .55 + soft(300, 406) * .14


def rock():
    layers = clouds(6, 420, 5, .3)
    split = np.maximum(cracks(5, 430, .03), cracks(9, 440, .03) * .6)
    colour = shaded((.56, .49, .41), 1 + layers * .10 + soft(300, 425) * .04)
    colour = mix(colour, (.66, .62, .54), step(.6, 1.8, clouds(8, 426)) * .5)
    return mix(colour, (.20, .17, .14), split * .8), layers * 1.5 - split * 1.4 + soft(160, 427) * .3


def sea():
    """Light that the waves gather runs over the ground in a net."""
    waves, net = clouds(10, 450, 4, .5), np.maximum(cracks(7, 460, .10), cracks(12, 470, .12) * .7)
    colour = shaded((.21, .66, .67), 1 + waves * .07)
    return mix(colour, (.56, .90, .86), net * .34), waves * .7


def tiles():
    return {"sand": OwnTile(sand, 9), "rock": OwnTile(rock, 12), "sea": OwnTile(sea, 17)}
