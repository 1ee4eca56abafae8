"""One leaf of the clinic's lift: brushed steel, smeared by those who tried to get in."""
from dataclasses import replace
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import POLYMER, STEEL
from kit.sdf import clouds, noise, step

HALF, HEIGHT = .579, 2.421
PANEL = replace(STEEL, rough=.5, metal=.5, colour=(.56, .58, .59), grain=lambda p: noise(p, .001, 303, (1, 1, 60)) * .6)
bake.clear()
kit = hard.Kit("LiftDoor")
kit.box((-HALF + .012, -.03, 0), (HALF - .012, .03, HEIGHT), PANEL, bevel=.008).cut(
    *(kit.box((-HALF + .12, y, low), (HALF - .12, y + .02, high)) for y in (-.044, .024)
      for low, high in ((.36, 1.0), (1.16, 2.26))))
kit.box((-HALF, -.012, 0), (HALF, .012, HEIGHT), POLYMER, bevel=0)
kit.box((-HALF + .02, -.036, .02), (HALF - .02, .036, .24), PANEL.shaded(.6), bevel=.004)


def blood(place, normal):
    reach = step(.45, .1, abs(place[0] - .1)) * step(.5, 1.2, place[2]) * step(1.65, 1.45, place[2])
    return step(.9, 1.3, reach + noise(place, .03, 7, (.6, 1, 14)) * .5 + clouds(place, .2, 8) * .25 + .1) * .85


write(kit, [(blood, (.27, .03, .025))], size=768)
