"""Map 11: the mine in the wasteland. A pit dug in steps, with its headframe, its rails and its dust."""
import numpy as np

from kit.level.surfaces import EARTH
from kit.level.tiles import step
from kit.map.houses import tree
from kit.map.ink import RED_WAX, Paper
from kit.map.landmarks import bonfire, firing_range, lair
from kit.map.light import Weather
from kit.map.mine import cactus, conveyor, digger, headframe, heap, ore_cart, pay_office, scrap_ring, shed
from kit.map.sheet import draw
from kit.map.shore import boulder
from kit.map.terrain import Terrain, bumps
from kit.map.view import View
from kit.street.furniture import tyre
from kit.street.railway import boxcar, track

VIEW = View(focus=(0, 0), width=420, bearing=-24, tilt=51)
WEATHER = Weather(sun_direction=(-.8, .34, -.2), sun=(3.0, 1.25, .55), sky=(.50, .46, .52), ground=(.30, .17, .10),
                  air=(.15, .085, .045), mist=.20, mist_height=20, lamps=1.5)
POINTS = (237.5, 43.8), (443.5, 18.2), (599.4, 34.6), (335, -125), (546.9, -180.7), (212.3, -174.5)
PIT, RADIUS = VIEW.spot(352, -96), 92
BENCH, STEPS, WIDE = 7.5, 5, 14         # the height of a step, how many lead down, and how wide they are
DUST, CLAY = EARTH.tinted(.92, .70, .50), EARTH.tinted(1, .72, .48)
CUT, FACE = EARTH.tinted(.70, .40, .26), EARTH.tinted(.50, .25, .16)
RAILS = ((-240, 10), (-130, -20), (-20, -10), (70, 40), (120, 110), (230, 150), (400, 160), (580, 140), (740, 96), (880, 60),
         (1040, 130), (1200, 160), (1400, 130))
SHEDS = ((-100, 60), (40, 180), (180, 230), (340, 190), (800, 170), (1030, -40), (1110, 60), (1160, -170), (900, -190),
         (-40, -230), (620, 230), (60, -110), (700, 205))


def height(x, z):
    """Steps with steep faces; around them a plain with a few hills."""
    across, along = x - PIT[0], (z - PIT[1]) * 1.08
    reach = np.hypot(across, along) * (1 + bumps(np.arctan2(along, across) * 30, x * 0, 60, 4) * .10)
    down = np.clip((RADIUS - reach) / WIDE, 0, STEPS)
    whole = np.floor(down)
    hills = np.clip(bumps(x, z, 150, 8) - .30, 0, None) * 34 * step(100, 150, reach)
    return hills + bumps(x, z, 17, 6) * .45 - (whole + step(0, .36, down - whole) * (whole < STEPS)) * BENCH


def surface(level, steepness):
    return FACE if steepness > .3 else CUT if steepness > .1 else CLAY if level < -1 else DUST


LAND = Terrain(height, surface)
STATION, OFFICE, RING, LAIR, RANGE, TOWER = PLACES = LAND.level(VIEW, POINTS, radius=11.5)


def on(x, y):
    return LAND.under(VIEW, x, y)


def above(x, y, lift):
    place = on(x, y)
    return place[0], float(LAND.height(*place)) + lift, place[1]


def land(site):
    LAND.build(site, (-330, 330), (-250, 320))


def station(site):
    for z in (-2, 4):
        track(site, -13, 13, z)
    for x, z, thing, *details in ((0, 4, boxcar, "white", .7, .4, .3), (2, 9.4, shed, 16, 5, .8), (-7, -2, ore_cart),
                                  (-3, -2, ore_cart), (1, -2, ore_cart), (-9, -6.5, bonfire, 300)):
        with site.at(x, 0, z):
            thing(site, *details)


def places(site):
    for thing, place, yaw, *details in (
            (station, STATION, -14), (pay_office, OFFICE, -24), (scrap_ring, RING, 0, 9), (lair, LAIR, 0, 10),
            (firing_range, RANGE, -24, 4), (headframe, TOWER, 14)):
        site.put(thing, *place, *details, yaw=yaw)


def works(site):
    for x, y, yaw in ((760, -70, 10), (930, 190, -150)):
        site.put(digger, *on(x, y), yaw=yaw)
    for start, end in (((470, -80), (690, 150)), ((160, 110), (-60, 210)), ((800, -230), (1010, -120))):
        conveyor(site, above(*start, 2), above(*end, 12))
        site.put(heap, *on(*end), 15)
    for x, y in SHEDS:
        site.put(shed, *on(x, y), *site.rng.uniform((11, 8), (19, 11)), yaw=site.rng.uniform(-60, 10))


def rails(site):
    """Over the plain, in straight lengths on a bank."""
    path = [above(*point, .3) for point in RAILS]
    for (ax, ay, az), (bx, by, bz) in zip(path, path[1:]):
        length = np.hypot(bx - ax, bz - az)
        with site.at(ax, max(ay, by), az, yaw=-np.degrees(np.arctan2(bz - az, bx - ax))):
            site.box((0, length), (-2.4, 0), (-3, 3), EARTH.tinted(.5, .4, .34), skip="y")
            track(site, 0, length, 0)
            if site.chance(.6):
                with site.at(length / 2):
                    boxcar(site, "white", *site.pick(((.62, .34, .26), (.4, .42, .36), (.6, .5, .3))))


def nature(site):
    plain, pit = ((-300, 300), (-230, 290)), ((-100, 60), (-110, 60))
    for thing, count, area, heights, steepest in (
            (boulder, 900, plain, (-60, 40), .5), (cactus, 420, plain, (-2, 40), .25), (tree, 90, plain, (-2, 40), .25),
            (ore_cart, 60, pit, (-60, -3), .03), (tyre, 120, plain, (-60, 20), .03)):
        LAND.scatter(site, thing, count, *area, heights, steepest, PLACES)


def notes(wax):
    wax.ring(237, 44, 66, 50)
    wax.ring(335, -122, 70, 56, RED_WAX)
    wax.arrow((404, -232), (372, -184), colour=RED_WAX)
    wax.arrow((104, -222), (158, -186))
    wax.cross(492, -66, 14)


draw("Mine", VIEW, WEATHER, Paper((1.0, .74, .50), wash=.2, exposure=1.5), (land, places, works, rails, nature), notes, 77,
     LAND)
