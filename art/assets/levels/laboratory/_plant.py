"""The plant: fans, generators and a transformer that has had enough. A stair leads back up to the airlock."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, CONCRETE, IRON, METAL_TAG, SODIUM, sprite
from kit.street.furniture import body_bag, rubble

from assets.levels.laboratory._gear import (files, free_server, gas_bottle, scattered, server, suit, waste_drum, wheelchair,
                                            work_lamp)
from assets.levels.laboratory._plan import LOWER, PLANT, SERVICE, TO_PLANT
from assets.levels.laboratory._things import (BULBS, DARK, ENAMEL, RED, STEEL, alarm, battery_lamp, caged_bulb, chamber, duct,
                                              floods, notice, pipes, plate, tubes)
from assets.levels.laboratory._tiles import COATED, TREAD

BALCONY = 32
FANS, FAN_HEIGHT, FAN_RADIUS = (36.5, 45.5), 5.2, 2.9       # their z in the western wall
GENERATORS = (22, 35), (24, 47.4)


def fan_housing(site):
    """A ring in the wall, and light behind it. The blades are a model that turns. Faces -z."""
    with site.at(y=FAN_HEIGHT, pitch=-90), site.detail(5):
        site.lathe([(FAN_RADIUS + .8, 0), (FAN_RADIUS + .8, .2), (FAN_RADIUS + .55, .26), (FAN_RADIUS + .5, .9),
                    (FAN_RADIUS + .1, .9), (FAN_RADIUS, .1)], COATED, 24)
        for turn in range(0, 360, 20):                          # its bolts
            with site.at(yaw=turn), site.at(0, .2, FAN_RADIUS + .68):
                site.lathe([(.08, 0), (.08, .1)], DARK, 5, lid=DARK)
    ring = np.arange(0, 2 * np.pi, np.pi / 10)
    site.face([(np.sin(turn) * FAN_RADIUS, FAN_HEIGHT + np.cos(turn) * FAN_RADIUS, -.06) for turn in ring],
              BULB.shining(.85, (.60, .78, .92)))
    for angle in (0, 60, 120):
        with site.at(y=FAN_HEIGHT, roll=angle + 30), site.detail(2):
            site.box((-FAN_RADIUS - .1, FAN_RADIUS + .1), (-.06, .06), (-.98, -.9), DARK.tinted(1.4), skip="xX")
    site.lamp((0, FAN_HEIGHT, -2.4), (.62, .82, 1), 300, aim=(0, -.3, -1), cone=70, at_dusk=1)


def generator(site):
    """It hums, whatever has become of the lamps."""
    with site.detail(5):
        site.block(6.4, .6, 3.4, CONCRETE.tinted(.55), skip="y")
        site.box((-2.8, .4), (.6, 3.5), (-1.3, 1.3), COATED.tinted(.80, .82, .62), skip="y")
        for x in (-2.86, -1.26, .34):
            site.box((x, x + .12), (.6, 3.58), (-1.38, 1.38), STEEL, skip="y")
        for z in (-1.5, 1.4):
            site.pipe([(-2.9, .9, z), (3, .9, z)], .07, RED, 5)
        for yaw, x in ((0, -1.2), (180, 1.2)):
            with site.at(yaw=yaw):
                site.box((x - 1.4, x + 1.4), (1, 3.1), (-1.36, -1.3), DARK, skip="Z", front=sprite("vent", METAL_TAG))
        with site.at(-2.82, yaw=90):
            site.panel(-1, 1, .9, 2.3, -.08, sprite("vent", METAL_TAG))
            site.panel(-.45, .45, 2.44, 3.2, -.08, sprite("warning_volts", METAL_TAG))
        with site.at(.4, 2, 0, roll=-90):
            site.lathe([(1.25, 0), (1.25, 2), (1.1, 2.3), (.5, 2.36), (.45, 2.6)], STEEL.tinted(.7), 18, lid=IRON)
            for y in np.arange(.2, 2, .36):
                site.lathe([(1.25, y), (1.38, y + .05), (1.38, y + .12), (1.25, y + .17)], RED if y > 1.5 else DARK, 16)
        for x in (-2.2, -.2):
            site.pipe([(x, 3.4, 0), (x, PLANT.height, 0)], .3, STEEL, 8)
            site.pipe([(x, 5.6, 0), (x, 5.9, 0)], .4, RED, 8)
    for x in (-2.2, -1.7, -1.2):
        site.panel(x - .14, x + .14, 3.15, 3.4, -1.4, BULB.shining(2, (1, .2, .1) if x < -2 else (.3, 1, .5)))
    with site.detail(9):
        site.box((-.9, .1), (3.5, 4.4), (-.9, -.5), ENAMEL, skip="y")
        for x, name in ((-.64, "gauge_low"), (-.16, "gauge_high")):
            site.panel(x - .22, x + .22, 3.7, 4.14, -.91, sprite(name))
    site.lamp((-1.6, 3, -2.6), (.5, 1, .7), 5, at_dusk=1)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 10, 7, grime.OIL)
    site.obstacle(6.4, 3.4, 4)


def transformer(site):
    """From its torn insulators sparks jump."""
    with site.detail(5):
        site.block(3.4, 3.6, 2.2, COATED.tinted(.7), skip="y")
        site.box((-1.8, 1.8), (3.5, 3.66), (-1.2, 1.2), STEEL, skip="")
        for x in np.arange(-1.5, 1.6, .5):
            site.box((x - .08, x + .08), (.4, 3.2), (-1.5, -1.1), STEEL.tinted(.6), skip="Z")
        for x in (-1.1, 0, 1.1):
            site.lathe(np.array([(.2, 3.6), (.34, 3.75), (.18, 3.85), (.32, 4), (.16, 4.1), (.28, 4.25), (.08, 4.4), (.06, 4.9)])
                       + (0, 0), ENAMEL.tinted(.6, .3, .2), 8)
    with site.at(0, 1.2, -1.56):
        site.panel(-.5, .5, 0, .9, 0, sprite("warning_volts", METAL_TAG))
    grime.on_ground(site, 0, -1.6, grime.cloud(site.rng), 7, 5, grime.SOOT)
    site.obstacle(3.4, 2.6, 4)


def machines(site):
    with site.at(PLANT.xs[0] + .02, 0, 0, yaw=-90):
        for z in FANS:
            with site.at(z):
                fan_housing(site)
    for (x, z), yaw in zip(GENERATORS, (180, 0)):
        site.put(generator, x, z, yaw=yaw)
    site.put(transformer, 31, 50.2)
    for z in (33.6, 35.5):
        site.put(server, 33.1, z, yaw=90)
    for x in (27.4, 29.1, 30.8):                                # whoever comes from behind them isn't seen from the gallery
        site.put(free_server, x, 44.9)
    for x, z in ((9.2, 50.8), (10.3, 51), (11.4, 50.8)):
        site.put(gas_bottle, x, z)
    for x, z in ((13.4, 50.6), (14.8, 51), (9.4, 33.4)):
        site.put(waste_drum, x, z)
    with site.at(9.6, 0, 40.9, yaw=250):
        work_lamp(site, 90)
    with site.at(33, 0, 42.2, yaw=40):
        wheelchair(site)
    for x, z in ((18, 40), (26, 41), (14, 36)):
        site.put(scattered, x, z, 4, 3)
    site.put(rubble, 16, 43.6, 3.4, 3, 14)
    site.put(body_bag, 29.4, 42.4, yaw=20)
    grime.on_ground(site, 30, 40, grime.smear(site.rng), 10, 2, grime.BLOOD, yaw=8)


def upper_floor(site):
    height = -LOWER
    with site.detail(6):
        gallery(site, *PLANT.xs, PLANT.zs[0], BALCONY, height, TREAD)
    with site.at(14, 0, BALCONY + stair_run(height), yaw=180):
        stairs(site, 4, height, TREAD)
    railing(site, [(PLANT.xs[0], height, BALCONY - .1), (12, height, BALCONY - .1)], STEEL)
    railing(site, [(16, height, BALCONY - .1), (PLANT.xs[1], height, BALCONY - .1)], STEEL)
    for x in (20, 28):
        with site.at(x, 0, BALCONY - .8):
            pillar(site, .8, height - .6, COATED)
    with site.at(20, height - .62, 29):
        tubes(site, 3, 40, colour=BULBS)
    for x in (28, 29.8, 31.6):
        site.put(server, x, PLANT.zs[0] + .85, yaw=180, lift=height)
    with site.at(25.4, height, PLANT.zs[0] + .8, yaw=180):
        files(site, 2)


def overhead(site):
    for x, is_dead in ((15, True), (27, False)):
        with site.at(x, PLANT.height, 42):
            tubes(site, 4.4, 240, drop=1, is_dead=is_dead)
    with site.at(y=PLANT.height - .7):
        floods(site, [(16, 38), (27, 45)], 110)
    with site.at(0, 0, PLANT.zs[1]):
        for x in (12, 19.6, 27.6):
            caged_bulb(site, x, 4.6, 80, SODIUM, None if x == 12 else "mains")
        battery_lamp(site, 16, 5.6, 60)
        notice(site, 17.6, 2.8, "warning_gas", 1, 1.2)
        plate(site, 30.4, 5.4, "plate_plant")
    with site.at(PLANT.xs[1], 0, PLANT.z, yaw=90):
        caged_bulb(site, 8, 4.4, 60, SODIUM, None)
        battery_lamp(site, -6, 5.6, 60)
        plate(site, 0, 4.9, "plate_theatre")
    with site.at(PLANT.xs[0], 9.6, 50):
        duct(site, PLANT.width, 2)
    with site.at(30, 9.6, 49, yaw=90):
        duct(site, 23, 1.8)
    pipes(site, [(PLANT.xs[0], 8.6, PLANT.zs[1] - .4), (PLANT.xs[1], 8.6, PLANT.zs[1] - .4)], (.36, .24, .24), spread=.8)
    pipes(site, [(PLANT.xs[1] - .4, 9.6, 33), (PLANT.xs[1] - .4, 9.6, PLANT.zs[1])], (.3, .2, .2), spread=.7)
    for z in (34, 42, 50):
        site.box(PLANT.xs, (PLANT.height - .7, PLANT.height), (z - .2, z + .2), STEEL.tinted(.7), skip="YxX")
    for yaw, x, z in ((0, PLANT.x, PLANT.zs[1]), (90, PLANT.xs[1], PLANT.z)):
        with site.at(x, 0, z, yaw=yaw):
            alarm(site, 2, 6.4, 50)


def corridor(site):
    chamber(site, TO_PLANT, [TO_PLANT.doorway(wall, TO_PLANT.z) for wall in "xX"])
    with site.at(TO_PLANT.x, LOWER, TO_PLANT.zs[1]):
        alarm(site, 0, 3.6, 10)


def service(site):
    """The long corridor back to the airlock."""
    chamber(site, SERVICE, [SERVICE.doorway(wall, SERVICE.x) for wall in "zZ"])
    x0, x1 = SERVICE.xs
    for z in (5, 12, 19):
        with site.at(SERVICE.x, SERVICE.height, z, yaw=90):
            tubes(site, 2.6, 34, is_dead=z == 12)
    pipes(site, [(x0 + .25, 4.5, SERVICE.zs[0]), (x0 + .25, 4.5, SERVICE.zs[1])], spread=.36)
    with site.at(x1, 0, 0, yaw=90):
        for z in (-9, -18):
            alarm(site, z, 3.6, 10)
        caged_bulb(site, -12.4, 3.7, 16)
        battery_lamp(site, -5, 3.6, 10)
        plate(site, -21.4, 3.2, "plate_surface", 2.4, .56)
    for z in (6.4, 8.2):
        site.put(suit, x1 - .45, z, yaw=90)
    site.put(gas_bottle, x0 + .6, 15)
    site.put(gas_bottle, x0 + .6, 16)
    for z in (4, 13, 21):
        with site.at(x1 - .13, 0, z, yaw=90):
            site.panel(-.7, .7, .6, 1.5, 0, sprite("vent", METAL_TAG))
    grime.on_ground(site, SERVICE.x, 12, grime.smear(site.rng), 16, 1.8, grime.BLOOD, yaw=86)
    grime.on_ground(site, SERVICE.x, 20, grime.splash(site.rng), 4, 4, grime.BLOOD)


def build(site):
    chamber(site, PLANT, [PLANT.doorway("z", SERVICE.x, y0=-LOWER), PLANT.doorway("X", TO_PLANT.z)], bare_walls="x")
    for part in (corridor, service):
        with site.random_stream(part.__name__):
            part(site)
    with site.at(y=LOWER):
        for part in (machines, upper_floor, overhead):
            with site.random_stream(part.__name__):
                part(site)
