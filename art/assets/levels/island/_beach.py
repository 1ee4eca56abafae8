"""The beach of the last holiday: parasols, a bar, a lookout, and the ducks of a race that nobody won."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import BULB, METAL, TUNGSTEN, sprite
from kit.map.shore import jetty
from kit.street.fittings import bar
from kit.street.furniture import bin_bags, body_bag, dustbin, fire_drum, paper

from assets.levels.island._gear import (ball, barrels, camp, castle, cool_box, fish_boxes, ice_cart, lifebuoy, litter, lounger,
                                        parasol, podium, pots, sandals, spilt, towel, volleyball_net)
from assets.levels.island._signs import notice_board, pinned, plate, post, signpost
from assets.levels.island._things import BARK, RED, TEAL, WHITE, WOOD, YELLOW, boat, palm, rock, swaying_palm, torch
from assets.levels.island._village import straw_roof


def beach_bar(site):
    """Open towards -z, under a roof of straw."""
    site.box((-5, 5), (0, .3), (-3, 3), WOOD.tinted(.8), skip="y")
    for x in (-4.6, 4.6):
        for z in (-2.6, 2.6):
            bar(site, (x, 0, z), (x, 4.4, z), .16, BARK)
    for x in np.arange(-4.4, 4.3, .8):                      # the counter, of planks on end
        site.box((x, x + .76), (.3, 2.1), (-2.4, -1.9), site.pick((TEAL, TEAL, TEAL.tinted(.8), WOOD)), skip="y")
    site.box((-4.8, 4.8), (2.1, 2.25), (-2.8, -1.6), WOOD)
    with site.at(z=-2.42), site.detail(8):
        pinned(site, ("menu_drinks", "menu_food", "race"), 1.3, .5, -2.6)
        pinned(site, ("note_boat", "missed_cook"), 1.2, .55, 2.6)
        for x, colour in ((1, grime.BLOOD), (-.4, grime.OLD_BLOOD)):
            grime.on_wall(site, x, 1.1, grime.splash(site.rng), 2, 1.8, colour)
    site.box((-4.6, 4.6), (.3, 4.2), (2.5, 2.7), WOOD.tinted(.62), skip="y")
    for y in (1.6, 2.5, 3.4):
        site.box((-4, 4), (y, y + .08), (2, 2.5), WOOD)
        for x in np.arange(-3.8, 3.9, .42):
            if site.chance(.7):
                with site.at(x, y + .08, 2.2), site.detail(2, solid=False):
                    tint = site.pick(((.12, .26, .15), (.36, .20, .10), (.42, .46, .50), (.34, .10, .08)))
                    site.lathe([(.09, 0), (.09, .36), (.03, .6)], METAL.tinted(*tint), 4)
    with site.at(y=4.3):
        straw_roof(site, 10, 6, 2.6)
    with site.at(0, 4.15, -3.3), site.detail(8):
        site.box((-3.1, 3.1), (-.05, .95), (-.1, .02), WOOD.tinted(.6), skip="", front=sprite("bar_name"))
        with site.at(3.9, -1.2, .2, roll=-5):
            site.box((-.95, .95), (0, .5), (-.05, .05), WOOD.tinted(.6), skip="", front=sprite("bar_open"))
    for x, falls in ((-3, 0), (-1, 0), (1.2, 1), (3.1, 0)):
        with site.at(x, .3 * (1 - falls) + .36 * falls, -3.9 - falls * .8, yaw=x * 20, pitch=84 * falls):
            site.lathe([(.34, 0), (.08, .1), (.08, 1.2), (.36, 1.25), (.36, 1.34)], WOOD.tinted(.7), 8, lid=RED)
    with site.circuit("torches"):
        for x in (-3, 0, 3):
            with site.at(x, 3.5, -2):
                site.lathe([(.02, -.1), (.2, 0), (.2, .3), (.02, .5)], BULB.shining(2.4, TUNGSTEN), 7)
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
        for x in np.arange(-1.9, 1.8, .76):
            site.box((x, x + .72), (0, 1.2), (-1.6, -1.5), RED.tinted(site.rng.uniform(.8, 1)), skip="y")
        for x in (-1.9, 1.8):
            site.box((x, x + .1), (0, 1.2), (-1.5, 1.6), RED, skip="y")
            site.box((x, x + .1), (1.2, 2.9), (-.4, 1.6), WHITE, skip="y")
        site.box((-1.8, 1.8), (0, 2.9), (1.5, 1.6), WHITE, skip="yxX")
        site.face([(-2.4, 2.7, -2.4), (-2.4, 3.5, 2), (2.4, 3.5, 2), (2.4, 2.7, -2.4)], RED)
        site.face([(-2.4, 2.7, -2.4), (2.4, 2.7, -2.4), (2.4, 3.5, 2), (-2.4, 3.5, 2)], WOOD.tinted(.6))
        with site.at(z=-1.62), site.detail(8):
            plate(site, "lifeguard", 2.6, .52, .62)
            plate(site, "no_lifeguard", 1.5, .56, .05, .2, -.02, -6)
            grime.on_wall(site, -1.2, .6, grime.splash(site.rng), 1.6, 1.4, grime.BLOOD)
    railing(site, [(-2.2, 4.5, -1.4), (-2.2, 4.5, -3.1), (2.2, 4.5, -3.1), (2.2, 4.5, -1.4)], WHITE)
    for step in range(9):
        site.box((-.7, .7), (step * .5, step * .5 + .1), (4.4 - step * .26, 4.7 - step * .26), WOOD)
    for x in (-.7, .7):
        bar(site, (x, 0, 4.7), (x, 4.5, 2.4), .06, WOOD.tinted(.7))
    bar(site, (2.2, 4.5, 2), (2.2, 11, 2), .07, WHITE)
    with site.at(-2.3, 2.6, -2.3):
        lifebuoy(site)
    with site.at(1.2, 1.3, -2.2), site.detail(8):
        plate(site, "beach_flags", 1.2, 1.55, roll=3)
    site.obstacle(5, 5, 4)


def surfboards(site):
    for number, tint in enumerate(((.60, .36, .15), (.16, .36, .42), (.62, .56, .46), (.50, .17, .14))):
        with site.at(number * 1.1, 0, 0, roll=site.rng.normal() * 4, pitch=12), site.detail(6):
            outline = [(-.05, 0), (-.42, .9), (-.45, 2.4), (-.26, 3.7), (0, 4.3), (.26, 3.7), (.45, 2.4), (.42, .9), (.05, 0)]
            site.face([(x, y, -.05) for x, y in outline], METAL.tinted(*tint))
            site.face([(x, y, .05) for x, y in outline][::-1], METAL.tinted(*tint))
            for (xa, ya), (xb, yb) in zip(outline, outline[1:]):
                site.face([(xa, ya, .05), (xb, yb, .05), (xb, yb, -.05), (xa, ya, -.05)], WHITE)
            site.panel(-.05, .05, .1, 4.1, -.06, METAL.tinted(.72, .68, .6))
    bar(site, (-.8, 2.2, .5), (4.2, 2.2, .5), .1, BARK)
    for x in (-.8, 4.2):
        bar(site, (x, 0, .5), (x, 2.8, .5), .12, BARK)
    with site.at(1.7, 0, .2):
        site.obstacle(5.4, 1.2, 3)


def finish(site):
    """Of the race: a banner on two poles, and flags on a string."""
    with site.detail(5):
        for x in (-4, 4):
            bar(site, (x, -.6, 0), (x, 5.2, 0), .1, BARK)
        with site.at(0, 4.1, 0, roll=-2):
            site.two_sided([(-3.9, 0, 0), (-3.9, 1, 0), (3.9, .9, 0), (3.9, -.1, 0)], RED)
            site.panel(-2.6, 2.6, 0, .86, -.04, sprite("race_finish"))
    with site.detail(1, solid=False):
        for x in np.arange(-7.6, 8, .8):
            y = 5.1 - .9 * np.sin((x + 8) / 16 * np.pi) + .3 * abs(x) / 4
            site.two_sided([(x, y, .1), (x + .5, y, .1), (x + .25, y - .55, .16)], site.pick((RED, TEAL, YELLOW, WHITE)))
    for x in (-4, 4):
        with site.at(x):
            site.obstacle(.3, .3)


def holiday(site):
    for x, z, tint, torn in (
            (-18, -7, (.54, .22, .17), False), (-9, -10, (.18, .33, .40), False), (2, -12, (.60, .44, .18), True),
            (19, -10, (.54, .22, .17), False), (29, -6, (.18, .33, .40), True), (-23, 6.4, (.60, .44, .18), False),
            (34, -12, (.24, .38, .28), False)):
        site.put(parasol, x, z, *tint, torn, yaw=180 + site.rng.normal() * 12)
    site.put(beach_bar, 24, 10.2)
    site.put(lookout, -7, 3)
    site.put(surfboards, 32, 11.6)
    site.put(volleyball_net, 10, 1.5, yaw=78)
    site.put(finish, 9, -14.6, yaw=4)
    site.put(podium, -7.6, 12.2, yaw=14)
    site.put(ice_cart, -14.4, -5.8, yaw=70)
    for x, z, yaw, paint, name in ((-24, -12, 20, TEAL, "boat_ann"), (14, -13.2, -32, RED.tinted(.9), "boat_hope"),
                                   (38, -9, 64, WHITE, "boat_gull")):
        site.put(boat, x, z, paint, 6.4, name, yaw=yaw)
    with site.at(-13, -.3, -14):
        jetty(site, 30)


def left_behind(site):
    for thing, x, z, *details in ((fire_drum, 28.4, 5.4), (dustbin, 30.5, 5), (bin_bags, 31.8, 6, 3), (barrels, 30.4, 12.6),
                                  (fish_boxes, -12.4, 11.6), (body_bag, 5, 5), (body_bag, 7, 6.4), (body_bag, -14, -2),
                                  (pots, -25, 9.2)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    site.put(camp, 39.6, 11.4, yaw=-30)
    for thing, spots in (
            (towel, ((-12, 0), (-4, -5), (0, -6), (4, 8), (17, -3), (22, -8), (27, 1), (35, -1), (-20, 1.6), (9, -9), (31, -9))),
            (sandals, ((-11, 1.6), (-3, -3.6), (17.8, -1.4), (28.4, .6), (-19, 2.8), (33.8, -2))),
            (litter, ((-6, -3), (15, 2.6), (20, 5.4), (26, 3.6), (36, 4), (-21, -4), (3, 1))),
            (cool_box, ((-10.4, 7.6), (25.6, -9.4), (-20, 9), (33.4, 3.4))), (ball, ((1.6, 3.4), (12.6, -1.6), (-22, -8.6))),
            (castle, ((-19.6, -11.6), (-4.6, -12.6))), (lounger, ((-5.4, -9), (13, -10.6), (37, -4.6))),
            (paper, ((-9, 6), (12, 4), (21, 2), (33, 7), (-23, 3), (6, -4)))):
        for x, z in spots:
            site.put(thing, x, z, yaw=site.rng.uniform(0, 360))
    for x, z, count, reach in ((8, -14, 16, 9), (-14, -12.6, 6, 7), (31, -13, 5, 7), (2, -3, 4, 8)):
        spilt(site, x, z, count, reach)
    for x, z in ((-1, 12), (17, 14), (-26, 8), (40.5, -1), (40.5, 10.2)):
        site.put(torch, x, z)


def signs(site):
    for x, z, yaw, name in ((-13.4, -11.8, 176, "warning_swim"), (27.6, -13.6, 10, "warning_jelly"), (-15.8, 9.4, -50, "race"),
                            (37.6, 12, 60, "hire_boats"), (-24.6, -5, -90, "tides")):
        site.put(post, x, z, name, yaw=yaw)
    site.put(notice_board, -3.2, 12.8, "island_map", "missed_twins", "poster_dive", "note_wait", yaw=-8)
    site.put(signpost, 3.6, 13.4, "arrow_village", "arrow_light", "arrow_home", yaw=-10)


def nature(site):
    for x, z, size, high in ((44, -6, 3.4, 2.6), (45.2, 13.4, 2.8, 2.6), (-30, -14, 3, 1.6), (38, 13.6, 2, 1.6),
                             (41, -20, 1.6, .8), (-34, -20, 3.4, 1.1), (4, -27, 1.8, .8), (27, -34, 2.4, .9)):
        site.put(rock, x, z, size, high, z > -15 and x > -29)
    for x, z, high in ((-25, 11, 10), (-16, 12.6, 8), (-4, 14.6, 11), (1.4, 9.4, 7.4), (15, 15, 9.5), (34, 8, 10.5),
                       (-27, -3, 8.4), (37, 2.5, 9.6), (14.6, 16, 12)):
        site.put(palm, x, z, high, yaw=200 + site.rng.normal() * 60)
    for x, z in ((-12, 9.6), (36.6, -3.2)):
        site.put(swaying_palm, x, z)


def build(site):
    for part in (holiday, left_behind, signs, nature):
        with site.random_stream(part.__name__):
            part(site)
