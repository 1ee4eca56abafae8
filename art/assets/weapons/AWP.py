"""A bolt-action rifle in a green stock with a hole for the thumb; a large scope, a brake with a ring of holes."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, BoltAction, moved
from kit.marks import lettering, stamp

SCOPE, STROKE, HANDLE = .0660, .074, (.047, -.030, -.014)
GREEN = PAINT.tinted(.245, .315, .195)
gun = Gun("AWP")

# the stock: two halves screwed on a spine, thumbhole, raised cheek
gun.plate([(-.352, -.0060, .008), (-.318, .0080, .010), (-.200, .0120, .012), (-.166, -.0120, .016), (-.110, -.0120, .010),
           (-.070, .0020, .006), (.400, .0020, .004), (.410, -.0240, .008), (.392, -.0340, .008), (.160, -.0440, .010),
           (.052, -.0480),
           (-.024, -.0480, .010), (-.036, -.0700, .016), (-.056, -.1280, .010), (-.096, -.1300, .012), (-.112, -.1000, .016),
           (-.190, -.0920, .020), (-.300, -.1180, .020), (-.346, -.1400, .010), (-.356, -.1340, .008)], -.0235, .0235, GREEN,
          .0082, 3).cut(
    gun.plate([(-.082, -.0340, .012), (-.158, -.0360, .014), (-.168, -.0600, .014), (-.126, -.0760, .012), (-.094, -.0720, .010)],
              -.05, .05))
for side in (-1, 1):
    gun.plate([(-.320, -.0240, .010), (-.212, -.0200, .010), (-.206, -.0500, .010), (-.310, -.0900, .012)], side * .0230,
              side * .0248, GREEN, .0016, 2)
    for y, z in ((-.330, -.120), (-.186, -.020), (.010, -.024), (.130, -.024), (.250, -.021), (.370, -.018)):
        gun.lathe((side * .0232, y, z), (side, 0, 0), [(0, .0048), (.0016, .0044), (.0006, .0024)], STEEL, sides=10)
    for y in np.arange(.166, .236, .0115):
        gun.plate([(y, -.0330, .002), (y, -.0140, .002), (y + .0055, -.0140, .002), (y + .0055, -.0330, .002)], side * .0230,
                  side * .0244, GREEN, 0)
for y in (-.3560, -.3680):
    gun.loft("y", [(y, -.1380, -.0060, .0225), (y - .0095, -.1380, -.0060, .0225)], POLYMER, .0014, 3.4, 18, 1)
furniture.butt_pad(gun, -.3760, -.1390, -.0050, .0230, .014)
frames.trigger(gun, -.047, BLUED, guard=(-.024, .050), depth=.032)

# receiver and bolt
gun.plate([(-.082, -.0040), (-.076, .0160, .006), (.020, .0180), (.024, .0060), (.096, .0060), (.100, .0180), (.168, .0180, .004),
           (.168, -.0040)], -.0172, .0172, BLUED, .0036, 2)
with gun.moving("bolt", (0, .010, .0040)):
    gun.tube((0, -.108, .0040), (0, .108, .0040), .0102, STEEL, .0006, 20)
    gun.lathe((0, -.104, .0040), (0, -1, 0), [(0, .0102), (.006, .0116), (.020, .0116), (.026, .0070)], BLUED, .0006, 18)
    gun.lathe((.0070, -.040, .0010), (.92, .05, -.38), [(0, .0056), (.022, .0046), (.030, .0050)], STEEL, sides=12)
    gun.lathe((.0330, -.0385, -.0095), (.90, .05, -.44), [(0, .0052), (.004, .0092), (.012, .0120), (.020, .0100), (.025, .0036)],
              BLACK, sides=16)

# barrel and brake, bipod below
barrels.barrel(gun, .160, [(0, .0135), (.050, .0126), (.480, .0104)], PARKERISED)
gun.lathe((0, .630, 0), (0, 1, 0), [(0, .0112), (.006, .0165), (.066, .0165), (.072, .0135)], BLUED, .0007, 20).cut(
    gun.tube((0, .62, 0), (0, .72, 0), .0062, sides=14),
    *(gun.tube((0, y, .0005), (.03 * np.cos(a), y, .03 * np.sin(a)), .0046, sides=8) for y in (.649, .665, .681)
      for a in np.radians((0, 45, 135, 180))))
furniture.bipod(gun, .356, -.0330, .190, .0170)

with gun.moving("magazine", (0, .112, -.046)):
    magazines.magazine(gun, (.078, -.036), .062, lean=3, depth=.088, half=.0140, ribs=(.1,), finish=BLUED)
    magazines.cartridge(gun, (0, .044, -.030), .074, .0064)

# scope on a full-length base
gun.plate([(-.070, .0170), (-.066, .0260, .003), (.160, .0260, .003), (.164, .0170)], -.0110, .0110, BLUED, .0012)
sights.telescope(gun, -.130, SCOPE, length=.400, tube=.0150, eyepiece=.0218, objective=.0290, bell=.070, mounts=(.116, .236),
                 rings=PARKERISED)
for y in (-.014, .106):
    gun.box((-.0120, y, .0250), (.0120, y + .016, .0440), PARKERISED, .0014)

rifle = BoltAction(gun, SCOPE, moved(PISTOL_GRIP, z=-.004), fore_end=(.270, -.0385, .0230), relief=.195, rest=(.150, .42, -.080))
gun.write(
    rifle, {"SHOOT": rifle.bolt_shot(HANDLE, STROKE),
            "RELOAD": rifle.magazine_change(3.2, magazine=(-.016, .064, -.090), handle=HANDLE, stroke=STROKE)},
    muzzle=(0, .706, 0),
    marks=[(stamp(lettering("AWP"), (-.0235, .086, -.0250), (-1, 0, 0), .0110, worn=.3), (.80, .80, .72)),
           (stamp(lettering(".338"), (-.0172, .140, .0080), (-1, 0, 0), .0070), (.72, .72, .70)),
           (stamp(lettering("| | | | |"), (0, .042, SCOPE + .0245), (0, -1, 0), .005), (.82, .82, .78))],
    skins=[{GREEN: PAINT.tinted(.58, .53, .42)}, {GREEN: POLYMER.tinted(.40, .05, .06), BLUED: GOLD, RUBBER: BLACK}])
