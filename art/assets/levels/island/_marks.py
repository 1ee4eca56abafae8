"""The colours of the ground over many units, the foam on the shore, and what feet, boats, fires and blood have left."""
import numpy as np

from kit.level import grime
from kit.level.tiles import step
from kit.map.terrain import bumps

from assets.levels._stains import mark, strewn
from assets.levels.island._ground import (BAY, BEACH, CLIFF, GROVE, PASS, RAVINE, RISE, SLIPWAY, STEEP_PATH, SURF, VILLAGE,
                                          height, kinds, steepness)
from assets.levels.island._tiles import ROCK, SAND, SOIL, TURF, WORN, mean_colour

MOSS, WRACK, WET = (.34, .24, .52), (.50, .52, .56), (.44, .40, .34)         # what each takes from a colour
FOAM = np.array((4.6, 1.95, 1.85))      # the sea's own colour, turned white
PALE, DAMP, WEED, ASH = (1.34, 1.30, 1.24), (.60, .58, .56), (.40, .42, .30), (.30, .29, .29)

SANDY = ((grime.footprints, 5, 1.6, (.62, .59, .55)), (grime.footprints, 4, 1.4, (.56, .53, .50)), (grime.cloud, 5, 3.4, DAMP),
         (grime.cloud, 4.4, 3, PALE), (grime.smear, 6, 1.5, (.60, .56, .50)), (grime.splash, 2.4, 2, WEED),
         (grime.scratches, 4, 2.6, (.60, .57, .52)))
GRASSY = ((grime.cloud, 4.4, 3.2, grime.DIRT), (grime.cloud, 4, 3, (1.3, 1.16, .96)), (grime.footprints, 4.6, 1.5, grime.DIRT),
          (grime.smear, 5, 1.6, (.56, .50, .42)), (grime.splash, 2.6, 2.2, (.66, .58, .44)), (grime.cloud, 3, 2.4, ASH))
DEADLY = ((grime.splash, 2.6, 2.2, grime.BLOOD), (grime.smear, 6, 1.8, grime.BLOOD), (grime.splash, 3.4, 3, grime.OLD_BLOOD),
          (grime.footprints, 4.6, 1.5, grime.BLOOD))


def _between(near, far, distance):
    """1 a little off a line where kinds meet, and 0 on it: the light map is too coarse to change sides there."""
    return step(0, near, distance) * step(far, near, distance)


def tones(points):
    """Kinds that meet are about as bright, sand is wet by the sea, and the land behind the beach is darker than it.

    No ground is one colour all over."""
    x, y, z = points.T
    rock, sand, soil, worn = kinds(x, z)
    is_rock, is_sand = rock > 0, (rock <= 0) & (sand > 0)
    is_soil = ~(is_rock | is_sand) & (soil > 0)
    is_turf, factor = ~(is_rock | is_sand | is_soil) & (worn <= 0), np.ones((len(points), 3))

    def meet(where, own, other, distance, reach):
        share = where * _between(.35, reach, np.abs(distance)) * .45
        factor[:] *= (mean_colour(other).mean() / mean_colour(own).mean()) ** share[:, None]

    meet(is_sand, SAND, WORN, sand, 3)
    meet(is_soil, SOIL, WORN, soil, 2)
    meet(is_turf, TURF, WORN, worn, 3)
    for other, beside in ((SAND, sand > 0), (TURF, sand <= 0)):
        meet(is_rock & beside, ROCK, other, rock, 3)
        meet(~is_rock & beside, other, ROCK, rock, 1.6)
    factor *= 1 - np.outer(is_rock * step(.4, .2, steepness(x, z)) * step(6, 18, z) * step(-.8, .8, bumps(x, z, 6, 35)), MOSS)
    factor *= (1 + bumps(x, z, 24, 36) * .16 + bumps(x, z, 5, 37) * .13 - step(14, 30, z) * .24)[:, None]
    wrack = is_sand * step(.35, 0, np.abs(y - .9 - bumps(x, z, 9, 38) * .25)) * step(-.1, .5, bumps(x, z, 2.2, 39))
    wet = is_sand * step(.7, .3, y + bumps(x, z, 12, 40) * .12) * (1 - wrack)
    factor *= 1 - np.outer(wrack, WRACK) - np.outer(wet, WET)
    return factor ** step(.9, .4, np.abs(y - height(x, z)))[:, None]


def _lace(x, z, size, seed):
    """Foam that has torn into a net."""
    return np.maximum(step(.16, .04, np.abs(bumps(x, z, size, seed))), step(.10, .02, np.abs(bumps(x, z, size * .55, seed + 1))))


def surf(points):
    """The sea is dark far out, bright over sand, and white where it breaks on the shore and on rocks."""
    x, y, z = points.T
    at_sea = np.flatnonzero(np.abs(y) < .01)
    factor, (x, z) = np.ones((len(points), 3)), (x[at_sea], z[at_sea])
    depth, far = -height(x, z), np.hypot((x - 80) / 1.4, z - 20)
    own = np.ones((len(x), 3))
    for share, colour in ((step(.3, 4.5, depth) * .62 + step(90, 250, far) * .38, (.13, .30, .52)),
                          (step(.2, .9, bumps(x, z, 47, 12)) * step(.8, 2, depth), (.50, .60, .66))):
        own *= 1 + np.outer(share, np.subtract(colour, 1))
    west, east, south, north = SURF
    is_near = (x > west) & (x < east) & (z > south) & (z < north)
    off = depth / SLIPWAY + bumps(x, z, 13, 50) * 1.1
    edge = step(1.7, .5, off) * (.55 + .45 * _lace(x, z, 1.7, 51)) + step(4.6, 1.2, off) * _lace(x, z, 2.3, 53) * .75
    breakers = sum(step(1.1, .1, np.abs(off - way)) * step(-.2, .5, bumps(x, z * 3, 21, seed))
                   * (.5 + .5 * _lace(x, z, 1.6, seed + 1)) for way, seed in ((8.2, 55), (14.5, 58)))
    white = is_near * np.clip(edge + breakers * .9, 0, 1) * .92
    factor[at_sea] = own + white[:, None] * (FOAM - own)
    return factor


def grounds(site):
    for place, stains in ((BEACH, SANDY), (BAY, SANDY), (PASS, SANDY), (STEEP_PATH, GRASSY), (RAVINE, GRASSY), (GROVE, GRASSY),
                          (VILLAGE, GRASSY), (RISE, GRASSY), (CLIFF, GRASSY)):
        strewn(site, place, stains, 7.4)
        strewn(site, place, DEADLY, 1.4)


def tracks(site):
    """Boats that were dragged down to the water, and people who were dragged up."""
    for x, z, yaw, length, width, colour in (
            (-24, -14, 20, 12, 3, (.58, .55, .50)), (14, -15, -32, 10, 3, (.58, .55, .50)), (33, -4, 96, 13, 2, grime.BLOOD),
            (2, 4, 70, 15, 1.8, grime.BLOOD), (-12, 2, 12, 11, 1.7, grime.OLD_BLOOD), (62, 4, 14, 12, 2, grime.BLOOD),
            (99, 2, 95, 14, 1.8, grime.BLOOD), (103, 22, 88, 13, 1.8, grime.BLOOD), (26, 49, 4, 14, 1.8, grime.BLOOD),
            (80, 56, 30, 12, 1.8, grime.BLOOD), (152, 66, 60, 11, 1.8, grime.BLOOD)):
        mark(site, x, z, grime.smear(site.rng), length, width, colour, yaw)
    for x, z in ((7, -8), (-15, -11), (28, -12), (67, -11), (96, -13)):
        for way in (-2, 0, 2):
            mark(site, x + way, z + site.rng.normal(), grime.footprints(site.rng), 8, 1.8, (.50, .47, .44),
                 90 + site.rng.normal() * 12)


def writings(site):
    """Trodden into the sand, to be read from the air and from the rocks."""
    for text, x, z, yaw, length, width in (("SOS", 13, -7, 4, 15, 6), ("WE ARE IN\nTHE LIGHT", 92, -11.4, -4, 11, 5)):
        mark(site, x, z, grime.writing(text), length, width, (.30, .28, .26), yaw)


def build(site):
    site.washes += [tones, surf]
    for part in (grounds, tracks, writings):
        with site.random_stream(part.__name__):
            part(site)
