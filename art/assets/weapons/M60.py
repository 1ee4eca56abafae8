"""A long machine gun with a belt of bright brass that hangs from its side."""
import numpy as np
from kit.finishes import BLACK, BLUED, BRASS, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.machine_gun import BeltFed
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0700, .074
gun = Gun("M60")

# receiver: a plain box with a slanting belly
gun.plate([(-.130, .0230, .004), (.170, .0230), (.172, -.0320, .004), (.060, -.0360), (-.080, -.0360, .006),
           (-.130, -.0260, .006)],
          -.0195, .0195, PARKERISED, .0020, 2).cut(gun.box((-.04, .028, -.0010), (-.010, .112, .0300)),
                                                   gun.box((.010, .034, -.0240), (.04, .100, -.0070)))
gun.plate([(-.120, -.0060, .002), (-.120, .0050, .002), (.022, .0050, .002), (.022, -.0060, .002)], -.0212, .0212, PARKERISED,
          .0010)
frames.pins(gun, .0195, [(.160, -.0220), (.160, .0120), (.116, -.0280), (-.030, -.0270), (-.112, -.0170), (-.112, .0140)], .0038)
gun.box((-.0300, .024, -.0040), (-.0160, .116, .0010), PARKERISED, .0012)
frames.trigger(gun, -.036, PARKERISED, guard=(-.026, .052), depth=.034)
furniture.pistol_grip(gun, -.036, -.034, POLYMER, .114, 2.2)
with gun.moving("bolt", (0, .060, .004)):
    gun.box((.0190, .042, -.0010), (.0255, .104, .0080), STEEL, .0010)
    frames.handle(gun, (.0235, .096, .0035), (1, 0, -.1), .032)

# lid
with gun.moving("lid", (0, .122, .0240)):
    gun.plate([(.120, .0225), (.122, .0420, .010), (.020, .0460, .010), (-.058, .0400, .012), (-.066, .0225)], -.0190, .0190,
              PARKERISED, .0036, 2)
    gun.plate([(.006, .0420), (.010, .0530, .004), (.064, .0530, .004), (.070, .0420)], -.0130, .0130, PARKERISED, .0030, 2)
    gun.plate([(-.046, .0390), (-.044, .0560, .004), (-.020, .0560, .004), (-.014, .0420)], -.0110, .0110, BLACK, .0014)
    sights.notch(gun, -.036, .0550, SIGHT_LINE, .0100, .0030)
gun.tube((-.0205, .124, .0245), (.0205, .124, .0245), .0048, STEEL, sides=12)

# long barrel over its gas cylinder, vented hand guard, carrying handle
barrels.barrel(gun, .170, [(0, .0150), (.030, .0150), (.034, .0118), (.430, .0104), (.432, .0092), (.520, .0092)], PARKERISED)
barrels.flash_hider(gun, .684, .756, .0128, (0, 45, 90, 135))
gun.tube((0, .170, -.0270), (0, .520, -.0270), .0098, BLUED)
gun.lathe((0, .516, -.0270), (0, 1, 0), [(0, .0098), (.004, .0130), (.050, .0130), (.056, .0090)], PARKERISED, .0008, 16)
barrels.band(gun, .520, .026, -.0380, .0140, .0140, PARKERISED)
gun.loft("y", [(.174, -.0530, .0080, .0210), (.188, -.0590, .0110, .0250), (.340, -.0520, .0100, .0235),
               (.404, -.0440, .0060, .0190)],
         POLYMER, .002, 3.2, 20)
for y in np.arange(.206, .350, .0300):
    gun.plate([(y, -.0180, .003), (y, .0010, .003), (y + .018, .0010, .003), (y + .018, -.0180, .003)], -.0256, .0256, BLACK,
              .0008)
gun.tube((0, .412, .0100), (.0350, .402, .0150), .0052, PARKERISED, sides=10)  # folded aside, out of the sights
gun.lathe((.0350, .406, .0150), (.03, -1, 0), [(0, .0060), (.004, .0092), (.078, .0084), (.082, .0055)], POLYMER, .0006, 14)
gun.plate([(.610, -.0090), (.612, .0180), (.626, .0590, .003), (.638, .0590, .003), (.644, -.0090)], -.0080, .0080, PARKERISED,
          .0016)
sights.ears(gun, .626, .640, .0560, SIGHT_LINE, .0110, PARKERISED)
sights.post(gun, .633, .0570, SIGHT_LINE)

# bipod at the muzzle, its legs down
gun.lathe((0, .650, 0), (0, 1, 0), [(0, .0125), (.004, .0165), (.022, .0165), (.026, .0125)], PARKERISED, .0006, 16)
for side in (-1, 1):
    gun.plate([(.652, -.0080), (.652, -.0300, .004), (.672, -.0300, .004), (.672, -.0080)],
              side * .0100, side * .0150, PARKERISED, .0010)
    gun.tube((side * .0130, .662, -.0240), (side * .0400, .648, -.1180), .0056, PARKERISED, sides=10)
    gun.tube((side * .0390, .6485, -.1140), (side * .0500, .6430, -.1530), .0042, STEEL, sides=8)
    gun.lathe((side * .0500, .6430, -.1480), (side * .28, -.14, -1), [(0, .0070), (.008, .0100), (.014, .0080)],
              PARKERISED, .0006, 10)

# the belt: up over the tray, then down at the side in a long bow
with gun.moving("box", (-.030, .070, -.020)):
    path = [(-.0130, .0100), (-.0245, .0075), (-.0350, .0010), (-.0420, -.0095), (-.0455, -.0215), (-.0470, -.0340),
            (-.0480, -.0465),
            (-.0485, -.0590), (-.0480, -.0715), (-.0465, -.0840), (-.0435, -.0960), (-.0385, -.1075), (-.0310, -.1175),
            (-.0210, -.1245), (-.0090, -.1275), (.0035, -.1260), (.0145, -.1200)]
    for x, z in path:
        magazines.cartridge(gun, (x, .034, z), .070, .0058)
        gun.tube((x, .044, z), (x, .060, z), .0068, PARKERISED, 0, 8)

# stock in line with the bore
gun.plate([(-.124, .0200, .004), (-.200, .0240, .020), (-.352, .0240, .008), (-.360, -.1020, .010), (-.330, -.1060, .010),
           (-.250, -.0480, .040), (-.124, -.0300, .006)], -.0200, .0200, POLYMER, .0062, 3)
furniture.butt_pad(gun, -.354, -.1040, .0250, .0210, .014)
gun.plate([(-.346, .0220), (-.346, .0330, .004), (-.372, .0330, .004), (-.372, .0220)], -.0150, .0150, PARKERISED, .0014)

rifle = BeltFed(gun, SIGHT_LINE, moved(PISTOL_GRIP), fore_end=(.272, -.0560, .0245), relief=.33, front=.63)
gun.write(
    rifle, {"SHOOT": rifle.burst(.1, STROKE),
            "RELOAD": rifle.belt_change(4.2, lid=(-.010, -.024, .062), box=(-.064, .066, -.070), handle=(.048, .096, .000),
                                        stroke=STROKE)},
    muzzle=(0, .760, 0), shell=(.022, .066, -.014),
    marks=[(stamp(lettering("M60  7.62"), (-.0195, -.040, .0150), (-1, 0, 0), .0085), (.70, .70, .66))],
    skins=[{PARKERISED: PAINT.tinted(.38, .40, .27), POLYMER: PAINT.tinted(.30, .32, .21)},
           {PARKERISED: BLUED.tinted(.36, .07, .06), BRASS: GOLD, POLYMER: POLYMER.tinted(.12, .11, .11)}])
