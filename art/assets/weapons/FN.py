"""A police pump gun in plain grey, with a lamp under the barrel and a rifle's sights."""
import numpy as np
from kit.finishes import BLACK, BLUED, GLASS, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.shotgun import PumpGun
from kit.marks import lettering, stamp

SIGHT_LINE, TUBE = .0400, -.0270
AHEAD = (0, 1, 0)
GREY, DARK = BLUED.tinted(.40, .41, .42), POLYMER.tinted(.25, .255, .265)
gun = Gun("FN")

# receiver
gun.plate([(-.076, .0060, .010), (-.050, .0200, .012), (.156, .0200, .004), (.158, -.0420, .003), (.040, -.0440),
           (-.076, -.0420, .006)],
          -.0170, .0170, GREY, .0046, 3).cut(
    gun.plate([(.054, -.010, .005), (.054, .0100, .005), (.134, .0100, .005), (.134, -.010, .005)], .008, .03),
    gun.box((-.0112, .055, -.06), (.0112, .150, -.022)))
with gun.moving("bolt", (0, .090, 0)):
    gun.box((.0040, .050, -.0080), (.0150, .130, .0080), STEEL, .0015)
gun.plate([(.010, -.0240, .004), (.010, -.0100, .004), (.036, -.0100, .004), (.036, -.0240, .004)], -.0190, -.0160, GREY, .0010)
frames.pins(gun, .0170, [(-.052, -.0320), (-.012, -.0320), (.030, -.0340)], .0036)
furniture.accessory_rail(gun, -.030, .120, .0195, .0100, 1, BLACK)
sights.ring(gun, -.018, .0240, SIGHT_LINE, .0084, .0056)
for side in (-1, 1):
    gun.plate([(-.026, .0250), (-.024, .0430, .003), (-.008, .0430, .003), (-.002, .0250)], side * .0095, side * .0118, BLACK,
              .0006)
frames.trigger(gun, -.043, DARK, guard=(-.024, .044), depth=.031)
with gun.moving("round", (0, .165, TUBE)):
    magazines.shotgun_shell(gun, (0, .165, TUBE), AHEAD)

# barrel and long magazine tube, clamped together
barrels.barrel(gun, .156, [(0, .0142), (.05, .0122), (.452, .0116)], GREY, bore=.0092)
gun.tube((0, .156, TUBE), (0, .600, TUBE), .0126, GREY)
gun.lathe((0, .598, TUBE), AHEAD, [(0, .0146), (.016, .0146), (.022, .0095)], BLACK, .0008)
barrels.band(gun, .520, .024, -.0430, .0150, .0150, BLACK)
for z in (-.0134, -.0020):
    gun.tube((.0120, .532, z - .006), (.0185, .532, z - .006), .0036, STEEL, .0004, 8)
gun.plate([(.576, .0100), (.584, .0360, .003), (.598, .0360, .003), (.604, .0100)], -.0065, .0065, BLACK, .0014)
sights.ears(gun, .584, .598, .0330, SIGHT_LINE, .0100, BLACK)
sights.post(gun, .591, .0340, SIGHT_LINE)

# lamp on the clamp
gun.lathe((0, .500, -.0560), AHEAD, [(0, .0090), (.004, .0110), (.050, .0110), (.058, .0145), (.082, .0145), (.082, .0125),
                                     (.078, .0120)],
          BLACK, .0008, 20)
gun.lathe((0, .577, -.0560), AHEAD, [(0, .0118), (.002, .0080), (.003, .0030)], GLASS, sides=16)
gun.box((-.0070, .518, -.0480), (.0070, .546, -.0380), BLACK, .0012)

# fore-end: smooth, with a waist and three panels
with gun.moving("pump", (0, .34, TUBE)):
    gun.box((-.0142, .154, -.0190), (.0142, .250, -.0120), STEEL, .0006)
    gun.loft("y", [(.236, -.0440, -.0080, .0190), (.248, -.0520, -.0040, .0245), (.300, -.0500, -.0040, .0235),
                   (.350, -.0460, -.0050, .0215),
                   (.410, -.0510, -.0040, .0240), (.438, -.0520, -.0040, .0240), (.448, -.0450, -.0080, .0195)], DARK, .002, 3.2,
             20)
    for y in np.arange(.276, .410, .0150):
        gun.plate([(y, -.0370, .002), (y, -.0150, .002), (y + .0070, -.0150, .002), (y + .0070, -.0370, .002)], -.0246, .0246,
                  DARK, .0009)

# stock in one piece with its grip
gun.plate([(-.070, .0020, .004), (-.120, -.0040, .020), (-.330, -.0160, .010), (-.340, -.1300, .010), (-.312, -.1340, .010),
           (-.180, -.0800, .050), (-.120, -.0560, .016), (-.070, -.0440, .004)], -.0190, .0190, DARK, .0062, 3)
gun.loft("z", [(-.036, -.076, -.018, .0160), (-.056, -.074, -.024, .0162), (-.088, -.088, -.038, .0170),
               (-.126, -.108, -.058, .0165), (-.138, -.108, -.066, .0130)], DARK, .002, 2.5, 18)
furniture.butt_pad(gun, -.334, -.1320, -.0150, .0200, .022)
for side in (-1, 1):
    gun.lathe((side * .0185, -.290, -.0940), (side, 0, 0), [(0, .0065), (.0018, .0060), (.0008, .0030)], STEEL, sides=12)

shotgun = PumpGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.004, z=-.008), fore_end=(.330, -.0500, .0235), stroke=.082,
                  rest=(.146, .39, -.074))
gun.write(
    shotgun, {"SHOOT": shotgun.pumped_shot(), **shotgun.shell_by_shell()},
    muzzle=(0, .610, 0), shell=(.020, .092, 0),
    marks=[(stamp(lettering("POLICE"), (-.0170, .096, -.0060), (-1, 0, 0), .0140, worn=.4), (.88, .88, .86)),
           (stamp(lettering("FN  12 GA"), (-.0170, .096, -.0230), (-1, 0, 0), .0060), (.80, .80, .78))],
    skins=[{GREY: PAINT.tinted(.20, .27, .38), DARK: POLYMER}, {GREY: GOLD, DARK: POLYMER.tinted(.13, .13, .14),
                                                                PARKERISED: GOLD}])
