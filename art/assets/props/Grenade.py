"""A segmented hand grenade, half as large again as a real one so that it is seen in flight. The origin is its middle."""
import numpy as np
from assets.props._prop import WARNING_YELLOW, write
from kit import bake, hard
from kit.finishes import PAINT, STEEL
from kit.sdf import step

bake.clear()
kit = hard.Kit("Grenade")
rows = [(z + dz, .048 * np.sqrt(1 - ((z + dz) / .072) ** 2) - groove)
        for z in np.arange(-.06, .05, .024) for dz, groove in ((0, .004), (.004, 0), (.020, 0))]
kit.lathe((0, 0, 0), (0, 0, 1), [*rows, (.062, .018)], PAINT, sides=12)
kit.tube((0, 0, .06), (0, 0, .092), .015, STEEL, sides=8)
kit.bar([(-.016, .094), (.018, .092), (.044, .050), (.055, 0), (.051, -.04)], .018, .003, STEEL, bevel=0)
ring = [(.018 * np.cos(a) - .02, .018 * np.sin(a) + .07) for a in np.linspace(0, 6.1, 7)]
kit.bar(ring, .003, .003, STEEL, bevel=0).move((.019, 0, 0))


def grooves(place, normal):
    return step(.75, .95, np.cos(np.arctan2(place[0], place[1]) * 8 + np.pi)) * (np.abs(place[2]) < .05) * .8


def band(place, normal):
    return (np.abs(place[2] - .054) < .005) * (np.hypot(place[0], place[1]) < .036)


write(kit, [(grooves, (.07, .08, .05)), (band, WARNING_YELLOW)], size=256, scale=1.5)
