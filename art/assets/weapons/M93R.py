"""A machine pistol: a long magazine, a handle that folds down before the trigger, slots behind the muzzle."""
from kit.finishes import BLACK, BLUED, GOLD, PARKERISED, POLYMER, STAINLESS, STEEL, WALNUT
from kit.gun import Gun, frames, furniture, magazines, sights
from kit.gun.handgun import Pistol
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, HALF = .0245, .044, .0120
gun = Gun("M93R", pivot=(0, -.070, -.060))

# slide: open on top between its ends
with gun.moving("slide", (0, -.050, .010)):
    gun.rail([(-HALF, -.0095), (-HALF, .0155, .0070), (HALF, .0155, .0070), (HALF, -.0095)], -.080, .008, BLUED, .0010)
    for side in (-1, 1):
        gun.plate([(.006, -.0095), (.006, .0150, .004), (.026, .0065, .006), (.104, .0065, .005), (.112, .0140, .003),
                   (.112, -.0095)],
                  side * .0082, side * HALF, BLUED, .0010)
    gun.rail([(-HALF, -.0095), (-HALF, .0140, .006), (HALF, .0140, .006), (HALF, -.0095)], .110, .134, BLUED, .0010).cut(
        gun.tube((0, .10, .0010), (0, .14, .0010), .0074, sides=18))
    frames.serrations(gun, -.074, 9, -.0070, .0085, HALF, .0038)
    sights.notch(gun, -.074, .0145, SIGHT_LINE, .0082, .0022, .009)
    sights.blade(gun, .114, .0135, SIGHT_LINE, .017, .0016)

# long barrel with vents
gun.lathe((0, -.02, .0010), (0, 1, 0), [(0, .0070), (.152, .0070), (.156, .0094), (.208, .0094), (.210, .0086), (.210, .0052),
                                        (.19, .0052)], PARKERISED, .0005, 20)
gun.solids[-1].cut(*(gun.box((-.03, y, -.0030), (.03, y + .0065, .0050)).move(turn=(0, angle, 0)) for y in (.144, .158, .172)
                     for angle in (0,)))

# frame, selector, ring hammer
gun.plate([(.106, -.0085), (.106, -.0245, .005), (.052, -.0260), (-.062, -.0255), (-.078, -.0085)], -.0110, .0110, BLUED, .0014,
          2)
gun.plate([(-.050, -.0085), (-.082, -.0085, .008), (-.090, -.0140, .005), (-.078, -.0240, .008), (-.060, -.0320)], -.0074, .0074,
          BLUED, .0016, 2)
gun.lathe((-.0110, .040, -.0165), (-1, 0, 0), [(0, .0060), (.0020, .0060), (.0026, .0040)], PARKERISED, sides=14)
gun.lathe((-.0110, -.040, -.0170), (-1, 0, 0), [(0, .0052), (.0036, .0050), (.0042, .0030)], PARKERISED, sides=14)
gun.plate([(-.042, -.0195, .002), (-.042, -.0145, .002), (-.018, -.0150, .002), (-.018, -.0185, .002)], -.0150, -.0122,
          PARKERISED, .0006)
gun.plate([(-.078, -.010), (-.085, .0055, .002), (-.099, .0045, .004), (-.100, -.0040, .004), (-.090, -.0060, .002),
           (-.084, -.014)],
          -.0036, .0036, BLUED, .0006).cut(gun.tube((-.02, -.0930, .0000), (.02, -.0930, .0000), .0026, sides=10))
gun.bar([(.002, -.0240), (-.001, -.0330), (.002, -.0405), (.007, -.0450)], .0070, .0042, BLUED)
gun.bar([(.052, -.0240), (.056, -.0360), (.052, -.0520), (.028, -.0550), (-.006, -.0520), (-.019, -.0420), (-.020, -.0250)],
        .0115, .0034, BLUED, .0010)

# folding handle in front
gun.plate([(.074, -.0220), (.074, -.0360, .004), (.100, -.0360, .004), (.104, -.0220)], -.0095, .0095, PARKERISED, .0016)
gun.tube((-.0115, .087, -.0320), (.0115, .087, -.0320), .0046, STEEL, sides=12)
gun.loft("z", [(-.034, .078, .098, .0090), (-.046, .076, .098, .0100), (-.070, .072, .094, .0108), (-.096, .066, .090, .0104),
               (-.108, .064, .090, .0085)], BLACK, .0016, 3, 16)

# grip between wooden cheeks, long magazine
gun.plate([(-.018, -.0240), (-.022, -.0430), (-.045, -.1150), (-.088, -.1150), (-.083, -.0960, .010), (-.070, -.0610),
           (-.066, -.0240)],
          -.0084, .0084, BLUED, .0022, 2)
for side in (-1, 1):
    gun.plate([(-.026, -.0330, .005), (-.048, -.1090, .005), (-.082, -.1090, .006), (-.076, -.0900, .010), (-.064, -.0520),
               (-.060, -.0330, .005)],
              side * .0075, side * .0154, WALNUT, .0032, 3)
    gun.lathe((side * .0152, -.0600, -.0720), (side, 0, 0), [(0, .0034), (.0010, .0030), (.0004, .0012)], STEEL, sides=12)
with gun.moving("magazine", (0, -.076, -.112)):
    gun.plate([(-.024, -.030), (-.070, -.192), (-.104, -.192), (-.057, -.030)], -.0070, .0070, BLUED, .0016)
    for share in (.3, .7):
        top, end = -.024 - .033 * share, -.070 - .034 * share
        gun.plate([(top - .0236 + .0018, -.116), (end + .0018, -.188), (end - .0018, -.188), (top - .0236 - .0018, -.116)],
                  -.0080, .0080, BLUED, .0006)
    gun.plate([(-.0665, -.1900), (-.0680, -.1980, .002), (-.1100, -.1980, .002), (-.1075, -.1900)], -.0092, .0092, BLACK, .0014)
    magazines.pistol_round(gun, (0, -.052, -.0265), (0, .97, .22))

pistol = Pistol(gun, SIGHT_LINE, hand=dict(at=(.014, -.084, -.075), index=(-.001, .008, -.040), thumb=(-.022, -.030, -.020)),
                support=dict(at=(-.015, .068, -.070), along=(-.20, 1, .04), palm=(1, .20, 0), thumb=(.016, .088, -.048), gap=0),
                rest=((.192, .64, -.080), (3, 1, 14)))
gun.write(
    pistol, {"SHOOT": pistol.slide_shot(1 / 15, STROKE), "RELOAD": pistol.magazine_change(1.8, STROKE)},
    muzzle=(0, .194, .001), shell=(.012, .028, .012),
    marks=[(furniture.chequering(-.055, -.072, .0135, .031, .30), (.13, .08, .05)),
           (stamp(lettering("M93R  9 MM"), (-HALF, .056, .0000), (-1, 0, 0), .0068), (.70, .70, .68)),
           (stamp(lettering("1  3"), (-.0110, -.026, -.0110), (-1, 0, 0), .0046), (.86, .86, .82))],
    skins=[{BLUED: STAINLESS, WALNUT: POLYMER}, {BLUED: GOLD, WALNUT: POLYMER.tinted(.40, .09, .08)}])
