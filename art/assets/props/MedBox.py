"""A white first-aid case with a green cross."""
from assets.props._case import case
from assets.props._prop import AROUND, on_side, write
from kit import bake, hard
from kit.finishes import PAINT
from kit.marks import cross, stamp

bake.clear()
kit = hard.Kit("MedBox")
case(kit, .37, .22, .54, PAINT.tinted(.86, .86, .82))
marks = [stamp(cross, on_side(facing, .22 if facing[1] else .37, .22), facing, .30, worn=.2) for facing in AROUND]
write(kit, [(mark, (.06, .58, .26)) for mark in marks], scale=5)
