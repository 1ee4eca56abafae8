"""The colours of rock and ground over many units, and what wheels, boots, oil, blood and paint have left on both."""
import numpy as np

from kit.level import grime
from kit.level.tiles import step
from kit.map.terrain import bumps

from assets.levels._stains import mark, strewn
from assets.levels.mine._ground import (BENCH, BENCHES, CAVERN, CAVES, COURT, CUT, CUTTING, DESCENT, DRIFT, EAST_DRIFT,
                                        EAST_INCLINE, LANDING, LINK, NICHES, OPEN, RAMP, WEST_DRIFT, WEST_INCLINE, YARD,
                                        cave_floor, open_height, outside)

LAYERS = (                              # of the rock, from the lowest: where each begins, and its colour beside the tile's
    (-3, (.92, .92, .96)), (1.4, (1.06, .94, .84)), (2.6, (.70, .73, .80)), (3.5, (1.22, 1.18, 1.12)), (4.3, (1.10, .90, .77)),
    (6.2, (.84, .84, .88)), (7.6, (.98, .90, .84)), (9.4, (.68, .71, .77)), (10.4, (1.26, 1.20, 1.10)), (11.3, (1.08, .88, .76)),
    (13.6, (.86, .86, .90)), (15.4, (1.16, 1.08, 1)), (16.6, (.74, .76, .82)), (18.4, (1.06, .90, .80)), (22, (.90, .90, .94)),
    (26, (1.14, 1, .90)), (31, (.80, .82, .88)), (40, (1, .92, .86)))
PALE, RUSTY, WET, COAL = (1.4, 1.34, 1.26), (.74, .50, .38), (.50, .50, .52), (.42, .42, .45)
TRODDEN = (
    (grime.cloud, 5, 3.6, grime.DIRT), (grime.cloud, 4.4, 3.4, PALE), (grime.cloud, 5, 3, RUSTY), (grime.cloud, 3.4, 2.6, COAL),
    (grime.splash, 2.4, 2, grime.OIL), (grime.footprints, 4.4, 1.5, (.6, .57, .54)), (grime.smear, 5, 1.6, grime.DIRT),
    (grime.scratches, 4, 2.4, PALE))
DRIVEN = *TRODDEN, (grime.skid_marks, 15, 5.4, (.58, .55, .53)), (grime.skid_marks, 12, 5, (.62, .58, .56))
DEADLY = (grime.splash, 2.6, 2.2, grime.BLOOD), (grime.smear, 6, 1.8, grime.OLD_BLOOD), (grime.splash, 3.4, 3, grime.OLD_BLOOD)


def tones(points):
    """Rock lies in layers, takes on the dust at its foot, and no ground is one colour all over."""
    x, y, z = points.T
    off, hill = outside(OPEN, x, z), open_height(x, z)
    is_land = step(.5, .2, np.abs(y - hill))
    is_cave = (outside(CAVES, x, z) < 1.6) & (y < hill - 1)
    begins, colours = zip(*LAYERS)
    layer = np.searchsorted(begins, y + bumps(x, z, 70, 41) * 1.5 + bumps(x, z, 9, 42) * .22).clip(1) - 1
    is_rock = np.where(is_cave, step(.2, 1.2, y - cave_floor(x, z)) * .7, step(.7, 1.8, off) * is_land)
    factor = 1 + (np.array(colours)[layer] - 1) * is_rock[:, None]
    factor *= (1 + (bumps(x, z, 26, 43) * .17 + bumps(x, z, 6, 44) * .13) * np.maximum(is_land, is_cave))[:, None]
    scree = step(-1.8, 0, off) * step(1.6, .4, off) * is_land
    return factor * (1 - np.outer(scree, (.22, .24, .25)))


def grounds(site):
    for place, stains, share in (
            (YARD, TRODDEN, 7), (LINK, TRODDEN, 6), (CUTTING, DRIVEN, 8), (CUT, DRIVEN, 6.4), (RAMP, DRIVEN, 9),
            (LANDING, DRIVEN, 9), (BENCHES, DRIVEN, 7), (COURT, TRODDEN, 8), (DESCENT, TRODDEN, 8), (CAVERN, TRODDEN, 7),
            (DRIFT, TRODDEN, 7), (EAST_DRIFT, TRODDEN, 7), (EAST_INCLINE, TRODDEN, 7), (WEST_DRIFT, TRODDEN, 7),
            (WEST_INCLINE, TRODDEN, 7)):
        strewn(site, place, stains, share)
        strewn(site, place, DEADLY, 1)
    for place in NICHES:
        strewn(site, place, DEADLY, 6)


def faces(site):
    """What water, and those who drilled, have left on the rock. Each row of walls runs along x or z at its foot's height."""
    for x0, x1, z0, z1, y, yaw in (
            (12, 86, 13.4, 13.4, 0, 0), (20, 76, 47.4, 47.4, BENCH, 0), (-66, -12, 13.4, 13.4, 0, 0),
            (-116, -76, 53.4, 53.4, BENCH, 0),
            (99.4, 99.4, -18, 40, 0, 90), (-117.4, -117.4, 14, 50, BENCH, -90), (18.6, 18.6, 18, 44, BENCH, -90),
            (-16, 14, -5.6, -5.6, 0, 0), (-16, 14, -16.4, -16.4, 0, 180), (-74.6, -74.6, 14, 40, BENCH, 90)):
        length = np.hypot(x1 - x0, z1 - z0)
        for part in np.arange(1, length, 3.1) / length:
            x, z = x0 + (x1 - x0) * part, z0 + (z1 - z0) * part
            with site.at(x, y + site.rng.uniform(2, 5), z, yaw, roll=site.rng.normal() * 6):
                mask, wide, high, colour = site.pick((
                    (grime.streaks, 3, 6, WET), (grime.streaks, 3.6, 6, RUSTY), (grime.streaks, 2.4, 5, PALE),
                    (grime.cloud, 5, 3, COAL), (grime.scratches, 5, 3, PALE)))
                site.decal(mask(site.rng), wide, high, colour, depth=3)


def paint(site):
    """Numbers as high as a man, for those who drive the trucks."""
    for text, x, y, z, yaw in (
            ("CUT 2", 44, 3.8, 13.2, 0), ("BENCH 7", 58, BENCH + 3.6, 47.2, 0), ("KEEP LEFT", 99.2, 4.2, 2, 90),
            ("LX 3", -24, 4, 13.2, 0), ("34 MEN", -37, 5, 55.6, 0), ("UP", -49.6, 4, 34, -90)):
        with site.at(x, y, z, yaw, pitch=-12, roll=site.rng.normal() * 2):
            site.decal(grime.writing(text), 1.5 * len(text) + 1, 2.6, (2.6, 2.5, 2.3), depth=2.6)


def build(site):
    site.washes.append(tones)
    for part in (grounds, faces, paint):
        with site.random_stream(part.__name__):
            part(site)
