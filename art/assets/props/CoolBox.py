"""The cool box that everybody is after: laboratory 9's blue, a white lid, and frost wherever the cold gets out."""
import numpy as np

from assets.props._prop import AROUND, on_side, write
from kit import bake, hard
from kit.finishes import PLASTIC, POLYMER, STEEL
from kit.marks import lettering, stamp
from kit.sdf import F, clouds, noise, step

HALF_WIDTH, HALF_DEPTH, SEAM, HEIGHT = .44, .27, .40, .54
BLUE, WHITE = PLASTIC.tinted(.05, .30, .62), PLASTIC.tinted(.84, .88, .90)

bake.clear()
kit = hard.Kit("CoolBox")
kit.box((-HALF_WIDTH, -HALF_DEPTH, .03), (HALF_WIDTH, HALF_DEPTH, SEAM), BLUE, bevel=.035, steps=3)
kit.box((-HALF_WIDTH - .02, -HALF_DEPTH - .02, SEAM + .012), (HALF_WIDTH + .02, HALF_DEPTH + .02, HEIGHT), WHITE, bevel=.035, steps=3)
for side in (-1, 1):
    kit.box((side * .30 - .05, -HALF_DEPTH + .02, 0), (side * .30 + .05, HALF_DEPTH - .02, .05), POLYMER, bevel=.01)
    kit.box((side * .27 - .035, -HALF_DEPTH - .035, SEAM - .07), (side * .27 + .035, -HALF_DEPTH, SEAM + .07), STEEL, bevel=.008)
    edge = side * (HALF_WIDTH + .02)
    for y in (-.12, .12):
        kit.box((min(edge, edge + side * .05), y - .02, SEAM + .045), (max(edge, edge + side * .05), y + .02, SEAM + .085), POLYMER,
                bevel=.006)
    kit.tube((edge + side * .05, -.14, SEAM + .065), (edge + side * .05, .14, SEAM + .065), .022, POLYMER, sides=8)


def snowflake(u, v):
    """Six arms with two pairs of twigs each."""
    angle = (np.arctan2(v, u) + np.pi / 6) % (np.pi / 3) - np.pi / 6
    along, aside = np.hypot(u, v) * np.cos(angle), np.abs(np.hypot(u, v) * np.sin(angle))
    twigs = [np.maximum(np.abs(along - start - aside * F(.58)) - F(.04), aside - F(reach)) for start, reach in ((.2, .13), (.34, .11))]
    return step(.01, -.01, np.min([np.maximum(aside - F(.045), along - F(.5)), *twigs], 0))


def frost(place, normal):
    """Grows from the seam of the lid, more on the lower side, and in the corners of the lid."""
    from_seam = np.abs(place[2] - F(SEAM)) * np.where(place[2] < SEAM, F(5), F(9))
    return step(.55, -.35, from_seam + clouds(place, .07, 41) * F(.35) + noise(place, .012, 42) * F(.3)) * F(.9)


marks = [(stamp(snowflake, on_side(facing, HALF_WIDTH if facing[0] else HALF_DEPTH, .20), facing, .25, worn=.15), (.86, .93, .97))
         for facing in AROUND]
marks += [(stamp(snowflake, (-.17, 0, HEIGHT), (0, 0, 1), .36, worn=.1), (.06, .34, .66)),
          (stamp(lettering("9"), (.2, -.01, HEIGHT), (0, 0, 1), .40, worn=.1), (.06, .34, .66)),
          (frost, (.90, .96, 1))]
write(kit, marks, scale=5)
