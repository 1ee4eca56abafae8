"""Shotguns that are loaded shell by shell."""
import numpy as np
from ..hand import Grip
from ..viewmodel import Clip
from .hold import nudged
from .long_gun import LongGun, pushed
from .parts import CLIP

# Each of the three clips of a reload ends as the next begins.
LOADING, FETCHED = ((.040, .050, .020), (32, 50, -4)), ((.03, -.20, -.34), (40, 0, 0))


class ShellFed(LongGun):
    """The shell that it is fed with is its "round". ahead pushes a gun forward whose port sits near the shoulder."""
    has_arcs = False

    def parts_by_place(self, place, muzzle, shell):
        """Its magazine is the tube under the barrel, with what surrounds it."""
        _, y, z = place
        return np.where((y > .12) & (y < muzzle[1] * .72) & (z < -.012), CLIP, super().parts_by_place(place, muzzle, shell))

    def __init__(self, gun, sight_line, hand, fore_end, ahead=0, **more):
        super().__init__(gun, sight_line, hand, fore_end, **more)
        self.loading = pushed(LOADING, ahead)

    def shell_by_shell(self):
        """One shell: from the belt to the port and home into the tube."""
        _, y, z = self.gun.parts["round"][1]
        feeding = Grip("left", (-.030, y - .025, z - .052), (.25, 1, .25), (.5, -.2, 1), (-.20, -.14, -.30), "round", curl=40,
                       thumb=(-.002, y - .009, z - .004), index=(.004, y + .047, z - .018))
        fetching = Grip("left", (0, -.05, -.42), (.25, .8, .7), (.5, -.7, .8), (-.20, -.30, -.50), curl=40)
        loading = self.loading
        pushed = nudged(loading, (-.003, .012, .004), (1.5, 3, 1))
        return {
            "RELOAD_START": Clip(.3, body=[(0,), (.3, *loading)], left=[(0, self.support), (.3, fetching)]),
            "RELOAD_LOOP": Clip(.55, body=[(0, *loading), (.26, *loading), (.35, *pushed), (.55, *loading)],
                                round=[(0, *FETCHED), (.19, (0, -.095, -.040), (24, 0, 0)), (.26, (0, -.072, -.012), (12, 0, 0)),
                                       (.35,)],
                                left=[(0, fetching), (.04, feeding), (.35, feeding), (.55, fetching)]),
            "RELOAD_END": Clip(.55, body=[(0, *loading), (.22, (0, 0, .008), (4, 2, 2)), (.33, (0, -.016, .002), (4, -7, 2)),
                                          (.44, (0, .008, -.003), (0, -2, 0)), (.55,)],
                               left=[(0, fetching), (.22, self.support)], **self.closing()),
        }

    def closing(self):
        """How what loads the chamber moves after the last shell."""
        return {}


class PumpGun(ShellFed):
    """Its "pump" carries the left hand."""

    def __init__(self, gun, sight_line, hand, fore_end, stroke, **more):
        super().__init__(gun, sight_line, hand, fore_end, support_on="pump", **more)
        self.stroke = stroke

    def pumped_shot(self):
        return Clip(.75, body=[(0,), (.035, (.003, -.062, .010), (6.5, 3, -1)), (.10, (.002, -.045, .016), (8.5, 2, -.6)),
                               (.26, (0, -.008, .004), (3, -4, 1)), (.38, (-.004, -.020, .002), (5, -11, 2.5)),
                               (.52, (-.002, .012, -.003), (.5, -5, 1)), (.75,)],
                    pump=[(.24,), (.36, (0, -self.stroke, 0)), (.40, (0, -self.stroke, 0)), (.51,)])

    def closing(self):
        return dict(pump=[(.23,), (.33, (0, -self.stroke, 0)), (.43,)])
