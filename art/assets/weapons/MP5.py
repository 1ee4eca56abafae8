"""A short submachine gun: a cocking tube over the barrel, a thin curved magazine, a stock that slides on two rods."""
import numpy as np
from kit.finishes import BLUED, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, SIGHT_PAINT, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, TUBE, STROKE = .0560, .0265, .058
gun = Gun("MP5")

# stamped receiver with its pressed-in ridges, ejection port at the right
gun.rail([(-.0150, -.0160), (-.0165, -.0040, .004), (-.0140, .0120, .006), (-.0125, .0330, .009), (.0125, .0330, .009),
          (.0140, .0120, .006), (.0165, -.0040, .004), (.0150, -.0160)], -.090, .160, BLUED, .0012).cut(
    gun.plate([(.040, -.002, .004), (.040, .016, .004), (.086, .016, .004), (.086, -.002, .004)], .010, .03))
for side in (-1, 1):
    for start, end in ((-.076, .024), (.100, .150)):
        gun.plate([(start, -.0020, .002), (start, .0040, .002), (end, .0040, .002), (end, -.0020, .002)], side * .0140,
                  side * .0176, BLUED, .0012)
gun.loft("y", [(-.096, -.0170, .0330, .0135), (-.088, -.0190, .0350, .0160)], PARKERISED, .0015, 3.4, 16, 1)
with gun.moving("bolt", (0, .06, .006)):
    gun.tube((0, .020, .006), (0, .112, .006), .0125, STEEL, .0010, 18)

# barrel with its lugs under the cocking tube, whose lever folds forward at the left
barrels.barrel(gun, .150, [(0, .0088), (.190, .0088), (.192, .0074), (.214, .0074), (.216, .0084), (.232, .0084)], PARKERISED)
for angle in (90, 210, 330):
    gun.box((-.0025, .350, .0068), (.0025, .358, .0108), PARKERISED, .0005).move(turn=(0, angle, 0))
gun.tube((0, .150, TUBE), (0, .338, TUBE), .0108, BLUED, .0008, 18).cut(
    gun.box((-.03, .236, TUBE - .0030), (-.004, .318, TUBE + .0030)))
gun.lathe((0, .337, TUBE), (0, 1, 0), [(0, .0090), (.004, .0090), (.006, .0050)], PARKERISED, sides=14)
with gun.moving("lever", (-.012, .300, TUBE)):
    gun.box((-.0130, .286, TUBE - .0026), (-.0040, .308, TUBE + .0026), STEEL, .0008)
    gun.lathe((-.0125, .300, TUBE), (-1, .35, .25), [(0, .0036), (.010, .0036), (.014, .0056), (.026, .0056), (.029, .0036)],
              POLYMER, sides=12)

# trigger housing in one piece with the grip, its three bullet marks, the catch of the magazine
gun.plate([(-.096, -.0120), (.074, -.0120), (.074, -.0340, .005), (.052, -.0360), (-.026, -.0360), (-.088, -.0300, .008)],
          -.0172, .0172, POLYMER, .0024, 2)
gun.lathe((-.0170, -.010, -.0230), (-1, 0, 0), [(0, .0068), (.0030, .0062), (.0035, .0040)], PARKERISED, sides=14)
gun.plate([(-.014, -.0260, .002), (-.014, -.0200, .002), (.014, -.0185, .002), (.014, -.0225, .002)], -.0216, -.0180, PARKERISED,
          .0008)
for y, colour in ((-.034, (.86, .86, .82)), (-.042, (.75, .12, .08)), (-.050, (.75, .12, .08))):
    gun.plate([(y, -.0250), (y, -.0215), (y + .0048, -.0215, .002), (y + .0048, -.0250, .002)], -.01755, -.0171,
              SIGHT_PAINT.tinted(*colour), 0)
frames.pins(gun, .0172, [(-.084, -.0210), (.062, -.0190)], .0038)
frames.trigger(gun, -.034, BLUED, guard=(-.026, .046), depth=.027)
furniture.pistol_grip(gun, -.033, -.032, POLYMER, .108, 2.3)
gun.plate([(.074, -.0140), (.132, -.0140), (.130, -.0360, .004), (.078, -.0390, .004)], -.0148, .0148, BLUED, .0016).cut(
    gun.box((-.0095, .082, -.05), (.0095, .124, -.02)))
gun.bar([(.070, -.0330), (.072, -.0480), (.066, -.0560)], .014, .0032, PARKERISED)

with gun.moving("magazine", (0, .116, -.036)):
    magazines.magazine(gun, (.103, -.022), .196, lean=1, bend=30, depth=.036, half=.0088, ribs=(.2, -.3), finish=BLUED,
                       floor=PARKERISED)
    magazines.pistol_round(gun, (0, .090, -.018))

# broad fore-end, hooded front sight, drum of the rear one
ribs = [(y + dy, -.0400 + dip, .0140, .0235 - dip) for y in np.arange(.182, .290, .0150)
        for dy, dip in ((0, 0), (.0100, 0), (.0122, .0018))]
gun.loft("y", [(.158, -.0310, .0130, .0185), (.168, -.0380, .0140, .0225), *ribs, (.304, -.0400, .0140, .0235),
               (.312, -.0330, .0120, .0190)], POLYMER, 0, 3.2, 18, 1)
gun.plate([(.316, -.0130), (.314, .0400, .003), (.330, .0440, .003), (.336, .0360), (.334, -.0130, .003)], -.0120, .0120, BLUED,
          .0020, 2)
gun.tube((0, .314, SIGHT_LINE), (0, .330, SIGHT_LINE), .0128, BLUED, .0004, 24).cut(
    gun.tube((0, .300, SIGHT_LINE), (0, .340, SIGHT_LINE), .0108, sides=24))
sights.post(gun, .322, .0420, SIGHT_LINE)
gun.plate([(-.066, .0330), (-.064, .0420, .003), (-.030, .0420, .003), (-.024, .0330)], -.0100, .0100, PARKERISED, .0014)
gun.tube((-.0100, -.047, .0480), (.0100, -.047, .0480), .0042, STEEL, sides=10)
sights.ring(gun, -.050, .0400, SIGHT_LINE, .0082, .0056, PARKERISED)

# sliding stock
for side in (-1, 1):
    gun.box((side * .0205 - .0022, -.300, -.0060), (side * .0205 + .0022, -.030, .0050), PARKERISED, .0014)
gun.plate([(-.300, .0140, .008), (-.318, .0100, .006), (-.322, -.0800, .010), (-.306, -.1020, .008), (-.294, -.0960, .006),
           (-.304, -.0600, .020), (-.290, -.0120, .010)], -.0235, .0235, PARKERISED, .0034, 2).cut(
    gun.box((-.0120, -.35, -.0780), (.0120, -.25, -.0240)))
gun.loft("z", [(-.094, -.3250, -.3120, .0150), (-.080, -.3290, -.3160, .0205), (-.004, -.3250, -.3120, .0205),
               (.008, -.3180, -.3060, .0150)], RUBBER, .001, 3, 14, 1)
gun.plate([(-.108, .0100, .004), (-.086, .0120), (-.086, -.0140), (-.108, -.0100, .004)], -.0235, .0235, PARKERISED, .0020)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=.001), fore_end=(.236, -.040, .0235), relief=.30)
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 15, STROKE),
            "RELOAD": rifle.magazine_change(1.9, magazine=(-.012, .108, -.140), handle=(-.026, .306, .030), stroke=STROKE,
                                            works="lever", left_handed=True)},
    muzzle=(0, .384, 0), shell=(.018, .060, .006),
    marks=[(stamp(lettering("MP5  9 MM"), (-.0150, .090, .0180), (-1, 0, 0), .0062), (.66, .66, .64))],
    skins=[{POLYMER: PAINT.tinted(.31, .35, .39), RUBBER: POLYMER}, {BLUED: GOLD, POLYMER: POLYMER.tinted(.34, .08, .09)}])
