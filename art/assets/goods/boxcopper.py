"""A wooden supply crate with copper bands."""
from dataclasses import replace

import numpy as np

from assets.goods._chest import lights, opening, rivets
from assets.goods._good import Good
from kit.finishes import CANVAS, COPPER, TIMBER, grained
from kit.marks import stamp
from kit.typefaces import inked

W, D, SEAM, H = .30, .20, .26, .36
BOARDS = 4
WOOD = TIMBER.tinted(.42, .29, .17)
ACROSS = replace(WOOD, grain=grained((10, 1, 1)))
BAND = COPPER.tinted(.74, .38, .22)
good = Good("boxcopper", yaw=28)


def planks(z0, z1, count, across):
    """Boards round the four sides, each a little different."""
    step = (z1 - z0) / count
    for i in range(count):
        z = z0 + i * step
        for side in (-1, 1):
            shade = .82 + (i * 5 + side * 2) % 4 * .09
            y0, y1 = sorted((side * D, side * (D - .022)))
            good.box((-W, y0, z + .0012), (W, y1, z + step - .0012), across.shaded(shade), .0022)
            x0, x1 = sorted((side * W, side * (W - .022)))
            good.box((x0, -D + .018, z + .0012), (x1, D - .018, z + step - .0012), WOOD.shaded(shade + .05), .0022)


def strap(x, z0, z1, top):
    """A band up the front and the back, and over the lid."""
    for y in (-D, D):
        y0, y1 = sorted((y * 1.0, y + np.sign(y) * .0045))
        good.box((x - .021, y0, z0), (x + .021, y1, z1), BAND, .0012)
    if top:
        good.box((x - .021, -D - .0045, z1 - .0045), (x + .021, D + .0045, z1 + .0045), BAND, .0012)
    rivets(good, [(x, -D - .0045, z) for z in np.linspace(z0 + .018, z1 - .018, 2 if z1 - z0 < .15 else 3)], (0, -1, 0), .0062,
           BAND)


planks(.012, SEAM - .004, BOARDS, ACROSS)
good.box((-W + .01, -D + .01, .006), (W - .01, D - .01, .022), WOOD.shaded(.7), .001)
for x in (-.205, .205):
    strap(x, .004, SEAM - .005, top=False)
for z0, z1 in ((.004, .040), (SEAM - .032, SEAM - .005)):
    for side in (-1, 1):
        y0, y1 = sorted((side * D, side * (D + .0035)))
        good.box((-W - .0035, y0, z0), (W + .0035, y1, z1), BAND, .0012)
        x0, x1 = sorted((side * W, side * (W + .0035)))
        good.box((x0, -D, z0), (x1, D, z1), BAND, .0012)
    rivets(good, [(x, -D - .0035, (z0 + z1) / 2) for x in (-.275, 0, .275)], (0, -1, 0), .0052, BAND)
    rivets(good, [(W + .0035, y, (z0 + z1) / 2) for y in (-.14, .14)], (1, 0, 0), .0052, BAND)
for side in (-1, 1):
    rope = [(side * (W + .004), -.060, .178), (side * (W + .026), -.050, .158), (side * (W + .034), 0, .140),
            (side * (W + .026), .050, .158), (side * (W + .004), .060, .178)]
    good.cord(rope, .0085, CANVAS.tinted(.55, .45, .30), 7, steps=12)
    for y in (-.060, .060):
        good.lathe((side * W, y, .178), (side, 0, 0), [(0, .019), (.007, .019), (.009, .012)], BAND, sides=14)

with good.moving("lid", (0, D, SEAM)):
    planks(SEAM + .002, H - .012, 1, ACROSS)
    width = 2 * D / 4
    for i in range(4):
        good.box((-W - .004, -D - .003 + i * (width + .0015), H - .014),
                 (W + .004, -D - .003 + width + i * (width + .0015), H + .004),
                 ACROSS.shaded(.85 + i * 7 % 4 * .08), .0025)
    for x in (-.205, .205):
        strap(x, SEAM + .003, H + .004, top=True)
    for side in (-1, 1):
        y0, y1 = sorted((side * D, side * (D + .0035)))
        good.box((-W - .0035, y0, SEAM + .003), (W + .0035, y1, SEAM + .028), BAND, .0012)
        x0, x1 = sorted((side * W, side * (W + .0035)))
        good.box((x0, -D, SEAM + .003), (x1, D, SEAM + .028), BAND, .0012)
for i, x in enumerate((-.085, .085)):
    with good.moving(f"latch{i + 1}", (x, -D - .006, SEAM - .026)):
        good.box((x - .019, -D - .0130, SEAM - .030), (x + .019, -D - .0040, SEAM + .036), BAND.shaded(1.12), .003, 2)
        good.lathe((x, -D - .0125, SEAM + .018), (0, -1, 0), [(0, .0095), (.005, .0085), (.007, .005)], BAND.shaded(.8), sides=14)
        good.tube((x - .023, -D - .0075, SEAM - .026), (x + .023, -D - .0075, SEAM - .026), .0062, BAND.shaded(.8), sides=10)

marks = [(stamp(inked("补给"), (0, -D, .142), (0, -1, 0), .070, worn=.35), (.05, .035, .025)),
         (stamp(inked("SUPPLY"), (0, -D, .076), (0, -1, 0), .030, worn=.35), (.05, .035, .025))]
good.write(marks, scale=4, pitch=20, lights=lights("Copper", (W, D, SEAM)), clips=opening(["latch1", "latch2"]))
