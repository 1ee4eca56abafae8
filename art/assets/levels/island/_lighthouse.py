"""The cliff with the lighthouse, its keeper's house, and nothing behind it but the sea."""
import numpy as np

from kit.level import grime
from kit.level.rooms import railing
from kit.level.surfaces import BULB, CONCRETE, IRON, PLASTER, TUNGSTEN, sprite
from kit.street.fittings import bar, bed_sheet, ladder, wall_lamp, washing
from kit.street.furniture import bench, body_bag, fire_drum, paper, sandbags, tyre

from assets.levels.island._gear import barrels, camp, cool_box, fish_boxes, floats, lifebuoy, litter, oars, pots, spilt
from assets.levels.island._ground import HEADLAND
from assets.levels.island._signs import notice_board, pinned, plate, post, signpost
from assets.levels.island._things import RED, TEAL, WHITE, WOOD, low_wall, palm, rock, swaying_palm, torch
from assets.levels.island._tiles import STRAW

TOWER, HIGH = (163, 62), 30
LIME, OCHRE = PLASTER.tinted(.80, .77, .69), PLASTER.tinted(.66, .24, .17)
TILED = STRAW.tinted(.95, .52, .42)


def lighthouse(site):
    """Red and white, with its door towards -x."""
    site.lathe([(6, -1), (5.8, .9), (5.5, 1)], CONCRETE.tinted(.85), 18, lid=CONCRETE.tinted(.8))
    edges = np.linspace(0, 1, 6)
    with site.detail(6):
        for number, (low, high) in enumerate(zip(edges, edges[1:])):
            paint = OCHRE if number % 2 else LIME
            site.lathe([(4 - low * 1.6, 1 + low * HIGH), (4 - high * 1.6, 1 + high * HIGH)], paint, 18)
    top = HIGH + 1
    site.lathe([(2.4, top - .8), (3.7, top), (3.7, top + .35)], IRON.tinted(1.3), 18, lid=IRON.tinted(1.6))
    railing(site, [(np.sin(turn) * 3.5, top + .35, np.cos(turn) * 3.5) for turn in np.arange(11) * np.pi / 5], WHITE)
    with site.circuit("torches"):
        site.lathe([(1.2, top + .35), (1.2, top + 3.4)], BULB.tinted(.5, .62, .66).shining(3.6, (1, .9, .62)), 10)
    for turn in np.arange(10) * np.pi / 5:
        x, z = np.sin(turn) * 1.9, np.cos(turn) * 1.9
        bar(site, (x, top + .35, z), (x, top + 3.5, z), .07, WHITE)
    site.lathe([(2.5, top + 3.4), (2.2, top + 4), (.2, top + 5.6), (.05, top + 7)], RED, 14)
    with site.at(-3.95, 1, 0, yaw=90):
        site.box((-1.3, 1.3), (0, 4.3), (-.5, .6), LIME.tinted(.9), skip="y")
        site.panel(-.95, .95, 0, 3.9, -.54, sprite("door_green"))
    for number, y in enumerate((8.6, 14.6, 20.6, 26.6)):
        with site.at(y=y, yaw=(90, 20, 160, 60)[number]):
            out = 4 - (y - 1) / HIGH * 1.6
            site.box((-.7, .7), (0, 1.9), (-out - .12, -out + .6), LIME.tinted(.85), skip="Z", front=sprite("window_bare"))
    with site.at(-4.12, 0, 0, yaw=90), site.detail(8):
        plate(site, "light_year", 1.3, .56, 5.5)
        pinned(site, ("log_keeper",), x=2, y=2.2)
    with site.at(-3.2, 13.6, 0, yaw=90):
        bed_sheet(site, 0, 0, "sheet_help")
    for turn in range(0, 360, 24):
        with site.at(yaw=turn), site.at(0, site.rng.uniform(4, HIGH), -3.4, roll=site.rng.normal() * 2):
            mask, wide, high, colour = site.pick((
                (grime.streaks, 2.6, 8, (.52, .46, .40)), (grime.streaks, 2, 7, (.60, .40, .28)),
                (grime.cloud, 3, 5, (.56, .58, .50)), (grime.streaks, 2, 6, grime.SOOT)))
            site.decal(mask(site.rng), wide, high, colour, depth=1.5)
    for turn, colour in ((100, grime.BLOOD), (64, grime.OLD_BLOOD), (124, grime.BLOOD)):
        with site.at(yaw=turn), site.at(0, 2.6, -3.9):
            site.decal(grime.splash(site.rng), 2.2, 2.4, colour, depth=1)
    with site.at(yaw=-65), site.at(z=-3.95), site.detail(8):       # towards the edge of the cliff
        pinned(site, ("missed_cook", "missed_twins", "missed_guide"), x=-.9, y=2)
        ladder(site, (2, 1, -.5), (2, 12, .2), (.32, 0, 0))
        plate(site, "from_the_sea", 3, 1.5, 4.2, -.9, -.08, roll=-4)
    for step in range(3):
        site.box((-6.9 - step * .5, -5.4), (0, .72 - step * .26), (-1.6, 1.6), CONCRETE, skip="y")
    site.obstacle(11, 11, 9)


def _tiled_roof(site, width, depth, rise):
    half, end = depth / 2 + .7, width / 2 + .7
    slope = np.hypot(half, rise)
    for side in (-1, 1):
        corners = [(-end, 0, side * half), (-end, rise, 0), (end, rise, 0), (end, 0, side * half)]
        site.face(corners[::-side], TILED, [(0, 0), (0, slope), (end * 2, slope), (end * 2, 0)][::-side])
        site.face([(x, y - .03, z) for x, y, z in corners[::side]], WOOD.tinted(.4))
        site.face([(side * width / 2, y, z) for y, z in ((0, -depth / 2), (rise * .88, 0), (0, depth / 2))][::side], LIME)
    site.pipe([(-end, rise + .04, 0), (end, rise + .04, 0)], .17, TILED.tinted(.7), 6)


def keepers_house(site):
    """Whitewashed, its door towards -z."""
    width, depth, tall = 12, 7, 4.8
    with site.detail(8):
        site.box((-width / 2, width / 2), (-.5, tall), (-depth / 2, depth / 2), LIME, skip="yY")
        site.box((-width / 2 - .08, width / 2 + .08), (-.5, .9), (-depth / 2 - .08, depth / 2 + .08), TEAL, skip="yY")
    with site.at(y=tall), site.detail(5):
        _tiled_roof(site, width, depth, 3)
    with site.at(-1, 0, -depth / 2 - .1):
        site.panel(-1, 1, 0, 3.8, -.02, sprite("door_red"))
        for x in (-4, 2.4):
            site.panel(x, x + 1.8, 1.3, 3.5, -.02, sprite("window_curtains"))
            for side in (x - .8, x + 1.8):
                site.box((side, side + .8), (1.2, 3.6), (-.12, 0), TEAL, skip="Z")
        with site.circuit("torches"):
            wall_lamp(site, 1.7, 3.7, TUNGSTEN, 46)
        with site.detail(8):
            plate(site, "keep_light", 2.4, .86, 3.85, -3.1, roll=-3)
            pinned(site, ("note_wait",), x=1.7, y=1.5)
        for x, y, mask, wide, high, colour in (
                (-5, 3.4, grime.streaks, 2.6, 3.4, (.50, .44, .38)), (4.8, 2, grime.cloud, 3, 4, (.56, .58, .48)),
                (-1.6, 1, grime.splash, 2.6, 2.2, grime.BLOOD), (0, 3, grime.smear, 3.4, 1.4, grime.OLD_BLOOD),
                (3.4, 4.2, grime.streaks, 3, 3, (.60, .42, .30))):
            grime.on_wall(site, x, y, mask(site.rng), wide, high, colour)
        with site.at(5.1, 0, -.1):
            oars(site)
        with site.at(-5.3, 2.6, .02):
            lifebuoy(site)
    for yaw, out in ((90, width / 2), (-90, width / 2)):
        with site.at(yaw=yaw):
            site.panel(-.8, .8, 1.4, 3.4, -out - .1, sprite("window_broken"))
            with site.at(z=-out):
                for x in (-2, 1.8):
                    grime.on_wall(site, x, 2.6, grime.streaks(site.rng), 2.4, 4.4, (.50, .46, .38))
    site.box((3, 4.2), (tall + 1, tall + 4.2), (.4, 1.6), LIME.tinted(.8), skip="y")
    site.obstacle(width + .6, depth + .6, 6)


def mast(site):
    """For the radio that the last call came from."""
    for x, z in ((-1, -.6), (1, -.6), (0, 1.1)):
        bar(site, (x, 0, z), (x * .2, 17, z * .2), .1, RED)
    for y in np.arange(1.5, 16, 2.2):
        size = 1 - y / 17 * .8
        corners = [(-size, y, -.6 * size), (size, y, -.6 * size), (0, y, 1.1 * size)]
        for start, end in zip(corners, corners[1:] + corners[:1]):
            bar(site, start, end, .05, WHITE if int(y) % 2 else RED)
    with site.at(.2, 12, -.5, pitch=-20), site.detail(4):
        site.lathe([(.1, 0), (.8, .2), (1.2, .6)], WHITE, 10)
    site.obstacle(2.4, 2.4, 4)


def generator(site):
    """A boat's diesel on skids, which has kept the light burning."""
    case, steel = TEAL.tinted(.85), IRON.tinted(1.5)
    with site.detail(7):
        for z in (-.62, .62):
            bar(site, (-1.6, .1, z), (1.6, .1, z), .13, WOOD.tinted(.6))
        for x in (-.8, .35, 1):
            site.box((x - .09, x + .09), (.14, .32), (-.72, .72), IRON, skip="y")
        rings = [[(x, y, z) for x, z in ((-1, -wide), (-1, wide), (.5, wide), (.5, -wide))]
                 for y, wide in ((.2, .36), (.5, .58), (.9, .58), (1.1, .4))]
        for low, high in zip(rings, rings[1:]):
            for corner in range(4):
                site.face([low[corner - 1], high[corner - 1], high[corner], low[corner]][::-1], case)
        site.face(rings[-1], case)
        for x in (-.75, -.25, .25):
            with site.at(x, 1.08, 0):
                site.lathe([(.2, 0), (.2, .34), (.27, .36), (.24, .52)], steel, 7, lid=RED)
        with site.at(-1.02, .72, 0, roll=90):
            site.lathe([(.12, .12), (.62, .12), (.62, .3)], RED, 12, lid=sprite("wheel"))
        with site.at(.5, .66, 0, roll=-90):
            site.lathe([(.3, 0), (.46, .08), (.46, .8), (.36, .94)], case.tinted(.8), 10, lid=steel)
        for x in (-.7, .3):
            bar(site, (x, .9, .62), (x, 2.1, .62), .05, steel)
        with site.at(-.95, 2.1, .62, roll=-90):
            site.lathe([(.2, 0), (.34, .06), (.34, 1.44), (.2, 1.5)], RED.tinted(.8), 8, lid=RED)
        site.pipe([(-.75, 1.3, -.3), (-.2, 1.4, -.5), (.7, 1.45, -.5), (.85, 1.7, -.5), (.85, 2.9, -.5)], .08, steel, 6)
        site.pipe([(1.4, .66, 0), (1.9, .1, .3), (2.6, .05, 1.2), (3.6, .05, .9)], .05, IRON, 4)
        site.box((.75, 1.15), (1.1, 1.5), (-.12, .12), RED, skip="", front=sprite("gauge_low"))
    grime.on_ground(site, 0, -1, grime.splash(site.rng), 3.4, 2.4, grime.SOOT)
    site.obstacle(3, 1.7)


def telescope(site):
    """For a coin; it looks towards -z."""
    with site.detail(6):
        site.lathe([(.5, 0), (.46, .1), (.14, .2), (.12, 1.9)], IRON, 9)
        with site.at(0, 2.3, 0, pitch=-8), site.at(z=-.7, pitch=90):
            site.lathe([(.36, 0), (.36, .1), (.3, .5), (.3, 1.1), (.2, 1.3)], TEAL, 10, lid=IRON)
            site.lathe([(.28, .02), (.36, 0)], BULB.tinted(.2, .3, .34), 10)
        site.box((-.2, .2), (1.6, 2.05), (-.22, .22), RED, skip="y", front=sprite("gauge_low"))
    site.obstacle(.5, .5)


def rim(site):
    for x, z, yaw, length in ((140, 43.2, 0, 38), (180.8, 44, -90, 36), (141, 82.6, 0, 36)):
        with site.at(x, HEADLAND, z, yaw=yaw), site.random_stream(x, z):
            low_wall(site, length)


def yard(site):
    site.put(lighthouse, *TOWER)
    site.put(keepers_house, 150, 76.4)
    site.put(mast, 172, 76)
    site.put(generator, 168.6, 78, yaw=90)
    site.put(bench, 176, 56, yaw=90)
    site.put(telescope, 178.6, 58.6, yaw=-90)
    site.put(sandbags, 146, 60, 4, 3, yaw=84)
    site.put(sandbags, 147, 67, 3, 3, yaw=98)
    for thing, x, z, *details in ((fish_boxes, 160, 78.6, 5), (pots, 144, 47), (barrels, 174.6, 68)):
        site.put(thing, x, z, *details)
    for thing, x, z, *details in (
            (fire_drum, 153, 66), (cool_box, 158, 72), (floats, 143, 70), (tyre, 166, 49), (body_bag, 155, 54),
            (body_bag, 156.6, 51.6), (body_bag, 170, 66), (body_bag, 122, 62.4), (tyre, 127, 59), (floats, 117, 64.6),
            (litter, 150, 58), (litter, 164, 54),
            (paper, 147, 63), (paper, 158, 58), (paper, 168, 58), (paper, 119, 60), (floats, 171, 72.6)):
        site.put(thing, x, z, *details, yaw=site.rng.uniform(0, 360))
    site.put(camp, 178.4, 75, yaw=150)
    for x, z, yaw, name in ((151, 44.6, 176, "warning_cliff"), (179, 50.4, -90, "warning_cliff"), (127.4, 66, 40, "race")):
        site.put(post, x, z, name, yaw=yaw)
    site.put(notice_board, 143.4, 57.4, "radio_calls", "missed_guide", "log_keeper", yaw=-70)
    site.put(signpost, 138.4, 66.4, "arrow_light", "arrow_beach", yaw=80)
    spilt(site, 150, 56, 4, 5)
    washing(site, (144.6, HEADLAND + 4.2, 73), (138, HEADLAND + 4.4, 76))
    with site.at(138, HEADLAND, 76):
        bar(site, (0, 0, 0), (0, 4.6, 0), .1, WOOD)
    for x, z in ((137, 57.6), (137, 66.2), (154, 48), (172, 50), (121, 57.4), (128.6, 66.2)):
        site.put(torch, x, z)
    for x, z, high in ((141, 50, 7.4), (177, 79, 6.6), (145, 80.4, 8), (117, 68.4, 9), (125, 54.8, 8), (133, 68.6, 7.6)):
        site.put(palm, x, z, high, yaw=site.rng.uniform(0, 360))
    for x, z, size, high in ((150, 45.4, 2, 1), (178, 47, 2.6, 1.2), (186, 60, 4, 1.2), (186, 78, 4.6, 1.2), (160, 38, 5, 1.1),
                             (139, 54, 1.4, 1), (118, 57.8, 1.3, 1.1), (130, 65.4, 1.5, 1.1)):
        site.put(rock, x, z, size, high, x < 182 and z > 42)
    site.put(swaying_palm, 142, 68.6)


def build(site):
    for part in (rim, yard):
        with site.random_stream(part.__name__):
            part(site)
