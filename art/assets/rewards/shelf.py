"""The trader's stall of the cap exchange: two boards before a wall of planks, under a patched awning and a lamp.

The layout stands goods on the boards and pins price tags to their edges, so they are where it expects them."""
from dataclasses import replace

import bpy
import numpy as np

from assets.slots._shots import photograph
from kit import bake, paths
from kit.finishes import CANVAS, HOLLOW, RUST, STEEL, TIMBER, grained
from kit.hard import Kit
from kit.surface import Surface

UNIT = .001
LOW, HIGH = (-400, -190), (400, 190)
BOARDS = 8, -164                # their tops
EDGE = 26                       # their thickness
WALL = replace(TIMBER, colour=(.205, .155, .105), grain=grained((1, 1, 10)), dirt=.8)
PLANK = replace(TIMBER, colour=(.40, .285, .175), grain=grained((10, 1, 1)))
STRIPES = CANVAS.tinted(.36, .05, .04), CANVAS.tinted(.50, .44, .33)

kit = Kit("shelf")


def box(low, high, front, back, finish, bevel=1.2):
    return kit.box((low[0] * UNIT, front * UNIT, low[1] * UNIT), (high[0] * UNIT, back * UNIT, high[1] * UNIT), finish,
                   bevel * UNIT, 2)


def wall():
    chance = np.random.default_rng(4)
    box((-400, -196), (400, 200), 118, 122, HOLLOW)
    edges = np.linspace(-400, 400, 13) + np.r_[0, chance.uniform(-7, 7, 11), 0]
    for x0, x1 in zip(edges, edges[1:]):
        front = 96 + chance.uniform(-3, 3)
        box((x0 + .8, -196), (x1 - .8, 200), front, 116, WALL.shaded(chance.uniform(.75, 1.2)), 1.6)
        for z in (-120, 60):
            kit.lathe((chance.uniform(x0 + 12, x1 - 12) * UNIT, front * UNIT, (z + chance.uniform(-5, 5)) * UNIT), (0, -1, 0),
                      [(0, .0026), (.0012, .0018)], RUST, sides=8)


def boards():
    for top in BOARDS:
        box((-394, top - EDGE), (394, top), -4, 100, PLANK.shaded(1 if top > 0 else .92), 2.2)
        for x in (-372, -131, 131, 372):
            box((x - 5, top - EDGE - 30), (x + 5, top - EDGE), 30, 98, RUST, 1)
            kit.lathe((x * UNIT, -.004, (top - 9) * UNIT), (0, -1, 0), [(0, .0042), (.0018, .0034)], STEEL, sides=12)
    for side in (-1, 1):
        x0, x1 = sorted((side * 400, side * 384))
        box((x0, -196), (x1, 200), -8, 100, PLANK.shaded(.7), 2)


def awning():
    """Stripes of cloth with a scalloped hem."""
    count, width = 20, 40
    for i in range(count):
        x0 = -400 + i * width
        arc = [(x0 + width / 2 + np.cos(a) * width / 2, 158 + np.sin(a) * 13) for a in np.linspace(0, -np.pi, 9)]
        points = [(x0 + .3, 214), (x0 + width - .3, 214), *arc]
        kit.rail([(x * UNIT, z * UNIT) for x, z in points], (-30 - 3 * np.sin(i * 1.7)) * UNIT, -.026, STRIPES[i % 2], 0)


def bulbs():
    """Under the awning, and weaker ones under the upper board."""
    for x, z, watts in ((-.24, .125, 1.6), (.24, .125, 1.6), (-.20, -.045, .8), (.20, -.045, .8)):
        lamp = bpy.data.lights.new("bulb", "POINT")
        lamp.energy, lamp.color, lamp.shadow_soft_size = watts, (1, .62, .27), .03
        ob = bpy.data.objects.new("bulb", lamp)
        bpy.context.scene.collection.objects.link(ob)
        ob.location = x, -.06, z


def main(samples=96, texels=2048):
    bake.clear()
    for part in (wall, boards, awning):
        part()
    Surface(kit.build(), texels, 1.6).dress()
    bulbs()
    photograph(paths.content("Texture/UI/Rewards/shelf.png"), np.multiply(LOW, UNIT), np.multiply(HIGH, UNIT), samples)


if __name__ == "__main__":
    main()
