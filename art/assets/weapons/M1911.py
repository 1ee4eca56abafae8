"""A slim service pistol: blued steel, worn at the edges, between chequered walnut."""
from kit.finishes import BLUED, GOLD, PARKERISED, POLYMER, STAINLESS, STEEL, WALNUT
from kit.gun import Gun, frames, furniture, magazines, sights
from kit.gun.handgun import Pistol
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, HALF = .0225, .042, .0112
gun = Gun("M1911", pivot=(0, -.070, -.060))

with gun.moving("slide", (0, -.050, .010)):
    frames.slide(gun, -.080, .130, -.0095, .0150, HALF, port=(.010, .044))
    frames.serrations(gun, -.073, 8, -.007, .0085, HALF, .0036)
    sights.notch(gun, -.076, .0135, SIGHT_LINE, .0082, .0022, .010)
    sights.blade(gun, .106, .0140, SIGHT_LINE, .018, .0016)
    gun.tube((0, .088, -.0108), (0, .1292, -.0108), .0088, BLUED, .0010, 20, hole=.0052)
    gun.lathe((0, .126, 0), (0, 1, 0), [(0, .0090), (.0055, .0090), (.0055, .0066), (-.004, .0066)], STEEL, .0004, 18)
gun.tube((0, -.02, .0015), (0, .1325, .0015), .0066, STEEL, hole=.0050)

# frame with dust cover, tang and lever work
gun.plate([(.096, -.0090), (.096, -.0205, .004), (.044, -.0235), (-.012, -.0240), (-.060, -.0240), (-.072, -.0100)],
          -.0098, .0098, BLUED, .0012, 2)
gun.plate([(-.052, -.0085), (-.078, -.0085, .006), (-.098, -.0120, .003), (-.096, -.0165, .003), (-.074, -.0215, .008),
           (-.071, -.040), (-.050, -.040)], -.0062, .0062, BLUED, .0016, 2)
gun.plate([(-.020, -.0085), (.022, -.0085), (.026, -.0130, .002), (.016, -.0150), (-.012, -.0135), (-.022, -.0125, .002)],
          -.0122, -.0095, BLUED, .0006)
gun.plate([(-.072, -.0060), (-.046, -.0070, .002), (-.046, -.0115, .002), (-.060, -.0125), (-.070, -.0175, .003)],
          -.0128, -.0095, BLUED, .0006)
gun.lathe((-.0098, -.0180, -.0330), (-1, 0, 0), [(0, .0042), (.0028, .0038), (.0032, .0015)], PARKERISED, sides=12)
frames.pins(gun, .0098, [(.020, -.0115), (-.055, -.0150)], .0021)

# cocked hammer, skeleton trigger in its guard
gun.plate([(-.074, -.010), (-.082, .0045, .002), (-.101, -.0005, .002), (-.099, -.0045, .002), (-.086, -.0030), (-.080, -.014)],
          -.0036, .0036, BLUED, .0006)
for i in range(4):
    gun.box((-.0048, -.0995 + i * .0032, -.0018 + i * .0010), (.0048, -.0980 + i * .0032, .0010 + i * .0010), BLUED, .0003)
gun.plate([(-.010, -.0240), (.004, -.0250), (.0065, -.0310, .004), (.0040, -.0400), (.0015, -.0400), (.0015, -.0320),
           (-.010, -.0320)],
          -.0036, .0036, STAINLESS, .0006)
gun.bar([(.040, -.0220), (.042, -.0340), (.034, -.0465), (.014, -.0495), (-.008, -.0480), (-.019, -.0400), (-.021, -.0230)],
        .0090, .0028, BLUED, .0008)

# grip: frame, wooden cheeks with their screws, arched housing behind
gun.plate([(-.018, -.0220), (-.022, -.0400), (-.046, -.1120), (-.088, -.1120), (-.083, -.0950, .010), (-.070, -.0600),
           (-.066, -.0220)],
          -.0078, .0078, BLUED, .0022, 2)
for side in (-1, 1):
    gun.plate([(-.025, -.0300, .004), (-.0485, -.1060, .004), (-.082, -.1060, .005), (-.077, -.0900, .010), (-.0655, -.0500),
               (-.062, -.0290, .004)], side * .0070, side * .0148, WALNUT, .0030, 3)
    for y, z in ((-.0455, -.0410), (-.0640, -.0930)):
        gun.lathe((side * .0146, y, z), (side, 0, 0), [(0, .0034), (.0010, .0030), (.0004, .0012)], STEEL, sides=12)
gun.bar([(-.0665, -.058), (-.0755, -.078), (-.0840, -.096), (-.0870, -.111)], .0118, .0050, PARKERISED, .0012)

with gun.moving("magazine", (0, -.068, -.108)):
    gun.plate([(-.024, -.030), (-.047, -.113), (-.079, -.113), (-.056, -.030)], -.0062, .0062, PARKERISED, .0016)
    gun.plate([(-.044, -.1115), (-.0455, -.1165, .002), (-.086, -.1165, .002), (-.0845, -.1115)], -.0078, .0078, BLUED, .0012)
    magazines.pistol_round(gun, (0, -.052, -.0265), (0, .97, .22))

pistol = Pistol(gun, SIGHT_LINE, hand=dict(at=(.013, -.083, -.073), index=(-.001, .008, -.036), thumb=(-.021, -.030, -.019)),
                support=dict(at=(-.020, -.072, -.106), thumb=(-.022, -.002, -.036)))
gun.write(
    pistol, {"SHOOT": pistol.slide_shot(.2, STROKE), "RELOAD": pistol.magazine_change(1.7, STROKE)},
    muzzle=(0, .136, .0015), shell=(.012, .030, .012),
    marks=[(furniture.chequering(-.055, -.067, .0135, .031, .30), (.13, .08, .05)),
           (stamp(lettering("M1911  .45"), (-HALF, .055, .001), (-1, 0, 0), .0072), (.62, .61, .58)),
           (stamp(lettering("No 517 043"), (.0098, .055, -.0155), (1, 0, 0), .0050), (.62, .61, .58))],
    skins=[{BLUED: STAINLESS, WALNUT: POLYMER}, {BLUED: GOLD, PARKERISED: GOLD, WALNUT: POLYMER.tinted(.86, .83, .74)}])
