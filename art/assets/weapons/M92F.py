"""A pair of service pistols with open slides over bright barrels."""
from kit.finishes import BLACK, BLUED, GOLD, PARKERISED, POLYMER, STAINLESS, STEEL
from kit.gun import Gun, frames, furniture, magazines, sights
from kit.gun.pair import Pair
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, HALF = .0225, .044, .0116
gun = Gun("M92F", pivot=(0, -.070, -.060))

# slide: two rails beside the open top, closed only behind and at the muzzle
with gun.moving("slide", (0, -.050, .010)):
    gun.rail([(-HALF, -.0090), (-HALF, .0150, .0075), (HALF, .0150, .0075), (HALF, -.0090)], -.078, .010, BLUED, .0010)
    for side in (-1, 1):
        gun.plate([(.008, -.0090), (.008, .0145, .004), (.030, .0045, .006), (.094, .0045, .005), (.104, .0130, .003),
                   (.104, -.0090)],
                  side * .0078, side * HALF, BLUED, .0010)
    gun.rail([(-HALF, -.0090), (-HALF, .0125, .006), (HALF, .0125, .006), (HALF, -.0090)], .102, .118, BLUED, .0010).cut(
        gun.tube((0, .09, .0010), (0, .13, .0010), .0072, sides=18))
    frames.serrations(gun, -.072, 8, -.0065, .0080, HALF, .0038)
    sights.notch(gun, -.070, .0138, SIGHT_LINE, .0080, .0022, .008)
    sights.blade(gun, .100, .0118, SIGHT_LINE, .015, .0016)
    gun.plate([(-.058, .0030, .003), (-.058, .0085, .003), (-.040, .0100, .003), (-.038, .0050, .003)], -.0150, .0150, PARKERISED,
              .0008)
gun.lathe((0, -.02, .0010), (0, 1, 0), [(0, .0068), (.120, .0068), (.146, .0066), (.148, .0060), (.148, .0046), (.12, .0046)],
          STAINLESS, .0004, 18)
gun.tube((0, .060, -.0125), (0, .121, -.0125), .0046, STEEL, sides=12)

# frame, take-down lever, ring hammer, squared guard
gun.plate([(.098, -.0080), (.098, -.0195, .005), (.046, -.0235), (-.062, -.0240), (-.076, -.0080)], -.0105, .0105, BLUED, .0014,
          2)
gun.plate([(-.050, -.0080), (-.080, -.0080, .008), (-.094, -.0135, .004), (-.080, -.0230, .010), (-.060, -.0300)], -.0070, .0070,
          BLUED, .0016, 2)
gun.lathe((-.0105, .040, -.0140), (-1, 0, 0), [(0, .0058), (.0018, .0058), (.0024, .0040)], PARKERISED, sides=14)
gun.plate([(-.020, -.0110, .002), (.016, -.0110, .002), (.018, -.0150, .002), (-.018, -.0150)], -.0125, -.0100, PARKERISED, .0006)
gun.plate([(-.076, -.010), (-.083, .0050, .002), (-.096, .0040, .004), (-.097, -.0040, .004), (-.088, -.0060, .002),
           (-.082, -.014)],
          -.0034, .0034, BLUED, .0006).cut(gun.tube((-.02, -.0905, -.0002), (.02, -.0905, -.0002), .0024, sides=10))
gun.bar([(.002, -.0220), (-.001, -.0310), (.002, -.0385), (.007, -.0430)], .0065, .0040, BLUED)
gun.bar([(.045, -.0200), (.047, -.0340), (.043, -.0480), (.024, -.0505), (-.006, -.0490), (-.019, -.0400), (-.020, -.0230)],
        .0095, .0030, BLUED, .0008)

# grip with ribbed cheeks
gun.plate([(-.018, -.0220), (-.020, -.0420, .010), (-.040, -.1120), (-.086, -.1120, .006), (-.080, -.0900, .012),
           (-.0700, -.0560), (-.0680, -.0220)], -.0088, .0088, BLUED, .0024, 2)
for side in (-1, 1):
    gun.plate([(-.025, -.0300, .004), (-.0450, -.1060, .005), (-.080, -.1060, .006), (-.0755, -.0880, .010), (-.0650, -.0500),
               (-.063, -.0280, .004)], side * .0080, side * .0155, POLYMER, .0034, 3)
    gun.lathe((side * .0153, -.0540, -.0640), (side, 0, 0), [(0, .0062), (.0010, .0058), (.0006, .0030)], STEEL, sides=14)
    for y, z in ((-.0430, -.0390), (-.0640, -.0960)):
        gun.lathe((side * .0153, y, z), (side, 0, 0), [(0, .0030), (.0009, .0027), (.0004, .0010)], STEEL, sides=10)

with gun.moving("magazine", (0, -.066, -.108)):
    gun.plate([(-.022, -.030), (-.043, -.113), (-.079, -.113), (-.058, -.030)], -.0072, .0072, PARKERISED, .0016)
    gun.plate([(-.038, -.1115), (-.0390, -.1170, .003), (-.088, -.1170, .003), (-.0860, -.1115)], -.0095, .0095, BLACK, .0014)
    magazines.pistol_round(gun, (0, -.050, -.0265), (0, .97, .22))

pair = Pair(gun, SIGHT_LINE, dict(at=(.013, -.083, -.073), index=(-.001, .008, -.036), thumb=(-.021, -.030, -.019)))
gun.write(
    pair, {**pair.shots(.2, STROKE), "RELOAD": pair.reload(2, STROKE)},
    muzzle=(0, .130, .0010), shell=(.010, .030, .012),
    marks=[(furniture.chequering(-.055, -.067, .0120, .028, .28), (.07, .07, .07)),
           (stamp(lettering("MOD. 92F"), (-HALF, .060, -.0035), (-1, 0, 0), .0058), (.62, .61, .58))],
    skins=[{BLUED: STAINLESS}, {BLUED: GOLD, POLYMER: POLYMER.tinted(.86, .83, .74)}])
