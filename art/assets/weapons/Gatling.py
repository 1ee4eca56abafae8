"""Six barrels that spin in front of a motor, with a drum of rounds below."""
import numpy as np
from kit.finishes import BLACK, BLUED, BRASS, GOLD, PAINT, PARKERISED, POLYMER, STAINLESS, STEEL
from kit.gun import Gun, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.machine_gun import Rotary
from kit.marks import lettering, stamp

SIGHT_LINE, RING, STROKE = .0820, .0270, .040
AHEAD = (0, 1, 0)
YELLOW = PAINT.tinted(.74, .56, .12)
gun = Gun("Gatling")
SIX = [(RING * np.sin(a), RING * np.cos(a)) for a in np.radians(np.arange(6) * 60)]

with gun.moving("barrels", (0, .3, 0)):
    for x, z in SIX:
        gun.lathe((x, .120, z), AHEAD, [(0, .0090), (.100, .0086), (.440, .0078), (.442, .0092), (.470, .0092), (.470, .0050),
                                        (.44, .0050)],
                  PARKERISED, .0005, 12)
    gun.tube((0, .120, 0), (0, .572, 0), .0085, STEEL, sides=12)
    for y, radius in ((.212, .0390), (.352, .0390), (.500, .0400)):
        gun.lathe((0, y, 0), AHEAD, [(0, radius - .002), (.0015, radius), (.0115, radius), (.013, radius - .002)], STAINLESS,
                  .0004, 24)
        for x, z in SIX:
            gun.tube((x * 1.28, y - .0030, z * 1.28), (x * 1.28, y, z * 1.28), .0030, STEEL, 0, 6)

# housing of the rotor, motor behind it
gun.lathe((0, -.080, 0), AHEAD, [(0, .0250), (.010, .0340), (.070, .0340), (.076, .0430), (.180, .0430), (.186, .0470),
                                 (.206, .0470), (.212, .0420)], PARKERISED, .0012, 28)
for angle in range(0, 360, 30):
    gun.box((-.0032, .002, .0420), (.0032, .094, .0452), PARKERISED, .0008).move(turn=(0, angle, 0))
gun.lathe((0, -.146, 0), AHEAD, [(0, .0190), (.006, .0260), (.064, .0260), (.070, .0230)], BLACK, .0010, 22)
for y in np.arange(-.134, -.086, .0090):
    gun.lathe((0, y, 0), AHEAD, [(0, .0255), (.001, .0285), (.004, .0285), (.005, .0255)], BLACK, sides=22)
gun.plate([(-.070, -.0200), (-.070, -.0560, .006), (.110, -.0560, .006), (.116, -.0200)], -.0200, .0200, PARKERISED, .0026, 2)
frames.pins(gun, .0200, [(-.058, -.0480), (.040, -.0480), (.100, -.0480)], .0044)
gun.tube((.0250, -.128, .0100), (.0380, .020, .0300), .0050, POLYMER, .0010, 10)
gun.tube((-.0250, -.128, .0100), (-.0380, .020, .0300), .0050, YELLOW, .0010, 10)

# trigger grip, guard, and an upright handle at the left of the housing
frames.trigger(gun, -.056, BLACK, guard=(-.026, .038), depth=.030)
furniture.pistol_grip(gun, -.036, -.054, POLYMER, .110, 2.2)
gun.plate([(.126, -.0380), (.126, -.0580, .004), (.164, -.0580, .004), (.164, -.0380)], -.0140, .0140, PARKERISED, .0018)
furniture.fore_grip(gun, .150, -.0560, .088, .0155)

# carrying frame with the sight
for side in (-1, 1):
    gun.bar([(-.060, .0320), (-.050, .0580), (-.020, .0690), (.070, .0690), (.100, .0580), (.108, .0420)], .0070, .0080, BLACK,
            .0012)
    gun.solids[-1].move((side * .0180, 0, 0))
for y in (-.020, .070):
    gun.tube((-.0200, y, .0690), (.0200, y, .0690), .0048, STEEL, sides=10)
sights.ring(gun, -.022, .0690, SIGHT_LINE, .0110, .0086, BLACK)
sights.ears(gun, .064, .076, .0690, SIGHT_LINE, .0110, BLACK)
sights.post(gun, .070, .0690, SIGHT_LINE)

# cocking lever at the right, drum below with its chute
with gun.moving("bolt", (.044, .060, .002)):
    gun.box((.0410, .040, -.0060), (.0480, .080, .0070), STEEL, .0014)
    frames.handle(gun, (.0470, .070, .0005), (1, 0, .1), .030)
with gun.moving("magazine", (0, .084, -.060)):
    gun.lathe((-.0560, .084, -.1000), (1, 0, 0), [(0, .0370), (.004, .0410), (.108, .0410), (.112, .0370)], PARKERISED, .0012, 28)
    for x in (-.0575, .0535):
        gun.lathe((x, .084, -.1000), (1, 0, 0), [(0, .0290), (.0016, .0300), (.0040, .0300), (.0056, .0270)], YELLOW, sides=24)
        gun.lathe((x - .001, .084, -.1000), (1, 0, 0), [(0, .0090), (.0080, .0090)], STEEL, .0010, 14)
    for x in np.arange(-.036, .040, .0180):
        gun.lathe((x, .084, -.1000), (1, 0, 0), [(0, .0408), (.001, .0424), (.005, .0424), (.006, .0408)], PARKERISED, sides=28)
    gun.plate([(.064, -.0540), (.060, -.0700), (.112, -.0700), (.108, -.0540)], -.0180, .0180, BLACK, .0020)
    for x in (-.0110, 0, .0110):
        magazines.cartridge(gun, (x, .060, -.0520), .052, .0050)

rifle = Rotary(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.021), fore_end=(.150, -.100, .0155), relief=.34, upright=True,
               rest=(.170, .46, -.072))
gun.write(
    rifle, {"SHOOT": rifle.spinning_burst(1 / 20),
            "RELOAD": rifle.magazine_change(4.4, magazine=(-.062, .078, -.104), handle=(.072, .070, .002), stroke=STROKE)},
    muzzle=(0, .594, RING), shell=(.046, .020, -.030),
    marks=[(stamp(lettering("M134"), (-.0200, .020, -.0380), (-1, 0, 0), .0120), (.80, .78, .70)),
           (stamp(lettering("DANGER"), (-.0600, .084, -.0840), (-1, 0, 0), .0080, worn=.3), (.10, .09, .08))],
    skins=[{PARKERISED: PAINT.tinted(.36, .39, .26), YELLOW: PAINT.tinted(.72, .70, .62)},
           {PARKERISED: BLUED.tinted(.14, .14, .16), STAINLESS: GOLD, YELLOW: GOLD, BRASS: GOLD}])
