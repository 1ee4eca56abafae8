"""The tram street through the square, the avenue that goes on from it, and the gallery's floor."""
import numpy as np

from kit.level import grime
from kit.level.surfaces import GLAZED, SETTS
from kit.street.houses import KERB
from kit.street.road import Road, manhole, stripe
from kit.street.tram import rails

WEST, EAST = -36, 112                   # the gate, and the barrier across the avenue
CORNER = 36                             # where the square ends and the avenue begins
GALLERY, GALLERY_END = (8, 17), 62
TRACKS = -2.9, 2.9
SQUARE = Road(half_width=8, walls=30, surface=SETTS, pavement=SETTS.tinted(.94, .95, .92))
AVENUE = Road(half_width=8, walls=14, surface=SETTS)


def _gallery_floor(site):
    """Worn tiles, light and dark."""
    size = 1.5
    with site.sheet():
        for column, x in enumerate(np.arange(*GALLERY, size)):
            for row, z in enumerate(np.arange(30, GALLERY_END, size * 2)):
                light = (column + row) % 2
                site.slab(x, x + size, z, min(z + size * 2, GALLERY_END), KERB,
                          GLAZED.tinted(*((.66, .6, .5) if light else (.34, .27, .24))))
    site.floor(*GALLERY, 20, GALLERY_END)


def _bloodshed(site):
    for x, z, size in ((-26, 3, 5), (-8, 7, 4), (12, 6.4, 5), (16, -9, 4), (28, 1, 5), (-20, -17, 6), (-6, -22, 4),
                       (12.5, 36, 4),
                       (11, 52, 5), (48, 4, 5), (66, -3, 4), (80, 6, 5), (4, 33, 4), (-30, 10, 3.5), (26, 18, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    for x, z, length, yaw in ((-18, 6, 12, 20), (14, -13, 11, 80), (12.5, 42, 11, 92), (44, -2, 10, -15), (-14, -20, 9, 150)):
        grime.on_ground(site, x, z, grime.smear(site.rng), length, 2, grime.BLOOD, yaw)


def _wear(site):
    SQUARE.gutters(site, WEST, EAST)
    for _ in range(34):
        x, z = site.rng.uniform((WEST, -28), (CORNER, 28))
        grime.on_ground(site, x, z, grime.cloud(site.rng), site.rng.uniform(6, 14), site.rng.uniform(4, 9), (.62, .6, .54))
    for x, z, yaw in ((-24, -4, 8), (24, 4, -18), (56, 5, 6), (74, -5, -9)):
        grime.on_ground(site, x, z, grime.skid_marks(site.rng), 15, 6, grime.OIL, yaw)
    for x in (-12, 38):
        for z in np.arange(-7, 8, 1.6):
            stripe(site, x, z, 4.4, .8)
    for x, z in ((-20, .2), (22, -.2), (58, 0), (88, .1), (-27, 22)):
        site.put(manhole, x, z)


def _litter(site):
    SQUARE.papers(site, WEST + 1, CORNER, -29, 29, 150)
    AVENUE.papers(site, CORNER, EAST, -13, 13, 80)
    SQUARE.papers(site, GALLERY[0] + .5, GALLERY[1] - .5, 31, GALLERY_END, 22)
    SQUARE.weeds(site, WEST, EAST, 80)


def build(site):
    with site.detail(15):
        for x in range(WEST, CORNER, 12):
            SQUARE.lay(site, x, x + 12, cells=6)
    with site.detail(13):
        for x in range(CORNER, 108, 12):
            AVENUE.lay(site, x, x + 12, cells=5)
    with site.detail(2):
        AVENUE.lay(site, 108, 190)
        site.slab(-52, WEST, -8, 8, 0, SETTS.tinted(.8))
    _gallery_floor(site)
    site.floor(WEST, CORNER, -SQUARE.walls, SQUARE.walls)
    site.floor(CORNER - 4, EAST, -AVENUE.walls, AVENUE.walls)
    for z in TRACKS:
        rails(site, -50, 124, z)
    for part in (_wear, _bloodshed, _litter):
        with site.random_stream(part.__name__):
            part(site)
