"""A tiny weapon with its magazine in the grip, a folding handle in front and a stock that slides into it."""
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun
from kit.marks import lettering, stamp

SIGHT_LINE, TOP, STROKE = .0640, .0300, .045
SHELL = POLYMER.tinted(.19, .19, .20)
gun = Gun("MP7")

# body with its port and the rail on top
gun.plate([(-.110, .0270, .006), (.148, .0270, .006), (.160, .0120, .008), (.160, -.0180, .006), (.140, -.0300, .006),
           (-.020, -.0310, .006), (-.060, -.0280, .010), (-.110, -.0200, .008)], -.0190, .0190, SHELL, .0048, 3).cut(
    gun.plate([(.004, -.0020, .003), (.004, .0140, .003), (.052, .0140, .003), (.052, -.0020, .003)], .012, .04))
gun.rail([(-.0130, .0240), (-.0105, TOP), (.0105, TOP), (.0130, .0240)], -.100, .150, BLACK, .0008)
furniture.accessory_rail(gun, -.096, .148, TOP - .0005, .0105, 1, BLACK)
for side in (-1, 1):
    gun.plate([(.066, -.0080, .003), (.066, .0080, .003), (.146, .0080, .003), (.146, -.0080, .003)], side * .0185, side * .0210,
              SHELL, .0014)
    for y in range(3):
        gun.box((side * .0205, .074 + y * .023, -.0050), (side * .0232, .089 + y * .023, .0050), BLACK, .0007)
    gun.plate([(-.034, -.0170, .003), (-.034, -.0100, .003), (-.008, -.0080, .003), (-.008, -.0150, .003)], side * .0186,
              side * .0218, PARKERISED, .0008)
frames.pins(gun, .0190, [(-.098, -.0080), (.058, -.0220), (.150, -.0120)], .0036)
with gun.moving("bolt", (0, .020, .006)):
    gun.box((.0040, -.004, -.0010), (.0170, .058, .0130), STEEL, .0014)
with gun.moving("lever", (0, -.106, .018)):
    gun.box((-.0050, -.112, .0140), (.0050, -.080, .0200), PARKERISED, .0010)
    gun.plate([(-.116, .0130, .002), (-.116, .0220, .002), (-.106, .0220), (-.106, .0130)], -.0230, .0230, BLACK, .0020)

# barrel, folded-down handle
gun.lathe((0, .156, 0), (0, 1, 0), [(0, .0150), (.010, .0140), (.012, .0105)], BLUED, .0006, 18)
barrels.barrel(gun, .160, [(0, .0088), (.034, .0088)], PARKERISED)
barrels.flash_hider(gun, .190, .232, .0115, (0, 45, 90, 135))
gun.box((-.0120, .098, -.0350), (.0120, .134, -.0270), SHELL, .0018)
gun.loft("z", [(-.032, .100, .130, .0115), (-.044, .098, .126, .0130), (-.072, .092, .122, .0140), (-.094, .088, .120, .0135),
               (-.102, .092, .116, .0105)], SHELL, .002, 2.6, 16)

# grip round the magazine, one guard for trigger and fingers
gun.loft("z", [(-.026, -.064, .012, .0165), (-.040, -.064, .002, .0165), (-.070, -.072, -.008, .0172),
               (-.108, -.084, -.020, .0170), (-.118, -.086, -.024, .0160)], SHELL, .002, 2.8, 18)
gun.bar([(.074, -.0290), (.076, -.0440), (.064, -.0600), (.036, -.0640), (.004, -.0640), (-.010, -.0600)], .0140, .0036, SHELL,
        .0010)
gun.bar([(.016, -.029), (.012, -.042), (.014, -.050), (.021, -.057)], .0080, .0048, BLACK, .0008)
with gun.moving("magazine", (0, -.052, -.116)):
    magazines.magazine(gun, (-.024, -.020), .196, lean=-17, depth=.040, half=.0105, ribs=(.30, -.30), finish=BLUED, floor=BLACK)
    magazines.cartridge(gun, (0, -.038, -.012), .036, .0042)

# stock drawn out on two rods
for side in (-1, 1):
    gun.box((side * .0150 - .0022, -.262, -.0050), (side * .0150 + .0022, -.090, .0040), PARKERISED, .0012)
gun.plate([(-.256, .0240, .010), (-.276, .0200, .008), (-.280, -.0600, .012), (-.262, -.0680, .008), (-.250, -.0300, .010)],
          -.0185, .0185, SHELL, .0042, 3)
furniture.butt_pad(gun, -.272, -.0640, .0200, .0170, .010)

sights.dot_sight(gun, .004, TOP + .0055, SIGHT_LINE, .044, .0165)
gun.plate([(-.092, TOP + .004), (-.092, TOP + .0105, .002), (-.060, TOP + .0120, .003), (-.060, TOP + .004)], -.0115, .0115,
          BLACK, .0010)

rifle = LongGun(gun, SIGHT_LINE, {**PISTOL_GRIP, "at": (.020, -.080, -.078), "index": (-.001, .015, -.042),
                                  "thumb": (-.024, -.040, -.046)},
                fore_end=(.108, -.066, .0135), relief=.30, upright=True, rest=(.138, .46, -.054))
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 15, STROKE),
            "RELOAD": rifle.magazine_change(1.8, magazine=(-.013, -.062, -.170), handle=(.014, -.112, .016), stroke=STROKE,
                                            works="lever", ahead=.04)},
    muzzle=(0, .236, 0), shell=(.022, .028, .006),
    marks=[(stamp(lettering("MP7"), (-.0190, .030, .0100), (-1, 0, 0), .0095), (.68, .68, .68)),
           (stamp(lettering("4.6 x 30"), (-.0190, .030, -.0020), (-1, 0, 0), .0055), (.68, .68, .68))],
    skins=[{SHELL: PAINT.tinted(.50, .44, .32), RUBBER: POLYMER}, {SHELL: POLYMER.tinted(.30, .13, .36), BLACK: GOLD,
                                                                   BLUED: GOLD}])
