"""Models for what moves or lets light through: a fan's blades, what fills a tank, and the glass of those that burst."""
from functools import partial

import numpy as np

from kit.level import props
from kit.level.props import evenly
from kit.level.surfaces import METAL

from assets.levels.laboratory._plant import FAN_RADIUS
from assets.levels.laboratory._scenes import SCENES
from assets.levels.laboratory._tanks import BOTTOM, RADIUS, TOP, VESSEL_RADIUS, burst_glass

BLADES = 6                              # its animation turns it from one to the next
DENSITIES = (BOTTOM, .62), (BOTTOM + 2, .34), (TOP - 1, .30), (TOP, .5)


def fan(site):
    """In the xy plane."""
    site.pipe([(0, 0, -.34), (0, 0, .3)], .62, METAL, 10)
    site.face([(np.sin(turn) * .62, np.cos(turn) * .62, -.34) for turn in np.arange(0, 2 * np.pi, np.pi / 5)], METAL)
    for number in range(BLADES):
        with site.at(roll=number * 360 / BLADES):
            site.two_sided([(-.2, .5, -.24), (-.62, FAN_RADIUS - .2, -.34), (.62, FAN_RADIUS - .2, .2), (.2, .5, .14)], METAL)


def culture(site):
    site.lathe([(RADIUS, y) for y, _ in DENSITIES], METAL, 18)


def burst(*pane):
    def build(site):
        burst_glass(site, *pane, METAL)
    return build


save = partial(props.save, next(iter(SCENES)))
save("LaboratoryFan", fan, evenly(.10, .11, .125, 1), roughness=.6)
save("LaboratoryCulture", culture, lambda points: np.column_stack(
    [np.tile((.10, .42, .30), (len(points), 1)), np.interp(points[:, 1], *zip(*DENSITIES))]),
    roughness=.1, alphaMode="BLEND", emissiveFactor=[.03, .34, .22])
save("LaboratoryBurstTank", burst(RADIUS, BOTTOM, .5, 2.8), evenly(.6, .85, .8, .5), roughness=.1, alphaMode="BLEND")
save("LaboratoryBurstVessel", burst(VESSEL_RADIUS, 1.3, .9, 4.6), evenly(.8, .2, .16, .62), roughness=.1, alphaMode="BLEND",
     emissiveFactor=[.5, .05, .035])
