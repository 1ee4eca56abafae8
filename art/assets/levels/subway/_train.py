"""A carriage that one can walk through. It stands along x, its floor level with the platform."""
import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BULB, IRON, METAL_TAG, sprite
from kit.street.houses import Opening, empty

from assets.levels.subway._things import BLUE, COLD, DARK, STEEL, YELLOW

HALF_LENGTH, HALF_WIDTH, SHOULDER, TOP = 12.0, 2.35, 4.5, 5.5
DOORS, DOOR = (-8, 0, 8), 1.3           # their middles, and half their width
SILL, LINTEL, THICKNESS = 1.9, 3.9, .18


def carriage(site, open_doors=(), lamps=True, soot=1.0):
    """`open_doors` are pairs of a side, -1 or 1 for low or high z, and a door's number. `soot` darkens what has burnt."""
    with site.detail(7):
        for side, yaw in ((-1, 0), (1, 180)):
            opened = {number for each, number in open_doors if each == side}
            with site.at(yaw=yaw), site.at(z=-HALF_WIDTH):
                _side(site, side, opened, soot)
        _roof(site, STEEL.tinted(soot))
        for end in (-1, 1):
            with site.at(end * HALF_LENGTH, yaw=90 * end):
                _end(site, soot, lamps)
        site.slab(-HALF_LENGTH, HALF_LENGTH, -HALF_WIDTH, HALF_WIDTH, .01, DARK.tinted(1.6))
        site.box((-HALF_LENGTH + .6, HALF_LENGTH - .6), (-1.2, -.1), (-1.7, 1.7), IRON.tinted(.6), skip="Y")
    _inside(site, lamps)
    if open_doors:
        site.floor(.4 - HALF_LENGTH, HALF_LENGTH - .4, -1.6, 1.6)


def _side(site, side, opened, soot):
    """Faces -z: the shell outside and the lining inside, with windows between the doors."""
    paint, leaf = STEEL.tinted(soot), sprite("train_door", METAL_TAG).tinted(soot)
    doors = [Opening(side * -x - DOOR, side * -x + DOOR, 0, LINTEL, empty) for x in DOORS]
    windows = [Opening(x - 1.4, x + 1.4, SILL, LINTEL, empty) for x in (-4, 4)]
    windows += [Opening(x - .6, x + .6, SILL, LINTEL, empty) for x in (-10.6, 10.6)]
    pierced_wall(site, -HALF_LENGTH, HALF_LENGTH, -.5, SHOULDER, paint, doors + windows)
    with site.at(z=THICKNESS, yaw=180):
        turned = [Opening(-hole.x1, -hole.x0, hole.y0, hole.y1, empty) for hole in doors + windows]
        pierced_wall(site, -HALF_LENGTH, HALF_LENGTH, 0, SHOULDER, paint.tinted(.86), turned)
    edges = sorted([-HALF_LENGTH, *(x for hole in doors for x in (hole.x0, hole.x1)), HALF_LENGTH])
    for x0, x1 in np.reshape(edges, (-1, 2)):
        site.box((x0, x1), (1.1, 1.5), (-.04, 0), BLUE.tinted(soot), skip="xXyYZ")
        with site.at((x0 + x1) / 2, 0, THICKNESS / 2):
            site.obstacle(x1 - x0, THICKNESS, 4)
    for number, hole in zip(range(len(DOORS)), doors):
        x0, x1 = hole.x0, hole.x1
        if number in opened:
            for x in (x0, x1):
                site.box((x - .05, x + .05), (0, LINTEL), (0, THICKNESS), YELLOW, skip="yY")
            site.floor(x0, x1, -2.4, 3.6)
        else:
            site.panel(x0, x1, 0, LINTEL, .06, leaf)
            with site.at(z=.12, yaw=180):
                site.panel(-x1, -x0, 0, LINTEL, 0, leaf)
            with site.at(hole.middle, 0, THICKNESS / 2):
                site.obstacle(x1 - x0, THICKNESS, 4)


def _roof(site, paint):
    outline = [(-HALF_WIDTH, SHOULDER), (-1.9, 5.1), (-1, 5.42), (0, TOP), (1, 5.42), (1.9, 5.1), (HALF_WIDTH, SHOULDER)]
    site.skin([[(x, y, z) for z, y in outline] for x in (-HALF_LENGTH, HALF_LENGTH)], paint.tinted(.7), closed=False)
    site.box((-HALF_LENGTH, HALF_LENGTH), (0, SHOULDER), (-HALF_WIDTH, HALF_WIDTH), paint, skip="xXyzZ", inward=True)


def _end(site, soot, lamps):
    """With a door to the next carriage."""
    paint, leaf = STEEL.tinted(soot), sprite("train_door", METAL_TAG).tinted(soot)
    right = (HALF_WIDTH, -.5), (HALF_WIDTH, SHOULDER), (1.4, 5.3), (0, TOP)
    site.face([(x, y, 0) for x, y in (*right, *((-x, y) for x, y in right[-2::-1]))], paint.tinted(.9))
    with site.at(z=-.1):
        site.panel(-HALF_WIDTH, HALF_WIDTH, 0, SHOULDER, 0, paint.tinted(.8))
        site.panel(-.9, .9, 0, LINTEL, -.03, leaf)
    with site.at(yaw=180):
        site.panel(-.9, .9, 0, LINTEL, -.04, leaf)
        for x in (-1.7, 1.7):
            site.panel(x - .22, x + .22, .4, .8, -.06, BULB.shining(.8, (1, .08, .04)) if lamps else DARK)


def _inside(site, lamps):
    with site.detail(4):
        for side in (-1, 1):
            for x in (-4, 4):
                z = side * (HALF_WIDTH - THICKNESS)
                site.box((x - 2.4, x + 2.4), (.8, 1), sorted((z, z - side * .8)), BLUE, skip="")
                site.box((x - 2.4, x + 2.4), (1, 1.8), sorted((z, z - side * .14)), BLUE, skip="y")
            site.pipe([(.6 - HALF_LENGTH, 3.9, side * .9), (HALF_LENGTH - .6, 3.9, side * .9)], .05, YELLOW, 4)
            for x in (-9.6, -6.4, -1.6, 1.6, 6.4, 9.6):
                site.pipe([(x, 0, side * 1.4), (x, SHOULDER, side * 1.4)], .05, YELLOW, 4)
        for x in (-8, -2.7, 2.7, 8):
            site.face([(x - 1.6, SHOULDER - .03, .3), (x - 1.6, SHOULDER - .03, -.3), (x + 1.6, SHOULDER - .03, -.3),
                       (x + 1.6, SHOULDER - .03, .3)], BULB.shining(2.6, COLD) if lamps else DARK)
            if lamps:                                           # from its own batteries, whatever becomes of the mains
                site.lamp((x, SHOULDER - .5, 0), COLD, 16, at_dusk=1)
    grime.on_ground(site, site.rng.uniform(-6, 6), 0, grime.splash(site.rng), 4, 3.4, grime.BLOOD)
    grime.on_ground(site, site.rng.uniform(-3, 3), .3, grime.smear(site.rng), 9, 1.3, grime.BLOOD)
