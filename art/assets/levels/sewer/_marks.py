"""What water, boots and worse have left on floors and walls."""
import numpy as np

from kit.level import grime
from kit.sdf import clouds, step

from assets.levels.sewer import _basins, _pumps, _trunk, _weir
from assets.levels.sewer._walls import LOWER

FLOODS = 2.1, 3.5                       # how high the last one stood above the floor, and the one before
LIME, SILT, SLIME = (1.75, 1.68, 1.5), (1.35, 1.22, .98), (.44, .45, .36)
TRODDEN = (
    (grime.cloud, 4.6, 3.4, SILT), (grime.cloud, 4, 3, SLIME), (grime.cloud, 3.4, 2.8, grime.RUST),
    (grime.splash, 2.4, 2, grime.OIL), (grime.footprints, 4.4, 1.5, (.55, .53, .5)),
    (grime.scratches, 4, 2.4, LIME), (grime.smear, 5, 1.4, SLIME))
DEADLY = (grime.splash, 2.6, 2.2, grime.BLOOD), (grime.smear, 6, 1.8, grime.OLD_BLOOD), (grime.splash, 3.2, 3, grime.OLD_BLOOD)
SOAKED = (
    (grime.streaks, 3, 4, SLIME), (grime.streaks, 2.6, 4.4, grime.RUST), (grime.drips, 3, 3, LIME),
    (grime.cloud, 4, 2.6, grime.SOOT), (grime.streaks, 2.2, 4, LIME), (grime.scratches, 3.4, 2, LIME))


def tides(points):
    """Each flood has left a line of scum, and slime below it; no floor is one colour all over."""
    x, y, z = points.T
    above = y - np.where(x < _weir.LEDGE, 0, LOWER)
    rough = clouds(points.T, 7, 780, 3)
    blotches = clouds(points.T, 13, 790, 3)
    is_wall = step(.12, .4, above)
    factor = np.outer(1 + blotches * .2, (1, 1, 1))
    for height, strength in zip(FLOODS, (1, .5)):
        off = above - height - rough * .07
        factor *= 1 - np.outer(step(.05, -.2, off) * is_wall * strength, (.36, .36, .42))
        factor *= 1 + np.outer(np.exp(-(off / .07) ** 2) * strength, (.95, .88, .7))
    slime = step(1.1, .2, above + rough * .5) * is_wall
    return factor * (1 - np.outer(slime, (.42, .38, .5)))


def floors(site):
    x, z = _pumps.MIDDLE
    for y, xs, zs, count in (
            (0, (1, 62), (3.4, 7.6), 30), (0, (1, 62), (-7.6, -3.4), 30), (0, (57, 63), (8, 16), 6), (0, (57, 63), (-16, -8), 6),
            (LOWER, (66, 85), (6, 16), 22), (LOWER, (66, 85), (-16, -6), 22), (LOWER, (80, 85), (-6, 6), 9),
            (LOWER, (101, 147), (-2.6, 2.6), 26), (LOWER, (101, 147), (16.4, 19.4), 18), (LOWER, (101, 147), (-19.4, -16.4), 18),
            (LOWER, (121.4, 126.6), (-16, 16), 22), (LOWER, (100.5, 103.6), (-16, 16), 10),
            (LOWER, (144.4, 147.5), (-16, 16), 10),
            (LOWER, (x - 21, x + 21), (z - 18, z + 12), 92), (LOWER + _pumps.GALLERY, (x - 21, x + 21), (z + 13.4, z + 18), 20)):
        with site.at(y=y):
            grime.strewn(site, grime.on_ground, xs, zs, count, *TRODDEN)
            grime.strewn(site, grime.on_ground, xs, zs, max(1, count // 8), *DEADLY)


def walls(site):
    x, z = _pumps.MIDDLE
    for at, half, count in (
            ((28, 0, _trunk.HALF, 0), 27, 22), ((28, 0, -_trunk.HALF, 180), 27, 22),
            ((71, LOWER, _weir.HALF, 0), 14, 12), ((71, LOWER, -_weir.HALF, 180), 14, 12), ((_weir.END, LOWER, 0, 90), 16, 12),
            ((124, LOWER, _basins.HALF, 0), 23, 16), ((124, LOWER, -_basins.HALF, 180), 23, 16),
            ((_basins.WEST, LOWER, 0, -90), 19, 12), ((_basins.EAST, LOWER, 0, 90), 19, 12),
            ((x, LOWER, z + 19, 0), 21, 14), ((x, LOWER, z - 19, 180), 21, 14), ((x + 22, LOWER, z, 90), 18, 13),
            ((x - 22, LOWER, z, -90), 18, 13)):
        with site.at(*at):
            grime.strewn(site, grime.on_wall, (-half, half), (1, 5), count, *SOAKED)


def build(site):
    site.washes.append(tides)
    for part in (floors, walls):
        with site.random_stream(part.__name__):
            part(site)
