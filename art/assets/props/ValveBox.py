"""A valve's wheel in a glass-fronted box on its pipe. The glass is not part of it: it breaks."""
import numpy as np

from assets.props._prop import WARNING_YELLOW, write
from kit import bake, hard
from kit.finishes import PAINT, RUST, STEEL
from kit.marks import lettering, stamp
from kit.sdf import noise, step

HALF, DEPTH, LOW, HIGH = .62, .15, .66, 1.52
MIDDLE, RIM, SIDES = (LOW + HIGH) / 2, .29, 14
GREEN, RED = PAINT.tinted(.16, .32, .22), PAINT.tinted(.78, .10, .06)

bake.clear()
kit = hard.Kit("ValveBox")
kit.box((-HALF, -DEPTH, LOW), (HALF, DEPTH, HIGH), GREEN, bevel=.012).cut(
    kit.box((-HALF + .045, -DEPTH - .02, LOW + .045), (HALF - .045, DEPTH - .03, HIGH - .045)))
kit.tube((0, .05, 0), (0, .05, LOW), .13, RUST, sides=14)
kit.tube((0, .05, 0), (0, .05, .05), .22, STEEL, sides=14)
kit.tube((0, .05, LOW - .06), (0, .05, LOW), .20, STEEL, sides=14)
kit.tube((0, .10, MIDDLE), (0, -.07, MIDDLE), .045, STEEL, sides=10)
rim = [(np.cos(angle) * RIM, -.06, MIDDLE + np.sin(angle) * RIM) for angle in np.linspace(0, 2 * np.pi, SIDES + 1)]
for start, end in zip(rim, rim[1:]):
    kit.tube(start, end, .026, RED, bevel=0, sides=7)
for spoke in range(0, SIDES, 2):
    kit.tube((0, -.06, MIDDLE), rim[spoke], .014, RED, bevel=0, sides=5)


def wet(place, normal):
    return step(.3, 1.6, noise(place, .03, 4, (1, 1, 12)) + step(.9, .1, place[2]) * .8) * .7


write(kit, [(wet, (.10, .14, .07)), (stamp(lettering("EMERGENCY"), (0, -DEPTH, HIGH - .022), (0, -1, 0), .035, worn=.3),
                                     WARNING_YELLOW)], size=512)
