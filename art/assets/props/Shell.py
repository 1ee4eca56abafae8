"""A spent rifle case. The origin is its middle."""
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import BRASS

bake.clear()
kit = hard.Kit("Shell")
kit.lathe((0, .022, 0), (0, -1, 0), [(0, .006), (.0015, .006), (.002, .0048), (.004, .006), (.033, .0054), (.037, .0043),
                                     (.044, .0043), (.044, .0037), (.03, .0037)], BRASS, sides=8)
write(kit, size=64, scale=1)
