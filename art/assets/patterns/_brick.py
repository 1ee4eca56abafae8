"""Bricks in rough mortar, dusty where they break."""
import numpy as np

from assets.patterns._pattern import Canvas, mixed
from kit.sdf import step

RED, MORTAR, BROKEN = (.50, .27, .20), (.46, .44, .41), (.66, .40, .31)


def paint(pattern, edge_of, size=512):
    """edge_of gives each texel's brick: a number, and how near its joint it lies."""
    canvas = Canvas(pattern, size)
    number, edge = edge_of(canvas)
    tone, hue = (np.random.default_rng(seed).random(number.max() + 1)[number] for seed in (3, 4))
    joint = step(.045, .02, edge + canvas.noise(.06, 1) * .008)
    grain, clouds = canvas.noise(.035, 2), canvas.noise(.5, 3)
    colour = np.ones((size, size, 3)) * RED * (.7 + .5 * tone + .07 * grain)[..., None]
    colour = mixed(colour, (.34, .22, .20), step(.45, 1, hue) * .7)
    colour = mixed(mixed(colour, (.62, .58, .52), step(.7, 2, clouds) * .3), (.15, .13, .12), step(-.6, -2, clouds) * .45)
    colour = mixed(colour, np.array(MORTAR) * .9, joint)
    height = step(.02, .07, edge) * .035 + grain * .004 + canvas.noise(.12, 4) * .006

    broken = np.ones((size, size, 3)) * BROKEN * (.85 + .12 * canvas.noise(.03, 5) + .08 * canvas.noise(.12, 6))[..., None]
    colour = np.where(canvas.inside[..., None], broken, colour)
    canvas.save(colour, np.where(canvas.inside, canvas.noise(.05, 5) * .012, height))
