"""The round of a grenade launcher in flight. The origin is its middle."""
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import BRASS, SIGHT_PAINT

AHEAD = (0, -1, 0)
bake.clear()
kit = hard.Kit("LauncherRound")
kit.lathe((0, .040, 0), AHEAD, [(0, .0160), (.002, .0172), (.030, .0172), (.032, .0160)], BRASS, sides=16)
kit.lathe((0, .008, 0), AHEAD, [(0, .0168), (.016, .0160), (.034, .0105), (.042, .0030)], SIGHT_PAINT.tinted(.80, .62, .16),
          sides=16)
write(kit, size=64, scale=1)
