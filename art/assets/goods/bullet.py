"""Three armour-piercing rounds, held by a steel clip."""
from assets.goods._good import Good
from kit.finishes import BLUED, BRASS, COPPER
from kit.sdf import step

UP, GAP = (0, 0, 1), .0255
CASE = [(0, .0102), (.0022, .0102), (.0026, .0088), (.0050, .0088), (.0066, .0101), (.070, .0094), (.0800, .0066), (.0935, .0064)]
TIP = [(.0925, .0061), (.1020, .0061), (.1130, .0053), (.1240, .0036), (.1320, .0015), (.1345, .0002)]
good = Good("bullet", yaw=24)
for i in (-1, 0, 1):
    for profile, finish in ((CASE, BRASS), (TIP, COPPER)):
        good.lathe((i * GAP, 0, 0), UP, profile, finish, .0004 if finish is BRASS else 0, sides=28)

# the clip grips their rims
WIDE = GAP + .0135
good.box((-WIDE, -.0120, -.0016), (WIDE, .0120, .0002), BLUED, .0005)
for side in (-1, 1):
    good.rail([(-WIDE, -.0010), (-WIDE, .0060, .003), (-GAP * .55, .0060), (-GAP * .5, .0040), (GAP * .5, .0040),
               (GAP * .55, .0060), (WIDE, .0060, .003), (WIDE, -.0010)], side * .0118 - .0008, side * .0118 + .0008, BLUED, .0004)


def band(low, high):
    return lambda place, normal: step(low - .0003, low, place[2]) * step(high + .0003, high, place[2])


good.write([(band(.1130, .20), (.10, .10, .11)), (band(.1070, .1120), (.80, .08, .05)), (band(.0850, .0880), (.80, .08, .05))],
           scale=.9, pitch=12)
