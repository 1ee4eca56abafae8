"""The escape car: an old pickup with its driver, a roll bar to hold on to and all that he saved on the bed. The nose is at -y."""
from dataclasses import replace
import numpy as np
from assets.props._vehicle import PANES, WINDOW, driver, seat, write
from kit import bake, hard
from kit.finishes import BLACK, CANVAS, HOLLOW, PAINT, PLASTIC, POLYMER, RUBBER, RUST, STAINLESS, STEEL, TIMBER
from kit.marks import lettering, stamp
from kit.sdf import clouds, noise, step

AXLES, TYRE, BED, RIM = (-1.62, 1.52), .37, .76, 1.14
LACQUER = replace(PAINT, colour=(.25, .34, .38), worn=(.36, .27, .20), rough=.42, wear=.6, dirt=.6, streaks=.02, relief=0)
CLOTH_CAP = CANVAS.tinted(.35, .12, .08)
bake.clear()
kit = hard.Kit("Pickup", bone="Hull")


def cab(inner=0.0, finish=None, **more):
    """A side view across the car, leaning inwards towards the roof; inner makes it that much smaller."""
    outline = [(-1.10 + inner, 1.02), (-.42 + inner, 1.78 - inner, .14), (.46 - inner, 1.80 - inner, .14), (.60 - inner, 1.02)]
    solid = kit.plate(outline, inner - .88, .88 - inner, finish, **more)
    for vertex in solid.mesh.verts:
        vertex.co.x *= 1 - max(vertex.co.z - 1.02, 0) * .28
    return solid


def windows():
    screen = [(-1.3, 1.16), (-1.3, 1.70), (-.47, 1.70), (-.90, 1.16)]
    rear = [(.44, 1.24), (.44, 1.66), (.9, 1.66), (.9, 1.24)]
    side = [(-.84, 1.16, .04), (-.36, 1.70, .08), (.36, 1.70, .08), (.44, 1.16, .06)]
    return kit.plate(screen, -.66, .66), kit.plate(rear, -.58, .58), kit.plate(side, -1, 1)


wells = [kit.tube((side * .58, y, TYRE), (side * 1.1, y, TYRE), TYRE + .07, sides=16) for y in AXLES for side in (-1, 1)]
kit.loft("y", [(-2.62, .50, .92, .84), (-2.5, .38, 1.02, .91), (-1.9, .34, 1.07, .94), (-1, .32, 1.12, .95),
               (2.55, .36, RIM, .95), (2.62, .42, RIM - .02, .92)], LACQUER, bevel=.014, square=7, sides=24).cut(
    *wells, kit.box((-.80, .74, BED), (.80, 2.54, 2)), kit.box((-.76, -.98, .5), (.76, .52, 2)))
cab(0, LACQUER, bevel=.012).cut(cab(.05), *windows(), kit.box((-.8, -1, .9), (.8, .5, 1.06)))
with kit.moving(PANES):
    cab(.02, WINDOW, bevel=0)

for y in AXLES:
    kit.box((-.60, y - .42, .22), (.60, y + .42, .74), HOLLOW, bevel=0)
    for side in (-1, 1):
        hub = ((side * .68, y, TYRE), (side, 0, 0))
        kit.lathe(*hub, [(0, TYRE - .02), (.02, TYRE), (.22, TYRE), (.25, .33), (.25, .23), (.20, .22)], RUBBER, sides=18)
        kit.lathe(*hub, [(.20, .22), (.235, .215), (.215, .16), (.25, .07), (.25, .01)], STEEL.shaded(.8), sides=12)
for y, z in ((-2.66, .5), (2.66, .52)):
    kit.box((-.92, y - .06, z - .09), (.92, y + .06, z + .09), STAINLESS.shaded(.7), bevel=.025, steps=2)
kit.box((-.52, -2.65, .66), (.52, -2.56, .88), HOLLOW, bevel=0)
kit.tube((-.66, .80, BED), (-.66, .80, 1.86), .032, BLACK, sides=8)
kit.tube((.66, .80, BED), (.66, .80, 1.86), .032, BLACK, sides=8)
kit.tube((-.66, .80, 1.86), (.66, .80, 1.86), .032, BLACK, sides=8)

with kit.moving("Fittings"):
    for z in (.69, .745, .80, .855):
        kit.box((-.52, -2.66, z), (.52, -2.58, z + .018), STAINLESS, bevel=0)
    for side in (-1, 1):
        kit.lathe((side * .68, -2.56, .78), (0, -1, 0), [(0, .13), (.06, .13), (.075, .1)], STAINLESS, sides=14)
        kit.lathe((side * .68, -2.60, .78), (0, -1, 0), [(0, .1), (.045, .09)], PLASTIC.tinted(1, .97, .86), sides=14)
        kit.box((side * .83 - .07, 2.56, .72), (side * .83 + .07, 2.645, .98), PLASTIC.tinted(.75, .05, .03), bevel=.012)
        kit.box((side * .83 - .06, 2.56, .66), (side * .83 + .06, 2.64, .72), PLASTIC.tinted(.95, .93, .86), bevel=0)
        kit.box((side * 1.02 - .09, -.80, 1.18), (side * 1.02 + .09, -.74, 1.36), POLYMER, bevel=.02)
        kit.tube((side * .86, -.74, 1.16), (side * .98, -.77, 1.24), .014, POLYMER, sides=6)
        kit.box((side * .945 - .018, .22, .93), (side * .945 + .018, .38, .96), STAINLESS, bevel=0)
        kit.lathe((side * .4, .78, 1.93), (0, -1, 0), [(0, .07), (.07, .09), (.09, .09)], BLACK, sides=12)
        kit.lathe((side * .4, .695, 1.93), (0, -1, 0), [(0, .08), (.012, .07)], PLASTIC.tinted(1, .97, .8), sides=12)
        for y in (1.15, 1.75, 2.35):
            kit.box((side * .80 - .012, y - .03, BED), (side * .80 + .012, y + .03, RIM), LACQUER, bevel=0)
    kit.box((-.12, 2.6, .98), (.12, 2.655, 1.02), BLACK, bevel=.008)

with kit.moving("Cabin"):
    for x in (-.38, .38):
        seat(kit, x, .20, .44, headrest=False)
    driver(kit, .38, .20, .44, CLOTH_CAP)
    kit.box((-.74, -.98, .62), (.74, -.66, 1.06), POLYMER, bevel=.03)
    ring = [(.38 + .17 * np.cos(a), -.44 - .08 * np.sin(a), 1.06 + .16 * np.sin(a)) for a in np.linspace(0, 2 * np.pi, 13)]
    for start, end in zip(ring, ring[1:]):
        kit.tube(start, end, .014, BLACK, sides=5)
    # What he saved.
    kit.lathe((-.47, 1.08, BED + .02), (0, 0, 1), [(0, .2), (0, TYRE - .06), (.04, TYRE - .02), (.17, TYRE - .02),
                                                   (.21, TYRE - .07), (.21, .2)], RUBBER, sides=18)
    kit.lathe((-.47, 1.08, BED + .04), (0, 0, 1), [(0, .21), (.12, .19), (.13, .06)], RUST, sides=12)
    kit.box((.36, .86, BED), (.74, 1.12, BED + .34), TIMBER, bevel=.008)
    kit.box((.46, 1.22, BED), (.74, 1.36, BED + .38), PAINT.tinted(.42, .09, .05), bevel=.03, steps=2)
    kit.tube((.52, 1.29, BED + .42), (.68, 1.29, BED + .42), .014, PAINT.tinted(.42, .09, .05), sides=6)
    for x in (.54, .66):
        kit.tube((x, 1.29, BED + .36), (x, 1.29, BED + .43), .012, PAINT.tinted(.42, .09, .05), sides=6)
    kit.loft("y", [(1.42, BED, BED + .1, .06), (1.5, BED, BED + .24, .15), (1.9, BED, BED + .26, .16), (2, BED, BED + .1, .05)],
             CANVAS.tinted(.38, .40, .30), bevel=0, sides=10, between=1).move((-.58, 0, 0))
    kit.tube((.66, 1.5, BED + .05), (.60, 2.44, BED + .05), .022, TIMBER, sides=7)
    kit.plate([(2.3, BED + .02), (2.3, BED + .06), (2.5, BED + .06), (2.5, BED + .02)], .5, .7, STEEL, bevel=0)


def on_bed(place):
    return (place[1] > .73) & (place[1] < 2.55) & (np.abs(place[0]) < .81) & (place[2] > BED - .01) & (place[2] < RIM)


def ridges(place, normal):
    return ((normal[2] > .8) * (np.abs(place[2] - BED) < .012) * on_bed(place)
            * step(.016, .006, np.abs(place[0] % .1 - .05)) * .55)


def bare_metal(place, normal):
    """Loads have scraped the paint off the bed."""
    scraped = noise(place, .05, 4, (1, 8, 1)) * .5 + clouds(place, .3, 5)
    return (normal[2] > .8) * (np.abs(place[2] - BED) < .012) * on_bed(place) * step(-.5, .6, scraped) * .8


def shut_lines(place, normal):
    x, y, z = np.abs(place[0]), place[1], place[2]
    doors = np.abs(y[None] - np.array([[-.94], [.5], [.68]])).min(0) + (x < .7) + (z < .4) + (z > 1.12)
    lid = np.abs(x - .74) + ((z < .98) | (y > -1))
    gate = np.abs(x - .72) + ((y < 2.56) | (z < .6))
    return step(.012, .005, np.minimum(np.minimum(doors, lid), gate)) * .8


def rust(place, normal):
    arches = np.abs(np.hypot(np.abs(place[1] + .05) - 1.57, place[2] - TYRE) - TYRE - .1)
    spread = clouds(place, .22, 8, 5) + step(.75, .35, place[2]) * .8 + step(.12, 0, arches) * .8 + on_bed(place) * .35
    return (step(1.15, 1.4, spread) * (place[2] < RIM + .02)
            * (np.hypot(np.abs(place[1] + .05) - 1.57, place[2] - TYRE) > TYRE + .03) * .9)


def mud(place, normal):
    return step(.8, .2, place[2] + clouds(place, .3, 3) * .14) * .8


marks = [(bare_metal, (.36, .35, .33)), (ridges, (.09, .08, .07)), (rust, (.27, .15, .09)), (mud, (.20, .17, .13)),
         (shut_lines, (.05, .04, .03))]
marks += [(stamp(lettering("LINXI HARDWARE"), (way * .95, -.22, .76), (way, 0, 0), .11, worn=.5), (.80, .78, .70))
          for way in (-1, 1)]
marks.append((stamp(lettering("LX 308"), (0, 2.72, .52), (0, 1, 0), .1), (.08, .08, .1)))
write(kit, marks, scale=10, density=lambda place: 1.7 if on_bed(np.array(place)) else 1, details={"Fittings": .05, "Cabin": .07})
