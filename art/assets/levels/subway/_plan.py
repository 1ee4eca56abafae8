"""Where the parts of the subway lie."""
from kit.level.rooms import Hall

DEEP, TRACK = -10.88, 1.92              # the height of the platforms, and how far the tracks lie below them
MOUTH = 3.0                             # half the width of each track's way from the station into the tunnel

ENTRANCE = Hall((-15, -1), (-5, 5), 12)
TICKETS = Hall((0, 46), (-16, 16), 9)
ESCALATORS = Hall((47, 75), (-8, 8), 19.5, DEEP)
PLATFORMS = Hall((76, 166), (-14, 14), 9.4, DEEP)
TUNNEL = Hall((167, 222), (-14, 14), 9.4, DEEP - TRACK)

STREET = 5.44                           # how high the street lies above the ticket hall, as far as one can go

# The staff's rooms: the hall beside each, its wall, the middle of the door in it, and the room. Their doors are at one end, and
# the dead come from the other, where nobody sees them.
STAFF = [(ENTRANCE, "Z", -13.3, Hall((-15, -9.4), (6, 10.4), 4.6, STREET)),
         *((TICKETS, wall, 2.1, Hall((.6, 9), zs, 4.6)) for wall, zs in (("z", (-21.4, -17)), ("Z", (17, 21.4)))),
         *((TICKETS, wall, 42.7, Hall((36.4, 45), zs, 4.6)) for wall, zs in (("z", (-21.4, -17)), ("Z", (17, 21.4)))),
         *((ESCALATORS, wall, 71.3, Hall((69.6, 75), zs, 4.6, DEEP)) for wall, zs in (("z", (-13.4, -9)), ("Z", (9, 13.4))))]


def staff_doors(hall):
    return [hall.doorway(wall, place, width=2.4, height=3.8, y0=room.floor - hall.floor)
            for beside, wall, place, room in STAFF if beside is hall]
