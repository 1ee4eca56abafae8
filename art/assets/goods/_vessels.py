"""What money comes in: a roll, a pouch, a crate, a pallet. Each is made once, and then placed as often as wanted."""
from dataclasses import replace
from functools import cache

import bpy
import numpy as np

from assets.goods._money import COIN
from kit.finishes import CANVAS, STEEL, TIMBER, Finish, grained
from kit.hard import Kit
from kit.surface import Surface

PAPER = Finish((.50, .36, .21), (.70, .58, .42), .9, wear=.4, dirt=.35, streaks=.10, relief=.00002)
LEATHER = Finish((.27, .135, .065), (.46, .27, .15), .58, wear=.6, dirt=.5, streaks=.12, relief=.00005)
BAND = Finish((.62, .10, .07), (.75, .35, .28), .8, wear=.3, dirt=.3)
LONG = replace(TIMBER, colour=(.44, .31, .18), grain=grained((10, 1, 1)))
DEEP, UPRIGHT = replace(LONG, grain=grained((1, 10, 1))), replace(LONG, grain=grained((1, 1, 10)))


def _made(kit, scale, size=768):
    ob = Surface(kit.build(), size, scale).dress()
    data = ob.data
    bpy.data.objects.remove(ob)
    return data


def _rings(profile, folds, sides=72):
    """A soft turned body from (radius, height, how far it follows the folds)."""
    angles = np.linspace(0, 2 * np.pi, sides, endpoint=False)
    chance = np.random.default_rng(5)
    pleats = sum(chance.uniform(.4, 1) * np.cos(k * angles + chance.uniform(0, 6)) for k in folds)
    return [[((r + f * soft) * np.cos(a), (r + f * soft) * np.sin(a), z) for a, f in zip(angles, pleats)]
            for r, z, soft in profile]


@cache
def roll():
    """Coins in paper along x, torn open at the end with the greater x."""
    kit, r = Kit("roll"), COIN * 1.05
    tube = [(0, .012), (-.004, .022), (.002, r * .86), (.008, r), (.205, r), (.206, r * .97), (.160, r * .96), (.150, .01)]
    kit.lathe((-.11, 0, r), (1, 0, 0), tube, PAPER, sides=40)
    kit.lathe((-.11, 0, r), (1, 0, 0), [(.070, r * 1.0), (.071, r * 1.02), (.104, r * 1.02), (.105, r * 1.0)], BAND, sides=40)
    return _made(kit, 1.5, 512)


@cache
def pouch():
    kit = Kit("pouch")
    body = [(.050, 0, 0), (.098, .003, .2), (.128, .030, .4), (.136, .068, .6), (.122, .108, 1), (.097, .138, 1.6),
            (.086, .150, 2.0), (.090, .162, 2.4), (.112, .184, 3.6), (.128, .197, 4.4), (.126, .201, 4.4), (.108, .188, 3.6),
            (.084, .164, 2.2), (.080, .150, 1.8), (.100, .120, 1), (.04, .10, 0)]
    kit._add(_rings([(r, z, soft * .0016) for r, z, soft in body], (9, 13, 16)), LEATHER, 0)
    angles = np.linspace(0, 2 * np.pi, 60, endpoint=False)
    for turn, height in ((0, .150), (.4, .157)):
        ring = [[((.0905 + .0042 * np.cos(b)) * np.cos(a), (.0905 + .0042 * np.cos(b)) * np.sin(a), height + .0042 * np.sin(b))
                 for b in np.linspace(0, 2 * np.pi, 7)[:-1]] for a in (*angles, 2 * np.pi - .001)]
        kit._add(ring, CANVAS, 0)
    for x, way in ((-.012, (-.25, -.35, -1)), (.010, (.2, -.42, -1))):
        kit.lathe((x, -.094, .152), way, [(0, .0042), (.055, .0040), (.058, .0075), (.070, .0068), (.092, .0085)], CANVAS,
                  sides=8)
    return _made(kit, 2)


CRATE = .30, .20, .24           # half width, half depth, height


@cache
def crate():
    """Open at the top."""
    kit, (w, d, h) = Kit("crate"), CRATE
    boards = np.linspace(.012, h, 4)
    for i, (low, high) in enumerate(zip(boards, boards[1:])):
        shade = (.92, 1.1, .98)[i]
        for side in (-1, 1):
            y0, y1 = sorted((side * d, side * (d - .016)))
            kit.box((-w, y0, low), (w, y1, high - .005), LONG.shaded(shade), .0025)
            x0, x1 = sorted((side * (w - .001), side * (w - .017)))
            kit.box((x0, -d + .016, low), (x1, d - .016, high - .005), DEEP.shaded(shade * .95), .0025)
    for x in (-1, 1):
        for y in (-1, 1):
            y0, y1 = sorted((y * d, y * (d + .016)))
            x0, x1 = sorted((x * (w + .001), x * (w - .062)))
            kit.box((x0, y0, 0), (x1, y1, h + .006), UPRIGHT.shaded(1.12), .003)
            for z in (.045, .118, .196):
                kit.lathe((x * (w - .030), y * (d + .016), z), (0, y, 0), [(0, .0072), (.003, .0060)], STEEL, sides=8)
        x0, x1 = sorted((x * w, x * (w + .018)))
        kit.box((x0, -.11, .150), (x1, .11, .186), DEEP.shaded(1.15), .004)
    kit.box((-w + .01, -d + .01, .010), (w - .01, d - .01, .026), LONG, 0)
    return _made(kit, 4)


PALLET = .62, .44, .135


@cache
def pallet():
    kit, (w, d, h) = Kit("pallet"), PALLET
    for y in (-d + .05, 0, d - .05):
        kit.box((-w, y - .05, 0), (w, y + .05, .018), LONG.shaded(.9), .003)
        for x in (-w + .07, 0, w - .07):
            kit.box((x - .07, y - .05, .018), (x + .07, y + .05, h - .038), LONG.shaded(.8), .003)
    for x in (-w + .07, 0, w - .07):
        kit.box((x - .06, -d, h - .038), (x + .06, d, h - .020), DEEP.shaded(.9), .003)
    for i, y in enumerate(np.linspace(-d + .05, d - .05, 7)):
        kit.box((-w, y - .052, h - .020), (w, y + .052, h), LONG.shaded((1.05, .92, 1.12, 1, .88, 1.08, .96)[i]), .003)
    return _made(kit, 6)
