"""What stands where in the first town. PLACES.md describes the ways that are left between these things."""
import numpy as np

from kit.level.surfaces import FLAME, GLASS_TAG, IRON, METAL_TAG, sprite
from kit.street.fittings import cable, lanterns, washing
from kit.street.fleet import AMBULANCE, ARMY_CAB, BLUE_VAN, BURNT_CAR, CITY_BUS, GREEN_CAR, POLICE_CAR, RED_CAR, TAXI
from kit.street.furniture import (bench, bin_bags, body_bag, carton, concrete_barrier, cone, dead_tree, dumpster, dustbin,
                                  fire_drum, floodlight, hoarding, hydrant, pallet, razor_wire, road_sign, rubble, sandbags,
                                  stall, street_lamp, stretcher, traffic_light, trestle, tyre, vending_machine, watchtower)
from kit.street.street import sides
from kit.street.vehicles import lorry, vehicle

from assets.levels.city01._ground import EAST, ROAD, WEST

RED, BLUE = (1, .06, .04), (.08, .25, 1)
ASH = (.58, .57, .55)


def with_beacons(site, livery, x, colours):
    """Ash has settled on its white paint, which would burn in the midday sun."""
    vehicle(site, livery)
    roof = livery.shape.height - .08
    with site.at(y=roof, pitch=90):
        site.decal(np.ones((2, 2)), 2 * livery.shape.half_length, 2 * livery.shape.half_width, ASH, depth=1.5)
    for z, colour in zip((-.55, .55), colours):
        site.box((x - .22, x + .22), (roof, roof + .28), (z - .48, z + .48), sprite("beacon", GLASS_TAG).shining(1.1, colour),
                 skip="y")
        site.lamp((x, roof + 1.1, z * 2.5), colour, 9)


def burning_car(site):
    vehicle(site, BURNT_CAR)
    site.slab(2.1, 3.7, -.9, .9, 1.9, sprite("embers", METAL_TAG).shining(1.4))
    site.lamp((2.8, 4.2, 0), FLAME, 75, at_dusk=1)


def headlights(site, livery):
    vehicle(site, livery)
    nose = livery.shape.half_length
    for z in (-1.18, 1.18):
        site.box((nose, nose + .06), (1, 1.26), (z - .27, z + .27), sprite("headlamp").shining(2.4, (1, .93, .78)),
                 skip="x")
    site.lamp((nose + .5, 1.5, 0), (1, .88, .66), 260, aim=(1, -.1, 0), cone=42)


def gantry(site):
    """Spans the road, with its notice towards -z."""
    for x in (-7.2, 7.2):
        site.pipe([(x, 0, 0), (x, 10.4, 0)], .17, IRON.tinted(1.3), 6)
    for y in (8.2, 10.1):
        site.pipe([(-7.2, y, 0), (7.2, y, 0)], .1, IRON.tinted(1.3))
    with site.at(0, 9.1, -.2, roll=-2.5):
        site.box((-5, 5), (-1, 1), (0, .08), IRON.tinted(1.5), front=sprite("quarantine", METAL_TAG))
    with site.at(0, 9.1, .2, yaw=180):
        site.box((-4, 4), (-.8, .8), (0, .08), IRON.tinted(1.5), front=sprite("quarantine", METAL_TAG))
    site.lamp((0, 7.2, -3.2), (1, .9, .75), 40, aim=(0, .6, 1), cone=85)


def street_ends(site, north, south):
    site.put(vehicle, -11.5, -2.3, CITY_BUS, yaw=97)
    site.put(vehicle, 111.5, 2.3, CITY_BUS, yaw=-80)
    for x in (WEST, EAST):
        with site.at(x, 0, 0, yaw=90), site.detail(5), site.random_stream("hoarding", x):
            hoarding(site, 22, 5)
    south.wall(fire_drum, -6.5, out=-.9)
    north.wall(fire_drum, 107.5, out=-.4)


def shop_row(_site, north, south):
    north.lane(vehicle, 8.5, GREEN_CAR, yaw=6)
    south.kerb(dead_tree, 3, out=.6)
    south.wall(bench, -1, out=-.2)
    south.kerb(hydrant, 10, out=-.1)
    north.wall(vending_machine, 6)
    north.kerb(road_sign, 14.5, "evacuation", 2.4, 1.45, yaw=84)
    south.lane(rubble, 6, 4, 2, 12, out=.6)


def checkpoint(site, north, south):
    site.put(gantry, 21.5, 0, yaw=90)
    north.lane(sandbags, 20, 3, 4, yaw=90, out=.3)
    south.lane(concrete_barrier, 19.6, yaw=96, out=.2)
    south.lane(razor_wire, 19.6, 4, yaw=96, out=.2, lift=1.65)
    south.kerb(sandbags, 19.2, 3, 5, yaw=-90, out=1.8)
    south.kerb(watchtower, 22.4, yaw=-90, out=1.9)
    south.kerb(floodlight, 24.2, (0, -.42, -1), yaw=68, out=.4, lift=8.9)
    south.kerb(road_sign, 18.6, "halt", yaw=-88, out=-.2)
    south.lane(fire_drum, 17.6, out=1.4)
    for x, z in ((16.8, 3.4), (22.5, -3.1), (14, -5.6)):
        site.put(cone, x, z)
    north.lane(cone, 17.5, yaw=50, out=.8, lift=.3, lean=100)


def clinic_front(_site, north, south):
    south.lane(lorry, 31.5, ARMY_CAB, yaw=1, out=.7)
    north.lane(with_beacons, 44.5, POLICE_CAR, -.5, (RED, BLUE), yaw=170, out=-.2)
    north.lane(with_beacons, 64.5, AMBULANCE, 1.4, (RED, RED), yaw=-7, out=.4)
    north.kerb(traffic_light, 39.6, out=.1)
    north.wall(stretcher, 60.6, yaw=2)
    for x, yaw in ((48.4, 85), (49.9, 92), (51.3, 98)):
        north.kerb(body_bag, x, yaw=yaw, out=1.8)
    south.lane(trestle, 55.5, yaw=20, out=1)
    south.kerb(dead_tree, 59, out=.6)
    north.kerb(hydrant, 68.6)


def car_jam(_site, north, south):
    south.lane(headlights, 78.5, GREEN_CAR, yaw=188, out=.1)
    north.lane(burning_car, 85.5, yaw=172)
    south.lane(vehicle, 88, RED_CAR, yaw=-5, out=.4)
    north.lane(vehicle, 98, BLUE_VAN, yaw=3, out=.2)
    south.lane(vehicle, 100.5, TAXI, yaw=6, out=.2)
    north.wall(rubble, 82.5, 7, 4, 70, 1.5, out=-.1)
    north.lane(rubble, 80, 7, 4, 26, out=.4)
    south.kerb(road_sign, 75.2, "evacuation", 2.4, 1.45, yaw=-85, lean=9)
    north.kerb(dead_tree, 104, out=.4)
    for x, lift in ((77.6, 0), (77.7, .46), (77.5, .92), (67, 0)):
        north.wall(tyre, x, out=-.2, lift=lift)
    south.lane(tyre, 95.4, out=.6)


def market_alley(site, left, right):
    left.wall(stall, 17, .8, .3, .24, out=-.2)
    right.wall(stall, 29, .35, .55, .6, out=-.2)
    for x in (13, 20, 27, 34):
        lanterns(site, (x, 7.6, 4), (x + 1.5, 7.4, -4))
    for x, y in ((23, 11), (31, 13.5)):
        washing(site, (x, y, 4), (x - 1, y, -4))
    left.wall(pallet, 34, lean=14)
    right.wall(bin_bags, 23.6, 3)
    left.wall(bin_bags, 38, 3)
    right.wall(dustbin, 13)
    for side, x in ((left, 21), (left, 22.4), (right, 32.6)):
        side.wall(carton, x)


def service_alley(site, left, right):
    right.wall(dumpster, 18.5, .3, .48, .38, out=-.5)
    left.wall(dumpster, 29.5, .3, .4, .58, out=-.5)
    right.wall(fire_drum, 30, out=-.2)
    site.put(rubble, 37, 1, 5, 4, 16, yaw=-90)
    left.wall(pallet, 23, lean=14)
    right.wall(pallet, 25, lean=14)
    right.wall(bin_bags, 22.2, 3)
    left.wall(bin_bags, 33.5, 3)
    left.wall(bin_bags, 13.6, 2, out=.1)
    right.wall(carton, 15.2, out=-.1)


def refuse(_site, north, south):
    for side, x, count in ((north, 1.8, 3), (south, 16.4, 2), (north, 29.8, 2), (south, 57.8, 3), (south, 97, 4)):
        side.wall(bin_bags, x, count)
    for side, x in ((north, -.3), (south, 4.2), (south, 41), (south, 76.5), (north, 95)):
        side.wall(dustbin, x)
    for side, x in ((south, 6.2), (south, 7.6), (north, 45.4)):
        side.wall(carton, x, out=-.1)
    north.wall(carton, 96.6, out=-.1)


def lamps_and_cables(site, north, south):
    with site.circuit("night"):
        for x, lit in ((0, True), (24, False), (48, True), (72, True), (96, False), (120, True)):
            north.kerb(street_lamp, x, lit, out=.1)
        for x, lit in ((-12, True), (12, True), (41, False), (62, True), (84, False), (107, True)):
            south.kerb(street_lamp, x, lit, out=.1, lean=0 if lit else -6)
    for from_x, to_x, y in ((6, 2, 15), (6.4, 17, 15.5), (29, 33, 16), (29, 38, 14.5), (66, 64, 11.4), (79, 84, 11.5),
                            (97, 93, 16), (104, 107, 15)):
        with site.random_stream("cable", from_x):
            cable(site, (from_x, y, ROAD.walls), (to_x, y, -ROAD.walls), site.rng.uniform(1, 2))


def build(site):
    street = sides(site, ROAD.half_width, ROAD.walls)
    for part in (street_ends, shop_row, checkpoint, clinic_front, car_jam, refuse, lamps_and_cables):
        part(site, *street)
    with site.at(35, yaw=-90):
        market_alley(site, *sides(site, 0, 4))
    with site.at(70, yaw=90):
        service_alley(site, *sides(site, 0, 4))
