"""What only the gravel pit is made of: its cut face, in layers of gravel and loam, and its trodden floor."""
import numpy as np

from kit.level.own_tile import OwnTile
from kit.level.surfaces import Surface
from kit.level.tiles import Y, clouds, cracks, mix, shaded, soft, step

FACE, GRAVEL = Surface("face"), Surface("gravel")
LAYERS = 9


def face():
    """Layers that a digger has cut through: some hold stones, rain has washed out the others."""
    bands = Y * LAYERS + soft(3, 701) * .22 + soft(11, 702) * .07
    layer, within = np.floor(bands).astype(int) % LAYERS, bands % 1
    rng = np.random.default_rng(700)
    tones, stony = rng.uniform(.76, 1.16, LAYERS)[layer], (rng.random(LAYERS) < .5)[layer]
    stones = step(1.2, 1.7, soft(90, 703)) * stony
    runs, ledge = step(.3, 1.8, clouds(14, 704, 4, 7)), step(.16, 0, within) * step(-.8, .8, clouds(6, 705))
    colour = shaded((.40, .36, .305), tones * (1 + clouds(8, 706, 5, .4) * .13 + soft(300, 707) * .07))
    colour = mix(colour, (.45, .33, .23), step(.3, 1.8, clouds(5, 708, 4, .3)) * .5)
    colour = mix(mix(colour, (.47, .455, .43), stones * .65), (.24, .21, .18), runs * .5)
    split = cracks(7, 710, .028)
    return mix(colour, (.13, .115, .10), np.maximum(ledge * .6, split * .5)), (
        clouds(7, 709, 5, .4) * 1.2 + within * 1.2 + stones * 2.4 - runs * 1.1 - split * 1.6)


def gravel():
    pebbles, stones = step(1.3, 1.9, soft(190, 721)), step(1.9, 2.3, soft(80, 722))
    trodden = step(.2, 1.7, clouds(6, 723))
    colour = shaded((.345, .325, .29), 1 + clouds(8, 724) * .09 + soft(400, 725) * .1)
    colour = mix(colour, (.27, .235, .195), trodden * .6)
    colour = mix(mix(colour, (.47, .455, .43), pebbles * .55 * (1 - trodden * .6)), (.22, .215, .215), stones * .75)
    return colour, pebbles * 1.5 * (1 - trodden * .6) + stones * 2.6 + soft(260, 726) * .4 + clouds(24, 727) * .3


def tiles():
    return {"face": OwnTile(face, 11, 1024), "gravel": OwnTile(gravel, 8, 768)}
