"""A crossbow like a new moon: a crescent of silver, a string of light, stones of pale blue."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, CANVAS, GOLD, PLASTIC, POLYMER, SIGHT_PAINT, STAINLESS, STEEL
from kit.gun import Gun, frames, furniture, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.specials import Crossbow
from kit.marks import lettering, stamp

AHEAD, SIGHT_LINE, STROKE, SLACK = (0, 1, 0), .0720, .070, 30
TIP, NOCK = (.225, .262), .092
SILVER = replace(STAINLESS, colour=(.60, .62, .67), worn=(.95, .96, 1), rough=.24, dirt=.35)
MIDNIGHT = POLYMER.tinted(.10, .13, .24)
STONE = replace(PLASTIC, colour=(.42, .66, .95), worn=(.9, .95, 1), rough=.08, wear=0, dirt=0)
LIGHT = SIGHT_PAINT.tinted(.70, .88, 1)
gun = Gun("Elune")

# stock like a swan's neck: a groove on top, silver vines along it
gun.loft("y", [(-.120, -.0320, -.0060, .0120), (-.080, -.0420, -.0060, .0155), (.060, -.0400, -.0060, .0165),
               (.200, -.0300, -.0060, .0145),
               (.350, -.0240, -.0060, .0120), (.384, -.0200, -.0070, .0080)], MIDNIGHT, .001, 3, 20, 2)
for side in (-1, 1):
    gun.box((side * .0035, -.010, -.0070), (side * .0110, .370, -.0034), SILVER, .0006)
    for start in np.arange(-.070, .300, .0460):
        half = np.interp(start, (-.07, .06, .20, .35), (.0156, .0165, .0146, .0122))
        gun.bar([(start, -.0300), (start + .014, -.0130), (start + .030, -.0140), (start + .036, -.0220), (start + .026, -.0240)],
                .0022, .0030, SILVER, 0)
        gun.solids[-1].move((side * half, 0, 0))
frames.trigger(gun, -.040, SILVER, guard=(-.026, .046), depth=.031)
furniture.pistol_grip(gun, -.036, -.036, MIDNIGHT, .110, 2.2)
gun.lathe((0, -.082, -.1440), (0, -.3, -1), [(0, .0130), (.004, .0165), (.010, .0140), (.014, .0060)], SILVER, sides=16)
gun.lathe((0, -.0855, -.1570), (0, -.3, -1), [(0, .0070), (.004, .0056), (.007, .0010)], STONE, sides=8)

# riser with a stone in the middle of the moon
gun.loft("y", [(.318, -.0250, .0110, .0260), (.330, -.0300, .0150, .0420), (.352, -.0300, .0150, .0420),
               (.364, -.0240, .0100, .0280)], SILVER, .001, 2.6,
         22)
gun.lathe((0, .340, .0130), (0, 0, 1), [(0, .0150), (.003, .0140), (.004, .0110), (.0085, .0090), (.0110, .0020)], STONE, .0004,
          8)

# limbs: horns of a crescent, broad in the middle and sharp at the ends, tips turned back
for side, way in (("right", 1), ("left", -1)):
    with gun.moving(f"{side}_limb", (way * .034, .342, -.0070)):
        outer = [(.028, .366), (.090, .372), (.150, .358), (.204, .318), (.238, .258), (.246, .206)]
        inner = [(.226, .250), (.186, .296), (.136, .326), (.084, .340), (.028, .338)]
        gun.plate([(y, way * x) for x, y in outer + inner], -.0020, .0170, SILVER, .0034, 2).move(turn=(0, 90, 0))
        gun.plate([(y - .004, way * x) for x, y in [(.050, .360), (.120, .357), (.176, .330), (.160, .334), (.110, .344),
                                                    (.050, .350)]], -.0034, .0184,
                  MIDNIGHT, .0010).move(turn=(0, 90, 0))
        for x, y in ((.076, .3540), (.124, .3490), (.170, .3270)):
            gun.lathe((way * x, y - .003, .0018), (0, 0, 1), [(0, .0058), (.0020, .0050), (.0040, .0014)], STONE, sides=8)
        gun.tube((way * TIP[0], TIP[1], -.0170), (way * TIP[0], TIP[1], .0040), .0046, GOLD, .0008, 12)
    with gun.moving(f"{side}_string", (way * TIP[0], TIP[1], -.0005), on=f"{side}_limb"):
        gun.tube((way * TIP[0], TIP[1], -.0005), (0, NOCK, -.0005), .0015, LIGHT, 0, 6)

with gun.moving("arrow", (0, .20, .0010)):
    gun.tube((0, NOCK, .0010), (0, .388, .0010), .0030, SILVER, 0, 8)
    gun.lathe((0, .386, .0010), AHEAD, [(0, .0030), (.004, .0080), (.014, .0052), (.046, .0004)], STONE, sides=4)
    for angle in (0, 120, 240):
        gun.plate([(NOCK + .006, .0030), (NOCK - .004, .0150), (NOCK + .030, .0120), (NOCK + .050, .0030)], -.0005, .0005, LIGHT,
                  0).move(
            turn=(0, angle, 0), about=(0, 0, .0010))

# a quiver like a half moon over the groove
with gun.moving("magazine", (0, .200, .0240)):
    gun.plate([(.120, .0170, .004), (.300, .0170, .004), (.288, .0360, .014), (.250, .0500, .020), (.170, .0500, .020),
               (.132, .0360, .014)], -.0110,
              .0110, SILVER, .0026, 2).cut(gun.plate([(.150, .0260, .004), (.270, .0260, .004), (.240, .0400, .012),
                                                      (.180, .0400, .012)], -.03, .03))
    for z in (.0290, .0350):
        gun.tube((0, .140, z), (0, .280, z), .0030, STONE, 0, 8)
gun.plate([(.106, -.0060), (.106, .0340, .004), (.116, .0340, .004), (.118, -.0060)], -.0130, .0130, SILVER, .0012)
with gun.moving("pump", (0, .230, -.0400)):
    gun.loft("y", [(.168, -.0500, -.0220, .0160), (.180, -.0580, -.0200, .0205), (.230, -.0540, -.0200, .0190),
                   (.284, -.0580, -.0200, .0205), (.296, -.0480, -.0220, .0160)], MIDNIGHT, .001, 2.4, 20)
    for y in (.196, .264):
        gun.loft("y", [(y, -.0590, -.0195, .0212), (y + .008, -.0590, -.0195, .0212)], SILVER, 0, 2.4, 20, 1)

# butt: another moon
gun.loft("y", [(-.116, -.0300, -.0070, .0110), (-.180, -.0340, -.0130, .0095), (-.250, -.0420, -.0180, .0095),
               (-.290, -.0500, -.0200, .0100)], SILVER,
         .001, 2.3, 16, 2)
gun.plate([(-.270, -.0180, .010), (-.316, .0020, .020), (-.350, .0220), (-.340, -.0240, .020), (-.338, -.0640, .020),
           (-.352, -.1240), (-.306, -.0960, .020), (-.272, -.0500, .012)], -.0120, .0120, SILVER, .0040, 3)
gun.lathe((0, .006, .0000), (0, 0, 1), [(-.006, .0070), (.010, .0060), (.050, .0040)], SILVER, sides=12)
sights.ring(gun, .004, .0480, SIGHT_LINE, .0110, .0082, SILVER)
gun.lathe((0, .342, .0220), (0, 0, 1), [(0, .0050), (.020, .0026), (.046, .0020)], SILVER, sides=10)
gun.lathe((0, .342, SIGHT_LINE - .0040), (0, 0, 1), [(0, .0022), (.002, .0030), (.004, .0004)], LIGHT, sides=8)

bow = Crossbow(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.004), (.230, -.0560, .0200), STROKE, SLACK, relief=.24,
               rest=(.140, .42, -.062))
gun.write(
    bow, {"SHOOT": bow.drawn_shot(), "RELOAD": bow.magazine_from_above(2.4, (0, .200, .0680))},
    muzzle=(0, .430, .0010),
    marks=[(stamp(lettering("ELUNE"), (-.0160, .010, -.0340), (-1, 0, 0), .0070), (.80, .84, .92))],
    skins=[{SILVER: STEEL, MIDNIGHT: BLACK, STONE: STONE.tinted(.75, .16, .20)},
           {SILVER: GOLD, MIDNIGHT: CANVAS.tinted(.84, .82, .76)}])
