"""A pair of black pistols, each with a scythe's blade under its barrel and a skull on its pommel."""
from dataclasses import replace
from kit.finishes import BLACK, GOLD, PAINT, PARKERISED, POLYMER, SIGHT_PAINT, STAINLESS, STEEL
from kit.gun import Gun, frames, magazines, sights
from kit.gun.pair import Pair
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, HALF = .0250, .044, .0125
NIGHT = replace(BLACK, colour=(.115, .11, .125), worn=(.42, .40, .46), rough=.42)
BONE = replace(POLYMER, colour=(.70, .66, .54), worn=(.86, .82, .70), dirt=.9)
SOUL = SIGHT_PAINT.tinted(.62, .20, 1)
gun = Gun("Death", pivot=(0, -.070, -.060))

# slide, angular, with slits that glow
with gun.moving("slide", (0, -.050, .010)):
    gun.rail([(-HALF, -.0100), (-HALF, .0080, .002), (-.0060, .0175, .002), (.0060, .0175, .002), (HALF, .0080, .002),
              (HALF, -.0100)], -.084, .138,
             NIGHT, .0012).cut(
        gun.tube((0, .110, .0010), (0, .150, .0010), .0075, sides=18), gun.box((.0010, .008, .0050), (.03, .044, .03)),
        gun.plate([(.128, -.0110), (.142, .0090), (.150, .0090), (.150, -.0110)], -.03, .03))
    for side in (-1, 1):
        for y in (.056, .072, .088, .104):
            gun.plate([(y, -.0060), (y + .006, .0060), (y + .0100, .0060), (y + .0040, -.0060)], side * (HALF - .0004),
                      side * (HALF + .0007), SOUL, 0)
    frames.serrations(gun, -.078, 8, -.0070, .0060, HALF, .0040, NIGHT)
    sights.notch(gun, -.078, .0165, SIGHT_LINE, .0080, .0022, .009)
    sights.blade(gun, .106, .0165, SIGHT_LINE, .016, .0016)
    gun.plate([(-.078, .0120), (-.102, .0230, .003), (-.090, -.0040), (-.078, -.0060)], -.0030, .0030, NIGHT, .0010)
gun.tube((0, -.02, .0010), (0, .134, .0010), .0070, STEEL, .0005, 18, hole=.0050)

# frame, and the blade: back to the muzzle, edge outwards
gun.plate([(.112, -.0090), (.112, -.0230, .005), (.050, -.0250), (-.062, -.0255), (-.080, -.0090)], -.0112, .0112, NIGHT, .0014,
          2)
gun.plate([(-.050, -.0090), (-.084, -.0090, .008), (-.098, -.0150, .005), (-.082, -.0250, .010), (-.060, -.0320)], -.0076, .0076,
          NIGHT, .0016, 2)
blade = [(.064, -.0220), (.112, -.0220), (.150, -.0330, .020), (.176, -.0640, .020), (.178, -.1060), (.160, -.0780, .020),
         (.136, -.0580, .020), (.100, -.0460, .016), (.064, -.0420, .006)]
gun.plate(blade, -.0024, .0024, STAINLESS, .0018)
gun.plate([(.070, -.0200), (.070, -.0360, .004), (.104, -.0360, .008), (.112, -.0200)], -.0078, .0078, NIGHT, .0016, 2)
frames.pins(gun, .0078, [(.080, -.0290), (.096, -.0280)], .0034)
frames.pins(gun, .0112, [(.040, -.0170), (-.040, -.0170), (.000, -.0160)], .0030, SOUL)
gun.bar([(.002, -.0240), (-.001, -.0330), (.002, -.0405), (.007, -.0450)], .0070, .0042, PARKERISED)
gun.bar([(.050, -.0240), (.050, -.0380), (.044, -.0500), (.022, -.0530), (-.006, -.0510), (-.019, -.0420), (-.020, -.0250)],
        .0105, .0034, NIGHT, .0010)

# grip of bone, finger by finger, and the skull below
gun.plate([(-.018, -.0240), (-.022, -.0430), (-.043, -.1120), (-.086, -.1120), (-.082, -.0950, .010), (-.070, -.0610),
           (-.066, -.0240)], -.0086,
          .0086, NIGHT, .0022, 2)
for side in (-1, 1):
    for i, z in enumerate((-.040, -.056, -.072, -.088)):
        y = -.0340 + (z + .040) * .34
        gun.lathe((side * .0110, y + .006, z), (0, -1, .18), [(0, .0040), (.004, .0064), (.010, .0050), (.024, .0048),
                                                              (.031, .0066), (.036, .0036)],
                  BONE, sides=10)
with gun.moving("magazine", (0, -.066, -.110)):
    gun.plate([(-.024, -.030), (-.045, -.114), (-.080, -.114), (-.057, -.030)], -.0072, .0072, PARKERISED, .0016)
    gun.loft("z", [(-.110, -.086, -.042, .0120), (-.116, -.092, -.038, .0165), (-.128, -.096, -.040, .0175),
                   (-.138, -.090, -.042, .0140), (-.144, -.080, -.044, .0090)], BONE, .0006, 2.3, 18, 2)
    for side in (-1, 1):
        gun.lathe((side * .0150, -.056, -.1240), (side, .4, 0), [(0, .0052), (.0014, .0046), (.0018, .0030)], SOUL, sides=10)
    magazines.pistol_round(gun, (0, -.052, -.0265), (0, .97, .22))

pair = Pair(gun, SIGHT_LINE, dict(at=(.015, -.084, -.074), index=(-.001, .008, -.039), thumb=(-.022, -.030, -.020)))
gun.write(
    pair, {**pair.shots(.15, STROKE), "RELOAD": pair.reload(2, STROKE)},
    muzzle=(0, .142, .0010), shell=(.012, .028, .012),
    marks=[(stamp(lettering("MEMENTO MORI"), (-.0112, .048, -.0110), (-1, 0, 0), .0044), (.74, .70, .60)),
           *((stamp(lettering("XIII"), (side * .0024, .126, -.0400), (side, 0, 0), .0100), (.20, .19, .21)) for side in (-1, 1))],
    skins=[{STAINLESS: GOLD, BONE: NIGHT, SOUL: SOUL.tinted(.25, 1, .55)},
           {NIGHT: PAINT.tinted(.30, .10, .10), SOUL: SOUL.tinted(1, .20, .08)}])
