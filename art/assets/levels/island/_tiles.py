"""What only the island is made of: its grounds and its shallow sea, the trunks of its palms, its straw, and a ship's plates."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import METAL_TAG, Surface
from kit.level.tiles import Y, clouds, cracks, mix, plating, shaded, soft, step

SAND, ROCK, SEA, TURF, WORN, SOIL, TRUNK, STRAW = (
    Surface(name) for name in ("sand", "rock", "sea", "turf", "worn", "soil", "trunk", "straw"))
HULL = Surface("hull", METAL_TAG)


def sand():
    """Rippled by the wind, trodden, with pebbles, weed and broken shells."""
    ripples = np.sin((Y * 38 + soft(5, 401) * .5) * 2 * np.pi) * step(-.2, 1.4, clouds(4, 402))
    trodden, pebbles = step(.9, 1.9, soft(26, 408)), step(2.7, 3, soft(150, 407))
    colour = shaded((.555, .49, .385), 1 + clouds(7, 403) * .06 + soft(420, 404) * .06 + ripples * .03)
    colour = mix(colour, (.44, .38, .30), step(.2, 1.8, clouds(9, 409)) * .5)
    colour = mix(colour, (.30, .26, .19), step(1.9, 2.5, soft(60, 410, .2)) * .6)
    colour = mix(mix(colour, (.34, .32, .30), pebbles * .8), (.76, .73, .66), step(3, 3.4, soft(240, 405)) * .7)
    return colour, ripples * .5 + soft(300, 406) * .2 + pebbles * 1.6 - trodden * 1.8


def rock():
    """Split along its layers, with lichen."""
    layers, blocks = clouds(7, 420, 5, .35), clouds(4, 421, 6)
    split = np.maximum(cracks(4, 430, .03), cracks(8, 440, .03) * .7)
    ledges = np.abs((layers * .6 + blocks * .8) % 1 - .5) * 2
    colour = shaded((.40, .375, .345), 1 + layers * .12 + soft(300, 425) * .06 + (ledges - .5) * .14)
    colour = mix(colour, (.52, .50, .45), step(.6, 1.8, clouds(8, 426)) * .5)
    colour = mix(colour, (.25, .255, .20), step(.5, 1.9, clouds(6, 428)) * .6)
    colour = mix(colour, (.46, .38, .20), step(1.9, 2.2, clouds(14, 429)) * .5)
    return mix(colour, (.12, .11, .10), split * .85), ledges * 1.9 + layers - split * 2 + soft(160, 427) * .35


def turf():
    """Coarse grass in tufts, with bare soil, straw and fallen leaves."""
    blades = soft(300, 461, 1.8) * .55 + soft(190, 462, .7) * .45
    tufts, bare = clouds(15, 463, 3), step(.9, 2.6, clouds(9, 464, 6))
    colour = shaded((.305, .335, .205), 1 + blades * .15 + tufts * .08)
    colour = mix(colour, (.42, .40, .275), step(.4, 2.2, tufts + blades * .5) * .5)
    colour = mix(colour, (.20, .245, .155), step(.3, 1.9, clouds(6, 467)) * .5)
    colour = mix(colour, shaded((.38, .32, .245), 1 + soft(300, 465) * .12), bare * .6)
    leaves = step(2.5, 2.8, soft(110, 466, .6))
    return mix(colour, (.42, .31, .17), leaves * .8), (blades * .6 + tufts * .6) * (1 - bare) + leaves * 1.2 - bare


def worn():
    """Where all others end: sand blown over trodden soil, gravel, and grass in single tufts."""
    blades, blown = soft(300, 501, 1.8) * .55 + soft(190, 502, .7) * .45, clouds(6, 503, 6)
    gravel, tufts = step(2.2, 2.6, soft(130, 504)), step(.5, 1.5, clouds(12, 505, 4) - blown * .3 + blades * .35)
    colour = shaded((.38, .34, .28), 1 + clouds(9, 506) * .08 + soft(380, 507) * .07)
    colour = mix(colour, (.52, .46, .365), step(-.3, 1.1, blown + soft(60, 508) * .2) * .8)
    colour = mix(colour, (.48, .45, .41), gravel * .7)
    return mix(colour, shaded((.30, .325, .20), 1 + blades * .18), tufts * .85), blown * .4 + gravel * 1.5 + tufts * blades


def soil():
    """Trodden hard, with straw, gravel and the prints of bare feet."""
    hard, gravel = clouds(8, 471), step(2, 2.4, soft(130, 472))
    hollows = step(1.2, 1.9, soft(22, 473, .6))
    colour = shaded((.355, .32, .275), 1 + hard * .09 + soft(380, 474) * .07)
    colour = mix(colour, (.44, .405, .355), step(.3, 2, clouds(5, 475)) * .5)
    colour = mix(colour, (.25, .215, .17), np.maximum(step(.5, 2, clouds(11, 476)) * .5, cracks(6, 477, .02) * .6))
    straws = step(2.3, 2.7, soft(170, 478, .12)) + step(2.3, 2.7, soft(90, 479, 7))
    colour = mix(mix(colour, (.50, .47, .43), gravel * .7), (.58, .48, .30), np.minimum(straws, 1) * .7)
    return colour, hard * .3 + gravel * 1.6 + straws * .8 - hollows * 1.5 + soft(260, 480) * .2


def sea():
    """Light that the waves gather runs over the ground in a net."""
    waves, net = clouds(10, 450, 4, .5), np.maximum(cracks(7, 460, .10), cracks(12, 470, .12) * .7)
    colour = shaded((.17, .50, .53), 1 + waves * .10)
    return mix(colour, (.46, .76, .74), net * .34), waves * .7


def trunk():
    """Rings where leaves have been."""
    ring = (Y * 12 + soft(5, 481) * .12) % 1
    fibres = soft(90, 482, 5) * .6 + soft(200, 483, 3) * .4
    colour = shaded((.345, .30, .25), 1 + fibres * .16 + clouds(5, 484) * .12 + (ring - .5) * .25)
    colour = mix(colour, (.47, .45, .41), step(.3, 2, clouds(6, 485)) * .5)
    return mix(colour, (.12, .10, .08), step(.16, .02, ring) * .85), ring * 2.4 + fibres * .3


def straw():
    """In rows that hang over each other, bleached on top."""
    row = (Y * 7 + soft(60, 491, .3) * .05) % 1
    stalks = soft(240, 492, 12) * .6 + soft(120, 493, 9) * .4
    colour = shaded((.43, .365, .245), 1 + stalks * .20 + (row - .5) * .3)
    colour = mix(colour, (.33, .32, .27), step(-.2, 1.8, clouds(6, 494)) * .6)
    colour = mix(colour, (.23, .25, .15), step(1.2, 2.3, clouds(7, 495)) * .6)
    return mix(colour, (.10, .085, .06), step(.12, 0, row) * .8), stalks * .7 + row * 1.8


def hull():
    """Plates, painted too often, whose seams weep rust."""
    seam, rivet = plating(3, 4, spacing=32, inset=15)
    rust = clouds(5, 561, 6, 1.6)
    weeping = step(-.1, 1.4, clouds(18, 562, 4, 8) * .6 + rust * .6 + np.exp(-((Y * 4 % 1 - .9) / .16) ** 2) * .6)
    bare = step(.75, .95, rust + soft(60, 563) * .15 + seam * .4)
    colour = shaded((.50, .50, .48), 1 + clouds(5, 564) * .08 + soft(300, 565) * .03)
    colour = mix(colour, (.36, .25, .18), weeping * .65)
    colour = mix(colour, mix(np.array((.235, .14, .095)), (.33, .20, .125), step(-.6, 1, soft(80, 566))), bare * .95)
    return mix(colour, (.11, .09, .08), seam * .7), (1 - seam) * 1.5 + rivet * 1.8 - bare * .8 + soft(150, 567) * .2 * bare


TILES = {
    "sand": OwnTile(sand, 8, 768), "rock": OwnTile(rock, 8.5, 768), "sea": OwnTile(sea, 17), "soil": OwnTile(soil, 6.5, 640),
    "turf": OwnTile(turf, 6.5, 640), "worn": OwnTile(worn, 5.6),
    "trunk": OwnTile(trunk, 3, 320), "straw": OwnTile(straw, 5, 512), "hull": OwnTile(hull, 7, 640)}


def mean_colour(surface):
    return TILES[surface.texture].colour(surface)
