"""What stands in the yard and along the road to the prison."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import BRICK, CONCRETE, CORRUGATED, EARTH, FLAME, FLOODLIGHT, IRON, METAL, METAL_TAG, sprite
from kit.street.army import crates, generator, light_mast
from kit.street.fittings import wall_lamp, water_tank
from kit.street.fleet import AMBULANCE, ARMY_CAB, BLUE_VAN, BURNT_CAR, CITY_BUS, GREEN_CAR, POLICE_CAR, RED_CAR
from kit.street.furniture import (bench, bin_bags, body_bag, carton, concrete_barrier, cone, dead_tree, dumpster, fire_drum,
                                  pallet, road_sign, rubble, sandbags, street_lamp, stretcher, tyre)
from kit.street.plaza import tent
from kit.street.prison import bar_fence, basketball_hoop, bleachers, weight_bench
from kit.street.vehicles import lorry, vehicle

from assets.levels.prison._yard import EAST, HALF, ROAD_END


def burning(site):
    vehicle(site, BURNT_CAR)
    site.slab(2.1, 3.7, -.9, .9, 1.9, sprite("embers", METAL_TAG).shining(1.4))
    site.lamp((2.8, 4.2, 0), FLAME, 95, at_dusk=.8)


def exercise(site):
    """What the yard was for."""
    site.put(basketball_hoop, 27, 5, yaw=90)
    site.put(basketball_hoop, -3, 5, yaw=-90)
    site.put(bleachers, 10, 17.4, 14)
    for x, z, yaw in ((-27, 21, 12), (-23, 24, -20), (-22, 19.4, 70)):
        site.put(weight_bench, x, z, yaw=yaw)
    for x, z, yaw in ((-31.6, -10, -90), (-31.6, 10, -90), (33, 27.4, 0), (2, -28.4, 180)):
        site.put(bench, x, z, yaw=yaw)
    with site.at(-30, 0, 15.6):
        bar_fence(site, 14)
    with site.at(-16, 0, 28, yaw=90):
        bar_fence(site, 7)


def _mess_table(site):
    """Steel, with four stools that nobody can throw."""
    site.box((-1.3, 1.3), (1.5, 1.62), (-1.3, 1.3), METAL.tinted(.62))
    site.pipe([(0, 0, 0), (0, 1.5, 0)], .14, METAL.tinted(.5), 6)
    for x, z in ((-2, 0), (2, 0), (0, -2), (0, 2)):
        site.pipe([(0, .3, 0), (x, .3, z), (x, .9, z)], .07, METAL.tinted(.5), 4)
        with site.at(x, .9, z):
            site.lathe([(.42, 0), (.42, .1)], METAL.tinted(.6), 9, lid=METAL.tinted(.6))
    site.obstacle(3.6, 3.6)


def riot(site):
    """Barricades of beds and lockers, fires, and those who didn't get out."""
    for x, z, yaw in ((16, -12, 20), (20, -9.6, 64), (13.6, -14.4, -10)):
        site.put(_bunk, x, z, yaw=yaw, lean=site.rng.normal() * 4)
    site.put(_bunk, 23, -13, yaw=-30, lean=74, lift=.5)
    for x, z, yaw in ((-25, -12, 10), (-19, -18.6, 40), (32, 25, 20), (37.6, 16, 0)):
        site.put(_mess_table, x, z, yaw=yaw)
    site.put(_mess_table, 4, -14, yaw=30, lean=82, lift=1.3)
    site.put(fire_drum, -24, -6)
    site.put(fire_drum, 30, 20)
    site.put(fire_drum, 9, -24)
    for x, z, yaw in ((-21, 6.4, 24), (-23.4, 9, 66), (-26, 2.4, -12)):
        site.put(_lockers, x, z, yaw=yaw)
    site.put(dumpster, -30, -25.6, .34, .42, .36, yaw=90)
    site.put(rubble, -5, 24, 5, 4, 20, 1.2)
    site.put(rubble, 36, 9, 5, 4, 16)
    for x, z in ((-8, -12), (-9.6, -13), (33, -10), (14.8, 24), (-27.8, -2)):
        site.put(carton, x, z)
    for x, z, count in ((-19.6, 27.8, 3), (-1.6, -27.6, 3), (41.6, -20, 2)):
        site.put(bin_bags, x, z, count)
    for x, z in ((-6, 2), (31, -3), (33, -4.4), (17, 21)):
        site.put(tyre, x, z)
    site.put(pallet, 40.8, 22.6, yaw=90, lean=9)


def infirmary(site):
    """Tents for the first who were bitten, and what came of it."""
    for x, yaw in ((31, 178), (40, 183)):
        site.put(tent, x, -24.6, "red_cross", yaw=yaw)
    for index in range(7):
        site.put(body_bag, 27 + index * 1.5, -17.4 + index % 2 * .3, yaw=84 + index * 5)
    site.put(stretcher, 31, -24, yaw=88)
    site.put(stretcher, 40.4, -21.4, yaw=80)
    site.put(light_mast, 41.6, -13, _floodlights, yaw=64)
    site.put(generator, 42, -16.6, yaw=90)
    site.put(light_mast, -31.4, 26.8, _floodlights, yaw=-140)
    site.put(crates, 24.2, -27.4, 5)
    for x, z in ((36, -18.6), (33.4, -20)):
        site.put(carton, x, z)


def _floodlights(site):
    site.lamp((0, 0, -.4), FLOODLIGHT, 620, aim=(0, -.5, -1), cone=50, at_dusk=.3)


def _lockers(site):
    """Dragged out of the guardroom for a barricade."""
    for index, x in enumerate((-1.7, -.55, .6, 1.75)):
        fallen = index == site.rng.integers(4)
        with site.at(x, .55 * fallen, site.rng.normal() * .12, yaw=site.rng.normal() * 5, pitch=82 * fallen):
            site.block(1.1, 3.66 + site.rng.random() * .08, 1,
                       METAL.tinted(*site.pick(((.3, .4, .42), (.34, .44, .38), (.5, .5, .46)))))
            site.box((-.4, .4), (2.7, 3.3), (-.53, -.5), IRON, skip="Z")
    site.obstacle(4.6, 1.2, 3)


def writing_on_the_walls(site):
    for x, z, yaw, text, width, height, colour in (
            (31, HALF, 0, "COUNT US\nNOW", 12, 5, grime.BLACK_SPRAY), (-24, HALF, 0, "NO WAY UP", 12, 2.4, grime.PALE_SPRAY),
            (36, -HALF, 180, "42 DAYS", 10, 2.6, grime.RED_SPRAY),
        (EAST, -18, 90, "THE WALL KEEPS\nTHEM OUT", 15, 5, grime.PALE_SPRAY),
            (EAST + 1, -20, -90, "DO NOT\nOPEN", 12, 6, grime.RED_SPRAY)):
        with site.at(x, 4.4, z, yaw=yaw):
            grime.on_wall(site, 0, 0, grime.writing(text), width, height, colour, site.rng.normal() * 3)
    for x, z, yaw in ((-20, HALF, 0), (24, HALF, 0), (40, -HALF, 180), (EAST, -12, 90)):
        with site.at(x, 2.4, z, yaw=yaw):
            grime.on_wall(site, 0, 0, grime.splash(site.rng), 4, 4, grime.BLOOD)
            grime.on_wall(site, 0, -1.1, grime.streaks(site.rng), 2, 2.4, grime.BLOOD)
    for z in (-28, -19, -10):           # smoke from the road has dulled the wall, which the low sun meets head on
        with site.at(EAST + 1.7, 4.6, z, yaw=-90):
            site.decal(grime.cloud(site.rng), 17, 13, (.58, .55, .52), depth=1)


def _bunk(site):
    for y in (1, 3.1):
        site.box((-1.9, 1.9), (y, y + .12), (-.8, .8), IRON.tinted(1.4))
        site.box((-1.8, 1.8), (y + .12, y + .42), (-.7, .7), CORRUGATED.tinted(.52, .56, .6))
    for x in (-1.9, 1.9):
        for z in (-.8, .8):
            site.pipe([(x, 0, z), (x, 4.3, z)], .07, IRON.tinted(1.4), 4)
        site.pipe([(x, 4.2, -.8), (x, 4.2, .8)], .06, IRON.tinted(1.4), 4)
    site.obstacle(4, 1.8)


def arrivals(site):
    """The transport that came too late, and those before the gate."""
    site.put(vehicle, 35, -2.6, CITY_BUS, yaw=196)
    site.put(vehicle, 15, 26, BLUE_VAN, yaw=184)
    site.put(vehicle, 54, 4.2, POLICE_CAR, yaw=14)
    site.put(vehicle, 61, -4.4, AMBULANCE, yaw=186)
    site.put(burning, 74, 3.6, yaw=168)
    site.put(vehicle, 83, -4, GREEN_CAR, yaw=-20)
    site.put(lorry, 98, 4, ARMY_CAB, yaw=184)
    site.put(vehicle, 112, -3.4, RED_CAR, yaw=8)
    site.put(vehicle, 127, 1, CITY_BUS, yaw=82)
    for x, z, yaw in ((50.6, -5.4, 88), (50.2, 8.8, 94), (66, 8.6, 20), (90, -9, -12)):
        site.put(concrete_barrier, x, z, yaw=yaw)
    site.put(sandbags, 51, -10, 4, 3, yaw=90)
    site.put(sandbags, 68, -8.6, 3, 2, yaw=70)
    for x, z in ((48.6, -2), (49, 2.2), (57.6, -1)):
        site.put(cone, x, z)
    site.put(road_sign, 58, -8.6, "visitors", 2.8, 1.6, yaw=-90)
    site.put(_sentry_box, 50, 12.4, yaw=90)


def _sentry_box(site):
    site.block(3, 4.4, 2.6, BRICK.tinted(.9, .84, .7), skip="y")
    site.box((-1.9, 1.9), (4.4, 4.7), (-1.7, 1.6), CONCRETE.tinted(.6))
    site.panel(-1.2, .2, 1.8, 3.6, -1.32, sprite("window_blinds"))
    site.panel(.4, 1.4, .1, 3.7, -1.32, sprite("door_green"))
    with site.at(0, 0, -1.3):
        wall_lamp(site, -.5, 3.8, (1, .7, .4), 26)
    site.obstacle(3, 2.6)


def road(site):
    for x, lit in ((60, True), (82, True), (104, False), (124, True)):
        site.put(street_lamp, x, 8.2, lit)
    for x, lit in ((70, False), (92, True), (114, True)):
        site.put(street_lamp, x, -8.2, lit, yaw=180)
    for z in (-16.6, 16.6):
        with site.at(EAST + 12 if z > 0 else EAST + 2, 0, z):
            bar_fence(site, ROAD_END - EAST - 12, 4.6)
    for x, z in ((64, 12.6), (78, -12.4), (95, 12), (108, -13), (122, 12.6)):
        site.put(dead_tree, x, z)


def yard_lamps(site):
    """High on masts, two lamps each."""
    for x, z, yaw in ((-24, -14, 0), (3, -17, 0), (32, 14, 0), (-6, 25.6, 0)):
        site.put(street_lamp, x, z, True, yaw=yaw)
        site.put(street_lamp, x + .03, z + .03, (x, z) != (-6, 25.6), yaw=yaw + 180)


def roofs(site):
    with site.at(-42, 19.2, 20):
        water_tank(site)
    with site.at(-43, 19.2, -22):
        water_tank(site)
    with site.at(-55, 0, 44), site.detail(2, solid=False):      # the boiler house's chimney
        site.lathe([(3, 0), (2, 42), (2.3, 42.2), (2.3, 43.4), (1.7, 43.5)], BRICK.tinted(.7), 10)


def countryside(site):
    """Bare hills, a wood, and pylons."""
    rng = site.rng
    with site.detail(.5, solid=False):
        for x, z, reach, height in ((150, 110, 70, 16), (210, -90, 90, 22), (120, -140, 60, 13), (40, 140, 70, 14),
                                    (-110, 100, 70, 18),
                                    (-130, -80, 80, 20), (0, -150, 70, 12), (250, 40, 60, 18)):
            angles = np.arange(12) * np.pi / 6
            rings = [np.stack([np.sin(angles) * reach * wide, np.full(12, up * height - .2),
                               np.cos(angles) * reach * wide * .7], 1)
                     for wide, up in ((1, 0), (.8, .22), (.55, .62), (.3, .9), (.01, 1))]
            with site.at(x, 0, z):
                site.skin(rings, HILL)
        for x, z in ((92, 52), (150, 44), (208, 36), (34, 60)):
            with site.at(x, 0, z, yaw=8):
                _pylon(site)
        for _ in range(70):
            x, z = rng.uniform(50, 190), rng.choice((-1, 1)) * rng.uniform(26, 70)
            with site.at(x, 0, z, yaw=rng.random() * 360):
                _bare_tree(site, rng)


HILL = EARTH.tinted(.75, .78, .7)


def _bare_tree(site, rng):
    """For the far side of a fence: a trunk and a few boughs."""
    height = rng.uniform(6, 11)
    bark = sprite("bark").tinted(.7)
    site.pipe([(0, 0, 0), (rng.normal() * .3, height, 0)], (.3, .05), bark, 4)
    for part in (.35, .5, .62, .74, .86):
        angle, reach = rng.random() * 6.3, height * (1.05 - part) * .62
        site.pipe([(0, height * part, 0), (np.cos(angle) * reach, height * part + reach * 1.1, np.sin(angle) * reach)],
                  (.12, .02), bark, 3)


def _pylon(site):
    for x in (-2.4, 2.4):
        for z in (-2.4, 2.4):
            site.pipe([(x, 0, z), (x * .2, 34, z * .2)], .16, IRON, 3)
    for y in np.arange(3, 32, 5):
        wide, upper = 2.4 * (1 - y / 42), 2.4 * (1 - (y + 5) / 42)
        for z in (-1, 1):
            site.pipe([(-wide, y, wide * z), (upper, y + 5, upper * z)], .08, IRON, 3)
            site.pipe([(wide, y, wide * z), (-upper, y + 5, upper * z)], .08, IRON, 3)
    for y in (24, 29):
        site.pipe([(0, y, -7), (0, y + .4, 0), (0, y, 7)], .16, IRON, 3)


def build(site):
    for part in (exercise, riot, infirmary, writing_on_the_walls, arrivals, road, yard_lamps, roofs, countryside):
        with site.random_stream(part.__name__):
            part(site)
