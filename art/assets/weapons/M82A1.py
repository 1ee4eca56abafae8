"""An enormous rifle: a riveted box of a receiver, a fluted barrel longer than an arm, a brake like an arrowhead."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SCOPE, STROKE = .0840, .090
ALLOY = PARKERISED.tinted(.255, .26, .255)
gun = Gun("M82A1")

# upper and lower receiver, pressed sheet with long ridges
gun.rail([(-.0220, -.0060), (-.0220, .0240, .006), (-.0140, .0340, .004), (.0140, .0340, .004), (.0220, .0240, .006),
          (.0220, -.0060)],
         -.300, .330, ALLOY, .0020).cut(gun.plate([(.060, .0000, .003), (.060, .0200, .003), (.172, .0200, .003),
                                                   (.172, .0000, .003)], .014, .04))
gun.plate([(-.300, -.0040, .003), (.230, -.0040, .003), (.232, -.0360, .006), (.190, -.0420, .006), (-.070, -.0420, .006),
           (-.110, -.0560, .014), (-.270, -.0620, .010), (-.300, -.0580, .006)], -.0235, .0235, ALLOY, .0032, 2)
for side in (-1, 1):
    for start, end, z in ((-.270, .040, .0120), (.186, .316, .0120), (-.060, .206, -.0170)):
        gun.plate([(start, z - .0030, .002), (start, z + .0030, .002), (end, z + .0030, .002), (end, z - .0030, .002)],
                  side * (.0215 if z > 0 else .0230), side * (.0238 if z > 0 else .0254), ALLOY, .0012)
    for y in np.arange(.246, .320, .0220):
        gun.plate([(y, -.0020, .003), (y, .0060, .003), (y + .014, .0060, .003), (y + .014, -.0020, .003)], side * .0216,
                  side * .0226, BLACK, 0)
frames.pins(gun, .0235, [(-.286, -.0200), (-.286, -.0480), (-.090, -.0200), (.216, -.0260), (.020, -.0320)], .0050)
with gun.moving("bolt", (0, .110, .010)):
    gun.box((.0060, .056, -.0040), (.0185, .176, .0190), STEEL, .0016)
    frames.handle(gun, (.0180, .154, .0080), (1, 0, .05), .040)
frames.trigger(gun, -.041, ALLOY, guard=(-.026, .048), depth=.032)
furniture.pistol_grip(gun, -.036, -.038, POLYMER, .114, 2.2)

gun.rail([(-.0140, .0330), (-.0110, .0400), (.0110, .0400), (.0140, .0330)], -.130, .200, BLACK, .0012)
furniture.accessory_rail(gun, -.126, .196, .0395, .0105, 1, BLACK)

# barrel with its flutes, the brake
barrels.barrel(gun, .326, [(0, .0200), (.016, .0200), (.018, .0168), (.150, .0160), (.470, .0138)], PARKERISED, bore=.0080)
gun.solids[-1].cut(*(gun.tube((.0205 * np.cos(a), .500, .0205 * np.sin(a)), (.0190 * np.cos(a), .760, .0190 * np.sin(a)), .0060,
                              sides=8)
                     for a in np.radians(np.arange(6) * 60 + 30)))
gun.tube((0, .776, 0), (0, .900, 0), .0165, PARKERISED, .0016, 18)
for start in (.782, .838):
    gun.plate([(start, -.0360), (start + .012, -.0360), (start + .056, -.0150), (start + .056, .0150), (start + .012, .0360),
               (start, .0360), (start + .018, .0120), (start + .018, -.0120)], -.0230, .0230, PARKERISED, .0020)
gun.tube((0, .898, 0), (0, .912, 0), .0150, PARKERISED, .0010, 18, hole=.0080)

# bipod folded forward, magazine, butt, rear grip
furniture.bipod(gun, .300, -.0050, .230, .0230)
with gun.moving("magazine", (0, .150, -.050)):
    magazines.magazine(gun, (.110, -.038), .112, lean=3, depth=.108, half=.0165, ribs=(.6, .2, -.2, -.6), finish=PARKERISED)
    magazines.cartridge(gun, (0, .064, -.032), .094, .0082)
gun.plate([(-.296, .0260, .006), (-.322, .0260, .006), (-.326, -.0960, .010), (-.300, -.0960, .008)], -.0210, .0210, ALLOY, .0034,
          2)
furniture.butt_pad(gun, -.320, -.0980, .0280, .0225, .024)
gun.plate([(-.250, -.0580), (-.246, -.1140, .008), (-.272, -.1160, .008), (-.284, -.0580)], -.0120, .0120, POLYMER, .0040, 2)

# the largest scope of all
sights.telescope(gun, -.140, SCOPE, length=.430, tube=.0170, eyepiece=.0240, objective=.0325, bell=.084, mounts=(.120, .250),
                 rings=PARKERISED)
for y in (-.020, .110):
    gun.box((-.0130, y - .002, .0440), (.0130, y + .018, .0620), PARKERISED, .0016)

rifle = LongGun(gun, SCOPE, moved(PISTOL_GRIP, z=-.005), fore_end=(.236, -.0420, .0250), relief=.200, rest=(.160, .44, -.082))
gun.write(
    rifle, {"SHOOT": rifle.heavy_shot(.9, STROKE),
            "RELOAD": rifle.magazine_change(3.4, magazine=(-.020, .098, -.130), handle=(.058, .156, .010), stroke=STROKE)},
    muzzle=(0, .916, 0),
    marks=[(stamp(lettering("M82A1"), (-.0235, -.190, -.0300), (-1, 0, 0), .0150, worn=.3), (.78, .78, .74)),
           (stamp(lettering("CAL .50"), (-.0235, -.190, -.0470), (-1, 0, 0), .0080), (.78, .78, .74)),
           (stamp(lettering("| | | | |"), (0, .046, SCOPE + .0265), (0, -1, 0), .006), (.82, .82, .78))],
    skins=[{ALLOY: PAINT.tinted(.53, .45, .32), PARKERISED: PAINT.tinted(.46, .39, .28)},
           {ALLOY: BLUED.tinted(.12, .12, .14), PARKERISED: GOLD}])
