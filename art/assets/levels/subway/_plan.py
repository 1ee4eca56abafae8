"""Where the parts of the subway lie."""
from kit.level.rooms import Hall

DEEP, TRACK = -10.88, 1.92              # the height of the platforms, and how far the tracks lie below them

ENTRANCE = Hall((-15, -1), (-5, 5), 12)
TICKETS = Hall((0, 46), (-16, 16), 9)
ESCALATORS = Hall((47, 75), (-8, 8), 19.5, DEEP)
PLATFORMS = Hall((76, 166), (-14, 14), 9.4, DEEP)
TUNNEL = Hall((167, 222), (-14, 14), 9.4, DEEP - TRACK)
