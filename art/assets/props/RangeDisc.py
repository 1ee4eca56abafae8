"""A steel disc that shows itself for a moment only."""
from assets.props._prop import write
from assets.props._target import foot, ring
from kit import bake, hard
from kit.finishes import PAINT
from kit.marks import stamp

FRONT, MIDDLE, RADIUS = (0, -1, 0), 1.15, .44
bake.clear()
kit = hard.Kit("RangeDisc")
foot(kit, MIDDLE)
kit.lathe((0, .012, MIDDLE), FRONT, [(0, RADIUS), (.024, RADIUS)], PAINT.tinted(.90, .66, .10), bevel=.004, sides=26)
BLACK, RED = (.08, .07, .06), (.80, .08, .05)
marks = [(stamp(ring(*reach), (0, 0, MIDDLE), FRONT, RADIUS, worn=.2), colour)
         for reach, colour in (((.78, .93), BLACK), ((.45, .56), BLACK), ((0, .30), RED))]
write(kit, marks, size=512, scale=6)
