"""A saloon of the old kind, and what weeks in the rain have done to it."""
from dataclasses import replace
import numpy as np
from kit.finishes import GLASS, HOLLOW, PAINT, PLASTIC, POLYMER, RUBBER, STAINLESS, STEEL
from kit.marks import lettering, stamp
from kit.sdf import clouds, noise, step

AXLES, TYRE, HALF = (-1.38, 1.32), .335, .81
LACQUER = replace(PAINT, rough=.35, wear=.15, dirt=.45, streaks=.01, relief=0)
WINDOW = replace(GLASS, colour=(.10, .13, .16), metal=0, streaks=0)
ROOF = [(-1.02, .90), (-.34, 1.41, .12), (.92, 1.42, .15), (1.60, .92)]
FRONT_WINDOW = [(-.80, .98), (-.30, 1.35, .06), (.22, 1.355), (.22, .98)]
REAR_WINDOW = [(.31, .98), (.31, 1.355), (.85, 1.35, .08), (1.27, .98)]


def hull(kit, lacquer):
    """Up to the windows, with its wheel arches."""
    return kit.loft("y", [(-2.16, .36, .70, .72), (-2.04, .24, .78, .85), (-1.4, .20, .89, .90), (-.85, .20, .95, .91),
                          (.9, .20, .97, .91), (1.6, .22, .97, .89), (2.08, .28, .93, .84), (2.17, .38, .84, .76)],
                    lacquer, bevel=.02, square=6, sides=24).cut(
        *(kit.tube((side * .55, y, TYRE), (side, y, TYRE), TYRE + .055, sides=16) for y in AXLES for side in (-1, 1)))


def cabin(kit, outline, half, finish=None, bevel=0.0):
    """A side view drawn across the car, leaning inwards towards the roof."""
    solid = kit.plate(outline, -half, half, finish, bevel=bevel, steps=2)
    for vertex in solid.mesh.verts:
        vertex.co.x *= 1 - (vertex.co.z - .92) * .42
    return solid


def fittings(kit):
    """Wheels, bumpers, grille, lamps, mirrors, handles."""
    for y in AXLES:
        kit.box((-.60, y - .40, .2), (.60, y + .40, .74), HOLLOW, bevel=0)
        for side in (-1, 1):
            hub = ((side * .66, y, TYRE), (side, 0, 0))
            kit.lathe(*hub, [(0, TYRE), (.20, TYRE), (.235, .30), (.235, .225), (.19, .215)], RUBBER, sides=18)
            kit.lathe(*hub, [(.19, .215), (.225, .21), (.21, .17), (.235, .06)], STEEL, sides=12)
    for y in (-2.10, 2.11):
        kit.box((-.86, y - .13, .33), (.86, y + .13, .49), POLYMER, bevel=.05, steps=2)
        kit.box((-.22, y - .137, .355), (.22, y + .137, .465), PLASTIC.tinted(.82, .82, .76), bevel=0)
    kit.box((-.36, -2.175, .53), (.36, -2.1, .67), HOLLOW, bevel=0)
    for z in (.55, .59, .63):
        kit.box((-.36, -2.185, z), (.36, -2.1, z + .016), STAINLESS, bevel=0)

    for side in (-1, 1):
        for x, y, z, colour in ((side * .55, -2.123, .60, (.95, .93, .82)), (side * .56, 2.133, .72, (.75, .06, .04))):
            kit.box((x - .16, y - .06, z - .06), (x + .16, y + .06, z + .06), PLASTIC.tinted(*colour), bevel=.015)
            kit.box((x + side * .2 - .04, y * .99 - .06, z - .055), (x + side * .2 + .04, y * .99 + .06, z + .055),
                    PLASTIC.tinted(1, .5, .08), bevel=.015)
        kit.box((side * .92 - .09, -.76, .97), (side * .92 + .09, -.69, 1.08), POLYMER, bevel=.02)
        kit.box((side * .905 - .012, -.95, .50), (side * .905 + .012, .89, .55), POLYMER, bevel=0)
        for y in (.05, .86):
            kit.box((side * .90 - .018, y, .79), (side * .90 + .018, y + .15, .82), STAINLESS, bevel=0)


def shut_lines(place, normal):
    x, y, z = np.abs(place[0]), place[1], place[2]
    doors = np.abs(y[None] - np.array([[-.88], [.265], [1.1]])).min(0) + (x < .75) + (z > .96) + (z < .28)
    lids = np.abs(x - .66) + (z < .7) + ((y > -1.02) & (y < 1.6))
    return step(.012, .005, np.minimum(doors, lids)) * .8


def road_dust(place, normal):
    return step(.75, .15, place[2] + clouds(place, .3, 3) * .12) * .7


def rain_marks(place, normal):
    """Runs down the sides, and dried puddles on whatever is level."""
    runs = step(0, 1.6, noise(place, .035, 4, (1, 1, 12)) * .7 + clouds(place, .4, 5) * .6)
    return np.where(normal[2] > .8, step(-.2, 1.2, clouds(place, .3, 6, 5)), runs) * .42


def rust(place, normal):
    on_panels = (place[2] < .95) * (np.hypot(np.abs(place[1]) - 1.35, place[2] - TYRE) > TYRE + .04)
    return step(1.35, 1.5, clouds(place, .22, 8, 5) + step(.7, .25, place[2]) * .8) * on_panels * .9


def wheel_holes(place, normal):
    along, up = place[1] - np.where(place[1] < 0, *AXLES), place[2] - TYRE
    spokes = np.cos(np.arctan2(up, along) * 7)
    return step(.045, .03, np.abs(np.hypot(along, up) - .135) + (1 - spokes) * .03) * (np.abs(place[0]) > .8)


MARKS = [(rain_marks, (.27, .24, .20)), (rust, (.26, .15, .09)), (road_dust, (.20, .18, .15)), (shut_lines, (.05, .04, .03)),
         (wheel_holes, (.03, .03, .03))]


def number_plates(text):
    return [(stamp(lettering(text), (0, way * 2.24, .41), (0, way, 0), .115), (.06, .06, .08)) for way in (-1, 1)]
