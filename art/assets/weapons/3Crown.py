"""Three short barrels in engraved silver, one above two, each with a crown at its mouth."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, BLUED, BRASS, GOLD, HOLLOW, PLASTIC, POLYMER, STAINLESS, STEEL, WALNUT
from kit.gun import Gun, frames, furniture, magazines, sights
from kit.gun.long_gun import STRAIGHT_STOCK
from kit.gun.specials import BreakAction
from kit.marks import lettering, stamp
from kit.sdf import step

SIGHT_LINE, AHEAD = .0380, (0, 1, 0)
SILVER = replace(STAINLESS, colour=(.54, .54, .55), dirt=.8, rough=.30)
ROOT = WALNUT.tinted(.30, .155, .09)
THREE = [(0, .0150), (-.0150, -.0110), (.0150, -.0110)]
gun = Gun("3Crown")

# action with side plates, three hammers, lever on top
gun.plate([(-.078, .0000, .010), (-.050, .0260, .010), (.052, .0290, .004), (.054, -.0300, .004), (.020, -.0420, .008),
           (-.030, -.0440, .008), (-.078, -.0400, .006)], -.0250, .0250, SILVER, .0060, 3)
for side in (-1, 1):
    gun.plate([(-.066, -.0060, .010), (-.040, .0160, .010), (.036, .0180, .008), (.042, -.0200, .008), (.000, -.0330, .010),
               (-.060, -.0300, .010)], side * .0245, side * .0266, SILVER, .0014, 2)
    gun.plate([(-.060, .0060), (-.072, .0300, .003), (-.086, .0340, .003), (-.084, .0260, .003), (-.076, .0000)], side * .0150,
              side * .0210, GOLD, .0012)
gun.plate([(-.064, .0140), (-.078, .0370, .003), (-.094, .0400, .003), (-.092, .0320, .003), (-.080, .0080)], -.0030, .0030, GOLD,
          .0012)
frames.pins(gun, .0266, [(.046, -.0240), (-.054, -.0220), (.028, .0100)], .0038, GOLD)
gun.plate([(-.040, .0260), (-.036, .0330, .003), (.000, .0320, .003), (.008, .0260)], -.0060, .0060, SILVER, .0016)
for y, x in ((.006, -.004), (.014, .004)):
    gun.bar([(y, -.042), (y - .003, -.053), (y - .001, -.061), (y + .005, -.067)], .0060, .0040, GOLD)
    gun.solids[-1].move((x, 0, 0))
gun.bar([(.046, -.038), (.050, -.056), (.040, -.074), (.010, -.077), (-.014, -.073), (-.026, -.046)], .0130, .0030, SILVER, .0010)

with gun.moving("barrels", (0, .046, -.0280)):
    for x, z in THREE:
        gun.lathe((x, .056, z), AHEAD, [(0, .0150), (.020, .0150), (.060, .0136), (.330, .0124)], SILVER, .0006, 20)
        gun.tube((x, .384, z), (x, .3868, z), .0096, HOLLOW, 0, 16)
        # the crown: a band with points that lean outwards
        gun.lathe((x, .352, z), AHEAD, [(0, .0128), (.002, .0150), (.010, .0150), (.012, .0130)], GOLD, .0005, 20)
        for angle in np.radians(range(0, 360, 60)):
            out = np.array((np.sin(angle), 0, np.cos(angle)))
            gun.lathe(np.array((x, .360, z)) + out * .0138, AHEAD + out * .18,
                      [(0, .0036), (.012, .0028), (.020, .0010), (.022, .0026),
                                                                              (.026, .0010)], GOLD, sides=6)
    gun.plate([(.058, -.0180), (.058, .0160), (.350, .0110), (.350, -.0150)], -.0050, .0050, SILVER, .0010)
    gun.plate([(.060, .0260), (.060, .0330, .002), (.350, .0300, .002), (.350, .0240)], -.0036, .0036, SILVER, .0008)
    sights.bead(gun, .336, SIGHT_LINE - .003, GOLD)
    gun.lathe((0, .050, -.0260), (0, 1, 0), [(0, .0060), (.012, .0060)], STEEL, sides=10)
    gun.loft("y", [(.066, -.0420, -.0100, .0260), (.080, -.0480, -.0060, .0305), (.180, -.0470, -.0060, .0300),
                   (.236, -.0400, -.0080, .0270), (.252, -.0320, -.0100, .0220)], ROOT, .002, 2.6, 22)
    gun.lathe((0, .244, -.0260), AHEAD, [(0, .0080), (.010, .0100), (.016, .0070), (.022, .0030)], GOLD, sides=14)
with gun.moving("rounds", (0, .060, 0), on="barrels"):
    for x, z in THREE:
        magazines.shotgun_shell(gun, (x, .0555, z), AHEAD, PLASTIC.tinted(.32, .08, .30))

# straight stock in root wood with a silver cap
gun.loft("y", [(-.072, -.0430, .0040, .0180), (-.100, -.0580, -.0110, .0165), (-.135, -.0860, -.0250, .0175),
               (-.180, -.0960, -.0250, .0180),
               (-.280, -.1270, -.0300, .0200), (-.352, -.1480, -.0330, .0205)], ROOT, .002, 2.6, 22, 3)
gun.loft("y", [(-.350, -.1490, -.0320, .0210), (-.360, -.1480, -.0330, .0204)], SILVER, .0016, 2.6, 22, 1)
gun.lathe((0, -.250, -.1180), (0, -.28, -1), [(0, .0080), (.003, .0070), (.008, .0050)], GOLD, sides=12)
for side in (-1, 1):
    gun.lathe((side * .0188, -.285, -.0800), (side, 0, 0), [(0, .0130), (.0014, .0125), (.0024, .0090), (.0030, .0020)], GOLD,
              sides=6)


def scrolls(u, v):
    """Vines engraved in the plates."""
    wave = np.abs(np.sin(u * 5.2 + np.sin(v * 6) * 1.4) * .8 - v * 2.2)
    curls = np.abs(np.sin(np.hypot((u * 1.6) % 1 - .5, v * 1.6) * 26))
    return np.maximum(step(.16, .08, wave), step(.20, .08, curls) * (np.abs(v) < .42)) * (np.abs(u) < 1.1) * (np.abs(v) < .62)


ENGRAVED = (.15, .14, .14)
shotgun = BreakAction(gun, SIGHT_LINE, STRAIGHT_STOCK, fore_end=(.160, -.0470, .0295), rest=(.146, .42, -.074))
gun.write(
    shotgun, {"SHOOT": shotgun.volley(), "RELOAD": shotgun.rounds_at_once(2.4)},
    muzzle=(0, .392, 0),
    marks=[*((stamp(scrolls, (side * .0266, -.012, -.006), (side, 0, 0), .034), ENGRAVED) for side in (-1, 1)),
           (furniture.chequering(-.118, -.056, .030, .022, -.45), (.10, .05, .03)),
           (stamp(lettering("III"), (-.0305, .150, -.0270), (-1, 0, 0), .0160), (.90, .74, .36))],
    skins=[{SILVER: BLUED, ROOT: BLACK}, {SILVER: GOLD, GOLD: STAINLESS, ROOT: POLYMER.tinted(.30, .07, .10), BRASS: STEEL}])
