"""A water blaster in the loudest colours there are, with a tank on top and a pump below."""
from dataclasses import replace
from kit.finishes import BLACK, GOLD, PLASTIC, STAINLESS, STEEL
from kit.gun import Gun, frames, furniture, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun
from kit.marks import lettering, polygon, stamp

SIGHT_LINE, AHEAD = .1120, (0, 1, 0)
TOY = replace(PLASTIC, worn=(.95, .9, .8), rough=.28, wear=.1, dirt=.2)
ORANGE, GREEN, BLUE, YELLOW = (TOY.tinted(*colour) for colour in ((.96, .36, .04), (.16, .72, .24), (.07, .40, .82),
                                                                  (.98, .78, .08)))
WATER = TOY.tinted(.30, .72, .90)
gun = Gun("SELVA")

# hull with a speed stripe that stands out, and round caps
gun.plate([(-.150, .0120, .020), (-.080, .0300, .016), (.150, .0300, .010), (.200, .0160, .012), (.200, -.0220, .010),
           (.130, -.0380, .014), (-.070, -.0380, .010), (-.150, -.0200, .016)], -.0250, .0250, GREEN, .0090, 3)
for side in (-1, 1):
    gun.plate([(-.136, .0040, .006), (-.060, .0190, .010), (.110, .0140, .010), (.190, -.0060, .006), (.100, -.0100, .010),
               (-.050, -.0020, .010), (-.130, -.0100, .006)], side * .0240, side * .0282, ORANGE, .0026, 2)
    for y in (-.030, .040):
        gun.lathe((side * .0270, y, .0060), (side, 0, 0), [(0, .0110), (.0030, .0110), (.0042, .0080)], YELLOW, .0006, 20)
frames.pins(gun, .0250, [(-.120, -.0100), (.170, -.0150), (.130, .0200), (-.060, -.0270)], .0042, BLACK)

# nozzle: rings that grow, like a fountain pen's cap
gun.lathe((0, .194, 0), AHEAD, [(0, .0230), (.010, .0260), (.022, .0260), (.030, .0200), (.120, .0180), (.124, .0230),
                                (.140, .0230), (.146, .0180),
                                (.170, .0160), (.176, .0210), (.190, .0210), (.196, .0150), (.226, .0120), (.230, .0165),
                                (.246, .0165)], BLUE,
          .0008, 26)
gun.lathe((0, .438, 0), AHEAD, [(0, .0120), (.006, .0130), (.014, .0110)], ORANGE, .0006, 18)
gun.tube((0, .446, 0), (0, .4530, 0), .0045, BLACK, 0, 10)
for y in (.250, .272, .294):
    gun.lathe((0, y, 0), AHEAD, [(0, .0192), (.002, .0212), (.008, .0212), (.010, .0190)], YELLOW, sides=26)

# the tank, with its cap and the pipe into the hull
with gun.moving("magazine", (0, .020, .046)):
    gun.loft("y", [(-.110, .0480, .0820, .0160), (-.090, .0380, .0930, .0290), (.000, .0360, .0960, .0330),
                   (.100, .0380, .0930, .0300), (.124, .0480, .0820, .0170)], WATER, .001, 2.3, 26, 2)
    for y in (-.064, -.010, .044):
        gun.loft("y", [(y, .0355, .0968, .0338), (y + .012, .0355, .0968, .0338)], BLUE, .001, 2.3, 26, 1)
    gun.lathe((0, -.106, .0650), (0, -1, .15), [(0, .0150), (.004, .0190), (.018, .0190), (.022, .0150)], ORANGE, .0010, 18)
    gun.tube((0, .070, .0200), (0, .070, .0440), .0120, ORANGE, .0010, 16)
gun.tube((0, .070, .0200), (0, .070, .0350), .0160, YELLOW, .0016, 18)
gun.bar([(.122, .0280), (.150, .0560), (.142, .0860), (.126, .1000)], .0100, .0080, ORANGE, .0020)

# grip, huge trigger, pump
gun.bar([(.016, -.036), (.008, -.052), (.010, -.066), (.020, -.078)], .0140, .0090, ORANGE, .0026)
gun.bar([(.066, -.034), (.072, -.058), (.058, -.086), (.020, -.092), (-.016, -.088), (-.034, -.080)], .0180, .0060, GREEN, .0020)
furniture.pistol_grip(gun, -.034, -.034, ORANGE, .112, 2.2)
gun.tube((0, .120, -.0420), (0, .330, -.0420), .0085, STAINLESS, .0010, 14)
gun.plate([(.320, -.0120), (.316, -.0540, .006), (.336, -.0540, .006), (.340, -.0120)], -.0100, .0100, GREEN, .0026, 2)
with gun.moving("pump", (0, .230, -.0420)):
    furniture.ribbed(gun, .170, .300, -.0680, -.0220, .0260, YELLOW, .0180, .0040, 2.4)

# stock, sights that glow in the sun
gun.plate([(-.140, .0080, .010), (-.250, .0060, .016), (-.330, .0160, .012), (-.344, -.1000, .014), (-.310, -.1060, .014),
           (-.240, -.0460, .030), (-.140, -.0220, .008)], -.0200, .0200, GREEN, .0080, 3).cut(
    gun.plate([(-.210, -.0130, .010), (-.300, -.0100, .012), (-.306, -.0680, .014), (-.250, -.0300, .016)], -.05, .05))
furniture.butt_pad(gun, -.336, -.1020, .0140, .0215, .018, BLUE)
gun.plate([(-.126, .0120), (-.126, .0980, .006), (-.118, .0980, .006), (-.112, .0200)], -.0060, .0060, ORANGE, .0018)
sights.ring(gun, -.124, .0960, SIGHT_LINE, .0110, .0080, ORANGE)
gun.lathe((0, .130, .0980), (0, 0, 1), [(0, .0050), (.008, .0030), (.0130, .0030), (.0140, .0010)], YELLOW, sides=10)

rifle = LongGun(gun, SIGHT_LINE, PISTOL_GRIP, fore_end=(.236, -.0660, .0250), relief=.32, support_on="pump",
                rest=(.146, .42, -.040))
gun.write(
    rifle, {"SHOOT": rifle.burst(.1, .012), "RELOAD": rifle.magazine_from_above(2.4, (-.012, .010, .1060))},
    muzzle=(0, .456, 0),
    marks=[(stamp(lettering("SELVA"), (side * .0282, .036, .0070), (side, 0, 0), .0150), (1, 1, 1)) for side in (-1, 1)] +
          [(stamp(polygon((0, 1), (.55, 0), (.35, -.6), (0, -.8), (-.35, -.6), (-.55, 0)), (side * .0330, .018, .0680),
                  (side, 0, 0), .0130), (1, 1, 1))
           for side in (-1, 1)],
    skins=[{GREEN: TOY.tinted(.86, .16, .46), ORANGE: TOY.tinted(.30, .16, .66)}, {GREEN: GOLD, BLUE: STEEL}])
