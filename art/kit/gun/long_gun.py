"""Rifles, machine guns and all else with a butt at the shoulder and the left hand in front."""
from ..hand import Grip
from ..viewmodel import STILL, Clip, solid_of
from .hold import Hold, nudged, shot, timed

RIGHT_ELBOW, LEFT_ELBOW = (.17, -.40, -.24), (-.21, -.07, -.33)

# The trigger hand, on a grip of its own or round the wrist of a straight stock.
PISTOL_GRIP = dict(at=(.018, -.076, -.084), along=(.24, 1, -.02), palm=(-1, .24, 0), index=(-.001, .010, -.050),
                   thumb=(-.023, -.036, -.056))
STRAIGHT_STOCK = dict(at=(.021, -.094, -.081), along=(.17, 1, -.37), palm=(-1, .17, 0), index=(.002, .008, -.060),
                      thumb=(-.022, -.077, -.033))

# During a reload the muzzle points up past the right of the crosshair, and never across it.
OPENED, ROLLED = ((.020, .040, .030), (28, 50, 13)), ((.040, .050, .000), (18, -34, -10))
COCKED = ((.035, .045, -.010), (9, 24, 2))          # its left side shown, for a lever there


# How a powerful shot throws the muzzle up.
KICK = [(0,), (.035, (.002, -.052, .006), (4.2, 2, -.6)), (.11, (.001, -.034, .010), (5.4, 1, -.3))]


def moved(hand, y=0, z=0):
    """The same hand on a grip that sits elsewhere."""
    return {name: (value[0], value[1] + y, value[2] + z) if name in ("at", "index", "thumb") else value
            for name, value in hand.items()}


def pushed(pose, ahead):
    """A pose further from the eye, so that one sees what sits near the shoulder."""
    return nudged(pose, (0, ahead, ahead * .4), (-ahead * 80, 0, 0))


class LongGun(Hold):
    lift = 0            # degrees by which the bolt's handle is turned up before it is pulled

    def __init__(self, gun, sight_line, hand, fore_end, relief=.25, front=None, support_on="body", rest=(.146, .40, -.070),
                 upright=False):
        """hand: one of the two above; fore_end: (place along the gun, underside, half width) where the left hand takes it;
        upright: that is the middle of a grip that hangs there; relief: how far the eye is behind the trigger when it aims."""
        self.gun, self.solid = gun, solid_of(gun.mesh)
        self.ready = Grip("right", **hand, elbow=RIGHT_ELBOW, solid=self.solid)
        y, bottom, half = fore_end
        if upright:
            self.support = Grip("left", (-half - .004, y - .013, bottom), (-.20, 1, .04), (1, .20, 0), LEFT_ELBOW, support_on,
                                self.solid, thumb=(half + .006, y + .006, bottom + .030))
        else:
            self.support = Grip("left", (-half * .2, y, bottom - .001), (.84, .48, -.25), (.36, 0, .93), LEFT_ELBOW, support_on,
                                self.solid, thumb=(-half - .007, y + .052, bottom + .046))
        x, ahead, sights = rest
        super().__init__((0, -relief, sight_line), {"right": self.ready, "left": self.support}, front=front,
                         rest=((x, ahead, sights - sight_line * .9), (1.5, -3.5, 5)), run=((.13, .38, -.125), (-4, -14, 38)))

    def burst(self, seconds, stroke):
        """One of many shots in a row, with the bolt flying back."""
        cycling = [(0,), (seconds / 3, (0, -stroke, 0)), (seconds * .83,)]
        return shot(seconds,
                    hip=dict(bolt=cycling, body=[(0,), (seconds * .2, (.001, -.026, .002), (1.6, 1.2, -.2)),
                                                 (seconds * .55, (0, -.013, .002), (1, -.5, .1)), (seconds,)]),
                    aimed=dict(bolt=cycling, body=[(0,), (seconds * .2, (0, -.016, -.001), (.25, 1, 0)),
                                                   (seconds * .55, (0, -.007, -.001), (.1, -.5, 0)), (seconds,)]))

    def heavy_shot(self, length, stroke):
        """A shot that throws the muzzle up and leaves time to settle."""
        return Clip(length, body=[*KICK, (.32, (0, .004, -.002), (-.7, -.8, .2)), (length,)],
                    bolt=[(0,), (.04, (0, -stroke, 0)), (.11,)])

    def magazine_change(self, length, magazine, handle, stroke, works="bolt", left_handed=False, ahead=0):
        """The left hand rocks the magazine out and a new one in, then one of them works the bolt.

        magazine is where the palm takes it; handle is on the part that works the bolt, stroke how far that travels. ahead
        pushes a gun forward whose magazine sits near the shoulder."""
        opened = pushed(OPENED, ahead)
        rolled = COCKED if left_handed else ROLLED
        holding = Grip("left", magazine, (.12, 1, .30), (1, -.1, 0), (-.20, -.20, -.32), "magazine", curl=42,
                       thumb=(magazine[0] + .001, magazine[1] + .004, magazine[2] + .066))
        passing = Grip("left", (-.055, .17, -.085), (.35, 1, .1), (1, -.3, .4), (-.26, -.12, -.29), curl=18)
        if left_handed:
            racking = self._with_the_left(handle, works)
            hands = dict(left=[(.02, self.support), (.08, passing), (.14, holding), (.60, holding), (.71, racking),
                               (.80, racking), (.92, self.support)])
        else:
            racking = self._on_the_bolt(handle, works)
            hands = dict(left=[(.02, self.support), (.08, passing), (.14, holding), (.60, holding), (.65, passing),
                               (.71, self.support)],
                         right=[(.63, self.ready), (.73, racking), (.80, racking), (.93, self.ready)])
        worked = self._worked(stroke, .73, .785, .80, .825)
        return timed(length, dict(
            body=[(0,), (.14, *opened), (.20, *nudged(opened, (0, .005, -.008), (-2, 3, 1))), (.30, *opened),
                  (.50, *nudged(opened, (0, 0, -.004), (-1, -3, -1))), (.57, *opened),
                  (.60, *nudged(opened, (.004, 0, .014), (3, 2, 0))), (.72, *rolled),
                  (.79, *nudged(rolled, (0, -.020, 0), (3, -3, 1))), (.83, *nudged(rolled, (0, .010, -.005), (-2, 3, -1))),
                  (.95, (0, 0, -.004), (-.6, 2, 0)), (1,)],
            magazine=[(.15,), (.20, (0, .004, -.006), (17, 0, 0)), (.27, (-.02, .02, -.13), (28, 8, 0)),
                      (.35, (-.04, -.12, -.42), (5, 20, 0)), (.40, (-.04, -.12, -.42), (5, 20, 0)),
                      (.49, (-.006, .01, -.055), (22, 4, 0)), (.54, (0, .003, -.005), (16, 0, 0)),
                      (.56, (0, .003, -.005), (16, 0, 0)), (.595,)],
            **{part: worked for part in {"bolt", works}}, **hands))

    def magazine_from_above(self, length, magazine, tilted=((.035, .030, -.030), (2, -9, -4))):
        """magazine: where the left palm takes it; tilted: how the gun is held meanwhile."""
        taking = Grip("left", magazine, (.85, .45, -.10), (.30, -.1, -1), (-.26, -.24, -.30), "magazine", curl=44)
        lifted, away = ((-.030, -.010, .060), (8, -10, 0)), ((-.24, -.20, -.40), (30, -40, 0))
        return timed(length, dict(
            body=[(0,), (.16, *tilted), (.22, *nudged(tilted, (0, 0, .006), (2, 0, 0))), (.55, *tilted),
                  (.62, *nudged(tilted, (0, 0, -.014), (-4, 2, 0))), (.70, *tilted), (.92, (0, 0, -.003), (-.5, 1, 0)), (1,)],
            magazine=[(.18,), (.25, *lifted), (.36, *away), (.42, *away), (.54, *lifted), (.61,)],
            left=[(.02, self.support), (.16, taking), (.66, taking), (.84, self.support)]))

    @staticmethod
    def _on_the_bolt(handle, part="bolt"):
        x, y, z = handle
        return Grip("right", (x + .026, y - .030, z - .020), (-.1, 1, .35), (-1, -.1, .2), (.26, -.22, -.20), part, curl=58)

    @staticmethod
    def _with_the_left(handle, part):
        x, y, z = handle
        return Grip("left", (x - .026, y - .030, z - .020), (.1, 1, .35), (1, -.1, .2), (-.22, -.10, -.33), part, curl=58)

    def _worked(self, stroke, start, back, release, end):
        """Keys of a bolt that is pulled and let go."""
        lifted, pulled = (STILL, (0, -self.lift, 0)), ((0, -stroke, 0), (0, -self.lift, 0))
        return [(start,), (start + (back - start) * .3, *lifted), (back, *pulled), (release, *pulled),
                (release + (end - release) * .7, *lifted), (end,)]


class BoltAction(LongGun):
    """Its bolt turns about the bore and is worked by hand after each shot."""
    lift = 62

    def bolt_shot(self, handle, stroke, length=1.2):
        racking = self._on_the_bolt(handle)
        return Clip(length, body=[*KICK, (.30, (0, .002, -.002), (-.5, -.8, .2)), (.42, (.004, .004, .004), (4, -9, -2)),
                                  (.56, (.004, -.014, .006), (6, -12, -2)), (.70, (.003, .008, .002), (3, -8, -1)),
                                  (.86, (0, 0, -.002), (-.4, 1, 0)), (length,)],
                    bolt=self._worked(stroke, .40, .56, .60, .76),
                    right=[(.18, self.ready), (.38, racking), (.77, racking), (.96, self.ready)])
