"""What the tongue of a reborn does while its body rises, runs, waits and strikes. It stretches to three times its length."""
from dataclasses import dataclass

import numpy as np
from scipy.interpolate import PchipInterpolator
from scipy.spatial.transform import Rotation

from assets.clips._write import write
from assets.zombies._tongue import JOINTS, SKELETON
from kit.figure.motion import Clip, cycle, wave
from kit.figure.rigged import RiggedModel

PLACES = np.arange(JOINTS + 1) / JOINTS
GROWS, LASH, LANDS = 9, 1.0, .70


@dataclass
class Coil:
    """Degrees by which each joint bends up and to the left, and how long the whole is, as a share of its length at rest."""
    up: np.ndarray
    left: np.ndarray
    length: float = 1

    def towards(self, other, share):
        return Coil(*(a + (b - a) * share for a, b in zip((self.up, self.left, self.length),
                                                          (other.up, other.left, other.length))))


def snake(t):
    """Raised like a cobra's neck, the mouth looking for its prey."""
    return Coil(up=np.interp(PLACES, (0, .15, .4, .75, 1), (10, 30, 12, -30, -14)) + 5 * wave(2 * t - PLACES),
                left=9 * wave(t - .6 * PLACES) * (.3 + PLACES))


def whip(t):
    """Streams and beats about as the body runs."""
    return Coil(up=np.interp(PLACES, (0, .3, 1), (14, 6, -8)) + 16 * wave(2 * t - .9 * PLACES) * (.3 + PLACES),
                left=18 * wave(t - 1.1 * PLACES) * (.2 + PLACES), length=.9)


def through(*keys):
    """A function of time through (time, Coil) keys."""
    times, coils = zip(*keys)
    curve = PchipInterpolator(times, [[*coil.up, *coil.left, coil.length] for coil in coils])

    def coil(time):
        up, left, length = np.split(curve(time), [JOINTS + 1, 2 * JOINTS + 2])
        return Coil(up, left, length[0])

    return coil


def grow(time):
    """A stump that gropes, hangs down slack while the body gathers itself, and rears up with the roar."""
    stump, hanging = Coil(0 * PLACES, 0 * PLACES, .04), Coil(-16 * (1 - PLACES), 4 * PLACES, .75)
    course = through((0, stump), (.9, stump), (2.2, Coil(14 * PLACES, 0 * PLACES, .40)), (3.6, hanging.towards(snake(0), .3)),
                     (4.6, hanging), (6.6, hanging), (7.5, snake(.1)), (8.4, snake(.4)), (GROWS, whip(0)))(time)
    unrest = min(time / 2, (GROWS - time) / .5, 1)
    return Coil(course.up + 9 * unrest * wave(1.3 * time - PLACES), course.left + 12 * unrest * wave(.9 * time - 1.2 * PLACES),
                course.length)


drawn = Coil(np.interp(PLACES, (0, .2, .45, .8, 1), (24, 44, 20, -48, -34)), 0 * PLACES, .62)
lashed = Coil(np.interp(PLACES, (0, .3, 1), (6, 0, -1.5)), 0 * PLACES, 3.3)
lash = through((0, snake(0)), (.34, drawn), (.50, drawn.towards(snake(0), -.08)), (LANDS, lashed),
               (.76, lashed.towards(snake(0), .12)), (LASH, snake(0)))


def solve(coil, skeleton):
    turns = Rotation.from_euler("ZX", np.stack([coil.left, -coil.up], 1), degrees=True)
    return coil.length, dict(zip(skeleton, turns))


class StretchingModel(RiggedModel):
    def pose_clip(self, name, times, lengths, rotations):
        places = {self.bones[bone]: np.outer(lengths, self.skeleton[bone].offset) for bone in list(self.skeleton)[1:]}
        self.clip(name, times, places, {self.bones[bone]: turns for bone, turns in rotations.items()})


CLIPS = {
    "REBORN": Clip(GROWS, grow),
    "RUN": cycle(.9, whip),
    "IDLE": cycle(2.4, snake),
    "ATTACK": Clip(LASH, lash, blows=[LANDS]),
}

write("tongue", CLIPS, SKELETON, solve, StretchingModel)
