"""Where the parts of the laboratory lie."""
from kit.level.rooms import Hall

LOWER = -5.44                           # the floor of tanks, theatre and plant

AIRLOCK = Hall((0, 26), (-17, 1), 8)
TO_CELLS = Hall((27, 33), (-5.1, -.1), 5)
CELLS = Hall((34, 90), (-13, 13), 10.6)
SCRUB = Hall((91, 105), (-6, 6), 5.4)
TANKS = Hall((92, 132), (7, 47), 14.4, LOWER)
TO_THEATRE = Hall((87, 91), (36.5, 41.5), 5, LOWER)
THEATRE = Hall((40, 86), (21, 57), 13, LOWER)
TO_PLANT = Hall((35, 39), (36.5, 41.5), 5, LOWER)
PLANT = Hall((8, 34), (26, 52), 11.6, LOWER)
SERVICE = Hall((17.5, 22.5), (2, 25), 5)
