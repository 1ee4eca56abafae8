"""A light machine gun: a belt out of a canvas box, a bipod, a handle by which to carry it all."""
import numpy as np
from kit.finishes import BLACK, BLUED, CANVAS, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.machine_gun import BeltFed
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0640, .070
POUCH = CANVAS.tinted(.36, .37, .25)
gun = Gun("M249")

# long riveted receiver with feed tray and case port
gun.plate([(-.105, .0200, .004), (.176, .0200), (.176, -.0270, .004), (.060, -.0340), (-.105, -.0340, .006)], -.0185, .0185,
          PARKERISED, .0018, 2).cut(gun.box((-.03, .030, -.0010), (-.010, .108, .0300)),
                                    gun.box((.010, .036, -.0240), (.03, .098, -.0080)))
gun.plate([(-.100, -.0085, .002), (-.100, .0060, .002), (.024, .0060, .002), (.024, -.0085, .002)], -.0205, .0205, PARKERISED,
          .0008)
frames.pins(gun, .0185, [(.164, -.018), (.164, .008), (.120, -.024), (.014, -.026), (-.030, -.026), (-.074, -.026),
                         (-.092, -.014)], .0032)
gun.box((-.0260, .026, -.0035), (-.0150, .112, .0010), PARKERISED, .0010)
frames.trigger(gun, -.034, PARKERISED, guard=(-.024, .050))
furniture.pistol_grip(gun, -.036, -.033, POLYMER, square=2.4)
with gun.moving("bolt", (0, .060, .004)):
    gun.box((.0180, .046, -.0020), (.0240, .102, .0060), STEEL, .0010)
    frames.handle(gun, (.0220, .094, .0020), (1, 0, -.15), .030)

# ribbed lid with the rear sight
with gun.moving("lid", (0, .116, .0210)):
    gun.plate([(.112, .0200), (.116, .0320, .006), (.098, .0405, .006), (-.030, .0405, .008), (-.052, .0300, .004),
               (-.052, .0200)],
              -.0180, .0180, PARKERISED, .0030, 2)
    for x in (-.0105, 0, .0105):
        gun.box((x - .0022, -.006, .0395), (x + .0022, .092, .0420), PARKERISED, .0008)
    gun.plate([(-.044, .0310), (-.040, .0500, .004), (-.018, .0500, .003), (-.010, .0400)], -.0095, .0095, BLACK, .0012)
    sights.notch(gun, -.030, .0490, SIGHT_LINE, .0085, .0028)
    gun.tube((-.0150, -.030, .0455), (.0150, -.030, .0455), .0040, STEEL, sides=10)
gun.tube((-.0190, .118, .0215), (.0190, .118, .0215), .0045, STEEL, sides=12)

# barrel, its handle and gas tube, fore-end with the folded bipod before it
barrels.barrel(gun, .174, [(0, .0140), (.020, .0140), (.022, .0112), (.300, .0100), (.302, .0086), (.392, .0086)], PARKERISED)
barrels.flash_hider(gun, .560, .618, .0118, (0, 60, 120))
gun.tube((0, .174, -.0235), (0, .440, -.0235), .0088, BLUED)
barrels.band(gun, .424, .022, -.0350, .0130, .0125, PARKERISED)
gun.loft("y", [(.178, -.0480, -.0080, .0195), (.190, -.0530, -.0060, .0235), (.330, -.0490, -.0060, .0230),
               (.346, -.0430, -.0080, .0180)],
         POLYMER, .002, 3.4, 18)
gun.tube((0, .196, .0010), (0, .418, .0010), .0172, PARKERISED, sides=18).cut(
    gun.box((-.03, .1, -.03), (.03, .5, .0030)),
    *(gun.box((-.0045, y, .010), (.0045, y + .017, .03)) for y in np.arange(.206, .40, .026)))
gun.tube((0, .190, .0110), (.0300, .200, .0130), .0048, PARKERISED, sides=10)  # folded aside, out of the sights
gun.lathe((.0300, .196, .0130), (.03, 1, 0), [(0, .0060), (.004, .0090), (.072, .0082), (.076, .0055)], POLYMER, .0006, 14)
gun.plate([(.500, -.0090), (.500, .0120), (.516, .0530, .003), (.526, .0530, .003), (.530, -.0090)], -.0075, .0075, PARKERISED,
          .0014)
sights.ears(gun, .514, .528, .0490, SIGHT_LINE, .0110, PARKERISED)
sights.post(gun, .521, .0500, SIGHT_LINE)
gun.plate([(.356, -.0180), (.356, -.0420, .004), (.378, -.0420, .004), (.384, -.0180)], -.0165, .0165, PARKERISED, .0016)
for side in (-1, 1):
    gun.tube((side * .0140, .366, -.0400), (side * .0190, .520, -.0520), .0052, PARKERISED, sides=10)
    gun.tube((side * .0188, .515, -.0515), (side * .0205, .588, -.0570), .0038, STEEL, sides=8)
    gun.loft("y", [(.584, -.0670, -.0500, .0075), (.606, -.0680, -.0500, .0075)], POLYMER, .001, 3, 10, 1)
    gun.solids[-1].move((side * .0210, 0, 0))

# the box, and its belt on the way up to the tray
with gun.moving("box", (-.010, .070, -.090)):
    gun.plate([(.016, -.0400, .008), (.118, -.0400, .008), (.122, -.1300, .014), (.012, -.1300, .014)], -.0470, .0270, POUCH,
              .0070, 3)
    gun.plate([(.010, -.0360, .004), (.124, -.0360, .004), (.124, -.0520, .004), (.010, -.0520, .004)], -.0490, .0290, POLYMER,
              .0030, 2)
    for y in (.034, .092):
        gun.box((-.0490, y, -.1100), (-.0460, y + .012, -.0500), CANVAS, .0010)
        gun.box((-.0505, y - .002, -.0760), (-.0470, y + .014, -.0660), BLACK, .0010)
    path = [(-.0420, -.0330), (-.0445, -.0215), (-.0425, -.0100), (-.0350, -.0005), (-.0245, .0060), (-.0130, .0090)]
    for x, z in path:
        magazines.cartridge(gun, (x, .038, z), .060, .0054)
        gun.tube((x, .050, z), (x, .064, z), .0064, PARKERISED, .0004, 8)

# stock
gun.plate([(-.100, .0150), (-.180, .0180, .020), (-.330, .0180, .008), (-.336, -.1020, .010), (-.308, -.1020, .010),
           (-.262, -.0520, .030), (-.160, -.0350, .020), (-.100, -.0320)], -.0180, .0180, POLYMER, .0055, 3)
furniture.butt_pad(gun, -.330, -.1030, .0190, .0190, .012)

rifle = BeltFed(gun, SIGHT_LINE, moved(PISTOL_GRIP), fore_end=(.262, -.0530, .0235), relief=.33, front=.52)
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 12, STROKE),
            "RELOAD": rifle.belt_change(4, lid=(-.010, -.020, .058), box=(-.066, .066, -.090), handle=(.046, .094, -.002),
                                        stroke=STROKE)},
    muzzle=(0, .622, 0), shell=(.020, .066, -.016),
    marks=[(stamp(lettering("M249  5.56"), (-.0185, -.012, .0135), (-1, 0, 0), .0075), (.66, .66, .62)),
           (stamp(lettering("200 RDS"), (-.0470, .070, -.1000), (-1, 0, 0), .0120, worn=.5), (.80, .78, .68))],
    skins=[{PARKERISED: PAINT.tinted(.44, .39, .28), POLYMER: PAINT.tinted(.36, .31, .22), POUCH: CANVAS},
           {PARKERISED: GOLD, POUCH: POUCH.tinted(.34, .12, .11)}])
