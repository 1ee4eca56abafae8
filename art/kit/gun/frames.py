"""What sits on a gun's frame: trigger and guard, pins, handles, a pistol's slide."""
from ..finishes import BLUED, STEEL

AHEAD = (0, 1, 0)


def trigger(gun, top, finish, guard=(-.022, .036), depth=.030):
    """A trigger and its guard, which reaches from and to the given places below a frame whose underside is at top."""
    back, front = guard
    gun.bar([(.002, top + .002), (-.001, top - .009), (.001, top - .018), (.007, top - .024)], .007, .004, finish)
    gun.bar([(front, top + .002), (front, top - depth + .010), (front - .010, top - depth), (back + .014, top - depth),
             (back + .002, top - depth + .010), (back, top + .002)], .012, .0024, finish)


def pins(gun, half, places, radius=.003, finish=STEEL):
    """Heads of pins or rivets on both sides of a frame of that half width."""
    for y, z in places:
        for side in (-1, 1):
            gun.lathe((side * (half - .0005), y, z), (side, 0, 0), [(0, radius), (.0012, radius * .9), (.002, radius * .42)],
                      finish, sides=8)


def handle(gun, place, way=(1, .15, .2), length=.023, finish=STEEL):
    """The knob by which a bolt is pulled."""
    gun.lathe(place, way, [(0, .005), (length * .5, .004), (length * .87, .0065), (length, .004)], finish, sides=10)


def serrations(gun, start, count, low, high, half, pitch=.0042, finish=BLUED):
    """Ridges for the fingers on both sides of a slide."""
    for y in (start + i * pitch for i in range(count)):
        for side in (-1, 1):
            gun.box((side * half - .0006, y, low), (side * half + .0006, y + pitch * .5, high), finish, bevel=.0003)


def slide(gun, back, front, low, high, half, port, finish=BLUED, bore=.0062):
    """A pistol's slide round its barrel, open at the right over port (from, to)."""
    gun.rail([(-half, low), (-half, high, half * .8), (half, high, half * .8), (half, low)], back, front, finish, .0009).cut(
        gun.tube((0, front - .010, 0), (0, front + .01, 0), bore, sides=16),
        gun.box((-half * .35, port[0], high * .35), (half + .01, port[1], high + .01)))
