"""The grounds and walls that only the ship has: what was dear once, worn by the sea and by the last nights."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import METAL_TAG, Surface
from kit.level.tiles import N, X, Y, clouds, cracks, mix, plating, shaded, soft, step

DECKING, DAMASK, RUNNER, PARQUET, VELVET, WAINSCOT = (
    Surface(name) for name in ("decking", "damask", "runner", "parquet", "velvet", "wainscot"))
PLATES, DECK_PAINT = (Surface(name, METAL_TAG) for name in ("plates", "deck_paint"))


def _staggered(columns, rows):
    """Places in the cells of a half-drop pattern, from -.5 to .5."""
    x, column = X * columns % 1 - .5, (X * columns).astype(int)
    return x, (Y * rows + column % 2 * .5) % 1 - .5


def _blossom(x, y, petals, size):
    """A stylised flower: 1 inside, soft at its rim."""
    angle, distance = np.arctan2(x, y), np.hypot(x, y)
    return step(.012, -.012, distance - size * (.62 + .38 * np.cos(angle * petals)))


def decking():
    """Narrow planks along the ship, caulked with tar; grey where the sun and the holystone have been."""
    row = (Y * 32).astype(int)
    chance = np.random.default_rng(550)
    start, share, tones = chance.random(32)[row], chance.uniform(.4, .6, 32)[row], chance.random((2, 32))
    along = (X + start) % 1
    tone = np.where(along < share, tones[0][row], tones[1][row])
    butt = np.minimum(np.minimum(along, 1 - along), np.abs(along - share)) * N
    seam = np.minimum(Y * 32 % 1, 1 - Y * 32 % 1) * N / 32
    caulked = np.maximum(step(4.4, 2, seam + soft(160, 551) * .5), step(3, 1.5, butt))
    grain = soft(26, 552, .03) * .6 + soft(60, 553, .05) * .5
    colour = shaded(mix(np.full((N, N, 3), (.47, .41, .335)), (.375, .30, .23), tone), 1 + grain * .1 + (tone - .5) * .2)
    colour = mix(colour, (.51, .50, .47), step(-.2, 1.9, clouds(5, 554)) * .55)
    colour = mix(colour, (.17, .145, .12), step(.5, 2.1, clouds(6, 556, 5, .6)) * .6)
    return mix(colour, (.09, .08, .07), caulked * .8), (1 - caulked) * .7 + grain * .15


def damask():
    """Paper with a woven pattern. Damp has stained it, and it has come off in places."""
    x, y = _staggered(6, 4)
    ogee = np.abs(np.abs(x) - .25 - .21 * np.cos(2 * np.pi * y))
    bud = _blossom(x, (np.abs(y) - .36) * 1.4, 3, .11)
    figure = np.maximum.reduce([step(.035, .02, ogee), _blossom(x, y * 1.4, 5, .24), bud])
    figure = figure * (1 - _blossom(x, y * 1.4, 5, .10))
    faded = step(-1.5, 1.5, clouds(5, 503))
    colour = mix(shaded((.26, .33, .345), 1 + soft(400, 501) * .04), (.40, .40, .34), figure * (.45 + .35 * faded))
    seam = step(3, 1, np.minimum(X * 3 % 1, 1 - X * 3 % 1) * N / 3)
    colour = mix(colour, (.12, .145, .15), seam * .6)
    colour = mix(colour, (.18, .155, .115), step(.3, 1.9, clouds(7, 505, 5, 3)) * .6)
    torn = step(2.02, 2.06, clouds(4, 507, 6, 1.6))
    return mix(colour, shaded((.46, .43, .37), 1 + clouds(30, 508) * .08), torn), figure * .5 - seam - torn * 1.5


def runner():
    """Carpet the colour of ink, with rows of small lozenges, trodden grey."""
    x, y = _staggered(10, 10)
    ring = np.abs(x) + np.abs(y)
    colour = shaded((.165, .20, .265), 1 + soft(450, 511) * .13 + clouds(24, 512) * .05)
    for inner, outer, tone in ((.33, .40, (.45, .36, .22)), (.0, .13, (.34, .11, .10)), (.13, .17, (.45, .36, .22))):
        colour = mix(colour, tone, step(inner - .015, inner + .015, ring) * step(outer + .015, outer - .015, ring) * .8)
    colour = mix(colour, (.28, .27, .25), step(.1, 2, clouds(4, 515)) * .6)
    return colour, soft(420, 516) * .3 + step(.3, .4, ring) * .3


def parquet():
    """Laid in points: each column of staves leans the other way."""
    column = (X * 8).astype(int)
    across = X * 8 % 1
    along = Y * 20 + np.where(column % 2, across, -across) * 1.6
    stave = np.floor(along).astype(int) % 20
    tone = np.random.default_rng(520).random((20, 8))[stave, column]
    edge = np.minimum(np.minimum(along % 1, 1 - along % 1) * N / 20 * .8, np.minimum(across, 1 - across) * N / 8)
    joint, grain = step(2.6, .8, edge), soft(200, 521, .25) * .5 + clouds(50, 522, 3, .4) * .5
    colour = shaded(mix(np.full((N, N, 3), (.48, .375, .28)), (.345, .255, .19), tone), 1 + grain * .09)
    scuffed = step(.2, 2, clouds(5, 525)) * .55
    colour = mix(mix(colour, (.41, .385, .35), scuffed), (.07, .05, .04), joint * .85)
    return mix(colour, (.10, .075, .06), cracks(6, 527, .015) * .5), (1 - joint) * .9 + grain * .1


def velvet():
    """Heavy curtains; the folds are modelled."""
    nap = soft(260, 531, 9) * .06 + soft(40, 532, 12) * .07
    colour = shaded((.30, .085, .095), 1 + nap)
    return mix(colour, (.13, .055, .06), step(.4, 2.2, clouds(6, 533, 5, 2)) * .5), nap * 2


def wainscot():
    """Two rows of raised panels; each is two units high."""
    x, y = np.minimum(X * 3 % 1, 1 - X * 3 % 1) * N / 3, np.minimum(Y * 2 % 1, 1 - Y * 2 % 1) * N / 2
    inside = np.minimum(x - 38, y - 62)
    grain = clouds(46, 541, 4, 12)
    colour = shaded((.215, .13, .085), 1 + grain * .13 + clouds(5, 542) * .08)
    groove, field = step(5, 1, np.abs(inside)), step(26, 44, inside)
    colour = mix(mix(colour, (.06, .035, .025), np.maximum(groove, step(3, 1, x) * .8)), (.275, .175, .115), field * .35)
    colour = mix(colour, (.33, .27, .21), step(1.6, 2.4, soft(80, 543, .15)) * .35)
    return colour, step(0, 26, inside) * step(44, 20, inside) * 2 + field * 2.4 - groove * 3 + grain * .08


def plates():
    """A ship's side: plates with rows of rivets, painted too often, and rust that weeps from the seams."""
    seam, rivet = plating(2, 3, spacing=36, inset=16)
    rust = clouds(6, 561, 6, 2.4)
    weeping = step(.1, 1.5, clouds(16, 562, 4, 9) * .6 + rust * .5 + np.exp(-((Y * 3 % 1 - .88) / .16) ** 2) * .7)
    bare = step(1.55, 1.7, rust + soft(60, 563) * .15 + seam * .3)
    colour = shaded((.485, .485, .46), 1 + clouds(5, 564) * .06 + soft(300, 565) * .025)
    colour = mix(colour, (.36, .27, .20), weeping * .6)
    colour = mix(mix(colour, (.235, .145, .095), bare), (.17, .15, .13), seam * .75)
    return colour, (1 - seam) * 1.6 + rivet * 1.6 - bare * .8


def deck_paint():
    """What sailors walk on: green, sanded, and down to the red lead where they walk most."""
    grit = soft(330, 571)
    across, up = np.minimum(X * 2 % 1, 1 - X * 2 % 1) * N / 2, np.minimum(Y * 3 % 1, 1 - Y * 3 % 1) * N / 3
    weld = step(5, 2, np.minimum(across, up) + soft(150, 572) * .8)
    worn = clouds(5, 573, 6) + weld * .5
    colour = shaded((.225, .29, .27), 1 + grit * .09 + clouds(7, 574) * .07)
    colour = mix(colour, (.31, .335, .31), step(-.2, 1.4, clouds(6, 578, 5, .5)) * .45)
    colour = mix(colour, (.30, .175, .125), step(1.1, 1.25, worn + grit * .08))
    colour = mix(colour, (.27, .25, .235), step(1.6, 1.75, worn + grit * .08))
    colour = mix(colour, (.11, .12, .115), step(.5, 2.2, clouds(4, 576)) * .6)
    return mix(colour, (.14, .15, .14), weld * .5), grit * .25 + weld * 1.6 - step(1.1, 1.25, worn) * .8


def tiles():
    return {
        "decking": OwnTile(decking, 8, 768), "damask": OwnTile(damask, 8, 768), "runner": OwnTile(runner, 5),
        "parquet": OwnTile(parquet, 7, 640), "velvet": OwnTile(velvet, 5), "wainscot": OwnTile(wainscot, 4),
        "plates": OwnTile(plates, 8, 768), "deck_paint": OwnTile(deck_paint, 7.5, 768)}
