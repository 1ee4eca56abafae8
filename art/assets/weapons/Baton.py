"""A police baton with a side handle, for the developers' range."""
import numpy as np
from kit.finishes import POLYMER, RUBBER, STEEL
from kit.gun import Gun
from kit.gun.hold import Hold, nudged, timed
from kit.hand import Grip
from kit.marks import lettering, stamp
from kit.viewmodel import solid_of

UP = (0, 0, 1)
gun = Gun("Baton", pivot=(0, 0, 0))
gun.lathe((0, 0, -.075), UP, [(0, .0120), (.004, .0160), (.014, .0160), (.020, .0135), (.135, .0135), (.142, .0165),
                              (.150, .0165)], RUBBER, .0004, 20)
for z in np.arange(-.050, .058, .012):
    gun.lathe((0, 0, z), UP, [(0, .0132), (.002, .0150), (.006, .0150), (.008, .0132)], RUBBER, sides=20)
gun.lathe((0, 0, .075), UP, [(0, .0125), (.420, .0135), (.440, .0130), (.452, .0060)], POLYMER, .0004, 22)
gun.lathe((0, .012, .090), (0, 1, 0), [(0, .0100), (.012, .0095), (.078, .0105), (.092, .0150), (.104, .0130), (.110, .0060)],
          POLYMER, .0004, 16)
gun.lathe((0, 0, .080), UP, [(0, .0150), (.024, .0150)], STEEL, .0008, 20)


class Club(Hold):
    """One hand swings it, the other stays down."""

    def __init__(self, solid):
        right = Grip("right", (.012, -.012, .005), (.25, 1, .1), (-1, .25, 0), (.16, -.42, -.26), solid=solid)
        left = Grip("left", (-.20, -.20, -.44), (.4, 1, .2), (.6, 0, -1), (-.30, -.44, -.56), "root", curl=40)
        super().__init__((0, -.62, .10), {"right": right, "left": left}, rest=((.20, .60, -.17), (-28, 6, -8)),
                         run=((.22, .56, -.26), (-10, 4, -20)))


def swing(length, raised, through):
    """Up, down through the target, and back."""
    followed = nudged(through, (0, .01, -.02), (-8, 0, 0))
    return timed(length, dict(body=[(0,), (.26, *raised), (.40, *through), (.50, *followed), (.80, (0, 0, -.01), (2, 0, 0)),
                                    (1,)]))


club = Club(solid_of(gun.mesh))
gun.write(
    club,
    {"ATTACK1": swing(.6, ((.04, -.10, .16), (62, 0, -16)), ((-.12, .16, .02), (-52, 10, 26))),
     "ATTACK2": swing(.55, ((-.26, .02, .10), (18, 0, 74)), ((.06, .14, .02), (-34, 0, -46))),
     "ATTACK3": swing(.75, ((-.06, -.12, .22), (84, 0, 6)), ((-.14, .22, -.04), (-72, 0, 8)))},
    muzzle=(0, 0, .52), marks=[(stamp(lettering("POLICE"), (-.0130, 0, .300), (-1, 0, 0), .0120), (.80, .80, .78))])
