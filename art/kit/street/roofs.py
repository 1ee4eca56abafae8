"""What stands on flat roofs. Flights pass close over it; from the street nobody sees it, since it is low near the eaves.

Each roof lies in its house's frame, at the frame's height.
"""
import numpy as np

from ..level import grime
from ..level.canvas import BLOCK
from ..level.surfaces import BRICK, BULB, CLOTH, CONCRETE, GLASS_TAG, IRON, METAL, METAL_TAG, PLANKS, TUNGSTEN, sprite
from .fittings import bar, posters, washing

COVERINGS = [CONCRETE.tinted(*tint) for tint in ((.60, .61, .65), (.70, .65, .58), (.50, .52, .56), (.64, .50, .43))]
PLEAS = "HELP", "SOS", "ALIVE"
SPACING, EAVES = 4.3, 4.4               # of the places for things, and how far from the street the first row stands
TENTS = (.22, .42, .62), (.62, .3, .14), (.34, .42, .28)


def _meter(site):
    """A fuse box with its cables."""
    site.box((-.4, .3), (1.1, 2), (-.2, 0), METAL.tinted(.6, .64, .6), skip="Z")
    site.pipe([(-.05, 0, -.08), (-.05, 1.1, -.08)], .06, IRON, 3)
    site.pipe([(.1, 2, -.08), (.1, 2.8, -.08)], .05, IRON, 3)
    site.panel(-.4, .3, .8, .95, -.03, sprite("stripes_yellow"))


def _small_window(site):
    site.panel(-.5, .5, 1, 2.3, -.03, sprite(site.pick(("window_broken", "window_bare", "window_smashed"))))
    site.box((-.6, .6), (.88, 1), (-.14, 0), CONCRETE, skip="Z")


def _notices(site):
    posters(site, -.7, 2, .8)


def stair_hut(site):
    site.block(3, 2.8, 3.4, site.pick((BRICK.tinted(.7), CONCRETE.tinted(.8))), skip="yY")
    site.box((-1.7, 1.7), (2.8, 3), (-1.95, 1.9), IRON.tinted(.9))
    site.panel(-.7, .7, .05, 2.5, -1.74, sprite(site.pick(("door_red", "door_green"))))
    for yaw, away in ((90, 1.5), (180, 1.7), (-90, 1.5)):       # flights come so close that bare walls would show
        with site.at(yaw=yaw), site.at(z=-away):
            site.pick((_meter, _small_window, _notices))(site)
    if site.chance(.5):
        site.box((-.2, .2), (2.55, 2.75), (-1.95, -1.7), BULB.shining(3, TUNGSTEN), skip="YZ")
        site.lamp((0, 2.4, -2.4), TUNGSTEN, 26)


def skylight(site):
    site.block(2.5, .5, 3.2, CONCRETE.tinted(.7), skip="yY")
    is_lit = site.chance(.3)
    glass = sprite("lit_blinds", GLASS_TAG).shining(1.3, (1.3, 1.1, .8)) if is_lit else sprite("window_bare", GLASS_TAG)
    for side in (1, -1):
        site.face([(side * 1.3, .5, -side * 1.6), (0, 1.3, -side * 1.6), (0, 1.3, side * 1.6),
                   (side * 1.3, .5, side * 1.6)], glass)
        site.face([(-side * 1.3, .5, -side * 1.6), (0, 1.3, -side * 1.6), (side * 1.3, .5, -side * 1.6)], METAL.tinted(.5))


def cooler(site):
    """Two machines and their duct."""
    fan = sprite("air_conditioner", METAL_TAG)
    for x in (-.95, .95):
        with site.at(x):
            site.block(1.6, 1.2, 1.7, METAL.tinted(.7, .72, .7), skip="yY", front=fan)
            site.slab(-.8, .8, -.85, .85, 1.2, fan)
    site.pipe([(0, .5, .8), (0, .5, 1.9), (2, .5, 1.9)], .34, METAL.tinted(.7), 4)


def vents(site):
    for x in (-1, .1, 1.2):
        with site.at(x, 0, site.rng.normal() * .5):
            site.lathe([(.2, 0), (.2, site.rng.uniform(.6, 1)), (.42, 1), (.02, 1.3)], METAL.tinted(.6), 6)


def tank(site):
    site.block(2, .5, 2, IRON, skip="y")
    site.lathe([(1.2, .5), (1.2, 2.3), (.02, 2.8)], METAL.tinted(.5, .56, .6), 9)


def dish(site):
    bar(site, (0, 0, 0), (0, 1.1, 0), .06)
    with site.at(0, 1.1, 0, yaw=site.rng.uniform(20, 60), pitch=-60):
        for profile in ([(.02, 0), (.55, .1), (.8, .3)], [(.8, .3), (.55, .1), (.02, 0)]):
            site.lathe(profile, METAL.tinted(.8), 8)


def rain_buckets(site):
    """Whoever waits up here has nothing else to drink."""
    for x in np.linspace(-1.6, 1.6, 5):
        with site.at(x, 0, site.rng.uniform(-1.3, 1.3)):
            site.lathe([(.26, 0), (.34, .6)], METAL.tinted(*site.pick(((.5, .2, .16), (.3, .42, .6), (.7, .7, .66)))), 7,
                       lid=IRON.tinted(.5))


def tent(site):
    cloth = CLOTH.tinted(*site.pick(TENTS))
    for side in (-1, 1):
        site.two_sided([(side * 1.5, 0, -1.7), (0, 1.7, -1.7), (0, 1.7, 1.7), (side * 1.5, 0, 1.7)], cloth)
    site.box((-.6, .6), (0, .22), (-1.5, 1.2), CLOTH.tinted(.8, .78, .7), skip="y")
    with site.at(2.1, 0, -.9, yaw=site.rng.random() * 90):
        site.block(.9, .7, .9, sprite("carton"))


def clothes_line(site):
    for x in (-2, 2):
        bar(site, (x, 0, 0), (x, 2.1, 0), .06)
    washing(site, (-2, 2.1, 0), (2, 2.1, 0))


def boards(site):
    """A heap of planks that was to become a bridge to the next roof."""
    for index in range(4):
        with site.at(site.rng.normal() * .2, index * .12, site.rng.normal() * .3, yaw=site.rng.normal() * 12):
            site.box((-1.9, 1.9), (0, .12), (-.22, .22), PLANKS.tinted(site.rng.uniform(.6, 1)), skip="y")


LOW, TALL = (skylight, vents, vents, cooler, rain_buckets, boards), (tank, clothes_line, tent, cooler, skylight, dish, vents)


def _worn(site, width, depth):
    for _ in range(5):
        x, z = site.rng.uniform((1, 1), (width - 1, depth - 1))
        length, breadth = site.rng.uniform(3, 8, 2)
        tone = site.pick(((.45, .44, .42), (1.5, 1.5, 1.45)))
        grime.on_ground(site, x, z, grime.cloud(site.rng), length, breadth, tone)
    for x in np.arange(2.4, width, 2.4):                        # where the strips of felt meet
        grime.on_ground(site, x, depth / 2, grime.worn_stripe(site.rng), depth, .5, (.5, .5, .5), yaw=90)


def flat_roof(site, width, depth):
    is_plea = width > 11 and site.chance(.35)
    with site.detail(8 if is_plea else 4):                      # letters need more
        site.slab(0, width, 0, depth, 0, site.pick(COVERINGS))
    with site.detail(1, solid=False):
        site.box((0, .3), (0, .6), (2.5, depth), BRICK.tinted(.7), skip="y")
        site.box((0, width), (0, .8), (depth - .35, depth), BRICK.tinted(.7), skip="y")
        _worn(site, width, depth)
        columns = max(1, int(width / SPACING))
        places = [((column + .5) * width / columns, EAVES + row * 3.8, row > 0)
                  for column in range(columns) for row in range(2)]
        if is_plea:
            places = [place for place in places if place[2]]
            grime.on_ground(site, width / 2, EAVES - .6, grime.writing(site.pick(PLEAS), BLOCK), 10.5, 4.6, grime.WHITE_PAINT)
        hut = site.rng.integers(columns)
        with site.at((hut + .5) * width / columns, 0, depth - 2.4, yaw=site.pick((0, 0, 90, -90))):
            stair_hut(site)
        for x, z, is_far in places:
            if site.chance(.72):
                with site.at(x, 0, z, yaw=site.pick((0, 90, 180)) + site.rng.normal() * 3):
                    site.pick(TALL if is_far else LOW)(site)
