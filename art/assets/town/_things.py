"""What stands where in the first town. PLACES.md describes the ways that are left between these things."""
from kit.town import fittings, furniture, vehicles
from kit.town.liveries import Livery, burnt
from kit.town.surfaces import BULB, FLAME, GLASS_TAG, IRON, METAL_TAG, picture
from kit.town.vehicles import BUS, LORRY_CAB, SALOON, VAN, vehicle

from assets.town._ground import EAST, WEST, height

GREEN_CAR = Livery("green", SALOON, "#4a6266", rust=.2)
RED_CAR = Livery("red", SALOON, "#7a342c", fineness=1.12)
TAXI = Livery("taxi", SALOON, "#b08e36", words="TAXI")
POLICE_CAR = Livery("police", SALOON, "#a8acac", "#1e3050", "POLICE", "#e0e0dc", rust=-.6)
BURNT_CAR = burnt(RED_CAR)
AMBULANCE = Livery("ambulance", VAN, "#bcbcb4", "#b42c20", "AMBULANCE", "#f0ece0", rust=-.5)
BLUE_VAN = Livery("van", VAN, "#587090", words="PARCELS", ink="#d0ccc0", rust=.2, fineness=1.36)
CITY_BUS = Livery("bus", BUS, "#b8b4a0", "#2c6a60", "CITY TRANSIT", "#d8d4c4")
ARMY_CAB = Livery("army", LORRY_CAB, "#565e42", rust=-.3)
LIVERIES = (GREEN_CAR, RED_CAR, TAXI, POLICE_CAR, BURNT_CAR, AMBULANCE, BLUE_VAN, CITY_BUS, ARMY_CAB)

RED, BLUE = (1, .06, .04), (.08, .25, 1)


def put(site, thing, x, z, yaw=0.0, *details, lift=0.0, lean=0.0):
    with site.at(x, height(x, z) + lift, z, yaw, lean):
        thing(site, *details)


def with_beacons(site, livery, x, colours):
    vehicle(site, livery)
    roof = livery.shape.height - .08
    for z, colour in zip((-.55, .55), colours):
        site.box((x - .22, x + .22), (roof, roof + .28), (z - .48, z + .48), picture("beacon", GLASS_TAG).shining(1.1, colour),
                 skip="y")
        site.lamp((x, roof + 1.1, z * 2.5), colour, 9)


def burning_car(site):
    vehicle(site, BURNT_CAR)
    site.ground(2.1, 3.7, -.9, .9, 1.9, picture("embers", METAL_TAG).shining(1.4))
    site.lamp((2.8, 4.2, 0), FLAME, 95, at_dusk=1)


def headlights(site, livery):
    vehicle(site, livery)
    nose = livery.shape.half_length
    for z in (-1.18, 1.18):
        site.box((nose, nose + .06), (1, 1.26), (z - .27, z + .27), BULB.shining(3, (1, .9, .7)), skip="x")
    site.lamp((nose + .5, 1.5, 0), (1, .88, .66), 260, aim=(1, -.1, 0), cone=42)


def gantry(site):
    """Spans the road, with its notice towards -z."""
    for x in (-7.2, 7.2):
        site.pipe([(x, 0, 0), (x, 10.4, 0)], .17, IRON.tinted(1.3), 6)
    for y in (8.2, 10.1):
        site.pipe([(-7.2, y, 0), (7.2, y, 0)], .1, IRON.tinted(1.3))
    with site.at(0, 9.1, -.2, roll=-2.5):
        site.box((-5, 5), (-1, 1), (0, .08), IRON.tinted(1.5), front=picture("quarantine", METAL_TAG))
    with site.at(0, 9.1, .2, yaw=180):
        site.box((-4, 4), (-.8, .8), (0, .08), IRON.tinted(1.5), front=picture("quarantine", METAL_TAG))
    site.lamp((0, 7.2, -3.2), (1, .9, .75), 40, aim=(0, .6, 1), cone=85)


def street_ends(site):
    put(site, vehicle, -11.5, -2.3, 97, CITY_BUS)
    put(site, vehicle, 111.5, 2.3, -80, CITY_BUS)
    for x in (WEST, EAST):
        with site.at(x, 0, 0, yaw=90), site.detail(5):
            furniture.hoarding(site, 22, 5)
    put(site, furniture.fire_drum, -6.5, -9.4)
    put(site, furniture.fire_drum, 107.5, 9.9)


def shop_row(site):
    put(site, vehicle, 8.5, 4.6, 6, GREEN_CAR)
    put(site, furniture.dead_tree, 3, -7.8)
    put(site, furniture.bench, -1, -10.1, 180)
    put(site, furniture.hydrant, 10, -7.1)
    put(site, furniture.vending_machine, 6, 10.3)
    put(site, furniture.road_sign, 14.5, 7.2, 84, "evacuation", 2.4, 1.45)
    put(site, furniture.rubble, 6, -5.2, 0, 4, 2, 12)


def checkpoint(site):
    put(site, gantry, 21.5, 0, 90)
    put(site, furniture.sandbags, 20, 4.9, 90, 3, 4)
    put(site, furniture.concrete_barrier, 19.6, -4.8, 96)
    put(site, furniture.razor_wire, 19.6, -4.8, 96, 4, lift=1.65)
    put(site, furniture.sandbags, 19.2, -9, 90, 3, 5)
    put(site, furniture.watchtower, 22.4, -9.1, 90)
    put(site, furniture.floodlight, 24.2, -7.6, -112, (0, -.42, -1), lift=8.9)
    put(site, furniture.road_sign, 18.6, -7, 92, "halt")
    put(site, furniture.fire_drum, 17.6, -6, 0)
    for x, z in ((16.8, 3.4), (22.5, -3.1), (14, -5.6)):
        put(site, furniture.cone, x, z)
    put(site, furniture.cone, 17.5, 5.4, 50, lift=.3, lean=100)


def clinic_front(site):
    put(site, vehicles.lorry, 31.5, -5.3, 1, ARMY_CAB)
    put(site, with_beacons, 44.5, 4.4, 170, POLICE_CAR, -.5, (RED, BLUE))
    put(site, with_beacons, 64.5, 5, -7, AMBULANCE, 1.4, (RED, RED))
    put(site, furniture.traffic_light, 39.6, 7.3)
    put(site, furniture.stretcher, 60.6, 10.3, 2)
    for x in (48.4, 49.9, 51.3):
        put(site, furniture.body_bag, x, 9, 90 + site.rng.normal() * 7)
    put(site, furniture.trestle, 55.5, -5.6, 20)
    put(site, furniture.dead_tree, 59, -7.8)
    put(site, furniture.hydrant, 68.6, 7.2)


def car_jam(site):
    put(site, headlights, 78.5, -4.7, 188, TAXI)
    put(site, burning_car, 85.5, 4.6, 172)
    put(site, vehicle, 88, -5, -5, RED_CAR)
    put(site, vehicle, 98, 4.8, 3, BLUE_VAN)
    put(site, vehicle, 100.5, -4.8, 6, GREEN_CAR)
    put(site, furniture.rubble, 82.5, 10.2, 0, 7, 4, 70, 1.5)
    put(site, furniture.rubble, 80, 5, 0, 7, 4, 26)
    put(site, furniture.road_sign, 75.2, -7.2, 95, "evacuation", 2.4, 1.45, lean=9)
    put(site, furniture.dead_tree, 104, 7.6)
    for x, z, lift in ((77.6, 10.1, 0), (77.7, 10.1, .46), (77.5, 10.2, .92), (67, 10.2, 0), (95.4, -5.2, 0)):
        put(site, furniture.tyre, x, z, lift=lift)


def alleys(site):
    put(site, furniture.stall, 31.9, 17, -90, .8, .3, .24)
    put(site, furniture.stall, 38.1, 29, 90, .35, .55, .6)
    for z in (13, 20, 27, 34):
        fittings.lanterns(site, (31, 7.6, z), (39, 7.4, z + 1.5))
    for z, y in ((23, 11), (31, 13.5)):
        fittings.washing(site, (31, y, z), (39, y, z - 1))
    put(site, furniture.dumpster, 67.2, -18.5, -90, .3, .48, .38)
    put(site, furniture.dumpster, 72.8, -29.5, 90, .3, .4, .58)
    put(site, furniture.fire_drum, 66.9, -30)
    put(site, furniture.rubble, 71, -37, 0, 5, 4, 16)
    for x, z, yaw in ((73.3, -23, 90), (66.7, -25, -90), (31.7, 34, -90)):
        put(site, furniture.pallet, x, z, yaw, lean=14)


def refuse(site):
    for x, z, yaw, count in ((1.8, 10.3, 0, 3), (16.4, -10.3, 0, 2), (29.8, 10.3, 0, 2), (57.8, -10.3, 0, 3),
                             (66.7, -22.2, 90, 3),
                             (73.3, -33.5, 90, 3), (73.4, -13.6, 90, 2), (38.3, 23.6, 90, 3), (31.7, 38, 90, 3),
                             (97, -10.3, 0, 4)):
        put(site, furniture.bin_bags, x, z, yaw, count)
    for x, z in ((-.3, 10.3), (4.2, -10.3), (41, -10.3), (38.3, 13), (76.5, -10.3), (95, 10.3)):
        put(site, furniture.dustbin, x, z)
    for x, z in ((6.2, -10.1), (7.6, -10.2), (31.8, 21), (31.7, 22.4), (38.2, 32.6), (45.4, 10.2), (66.8, -15.2), (92, 6.9)):
        put(site, furniture.carton, x, z)


def lamps_and_cables(site):
    for x, lit in ((0, True), (24, False), (48, True), (72, True), (96, False), (120, True)):
        put(site, furniture.street_lamp, x, 7.3, 0, lit)
    for x, lit in ((-12, True), (12, True), (41, False), (62, True), (84, False), (107, True)):
        put(site, furniture.street_lamp, x, -7.3, 180, lit, lean=0 if lit else -6)
    for north, south, y in ((6, 2, 15), (6.4, 17, 15.5), (29, 33, 16), (29, 38, 14.5), (66, 64, 11.4), (79, 84, 11.5),
                            (97, 93, 16),
                            (104, 107, 15)):
        fittings.cable(site, (north, y, 11), (south, y, -11), site.rng.uniform(1, 2))


def build(site):
    for part in (street_ends, shop_row, checkpoint, clinic_front, car_jam, alleys, refuse, lamps_and_cables):
        part(site)
