"""The army's camp, the traffic that never got across, the ship, and what people left on the quay."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import (BULB, CONCRETE, CORRUGATED, FLAME, FLOODLIGHT, FLUORESCENT, GLASS_TAG, IRON, METAL, METAL_TAG,
                                PLANKS, PLASTER, SODIUM, TUNGSTEN, sprite)
from kit.street.army import container, crates, gabions, generator, light_mast, pontoon, tank
from kit.street.bridge import OXIDE, boom
from kit.street.fittings import bar, bed_sheet, sign, wall_lamp
from kit.street.fleet import AMBULANCE, ARMY_CAB, BLUE_VAN, BURNT_CAR, CITY_BUS, GREEN_CAR, POLICE_CAR, RED_CAR, TAXI
from kit.street.furniture import (bench, bin_bags, body_bag, carton, concrete_barrier, cone, fire_drum, floodlight, pallet,
                                  razor_wire, road_sign, rubble, sandbags, street_lamp, stretcher, trestle, tyre, watchtower)
from kit.street.houses import House, boarded, door, pane, row, shop_window, shutter
from kit.street.plaza import tent
from kit.street.ship import ship
from kit.street.skyline import radio_mast
from kit.street.street import sides
from kit.street.vehicles import lorry, vehicle

from assets.levels.city03._ground import BANK, EAST, HALF, HOLE, NORTH, POST, QUAY, ROAD, SOUTH, TOWERS, WEST

TOLL = -22
LOAM = 2.1, 1.6, 1                      # the second colour of the army's paint
# The fore and the aft edge of the ship's first plate, each from half its height to the deck.
BOW_PLATES = ((-2, 12.6, 0), (0, 21, 0)), ((-3.66, 12.2, 2.25), (-3, 20.4, 3.4))
PRINT = "fares", "no_fare", "sailings", "quarantine", "missed_0", "missed_1", "missed_2", "to_find"


def post(site):
    """A platform on the first tower's lower beam: the marksman's."""
    with site.at(TOWERS[0] + 3, POST), site.detail(8):
        site.box((-4.2, 3), (-.3, .02), (-5, 5), CORRUGATED.tinted(.5, .48, .44))
        for x in (-1, 2.8):
            for z in (-4.6, 4.6):
                site.pipe([(x, -.3, z), (-2.6, -2.6, z)], .12, OXIDE, 4)
        site.floor(-4, 2.8, -4.9, 4.9, apart=True)
        with site.detail(3):
            for z in (-4.9, 4.9):
                for y in (1, 1.9):
                    site.pipe([(-3, y, z), (2.9, y, z)], .05, IRON, 4)
                for x in (-3, 0, 2.9):
                    site.pipe([(x, 0, z), (x, 1.95, z)], .06, IRON, 4)
        site.put(sandbags, 2.1, -2.7, 3, 2, yaw=90)
        site.put(crates, -1.6, 4.2, 2)
        site.lamp((-3, 2.6, 0), TUNGSTEN, 14)


def pinned(site, xs, y, z):
    """Small print side by side, some of it torn off."""
    for x in xs:
        if site.chance(.75):
            with site.at(x, y, z, roll=site.rng.normal() * 4), site.detail(6, solid=False):
                site.panel(-.38, .38, -.5, .5, 0, sprite(site.pick(PRINT)))


def _booth(site):
    site.block(4.2, 4.2, 1.9, METAL.tinted(.55, .62, .6), skip="yY")
    for yaw in (0, 180):
        with site.at(yaw=yaw):
            site.panel(-1.6, 1.6, 1.9, 3.7, -.97, BULB.tinted(.17, .22, .23))
            pinned(site, np.linspace(-1.4, 1.4, 3), 1.25, -.98)
            grime.on_wall(site, 0, 1.2, grime.streaks(site.rng), 4.2, 2.6, grime.RUST)
    with site.at(-2.12, yaw=90):
        site.panel(-.7, .7, .1, 3.7, 0, sprite("door_shop"))
    site.obstacle(5.4, 2)
    with site.at(3.6):
        site.box((-.5, .5), (0, 1.1), (-.8, .8), sprite("stripes_yellow"), skip="y")


def toll_gate(site):
    """Four lanes below one roof."""
    for z in (-11, -5.4, 0, 5.4, 11):
        with site.at(TOLL, 0, z):
            site.slab(-4.6, 4.6, -1.15, 1.15, .16, CONCRETE.tinted(.8))
            site.put(_booth, 0, 0)
            for x in (-2.6, 2.6):
                site.pipe([(x, 0, 0), (x, 6.6, 0)], .2, METAL.tinted(.5), 6)
    with site.at(TOLL, 6.6):
        site.box((-4.6, 4.6), (0, .9), (-14, 14), METAL.tinted(.6, .68, .66))
        for yaw, name in ((90, "closed"), (-90, "toll")):
            with site.at(yaw=yaw):
                site.box((-8, 8), (.9, 3.2), (-4.7, -4.4), IRON, skip="y", front=sprite(name, METAL_TAG))
                for x in (-9.6, 9.6):
                    site.panel(x - 1.2, x + 1.2, .05, .85, -4.64, BULB.shining(1.8, (1, .1, .06)))
        for z in (-8.2, -2.7, 2.7, 8.2):
            site.box((-2.4, 2.4), (-.14, 0), (z - .3, z + .3), BULB.shining(3, FLUORESCENT), skip="Y")
            site.lamp((0, -.7, z), FLUORESCENT, 42, aim=(0, -1, 0), cone=85, at_dusk=.8)
    for z, raised in ((-7.9, 0), (-2.4, 66), (7.9, 5)):
        site.put(boom, TOLL + 3.4, z - 1.6, 3.6, raised, yaw=-90)


def flood(site):
    site.lamp((0, 0, -.4), FLOODLIGHT, 520, aim=(0, -.45, -1), cone=52, at_dusk=.6)


def armour(site, aim):
    """A tank in two colours, with what its crew tied on and the lantern by which they left it."""
    tank(site, aim)
    with site.detail(7):
        for z in (-1.5, .1):
            with site.at(-5.3, 2.3, z, pitch=90):
                site.lathe([(.05, 0), (.44, .02), (.44, .4), (.48, .44), (.44, .48), (.44, .9), (.48, .94), (.44, .98),
                            (.44, 1.38), (.05, 1.4)], METAL.tinted(.4, .36, .26), 10)
        site.pipe([(-5, 1.7, -1.3), (-5.1, 1.2, -.7), (-5.14, 1.05, 0), (-5.1, 1.2, .7), (-5, 1.7, 1.3)], .07, IRON, 5)
        for z in (-2.2, 2.2):
            site.box((-5, -4.9), (1.65, 1.8), (z - .16, z + .16), BULB.tinted(.16, .02, .015), skip="X")
            for x in (-3.4, -1.6, 2.9):
                site.box((x - .75, x + .75), (2.55, 2.66), (z - .48, z + .48), METAL.tinted(.2, .23, .16))
        with site.at(-4.4, 2.75, 1.1):
            site.lathe([(.16, 0), (.16, .1), (.12, .14)], IRON, 7)
            site.lathe([(.11, .14), (.13, .4), (.08, .5)], BULB.shining(3, TUNGSTEN), 7)
            site.lathe([(.16, .48), (.05, .62)], IRON, 7)
            site.lamp((-1.7, .9, 0), TUNGSTEN, 16, at_dusk=1)
        for x, z in ((-4, -1.6), (-1.6, 1.5), (1, -1.4), (3.6, .9)):
            with site.at(x, 2.6, z, yaw=site.rng.uniform(-50, 50), pitch=90):
                site.decal(grime.cloud(site.rng), 3.6, 1.9, LOAM, depth=2.2)
        with site.at(-.3, 2.75, yaw=aim):
            site.pipe([(-2.85, 1.05, -1.25), (-2.95, 1.1, 0), (-2.85, 1.05, 1.25)], (.26, .3, .26),
                      sprite("tarpaulin").tinted(.9), 8)
            for yaw in (0, 180):
                with site.at(yaw=yaw), site.at(0, .8, -1.52, pitch=21):
                    site.panel(-.7, .5, -.3, .3, 0, sprite("unit", METAL_TAG))


def camp(site):
    """Tents and stores on both sides of the toll plaza."""
    for x, yaw in ((-50, 176), (-41, 182), (-32, 179)):
        site.put(tent, x, 22.5, "red_cross" if x > -45 else None, yaw=yaw - 180)
    site.put(stretcher, -41, 23.4, yaw=92)
    site.put(stretcher, -30.8, 22.6, yaw=84)
    for index in range(6):
        site.put(body_bag, -47 + index * 1.6, 14.2 + index % 2 * .2, yaw=86 + index * 3)
    site.put(road_sign, -36.6, 15.4, "screening", 3.2, 1.6, yaw=10)
    for x, z, yaw, tint, lift in ((-52, -33, 0, (.4, .46, .32), 0), (-39, -33.4, 2, (.5, .24, .16), 0),
                                  (-46, -33.2, 1, (.4, .46, .32), 4.6),
                                  (-20, -33, -3, (.26, .36, .42), 0)):
        site.put(container, x, z, *tint, yaw=yaw, lift=lift)
    site.put(lorry, -50, -23.6, ARMY_CAB, yaw=4)
    site.put(crates, -35.6, -27.8, 8)
    site.put(crates, -30.6, -28.4, 5, yaw=20)
    site.put(generator, -29, 27.6, yaw=0)
    site.put(generator, -28.5, -22, yaw=90)
    site.put(light_mast, -57, 12.6, flood, yaw=-60)
    site.put(light_mast, -25.6, -20, flood, yaw=200)
    site.put(watchtower, -13.6, -20.6, yaw=90)
    with site.at(-12, 8.9, -20.6, yaw=90):
        floodlight(site, (0, -.3, -1))
    site.put(fire_drum, -34, -19)
    site.put(fire_drum, -24.6, 19.4)
    site.put(pallet, -44, -28.4, lean=8)
    site.put(armour, -38, -12, 24, yaw=-6)
    for x, z in ((-47, -18), (-36, 11.8), (-21, 15.6)):
        site.put(bin_bags, x, z, 3)
    site.put(bench, -18.5, 26.4, yaw=0)


def fences(site):
    """Gabions to the west, wire to the south, the customs house to the north."""
    for z, count in ((-27, 9), (-9.4, 4), (11, 5), (24.4, 5)):
        site.put(gabions, WEST + 1.4, z, count, 2 if abs(z) > 10 else 1, yaw=90)
    site.put(lorry, WEST - 2, 1.6, ARMY_CAB, yaw=88)
    for x in np.arange(-56, BANK, 11.6):
        site.put(razor_wire, x, SOUTH + .6, 11, lift=0)
    with site.at(0, 0, SOUTH, yaw=180), site.detail(4):
        site.box((-BANK, -WEST), (0, 5), (0, .5), CONCRETE.tinted(.8), skip="yxX")
        for x in np.arange(-BANK, -WEST, 5.8):
            site.box((x - .3, x + .3), (0, 5.4), (-.25, 0), CONCRETE.tinted(.65), skip="yZ")
    with site.at(WEST, -.3, NORTH):
        row(site, [
            House(18, 2, CONCRETE, [shutter(2, 8, .5, .56, .6), shutter(10, 16, .5, .56, .6)],
                  lambda site: wall_lamp(site, 9, 5, FLUORESCENT, 40), lit=[(1, 1)]),
            House(20, 2, PLASTER.tinted(.8, .88, .9),
                  [shop_window(1.6, 6.4, boarded), door(9, "door_shop"), door(11, "door_shop"),
                                                       shop_window(13.6, 18.4, pane("window_blinds"))],
                  lambda site: sign(site, 5, 15, "customs"), CONCRETE, [(1, 3), (1, 0)]),
            House(14, 2, CONCRETE, [shop_window(2, 6, pane("window_smashed")), door(10, "door_green")],
                  lambda site: bed_sheet(site, 6, 10.4, "keep_out"), lit=[(1, 2)])], (True, True))


def bridgehead(site, north, south):
    """The last line, at the bridge's beginning."""
    south.lane(armour, 1, -14, yaw=7, out=.4)
    north.lane(gabions, -4, 2, 1, yaw=90, out=.4)
    north.lane(gabions, 7.5, 2, 1, yaw=90, out=-.2)
    south.lane(sandbags, 12, 4, 3, yaw=92, out=.4)
    north.lane(sandbags, 11.6, 3, 3, yaw=86, out=.8)
    for x, z in ((12.6, -1.6), (13, 2.4), (-6, -1.5)):
        site.put(cone, x, z)
    north.lane(razor_wire, 14.8, 4, yaw=90, out=.2)
    site.put(fire_drum, 8.6, -9.8)
    site.put(road_sign, -6.6, -9.6, "turn_off", 2.6, .9, yaw=-90)
    site.put(crates, 4, 10, 3, yaw=4)
    for x in (20.4, 22, 23.4, 25):
        site.put(body_bag, x, 8.9 + x % 1, yaw=80 + x)


def queue(site, north, south):
    """Before the toll gate, its doors left open."""
    north.lane(vehicle, -31.5, GREEN_CAR, yaw=3, out=1.4)
    north.lane(vehicle, -42, BLUE_VAN, yaw=-4, out=1.8)
    south.lane(vehicle, -27.4, RED_CAR, yaw=2, out=-3.4)
    south.lane(vehicle, -54, TAXI, yaw=-12, out=-1)
    for x, z, yaw in ((-57, 7.4, 90), (-15, 11.6, 84), (-15.4, -12.4, 95)):
        site.put(concrete_barrier, x, z, yaw=yaw)
    for x, z in ((-35.4, 2.6), (-36.2, 3.5), (-46.8, 4), (-23, 2.9), (-16.4, -4.4), (-47.5, -2.6), (-30, -8.4)):
        site.put(carton, x, z)
    for x, z in ((-52, 2.6), (-34, -2.2), (-17, 2.5), (-16.8, 3.6), (-13, -7.6)):
        site.put(cone, x, z)
    site.put(sandbags, -14.4, 6.6, 4, 3, yaw=94)
    site.put(stretcher, -38.6, 9.4, yaw=24)
    site.put(tyre, -40, -2.4)


def traffic(site, north, south):
    south.lane(vehicle, 27, TAXI, yaw=184, out=.2)
    north.lane(vehicle, 31.5, RED_CAR, yaw=-8)
    south.lane(vehicle, 38, AMBULANCE, yaw=170, out=.4)
    north.lane(vehicle, 42.5, CITY_BUS, yaw=184, out=.3)
    south.lane(vehicle, 50, GREEN_CAR, yaw=14, out=-.4)
    south.lane(vehicle, 60.5, POLICE_CAR, yaw=196, out=.1)
    north.lane(vehicle, 58.2, BLUE_VAN, yaw=168, out=.6)
    south.lane(trestle, 54.8, yaw=70, out=.6)
    south.lane(vehicle, 83.5, RED_CAR, yaw=-30, out=.4)
    north.lane(burning, 88, yaw=190, out=.2)
    south.lane(lorry, 97, ARMY_CAB, yaw=182, out=.5)
    north.lane(vehicle, 103, GREEN_CAR, yaw=4)
    north.lane(vehicle, 115, TAXI, yaw=-12, out=.2)
    south.lane(vehicle, 112, BLUE_VAN, yaw=176, out=.3)
    site.put(vehicle, 125, 1.4, CITY_BUS, yaw=84)
    for x, z in ((EAST - .8, -8), (EAST - .8, 9.4)):
        site.put(gabions, x, z, 2, 1, yaw=90)
    for x, z in ((33.6, 9.6), (47, -9.8), (92, 9.8), (106, -9.6)):
        site.put(bin_bags, x, z, 2)
    for x, z in ((34.6, -10), (36, -9.8), (52.4, 9.6), (94.6, -10.1)):
        site.put(carton, x, z)
    for x, z in ((45, .6), (79.6, -3), (91.5, .8), (26.5, 1)):
        site.put(tyre, x, z)
    site.put(concrete_barrier, 80.4, 6.6, yaw=82)
    site.put(rubble, 79, -.6, 4, 3, 14)


def burning(site):
    vehicle(site, BURNT_CAR)
    site.slab(2.1, 3.7, -.9, .9, 1.9, sprite("embers", METAL_TAG).shining(1.4))
    site.lamp((2.8, 4.2, 0), FLAME, 110, at_dusk=1)


def warnings(site, north, south):
    for side, x, name, width in ((south, 7, "weight", 2), (north, 21, "speed", 1.3), (south, 33, "weighed", 2.6), (north, 96, "speed", 1.3)):
        side.kerb(road_sign, x, name, width, 1.2, yaw=90, out=1.2)
    for side, x in ((north, 26), (south, 38), (north, 50), (north, 84), (south, 96)):
        with site.at(x, 0, (1 if side is north else -1) * (ROAD.half_width + 2.1), yaw=90), site.random_stream("lamp", x):
            pinned(site, (0,), 2.6, -.2)


def lamps(site, north, south):
    for x, lit in ((-48, True), (-4, False), (26, False), (50, False), (84, True), (108, True)):
        north.kerb(street_lamp, x, lit, out=1.4)
    for x, lit in ((-28, False), (11, True), (38, False), (56, False), (96, False), (120, True)):
        south.kerb(street_lamp, x, lit, out=1.4)


def _on_bow(site, lettering, side, fore, aft, upwards):
    """Paint between two edges of the bow's plates, each from below to the deck."""
    (fore_low, fore_high), (aft_low, aft_high) = (np.array(edge) * (1, 1, side) for edge in (fore, aft))
    low, high = upwards
    corners = [start + (end - start) * up for start, end, up in (
        (fore_low, fore_high, low), (fore_low, fore_high, high), (aft_low, aft_high, high), (aft_low, aft_high, low))]
    site.face(np.array(corners if side > 0 else [corners[index] for index in (3, 2, 1, 0)]) + (.08, 0, side * .16),
              sprite(lettering, METAL_TAG))


def bow(site):
    """What one sees of the ship from the bridge: how deep she lay, her anchors, and the lamp that the watch hung out."""
    stem, first = np.array(BOW_PLATES)
    for side in (-1, 1):
        _on_bow(site, "draught", side, stem + (first - stem) * .3, stem + (first - stem) * .5, (.1, .92))
        with site.at(-3.4, 16.2, side * 3.4, yaw=side * 50):
            site.lathe([(.5, 2), (.5, 2.2), (.3, 2.3)], IRON.tinted(.6), 8, lid=IRON.tinted(.3))
            site.pipe([(0, 2.2, 0), (0, -.6, 0)], .15, IRON, 5)
            site.pipe([(-1.2, .5, 0), (-.8, -.3, 0), (0, -.6, 0), (.8, -.3, 0), (1.2, .5, 0)], (.06, .2, .24, .2, .06), IRON, 5)
    bar(site, (-1, 20, 0), (-1, 22.8, 0), .1)
    with site.at(-1, 23.3, 0):
        site.lathe([(.1, -.5), (.3, -.4), (.3, .3), (.12, .5)], BULB.shining(3, TUNGSTEN), 7)
        site.lamp((.2, -.7, 0), TUNGSTEN, 70, at_dusk=1)


def aground(site):
    """The ship that broke the bridge."""
    with site.at((HOLE[0] + HOLE[1]) / 2, -15, 3.4, yaw=86), site.random_stream("ship"):
        ship(site, "ship_name")
        bow(site)
    with site.at(69, 0, 9):
        site.obstacle(10, 10, 12)


def ferry_hut(site):
    """Tin, with a stove; the ferryman's lamp is still on."""
    site.block(4.6, 3.8, 4, CORRUGATED.tinted(.3, .42, .44), skip="yY")
    with site.at(0, 3.95, 0, pitch=-5):
        site.box((-2.7, 2.7), (-.1, .06), (-2.6, 2.4), CORRUGATED.tinted(.5, .36, .28))
    site.pipe([(1.5, 3.8, 1), (1.5, 5.3, 1)], .14, IRON, 6)
    with site.at(1.5, 5.3, 1):
        site.lathe([(.3, 0), (.05, .3)], IRON, 6)
    site.panel(-1.7, .5, 1.7, 3.2, -2.04, sprite("lit_curtains", GLASS_TAG).shining(1.2, (1.3, 1.1, .8)))
    for xs, ys in (((-1.9, .7), (1.5, 1.7)), ((-1.9, .7), (3.2, 3.35)), ((-1.85, -1.7), (1.7, 3.2)), ((.5, .65), (1.7, 3.2)),
                   ((-.65, -.55), (1.7, 3.2))):
        site.box(xs, ys, (-2.14, -2), PLANKS.tinted(.6), skip="Z")
    with site.at(1.5, 2.4, -2.1):
        lifebelt(site)
    with site.at(-2.33, yaw=90):
        site.panel(-1.5, -.1, 0, 3.4, 0, sprite("door_green"))
        with site.at(1, 2.3, -.1):
            lifebelt(site)
        pinned(site, (1,), 1, -.02)


def lifebelt(site):
    """Faces -z, quartered in red and white."""
    turns = np.linspace(0, 2 * np.pi, 17)
    for quarter in range(4):
        arc = turns[quarter * 4:quarter * 4 + 5]
        site.pipe(np.stack([np.cos(arc) * .42, np.sin(arc) * .42, arc * 0], 1), .12,
                  PLASTER.tinted(*((.8, .78, .7), (.55, .1, .06))[quarter % 2]), 5)


def quay(site):
    """Below the bridge: vaults, boats, and those who hid there."""
    with site.at(y=QUAY):
        with site.at(BANK + .03, 0, 0, yaw=-90):
            for x, name in ((-9, "door_green"), (0, None), (9, "door_red"), (20, None), (29, "door_green")):
                for angle in np.linspace(0, np.pi, 9):
                    with site.at(x + np.cos(angle) * 2.9, 4 + np.sin(angle) * 2.7, 0, roll=np.degrees(angle) - 90):
                        site.box((-.5, .5), (-.3, .5), (-.25, 0), CONCRETE.tinted(.8, .76, .68), skip="Z")
                site.panel(x - 2.6, x + 2.6, 0, 4.6, -.05, CORRUGATED.tinted(.34, .3, .27))
                site.panel(x - 1.9, x + 1.9, 4.6, 6, -.05, IRON.tinted(.5))
                if name:
                    site.panel(x - 1, x + 1, 0, 4, -.1, sprite(name))
                else:
                    wall_lamp(site, x, 7.4, TUNGSTEN, 60)
            grime.on_wall(site, 4.6, 3.4, grime.writing("NO BOATS\nLEFT"), 5, 2.6, grime.PALE_SPRAY)
            grime.on_wall(site, -14, 3, grime.writing("PRAY"), 5, 2, grime.RED_SPRAY)
            for x in range(-32, 44, 8):
                grime.on_wall(site, x, 7, grime.streaks(site.rng), 7, 9, (.4, .44, .36))
        with site.at(BANK + 4.2, 0, -21, yaw=-90):                  # the flank of the stairs
            grime.on_wall(site, -4.2, 2.2, grime.splash(site.rng), 2.6, 2.6, grime.BLOOD)
            for x, y in ((-7, 3.4), (-3.4, 1.8), (1, .4)):
                grime.on_wall(site, x, y, grime.drips(site.rng), 3.4, 3.6, (.4, .44, .36))
        site.put(fire_drum, -5.4, 8)
        site.put(tent, -6.2, 17, None, yaw=180)
        site.put(crates, -7.6, -3, 5, yaw=90)
        site.put(pallet, -8.6, -8, yaw=-90, lean=12)
        site.put(bin_bags, -8.4, 3, 2, yaw=90)
        site.put(body_bag, -2.6, -7, yaw=70)
        site.put(body_bag, -1.4, -8.6, yaw=82)
        for x, z in ((-8.6, 11.6), (-7.6, 12.6), (-2, 26)):
            site.put(carton, x, z)
        for z in (-38, -22, -4, 14, 30):
            with site.at(-.4, 0, z):
                site.lathe([(.35, 0), (.25, .2), (.25, .8), (.42, .95), (.3, 1.15)], IRON, 8, lid=IRON)
        site.put(_bollard_lamp, -1.4, -14)
        site.put(_bollard_lamp, -1.4, 22)
    with site.at(6, -13.2, 18, yaw=88):
        pontoon(site, 20, 7)
        site.put(crates, -4, 1, 6)
        with site.at(5, .12):
            ferry_hut(site)
    with site.at(5.4, -13.4, -24, yaw=94):
        pontoon(site, 13, 5)


def _bollard_lamp(site):
    site.pipe([(0, 0, 0), (0, 6.4, 0), (-.3, 6.9, 0), (-1, 7, 0)], .12, METAL.tinted(.3, .36, .34), 6)
    site.box((-1.5, -.7), (6.75, 6.95), (-.25, .25), BULB.shining(3.4, (1, .7, .36)), skip="Y")
    site.lamp((-1.1, 6.4, 0), SODIUM, 130, aim=(0, -1, 0), cone=75, at_dusk=.8)
    site.obstacle(.3, .3)


def far_off(site):
    """What the fog leaves of the harbour."""
    with site.detail(1, solid=False):
        for x, z in ((-40, -74), (-26, 86)):
            with site.at(x, 0, z):
                radio_mast(site)
        for x, z, yaw in ((-24, -64, 10), (-30, 66, -8)):
            with site.at(x, 0, z, yaw):
                for leg in (-6, 6):
                    site.box((leg - .7, leg + .7), (0, 26), (-5, -3.6), IRON.tinted(1.2))
                    site.box((leg - .7, leg + .7), (0, 26), (3.6, 5), IRON.tinted(1.2))
                site.box((-14, 34), (26, 28.6), (-2, 2), IRON.tinted(1.2))
                site.pipe([(0, 28, 0), (0, 40, 0), (32, 28, 0)], .3, IRON.tinted(1.2), 4)
        for x, z, height in ((-80, -30, 22), (-84, 24, 30), (-70, 60, 18), (-72, -70, 26)):
            with site.at(x, 0, z):
                site.block(22, height, 20, CONCRETE.tinted(.5), skip="y")


def build(site):
    street = sides(site, ROAD.half_width, HALF)
    for part in (post, toll_gate, camp, fences, aground, quay, far_off):
        with site.random_stream(part.__name__):
            part(site)
    for part in (queue, bridgehead, traffic, warnings, lamps):
        part(site, *street)
