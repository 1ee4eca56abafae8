"""Carriages that one can walk through. They stand along x, their floors level with the platform."""
from itertools import pairwise

import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BULB, FLAME, IRON, METAL, METAL_TAG, PLANKS, sprite
from kit.street.fittings import bar
from kit.street.houses import Opening, empty
from kit.street.houses import boarded as planked

from assets.levels.subway._things import BRASS, COLD, DARK, WARM
from assets.levels.subway._tiles import CINDERS, LINING, LIVERY, TUBBING

HALF_LENGTH, HALF_WIDTH, SHOULDER, TOP = 12.0, 2.35, 4.5, 5.5
DOORS, DOOR = (-8, 0, 8), 1.3           # their middles, and half their width
SILL, LINTEL, THICKNESS = 1.9, 3.9, .18
WINDOWS = [Opening(x - half, x + half, SILL, LINTEL, empty) for x, half in ((-4, 1.4), (4, 1.4), (-10.6, .6), (10.6, .6))]
ROOF = [(-HALF_WIDTH, SHOULDER), (-1.9, 5.1), (-1, 5.42), (0, TOP), (1, 5.42), (1.9, 5.1), (HALF_WIDTH, SHOULDER)]
CARDS = "way_out", "to_harbour", "to_river", "lost_property", "no_entry", "last_stop", "out_of_service"
NOSE = [(-HALF_WIDTH, 0), (-1.85, -.62), (-.72, -.88), (.72, -.88), (1.85, -.62), (HALF_WIDTH, 0)]     # of a cab, from above
HEADLIGHT, RED_LIGHT = (1, .80, .52), (.36, .010, .006)       # red is dim, or it would burn out to pink


def carriage(site, open_doors=(), lamps=True, cabs=(), lift=0.0, boarded=0):
    """`open_doors` are pairs of a side, -1 or 1 for low or high z, and a door's number. `cabs` tells at which ends, -1 or 1, a
    driver sits, and how brightly its headlamps burn. `lift` keeps its planes out of those of another that it has run into.
    So many windows on the side of low z, counted from high x, are `boarded`."""
    cabs = dict(cabs)
    with site.detail(7):
        for side, yaw in ((-1, 0), (1, 180)):
            opened = {number for each, number in open_doors if each == side}
            with site.at(yaw=yaw), site.at(z=-HALF_WIDTH):
                _side(site, side, opened)
        with site.at(y=lift):
            _roof(site)
        for end in (-1, 1):
            with site.at(end * HALF_LENGTH, yaw=-90 * end):
                _cab(site, cabs[end]) if end in cabs else _end(site, lamps)
        site.slab(-HALF_LENGTH, HALF_LENGTH, -HALF_WIDTH, HALF_WIDTH, .01 + lift, PLANKS.tinted(.36, .33, .30))
        with site.at(y=lift):
            _running_gear(site)
    for hole in sorted(WINDOWS, key=lambda hole: -hole.x0)[:boarded]:
        with site.at(z=-HALF_WIDTH):
            planked(site, hole)
    _inside(site, lamps)
    if open_doors:
        site.floor(.4 - HALF_LENGTH, HALF_LENGTH - .4, -1.6, 1.6)


def _running_gear(site):
    """A bogie below each end, and between them what holds air, switches and batteries."""
    with site.detail(4):
        site.box((.4 - HALF_LENGTH, HALF_LENGTH - .4), (-.45, -.1), (-1.7, 1.7), IRON.tinted(.6), skip="Y")
        for x in (-8, 8):
            for side in (-1, 1):
                for wheel in (-1.1, 1.1):
                    with site.at(x + wheel, -1.1, side * 1.3, pitch=90 * side):
                        site.lathe([(.52, -.1), (.52, .1), (.42, .16)], IRON, 12, lid=IRON.tinted(.7))
                frame = [(x - 1.9, -.8), (x - .7, -.7), (x - .5, -1.1), (x + .5, -1.1), (x + .7, -.7), (x + 1.9, -.8)]
                site.pipe([(*place, side * 1.56) for place in frame], .13, IRON.tinted(.8), 4)
        for x, half, depth in ((-3.5, 1.1, .7), (3.7, .8, .6)):
            site.box((x - half, x + half), (-.45 - depth, -.45), (-1.5, 1.5), IRON.tinted(.75), skip="Y")
        for z in (-1.1, 1.1):
            site.pipe([(-1.9, -.8, z), (-1.8, -.8, z), (2, -.8, z), (2.1, -.8, z)], (.1, .3, .3, .1), IRON.tinted(.9), 8)


def _side(site, side, opened):
    """Faces -z: the shell outside and the lining inside, with windows between the doors."""
    leaf = sprite("train_door", METAL_TAG)
    doors = [Opening(side * -x - DOOR, side * -x + DOOR, 0, LINTEL, empty) for x in DOORS]
    pierced_wall(site, -HALF_LENGTH, HALF_LENGTH, -.5, SHOULDER, LIVERY, doors + WINDOWS)
    with site.at(z=THICKNESS, yaw=180):
        turned = [Opening(-hole.x1, -hole.x0, hole.y0, hole.y1, empty) for hole in doors + WINDOWS]
        pierced_wall(site, -HALF_LENGTH, HALF_LENGTH, 0, SHOULDER, LINING, turned)
    with site.detail(solid=False):
        for hole in WINDOWS:                                    # a rubber frame, and the bar of a sash
            site.box((hole.x0, hole.x1), (SILL, LINTEL), (-.03, THICKNESS), DARK, skip="zZ", inward=True)
            site.box((hole.x0, hole.x1), (3.25, 3.34), (.04, .12), DARK, skip="xX")
    edges = sorted([-HALF_LENGTH, *(x for hole in doors for x in (hole.x0, hole.x1)), HALF_LENGTH])
    for x0, x1 in np.reshape(edges, (-1, 2)):
        with site.at((x0 + x1) / 2, 0, THICKNESS / 2):
            site.obstacle(x1 - x0, THICKNESS, 4)
    site.box((-HALF_LENGTH, HALF_LENGTH), (SHOULDER - .1, SHOULDER + .06), (-.1, .05), DARK, skip="xXZ")
    for x, name in ((-6.05, "car_417"), (1.95, "car_418")):
        site.panel(x - .36, x + .36, 4.0, 4.34, -.02, sprite(name, METAL_TAG))
    for number, hole in zip(range(len(DOORS)), doors):
        x0, x1 = hole.x0, hole.x1
        if number in opened:
            for x in (x0, x1):
                site.box((x - .05, x + .05), (0, LINTEL), (-.02, THICKNESS + .02), DARK, skip="yY")
            site.floor(x0, x1, -2.4, 3.6)
        else:
            site.panel(x0, x1, 0, LINTEL, .06, leaf)
            with site.at(z=.12, yaw=180):
                site.panel(-x1, -x0, 0, LINTEL, 0, leaf)
            with site.at(hole.middle, 0, THICKNESS / 2):
                site.obstacle(x1 - x0, THICKNESS, 4)


def _roof(site):
    site.skin([[(x, y, z) for z, y in ROOF] for x in (-HALF_LENGTH, HALF_LENGTH)], METAL.tinted(.30, .31, .31), closed=False)
    site.box((-HALF_LENGTH, HALF_LENGTH), (0, SHOULDER), (-HALF_WIDTH, HALF_WIDTH), LINING.tinted(.9), skip="xXyzZ",
             inward=True)
    for x in (-9, -3, 3, 9):
        site.box((x - .8, x + .8), (TOP - .14, TOP + .14), (-.4, .4), IRON.tinted(1.3), skip="y")


def lamp(site, x, y, z, radius, colour=None):
    """Its lens lies in a ring of brass and looks towards -z; without a colour it has gone out."""
    lens = BULB.tinted(*(part / max(colour) for part in colour)).shining(1.7, colour) if colour else BULB.tinted(.2, .22, .24)
    with site.at(x, y, z, pitch=-90), site.detail(6):
        site.lathe([(radius * 1.35, -.08), (radius * 1.3, .10), (radius * 1.12, .15), (radius, .06)], BRASS.tinted(.8), 12,
                   lid=lens)


def _end(site, lamps):
    """Faces -z, with a door to the next carriage and two tail lamps."""
    leaf = sprite("cab_door", METAL_TAG)
    right = (HALF_WIDTH, -.5), (HALF_WIDTH, SHOULDER), (1.4, 5.3), (0, TOP)
    outline = [(x, y, 0) for x, y in (*right, *((-x, y) for x, y in right[-2::-1]))]
    site.face(outline[::-1], LIVERY)
    site.panel(-.9, .9, 0, LINTEL, -.04, leaf)
    for x in (-1.06, 1.06):                                     # the folds of a gangway
        site.box((x - .12, x + .12), (-.1, 4.1), (-.34, 0), IRON.tinted(.5), skip="Z")
    site.box((-1.18, 1.18), (4.1, 4.34), (-.34, 0), IRON.tinted(.5), skip="Z")
    for x in (-1.72, 1.72):
        lamp(site, x, .75, 0, .17, RED_LIGHT if lamps else None)
    with site.at(z=.1, yaw=180):
        site.panel(-HALF_WIDTH, HALF_WIDTH, 0, SHOULDER, 0, LINING.tinted(.86))
        site.panel(-.9, .9, 0, LINTEL, -.03, leaf)
        _end_inside(site)


def _end_inside(site):
    """Faces -z, round the door to the cab or the next carriage."""
    site.panel(-.62, .62, 3.96, 4.38, -.04, sprite("last_stop"))
    for x, name in ((-1.5, "rules"), (1.5, "no_running")):
        site.panel(x - .42, x + .42, 2.1, 3.25, -.02, sprite(name))
    for x in (-1.02, 1.02):
        site.pipe([(x, .9, -.03), (x, .9, -.14), (x, 2.6, -.14), (x, 2.6, -.03)], .04, BRASS, 4)
    with site.at(1.6, .2, -.2), site.detail(solid=False):       # an extinguisher, unused
        site.lathe([(.14, 0), (.15, .8), (.1, .95), (.04, 1), (.04, 1.1)], METAL.tinted(.5, .13, .10), 8)
    grime.strewn(site, grime.on_wall, (-2, 2), (.8, 3.4), 4, (grime.drips, 1.2, 1.6, grime.BLOOD),
                 (grime.cloud, 2, 1.6, grime.DIRT))


def _cab(site, light):
    """Faces -z: a blunt nose with three windscreens, two headlamps and the last place that it was to go to."""
    for number, ((x0, z0), (x1, z1)) in enumerate(pairwise(NOSE)):
        for y0, y1 in ((-.5, 1.85), (3.6, SHOULDER)):
            site.face([(x0, y0, z0), (x0, y1, z0), (x1, y1, z1), (x1, y0, z1)], LIVERY)
        glass = sprite("windscreen_smashed" if number == 3 else "windscreen", METAL_TAG)
        site.face([(x0, 1.85, z0), (x0, 3.6, z0), (x1, 3.6, z1), (x1, 1.85, z1)], glass)
        site.pipe([(x0, 1.8, z0 - .01), (x0, 3.66, z0 - .01)], .06, DARK, 4)
    for y, radius in ((1.82, .06), (3.62, .06), (-.42, .12)):
        site.pipe([(x, y, z - .02) for x, z in NOSE], radius, DARK, 4)
    brow = [(x, SHOULDER, z) for x, z in NOSE]                  # from there the roof falls forward
    crown = [(x, y, 0) for x, y in (ROOF[0], ROOF[1], ROOF[2], ROOF[4], ROOF[5], ROOF[6])]
    site.skin([crown, brow], METAL.tinted(.30, .31, .31), closed=False)
    site.face([(x, y, .002) for x, y in ROOF], METAL.tinted(.28))
    site.box((-.98, .98), (3.78, 4.34), (-1.0, -.7), DARK, skip="Z",
             front=sprite("last_train", METAL_TAG).shining(.9) if light else sprite("out_of_service", METAL_TAG))
    for x in (-1.5, 1.5):
        lamp(site, x, .72, -.74, .25, HEADLIGHT if light else None)
        lamp(site, x * .72, .72, -.86, .11, RED_LIGHT if not light else None)
        if light:
            site.lamp((x, .72, -1.2), HEADLIGHT, light, aim=(0, .03, -1), cone=34, at_dusk=1)
    site.box((-.34, .34), (-.75, -.2), (-1.5, -.6), IRON, skip="Z")                     # the coupling
    for x in (-.62, .62):
        site.pipe([(x, -.1, -.86), (x * 1.1, -.5, -1.2), (x * 1.3, -.8, -1)], .05, IRON.tinted(.6), 4)
    with site.at(z=.1, yaw=180):
        site.panel(-HALF_WIDTH, HALF_WIDTH, 0, SHOULDER, 0, LINING.tinted(.86))
        site.panel(-.9, .9, 0, LINTEL, -.03, sprite("cab_door", METAL_TAG))
        _end_inside(site)


def _inside(site, lamps):
    with site.detail(4):
        for side in (-1, 1):
            for x in (-4, 4):
                z = side * (HALF_WIDTH - THICKNESS)
                _bench(site, x, z, side)
                for strap in np.arange(x - 2, x + 2.1, 1):
                    with site.at(strap, 3.86, side * .9, roll=site.rng.normal() * 5), site.detail(solid=False):
                        bar(site, (0, 0, 0), (0, -.42, 0), .022, DARK)
                        site.two_sided([(-.11, -.66, 0), (0, -.4, 0), (.11, -.66, 0)], BRASS)
            site.pipe([(.6 - HALF_LENGTH, 3.9, side * .9), (HALF_LENGTH - .6, 3.9, side * .9)], .04, BRASS, 8)
            for x in (-9.6, -6.4, -1.6, 1.6, 6.4, 9.6):
                site.pipe([(x, 0, side * 1.4), (x, SHOULDER, side * 1.4)], .045, BRASS, 8)
        for number, x in enumerate((-8, -2.7, 2.7, 8)):
            is_lit = lamps and number != 1
            with site.at(x, SHOULDER, 0, pitch=180):
                site.lathe([(.44, 0), (.42, .07), (.34, .08)], BRASS, 10)
                site.lathe([(.34, .05), (.28, .17), (.02, .22)],
                           BULB.shining(.85, COLD if number == 3 else WARM) if is_lit else BULB.tinted(.3), 10)
            if is_lit:                                          # from its own batteries, whatever becomes of the mains
                site.lamp((x, SHOULDER - .7, 0), COLD if number == 3 else WARM, (36, 0, 66, 42)[number], at_dusk=1)
        for side, names in ((-1, ("advert_3", "rules", "advert_0")), (1, ("advert_2", "timetable", "advert_1"))):
            with site.at(0, 0, side * (HALF_WIDTH - THICKNESS), yaw=0 if side > 0 else 180):
                for x, name in zip((-6.05, 1.95, 6.05), names):
                    site.panel(x - .34, x + .34, 2.2, 3.2, -.02, sprite(name))
                for x in (-10, -5.4, -3.6, -.6, .6, 3, 4.8, 10):                # above the windows and doors
                    site.panel(x - .62, x + .62, 3.98, 4.4, -.02, sprite(site.pick(CARDS)))
                grime.strewn(site, grime.on_wall, (-11, 11), (.8, 3.6), 7, (grime.drips, 1.4, 1.8, grime.BLOOD),
                             (grime.cloud, 2, 1.4, grime.DIRT), (grime.smear, 2.6, .8, grime.OLD_BLOOD))
    grime.strewn(site, grime.on_ground, (-11, 11), (-1.6, 1.6), 9, (grime.splash, 2.6, 2.2, grime.BLOOD),
                 (grime.smear, 6, 1.3, grime.BLOOD), (grime.footprints, 3.4, 1.2, grime.OLD_BLOOD),
                 (grime.cloud, 3, 2, grime.DIRT))


def _bench(site, x, z, side):
    """Worn plush on a box of slats, its back to the windows."""
    plush = sprite("plush")
    site.box((x - 2.4, x + 2.4), (.12, .78), sorted((z, z - side * .62)), PLANKS.tinted(.38, .28, .2),
             skip="y" + "zZ"[side > 0])
    for x0, x1 in pairwise(np.linspace(x - 2.4, x + 2.4, 5)):
        foot, front, back = z - side * .74, z - side * .7, z - side * .2
        site.face([(x0, .8, z), (x0, 1, front), (x1, 1, front), (x1, .8, z)][::-side], plush)
        site.face([(x0, .78, foot), (x0, 1, front), (x1, 1, front), (x1, .78, foot)][::side], plush)
        site.face([(x0, .8, back), (x0, 1.84, z - side * .06), (x1, 1.84, z - side * .06), (x1, .8, back)][::side],
                  plush)
    for end in (x - 2.42, x + 2.42):
        site.pipe([(end, .2, z - side * .7), (end, 1.5, z - side * .66), (end, 1.8, z - side * .1)], .05, BRASS, 4)


def burnt_carriage(site):
    """Hoops, bent plates and what still glows between them."""
    scorched, rusty = TUBBING.tinted(.50, .44, .42), METAL.tinted(.34, .22, .16)
    hoop = [(-HALF_WIDTH, -.4), *((z, y) for z, y in ROOF), (HALF_WIDTH, -.4)]
    with site.detail(6):
        for x in np.linspace(-HALF_LENGTH, HALF_LENGTH, 13):
            lean, sag = site.rng.normal() * .1, site.rng.uniform(0, .35)
            site.pipe([(x + lean * y, y - sag * max(y - 4, 0), z) for z, y in hoop], .09, rusty, 4)
        for side in (-1, 1):
            for y in (SILL, LINTEL + .1):
                path = [(x, y + site.rng.normal() * .07, side * (HALF_WIDTH + site.rng.uniform(-.05, .16)))
                        for x in np.linspace(-HALF_LENGTH, HALF_LENGTH, 9)]
                site.pipe(path, .08, rusty, 4)
            for number, (x0, x1) in enumerate(pairwise(np.linspace(-HALF_LENGTH, HALF_LENGTH, 13))):
                out = side * (HALF_WIDTH + site.rng.uniform(.02, .5) * (number % 3 == 1))
                site.two_sided([(x0, -.45, side * HALF_WIDTH), (x0, SILL, side * HALF_WIDTH), (x1, SILL, out),
                                (x1, -.45, side * HALF_WIDTH)], scorched)
                if number % 2 == (side > 0):
                    site.two_sided([(x0, LINTEL, side * HALF_WIDTH), (x0, SHOULDER, side * HALF_WIDTH),
                                    (x1, SHOULDER - .1, side * HALF_WIDTH), (x1, LINTEL - .5 * site.rng.random(), out)],
                                   scorched)
                if site.chance(.62):                            # what is left of the roof
                    (za, ya), (zb, yb), (zc, yc) = (ROOF[each] for each in ((0, 1, 3) if side < 0 else (6, 5, 3)))
                    drop = site.rng.uniform(0, .7)
                    site.two_sided([(x0, ya, za), (x0, yb, zb), (x1, yb - drop * .4, zb), (x1, ya, za)], scorched.tinted(.8))
                    if site.chance(.6):
                        site.two_sided([(x0, yb, zb), (x0, yc, zc), (x1, yc - drop, zc), (x1, yb - drop * .4, zb)],
                                       scorched.tinted(.8))
            with site.at(z=side * (HALF_WIDTH - THICKNESS / 2)):
                site.obstacle(2 * HALF_LENGTH, THICKNESS, 4)
        for x in (-9.6, -5.4, -2.4, 2.4, 5.4, 9.6):             # the frames of its seats
            for z in (-1.5, 1.5):
                site.pipe([(x, 0, z * .7), (x + .1, .95, z * .7), (x, 1, z), (x - .1, 1.9, z * 1.25)], .05, rusty.tinted(.7), 4)
        site.slab(-HALF_LENGTH, HALF_LENGTH, -2.2, 2.2, .03, scorched.tinted(.6))
        for x in np.linspace(3 - HALF_LENGTH, HALF_LENGTH - 3, 4):
            for z, wide, long in ((-1.1, .5, 1.5), (.5, .8, 1.1), (1.4, .35, 2)):   # heaps that still glow
                with site.at(x + site.rng.normal() * .6, .03, z, yaw=site.rng.normal() * 16):
                    turns = np.arange(9) * 2 * np.pi / 9
                    rough = site.rng.uniform(.7, 1.2, 9)
                    site.skin([np.stack([np.sin(turns) * long * reach * rough, turns * 0 + high,
                                         np.cos(turns) * wide * reach * rough], 1)
                               for reach, high in ((1, 0), (.6, .2), (.1, .34))],
                              None, dress=lambda _, corners: (CINDERS.shining(1), corners[:, [0, 2]]))
            site.lamp((x, 2.4, 0), FLAME, 50, at_dusk=1)
        _running_gear(site)
