"""The plant: fans, generators and a transformer that has had enough. A stair leads back up to the airlock."""
import numpy as np

from kit.level import grime
from kit.level.rooms import gallery, pillar, railing, stair_run, stairs
from kit.level.surfaces import BULB, CONCRETE, IRON, METAL_TAG, sprite
from kit.street.furniture import body_bag, rubble

from assets.levels.laboratory._plan import LOWER, PLANT, SERVICE, TO_PLANT
from assets.levels.laboratory._things import (CEILING, DARK, ENAMEL, RED, STEEL, alarm, chamber, duct, gas_bottle, pipes, server,
                                              suit, tubes, waste_drum)

BALCONY = 32
FANS, FAN_HEIGHT, FAN_RADIUS = (36.5, 45.5), 5.2, 2.9       # their z in the western wall
GENERATORS = (22, 35), (24, 47.4)


def fan_housing(site):
    """A ring in the wall, and light behind it. The blades are a model that turns. Faces -z."""
    with site.at(y=FAN_HEIGHT, pitch=-90), site.detail(5):
        site.lathe([(FAN_RADIUS + .7, 0), (FAN_RADIUS + .6, .9), (FAN_RADIUS + .1, .9), (FAN_RADIUS, .1)], STEEL, 22)
    ring = np.arange(0, 2 * np.pi, np.pi / 10)
    site.face([(np.sin(turn) * FAN_RADIUS, FAN_HEIGHT + np.cos(turn) * FAN_RADIUS, -.06) for turn in ring],
              BULB.shining(1.1, (.60, .78, .92)))
    for angle in (0, 60, 120):
        with site.at(y=FAN_HEIGHT, roll=angle + 30), site.detail(2):
            site.box((-FAN_RADIUS - .1, FAN_RADIUS + .1), (-.06, .06), (-.98, -.9), DARK.tinted(1.4), skip="xX")
    site.lamp((0, FAN_HEIGHT, -2.4), (.62, .82, 1), 100, aim=(0, -.3, -1), cone=70, at_dusk=1)


def generator(site):
    """It hums, whatever has become of the lamps."""
    with site.detail(5):
        site.block(6.4, .6, 3.4, CONCRETE.tinted(.7), skip="y")
        site.box((-2.8, .4), (.6, 3.5), (-1.3, 1.3), ENAMEL.tinted(.72, .76, .8), skip="y")
        for yaw, x in ((0, -1.2), (180, 1.2)):
            with site.at(yaw=yaw):
                site.box((x - 1.4, x + 1.4), (1, 3.1), (-1.36, -1.3), DARK, skip="Z", front=sprite("vent", METAL_TAG))
        with site.at(-2.82, yaw=90):
            site.panel(-1, 1, .9, 2.3, 0, sprite("vent", METAL_TAG))
            site.panel(-.45, .45, 2.5, 3.2, 0, sprite("biohazard", METAL_TAG))
        with site.at(.4, 2, 0, roll=-90):
            site.lathe([(1.25, 0), (1.25, 2), (1.1, 2.3), (.5, 2.36), (.45, 2.6)], STEEL.tinted(.7), 18, lid=IRON)
            for y in np.arange(.2, 2, .36):
                site.lathe([(1.25, y), (1.38, y + .05), (1.38, y + .12), (1.25, y + .17)], RED if y > 1.5 else DARK, 16)
        for x in (-2.2, -.2):
            site.pipe([(x, 3.4, 0), (x, PLANT.height, 0)], .3, STEEL, 8)
            site.pipe([(x, 5.6, 0), (x, 5.9, 0)], .4, RED, 8)
    for x in (-2.2, -1.7, -1.2):
        site.panel(x - .14, x + .14, 3.15, 3.4, -1.33, BULB.shining(2, (1, .2, .1) if x < -2 else (.3, 1, .5)))
    site.lamp((-1.6, 3, -2), (.5, 1, .7), 5, at_dusk=1)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 10, 7, grime.OIL)
    site.obstacle(6.4, 3.4, 4)


def transformer(site):
    """From its torn insulators sparks jump."""
    with site.detail(5):
        site.block(3.4, 3.6, 2.2, STEEL.tinted(.8), skip="y")
        for x in np.arange(-1.5, 1.6, .5):
            site.box((x - .08, x + .08), (.4, 3.2), (-1.5, -1.1), STEEL.tinted(.6), skip="Z")
        for x in (-1.1, 0, 1.1):
            site.lathe(np.array([(.2, 3.6), (.34, 3.75), (.18, 3.85), (.32, 4), (.16, 4.1), (.28, 4.25), (.08, 4.4), (.06, 4.9)])
                       + (0, 0), ENAMEL.tinted(.6, .3, .2), 8)
    with site.at(0, 1.2, -1.56):
        site.panel(-.5, .5, 0, .9, 0, sprite("biohazard", METAL_TAG))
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
    for x, z in ((9.2, 50.8), (10.3, 51), (11.4, 50.8)):
        site.put(gas_bottle, x, z)
    for x, z in ((13.4, 50.6), (14.8, 51), (9.4, 33.4)):
        site.put(waste_drum, x, z)
    site.put(rubble, 16, 43.6, 3.4, 3, 14)
    site.put(body_bag, 29.4, 42.4, yaw=20)
    grime.on_ground(site, 30, 40, grime.smear(site.rng), 10, 2, grime.BLOOD, yaw=8)


def upper_floor(site):
    height = -LOWER
    with site.detail(6):
        gallery(site, *PLANT.xs, PLANT.zs[0], BALCONY, height, ENAMEL.tinted(.5, .53, .57))
    with site.at(14, 0, BALCONY + stair_run(height), yaw=180):
        stairs(site, 4, height, STEEL)
    railing(site, [(PLANT.xs[0], height, BALCONY - .1), (12, height, BALCONY - .1)], STEEL)
    railing(site, [(16, height, BALCONY - .1), (PLANT.xs[1], height, BALCONY - .1)], STEEL)
    for x in (20, 28):
        with site.at(x, 0, BALCONY - .8):
            pillar(site, .8, height - .6, ENAMEL.tinted(.8))
    with site.at(20, height - .62, 29):
        tubes(site, 3, 26)
    for x in (28, 29.8, 31.6):
        site.put(server, x, PLANT.zs[0] + .85, yaw=180, lift=height)


def overhead(site):
    for x in (15, 27):
        with site.at(x, PLANT.height, 42):
            tubes(site, 4.4, 90, drop=1)
    with site.at(PLANT.xs[0], 9.6, 50):
        duct(site, PLANT.width, 2)
    with site.at(30, 9.6, 49, yaw=90):
        duct(site, 23, 1.8)
    pipes(site, [(PLANT.xs[0], 8.6, PLANT.zs[1] - .4), (PLANT.xs[1], 8.6, PLANT.zs[1] - .4)], (.36, .24, .24), spread=.8)
    pipes(site, [(PLANT.xs[1] - .4, 9.6, 33), (PLANT.xs[1] - .4, 9.6, PLANT.zs[1])], (.3, .2, .2), spread=.7)
    for z in (34, 42, 50):
        site.box(PLANT.xs, (PLANT.height - .7, PLANT.height), (z - .2, z + .2), CEILING.tinted(.7), skip="YxX")
    for yaw, x, z in ((0, PLANT.x, PLANT.zs[1]), (90, PLANT.xs[1], PLANT.z)):
        with site.at(x, 0, z, yaw=yaw):
            alarm(site, 2, 6.4, 80)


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
            tubes(site, 2.6, 13)
    pipes(site, [(x0 + .25, 4.5, SERVICE.zs[0]), (x0 + .25, 4.5, SERVICE.zs[1])], spread=.36)
    with site.at(x1, 0, 0, yaw=90):
        for z in (-9, -18):
            alarm(site, z, 3.6, 12)
    for z in (6.4, 8.2):
        site.put(suit, x1 - .45, z, yaw=90)
    site.put(gas_bottle, x0 + .6, 15)
    site.put(gas_bottle, x0 + .6, 16)
    for z in (4, 13, 21):
        with site.at(x1 - .02, 0, z, yaw=90):
            site.panel(-.7, .7, .6, 1.5, 0, sprite("vent", METAL_TAG))
    grime.on_ground(site, SERVICE.x, 12, grime.smear(site.rng), 16, 1.8, grime.BLOOD, yaw=86)
    grime.on_ground(site, SERVICE.x, 20, grime.splash(site.rng), 4, 4, grime.BLOOD)


def build(site):
    chamber(site, PLANT, [PLANT.doorway("z", SERVICE.x, y0=-LOWER), PLANT.doorway("X", TO_PLANT.z)])
    for part in (corridor, service):
        with site.random_stream(part.__name__):
            part(site)
    with site.at(y=LOWER):
        for part in (machines, upper_floor, overhead):
            with site.random_stream(part.__name__):
                part(site)
