"""What stands where in the tram square. PLACES.md describes the ways that are left between these things."""
import numpy as np

from kit.level.surfaces import BULB, FLAME, IRON, METAL_TAG, PLASTER, sprite
from kit.street.fittings import wall_lamp
from kit.street.fleet import AMBULANCE, ARMY_CAB, BURNT_CAR, GREEN_CAR, POLICE_CAR, RED_CAR, TAXI
from kit.street.furniture import (bench, bin_bags, body_bag, carton, concrete_barrier, cone, dead_tree, dustbin, fire_drum,
                                  floodlight, hoarding, pallet, razor_wire, rubble, sandbags, stretcher, trestle, tyre)
from kit.street.pinning import pinned
from kit.street.plaza import advertising_column, cafe_table, candelabrum, kiosk, lantern, monument, shelter, tent
from kit.street.street import sides
from kit.street.tram import overhead_line, torn_wire, tram
from kit.street.vehicles import lorry, vehicle

from assets.levels.city02._ground import AVENUE, EAST, SQUARE, TRACKS


MOONLIGHT = .5, .72, 1
MISSED = "missed_0", "missed_1", "missed_2", "missed_3", "last_seen"


def wreck(site):
    """The burnt-out tram, off its rails, with the car that it caught."""
    site.put(tram, 0, -.6, "line_7", True, yaw=14, lean=0)
    site.put(vehicle, 15.4, -4.6, BURNT_CAR, yaw=62)
    site.put(rubble, 13, 1.2, 5, 4, 14)
    for x, z in ((-9, 6.3), (10.5, 4.4), (13.4, -8.6)):
        site.put(tyre, x, z)


def _candle(site):
    height = site.rng.uniform(.2, .5)
    site.lathe([(.09, 0), (.08, height)], PLASTER, 4, lid=PLASTER)
    site.lathe([(.05, height + .02), (.06, height + .1), (.01, height + .3)], BULB.shining(3.4, FLAME), 3)


def memorial(site):
    """The missing, pinned to the monument's foot, and candles on the rim of its dry basin."""
    for yaw in (0, 90, 180, 270):
        with site.at(yaw=yaw), site.at(z=-1.72):
            pinned(site, site.rng.permutation(MISSED)[:2], 0, 2.1, 1)
    for angle in (20, 165, 200, 290):
        for turn in np.radians(angle + site.rng.uniform(-14, 14, 4)):
            with site.at(np.sin(turn) * 5.8, 1.95, np.cos(turn) * 5.8), site.detail(2, solid=False):
                _candle(site)
        site.lamp((np.sin(np.radians(angle)) * 5.6, 3.2, np.cos(np.radians(angle)) * 5.6), FLAME, 7)


def moonlit_tube(site):
    """Emergency light, cold between the lanterns. It hangs from the frame's origin."""
    site.box((-1.2, 1.2), (-.25, 0), (-.18, .18), IRON, skip="Y")
    site.box((-1.1, 1.1), (-.36, -.25), (-.08, .08), BULB.shining(2.6, MOONLIGHT), skip="Y")
    site.lamp((0, -.9, 0), MOONLIGHT, 95, aim=(0, -1, 0), cone=88)


def cold_light(site):
    """What the lanterns leave to the moon and to the batteries: the arcade, the gallery, the lane behind the tents."""
    for x in (-16.4, -3):
        with site.at(x, 5.78, 32.8):
            moonlit_tube(site)
    for z in (38, 47):
        site.lamp((12.5, 11.6, z), MOONLIGHT, 250, aim=(0, -1, 0), cone=60)
    with site.at(0, .3, -SQUARE.walls, yaw=180):
        for x, power in ((7, 8), (24, 60)):
            wall_lamp(site, x, 4, MOONLIGHT, power)
        pinned(site, ("bill", "missed_1"), 13)


def north_plaza(site, north):
    site.put(monument, -16, 19)
    site.put(memorial, -16, 19)
    for x, z in ((-31, 13), (-1.5, 25)):
        site.put(dead_tree, x, z)
    for x, z, tint in ((19.5, 26.4, (.6, .16, .14)), (26, 26.8, (.6, .16, .14)), (32.4, 26, (.6, .16, .14))):
        site.put(cafe_table, x, z, *tint)
    north.kerb(shelter, 12.5, "tram_stop", yaw=0, out=1.4)
    north.kerb(advertising_column, 3.6, out=1.2)
    for x, yaw in ((-26, 200), (-6, 160), (-16, 180)):
        site.put(bench, x, 28 if x == -16 else 24.5, yaw=yaw - 180)
    site.put(body_bag, -24.4, 11.4, yaw=15)


def relief_camp(site, south):
    """Tents before the theatre, given up."""
    for x, yaw in ((-26, 186), (-17, 178), (-7, 184)):
        site.put(tent, x, -20.5, "red_cross", yaw=yaw)
    for x, z, yaw in ((-26, -19, 95), (-17, -21, 80)):
        site.put(stretcher, x + 1.4, z, yaw=yaw)
    for index in range(5):
        site.put(body_bag, 1.5 + index * 1.5, -17 - index * .2, yaw=84 + index * 4)
    south.kerb(kiosk, 26.5, "news", out=5)
    south.kerb(shelter, -18, "tram_stop", out=1.4)
    south.kerb(advertising_column, 33.4, out=1.4)
    for x, z in ((10, -26), (20, -26.4), (33, -26)):
        site.put(dead_tree, x, z)
    with site.at(-2.4, 0, -11.4, yaw=200):
        site.pipe([(0, .3, 0), (0, 8.6, 0)], .13, sprite("white", METAL_TAG).tinted(.1), 5)
        with site.at(0, 8.6, -.3):
            floodlight(site, (0, -.5, -1))
        site.obstacle(.3, .3)
    site.put(vehicle, 15.5, -14.6, AMBULANCE, yaw=200)
    for x, z in ((-11.8, -17), (-12.6, -18.4), (-21.6, -15.8), (4, -20.6)):
        site.put(carton, x, z)
    site.put(pallet, -31.6, -21, lean=8)
    site.put(trestle, 7, -11.6, yaw=10)


def gate(site, north, south):
    north.lane(sandbags, -29, 4, 3, yaw=96, out=.2)
    south.lane(sandbags, -28.6, 3, 3, yaw=84, out=-.4)
    south.kerb(concrete_barrier, -27.6, yaw=92, out=1.2)
    north.lane(vehicle, -20.5, POLICE_CAR, yaw=24, out=-.4)
    south.lane(razor_wire, -28.6, 3.4, yaw=84, out=-.4, lift=1.2)
    site.put(fire_drum, -32.4, 6.4)
    for x, z in ((-25, -2), (-24, 1.4), (-10, 8.6)):
        site.put(cone, x, z)


def boulevard(site, north, south):
    site.put(tram, 93, 1.2, "line_3", yaw=152)
    south.lane(lorry, 44.4, ARMY_CAB, yaw=-4, out=4)
    north.lane(vehicle, 47, TAXI, yaw=9, out=.2)
    north.lane(vehicle, 66, GREEN_CAR, yaw=176)
    south.lane(vehicle, 73, RED_CAR, yaw=12, out=-.3)
    with site.at(EAST, 0, 0, yaw=90), site.detail(5), site.random_stream("hoarding"):
        hoarding(site, 28, 5)
    for side in (north, south):
        for x in (44, 64, 84, 104):
            side.wall(candelabrum, x, yaw=90, out=-.6)
    south.kerb(fire_drum, 80, out=1.6)
    south.kerb(sandbags, 83, 3, 3, yaw=90, out=1.8)
    north.wall(bin_bags, 57, 3)
    south.wall(bin_bags, 69, 3)
    north.wall(dustbin, 52)
    south.wall(carton, 61, out=-.1)
    north.kerb(bench, 70, yaw=180, out=.4)


def lamps(site, north, south):
    north.kerb(candelabrum, -30, yaw=90, out=.3)
    north.kerb(candelabrum, 31, yaw=90, out=1)
    south.kerb(candelabrum, -31, yaw=90, out=.3)
    south.kerb(candelabrum, 31, yaw=90, out=1)
    for x, z, lit in ((-28, 27, True), (-7, 27, False), (5.4, 26.4, True), (22.4, 27.4, True), (-12.9, -29.2, False),
                      (6, -27, True), (27, -26.6, True)):
        site.put(candelabrum, x, z, lit)
    with site.random_stream("avenue"):
        overhead_line(site, 62, 110, TRACKS, AVENUE.half_width + .5)
    for x in (62, 86, 110):
        with site.at(x, 8):
            lantern(site, 1.4)
            site.lamp((0, -.4, 0), (1, .74, .42), 170, at_dusk=.5)
    for z in TRACKS:
        with site.at(62, 0, z, yaw=180):
            torn_wire(site, 0, 0, 7 + z)


def gallery(site, left, right):
    left.wall(bin_bags, 41.6, 2)
    right.wall(bench, 51, out=-.2)
    right.wall(dustbin, 35)
    left.wall(carton, 58.6)
    left.wall(carton, 57.2)
    site.put(body_bag, 47, 1.6, yaw=30)
    site.put(rubble, 55, -1.8, 4, 3, 10)


def build(site):
    north, south = sides(site, SQUARE.half_width, SQUARE.walls)
    wreck(site)
    north_plaza(site, north)
    relief_camp(site, south)
    gate(site, north, south)
    boulevard(site, *sides(site, AVENUE.half_width, AVENUE.walls))
    lamps(site, north, south)
    cold_light(site)
    with site.at(12.5, yaw=-90):
        gallery(site, *sides(site, 0, 4.5))
