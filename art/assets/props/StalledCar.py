"""A cream saloon with somebody in it: hollow, its windows gone, and the door on his side a piece of its own."""
from dataclasses import replace
from assets.props._prop import write
from assets.props._saloon import (FRONT_WINDOW, HALF, LACQUER, MARKS, REAR_WINDOW, ROOF, WINDOW, cabin, fittings, hull,
                                  number_plates)
from kit import bake, hard
from kit.finishes import CANVAS, POLYMER, STAINLESS

CREAM = replace(LACQUER, colour=(.80, .70, .50), worn=(.50, .36, .24))
SHARDS = WINDOW.tinted(.46, .56, .58)
SEAT = CANVAS.tinted(.40, .24, .15)
DOORWAY = -.88, .265

bake.clear()
car = hard.Kit("StalledCar")
hull(car, CREAM).cut(car.box((-.74, -.86, .27), (.74, 1.30, 1.2)), car.box((.70, DOORWAY[0], .32), (1, DOORWAY[1], 1.2)))
cabin(car, ROOF, HALF, CREAM, .02).cut(
    cabin(car, [(-.93, .86), (-.31, 1.36, .10), (.90, 1.37, .12), (1.50, .86)], HALF - .07),
    cabin(car, FRONT_WINDOW, HALF + .1), cabin(car, REAR_WINDOW, HALF + .1),
    cabin(car, [(-1.20, .97), (-.42, 1.33), (-.20, 1.33), (-.70, .97)], .66),
    cabin(car, [(1.70, .99), (1.02, 1.33), (.80, 1.33), (1.30, .99)], .64), car.box((.60, DOORWAY[0], .80), (1, DOORWAY[1], .98)))

car.box((-.72, -.86, .24), (.72, 1.30, .28), POLYMER, bevel=0)
car.plate([(-.86, .62), (-.86, .93), (-.70, .95, .03), (-.58, .84, .03), (-.62, .62)], -.70, .70, POLYMER, bevel=.01)
car.lathe((.38, -.50, .84), (0, .75, .66), [(0, .175), (.022, .185), (.022, .155), (0, .160)], POLYMER, sides=16)
car.tube((.38, -.66, .72), (.38, -.49, .85), .022, POLYMER, sides=8)
for x in (-.38, .38):
    car.box((x - .25, -.24, .27), (x + .25, .30, .38), SEAT, bevel=.03, steps=2)
    car.plate([(.18, .36), (.32, .98, .06), (.42, .98, .06), (.32, .36)], x - .25, x + .25, SEAT, bevel=.03)
car.box((-.70, .74, .34), (.70, 1.22, .50), SEAT, bevel=.03, steps=2)
car.plate([(1.10, .48), (1.22, .95, .05), (1.32, .95), (1.26, .48)], -.70, .70, SEAT, bevel=.03)
fittings(car)
write(car, [*MARKS, *number_plates("HM 208")], size=1024, scale=10)

# Its origin lies on the hinges, in front.
bake.clear()
door = hard.Kit("StalledCarDoor")
low, high = DOORWAY
door.plate([(low + .01, .30, .03), (low + .01, .95), (high - .01, .965), (high - .01, .30, .03)], .80, .915, CREAM, bevel=.015)
door.plate([(low + .06, .36, .03), (low + .06, .90), (high - .06, .90), (high - .06, .36, .03)], .775, .80, SEAT, bevel=.01)
door.box((.895, .05, .79), (.93, .20, .82), STAINLESS, bevel=0)
door.plate([(low + .12, .95), (low + .20, 1.03), (low + .36, .98), (low + .52, 1.10), (low + .62, .97), (low + .86, 1.02),
            (high - .08, .955)], .845, .852, SHARDS, bevel=0)
for solid in door.solids:
    solid.move((-.86, -low, 0))
write(door, MARKS[:1], size=512, scale=6)
