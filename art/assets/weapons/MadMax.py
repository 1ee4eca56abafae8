"""Scrap that shoots: two water pipes, a saw blade, a fuel can for a magazine and a chain to hold it all."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, BRASS, CANVAS, GOLD, HOLLOW, PAINT, PARKERISED, PLASTIC, POLYMER, RUST, STEEL, TIMBER
from kit.gun import Gun, frames, magazines
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.gun.parts import SCOPE, belongs_to
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE, AHEAD = .0560, .060, (0, 1, 0)
PLATE = replace(PARKERISED, colour=(.36, .34, .32), wear=.9, dirt=.9)
CAN = replace(PAINT, colour=(.50, .12, .075), wear=1, dirt=.9)
gun = Gun("MadMax")

# receiver of bent plates with fat seams of weld
gun.plate([(-.110, .0060, .004), (-.090, .0300, .004), (.090, .0330, .003), (.134, .0200, .003), (.136, -.0300, .003),
           (.060, -.0380, .003), (-.060, -.0360, .004), (-.110, -.0240, .004)], -.0220, .0220, RUST, .0020, 2).cut(
    gun.plate([(.030, -.0060), (.034, .0140), (.100, .0120), (.096, -.0080)], .010, .04))
gun.plate([(-.084, -.0200), (-.070, .0240), (.020, .0210), (.012, -.0260)], -.0250, -.0210, PLATE, .0012)
gun.plate([(-.096, -.0140), (-.090, .0200), (-.006, .0250), (.004, -.0180)], .0210, .0248, PLATE, .0012)
for side in (-1, 1):
    for y in np.arange(-.082, .020, .0068):
        gun.lathe((side * .0222, y, .0238 + .002 * np.sin(y * 400)), (side, 0, .3), [(0, .0048), (.0024, .0042), (.0040, .0018)],
                  STEEL, sides=6)
for y, z in ((-.070, -.0260), (.118, -.0200), (.118, .0100), (.040, -.0300)):
    for side in (-1, 1):
        gun.lathe((side * .0218, y, z), (side, 0, 0), [(0, .0066), (.0050, .0066)], STEEL, .0008, 6)
with gun.moving("bolt", (0, .060, .002)):
    gun.box((.0060, .028, -.0060), (.0185, .102, .0120), STEEL, .0012)
    gun.lathe((.0170, .084, .0030), (1, .1, .15), [(0, .0046), (.030, .0046)], STEEL, sides=8)
    gun.lathe((.0440, .0868, .0070), (1, .1, .15), [(0, .0070), (.006, .0110), (.014, .0110), (.020, .0060)], RUST, sides=10)

# two pipes with couplings, one longer; a saw blade bolted below
for x, end, radius in ((-.0135, .500, .0150), (.0150, .455, .0138)):
    gun.tube((x, .120, .0040), (x, end, .0040), radius, RUST if x < 0 else PLATE, .0010, 18)
    gun.tube((x, end - .002, .0040), (x, end + .0012, .0040), radius * .72, HOLLOW, 0, 16)
    for y in (.150, end - .034):
        gun.lathe((x, y, .0040), AHEAD, [(0, radius), (.001, radius + .0042), (.022, radius + .0042), (.023, radius)], PLATE,
                  .0006, 8)
gun.plate([(.190, -.0160), (.440, -.0140), (.470, -.0300), (.452, -.0330), (.446, -.0440), (.428, -.0360), (.418, -.0490),
           (.400, -.0390),
           (.388, -.0530), (.370, -.0420), (.356, -.0560), (.338, -.0440), (.324, -.0580), (.306, -.0460), (.290, -.0580),
           (.190, -.0440)],
          -.0018, .0018, STEEL, .0005)
for y in (.300, .400):
    gun.lathe((-.0030, y, -.0240), (1, 0, 0), [(0, .0070), (.006, .0070)], PLATE, .0008, 6)

# chain wound round barrels and timber
gun.loft("y", [(.150, -.0480, -.0100, .0200), (.160, -.0540, -.0080, .0240), (.280, -.0500, -.0080, .0230),
               (.288, -.0440, -.0100, .0190)],
         TIMBER, .0016, 4, 16)
for turn, start in enumerate((.166, .206, .246)):
    for i in range(14):
        angle = i / 14 * 2 * np.pi
        place = np.array((.0330 * np.sin(angle), start + i * .0026, -.0150 + .0400 * np.cos(angle)))
        way = np.array((np.cos(angle) * .0330, .0030, -np.sin(angle) * .0400))
        way *= .0085 / np.linalg.norm(way)
        wide = np.array((np.sin(angle), 0, np.cos(angle))) if i % 2 else np.array((0, 1, 0))
        for offset in (-.0042, .0042):
            gun.tube(tuple(place - way + wide * offset), tuple(place + way + wide * offset), .0022, STEEL, 0, 5)

# grip wrapped in cloth, trigger bent from a nail, a spanner for a guard
frames.trigger(gun, -.036, STEEL, guard=(-.026, .050), depth=.032)
gun.loft("z", [(-.032, -.062, -.014, .0150), (-.070, -.072, -.024, .0155), (-.132, -.104, -.054, .0150)], TIMBER, .002, 3, 16)
for z in np.arange(-.118, -.044, .0130):
    y = -.0380 + (z + .040) * .43
    gun.loft("z", [(z + .0085, y - .0275, y + .0270, .0175), (z - .0070, y - .0330, y + .0215, .0175)], CANVAS, 0, 2.6, 16, 1)

# the fuel can
with gun.moving("magazine", (0, .092, -.036)):
    gun.plate([(.058, -.0300), (.128, -.0300), (.128, -.0520), (.058, -.0520)], -.0170, .0170, PLATE, .0012)
    gun.plate([(.040, -.0500, .008), (.142, -.0500, .008), (.146, -.1460, .010), (.044, -.1500, .010)], -.0260, .0260, CAN, .0060,
              3)
    for side in (-1, 1):
        for a, b in (((.056, -.0640), (.130, -.1340)), ((.130, -.0640), (.056, -.1360))):
            gun.bar([a, ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2), b], .0040, .0070, CAN, .0012)
            gun.solids[-1].move((side * .0262, 0, 0))
    gun.lathe((0, .146, -.0700), (0, 1, .4), [(0, .0110), (.010, .0110), (.010, .0130), (.018, .0130)], BLACK, .0008, 12)
    magazines.shotgun_shell(gun, (0, .062, -.0260), AHEAD, PLASTIC)

# a bat with nails for a stock
gun.loft("y", [(-.100, -.0260, .0060, .0150), (-.130, -.0250, .0040, .0140), (-.220, -.0380, .0040, .0190),
               (-.320, -.0560, .0040, .0260), (-.356, -.0580, -.0020, .0240)], TIMBER, .002, 2, 18, 2)
for i, (y, angle) in enumerate(zip(np.linspace(-.340, -.230, 11), np.arange(11) * 137.5)):
    out = np.array((np.sin(np.radians(angle)), .1, np.cos(np.radians(angle))))
    radius = np.interp(y, (-.34, -.23), (.026, .019))
    if abs(out[2]) < .93:
        gun.lathe(np.array((0, y, np.interp(y, (-.34, -.23), (-.026, -.017)))) + out * (radius - .004), out,
                  [(0, .0018), (.018, .0018), (.0185, .0040), (.0200, .0040)], STEEL, sides=6)
for y in (-.124, -.112, -.136):
    gun.loft("y", [(y, -.0285, .0080, .0172), (y + .0095, -.0285, .0082, .0172)], CANVAS, 0, 2.2, 16, 1)


@belongs_to(SCOPE)
def sights(gun):
    """A bolt and a washer."""
    gun.tube((0, .430, .0120), (0, .430, SIGHT_LINE - .002), .0030, STEEL, sides=6)
    gun.lathe((0, .430, SIGHT_LINE - .006), (0, 0, 1), [(0, .0060), (.005, .0060)], STEEL, sides=6)
    gun.tube((0, -.050, SIGHT_LINE - .004), (0, -.047, SIGHT_LINE - .004), .0130, PLATE, .0004, 18).cut(
        gun.tube((0, -.06, SIGHT_LINE - .004), (0, -.03, SIGHT_LINE - .004), .0070, sides=14))
    gun.box((-.0030, -.051, .0280), (.0030, -.046, .0450), STEEL, .0006)


sights(gun)
shotgun = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.004), fore_end=(.216, -.0560, .0270), rest=(.150, .42, -.070))
gun.write(
    shotgun, {"SHOOT": shotgun.heavy_shot(.6, STROKE),
              "RELOAD": shotgun.magazine_change(2.8, magazine=(-.030, .088, -.110), handle=(.052, .088, .008), stroke=STROKE)},
    muzzle=(0, .506, .004),
    marks=[(stamp(lettering("FUEL"), (-.0262, .093, -.1000), (-1, 0, 0), .0150, worn=.5), (.90, .86, .74)),
           (stamp(lettering("DIESEL"), (.0262, .093, -.1000), (1, 0, 0), .0150, worn=.5), (.90, .86, .74))],
    skins=[{RUST: PAINT.tinted(.62, .50, .12), CAN: PAINT.tinted(.16, .16, .17)},
           {RUST: GOLD, CAN: POLYMER.tinted(.16, .05, .20), STEEL: BRASS}], size=1152)
