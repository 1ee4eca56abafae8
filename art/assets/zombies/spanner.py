"""The fitter's pipe wrench, as long as a leg. The origin is where he holds it; the jaws point ahead."""
from kit import bake, export, hard
from kit.finishes import PAINT, STEEL
from kit.paths import content
from kit.sdf import clouds, noise, step
from kit.surface import Surface

bake.clear()
kit = hard.Kit("Spanner")
# The handle, with a girder's waist, and its eye.
kit.plate([(.13, -.018), (.13, .018, ), (-.40, .030), (-.40, -.030)], -.015, .015, PAINT, bevel=.005)
kit.plate([(.10, -.009), (.10, .009), (-.36, .016), (-.36, -.016)], -.019, .019, PAINT, bevel=.003)
kit.tube((-.016, .14, 0), (.016, .14, 0), .028, PAINT, bevel=.004)
# The fixed jaw, the hook over it, and the nut between them.
kit.plate([(-.38, -.045), (-.38, .055), (-.47, .085), (-.50, .070), (-.455, .020), (-.455, -.060)], -.022, .022, PAINT,
          bevel=.004)
kit.plate([(-.36, -.070), (-.36, -.050), (-.56, -.050), (-.585, .000), (-.570, .085), (-.530, .085), (-.530, .000),
           (-.515, -.022), (-.40, -.022), (-.36, -.040)], -.014, .014, STEEL, bevel=.003)
kit.tube((0, -.395, -.046), (0, -.425, -.046), .034, STEEL, bevel=.003, sides=12)
for index in range(5):
    place = .012 + index * .014
    kit.box((-.016, -.532, place), (.016, -.522, place + .007), STEEL, bevel=0)


def gore(place, normal):
    return step(.2, 1, clouds(place, .05, 271, 4) + step(-.30, -.56, place[1]) * 1.1 - .2) * .85


def grime(place, normal):
    return step(.2, 1.2, noise(place, .03, 272)) * .6


surface = Surface(kit.build(), 512, 6)
surface.dress([(grime, (.12, .09, .07)), (gore, (.26, .030, .025))])
export.glb(content("Models/Zombie/spanner.glb"))
