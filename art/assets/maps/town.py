"""Map 0: the first town at dusk. Its main street stands as it is played, from the barricade to the clock tower."""
from itertools import product

from kit.level.surfaces import EARTH, WATER
from kit.map.houses import bridge, fir, road, shrub, street_lamp, terrace, tree, water_strip
from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import arena, bank, bonfire, firing_range, lair
from kit.map.light import Weather
from kit.map.plan import Room, blocks, clear, scatter
from kit.map.sheet import draw
from kit.map.view import View
from kit.street.fleet import AMBULANCE, BLUE_VAN, CITY_BUS, GREEN_CAR, POLICE_CAR, RED_CAR, TAXI
from kit.street.skyline import clock_tower
from kit.street.vehicles import vehicle

from assets.levels.city01 import _ground, _houses, _signs, _things
from assets.levels.city01._ground import EAST, ROAD, WEST

VIEW = View(focus=(121, 27.2), width=408.5, bearing=-25.8, tilt=54)
WEATHER = Weather(sun_direction=(.8, .36, -.42), sun=(5.2, 1.75, .42), sky=(.40, .66, 1.18), ground=(.24, .15, .13),
                  air=(.13, .085, .08), mist=.16, lamps=1.5, horizon=(1.3, .5, .2))
MONEY, ARENA, BOSS, RANGE, SNIPER = (
    VIEW.spot(*point) for point in ((417, 94), (456.5, -152.6), (301, -72), (590, 30), (650, -120)))
CREEK = [(-140, -30), (-90, -52), (-40, -60), (10, -72), (60, -75), (110, -70), (160, -54), (192, -28), (210, 10), (224, 60),
         (250, 110), (290, 150), (330, 170)]
ROOM = Room(circles=((MONEY, 13), (ARENA, 17), (BOSS, 14), (RANGE, 17), (SNIPER, 9)), lines=((CREEK, 12),))
# The middle of each street, and half its width.
ACROSS = tuple((x, 4) for x in (-200, -146, -92, -38, 25, 94, 146, 196, 250, 310, 364, 420))
NORTH = (27, 0), (72, 4), (114, 4), (156, 4), (200, 4), (245, 4), (290, 4), (330, 4)
SOUTH = (-230, 4), (-190, 4), (-150, 4), (-110, 4), (-70, 4), (-27, 0)


def main_street(site):
    for part in (_ground, _houses, _things):
        with site.random_stream(part.__name__):
            part.build(site)
    for xs, zs in (((119, 400), (11, 60)), ((123, 400), (-60, 11)), ((54, 84), (-60, -10.6)), ((97, 140), (-60, -10.6))):
        clear(site, xs, zs)


def other_streets(site):
    site.slab(-400, 500, -300, 400, -.1, EARTH.tinted(.62, .68, .58))
    for rows in (NORTH, SOUTH):
        blocks(site, ROOM, ACROSS, rows)
    for z, _ in NORTH[1:-1] + SOUTH[1:-1]:
        road(site, (-250, z), (420, z), 7)
    for x, _ in ACROSS:
        road(site, (x, 27), (x, 330), 7)
        road(site, (x, -27), (x, -240), 7)
    for ends in ((119, 400), (-300, -90)):
        road(site, *((x, 0) for x in ends), 13)
    for (x0, x1), (z, yaw) in product(((-180, -66), (130, 150), (164, 196), (216, 300)), ((18, 0), (-18, 180))):
        if ROOM.is_free((x0 + x1) / 2, z, 6):
            site.put(terrace, (x0 + x1) / 2, z, x1 - x0, 13, (2, 3), yaw=yaw)
    for x, (z, yaw) in product(range(-140, 320, 31), ((75.6, 0), (110.4, 180), (160, 0), (-66, 180), (-106, 180))):
        if site.chance(.4) and ROOM.is_free(x, z):
            site.put(street_lamp, x, z, yaw=yaw)


def creek(site):
    water_strip(site, CREEK, 16, WATER.tinted(.5, .7, .8))
    for x, z, yaw in ((94, -72, 90), (-38, -60, 90), (25, -73, 90), (229, 72, 0), (252, 114, 0)):
        site.put(bridge, x, z, 22, 8, yaw=yaw, lift=-.3)
    with site.at(207):
        bridge(site, 22, 13)


def traffic(site):
    for x, z, yaw, livery in (
            (138, 3, 8, TAXI), (95, 60, 85, TAXI), (25, -45, 90, TAXI), (176, -3, 175, RED_CAR), (108, 71, 170, RED_CAR),
            (196, 90, 90, RED_CAR), (222, 2, 20, GREEN_CAR), (24, 55, 90, GREEN_CAR), (30, -111, 185, GREEN_CAR),
            (60, 73, 0, BLUE_VAN), (-110, -2, 180, BLUE_VAN), (146, 40, 95, POLICE_CAR), (95, -48, 80, AMBULANCE),
            (-60, 1, 0, CITY_BUS), (160, 73, 0, CITY_BUS)):
        site.put(vehicle, x, z, livery, yaw=yaw, lift=-.2 * (abs(z) > 7))


def places(site):
    site.put(bank, *MONEY, 20, 16)
    site.put(arena, *ARENA, 9.5)
    site.put(lair, *BOSS, 9)
    site.put(firing_range, *RANGE, yaw=-20)
    site.put(clock_tower, *SNIPER)
    site.put(bonfire, 26, -3, 300)


def green(site):
    for thing, count in ((tree, 900), (fir, 420), (shrub, 1500)):
        scatter(site, thing, count, (-160, 360), (-190, 240))


def notes(wax):
    wax.ring(190, 58)
    wax.ring(301, -72, 70, 56, RED_WAX)
    wax.arrow((206, -168), (246, -112), colour=RED_WAX)
    wax.cross(498, -50)
    wax.cross(745, 96)
    wax.arrow((770, -196), (716, -140))


draw("Town", VIEW, WEATHER, Paper((1.0, .88, .76), wash=.18, exposure=1.28),
     (main_street, other_streets, creek, traffic, places, green), notes, 8, ROAD.ground(WEST, EAST), _signs.sprites())
