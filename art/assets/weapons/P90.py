"""A rounded weapon for tight places: two holes for the hands, and a clear magazine that lies on top of it."""
from kit.finishes import BLACK, BRASS, BLUED, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, STEEL
from kit.gun import Gun, barrels, furniture, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun
from kit.marks import lettering, stamp

SIGHT_LINE, TOP, STROKE = .0930, .0200, .050
SHELL, CLEAR = POLYMER.tinted(.185, .19, .20), POLYMER.tinted(.40, .37, .31)
gun = Gun("P90", pivot=(0, -.08, -.05))

# the body: one carved shape with a hole behind the grip and one for the trigger
gun.plate([(-.300, .0160, .014), (-.200, .0220, .030), (.060, .0220), (.150, .0160, .016), (.168, -.0060, .014),
           (.160, -.0300, .012),
           (.146, -.0600, .010), (.150, -.0960, .014), (.120, -.1080, .014), (.092, -.0960, .016), (.082, -.0760, .010),
           (.018, -.0700, .014), (-.008, -.0840, .012), (-.024, -.1240, .012), (-.066, -.1300, .014), (-.100, -.1180, .020),
           (-.160, -.0900, .040), (-.260, -.0840, .030), (-.304, -.0760, .014)], -.0235, .0235, SHELL, .0085, 3).cut(
    gun.plate([(-.150, -.0560, .010), (-.140, -.0280, .012), (-.070, -.0280, .012), (-.058, -.0400, .008), (-.080, -.0960, .014),
               (-.100, -.0980, .012)], -.05, .05),
    gun.plate([(-.002, -.0300, .010), (.074, -.0300, .012), (.078, -.0480, .008), (.070, -.0620, .008), (.012, -.0580, .010),
               (-.004, -.0660, .006)], -.05, .05))
furniture.butt_pad(gun, -.298, -.0800, .0120, .0205, .014)
for side in (-1, 1):
    gun.plate([(-.270, -.0100, .010), (-.170, -.0060, .010), (-.165, -.0200, .006), (-.200, -.0640, .016), (-.270, -.0640, .012)],
              side * .0230, side * .0250, SHELL, .0018, 2)
    gun.plate([(.090, -.0120, .006), (.150, -.0120, .008), (.146, -.0280, .006), (.100, -.0280, .006)], side * .0230,
              side * .0246, SHELL, .0014)
gun.bar([(.012, -.026), (.008, -.040), (.010, -.052), (.016, -.060)], .0100, .0056, BLACK, .0010)
gun.lathe((0, .006, -.0660), (0, 0, -1), [(0, .0120), (.004, .0120), (.0055, .0090)], PARKERISED, .0005, 18)
with gun.moving("bolt", (0, .100, -.002)):
    for side in (-1, 1):
        gun.plate([(.088, -.0060, .002), (.090, .0060, .003), (.108, .0060, .003), (.112, -.0060, .002)], side * .0225,
                  side * .0330, BLACK, .0020)

# barrel and its flash hider
gun.lathe((0, .158, 0), (0, 1, 0), [(0, .0160), (.010, .0150), (.014, .0110)], BLUED, .0006, 20)
barrels.barrel(gun, .165, [(0, .0085), (.028, .0085)], PARKERISED)
barrels.flash_hider(gun, .190, .236, .0112, (0, 45, 90, 135))

# sight bridge over the magazine: rails at its sides, a short scope, spare irons
for side in (-1, 1):
    gun.plate([(-.052, .0180), (-.040, .0540, .010), (-.020, .0700, .006), (.086, .0700, .006), (.106, .0500, .010),
               (.114, .0180),
               (.084, .0180), (.074, .0420, .008), (.000, .0420, .010), (-.016, .0180)], side * .0215, side * .0262, BLACK, .0016,
              2)
    furniture.accessory_rail(gun, -.004, .078, .0560, .0055, 1, BLACK)
    for solid in gun.solids[-9:]:
        solid.move((side * .0290, 0, 0))
gun.plate([(-.030, .0640), (-.026, .0725, .003), (.092, .0725, .003), (.096, .0640)], -.0262, .0262, BLACK, .0018)
sights.optic(gun, -.026, SIGHT_LINE, .110, .0175, .0140, BLACK)
gun.plate([(-.012, .0720), (-.010, .0790), (.074, .0790), (.076, .0720)], -.0100, .0100, BLACK, .0016)
gun.lathe((0, .030, SIGHT_LINE), (1, 0, 0), [(.0130, .0070), (.0210, .0070), (.0220, .0050)], STEEL, .0004, 12)

# clear magazine with its rounds lying across
with gun.moving("magazine", (0, -.060, .030)):
    gun.plate([(-.232, .0210, .006), (-.236, .0370, .008), (-.190, .0440, .010), (.098, .0430, .006), (.104, .0230, .004)],
              -.0175, .0175, CLEAR, .0040, 2)
    gun.plate([(-.236, .0180, .006), (-.240, .0400, .010), (-.200, .0460, .010), (-.186, .0460, .003), (-.186, .0200)], -.0195,
              .0195, SHELL, .0032, 2)
    for i in range(20):
        y = -.178 + i * .0132
        for side in (-1, 1):
            gun.lathe((side * .0150, y, .0330), (side, 0, 0), [(0, .0052), (.0030, .0052), (.0036, .0044)], BRASS, sides=8)

rifle = LongGun(gun, SIGHT_LINE, {**PISTOL_GRIP, "at": (.022, -.074, -.080), "thumb": (-.026, -.044, -.048)},
                fore_end=(.118, -.078, .0235), relief=.25, upright=True, rest=(.146, .50, -.046))
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 15, STROKE), "RELOAD": rifle.magazine_from_above(2.5, magazine=(-.010, -.130, .056),
                                                                              tilted=((.015, .080, .020), (8, -16, 3)))},
    muzzle=(0, .240, 0), shell=(0, -.010, -.070),
    marks=[(stamp(lettering("P90"), (-.0235, -.020, -.0060), (-1, 0, 0), .0105), (.66, .67, .68)),
           (stamp(lettering("5.7 x 28"), (-.0235, .040, -.0060), (-1, 0, 0), .0058), (.66, .67, .68))],
    skins=[{SHELL: PAINT.tinted(.43, .40, .30)}, {SHELL: POLYMER.tinted(.50, .09, .07), BLACK: BLUED, BLUED: GOLD,
                                                  RUBBER: BLACK}])
