"""What all parts of the sewer are made of."""
import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BRICK, BULB, CLOTH, CONCRETE, IRON, METAL, PLANKS, SETTS, WATER, sprite
from kit.sdf import clouds
from kit.street.fittings import wall_lamp

OLD_BRICK, DARK_BRICK = BRICK.tinted(.66, .74, .56), BRICK.tinted(.44, .5, .38)
STONE, FLAGS = CONCRETE.tinted(.62, .68, .52), SETTS.tinted(.66, .74, .56)
SLIME = WATER.tinted(.6, .9, .35).shining(1.5, (.4, 1, .14))
GLOW, SICKLY = (.4, 1, .16), (1, .96, .56)
LOWER = -4.48                           # the floor of basins and pumps


def lamp(site, x, y, power=44):
    """On a wall; it goes out with the mains."""
    with site.circuit("mains"):
        wall_lamp(site, x, y, SICKLY, power)


def hanging_lamp(site, length, power=120):
    """From the frame's origin on a ceiling or a girder."""
    with site.circuit("mains"), site.at(y=-length), site.detail(4):
        site.pipe([(0, .7, 0), (0, length, 0)], .04, IRON, 3)
        site.lathe([(1.1, 0), (.3, .7), (.05, .8)], METAL.tinted(.3, .42, .34), 10)
        site.lathe([(.02, -.1), (.3, .05), (.3, .3)], BULB.shining(3.4, SICKLY), 7)
        site.lamp((0, -.4, 0), SICKLY, power)


def glow(site, places, power=15):
    """What the slime throws on walls and vaults."""
    for place in places:
        site.lamp(place, GLOW, power)


def slimy(site, x0, x1, height, count):
    """Streaks and tide marks on a wall that faces -z."""
    for x in np.linspace(x0, x1, count + 2)[1:-1]:
        grime.on_wall(site, x, height * .55, grime.streaks(site.rng), (x1 - x0) / count * 1.2, height, (.42, .52, .3))
    grime.on_wall(site, (x0 + x1) / 2, .5, grime.worn_stripe(site.rng), x1 - x0, 1.3, (.36, .5, .24))


def wall(site, x0, x1, y0, y1, holes=(), surface=OLD_BRICK):
    """Faces -z."""
    with site.detail(8):
        pierced_wall(site, x0, x1, y0, y1, surface, holes)
    slimy(site, x0, x1, y1 - y0, max(1, round((x1 - x0) / 9)))


def main_pipe(site, path, radius=.5, tint=(.4, .46, .36)):
    """With a flange at every joint."""
    path = np.asarray(path, float)
    with site.detail(5):
        site.pipe(path, radius, METAL.tinted(*tint), 8)
        for start, end in zip(path, path[1:]):
            for place in np.linspace(start, end, max(2, round(np.linalg.norm(end - start) / 5)) + 1)[1:-1]:
                way = (end - start) / np.linalg.norm(end - start) * .12
                site.pipe([place - way, place + way], radius * 1.35, IRON.tinted(1.2), 8)


def chemical_drum(site):
    site.lathe([(.6, 0), (.6, .6), (.65, .65), (.6, .7), (.6, 1.3), (.65, 1.35), (.6, 1.4), (.6, 2), (.5, 2.02)],
               METAL.tinted(*site.pick(((.62, .56, .12), (.3, .42, .26), (.5, .5, .46)))), 10, lid=IRON.tinted(.7))
    site.obstacle(1, 1)


def spill(site):
    """A drum on its side, and what ran out of it."""
    with site.at(0, .6, 0, pitch=90):
        site.lathe([(.6, 0), (.6, 2), (.3, 2)], METAL.tinted(.62, .56, .12), 10, lid=IRON.tinted(.3))
    grime.on_ground(site, .4, 2.4, grime.splash(site.rng), 5, 4.4, (.5, 2.4, .2))
    site.lamp((0, 1, 2.6), GLOW, 7)
    site.obstacle(1.2, 2)


def eggs(site, count=5):
    """They hang and stand wherever it is warm."""
    skin = sprite("shroud").tinted(.8, 1, .52)
    with site.detail(4, solid=False):
        for _ in range(count):
            size, place = site.rng.uniform(.35, .8), site.rng.uniform((-1.3, 0, -.8), (1.3, 0, .8))
            with site.at(*place, yaw=site.rng.random() * 360, pitch=site.rng.normal() * 9):
                site.lathe(np.array([(.3, 0), (.85, .5), (.95, 1.1), (.6, 1.8), (.1, 2.1)]) * size, skin, 9)
    site.lamp((0, 1.3, -1), GLOW, 5)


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
    """Across a channel, level with both sides."""
    with site.detail(9):
        for left in np.arange(x - width / 2, x + width / 2 - .1, .4):
            site.box((left, left + .37), (-.14, 0), (z0 - .6, z1 + .6), PLANKS.tinted(site.rng.uniform(.5, .8)), skip="y")
    site.floor(x - width / 2, x + width / 2, z0 - 2.4, z1 + 2.4)


def wetness(points):
    """Puddles wherever the floor sags."""
    return np.clip(.43 + clouds(points.T, 5, 760, 2) * .13, 0, 1)
