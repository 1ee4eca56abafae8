"""An adrenaline injector: a glass barrel in a steel cage, as the hero drives it into his arm."""
from dataclasses import replace

import numpy as np

from assets.goods._good import Good
from kit.finishes import PLASTIC, POLYMER, RUBBER, STAINLESS

UP, TILT = (0, 0, 1), 34
SERUM = replace(PLASTIC, colour=(.20, .95, .50), worn=(.75, 1, .85), rough=.08, dirt=0, streaks=.02)
YELLOW = PLASTIC.tinted(.93, .66, .08)
good = Good("inject", yaw=12)

needle = [(0, .0002), (.005, .0009), (.034, .0009), (.034, .0032), (.040, .0042), (.046, .0062), (.050, .0118), (.058, .0130),
          (.064, .0130)]
good.lathe((0, 0, 0), UP, needle, STAINLESS, .0004, sides=24)
good.lathe((0, 0, 0), UP, [(.062, .0110), (.124, .0110)], SERUM, sides=22)
for angle in range(0, 360, 90):
    good.box((-.0018, .0105, .060), (.0018, .0130, .126), STAINLESS, .0006).move(turn=(0, 0, angle + 45))
for z in (.0625, .122):
    good.lathe((0, 0, z), UP, [(0, .0120), (0, .0136), (.0038, .0136), (.0038, .0120)], STAINLESS, .0005, sides=22)
grip = [(.125, .0120), (.130, .0138), (.178, .0138), (.184, .0125)]
good.lathe((0, 0, 0), UP, grip, POLYMER, .0006, sides=22)
for angle in range(0, 360, 30):
    good.box((-.0014, .0128, .136), (.0014, .0150, .172), RUBBER, .0006).move(turn=(0, 0, angle))
good.lathe((0, 0, 0), UP, [(.184, .0128), (.186, .0195), (.190, .0195), (.192, .0128)], STAINLESS, .0006, sides=22)
good.lathe((0, 0, 0), UP, [(.190, .0050), (.212, .0050)], STAINLESS, sides=16)
good.lathe((0, 0, 0), UP, [(.210, .0090), (.212, .0125), (.220, .0125), (.223, .0100)], YELLOW, .0006, sides=22)
for solid in good.solids:
    solid.move(turn=(0, TILT, 0))


def upright(place):
    turn = np.radians(TILT)
    return place[0] * np.cos(turn) - place[2] * np.sin(turn), place[1], place[0] * np.sin(turn) + place[2] * np.cos(turn)


def scale(place, normal):
    x, y, z = upright(place)
    around = np.degrees(np.arctan2(x, -y))
    long = (z % .012 < .0009)
    lines = (z % .004 < .0006) * (abs(around) < 9) + long * (abs(around) < 17)
    return lines * (abs(z - .093) < .024) * (np.hypot(x, y) < .0113)


good.write([(scale, (.02, .12, .07))], scale=.9, pitch=6)
