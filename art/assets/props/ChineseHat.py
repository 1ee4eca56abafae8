"""The round cap of a New Year's host: six red gores, a golden band and a knob."""
import numpy as np

from assets.props._hat import HEAD, Hat, cloth, ring
from kit.finishes import GOLD
from kit.sdf import step

RED, BAND = cloth(.50, .03, .03), cloth(.05, .045, .05)

hat = Hat("ChineseHat")
hat.shape([ring(-.008, 1.02), ring(-.008, 1.10), ring(.030, 1.11), ring(.032, 1.02)], BAND)
hat.shape([ring(.024, 1.07), ring(.050, 1.05), ring(.074, .94), ring(.094, .72), ring(.106, .42), ring(.110, .08)], RED)
hat.lathe((0, 0, .104), (0, 0, 1), [(0, .010), (.006, .015), (.014, .016), (.022, .011), (.026, .002)], GOLD, sides=12)


def seams(place, normal):
    """Gold cord between the gores, and a row of coins round the band."""
    turn = np.arctan2(place[1] / HEAD[1], place[0] / HEAD[0]) * 3 / np.pi
    cord = step(.045, .025, np.abs(turn % 1 - .5)) * (place[2] > .034)
    coin = np.hypot((turn * 2 % 1 - .5) * .05, place[2] - .011)
    return np.maximum(cord, step(.0115, .0105, coin) * step(.004, .005, coin))


hat.write([(seams, (.85, .58, .16))])
