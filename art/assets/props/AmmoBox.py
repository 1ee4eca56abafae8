"""An olive ammunition case."""
from assets.props._case import case
from assets.props._prop import AROUND, WARNING_YELLOW, on_side, write
from kit import bake, hard
from kit.finishes import PAINT
from kit.marks import lettering, polygon, stamp

bake.clear()
kit = hard.Kit("AmmoBox")
case(kit, .40, .22, .50, PAINT.tinted(.33, .39, .22))
ROUND = polygon((-.13, -.5), (.13, -.5), (.13, .12), (.08, .20), (.07, .34), (0, .52), (-.07, .34), (-.08, .20), (-.13, .12))


def three_rounds(u, v):
    return ROUND(u - .38, v) + ROUND(u, v) + ROUND(u + .38, v)


marks = [stamp(lettering("AMMO"), on_side(facing, .22, .20), facing, .185, worn=.4) for facing in AROUND[::2]]
marks += [stamp(three_rounds, on_side(facing, .40, .21), facing, .26, worn=.4) for facing in AROUND[1::2]]
write(kit, [(mark, WARNING_YELLOW) for mark in marks], scale=5)
