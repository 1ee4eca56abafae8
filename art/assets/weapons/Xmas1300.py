"""A pump shotgun in holiday trim: red-stained wood, a gilt snowflake, red and green shells on its side."""
import numpy as np
from kit.finishes import BLUED, BRASS, GOLD, PLASTIC, POLYMER, STAINLESS, STEEL, WALNUT
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import STRAIGHT_STOCK
from kit.gun.shotgun import PumpGun
from kit.marks import lettering, stamp
from kit.sdf import step

SIGHT_LINE, TUBE = .030, -.027
AHEAD = (0, 1, 0)
WOOD = WALNUT.tinted(.35, .135, .10)
gun = Gun("Xmas1300")

# receiver with ejection and loading ports
gun.plate([(-.062, -.046), (-.062, -.002), (-.020, .018, .035), (.160, .018), (.160, -.042), (.040, -.044)],
          -.0165, .0165, BLUED, .0065, 3).cut(
    gun.plate([(.062, -.010, .005), (.062, .010, .005), (.138, .010, .005), (.138, -.010, .005)], .008, .03),
    gun.box((-.0112, .055, -.06), (.0112, .150, -.022)))
for x in np.linspace(-.006, .006, 5):
    gun.box((x - .0009, .018, .017), (x + .0009, .152, .0192), BLUED, .0004)
sights.notch(gun, .012, .016, SIGHT_LINE, .009)
frames.pins(gun, .0165, [(-.040, -.034), (-.012, -.034)])
frames.trigger(gun, -.045, BLUED)

# four spare shells in a saddle
gun.box((-.0195, .046, -.036), (-.016, .148, .004), POLYMER)
for i in range(4):
    y = .060 + i * .0245
    gun.tube((-.029, y, -.030), (-.029, y, -.008), .0118, POLYMER, sides=12)
    magazines.shotgun_shell(gun, (-.029, y, .014), (0, 0, -1), PLASTIC.tinted(.10, .42, .20) if i % 2 else PLASTIC)
with gun.moving("round", (0, .165, TUBE)):
    magazines.shotgun_shell(gun, (0, .165, TUBE), AHEAD)

# barrel under a pierced heat shield, magazine tube
barrels.barrel(gun, .158, [(0, .0135), (.05, .012), (.47, .011)], bore=.0092)
barrels.heat_shield(gun, .175, .470)
gun.tube((0, .158, TUBE), (0, .560, TUBE), .0122, BLUED)
gun.lathe((0, .560, TUBE), AHEAD, [(0, .0142), (.020, .0142), (.026, .009)], BRASS, .0008)
barrels.band(gun, .535, .017, -.042, .014, .0135)
gun.plate([(.590, .010), (.606, .026), (.614, .026), (.616, .010)], -.002, .002, BLUED, .0004)
sights.bead(gun, .605, SIGHT_LINE)

# fore-end on its bars, stock
with gun.moving("pump", (0, .35, TUBE)):
    gun.box((0, .060, -.011), (.012, .140, .011), STEEL, .003)
    gun.box((-.0142, .150, -.019), (.0142, .260, -.012), STEEL, .0006)
    furniture.ribbed(gun, .255, .452, -.051, -.003, .0245, WOOD)
gun.loft("y", [(-.060, -.047, -.001, .0160), (-.090, -.062, -.014, .0160), (-.125, -.098, -.028, .0175),
               (-.150, -.112, -.030, .018),
               (-.175, -.096, -.018, .018), (-.370, -.150, -.034, .020)], WOOD, .002, sides=20, between=3)
furniture.butt_pad(gun, -.370, -.151, -.033, .0205)


def snowflake(u, v):
    angle, radius = np.abs((np.arctan2(u, v) + np.pi / 6) % (np.pi / 3) - np.pi / 6), np.hypot(u, v)
    along, across = radius * np.cos(angle), radius * np.sin(angle)
    twigs = np.minimum(np.abs(along - across * .8 - .45), np.abs(along - across * .8 - .72)) + (across > .2)
    return step(.07, .03, np.minimum(across, twigs)) * (radius < 1)


shotgun = PumpGun(gun, SIGHT_LINE, STRAIGHT_STOCK, fore_end=(.335, -.051, .0245), stroke=.082, rest=(.145, .38, -.080))
gun.write(
    shotgun, {"SHOOT": shotgun.pumped_shot(), **shotgun.shell_by_shell()},
    muzzle=(0, .63, 0), shell=(.018, .10, 0),
    marks=[(stamp(shape, (side * .0165, y, z), (side, 0, 0), size), (.92, .74, .36)) for side in (-1, 1)
           for shape, y, z, size in ((snowflake, .018, -.014, .017), (lettering("1300"), -.026, -.020, .013))],
    skins=[{WOOD: WALNUT.tinted(.14, .33, .19), BLUED: STAINLESS}, {WOOD: WALNUT.tinted(.80, .76, .68), BLUED: GOLD}])
