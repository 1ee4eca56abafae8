"""A pistol in each hand. It is modelled once: the left one is the same mesh on bones of its own."""
import numpy as np
from ..hand import SIDES, Grip
from ..viewmodel import Clip, solid_of
from .handgun import Handgun
from .hold import Hold, nudged, timed

APART = .150
MIRRORED = np.array((-1, 1, 1))
RIGHT_ELBOW = np.array((.24, -.38, -.24))


def _mirrored(hand):
    return {name: tuple(MIRRORED * value) for name, value in hand.items()}


class Pair(Hold):
    """Each pistol has a "body", a "slide" and a "magazine" of its own, with the hand's name before: "left_slide"."""
    stage_length = 1.65         # in the menu the nearer one looks larger
    has_arcs, muzzle_from = False, Handgun.muzzle_from
    parts_by_place = Handgun.parts_by_place

    def __init__(self, gun, sight_line, hand, relief=.60):
        """hand: where the right palm lies and what its free fingers touch, as for a single pistol."""
        self.places = {"right": (APART, 0, 0), "left": (-APART, 0, 0)}
        hand = {"along": (.30, 1, 0), "palm": (-1, .30, 0), **hand}
        grips = {}
        for side, place in self.places.items():
            own = hand if side == "right" else _mirrored(hand)
            own = {name: nudged((value,), place)[0] if name not in ("along", "palm") else value for name, value in own.items()}
            grips[side] = Grip(side, **own, elbow=RIGHT_ELBOW * (1 if side == "right" else MIRRORED), on=f"{side}_body",
                               solid=solid_of(gun.mesh, place))
        super().__init__((0, -relief, sight_line), grips, rest=((0, .60, -.105), (3, 0, 0)), run=((0, .56, -.20), (-18, 0, 0)))

    def parts(self, parts):
        whole = {"body": (None, (0, -.07, -.06))}
        for side, place in self.places.items():
            whole.update({f"{side}_{name}": (f"{side}_{on}" if on else "body", nudged((pivot,), place)[0])
                          for name, (on, pivot) in parts.items()})
        return whole

    def copies(self):
        return {f"{side}_": place for side, place in self.places.items()}

    def shots(self, seconds, stroke):
        """One shot of each."""
        def of(side):
            outwards = 1 if side == "right" else -1
            return Clip(seconds, **{
                f"{side}_slide": [(0,), (.025, (0, -stroke, 0)), (.035, (0, -stroke, 0)), (.075,)],
                f"{side}_body": [(0,), (.028, (.004 * outwards, -.034, .012), (12, 3 * outwards, -2 * outwards)),
                                 (.065, (.005 * outwards, -.026, .017), (15, 4 * outwards, -2 * outwards)),
                                 (seconds * .8, (0, -.002, 0), (1, 0, 0)), (seconds,)]})
        return {f"SHOOT_{side.upper()}": of(side) for side in SIDES}

    def reload(self, length, stroke, way=(0, -.30, -.95)):
        """Both magazines drop, both grips dip to the belt for new ones, and the slides close with a jerk."""
        tracks = {}
        for side, outwards, late in (("right", 1, 0), ("left", -1, .02)):
            shown = (-.020 * outwards, -.06, .045), (26, 30 * outwards, 12 * outwards)
            dipped = (-.010 * outwards, -.08, -.055), (16, 18 * outwards, 8 * outwards)
            tracks[f"{side}_body"] = [(0,), (.13 + late, *shown), (.17 + late, *nudged(shown, (0, 0, .012), (7, 0, 0))),
                                      (.24 + late, *shown), (.38 + late, *dipped), (.50 + late, *dipped), (.66 + late, *shown),
                                      (.72 + late, *nudged(shown, (0, -.016, -.010), (-9, 0, 0))),
                                      (.80 + late, *nudged(shown, (0, 0, -.02), (-8, 0, 0))),
                                      (.94, (0, 0, -.004), (-1, 0, 0)), (1,)]
            tracks[f"{side}_magazine"] = [(.15 + late,), (.19 + late, tuple(part * .05 for part in way)),
                                          (.27 + late, tuple(part * .45 for part in way), (12, 0, 0)),
                                          (.42 + late, tuple(part * .30 for part in way)),
                                          (.50 + late, tuple(part * .05 for part in way)), (.53 + late,)]
            tracks[f"{side}_slide"] = [(.14 + late,), (.15 + late, (0, -stroke, 0)), (.70 + late, (0, -stroke, 0)), (.72 + late,)]
        return timed(length, tracks)
