"""Map 6: the forbidden zone. A fence, a gate that nobody guards, and behind it shapes in the fog."""
from itertools import product

import numpy as np

from kit.level.surfaces import BULB, CONCRETE, EARTH, IRON, METAL, NEON_RED, SODIUM
from kit.map.houses import flat_roof, road, ruin, shrub, street_lamp, tree
from kit.map.ink import RED_WAX, Paper
from kit.map.light import Weather
from kit.map.plan import scatter
from kit.map.sheet import draw
from kit.map.towers import cooling_tower, pylon, tower, watcher
from kit.map.view import View
from kit.street import fleet, prison
from kit.street.army import gabions, tank
from kit.street.furniture import fire_drum, watchtower
from kit.street.vehicles import lorry, vehicle

VIEW = View(focus=(0, 0), width=430, bearing=-16, tilt=42)
FENCE = -42                             # its z; the zone lies north of it, the gate at x 0
WEATHER = Weather(sun_direction=(-.4, .8, -.3), sun=(.24, .27, .30), sky=(.42, .46, .50), ground=(.14, .14, .14),
                  air=(.115, .130, .142), mist=.18, mist_height=10, lamps=1.2, fog_bank=(0, FENCE + 6, 0, 1, 62))
WATCHER = 17, 60


def warning_lamp(site, height, power=70):
    site.box((-.4, .4), (height, height + .8), (-.4, .4), BULB.shining(7, NEON_RED), skip="")
    site.lamp((0, height + .5, -2.4), NEON_RED, power)


def mesh(site, length, height):
    """A stretch of fence along x, with wire on top."""
    site.pipe([(0, 0, 0), (0, height, 0), (0, height + 1.2, -1.2)], .17, IRON.tinted(1.6), 4)
    for y, z in ((*((y, 0) for y in np.linspace(.6, height, 7)), (height + .4, -.4), (height + 1.2, -1.2))):
        site.pipe([(0, y, z), (length, y, z)], .045, METAL.tinted(.7), 3)
    for x in np.arange(1.5, length, 1.5):
        site.pipe([(x, 0, 0), (x, height, 0)], .04, METAL.tinted(.6), 3)


def fence(site):
    site.slab(-700, 700, -500, 700, -.05, EARTH.tinted(.52, .56, .54))
    for x, (z, height) in product(range(-330, 330, 6), ((FENCE, 7.5), (FENCE - 12, 5))):
        if abs(x) > 9:
            site.put(mesh, x, z, 6, height)
    for x in (-236, -150, -62, 66, 152, 240):
        site.put(prison.guard_tower, x, FENCE - 5, 15, x in (-62, 152), yaw=180 + site.rng.uniform(-25, 25))
    for x in range(-300, 301, 43):
        with site.at(x, 0, FENCE - 13.5):
            site.box((-1.6, 1.6), (2, 4.2), (-.1, .1), METAL.tinted(.9, .7, .12), skip="")
            warning_lamp(site, 5.4)


def gate(site):
    road(site, (0, -260), (0, 300), 13)
    for x in (-8.4, 8.4):
        with site.at(x, 0, FENCE):
            site.block(3, 10, 4, CONCRETE.tinted(.75), skip="y")
            warning_lamp(site, 10, 130)
    site.box((-8, 8), (8.2, 9.4), (FENCE - .6, FENCE + .6), IRON.tinted(1.3), skip="")
    site.put(prison.bar_fence, -6.8, FENCE, 6.6, 7, yaw=-64)
    for x, z, yaw, thing, *details in (
            (-19, -68, 70, tank, 20), (22, -74, 82, lorry, fleet.ARMY_CAB), (-3, -60, 0, gabions, 3), (9, -63, 20, gabions, 3),
            (-15, -88, 0, fire_drum), (15, -57, 0, watchtower), (-34, -84, 20, guardhouse),
            (4, -92, 110, vehicle, fleet.BURNT_CAR), (2, 4, 95, vehicle, fleet.BURNT_CAR),
            (-26, -100, 40, vehicle, fleet.AMBULANCE), (18, -108, 74, vehicle, fleet.CITY_BUS)):
        site.put(thing, x, z, *details, yaw=yaw, lift=.08)
    for z in (-120, -170, -225):
        site.put(street_lamp, 8, z, 170, yaw=90)


def guardhouse(site):
    site.block(15, 4.4, 8, METAL.tinted(.4, .45, .38), skip="y")
    site.panel(-5, 5, 1.4, 3, -4.06, BULB.shining(1.3, (1, .76, .4)))
    site.lamp((0, 4, -7), SODIUM, 260)
    with site.at(y=4.4):
        flat_roof(site, 15, 8)


def shapes(site):
    for x, z, thing, *details in (
            (-118, 64, cooling_tower), (-64, 92, cooling_tower, 24, 58, .55), (-62, 30, cooling_tower, 9, 46),
            (238, 38, cooling_tower, 20, 50, .4), (*WATCHER, watcher), (176, 110, watcher, 1.5), (-250, 110, watcher, 1.2),
            (-206, 20, pylon), (96, 96, pylon), (128, 8, pylon)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(-20, 20))
    for x, z in site.rng.uniform((-300, -24), (300, 190), (95, 2)):
        if abs(x) > 16 and np.hypot(x - WATCHER[0], z - WATCHER[1]) > 42:
            if site.chance(.6):
                site.put(ruin, x, z, site.rng.uniform(10, 17), 11, 3, yaw=site.rng.uniform(0, 90))
            else:
                site.put(tower, x, z, 13, 13, site.rng.uniform(14, 40), 0, True, yaw=site.rng.uniform(0, 90))


def wild(site):
    scatter(site, tree, 900, (-300, 300), (-250, 200))
    scatter(site, shrub, 1400, (-300, 300), (-250, -50))


def notes(wax):
    x, y = VIEW.point((WATCHER[0], 24, WATCHER[1]))
    wax.ring(x, y, 112, 96)
    wax.cross(569, -40, 34, RED_WAX, width=7)
    wax.arrow((470, -246), (534, -110), colour=RED_WAX, width=6)
    for x in (300, 322, 346):
        wax.stroke([(x, -214), (x + 5, -182)])
    wax.stroke([(290, -190), (362, -206)])


draw("Zone", VIEW, WEATHER, Paper((.94, .98, 1.0), wash=.45, exposure=2.6), (fence, gate, shapes, wild), notes, 88,
     signs=prison.sprites())
