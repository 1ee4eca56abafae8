"""The lie of the land: a hillside dug away in steps, open to the desert, and the galleries inside it."""
from itertools import product

import numpy as np

from kit.level import relief
from kit.level.relief import Place, along_x, along_z, level
from kit.level.tiles import step
from kit.level.walk import Ground
from kit.map.terrain import bumps

from assets.levels.mine._tiles import DUST, STRATA

BENCH = 7                               # the height of a step
SLOPE = .9                              # of the hill as a whole
CUT_FACE = 2.7                          # how far a step's face leans back
TERRACE = BENCH
ROCKY = .24                             # what is steeper is bare rock

YARD, LINK = Place((-66, -12), (-18, 12), level(0)), Place((-100, -62), (-18, -9), level(0))
CUTTING, CUT = Place((-16, 16), (-15, -7), level(0)), Place((12, 98), (-20, 12), level(0))
RAMP, LANDING = Place((86, 98), (8, 40), along_z((12, 0), (36, TERRACE))), Place((76, 98), (36, 46), level(TERRACE))
BENCHES, COURT = Place((20, 80), (16, 46), level(TERRACE)), Place((-116, -76), (12, 52), level(TERRACE))
DESCENT = Place((-100, -90), (-13, 16), along_z((-9, 0), (12, TERRACE)))
OPEN = YARD, LINK, CUTTING, CUT, RAMP, LANDING, BENCHES, COURT, DESCENT

EAST_DRIFT, EAST_INCLINE = (Place((2, 22), (25, 33), level(TERRACE), 6.6),
                            Place((-22, 6), (25, 33), along_x((-18, 0), (2, TERRACE)), 6.6))
CAVERN, DRIFT = Place((-50, -18), (24, 56), level(0), 13), Place((-36, -28), (9, 28), level(0), 6.4)
WEST_INCLINE, WEST_DRIFT = (Place((-72, -46), (42, 50), along_x((-68, TERRACE), (-50, 0)), 6.6),
                            Place((-79, -68), (42, 50), level(TERRACE), 6.6))
NICHES = (                              # stores beside the yard, the cut, the benches and the court
    Place((-47, -41), (9, 21), level(0), 6.2), Place((95, 107), (-13, -7), level(0), 6.2),
    Place((39, 45), (43, 55), level(TERRACE), 6.2), Place((-92, -86), (49, 61), level(TERRACE), 6.2))
HEADING = Place((-41, -36), (53, 59), level(0), 5.4)     # as far as somebody has dug by himself
SHAFT = Place((-32, -28), (40, 44), level(0))  # through the roof of the cavern, up to the sky
CAVES = EAST_DRIFT, EAST_INCLINE, CAVERN, DRIFT, WEST_INCLINE, WEST_DRIFT, HEADING, *NICHES
PLACES = OPEN + CAVES


def steps(y):
    whole = np.floor(y / BENCH)
    return BENCH * (whole + step(0, CUT_FACE * SLOPE / BENCH, y / BENCH - whole))


def crest(x, z):
    """How high the hill is at most. Three spurs reach into the desert, so that no cut sees another."""
    hill = np.interp(z, (-70, -27, -20, -6, 14, 40, 90), (0, .6, 1.6, 14, 21, 33, 40))
    spurs = sum(high * step(wide, wide * .55, np.abs(x - middle)) * step(-74, -40, z)
                for middle, wide, high in ((-2, 15, 15), (-118, 22, 14), (118, 21, 15)))
    return np.maximum(hill, spurs) + bumps(x, z, 46, 3) * 1.1


def open_height(x, z):
    parts, off = relief.shares(OPEN, x, z)
    base = sum(part * place.height(x, z) for part, place in zip(parts, OPEN))
    hill = np.minimum(steps(base + off * SLOPE), np.maximum(crest(x, z), 0)) + bumps(x, z, 13, 9) * .5 * step(1, 5, off)
    return base + (hill - base) * step(0, CUT_FACE, off)


def cave_floor(x, z):
    parts, _ = relief.shares(CAVES, x, z)
    return sum(part * place.height(x, z) for part, place in zip(parts, CAVES))


def outside(places, x, z):
    return relief.shares(places, x, z)[1]


def height(x, z):
    """Where people stand."""
    is_below = (outside(CAVES, x, z) < 1.5) & (outside(OPEN, x, z) > 0)
    return np.where(is_below, cave_floor(x, z), open_height(x, z))


def _inwards(x, z):
    """How far a point lies from the walls of the caves; negative inside the rock."""
    depths = [np.minimum(np.minimum(x - place.xs[0], place.xs[1] - x), np.minimum(z - place.zs[0], place.zs[1] - z))
              for place in CAVES]
    inner = np.max(depths, 0)
    return np.where(inner > 0, inner, -outside(CAVES, x, z))


def cave_roof(x, z):
    parts, _ = relief.shares(CAVES, x, z)
    rise = sum(part * place.rise for part, place in zip(parts, CAVES))
    profile = np.interp(_inwards(x, z), (-1.5, -.1, 1.6, 4, 9), (-.12, .66, .92, .97, 1.04))
    return cave_floor(x, z) + rise * profile + bumps(x, z, 7, 12) * .3


GROUND = Ground(height, tuple(relief.creases(PLACES, 4)))


def _mouths():
    """The sides and thresholds of all ways in, where the ground outside and the floor within meet: lines in x, and in z."""
    lines = set(), set()
    for cave, place in product(CAVES, OPEN):
        overlap = [(max(a[0], b[0]), min(a[1], b[1])) for a, b in ((cave.xs, place.xs), (cave.zs, place.zs))]
        if all(low < high for low, high in overlap):
            for axis, ends in zip(lines, overlap):
                axis.update(ends)
    return lines


def _lines(low, high, places, axis, pitch=3.4):
    """Of a grid: along the edges of places and the feet of the rocks, closer there than far off."""
    edges = {end for place in places for end in (place.xs, place.zs)[axis]} | _mouths()[axis]
    feet = {end + way for place in places for end, way in zip((place.xs, place.zs)[axis], (-CUT_FACE, CUT_FACE))}
    lines = sorted(edges)
    for line in sorted(feet):
        if min(abs(line - other) for other in lines) > 1.2:
            lines.append(line)
    lines = sorted(lines)
    filled = [np.linspace(a, b, max(1, round((b - a) / pitch)), endpoint=False) for a, b in zip(lines, lines[1:])]
    outer = 4 * 1.34 ** np.arange(30)
    below, above = lines[0] - outer.cumsum(), lines[-1] + outer.cumsum()
    return np.concatenate([below[below > low][::-1], *filled, lines[-1:], above[above < high]])


def land(site):
    def dress(corners, _steepness):
        x, _, z = corners.mean(0)
        upwards = np.cross(corners[2] - corners[0], corners[3] - corners[1])
        is_rock = abs(upwards[1]) < (1 - ROCKY) * np.linalg.norm(upwards)
        if outside(CAVES, x, z) <= 0 < outside(OPEN, x, z) < CUT_FACE:
            return None                 # a way in, behind its portal
        off = outside(OPEN, *corners[:, ::2].T).min()
        return STRATA if is_rock else DUST, 7 if off < 1 else 3.2 if off < 30 else .7

    relief.surface(site, _lines(-430, 430, OPEN, 0), _lines(-430, 170, OPEN, 1), open_height, dress, crisp=ROCKY)
    for place in PLACES:
        site.floor(*place.xs, *place.zs)


def caves(site):
    """Hewn out of the rock."""
    def is_ours(corners):
        """As far as the roof still stands above the floor."""
        x, _, z = corners.mean(0)
        return outside(CAVES, *corners[:, ::2].T).min() < 1.5 and outside(OPEN, x, z) > 0

    def dress(look, detail):
        return lambda corners, _steepness: (look, detail) if is_ours(corners) else None

    def roof(corners, steepness):
        x, _, z = corners.mean(0)
        return None if outside([SHAFT], x, z) <= 0 else dress(STRATA.tinted(.78, .84, .94), 5)(corners, steepness)

    grid = [_lines(low, high, (*CAVES, SHAFT), axis, 2.8) for axis, (low, high) in enumerate(((-80, 24), (8, 60)))]
    relief.surface(site, *grid, cave_floor, dress(DUST.tinted(.74, .80, .90), 6))
    relief.surface(site, *grid, cave_roof, roof, crisp=0, roof=True)


def build(site):
    for part in (land, caves):
        with site.random_stream(part.__name__):
            part(site)
