"""A marksman's rifle in a walnut stock, with a telescopic sight."""
import numpy as np
from assets.weapons._long_gun import AHEAD, RIGHT_ELBOW, RUNNING, fore_grip, magazine_change, trigger_and_guard
from kit import bake, hard, weapon
from kit.finishes import BLACK, BLUED, BRASS, CANVAS, GLASS, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, STEEL, WALNUT
from kit.hand import Grip
from kit.marks import lettering, stamp
from kit.viewmodel import Clip, solid_of

SCOPE, STROKE = .060, .075
bake.clear()
kit = hard.Kit("gun")

# stock, cloth wrapped round the fore-end, ribbed hand guard
kit.loft("y", [(-.350, -.148, -.026, .020), (-.175, -.090, -.012, .019), (-.140, -.104, -.026, .018),
               (-.110, -.086, -.022, .0175), (-.070, -.054, -.006, .019), (-.030, -.046, -.001, .0225),
               (.130, -.045, -.001, .0235), (.300, -.038, .001, .0215), (.455, -.030, .001, .017)],
         WALNUT, "body", .002, square=3.2, sides=20, between=3)
kit.loft("y", [(-.350, -.149, -.025, .0205), (-.368, -.149, -.025, .0195)], RUBBER, "body", .003, square=3.2, sides=20, between=1)
kit.loft("y", [(.175, -.010, .021, .019), (.300, -.010, .019, .018), (.452, -.010, .016, .015)], POLYMER.tinted(.25, .17, .12),
         "body")
for i, y in enumerate(np.arange(.345, .41, .016)):
    low, high, half = -.0375 + i * .0008, .0205 - i * .0003, .0225 - i * .0005
    kit.loft("y", [(y, low, high, half), (y + .019, low + .002, high - .0015, half - .0015)], CANVAS, "body", square=3, between=1)
kit.loft("y", [(.452, -.032, .0175, .018), (.460, -.032, .0175, .018)], PARKERISED, "body", square=3, between=1)
trigger_and_guard(kit, -.045, PARKERISED)

# receiver, peep sight, bolt and operating rod
kit.plate([(-.058, -.006), (-.052, .012, .010), (.030, .017), (.036, .006), (.128, .006), (.134, .019), (.176, .019),
           (.176, -.006)],
          -.0150, .0150, PARKERISED, "body", .004, 2)
kit.tube((-.020, -.018, .019), (.020, -.018, .019), .0078, BLUED, "body", .0012)
kit.tube((0, .034, .006), (0, .132, .006), .0095, STEEL, "bolt")
kit.box((.014, .100, .000), (.0225, .290, .009), STEEL, "bolt", .0015)
kit.lathe((.020, .108, .006), (1, .15, .2), [(0, .005), (.012, .004), (.020, .0065), (.023, .004)], STEEL, "bolt", sides=10)

# barrel, gas cylinder, slotted flash hider
kit.tube((0, .45, 0), (0, .680, 0), .0085, PARKERISED, "body")
kit.tube((0, .45, -.019), (0, .560, -.019), .0078, STEEL, "body")
kit.loft("y", [(.520, -.029, .011, .0105), (.535, -.029, .011, .0105)], PARKERISED, "body", between=1)
kit.tube((0, .665, 0), (0, .750, 0), .0105, PARKERISED, "body", hole=.007).cut(
    kit.box((-.02, .700, -.002), (.02, .742, .002)), kit.box((-.002, .700, -.02), (.002, .742, .02)))
kit.plate([(.668, .008), (.672, .030, .004), (.684, .030, .004), (.688, .008)], -.005, .005, PARKERISED, "body")

kit.plate([(.048, -.010), (.126, -.010), (.132, -.128), (.054, -.140)], -.0122, .0122, BLUED, "magazine", .002, 2)
for y in (.068, .102):
    kit.plate([(y, -.052), (y + .008, -.052), (y + .012, -.122), (y + .004, -.123)], -.0134, .0134, BLUED, "magazine")
kit.lathe((0, .052, -.007), AHEAD, [(0, .006), (.042, .0055), (.048, .004), (.070, .001)], BRASS, "magazine", sides=10)

# the scope on its side mount
kit.plate([(.010, .030), (.140, .030), (.140, .020), (.105, .000, .006), (.050, .000, .006), (.010, .022)], -.020, -.014, BLUED,
          "body")
kit.tube((-.028, .078, .013), (-.019, .078, .013), .009, STEEL, "body", .0015, 12)
kit.box((-.016, .004, .029), (.011, .146, .037), BLUED, "body", .0015)
kit.lathe((0, -.095, SCOPE), AHEAD, [(.008, .0172), (0, .0178), (0, .0205), (.052, .0205), (.074, .0138), (.250, .0138),
                                     (.292, .0245), (.345, .0245), (.345, .022), (.332, .022)], BLACK, "body", .0008, 28)
kit.lathe((0, -.094, SCOPE), AHEAD, [(0, .002), (.0007, .007), (.0022, .012), (.005, .0174)], GLASS, "body", sides=28)
kit.lathe((0, .2405, SCOPE), (0, -1, 0), [(0, .002), (.001, .012), (.003, .022)], GLASS, "body", sides=28)
kit.lathe((0, -.097, SCOPE), AHEAD, [(.011, .0185), (0, .0185), (0, .0215), (.012, .022)], POLYMER, "body", sides=28)
for angle in range(0, 360, 20):
    kit.box((-.0017, -.060, .019), (.0017, -.045, .0222), BLACK, "body", .0006).move((0, 0, SCOPE), (0, angle, 0))
for y in (.012, .120):
    kit.tube((0, y, SCOPE), (0, y + .016, SCOPE), .0172, BLUED, "body", .001, 20)
    kit.box((-.0225, y, SCOPE - .004), (.0225, y + .016, SCOPE + .004), BLUED, "body")
    kit.box((-.010, y, .035), (.010, y + .016, SCOPE - .012), BLUED, "body")
    for x in (-.0195, .0195):
        kit.tube((x, y + .008, SCOPE), (x, y + .008, SCOPE + .0058), .0024, STEEL, "body", .0003, 8)
kit.lathe((0, .054, SCOPE), AHEAD, [(0, .014), (.006, .018), (.034, .018), (.040, .014)], BLACK, "body", sides=20)
for way in ((0, 0, 1), (1, 0, 0), (-1, 0, 0)):
    kit.lathe((0, .074, SCOPE), way, [(.012, .010), (.025, .010), (.025, .0122), (.034, .0122)], BLACK, "body", .001)
gun = kit.build()

WHITE = (.82, .82, .78)
marks = [(stamp(lettering("3  4  6  9"), (-.0205, -.072, SCOPE), (-1, 0, 0), .0062), WHITE),
         (stamp(lettering("M21"), (-.0245, .222, SCOPE), (-1, 0, 0), .013, worn=.4), WHITE),
         (stamp(lettering("| | | | |"), (0, .064, SCOPE + .0225), (0, -1, 0), .005), WHITE)]

solid = solid_of(gun)
ready = Grip("right", (.022, -.092, -.076), (.16, 1, -.36), (-1, .16, 0), RIGHT_ELBOW, solid=solid,
             index=(.002, .008, -.060), thumb=(-.022, -.074, -.026))
support = fore_grip(solid, .275, -.040, .0225)
clips = {
    "SHOOT": Clip(.6, body=[(0,), (.035, (.002, -.052, .006), (4.2, 2, -.6)), (.11, (.001, -.034, .010), (5.4, 1, -.3)),
                            (.32, (0, .004, -.002), (-.7, -.8, .2)), (.6,)],
                  bolt=[(0,), (.04, (0, -STROKE, 0)), (.11,)]),
    "RELOAD": magazine_change(2.8, ready, support, (-.015, .070, -.118), (.040, .110, .010), STROKE),
}

weapon.write(
    "M21", gun, size=1536, marks=marks, clips=clips, grips={"right": ready, "left": support},
    skins=[{WALNUT: PAINT}, {WALNUT: WALNUT.tinted(.16, .12, .11), PARKERISED: GOLD, BLUED: GOLD}],
    parts={"body": (None, (0, -.09, -.06)), "magazine": ("body", (0, .126, -.030)), "bolt": ("body", (0, .08, .006))},
    eye=(0, -.175, SCOPE), muzzle=(0, .752, 0),
    rest=((.150, .42, -.136), (1.5, -3, 5)), run=RUNNING)
