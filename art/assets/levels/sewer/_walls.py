"""What all parts of the sewer are made of."""
import numpy as np

from kit.level import grime
from kit.level.rooms import WALL, Doorway, pierced_wall, room
from kit.level.surfaces import BULB, CLOTH, CONCRETE, FLAME, IRON, METAL, PLANKS, TUNGSTEN, sprite
from kit.level.tunnels import grating
from kit.sdf import clouds
from kit.street.fittings import wall_lamp

from assets.levels.sewer._tiles import CAST, FLAGSTONES, VAULTING

OLD_BRICK, DARK_BRICK = VAULTING, VAULTING.tinted(.78, .8, .84)
STONE, FLAGS = CONCRETE.tinted(.58, .56, .53), FLAGSTONES.tinted(.9)
GLOW, DAYLIGHT = (.20, 1, .44), (.50, .74, 1)       # only her nest is green
BUFF, YELLOW = (.62, .54, .42), (.56, .43, .17)     # paint that was bright once
LOWER = -4.48                           # the floor of basins and pumps
HEAD_ROOM = 3.5                         # below a web where somebody walks


def lamp(site, x, y, power=44, battery=False):
    """On a wall; it goes out with the mains unless it has a battery. Some have gone out before."""
    luck = site.rng.random()
    with site.circuit("battery" if battery or luck < .22 else "mains" if luck < .66 else "dead"):
        wall_lamp(site, x, y, TUNGSTEN, power * 1.5)


def daylight(site, place, power, cone, at_night=.5):
    """Through a hole above. After dark a share of it is left."""
    with site.circuit("day"):
        site.lamp(place, DAYLIGHT, power * (1 - at_night), aim=(0, -1, 0), cone=cone)
    site.lamp(place, DAYLIGHT, power * at_night, aim=(0, -1, 0), cone=cone)


def gully(site, power, width=3.0):
    """A grating in a ceiling, high above which it is day, or night."""
    half = width / 2
    grating(site, width, width)
    with site.circuit("day"):
        site.face([(-half, -.1, half), (-half, -.1, -half), (half, -.1, -half), (half, -.1, half)], BULB.shining(1.9, DAYLIGHT))
        site.lamp((0, -.9, 0), DAYLIGHT, power * .12)
    daylight(site, (0, -.7, 0), power, cone=64)


def hanging_lamp(site, length, power=120):
    """From the frame's origin on a ceiling or a girder."""
    with site.circuit("mains" if site.chance(.5) else "dead"), site.at(y=-length), site.detail(4):
        site.pipe([(0, .7, 0), (0, length, 0)], .04, IRON, 3)
        site.lathe([(1.1, 0), (.3, .7), (.05, .8)], METAL.tinted(.34, .38, .36), 10)
        site.lathe([(.02, -.1), (.3, .05), (.3, .3)], BULB.shining(3.2, TUNGSTEN), 7)
        site.lamp((0, -.4, 0), TUNGSTEN, power * 1.2)


def candles(site, count=3):
    """Burnt down where somebody has waited. They need no mains."""
    with site.detail(6, solid=False):
        for _ in range(count):
            tall = site.rng.uniform(.14, .42)
            with site.at(*site.rng.uniform((-.4, 0, -.25), (.4, 0, .25))):
                site.lathe([(.13, 0), (.08, .03), (.07, tall), (.01, tall)], CLOTH.tinted(.9, .84, .66), 6)
                site.lathe([(.005, tall), (.035, tall + .07), (.005, tall + .2)], BULB.shining(3, (1, .66, .28)), 5)
    site.lamp((0, 1, 0), FLAME, 10 + count * 4)


def slimy(site, x0, x1, height, count):
    """Streaks and tide marks on a wall that faces -z."""
    for x in np.linspace(x0, x1, count + 2)[1:-1]:
        grime.on_wall(site, x, height * .55, grime.streaks(site.rng), (x1 - x0) / count * 1.2, height,
                      site.pick(((.42, .42, .38), (.62, .42, .28), (1.7, 1.64, 1.46))))
    grime.on_wall(site, (x0 + x1) / 2, .5, grime.worn_stripe(site.rng), x1 - x0, 1.3, (.46, .47, .38))


def wall(site, x0, x1, y0, y1, holes=(), surface=OLD_BRICK):
    """Faces -z."""
    with site.detail(8):
        pierced_wall(site, x0, x1, y0, y1, surface, holes)
    slimy(site, x0, x1, y1 - y0, max(1, round((x1 - x0) / 9)))


def nook(site, half, z=0.0, height=4.4):
    """Round the corner of a passage, on its low side at x: whoever waits there is seen when he comes out. Returns the doorway."""
    with site.at(-half - 2 * WALL - 1.7, z=z):
        room(site, 3.4, 3.6, height, DARK_BRICK, FLAGS.tinted(.8), DARK_BRICK, [Doorway("X", 0, 3, 3.5)])
    return Doorway("x", z, 3, 3.5)


def side_vault(site, length=5.0, height=4.4):
    """Behind an opening, 4 wide, in a wall that faces -z."""
    with site.at(z=WALL + length / 2), site.detail(6):
        corner = nook(site, 2.2, length / 2 - 1.8, height)
        site.lamp((-4.9, height - .6, length / 2 - 1.8), DAYLIGHT, 22)      # falls in somewhere round the corner
        room(site, 4.4, length, height, DARK_BRICK, FLAGS.tinted(.8), DARK_BRICK, [Doorway("z", 0, 4, min(4, height - .1)), corner])


def main_pipe(site, path, radius=.5, tint=BUFF):
    """With a flange at every joint."""
    path = np.asarray(path, float)
    with site.detail(5):
        site.pipe(path, radius, CAST.tinted(*tint), 8)
        for start, end in zip(path, path[1:]):
            for place in np.linspace(start, end, max(2, round(np.linalg.norm(end - start) / 5)) + 1)[1:-1]:
                way = (end - start) / np.linalg.norm(end - start) * .12
                site.pipe([place - way, place + way], radius * 1.35, IRON.tinted(1.2), 8)


def handwheel(site, radius, look):
    """It turns about the frame's y axis."""
    site.lathe(np.array([(.94, 0), (1, .08), (.94, .16), (.86, .08), (.94, 0)]) * radius, look, 18)
    for angle in (0, 60, 120):
        with site.at(y=radius * .08, yaw=angle):
            site.pipe([(-radius * .9, 0, 0), (radius * .9, 0, 0)], radius * .06, look, 5)
    site.lathe([(radius * .2, -.04), (radius * .2, radius * .2), (.02, radius * .24)], look.tinted(.8), 8)


def chemical_drum(site):
    site.lathe([(.6, 0), (.6, .6), (.65, .65), (.6, .7), (.6, 1.3), (.65, 1.35), (.6, 1.4), (.6, 2), (.5, 2.02)],
               CAST.tinted(*site.pick((YELLOW, (.32, .42, .48), (.5, .48, .44)))), 10, lid=IRON.tinted(.7))
    site.obstacle(1, 1)


def spill(site):
    """A drum on its side, and what ran out of it."""
    with site.at(0, .6, 0, pitch=90):
        site.lathe([(.6, 0), (.6, 2), (.3, 2)], CAST.tinted(*YELLOW), 10, lid=IRON.tinted(.3))
    grime.on_ground(site, .4, 2.4, grime.splash(site.rng), 5, 4.4, (2.1, 1.7, .4))
    site.obstacle(1.2, 2)


def eggs(site, count=5):
    """They hang and stand wherever it is warm."""
    skin = sprite("shroud").tinted(.76, 1, .8)
    with site.detail(4, solid=False):
        for _ in range(count):
            size, place = site.rng.uniform(.35, .8), site.rng.uniform((-1.3, 0, -.8), (1.3, 0, .8))
            with site.at(*place, yaw=site.rng.random() * 360, pitch=site.rng.normal() * 9):
                site.lathe(np.array([(.3, 0), (.85, .5), (.95, 1.1), (.6, 1.8), (.1, 2.1)]) * size, skin, 9)
    site.lamp((0, 1.3, -1), GLOW, 7)


def web(site, width, height):
    """Between two posts, in the frame's xy plane, from its lower left."""
    silk, middle = CLOTH.tinted(.86, .9, .84), np.array((width * site.rng.uniform(.42, .58), height * .55, 0))
    way = np.linspace(0, 2 * np.pi, 16, endpoint=False)
    reach = np.minimum(width / 2 / np.maximum(np.abs(np.cos(way)), .01), height / 2 / np.maximum(np.abs(np.sin(way)), .01))
    spokes = np.stack([np.cos(way) * reach + width / 2, np.sin(way) * reach + height / 2, site.rng.normal(size=16) * .12], 1)
    with site.detail(.5, solid=False):
        for spoke in spokes:
            site.pipe([middle, spoke], .022, silk, 3)
        for share in (.16, .27, .4, .55, .72, .88):
            ring = middle + (spokes - middle) * share * site.rng.uniform(.97, 1.03, (16, 1))
            for a, b in zip(ring, np.roll(ring, -1, 0)):
                if site.chance(.88):
                    site.pipe([a, (a + b) / 2 + (middle - (a + b) / 2) * .05, b], .016, silk, 3)


def plank_bridge(site, x, z0, z1, width=3.2):
    """Across a channel, let into its kerbs."""
    with site.detail(9):
        for left in np.arange(x - width / 2, x + width / 2 - .1, .4):
            site.box((left, left + .37), (-.1, .05), (z0 - .4, z1 + .4), PLANKS.tinted(site.rng.uniform(.5, .8)), skip="y")
    site.floor(x - width / 2, x + width / 2, z0 - 2.4, z1 + 2.4)


def wetness(points):
    """Puddles wherever the floor sags."""
    return np.clip(.24 + clouds(points.T, 5, 760, 2) * .17, 0, .6)
