"""A small station hall with a gallery: the developers' scene in which storeys, stairs and closed rooms are tried."""
from dataclasses import replace

from kit.level import grime
from kit.level.hours import INDOORS
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.rooms import Doorway, gallery, lamps_along, pillar, railing, room, stair_run, stairs
from kit.level.site import Site
from kit.level.surfaces import ASPHALT, BRICK, BULB, CONCRETE, EXIT_GREEN, GLAZED, NEON_RED, PAVING, PLASTER, TUNGSTEN, sprite
from kit.street import sprites, wrappings
from kit.street.fittings import wall_lamp
from kit.street.furniture import bench, bin_bags, carton, dustbin, vending_machine
from kit.street.sprites import sign

WIDTH, LENGTH, HEIGHT = 38, 22, 12
GALLERY, BALCONY = 5.44, 6              # its height, and how far it stands out from the back wall
CORRIDOR = 18
COLD_WHITE = (.78, 1, .95)
BLACKOUT = replace(INDOORS, name="blackout", power_cuts=("mains",))


def hall(site):
    room(site, WIDTH, LENGTH, HEIGHT, GLAZED.tinted(.9, .95, .85), PAVING, PLASTER.tinted(.6), [Doorway("X")])
    with site.at(z=LENGTH / 2 - .05):
        site.panel(-3, 3, 8.2, 9.8, 0, sprite("station"))
    with site.at(-6, y=9.5, z=LENGTH / 2 - .05), site.circuit("mains"):
        site.panel(-1.2, 1.2, -1.2, 1.2, 0, sprite("clock").shining(1.6))
    for x in (-13, 0, 13):
        with site.at(x), site.circuit("mains"):
            lamps_along(site, LENGTH, 7, HEIGHT, COLD_WHITE, 26)


def upper_floor(site):
    edge = LENGTH / 2 - BALCONY
    with site.at(-14, z=edge - stair_run(GALLERY)):
        stairs(site, 4, GALLERY)
    gallery(site, -WIDTH / 2, WIDTH / 2, edge, LENGTH / 2, GALLERY, CONCRETE)
    railing(site, [(-WIDTH / 2, GALLERY, edge), (-16, GALLERY, edge)])
    railing(site, [(-12, GALLERY, edge), (WIDTH / 2, GALLERY, edge)])
    for x in (-8, 2, 12):
        with site.at(x, z=edge + .8):
            pillar(site, 1, GALLERY - .6, BRICK.tinted(.8))
    with site.at(y=GALLERY), site.circuit("mains"):
        site.lamp((8, -1.4, edge + 3), TUNGSTEN, 30)
        site.lamp((-4, -1.4, edge + 3), TUNGSTEN, 30)


def emergency_lamps(site):
    """They burn at all times, but only a power cut lets them tell."""
    for x, y, z, yaw in ((-17, 4, -LENGTH / 2, 180), (8, 4, -LENGTH / 2, 180), (3, 9.6, LENGTH / 2, 0)):
        with site.at(x, y, z, yaw):
            wall_lamp(site, 0, 0, NEON_RED, 16)


def corridor(site):
    with site.at(WIDTH / 2 + .5 + CORRIDOR / 2, yaw=90):
        room(site, 5, CORRIDOR, 5, BRICK.tinted(.7), ASPHALT, CONCRETE.tinted(.5), [Doorway("z")])
        with site.circuit("mains"):
            lamps_along(site, CORRIDOR, 6, 5, power=9)
        with site.at(z=CORRIDOR / 2 - .05):
            site.panel(-1, 1, 0, 4, 0, sprite("door_green"))
            site.box((-.5, .5), (4.1, 4.5), (-.1, 0), BULB.shining(1.5, EXIT_GREEN), skip="Z")
            site.lamp((0, 4, -1), EXIT_GREEN, 6, at_dusk=1)


def grime_and_blood(site):
    for x, z, size in ((-4, -3, 5), (8, 2, 4), (-13.5, 7, 3.5), (24, 0, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 14, -1, grime.smear(site.rng), 12, 2, grime.BLOOD, yaw=6)
    for x in range(-16, 18, 8):
        grime.on_ground(site, x, site.rng.uniform(-7, 4), grime.cloud(site.rng), 9, 6, (.5, .47, .42))
    with site.at(z=LENGTH / 2 - .05):
        grime.on_wall(site, 11, 9, grime.streaks(site.rng), 5, 5, (.4, .38, .3))
        grime.on_wall(site, -1, 2.9, grime.writing("DON'T GO\nDOWN"), 9, 3, grime.RED_SPRAY)


def furnish(site):
    for x in (-3, 3, 9):
        site.put(bench, x, -8, yaw=180)
    with site.circuit("mains"):
        site.put(vending_machine, 16, 10.3)
    site.put(dustbin, 5.8, -9.6)
    site.put(bin_bags, -17.5, -9.8, 3)
    for x, z in ((17.6, -9.6), (16.2, -9.9), (17.5, -8.2)):
        site.put(carton, x, z)


site = Site(seed=3)
for part in (hall, upper_floor, emergency_lamps, corridor, grime_and_blood, furnish):
    with site.random_stream(part.__name__):
        part(site)

publish(
    site, "Station", {"bundles/_SceneStation": INDOORS, "bundles/_SceneStationDark": BLACKOUT},
    sprites={**sprites.common(), **wrappings.sprites(), "station": sign("PLATFORM 2", "#1c3048", "#d8d8cc")},
    rooms=[Room((-WIDTH / 2, 0, -LENGTH / 2), (WIDTH / 2, HEIGHT, LENGTH / 2)),
           Room((WIDTH / 2, 0, -2.5), (WIDTH / 2 + CORRIDOR, 5, 2.5))],
    gloss={"asphalt": lambda points: points[:, 0] * 0 + .62}, light_map_size=1024)
