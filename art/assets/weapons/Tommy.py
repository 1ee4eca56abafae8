"""A gangster's submachine gun: a drum of fifty rounds, a finned barrel, three pieces of polished walnut."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLUED, BRASS, GOLD, PARKERISED, POLYMER, STAINLESS, STEEL, WALNUT
from kit.gun import Gun, barrels, frames, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0520, .060
AHEAD = (0, 1, 0)
POLISHED = replace(WALNUT, colour=(.40, .215, .115), worn=(.60, .40, .24), rough=.38, streaks=.30)
gun = Gun("Tommy")

# receiver, its slotted top with the actuator's knob, frame below
gun.plate([(-.100, .0180, .006), (.150, .0240, .004), (.154, -.0180, .004), (-.100, -.0180, .004)], -.0165, .0165, BLUED, .0026,
          2).cut(
    gun.box((-.0042, .000, .0080), (.0042, .132, .04)),
    gun.plate([(.046, -.0080, .003), (.046, .0080, .003), (.092, .0080, .003), (.092, -.0080, .003)], .010, .04))
gun.plate([(-.096, -.0160), (.060, -.0160), (.060, -.0350, .004), (-.028, -.0370, .004), (-.096, -.0320, .006)], -.0150, .0150,
          BLUED, .0020, 2)
with gun.moving("bolt", (0, .100, .010)):
    gun.box((-.0034, .020, -.0060), (.0110, .126, .0090), STEEL, .0010)
    gun.box((-.0034, .098, .0060), (.0034, .116, .0290), STEEL, .0008)
    gun.lathe((0, .107, .0270), (0, 0, 1), [(0, .0050), (.002, .0088), (.010, .0088), (.012, .0060)], STEEL, .0006, 16)
gun.lathe((-.0150, -.010, -.0260), (-1, 0, 0), [(0, .0060), (.0030, .0056), (.0036, .0030)], PARKERISED, sides=12)
gun.plate([(-.012, -.0285, .002), (-.012, -.0235, .002), (.012, -.0220, .002), (.012, -.0260, .002)], -.0198, -.0160, PARKERISED,
          .0008)
gun.lathe((-.0150, -.046, -.0240), (-1, 0, 0), [(0, .0060), (.0030, .0056), (.0036, .0030)], PARKERISED, sides=12)
frames.pins(gun, .0150, [(.048, -.0260), (-.086, -.0250)], .0036)
frames.trigger(gun, -.036, BLUED, guard=(-.024, .046), depth=.030)

# walnut grips: one behind the trigger, one in front with a swell for each finger
gun.loft("z", [(-.032, -.064, -.018, .0155), (-.048, -.066, -.022, .0150), (-.070, -.078, -.030, .0160),
               (-.096, -.092, -.042, .0165),
               (-.122, -.102, -.054, .0160), (-.132, -.100, -.060, .0120)], POLISHED, .0016, 2.3, 18)
gun.plate([(.150, -.0080), (.150, -.0230, .004), (.250, -.0230, .004), (.254, -.0080)], -.0120, .0120, BLUED, .0016)
gun.loft("y", [(.172, -.0340, -.0120, .0160), (.180, -.0380, -.0100, .0190), (.240, -.0360, -.0100, .0180),
               (.250, -.0310, -.0120, .0150)],
         POLISHED, .001, 2.8, 16)
swells = [(z, .192 + dip, .226 - dip, .0142 - dip * .5) for z in np.arange(-.046, -.116, -.0185)
          for dip, z in ((.0030, z), (0, z - .009))]
gun.loft("z", [(-.032, .186, .232, .0160), *swells, (-.128, .196, .222, .0125)], POLISHED, .001, 2.3, 16, 1)

# barrel with cooling fins and its slanted compensator
barrels.barrel(gun, .150, [(0, .0135), (.030, .0120), (.180, .0092), (.270, .0085)], BLUED)
for y in np.arange(.262, .360, .0066):
    gun.lathe((0, y, 0), AHEAD, [(0, .0092), (.0006, .0146), (.0026, .0146), (.0032, .0092)], BLUED, sides=20)
gun.tube((0, .412, 0), (0, .462, 0), .0125, PARKERISED, .0010, 18).cut(
    gun.tube((0, .40, 0), (0, .47, 0), .0066, sides=12),
    *(gun.plate([(y, .0010), (y + .006, .0010), (y + .010, .02), (y + .004, .02)], -.03, .03) for y in (.420, .431, .442)))
gun.plate([(.436, .0100), (.440, .0540, .003), (.448, .0540, .003), (.456, .0100)], -.0022, .0022, PARKERISED, .0006)
sights.bead(gun, .441, SIGHT_LINE + .0005)
gun.plate([(-.086, .0170), (-.084, .0270, .003), (-.050, .0270, .003), (-.046, .0190)], -.0110, .0110, PARKERISED, .0012)
sights.ring(gun, -.074, .0260, SIGHT_LINE, .0090, .0064, PARKERISED)
for side in (-1, 1):
    gun.plate([(-.082, .0260), (-.080, .0520, .006), (-.066, .0520, .006), (-.058, .0260)], side * .0098, side * .0118,
              PARKERISED, .0006)

# the drum, with its winding key in front
with gun.moving("magazine", (0, .088, -.020)):
    gun.lathe((0, .062, -.0860), AHEAD, [(0, .0660), (.003, .0710), (.045, .0710), (.048, .0660)], BLUED, .0008, 36)
    for y, way in ((.0625, -1), (.1095, 1)):
        gun.lathe((0, y, -.0860), (0, way, 0), [(0, .0600), (.0016, .0580), (.0016, .0420), (.0030, .0400), (.0030, .0180),
                                                (.0050, .0160)],
                  PARKERISED, sides=32)
    for angle in range(0, 360, 45):
        gun.box((-.0030, .0580, -.0060), (.0030, .0640, .0060), BLUED, .0010).move((0, 0, -.0860), (0, angle, 0))
        gun.solids[-1].move((.0500 * np.sin(np.radians(angle)), 0, .0500 * np.cos(np.radians(angle))))
    gun.box((-.0150, .1130, -.0890), (.0150, .1190, -.0830), STEEL, .0012)
    gun.plate([(.060, -.0080), (.058, -.0260), (.114, -.0260), (.112, -.0080)], -.0130, .0130, BLUED, .0014)

# stock
gun.loft("y", [(-.092, -.0320, .0060, .0140), (-.130, -.0360, -.0030, .0150), (-.180, -.0560, -.0110, .0170),
               (-.280, -.0960, -.0220, .0190), (-.356, -.1260, -.0300, .0195)], POLISHED, .002, 2.8, 20, 3)
gun.loft("y", [(-.354, -.1270, -.0290, .0200), (-.362, -.1270, -.0290, .0196)], BLUED, .0014, 2.8, 20, 1)
gun.bar([(-.250, -.0840), (-.252, -.1010), (-.276, -.1100), (-.280, -.0950)], .0060, .0034, STEEL)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.008, z=-.006), fore_end=(.209, -.080, .0145), relief=.32, upright=True)
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 12, STROKE),
            "RELOAD": rifle.magazine_change(2.6, magazine=(-.072, .082, -.100), handle=(.004, .108, .040), stroke=STROKE)},
    muzzle=(0, .466, 0), shell=(.018, .066, .002),
    marks=[(stamp(lettering("CALIBRE .45"), (-.0165, .092, .0060), (-1, 0, 0), .0066), (.70, .68, .62)),
           (stamp(lettering("No 1928"), (-.0165, .092, -.0050), (-1, 0, 0), .0050), (.70, .68, .62))],
    skins=[{BLUED: STAINLESS, POLISHED: POLYMER}, {BLUED: GOLD, POLISHED: POLYMER.tinted(.82, .78, .68), PARKERISED: BRASS}])
