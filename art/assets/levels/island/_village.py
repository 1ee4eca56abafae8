"""The fishermen's village behind its palisade, and the grove of palms that leads to it."""
import numpy as np

from kit.level import grime
from kit.level.relief import scatter
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BULB, CORRUGATED, FLAME, PLANKS, TUNGSTEN, sprite
from kit.street.fittings import bar, washing
from kit.street.furniture import body_bag, fire_drum, paper, pallet
from kit.street.houses import Opening

from assets.levels.island._gear import (barrels, cool_box, fish_boxes, floats, hammock, hanging_net, lifebuoy, litter, oars, pots,
                                        sandals, spilt)
from assets.levels.island._ground import PLACES, RAVINE, RISE, STEEP_PATH, height, kinds, trodden
from assets.levels.island._signs import notice_board, pinned, plate, post, signpost
from assets.levels.island._things import (BARK, RED, ROPE, TEAL, THATCH, WHITE, WOOD, YELLOW, boat, fern, low_wall, palm, rock,
                                          swaying_palm, torch)

FLOOR = 1.0                             # of a hut, above the ground
GATE = 70


def straw_roof(site, width, depth, rise, over=1.2):
    """Two layers over the frame's origin, the ridge along x, with a fringe along the eaves."""
    half, end = depth / 2 + over, width / 2 + over
    for lift, short in ((0, 0), (.3, .42)):
        slope, straw = np.hypot(half - short, rise), THATCH.tinted(site.rng.uniform(.82, 1))
        for side in (-1, 1):
            corners = [(-end + short, lift + rise * short / half, side * (half - short)), (-end + short * .4, lift + rise, 0),
                       (end - short * .4, lift + rise, 0), (end - short, lift + rise * short / half, side * (half - short))]
            uv = [(0, 0), (0, slope), (end * 2, slope), (end * 2, 0)]
            site.face(corners[::-side], straw, uv[::-side])
            if not lift:
                site.face([(x, y - .02, z) for x, y, z in corners[::side]], WOOD.tinted(.62))
    for side in (-1, 1):
        site.face([(side * width / 2, y, z) for y, z in ((0, -depth / 2), (rise * .86, 0), (0, depth / 2))][::side],
                  WOOD.tinted(.8))
    site.pipe([(-end, rise + .34, 0), (0, rise + .26, 0), (end, rise + .34, 0)], .24, THATCH.tinted(.7), 6)
    with site.detail(2, solid=False):
        for side in (-1, 1):
            for x in np.arange(-end, end - .3, .8):
                drop = site.rng.uniform(.3, .85)
                site.two_sided([(x, .04, side * half), (x + .8, .04, side * half),
                                (x + site.rng.uniform(.2, .6), -drop, side * (half + .12))],
                               THATCH.tinted(site.rng.uniform(.6, .9)))


def hut(site, width=7.0, depth=6.0, wall=WOOD, door=TEAL, name=None, papers=()):
    """On posts, with its porch towards -z. Its walls are mended with whatever the sea brought."""
    tall, front = 3.9, -depth / 2
    for x in (-width / 2 + .3, width / 2 - .3):
        for z in (front - 1.9, front, depth / 2 - .3):
            bar(site, (x, -.6, z), (x, FLOOR if z > front else FLOOR + tall, z), .17, BARK)
    site.box((-width / 2 - .2, width / 2 + .2), (FLOOR - .22, FLOOR), (front - 2.2, depth / 2 + .1), WOOD.tinted(.85))
    with site.at(y=FLOOR):
        window = Opening(width * .14, width * .14 + 1.5, 1.3, 2.7, None)
        entry = Opening(-width * .3, -width * .3 + 1.7, 0, 3, None)
        with site.at(z=front), site.detail(8):
            pierced_wall(site, -width / 2, width / 2, 0, tall, wall, [entry, window])
            for hole in (entry, window):
                site.box((hole.x0, hole.x1), (hole.y0, hole.y1), (0, .3), WOOD.tinted(.5), "zZ" if hole.y0 else "yzZ",
                         inward=True)
            with site.circuit("torches"):
                site.panel(entry.x0, entry.x1, entry.y0, entry.y1, .3, BULB.tinted(.34, .24, .16).shining(.55, TUNGSTEN))
                if site.chance(.5):
                    site.panel(window.x0, window.x1, window.y0, window.y1, .3, BULB.tinted(.34, .24, .16).shining(.55, TUNGSTEN))
                else:
                    site.panel(window.x0, window.x1, window.y0, window.y1, .12, sprite("boarded"))
            shutter = sprite({TEAL: "shutter_teal", RED: "shutter_red"}.get(door, "shutter_white"))
            for x, hangs in ((window.x0 - .74, 0), (window.x1 + .04, site.pick((0, -9)))):
                with site.at(x, 1.2, -.06, roll=hangs):
                    site.box((0, .7), (0, 1.6), (-.05, .05), door.tinted(.7), skip="Z", front=shutter)
            with site.at(entry.x0, 0, -.04, yaw=-38):
                site.box((-1.6, 0), (.05, 2.95), (-.05, .05), door.tinted(.7), skip="y",
                         front=sprite("door_green" if door == TEAL else "door_red"))
            _patches(site, -width / 2, width / 2, tall, entry, window)
            if name:
                plate(site, name, 2.5, .62, 3.12, window.x0 - .2, roll=site.rng.normal() * 2)
            if papers:
                pinned(site, papers, y=1.4, x=(entry.x1 + window.x0 - .7) / 2)
        site.box((-width / 2, width / 2), (0, tall), (front, depth / 2), wall.tinted(.9), skip="zyY")
        for yaw, out in ((90, width / 2), (-90, width / 2)):
            with site.at(yaw=yaw), site.at(z=-out):
                _patches(site, -depth / 2, depth / 2, tall)
                grime.on_wall(site, 0, 1, grime.cloud(site.rng), depth, 2, (.52, .54, .44))
        with site.at(y=tall), site.random_stream("roof"):
            straw_roof(site, width, depth + 1.4, 2.9)
        for x in (-width / 2 + .2, width / 2 - .2):
            bar(site, (x, 1.1, front - 2), (x, 1.1, front), .07, BARK)
        bar(site, (entry.x1 + .4, 1.1, front - 2), (width / 2 - .2, 1.1, front - 2), .07, BARK)
        with site.at(entry.x1 + .5, .4, front - 2.06):
            hanging_net(site, width / 2 - entry.x1 - .8, 1)
        with site.circuit("torches"), site.at(entry.x1 + .5, 2.9, front - .4):
            site.lathe([(.02, -.08), (.17, 0), (.17, .25), (.02, .4)], BULB.shining(2.6, TUNGSTEN), 6)
            site.lamp((0, -.3, -.5), TUNGSTEN, 34, at_dusk=1)
    for step in range(3):
        site.box((entry.x0 - .1, entry.x1 + .1), (0, FLOOR - .28 * (step + 1)),
                 (front - 2.6 - step * .4, front - 2.2 - step * .4), WOOD, skip="yZ")
    with site.at(0, 0, -1.2):
        site.obstacle(width + .6, depth + 3, 6)


def _patches(site, x0, x1, tall, *holes):
    """Tin and planks over what has rotted, on a wall that faces -z."""
    for number in range(3):
        wide, high = site.rng.uniform((.7, .6), (1.5, 1.3))
        x, y = site.rng.uniform((x0 + .1, .1), (x1 - wide - .1, tall - high - .4))
        if not any(x < hole.x1 + .9 and x + wide > hole.x0 - .9 and y < hole.y1 + .3 and y + high > hole.y0 - .3
                   for hole in holes):
            look = site.pick((CORRUGATED.tinted(.42, .32, .26), CORRUGATED.tinted(.34, .42, .42), PLANKS.tinted(.42),
                              WOOD.tinted(.9)))
            with site.at(x, y, -.03 - number * .014, roll=site.rng.normal() * 3):
                site.box((0, wide), (0, high), (-.02, .02), look, skip="Z")
    for _ in range(2):
        x, y = site.rng.uniform((x0 + 1, 1), (x1 - 1, tall - .6))
        mask, wide, high, colour = site.pick(((grime.streaks, 2.4, 3, grime.SOOT), (grime.splash, 1.7, 1.7, grime.BLOOD),
                                              (grime.streaks, 2, 3, (.5, .42, .34)), (grime.drips, 1.4, 2, grime.OLD_BLOOD)))
        grime.on_wall(site, x, y, mask(site.rng), wide, high, colour)


def totem(site):
    """Carved from one trunk, and looking towards -z."""
    y = 0
    for number, (tint, high) in enumerate((((.52, .22, .15), 1.9), ((.20, .36, .33), 1.7), ((.58, .44, .20), 1.8),
                                           ((.50, .20, .14), 1.4))):
        wood, dark = PLANKS.tinted(*tint), PLANKS.tinted(.12, .10, .09)
        with site.at(y=y, yaw=site.rng.normal() * 3), site.detail(7):
            site.lathe([(.66, 0), (.86, .2), (.9, high * .5), (.84, high - .3), (.68, high)], wood, 10)
            for side in (-1, 1):
                with site.at(side * .36, high * .64, -.8, yaw=side * -20, pitch=-90):
                    site.lathe([(.25, 0), (.23, .1)], WHITE, 8, lid=WHITE.tinted(.8))
                    site.lathe([(.1, .1), (.09, .16)], dark, 6, lid=dark)
                with site.at(side * .4, high * .82, -.84, yaw=side * -20, roll=side * 16):
                    site.box((-.36, .36), (-.07, .07), (-.16, .12), wood.tinted(.6), skip="Z")
            site.box((-.54, .54), (high * .14, high * .34), (-.96, -.6), dark, skip="Z")
            for x in np.arange(-.45, .4, .24):
                site.two_sided([(x, high * .34, -.98), (x + .2, high * .34, -.98), (x + .1, high * .22, -.99)], WHITE)
            site.two_sided([(-.2, high * .36, -.88), (0, high * .64, -.88), (0, high * .42, -1.34)], wood.tinted(.8))
            site.two_sided([(.2, high * .36, -.88), (0, high * .42, -1.34), (0, high * .64, -.88)], wood.tinted(.8))
        y += high
    for side in (-1, 1):
        for feather in range(4):
            low, out = 4.1 + feather * .3, 2.8 - feather * .25
            site.two_sided([(side * .7, low, 0), (side * out, low + 1.3 + feather * .3, .2),
                            (side * (out - .1), low + 1 + feather * .3, .1), (side * .7, low - .26, 0)],
                           (RED, TEAL, YELLOW, RED)[feather])
    with site.at(0, 4.4, -.9):
        site.pipe([(-.9, .3, .2), (-.4, -.3, -.2), (.4, -.3, -.2), (.9, .3, .2)], .06, ROPE, 4)
        for x in (-.5, 0, .5):          # skulls of seals
            with site.at(x, -.55, -.2):
                site.lathe([(.02, -.16), (.17, -.05), (.2, .12), (.06, .26)], WHITE.tinted(.9, .86, .74), 7)
    site.obstacle(1.8, 1.8, 4)


def fire_pit(site):
    for turn in range(0, 360, 30):
        with site.at(yaw=turn + site.rng.normal() * 4), site.at(z=1.5), site.detail(3):
            site.lathe([(.42, -.1), (.4, .3), (.22, .5)], PLANKS.tinted(site.rng.uniform(.3, .5)), 6, lid=PLANKS.tinted(.4))
    site.lathe([(1.3, .02), (1, .3), (.1, .5)], sprite("embers").shining(1.6, (1.2, .7, .4)), 9)
    for turn in (10, 70, 130, 190, 250, 310):
        with site.at(yaw=turn):
            site.pipe([(0, .1, 1.3), (0, 1.5, .1)], (.17, .1), PLANKS.tinted(.2), 5)
    for turn in (60, 170, 290):
        with site.at(yaw=turn), site.at(0, .32, 3.1, roll=90, yaw=site.rng.normal() * 8), site.at(y=-1.3):
            site.lathe([(.01, 0), (.34, 0), (.32, 2.6)], PLANKS.tinted(.46), 7, lid=WOOD)
    site.lamp((0, 3, 0), FLAME, 190, at_dusk=.25)
    grime.on_ground(site, 0, 0, grime.cloud(site.rng), 7, 7, grime.SOOT)
    site.obstacle(3, 3, 2)


def fish_rack(site):
    for x in (-2.6, 2.6):
        bar(site, (x - .7, 0, 0), (x, 3, 0), .1, BARK)
        bar(site, (x + .7, 0, 0), (x, 3, 0), .1, BARK)
    for y in (2.1, 2.9):
        bar(site, (-3, y, 0), (3, y, 0), .06, BARK)
        with site.detail(1, solid=False):
            for x in np.arange(-2.3, 2.4, .46):
                if site.chance(.85):
                    skin = WHITE.tinted(*site.pick(((.56, .60, .64), (.64, .52, .40), (.44, .46, .46))))
                    site.two_sided([(x, y, 0), (x - .14, y - .4, .03), (x, y - .72, 0), (x + .14, y - .4, -.03)], skin)
                    site.two_sided([(x, y - .68, 0), (x - .12, y - .92, 0), (x + .12, y - .92, 0)], skin.tinted(.7))
    site.obstacle(6, 1, 3)


def gift_stall(site):
    """Shells on strings, under an awning of sailcloth."""
    with site.detail(6):
        for x in np.arange(-2.2, 2.1, .74):
            site.box((x, x + .7), (0, 1.8), (-.75, .75), WOOD.tinted(site.rng.uniform(.6, .9)), skip="yxX")
        site.box((-2.4, 2.4), (1.8, 1.95), (-.95, .8), WOOD, skip="")
        for x in (-2.2, 2.2):
            bar(site, (x, 0, -.85), (x, 4.2, -.85), .07, BARK)
            bar(site, (x, 0, .8), (x, 4.8, .8), .07, BARK)
        rows = [[(x, y - .22 * np.cos(x * .65), z) for x in (2.6, .9, -.9, -2.6)]
                for y, z in ((4.95, 1), (4.65, -.2), (4.2, -1.5))]
        site.skin(rows, WHITE.tinted(.72, .66, .56), closed=False)
        site.skin([row[::-1] for row in rows], WHITE.tinted(.5, .46, .4), closed=False)
        with site.at(z=-.8):
            plate(site, "house_gifts", 3.2, .64, .85, roll=-2)
        for x in np.arange(-1.9, 2, .55):
            with site.at(x, 1.95, site.rng.normal() * .2, yaw=site.rng.uniform(0, 360)):
                shell = WHITE.tinted(*site.pick(((1, .8, .7), (.8, .6, .4), (.9, .9, .8))))
                site.lathe([(.02, 0), (.17, .08), (.12, .2), (.02, .38)], shell, 7)
    with site.detail(1, solid=False):
        for x in np.arange(-1.8, 2, .6):
            bar(site, (x, 3.9, -.9), (x, 2.9, -.9), .012, ROPE)
            for y in (3.5, 3.2, 2.9):
                with site.at(x, y, -.9):
                    site.lathe([(.02, -.08), (.09, 0), (.02, .08)], WHITE, 4)
    site.obstacle(4.6, 1.6)


def palisade(site, x0, x1):
    """Pointed stakes along x."""
    with site.detail(3):
        for x in np.arange(x0, x1, .8):
            top = site.rng.uniform(4.2, 5.2)
            with site.at(x + .4, -.6, site.rng.normal() * .06):
                site.lathe([(.4, 0), (.38, top), (.03, top + .9)], BARK.tinted(site.rng.uniform(.75, 1)), 5)
    bar(site, (x0, 3, -.45), (x1, 3, -.45), .1, ROPE)
    with site.at((x0 + x1) / 2):
        site.obstacle(x1 - x0, 1, 5)


def fence(site):
    with site.at(GATE, 7, 0, yaw=-90):
        palisade(site, 41, 47)
        palisade(site, 53, 58)
        for x in (46.6, 53.4):
            bar(site, (x, 0, 0), (x, 7.4, 0), .34, BARK)
        bar(site, (45.4, 6.8, 0), (54.6, 6.8, 0), .26, BARK)
        with site.at(50), site.detail(8):
            site.box((-2.5, 2.5), (5.3, 6.5), (-.08, .08), WOOD.tinted(.5), skip="")
            for yaw in (0, 180):
                with site.at(yaw=yaw):
                    site.panel(-2.4, 2.4, 5.38, 6.42, -.1, sprite("village_name"))
        with site.at(52.9, 4.1, -.5), site.detail(4):
            lifebuoy(site)
        for x in (46.6, 53.4):                              # heads of spears, and what the sea brought
            with site.at(x, 7.4, 0):
                site.lathe([(.3, 0), (.36, .2), (.2, .52), (.02, .7)], WHITE.tinted(.9, .86, .74), 8)


def houses(site):
    for x, z, yaw, width, wall, door, name, papers in (
            (78, 73, 0, 8, WOOD, TEAL, "house_nets", ("tides",)), (90, 75, 4, 7, WOOD.tinted(.8, .9, .9), RED, "house_fish", ()),
            (102, 73, -14, 8, WOOD, WHITE, "house_school", ("missed_twins",)),
            (81.6, 46.4, 176, 7, WOOD.tinted(.95, .85, .7), RED, None, ("note_quiet",)),
            (91, 46, 184, 8, WOOD, TEAL, "house_doctor", ("first_aid",)),
            (110, 49, 210, 6, WOOD.tinted(.8, .9, .9), TEAL, None, ()),
            (73.4, 63, 88, 7, WOOD, WHITE, None, ("missed_guide",))):
        site.put(hut, x, z, width, 6, wall, door, name, papers, yaw=yaw)
    site.put(totem, 94, 65.6, yaw=28)
    site.put(fire_pit, 87, 60)
    site.put(fish_rack, 84, 67.4, yaw=12)
    site.put(fish_rack, 101, 53.6, yaw=74)
    site.put(gift_stall, 108, 71, yaw=30)
    site.put(boat, 97, 50, TEAL, 6.4, "boat_gull", yaw=-62)
    for thing, x, z, *details in ((pots, 74, 44.6), (fish_boxes, 107, 54.4), (fish_boxes, 96.4, 69.6, 5)):
        site.put(thing, x, z, *details, yaw=site.rng.normal() * 5)
    for thing, x, z, *details in ((fire_drum, 104, 66), (floats, 78, 62), (floats, 92, 55), (pallet, 75.6, 56),
                                  (body_bag, 81, 61), (body_bag, 98, 61), (litter, 90, 63), (litter, 83, 57),
                                  (sandals, 95, 58), (cool_box, 104.6, 58), (paper, 88, 65), (paper, 100, 66), (paper, 78, 52.6),
                                  (sandals, 104, 69)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    for x, z, yaw in ((88.2, 72.2, 4), (84.6, 49.4, 176)):
        site.put(oars, x, z, yaw=yaw)
    for x, start, end in ((81.4, 69, 52.4), (105.8, 69, 55.6)):
        washing(site, (x, 13.4, start), (x, 13.2, end))
        for z in (start, end):
            bar(site, (x, 7, z), (x, 13.5, z), .1, BARK)
    with site.at(88.6, 8.6, 52.2):
        bar(site, (0, -1.6, 0), (0, 1.9, 0), .1, BARK)
        bar(site, (6, -1.6, .4), (6, 1.9, .4), .1, BARK)
        hanging_net(site, 6, 1.8)
    for x, z, yaw, *names in ((107.4, 65.4, 96, "arrow_light", "arrow_beach", "arrow_home"),):
        site.put(signpost, x, z, *names, yaw=yaw)
    site.put(notice_board, 77.4, 57.6, "race", "missed_cook", "log_keeper", yaw=-70)
    spilt(site, 88, 64, 4, 5)
    for x, z in ((72, 46.2), (72, 53.6), (82, 56), (93, 57), (92.4, 70), (109.6, 56), (109.6, 67.2)):
        site.put(torch, x, z)


def grove(site):
    for x, z in ((3, 45), (16, 55.4), (20, 43.6), (27, 52), (33, 44.6), (38, 55.6), (43, 44.4), (50, 54.6), (55, 44), (62, 55),
                 (65, 45.4), (-2, 54), (13.4, 40), (2.4, 36), (110, 40), (95.6, 38), (74, 82), (85, 82.6), (97, 82), (109, 80),
                 (116, 73), (117, 50), (66, 60), (66, 40)):
        site.put(palm, x, z, site.rng.uniform(7.6, 12.5), yaw=site.rng.uniform(0, 360))
    for x, z, size in ((10, 51, 1.6), (36, 49.6, 2.2), (58, 49, 1.8), (24, 57, 2.6), (46, 41.6, 2.8)):
        site.put(rock, x, z, size, 1.2)
    with site.at(52, 7, 50.6, yaw=12):
        low_wall(site, 4)
    for x, z in ((13.2, 30), (2.8, 20), (97.4, 30), (108.4, 22), (30, 46)):
        site.put(torch, x, z)
    for x, z in ((24, 46.2), (48, 52.8)):
        site.put(swaying_palm, x, z)
    site.put(barrels, 40, 52)
    site.put(body_bag, 30, 50.6, yaw=40)
    for x, z, yaw, name in ((30.4, 55.4, 40, "warning_coconuts"), (67.6, 54.6, 66, "missed_guide")):
        site.put(post, x, z, name, yaw=yaw)
    site.put(signpost, 14.4, 46, "arrow_village", "arrow_beach", yaw=-50)
    for x, z, yaw in ((27, 52, 18), (33, 44.6, -2)):
        with site.at(x, 7, z, yaw=yaw):
            hammock(site, 5.6)
    for thing, spots in ((litter, ((20, 47), (44, 49), (63, 51))), (paper, ((18, 51), (34, 51), (56, 51), (68, 48))),
                         (sandals, ((28.6, 50), (50, 46)))):
        for x, z in spots:
            site.put(thing, x, z, yaw=site.rng.uniform(0, 360))


def handrails(site):
    """Ropes from post to post, for guests who walk up with their cases."""
    for x, z0, z1 in ((3.4, 15, 43), (12.7, 17, 39), (98.3, 15, 43), (107.8, 17, 41)):
        spots = [np.array((x + site.rng.normal() * .12, float(height(x, z)), z)) for z in np.arange(z0, z1, 4.0)]
        with site.detail(1, solid=False):
            for spot in spots:
                bar(site, spot - (0, .5, 0), spot + (0, 1.9, 0), .1, BARK)
            for start, end in zip(spots, spots[1:]):
                if site.chance(.85):
                    site.pipe([start + (0, 1.7, 0), (start + end) / 2 + (0, 1.25, 0), end + (0, 1.7, 0)], .045, ROPE, 3)
    for thing, x, z in ((sandals, 9.6, 22), (paper, 6.4, 25), (litter, 10.4, 31), (paper, 8, 37), (cool_box, 12.6, 25.6),
                        (paper, 104, 19), (litter, 100.6, 25), (sandals, 102, 33), (cool_box, 98.6, 20.6)):
        site.put(thing, x, z, yaw=site.rng.uniform(0, 360))


def undergrowth(site):
    """Also palms for a distance, where nobody walks."""
    def off(x, z):
        return min(place.distance(x, z) for place in PLACES)

    def is_edge(x, z):
        """Where grass meets sand and rock."""
        rock, sand, _, worn = kinds(x, z)
        return min(abs(rock), abs(sand), abs(worn)) < .7 and trodden(x, z) < -.2 and off(x, z) < 4

    scatter(site, fern, 300, (-40, 190), (8, 92), lambda x, z: .2 < off(x, z) < 5 and height(x, z) > 2)
    scatter(site, fern, 90, (2, 70), (43, 56), lambda x, z: trodden(x, z) < -1)
    scatter(site, fern, 300, (-30, 182), (0, 86), is_edge)
    scatter(site, palm, 48, (-44, 190), (12, 100), lambda x, z: 5 < off(x, z) < 14 and 4 < height(x, z) < 17, 8.5, 6, 3)


def loose_rocks(site):
    """Along the edges of the paths that climb."""
    def is_edge(x, z):
        return any(.1 < place.distance(x, z) < 1.4 for place in (STEEP_PATH, RAVINE, RISE))

    for xs, zs in (((2, 14), (14, 44)), ((97, 109), (14, 44)), ((110, 138), (55, 68))):
        scatter(site, rock, 46, xs, zs, is_edge, 1, 1.1, False)


def build(site):
    for part in (fence, houses, grove, handrails, undergrowth, loose_rocks):
        with site.random_stream(part.__name__):
            part(site)
