"""A repeating crossbow: the fore-end draws it, and the box on top holds the arrows."""
import numpy as np
from kit.finishes import BLACK, BLUED, CANVAS, GOLD, PAINT, PARKERISED, PLASTIC, POLYMER, RUBBER, STAINLESS, STEEL
from kit.gun import Gun, frames, furniture, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.specials import Crossbow
from kit.marks import lettering, stamp

AHEAD, SIGHT_LINE, STROKE, SLACK = (0, 1, 0), .0960, .070, 36
TIP, NOCK = (.255, .268), .082
CARBON = POLYMER.tinted(.20, .21, .23)
gun = Gun("Swift")

# rail with its groove, trigger housing, skeleton stock
gun.plate([(-.110, -.0060), (.360, -.0060), (.372, -.0160, .004), (.360, -.0300, .006), (.120, -.0300), (.100, -.0440, .006),
           (-.070, -.0440, .010), (-.110, -.0260, .006)], -.0150, .0150, CARBON, .0030, 2).cut(
    *(gun.plate([(y, -.0235, .003), (y + .004, -.0130, .003), (y + .030, -.0130, .003), (y + .026, -.0235, .003)], -.03, .03)
      for y in np.arange(.130, .33, .042)))
for side in (-1, 1):
    gun.box((side * .0035, -.020, -.0065), (side * .0120, .356, -.0030), STAINLESS, .0006)
frames.pins(gun, .0150, [(.090, -.034), (.020, -.036), (-.050, -.034), (-.092, -.018)], .0032)
frames.trigger(gun, -.042, PARKERISED)
furniture.pistol_grip(gun, -.036, -.041, RUBBER, .104, 2.4)
gun.plate([(-.100, -.0070, .004), (-.330, -.0150, .008), (-.338, -.1240, .010), (-.306, -.1240, .010), (-.180, -.0600, .030),
           (-.100, -.0300, .006)],
          -.0165, .0165, CARBON, .0050, 3).cut(
    gun.plate([(-.150, -.0290, .008), (-.294, -.0340, .010), (-.300, -.0960, .012), (-.200, -.0500, .020)], -.03, .03))
furniture.butt_pad(gun, -.332, -.1250, -.0140, .0180, .014)

# riser at the front, with a stirrup
gun.loft("y", [(.322, -.0260, .0100, .0300), (.336, -.0300, .0130, .0460), (.356, -.0300, .0130, .0460),
               (.368, -.0250, .0090, .0320)],
         PARKERISED, .002, 3.4, 20)
gun.tube((-.0330, .360, -.0100), (-.0260, .432, -.0100), .0042, STEEL, sides=10)
gun.tube((.0330, .360, -.0100), (.0260, .432, -.0100), .0042, STEEL, sides=10)
gun.tube((-.0262, .431, -.0100), (.0262, .431, -.0100), .0046, STEEL, sides=10)

# limbs with their wheels, and a string from each tip to the nock
for side, way in (("right", 1), ("left", -1)):
    with gun.moving(f"{side}_limb", (way * .040, .346, -.0080)):
        stations = [(.040, .348), (.100, .349), (.165, .338), (.222, .308), (.250, .276)]
        outline = [(x, y + .0045) for x, y in stations] + [(x, y - .0045) for x, y in stations[::-1]]
        for low, high in ((-.0215, -.0115), (-.0045, .0055)):
            gun.plate([(y, way * x) for x, y in outline], -high, -low, CARBON, .0014).move(turn=(0, 90, 0))
        gun.tube((way * TIP[0], TIP[1], -.0190), (way * TIP[0], TIP[1], .0030), .0150, BLACK, .0010, 20)
        gun.tube((way * TIP[0], TIP[1], -.0230), (way * TIP[0], TIP[1], .0070), .0040, STEEL, .0004, 10)
    with gun.moving(f"{side}_string", (way * TIP[0], TIP[1], -.0005), on=f"{side}_limb"):
        gun.tube((way * TIP[0], TIP[1], -.0005), (0, NOCK, -.0005), .0013, CANVAS.tinted(.80, .78, .70), 0, 6)
        gun.tube((way * .030, NOCK + (TIP[1] - NOCK) * .030 / TIP[0], -.0005), (0, NOCK, -.0005), .0020, PLASTIC, 0, 6)

with gun.moving("arrow", (0, .20, .0010)):
    gun.tube((0, NOCK, .0010), (0, .392, .0010), .0032, CARBON, 0, 8)
    gun.lathe((0, .390, .0010), AHEAD, [(0, .0044), (.010, .0062), (.018, .0046), (.036, .0004)], STAINLESS, sides=8)
    for angle in (0, 120, 240):
        gun.box((-.0005, NOCK + .012, .0030), (.0005, NOCK + .052, .0140), PLASTIC, 0).move(
            turn=(0, angle, 0), about=(0, 0, .0010))

# the box of arrows above the groove
with gun.moving("magazine", (0, .220, .0240)):
    gun.plate([(.110, .0170, .003), (.372, .0170, .003), (.372, .0460, .006), (.350, .0540, .004), (.130, .0540, .004),
               (.110, .0460, .006)],
              -.0125, .0125, POLYMER, .0030, 2).cut(
        *(gun.box((-.03, y, .0260), (.03, y + .030, .0400)) for y in (.150, .210, .270)))
    for z in (.0290, .0365):
        gun.tube((0, .130, z), (0, .352, z), .0032, PLASTIC, 0, 8)
gun.plate([(.100, -.0060), (.100, .0500, .004), (.110, .0500, .004), (.112, -.0060)], -.0150, .0150, PARKERISED, .0012)

with gun.moving("pump", (0, .240, -.0420)):
    furniture.ribbed(gun, .160, .310, -.0620, -.0240, .0215, POLYMER)

sights.telescope(gun, -.070, SIGHT_LINE, length=.210, tube=.0125, eyepiece=.0180, objective=.0200, bell=.036, mounts=(.078, .122))
gun.plate([(.000, -.0060), (.006, .0740, .004), (.070, .0740, .004), (.076, -.0060), (.056, -.0060), (.052, .0540, .006),
           (.026, .0540, .006), (.022, -.0060)], -.0060, .0060, PARKERISED, .0016)

bow = Crossbow(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.008), (.235, -.0620, .0215), STROKE, SLACK, relief=.31,
               rest=(.140, .42, -.055))
gun.write(
    bow, {"SHOOT": bow.drawn_shot(), "RELOAD": bow.magazine_from_above(2.4, (0, .215, .0720))},
    muzzle=(0, .430, .0010),
    marks=[(stamp(lettering("SWIFT"), (-.0150, .050, -.0220), (-1, 0, 0), .0110), (.88, .30, .16))],
    skins=[{CARBON: PAINT, POLYMER: PAINT.tinted(.40, .35, .25)}, {CARBON: GOLD, POLYMER: BLUED}])
