"""A slab of a shotgun: everything inside one tall shell, with the mouths of two magazine tubes above the muzzle."""
import numpy as np
from kit.finishes import BLACK, BLUED, GLASS, GOLD, HOLLOW, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.shotgun import PumpGun
from kit.marks import lettering, stamp

SIGHT_LINE, TOP, TUBES, APART = .0990, .0680, .0330, .0130
AHEAD = (0, 1, 0)
SHELL = POLYMER.tinted(.235, .245, .215)
gun = Gun("UTS15", pivot=(0, -.10, -.04))

# the shell, with doors over the tubes and a port low on the right
gun.plate([(-.336, .0460, .012), (-.250, .0600, .020), (.330, .0600, .008), (.360, .0440, .006), (.360, .0040, .006),
           (.330, -.0180, .008),
           (.112, -.0220, .006), (.060, -.0360, .006), (-.080, -.0400), (-.170, -.0420), (-.240, -.0760, .030),
           (-.310, -.1000, .012), (-.340, -.0960, .010)], -.0265, .0265, SHELL, .0068, 3).cut(
    gun.plate([(-.120, -.0180, .004), (-.120, .0040, .004), (-.050, .0040, .004), (-.050, -.0180, .004)], .014, .04))
with gun.moving("bolt", (0, -.085, -.007)):
    gun.box((.0060, -.126, -.0200), (.0185, -.044, .0060), STEEL, .0014)
for side in (-1, 1):
    gun.plate([(-.060, .0200, .004), (-.060, .0460, .004), (.060, .0460, .004), (.060, .0200, .004)], side * .0258, side * .0286,
              BLACK, .0014, 2)
    gun.tube((side * .0275, -.050, .0460), (side * .0275, .050, .0460), .0028, STEEL, sides=8)
    for y in np.arange(.092, .320, .0250):
        gun.plate([(y, .0120, .003), (y + .010, .0460, .003), (y + .0200, .0460, .003), (y + .0100, .0120, .003)], side * .0258,
                  side * .0284, SHELL, .0012)
    gun.plate([(-.310, .0260, .008), (-.190, .0400, .008), (-.180, .0060, .008), (-.230, -.0420, .014), (-.310, -.0660, .010)],
              side * .0258, side * .0284, SHELL, .0020, 2)
frames.pins(gun, .0265, [(-.150, .0280), (-.150, -.0240), (.076, .0040), (.344, .0240)], .0044)
furniture.butt_pad(gun, -.332, -.0980, .0440, .0240, .018)

# front: two tubes above the barrel's choke, a lamp between them
for side in (-1, 1):
    gun.lathe((side * APART, .352, TUBES), AHEAD, [(0, .0120), (.088, .0120), (.090, .0105)], PARKERISED, .0005, 18)
    gun.tube((side * APART, .440, TUBES), (side * APART, .4425, TUBES), .0090, HOLLOW, 0, 14)
barrels.barrel(gun, .340, [(0, .0135), (.052, .0125), (.054, .0150), (.100, .0150)], PARKERISED, bore=.0092)
gun.solids[-1].cut(*(gun.box((-.03, y, -.0026), (.03, y + .010, .0026)).move(turn=(0, angle, 0)) for y in (.404, .420)
                     for angle in (0, 90)))
gun.lathe((0, .350, .0500), AHEAD, [(0, .0070), (.014, .0070), (.014, .0058), (.011, .0055)], BLACK, .0004, 14)
gun.lathe((0, .3615, .0500), AHEAD, [(0, .0056), (.001, .0030)], GLASS, sides=12)

# top rail with folding sights
gun.rail([(-.0150, .0560), (-.0105, TOP), (.0105, TOP), (.0150, .0560)], -.200, .330, SHELL, .0012)
furniture.accessory_rail(gun, -.198, .328, TOP - .0005, .0105, 1, BLACK)
sights.ring(gun, -.176, TOP + .004, SIGHT_LINE)
sights.ears(gun, .294, .306, TOP + .004, SIGHT_LINE, .0100, BLACK)
sights.post(gun, .300, TOP + .004, SIGHT_LINE)
gun.plate([(.284, TOP + .005), (.284, TOP + .0120, .002), (.318, TOP + .0135, .003), (.318, TOP + .005)], -.0120, .0120, BLACK,
          .0010)

# grip, guard, and the pump below the shell
frames.trigger(gun, -.038, BLACK, guard=(-.026, .052), depth=.032)
furniture.pistol_grip(gun, -.036, -.036, SHELL, .108, 2.3)
with gun.moving("pump", (0, .220, -.030)):
    gun.box((-.0110, .120, -.0260), (.0110, .330, -.0180), STEEL, .0010)
    gun.loft("y", [(.140, -.0500, -.0200, .0200), (.152, -.0600, -.0190, .0245), (.220, -.0560, -.0190, .0235),
                   (.300, -.0600, -.0190, .0245), (.316, -.0480, -.0200, .0190)], BLACK, .002, 3.4, 20)
    for y in np.arange(.172, .296, .0150):
        gun.plate([(y, -.0500, .002), (y, -.0270, .002), (y + .0075, -.0270, .002), (y + .0075, -.0500, .002)], -.0258, .0258,
                  BLACK, .0010)
with gun.moving("round", (-.016, -.030, .0330)):
    magazines.shotgun_shell(gun, (-.0130, -.030, .0330), AHEAD)

shotgun = PumpGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.003), fore_end=(.226, -.0580, .0240), stroke=.074, ahead=.07,
                  rest=(.154, .47, -.054))
gun.write(
    shotgun, {"SHOOT": shotgun.pumped_shot(), **shotgun.shell_by_shell()},
    muzzle=(0, .444, 0), shell=(.028, -.084, -.006),
    marks=[(stamp(lettering("UTS-15"), (-.0284, .000, .0330), (-1, 0, 0), .0130), (.82, .82, .78)),
           (stamp(lettering("12 GA"), (-.0265, .030, -.0050), (-1, 0, 0), .0090), (.70, .72, .62))],
    skins=[{SHELL: PAINT.tinted(.55, .47, .34)}, {SHELL: POLYMER.tinted(.62, .30, .06), BLACK: BLUED, PARKERISED: GOLD}])
