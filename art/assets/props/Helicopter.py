"""A light helicopter, seen from the street and from its open door. The nose is at -y, and the door on the right side, at -x."""
import bmesh
import numpy as np
from assets.props._vehicle import PANES, WINDOW, driver, seat, write
from kit import bake, hard
from kit.finishes import BLACK, CANVAS, HOLLOW, PAINT, PLASTIC, POLYMER, STEEL
from kit.marks import lettering, stamp
from kit.sdf import clouds, step

FLOOR, MAST = .62, 2.98
LACQUER = PAINT.tinted(.27, .30, .21)
LINING, QUILT, WEBBING = POLYMER.tinted(.24, .25, .22), CANVAS.tinted(.30, .32, .27), CANVAS.tinted(.62, .30, .10)
WHITE_HELMET = PLASTIC.tinted(.74, .74, .70)
HULL = ((-2.62, .98, 1.16, .10), (-2.5, .74, 1.42, .38), (-2.15, .54, 1.74, .62), (-1.5, .46, 2.04, .77), (-.8, .45, 2.13, .81),
        (.7, .45, 2.14, .81), (1.35, .52, 2.13, .75), (1.9, .80, 2.04, .52), (2.4, 1.14, 1.93, .32))
bake.clear()
kit = hard.Kit("Helicopter", bone="Hull")


def is_inside(place):
    return (place[1] > -2.3) & (place[1] < 1.24) & (np.abs(place[0]) < .752) & (place[2] > FLOOR - .01) & (place[2] < 2.065)


def shell(thinner, finish=None, **more):
    """The hull, or what is left of it when its walls are that much thinner."""
    sections = [(y + (thinner if y < -2 else 0), low + thinner, high - thinner, half - thinner) for y, low, high, half in HULL]
    return kit.loft("y", sections, finish, square=3.2, sides=24, **more)


def hole(outline, x0, x1):
    return kit.plate(outline, x0, x1)


def doorway():
    return hole([(-.42, FLOOR, .04), (-.42, 1.96, .14), (1.0, 1.96, .14), (1.0, FLOOR, .04)], -1, -.45)


def cavity():
    return kit.loft("y", [(-2.3, .84, 1.44, .38), (-2.05, FLOOR, 1.68, .55), (-1.5, FLOOR, 1.96, .70), (-.8, FLOOR, 2.05, .74),
                          (.7, FLOOR, 2.06, .74), (1.22, FLOOR, 2.05, .70)], square=4.5, sides=24, between=1)


openings = [cavity(), doorway()]
for side in (-1, 1):
    def both(outline, inner, outer):
        return hole(outline, *sorted((side * inner, side * outer)))
    openings.append(both([(-2.8, 1.16), (-2.8, 1.6), (-2.2, 1.93, .1), (-1.36, 1.93, .1), (-1.42, 1.16, .1)], .035, 1))
    openings.append(both([(-2.5, .70), (-2.5, 1.02, .05), (-1.85, 1.02, .08), (-1.75, .70, .08)], .16, 1))
    openings.append(both([(-1.24, 1.2, .06), (-1.2, 1.9, .1), (-.56, 1.9, .1), (-.56, 1.2, .06)], .5, 1))
openings.append(hole([(-.3, 1.2, .08), (-.3, 1.9, .1), (.86, 1.9, .1), (.86, 1.2, .08)], .5, 1))
shell(0, LACQUER, bevel=.008).cut(*openings)
with kit.moving(PANES):
    glass = shell(.025, WINDOW, bevel=0).cut(doorway()).mesh
    bmesh.ops.delete(glass, geom=[face for face in glass.faces if is_inside(face.calc_center_median())], context="FACES")

# Engines, tail and skids.
kit.loft("y", [(-.75, 2.06, 2.16, .2), (-.4, 2.02, 2.42, .44), (.3, 2, 2.6, .52), (1.2, 1.95, 2.54, .48), (1.9, 1.9, 2.32, .32),
               (2.5, 1.8, 2.02, .18)], LACQUER, bevel=0, square=3, sides=16, between=1)
kit.loft("y", [(1.7, 1.3, 2.04, .42), (2.5, 1.46, 1.97, .25), (4, 1.62, 1.97, .17), (5.6, 1.78, 2, .1), (6, 1.82, 1.98, .06)],
         LACQUER, bevel=0, sides=14, between=1)
kit.plate([(5.05, 1.9), (5.62, 3, .15), (6.12, 3.08, .1), (5.98, 1.9), (5.9, 1.34, .08), (5.62, 1.34, .1), (5.45, 1.8)],
          -.045, .045, LACQUER, bevel=.02)
kit.box((-1.02, 4.62, 1.84), (1.02, 5, 1.89), LACQUER, bevel=.015)
for side in (-1, 1):
    kit.plate([(4.5, 1.62, .08), (4.6, 2.2, .1), (5, 2.22, .08), (5.12, 1.6, .08)], side * 1.02 - .018, side * 1.02 + .018,
              LACQUER, bevel=0)
    skid = [(-2.15, .34), (-1.95, .12), (-1.7, .045), (1.45, .045)]
    for (y0, z0), (y1, z1) in zip(skid, skid[1:]):
        kit.tube((side * 1.02, y0, z0), (side * 1.02, y1, z1), .042, BLACK, sides=8)
    for y in (-1.1, .75):
        kit.tube((side * 1.02, y, .05), (side * .62, y, .5), .035, BLACK, sides=8)
        kit.tube((side * .62, y, .5), (0, y, .53), .035, BLACK, sides=8)
kit.tube((0, 0, 2.5), (0, 0, MAST), .055, STEEL, sides=10)
kit.lathe((0, 0, 2.56), (0, 0, 1), [(0, .2), (.05, .2), (.12, .1)], BLACK, sides=12)

# The door, slid back along the hull.
kit.plate([(1.05, .66, .04), (1.05, 1.94, .14), (2.2, 1.94, .14), (2.35, 1.2, .2), (2.2, .8, .1)], -.9, -.86, LACQUER, bevel=.012)
kit.plate([(1.2, 1.22, .06), (1.2, 1.86, .08), (2.02, 1.86, .08), (2.1, 1.22, .08)], -.912, -.9, WINDOW, bevel=0)

with kit.moving("Fittings"):
    for side in (-1, 1):
        kit.tube((side * .3, 1.5, 2.42), (side * .44, 2.05, 2.5), .13, STEEL.shaded(.6), sides=10, hole=.11)
        kit.box((side * .5 - .03, -.15, 2.16), (side * .5 + .03, .45, 2.4), HOLLOW, bevel=0)
        for z in (2.2, 2.26, 2.32):
            kit.box((side * .53 - .015, -.15, z), (side * .53 + .015, .45, z + .02), STEEL, bevel=0)
        kit.box((side * 1.02 - .07, -.6, .08), (side * 1.02 + .07, .5, .1), BLACK, bevel=0)
        kit.box((side * .98 - .03, 4.76, 1.88), (side * .98 + .03, 4.84, 1.95),
                PLASTIC.tinted(*((.1, .8, .3) if side < 0 else (.9, .1, .06))))
        kit.box((side * .815 - .02, -.66, 1.1), (side * .815 + .02, -.52, 1.13), STEEL, bevel=0)
    kit.box((-.83, -.45, 1.965), (-.80, 2.3, 2.0), STEEL, bevel=0)
    kit.box((-.84, -.45, .58), (-.79, 2.2, .61), STEEL, bevel=0)
    kit.lathe((0, -1.75, .56), (0, -.5, -1), [(0, .13), (.12, .15), (.17, .14), (.17, .11), (.13, .05)], BLACK, sides=12)
    kit.lathe((0, -1.67, .42), (0, -.5, -1), [(0, .1), (.035, .1)], PLASTIC.tinted(1, .96, .82), sides=12)
    kit.tube((0, -2.4, 1.35), (0, -2.95, 1.42), .012, STEEL, sides=6)
    kit.plate([(2.9, 1.95), (3.15, 2.25), (3.25, 2.25), (3.2, 1.95)], -.012, .012, BLACK, bevel=0)
    for y in (3.3, 4.6):
        kit.tube((0, y, 1.5), (0, y + .02, 1.72), .014, BLACK, sides=6)
    kit.lathe((0, 5.9, 3.04), (0, 0, 1), [(0, .04), (.06, .04), (.09, .02)], PLASTIC.tinted(.9, .1, .06), sides=8)

with kit.moving("Cabin"):
    for x in (-.36, .36):
        seat(kit, x, -.62, FLOOR - .04)
        kit.tube((x, -1.5, FLOOR), (x, -1.28, FLOOR + .5), .016, BLACK, sides=6)
        kit.tube((x, -1.28, FLOOR + .46), (x, -1.27, FLOOR + .6), .026, POLYMER, sides=6)
    driver(kit, -.36, -.62, FLOOR - .04, WHITE_HELMET, reach=.66)
    kit.box((-.5, -2.08, FLOOR), (.5, -1.78, 1.0), LINING, bevel=.02)
    kit.plate([(-2.1, 1.0), (-2.05, 1.26, .03), (-1.82, 1.24, .02), (-1.76, .98)], -.5, .5, BLACK, bevel=.01)
    kit.box((-.09, -1.8, FLOOR), (.09, -.75, .86), LINING, bevel=.02)
    kit.box((-.14, -1.1, 1.97), (.14, -.6, 2.04), BLACK, bevel=.015)
    # Behind the seats: a bench of webbing, quilted walls, and what a crew takes along.
    kit.box((-.70, 1.17, FLOOR), (.70, 1.23, 2.02), QUILT, bevel=0)
    kit.box((-.62, .82, FLOOR + .36), (.68, 1.18, FLOOR + .41), WEBBING, bevel=.012)
    kit.tube((-.62, .82, FLOOR + .37), (.68, .82, FLOOR + .37), .022, STEEL, sides=8)
    for x in (-.6, 0, .6):
        kit.tube((x, .82, FLOOR), (x, .84, FLOOR + .37), .016, STEEL, sides=6)
        kit.box((x - .04, 1.13, FLOOR + .42), (x + .04, 1.17, 1.9), WEBBING, bevel=0)
    for x in (-.56, .64):
        kit.box((x - .025, -.46, FLOOR), (x + .025, -.41, 2.02), LINING.shaded(.7), bevel=.008)
    kit.tube((-.66, -.36, 1.15), (-.66, -.36, 1.75), .012, PLASTIC.tinted(.55, .40, .08), sides=8)
    kit.tube((-.6, -.3, 2.0), (-.6, .95, 2.0), .014, STEEL, sides=6)
    for y in (0, .55):
        kit.box((-.615, y - .02, 1.78), (-.585, y + .02, 2.0), WEBBING, bevel=0)
        kit.box((-.64, y - .05, 1.74), (-.56, y + .05, 1.78), BLACK, bevel=.01)
    kit.box((.34, .2, FLOOR), (.68, .66, FLOOR + .24), PLASTIC.tinted(.62, .60, .54), bevel=.02)
    kit.box((.1, .42, FLOOR), (.28, .72, FLOOR + .19), PAINT.tinted(.23, .26, .17), bevel=.01)
    kit.lathe((.5, -.12, FLOOR + .03), (0, 0, 1), [(0, .1), (0, .17), (.07, .17), (.07, .1)], CANVAS.tinted(.55, .48, .34),
              sides=14)
    kit.lathe((.56, 1.08, 1.45), (0, 0, 1), [(0, .055), (.3, .055), (.35, .02), (.4, .02)], PLASTIC.tinted(.75, .08, .05),
              sides=10)
    kit.box((-.1, .2, 2.0), (.1, .34, 2.055), PLASTIC.tinted(1, .4, .2), bevel=.01)


def texels(place):
    """He looks down on the floor from close by."""
    return 1 if not is_inside(np.array(place)) else 3.6 if place[2] < FLOOR + .02 else 2


def lined(place, normal):
    inwards = (normal[0] * place[0] + normal[2] * (place[2] - 1.3) + normal[1] * (place[1] + .5)) < 0
    return (is_inside(place) * inwards
            * ~((np.abs(place[0]) < .7) & (place[2] > FLOOR + .02) & (place[2] < 2.0) & (place[1] < 1.1)) * .92)


def seal(place, normal):
    """Rubber round the doorway."""
    rim = np.min([np.abs(place[1] + .42), np.abs(place[1] - 1), np.abs(place[2] - 1.96), np.abs(place[2] - FLOOR)], 0)
    beside = (place[1] > -.45) & (place[1] < 1.03) & (place[2] > FLOOR - .03) & (place[2] < 1.99) & (place[0] < -.69)
    return beside * (rim < .03) * (np.abs(normal[0]) < .75)


def ribs(place, normal):
    return lined(place, normal) * step(.02, .008, np.abs((place[1] + .06) % .36 - .18)) * .6


def tread(place, normal):
    checks = np.sin(place[0] * 105 + place[1] * 60) * np.sin(place[0] * 60 - place[1] * 105)
    return (normal[2] > .8) * (np.abs(place[2] - FLOOR) < .012) * (np.abs(place[0]) < .8) * step(.15, .75, checks) * .5


def quilting(place, normal):
    seam = np.minimum(np.abs((place[0] + place[2]) % .2 - .1), np.abs((place[0] - place[2]) % .2 - .1))
    return (np.abs(place[1] - 1.17) < .01) * step(.012, .002, seam) * .75


def seams(place, normal):
    x, y, z = np.abs(place[0]), place[1], place[2]
    doors = np.abs(y[None] - np.array([[-1.32], [-.5], [1.42], [2.6], [4.1], [5.5]])).min(0) + (is_inside(place) | (x < .05))
    cowling = np.abs(z - 2.3) + ((y < -.2) | (y > 1.7) | (x < .2))
    return step(.011, .004, np.minimum(doors, cowling)) * .7


def rivets(place, normal):
    along, up = place[1] % .09 - .045, place[2]
    row = np.minimum(np.abs(up - 1.1), np.abs(up - 1.78)) + (is_inside(place) | (np.abs(place[0]) < .1))
    return step(.011, .006, np.hypot(along, row)) * .45


def soot(place, normal):
    streak = np.hypot(np.abs(place[0]) - .35, place[2] - 2.3 + (place[1] - 2) * .06)
    return step(.55, .05, streak + clouds(place, .3, 5) * .08) * (place[1] > 1.7) * .7


def band(place, normal):
    slanted = place[1] - place[2] * .5
    return ((slanted > 1.62) & (slanted < 2.0) & (place[2] < 2.12)) * ~is_inside(place) * .93


def dust(place, normal):
    return step(1, .4, place[2] + clouds(place, .3, 3) * .14) * ~is_inside(place) * .6


def dials(place, normal):
    on_panel = ((normal[1] > .5) * (np.abs(place[0]) < .47)
                * (place[2] > 1.0) * (place[2] < 1.25) * (place[1] < -1.7) * (place[1] > -1.9))
    x, z = (place[0] + .47) % .12 - .06, (place[2] - 1.0) % .115 - .0575
    ring = np.abs(np.hypot(x, z) - .036)
    return on_panel * np.maximum(step(.008, .004, ring), step(.006, .003, np.abs(x - z * .6)) * (np.hypot(x, z) < .03))


marks = [(lined, (.19, .20, .18)), (ribs, (.07, .07, .06)), (tread, (.40, .40, .38)), (quilting, (.10, .10, .09)),
         (band, (.72, .70, .62)),
         (seams, (.05, .05, .04)), (seal, (.07, .07, .065)), (rivets, (.10, .11, .08)), (soot, (.05, .05, .05)),
         (dust, (.24, .21, .17)), (dials, (.45, 1, .62))]
marks += [(stamp(lettering("LX 21"), (way * .2, 3.5, 1.79), (way, 0, 0), .2), (.74, .72, .64)) for way in (-1, 1)]
marks += [(stamp(lettering("RESCUE"), (.8, .5, .86), (1, 0, 0), .2), (.72, .70, .62))]
write(kit, marks, scale=12, density=texels, details={"Fittings": .05, "Cabin": .07})
