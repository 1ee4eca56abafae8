"""A black strongbox with golden fittings and an arched lid."""
import numpy as np

from assets.goods._chest import lights, opening, rivets, shell
from assets.goods._good import Good
from kit.finishes import GOLD, HOLLOW, PAINT
from kit.marks import polygon, stamp

W, D, SEAM, RISE = .29, .19, .235, .115
BLACK = PAINT.tinted(.085, .085, .10)
GILT = GOLD.tinted(.90, .64, .22)
good = Good("boxgold", yaw=28)


def arch(inset, low=SEAM + .0015):
    """The lid's side view."""
    angles = np.linspace(0, np.pi, 12)
    return [(-(D - inset), low), *((-(D - inset) * np.cos(a), SEAM + .035 + (RISE - inset) * np.sin(a)) for a in angles),
            (D - inset, low)]


shell(good, (-W, -D, .020), (W, D, SEAM - .0015), BLACK, .012, .004)
for x in (-W, -.115, .115, W):
    half = .020 if abs(x) < W else .016
    inner = np.sign(x) * .012 if abs(x) == W else 0
    for y in (-D, D):
        y0, y1 = sorted((y, y + np.sign(y) * .0065))
        good.box((x - inner - half, y0, .018), (x - inner + half, y1, SEAM - .002), GILT, .0025)
    rivets(good, [(x - inner, -D - .0065, z) for z in np.linspace(.075, SEAM - .050, 3)], (0, -1, 0), .0075, GILT)
for z0, z1 in ((.014, .046), (SEAM - .028, SEAM - .0015)):
    for side in (-1, 1):
        y0, y1 = sorted((side * D, side * (D + .009)))
        good.box((-W - .009, y0, z0), (W + .009, y1, z1), GILT, .003)
        x0, x1 = sorted((side * W, side * (W + .009)))
        good.box((x0, -D, z0), (x1, D, z1), GILT, .003)
for side in (-1, 1):
    for y in (-D, D):
        good.lathe((side * (W - .022), y * .89, 0), (0, 0, 1),
                   [(0, .020), (.006, .027), (.014, .027), (.020, .019), (.024, .022)], GILT, sides=18)
    good.cord([(side * (W + .004), -.048, .150), (side * (W + .022), -.050, .138), (side * (W + .030), -.036, .112),
               (side * (W + .032), 0, .104), (side * (W + .030), .036, .112), (side * (W + .022), .050, .138),
               (side * (W + .004), .048, .150)], .0070, GILT, 7, steps=14)
    for y in (-.048, .048):
        good.lathe((side * W, y, .150), (side, 0, 0), [(0, .018), (.006, .018), (.010, .010)], GILT, sides=14)

with good.moving("lid", (0, D, SEAM)):
    good.plate(arch(0), -W, W, BLACK, .003).cut(good.plate(arch(.014, SEAM - .1), -W + .014, W - .014))
    for x0, x1 in ((-W - .005, -W + .024), (-.135, -.095), (.095, .135), (W - .024, W + .005)):
        good.plate(arch(-.0065), x0, x1, GILT, .0025).cut(good.plate(arch(.002, SEAM - .1), x0 - .01, x1 + .01))
    for side in (-1, 1):
        y0, y1 = sorted((side * D, side * (D + .009)))
        good.box((-W - .009, y0, SEAM + .0015), (W + .009, y1, SEAM + .026), GILT, .003)
        x0, x1 = sorted((side * W, side * (W + .009)))
        good.box((x0, -D, SEAM + .0015), (x1, D, SEAM + .026), GILT, .003)
    for x in (-W + .010, -.115, .115, W - .010):
        for a in np.radians((38, 62, 90)):
            up = np.array((0, -np.cos(a), np.sin(a)))
            rivets(good, [(x, -(D + .0065) * np.cos(a), SEAM + .035 + (RISE + .0065) * np.sin(a))], up, .0075, GILT)
with good.moving("latch1", (0, -D - .010, SEAM + .030), on="lid"):
    # the hasp, which is thrown up
    outline = [(-.040, SEAM + .034, .008), (.040, SEAM + .034, .008), (.044, SEAM - .030, .010), (.022, SEAM - .078, .014),
               (0, SEAM - .092, .010), (-.022, SEAM - .078, .014), (-.044, SEAM - .030, .010)]
    good.rail(outline, -D - .0185, -D - .0095, GILT, .0028)
    good.lathe((0, -D - .0180, SEAM - .034), (0, -1, 0), [(0, .027), (.004, .027), (.006, .0235), (.0045, .021)],
               GILT.shaded(.86), sides=18)
    good.lathe((0, -D - .0215, SEAM - .030), (0, -1, 0), [(0, .0062), (.0020, .0062)], HOLLOW, sides=14)
    good.rail([(-.0030, SEAM - .032), (.0030, SEAM - .032), (.0048, SEAM - .050), (-.0048, SEAM - .050)], -D - .0236, -D - .0200,
              HOLLOW, 0)
    good.tube((-.046, -D - .0130, SEAM + .030), (.046, -D - .0130, SEAM + .030), .0065, GILT, sides=10)

STAR = polygon(*[(r * np.sin(a), r * np.cos(a)) for r, a in zip([.5, .2] * 5, np.arange(10) * np.pi / 5)])
marks = [(stamp(STAR, (side * .200, -D, .128), (0, -1, 0), .074, worn=.15), (.90, .64, .22)) for side in (-1, 1)]
clips = opening([])
clips["OPEN"][1]["latch1"] = opening(["latch1"])["OPEN"][1]["latch1"]
good.write(marks, scale=3.5, pitch=20, lights=lights("Gold", (W, D, SEAM)), clips=clips)
