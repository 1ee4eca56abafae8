"""A steel case with a lid, latches and a handle: the body of the supply boxes."""
from kit.finishes import POLYMER, STEEL


def case(kit, half_width, half_depth, height, paint):
    lid = height * .78
    kit.box((-half_width, -half_depth, 0), (half_width, half_depth, lid), paint, bevel=.02, steps=2)
    kit.box((-half_width - .012, -half_depth - .012, lid), (half_width + .012, half_depth + .012, height), paint, bevel=.022,
            steps=2)
    for side in (-1, 1):
        x = side * half_width * .76
        kit.box((x - .03, -half_depth - .024, lid - .075), (x + .03, half_depth + .024, lid + .045), STEEL, bevel=.006)
        for y in (-half_depth, half_depth):
            kit.box((side * half_width - .025, y - .025, 0), (side * half_width + .025, y + .025, .07), POLYMER, bevel=.01)
    kit.bar([(-.13, height - .01), (-.10, height + .04), (.10, height + .04), (.13, height - .01)], .035, .014, POLYMER,
            bevel=0).move(turn=(0, 0, 90))
