"""A short black rifle with rails all round, a dot sight on top and a grip for the left hand."""
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, TOP, STROKE = .0590, .0235, .060
ALLOY = BLACK.tinted(.205, .205, .215)
gun = Gun("HK416")

# flat-topped upper receiver, port with its open cover
gun.rail([(-.0150, -.0120), (-.0165, .0060, .003), (-.0120, .0180, .003), (-.0100, TOP), (.0100, TOP), (.0120, .0180, .003),
          (.0165, .0060, .003), (.0150, -.0120)], -.076, .134, ALLOY, .0012).cut(
    gun.plate([(.030, -.006, .003), (.030, .0080, .003), (.086, .0080, .003), (.086, -.006, .003)], .010, .03))
gun.plate([(.028, -.0130), (.088, -.0130), (.088, -.0070), (.028, -.0070)], .0150, .0185, PARKERISED, .0006)
gun.plate([(.010, -.004), (.026, -.004), (.028, .011, .002), (.018, .013, .003)], .013, .0205, ALLOY, .0016)
gun.lathe((.0130, -.036, .006), (.50, -.86, 0), [(0, .0070), (.016, .0070), (.018, .0085), (.024, .0085)], ALLOY, .0006, 12)
with gun.moving("bolt", (0, -.074, .018)):
    gun.box((0, .028, -.005), (.0125, .088, .0070), STEEL, .0015)
    gun.box((-.0050, -.086, .0130), (.0050, -.040, .0190), ALLOY, .0008)
    gun.plate([(-.088, .0120), (-.088, .0200), (-.076, .0200), (-.076, .0120)], -.0240, .0240, ALLOY, .0018)

# lower receiver: a flared magazine well, catches on both sides
gun.plate([(-.076, -.010), (.130, -.010), (.130, -.0220, .004), (.1220, -.0280), (.1240, -.0740), (.0560, -.0690),
           (.0540, -.0460, .006), (-.044, -.0440), (-.070, -.0320, .010)], -.0132, .0132, ALLOY, .0018, 2)
gun.plate([(.0510, -.0660), (.1270, -.0715), (.1300, -.0800, .003), (.0480, -.0745, .003)], -.0158, .0158, ALLOY, .0022)
frames.pins(gun, .0132, [(.118, -.0170), (-.062, -.0180), (.006, -.0310), (-.022, -.0300)], .0036)
for side in (-1, 1):
    gun.plate([(-.040, -.0215, .002), (-.040, -.0165, .002), (-.016, -.0140, .003), (-.016, -.0205, .003)], side * .0130,
              side * .0160, PARKERISED, .0006)
    gun.plate([(.036, -.0340, .003), (.034, -.0220, .003), (.048, -.0180, .002), (.052, -.0260, .002)], side * .0130,
              side * .0158, PARKERISED, .0008)
frames.trigger(gun, -.043, ALLOY, guard=(-.024, .055), depth=.030)
gun.loft("z", [(-.040, -.080, -.020, .0130), (-.056, -.074, -.026, .0142), (-.088, -.088, -.036, .0165),
               (-.122, -.104, -.052, .0165), (-.142, -.112, -.062, .0150)], POLYMER, .002, 2.5, 18)

# free-floating fore-end with four rails
gun.rail([(-.0115, -.0270), (-.0215, -.0170), (-.0215, .0130), (-.0115, TOP), (.0115, TOP), (.0215, .0130), (.0215, -.0170),
          (.0115, -.0270)], .134, .338, ALLOY, .0014).cut(
    gun.tube((0, .320, 0), (0, .350, 0), .0160, sides=20),
    *(gun.plate([(y, -.0100, .003), (y, .0080, .003), (y + .017, .0080, .003), (y + .017, -.0100, .003)], -.04, -.0185)
      for y in (.150, .176, .202, .300)))
furniture.accessory_rail(gun, -.070, .336, TOP, .0105, 1, ALLOY)
furniture.accessory_rail(gun, .150, .332, -.0265, .0105, -1, ALLOY)
for side in (-1, 1):
    for y in range(4 if side > 0 else 2):
        start = .160 + y * .040 if side > 0 else .228 + y * .034
        gun.box((side * .0210, start, -.0085), (side * .0262, start + .026, .0060), ALLOY, .0008)
for side in (-1, 1):
    gun.lathe((side * .0150, .142, -.0200), (side, 0, -.6), [(0, .0040), (.004, .0040), (.005, .0025)], STEEL, sides=8)
furniture.fore_grip(gun, .262, -.0330, .082, .0150)

# lamp at the right, barrel with a gas block
gun.box((.0250, .292, -.0060), (.0320, .312, .0050), BLACK, .0010)
gun.lathe((.0360, .262, 0), (0, 1, 0), [(0, .0080), (.004, .0100), (.052, .0100), (.060, .0130), (.078, .0130), (.078, .0105),
                                        (.074, .0100)], BLACK, .0008, 18)
barrels.barrel(gun, .30, [(0, .0096), (.088, .0096), (.090, .0082), (.132, .0082)], PARKERISED)
gun.plate([(.342, -.0115), (.342, .0180, .003), (.366, .0180, .003), (.370, -.0115)], -.0100, .0100, PARKERISED, .0018, 2)
barrels.flash_hider(gun, .430, .482, .0118, (0, 45, 90, 135))

# folded iron sights before and behind the dot
for start, end in ((-.066, -.034), (.296, .330)):
    gun.plate([(start, TOP + .006), (start, TOP + .0125, .002), (end, TOP + .0140, .003), (end, TOP + .006)], -.0125, .0125,
              BLACK, .0010)
sights.dot_sight(gun, .012, TOP + .0062, SIGHT_LINE, .058, .0185)

with gun.moving("magazine", (0, .122, -.070)):
    magazines.magazine(gun, (.088, -.046), .172, lean=3, bend=20, depth=.062, half=.0118, finish=POLYMER, floor=POLYMER)
    for far in (.050, .074, .098, .122):
        y, z = .0975 + far * .14 + (far - .05) ** 2 * 1.9, -.046 - far
        gun.plate([(y - .029, z - .004), (y - .030, z + .003), (y + .027, z + .012), (y + .028, z + .005)], -.0134, .0134,
                  POLYMER, .0010)
    magazines.cartridge(gun, (0, .063, -.0400), .052, .0048)

# stock with its two battery tubes
gun.tube((0, -.270, .0030), (0, -.072, .0030), .0145, ALLOY, .001, 18)
gun.lathe((0, -.090, .0030), (0, 1, 0), [(0, .0185), (.008, .0185), (.010, .0165)], PARKERISED, .0005, 20)
gun.plate([(-.148, .0210, .005), (-.290, .0240, .005), (-.300, -.1040, .006), (-.272, -.1080, .010), (-.232, -.0480, .016),
           (-.176, -.0300, .008), (-.148, -.0260, .004)], -.0150, .0150, POLYMER, .0045, 3)
for side in (-1, 1):
    gun.tube((side * .0165, -.292, -.0060), (side * .0165, -.152, -.0060), .0112, POLYMER, .0020, 14)
furniture.butt_pad(gun, -.292, -.108, .0260, .0205, .016)
gun.plate([(-.182, -.0280), (-.216, -.0400, .004), (-.212, -.0460, .002), (-.182, -.0350)], -.0080, .0080, PARKERISED, .0010)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.004, z=-.010), fore_end=(.262, -.074, .0150), relief=.30, upright=True)
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 12, STROKE),
            "RELOAD": rifle.magazine_change(2.1, magazine=(-.015, .100, -.150), handle=(.018, -.080, .016), stroke=STROKE)},
    muzzle=(0, .486, 0), shell=(.018, .060, .002),
    marks=[(stamp(lettering("HK416"), (-.0132, .090, -.0400), (-1, 0, 0), .0085), (.74, .74, .72)),
           (stamp(lettering("5.56 x 45"), (-.0132, .090, -.0520), (-1, 0, 0), .0046), (.74, .74, .72))],
    skins=[{ALLOY: PAINT.tinted(.33, .38, .42), POLYMER: PAINT.tinted(.24, .27, .30)},
           {ALLOY: GOLD, POLYMER: POLYMER.tinted(.10, .10, .11), PARKERISED: BLUED}])
