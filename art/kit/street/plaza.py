"""Old squares: arcades and slate roofs for the houses round them, and what stands in their middle."""
from itertools import pairwise

import numpy as np

from ..level import grime
from ..level.rooms import pierced_wall
from ..level.site import UNIT_SQUARE
from ..level.surfaces import (BRICK, BULB, CLOTH, CONCRETE, GLASS_TAG, GLAZED, IRON, METAL, METAL_TAG, PAVING, PLANKS,
                              PLASTER, TUNGSTEN, sprite)
from .fittings import bar
from .houses import BAY, KERB, REVEAL, STOREY, Opening, empty

SLATE = GLAZED.tinted(.20, .23, .28)
BRONZE = METAL.tinted(.24, .42, .34)
IRONWORK = METAL.tinted(.16, .22, .2)
ARCH_TOP, ARCADE_DEPTH = 5.3, 5.4
ROOF_HEIGHT, ROOF_SET_BACK = 4.6, 2.4


def round_arch(site, opening, surface):
    """Fills the upper corners of an opening, so that it ends in half a circle."""
    radius = (opening.x1 - opening.x0) / 2
    for side in (-1, 1):
        corner = opening.middle + side * radius, opening.y1
        arc = [(opening.middle + side * np.cos(angle) * radius, opening.y1 - radius * (1 - np.sin(angle)) * .8)
               for angle in np.linspace(0, np.pi / 2, 5)]
        for z, order, look in ((0, side, surface), (REVEAL, -side, surface.tinted(.7))):
            with site.sheet():
                for start, end in pairwise(arc):
                    site.face([(x, y, z) for x, y in (corner, start, end)][::order], look)
        for start, end in pairwise(arc):
            site.face([(*start, 0), (*end, 0), (*end, REVEAL), (*start, REVEAL)][::-side], surface.tinted(.8))


def _arch_places(width, count, fill=empty):
    pitch = width / count
    return tuple(Opening(pitch * (index + .14), pitch * (index + .86), KERB, ARCH_TOP, fill) for index in range(count))


def arches(width, surface, count):
    """Openings for a house's ground floor; `arcade` builds the walk behind them."""
    def fill(site, opening):
        round_arch(site, opening, surface)
        site.slab(opening.x0, opening.x1, 0, REVEAL, KERB, PAVING)
        site.floor(opening.x0, opening.x1, -3, 3)
    return _arch_places(width, count, fill)


def arcade(site, width, shops, arch_count, ends=(True, True)):
    """A walk behind a house's arches. `shops` are openings in its back wall; it is closed at its `ends`, or goes on there."""
    inside, ceiling = PLASTER.tinted(.66, .6, .48), ARCH_TOP + .5
    site.slab(0, width, REVEAL, ARCADE_DEPTH, KERB, PAVING.tinted(.85, .8, .75))
    site.box((0, width), (KERB, ceiling), (REVEAL, ARCADE_DEPTH), inside, "yzZ" + "x" * (not ends[0]) + "X" * (not ends[1]),
             inward=True)
    site.floor(0 if ends[0] else -2, width if ends[1] else width + 2, REVEAL, ARCADE_DEPTH)
    with site.at(width, 0, REVEAL, yaw=180):
        pierced_wall(site, 0, width, KERB, ceiling, inside, _arch_places(width, arch_count))
    with site.at(z=ARCADE_DEPTH):
        pierced_wall(site, 0, width, KERB, ceiling, inside, shops)
        for shop in shops:
            site.box((shop.x0, shop.x1), (shop.y0, shop.y1), (0, REVEAL), CONCRETE.tinted(.6), skip="zZ", inward=True)
            shop.fill(site, shop)
    for x in np.arange(width / 6, width, width / 3):
        with site.at(x, ARCH_TOP - 1.5, ARCADE_DEPTH / 2):
            bar(site, (0, 1.3, 0), (0, 2, 0), .03)
            lantern(site, .8)
            site.lamp((0, -.2, 0), TUNGSTEN, 18, at_dusk=.8)


def slate_roof(site, width, storeys, lit=()):
    """A steep roof with a dormer above each bay; `lit` are the bays behind whose curtains there is light."""
    bays, base = int(width / BAY), storeys * STOREY
    top, back = base + ROOF_HEIGHT, ROOF_SET_BACK
    with site.detail(4):
        site.face([(0, base, 0), (0, top, back), (width, top, back), (width, base, 0)], SLATE)
        site.slab(0, width, back, 13, top, CONCRETE.tinted(.3, .32, .36))
        for x, order in ((-.01, 1), (width + .01, -1)):
            site.face([(x, base, 13), (x, top, 13), (x, top, back), (x, base, 0)][::order], BRICK.tinted(.6))
        site.face([(width, base, 13), (width, top, 13), (0, top, 13), (0, base, 13)], SLATE)
        site.box((0, width), (top - .12, top + .14), (back - .16, back + .2), IRON, skip="yxX")
        for bay in range(bays):
            x = (bay + .5) * width / bays
            window = sprite("lit_curtains", GLASS_TAG).shining(1.2, (1.3, 1.1, .8)) if bay in lit else sprite("window_bare",
                                                                                                              GLASS_TAG)
            site.box((x - .95, x + .95), (base + .5, base + 3.3), (.25, back), PLASTER.tinted(.8), skip="yZ")
            site.panel(x - .7, x + .7, base + .8, base + 3, .22, window)
            ridge, eaves = base + 4.2, base + 3.2
            for side in (-1, 1):
                slope = [(x, ridge, 0), (x, ridge, back), (x + side * 1.25, eaves, back), (x + side * 1.25, eaves, 0)]
                site.face(slope[::side], SLATE.tinted(.8))
            site.face([(x - 1.1, eaves, .2), (x, ridge, .2), (x + 1.1, eaves, .2)], PLASTER.tinted(.7))
        for x in (.9, width - .9):
            with site.at(x, top - 1, 5):
                site.block(1.3, 4, 2.2, BRICK.tinted(.6), skip="y")
                for z in (-.6, .6):
                    site.pipe([(0, 4, z), (0, 4.8, z)], .22, BRICK.tinted(.75, .5, .4), 6)


def lantern(site, size=1.0, lit=True):
    """Six panes in an iron frame, standing on the frame's origin. Its lamp is the caller's."""
    glass = sprite("lantern_glass", GLASS_TAG)
    glass = glass.shining(1.9, (1, .74, .4)) if lit else glass.tinted(.25)
    outline = np.array([(.24, .05), (.4, 1)]) * size
    site.lathe(outline, None, 6, dress=lambda _side, _corners: (glass, UNIT_SQUARE[[0, 3, 2, 1]]))
    site.lathe(np.array([(.05, 0), (.24, .05)]) * size, IRONWORK, 6)
    site.lathe(np.array([(.5, 1), (.3, 1.3), (.05, 1.6), (.02, 1.95)]) * size, IRONWORK, 6)


def candelabrum(site, lit=True):
    """An iron street lamp with two lanterns."""
    site.lathe([(.62, 0), (.62, .25), (.4, .4), (.34, 1.5), (.46, 1.7), (.17, 2), (.11, 6.6), (.2, 6.8), (.06, 7.1),
                (.02, 8.4)],
               IRONWORK, 8)
    for side in (-1, 1):
        with site.detail(3):
            site.pipe([(0, 6.2, 0), (side * .7, 5.9, 0), (side * 1.3, 6.2, 0), (side * 1.35, 6.8, 0)], .07, IRONWORK, 4)
        with site.at(side * 1.35, 6.8):
            lantern(site, lit=lit)
            if lit:
                site.lamp((0, -.3, 0), (1, .68, .33), 95, at_dusk=.5)
    site.obstacle(.5, .5)


def advertising_column(site):
    def dress(side, corners):
        is_posted = .9 < corners[:, 1].mean() < 4.4
        if not is_posted:
            return CONCRETE.tinted(.5, .55, .5), corners[:, :2]
        row, half = corners[:, 1].mean() > 2.6, 1 - side % 2
        return sprite(f"poster_{(side // 2 + 2 * row) % 4}"), np.array([(half + 1, 0), (half, 0), (half, 1),
                                                                        (half + 1, 1)]) / (2, 1)

    site.lathe([(1.25, 0), (1.25, .9), (1.1, .95), (1.1, 2.65), (1.1, 4.35), (1.3, 4.4), (1.3, 4.8), (.95, 5.2), (.3, 5.7),
                (.02, 6.3)],
               None, 12, dress=dress)
    site.obstacle(2, 2)


def _angel(site):
    """Stands on the frame's origin, 6 high without her raised arm."""
    site.lathe([(.95, 0), (.8, .8), (.62, 2), (.5, 3), (.62, 3.7), (.6, 4.2), (.22, 4.6), (.2, 4.8)], BRONZE, 10)
    with site.at(0, 5.15):
        site.lathe([(.02, -.42), (.3, -.2), (.34, .1), (.2, .38), (.02, .46)], BRONZE, 8)
    site.pipe([(0, 4.2, -.5), (-.1, 5.2, -.95), (-.2, 6.7, -1)], (.2, .15, .1), BRONZE, 6)
    site.pipe([(0, 4.2, .5), (-.4, 3.3, .9), (-1, 3, .7)], (.2, .15, .1), BRONZE, 6)
    site.pipe([(-.2, 6.4, -1), (-.2, 7.6, -1)], .05, BRONZE, 4)
    for side in (-1, 1):
        for index, angle in enumerate(np.radians((78, 62, 45, 27, 8, -14, -38))):
            length = 3.3 - index * .17
            out, up = np.cos(angle), np.sin(angle)
            tip = np.array((1 + index * .03, 3.9 + up * length, side * (.35 + out * length)))
            root = np.array((.4, 3.9, side * .2))
            wide = np.array((0, out * .42, -side * up * .42))
            site.two_sided([root, root + (tip - root) * .55 + wide, tip + wide * .5, tip, root + (tip - root) * .55 - wide],
                           BRONZE.tinted(.8 + index % 2 * .2))


def _wreath(site):
    """Of bronze laurel, facing -z."""
    turns = np.linspace(0, 2 * np.pi, 11)
    site.pipe(np.stack([np.sin(turns) * .42, -np.cos(turns) * .42, turns * 0], 1), .07, BRONZE, 4)
    for index in range(20):
        with site.at(roll=index * 18, z=-.03 * (index % 2)):
            site.two_sided([(0, .34, -.04), (.02, .52, -.12), (.26, .64 - index % 2 * .3, -.05), (.2, .4, -.12)],
                           BRONZE.tinted(.75 + index % 2 * .25))
    for side in (-1, 1):
        site.two_sided([(0, -.5, -.1), (side * .32, -1.1, -.06), (side * .12, -1.14, -.06)], BRONZE.tinted(.6))


def monument(site):
    """An angel on a column, in the middle of a dry fountain; 8 across the rim and 21 high."""
    site.lathe([(7.4, 0), (7.4, .25), (6.9, .25), (6.9, .5), (6.2, .5)], CONCRETE.tinted(.8), 16)
    site.lathe([(5.7, .5), (5.9, 1.6), (6.1, 1.75), (6.1, 1.95), (5.5, 1.95), (5.4, .6), (.1, .58)],
               CONCRETE.tinted(.9, .88, .82), 16)
    with site.at(yaw=45):
        site.lathe([(2.9, .5), (2.9, 1.4), (2.3, 1.7), (2, 4), (2.3, 4.3), (2.3, 4.7), (1.5, 5)],
                   CONCRETE.tinted(.78, .75, .7), 4)
    site.lathe([(1.1, 5), (1.1, 5.4), (.85, 5.7), (.72, 12.6), (.95, 13), (1.25, 13.5), (1.25, 13.9), (.1, 13.95)],
               CONCRETE.tinted(.85, .82, .76), 12)
    with site.at(0, 13.9), site.detail(6):
        _angel(site)
    for angle in np.arange(4) * 90 + 45:
        with site.at(yaw=angle), site.at(0, 2.6, -2.3, pitch=-8):
            _wreath(site)
    for angle in np.arange(8) * 45:
        with site.at(yaw=angle):
            grime.on_ground(site, 0, -6.4, grime.cloud(site.rng), 5, 3, (.5, .5, .42))
    site.obstacle(13, 13)


def cafe_table(site, *tint):
    """Under a parasol, with two chairs, one of which fell over."""
    site.lathe([(.5, 0), (.08, .1), (.06, 1.4), (.85, 1.42), (.85, 1.5)], IRONWORK, 10, lid=METAL.tinted(.7))
    bar(site, (0, 1.5, 0), (0, 5, 0), .06, PLANKS)

    def dress(side, corners):
        return CLOTH.tinted(*tint) if side % 2 else CLOTH, corners[:, (0, 2)]

    with site.at(yaw=site.rng.random() * 45, pitch=site.rng.normal() * 4), site.detail(5, solid=False):
        site.lathe([(2.5, 3.7), (2.45, 4.05), (.05, 5.1)], None, 8, dress=dress)
        site.lathe([(.05, 5.05), (2.45, 4), (2.5, 3.7)], CLOTH.tinted(.4), 8)
    for x, lean in ((-1.5, 0), (1.7, 88)):
        with site.at(x, .45 * (lean > 0), site.rng.normal() * .4, site.rng.uniform(-40, 40) + 90 * np.sign(x), lean):
            for leg in (-.4, .4):
                site.pipe([(leg, 0, .4), (leg, 2, .5)], .05, IRONWORK, 3)
                site.pipe([(leg, 0, -.4), (leg, .95, -.4)], .05, IRONWORK, 3)
            site.box((-.45, .45), (.9, 1), (-.45, .45), PLANKS.tinted(.6, .5, .4))
            site.box((-.45, .45), (1.5, 2), (.44, .5), PLANKS.tinted(.6, .5, .4))
    site.obstacle(2.4, 1.8)


def shelter(site, sign):
    """Where one waits for the tram: 9 long, open towards -z."""
    for x in np.linspace(-4.4, 4.4, 4):
        site.pipe([(x, 0, 1.1), (x, 4.4, 1.1), (x, 4.8, 0), (x, 4.7, -1.5)], .08, IRONWORK, 5)
    for x in (-2.93, 0, 2.93):
        if x:
            site.two_sided([(x - 1.35, .5, 1.1), (x - 1.35, 4, 1.1), (x + 1.35, 4, 1.1), (x + 1.35, .5, 1.1)],
                           sprite("poster_1" if x < 0 else "poster_2").tinted(.9))
    site.box((-4.8, 4.8), (4.75, 4.95), (-1.9, 1.5), METAL.tinted(.3, .36, .33))
    site.box((-3, 3), (4.95, 5.9), (-1.7, -1.55), IRON, skip="y", front=sprite(sign, METAL_TAG).shining(1.1))
    site.box((-3.6, 3.6), (4.62, 4.75), (-.2, .1), BULB.shining(2.6, (.8, 1, .95)), skip="Y")
    site.lamp((0, 4.2, -.1), (.75, 1, .95), 34, at_dusk=.8)
    site.box((-3.6, 3.6), (.95, 1.1), (.2, .95), PLANKS.tinted(.6))
    for x in (-3.2, 0, 3.2):
        site.box((x - .08, x + .08), (0, .95), (.3, .9), IRON, skip="yY")
    site.obstacle(9.4, 1.6)


def kiosk(site, sign):
    """Sells papers towards -z."""
    site.block(4.4, 4, 3.2, PLANKS.tinted(.3, .46, .36), skip="yY")
    site.panel(-1.9, 1.9, 1.6, 3.7, -1.62, sprite("shop_kiosk", GLASS_TAG))
    site.box((-2.1, 2.1), (1.45, 1.6), (-2.1, -1.6), PLANKS)
    site.box((-2.5, 2.5), (4, 4.9), (-1.9, 1.9), METAL.tinted(.25, .36, .3), front=sprite(sign, METAL_TAG))
    with site.at(0, 4.9, yaw=45):
        site.lathe([(3, 0), (1.8, .8), (.3, 1.2), (.02, 2.1)], SLATE, 4)
    site.obstacle(4.6, 3.4)


def _slack(site, outline):
    """Canvas over five hoops along z, hanging between them, with its darker inside. The outline runs towards -x."""
    rings = np.array([[(x * (1 - sag * .25), y - sag, z) for x, y in outline]
                      for z, sag in zip(np.linspace(-4.5, 4.5, 9), [0, .13] * 4 + [0])])
    site.skin(rings, sprite("tarpaulin"), closed=False)
    site.skin(rings[:, ::-1], sprite("tarpaulin").tinted(.6), closed=False)


def tent(site, sign=None):
    """A relief tent, 6 wide and 9 long, open towards -z."""
    canvas, ridge, eaves = sprite("tarpaulin"), 4.7, 2.4

    def stretched(corners):
        """Upright canvas, seen from both sides."""
        corners = np.array(corners)
        uv = corners[:, :2] / (6.4, ridge) + (.5, 0)
        for order in (1, -1):
            site.face(corners[::order], canvas, uv[::order])

    with site.detail(7):
        _slack(site, [(3.5, 2.1), (1.75, 3.3), (0, ridge), (-1.75, 3.3), (-3.5, 2.1)])
        for side in (-1, 1):
            _slack(site, [(side * 3.2, 0), (side * 3.05, 1.2), (side * 3, eaves)][::side])
            flap = [(side * 3, 0, -4.5), (side * 3, eaves, -4.5), (0, ridge, -4.5), (side * 1.7, eaves, -4.7),
                    (side * 2.2, 0, -4.9)]
            stretched(flap)
            site.pipe(np.add(flap[:1:-1], (0, 0, -.08)), (.15, .13, .04), canvas.tinted(.8), 6)     # the door, rolled up
            for z in (-4.5, -2.25, 0, 2.25, 4.5):
                peg = np.array((side * 4.9, 0, z * 1.2))
                bar(site, (side * 3.5, 2.1, z), peg, .03, PLANKS.tinted(.7))
                bar(site, peg, peg + (side * .1, .4, 0), .06)
        stretched([(-3.2, 0, 4.5), (-3, eaves, 4.5), (0, ridge, 4.5), (3, eaves, 4.5), (3.2, 0, 4.5)])
        site.pipe([(0, ridge - .1, -4.9), (0, ridge - .1, 4.9)], .09, PLANKS, 5)
        if sign:
            for side in (-1, 1):
                corners = np.array([(side * 2.1, 3.1, -1), (side * .9, 4.02, -1), (side * .9, 4.02, 1), (side * 2.1, 3.1, 1)])
                site.face((corners + (side * .03, .05, 0))[::side], sprite(sign))
    with site.at(0, 3.9, -1):
        site.lathe([(.02, -.3), (.16, -.15), (.12, .1), (.03, .2)], BULB.shining(3.2, (1, .86, .6)), 6)
    site.lamp((0, 3.4, -1), (1, .8, .52), 34, at_dusk=.9)
    for side in (-1, 1):
        with site.at(side * 3.1):
            site.obstacle(.3, 9)
    with site.at(z=4.6):
        site.obstacle(6.4, .3)
