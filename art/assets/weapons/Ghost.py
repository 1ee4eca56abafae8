"""A rifle for the night of the dead: bones bound with iron, a skull round the muzzle, a green lantern for a magazine."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, CANVAS, GOLD, POLYMER, SIGHT_PAINT
from kit.gun import Gun, barrels, frames, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0620, .050
AHEAD = (0, 1, 0)
BONE = replace(POLYMER, colour=(.74, .69, .55), worn=(.88, .84, .72), rough=.62, dirt=1, streaks=.14)
IRON = replace(BLACK, colour=(.20, .195, .20), worn=(.45, .42, .40), dirt=.7, wear=.6)
GLOW = replace(SIGHT_PAINT, colour=(.35, 1, .42), worn=(.8, 1, .75))
gun = Gun("Ghost")

# iron receiver, rivets, ribs laid round it
gun.plate([(-.092, .0180, .010), (.120, .0220, .006), (.128, -.0240, .006), (.040, -.0350, .010), (-.060, -.0360),
           (-.096, -.0200, .010)],
          -.0150, .0150, IRON, .0030, 2).cut(
    gun.plate([(.034, -.0040, .004), (.034, .0090, .004), (.090, .0090, .004), (.090, -.0040, .004)], .008, .04))
frames.pins(gun, .0150, [(-.078, -.0080), (-.030, -.0260), (.020, .0120), (.112, -.0120), (.112, .0120)], .0040)
for i, y in enumerate((-.070, -.044, -.018, .008)):
    for side in (-1, 1):
        gun.bar([(y - .004, .0210 + i * .0005), (y + .006, .0080), (y + .008, -.0100), (y - .002, -.0280)], .0060, .0068, BONE,
                .0018)
        gun.solids[-1].move((side * .0162, 0, 0))
with gun.moving("bolt", (0, .060, .003)):
    gun.box((.0020, .030, -.0030), (.0130, .094, .0080), GLOW, .0012)
    gun.lathe((.0120, .080, .0030), (1, .05, .1), [(0, .0040), (.012, .0036), (.016, .0070), (.024, .0080), (.030, .0040)], BONE,
              sides=12)

# a spine along the top and round the barrel
barrels.barrel(gun, .120, [(0, .0120), (.060, .0105), (.300, .0092)], IRON)
for i, y in enumerate(np.arange(.132, .392, .0290)):
    size = 1 - i * .022
    gun.lathe((0, y, 0), AHEAD, [(0, .0180 * size), (.003, .0225 * size), (.0115, .0190 * size), (.020, .0225 * size),
                                 (.023, .0180 * size)],
              BONE, .0008, 14)
    gun.plate([(y + .004, .0150), (y - .006, .0400 * size, .003), (y - .001, .0420 * size, .003), (y + .019, .0150)], -.0036,
              .0036, BONE, .0014)
    for side in (-1, 1):
        gun.lathe((side * .0170 * size, y + .011, -.0020), (side, -.35, -.25),
                  [(0, .0060), (.010, .0040), (.015, .0052), (.018, .0026)], BONE, sides=8)
    gun.tube((0, y + .022, 0), (0, y + .030, 0), .0150, IRON, 0, 12)

# the skull, the muzzle between its teeth
gun.loft("y", [(.398, -.0130, .0260, .0170), (.412, -.0190, .0410, .0290), (.440, -.0190, .0470, .0335),
               (.466, -.0150, .0440, .0320), (.486, -.0120, .0330, .0270), (.498, -.0110, .0200, .0200)], BONE, .0006, 2.2, 24, 2)
skull = gun.solids[-1]
skull.cut(*(gun.lathe((side * .0130, .452, .0180), (side * .10, 1, 0), [(0, .0040), (.014, .0088), (.060, .0100)], sides=14)
            for side in (-1, 1)),
          gun.plate([(.480, .0020), (.480, .0110), (.510, .0060), (.510, .0020)], -.0045, .0045))
for side in (-1, 1):
    gun.lathe((side * .0138, .464, .0180), AHEAD, [(0, .0085), (.006, .0070), (.010, .0030)], GLOW, sides=12)
gun.loft("y", [(.440, -.0330, -.0160, .0220), (.470, -.0300, -.0150, .0230), (.498, -.0270, -.0150, .0180),
               (.506, -.0250, -.0160, .0140)], BONE,
         .001, 2.6, 18)
for side in (-1, 1):
    gun.plate([(.432, -.0310, .006), (.430, .0020, .006), (.446, .0020, .006), (.456, -.0280, .006)], side * .0190, side * .0250,
              BONE, .0018)
for x in np.linspace(-.0135, .0135, 6):
    y = .5015 - abs(x) * .35
    gun.box((x - .0021, y - .004, -.0105), (x + .0021, y + .0015, -.0020), BONE.shaded(1.12), .0008)
    gun.box((x - .0020, y - .003, -.0170), (x + .0020, y + .0015, -.0100), BONE.shaded(1.12), .0008)
gun.tube((0, .420, -.0040), (0, .522, -.0040), .0088, IRON, .0008, 16, hole=.0056)
sights.post(gun, .448, .0440, SIGHT_LINE)
gun.plate([(-.080, .0170), (-.076, .0420, .006), (-.064, .0420, .006), (-.052, .0190)], -.0075, .0075, IRON, .0016)
sights.ring(gun, -.070, .0400, SIGHT_LINE, .0090, .0064, IRON)

# grip: a knuckled bone in an iron guard
frames.trigger(gun, -.036, IRON, guard=(-.026, .044), depth=.030)
gun.loft("z", [(-.030, -.064, -.012, .0150), (-.046, -.058, -.018, .0135), (-.076, -.068, -.028, .0135),
               (-.104, -.086, -.040, .0150), (-.118, -.092, -.040, .0170), (-.130, -.086, -.050, .0120)], BONE, .001, 2.2, 18)
for z in (-.052, -.064, -.076, -.088):
    y = -.0150 + (z + .052) * .45
    gun.loft("z", [(z + .0050, y - .052, y - .0015, .0150), (z - .0050, y - .055, y - .0040, .0150)],
             CANVAS.tinted(.28, .24, .19), 0, 2.2, 16, 1)

# the lantern: a cage of iron with a green light in it
with gun.moving("magazine", (0, .084, -.034)):
    for z, length, radius in ((-.0300, .012, .0220), (-.0400, .008, .0290), (-.1400, .009, .0290)):
        gun.lathe((0, .084, z), (0, 0, -1), [(0, radius * .82), (.002, radius), (length - .002, radius), (length, radius * .86)],
                  IRON, .0006, 18)
    gun.lathe((0, .084, -.1480), (0, 0, -1), [(0, .0180), (.008, .0100), (.014, .0060), (.020, .0030)], IRON, sides=14)
    gun.lathe((0, .084, -.0470), (0, 0, -1), [(0, .0150), (.012, .0205), (.060, .0225), (.086, .0180), (.094, .0140)], GLOW,
              sides=18)
    for angle in np.radians(range(0, 360, 60)):
        x, y = .0262 * np.sin(angle), .0262 * np.cos(angle)
        gun.tube((x, .084 + y, -.0450), (x, .084 + y, -.1420), .0026, IRON, 0, 6)
    for z in (-.0760, -.1080):
        gun.lathe((0, .084, z), (0, 0, -1), [(0, .0244), (.0005, .0284), (.0035, .0284), (.004, .0244)], IRON, sides=18)

# stock: a thigh bone from hip to knee, bound where it meets the iron
gun.loft("y", [(-.084, -.0260, .0080, .0150), (-.110, -.0240, .0060, .0145), (-.180, -.0290, -.0030, .0125),
               (-.250, -.0420, -.0120, .0130),
               (-.290, -.0600, -.0080, .0170), (-.318, -.0760, -.0020, .0220), (-.340, -.0780, -.0060, .0200)], BONE, .0016, 2,
         20, 2)
for z, radius in ((-.0160, .0215), (-.0640, .0235)):
    gun.lathe((0, -.350, z), AHEAD, [(0, radius * .45), (.006, radius * .85), (.018, radius), (.032, radius * .84),
                                     (.044, radius * .4)], BONE,
              sides=18)
for i, y in enumerate((-.126, -.114, -.102)):
    gun.loft("y", [(y, -.0280 + i * .0006, .0075 + i * .0008, .0168), (y + .0100, -.0276 + i * .0006, .0082 + i * .0008, .0168)],
             CANVAS.tinted(.28, .24, .19), 0, 2.2, 18, 1)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.004), fore_end=(.236, -.0230, .0225), relief=.31, rest=(.150, .42, -.072))
gun.write(
    rifle, {"SHOOT": rifle.burst(.1, STROKE),
            "RELOAD": rifle.magazine_change(2.2, magazine=(-.028, .078, -.100), handle=(.040, .086, .006), stroke=STROKE)},
    muzzle=(0, .528, -.004), shell=(.018, .060, .002),
    marks=[(stamp(lettering("R . I . P"), (-.0150, .062, -.0020), (-1, 0, 0), .0100), (.42, .95, .48))],
    skins=[{BONE: BONE.tinted(.34, .30, .27), GLOW: GLOW.tinted(1, .45, .12)},
           {BONE: BONE.tinted(.90, .88, .84), IRON: GOLD, GLOW: GLOW.tinted(.55, .45, 1)}], size=1088)
