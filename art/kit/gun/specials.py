"""Long guns that work like no other."""
import numpy as np
from ..hand import Grip
from ..viewmodel import STILL, Clip
from .hold import nudged, timed
from .long_gun import KICK, OPENED, LongGun
from .parts import CLIP

BREECH = .035               # half of its length


class Launcher(LongGun):
    """Its "drum" turns by a chamber at each shot, and is changed as a whole."""

    def turning_shot(self, length=.6, chambers=6):
        return Clip(length, body=[(0,), (.04, (.002, -.070, .010), (7, 3, -1)), (.13, (.001, -.048, .014), (9, 2, -.6)),
                                  (.36, (0, .004, -.002), (-.8, -1, .2)), (length,)],
                    # It starts a chamber back, which looks the same, so that it ends at rest.
                    drum=[(0, STILL, (0, 360 / chambers, 0)), (.12, STILL, (0, 360 / chambers, 0)), (.28, STILL, (0, -4, 0)),
                          (.33,)])

    def drum_change(self, length, drum):
        """drum: where the left palm takes it; it leaves to the left, where the gun is open."""
        taking = Grip("left", drum, (.25, .95, .20), (1, -.25, .15), (-.28, -.16, -.30), "drum", curl=34)
        beside, away = ((-.105, -.010, -.145), (0, -10, 6)), ((-.14, -.12, -.46), (20, -40, 20))
        return timed(length, dict(
            body=[(0,), (.14, *OPENED), (.20, *nudged(OPENED, (.004, 0, 0), (0, -6, 2))), (.30, *OPENED), (.56, *OPENED),
                  (.63, *nudged(OPENED, (.012, 0, .006), (1, 7, -2))), (.70, *OPENED), (.90, (0, 0, -.004), (-.6, 2, 0)), (1,)],
            drum=[(.17,), (.25, *beside), (.35, *away), (.41, *away), (.52, *beside), (.62,), (.68, STILL, (0, 0, 0)),
                  (.74, STILL, (0, 60, 0)), (.745,)],
            left=[(.02, self.support), (.14, taking), (.74, taking), (.86, self.support)]))


class BreakAction(LongGun):
    """Its "barrels" are hinged, carry the left hand, and take all "rounds" at once."""

    def __init__(self, gun, sight_line, hand, fore_end, **more):
        super().__init__(gun, sight_line, hand, fore_end, support_on="barrels", **more)

    def parts_by_place(self, place, muzzle, shell):
        """Its rounds lie in the breech."""
        return np.where(np.abs(place[1] - self.gun.parts["rounds"][1][1] - BREECH) < BREECH, CLIP,
                        super().parts_by_place(place, muzzle, shell))

    @staticmethod
    def volley(length=.8):
        return Clip(length, body=[*KICK, (.20, (.001, -.020, .010), (6.5, -1, .2)), (.44, (0, .004, -.003), (-.8, -.8, .2)),
                                  (length,)])

    def rounds_at_once(self, length):
        """The barrels drop, the cases fly out, new rounds go in together, and a flick shuts it."""
        _, y, z = self.gun.parts["rounds"][1]
        feeding = Grip("left", (-.022, y - .034, z - .040), (.25, 1, .25), (.5, -.2, 1), (-.22, -.20, -.30), "rounds", curl=40,
                       thumb=(-.002, y - .010, z + .010))
        fetching = Grip("left", (-.04, -.05, -.42), (.25, .8, .7), (.5, -.7, .8), (-.20, -.30, -.50), curl=40)
        shown, dropped = ((.035, .090, .030), (20, 30, 4)), (STILL, (-40, 0, 0))
        return timed(length, dict(
            body=[(0,), (.12, *shown), (.17, *nudged(shown, (0, 0, -.008), (5, 4, 0))), (.24, *shown), (.56, *shown),
                  (.66, *nudged(shown, (.002, .010, .004), (-2, 2, 0))), (.74, *shown),
                  (.80, *nudged(shown, (0, 0, .016), (-9, -5, 0))), (.94, (0, 0, -.004), (-.6, 2, 0)), (1,)],
            barrels=[(.11,), (.17, *dropped), (.19, STILL, (-37, 0, 0)), (.74, *dropped), (.80,)],
            rounds=[(.19,), (.23, (0, -.085, .006)), (.32, (.02, -.30, -.20), (60, 0, 30)), (.36, (-.06, -.30, -.42)),
                    (.44, (-.08, -.26, -.40)), (.55, (0, -.095, .004), (6, 0, 0)), (.66,)],
            left=[(.19, self.support), (.32, fetching), (.44, fetching), (.54, feeding), (.66, feeding), (.73, self.support)]))


class Crossbow(LongGun):
    """The left hand's "pump" draws the string over its limbs, and an arrow falls out of the "magazine" before it.

    Its halves are "right_limb" and "right_string", "left_limb" and "left_string"; at rest it is drawn."""

    def __init__(self, gun, sight_line, hand, fore_end, stroke, slack, **more):
        """slack: by how many degrees the string turns about the limbs' tips when it is let go."""
        super().__init__(gun, sight_line, hand, fore_end, support_on="pump", **more)
        self.stroke, self.slack = stroke, slack

    def drawn_shot(self, length=1):
        hidden = (0, -.02, .034)                # inside the magazine
        return Clip(length, **self._strings((0, 1), (.018, 1.06), (.05, .97), (.09, 1), (.36, 1), (.56, 0)),
                    body=[(0,), (.03, (0, .018, -.004), (-1.4, 1, 0)), (.10, (0, -.006, .002), (.8, -.6, 0)),
                          (.28, (0, 0, .004), (2, -3, 1)),
                          (.56, (0, -.022, .002), (4, -7, 2)), (.70, (0, .008, -.002), (.5, -2, .5)), (.9,), (length,)],
                    arrow=[(0, hidden), (.58, hidden), (.66,)],
                    pump=[(.26,), (.34, (0, 0, 0)), (.56, (0, -self.stroke, 0)), (.60, (0, -self.stroke, 0)), (.76,)])

    def _strings(self, *keys):
        """How far string and limbs have sprung forward at each moment."""
        tracks = {}
        for side, way in (("right", 1), ("left", -1)):
            tracks[f"{side}_limb"] = [(time, STILL, (0, 0, way * 7 * share)) for time, share in keys]
            tracks[f"{side}_string"] = [(time, STILL, (0, 0, -way * (self.slack + 7) * share)) for time, share in keys]
        return tracks
