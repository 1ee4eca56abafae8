"""The grounds that only the mine has: layered rock with the marks of drills, and trodden red dust."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import Surface
from kit.level.tiles import X, Y, clouds, cracks, mix, shaded, soft, step

STRATA, DUST = Surface("strata"), Surface("dust")
DRILL_HOLES = 9                         # across the tile; half of each is left in the face


def strata():
    bands = Y * 11 + soft(3, 601) * .22 + soft(9, 602) * .09
    layer, within = np.floor(bands).astype(int) % 11, bands % 1
    tones = np.array(((.47, .29, .20), (.52, .33, .22), (.43, .26, .19), (.56, .39, .27), (.49, .30, .205), (.42, .27, .205),
                      (.51, .32, .21), (.60, .46, .33), (.45, .28, .19), (.49, .31, .21), (.53, .36, .25)))
    split = np.maximum(cracks(6, 610, .03), cracks(11, 620, .04) * .6)
    hole = np.abs((X * DRILL_HOLES + soft(3, 603) * .12) % 1 - .5)
    drilled = step(.06, .02, hole) * step(.7, 1.5, clouds(3, 604))
    ledge = step(.14, .0, within) * step(-.4, 1.2, clouds(5, 608))
    colour = shaded(tones[layer], 1 + clouds(9, 605, 5, .3) * .10 + soft(300, 606) * .05)
    colour = mix(colour, (.19, .12, .10), np.maximum(split * .7, ledge * .45))
    return mix(colour, (.30, .17, .12), drilled * .4), clouds(7, 607, 5, .4) * 1.3 + within * .8 - split * 1.5 - drilled * 1.2


def dust():
    """With gravel, and the ruts of heavy wheels."""
    stones, ruts = step(1.9, 2.4, soft(150, 631)), np.sin((X * 7 + soft(3, 632) * .12) * 2 * np.pi)
    colour = shaded((.47, .345, .255), 1 + clouds(7, 633) * .06 + soft(400, 634) * .05)
    colour = mix(colour, (.38, .23, .155), step(.1, 1.9, clouds(5, 635)) * .6)
    colour = mix(colour, (.60, .46, .35), step(.7, 2.2, clouds(12, 636)) * .4)
    return mix(colour, (.56, .44, .36), stones * .6), stones * 1.5 + ruts * .22 + soft(260, 637) * .25 + clouds(30, 638) * .2


def tiles():
    return {"strata": OwnTile(strata, 14, 768), "dust": OwnTile(dust, 11, 512)}
