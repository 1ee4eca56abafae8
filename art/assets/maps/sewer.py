"""Map 2: the sewer, its tunnels cut open. What runs through them is not quite water."""
import numpy as np

from kit.level.surfaces import BRICK, CONCRETE, EARTH, WATER
from kit.map.cutaway import Cutaway
from kit.map.depths import (barrels, bulkhead_lamp, crates, eggs, ladder_shaft, lookout, pit, pump_hall, settling_tank,
                            strongroom, web)
from kit.map.houses import water_strip
from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import firing_range, lair
from kit.map.light import Weather
from kit.map.plan import furnish
from kit.map.sheet import draw
from kit.map.view import View

VIEW = View(focus=(0, 0), width=330, bearing=-20, tilt=60)
SICK = (.55, 1, .22)
SLIME = WATER.tinted(.5, .9, .3).shining(2.6, (.35, 1, .12))
WEATHER = Weather(sky=(.34, .52, .34), ground=(.1, .16, .08), air=(.028, .062, .022), mist=.3, mist_height=9, lamps=1.5,
                  horizon=(.12, .3, .08), waves=.05)
SHAFT, VAULT, PIT, NEST, RANGE, TOWER = (
    (530.5, 20.8), (377.7, 53.2), (288.7, -117.6), (189, -31), (567.5, -131.1), (403.8, -174.5))
TRUNK = (-330, -150), (-150, -110), (20, -56), (110, -100), (200, -104), (300, -40), (420, -52), (500, -76), (640, -62), \
    (760, -110), (900, -100), (1060, -40), (1220, -30), (1500, -90)
DRAINS = (
    ((500, -76), (484, -160), (520, -260), (500, -520)), ((300, -40), (300, 60), (250, 150), (280, 300), (250, 560)),
    ((760, -110), (730, 20), (770, 130), (720, 260), (760, 560)), ((110, -100), (60, 60), (100, 180), (-60, 300)),
    ((1060, -40), (1040, 120), (1150, 230), (1130, 560)), ((900, -100), (930, -210), (880, -330), (940, -560)),
    ((110, -100), (90, -220), (160, -330), (120, -560)), ((770, 130), (560, 170), (250, 150)),
    ((1040, 120), (900, 170), (770, 130)))
PASSAGES = ((SHAFT, VAULT), (SHAFT, (640, -62)), (VAULT, (300, 60)), (PIT, (200, -104)), (NEST, (20, -56)), (NEST, (300, 60)),
            (RANGE, (640, -62)), (TOWER, (484, -160)), (RANGE, TOWER), (PIT, TOWER), (SHAFT, (730, 20)))
# x, y, radius
TANKS = (925, -245, 13), (1110, -170, 13), (1180, 90, 12), (180, 250, 10), (-70, -230, 12), (690, -270, 10)
# x, y, width, depth, what stands there, and its details
HALLS = (
    (880, 40, 34, 18, pump_hall, 4), (560, 235, 40, 17, pump_hall, 5), (1290, 200, 24, 16, pump_hall, 3),
    (0, 190, 26, 20, eggs), (640, 110, 15, 11, eggs, 6), (1240, 20, 18, 12, eggs), (390, -275, 22, 13, crates, 12),
    (180, 130, 15, 11, crates, 8), (820, -190, 16, 12, crates, 8), (-90, 30, 20, 14, barrels, 9, SICK),
    (930, 260, 22, 14, barrels, 12, SICK), (10, -290, 22, 13, barrels, 9, SICK))


def course(path):
    """The places under a path on the map, with points between them."""
    path, at = np.array([VIEW.spot(*point) for point in path]), np.linspace(0, len(path) - 1, len(path) * 3 - 2)
    return np.stack([np.interp(at, np.arange(len(path)), axis) for axis in path.T], 1)


def tunnels(site):
    cut = Cutaway()
    cut.passage(course(TRUNK), 7)
    for path in DRAINS:
        cut.passage(course(path), 4.2)
    for path in PASSAGES:
        cut.passage(course(path), 2.6)
    for point, radius in ((SHAFT, 11), (PIT, 12), (NEST, 14), ((160, 24), 8), (TOWER, 9.5)):
        cut.basin(*VIEW.spot(*point), radius)
    for (x, y), *size in ((VAULT, 21, 16), (RANGE, 22, 29), *((hall[:2], *hall[2:4]) for hall in HALLS)):
        cut.room(*VIEW.spot(x, y), *size, yaw=VIEW.bearing)
    for x, y, radius in TANKS:
        cut.basin(*VIEW.spot(x, y), radius + 3)
    channels = np.concatenate([course(path) for path in (TRUNK, *DRAINS)])
    for x, y, *_ in TANKS + HALLS:
        place = np.array(VIEW.spot(x, y))
        cut.passage((place, min(channels, key=lambda end: np.linalg.norm(end - place))), 2)
    cut.build(site, (-260, 260), (-200, 260), 6.5, EARTH.tinted(.50, .52, .42), BRICK.tinted(.62, .74, .56),
              CONCRETE.tinted(.82, .9, .74))
    site.slab(-300, 300, -260, 320, 0, BRICK.tinted(.42, .5, .38))


def sewage(site):
    for path, width, wall in ((TRUNK, 7.6, .7), *((drain, 3.4, .5) for drain in DRAINS)):
        water_strip(site, course(path), width, SLIME, bank=CONCRETE.tinted(.66, .74, .56), wall=wall)
        for x, z in course(path)[1:-1:2]:
            site.put(bulkhead_lamp, x, z, *site.pick(((SICK, 70), ((.9, .85, .4), 60), (SICK, 50))))
    for x, y, radius in TANKS:
        site.put(settling_tank, *VIEW.spot(x, y), radius, SLIME)


def places(site):
    furnish(site, VIEW.spot, (
        (*VAULT, strongroom), (*RANGE, firing_range, 4), (*PIT, pit), (*TOWER, lookout), (*SHAFT, ladder_shaft),
        (*NEST, lair, 8, SICK, SLIME), (*NEST, web, 14), (160, 24, web, 8), (60, 20, web, 7), (110, -100, web, 9),
        (0, 190, web, 12), (1240, 20, web, 8), (160, 20, eggs), (556, 2, crates), (502, 12, barrels),
        *((*hall[:2], *hall[4:]) for hall in HALLS)), yaw=VIEW.bearing)


def notes(wax):
    wax.ring(189, -31, 80, 66, RED_WAX)
    wax.ring(530, 21, 62, 50)
    wax.arrow((640, 96), (592, 56))
    wax.cross(700, -78, 15)
    wax.cross(92, -190, 15)


draw("Sewer", VIEW, WEATHER, Paper((.72, 1.0, .56), wash=.35, exposure=1.8), (tunnels, sewage, places), notes, 33)
