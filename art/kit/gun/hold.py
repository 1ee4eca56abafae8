"""The ways of holding a gun. A pose is (place of the gun's origin before the eye, turn)."""
import numpy as np
from mathutils import Vector
from ..viewmodel import STILL, Clip
from .parts import BODY, BULLET, MUZZLE, STOCK, cases_leave

PUT_AWAY = ((.05, -.10, -.34), (-38, 18, 14))
SIGHT_TILT = 1.1            # degrees by which an aimed gun looks up


class Hold:
    """Where the hands are and the gun stands, and what every weapon does alike.

    eye is where the aiming eye is in gun space. front is the place of an iron front sight: its tip marks the target, and the
    eye looks over the rest of the gun, which would hide a crowd."""
    stage_length = 3.4          # in the menu, in units
    has_arcs = True             # round its best skin, or else embers

    def __init__(self, eye, grips, rest, run, front=None):
        self.eye, self.grips, self.rest, self.run = Vector(eye), grips, rest, run
        self.aim = (-self.eye - Vector((0, 0, front * np.sin(np.radians(SIGHT_TILT)))),
                    (SIGHT_TILT, 0, 0)) if front else (-self.eye,)

    def poses(self):
        down = (Vector(self.rest[0]) + Vector(PUT_AWAY[0]), PUT_AWAY[1])
        return {"": self.rest, "_Aim": self.aim, "_Run": self.run, "_Down": down}

    def parts_by_place(self, place, muzzle, shell):
        """To which part each place of a long gun belongs. If cases leave behind the trigger, its butt begins further back."""
        _, y, _ = place
        butt = -.21 if shell and shell[1] < 0 else -.105
        return np.select([y < butt, y > muzzle[1] * .72, cases_leave(place, shell)], [STOCK, MUZZLE, BULLET], BODY)

    @staticmethod
    def parts(parts):
        """The bones for a gun's parts."""
        return parts

    @staticmethod
    def copies():
        """What stands before the bones' names of each gun in the hands, and its place."""
        return {"": STILL}

    @staticmethod
    def clips():
        """Breathing, holding the breath, drawing and putting away."""
        breath = [(0,), (.8, (.0006, 0, -.0016), (.25, .3, .1)), (1.7, (0, .001, -.0004), (0, .1, 0)),
                  (2.5, (-.0006, 0, .0012), (-.2, -.3, -.1)), (3.2,)]
        return {
            "IDLE": Clip(3.2, body=breath),
            "AIM": Clip(.2),
            "EQUIP": Clip(.5, body=[(0, *PUT_AWAY), (.27, (0, .006, .004), (3, -4, 0)), (.38, (0, 0, -.003), (-.8, 1, 0)),
                                    (.5,)]),
            "UNEQUIP": Clip(.4, body=[(0,), (.1, (0, -.005, .004), (2, -2, 0)), (.4, *PUT_AWAY)]),
        }


def shot(seconds, hip, aimed):
    """The clip of a shot, from the tracks of its two kicks; the aimed one takes the given seconds.

    A shot from the hip plays it from the start and is over long before its last fifth, which is all that an aimed shot plays."""
    start = 4 * seconds
    return Clip(start + seconds, **{part: hip[part] + [(start + time, *key) for time, *key in aimed[part]] for part in hip})


def timed(length, tracks):
    """A clip from tracks whose moments are shares of its length."""
    return Clip(length, **{name: [(share * length, *key) for share, *key in keys] for name, keys in tracks.items()})


def nudged(pose, shift=STILL, turn=STILL):
    """A pose a little further on."""
    return tuple(tuple(a + b for a, b in zip(*pair)) for pair in zip(pose, (shift, turn)))
