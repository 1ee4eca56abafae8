"""Map 4: a subway station under its square. Three platforms, and a train that never stopped."""
import numpy as np

from kit.level.surfaces import CONCRETE, EARTH, GLAZED
from kit.map.cutaway import Cutaway
from kit.map.depths import barrels, bulkhead_lamp, crates, lookout, pit, pump_hall, strongroom
from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import bonfire, firing_range, lair
from kit.map.light import Weather
from kit.map.metro import PLATFORM, derailed, escalators, platform, tracks, train
from kit.map.sheet import draw
from kit.map.view import View

VIEW = View(focus=(0, 0), width=330, bearing=25, tilt=55)
WEATHER = Weather(sky=(.26, .38, .56), ground=(.08, .10, .14), air=(.03, .045, .07), mist=.2, mist_height=8, lamps=1.5)
BLUE, RED = (.5, .75, 1), (1, .3, .15)
PLATFORMS = 38, 8, -35                  # z of their middles; the points of the map lie on them
TRACKS = 49.5, 28.5, 22.8, 17.2, -1.6, -8, -25.6, -44.6
EAST, WEST = 84, -122                   # the ends of the halls
# x, y, width and depth of the rooms off the station, the place from which one reaches them, and what stands there.
HALLS = (
    (70, 250, 40, 20, (-96, 50), crates, 14), (420, 262, 34, 18, (-24, 50), barrels, 12),
    (690, 262, 26, 16, (60, 50), barrels, 9), (1010, 170, 44, 26, (104, 28), pump_hall, 5),
    (900, -250, 40, 22, (48, -48), pump_hall, 4), (180, -275, 34, 18, (-96, -48), crates, 12),
    (1240, -120, 30, 20, None, pump_hall, 3))


def bends(z):
    """How a track leaves the halls on both sides."""
    far = z * 1.5 + (26 if z > 0 else -22)
    return (((EAST - 2, z), (EAST + 26, z), (EAST + 70, (z + far) / 2), (EAST + 120, far), (420, far)),
            ((WEST + 2, z), (WEST - 22, z), (WEST - 60, (z + far) / 2), (WEST - 110, far), (-420, far)))


def halls(site):
    cut = Cutaway()
    for z, depth in ((19.5, 66), (-35, 29)):
        cut.room((EAST + WEST) / 2, z, EAST - WEST, depth, corner=2)
    for z in TRACKS:
        for path in bends(z):
            cut.passage(path, 3.2)
    for x in (-96, -24, 48):
        cut.passage(((x, -10), (x, -24)), 3)
    for x, y, width, depth, way, *_ in HALLS:
        cut.room(*VIEW.spot(x, y), width, depth, corner=1)
        if way:
            cut.passage((way, VIEW.spot(x, y)), 2.6)
    cut.build(site, (-330, 330), (-250, 280), 8.5, EARTH.tinted(.42, .48, .56), GLAZED.tinted(.46, .60, .78),
              CONCRETE.tinted(.74, .84, .98))
    site.slab(-420, 420, -300, 330, 0, CONCRETE.tinted(.3, .33, .38))


def rails(site):
    for z in TRACKS:
        tracks(site, WEST, EAST, z)
        for path in bends(z):
            for (x0, z0), (x1, z1) in zip(path, path[1:]):
                with site.at(x0, 0, z0, yaw=-np.degrees(np.arctan2(z1 - z0, x1 - x0))):
                    tracks(site, 0, np.hypot(x1 - x0, z1 - z0), 0)
            for place in path[1:4]:
                site.put(bulkhead_lamp, *place, site.pick((BLUE, BLUE, RED)), 60)
    for z in PLATFORMS:
        site.put(platform, 0, z, WEST + 12, EAST - 10, 13)


def trains(site):
    for x, z, carriages in ((30, 49.5, 3), (-70, 28.5, 2), (-60, -8, 3), (40, -44.6, 2), (-84, -25.6, 2), (150, 62, 1)):
        site.put(train, x, z, carriages)
    site.put(derailed, 55, 12)
    site.put(bonfire, 58, 2, 330, lift=PLATFORM)


def places(site):
    for x, y, yaw, thing, *details in (
            (178, 18, 0, escalators), (386.6, 73.4, 0, strongroom), (456.5, -190, 0, pit, 6.6), (301.3, -72.2, 0, lair, 7),
            (514.9, 18.6, 90, firing_range, 3), (650, -120, 0, lookout, 13), (228, 42, 0, crates, 8)):
        site.put(thing, *VIEW.spot(x, y), *details, yaw=yaw, lift=PLATFORM)
    for x, y, _, _, _, thing, *details in HALLS:
        site.put(thing, *VIEW.spot(x, y), *details)
        site.put(bulkhead_lamp, *VIEW.spot(x, y), BLUE, 130)


def notes(wax):
    wax.ring(191, 28, 64, 50)
    wax.ring(301, -70, 66, 52, RED_WAX)
    wax.arrow((196, -150), (244, -104), colour=RED_WAX)
    wax.cross(730, 62, 18)
    wax.cross(560, -100, 12)


draw("Subway", VIEW, WEATHER, Paper((.66, .84, 1.0), wash=.3, exposure=1.95), (halls, rails, trains, places), notes, 44)
