"""A gull's call."""
from kit.synth import about, mix
from kit.throat import Throat

GULL = Throat(640, size=.52, rough=.5, growl=.15, breath=.5, wet=0)


def gull(pitch=1.0, calls=4):
    """One long cry after the other, each shorter and weaker: it opens its beak into the cry and closes it again."""
    return mix(*((at, gain, GULL.cry(length, "iAae", (.95 * pitch, 1.75 * pitch, 1.55 * pitch, 1.05 * pitch), (.5, 1, .9, .2), 4))
                 for at, gain, length in ((0, 1, about(.46)), (.56, .9, .36), (1, .7, .3), (1.38, .5, .26))[:calls]))
