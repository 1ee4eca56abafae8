"""A dragon that breathes through its barrel: red scales, golden horns, a tail that curls round the shoulder."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, GOLD, PAINT, PLASTIC, POLYMER, SIGHT_PAINT, STEEL
from kit.gun import Gun, barrels, frames, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, AHEAD = .0700, .060, (0, 1, 0)
SCALES = replace(PAINT, colour=(.52, .07, .05), worn=(.80, .34, .16), rough=.36)
HORN = replace(POLYMER, colour=(.66, .50, .27), worn=(.88, .76, .50))
EYE = SIGHT_PAINT.tinted(1, .72, .10)
gun = Gun("Dragon")


def scaled(start, end, low, high, half, pitch=.0170, rows=5):
    """Rows of overlapping scales on both flanks of a body whose sections run between those of its ends."""
    for i, y in enumerate(np.arange(start, end, pitch)):
        share = (y - start) / (end - start)
        bottom, top, x = (np.interp(share, (0, 1), pair) for pair in (low, high, half))
        for row in range(rows):
            z = bottom + (top - bottom) * (row + .5 + (i % 2) * .5) / (rows + .5)
            lean = (z - (bottom + top) / 2) / (top - bottom) * 2
            out = x * np.sqrt(max(1 - lean ** 2 * .75, .1))
            for side in (-1, 1):
                gun.plate([(y + .014, z - .0050), (y + .014, z + .0050), (y + .002, z + .0056), (y - .006, z),
                           (y + .002, z - .0056)],
                          side * (out - .0030), side * (out + .0014), SCALES, 0).move(
                    turn=(0, 0, side * 7), about=(side * out, y + .014, z))


# body: scaled flanks, plates under the belly, a crest of spines
gun.loft("y", [(-.108, -.0240, .0160, .0140), (-.080, -.0330, .0250, .0200), (.040, -.0370, .0290, .0235),
               (.150, -.0320, .0270, .0225),
               (.300, -.0250, .0230, .0190), (.330, -.0220, .0200, .0170)], SCALES, .001, 2.3, 22, 2)
scaled(-.070, .130, (-.022, -.022), (.024, .026), (.0205, .0225))
scaled(.150, .310, (-.022, -.016), (.024, .020), (.0220, .0185), rows=4)
for y in np.arange(.150, .310, .0160):
    low = np.interp(y, (.150, .300), (-.0345, -.0275))
    gun.loft("y", [(y, low, low + .016, .0150), (y + .0125, low + .0020, low + .016, .0140)], HORN, .0006, 2.4, 12, 1)
for i, y in enumerate(np.arange(.100, .330, .0230)):
    gun.plate([(y, .0240), (y - .008, .0440 - i * .0010, .003), (y + .014, .0240)], -.0030, .0030, HORN, .0012)

# head: upper jaw with snout and brow, lower jaw dropped, teeth, tongue of steel for a barrel
gun.loft("y", [(.316, -.0060, .0290, .0200), (.346, -.0020, .0440, .0290), (.384, .0040, .0430, .0270),
               (.430, .0080, .0310, .0200), (.462, .0080, .0300, .0180), (.476, .0110, .0240, .0130)], SCALES, .001, 2.5, 22, 2)
gun.loft("y", [(.316, -.0260, -.0060, .0190), (.350, -.0330, -.0160, .0220), (.410, -.0390, -.0250, .0170),
               (.448, -.0370, -.0260, .0110)], SCALES,
         .001, 2.5, 20, 2)
barrels.barrel(gun, .320, [(0, .0100), (.110, .0090), (.112, .0110), (.146, .0110)], GOLD)
for side in (-1, 1):
    gun.lathe((side * .0235, .382, .0270), (side, .5, .2), [(0, .0070), (.0028, .0062), (.0042, .0030)], EYE, sides=14)
    gun.plate([(.356, .0340, .004), (.372, .0440, .004), (.402, .0350, .003), (.390, .0310)], side * .0180, side * .0285, SCALES,
              .0022)
    gun.lathe((side * .0092, .466, .0260), (side * .5, .6, 1), [(0, .0050), (.0040, .0044), (.0046, .0026)], BLACK, sides=10)
    for share in np.linspace(0, 1, 6):
        gun.lathe((side * (.0235 - share * .0110), .392 + share * .076, .0075 + share * .0030), (0, .1, -1),
                  [(0, .0032), (.007, .0022), (.0125 - share * .002, .0004)], HORN, sides=5)
        gun.lathe((side * (.0170 - share * .0080), .372 + share * .070, -.0215 - share * .0050), (0, .1, 1),
                  [(0, .0030), (.006, .0020), (.0105, .0004)], HORN, sides=5)
    horn = [(side * .0170, .352, .0400), (side * .0250, .318, .0560), (side * .0290, .276, .0590), (side * .0270, .238, .0500)]
    for (start, end), radius in zip(zip(horn, horn[1:]), (.0078, .0060, .0042)):
        length = np.linalg.norm(np.subtract(end, start))
        gun.lathe(start, np.subtract(end, start), [(0, radius), (length * .5, radius * .92), (length + .001, radius * .72)], HORN,
                  sides=10)
    gun.lathe(horn[-1], np.subtract(horn[-1], horn[-2]), [(0, .0030), (.016, .0004)], HORN, sides=8)
    gun.plate([(.330, .0180), (.296, .0300, .003), (.312, .0080), (.288, .0040, .003), (.318, -.0060)], side * .0170,
              side * .0230, HORN, .0010)

# bolt, trigger, grip held by claws
with gun.moving("bolt", (0, .060, .004)):
    gun.box((.0160, .020, -.0020), (.0240, .080, .0080), GOLD, .0012)
    frames.handle(gun, (.0220, .068, .0030), (1, .1, .1), .030, HORN)
frames.trigger(gun, -.037, GOLD, guard=(-.026, .044), depth=.031)
gun.loft("z", [(-.030, -.060, -.014, .0155), (-.052, -.058, -.018, .0150), (-.088, -.074, -.030, .0160),
               (-.128, -.098, -.050, .0160), (-.138, -.096, -.058, .0120)], BLACK, .001, 2.3, 18)
for side in (-1, 1):
    for y, length in ((-.050, .050), (-.036, .056), (-.022, .046)):
        gun.bar([(y, -.030), (y - .002, -.030 - length * .5), (y - .010, -.030 - length)], .0040, .0056, HORN, .0012)
        gun.solids[-1].move((side * .0158, 0, 0))

with gun.moving("magazine", (0, .084, -.034)):
    gun.loft("z", [(-.028, .058, .114, .0130), (-.050, .058, .114, .0150), (-.120, .078, .136, .0150),
                   (-.150, .092, .146, .0120)], SCALES, .001, 3, 20)
    for z in np.arange(-.138, -.044, .0150):
        y = .0860 + (-.050 - z) * .30
        gun.loft("z", [(z + .0060, y - .0310, y + .0290, .0166), (z, y - .0300, y + .0300, .0160)], GOLD, 0, 3, 18, 1)
    gun.lathe((0, .1210, -.1500), (0, .3, -1), [(0, .0120), (.006, .0150), (.016, .0130), (.024, .0040)],
              replace(PLASTIC, colour=(.98, .45, .08), rough=.12), sides=14)

# tail for a stock, its tip curled into a butt
gun.loft("y", [(-.100, -.0230, .0150, .0135), (-.180, -.0260, .0080, .0125), (-.260, -.0340, .0040, .0130),
               (-.320, -.0420, .0020, .0130)], SCALES, .001,
         2.2, 18, 2)
scaled(-.310, -.120, (-.038, -.022), (.004, .014), (.0128, .0130), .0190, 3)
gun.bar([(-.306, -.0160), (-.340, -.0360), (-.346, -.0780), (-.322, -.1060), (-.288, -.1000), (-.280, -.0760), (-.300, -.0680)],
        .0220, .0190, SCALES, .0050)
gun.plate([(-.290, -.0780), (-.262, -.0560), (-.268, -.0800), (-.250, -.0940), (-.282, -.0960)], -.0040, .0040, HORN, .0014)
for y, z in ((-.200, .0060), (-.230, .0040), (-.260, .0020), (-.290, .0000)):
    gun.plate([(y, z), (y - .010, z + .0180, .003), (y + .014, z)], -.0026, .0026, HORN, .0010)

gun.plate([(-.080, .0220), (-.076, .0580, .004), (-.064, .0580, .004), (-.054, .0260)], -.0055, .0055, GOLD, .0014)
sights.ring(gun, -.074, .0540, SIGHT_LINE, .0090, .0064, GOLD)
sights.post(gun, .366, .0430, SIGHT_LINE)

rifle = LongGun(gun, SIGHT_LINE, PISTOL_GRIP, fore_end=(.226, -.0320, .0200), relief=.31)
gun.write(
    rifle, {"SHOOT": rifle.burst(.1, STROKE * .6),
            "RELOAD": rifle.magazine_change(2.4, magazine=(-.018, .094, -.104), handle=(.048, .070, .004), stroke=STROKE * .6)},
    muzzle=(0, .480, 0),
    marks=[(stamp(lettering("DRAGON"), (-.0235, .020, .0160), (-1, 0, 0), .0080), (.95, .74, .30))],
    skins=[{SCALES: SCALES.tinted(.08, .26, .16), HORN: HORN.tinted(.60, .60, .58)},
           {SCALES: SCALES.tinted(.07, .06, .08), HORN: GOLD, EYE: EYE.tinted(1, .12, .06), BLACK: STEEL}],
    size=1024)
