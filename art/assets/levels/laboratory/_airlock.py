"""The way in: a gate to the surface, showers against what might cling to people, and the suits that nobody put on."""
import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BULB, GLASS_TAG, IRON, METAL_TAG, sprite
from kit.street.furniture import body_bag
from kit.street.houses import Opening, empty

from assets.levels.laboratory._gear import console, files, gas_bottle, scattered, stool, suit, waste_drum, wheelchair, work_lamp
from assets.levels.laboratory._plan import AIRLOCK, SERVICE, TO_CELLS
from assets.levels.laboratory._things import (BULBS, DARK, RED, STEEL, alarm, battery_lamp, caged_bulb, chamber, duct, floods,
                                              notice, pipes, plate, trim, tubes)
from assets.levels.laboratory._tiles import CLADDING, COATED

GATE, SHOWERS, DIVIDER = 3.5, (6.5, 9), 13.5   # the gate's radius, and where the others stand
STRIPES, ULTRAVIOLET = sprite("stripes_yellow", METAL_TAG).tinted(.8), (.42, .60, 1)


def gate(site):
    """A round door with teeth. Faces -z."""
    with site.at(y=GATE + .1), site.detail(7):
        with site.at(pitch=-90):
            site.lathe([(GATE + .9, 0), (GATE + .8, .5), (GATE + .1, .5), (GATE + .05, .14)], DARK.tinted(1.4), 24)
            leaf = (GATE, .1), (GATE, .55), (GATE - .3, .8), (1.5, .8), (1.4, 1.1), (.5, 1.1), (.4, .95)
            site.lathe(leaf, COATED, 24, lid=IRON)
            site.lathe([(2.56, .8), (2.5, .9), (2.36, .9), (2.3, .8)], STEEL, 24)
        for angle in np.arange(0, 360, 30):
            with site.at(roll=angle):
                site.box((-.32, .32), (GATE - .15, GATE + .55), (-.72, -.3), STEEL.tinted(.8), skip="Z")
        for angle in np.arange(0, 360, 45):
            with site.at(roll=angle + 12):
                site.box((-.13, .13), (1.2, GATE - .5), (-.98, -.8), RED, skip="Z")
        for angle in np.arange(0, 360, 15):                     # rivets round the leaf
            with site.at(roll=angle), site.at(0, GATE - .55, -.76, pitch=-90):
                site.lathe([(.09, 0), (.05, .09)], DARK, 5, lid=DARK)
        site.panel(-.95, .95, -1.08, 1.08, -1.14, sprite("nine", METAL_TAG))


def shower(site):
    """An arch of pipes with nozzles over a grating, and a tube whose light kills what water doesn't."""
    with site.detail(4):
        for x in (-3.4, 3.4):
            site.box((x - .25, x + .25), (0, 5.4), (-.4, .4), COATED.tinted(.72), skip="y")
            site.pipe([(x + np.sign(x) * .32, 0, 0), (x + np.sign(x) * .32, 5.8, 0), (x, 6.1, 0)], .08, RED, 5)
            for y in np.arange(.8, 5, .8):
                with site.at(x - np.sign(x) * .25, y, 0, roll=np.sign(x) * 90):
                    site.lathe([(.06, 0), (.1, .16), (.13, .2)], STEEL, 5, lid=DARK)
            site.box((x - .26, x + .26), (1.5, 2), (-.41, .41), STRIPES, skip="yYxX")
        site.box((-3.65, 3.65), (5.4, 5.9), (-.4, .4), COATED, skip="")
        site.box((-3.4, 3.4), (5.45, 5.8), (-.42, -.4), STRIPES, skip="xXyYZ")
        for x in np.arange(-2.4, 2.5, 1.2):
            site.box((x - .1, x + .1), (5.15, 5.4), (-.1, .1), STEEL, skip="Y")
        site.box((-2.9, 2.9), (5.3, 5.42), (.14, .3), BULB.shining(1.3, ULTRAVIOLET), skip="xXY")
        site.slab(-3.1, 3.1, -.9, .9, .02, sprite("vent", METAL_TAG).tinted(.8))
    site.lamp((0, 4.4, 0), ULTRAVIOLET, 24, at_dusk=1)
    for x in (-3.4, 3.4):
        with site.at(x):
            site.obstacle(.5, .8, 5)


def divider(site):
    """A wall across the room, with a wide gate that stands open."""
    half, hole = AIRLOCK.length / 2, Opening(-3.6, 3.6, 0, 5.4, empty)
    for x, yaw in ((DIVIDER, 90), (DIVIDER + 1, -90)):
        with site.at(x, 0, AIRLOCK.z, yaw=yaw):
            with site.detail(7):
                pierced_wall(site, -half, half, 0, AIRLOCK.height, CLADDING, [hole])
            trim(site, -half, half, AIRLOCK.height, [hole])
            alarm(site, 0, 6.6, 18)
    with site.at(DIVIDER + .5, 0, AIRLOCK.z, yaw=90):
        site.box((hole.x0, hole.x1), (0, hole.y1), (-.5, .5), STEEL.tinted(.7), skip="yzZ", inward=True)
        site.box((hole.x0, hole.x1), (3.9, hole.y1), (-.22, .22), COATED.tinted(.62, .40, .33), skip="xXY")  # the leaf
        site.box((hole.x0, hole.x1), (3.5, 3.9), (-.24, .24), STRIPES, skip="xXY")
        for side in (-1, 1):
            with site.at(side * (half + hole.x1) / 2):
                site.obstacle(half - hole.x1, 1, 5)
    with site.detail(12):
        for z in np.arange(-2.7, 3, 1.8):
            grime.on_ground(site, DIVIDER - 1.4, AIRLOCK.z + z, grime.worn_stripe(site.rng), 2.4, .7, grime.YELLOW_PAINT, yaw=30)


def guard_room(site):
    """A window of thick glass, and behind it the desk from which the gate was worked."""
    with site.at(7, 0, AIRLOCK.zs[0] + .02, yaw=180):
        site.box((-3.4, 3.4), (1.5, 4.3), (-.16, 0), DARK, skip="Z")
        for x in (-3.4, -1.05, .95, 3.3):
            site.box((x, x + .1), (1.5, 4.3), (-.26, -.16), STEEL, skip="Z")
        with site.circuit("mains"):
            site.panel(-3.1, 3.1, 1.75, 4.05, -.18, sprite("observers", GLASS_TAG).shining(.8, (1, .80, .56)))
            site.lamp((0, 3, -2), BULBS, 40, at_dusk=1)
        notice(site, 4.2, 2.7, "rules_airlock")
        notice(site, -4.2, 2.8, "note_count", .8, .95)
    site.put(console, 4.4, -14.6, "alert", "helix", yaw=180)
    site.put(stool, 4.6, -12.9)


def suits(site):
    """The changing room."""
    with site.detail(4), site.at(z=AIRLOCK.zs[0] + .5):
        site.pipe([(16, 3.95, 0), (25.4, 3.95, 0)], .05, STEEL, 4)
        for x in (16, 20.7, 25.4):
            site.box((x - .05, x + .05), (3.9, 4.05), (-.5, 0), STEEL)
    for x in (16.8, 18.3, 21.4, 24.2):
        site.put(suit, x, AIRLOCK.zs[0] + .7, yaw=180)
    for z, name in ((-13.6, "voss"), (-11.9, "liu"), (-10.2, "ivanov"), (-8.5, "guest")):
        with site.at(25.4, 0, z, yaw=90), site.detail(8):
            is_open = name == "ivanov"
            site.box((-.8, .8), (.2, 4.2), (-.5, .55), COATED.tinted(.6, .76, .73), skip="yZz" if is_open else "yZ",
                     front=sprite(f"locker_{name}", METAL_TAG))
            site.box((-.84, .84), (4.2, 4.3), (-.56, .55), STEEL, skip="Z")
            site.box((-.74, .74), (0, .2), (-.4, .5), DARK, skip="yYZ")
            if is_open:
                site.box((-.76, .76), (.24, 4.16), (-.5, .5), DARK, skip="z", inward=True)
                with site.at(-.8, 0, -.5, yaw=72):
                    site.box((-1.6, 0), (.22, 4.18), (-.05, 0), STEEL, front=sprite(f"locker_{name}", METAL_TAG))
                site.pipe([(-.7, 3.7, 0), (.7, 3.7, 0)], .04, STEEL, 4)
            site.obstacle(1.6, 1.1, 4)
    with site.at(17.4, 0, -8, yaw=90), site.detail(5):          # a bench
        for z in (-.46, -.14, .18):
            site.box((-2.4, 2.4), (1.06, 1.18), (z, z + .26), RED)
        for x in (-2, 2):
            site.pipe([(x, 0, -.44), (x, 1.04, -.3), (x, 1.04, .3), (x, 0, .44)], .06, STEEL, 4)
        site.obstacle(4.8, 1)


def left_behind(site):
    site.put(body_bag, 3.2, -2.4, yaw=12)
    site.put(body_bag, 7.2, -1.2, yaw=-4)
    site.put(waste_drum, 11.8, -.4)
    site.put(waste_drum, 12.4, -1.9, yaw=20)
    site.put(waste_drum, 10.6, -.3, yaw=-30)
    for z in (-15.9, -15):
        site.put(gas_bottle, 12.6, z)
    with site.at(1.8, 0, -15.6, yaw=150):
        wheelchair(site)
    with site.at(14.8, 0, .2, yaw=215):
        work_lamp(site, 70)
    with site.at(24.6, 0, .2):
        files(site, 3)
    for x, z in ((5, -9), (10, -6), (18, -5), (22, -10), (23, -3)):
        site.put(scattered, x, z, 4, 3)
    for x, z, size in ((11, -8, 5), (20, -5, 4), (4, -6, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 21, -4, grime.smear(site.rng), 12, 1.8, grime.BLOOD, yaw=-14)


def overhead(site):
    for number, x in enumerate((3, 10.6, 17.4, 23)):
        for z in (-12.4, -3.6):
            with site.at(x, AIRLOCK.height, z, yaw=90):
                tubes(site, 4.4, 120, is_dead=(number % 2 == 0) == (z < -8))
    with site.at(y=AIRLOCK.height):
        floods(site, [(19.6, -9.6)], 110)
    with site.at(0, 6.9, -8):
        duct(site, DIVIDER, 1.2)
    for z, way in ((AIRLOCK.zs[0] + .3, 1), (AIRLOCK.zs[1] - .3, -1)):
        pipes(site, [(0, 7.2, z), (DIVIDER, 7.2, z)])
    with site.at(0, 0, AIRLOCK.z, yaw=-90):
        for x in (-5.6, 5.6):
            alarm(site, x, 5.9, 16)
            caged_bulb(site, x, 3.6, 30)
        plate(site, 0, 7.24, "plate_airlock", 3, .7)
    with site.at(AIRLOCK.xs[1], 0, 0, yaw=90):
        plate(site, -TO_CELLS.z, 4.9, "plate_cells")
        caged_bulb(site, 5.6, 4, 30)
        battery_lamp(site, 9, 5.2, 24)
    with site.at(0, 0, AIRLOCK.zs[1]):
        plate(site, SERVICE.x, 4.9, "plate_plant")
        caged_bulb(site, 16, 3.9, 30)
        plate(site, 6, 3.2, "plate_shower", 2, 1.08)
        battery_lamp(site, 10, 5.2, 24)
    with site.at(0, 0, AIRLOCK.zs[0], yaw=180):
        plate(site, -21, 5, "plate_changing", 3.2, .74)
    with site.at(DIVIDER, 0, AIRLOCK.z, yaw=90):
        plate(site, -5.6, 3.3, "plate_quarantine", 2.4, .98)
        battery_lamp(site, 5.4, 5.4, 34)
    with site.at(DIVIDER + 1, 0, AIRLOCK.z, yaw=-90):
        battery_lamp(site, 5.4, 5.4, 70)


def corridor(site):
    chamber(site, TO_CELLS, [TO_CELLS.doorway("x", TO_CELLS.z), TO_CELLS.doorway("X", TO_CELLS.z)])
    with site.at(TO_CELLS.x, TO_CELLS.height, TO_CELLS.z):
        tubes(site, 3, 26, colour=BULBS)
    with site.at(TO_CELLS.x, 0, TO_CELLS.zs[1]):
        alarm(site, 0, 3.6, 7)


def build(site):
    chamber(site, AIRLOCK, [AIRLOCK.doorway("X", TO_CELLS.z), AIRLOCK.doorway("Z", SERVICE.x)])
    with site.at(.05, 0, AIRLOCK.z, yaw=-90):
        gate(site)
    with site.at(.6, 0, AIRLOCK.z):
        site.obstacle(2, 9, 8)
    for x in SHOWERS:
        site.put(shower, x, AIRLOCK.z, yaw=90)
    for part in (divider, guard_room, suits, left_behind, overhead, corridor):
        with site.random_stream(part.__name__):
            part(site)
