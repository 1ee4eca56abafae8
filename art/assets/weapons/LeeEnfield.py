"""An old bolt-action rifle: oiled wood up to the muzzle, and a telescope in brass."""
from dataclasses import replace
from kit.finishes import BLUED, BRASS, CANVAS, GOLD, PAINT, STEEL, WALNUT
from kit.gun import Gun, barrels, frames, magazines, sights
from kit.gun.long_gun import STRAIGHT_STOCK, BoltAction
from kit.marks import lettering, stamp

SCOPE, STROKE, HANDLE = .058, .062, (.045, -.012, -.010)
OILED = replace(WALNUT, colour=(.42, .245, .13), worn=(.62, .43, .26), streaks=.30)
AGED = replace(BRASS, colour=(.56, .43, .23), worn=(.93, .76, .44), dirt=.7, wear=.7)
gun = Gun("LeeEnfield")

# butt with its socket and brass plate, fore-end, hand guard right up to the nose cap
gun.loft("y", [(-.365, -.152, -.024, .0205), (-.200, -.100, -.016, .0190), (-.155, -.108, -.026, .0180),
               (-.120, -.088, -.022, .0170), (-.078, -.058, -.012, .0180)], OILED, .002, 3, 20, 3)
gun.loft("y", [(-.080, -.060, -.008, .0195), (-.062, -.056, -.002, .0205)], BLUED, .002, 3, 20, 1)
gun.loft("y", [(-.365, -.153, -.023, .0208), (-.373, -.152, -.024, .0200)], AGED, .002, 3, 20, 1)
gun.loft("y", [(-.064, -.050, -.002, .0195), (.060, -.049, -.002, .0215), (.150, -.043, .000, .0215), (.320, -.036, .001, .0190),
               (.560, -.028, .001, .0160)], OILED, .002, 3, 20, 2)
gun.loft("y", [(.142, -.006, .0200, .0180), (.320, -.006, .0185, .0168), (.560, -.006, .0160, .0150)], OILED, .002, 2.4, 20, 2)
for y, low, high, half in ((.300, -.0375, .0200, .0200), (.440, -.0330, .0185, .0185), (.552, -.0295, .0175, .0172)):
    barrels.band(gun, y, .012, low, high, half)
gun.plate([(.556, -.0280), (.590, -.0250, .006), (.592, .0130, .004), (.556, .0160)], -.0140, .0140, BLUED, .0030, 2)
gun.tube((0, .586, -.0170), (0, .606, -.0170), .0045, BLUED)
barrels.barrel(gun, .56, [(0, .0092), (.064, .0084)], STEEL)
for side in (-1, 1):
    gun.plate([(.590, .0060), (.592, .0320, .003), (.606, .0320, .003), (.610, .0060)], side * .0085, side * .0112, BLUED, .0006)
gun.plate([(.596, .0060), (.598, .0280), (.601, .0280), (.604, .0060)], -.0014, .0014, BLUED, .0003)
for y, z in ((-.275, -.126), (.448, -.0360)):
    gun.bar([(y - .012, z + .004), (y - .010, z - .010), (y + .010, z - .010), (y + .012, z + .004)], .0040, .0030, STEEL)

# receiver, bolt with its turned-down handle
gun.plate([(-.066, -.006), (-.060, .0125, .006), (-.020, .0150), (-.016, .0060), (.086, .0060), (.092, .0170), (.142, .0170),
           (.142, -.006)], -.0150, .0150, BLUED, .0040, 2)
gun.plate([(-.020, .0030), (.100, .0030), (.100, .0130), (.080, .0160, .006), (-.020, .0120)], -.0165, -.0128, BLUED, .0010)
with gun.moving("bolt", (0, .010, .0040)):
    gun.tube((0, -.082, .0040), (0, .098, .0040), .0092, STEEL, .0006, 18)
    gun.lathe((0, -.080, .0040), (0, -1, 0), [(0, .0092), (.006, .0098), (.016, .0098), (.020, .0060)], STEEL, .0006, 16)
    gun.lathe((.0060, -.026, .0020), (.93, .10, -.34), [(0, .0052), (.020, .0042), (.026, .0045)], STEEL, sides=12)
    gun.lathe((.0295, -.0235, -.0066), (.90, .10, -.42), [(0, .0050), (.004, .0088), (.010, .0105), (.016, .0085),
                                                          (.0195, .0030)],
              STEEL, sides=14)
frames.trigger(gun, -.049, BLUED)

with gun.moving("magazine", (0, .112, -.046)):
    magazines.magazine(gun, (.078, -.040), .056, lean=6, depth=.084, half=.0135, ribs=(.1,), finish=BLUED)
    magazines.cartridge(gun, (0, .045, -.034), .070, .006)

# telescope on its bridge, a sling of cloth round the butt
gun.plate([(-.030, .0120), (-.030, .0330), (-.012, .0330), (.090, .0330), (.116, .0330), (.116, .0150), (.098, .0150),
           (.086, .0260, .006), (-.006, .0260, .006), (-.016, .0120)], -.0190, -.0135, BLUED, .0014)
gun.box((-.0180, -.030, .0300), (.0080, .116, .0350), BLUED, .0012)
sights.telescope(gun, -.120, SCOPE, length=.330, tube=.0118, eyepiece=.0178, objective=.0172, bell=.030, mounts=(.094, .218),
                 finish=AGED, rings=BLUED)
for i in range(6):
    y = -.300 + i * .0170
    low, high = -.1325 + i * .0052, -.0205 + i * .0008
    gun.loft("y", [(y, low - .002, high + .003, .0222), (y + .0195, low + .003, high + .001, .0214)], CANVAS, square=3, between=1)

rifle = BoltAction(gun, SCOPE, STRAIGHT_STOCK, fore_end=(.265, -.041, .0205), relief=.185, rest=(.150, .42, -.082))
gun.write(
    rifle, {"SHOOT": rifle.bolt_shot(HANDLE, STROKE),
            "RELOAD": rifle.magazine_change(3, magazine=(-.015, .062, -.085), handle=HANDLE, stroke=STROKE)},
    muzzle=(0, .630, 0),
    marks=[(stamp(lettering("1943"), (-.0205, -.071, -.032), (-1, 0, 0), .0050, worn=.3), (.66, .65, .60)),
           (stamp(lettering("3.5 x"), (-.0118, .020, SCOPE), (-1, 0, 0), .0070), (.20, .15, .08))],
    skins=[{OILED: PAINT, CANVAS: PAINT.tinted(.42, .38, .28)}, {OILED: WALNUT.tinted(.15, .11, .10), BLUED: GOLD}])
