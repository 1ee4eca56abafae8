"""A stubby shotgun with its works behind the grip and two magazine tubes under one barrel."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.shotgun import PumpGun
from kit.marks import lettering, stamp

SIGHT_LINE, TOP, TUBES, APART = .0780, .0420, -.0270, .0128
AHEAD = (0, 1, 0)
SHELL = POLYMER.tinted(.175, .18, .185)
gun = Gun("KSG", pivot=(0, -.10, -.05))

# steel receiver between two polymer halves; shells go in and cases fall out below
gun.plate([(-.284, .0260, .010), (-.210, .0300), (.112, .0300, .004), (.116, -.0420, .004), (.030, -.0480, .006), (-.080, -.0490),
           (-.190, -.0520, .006), (-.216, -.0580, .010), (-.258, -.1080, .012), (-.288, -.1040, .010)], -.0205, .0205, SHELL,
          .0056, 3).cut(
    gun.box((-.0130, -.186, -.08), (.0130, -.096, -.030)))
gun.plate([(-.222, .0120, .004), (-.222, -.0380, .004), (.096, -.0300, .004), (.096, .0200, .004), (-.100, .0200)], -.0222, .0222,
          BLUED, .0018, 2)
for side in (-1, 1):
    for y in np.arange(-.196, -.060, .0180):
        gun.plate([(y, -.0220, .002), (y + .008, .0080, .002), (y + .0130, .0080, .002), (y + .0050, -.0220, .002)], side * .0215,
                  side * .0236, BLUED, .0006)
frames.pins(gun, .0222, [(-.210, -.0280), (.084, -.0200), (.084, .0100), (-.030, .0100)], .0040)
furniture.butt_pad(gun, -.282, -.1060, .0240, .0200, .018)
gun.lathe((0, -.020, -.0460), (0, 0, -1), [(0, .0070), (.004, .0066), (.005, .0040)], STEEL, sides=12)
frames.trigger(gun, -.047, SHELL, guard=(-.026, .048), depth=.031)
furniture.pistol_grip(gun, -.036, -.046, SHELL, .106, 2.3)
with gun.moving("round", (0, -.080, -.0300)):
    magazines.shotgun_shell(gun, (0, -.080, -.0200), AHEAD)

# barrel over its two tubes, one clamp round all three
barrels.barrel(gun, .110, [(0, .0130), (.030, .0118), (.300, .0115)], PARKERISED, bore=.0092)
for side in (-1, 1):
    gun.tube((side * APART, .110, TUBES), (side * APART, .392, TUBES), .0122, BLUED, sides=16)
    gun.lathe((side * APART, .390, TUBES), AHEAD, [(0, .0132), (.012, .0132), (.016, .0080)], PARKERISED, .0006, 16)
gun.rail([(-.0270, -.0400, .008), (-.0270, -.0140, .006), (-.0150, .0130, .008), (.0150, .0130, .008), (.0270, -.0140, .006),
          (.0270, -.0400, .008)], .360, .378, PARKERISED, .0016)
gun.rail([(-.0110, .0250), (-.0095, TOP), (.0095, TOP), (.0110, .0250)], -.150, .376, SHELL, .0012)
gun.box((-.0060, .120, .0100), (.0060, .372, .0260), SHELL, .0010).cut(
    *(gun.plate([(y, .0145, .003), (y, .0225, .003), (y + .024, .0225, .003), (y + .024, .0145, .003)], -.02, .02)
      for y in (.136, .172, .208, .244, .280, .316)))
furniture.accessory_rail(gun, -.148, .374, TOP - .0005, .0105, 1, BLACK)

# pump round the tubes with an upright handle
with gun.moving("pump", (0, .240, TUBES)):
    gun.rail([(-.0290, -.0430, .008), (-.0300, -.0140, .006), (-.0240, -.0060, .004), (.0240, -.0060, .004),
              (.0300, -.0140, .006), (.0290, -.0430, .008)], .170, .326, SHELL, .0030)
    for y in np.arange(.182, .312, .0170):
        gun.plate([(y, -.0370, .002), (y, -.0170, .002), (y + .0090, -.0170, .002), (y + .0090, -.0370, .002)], -.0318, .0318,
                  SHELL, .0012)
    furniture.accessory_rail(gun, .184, .314, -.0425, .0105, -1, BLACK)
    furniture.fore_grip(gun, .254, -.0490, .084, .0148, SHELL)

# dot sight, folded spare
sights.dot_sight(gun, .010, TOP + .0060, SIGHT_LINE, .052, .0175)
gun.plate([(.332, TOP + .005), (.332, TOP + .0120, .002), (.366, TOP + .0135, .003), (.366, TOP + .005)], -.0120, .0120, BLACK,
          .0010)

shotgun = PumpGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.013), fore_end=(.254, -.092, .0148), stroke=.070, ahead=.10,
                  upright=True, rest=(.150, .46, -.058))
gun.write(
    shotgun, {"SHOOT": shotgun.pumped_shot(), **shotgun.shell_by_shell()},
    muzzle=(0, .416, 0), shell=(0, -.140, -.060),
    marks=[(stamp(lettering("KSG-12"), (-.0222, .046, -.0020), (-1, 0, 0), .0110), (.74, .74, .72)),
           (stamp(lettering("14 + 1"), (-.0222, .046, -.0170), (-1, 0, 0), .0058), (.74, .74, .72))],
    skins=[{SHELL: PAINT.tinted(.30, .34, .22), BLUED: PAINT.tinted(.26, .29, .19)},
           {BLUED: GOLD, SHELL: POLYMER.tinted(.10, .10, .11), PARKERISED: BLUED}])
