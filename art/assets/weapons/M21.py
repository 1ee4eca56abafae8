"""A marksman's rifle in a walnut stock, with a telescopic sight."""
import numpy as np
from kit.finishes import BLUED, CANVAS, GOLD, PAINT, PARKERISED, POLYMER, STEEL, WALNUT
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import STRAIGHT_STOCK, LongGun
from kit.marks import lettering, stamp

SCOPE, STROKE = .060, .075
gun = Gun("M21")

# stock, cloth wrapped round the fore-end, hand guard
gun.loft("y", [(-.350, -.148, -.026, .020), (-.175, -.090, -.012, .019), (-.140, -.104, -.026, .018),
               (-.110, -.086, -.022, .0175),
               (-.070, -.054, -.006, .019), (-.030, -.046, -.001, .0225), (.130, -.045, -.001, .0235), (.300, -.038, .001, .0215),
               (.455, -.030, .001, .017)], WALNUT, .002, square=3.2, sides=20, between=3)
furniture.butt_pad(gun, -.350, -.149, -.025, .0205, .018)
gun.loft("y", [(.175, -.010, .021, .019), (.300, -.010, .019, .018), (.452, -.010, .016, .015)], POLYMER.tinted(.25, .17, .12))
for i, y in enumerate(np.arange(.345, .41, .016)):
    low, high, half = -.0375 + i * .0008, .0205 - i * .0003, .0225 - i * .0005
    gun.loft("y", [(y, low, high, half), (y + .019, low + .002, high - .0015, half - .0015)], CANVAS, square=3, between=1)
barrels.band(gun, .452, .008, -.032, .0175, .018, PARKERISED)
frames.trigger(gun, -.045, PARKERISED)

# receiver, bolt and operating rod
gun.plate([(-.058, -.006), (-.052, .012, .010), (.030, .017), (.036, .006), (.128, .006), (.134, .019), (.176, .019),
           (.176, -.006)], -.0150, .0150, PARKERISED, .004, 2)
gun.tube((-.020, -.018, .019), (.020, -.018, .019), .0078, BLUED, .0012)
with gun.moving("bolt", (0, .08, .006)):
    gun.tube((0, .034, .006), (0, .132, .006), .0095, STEEL)
    gun.box((.014, .100, .000), (.0225, .290, .009), STEEL, .0015)
    frames.handle(gun, (.020, .108, .006))

# barrel over its gas cylinder
barrels.barrel(gun, .45, [(0, .0085), (.230, .0085)], PARKERISED)
barrels.flash_hider(gun, .665, .750)
gun.tube((0, .45, -.019), (0, .560, -.019), .0078, STEEL)
barrels.band(gun, .520, .015, -.029, .011, .0105, PARKERISED)
gun.plate([(.668, .008), (.672, .030, .004), (.684, .030, .004), (.688, .008)], -.005, .005, PARKERISED)

with gun.moving("magazine", (0, .126, -.030)):
    magazines.magazine(gun, (.087, -.010), .126, lean=3, depth=.078, half=.0122, ribs=(.5, -.35), finish=BLUED)
    magazines.cartridge(gun, (0, .052, -.007), length=.070, radius=.006)

# the scope on its side mount
gun.plate([(.010, .030), (.140, .030), (.140, .020), (.105, .000, .006), (.050, .000, .006), (.010, .022)], -.020, -.014, BLUED)
gun.tube((-.028, .078, .013), (-.019, .078, .013), .009, STEEL, .0015, 12)
gun.box((-.016, .004, .029), (.011, .146, .037), BLUED, .0015)
sights.telescope(gun, -.095, SCOPE, length=.345)

WHITE = (.82, .82, .78)
rifle = LongGun(gun, SCOPE, STRAIGHT_STOCK, fore_end=(.275, -.040, .0225), relief=.175, rest=(.150, .42, -.082))
gun.write(
    rifle, {"SHOOT": rifle.heavy_shot(.6, STROKE),
            "RELOAD": rifle.magazine_change(2.8, magazine=(-.015, .070, -.118), handle=(.040, .110, .010), stroke=STROKE)},
    muzzle=(0, .752, 0),
    marks=[(stamp(lettering("3  4  6  9"), (-.0205, -.072, SCOPE), (-1, 0, 0), .0062), WHITE),
           (stamp(lettering("M21"), (-.0245, .222, SCOPE), (-1, 0, 0), .013, worn=.4), WHITE),
           (stamp(lettering("| | | | |"), (0, .064, SCOPE + .0225), (0, -1, 0), .005), WHITE)],
    skins=[{WALNUT: PAINT}, {WALNUT: WALNUT.tinted(.16, .12, .11), PARKERISED: GOLD, BLUED: GOLD}])
