"""A first-aid case of white enamelled steel."""
from assets.goods._good import Good
from kit.finishes import PAINT, PLASTIC, STAINLESS, STEEL
from kit.marks import cross, lettering, stamp

WHITE, GREEN = PAINT.tinted(.84, .83, .78), (.04, .44, .20)
W, D, H, SEAM = .165, .062, .225, .128
good = Good("bloodbox", yaw=28)

# two shells, a rubber seam between them, pressed panels and corner guards
good.box((-W, -D, 0), (W, D, SEAM - .002), WHITE, .012, 3)
good.box((-W, -D, SEAM + .002), (W, D, H), WHITE, .012, 3)
good.box((-W + .004, -D + .004, SEAM - .006), (W - .004, D - .004, SEAM + .006), PLASTIC.tinted(.12, .12, .12), .001)
for z in (SEAM - .010, SEAM + .0035):
    good.box((-W - .003, -D - .003, z), (W + .003, D + .003, z + .0065), STAINLESS, .002)
for side in (-1, 1):
    for z in (0, H - .040):
        for y in (-D, D):
            x0, x1 = sorted((side * (W + .0032), side * (W - .028)))
            y0, y1 = sorted((y * 1.05, y * .62))
            good.box((x0, y0, z - .0028), (x1, y1, z + .0428), STEEL, .010, 2)
    # latches
    x = side * .088
    good.box((x - .017, -D - .009, SEAM - .026), (x + .017, -D + .002, SEAM + .022), STAINLESS, .0025, 2)
    good.box((x - .012, -D - .0135, SEAM - .021), (x + .012, -D - .006, SEAM + .006), STEEL, .002, 2)
    good.tube((x - .019, -D - .0075, SEAM + .014), (x + .019, -D - .0075, SEAM + .014), .0038, STEEL, sides=10)
    good.box((side * .062 - .012, -.013, H - .002), (side * .062 + .012, .013, H + .010), STAINLESS, .003, 2)
good.bar([(-.062, H + .006), (-.060, H + .026), (-.040, H + .034), (0, H + .036), (.040, H + .034), (.060, H + .026),
          (.062, H + .006)], .017, .0095, PLASTIC.tinted(.13, .13, .13), .003).move(turn=(0, 0, 90))

marks = [(stamp(cross, (0, -D, .176), (0, -1, 0), .082, worn=.25), GREEN),
         (stamp(lettering("FIRST AID"), (0, -D, .066), (0, -1, 0), .034, worn=.45), GREEN),
         (stamp(lettering("FIELD CLINIC 3"), (0, -D, .034), (0, -1, 0), .013, worn=.5), (.12, .11, .10))]
marks += [(stamp(cross, (side * W, 0, .068), (side, 0, 0), .072, worn=.3), GREEN) for side in (-1, 1)]
good.write(marks, scale=2.2)
