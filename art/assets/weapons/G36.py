"""A light rifle of black polymer: a hollow stock, a bridge with the sight in its end, a curved magazine one can see through."""
from kit.finishes import BLACK, BLUED, BRASS, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0930, .070
SHELL, SMOKED = POLYMER.tinted(.175, .185, .18), POLYMER.tinted(.36, .33, .27)
gun = Gun("G36")

# receiver, all of a piece with its magazine well
gun.plate([(-.100, .0240, .006), (.136, .0240, .004), (.140, -.0320, .006), (.136, -.0580, .004), (.050, -.0560, .004),
           (.046, -.0380, .006), (-.060, -.0380, .006), (-.100, -.0240, .008)], -.0180, .0180, SHELL, .0040, 3).cut(
    gun.plate([(.034, -.0060, .003), (.034, .0120, .003), (.098, .0120, .003), (.098, -.0060, .003)], .010, .04))
for side in (-1, 1):
    gun.plate([(-.088, -.0020, .002), (-.088, .0050, .002), (.022, .0050, .002), (.022, -.0020, .002)], side * .0170,
              side * .0196, SHELL, .0012)
    gun.plate([(.062, -.0240, .004), (.126, -.0240, .004), (.124, -.0500, .004), (.062, -.0490, .004)], side * .0175,
              side * .0196, SHELL, .0014)
gun.plate([(.100, -.0060), (.118, -.0040), (.118, .0120, .003), (.102, .0130, .003)], .0170, .0240, SHELL, .0018)
frames.pins(gun, .0180, [(-.088, -.0140), (.008, -.0300), (.128, .0140)], .0042)
gun.lathe((-.0180, -.018, -.0270), (-1, 0, 0), [(0, .0070), (.0030, .0062), (.0036, .0040)], PARKERISED, sides=14)
gun.plate([(-.020, -.0300, .002), (-.020, -.0240, .002), (.008, -.0225, .002), (.008, -.0260, .002)], -.0226, -.0190, PARKERISED,
          .0008)
frames.trigger(gun, -.037, SHELL, guard=(-.026, .050), depth=.031)
furniture.pistol_grip(gun, -.034, -.034, SHELL, .110, 2.3)
gun.bar([(.046, -.0500), (.050, -.0640), (.044, -.0700)], .016, .0032, PARKERISED)
with gun.moving("bolt", (0, .060, .026)):
    gun.box((.0020, .030, -.0040), (.0160, .100, .0110), STEEL, .0015)
with gun.moving("lever", (0, .090, .032)):
    gun.box((-.0060, .070, .0235), (.0060, .108, .0300), PARKERISED, .0012)
    gun.plate([(.088, .0260, .003), (.088, .0340, .003), (.102, .0340, .003), (.102, .0260, .003)], -.0250, .0250, BLACK, .0020)

# fore-end with three long vents, barrel with a slim flash hider
gun.loft("y", [(.138, -.0370, .0230, .0190), (.150, -.0400, .0240, .0225), (.290, -.0360, .0220, .0215),
               (.334, -.0310, .0190, .0190), (.342, -.0250, .0140, .0150)], SHELL, .0012, 3.2, 20, 1)
gun.solids[-1].cut(*(gun.plate([(y, -.0090, .005), (y, .0090, .005), (y + .040, .0090, .005), (y + .040, -.0090, .005)], x,
                               x + .02)
                     for y in (.168, .222, .276) for x in (-.0345, .0145)))
gun.tube((0, .150, .0030), (0, .334, .0030), .0128, BLUED, sides=16)
barrels.barrel(gun, .33, [(0, .0095), (.040, .0095), (.042, .0080), (.120, .0080)], PARKERISED)
gun.lathe((0, .350, 0), (0, 1, 0), [(0, .0125), (.012, .0125), (.014, .0100)], PARKERISED, .0006, 16)
barrels.flash_hider(gun, .444, .500, .0112, (0, 45, 90, 135))

# bridge with the sight in its rear end
gun.plate([(-.092, .0230), (-.086, .0560, .010), (-.066, .0720, .006), (.110, .0720, .010), (.142, .0540, .014), (.152, .0230),
           (.128, .0230), (.120, .0440, .010), (.096, .0560, .010), (-.030, .0560, .010), (-.044, .0460, .008), (-.050, .0230)],
          -.0140, .0140, SHELL, .0036, 3)
gun.plate([(-.064, .0700), (-.060, .0765, .004), (.030, .0765, .006), (.044, .0700)], -.0125, .0125, SHELL, .0024, 2)
sights.optic(gun, -.070, SIGHT_LINE, .104, .0180, .0145, SHELL)
gun.lathe((.0160, -.018, SIGHT_LINE), (1, 0, 0), [(0, .0070), (.006, .0070), (.007, .0050)], PARKERISED, .0004, 12)
furniture.accessory_rail(gun, .042, .112, .0715, .0095, 1, BLACK)

with gun.moving("magazine", (0, .118, -.054)):
    magazines.magazine(gun, (.092, -.040), .178, bend=36, depth=.062, half=.0120, ribs=(.74, -.74), finish=SMOKED, floor=SMOKED)
    for i in range(6):
        y, z = .0900 + .0007 * (i + 2) ** 2, -.066 - i * .0165
        for side in (-1, 1):
            gun.plate([(y - .020, z), (y - .020, z + .0062), (y + .016, z + .0085 + i * .0011),
                       (y + .016, z + .0023 + i * .0011)], side * .0118,
                      side * .0127, BRASS, 0)
    magazines.cartridge(gun, (0, .066, -.036), .052, .0048)

# hollow stock
gun.plate([(-.098, .0200), (-.120, .0200, .004), (-.120, -.0300, .004), (-.098, -.0240)], -.0170, .0170, BLACK, .0024)
gun.plate([(-.116, .0170, .004), (-.330, .0240, .008), (-.340, -.1080, .012), (-.312, -.1120, .010), (-.236, -.0560, .030),
           (-.116, -.0280, .004)], -.0150, .0150, SHELL, .0048, 3).cut(
    gun.plate([(-.138, .0020, .006), (-.302, .0070, .010), (-.308, -.0800, .012), (-.246, -.0400, .024), (-.138, -.0150, .006)],
              -.04, .04))
gun.bar([(-.206, .012), (-.246, -.052)], .0180, .0080, SHELL, .0016)
furniture.butt_pad(gun, -.334, -.1100, .0250, .0190, .016)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP), fore_end=(.240, -.0390, .0220), relief=.29, rest=(.146, .45, -.044))
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 12, STROKE),
            "RELOAD": rifle.magazine_change(2.2, magazine=(-.015, .104, -.140), handle=(-.024, .096, .036), stroke=STROKE,
                                            works="lever", left_handed=True)},
    muzzle=(0, .504, 0), shell=(.020, .066, .004),
    marks=[(stamp(lettering("G36  5.56"), (-.0180, -.050, .0150), (-1, 0, 0), .0066), (.66, .67, .64))],
    skins=[{SHELL: PAINT.tinted(.42, .42, .36)}, {SHELL: POLYMER.tinted(.12, .20, .34), BLACK: GOLD, PARKERISED: GOLD}])
