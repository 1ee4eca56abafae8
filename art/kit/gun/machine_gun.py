"""Machine guns: fed by a belt, or with barrels that spin."""
from ..hand import Grip
from ..viewmodel import STILL
from .hold import nudged, shot, timed
from .long_gun import ROLLED, LongGun

LIFTED = ((.010, .085, .005), (20, 32, 5))


class BeltFed(LongGun):
    """Its "lid" is hinged at the front, and the "box" brings its belt along."""

    def belt_change(self, length, lid, box, handle, stroke):
        """lid and box: where the left palm takes them; handle and stroke: those of the bolt."""
        lifting = Grip("left", lid, (.80, .55, -.10), (.25, -.1, -1), (-.30, -.20, -.22), "lid", curl=38)
        above = Grip("left", nudged((lid,), (-.02, .02, .055))[0], (.80, .55, -.10), (.25, -.1, -1), (-.30, -.20, -.22), curl=20)
        holding = Grip("left", box, (.20, 1, .12), (1, -.1, .35), (-.24, -.22, -.34), "box", curl=34)
        away = ((-.10, -.12, -.46), (10, 20, 0))
        racking = self._on_the_bolt(handle)
        return timed(length, dict(
            body=[(0,), (.08, *LIFTED), (.13, *nudged(LIFTED, (0, 0, -.008), (-3, 2, 0))), (.19, *LIFTED), (.44, *LIFTED),
                  (.48, *nudged(LIFTED, (.003, 0, .010), (2, 3, 0))), (.60, *LIFTED),
                  (.63, *nudged(LIFTED, (0, 0, -.014), (-4, 0, 0))),
                  (.74, *ROLLED), (.81, *nudged(ROLLED, (0, -.020, 0), (3, -3, 1))),
                  (.85, *nudged(ROLLED, (0, .010, -.005), (-2, 3, -1))), (.96, (0, 0, -.004), (-.6, 2, 0)), (1,)],
            lid=[(.09,), (.115, STILL, (-22, 0, 0)), (.15, STILL, (-66, 0, 0)), (.165, STILL, (-62, 0, 0)),
                 (.56, STILL, (-62, 0, 0)), (.595, STILL, (-25, 0, 0)), (.625,)],
            box=[(.21,), (.25, (-.03, .004, -.055), (0, 10, 0)), (.31, *away), (.37, *away),
                 (.45, (-.022, .004, -.030), (0, 8, 0)), (.48,)],
            bolt=self._worked(stroke, .76, .81, .825, .85),
            left=[(.02, self.support), (.085, lifting), (.115, lifting), (.20, holding), (.49, holding), (.585, above),
                  (.625, lifting), (.64, lifting), (.71, self.support)],
            right=[(.66, self.ready), (.755, racking), (.825, racking), (.94, self.ready)]))


class Rotary(LongGun):
    """Its "barrels" turn by one at each shot, about the bore."""

    def spinning_burst(self, seconds, barrels=6):
        def turned_by(*keys):
            return [(time * seconds, STILL, (0, 360 / barrels * count, 0)) for time, count in keys]

        shaking = [(0,), (seconds * .3, (.001, -.010, .001), (.5, .7, -.2)),
                   (seconds * .7, (-.0006, -.005, .0004), (.2, -.6, .1)), (seconds,)]
        return shot(seconds, hip=dict(body=shaking, barrels=turned_by((0, 0), (1, 1), (3.5, 2))),
                    aimed=dict(body=shaking, barrels=turned_by((0, 2), (1, 3))))
