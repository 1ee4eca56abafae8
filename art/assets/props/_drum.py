"""A fuel drum with two hoops, and where its signs go."""
from kit import bake, hard
from kit.finishes import STEEL

RADIUS, HEIGHT = .45, 1.26


def drum(name, paint):
    bake.clear()
    kit = hard.Kit(name)
    hoops = [(z + dz, RADIUS + out) for z in (.36, .90) for dz, out in ((-.035, 0), (-.012, .02), (.012, .02), (.035, 0))]
    kit.lathe((0, 0, 0), (0, 0, 1), [(0, .468), (.035, .468), (.045, RADIUS), *hoops, (HEIGHT - .045, RADIUS),
                                     (HEIGHT - .035, .468), (HEIGHT, .468), (HEIGHT, .44), (HEIGHT - .04, .435)], paint, sides=20)
    for x, radius in ((.28, .06), (-.30, .035)):
        kit.tube((x, 0, HEIGHT - .04), (x, 0, HEIGHT - .01), radius, STEEL, bevel=0, sides=8)
    return kit
