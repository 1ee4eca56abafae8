"""What all props share: they are painted, and written with their origin on the ground."""
from dataclasses import replace
from kit import export, paths
from kit.finishes import TIMBER, grained
from kit.surface import Surface

# Boards are sawn along y; these are for those that lie along x or stand upright.
TIMBER_ACROSS = replace(TIMBER, grain=grained((10, 1, 1)))
TIMBER_UPRIGHT = replace(TIMBER, grain=grained((1, 1, 10)))
AROUND = ((0, -1, 0), (1, 0, 0), (0, 1, 0), (-1, 0, 0))
STENCIL_WHITE, STENCIL_BLACK, WARNING_YELLOW = (.86, .84, .76), (.08, .07, .06), (.95, .74, .10)


def on_side(facing, distance, height):
    return facing[0] * distance, facing[1] * distance, height


def save(name, images="JPEG"):
    export.glb(paths.content(f"Models/Props/{name}.glb"), images=images)


def write(kit, marks=(), size=512, scale=8):
    """Builds, paints and saves a prop of one mesh."""
    surface = Surface(kit.build(), size, scale)
    surface.dress(marks)
    save(kit.name)
    return surface
