"""A diver in black rubber with a yellow bottle on his back, who came up too fast, or not alone."""
import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt
from kit.figure.helmets import Balaclava, DivingMask
from kit.figure.look import Build, Face, Look, Wound
from kit.materials import flat, mix
from kit.sdf import F, Box, clouds, noise, step, vec

RUBBER, LIME = (.10, .11, .13), (.60, .95, .10)
YELLOW, STEEL = vec(.97, .74, .06), vec(.46, .47, .48)
WEIGHTS = [((x, -.118, 1.002), (.024, .018, .026)) for x in (-.095, -.040, .040, .095)]

LOOK = Look(
    skin=(.66, .72, .78),
    build=Build(limbs=1.08, waist=.96, shoulders=1.06, neck=1.05),
    face=Face(nose=.6, ears=.15, brow=.7, cheeks=-.6, gape=2.1, snarl=1, eyes_open=1.6, lips=(.24, .26, .42), iris=(.60, 1, .95)),
    clothes=[Top(RUBBER, sleeves=(.95, .60), hem=.94, loose=.004, fitted=True, collar=.024, neckline=0, buttons=False,
                 stripe=LIME, torn=.5),
             Trousers(RUBBER, length=(.96, .74), loose=.004, stripe=LIME, torn=.5),
             Belt((.16, .16, .17), over=.016, pouches=WEIGHTS), Shoes(LIME, top=.12, sole=(.10, .10, .10))],
    headwear=[Balaclava(LIME), DivingMask(LIME)],
    wounds=[Wound((.10, -.10, 1.14), .052)],
    blood=.8,
    seed=69)


def bottle(p):
    x, y, z = p[0], p[1] - F(.185), p[2] - F(.045)
    flask = np.hypot(np.hypot(x, y), np.maximum(np.abs(z) - F(.150), 0)) - F(.078)
    valve = np.minimum(Box((0, .185, .285), (.018, .018, .030), .006)(p), Box((0, .185, .300), (.055, .013, .013), .008)(p))
    bands = np.maximum(np.abs(np.hypot(x, y) - F(.080)) - F(.006), np.abs(np.abs(z) - F(.085)) - F(.014))
    plate = Box((0, .105, .04), (.085, .020, .150), .012)(p)
    hose = np.maximum(np.abs(np.hypot(p[0] - F(.055), p[2] - F(.235)) - F(.070)) - F(.011), np.abs(y + F(.01)) - F(.011))
    return np.min([flask, valve, bands, plate, np.maximum(hose, F(.235) - p[2])], 0)


def bottle_paint(p, normal):
    x, y, z = p[0], p[1] - F(.185), p[2] - F(.045)
    colour = flat(YELLOW, p.shape[1]) * (1 + clouds(p, .08, 206, 3) * F(.08))
    colour = mix(colour, vec(.12, .12, .13), np.maximum(np.abs(np.abs(z) - F(.085)) < .017, y < -.060).astype(F))
    colour = mix(colour, STEEL, (z > .215).astype(F))
    return mix(colour, vec(.34, .20, .10), step(1.2, 1.8, noise(p, .03, 207) + noise(p, .10, 208) * F(.5)) * F(.7))


if __name__ == "__main__":
    make("msdiver_suit", LOOK,
         Attachment(LOOK, [Piece("Spine1", bottle, bottle_paint)], (-.16, .06, 1.02), (.17, .32, 1.60), layout.SHORT_STRIP,
                    (700, 200, 60)))
