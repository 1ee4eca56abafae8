"""Guns held in front with both hands. Their origin is on the bore, above the trigger."""
import numpy as np
from ..hand import Grip
from ..viewmodel import STILL, Clip, solid_of
from .hold import Hold, nudged, shot, timed
from .parts import BODY, BULLET, MUZZLE, STOCK, cases_leave

RIGHT_ELBOW, LEFT_ELBOW = (.13, -.40, -.24), (-.27, -.30, -.26)
BELOW = dict(at=(-.16, -.14, -.36), along=(.4, 1, .2), palm=(.6, 0, -1), elbow=(-.28, -.42, -.50), on="root")


class Handgun(Hold):
    stage_length, has_arcs = 2.3, False
    muzzle_from = .62           # of the barrel's length

    def __init__(self, gun, sight_line, hand, support, relief=.62, rest=((.198, .68, -.080), (3, 3, 18))):
        """hand and support: where the right and the left palm lie, and what their free fingers touch."""
        self.gun, self.solid = gun, solid_of(gun.mesh)
        self.hand = {"along": (.34, 1, 0), "palm": (-1, .34, 0), "elbow": RIGHT_ELBOW, "solid": self.solid, **hand}
        self.ready = Grip("right", **self.hand)
        self.support = Grip("left", **{"along": (.06, 1, -.04), "palm": (.92, -.05, .36), "elbow": LEFT_ELBOW,
                                       "solid": self.solid, "gap": .012, **support})
        super().__init__((0, -relief, sight_line), {"right": self.ready, "left": self.support}, rest,
                         run=((.22, .63, -.13), (36, -8, 20)))

    def parts_by_place(self, place, muzzle, shell):
        """Its grip is its stock."""
        _, y, z = place
        return np.select([(z < -.030) & (y < -.018), y > muzzle[1] * self.muzzle_from, cases_leave(place, shell)],
                         [STOCK, MUZZLE, BULLET], BODY)


class Pistol(Handgun):
    """Its parts are the "slide" and the "magazine", which leaves the grip along way."""

    def slide_shot(self, seconds, stroke):
        pace = min(seconds / .2, 1)

        def moments(*keys):
            return [(time * pace, *key) for time, *key in keys]

        cycling = moments((0,), (.025, (0, -stroke, 0)), (.035, (0, -stroke, 0)), (.075,))
        return shot(
            seconds,
            hip=dict(slide=cycling, body=moments((0,), (.028, (.001, -.030, .010), (10, 2, -.6)),
                                                 (.065, (.002, -.022, .014), (12, 2.5, -.6)),
                                                 (.15, (0, -.003, .001), (1, -.6, .2))) + [(seconds,)]),
            aimed=dict(slide=cycling, body=moments((0,), (.028, (0, -.026, -.006), (4.5, 1.4, -.2)),
                                                   (.06, (0, -.016, -.005), (5, 1.6, -.2)),
                                                   (.13, (0, -.001, -.001), (.3, -.3, 0))) + [(seconds * .95,)]))

    def magazine_change(self, length, stroke, way=(0, -.30, -.95)):
        """The empty magazine drops free, a new one is pressed home, and the left hand lets the slide fly."""
        def out(distance, *turn):
            return (tuple(part * distance for part in way), *turn)

        _, y, z = self.gun.parts["magazine"][1]
        below = Grip("left", **BELOW, curl=40)
        holding = Grip("left", (-.014, y - .004, z - .020), (.35, .9, .25), (.75, -.25, .6), (-.20, -.24, -.40), "magazine",
                       curl=46, thumb=(-.014, y + .022, z + .012))
        pressing = Grip("left", (-.004, y - .006, z - .034), (.35, .9, .25), (.25, -.10, 1), (-.20, -.24, -.42), "magazine",
                        curl=30)
        _, y, z = self.gun.parts["slide"][1]
        racking = Grip("left", (-.012, y, z + .020), (.90, .42, -.12), (.22, -.05, -1), (-.24, -.26, -.30), "slide", curl=58,
                       thumb=(-.020, y - .030, z + .002))
        shown, racked = ((-.045, -.14, .055), (20, 44, 10)), ((-.045, -.13, .035), (12, -52, 10))
        return timed(length, dict(
            body=[(0,), (.12, *shown), (.15, *nudged(shown, (0, 0, .008), (5, -4, 0))), (.22, *shown), (.46, *shown),
                  (.52, *nudged(shown, (0, 0, .014), (4, 2, 0))), (.57, *shown), (.68, *racked),
                  (.75, *nudged(racked, (0, -.022, 0), (3, 3, 0))), (.78, *nudged(racked, (0, .014, -.004), (-3, -2, 0))),
                  (.93, (0, 0, -.004), (-1, 1, 0)), (1,)],
            magazine=[(.13,), (.17, *out(.05)), (.24, *out(.40, (14, 0, 10))), (.30, (-.10, -.14, -.42)),
                      (.36, (-.08, -.12, -.34)), (.45, *out(.085, (4, 0, 0))), (.50, *out(.020)), (.52,)],
            slide=[(.69,), (.75, (0, -stroke, 0)), (.765, (0, -stroke, 0)), (.78,)],
            left=[(0, self.support), (.14, below), (.30, below), (.37, holding), (.47, holding), (.50, pressing), (.55, pressing),
                  (.66, racking), (.76, racking), (.92, self.support)]))


class Revolver(Handgun):
    """Its parts are a "crane" that swings the "cylinder" out, the "rounds" in that, "hammer" and "trigger"."""
    muzzle_from = .23

    def cocked_shot(self, seconds, **touches):
        """touches: where the fingers that pull the trigger end."""
        pulled = Grip("right", **{**self.hand, **touches})
        # The cylinder starts a chamber back, which looks the same, so that it ends at rest.
        cocking = dict(hammer=[(.12,), (.25, STILL, (32, 0, 0)), (.30, STILL, (32, 0, 0)), (.33,)],
                       cylinder=[(0, STILL, (0, 60, 0)), (.12, STILL, (0, 60, 0)), (.27,), (.33,)],
                       trigger=[(0, STILL, (-22, 0, 0)), (.10, STILL, (-22, 0, 0)), (.22,), (.33,)],
                       right=[(0, pulled), (.10, pulled), (.22, self.ready), (.33, self.ready)])
        return shot(
            seconds,
            hip=dict(cocking, body=[(0,), (.034, (.002, -.040, .020), (15, 3, -1)), (.085, (.003, -.034, .030), (19, 4, -1)),
                                    (.20, (0, -.006, .002), (1.5, -1, .3)), (.26, (0, .002, -.002), (-1.2, 0, 0)), (.333,)]),
            aimed=dict(cocking, body=[(0,), (.03, (.001, -.034, -.010), (7, 2, -.4)),
                                      (.07, (.001, -.024, -.008), (8.5, 2.5, -.4)),
                                      (.17, (0, -.002, -.003), (.4, -.6, .1)), (.22, (0, .001, -.001), (-.4, 0, 0)), (.28,)]))

    def cylinder_reload(self):
        """Six cases fall from the opened cylinder, and six rounds in a clip go in at once."""
        safe = Grip("right", **{**self.hand, "index": (.019, .030, -.050), "thumb": (-.020, -.046, -.036)})
        opening = Grip("left", (-.040, .010, -.075), (.55, .8, .1), (.35, -.2, 1), LEFT_ELBOW, curl=38,
                       thumb=(-.046, .045, -.020))
        below = Grip("left", **BELOW, curl=40)
        loading = Grip("left", (-.040, -.058, .052), (.35, .80, -.45), (.45, -.3, -.8), (-.30, -.24, -.30), "rounds", curl=62,
                       thumb=(.006, -.008, .024))
        letting_go = Grip("left", (-.110, -.060, -.120), (.2, 1, .2), (1, -.2, -.2), LEFT_ELBOW, curl=22)
        opened = (STILL, (0, -88, 0))
        muzzle_up, muzzle_down = ((0, -.02, -.010), (46, -22, 12)), ((-.010, -.04, .035), (-8, -20, 16))
        return Clip(1.9,
                    body=[(0,), (.20, (-.010, -.03, .020), (10, -30, 8)), (.42, *muzzle_up),
                          (.50, (0, -.03, -.025), (54, -20, 12)), (.60, *muzzle_up), (.88, *muzzle_down), (1.16, *muzzle_down),
                          (1.24, (-.013, -.028, .030), (-12, -21, 17)), (1.42, (-.010, -.04, .030), (-2, -32, 12)),
                          (1.55, (-.010, -.01, .020), (6, 20, 4)), (1.72, (0, 0, -.004), (-1, -3, 0)), (1.9,)],
                    crane=[(.14,), (.28, *opened), (1.44, *opened), (1.54,)],
                    cylinder=[(1.26, STILL, (0, 0, 0)), (1.75, STILL, (0, 360, 0))],
                    rounds=[(.44,), (.52, (0, -.046, 0)), (.62, (-.02, -.20, 0), (25, 0, 20)),
                            (.72, (-.24, -.42, .04), (60, 0, 40)),
                            (.84, (-.30, -.16, .10), (0, 0, 20)), (1.06, (-.008, -.062, .004), (0, 0, 6)),
                            (1.14, (0, -.044, 0)), (1.22,)],
                    right=[(0, self.ready), (.14, safe), (1.6, safe), (1.8, self.ready)],
                    left=[(0, self.support), (.20, opening), (.44, opening), (.68, below), (.74, below), (.86, loading),
                          (1.22, loading), (1.36, letting_go), (1.48, letting_go), (1.80, self.support)])
