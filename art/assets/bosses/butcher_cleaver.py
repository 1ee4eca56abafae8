"""The Butcher's cleaver, as long as a man. The origin is where he holds it; the blade points ahead and its edge down."""
from kit import bake, export, hard
from kit.finishes import BRASS, STEEL, WALNUT
from kit.paths import content
from kit.sdf import clouds, noise, step
from kit.surface import Surface

bake.clear()
kit = hard.Kit("ButcherCleaver")
# Ahead is -y. The blade is ground to an edge from both sides, and a corner is gone.
BLADE = [(-.30, .120), (-.36, .150), (-1.30, .165), (-1.385, .130), (-1.400, -.290), (-1.330, -.330), (-1.21, -.318),
         (-1.13, -.335), (-.62, -.345), (-.58, -.320), (-.53, -.345), (-.42, -.335), (-.36, -.260), (-.30, -.060)]
blade = kit.plate(BLADE, -.017, .017, STEEL, bevel=.006)
hole = kit.tube((-.1, -1.27, .035), (.1, -1.27, .035), .052)
blade.cut(hole)
kit.plate([(-.37, -.275), (-1.385, -.275), (-1.385, -.335), (-.41, -.345)], -.007, .007, STEEL, bevel=0)
# The tang between two scales of wood, with rivets, wire where the hand slips, and a ring.
kit.plate([(.30, .045), (.30, -.045), (-.34, -.055), (-.34, .055)], -.012, .012, STEEL, bevel=.003)
for side in (-1, 1):
    kit.plate([(.28, .055, .03), (.28, -.055, .03), (.10, -.042), (-.08, -.058), (-.27, -.060), (-.27, .060), (-.08, .056),
               (.10, .044)], side * .012, side * .046, WALNUT, bevel=.012)
for place in (.22, .04, -.18):
    kit.tube((-.052, place, 0), (.052, place, 0), .016, BRASS, bevel=.003, sides=10)
for place in (-.232, -.250):
    kit.plate([(place, .066), (place, -.066), (place - .012, -.066), (place - .012, .066)], -.051, .051, STEEL, bevel=.003)


def gore(place, normal):
    return step(.1, 1.0, clouds(place, .16, 371, 4) + noise(place, .08, 372) * .4 + step(-.20, -.34, place[2]) * .5
                + step(-.4, -1.2, place[1]) * .5 - .5) * .88


def rust(place, normal):
    return step(.3, 1.2, clouds(place, .12, 373, 4)) * step(-.30, -.24, place[2]) * .6


surface = Surface(kit.build(), 512, 10)
surface.dress([(rust, (.30, .17, .10)), (gore, (.20, .028, .022))])
export.glb(content("Models/Zombie/butcher_cleaver.glb"))
