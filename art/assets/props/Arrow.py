"""A crossbow's arrow. The origin is where it enters what it hits."""
import numpy as np
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import PLASTIC, POLYMER, STAINLESS

AHEAD = (0, -1, 0)
bake.clear()
kit = hard.Kit("Arrow")
kit.tube((0, -.03, 0), (0, .34, 0), .0034, POLYMER, 0, 8)
kit.lathe((0, -.03, 0), AHEAD, [(0, .0046), (.010, .0064), (.018, .0048), (.038, .0004)], STAINLESS, sides=8)
for angle in np.arange(3) * 120:
    kit.box((-.0006, .270, .0030), (.0006, .326, .0170), PLASTIC, 0).move(turn=(0, angle, 0))
write(kit, size=128, scale=1)
