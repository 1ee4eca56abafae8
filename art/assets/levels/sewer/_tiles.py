"""What only the sewer is made of: brick that has sweated for a hundred years, worn flags, cream tiles, pipes and foul water."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import METAL_TAG, Surface
from kit.level.tiles import N, X, Y, clouds, courses, cracks, mix, shaded, soft, step

VAULTING, FLAGSTONES, PORCELAIN, SEWAGE = (Surface(name) for name in ("vaulting", "flagstones", "porcelain", "sewage"))
CAST = Surface("cast", METAL_TAG)


def vaulting():
    """Hard burnt bricks of many batches. Lime has run out of the joints, and some have lost their face."""
    edge, tone = courses(36, 12, 801, stagger=.5)
    joint, spalled = step(4, 1.6, edge + soft(120, 802) * .7), step(.055, .045, tone) * step(1, 4, edge)
    lime = step(.7, 1.9, clouds(7, 803, 5, 4)) + step(1.5, 2.4, clouds(16, 804, 4, 7)) * .6
    colour = mix(np.array((.395, .300, .255)), (.275, .235, .235), step(.25, .9, tone))
    colour = mix(colour, (.445, .365, .285), step(.86, .92, tone))
    colour = mix(shaded(colour, 1 + clouds(40, 805) * .07 + soft(300, 806) * .05), (.21, .20, .185), joint * .9)
    colour = mix(colour, shaded((.36, .27, .21), 1 + soft(200, 807) * .12), spalled * .8)
    colour = mix(colour, (.135, .135, .13), step(0, 1.8, clouds(4, 808, 5, 2.5)) * .55)
    height = (1 - joint) * 1.4 + tone * .35 - spalled * 1.2 + soft(200, 809) * .08
    return mix(colour, (.52, .50, .45), np.minimum(lime, 1) * .5), height


def flagstones():
    """Broad stones, hollowed by boots, with silt and rust between them."""
    edge, tone = courses(5, 4, 811, stagger=.5)
    joint, split = step(7, 2, edge + soft(90, 812) * 1.4), cracks(5, 813, .022)
    worn, pits = step(0, 1.8, clouds(5, 814)), step(1.9, 2.6, soft(150, 815))
    colour = shaded((.330, .325, .310), .80 + tone * .34 + clouds(12, 816) * .08 + soft(400, 817) * .06)
    colour = mix(colour, (.41, .40, .375), worn * .4)
    colour = mix(colour, (.31, .225, .155), step(.7, 2, clouds(7, 818)) * .6)
    colour = mix(colour, (.155, .15, .135), step(.2, 1.7, clouds(4, 819)) * .6)
    colour = mix(mix(colour, (.10, .092, .08), np.maximum(joint * .9, split * .8)), (.19, .18, .17), pits * .5)
    return colour, step(0, 26, edge) * 1.7 + tone * .7 - split - pits * .5 + clouds(30, 820) * .12


def porcelain():
    """Cream tiles that were washed once a week. Where some fell off, the mortar shows its comb."""
    edge, tone = courses(14, 7, 821, stagger=.5)
    joint, missing = step(4.4, 2, edge), step(.05, .042, tone)
    split = cracks(6, 822, .02) * (1 - missing)
    colour = shaded((.50, .465, .40), .84 + tone * .22 + clouds(8, 823) * .05)
    colour = mix(colour, (.33, .25, .165), step(.3, 1.9, clouds(10, 824, 4, 5)) * .65)
    colour = mix(colour, (.235, .235, .215), step(.3, 2, clouds(4, 825, 5, 2)) * .6)
    comb = shaded((.27, .25, .22), 1 + np.sin(Y * np.pi * 240) * .16)
    colour = mix(mix(colour, (.17, .155, .135), joint * .85), comb, missing)
    return mix(colour, (.12, .11, .10), split * .8), (1 - np.maximum(joint, missing)) * 1.9 + step(20, 4, edge) * .4 - split


def cast():
    """Iron under many coats of paint, blistered, with the salt and rust of its leaks."""
    edge, tone = courses(2, 3, 831)
    rust = clouds(8, 832, 5, 1.4)
    x, y = (np.abs(place * N % 42 - 21) for place in (X, Y))
    rivet = step(6, 4, np.hypot(x, y)) * step(8, 12, edge) * step(32, 27, edge)
    chipped = step(1.05, 1.2, rust + soft(80, 833) * .18 + step(40, 4, edge) * .6)
    runs = step(.1, 1.3, clouds(18, 834, 4, 9) + rust * .35)
    colour = shaded((.50, .50, .475), .92 + tone * .12 + clouds(5, 835) * .07 + soft(300, 836) * .03)
    colour = mix(mix(colour, (.32, .21, .135), runs * .65), (.58, .56, .50), step(1, 2.2, clouds(12, 837, 4, 6)) * .6)
    colour = mix(colour, mix(np.array((.22, .145, .11)), (.36, .22, .13), step(-.5, 1, soft(120, 838))), chipped * .92)
    return mix(colour, (.085, .08, .075), step(3.4, 1.2, edge) * .8), rivet * 2.2 - chipped * .9 - step(3.4, 1, edge) * 1.4


def sewage():
    """Brown and thick, with threads of foam where it turns."""
    x, y = clouds(4, 841) * .05, clouds(4, 842) * .05
    threads = step(.09, 0, np.abs(np.sin((Y + x) * 25) * .6 + clouds(7, 843, 4, .5) * .5)) * step(0, 1.2, clouds(5, 844))
    foam = step(1.3, 1.7, clouds(9, 845) + soft(90, 846) * .3 + y * 4)
    colour = shaded((.165, .150, .115), 1 + clouds(6, 847, 4, .4) * .22)
    colour = mix(colour, (.075, .075, .07), step(0, 1.6, clouds(4, 848)) * .8)
    colour = mix(colour, (.33, .31, .25), threads * .55)
    return mix(colour, shaded((.47, .45, .38), 1 + soft(190, 849) * .14), foam * .75), foam * 1.4 + clouds(14, 850, 4, .35) * .7


def tiles():
    return {"vaulting": OwnTile(vaulting, 7.4, 768), "flagstones": OwnTile(flagstones, 8, 768),
            "porcelain": OwnTile(porcelain, 5, 512), "cast": OwnTile(cast, 5, 512), "sewage": OwnTile(sewage, 7, 640)}
