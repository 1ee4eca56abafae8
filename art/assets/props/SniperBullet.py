"""A rifle's bullet, for the camera that flies beside it. The origin is its middle."""
import numpy as np
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import BRASS

AHEAD = (0, -1, 0)
COPPER = BRASS.tinted(.72, .40, .24)
bake.clear()
kit = hard.Kit("SniperBullet")
ogive = [(.016 + .024 * t, .0058 * np.sqrt(1 - t ** 2.2)) for t in np.linspace(0, .985, 12)]
bullet = kit.lathe((0, .020, 0), AHEAD, [(0, .0044), (.0060, .0057), (.0105, .0058), (.0109, .0054), (.0117, .0054),
                                         (.0121, .0058), *ogive],
                   COPPER, sides=40)
# The rifling has left its marks.
bullet.cut(*(kit.box((-.0004, .0045, .0055), (.0004, .0150, .0070)).move(turn=(0, angle, 9)) for angle in np.arange(6) * 60))
write(kit, size=256, scale=1)
