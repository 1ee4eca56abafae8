"""A huge pistol in chrome: a wedge of a barrel with a rail on top, over a slide as thick as a fist."""
from dataclasses import replace
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PARKERISED, POLYMER, RUBBER, STAINLESS, STEEL, WALNUT
from kit.gun import Gun, frames, magazines, sights
from kit.gun.handgun import Pistol
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, HALF = .0335, .046, .0152
CHROME = replace(STAINLESS, colour=(.50, .51, .54), worn=(.86, .87, .90), rough=.24, dirt=.5)
gun = Gun("DE", pivot=(0, -.075, -.065))

# slide: a block behind, two flanks that run forward under the barrel
with gun.moving("slide", (0, -.060, .010)):
    gun.rail([(-HALF, -.0150), (-HALF, .0160, .004), (-.0105, .0245, .003), (.0105, .0245, .003), (HALF, .0160, .004),
              (HALF, -.0150)],
             -.092, .012, CHROME, .0014).cut(gun.tube((0, 0, .002), (0, .03, .002), .0085, sides=16))
    for side in (-1, 1):
        gun.plate([(.008, -.0150), (.008, .0160), (.034, .0070, .008), (.140, .0010, .004), (.152, -.0040, .003), (.152, -.0150)],
                  side * .0085, side * HALF, CHROME, .0014)
    gun.box((-.0110, .010, -.0150), (.0110, .152, -.0090), CHROME, .0008)
    frames.serrations(gun, -.084, 9, -.0110, .0130, HALF, .0044, CHROME)
    gun.plate([(-.060, .0020, .003), (-.062, .0100, .003), (-.044, .0130, .004), (-.036, .0060, .003)], -.0188, .0188, PARKERISED,
              .0010)
    sights.notch(gun, -.086, .0240, SIGHT_LINE, .0100, .0026, .010)

# the barrel's wedge: ribbed on top, hollow at the crown
gun.rail([(-.0125, -.0080), (-.0128, .0050, .003), (-.0075, .0245, .002), (.0075, .0245, .002), (.0128, .0050, .003),
          (.0125, -.0080)],
         .014, .246, CHROME, .0016).cut(
    gun.tube((0, .218, .002), (0, .258, .002), .0066, sides=20),
    *(gun.plate([(y, .0120), (y + .012, .0120), (y + .020, .0260), (y + .008, .0260)], x, x + .01)
      for y in (.170, .188, .206, .224)
      for x in (-.0192, .0092)))
gun.box((-.0068, .030, .0240), (.0068, .190, .0268), CHROME, .0008).cut(
    *(gun.box((-.01, y, .0252), (.01, y + .0040, .03)) for y in np.arange(.036, .186, .0085)))
sights.blade(gun, .214, .0240, SIGHT_LINE, .024, .0019)
gun.tube((0, .13, -.0130), (0, .1535, -.0130), .0040, STEEL, sides=12)

# frame, levers, hammer
gun.plate([(.130, -.0140), (.130, -.0240, .006), (.100, -.0300, .004), (-.064, -.0310), (-.084, -.0140)], -.0132, .0132, CHROME,
          .0018, 2)
gun.plate([(-.056, -.0140), (-.086, -.0140, .008), (-.099, -.0185, .005), (-.088, -.0290, .008), (-.070, -.0400)], -.0090, .0090,
          CHROME, .0020, 2)
gun.lathe((-.0130, .060, -.0215), (-1, 0, 0), [(0, .0064), (.0024, .0060), (.0030, .0040)], PARKERISED, sides=14)
gun.plate([(-.016, -.0170, .002), (.026, -.0170, .002), (.028, -.0215, .002), (-.014, -.0215)], -.0156, -.0128, PARKERISED, .0008)
gun.lathe((-.0115, -.0170, -.0420), (-1, 0, 0), [(0, .0050), (.0032, .0046), (.0036, .0020)], PARKERISED, sides=12)
gun.plate([(-.086, -.014), (-.094, .0070, .003), (-.110, .0090, .003), (-.112, .0020, .003), (-.098, -.0030), (-.092, -.020)],
          -.0042, .0042, PARKERISED, .0008)
gun.bar([(.002, -.0290), (-.001, -.0380), (.002, -.0450), (.008, -.0500)], .0080, .0046, PARKERISED)
gun.bar([(.050, -.0290), (.054, -.0420), (.048, -.0560), (.024, -.0590), (-.006, -.0570), (-.019, -.0470), (-.021, -.0300)],
        .0120, .0034, CHROME, .0010)

# grip in ribbed rubber
gun.plate([(-.018, -.0290), (-.022, -.0480), (-.044, -.1260), (-.094, -.1260), (-.086, -.1020, .012), (-.072, -.0640),
           (-.070, -.0290)],
          -.0100, .0100, CHROME, .0024, 2)
gun.loft("z", [(-.036, -.070, -.022, .0160), (-.050, -.074, -.024, .0172), (-.080, -.083, -.032, .0182),
               (-.112, -.093, -.041, .0182), (-.122, -.094, -.044, .0165)], RUBBER, .002, 3.2, 18)
for z in np.arange(-.112, -.052, .0085):
    back, front = np.interp(z, (-.112, -.050), (-.082, -.064)), np.interp(z, (-.112, -.050), (-.052, -.034))
    gun.plate([(back, z), (back, z + .0032), (front, z + .0046), (front, z + .0014)], -.0188, .0188, RUBBER, .0008)

with gun.moving("magazine", (0, -.072, -.124)):
    gun.plate([(-.024, -.034), (-.046, -.128), (-.085, -.128), (-.060, -.034)], -.0078, .0078, STAINLESS, .0016)
    gun.plate([(-.040, -.1260), (-.042, -.1340, .003), (-.096, -.1340, .003), (-.094, -.1260)], -.0110, .0110, BLACK, .0018)
    magazines.pistol_round(gun, (0, -.054, -.0300), (0, .97, .22))

pistol = Pistol(gun, SIGHT_LINE, hand=dict(at=(.015, -.087, -.080), index=(-.001, .008, -.045), thumb=(-.024, -.030, -.024)),
                support=dict(at=(-.022, -.074, -.114), thumb=(-.026, .000, -.042)), rest=((.198, .68, -.086), (3, 3, 18)))
gun.write(
    pistol, {"SHOOT": pistol.slide_shot(1 / 3, STROKE), "RELOAD": pistol.magazine_change(1.9, STROKE)},
    muzzle=(0, .250, .002), shell=(.016, .010, .016),
    marks=[(stamp(lettering("DESERT .50"), (-HALF, .084, -.0065), (-1, 0, 0), .0078), (.16, .16, .17)),
           (stamp(lettering("No 0417"), (.0132, .070, -.0220), (1, 0, 0), .0056), (.16, .16, .17))],
    skins=[{CHROME: BLUED, RUBBER: WALNUT}, {CHROME: GOLD, RUBBER: POLYMER.tinted(.80, .76, .68)}])
