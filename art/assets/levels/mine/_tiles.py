"""What only the mine is made of: layered rock with the marks of drills, trodden dust, and the enamel of its machines."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import METAL_TAG, Surface
from kit.level.tiles import N, X, Y, clouds, courses, cracks, mix, shaded, soft, step

STRATA, DUST, ENAMEL = Surface("strata"), Surface("dust"), Surface("enamel", METAL_TAG)
DRILL_HOLES = 8                         # across the tile; half of each is left in the face


def strata():
    bands = Y * 13 + soft(3, 601) * .26 + soft(9, 602) * .11
    layer, within = np.floor(bands).astype(int) % 13, bands % 1
    tones = np.random.default_rng(600).uniform(.80, 1.14, 13)[layer]
    split = np.maximum(cracks(5, 610, .026), cracks(11, 620, .035) * .7)
    hole = np.abs((X * DRILL_HOLES + soft(3, 603) * .12) % 1 - .5)
    drilled = step(.05, .02, hole) * step(.9, 1.7, clouds(3, 604))
    ledge = step(.2, 0, within) * step(-.6, 1, clouds(5, 608))
    blocks = clouds(9, 609, 4, .5)
    colour = shaded((.425, .385, .35), tones * (1 + clouds(9, 605, 5, .3) * .12 + soft(300, 606) * .06))
    colour = mix(colour, (.47, .35, .28), step(.2, 1.6, clouds(5, 611, 4, .3)) * .55)
    colour = mix(colour, (.56, .54, .49), step(1, 2.3, clouds(7, 612, 4, .4)) * .6)
    colour = mix(colour, (.12, .11, .11), np.maximum(split * .8, ledge * .55))
    return mix(colour, (.22, .19, .18), drilled * .5), (clouds(7, 607, 5, .4) * 1.5 + within * 1.3 + step(0, .6, blocks) * .9
                                                        - split * 2 - drilled * 1.5)


def dust():
    """With gravel, splinters of rock and the ruts of heavy wheels."""
    pebbles, stones = step(1.7, 2.2, soft(170, 631)), step(2.1, 2.4, soft(64, 639))
    ruts = np.sin((X * 9 + soft(3, 632) * .14) * 2 * np.pi)
    colour = shaded((.385, .370, .352), 1 + clouds(7, 633) * .08 + soft(400, 634) * .07)
    colour = mix(colour, (.32, .275, .245), step(.1, 1.9, clouds(5, 635)) * .5)
    colour = mix(colour, (.50, .47, .42), step(.7, 2.2, clouds(12, 636)) * .45)
    colour = mix(mix(colour, (.47, .45, .43), pebbles * .6), (.31, .29, .28), stones * .8)
    return colour, pebbles * 1.4 + stones * 2.6 + ruts * .25 + soft(260, 637) * .3 + clouds(30, 638) * .25


def enamel():
    """Plates with rivets, faded by the sun, chipped at the seams and streaked with rust."""
    edge, tone = courses(4, 3, 651)
    seam, rust = step(3.2, 1, edge), clouds(9, 652, 5, 1.5)
    x, y = (np.abs(place * N % 32 - 16) for place in (X, Y))
    rivet = step(5, 3.4, np.hypot(x, y)) * step(9, 12, edge) * step(26, 22, edge)
    chipped = step(1.5, 1.66, rust + step(44, 4, edge) * .85 + soft(80, 653) * .2)
    runs = step(.4, 1.6, clouds(20, 654, 4, 9) + rust * .3)
    colour = shaded((.575, .475, .275), .93 + tone * .10 + clouds(5, 655) * .05 + soft(300, 656) * .025)
    colour = mix(mix(colour, (.56, .51, .40), step(.3, 2, clouds(6, 657)) * .5), (.34, .25, .18), runs * .55)
    colour = mix(colour, mix(np.array((.27, .20, .16)), (.36, .24, .17), step(-.5, 1, soft(120, 658))), chipped * .92)
    return mix(colour, (.10, .09, .08), seam * .85), (1 - seam) * 1.6 - chipped * .8 + rivet * 2.2


def tiles():
    return {"strata": OwnTile(strata, 11, 1024), "dust": OwnTile(dust, 8.5, 768), "enamel": OwnTile(enamel, 7, 640)}
