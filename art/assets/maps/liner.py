"""Map 5: a cruise ship that lists under a red moon. It is the sea that stands askew: the decks are easier to build level."""
import numpy as np

from kit.level.surfaces import WATER
from kit.map.depths import bulkhead_lamp, crates
from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import firing_range, lair
from kit.map.light import Weather
from kit.map.liner import Liner, casino, court, deckhouse, drifting_boat, funnel, helipad, mast, parasol, pool, winch
from kit.map.sheet import draw
from kit.map.view import View

VIEW = View(focus=(0, 0), width=372, bearing=-39, tilt=53)
MOON = np.squeeze(VIEW.rays(.30, .24)) * (1, -1, 1)         # mirrored by the water in that part of the picture
WEATHER = Weather(sun_direction=tuple(MOON), sun=(1.0, .20, .12), sky=(.26, .33, .50), ground=(.10, .05, .06),
                  air=(.05, .022, .03), mist=.10, lamps=1.35, horizon=(.22, .07, .08), waves=.011)
POOL, CASINO, COURT, HATCH, RANGE, BRIDGE = PLACES = [VIEW.spot(*point) for point in (
    (190.8, 26.4), (386.6, 73.4), (456.5, -190), (301.3, -72.2), (514.9, 18.6), (650, -120))]
KEEL = (POOL[1] + CASINO[1] + COURT[1] + RANGE[1]) / 4      # z of the ship's middle
BOW, STERN = BRIDGE[0] + 74, -330
SHIP = Liner(STERN, BOW, half_beam=39, taper=92)
WATERLINE, LIST, REACH = -17.0, .17, 99                     # height at the keel; rise towards +z, as far as that
HOUSES = (                                                  # x, z, length, width and storeys
    (POOL[0] + 27, KEEL - 1, 30, 22, 2), (HATCH[0] + 33, KEEL + 1, 34, 20, 2), (POOL[0] - 34, KEEL + 4, 40, 46, 3),
    (POOL[0] - 90, KEEL, 56, 56, 4), (POOL[0] - 160, KEEL, 64, 56, 3), (POOL[0] - 2, KEEL + 22, 18, 20, 2))


def sea_level(z):
    return WATERLINE + np.clip(z - KEEL, -REACH, REACH) * LIST


def sea(site, far=700):
    edges = -far, KEEL - REACH, KEEL + REACH, far
    for z0, z1 in zip(edges, edges[1:]):
        corners = (-far, z0), (-far, z1), (far, z1), (far, z0)
        site.face([(x, sea_level(z), z) for x, z in corners], WATER.tinted(.34, .42, .62))


def ship(site):
    with site.at(0, 0, KEEL):
        SHIP.hull(site)
        SHIP.boats(site, np.arange(-220, BOW - 70, 15))
    for x, z, *size in HOUSES:
        site.put(deckhouse, x, z, *size)
    for x, lift in ((POOL[0] + 27, 6.8), (HATCH[0] + 33, 6.8), (POOL[0] - 60, 13.6)):
        site.put(funnel, x, KEEL, lift=lift)
    for x, z in ((POOL[0] - 120, KEEL + 2), (COURT[0] + 32, KEEL - 6), (COURT[0] - 19, KEEL + 27)):
        site.put(pool, x, z, 12, 6)
    site.put(helipad, BOW - 43, KEEL + 1)
    for z in (-7, 7):
        site.put(winch, BOW - 26, KEEL + z)


def places(site):
    for thing, place, *details in ((pool, POOL), (casino, CASINO), (court, COURT), (lair, HATCH, 7.5), (mast, BRIDGE)):
        site.put(thing, *place, *details)
    site.put(firing_range, *RANGE, 3, yaw=90)


def is_bare(x, z):
    """Whether only planks are there."""
    return (abs(z - KEEL) < SHIP.half(x) - 5 and all(np.hypot(x - px, z - pz) > 17 for px, pz in PLACES)
            and all(abs(x - hx) > length / 2 + 3 or abs(z - hz) > width / 2 + 3 for hx, hz, length, width, _ in HOUSES))


def deck(site):
    for x, z in site.rng.uniform((-200, KEEL - 34), (BOW - 55, KEEL + 34), (210, 2)):
        if is_bare(x, z):
            site.put(site.pick((parasol, crates, parasol)), x, z)
    for x in np.arange(-200, BOW - 50, 17):
        for z in (2.5 - SHIP.half(x), SHIP.half(x) - 2.5):
            if site.chance(.5):
                site.put(bulkhead_lamp, x, KEEL + z, (1, .7, .35), 60, 4.4)


def adrift(site):
    for x, y, burns in ((96, -214, True), (730, 120, False), (880, -70, False), (620, 232, True), (-60, -270, False),
                        (1040, 160, False), (1190, -140, True), (330, -262, False)):
        x, z = VIEW.spot(x, y, WATERLINE)
        site.put(drifting_boat, x, z, burns, yaw=site.rng.uniform(0, 360), lift=sea_level(z))


def notes(wax):
    wax.ring(191, 28, 66, 50)
    wax.ring(301, -70, 66, 52, RED_WAX)
    wax.arrow((150, -190), (236, -112), colour=RED_WAX)
    wax.cross(590, -64, 14)
    wax.arrow((800, -60), (726, -98))


draw("Liner", VIEW, WEATHER, Paper((1.0, .72, .72), wash=.2, exposure=1.5), (sea, ship, places, deck, adrift), notes, 55)
