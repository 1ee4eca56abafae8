"""The clips of the hens."""
from assets.clips._write import write
from kit.figure import fowl
from kit.figure.fowl import pose
from kit.figure.motion import cycle, pulse, wave


def leg(phase, reach, fold):
    """Back along the ground, then folded and forward."""
    return reach * wave(phase) - 6, fold * max(0, -wave(phase, .25))


def peck(t):
    """Down to the ground and up again, with a jerk to the side of the head."""
    down = pulse(t, .30, .07) + pulse(t, .48, .06)
    return pose(at=(0, 0, -.01 * down), body=24 * down, neck=62 * down, head=10 * down - 6 * wave(3 * t), tail=-8 * down,
                wings=(4, 3 + 3 * wave(t)))


def walk(t):
    """The head stays behind and catches up, twice in each cycle. The wings of the dead never rest."""
    nod = wave(2 * t, .1)
    return pose(at=(.012 * wave(t), 0, .008 * wave(2 * t)), body=3 * nod, neck=-6 + 13 * nod, head=4 - 10 * nod,
                wings=(40 + 12 * wave(2 * t, .25), 16 + 30 * wave(2 * t)),
                left=leg(t, 30, 38), right=leg(t + .5, 30, 38))


def run(t):
    """Stretched out, wings beating for balance."""
    beat = wave(2 * t)
    return pose(at=(.014 * wave(t), 0, .03 + .022 * wave(2 * t, .2)), body=9 + 4 * beat, neck=30 + 7 * beat, head=-30 - 6 * beat,
                tail=-14 - 5 * beat, wings=(58 + 12 * wave(2 * t, .25), 26 + 36 * beat),
                left=leg(t, 47, 62), right=leg(t + .5, 47, 62))


write("Chicken", {"Peck": cycle(1.8, peck), "Walk": cycle(.62, walk, speed=2.5), "Run": cycle(.4, run, speed=8)},
      fowl.SKELETON, fowl.solve)
