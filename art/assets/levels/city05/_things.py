"""What stands on the dock, in the street and between the tracks."""
from kit.level.surfaces import FLAME, METAL_TAG, sprite
from kit.street.army import container, crates
from kit.street.fleet import ARMY_CAB, BLUE_VAN, BURNT_CAR, GREEN_CAR, POLICE_CAR
from kit.street.furniture import (bench, bin_bags, body_bag, carton, concrete_barrier, cone, dumpster, fire_drum, hoarding,
                                  pallet, road_sign, rubble, sandbags, street_lamp, tyre)
from kit.street.railway import light_tower
from kit.street.vehicles import lorry, vehicle

from assets.levels.city05._yard import EAST, PLATFORM, STREET, WEST


def burning(site):
    vehicle(site, BURNT_CAR)
    site.slab(2.1, 3.7, -.9, .9, 1.9, sprite("embers", METAL_TAG).shining(1.4))
    site.lamp((2.8, 4.2, 0), FLAME, 95, at_dusk=.8)


def street(site):
    with site.at(z=STREET):
        site.put(lorry, -18, 3.4, ARMY_CAB, yaw=3)
        site.put(vehicle, 2, -3.4, BLUE_VAN, yaw=178)
        site.put(burning, 46, -2.6, yaw=165)
        site.put(vehicle, 62, 3, GREEN_CAR, yaw=12)
        site.put(vehicle, 82, -2.6, POLICE_CAR, yaw=190)
        for x, lit in ((-30, True), (10, True), (54, False), (92, True)):
            site.put(street_lamp, x, -6.6, lit, yaw=180)
    for x, z, yaw, lift, tint in ((-38, -32, 90, 0, (.5, .24, .16)), (104, -31, 0, 0, (.2, .34, .44)),
                                  (104, -31, 4, 4.6, (.5, .42, .2)),
                                  (91, -32.4, 0, 0, (.34, .4, .3))):
        site.put(container, x, z, *tint, yaw=yaw, lift=lift)
    for x, z, count in ((20, -34.8, 4), (70, -34.8, 3), (-8, -21.6, 2)):
        site.put(bin_bags, x, z, count)
    site.put(dumpster, 30, -34, .3, .44, .36, yaw=180)
    site.put(fire_drum, 24, -33)
    site.put(sandbags, 36, -30, 4, 3, yaw=86)
    site.put(concrete_barrier, 72, -24, yaw=80)
    for x, z in ((34, -26), (37, -25), (74, -28)):
        site.put(cone, x, z)
    for x in (WEST, EAST):
        with site.at(x, 0, STREET + 3.4, yaw=90), site.detail(5), site.random_stream("hoarding", x):
            hoarding(site, 16, 5)
    for x in (-36, 30, 76):
        site.put(light_tower, x, 4 if x > 0 else -12)


def dock(site):
    with site.at(y=PLATFORM):
        for x, z, count in ((-12, 19.4, 6), (8, 20, 8), (38, 18.6, 4), (60, 20, 7), (76, 18, 3)):
            site.put(crates, x, z, count)
        for x, z in ((-4, 20.6), (26, 20.8), (54, 20.6)):
            site.put(pallet, x, z, lean=10)
        for x, z in ((-14, 17), (3.4, 16), (13, 20), (30, 16.4), (43, 20), (70, 20.4), (71.4, 20)):
            site.put(carton, x, z)
        for x in (17, 18.6, 20.2, 21.8):
            site.put(body_bag, x, 19, yaw=86 + x)
        site.put(bench, 47, 20.6)
        site.put(fire_drum, 33, 19.8)


def clutter(site):
    for x, z in ((-26, 4), (10, -4), (30, -4), (44, -12), (78, 4), (90, 4)):
        site.put(tyre, x, z)
    for x, z, yaw in ((30, 4.2, 4), (86, -4.2, 12), (-30, -4, 80)):
        site.put(rubble, x, z, 4, 2.6, 14, yaw=yaw)
    site.put(road_sign, 28, -21.6, "cross_here", 1.8, 1.4)
    site.put(fire_drum, 28, -4)
    site.put(body_bag, 24, -12, yaw=10)
    site.put(body_bag, 34.6, 4, yaw=-20)


def build(site):
    for part in (street, dock, clutter):
        with site.random_stream(part.__name__):
            part(site)
