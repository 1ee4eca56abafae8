"""The walls, floors and ceilings that only the laboratory has, made to be washed down every night."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import METAL_TAG, Surface
from kit.level.tiles import N, X, Y, clouds, courses, cracks, mix, shaded, soft, step

CLADDING, CERAMIC, POURED, SOFFIT, BROTH = (Surface(name) for name in ("cladding", "ceramic", "poured", "soffit", "broth"))
COATED, TREAD = (Surface(name, METAL_TAG) for name in ("coated", "tread"))


def cladding():
    """Enamelled sheets, two units high, that have come off their screws in places; rust runs from the heads."""
    edge, tone = courses(4, 3, 701)
    seam = step(4.2, 1.4, edge)
    x, y = (np.minimum(place % 1, 1 - place % 1) * N / count for place, count in ((X * 3, 3), (Y * 4, 4)))
    screw = step(6, 4, np.hypot(x - 22, y - 22))
    runs = step(.3, 1.5, clouds(18, 702, 4, 9) * .7 + np.exp(-((Y * 4 % 1 - .62) / .3) ** 2) * .6)
    damp = step(.2, 2, clouds(4, 703))
    scuffs = step(1.7, 2.5, soft(80, 704, .1)) * step(0, 1, clouds(5, 705))
    chipped = step(2.05, 2.2, clouds(11, 706) + step(26, 0, edge) * .5)
    colour = shaded((.40, .445, .435), .90 + tone * .16 + clouds(6, 707) * .04 + soft(330, 708) * .025)
    colour = mix(mix(colour, (.33, .30, .235), runs * .5), (.25, .275, .25), damp * .45)
    colour = mix(mix(colour, (.53, .55, .53), scuffs * .4), (.27, .225, .185), chipped * .85)
    return mix(colour, (.10, .11, .115), np.maximum(seam * .9, screw * .6)), (1 - seam) * 2.2 + screw * 1.6 - chipped * .8


def ceramic():
    """Small dark tiles as high as a man's chest. Where one has fallen off, mortar shows."""
    edge, tone = courses(10, 10, 711)
    joint, missing = step(4.4, 2, edge), step(.035, .03, tone)
    split = cracks(5, 712, .02) * (1 - missing)
    colour = shaded((.155, .245, .235), .78 + tone * .40 + clouds(9, 713) * .06)
    colour = mix(colour, (.27, .33, .31), step(16, 6, edge) * .3)
    colour = mix(colour, (.33, .315, .275), np.maximum(joint * .75, missing))
    colour = mix(colour, (.10, .095, .08), step(.2, 2, clouds(6, 714, 5, 3)) * .6)
    return mix(colour, (.06, .07, .07), split * .8), (1 - np.maximum(joint, missing)) * 1.8 + step(20, 4, edge) * .4 - split


def poured():
    """Resin on concrete: blind where trolleys and soles have been, and worn through along the joints."""
    edge, _ = courses(2, 2, 721)
    joint, grit = step(5, 2, edge), soft(380, 722)
    ways = step(.1, 1.7, clouds(4, 723, 4, .5))
    tracks = step(1.5, 2.5, soft(60, 724, .05)) + step(1.7, 2.6, soft(50, 725, 18)) * .7
    worn = step(1.25, 1.45, clouds(6, 726) + step(60, 0, edge) * .55 + grit * .06)
    colour = shaded((.315, .355, .35), 1 + clouds(6, 727) * .07 + grit * .035)
    colour = mix(mix(colour, (.41, .425, .405), ways * .5), (.19, .20, .20), np.minimum(tracks, 1) * .4)
    colour = mix(colour, shaded((.36, .345, .315), 1 + grit * .12), worn)
    colour = mix(colour, (.17, .165, .145), step(.5, 2.2, clouds(5, 728)) * .55)
    return mix(colour, (.09, .095, .10), joint * .9), -joint * 1.4 - worn * .7 + grit * .08 + clouds(40, 729) * .12


def soffit():
    """Panels in a grid of rails; the damp has stained them, and some have come down."""
    x, y = (np.minimum(place % 1, 1 - place % 1) * N / 4 for place in (X * 4, Y * 4))
    rail = step(11, 8, np.minimum(x, y))
    chance = np.random.default_rng(731).random((4, 4))[(Y * 4).astype(int), (X * 4).astype(int)]
    gone, pores = (chance < .14).astype(float), step(1.2, 1.9, soft(230, 732))
    colour = shaded((.36, .375, .37), .88 + chance * .2 + clouds(6, 733) * .05)
    colour = mix(mix(colour, (.22, .23, .23), pores * .5), (.27, .215, .15), step(.5, 1.5, clouds(5, 734)) * .7)
    colour = mix(colour, shaded((.055, .06, .065), 1 + clouds(9, 735) * .3), gone)
    return mix(colour, (.30, .32, .325), rail), rail * 1.4 - gone * 2.5


def coated():
    """What machines are made of: sheet under thick paint, riveted, chipped and wiped with oily rags."""
    edge, tone = courses(3, 3, 741)
    seam, rust = step(3.4, 1.2, edge), clouds(8, 742, 5, 1.4)
    x, y = (np.abs(place * N % 38 - 19) for place in (X, Y))
    rivet = step(5, 3.4, np.hypot(x, y)) * step(8, 11, edge) * step(30, 26, edge)
    chipped = step(1.85, 1.98, rust + step(40, 4, edge) * .75 + soft(90, 743) * .2)
    colour = shaded((.56, .585, .575), .92 + tone * .11 + clouds(5, 744) * .05 + soft(300, 745) * .025)
    colour = mix(colour, (.40, .385, .33), step(.2, 1.7, clouds(16, 746, 4, 8) + rust * .3) * .5)
    colour = mix(colour, (.30, .31, .29), step(.4, 2.1, clouds(4, 747, 5, .6)) * .5)
    colour = mix(colour, (.27, .215, .175), chipped * .92)
    return mix(colour, (.12, .125, .125), seam * .85), (1 - seam) * 1.7 + rivet * 2.2 - chipped * .8


def tread():
    """Steel that was rolled so that nobody slips, polished by soles."""
    x, y = X * 22, Y * 22
    slant = np.where((x.astype(int) + y.astype(int)) % 2, 1, -1)
    x, y = x % 1 - .5, y % 1 - .5
    lug = step(.16, .08, np.abs(x * .707 + slant * y * .707)) * step(.40, .32, np.abs(x * .707 - slant * y * .707))
    worn = step(-.6, 1.6, clouds(5, 751))
    colour = shaded((.245, .26, .27), 1 + clouds(8, 752) * .09 + soft(300, 753) * .05)
    colour = mix(colour, (.46, .475, .475), lug * (.25 + .5 * worn))
    colour = mix(colour, (.25, .175, .125), step(.7, 2, clouds(6, 754)) * .6)
    return mix(colour, (.10, .10, .095), step(.5, 2.2, clouds(4, 755)) * .5), lug * 1.8


def broth():
    """What is left in the great vessel: dark, with foam and threads."""
    x, y = clouds(4, 761) * .05, clouds(4, 762) * .05
    threads = step(.10, 0, np.abs(np.sin((X + x) * 19) * .6 + clouds(7, 763) * .5)) * step(-.4, 1, clouds(5, 764))
    foam = step(.9, 1.5, clouds(7, 765) + soft(70, 766) * .35 + y * 4)
    colour = shaded((.30, .055, .045), 1 + clouds(5, 767) * .25)
    colour = mix(colour, (.11, .03, .03), step(0, 1.6, clouds(4, 768)))
    colour = mix(colour, (.55, .24, .19), threads * .55)
    colour = mix(colour, shaded((.62, .42, .34), 1 + soft(150, 769) * .14), foam * .8)
    return colour, foam * 1.5 + threads * .8 + clouds(9, 770) * .3


def tiles():
    return {
        "cladding": OwnTile(cladding, 8, 768), "ceramic": OwnTile(ceramic, 5), "poured": OwnTile(poured, 8, 768),
        "soffit": OwnTile(soffit, 5.6), "coated": OwnTile(coated, 6.5, 640), "tread": OwnTile(tread, 4.5),
        "broth": OwnTile(broth, 8, 768)}
