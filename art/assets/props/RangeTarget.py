"""A plywood walker with a face that somebody enjoyed painting."""
import numpy as np

from assets.props._prop import TIMBER_UPRIGHT, write
from assets.props._target import foot, ring
from kit import bake, hard
from kit.finishes import PAINT
from kit.marks import polygon, stamp

FRONT, HEAD = (0, -1, 0), 1.56
GREEN, RED, BLACK, WHITE = PAINT.tinted(.36, .44, .30), (.78, .09, .06), (.05, .05, .05), (.88, .85, .76)
bake.clear()
kit = hard.Kit("RangeTarget")
foot(kit, .75)
torso = [(-.20, .42), (.20, .42), (.27, .90, .05), (.33, 1.24, .09), (.14, 1.385, .05), (-.14, 1.385, .05), (-.33, 1.24, .09),
         (-.27, .90, .05)]
kit.rail(torso, -.012, .012, GREEN, bevel=.003)
kit.box((-.06, -.010, 1.36), (.06, .010, 1.44), TIMBER_UPRIGHT, bevel=0)
angles = np.linspace(0, 2 * np.pi, 15, endpoint=False)
kit.rail([(.145 * np.cos(a), HEAD + .17 * np.sin(a)) for a in angles], -.012, .012, PAINT.tinted(.58, .62, .42), bevel=.003)
EYE = polygon((-.9, -.2), (0, -.7), (.9, .1), (.3, .6), (-.6, .5))
MOUTH = polygon((-1, .3), (-.7, -.3), (-.4, .1), (-.1, -.4), (.2, .1), (.5, -.4), (.7, 0), (1, -.2), (.9, .5), (0, .4))
marks = [*((stamp(ring(*reach), (0, 0, 1.06), FRONT, .20, worn=.3), colour)
           for reach, colour in (((.72, 1), WHITE), ((.30, .5), WHITE), ((0, .16), RED))),
         *((stamp(EYE, (x, 0, HEAD + .035), FRONT, .035), RED) for x in (-.058, .058)),
         (stamp(MOUTH, (0, 0, HEAD - .075), FRONT, .078), BLACK)]
write(kit, marks, size=512, scale=6)
