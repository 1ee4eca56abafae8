"""Map 3: laboratory 9 with its roof off. White rooms, red alarms, and tanks of which not all are whole."""
from itertools import combinations

import numpy as np

from kit.level.surfaces import CONCRETE, GLAZED, PLASTER
from kit.map.cutaway import Cutaway
from kit.map.depths import barrels, crates, lookout, pit, strongroom
from kit.map.ink import RED_WAX, Paper
from kit.map.laboratory import airlock, beds, benches, ceiling_light, sealed_door, servers, tanks, vessel
from kit.map.landmarks import firing_range
from kit.map.light import Weather
from kit.map.sheet import draw
from kit.map.view import MIDDLE, View

VIEW = View(focus=(0, 0), width=318, bearing=34, tilt=57)
WEATHER = Weather(sky=(.40, .46, .56), ground=(.12, .12, .14), air=(.05, .055, .065), mist=.12, mist_height=6, lamps=1.3)
TUBES = (.86, .95, 1)
# The x and y on the map, the size of the room along x and z, what stands there, and its details.
LANDMARKS = (
    (190.8, 26.4, 18, 14, airlock), (386.6, 73.4, 20, 16, strongroom), (456.5, -190, 22, 22, pit, 8.5),
    (301.3, -72.2, 21, 21, vessel), (514.9, 18.6, 18, 28, firing_range, 3), (650, -120, 16, 16, lookout, 12))
# The room that a thing needs, the thing, and its details.
FURNISHINGS = (
    (14, tanks, 2, 2), (13, benches, 3), (15, beds), (12, servers), (17, tanks, 3, 3), (11, benches, 2),
    (9, barrels, 6, (.4, 1, .5)), (8, crates, 5), (8, servers, 3))
WALL = 2.4                              # the least thickness between rooms


def between(a, b):
    """How far two rooms lie apart, along x and along z; negative where they overlap."""
    return np.abs(np.subtract(a[:2], b[:2])) - np.add(a[2:], b[2:]) / 2


def as_many_as_fit(rooms):
    """Adds rooms of all sizes wherever there is space, the largest first."""
    rng, rooms = np.random.default_rng(4), list(rooms)
    for largest in (21, 17, 13, 10):
        for _ in range(2600):
            room = *np.round(rng.uniform(-230, 230, 2)), *np.round(rng.uniform(largest * .7, largest, 2))
            is_seen = abs(VIEW.point((room[0], 0, room[1]))[0] - MIDDLE) < 860
            if is_seen and all(between(room, other).max() >= WALL for other in rooms):
                rooms.append(room)
    return rooms


def doorways(rooms):
    """Short passages between neighbours: from x, z to x, z."""
    for a, b in combinations(rooms, 2):
        gap = between(a, b)
        across = int(gap.argmax())      # 0 if they lie side by side along x
        along = 1 - across
        if 0 < gap[across] < 10 and gap[along] < -6:
            low = max(room[along] - room[2 + along] / 2 for room in (a, b))
            high = min(room[along] + room[2 + along] / 2 for room in (a, b))
            near, far = sorted((a, b), key=lambda room: room[across])
            ends = near[across] + near[2 + across] / 2 - 2, far[across] - far[2 + across] / 2 + 2
            yield [(end, (low + high) / 2)[::-1 if across else 1] for end in ends]


LANDMARK_ROOMS = [(*VIEW.spot(x, y), width, depth) for x, y, width, depth, *_ in LANDMARKS]
ROOMS = as_many_as_fit(LANDMARK_ROOMS)
DOORWAYS = tuple(doorways(ROOMS))


def building(site):
    cut = Cutaway()
    for room in ROOMS:
        cut.room(*room)
    for ends in DOORWAYS:
        cut.passage(ends, 2.4)
    cut.build(site, (-300, 300), (-300, 300), 5.6, CONCRETE.tinted(.36, .38, .42), PLASTER, PLASTER)
    site.slab(-320, 320, -320, 320, 0, GLAZED.tinted(.72, .77, .84))


def doors(site):
    for (ax, az), (bx, bz) in DOORWAYS:
        if site.chance(.3):
            site.put(sealed_door, (ax + bx) / 2, (az + bz) / 2, 5, 5.8, site.chance(.4), yaw=90 * (az == bz))


def furniture(site):
    for (x, z, *_), (_, _, _, _, thing, *details) in zip(LANDMARK_ROOMS, LANDMARKS):
        site.put(thing, x, z, *details)
    for x, z, width, depth in ROOMS[len(LANDMARKS):]:
        fitting = [each for each in FURNISHINGS if each[0] <= min(width, depth)]
        if fitting:
            _, thing, *details = site.pick(fitting)
            site.put(thing, x, z, *details)
        if site.chance(.46):
            site.put(ceiling_light, x, z, *site.pick(((TUBES, 90), (TUBES, 150), (TUBES, 60), ((1, .12, .08), 80))))


def notes(wax):
    wax.ring(191, 26, 66, 52)
    wax.ring(301, -70, 74, 62, RED_WAX)
    wax.arrow((196, -170), (242, -116), colour=RED_WAX)
    wax.cross(590, -40, 16)
    wax.cross(420, -70, 13)


draw("Laboratory", VIEW, WEATHER, Paper((.94, .98, 1.0), wash=.12, exposure=1.1), (building, doors, furniture), notes, 9)
