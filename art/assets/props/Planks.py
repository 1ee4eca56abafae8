"""Boards between two posts, to close a doorway or a gap."""
from random import Random
from assets.props._boards import board
from assets.props._prop import TIMBER_UPRIGHT, write
from kit import bake, hard

bake.clear()
kit, chance = hard.Kit("Planks"), Random(4)
for x in (-.85, .85):
    kit.box((x - .055, 0, 0), (x + .055, .09, 2.0), TIMBER_UPRIGHT.shaded(.7), bevel=.008)
for z, slope in ((.28, 3), (.64, -5), (1.02, 2), (1.38, 6), (1.76, -4)):
    board(kit, chance, 2.1, 0, z, slope)
board(kit, chance, 2.5, -.036, 1.02, -34)
write(kit, size=768)
