"""A golden gun out of a temple: a wheel of blades turns round its barrels, lotus leaves close about the grip."""
import numpy as np
from dataclasses import replace
from kit.finishes import BLACK, BLUED, COPPER, GOLD, HOLLOW, PLASTIC, POLYMER, SIGHT_PAINT, STAINLESS, STEEL
from kit.gun import Gun, barrels, frames, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.specials import Launcher
from kit.marks import stamp
from kit.sdf import step

SIGHT_LINE, STROKE, AHEAD, HUB = .0560, .050, (0, 1, 0), .300
GILT = replace(GOLD, colour=(.76, .56, .22), dirt=.9, rough=.34)
RUBY = replace(PLASTIC, colour=(.62, .05, .07), worn=(.9, .3, .25), rough=.12, wear=0, dirt=.1)
LACQUER = replace(POLYMER, colour=(.26, .055, .05), worn=(.45, .18, .12), rough=.34)
gun = Gun("Cakra")

# body like a boat, with two rows of beads and a stone on each side
gun.loft("y", [(-.110, -.0240, .0100, .0120), (-.086, -.0340, .0220, .0190), (-.020, -.0380, .0280, .0225),
               (.070, -.0360, .0270, .0225), (.140, -.0280, .0230, .0190), (.160, -.0220, .0190, .0150)], GILT, .001, 2.6, 24)
for side in (-1, 1):
    for y in np.arange(-.080, .140, .0140):
        half = np.interp(y, (-.086, -.020, .070, .140), (.0180, .0216, .0216, .0180))
        for z in (-.0180, .0130):
            gun.lathe((side * half, y, z), (side, 0, 0), [(-.001, .0042), (.0028, .0016)], GILT, sides=6)
    gun.lathe((side * .0215, -.030, -.0030), (side, 0, 0), [(0, .0130), (.0026, .0130), (.0034, .0112)], GILT, .0006, 20)
    gun.lathe((side * .0238, -.030, -.0030), (side, 0, 0), [(0, .0106), (.0028, .0094), (.0046, .0050), (.0050, .0010)], RUBY,
              sides=12)
with gun.moving("bolt", (0, .070, .002)):
    gun.plate([(.040, -.0060, .004), (.040, .0080, .004), (.106, .0080, .004), (.106, -.0060, .004)], .0150, .0236, STEEL, .0012)
    gun.lathe((.0230, .092, .0010), (1, .1, .1), [(0, .0046), (.012, .0040), (.016, .0074), (.024, .0080), (.030, .0034)], GILT,
              sides=14)

# barrel, ringed like a pillar, opening as a flower
barrels.barrel(gun, .155, [(0, .0190), (.010, .0190), (.014, .0150), (.290, .0140)], GILT, bore=.0095, sides=22)
for y in (.186, .206, .226, .374, .394):
    gun.lathe((0, y, 0), AHEAD, [(0, .0148), (.003, .0184), (.008, .0184), (.011, .0148)], GILT, sides=22)
for ring, (count, reach, start) in enumerate(((8, .026, .416), (8, .020, .428))):
    for angle in np.arange(count) * 360 / count + ring * 22.5:
        gun.plate([(start, .0130), (start + .012, .0200, .004), (start + .030, reach + .004), (start + .022, .0175, .004),
                   (start + .008, .0125)],
                  -.0052, .0052, GILT if ring else COPPER, .0010).move(turn=(0, angle, 0))
gun.tube((0, .440, 0), (0, .4465, 0), .0098, HOLLOW, 0, 16)

# the wheel: a hub, eight spokes, a rim with eight flames that cut
with gun.moving("drum", (0, HUB, 0)):
    gun.lathe((0, HUB - .020, 0), AHEAD, [(0, .0185), (.004, .0230), (.012, .0260), (.028, .0260), (.036, .0230), (.040, .0185)],
              GILT, .0006, 24)
    gun.tube((0, HUB - .0060, 0), (0, HUB + .0060, 0), .0600, GILT, .0016, 40).cut(
        gun.tube((0, HUB - .02, 0), (0, HUB + .02, 0), .0500, sides=40))
    for i in range(8):
        angle = i * 45
        gun.lathe((0, HUB, .0230), (0, 0, 1), [(0, .0042), (.008, .0030), (.014, .0050), (.020, .0030), (.030, .0040)], GILT,
                  sides=8).move(
            turn=(0, angle, 0))
        blade = [(-.0140, .0585), (-.0030, .0700), (-.0040, .0850), (.0060, .0740), (.0160, .0600)]
        gun.rail(blade, HUB - .0016, HUB + .0016, STEEL, .0006).move(turn=(0, angle, 0))
        gun.lathe((0, HUB - .0062, .0552), (0, -1, 0), [(0, .0034), (.0012, .0026), (.0020, .0008)], RUBY,
                  sides=8).move(turn=(0, angle + 22.5, 0))

# fore-end behind the wheel, grip between leaves
gun.loft("y", [(.150, -.0420, -.0120, .0180), (.162, -.0480, -.0100, .0220), (.230, -.0450, -.0100, .0210),
               (.246, -.0360, -.0120, .0170)],
         LACQUER, .001, 2.4, 20)
frames.trigger(gun, -.036, GILT, guard=(-.026, .044), depth=.031)
gun.loft("z", [(-.032, -.060, -.014, .0150), (-.050, -.060, -.018, .0152), (-.086, -.076, -.030, .0165),
               (-.124, -.098, -.046, .0165), (-.140, -.104, -.060, .0120)], LACQUER, .001, 2.2, 20)
for angle in range(-60, 61, 30):
    gun.plate([(-.062 + angle * .0002, -.0360), (-.052, -.0560, .006), (-.040, -.0680), (-.030, -.0560, .006), (-.022, -.0360)],
              -.0020, .0020, GILT, .0008).move((np.sin(np.radians(angle)) * .0170, 0, 0), (0, 0, 0))
gun.lathe((0, -.083, -.1380), (0, -.3, -1), [(0, .0150), (.004, .0190), (.010, .0170), (.014, .0080), (.018, .0030)], GILT,
          sides=16)

with gun.moving("magazine", (0, .090, -.034)):
    magazines.magazine(gun, (.092, -.026), .112, lean=6, bend=22, depth=.062, half=.0150, ribs=(.5, 0, -.5), finish=GILT,
                       floor=LACQUER)
    magazines.shotgun_shell(gun, (0, .062, -.0220), AHEAD, PLASTIC)

# stock: an elephant's trunk that curls at the shoulder
gun.loft("y", [(-.100, -.0270, .0110, .0130), (-.150, -.0300, .0040, .0120), (-.230, -.0440, -.0060, .0140),
               (-.310, -.0640, -.0120, .0160), (-.340, -.0700, -.0140, .0150)], GILT, .001, 2.2, 20, 2)
gun.bar([(-.320, -.0260), (-.352, -.0500), (-.350, -.0900), (-.320, -.1080), (-.294, -.0940), (-.300, -.0760), (-.314, -.0800)],
        .0260, .0200, GILT, .0040)
for y in np.arange(-.300, -.120, .0180):
    low, high = np.interp(y, (-.31, -.23, -.15), (-.066, -.046, -.032)), np.interp(y, (-.31, -.23, -.15), (-.010, -.004, .006))
    gun.loft("y", [(y, low, high, .0172), (y + .006, low + .0004, high + .0004, .0172)],
             LACQUER if round(y * 1000) % 36 else GILT, 0, 2.2, 18, 1)

# sights
gun.plate([(-.060, .0230), (-.052, .0420, .006), (-.040, .0420, .006), (-.030, .0270)], -.0060, .0060, GILT, .0014)
sights.ring(gun, -.048, .0410, SIGHT_LINE, .0084, .0058, GILT)
gun.lathe((0, .140, .0200), (0, 0, 1), [(0, .0060), (.010, .0034), (.028, .0026), (.034, .0030), (.036, .0010)], GILT, sides=10)


def sun(u, v):
    radius, angle = np.hypot(u, v), np.arctan2(u, v)
    rays = (radius > .38) * (radius < .56) * step(-.1, .1, np.cos(angle * 12))
    return np.maximum(step(.34, .30, radius), step(.10, .04, np.abs(radius - .62)) + rays)


shotgun = Launcher(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.002), fore_end=(.200, -.0460, .0210), rest=(.156, .42, -.078))
gun.write(
    shotgun, {"SHOOT": shotgun.turning_shot(.6, 8),
              "RELOAD": shotgun.magazine_change(2.4, magazine=(-.019, .092, -.108), handle=(.040, .094, .002), stroke=STROKE)},
    muzzle=(0, .452, 0),
    marks=[(stamp(sun, (side * .0225, .064, -.0030), (side, 0, 0), .0150), (.30, .06, .05)) for side in (-1, 1)],
    skins=[{GILT: replace(STAINLESS, dirt=.8), RUBY: RUBY.tinted(.06, .20, .60)},
           {GILT: BLUED.tinted(.10, .09, .12), STEEL: GOLD, RUBY: SIGHT_PAINT, LACQUER: BLACK}], size=1088)
