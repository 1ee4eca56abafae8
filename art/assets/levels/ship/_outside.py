"""What only those see who fly round her: her sides with balconies and boats, the roofs, and the stern."""
from contextlib import contextmanager

import numpy as np

from kit.level.surfaces import BULB, CLOTH, GLASS_TAG, GLAZED, METAL_TAG, sprite

from assets.levels.ship._belongings import lounger
from assets.levels.ship._plan import BAR, HALF, SEA, STERN, TERRACE, WELL
from assets.levels.ship._pool import lifeboat
from assets.levels.ship._things import BRASS, DECK, HULL, NAVY, ORANGE, RED, WARM, WHITE, deck_front, porthole
from assets.levels.ship._tiles import DECKING, PLATES

HOUSE, AFTER_HOUSE = (BAR[1], WELL[0]), (STERN - 26, STERN)
ROOF = TERRACE + 3 * DECK
CABIN = 6.6                             # from one balcony to the next


@contextmanager
def outboard(site, side):
    """On her side, which faces -z there. Yields what turns a place along the ship into one along that side."""
    with site.at(yaw=0 if side < 0 else 180), site.at(z=-HALF):
        yield lambda *places: sorted(-side * place for place in places)


def hull(site, along):
    """Between the walls that reach to the water: portholes, stripes, and her name in lights."""
    for y, height, paint in ((SEA + .2, 3, RED), (-1.6, .5, WHITE), (-.7, .7, WHITE)):
        site.panel(*along(AFTER_HOUSE[0], HOUSE[1]), y, y + height, -.06, paint)
    for y in (-6, -11):
        for x in np.arange(AFTER_HOUSE[0] + 4, HOUSE[1] - 2, 5.4):
            if y > -9 and 118 < x < 158:
                continue
            middle, = along(x)
            is_lit = site.chance(.5)
            with site.circuit("mains" if is_lit else None), site.at(middle, y):
                if is_lit:
                    room = sprite(site.pick(("porthole_bunk", "porthole_curtain")), GLASS_TAG)
                    porthole(site, room.shining(1.5, (1, .84, .62)), BRASS.shining(.8, WARM), sides=9)
                else:
                    porthole(site, sprite("porthole_dark", GLASS_TAG), sides=9)
    with site.circuit("mains"), site.detail(2):
        site.panel(*along(120, 156), -8.6, -3.6, -.1, sprite("her_name", METAL_TAG).shining(2.4))


def windows(site, along, xs, y, spacing=3.3):
    for x in np.arange(xs[0] + 2, xs[1] - 1.4, spacing):
        is_lit = site.chance(.55)
        pane = sprite("saloon_lit", GLASS_TAG).shining(1.8, (1, .84, .62)) if is_lit else sprite("saloon_dark", GLASS_TAG)
        with site.circuit("mains" if is_lit else None):
            site.panel(*along(x - 1, x + 1), y + 1.2, y + 3.8, -.05, pane)


def balconies(site, along, y):
    xs = along(*HOUSE)
    site.box(xs, (y - .3, y), (-1.7, 0), WHITE, skip="Z")
    site.two_sided([(xs[0], y, -1.64), (xs[0], y + 1.7, -1.64), (xs[1], y + 1.7, -1.64), (xs[1], y, -1.64)],
                   GLAZED.tinted(.30, .44, .52))
    site.box(xs, (y + 1.7, y + 1.9), (-1.74, -1.56), WHITE)
    for x in np.arange(HOUSE[0], HOUSE[1], CABIN):
        middle, = along(x)
        site.two_sided([(middle, y, -1.6), (middle, y + DECK - .3, -1.6), (middle, y + DECK - .3, 0), (middle, y, 0)], WHITE)


def house_side(site, along):
    for xs, top, decks in ((HOUSE, ROOF, 3), (AFTER_HOUSE, 2 * DECK, 2)):
        for x0, x1 in zip(*(np.linspace(*xs, decks)[part] for part in (slice(-1), slice(1, None)))):
            site.panel(*along(x0, x1), 0, top, 0, PLATES)
        for deck in range(decks):
            windows(site, along, xs, top - (decks - deck) * DECK)
    site.panel(*along(*BAR), 0, TERRACE, .02, WHITE)
    for deck in (1, 2):
        balconies(site, along, TERRACE + deck * DECK)
    site.box(along(*HOUSE), (ROOF - .3, ROOF + 1.1), (-1.8, 0), WHITE)
    site.box(along(*AFTER_HOUSE), (DECK - .2, DECK + .1), (-.3, 0), NAVY, skip="Z")
    for x in np.arange(77, 160, 17):
        middle, = along(x)
        with site.at(middle, -2.4):
            lifeboat(site, from_afar=True)
        with site.circuit("mains"):
            site.lamp((middle + 8, 6, -4), WARM, 130, at_dusk=1)
            site.lamp((middle, -1, -6), WARM, 90, aim=(0, -.6, 1), at_dusk=1)


def skylight(site):
    """Over the ballroom, whose lamps shine through it."""
    def dress(_side, _corners):
        return sprite("saloon_lit", GLASS_TAG).shining(1.3, (1, .8, .55)), np.array([(0, 0), (1, 0), (1, 1), (0, 1)])
    site.lathe([(6.2, 0), (6.2, .7)], WHITE, 14)
    with site.circuit("mains"):
        site.lathe([(6, .7), (5.3, 2.4), (3.4, 3.7), (.2, 4.2)], None, 14, dress=dress)


def radar_dome(site):
    site.lathe([(.9, 0), (.9, 1), (1.7, 1.8), (2, 3), (1.6, 4.2), (.2, 5)], CLOTH.tinted(.86, .9, .95), 10)


def court(site):
    """For those who miss the shore."""
    site.slab(-12, 12, -7, 7, .03, DECKING.tinted(.5, .8, .7))
    for z in (-6, 6):
        site.slab(-11, 11, z - .1, z + .1, .06, WHITE)
    for x in (-10.9, 0, 10.9):
        site.slab(x - .1, x + .1, -6, 6, .06, WHITE)
    with site.circuit("mains"):
        for x in (-13, 13):
            for z in (-8, 8):
                site.pipe([(x, 0, z), (x, 6, z)], .12, WHITE, 4)
                site.box((x - .5, x + .5), (6, 6.4), (z - .4, z + .4), BULB.shining(3, (1, .92, .8)))
            site.lamp((x, 6.6, 0), (1, .9, .74), 190, at_dusk=1)


def roofs(site):
    x0, x1 = HOUSE
    site.slab(x0, x1 + 1, -HALF, HALF, ROOF - .1, DECKING)
    site.slab(*AFTER_HOUSE, -HALF, HALF, 2 * DECK, DECKING)
    site.box((x1 - 2, x1 + 1.2), (ROOF - .45, ROOF + .3), (-HALF - .05, HALF + .05), WHITE)     # the brow above the bridge
    with site.at(y=ROOF - .1):
        for x in (86, 102):
            with site.at(x):
                skylight(site)
        with site.at(126):
            court(site)
        for x, z in ((145, -10), (145, 10), (152, 0)):
            with site.at(x, 0, z):
                radar_dome(site)
        with site.at(160):
            site.pipe([(0, 0, 0), (0, 9, 0)], (.5, .2), WHITE, 7)
            site.box((-.3, .3), (5, 5.4), (-4, 4), WHITE)
            site.box((-.5, .5), (7, 7.5), (-2.2, 2.2), NAVY)
        for x in np.arange(78, 112, 8.5):
            for z, yaw in ((-14, 0), (14, 180)):
                with site.at(x, 0, z):
                    site.block(3.4, 1.8, 2, WHITE.tinted(site.rng.uniform(.7, .95)))
                with site.at(x + 4, 0, z, yaw=yaw):
                    lounger(site, *site.pick(((.9, .9, .86), (.2, .5, .7), (.9, .3, .2))))


def stern(site):
    with site.at(AFTER_HOUSE[0], yaw=90):
        site.panel(-HALF, HALF, SEA, 0, 0, HULL)
        site.panel(-HALF, HALF, SEA + .2, SEA + 3.2, -.06, RED)
        deck_front(site, HALF, 2)
        for y in (0, DECK):
            site.box((-HALF, HALF), (y - .3, y + 1.2), (-3.4, -3.2), ORANGE if y == 0 else WHITE)
            site.box((-HALF, HALF), (y - .3, y), (-3.2, -.6 * (y > 0)), WHITE, skip="Z")


def build(site):
    walked_round = len(site.obstacles)
    with site.detail(1, solid=False):
        for side in (-1, 1):
            for part in (hull, house_side):
                with outboard(site, side) as along, site.random_stream(part.__name__, side):
                    part(site, along)
        for part in (roofs, stern):
            with site.random_stream(part.__name__):
                part(site)
    del site.obstacles[walked_round:]                           # nobody walks out here
