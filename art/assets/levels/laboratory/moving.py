"""Models for what moves or lets light through: a fan's blades, what fills a tank, the glass of those that burst, and a heart."""
from functools import partial

import numpy as np

from kit.level import props
from kit.level.canvas import Canvas
from kit.level.props import evenly
from kit.level.surfaces import METAL, sprite

from assets.levels._lit import save_lit
from assets.levels.laboratory._plant import FAN_RADIUS
from assets.levels.laboratory._scenes import SCENES
from assets.levels.laboratory._tanks import BOTTOM, HEART, LID, RADIUS, TOP, VESSEL_RADIUS, burst_glass

BLADES = 6                              # its animation turns it from one to the next
DENSITIES = (BOTTOM, .62), (BOTTOM + 2, .34), (TOP - 1, .30), (TOP, .5)


def fan(site):
    """In the xy plane."""
    site.pipe([(0, 0, -.34), (0, 0, .3)], .62, METAL, 10)
    site.face([(np.sin(turn) * .62, np.cos(turn) * .62, -.34) for turn in np.arange(0, 2 * np.pi, np.pi / 5)], METAL)
    for number in range(BLADES):
        with site.at(roll=number * 360 / BLADES):
            site.two_sided([(-.2, .5, -.24), (-.62, FAN_RADIUS - .2, -.34), (.62, FAN_RADIUS - .2, .2), (.2, .5, .14)], METAL)


def shaft():
    """What shows behind a fan: a shaft up to the sky, its ribs, and a grating that has caught leaves."""
    canvas = Canvas(256, 256, "#0a0f14")
    y, x = np.mgrid[1:-1:256j, -1:1:256j]
    for number, reach in enumerate((.98, .82, .68, .56, .46)):
        inside = np.hypot(x, y - number * .05) < reach
        canvas.cover(("#16212b", "#1f303c", "#2c4352", "#43606f", "#a5c6d6")[number], inside * (.9 + y * .3 + canvas.noise(9) * .07))
        canvas.cover("#0a0f14", (.014 - np.abs(np.hypot(x, y - number * .05) - reach)) * 90)
    canvas.cover("#0c1116", ((x * 14 % 1 < .13) | (y * 14 % 1 < .13)) * .8)
    canvas.cover("#0c1116", (canvas.noise(7) - 1.1 - y * .9) * 2)
    return canvas.pixels()


def fan_shaft(site):
    """Behind the blades, and before what hangs on the wall."""
    turns = np.arange(20) * np.pi / 10
    ways = np.column_stack([np.sin(turns), np.cos(turns)])
    site.face(np.column_stack([ways * (FAN_RADIUS + .04), np.full(20, .22)]), METAL, ways * .5 + .5)


def culture(site):
    site.lathe([(RADIUS, y) for y, _ in DENSITIES], METAL, 18)


def flesh():
    """Muscle under a wet skin, with veins and fat; it closes round the hull."""
    canvas = Canvas(384, 384, "#5c1612")
    canvas.cover("#30090a", canvas.noise(30) * .4)
    canvas.cover("#8c3426", canvas.noise(3, 7) * .28)
    for _ in range(34):
        x, y = canvas.rng.random(2)
        path = [(x, y)]
        for _ in range(9):
            x, y = x + canvas.rng.normal() * .022, y + canvas.rng.uniform(.012, .045)
            path.append((x, y))
        colour, width = canvas.rng.choice(("#2c0a12", "#3c1018", "#9c4434")), canvas.rng.uniform(1.2, 4)
        for turn in (-1, 0, 1):
            canvas.line([(x + turn, y) for x, y in path], colour, width)
    canvas.cover("#a88450", (canvas.noise(16) - 1.1) * .9)
    canvas.cover("#d09080", (canvas.noise(6, 2) - 1.5) * .8)
    return canvas.weathered(.3)


def lean(y):
    """The heart's tip points aside."""
    return .2 + .5 * y - .06 * y * y


def heart(site):
    """As large as a car. It hangs from its own vessels, which run up into the lid."""
    muscle, artery = sprite("flesh").tinted(.72).shining(.05, (1, .2, .14)), sprite("flesh").tinted(.62)
    turns, rings, lid = np.arange(22) * 2 * np.pi / 22, [], LID - HEART + .3
    for y, radius in ((-2.5, .03), (-2.42, .34), (-2.1, .8), (-1.5, 1.32), (-.8, 1.74), (-.1, 1.96), (.5, 1.94), (1, 1.74),
                      (1.4, 1.36), (1.7, .84), (1.8, .2)):
        groove = .16 * np.exp(-(np.angle(np.exp(1j * (turns - 2.6 - y * .3))) / .2) ** 2)
        own = radius * (1 + .11 * np.cos(turns * 2 + y * .5) + .05 * np.cos(turns * 3 - y * 1.7) - groove)
        rings.append(np.stack([np.sin(turns) * own - lean(y), np.full(len(turns), y), np.cos(turns) * own * .88], 1))
    site.skin(rings, muscle)
    for path, radius in (
            ([(-.3, 1.2, 0), (-.2, 2.1, -.1), (.3, 2.9, 0), (.5, lid, .1)], (.66, .58, .52, .5)),
            ([(.5, 1, .3), (1, 1.9, .5), (1.2, 2.8, .5), (1.1, lid, .4)], (.5, .42, .38, .36)),
            ([(-1, .9, -.2), (-1.5, 1.7, -.3), (-1.5, 2.8, -.3), (-1.2, lid, -.2)], (.46, .4, .34, .34)),
            ([(-.2, .9, .7), (-.3, 1.9, 1.2), (-.3, 2.9, 1.1), (-.2, lid, .8)], (.38, .3, .28, .28)),
            ([(.3, .9, -.7), (.5, 1.8, -1.2), (.5, 2.9, -1.2), (.3, lid, -.9)], (.36, .3, .26, .26))):
        site.pipe(path, radius, artery, 9)
    for start, sway in ((.4, .5), (2.1, -.6), (3.4, .5), (5, -.4)):        # veins on it
        path = [(np.sin(turn) * reach * 1.03 - lean(y), y, np.cos(turn) * reach * .91)
                for y, reach, turn in ((1.3, 1.52, start), (.5, 2.04, start + sway * .3), (-.5, 1.9, start + sway * .5),
                                       (-1.4, 1.42, start + sway))]
        site.pipe(path, (.12, .1, .08, .03), METAL.tinted(.22, .12, .16), 5)


def burst(*pane):
    def build(site):
        burst_glass(site, *pane, METAL)
    return build


save = partial(props.save, next(iter(SCENES)))
save("LaboratoryFan", fan, evenly(.10, .11, .125, 1), roughness=.6)
save_lit(next(iter(SCENES)), "LaboratoryShaft", fan_shaft, shaft())
save("LaboratoryCulture", culture, lambda points: np.column_stack(
    [np.tile((.12, .40, .31), (len(points), 1)), np.interp(points[:, 1], *zip(*DENSITIES))]),
    roughness=.1, alphaMode="BLEND", emissiveFactor=[.06, .27, .20])
save("LaboratoryBurstTank", burst(RADIUS, BOTTOM, .5, 2.8), evenly(.6, .85, .8, .5), roughness=.1, alphaMode="BLEND")
save("LaboratoryBurstVessel", burst(VESSEL_RADIUS, 1.3, .9, 4.6), evenly(.40, .13, .11, .30), roughness=.1, alphaMode="BLEND",
     emissiveFactor=[.09, .014, .010])
props.save_textured(next(iter(SCENES)), "LaboratoryHeart", heart, {"flesh": flesh()})
