"""A pistol of olive polymer with a long silencer and a lamp below it."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, magazines, sights
from kit.gun.handgun import Pistol
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, HALF = .0300, .040, .0124
OLIVE = POLYMER.tinted(.33, .345, .215)
gun = Gun("P99", pivot=(0, -.070, -.060))

with gun.moving("slide", (0, -.050, .010)):
    gun.rail([(-HALF, -.0100), (-HALF, .0050, .003), (-.0088, .0165, .002), (.0088, .0165, .002), (HALF, .0050, .003),
              (HALF, -.0100)],
             -.080, .110, BLACK, .0012).cut(
        gun.tube((0, .090, .0010), (0, .120, .0010), .0074, sides=18), gun.box((-.0040, .008, .0060), (HALF + .01, .042, .03)))
    for start, count in ((-.074, 7), (.072, 6)):
        for i in range(count):
            y = start + i * .0046
            for side in (-1, 1):
                gun.plate([(y, -.0070), (y + .0028, .0040), (y + .0052, .0040), (y + .0024, -.0070)], side * HALF,
                          side * (HALF + .0008), BLACK, 0)
    sights.notch(gun, -.076, .0155, SIGHT_LINE, .0085, .0024, .010)
    sights.blade(gun, .088, .0155, SIGHT_LINE, .017, .0017)
gun.tube((0, -.02, .0015), (0, .126, .0015), .0068, STEEL, sides=18)

# silencer, its collar and flats
barrels.silencer(gun, .118, .290, .0170)
for y in (.146, .154, .162, .266, .274):
    gun.lathe((0, y, 0), (0, 1, 0), [(0, .0168), (.001, .0180), (.004, .0180), (.005, .0168)], BLACK, sides=22)

# polymer frame with a rail that carries the lamp
gun.plate([(.104, -.0090), (.104, -.0240, .005), (.046, -.0250, .004), (-.014, -.0260), (-.062, -.0260), (-.084, -.0090)], -.0122,
          .0122, OLIVE, .0020, 2)
gun.plate([(-.052, -.0090), (-.080, -.0090, .008), (-.091, -.0130, .006), (-.080, -.0270, .010), (-.066, -.0400)], -.0092, .0092,
          OLIVE, .0022, 2)
gun.box((-.0095, .052, -.0300), (.0095, .100, -.0235), OLIVE, .0010)
gun.rail([(-.0120, -.0540, .005), (-.0120, -.0290, .003), (.0120, -.0290, .003), (.0120, -.0540, .005)], .056, .100, BLACK, .0018)
gun.lathe((0, .098, -.0420), (0, 1, 0), [(0, .0105), (.004, .0125), (.018, .0125), (.019, .0110), (.016, .0100)], BLACK, .0006,
          20)
gun.plate([(.050, -.0500, .003), (.050, -.0400, .003), (.058, -.0400), (.058, -.0500)], -.0140, .0140, PARKERISED, .0010)
gun.plate([(-.022, -.0130, .002), (.010, -.0130, .002), (.012, -.0175, .002), (-.020, -.0180)], -.0145, -.0118, BLACK, .0008)
frames.pins(gun, .0122, [(.014, -.0190), (-.046, -.0190), (.040, -.0160)], .0022)
gun.bar([(.002, -.0240), (-.002, -.0330), (.002, -.0400), (.008, -.0450)], .0075, .0044, BLACK)
gun.bar([(.046, -.0230), (.050, -.0360), (.047, -.0500), (.026, -.0530), (-.006, -.0510), (-.019, -.0420), (-.020, -.0250)],
        .0115, .0036, OLIVE, .0012)

# grip that swells at the back, with steps for the fingers
gun.loft("z", [(-.022, -.070, -.016, .0128), (-.036, -.066, -.020, .0142), (-.056, -.074, -.026, .0160),
               (-.078, -.083, -.030, .0165), (-.100, -.088, -.040, .0160), (-.112, -.090, -.042, .0152)], OLIVE, .002, 2.9, 20)
for z in np.arange(-.098, -.046, .0065):
    back, front = np.interp(z, (-.100, -.045), (-.075, -.058)), np.interp(z, (-.100, -.045), (-.055, -.038))
    gun.plate([(back, z), (back, z + .0024), (front, z + .0036), (front, z + .0012)], -.0170, .0170, OLIVE, 0)
with gun.moving("magazine", (0, -.068, -.108)):
    gun.plate([(-.024, -.030), (-.045, -.114), (-.080, -.114), (-.057, -.030)], -.0074, .0074, PARKERISED, .0016)
    gun.plate([(-.040, -.1110), (-.038, -.1200, .003), (-.092, -.1200, .004), (-.091, -.1110)], -.0150, .0150, BLACK, .0022)
    magazines.pistol_round(gun, (0, -.052, -.0265), (0, .97, .22))

pistol = Pistol(gun, SIGHT_LINE, hand=dict(at=(.014, -.084, -.075), index=(-.001, .008, -.039), thumb=(-.022, -.030, -.020)),
                support=dict(at=(-.021, -.072, -.108), thumb=(-.024, -.002, -.038)), rest=((.190, .66, -.084), (3, 3, 16)))
gun.write(
    pistol, {"SHOOT": pistol.slide_shot(1 / 6, STROKE), "RELOAD": pistol.magazine_change(1.6, STROKE)},
    muzzle=(0, .294, 0), shell=(.012, .028, .014),
    marks=[(stamp(lettering("P99"), (-HALF, .026, -.0020), (-1, 0, 0), .0082), (.74, .74, .72)),
           (stamp(lettering("9 x 19"), (-HALF, .050, -.0020), (-1, 0, 0), .0052), (.74, .74, .72)),
           (stamp(lettering("SD-9"), (-.0170, .210, 0), (-1, 0, 0), .0090, worn=.3), (.60, .60, .58))],
    skins=[{OLIVE: PAINT.tinted(.52, .46, .34)}, {OLIVE: POLYMER.tinted(.13, .13, .14), BLACK: GOLD, PARKERISED: BLUED}])
