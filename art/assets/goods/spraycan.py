"""The spray can that stands for a weapon's skin. It is only a picture."""
import numpy as np

from assets.goods._album import photo
from assets.goods._good import Good
from assets.goods._studio import photograph
from kit.finishes import PAINT, PLASTIC, STAINLESS, STEEL
from kit.marks import stamp
from kit.sdf import clouds, step
from kit.surface import Surface
from kit.typefaces import inked

UP = (0, 0, 1)
kit = Good("texture")
kit.lathe((0, 0, 0), UP, [(0, .0300), (.002, .0325), (.006, .0325)], STAINLESS, sides=40)
kit.lathe((0, 0, .006), UP, [(0, .0318), (.118, .0318)], PAINT.tinted(.30, .33, .19), sides=40)
kit.lathe((0, 0, .124), UP, [(0, .0325), (.004, .0325), (.012, .0270), (.019, .0180), (.022, .0185), (.025, .0165)], STAINLESS,
          sides=40)
kit.lathe((0, 0, .147), UP, [(0, .0085), (.003, .0125), (.018, .0115), (.021, .0085)], PLASTIC.tinted(.95, .55, .06), sides=24)
kit.lathe((0, -.0095, .159), (0, -1, 0), [(0, .0035), (.0035, .0032)], STEEL, sides=12)


def blots(seed, level):
    return lambda p, n: step(level, level + .12, clouds(p, .030, seed, 2)) * (p[2] > .0065) * (p[2] < .1235) * (np.abs(n[2]) < .5)


def label(p, n):
    return step(.0004, 0, np.abs(p[2] - .066) - .0185) * (np.abs(n[2]) < .5) * (np.hypot(p[0], p[1]) > .031)


marks = [(blots(41, .35), (.16, .13, .08)), (blots(52, .55), (.56, .50, .32)), (blots(63, .75), (.06, .07, .05)),
         (label, (.95, .55, .06)), (stamp(inked("SKIN"), (.0125, -.0292, .066), (.39, -.92, 0), .0195), (.08, .07, .05))]
photograph([Surface(kit.build(), 1024, 1).dress(marks)], photo("texture"), yaw=23, pitch=12)
