"""A marksman's rifle without a stock to speak of: a bare tan frame, a pierced tube round the barrel, a folding butt."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, BoltAction, moved
from kit.marks import lettering, stamp

SCOPE, STROKE, HANDLE = .0740, .078, (.047, -.034, -.008)
TAN = PAINT.tinted(.56, .475, .335)
gun = Gun("MSR")

# chassis: a shallow beam with the magazine well
gun.plate([(-.092, .0060, .004), (.160, .0060, .004), (.162, -.0260, .004), (.136, -.0300), (.134, -.0620, .003),
           (.034, -.0600, .003), (.030, -.0380, .006), (-.040, -.0400), (-.092, -.0260, .008)], -.0162, .0162, TAN, .0026, 2).cut(
    gun.plate([(.060, -.0300, .004), (.110, -.0300, .004), (.110, -.0500, .004), (.060, -.0490, .004)], -.04, -.0140),
    gun.plate([(.060, -.0300, .004), (.110, -.0300, .004), (.110, -.0500, .004), (.060, -.0490, .004)], .0140, .04))
frames.pins(gun, .0162, [(-.078, -.0080), (-.020, -.0260), (.016, -.0240), (.150, -.0100)], .0042)
frames.trigger(gun, -.039, TAN, guard=(-.024, .038), depth=.030)
furniture.pistol_grip(gun, -.034, -.036, POLYMER, .112, 2.2)

# receiver with a rail from end to end
gun.rail([(-.0170, -.0020), (-.0170, .0140, .006), (-.0105, .0230, .003), (.0105, .0230, .003), (.0170, .0140, .006),
          (.0170, -.0020)],
         -.090, .172, BLUED, .0014).cut(gun.box((.0020, .026, .0010), (.03, .104, .0190)))
with gun.moving("bolt", (0, .010, .0050)):
    gun.tube((0, -.116, .0050), (0, .106, .0050), .0104, STEEL, .0006, 20)
    for y in np.arange(-.010, .080, .0180):
        gun.lathe((0, y, .0050), (0, 1, 0), [(0, .0104), (.002, .0108), (.010, .0108), (.012, .0104)], BLUED, sides=20)
    gun.lathe((0, -.112, .0050), (0, -1, 0), [(0, .0104), (.005, .0120), (.018, .0120), (.024, .0080)], PARKERISED, .0006, 18)
    gun.lathe((.0070, -.044, .0030), (.95, .05, -.28), [(0, .0056), (.022, .0046), (.030, .0050)], STEEL, sides=12)
    gun.lathe((.0340, -.0425, -.0045), (.94, .05, -.34), [(0, .0050), (.003, .0110), (.020, .0118), (.026, .0080)], BLACK, .0006,
              14)

# eight-sided tube with rows of holes round a heavy barrel
EIGHT = [(x, z) for x, z in zip(.0248 * np.cos(np.radians(np.arange(8) * 45 + 22.5)),
                                .0248 * np.sin(np.radians(np.arange(8) * 45 + 22.5)))]
gun.rail([tuple(point) for point in EIGHT], .170, .480, TAN, 0).cut(
    gun.tube((0, .10, 0), (0, .60, 0), .0198, sides=16),
    *(gun.plate([(y, -.0052, .003), (y, .0052, .003), (y + .050, .0052, .003), (y + .050, -.0052, .003)], -.05,
                .05).move(turn=(0, angle, 0))
      for y in (.194, .262, .330, .398) for angle in (0, 45, 135)))
furniture.accessory_rail(gun, -.086, .276, .0226, .0100, 1, BLACK)
barrels.barrel(gun, .160, [(0, .0140), (.100, .0132), (.520, .0118)], PARKERISED)
barrels.muzzle_brake(gun, .672, .742, -.0150, .0150, .0170, 3, BLACK)
furniture.bipod(gun, .400, -.0235, .176, .0150)

with gun.moving("magazine", (0, .120, -.060)):
    magazines.magazine(gun, (.085, -.042), .086, lean=2, depth=.084, half=.0135, ribs=(.5, 0, -.5), finish=PARKERISED)
    magazines.cartridge(gun, (0, .048, -.036), .074, .0064)

# folding butt: two bars, a cheek piece on a post, a plate at the shoulder
gun.plate([(-.086, .0100), (-.112, .0130, .004), (-.112, -.0280, .004), (-.086, -.0240)], -.0175, .0175, BLACK, .0022)
gun.plate([(-.108, .0070, .003), (-.330, .0070, .004), (-.330, -.0060, .003), (-.108, -.0080, .003)], -.0095, .0095, TAN, .0020)
gun.plate([(-.108, -.0140, .003), (-.180, -.0200, .010), (-.330, -.1000, .004), (-.330, -.1160, .004), (-.176, -.0330, .012),
           (-.108, -.0260, .003)], -.0085, .0085, TAN, .0020, 2)
gun.plate([(-.318, .0190, .005), (-.336, .0190, .005), (-.340, -.1240, .005), (-.318, -.1240, .005)], -.0175, .0175, TAN, .0026,
          2)
for y in (-.336, -.348):
    gun.tube((0, y + .004, -.0300), (0, y - .010, -.0300), .0060, STEEL, sides=10)
furniture.butt_pad(gun, -.350, -.1260, .0220, .0195, .016)
for y in (-.200, -.270):
    gun.tube((0, y, 0), (0, y, .0270), .0050, STEEL, sides=10)
gun.loft("y", [(-.300, .0230, .0370, .0150), (-.290, .0210, .0400, .0185), (-.190, .0210, .0400, .0185),
               (-.180, .0230, .0370, .0150)], POLYMER,
         .001, 2.8, 16)

# scope with a long shade, on one-piece rings
sights.telescope(gun, -.126, SCOPE, length=.420, tube=.0152, eyepiece=.0210, objective=.0262, bell=.110, mounts=(.110, .226),
                 rings=BLUED)
gun.plate([(-.028, .0290), (-.026, .0520, .004), (.126, .0520, .004), (.128, .0290)], -.0125, .0125, BLUED, .0016).cut(
    gun.plate([(.006, .0270), (.012, .0450, .006), (.088, .0450, .006), (.094, .0270)], -.03, .03))

rifle = BoltAction(gun, SCOPE, moved(PISTOL_GRIP, z=-.003), fore_end=(.286, -.0240, .0230), relief=.190, rest=(.150, .42, -.078))
gun.write(
    rifle, {"SHOOT": rifle.bolt_shot(HANDLE, STROKE),
            "RELOAD": rifle.magazine_change(3, magazine=(-.016, .070, -.112), handle=HANDLE, stroke=STROKE)},
    muzzle=(0, .746, 0),
    marks=[(stamp(lettering("MSR"), (-.0162, -.050, -.0110), (-1, 0, 0), .0110), (.20, .17, .12)),
           (stamp(lettering(".338 LM"), (-.0162, .090, -.0140), (-1, 0, 0), .0062), (.20, .17, .12)),
           (stamp(lettering("| | | | |"), (0, .042, SCOPE + .0245), (0, -1, 0), .005), (.82, .82, .78))],
    skins=[{TAN: PAINT.tinted(.30, .33, .36)}, {TAN: GOLD, BLUED: BLACK}], size=1152)
