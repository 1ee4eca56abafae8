"""A riveted steel case."""
import numpy as np

from assets.goods._chest import lights, opening, rivets, shell
from assets.goods._good import Good
from kit.finishes import PAINT, POLYMER, RUBBER, STAINLESS, STEEL
from kit.marks import stamp
from kit.sdf import step
from kit.typefaces import CAPTION, inked

W, D, SEAM, H = .31, .20, .225, .33
PLATE = PAINT.tinted(.34, .40, .45)
BRIGHT = STAINLESS.tinted(.70, .72, .75)
good = Good("boxsilver", yaw=28)


def half(z0, z1, above):
    """One shell with its frame, ribs and corner caps."""
    shell(good, (-W, -D, z0), (W, D, z1), PLATE, .010, .012, above)
    edge = z0 if above else z1 - .024
    for side in (-1, 1):
        y0, y1 = sorted((side * (D - .004), side * (D + .006)))
        good.box((-W - .006, y0, edge), (W + .006, y1, edge + .024), BRIGHT, .0025)
        x0, x1 = sorted((side * (W - .004), side * (W + .006)))
        good.box((x0, -D, edge), (x1, D, edge + .024), BRIGHT, .0025)
        for y in (-D, D):
            corner = H - .052 if above else 0
            x0, x1 = sorted((side * (W + .008), side * (W - .050)))
            y0, y1 = sorted((y + np.sign(y) * .008, y - np.sign(y) * .050))
            good.box((x0, y0, corner - .004 * (not above)), (x1, y1, corner + .052 + .004 * above), BRIGHT, .016, 2)
    rivets(good, [(x, -D - .006, edge + .012) for x in np.linspace(-W + .02, W - .02, 11) if abs(abs(x) - .14) > .035],
           (0, -1, 0), .0048, STEEL, 6)
    rivets(good, [(W + .006, y, edge + .012) for y in np.linspace(-D + .02, D - .02, 7)], (1, 0, 0), .0048, STEEL, 6)


half(0, SEAM - .0015, above=False)
for x in np.linspace(-.21, .21, 7):
    if abs(x) > .1:
        good.box((x - .010, -D - .0045, .060), (x + .010, -D + .002, SEAM - .034), PLATE.shaded(1.05), .0035)
for y in np.linspace(-.12, .12, 5):
    good.box((W - .002, y - .010, .060), (W + .0045, y + .010, SEAM - .034), PLATE.shaded(1.05), .0035)
good.box((-.062, -D - .0040, .055), (.062, -D + .002, .160), BRIGHT.shaded(.85), .002)
rivets(good, [(x, -D - .004, z) for x in (-.054, .054) for z in (.063, .152)], (0, -1, 0), .004, STEEL, 6)
for side in (-1, 1):
    good.cord([(side * (W + .004), -.055, .165), (side * (W + .030), -.052, .160), (side * (W + .034), 0, .158),
               (side * (W + .030), .052, .160), (side * (W + .004), .055, .165)], .0075, RUBBER, 8, steps=12)
    for y in (-.058, .058):
        good.box((min(side * W, side * (W + .012)), y - .014, .150), (max(side * W, side * (W + .012)), y + .014, .180), STEEL,
                 .003)
with good.moving("lid", (0, D, SEAM)):
    half(SEAM + .0015, H, above=True)
    for x in np.linspace(-.20, .20, 5):
        good.box((x - .014, -D + .055, H - .002), (x + .014, D - .055, H + .005), PLATE.shaded(1.05), .004)
for i, x in enumerate((-.14, .14)):
    with good.moving(f"latch{i + 1}", (x, -D - .008, SEAM - .030)):
        good.box((x - .026, -D - .0145, SEAM - .036), (x + .026, -D - .0055, SEAM + .030), BRIGHT, .0035, 2)
        good.box((x - .016, -D - .0190, SEAM - .020), (x + .016, -D - .0120, SEAM + .010), POLYMER, .003, 2)
        good.tube((x - .030, -D - .0090, SEAM - .030), (x + .030, -D - .0090, SEAM - .030), .0060, STEEL, sides=10)


def hazard(place, normal):
    """A striped line along the foot."""
    return step(.0005, 0, np.abs(place[2] - .033) - .009) * (np.abs(place[0]) < W - .054) * (place[1] < -D + .001) * 1.0


def black(place, normal):
    return hazard(place, normal) * (((place[0] + place[2]) / .040 % 1) < .5)


marks = [(hazard, (.88, .66, .10)), (black, (.06, .06, .06)),
         (stamp(inked("军需"), (0, -D, .120), (0, -1, 0), .046, worn=.35), (.07, .08, .09)),
         (stamp(inked("QUARTERMASTER", CAPTION), (0, -D, .077), (0, -1, 0), .0145, worn=.35), (.07, .08, .09))]
good.write(marks, scale=3.5, pitch=20, lights=lights("Silver", (W, D, SEAM)), clips=opening(["latch1", "latch2"]))
