"""The beach of the last holiday: parasols, a bar, a lookout and boats that nobody took."""
import numpy as np

from kit.level.rooms import railing
from kit.level.surfaces import BULB, CLOTH, TUNGSTEN
from kit.map.houses import gable
from kit.map.shore import canoe, jetty
from kit.street.fittings import bar
from kit.street.furniture import bin_bags, body_bag, carton, dustbin, fire_drum, pallet, tyre

from assets.levels.island._things import BARK, RED, TEAL, THATCH, WHITE, WOOD, boat, palm, parasol, rock, swaying_palm, torch


def beach_bar(site):
    """Open towards -z, under a roof of straw."""
    site.box((-5, 5), (0, .3), (-3, 3), WOOD.tinted(.8), skip="y")
    for x in (-4.6, 4.6):
        for z in (-2.6, 2.6):
            bar(site, (x, 0, z), (x, 4.4, z), .16, BARK)
    site.box((-4.4, 4.4), (.3, 2.1), (-2.4, -1.9), TEAL, skip="y")
    site.box((-4.8, 4.8), (2.1, 2.25), (-2.8, -1.6), WOOD)
    site.box((-4.6, 4.6), (.3, 4.2), (2.5, 2.7), WOOD.tinted(.8), skip="y")
    for y in (1.6, 2.5, 3.4):
        site.box((-4, 4), (y, y + .08), (2, 2.5), WOOD)
        for x in np.arange(-3.8, 3.9, .42):
            if site.chance(.7):
                with site.at(x, y + .08, 2.2), site.detail(2, solid=False):
                    tint = site.pick(((.2, .5, .25), (.55, .3, .12), (.7, .75, .8), (.6, .12, .1)))
                    site.lathe([(.09, 0), (.09, .34), (.03, .42), (.03, .6)], BULB.tinted(*tint), 5)
    with site.at(y=4.3):
        gable(site, 10, 6, 2.3, THATCH, WOOD.tinted(.7), 1)
    for x in (-3, -1, 1.2, 3.1):
        with site.at(x, .3, -3.9):
            site.lathe([(.34, 0), (.08, .1), (.08, 1.2), (.36, 1.25)], WOOD.tinted(.7), 7, lid=WOOD)
    with site.circuit("torches"):
        for x in (-3, 0, 3):
            with site.at(x, 3.5, -2):
                site.lathe([(.02, .5), (.2, .3), (.2, 0), (.02, -.1)], BULB.shining(2.4, TUNGSTEN), 7)
                site.lamp((0, -.5, -.6), TUNGSTEN, 26, at_dusk=1)
    site.obstacle(10.6, 6.6, 5)


def lookout(site):
    """The lifeguard's: a hut on legs that looks towards -z."""
    for x in (-1.8, 1.8):
        for z in (-1.6, 1.6):
            bar(site, (x * 1.25, -.3, z * 1.25), (x, 4.4, z), .15, WHITE)
        bar(site, (x * 1.2, .8, -2), (x, 4.2, 1.6), .08, WHITE)
    site.box((-2.3, 2.3), (4.3, 4.5), (-3.2, 2.1), WOOD)
    with site.at(0, 4.5, .4):
        site.box((-1.9, 1.9), (0, 1.2), (-1.6, 1.6), RED, skip="yz")
        site.box((-1.9, 1.9), (1.2, 2.9), (1.5, 1.6), WHITE, skip="y")
        site.box((-1.9, -1.8), (1.2, 2.9), (-.4, 1.6), WHITE, skip="y")
        site.box((1.8, 1.9), (1.2, 2.9), (-.4, 1.6), WHITE, skip="y")
        site.face([(-2.4, 2.7, -2.4), (-2.4, 3.5, 2), (2.4, 3.5, 2), (2.4, 2.7, -2.4)], RED)
        site.face([(-2.4, 2.7, -2.4), (2.4, 2.7, -2.4), (2.4, 3.5, 2), (-2.4, 3.5, 2)], WOOD.tinted(.6))
    railing(site, [(-2.2, 4.5, -1.4), (-2.2, 4.5, -3.1), (2.2, 4.5, -3.1), (2.2, 4.5, -1.4)], WHITE)
    for step in range(9):
        site.box((-.7, .7), (step * .5, step * .5 + .1), (4.4 - step * .26, 4.7 - step * .26), WOOD)
    bar(site, (2.2, 4.5, 2), (2.2, 11, 2), .07, WHITE)
    site.obstacle(5, 5, 4)


def surfboards(site):
    for number, tint in enumerate(((.9, .5, .2), (.2, .6, .7), (.9, .85, .7), (.75, .2, .2))):
        with site.at(number * 1.1, 0, 0, roll=site.rng.normal() * 4, pitch=12), site.detail(4):
            outline = [(-.05, 0), (-.42, .9), (-.45, 2.4), (-.26, 3.7), (0, 4.3), (.26, 3.7), (.45, 2.4), (.42, .9), (.05, 0)]
            site.two_sided([(x, y, 0) for x, y in outline], CLOTH.tinted(*tint))
    bar(site, (-.8, 2.2, .5), (4.2, 2.2, .5), .1, BARK)
    for x in (-.8, 4.2):
        bar(site, (x, 0, .5), (x, 2.8, .5), .12, BARK)
    with site.at(1.7, 0, .2):
        site.obstacle(5.4, 1.2, 3)


def net(site):
    for x in (-5, 5):
        bar(site, (x, 0, 0), (x, 4.2, 0), .1, WOOD)
    with site.detail(1, solid=False):
        for y in np.linspace(2.4, 4, 5):
            bar(site, (-5, y, 0), (5, y - .1, 0), .02, CLOTH)
        for x in np.arange(-4.5, 5, .9):
            bar(site, (x, 2.4, 0), (x, 3.95, 0), .02, CLOTH)


def holiday(site):
    for x, z, tint in ((-18, -7, (.85, .30, .22)), (-9, -10, (.20, .50, .62)), (2, -12, (.90, .66, .22)),
                       (19, -10, (.85, .30, .22)), (29, -6, (.20, .50, .62)), (-23, 6.4, (.90, .66, .22)),
                       (34, -12, (.3, .6, .4))):
        site.put(parasol, x, z, *tint, yaw=180 + site.rng.normal() * 12)
    site.put(beach_bar, 24, 10.2)
    site.put(lookout, -7, 3)
    site.put(surfboards, 32, 11.6)
    site.put(net, 10, 1.5, yaw=78)
    for x, z, yaw, paint in ((-24, -12, 20, TEAL), (14, -13.2, -32, RED.tinted(.9)), (38, -9, 64, WHITE)):
        site.put(boat, x, z, paint, yaw=yaw)
    with site.at(-13, -.3, -14):
        jetty(site, 30)
    for x, z, yaw in ((-18, -26, 14), (-8.6, -31, -20)):
        with site.at(x, -.2, z, yaw=yaw):
            canoe(site)


def left_behind(site):
    for thing, x, z, *details in ((fire_drum, 16, 4), (dustbin, 30.5, 5), (bin_bags, 31.8, 6, 3), (carton, 18, 7),
                                  (carton, -3, 8), (pallet, -12, 8), (tyre, 6, -8), (body_bag, 5, 5), (body_bag, 7, 6.4),
                                  (body_bag, -14, -2)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    for x, z in ((-1, 12), (17, 14), (-26, 8), (40.5, -1), (40.5, 10.2)):
        site.put(torch, x, z)


def nature(site):
    for x, z, size, high in ((44, -6, 3.4, 1.6), (46, 13, 3.6, 1.7), (-30, -14, 3, 1), (38, 13.6, 2, 1.1), (41, -20, 1.6, .8),
                             (-34, -20, 3.4, 1.1), (4, -27, 1.8, .8), (27, -34, 2.4, .9)):
        site.put(rock, x, z, size, high, z > -15 and x > -29)
    for x, z, high in ((-25, 11, 10), (-16, 12.6, 8), (-4, 14.6, 11), (1.4, 9.4, 7.4), (15, 12.6, 9.5), (34, 8, 10.5),
                       (-27, -3, 8.4), (37, 2.5, 7), (14.6, 16, 12)):
        site.put(palm, x, z, high, yaw=200 + site.rng.normal() * 60)
    for x, z in ((-12, 9.6), (36.6, -3.2)):
        site.put(swaying_palm, x, z)


def build(site):
    for part in (holiday, left_behind, nature):
        with site.random_stream(part.__name__):
            part(site)
