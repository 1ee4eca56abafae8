"""What moves on the slot machine: the lever's rod and ball, and the cap of the button, which the layout tints."""
import numpy as np

from assets.slots._shots import photograph
from assets.slots.cabinet import BUTTON, CHROME, UNIT
from kit import bake, paths
from kit.finishes import Finish
from kit.hard import Kit
from kit.surface import Surface

BALL = Finish((.60, .025, .02), (.35, .12, .1), .10, wear=.25, dirt=.2, relief=0)
CAP = Finish((.80, .80, .80), (.95, .95, .95), .22, wear=.3, dirt=.25, relief=0)
REACH = 150                 # of the rod


def shot(name, low, high, samples, build):
    bake.clear()
    kit = Kit(name)
    build(kit)
    Surface(kit.build(), 768, 1.3).dress()
    photograph(paths.content(f"Texture/UI/Slots/{name}.png"), np.multiply(low, UNIT), np.multiply(high, UNIT), samples)


def rod(kit):
    kit.lathe((0, 0, 0), (0, 0, 1), [(0, .0085), (.040, .0085), (.046, .0066), (REACH * UNIT, .0054)], CHROME, sides=32)


def ball(kit):
    turn = np.linspace(0, np.pi, 20)
    kit.lathe((0, 0, -.027), (0, 0, 1), [(.027 - .027 * np.cos(a), max(.027 * np.sin(a), .0003)) for a in turn], BALL, sides=48)


def cap(kit):
    """Lit from within: a softbox behind its edges would do the same."""
    (x0, z0), (x1, z1) = np.multiply(BUTTON, UNIT)
    kit.box((x0 + .003, -.012, z0 + .003), (x1 - .003, .01, z1 - .003), CAP, .009, 5)


def main(samples=96):
    shot("rod", (-12, 0), (12, REACH), samples, rod)
    shot("ball", (-30, -30), (30, 30), samples, ball)
    shot("cap", *BUTTON, samples, cap)


if __name__ == "__main__":
    main()
