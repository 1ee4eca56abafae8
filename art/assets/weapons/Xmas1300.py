"""A pump shotgun in holiday trim: red-stained wood, a gilt snowflake, red and green shells on its side."""
import numpy as np
from assets.weapons._cartridges import shotgun_shell
from assets.weapons._long_gun import AHEAD, RIGHT_ELBOW, RUNNING, fore_grip, trigger_and_guard
from kit import bake, hard, weapon
from kit.finishes import BLACK, BLUED, BRASS, GOLD, PARKERISED, PLASTIC, POLYMER, RUBBER, SIGHT_PAINT, STAINLESS, STEEL, WALNUT
from kit.hand import Grip
from kit.marks import lettering, stamp
from kit.sdf import step
from kit.viewmodel import Clip, solid_of

SIGHT_LINE, TUBE, STROKE = .030, -.027, .082
WOOD = WALNUT.tinted(.35, .135, .10)
bake.clear()
kit = hard.Kit("gun")

# receiver with ejection and loading ports
kit.plate([(-.062, -.046), (-.062, -.002), (-.020, .018, .035), (.160, .018), (.160, -.042), (.040, -.044)],
          -.0165, .0165, BLUED, "body", .0065, 3).cut(
    kit.plate([(.062, -.010, .005), (.062, .010, .005), (.138, .010, .005), (.138, -.010, .005)], .008, .03),
    kit.box((-.0112, .055, -.06), (.0112, .150, -.022)))
kit.box((0, .060, -.011), (.012, .140, .011), STEEL, "pump", .003)
for x in np.linspace(-.006, .006, 5):
    kit.box((x - .0009, .018, .017), (x + .0009, .152, .0192), BLUED, "body", .0004)
kit.rail([(-.009, .016), (-.009, SIGHT_LINE, .003), (-.003, SIGHT_LINE), (-.0025, .0245), (.0025, .0245), (.003, SIGHT_LINE),
          (.009, SIGHT_LINE, .003), (.009, .016)], .012, .017, BLACK, "body", .0004)
for y in (-.040, -.012):
    kit.tube((-.017, y, -.034), (.017, y, -.034), .003, STEEL, "body", sides=10)
trigger_and_guard(kit, -.045, BLUED)

# four spare shells in a saddle
kit.box((-.0195, .046, -.036), (-.016, .148, .004), POLYMER, "body")
for i in range(4):
    y = .060 + i * .0245
    kit.tube((-.029, y, -.030), (-.029, y, -.008), .0118, POLYMER, "body", sides=12)
    shotgun_shell(kit, (-.029, y, .014), (0, 0, -1), "body", PLASTIC.tinted(.10, .42, .20) if i % 2 else PLASTIC)
shotgun_shell(kit, (0, .165, TUBE), AHEAD, "round")

# barrel under a pierced heat shield, magazine tube
kit.lathe((0, .158, 0), AHEAD, [(0, .0135), (.05, .012), (.47, .011), (.47, .0092), (.42, .0092)], BLUED, "body", .0006, 20)
kit.tube((0, .175, .001), (0, .470, .001), .0158, PARKERISED, "body", sides=20).cut(
    kit.box((-.03, .1, -.03), (.03, .5, -.005)),
    *(kit.tube((0, y, .001), (x, y, z), .0042, sides=8) for y in np.arange(.195, .46, .023)
      for x, z in ((-.022, .018), (.022, .018))))
kit.tube((0, .158, TUBE), (0, .560, TUBE), .0122, BLUED, "body")
kit.lathe((0, .560, TUBE), AHEAD, [(0, .0142), (.020, .0142), (.026, .009)], BRASS, "body", .0008)
kit.loft("y", [(.535, -.042, .014, .0135), (.552, -.042, .014, .0135)], BLUED, "body", square=3, between=1)
kit.plate([(.590, .010), (.606, .026), (.614, .026), (.616, .010)], -.002, .002, BLACK, "body", .0004)
kit.lathe((0, .605, SIGHT_LINE - .0028), AHEAD, [(0, .0018), (.002, .0028), (.008, .0028)], SIGHT_PAINT, "body", sides=8)

# ribbed fore-end on its bars
ribs = [(y + dy, -.051 + dip, -.003 - dip, .0245 - dip) for y in np.arange(.282, .42, .0135)
        for dy, dip in ((0, 0), (.008, 0), (.0108, .002))]
kit.loft("y", [(.255, -.045, -.007, .019), (.265, -.051, -.003, .0245), *ribs, (.440, -.051, -.003, .0245),
               (.452, -.044, -.008, .018)],
         WOOD, "pump", 0, sides=14, between=1)
kit.box((-.0142, .150, -.019), (.0142, .260, -.012), STEEL, "pump", .0006)

kit.loft("y", [(-.060, -.047, -.001, .0160), (-.090, -.062, -.014, .0160), (-.125, -.098, -.028, .0175),
               (-.150, -.112, -.030, .018), (-.175, -.096, -.018, .018), (-.370, -.150, -.034, .020)], WOOD, "body", .002,
         sides=20, between=3)
kit.loft("y", [(-.370, -.151, -.033, .0205), (-.392, -.151, -.033, .0195)], RUBBER, "body", .004, sides=20, between=1)
gun = kit.build()


def snowflake(u, v):
    angle, radius = np.abs((np.arctan2(u, v) + np.pi / 6) % (np.pi / 3) - np.pi / 6), np.hypot(u, v)
    along, across = radius * np.cos(angle), radius * np.sin(angle)
    twigs = np.minimum(np.abs(along - across * .8 - .45), np.abs(along - across * .8 - .72)) + (across > .2)
    return step(.07, .03, np.minimum(across, twigs)) * (radius < 1)


GILT = (.92, .74, .36)
marks = [(stamp(snowflake, (side * .0165, .018, -.014), (side, 0, 0), .017), GILT) for side in (-1, 1)]
marks += [(stamp(lettering("1300"), (side * .0165, -.026, -.020), (side, 0, 0), .013), GILT) for side in (-1, 1)]

solid = solid_of(gun)
ready = Grip("right", (.020, -.096, -.086), (.18, 1, -.38), (-1, .18, 0), RIGHT_ELBOW, solid=solid,
             index=(.002, .008, -.060), thumb=(-.021, -.080, -.040))
support = fore_grip(solid, .335, -.051, .0245, on="pump")
feeding = Grip("left", (-.030, .140, TUBE - .052), (.25, 1, .25), (.5, -.2, 1), (-.20, -.14, -.30), "round", curl=40,
               thumb=(-.002, .156, TUBE - .004), index=(.004, .212, TUBE - .018))

# One shell: from the belt to the port and home into the tube. Each clip ends as the next begins.
LOADING, FETCHED = ((.015, .08, .050), (14, 52, 29)), ((.03, -.20, -.34), (40, 0, 0))
fetching = Grip("left", (0, -.05, -.42), (.25, .8, .7), (.5, -.7, .8), (-.20, -.30, -.50), curl=40)
clips = {
    "SHOOT": Clip(.75, body=[(0,), (.035, (.003, -.062, .010), (6.5, 3, -1)), (.10, (.002, -.045, .016), (8.5, 2, -.6)),
                             (.26, (0, -.008, .004), (3, -4, 1)), (.38, (-.004, -.020, .002), (5, -11, 2.5)),
                             (.52, (-.002, .012, -.003), (.5, -5, 1)), (.75,)],
                  pump=[(.24,), (.36, (0, -STROKE, 0)), (.40, (0, -STROKE, 0)), (.51,)]),
    "RELOAD_START": Clip(.3, body=[(0,), (.3, *LOADING)], left=[(0, support), (.3, fetching)]),
    "RELOAD_LOOP": Clip(.55, body=[(0, *LOADING), (.26, *LOADING), (.35, (.012, .092, .054), (15.5, 55, 30)), (.55, *LOADING)],
                        round=[(0, *FETCHED), (.19, (0, -.095, -.040), (24, 0, 0)), (.26, (0, -.072, -.012), (12, 0, 0)), (.35,)],
                        left=[(0, fetching), (.04, feeding), (.35, feeding), (.55, fetching)]),
    "RELOAD_END": Clip(.55, body=[(0, *LOADING), (.22, (0, 0, .008), (4, 2, 2)), (.33, (0, -.016, .002), (4, -7, 2)),
                                  (.44, (0, .008, -.003), (0, -2, 0)), (.55,)],
                       pump=[(.23,), (.33, (0, -STROKE, 0)), (.43,)], left=[(0, fetching), (.22, support)]),
}

weapon.write(
    "Xmas1300", gun, size=1536, marks=marks, clips=clips, grips={"right": ready, "left": support},
    skins=[{WOOD: WALNUT.tinted(.14, .33, .19), BLUED: STAINLESS}, {WOOD: WALNUT.tinted(.80, .76, .68), BLUED: GOLD}],
    parts={"body": (None, (0, -.09, -.06)), "pump": ("body", (0, .35, TUBE)), "round": ("body", (0, .165, TUBE))},
    eye=(0, -.25, SIGHT_LINE), muzzle=(0, .63, 0), shell=(.018, .10, 0),
    rest=((.145, .38, -.108), (1.5, -3, 5)), run=RUNNING)
