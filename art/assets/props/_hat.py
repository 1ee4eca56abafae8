"""What festive hats share. Their origin is the middle of the skull at the height of the rim."""
import numpy as np

from kit import bake, export, hard
from kit.finishes import CANVAS, Finish
from kit.paths import content
from kit.surface import Surface

HEAD = .094, .114   # half its width and depth, with some hair


def cloth(*colour):
    light = tuple(min(1, channel * 1.25 + .08) for channel in colour)
    return Finish(colour, light, .95, wear=.08, dirt=.3, grain=CANVAS.grain, streaks=.12, relief=.00015)


def ring(height, spread=1.0, at=(0, 0), tilt=0.0, sides=28, ruffle=None):
    """An outline round the head, shifted and tilted to the side."""
    angles = np.linspace(0, 2 * np.pi, sides, endpoint=False)
    ruffle = np.zeros(sides) if ruffle is None else ruffle
    x, y = (np.cos(angles) * (HEAD[0] * spread + ruffle), np.sin(angles) * (HEAD[1] * spread + ruffle))
    return [(at[0] + u, at[1] + v, height - u * tilt) for u, v in zip(x, y)]


class Hat(hard.Kit):
    def __init__(self, name):
        bake.clear()
        super().__init__(name)

    def shape(self, rings, finish):
        self._add(rings, finish, 0)

    def write(self, marks=()):
        Surface(self.build(), 256, 8).dress(marks)
        export.glb(content(f"Models/Props/{self.name}.glb"))
