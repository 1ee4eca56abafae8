"""A heavy stainless revolver. The origin is on the bore at the back of the cylinder."""
from dataclasses import replace
import numpy as np
from kit.finishes import (BLACK, BLUED, BRASS, COPPER, GOLD, HOLLOW, POLYMER, RUBBER, STAINLESS, STEEL, WALNUT, grained)
from kit.gun import Gun, barrels, frames, furniture, sights
from kit.gun.handgun import Revolver
from kit.marks import lettering, stamp

AXLE, SIGHT_LINE, AHEAD = -.0140, .0290, (0, 1, 0)
ROSEWOOD = replace(WALNUT, colour=(.30, .15, .085), grain=grained((1, 1, 9)), streaks=.14)
gun = Gun("M629", pivot=(0, -.085, -.075))


def round_the_axle(radius, offset=0):
    return [(radius * np.sin(a), AXLE + radius * np.cos(a)) for a in np.radians(np.arange(6) * 60 + offset)]


# frame with its window, recoil shield and latch
gun.plate([(.066, .0185), (-.016, .0185, .006), (-.026, .002, .012), (-.046, -.020, .016), (-.058, -.030), (-.058, -.046),
           (-.030, -.062), (-.016, -.048, .008), (.050, -.048, .012), (.066, -.030, .006)], -.0092, .0092, STAINLESS, .0018,
          2).cut(
    gun.box((-.02, -.0025, -.0378), (.02, .0485, .0098)), gun.box((-.0036, -.05, -.016), (.0036, -.013, .03)))
gun.lathe((0, -.0028, AXLE), (0, -1, 0), [(0, .0205), (.002, .0205), (.006, .018), (.010, .013), (.012, .006)],
          STAINLESS, .0005, 24)
gun.plate([(-.034, -.021, .003), (-.034, -.012, .003), (-.016, -.011, .003), (-.016, -.020, .003)], -.0125, -.008, STEEL)
for y in (-.032, -.029, -.026, -.023):
    gun.box((-.0137, y, -.0192), (-.012, y + .0015, -.0132), STEEL, .0004)
frames.pins(gun, .0092, [(.036, -.0425), (-.014, -.039), (-.044, -.031)], .0024)

# barrel with full lug and vented rib
barrels.barrel(gun, .047, [(0, .008), (.016, .008), (.016, .0108), (.2135, .0108), (.216, .009)], STAINLESS, .0058, sides=24)
gun.tube((0, .24, 0), (0, .25, 0), .006, HOLLOW, 0)
gun.plate([(.064, -.004), (.262, -.004), (.262, -.016, .004), (.250, -.0295, .006), (.064, -.0295)],
          -.0078, .0078, STAINLESS, .0045, 3).cut(gun.box((-.02, .060, -.0195), (.001, .112, -.0095)))
gun.box((-.0052, .064, .008), (.0052, .261, .0185), STAINLESS, .0009).cut(
    *(gun.box((-.01, y, .0118), (.01, y + .028, .0152)) for y in (.076, .113, .150, .187)))
gun.box((-.0032, .066, .018), (.0032, .230, .0189), BLACK, .0002)
sights.blade(gun, .230, .018, SIGHT_LINE)
gun.plate([(-.017, .017), (-.017, .0228), (-.004, .0228), (.008, .0198), (.044, .0198), (.044, .017)], -.0050, .0050, BLACK,
          .0006)
sights.notch(gun, -.0195, .0195, SIGHT_LINE, .0095, .0026, .003)

# fluted cylinder on its crane, six rounds in a clip
with gun.moving("crane", (-.004, 0, -.041)):
    gun.tube((0, .046, AXLE), (0, .098, AXLE), .0028, STEEL, sides=10)
    gun.tube((0, .098, AXLE), (0, .109, AXLE), .0041, BLUED, sides=10)
    gun.plate([(.0465, -.008), (.060, -.008), (.060, -.034, .004), (.050, -.044), (.0465, -.044)], -.0098, .002, STAINLESS)
with gun.moving("cylinder", (0, 0, AXLE), on="crane"):
    gun.lathe((0, 0, AXLE), AHEAD, [(0, .0216), (.001, .0226), (.0435, .0226), (.046, .0205)], STAINLESS, sides=36).cut(
        *(gun.lathe((x, .014, z), AHEAD, [(0, .001), (.002, .0045), (.007, .0068), (.04, .0068)], sides=14)
          for x, z in round_the_axle(.0258, 30)),
        *(gun.tube((x, -.01, z), (x, .06, z), .0058, sides=12) for x, z in round_the_axle(-AXLE)))
with gun.moving("rounds", (0, 0, AXLE), on="cylinder"):
    gun.tube((0, -.0010, AXLE), (0, -.0002, AXLE), .0105, BLUED, 0, 12)
    for x, z in round_the_axle(-AXLE):
        gun.lathe((x, -.0018, z), AHEAD, [(0, .0064), (.0014, .0064), (.0014, .0055), (.032, .0055)], BRASS, sides=12)
        gun.lathe((x, .030, z), AHEAD, [(0, .0053), (.006, .0048), (.011, .0026)], COPPER, sides=10)
        gun.tube((x, -.0021, z), (x, -.001, z), .0022, STEEL, 0, 8)

# hammer, trigger, guard and grip
with gun.moving("hammer", (0, -.022, -.018)):
    gun.plate([(-.014, .012, .002), (-.022, .012, .003), (-.029, .005, .005), (-.044, .010, .002), (-.045, .006, .002),
               (-.034, -.004, .006), (-.036, -.020), (-.014, -.020)], -.0032, .0032, BLUED, .0006)
    for i in range(5):
        y, z = -.0445 + i * .0026, .0098 - i * .0009
        gun.box((-.0052, y, z - .0026), (.0052, y + .0024, z + .0006), BLUED, .0006)
with gun.moving("trigger", (0, .004, -.044)):
    gun.bar([(.004, -.044), (.001, -.055), (.003, -.065), (.010, -.072)], .008, .004, BLUED, .001)
gun.bar([(.034, -.045), (.039, -.060), (.031, -.075), (.010, -.079), (-.010, -.074), (-.019, -.062), (-.018, -.046)],
        .0105, .0032, STAINLESS, .0009)
gun.loft("z", [(-.021, -.060, -.046, .008), (-.030, -.068, -.036, .0135), (-.050, -.072, -.024, .0150),
               (-.070, -.080, -.026, .0165), (-.082, -.086, -.035, .0175), (-.093, -.091, -.035, .0178),
               (-.104, -.095, -.043, .0178), (-.115, -.098, -.041, .0175), (-.127, -.101, -.048, .0172),
               (-.140, -.102, -.044, .0170), (-.145, -.097, -.048, .0135)], ROSEWOOD, sides=20)

revolver = Revolver(gun, SIGHT_LINE, hand=dict(at=(.014, -.083, -.099), index=(-.001, .013, -.061), thumb=(-.023, -.039, -.040)),
                    support=dict(at=(-.021, -.072, -.134), thumb=(-.025, -.008, -.072)))
gun.write(
    revolver, {"SHOOT": revolver.cocked_shot(1 / 3, index=(-.003, .004, -.061), thumb=(-.023, -.039, -.041)),
               "RELOAD": revolver.cylinder_reload()},
    muzzle=(0, .265, 0),
    marks=[(mark, (.12, .11, .11)) for mark in (furniture.chequering(-.064, -.095),
                                                stamp(lettering("44 MAGNUM"), (-.011, .165, .0005), (-1, 0, 0), .0085),
                                                stamp(lettering("M629"), (.011, .165, .0005), (1, 0, 0), .0085))],
    skins=[{STAINLESS: BLUED, ROSEWOOD: RUBBER}, {STAINLESS: GOLD, ROSEWOOD: POLYMER.tinted(.84, .80, .70)}])
