"""One half of a fire hose: a fat roll of canvas round a brass coupling. The origin is its middle."""
import numpy as np
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import CANVAS, STEEL

bake.clear()
kit = hard.Kit("FireHose")
RED, BRASS = CANVAS.tinted(.72, .10, .06), STEEL.tinted(.86, .62, .22)
for ring, x in enumerate((-.16, -.05, .06)):
    around = [(x, .24 * np.cos(a), .24 * np.sin(a)) for a in np.linspace(0, 2 * np.pi, 13)]
    for start, end in zip(around, around[1:]):
        kit.tube(start, end, .062, RED, bevel=0, sides=6)
kit.lathe((-.24, 0, 0), (1, 0, 0), [(0, .06), (.05, .09), (.32, .09), (.36, .12), (.44, .12), (.46, .07)], BRASS, sides=12)
write(kit, size=256, scale=3)
