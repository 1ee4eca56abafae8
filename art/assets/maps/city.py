"""Map 1: the besieged city by night. Tower blocks, a flyover that came down, and the prison with its searchlights."""
from itertools import product

from kit.level.surfaces import ASPHALT, CONCRETE, PAVING, PLASTER
from kit.map.houses import flat_roof, pavement, road, street_lamp, windows
from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import bonfire, firing_range, lair, tents
from kit.map.light import Weather
from kit.map.plan import Room, seen_height
from kit.map.sheet import draw
from kit.map.towers import FLOOR, beacon, big_wheel, flyover, mall, tower
from kit.map.view import MIDDLE, View
from kit.street import fleet, prison
from kit.street.furniture import sandbags
from kit.street.vehicles import vehicle

VIEW = View(focus=(0, 0), width=560, bearing=33, tilt=51)
SODIUM = (1, .62, .16)
WEATHER = Weather(sun_direction=(-.55, .62, -.5), sun=(.30, .33, .36), sky=(.36, .40, .44), ground=(.22, .17, .08),
                  air=(.105, .080, .036), mist=.30, mist_height=16, lamps=1.9)
POINTS = (237.5, 43.8), (443.5, 18.2), (599.4, 34.6), (335, -125), (546.9, -180.7), (212.3, -174.5)
CAMP, MALL, WHEEL, JAIL, RANGE = (VIEW.spot(*point) for point in POINTS[:5])
ROOF = 44.0
LOOKOUT = VIEW.spot(*POINTS[5], ROOF)
FLYOVER = [VIEW.spot(*point) for point in (
    (-330, -30), (-190, -66), (-60, -74), (60, -60), (180, -44), (300, -46), (400, -64), (486, -84), (580, -90), (680, -76),
    (790, -44), (910, -14), (1040, 4), (1180, 8), (1330, 0), (1500, -20))]
ROOM = Room(circles=((CAMP, 25), (MALL, 30), (WHEEL, 26), (JAIL, 44), (RANGE, 24), (LOOKOUT, 20)), lines=((FLYOVER, 15),))
BLOCK, BLOCKS = 58, range(-8, 9)        # from street to street


def skyline(site):
    site.slab(-900, 900, -900, 900, -.1, ASPHALT.tinted(.72, .7, .64))
    for column, row in product(BLOCKS, BLOCKS):
        x, z = column * BLOCK, row * BLOCK
        if abs(VIEW.point((x, 0, z))[0] - MIDDLE) > 900:
            continue
        if ROOM.is_free(x, z, 20):
            site.put(pavement, x, z, 46, 46)
        for off_x, off_z in product((-11.5, 11.5), repeat=2):
            place, (width, depth, height) = (x + off_x, z + off_z), site.rng.uniform((13, 13, 16), (20, 20, 64))
            height = seen_height(VIEW, POINTS, *place, 10, height)
            if height and ROOM.is_free(*place, 10):
                site.put(tower, *place, width, depth, height, lift=.3)


def streets(site):
    for line in BLOCKS:
        middle = line * BLOCK + BLOCK / 2
        road(site, (middle, -480), (middle, 520), 10)
        road(site, (-500, middle), (520, middle), 10)
    for column, row in product(BLOCKS, BLOCKS):
        x, z = column * BLOCK + 23, row * BLOCK + 23
        if site.chance(.45) and ROOM.is_free(x, z, -8):
            site.put(street_lamp, x, z, 230, SODIUM, yaw=site.pick((0, 90, 180)))
    for _ in range(110):
        line, along, side = site.pick(BLOCKS) * BLOCK + BLOCK / 2, site.rng.uniform(-330, 330), site.pick((-2.4, 2.4))
        site.put(vehicle, line + side, along, site.pick(fleet.LIVERIES[:7]), yaw=90 + site.rng.normal() * 9, lift=.08)
        site.put(vehicle, along, line + side, site.pick(fleet.LIVERIES[:7]), yaw=site.rng.normal() * 9, lift=.08)


def highway(site):
    flyover(site, FLYOVER, gap=(6,), lamps=SODIUM)


def jail(site, width=56, depth=50):
    """Four walls with a tower at each corner; the cells lie at the back, the lair in the yard."""
    east, north = width / 2, depth / 2
    site.slab(-east, east, -north, north, .1, CONCRETE.tinted(.62))
    for x, z, yaw, length in ((-east, north, 0, width), (east, -north, 180, width), (east, north, 90, depth),
                              (-east, -north, -90, depth)):
        site.put(prison.prison_wall, x, z, length, yaw=yaw)
    for x, z, yaw in ((-east, -north, 35), (east, -north, -30), (east, north, -130), (-east, north, 140)):
        site.put(prison.guard_tower, x, z, yaw=yaw)
    with site.at(3 - east, 0, north - 17):
        prison.cell_block(site, width - 6, 2, lit=((0, 3), (1, 9), (0, 12)))
    site.put(lair, 0, -5, 9)


def camp(site):
    """The barricade where the story begins."""
    site.slab(-18, 18, -14, 14, .08, PAVING.tinted(.6))
    site.put(tents, -5, 9, 6)
    site.put(bonfire, 0, -9, 420)
    for x, z, livery, yaw in ((-12, -4, fleet.CITY_BUS, 70), (11, -4, fleet.CITY_BUS, 110), (13, 3, fleet.BLUE_VAN, 20),
                              (2, 3, fleet.POLICE_CAR, 160)):
        site.put(vehicle, x, z, livery, yaw=yaw, lift=.1)


def lookout(site):
    """A tower block with a marksman's nest on its roof."""
    site.block(22, ROOF, 22, PLASTER.tinted(.9, .84, .7), skip="yY")
    windows(site, 22, ROOF, 22, .3, FLOOR)
    with site.at(y=ROOF):
        flat_roof(site, 22, 22, clutter=False)
        for yaw in range(0, 360, 90):
            with site.at(yaw=yaw):
                site.put(sandbags, 0, -9, 9, 3)
        beacon(site)


def car_park(site):
    """Its upper deck serves as a range."""
    site.block(34, 7, 36, CONCRETE.tinted(.55), skip="y")
    with site.at(y=7):
        firing_range(site, 6)


def places(site):
    site.put(camp, *CAMP, yaw=VIEW.bearing)
    site.put(mall, *MALL, 34, 24, yaw=VIEW.bearing)
    site.put(big_wheel, *WHEEL, 15, yaw=VIEW.bearing - 25)
    site.put(jail, *JAIL, yaw=VIEW.bearing - 20)
    site.put(car_park, *RANGE, yaw=VIEW.bearing)
    site.put(lookout, *LOOKOUT)


def notes(wax):
    wax.ring(237, 44, 66, 48)
    wax.ring(335, -122, 104, 78, RED_WAX)
    wax.arrow((440, -214), (418, -176), colour=RED_WAX)
    wax.cross(446, -70, 20)
    wax.arrow((118, -206), (160, -182))


draw("City", VIEW, WEATHER, Paper((1.0, .86, .52), wash=.28, exposure=1.65), (skyline, streets, highway, places), notes, 21,
     signs=prison.sprites())
