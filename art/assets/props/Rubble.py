"""A broken lump of rock, of which larger ones are put together. The origin is its middle."""
from dataclasses import replace
from random import Random
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import RUST

bake.clear()
kit, chance = hard.Kit("Rubble"), Random(9)
ROCK = replace(RUST, colour=(.56, .53, .47), worn=(.78, .75, .68), dirt=.5, wear=.7)
sections = [(z, -reach * chance.uniform(.8, 1.15), reach * chance.uniform(.8, 1.15), reach * chance.uniform(.9, 1.3))
            for z, reach in ((-.30, .12), (-.20, .25), (-.02, .31), (.14, .27), (.28, .12))]
kit.loft("z", sections, ROCK, bevel=0, square=2.9, sides=8, between=1)
write(kit, size=256, scale=3)
