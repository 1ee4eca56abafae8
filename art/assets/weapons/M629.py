"""A heavy stainless revolver. The origin is on the bore at the back of the cylinder."""
from dataclasses import replace
import numpy as np
from kit import bake, hard, weapon
from kit.finishes import (BLACK, BLUED, BRASS, COPPER, GOLD, HOLLOW, POLYMER, RUBBER, SIGHT_PAINT, STAINLESS, STEEL, WALNUT,
                          grained)
from kit.hand import Grip
from kit.marks import lettering, stamp
from kit.viewmodel import STILL, Clip, solid_of

AXLE, SIGHT_LINE, AHEAD = -.0140, .0290, (0, 1, 0)
ROSEWOOD = replace(WALNUT, colour=(.30, .15, .085), grain=grained((1, 1, 9)), streaks=.14)
bake.clear()
kit = hard.Kit("gun")


def round_the_axle(radius, offset=0):
    return [(radius * np.sin(a), AXLE + radius * np.cos(a)) for a in np.radians(np.arange(6) * 60 + offset)]


# frame with its window, recoil shield and latch
frame = [(.066, .0185), (-.016, .0185, .006), (-.026, .002, .012), (-.046, -.020, .016), (-.058, -.030), (-.058, -.046),
         (-.030, -.062), (-.016, -.048, .008), (.050, -.048, .012), (.066, -.030, .006)]
kit.plate(frame, -.0092, .0092, STAINLESS, "body", .0018, 2).cut(
    kit.box((-.02, -.0025, -.0378), (.02, .0485, .0098)), kit.box((-.0036, -.05, -.016), (.0036, -.013, .03)))
kit.lathe((0, -.0028, AXLE), (0, -1, 0), [(0, .0205), (.002, .0205), (.006, .018), (.010, .013), (.012, .006)],
          STAINLESS, "body", .0005, 24)
kit.plate([(-.034, -.021, .003), (-.034, -.012, .003), (-.016, -.011, .003), (-.016, -.020, .003)], -.0125, -.008, STEEL, "body")
for y in (-.032, -.029, -.026, -.023):
    kit.box((-.0137, y, -.0192), (-.012, y + .0015, -.0132), STEEL, "body", .0004)
for y, z in ((.036, -.0425), (-.014, -.039), (-.044, -.031)):
    kit.tube((-.0097, y, z), (.0097, y, z), .0024, STEEL, "body", .0004, 10)

# barrel with full lug and vented rib
kit.lathe((0, .047, 0), AHEAD, [(0, .008), (.016, .008), (.016, .0108), (.2135, .0108), (.216, .009), (.216, .0058),
          (.19, .0058)], STAINLESS, "body", sides=24)
kit.plate([(.064, -.004), (.262, -.004), (.262, -.016, .004), (.250, -.0295, .006), (.064, -.0295)],
          -.0078, .0078, STAINLESS, "body", .0045, 3).cut(kit.box((-.02, .060, -.0195), (.001, .112, -.0095)))
kit.box((-.0052, .064, .008), (.0052, .261, .0185), STAINLESS, "body", .0009).cut(
    *(kit.box((-.01, y, .0118), (.01, y + .028, .0152)) for y in (.076, .113, .150, .187)))
kit.box((-.0032, .066, .018), (.0032, .230, .0189), BLACK, "body", .0002)

# sights
kit.plate([(.230, .018), (.250, SIGHT_LINE), (.257, SIGHT_LINE), (.259, .018)], -.0019, .0019, BLACK, "body", .0003)
kit.plate([(.2395, .0238), (.2492, SIGHT_LINE + .0001), (.251, .025)], -.0021, .0021, SIGHT_PAINT, "body", 0)
kit.plate([(-.017, .017), (-.017, .0228), (-.004, .0228), (.008, .0198), (.044, .0198), (.044, .017)],
          -.0050, .0050, BLACK, "body", .0006)
kit.rail([(-.0095, .0195), (-.0095, SIGHT_LINE, .002), (-.0026, SIGHT_LINE), (-.0026, .0238), (.0026, .0238), (.0026, SIGHT_LINE),
          (.0095, SIGHT_LINE, .002), (.0095, .0195)], -.0195, -.0165, BLACK, "body", .0003)
kit.tube((0, -.001, .020), (0, -.001, .0232), .0028, STEEL, "body", .0003, 10)

# fluted cylinder on its crane, six rounds in a clip
kit.lathe((0, 0, AXLE), AHEAD, [(0, .0216), (.001, .0226), (.0435, .0226), (.046, .0205)], STAINLESS, "cylinder", sides=36).cut(
    *(kit.lathe((x, .014, z), AHEAD, [(0, .001), (.002, .0045), (.007, .0068), (.04, .0068)], sides=14)
      for x, z in round_the_axle(.0258, 30)),
    *(kit.tube((x, -.01, z), (x, .06, z), .0058, sides=12) for x, z in round_the_axle(-AXLE)))
kit.tube((0, .046, AXLE), (0, .098, AXLE), .0028, STEEL, "crane", sides=10)
kit.tube((0, .098, AXLE), (0, .109, AXLE), .0041, BLUED, "crane", sides=10)
kit.plate([(.0465, -.008), (.060, -.008), (.060, -.034, .004), (.050, -.044), (.0465, -.044)], -.0098, .002, STAINLESS, "crane")
kit.tube((0, -.0010, AXLE), (0, -.0002, AXLE), .0105, BLUED, "rounds", 0, 12)
for x, z in round_the_axle(-AXLE):
    kit.lathe((x, -.0018, z), AHEAD, [(0, .0064), (.0014, .0064), (.0014, .0055), (.032, .0055)], BRASS, "rounds", sides=12)
    kit.lathe((x, .030, z), AHEAD, [(0, .0053), (.006, .0048), (.011, .0026)], COPPER, "rounds", sides=10)
    kit.tube((x, -.0021, z), (x, -.001, z), .0022, STEEL, "rounds", 0, 8)

# hammer, trigger, guard and grip
kit.plate([(-.014, .012, .002), (-.022, .012, .003), (-.029, .005, .005), (-.044, .010, .002), (-.045, .006, .002),
           (-.034, -.004, .006), (-.036, -.020), (-.014, -.020)], -.0032, .0032, BLUED, "hammer", .0006)
for i in range(5):
    y, z = -.0445 + i * .0026, .0098 - i * .0009
    kit.box((-.0052, y, z - .0026), (.0052, y + .0024, z + .0006), BLUED, "hammer", .0006)
kit.bar([(.004, -.044), (.001, -.055), (.003, -.065), (.010, -.072)], .008, .004, BLUED, "trigger", .001)
kit.bar([(.034, -.045), (.039, -.060), (.031, -.075), (.010, -.079), (-.010, -.074), (-.019, -.062), (-.018, -.046)],
        .0105, .0032, STAINLESS, "body", .0009)
kit.loft("z", [(-.021, -.060, -.046, .008), (-.030, -.068, -.036, .0135), (-.050, -.072, -.024, .0150),
               (-.070, -.080, -.026, .0165), (-.082, -.086, -.035, .0175), (-.093, -.091, -.035, .0178),
               (-.104, -.095, -.043, .0178), (-.115, -.098, -.041, .0175), (-.127, -.101, -.048, .0172),
               (-.140, -.102, -.044, .0170), (-.145, -.097, -.048, .0135)], ROSEWOOD, "body",
         sides=20)
kit.tube((0, .24, 0), (0, .25, 0), .006, HOLLOW, "body", 0)
gun = kit.build()


def chequering(place, normal):
    """A field of diamonds on each cheek of the grip."""
    _, y, z = place
    field = np.hypot((y + .064 - (z + .095) * .36) / .018, (z + .095) / .038)
    grooves = np.maximum(np.sin((y + z * .6) * 1100), np.sin((y - z * .6) * 1100)) > .6
    return np.maximum(grooves * (field < 1), np.abs(field - 1) < .04) * (np.abs(normal[0]) > .3) * .8


ENGRAVED = (.12, .11, .11)
marks = [chequering] + [stamp(lettering(text), (side * .011, .165, .0005), (side, 0, 0), .0085)
                        for side, text in ((-1, "44 MAGNUM"), (1, "M629"))]

solid = solid_of(gun)
RIGHT_ELBOW, LEFT_ELBOW = (.13, -.40, -.24), (-.27, -.30, -.26)
HOLD = dict(at=(.014, -.083, -.099), along=(.34, 1, 0), palm=(-1, .34, 0), elbow=RIGHT_ELBOW, solid=solid)
ready = Grip("right", **HOLD, index=(-.001, .013, -.061), thumb=(-.023, -.039, -.040))
pulled = Grip("right", **HOLD, index=(-.003, .004, -.061), thumb=(-.023, -.039, -.041))
safe = Grip("right", **HOLD, index=(.019, .030, -.050), thumb=(-.020, -.046, -.036))
support = Grip("left", (-.021, -.072, -.134), (.06, 1, -.04), (.92, -.05, .36), LEFT_ELBOW, solid=solid, gap=.012,
               thumb=(-.025, -.008, -.072))
opening = Grip("left", (-.040, .010, -.075), (.55, .8, .1), (.35, -.2, 1), LEFT_ELBOW, curl=38, thumb=(-.046, .045, -.020))
below = Grip("left", (-.16, -.14, -.36), (.4, 1, .2), (.6, 0, -1), (-.28, -.42, -.50), on="root", curl=40)
loading = Grip("left", (-.040, -.058, .052), (.35, .80, -.45), (.45, -.3, -.8), (-.30, -.24, -.30), "rounds",
               curl=62, thumb=(.006, -.008, .024))
letting_go = Grip("left", (-.110, -.060, -.120), (.2, 1, .2), (1, -.2, -.2), LEFT_ELBOW, curl=22)

OPEN = (STILL, (0, -88, 0))
TIPPED_UP, TIPPED_DOWN = ((0, -.02, -.010), (46, -22, 12)), ((-.010, -.04, .035), (-8, -20, 16))
# The cylinder starts a chamber back, which looks the same, so that it ends at rest.
COCKING = dict(hammer=[(.12,), (.25, STILL, (32, 0, 0)), (.30, STILL, (32, 0, 0)), (.33,)],
               cylinder=[(0, STILL, (0, 60, 0)), (.12, STILL, (0, 60, 0)), (.27,), (.33,)],
               trigger=[(0, STILL, (-22, 0, 0)), (.10, STILL, (-22, 0, 0)), (.22,), (.33,)],
               right=[(0, pulled), (.10, pulled), (.22, ready), (.33, ready)])
clips = {
    "SHOOT": weapon.shot(
        1 / 3,
        hip=dict(COCKING, body=[(0,), (.034, (.002, -.040, .020), (15, 3, -1)), (.085, (.003, -.034, .030), (19, 4, -1)),
                                (.20, (0, -.006, .002), (1.5, -1, .3)), (.26, (0, .002, -.002), (-1.2, 0, 0)), (.333,)]),
        aimed=dict(COCKING, body=[(0,), (.03, (.001, -.034, -.010), (7, 2, -.4)), (.07, (.001, -.024, -.008), (8.5, 2.5, -.4)),
                                  (.17, (0, -.002, -.003), (.4, -.6, .1)), (.22, (0, .001, -.001), (-.4, 0, 0)), (.28,)])),
    "RELOAD": Clip(1.9,
                   body=[(0,), (.20, (-.010, -.03, .020), (10, -30, 8)), (.42, *TIPPED_UP),
                         (.50, (0, -.03, -.025), (54, -20, 12)), (.60, *TIPPED_UP), (.88, *TIPPED_DOWN), (1.16, *TIPPED_DOWN),
                         (1.24, (-.013, -.028, .030), (-12, -21, 17)), (1.42, (-.010, -.04, .030), (-2, -32, 12)),
                         (1.55, (-.010, -.01, .020), (6, 20, 4)), (1.72, (0, 0, -.004), (-1, -3, 0)), (1.9,)],
                   crane=[(.14,), (.28, *OPEN), (1.44, *OPEN), (1.54,)],
                   cylinder=[(1.26, STILL, (0, 0, 0)), (1.75, STILL, (0, 360, 0))],
                   rounds=[(.44,), (.52, (0, -.046, 0)), (.62, (-.02, -.20, 0), (25, 0, 20)), (.72, (-.24, -.42, .04),
                           (60, 0, 40)), (.84, (-.30, -.16, .10), (0, 0, 20)), (1.06, (-.008, -.062, .004), (0, 0, 6)), (1.14,
                           (0, -.044, 0)), (1.22,)],
                   right=[(0, ready), (.14, safe), (1.6, safe), (1.8, ready)],
                   left=[(0, support), (.20, opening), (.44, opening), (.68, below), (.74, below), (.86, loading),
                         (1.22, loading), (1.36, letting_go), (1.48, letting_go), (1.80, support)]),
}

weapon.write(
    "M629", gun, size=1024, marks=[(mark, ENGRAVED) for mark in marks], clips=clips, grips={"right": ready, "left": support},
    skins=[{STAINLESS: BLUED, ROSEWOOD: RUBBER}, {STAINLESS: GOLD, ROSEWOOD: POLYMER.tinted(.84, .80, .70)}],
    parts={"body": (None, (0, -.085, -.075)), "crane": ("body", (-.004, 0, -.041)), "cylinder": ("crane", (0, 0, AXLE)),
           "rounds": ("cylinder", (0, 0, AXLE)), "hammer": ("body", (0, -.022, -.018)), "trigger": ("body", (0, .004, -.044))},
    eye=(0, -.62, SIGHT_LINE), muzzle=(0, .265, 0),
    rest=((.198, .68, -.080), (3, 3, 18)), run=((.22, .63, -.13), (36, -8, 20)))
