"""A sand-coloured battle rifle: one tall rail from end to end, a folding stock with a cheek rest, a straight magazine."""
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, TOP, STROKE = .0860, .0400, .070
SAND = PAINT.tinted(.545, .455, .315)
EARTH = POLYMER.tinted(.43, .355, .245)
gun = Gun("SCAR")

# the long upper, of one extrusion, with slots along the barrel
gun.rail([(-.0170, -.0130), (-.0190, .0020, .003), (-.0190, .0240, .004), (-.0130, .0350, .004), (-.0100, TOP), (.0100, TOP),
          (.0130, .0350, .004), (.0190, .0240, .004), (.0190, .0020, .003), (.0170, -.0130)], -.098, .330, SAND, .0016).cut(
    gun.plate([(.032, -.0060, .003), (.032, .0130, .003), (.098, .0130, .003), (.098, -.0060, .003)], .010, .04),
    gun.plate([(-.060, .0200, .002), (-.060, .0265, .002), (.118, .0265, .002), (.118, .0200, .002)], -.04, -.0165),
    *(gun.plate([(y, .0130, .003), (y, .0260, .003), (y + .024, .0260, .003), (y + .024, .0130, .003)], x, x + .02)
      for y in (.150, .186, .222, .258, .294) for x in (-.0365, .0165)))
furniture.accessory_rail(gun, -.094, .328, TOP, .0105, 1, BLACK)
gun.plate([(.102, -.006), (.116, -.004), (.116, .012, .003), (.104, .013, .003)], .017, .0245, SAND, .0016)
with gun.moving("bolt", (0, .060, .004)):
    gun.box((.0020, .028, -.0050), (.0165, .100, .0120), STEEL, .0015)
    gun.box((-.0205, .086, .0205), (-.0160, .104, .0260), STEEL, .0008)
    gun.lathe((-.0190, .095, .0232), (-1, .05, 0), [(0, .0042), (.014, .0042), (.018, .0064), (.030, .0060), (.033, .0036)],
              BLACK, sides=12)

# barrel with its gas block and folded front sight, rails below and at the sides
barrels.barrel(gun, .320, [(0, .0105), (.096, .0105), (.098, .0090), (.150, .0090)], PARKERISED)
gun.plate([(.336, -.0125), (.334, .0330, .004), (.372, .0330, .004), (.378, .0140, .004), (.380, -.0125)], -.0125, .0125, BLACK,
          .0020, 2)
gun.plate([(.338, .0320), (.342, .0440, .004), (.372, .0420, .004), (.372, .0320)], -.0100, .0100, BLACK, .0016)
gun.lathe((0, .376, .0210), (0, 1, 0), [(0, .0080), (.010, .0080), (.013, .0060)], STEEL, .0004, 14)
barrels.flash_hider(gun, .466, .536, .0124, (0, 60, 120))
gun.plate([(.134, -.0110), (.134, -.0270, .004), (.310, -.0270, .004), (.324, -.0140, .003), (.324, -.0080)], -.0175, .0175,
          EARTH, .0026, 2)
furniture.accessory_rail(gun, .146, .310, -.0265, .0105, -1, BLACK)
for side in (-1, 1):
    gun.box((side * .0185, .150, -.0060), (side * .0225, .318, .0050), SAND, .0010)
    for y in range(8):
        gun.box((side * .0220, .154 + y * .0205, -.0070), (side * .0252, .165 + y * .0205, .0060), BLACK, .0007)

# polymer lower with magazine well
gun.plate([(-.098, -.0080), (.128, -.0080), (.130, -.0260, .004), (.1260, -.0760, .003), (.0440, -.0700, .003),
           (.0420, -.0480, .008), (-.044, -.0460), (-.080, -.0360, .012), (-.098, -.0280, .004)], -.0160, .0160, EARTH, .0024, 2)
gun.plate([(.0560, -.0240, .004), (.1140, -.0260, .004), (.1120, -.0640, .004), (.0560, -.0600, .004)], -.0176, .0176, EARTH,
          .0020)
frames.pins(gun, .0160, [(.120, -.0160), (-.086, -.0180), (.008, -.0320), (-.022, -.0310)], .0038)
for side in (-1, 1):
    gun.plate([(-.044, -.0235, .003), (-.042, -.0170, .003), (-.014, -.0150, .003), (-.014, -.0220, .003)], side * .0158,
              side * .0194, BLACK, .0008)
frames.trigger(gun, -.045, EARTH, guard=(-.026, .046), depth=.030)
furniture.pistol_grip(gun, -.037, -.042, EARTH, .106, 2.4)

with gun.moving("magazine", (0, .116, -.070)):
    magazines.magazine(gun, (.084, -.046), .142, lean=5, depth=.076, half=.0135, ribs=(.58, .10, -.38), finish=PARKERISED)
    magazines.cartridge(gun, (0, .052, -.040), .066, .0058)

# stock: cheek rest above, hinge in front
gun.plate([(-.092, .0340), (-.112, .0340, .003), (-.112, -.0260, .003), (-.092, -.0260)], -.0180, .0180, BLACK, .0020)
gun.plate([(-.110, .0300, .004), (-.180, .0330, .006), (-.200, .0480, .010), (-.310, .0480, .008), (-.330, .0240, .010),
           (-.334, -.1000, .012), (-.306, -.1060, .010), (-.268, -.0700, .018), (-.190, -.0380, .016), (-.110, -.0240, .004)],
          -.0190, .0190, EARTH, .0052, 3).cut(
    gun.plate([(-.180, -.0150, .006), (-.180, .0060, .006), (-.286, .0060, .008), (-.292, -.0480, .010), (-.262, -.0460, .014)],
              -.04, -.0130),
    gun.plate([(-.180, -.0150, .006), (-.180, .0060, .006), (-.286, .0060, .008), (-.292, -.0480, .010), (-.262, -.0460, .014)],
              .0130, .04))
gun.plate([(-.206, .0440), (-.210, .0580, .006), (-.300, .0580, .008), (-.306, .0440)], -.0165, .0165, EARTH, .0050, 2)
furniture.butt_pad(gun, -.328, -.1020, .0250, .0205, .018)
gun.lathe((.0190, -.124, .0080), (1, 0, 0), [(0, .0080), (.0040, .0075), (.0046, .0050)], STEEL, sides=14)

# short scope on its mount
gun.plate([(-.006, TOP + .006), (-.004, .0620, .004), (.094, .0620, .004), (.096, TOP + .006)], -.0150, .0150, BLACK, .0018)
sights.optic(gun, -.034, SIGHT_LINE, .168, .0195, .0155, BLACK)
for y in (.006, .070):
    gun.tube((0, y, SIGHT_LINE), (0, y + .016, SIGHT_LINE), .0206, BLUED, .0010, 24).cut(
        gun.tube((0, y - .01, SIGHT_LINE), (0, y + .03, SIGHT_LINE), .0166, sides=20))
    gun.box((-.0110, y, .0600), (.0110, y + .016, .0685), BLUED, .0012)
for way in ((1, 0, 0), (0, 0, 1)):
    gun.lathe((0, .050, SIGHT_LINE), way, [(.0160, .0085), (.0260, .0085), (.0270, .0065)], BLACK, .0006, 16)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.009), fore_end=(.236, -.0340, .0215), relief=.27, rest=(.150, .42, -.062))
gun.write(
    rifle, {"SHOOT": rifle.burst(.1, STROKE),
            "RELOAD": rifle.magazine_change(2.2, magazine=(-.016, .096, -.138), handle=(-.036, .100, .030), stroke=STROKE,
                                            left_handed=True)},
    muzzle=(0, .540, 0), shell=(.020, .064, .004),
    marks=[(stamp(lettering("SCAR-H"), (-.0190, .060, .0100), (-1, 0, 0), .0090), (.22, .19, .14)),
           (stamp(lettering("7.62 x 51"), (-.0176, .084, -.0400), (-1, 0, 0), .0060), (.22, .19, .14))],
    skins=[{SAND: PAINT.tinted(.33, .37, .30), EARTH: POLYMER.tinted(.20, .22, .18)},
           {SAND: GOLD, EARTH: POLYMER.tinted(.14, .12, .11), RUBBER: BLACK}])
