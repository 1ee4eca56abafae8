"""Map 10: an island in the last light, with a wreck on its beach and a lighthouse that still turns."""
from itertools import product

import numpy as np

from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import firing_range, lair
from kit.map.light import Weather
from kit.map.sheet import draw
from kit.map.shore import (beach_fire, boulder, canoe, hut, jetty, lighthouse, palm, sea_cell, sun_shades, torches,
                           trading_post)
from kit.map.terrain import GRASS, ROCK, SAND, SCRUB, Terrain, bumps
from kit.map.view import MIDDLE, View
from kit.street.ship import ship

VIEW = View(focus=(0, 0), width=390, bearing=12, tilt=50)
WEATHER = Weather(sun_direction=(-.75, .40, .35), sun=(1.0, .62, .42), sky=(.30, .62, .74), ground=(.16, .18, .16),
                  air=(.05, .10, .11), mist=.12, mist_height=7, lamps=1.5, horizon=(.24, .46, .50), waves=.03)
POINTS = (190.8, 26.4), (386.6, 73.4), (456.5, -190), (301.3, -72.2), (514.9, 18.6), (650, -120)
# Where there is land: x and y on the map, and how wide.
HILLS = (
    (200, 10, 34), (260, -40, 34), (320, -10, 42), (386, 62, 38), (440, 10, 44), (515, 10, 40), (400, -70, 40), (440, -150, 36),
    (456, -196, 30), (560, -60, 34), (620, -106, 26), (656, -124, 20), (310, -80, 34), (330, 120, 30), (250, 70, 26))
ISLETS = (
    (940, 130, 22), (1010, 96, 14), (60, -220, 20), (780, -250, 13), (1180, -170, 26), (-70, 150, 24), (720, 250, 14),
    (1250, 230, 22), (150, -290, 12))
LAND = np.array([(*VIEW.spot(x, y), size) for x, y, size in HILLS + ISLETS])
COAST, BEACH, SEA = .34, 3.06, (-330, 330, -250, 330)


def height(x, z):
    """Round hills that run together; the sea stands at 0."""
    land = sum(np.exp(-((x - px) ** 2 + (z - pz) ** 2) / (size * .74) ** 2) for px, pz, size in LAND)
    shape = np.minimum(land, 1.7) - .48 + bumps(x, z, 60, 3) * .10
    inland = np.clip(shape - COAST, 0, None)
    hills = BEACH + inland * (7 + np.clip(bumps(x, z, 42, 9), -.3, 1) * 16)
    return np.where(shape > COAST, hills, shape * np.where(shape < 0, 19, BEACH / COAST))


def surface(level, steepness):
    if level < -1.5:
        return None
    return SAND if level < 2.6 else SCRUB if level < 3.1 else ROCK if steepness > .16 else GRASS


ISLAND = Terrain(height, surface)
CAMP, STORE, RING, CAVE, RANGE, LIGHT = PLACES = ISLAND.level(VIEW, POINTS, radius=11, lowest=1.6)


def sea(site, cell=2.8):
    west, east, south, north = SEA
    for x, z in product(np.arange(west, east, cell), np.arange(south, north, cell)):
        depth = -float(ISLAND.height(x + cell / 2, z + cell / 2))
        if depth > -1.6 and abs(VIEW.point((x, 0, z))[0] - MIDDLE) < 800:
            site.slab(x, x + cell, z, z + cell, 0, sea_cell(max(depth, 0)))


def land(site):
    ISLAND.build(site, SEA[:2], SEA[2:])


def places(site):
    for thing, place, *details in ((sun_shades, CAMP), (trading_post, STORE), (torches, RING, 8.5), (lair, CAVE, 9),
                                   (firing_range, RANGE, 4), (lighthouse, LIGHT)):
        site.put(thing, *place, *details, yaw=VIEW.bearing)
    for x, y in ((226, -4), (420, -120)):
        site.put(beach_fire, *ISLAND.under(VIEW, x, y))
    site.put(jetty, *ISLAND.under(VIEW, 470, -226), 30, yaw=-8)
    x, z = VIEW.spot(118, 66)
    with site.at(x + 26, -3.5, z - 2, yaw=-24, roll=5, pitch=-9):
        ship(site, "white")


def nature(site):
    home, everywhere = ((-130, 130), (-110, 120)), ((-280, 280), (-200, 260))
    for thing, count, area, heights, steepest in (
            (palm, 900, home, (1.4, 16), .25), (palm, 500, everywhere, (2, 12), .25), (boulder, 500, everywhere, (-1, 20), .6),
            (hut, 60, home, (1.8, 9), .05), (canoe, 40, home, (.4, 1.6), .25)):
        ISLAND.scatter(site, thing, count, *area, heights, steepest, PLACES)


def notes(wax):
    wax.ring(191, 28, 64, 48)
    wax.ring(301, -70, 66, 52, RED_WAX)
    wax.arrow((186, -182), (240, -112), colour=RED_WAX)
    wax.arrow((800, -196), (712, -146))
    wax.cross(560, -62, 12)


draw("Island", VIEW, WEATHER, Paper((.72, 1.0, .98), wash=.2, exposure=1.9), (sea, land, places, nature), notes, 66, ISLAND)
