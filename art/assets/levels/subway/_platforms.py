"""The platform under its vault, a train that waits with open doors, and the last one, which did not stop in time."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import WALL, pierced_wall, stair_run, stairs
from kit.level.surfaces import CONCRETE
from kit.level.tunnels import Arch, end_wall, rib, vault
from kit.street.furniture import body_bag, rubble, vending_machine
from kit.street.houses import Opening, empty
from kit.street.railway import track

from assets.levels.subway._belongings import busker, litter_bin, luggage, papers, pram, umbrella
from assets.levels.subway._plan import DEEP, MOUTH, PLATFORMS, TRACK
from assets.levels.subway._things import (BRASS, COLD, FLOOR, STAINS, TILES, YELLOW, column, dress, emergency_lamp, globe,
                                          gloom, hung, pinned, plan_of_the_lines, plate, seats, tube)
from assets.levels.subway._tiles import BALLAST
from assets.levels.subway._train import carriage

EDGE, RAILS, END = 6.5, 9.05, 160       # half the platform's width, the middle of a track, and where the platform ends
HALF = PLATFORMS.zs[1]
ARCH = Arch(2 * HALF, 4.4, 5)
FRIEZE = 3.7
WRECK = (133, 0, 62)                    # x, z and yaw of the carriage that lies across the platform
LAST_TRAIN = dict(x=112.4, y=-.62, z=-RAILS - .9, yaw=4, roll=-5)      # its nose has climbed onto the platform's edge
STONE = CONCRETE.tinted(.46, .45, .42)


def shell(site):
    x0, x1 = PLATFORMS.xs
    with site.at(x0), site.detail(5):
        vault(site, x1 - x0, ARCH, TILES)
        for x in np.arange(6, x1 - x0, 14):
            rib(site, x, ARCH, STONE, -TRACK, 1)
    for yaw in (0, 180):
        with site.at(PLATFORMS.x, 0, 0, yaw=yaw), site.at(z=HALF):
            half = (x1 - x0) / 2
            with site.detail(6):
                for xs in pairwise(np.linspace(-half, half, 4)):
                    site.panel(*xs, -TRACK, 0, 0, STONE.tinted(.6))
                    site.panel(*xs, FRIEZE - .1, ARCH.spring, 0, TILES)
            dress(site, -half, half, top=FRIEZE)
            for number, x in enumerate(np.arange(-half + 13, half - 4, 14)):
                with site.detail(8):
                    plate(site, "station_name", 4.8, 1.12, x, 1.9)
                    plate(site, f"advert_{number % 4}", 1.9, 2.6, x - 4.4, .8)
                    plate(site, f"advert_{(number + 2) % 4}", 1.9, 2.6, x + 4.4, .8) if number % 2 else \
                        plate(site, f"platform_{1 if yaw else 2}", 1.7, 1.7, x + 4.2, 1.3)
    with site.at(x0, yaw=-90):
        _end_of_hall(site, [Opening(-5.5, 5.5, 0, 5.6, empty)])
        site.box((-5.5, 5.5), (0, 5.6), (0, WALL), STONE.tinted(.8), skip="zZ", inward=True)
        plate(site, "way_out", 5.4, 1.27, 0, 6.2, .24, .7)
        pinned(site, ("timetable", "missed_3"), 6.9)
        pinned(site, ("rules", "missed_2"), -6.9)
    with site.at(x1, yaw=90):
        _end_of_hall(site, [Opening(side * RAILS - MOUTH, side * RAILS + MOUTH, -TRACK, 4, empty) for side in (-1, 1)])
        plate(site, "low_roof", 1.3, 1.5, -4, .8)
        plate(site, "live_rail", 1.3, 1.5, 4, .8)


def _end_of_hall(site, holes):
    """Where a hole reaches above the spring of the vault, the arch begins over it."""
    top = max(ARCH.spring, *(hole.y1 for hole in holes))
    with site.detail(6):
        pierced_wall(site, -HALF, HALF, -TRACK, top, TILES, holes)
        with site.at(y=ARCH.spring):
            end_wall(site, Arch(2 * HALF, 0, ARCH.top - ARCH.spring), TILES) if top == ARCH.spring else None
        if top > ARCH.spring:
            across = np.interp(top, ARCH.heights[:5], ARCH.across[:5])
            outline = [(x, y) for x, y in ARCH.outline()[1:-1] if y > top]
            site.face([(x, y, 0) for x, y in ((-across, top), *outline, (across, top))], TILES)


def ground(site):
    x0, x1 = PLATFORMS.xs
    with site.detail(9):
        for xs in pairwise(np.linspace(x0, END, 7)):
            site.slab(*xs, -EDGE, EDGE, 0, FLOOR)
    with site.detail(4):
        for side, yaw in ((-1, 0), (1, 180)):
            with site.at(yaw=yaw):
                xs = (x0, END) if yaw == 0 else (-END, -x0)
                site.panel(*xs, -TRACK, 0, -EDGE, STONE.tinted(.7))
                site.box(xs, (-.24, .03), (-EDGE - .14, -EDGE + .34), CONCRETE.tinted(.74), skip="xXZ")
                site.slab(*xs, -EDGE + .7, -EDGE + 1.0, .02, YELLOW)
            for xs in pairwise(np.linspace(x0, x1, 5)):
                site.slab(*xs, *sorted((side * EDGE, side * HALF)), -TRACK, BALLAST)
        site.slab(END, x1, -EDGE, EDGE, -TRACK, BALLAST)
        with site.at(END, yaw=-90):
            site.panel(-EDGE, EDGE, -TRACK, 0, 0, STONE.tinted(.7))
    site.floor(x0 - 3, END, -EDGE, EDGE)
    with site.at(y=-TRACK):
        for z in (-RAILS, RAILS):
            track(site, x0, x1, z)
        site.floor(END, x1, -HALF, HALF)
    with site.at(END + stair_run(TRACK), -TRACK, 0, yaw=-90):
        stairs(site, 5, TRACK, STONE)


def trains(site):
    for x, doors, cabs in ((92, (0, 2), {-1: 0}), (117, (1,), {})):
        with site.at(x, 0, RAILS):
            carriage(site, [(-1, door) for door in doors], cabs=cabs, boarded=3 * (x == 117))
    x, z, yaw = WRECK
    with site.at(x, 0, z, yaw=yaw):
        carriage(site, [(-1, 1), (1, 1)], lift=.03)
        for end in (-7, 7):                                     # steel that has burst
            for _ in range(5):
                with site.at(end + site.rng.normal() * 2, .5, -2.5, site.rng.normal() * 30, site.rng.uniform(-40, 10)):
                    site.two_sided([(-.5, 0, 0), (-.3, 1.5, -.3), (.2, 1.2, -.5), (.6, 0, 0)], YELLOW.tinted(.5))
    with site.at(**LAST_TRAIN):
        carriage(site, lamps=False, cabs={-1: 260})
    site.lamp((96.4, 5.4, -8.4), COLD, 34, at_dusk=1)           # so that one sees whose eyes these are
    for x, z, length in ((124, -4.4, 5), (141, 4.2, 6), (129.8, -5.6, 3), (139, -5, 4)):
        site.put(rubble, x, z, length, 3, 16, .7)


def furnish(site):
    notices = {82: ("rules",), 94: ("missed_1",), 106: ("note_train",), 118: ("timetable",), 150: ("missed_0",)}
    for x, names in notices.items():
        for z in (-3.4, 3.4):
            with site.at(x, 0, z):
                column(site, ARCH.height(3.4), 1.1, names if z > 0 or x == 106 else ("note_sister",) if x == 94 else ())
    for x in (88, 112, 154):
        with site.at(x, 0, -.5):
            seats(site)
        with site.at(x, 0, .5, yaw=180):
            seats(site)
    for x in (100, 145):
        site.put(plan_of_the_lines, x, 0, yaw=90)
    with site.circuit("mains"):
        site.put(vending_machine, 79, 5, yaw=-90)
    site.put(litter_bin, 84.4, 3.4)
    for x, z, count in ((87.8, -4.9, 4), (102.6, 4.9, 5), (117.6, -5.2, 3), (151, 4.4, 4)):
        site.put(luggage, x, z, count)
    for thing, x, z, yaw in ((umbrella, 91, -2.8, 20), (pram, 108.8, 4.9, 250), (busker, 107.8, -5, 180),
                             (umbrella, 146.6, -4.6, 130), (pram, 156.6, 4.6, 30)):
        site.put(thing, x, z, yaw=yaw)
    papers(site, (PLATFORMS.xs[0], END), (-EDGE, EDGE), 90)
    for x, z, yaw in ((97, -4, 10), (109, 4, -20), (148, -3, 60)):
        site.put(body_bag, x, z, yaw=yaw)


def overhead(site):
    top = ARCH.height(0)
    for number, x in enumerate(np.arange(88, END + 1, 12)):
        with site.at(x, top, 0):
            tube(site, 5, 150, drop=3, has_battery=x in (100, 148), is_dead=number in (2, 4))
    gloom(site, np.arange(82, 166, 12), (-9, 3, 9), 5.4)
    for x, z in ((82, -3.4), (94, 3.4), (106, 3.4), (118, -3.4), (150, 3.4), (150, -3.4)):
        with site.at(x - .55, 5.1, z), site.detail(3):          # brackets on the columns
            site.pipe([(0, 0, 0), (-.5, .5, 0), (-.9, .4, 0)], .05, BRASS, 4)
            with site.at(-.9, .4, 0):
                globe(site, 44, 0, has_battery=x in (106, 150), sides=24)
    for x, name in ((97, "to_harbour"), (121, "way_out"), (84.6, "to_river")):
        with site.at(x, top, 0, yaw=90), site.circuit("mains"):
            hung(site, name, 4.6, 1.08, 3.1, .6)
    for yaw, places in ((0, (98.6, 140.6)), (180, (-98.6, -140.6, -154.6))):
        with site.at(yaw=yaw), site.at(z=HALF):
            for x in places:
                emergency_lamp(site, x, 3.2, 26)


def traces(site):
    grime.strewn(site, grime.on_ground, (PLATFORMS.xs[0], END), (-EDGE, EDGE), 120, *STAINS)
    for x, z, size in ((86, 2, 5), (104, -2, 5), (123, 0, 6), (147, 2, 5)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 114, 1, grime.smear(site.rng), 16, 2, grime.BLOOD, yaw=5)
    for x in (87, 105, 143):
        grime.on_ground(site, x, 5.1, grime.writing("MIND THE GAP"), 6, .9, grime.YELLOW_PAINT, yaw=180)
    with site.at(y=-TRACK):
        for z in (-RAILS, RAILS):
            grime.strewn(site, grime.on_ground, PLATFORMS.xs, (z - 2, z + 2), 26, (grime.cloud, 5, 3, grime.OIL),
                         (grime.cloud, 4, 3, grime.RUST), (grime.smear, 7, 1.4, grime.OIL))
    with site.at(PLATFORMS.x, 0, 0), site.at(z=HALF):
        grime.on_wall(site, 26, 2.8, grime.writing("IT CAME BACK EMPTY"), 8, 1.5, grime.RED_SPRAY, 2)
    with site.at(x=WRECK[0], z=WRECK[1], yaw=WRECK[2]), site.at(z=-2.35):
        grime.on_wall(site, -5, 1, grime.writing("GO THROUGH"), 5, 1.3, grime.PALE_SPRAY, -4)
    with site.at(0, 0, RAILS - 2.35):
        grime.on_wall(site, 92, .9, grime.writing("DO NOT BOARD"), 4.2, 1.1, grime.BLACK_SPRAY, 3)
        grime.on_wall(site, 113, 1, grime.writing("LIN & MEI"), 3, .9, grime.PALE_SPRAY, -5)


def build(site):
    with site.at(y=DEEP):
        for part in (shell, ground, trains, furnish, overhead, traces):
            with site.random_stream(part.__name__):
                part(site)
