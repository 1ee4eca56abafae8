"""A saloon that has stood in the rain for weeks, but whose alarm still works."""
from dataclasses import replace
from assets.props._prop import write
from assets.props._saloon import (FRONT_WINDOW, HALF, LACQUER, MARKS, REAR_WINDOW, ROOF, WINDOW, cabin, fittings, hull,
                                  number_plates)
from kit import bake, hard

ORANGE = replace(LACQUER, colour=(.76, .38, .10), worn=(.80, .58, .32))
bake.clear()
kit = hard.Kit("AlarmCar")
hull(kit, ORANGE)
cabin(kit, ROOF, HALF, ORANGE, .045)
for outline, half in ((FRONT_WINDOW, HALF + .005), (REAR_WINDOW, HALF + .005),
                      ([(-.955, .962), (-.44, 1.348), (-.40, 1.30), (-.90, .95)], .73),
                      ([(1.525, .987), (1.07, 1.322), (1.02, 1.28), (1.48, .97)], .70)):
    cabin(kit, outline, half, WINDOW)
fittings(kit)
write(kit, [*MARKS, *number_plates("LX 417")], size=1024, scale=10)
