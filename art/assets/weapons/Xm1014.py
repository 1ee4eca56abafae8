"""A shotgun that loads itself: a slim fore-end, a stock that slides on its tube, six shells in loops on its side."""
import numpy as np
from kit.finishes import BLACK, BLUED, BRASS, GOLD, PAINT, PARKERISED, PLASTIC, POLYMER, STAINLESS, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.shotgun import ShellFed
from kit.marks import lettering, stamp

SIGHT_LINE, TUBE, STROKE = .0420, -.0280, .070
AHEAD = (0, 1, 0)
gun = Gun("Xm1014")

# receiver, rounded on top, with its rail and ghost ring
gun.rail([(-.0165, -.0440), (-.0175, -.0200, .004), (-.0165, .0060, .008), (-.0095, .0200, .004), (.0095, .0200, .004),
          (.0165, .0060, .008), (.0175, -.0200, .004), (.0165, -.0440)], -.074, .164, BLUED, .0018).cut(
    gun.plate([(.048, -.0110, .005), (.048, .0080, .005), (.128, .0080, .005), (.128, -.0110, .005)], .008, .03),
    gun.box((-.0116, .058, -.06), (.0116, .152, -.024)))
with gun.moving("bolt", (0, .090, 0)):
    gun.tube((.0030, .046, -.0010), (.0030, .130, -.0010), .0126, STAINLESS, .0010, 18)
    frames.handle(gun, (.0150, .112, -.0030), (1, .1, 0), .028)
frames.pins(gun, .0172, [(-.050, -.0340), (-.008, -.0340), (.034, -.0360)], .0036)
gun.lathe((.0172, .140, -.0200), (1, 0, 0), [(0, .0050), (.0030, .0046), (.0036, .0020)], STEEL, sides=12)
furniture.accessory_rail(gun, -.064, .150, .0195, .0100, 1, BLACK)
gun.plate([(-.062, .0260), (-.060, .0330, .003), (-.030, .0330, .003), (-.024, .0260)], -.0100, .0100, BLACK, .0010)
sights.ring(gun, -.050, .0310, SIGHT_LINE, .0090, .0060)
frames.trigger(gun, -.043, BLUED, guard=(-.024, .046), depth=.031)
furniture.pistol_grip(gun, -.036, -.040, POLYMER, .108, 2.3)

# shells on the left: a plate with loops
gun.box((-.0205, .016, -.0360), (-.0170, .158, .0020), POLYMER, .0010)
for i in range(6):
    y = .026 + i * .0240
    gun.tube((-.0300, y, -.0280), (-.0300, y, -.0080), .0116, BLACK, .0008, 12)
    magazines.shotgun_shell(gun, (-.0300, y, .0160), (0, 0, -1), PLASTIC if i != 2 else PLASTIC.tinted(.14, .24, .50))
with gun.moving("round", (0, .168, TUBE)):
    magazines.shotgun_shell(gun, (0, .168, TUBE), AHEAD)

# barrel, tube with two rings, gas pistons showing behind the fore-end
barrels.barrel(gun, .160, [(0, .0145), (.04, .0126), (.470, .0112)], PARKERISED, bore=.0092)
gun.tube((0, .160, TUBE), (0, .560, TUBE), .0128, BLUED)
gun.lathe((0, .556, TUBE), AHEAD, [(0, .0146), (.018, .0146), (.024, .0080), (.034, .0080)], PARKERISED, .0008)
for side in (-1, 1):
    gun.tube((side * .0125, .396, -.0130), (side * .0125, .446, -.0130), .0058, STEEL, .0008, 12)
barrels.band(gun, .444, .020, -.0420, .0140, .0185, PARKERISED)
barrels.band(gun, .526, .014, -.0430, .0140, .0142, PARKERISED)
gun.plate([(.604, .0090), (.608, .0380, .003), (.620, .0380, .003), (.628, .0090)], -.0060, .0060, PARKERISED, .0014)
sights.ears(gun, .608, .620, .0350, SIGHT_LINE, .0100, PARKERISED)
sights.post(gun, .614, .0360, SIGHT_LINE)

# fore-end with a belly, chequered by cross grooves
gun.loft("y", [(.164, -.0440, .0060, .0180), (.176, -.0500, .0080, .0215), (.260, -.0540, .0090, .0225),
               (.360, -.0470, .0080, .0205), (.396, -.0410, .0050, .0170)], POLYMER, .002, 2.8, 20)
for y in np.arange(.214, .340, .0105):
    gun.plate([(y, -.0330, .002), (y + .006, -.0090, .002), (y + .0100, -.0090, .002), (y + .0040, -.0330, .002)], -.0232, .0232,
              POLYMER, 0)

# stock on its tube
gun.tube((0, -.270, -.0080), (0, -.070, -.0080), .0150, BLUED, .001, 18)
gun.lathe((0, -.092, -.0080), AHEAD, [(0, .0180), (.014, .0180), (.018, .0155)], PARKERISED, .0006, 20)
gun.plate([(-.166, .0120, .006), (-.290, .0120, .006), (-.300, -.1180, .008), (-.276, -.1220, .008), (-.266, -.0900, .012),
           (-.230, -.0420, .020), (-.166, -.0300, .006)], -.0185, .0185, POLYMER, .0048, 3)
furniture.butt_pad(gun, -.292, -.1200, .0140, .0195, .020)

shotgun = ShellFed(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.007), fore_end=(.290, -.0530, .0220), rest=(.146, .39, -.074))
gun.write(
    shotgun, {"SHOOT": shotgun.heavy_shot(.5, STROKE), **shotgun.shell_by_shell()},
    muzzle=(0, .634, 0), shell=(.022, .090, 0),
    marks=[(stamp(lettering("M1014"), (.0176, .002, -.0120), (1, 0, 0), .0100), (.70, .70, .66)),
           (stamp(lettering("12 GA  3 IN"), (.0176, .004, -.0250), (1, 0, 0), .0050), (.70, .70, .66))],
    skins=[{BLUED: PAINT.tinted(.47, .40, .29), POLYMER: PAINT.tinted(.38, .33, .25)},
           {BLUED: GOLD, PARKERISED: GOLD, BRASS: STEEL}])
