"""Wagons that were never coupled, and what years and people have left on their sides."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import CORRUGATED, METAL, METAL_TAG, PLANKS, sprite
from kit.street.pinning import pinned
from kit.street.railway import FLOOR, HALF_WIDTH, boxcar, buffer_stop, engine, flat_wagon, hopper, signal, tank_wagon

from assets.levels.city05._graffiti import PALE, RED, YELLOW, Graffiti
from assets.levels.city05._yard import WEST

GRAFFITI, PAINTS = Graffiti(), (PALE, PALE, RED, YELLOW)
# On both long sides, then on both ends.
SPRAYED = {
    "wagon_1": ("DEAD\nEND", "NOBODY\nDRIVES", "7 INSIDE", "GO EAST"),
    "wagon_2": ("ANNA\n+ TOM", "FULL\nOF\nTHEM", "NO ROOM", "SHUT IT"),
    "wagon_3": ("TOO\nLATE", "WE\nWALKED", "RATS", "TRY THE\nDOCK"),
    "wagon_4": ("THEY\nCLIMB", "ALL\nOURS", "ASK LENA", "BITE =\nOUT"),
    "wagon_5": ("HOME", "NO\nSEATS\nLEFT", "DON'T\nKNOCK", "KEEP\nQUIET"),
    "wagon_6": ("SLEEP\nHERE", "GONE\nSOUTH", "STAY OUT", "THEY\nHEAR US"),
    "harbour_line": ("THEY CLIMB", "NOT FOOD"), "cold_goods": ("DO NOT OPEN", "WHO SHUT IT?"),
    "northern": ("LAST TRAIN: 6 MAY", "STILL WAITING"), "coal_1": ("RUN", "SOS"), "coal_2": ("OUT", "NO!")}
CARDS = "load_shoes", "to_repair", "inspected", "no_shunting", "fragile", "stowaway"
OLD_PAINT = (.5, .47, .42)


def _sides(site, out):
    """The frame of each long side in turn, as if it were a wall."""
    for yaw in (0, 180):
        with site.at(yaw=yaw), site.at(z=-out):
            yield


def _ends(site, out):
    for yaw in (0, 180):
        with site.at(yaw=yaw), site.at(out, yaw=-90):
            yield


def _weathered_end(site, low, high, name):
    """What one sees of a train from between its tracks."""
    grime.on_wall(site, 0, (low + high) / 2, grime.streaks(site.rng), 5, high - low, grime.RUST)
    grime.on_wall(site, 0, low + .3, grime.cloud(site.rng), 5.6, 2.8, grime.DIRT)
    grime.on_wall(site, site.rng.normal() * .6, high - 1.4, grime.cloud(site.rng), 3, 2, grime.SOOT)
    _plate(site, -.5, high - 1, 1.8, .66, name)


def _weathered(site, half, low, high):
    """Rust from the roof, dirt from the track, and what was scraped off on the way."""
    middle, height = (low + high) / 2, high - low
    for x in np.arange(2 - half, half, 3.4):
        grime.on_wall(site, x, middle, grime.streaks(site.rng), 4.4, height, site.pick((grime.RUST, grime.RUST, OLD_PAINT)))
    for x in (-half / 2, half / 2):
        grime.on_wall(site, x, low + .3, grime.cloud(site.rng), half * 1.3, 2.6, grime.DIRT)
    grime.strewn(site, grime.on_wall, (1 - half, half - 1), (low + .8, high - .6), 4, (grime.scratches, 4, 1.6, grime.DUST),
                 (grime.cloud, 2.6, 1.8, grime.RUST), (grime.drips, 2, 2, grime.OIL))


def _sprayed(site, words, x, y, width, height, wall, colour=None, **pattern):
    GRAFFITI.spray(site, words, colour or site.pick(PAINTS), x, y, width, height, wall, **pattern)


def _shift(site, behind=0, up=0):
    """Of a wall's pattern, which follows the place of the frame in which the wall was built: that far behind this one."""
    return site.placed((0, 0, behind))[[0, 2]].sum(), up


def _plate(site, x, y, width, height, name):
    with site.detail(7, solid=False):
        site.panel(x - width / 2, x + width / 2, y - height / 2, y + height / 2, -.03, sprite(name, METAL_TAG))


def _boxcar(site, number, *tint):
    boxcar(site, number, *tint)
    boards, words = PLANKS.tinted(*tint), SPRAYED[number]
    beside_door = (-3.15, 5.55, 2.6, 1.7), (3.15, 4.5, 2.6, 2.9)
    for _, text, place in zip(_sides(site, HALF_WIDTH), words, beside_door):
        _weathered(site, 7, FLOOR, 6.5)
        _sprayed(site, text, *place, boards, shift=_shift(site, HALF_WIDTH))
        _plate(site, 5.8, 5.2, 2, .9, "railway")
        pinned(site, site.rng.permutation(CARDS)[:2], 5.8, FLOOR + .5, 1)
    for _, text in zip(_ends(site, 7), words[2:]):
        _weathered_end(site, FLOOR, 6.5, number)
        _sprayed(site, text, -.5, 3.8, 3.2, 1.8, boards.tinted(.85), shift=_shift(site))


def _tank_wagon(site, words, *tint):
    tank_wagon(site, words, *tint)
    for _ in _sides(site, 2.1):
        _weathered(site, 6, 2.6, 6)
        _plate(site, 2.6, 4.3, 1.1, 1.1, "no_flame")
    for _ in _ends(site, 6.32):
        _weathered_end(site, 2.4, 6.2, words)
        _plate(site, 0, 4, 1.1, 1.1, "no_flame")


def _flat_wagon(site, owner=None, *tint):
    flat_wagon(site, *tint)
    if owner:
        for _, text in zip(_sides(site, HALF_WIDTH), SPRAYED[owner]):
            _weathered(site, 6, FLOOR + .3, FLOOR + 4.8)
            with site.at(y=FLOOR + .05):
                _sprayed(site, text, -1.6, 1.55, 6.4, 1.5, CORRUGATED.tinted(*tint), turned=True)
            _plate(site, 0, FLOOR + 3.6, 7.6, 1.3, owner)
        for _ in _ends(site, 6.14):
            _weathered_end(site, FLOOR + .3, FLOOR + 4.8, owner)
            pinned(site, ("inspected",), .9, FLOOR + 1.6)
    with site.at(y=FLOOR + .15):
        grime.strewn(site, grime.on_ground, (-6, 6), (-1.6, 1.6), 4, (grime.cloud, 4, 2, grime.OIL),
                     (grime.scratches, 4, 2, grime.DUST))


def _hopper(site, number, *tint):
    hopper(site, *tint)
    for _, text in zip(_sides(site, 2), SPRAYED[number]):
        shift = _shift(site, 2, 4.1)
        _weathered(site, 6, FLOOR + .4, 5.6)
        with site.at(0, 4.1, -.14, pitch=-11):
            _plate(site, -3, 0, 2.8, 1, number)
            colour = site.pick(PAINTS)
            for x, letter in zip((1, 3, 5), text):      # between the ribs
                _sprayed(site, letter, x, 0, 1.6, 2, METAL.tinted(*tint), colour, shift=shift)


def _engine(site, number, *tint):
    engine(site, number, *tint)
    for _ in _sides(site, HALF_WIDTH):
        _plate(site, 4.1, 4.2, 2, .84, number)
        _plate(site, 4.1, 3.2, 2.4, .7, "railway")
    for _ in _sides(site, 1.6):
        _weathered(site, 8, FLOOR + .2, 5.9)


def build(site):
    for x, z, thing, *details in (
            (-12, -16, _boxcar, "wagon_1", .46, .25, .19), (4, -16, _boxcar, "wagon_2", .36, .42, .3),
            (52, -16, _hopper, "coal_1", .3, .32, .34), (66, -16, _hopper, "coal_2", .42, .26, .18),
            (92, -16, _boxcar, "wagon_3", .44, .3, .22), (14, -8, _tank_wagon, "fuel", .34, .37, .4),
            (56, -8, _flat_wagon, "harbour_line", .2, .34, .44), (72, -8, _flat_wagon, "cold_goods", .5, .24, .14),
            (-6, 0, _flat_wagon), (48, 0, _tank_wagon, "milk", .66, .66, .6), (98, 0, _engine, "engine_12", .62, .2, .12),
            (4, 8, _boxcar, "wagon_4", .36, .42, .3), (20, 8, _boxcar, "wagon_5", .48, .3, .22),
            (64, 8, _boxcar, "wagon_6", .4, .22, .18), (80, 8, _flat_wagon, "northern", .34, .4, .3)):
        site.put(thing, x, z, *details, yaw=180 if thing is _engine else 0)
    site.put(buffer_stop, WEST + 3, 8)
    for x, z, red, order in ((-22, -4, True, "whistle"), (38, -12, True, "walking_pace"), (40, 4, False, "live_wires"),
                             (84, -4, True, "whistle")):
        site.put(signal, x, z, red)
        with site.at(x - .16, 3.9, z, yaw=90):
            _plate(site, 0, 0, 1.2, .9, order)
