"""The sides of a cocoon: one for its belt, and one that narrows to its ends. Both tear into long rags."""
import numpy as np

from assets.patterns._pattern import Canvas, Pattern, mixed
from kit.sdf import step

WIDTH, LENGTH = .95, 1.2


class Side(Pattern):
    def __init__(self, name, tip):
        super().__init__(name, WIDTH, LENGTH, thick=.05, canBorderBreak=True)
        self.tip, low, high = tip, -LENGTH / 2, LENGTH / 2
        ends = (-.12, low), (-.05, high)
        self.polygons.append([(-WIDTH / 2, low), *ends, (-tip / 2, high)])
        self.polygons.append([ends[0], (WIDTH / 2, low), (tip / 2, high), ends[1]])

    def corners(self):
        low, high = -LENGTH / 2, LENGTH / 2
        return [(-WIDTH / 2, low), (WIDTH / 2, low), (self.tip / 2, high), (-self.tip / 2, high)]


def paint(pattern):
    canvas = Canvas(pattern, 256)
    threads = canvas.noise(.012, 1, (1, 22)) * .5 + canvas.noise(.03, 2, (16, 1)) * .5
    lashings = np.max([step(.02, .006, abs(canvas.z - height - canvas.x * slope)) for height, slope in
                       ((-.5, .3), (-.28, -.4), (-.05, .25), (.2, -.3), (.42, .45))], 0)
    colour = np.ones((256, 256, 3)) * (.84, .86, .76) * (.86 + .14 * threads)[..., None]
    colour = mixed(colour, (.46, .50, .34), step(0, 1.8, canvas.noise(.4, 6)) * .5)
    colour = mixed(colour, (.38, .05, .03), step(.2, 2, canvas.noise(.3, 5, (1, 3)) + threads * .5) * .6)
    colour = mixed(colour, (1, 1, .95), lashings * .8)
    canvas.save(np.where(canvas.inside[..., None], colour * .8, colour), threads * .004 + lashings * .02)


for name, tip in (("SilkBelt", WIDTH), ("Silk", .4)):
    side = Side(name, tip)
    paint(side)
    side.write()
