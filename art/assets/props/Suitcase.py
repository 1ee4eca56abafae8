"""A suitcase that somebody has left behind, with a luggage label."""
from assets.props._case import case
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import PAINT

bake.clear()
kit = hard.Kit("Suitcase")
case(kit, .46, .16, .62, PAINT.tinted(.42, .09, .06))
kit.box((-.3, -.175, .2), (.02, -.16, .38), PAINT.tinted(.86, .78, .52), bevel=0)
write(kit, scale=5)
