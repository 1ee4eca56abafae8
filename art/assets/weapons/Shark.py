"""A harpoon gun painted as a shark: fin, gills, a mouth full of teeth round the barbed spear."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, RUBBER, STAINLESS, STEEL
from kit.gun import Gun, frames, furniture, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun
from kit.marks import lettering, polygon, stamp

SIGHT_LINE, STROKE, AHEAD = .0720, .060, (0, 1, 0)
HIDE = replace(PAINT, colour=(.25, .34, .42), worn=(.52, .55, .56))
BELLY = HIDE.tinted(.80, .80, .76)
GUMS = HIDE.tinted(.58, .12, .11)
gun = Gun("Shark")

# body: dark back, pale belly, fins
gun.loft("y", [(-.120, -.0180, .0200, .0150), (-.070, -.0300, .0330, .0230), (.060, -.0360, .0400, .0300),
               (.180, -.0330, .0380, .0310),
               (.280, -.0080, .0320, .0290), (.350, .0020, .0240, .0200), (.372, .0060, .0190, .0120)], HIDE, .001, 2.3, 26, 2)
gun.loft("y", [(-.090, -.0350, .0000, .0170), (.000, -.0440, .0000, .0245), (.110, -.0480, .0000, .0290),
               (.210, -.0440, -.0060, .0275),
               (.290, -.0330, -.0120, .0225), (.318, -.0260, -.0140, .0160)], BELLY, .001, 2.4, 24, 2)
gun.plate([(.020, .0340), (-.006, .0600, .010), (-.028, .0640, .004), (-.024, .0480, .010), (-.044, .0300)], -.0042, .0042, HIDE,
          .0024, 2)
for side in (-1, 1):
    gun.plate([(.150, -.0040), (.100, -.0060), (.070, .0000, .006), (.094, .0040)], side * .0290, side * .0620, HIDE, .0020).move(
        turn=(0, side * 22, 0), about=(side * .029, .11, 0))
    for y in (.166, .178, .190, .202):
        gun.plate([(y, -.0130, .002), (y + .005, .0100, .002), (y + .0080, .0100, .002), (y + .0030, -.0130, .002)], side * .0288,
                  side * .0316, BLACK, .0006)
    gun.lathe((side * .0262, .268, .0160), (side, .25, .1), [(0, .0072), (.0024, .0066), (.0040, .0030)], BLACK, sides=14)
    gun.lathe((side * .0292, .270, .0172), (side, .25, .1), [(0, .0020), (.0008, .0016)], STAINLESS, sides=8)

# the mouth: gums, two rows of teeth, darkness behind
gun.loft("y", [(.250, -.0200, .0060, .0240), (.318, -.0120, .0080, .0200), (.344, -.0060, .0060, .0120)], GUMS, .001, 2.6, 18, 1)
for i, share in enumerate(np.linspace(-1, 1, 13)):
    y = .350 - share ** 2 * .092
    x = .0235 * np.sign(share) * abs(share) ** .6
    gun.lathe((x, y, .0050), (x * 3, .04, -1), [(0, .0044), (.006, .0034), (.0135, .0004)], BELLY.shaded(1.12), sides=4)
    gun.lathe((x * .86, y - .030, -.0150), (x * 3, .04, 1), [(0, .0042), (.005, .0032), (.0115, .0004)], BELLY.shaded(1.12),
              sides=4)

# spear through the nose, with its line on a reel
gun.tube((0, .300, -.0040), (0, .372, -.0040), .0095, PARKERISED, .0008, 16, hole=.0070)
with gun.moving("spear", (0, .350, -.0040)):
    gun.tube((0, .330, -.0040), (0, .520, -.0040), .0038, STEEL, 0, 10)
    gun.lathe((0, .500, -.0040), AHEAD, [(0, .0040), (.004, .0072), (.012, .0072), (.046, .0006)], STAINLESS, sides=4)
    for angle in (0, 90, 180, 270):
        gun.rail([(.0030, -.0006), (.0170, -.0006), (.0170, .0006), (.0030, .0006)], .488, .4915, STAINLESS, .0002).move(
            (0, 0, -.0040), (0, angle, 0))
gun.lathe((.0280, .060, .0060), (1, 0, 0), [(0, .0240), (.0025, .0240), (.0025, .0170), (.0125, .0170), (.0125, .0240),
                                            (.0150, .0240)], PARKERISED,
          .0004, 24)
gun.lathe((.0306, .060, .0060), (1, 0, 0), [(0, .0205), (.0098, .0205)], GOLD, sides=20)
gun.tube((.0400, .060, .0060), (.0460, .060, .0060), .0040, STEEL, sides=10)

# bolt, trigger, grip of black rubber, bottle of compressed air
with gun.moving("bolt", (0, .000, .012)):
    gun.box((.0200, -.040, .0080), (.0275, .020, .0160), STEEL, .0012)
    frames.handle(gun, (.0250, .008, .0120), (1, .1, .1), .030)
frames.trigger(gun, -.038, BLACK, guard=(-.026, .044), depth=.031)
furniture.pistol_grip(gun, -.036, -.030, RUBBER, .112, 2.3)
with gun.moving("magazine", (0, .092, -.044)):
    gun.lathe((0, .092, -.0420), (0, .12, -1), [(0, .0080), (.010, .0080), (.012, .0125), (.020, .0125), (.026, .0190),
                                                (.036, .0235),
                                                (.110, .0235), (.120, .0180), (.124, .0070)], GOLD.tinted(.78, .58, .14), .0006,
              22)
    gun.lathe((0, .0985, -.0950), (0, .12, -1), [(0, .0232), (.001, .0244), (.010, .0244), (.011, .0232)], BLACK, sides=22)

# tail for a stock, iron sights on the back
gun.loft("y", [(-.110, -.0170, .0190, .0130), (-.200, -.0150, .0090, .0095), (-.262, -.0200, .0080, .0085),
               (-.290, -.0280, .0140, .0075)], HIDE, .001,
         2.3, 18, 2)
gun.plate([(-.262, .0060), (-.330, .0420, .008), (-.352, .0440, .004), (-.336, -.0160, .030), (-.346, -.1060, .010),
           (-.326, -.1080, .008), (-.262, -.0180)], -.0110, .0110, HIDE, .0046, 3)
furniture.butt_pad(gun, -.340, -.1060, .0420, .0125, .012)
gun.plate([(-.096, .0200), (-.092, .0600, .004), (-.080, .0600, .004), (-.070, .0280)], -.0050, .0050, PARKERISED, .0012)
sights.ring(gun, -.090, .0560, SIGHT_LINE, .0090, .0064, PARKERISED)
sights.post(gun, .210, .0340, SIGHT_LINE)

rifle = LongGun(gun, SIGHT_LINE, PISTOL_GRIP, fore_end=(.205, -.0450, .0270), relief=.30)
gun.write(
    rifle, {"SHOOT": rifle.heavy_shot(.5, STROKE),
            "RELOAD": rifle.magazine_change(2.4, magazine=(-.026, .090, -.100), handle=(.052, .010, .014), stroke=.040)},
    muzzle=(0, .552, -.004),
    marks=[(stamp(polygon((-1, -.2), (-.2, .25), (1, .05), (.1, -.3)), (side * .0300, .110, .0180), (side, 0, 0), .0230, worn=.4),
            (.86, .84, .76)) for side in (-1, 1)] + [(stamp(lettering("No 7"), (-.0290, .030, .0060), (-1, 0, 0), .0120, worn=.4),
                                                      (.90, .88, .80))],
    skins=[{HIDE: HIDE.tinted(.44, .30, .14), BELLY: BELLY.tinted(.72, .62, .42)}, {HIDE: GOLD, GUMS: BLUED}])
