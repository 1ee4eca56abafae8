"""An energy bar, half unwrapped, with a bite taken."""
import numpy as np

from assets.goods._good import Good
from kit.finishes import Finish, PLASTIC, STAINLESS
from kit.marks import polygon, stamp
from kit.sdf import step
from kit.typefaces import CAPTION, inked

CHOCOLATE = Finish((.235, .115, .055), (.34, .19, .10), .38, wear=.6, dirt=0, streaks=.10, relief=.00004)
FOIL = PLASTIC.tinted(.06, .36, .20)
W, T, TOP, TORN = .024, .0085, .132, .082
good = Good("energypackS", yaw=24)


def bite():
    return [good.tube((x, -.03, z), (x, .03, z), radius, sides=20)
            for x, z, radius in ((.024, .134, .0095), (.012, .139, .0085), (.026, .120, .0075))]


good.box((-W + .002, -T + .002, .010), (W - .002, T - .003, TOP - .002), CHOCOLATE, .002).cut(*bite())
for row in range(4):
    for side in (-1, 1):
        x0, x1 = sorted((side * .0008, side * (W - .0012)))
        z = .058 + row * .0185
        piece = good.box((x0, -T - .0015, z), (x1, T - .004, z + .0172), CHOCOLATE, .0026, 2)
        if row > 1 and side > 0:
            piece.cut(*bite())

# the wrapper: printed foil with a torn edge, its silver inside, and crimped ends
chance = np.random.default_rng(4)


def torn(height, rough, count, half):
    """Outline of a sleeve that is highest at its sides."""
    edge = [(x, height + chance.uniform(-rough, rough) + .010 * (x / half) ** 2) for x in np.linspace(half, -half, count)]
    return [(-half, .002), (half, .002), *edge]


good.rail(torn(TORN + .006, .0030, 15, W + .0004), -T - .0022, T + .0002, STAINLESS, .0002)
good.rail(torn(TORN, .0022, 13, W + .0018), -T - .0030, T + .0014, FOIL, .0018)
good.rail([(-W - .002, -.011), *((x, -.011 - .0018 * (i % 2)) for i, x in enumerate(np.linspace(-W, W, 24))), (W + .002, -.011),
           (W + .002, .008), (-W - .002, .008)], -.0012, .0012, FOIL, .0003)

BOLT = polygon((.10, .5), (-.30, -.06), (-.04, -.06), (-.14, -.5), (.30, .10), (.02, .10))
FRONT = (0, -1, 0)
YELLOW, CREAM = (.98, .76, .10), (.93, .90, .80)


def stripe(place, normal):
    return step(.0006, 0, np.abs(place[2] - .0165) - .0016) * (place[1] < -T - .002) + 0 * normal[0]


def crimp(place, normal):
    return (place[2] < .004) * (np.sin(place[0] * 4200) * .5 + .5) * .55


marks = [(stamp(BOLT, (0, -T, .053), FRONT, .030), YELLOW), (stamp(inked("RUSH"), (0, -T, .0275), FRONT, .0125), CREAM),
         (stamp(inked("NUT + COCOA  250 KCAL", CAPTION), (0, -T, .0105), FRONT, .0036), CREAM), (stripe, YELLOW),
         (crimp, (.02, .14, .08))]
good.write(marks, scale=.9, pitch=12)
good.show_large()
