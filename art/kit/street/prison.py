"""Prisons: cell blocks, walls with wire, guard towers, and what a yard needs."""
import numpy as np

from ..level import grime
from ..level.canvas import BLOCK, Canvas
from ..level.rooms import pierced_wall
from ..level.surfaces import (BRICK, BULB, CLOTH, CONCRETE, CORRUGATED, FLOODLIGHT, GLASS_TAG, IRON, METAL, METAL_TAG, PLANKS,
                              sprite)
from .fittings import aerial, bar, ladder

CELL, GROUND_FLOOR, STOREY = 3.2, 5.4, 4.6
WALL_HEIGHT = 9.0
YELLOW_BRICK = BRICK.tinted(1, .92, .72)


def cell_block(site, width, storeys, wall=YELLOW_BRICK, depth=14.0, openings=(), lit=(), ground=GROUND_FLOOR):
    """In a house's frame. Above the ground floor there is a row of barred windows for each storey. Bodies fit on its roof.

    `openings` are holes in the ground floor's front, `lit` the (storey, cell) pairs with a light."""
    height = ground + storeys * STOREY
    with site.detail(11):
        pierced_wall(site, 0, width, 0, ground, wall.tinted(.86), openings)
        for opening in openings:
            site.box((opening.x0, opening.x1), (opening.y0 + .01, opening.y1), (0, .45), wall.tinted(.7), skip="zZ", inward=True)
            opening.fill(site, opening)
    with site.detail(7):
        site.panel(0, width, ground, height, 0, wall)
        for x, order in ((0, 1), (width, -1)):
            site.face([(x, 0, depth), (x, height, depth), (x, height, 0), (x, 0, 0)][::order], wall.tinted(.9))
        with site.at(width, 0, depth, yaw=180):
            site.panel(0, width, 0, height, 0, wall.tinted(.7))
        site.slab(0, width, 0, depth, height, CONCRETE.tinted(.42))
        cells = int(width / CELL)
        for storey in range(storeys):
            y = ground + storey * STOREY
            site.box((0, width), (y - .2, y + .15), (-.22, 0), CONCRETE.tinted(.8), skip="ZxX")
            for cell in range(cells):
                x = (cell + .5) * width / cells
                window = sprite("window_barred", GLASS_TAG)
                glow = window.shining(1.1, (1.5, 1.15, .7)) if (storey, cell) in lit else window
                site.panel(x - .75, x + .75, y + 1.5, y + 3.3, -.02, glow)
                site.box((x - .9, x + .9), (y + 1.3, y + 1.5), (-.2, 0), CONCRETE.tinted(.75), skip="Z")
                if site.chance(.45):
                    grime.on_wall(site, x, y + .4, grime.streaks(site.rng), 2.4, 2.2, (.46, .44, .4))
        for x in np.arange(0, width + .1, width / max(2, round(width / 12))):
            site.box((x - .45, x + .45), (0, height), (-.28, 0), wall.tinted(.8), skip="yZ")
    with site.detail(4):
        for xs, zs in (((0, width), (-.3, .3)), ((0, width), (depth - .3, depth)), ((0, .3), (0, depth)),
                       ((width - .3, width), (0, depth))):
            site.box(xs, (height, height + .7), zs, CONCRETE.tinted(.75), skip="y")
    with site.at(y=height):
        site.floor(.3, width - .3, .3, depth - .3, apart=True)
        for x in np.arange(5, width - 3, 9):
            site.put(roof_vent, x, depth - 3.4)


def roof_vent(site):
    site.block(2.4, 1.5, 2, CORRUGATED.tinted(.6), skip="y")
    site.pipe([(0, 1.5, 0), (0, 2.8, 0), (0, 3, -.5)], .34, METAL.tinted(.6), 7)
    site.obstacle(2.4, 2, 2.8)


def wire_coil(site, length):
    """Along x, for the tops of long walls: from below nobody counts its turns."""
    turns = np.arange(0, length / 1.1, 1 / 6)
    path = np.stack([turns * 1.1 - length / 2, .6 + np.sin(turns * 2 * np.pi) * .6, np.cos(turns * 2 * np.pi) * .6], 1)
    with site.detail(.5, solid=False):
        site.pipe(path, .03, METAL.tinted(.5), 3)


def prison_wall(site, length):
    """Along x from the frame's origin, with its inner side towards -z and wire on its top."""
    with site.detail(7):
        for yaw, x in ((0, 0), (180, length)):
            with site.at(x, 0, .5 if yaw else -.5, yaw=yaw):
                site.panel(0, length, 0, WALL_HEIGHT, 0, CONCRETE.tinted(.95, .93, .86))
        site.box((0, length), (WALL_HEIGHT, WALL_HEIGHT + .5), (-.75, .75), CONCRETE.tinted(.75), skip="xX")
        site.box((0, length), (0, 1), (-.7, -.5), CONCRETE.tinted(.6), skip="xXyZ")
        for x in np.arange(0, length + .1, length / max(1, round(length / 7))):
            site.box((x - .4, x + .4), (0, WALL_HEIGHT), (-.85, -.5), CONCRETE.tinted(.8), skip="yYZ")
            grime.on_wall(site, x + 2.4, 6.4, grime.streaks(site.rng), 5, 6, (.45, .44, .38))
    with site.at(length / 2, WALL_HEIGHT + .5):
        wire_coil(site, length)


def guard_tower(site, deck=14.0, lit=True):
    """A glazed cabin on a concrete shaft. Its searchlight looks towards -z."""
    with site.detail(7), site.at(yaw=22.5):
        site.lathe([(2.1, 0), (1.9, deck - 2), (3.2, deck - .4), (3.2, deck)], CONCRETE.tinted(.85), 8, lid=CONCRETE.tinted(.5))
        site.lathe([(2.3, deck), (2.3, deck + 1.3)], METAL.tinted(.42, .5, .5), 8)
        site.lathe([(2.3, deck + 3.4), (2.9, deck + 3.5), (2.9, deck + 3.9), (.4, deck + 4.8), (.02, deck + 4.9)], IRON, 8)
        glass = BULB.shining(.55, (1, .82, .5)) if lit else BULB.tinted(.14, .19, .2)
        site.lathe([(2.22, deck + 1.3), (2.22, deck + 3.45)], glass, 8)
        for angle in np.arange(8) * 45:
            with site.at(yaw=angle):
                site.box((-.1, .1), (deck + 1.2, deck + 3.5), (-2.36, -2.18), IRON, skip="yYZ")
                bar(site, (0, deck, -3.1), (0, deck + 1.7, -3.1), .05)
        for y in (deck + .9, deck + 1.7):
            site.lathe([(3.12, y), (3.12, y + .08)], IRON, 8)
    with site.at(0, deck + 4.9):
        aerial(site)
    with site.at(0, deck + 2, -3.2, pitch=24):
        site.lathe([(.02, -.4), (.4, -.3), (.4, .3)], IRON, 8)
        site.box((-.42, .42), (-.42, .42), (-.7, 0), IRON, front=BULB.shining(4, FLOODLIGHT))
        site.lamp((0, 0, -.9), FLOODLIGHT, 1100, aim=(0, -.1, -1), cone=34, at_dusk=.1)
    if lit:
        site.lamp((0, deck - 1.4, -4), (1, .8, .5), 30, at_dusk=.3)
    ladder(site, (0, 0, 2.3), (0, deck, 2.6), (.45, 0, 0))
    site.obstacle(3.6, 3.6, 3)


def bar_fence(site, length, height=4.2):
    """Iron bars along x from the frame's origin."""
    with site.detail(2):
        for y in (.4, height - .4):
            site.box((0, length), (y - .09, y + .09), (-.06, .06), IRON, skip="xX")
        for x in np.linspace(0, length, round(length / 4) + 1):
            site.box((x - .14, x + .14), (0, height + .2), (-.14, .14), IRON, skip="y")
    with site.detail(1, solid=False):
        for x in np.arange(.4, length, .48):
            bar(site, (x, .1, 0), (x, height, 0), .045)
    with site.at(length / 2):
        site.obstacle(length, .3, height)


def catwalk(site, length, width, height):
    """A gantry of steel along z from the frame's origin, on posts; nobody has to walk round it."""
    steel = METAL.tinted(.62, .52, .22)
    with site.detail(6):
        site.box((-width / 2, width / 2), (height - .25, height), (0, length), CORRUGATED.tinted(.5))
        for x in (-width / 2, width / 2):
            site.box((x - .1, x + .1), (height - .6, height + .06), (0, length), steel, skip="zZ")
            for z in np.linspace(.3, length - .3, 4):
                site.pipe([(x, 0, z), (x, height - .3, z)], .17, steel, 5)
                with site.at(x, 0, z):
                    site.obstacle(.35, .35, height - 1)
        for z in np.linspace(.3, length - .3, 4):
            bar(site, (-width / 2, height * .45, z), (width / 2, height - .5, z), .07, steel)
            bar(site, (width / 2, height * .45, z), (-width / 2, height - .5, z), .07, steel)
    with site.at(y=height):
        site.floor(-width / 2, width / 2, 0, length)


def basketball_hoop(site):
    """Stands with its board towards -z."""
    site.pipe([(0, 0, .8), (0, 5, .8), (0, 5.8, .2), (0, 6, -.9)], .14, METAL.tinted(.4), 6)
    site.box((-1.7, 1.7), (5.4, 7.6), (-1, -.9), METAL.tinted(.42, .44, .42), front=sprite("backboard", METAL_TAG))
    angles = np.linspace(0, 2 * np.pi, 9)
    with site.detail(2, solid=False):
        site.pipe([(np.cos(angle) * .45, 5.8, -1.5 + np.sin(angle) * .45) for angle in angles], .04, METAL.tinted(.8, .3, .12),
                  3)
    site.obstacle(.4, 1.4)


def _discs(site, *radii):
    """Iron plates on one bar, upwards from the frame's origin, each with a rim and a hub."""
    with site.detail(4):
        for number, radius in enumerate(radii):
            with site.at(y=number * .15):
                rim, hollow = radius * .82, .1
                profile = [(.02, 0), (radius - .03, 0), (radius, .03), (radius, .11), (radius - .03, .14), (rim, .14),
                           (rim - .03, hollow),
                           (.19, hollow), (.17, .145)]
                site.lathe(profile, IRON.tinted(*site.pick(((.62,), (.8, .62, .5), (.5, .56, .66)))), 18, lid=METAL.tinted(.5))


def barbell(site):
    """Along x, with what is left on it."""
    site.pipe([(-1.85, 0, 0), (1.85, 0, 0)], .045, METAL.tinted(.8), 6)
    for side in (-1, 1):
        with site.at(side * 1.28, roll=-90 * side):
            _discs(site, *site.pick(((.56, .56, .4), (.56, .4), (.56, .4, .28))))


def dumb_bell(site):
    with site.at(y=.19, roll=90):
        for end in (-.36, .16):
            with site.at(y=end):
                site.lathe([(.02, 0), (.15, 0), (.19, .04), (.19, .16), (.15, .2), (.02, .2)], IRON.tinted(.7), 12)
        site.pipe([(0, -.2, 0), (0, .2, 0)], .05, METAL.tinted(.7), 5)


def weight_bench(site):
    """Padded, on legs, with a barbell in its forks and more iron on the ground."""
    leather, steel = CLOTH.tinted(*site.pick(((.3, .09, .07), (.12, .13, .15)))), METAL.tinted(.34, .38, .36)
    pad = np.array([(.3, .8), (.37, .84), (.37, .93), (.29, .99), (-.29, .99), (-.37, .93), (-.37, .84), (-.3, .8)])
    middle = 0, .9
    rings = [[(x, y, z) for x, y in middle + (pad - middle) * wide]
             for z, wide in ((-1.24, .02), (-1.23, .8), (-1.14, 1), (.2, 1), (1.02, 1), (1.11, .8), (1.12, .02))]
    site.skin(rings, leather)
    site.box((-.08, .08), (.64, .8), (-1.1, 1), steel, skip="Y")
    for z, half in ((-.95, .4), (.9, .8)):
        site.pipe([(-half, .07, z), (half, .07, z)], .07, steel, 6)
        site.pipe([(0, .07, z), (0, .7, z)], .07, steel, 6)
    for x in (-.8, .8):
        site.pipe([(x, .05, .9), (x, 2.3, .9)], .06, steel, 6)
        site.pipe([(x, 1.9, .9), (x, 1.9, .72), (x, 2.08, .68)], .045, steel, 5)
    with site.at(0, 1.99, .79, roll=site.rng.normal()):
        barbell(site)
    with site.at(1.25, 0, -.5):
        _discs(site, .56, .4)
    with site.at(-1.16, .52, -.1, pitch=site.rng.uniform(70, 78), yaw=site.rng.uniform(-30, 30)):
        _discs(site, .56)
    with site.at(-1.1, 0, -.75, yaw=site.rng.uniform(0, 180)):
        dumb_bell(site)
    site.obstacle(3, 2)


def bleachers(site, length):
    """Four steps of benches that look towards -z."""
    for step in range(4):
        site.box((-length / 2, length / 2), (.9 + step * .8, 1.05 + step * .8), (step * 1.1 - .3, step * 1.1 + .45),
                 PLANKS.tinted(.6, .62, .6))
    for x in np.linspace(-length / 2 + .4, length / 2 - .4, max(2, round(length / 4))):
        bar(site, (x, 0, -.2), (x, 3.4, 3.6), .1)
        for step in range(4):
            bar(site, (x, 0, step * 1.1), (x, .9 + step * .8, step * 1.1), .07)
    with site.at(z=1.6):
        site.obstacle(length, 4.2, 3)


def _barred_window():
    canvas = Canvas(80, 96, "#0c0f12")
    canvas.fade((0, 0, 1, 1), "#14181c", "#55646c")
    canvas.cover("#0c1014", canvas.noise(12) * .25 + .2)
    for y in (.33, .66):
        canvas.line([(0, y), (1, y)], "#2a2622", 4)
    for x in np.linspace(.14, .86, 5):
        canvas.line([(x + .012, 0), (x + .012, 1)], "#0a0a0a", 6)
        canvas.line([(x, 0), (x, 1)], "#6a5c50", 4)
    canvas.frame((0, 0, 1, 1), "#3c3832", 6)
    return canvas.weathered(1)


def _backboard():
    canvas = Canvas(120, 80, "#c4c0b0")
    canvas.frame((.02, .03, .98, .97), "#8a2a1c", 4)
    canvas.frame((.34, .14, .66, .56), "#8a2a1c", 3)
    return canvas.weathered(2)


def _number(letter):
    canvas = Canvas(96, 128, "#8c8674")
    canvas.text(letter, (.14, .1, .86, .9), "#26282a", BLOCK)
    return canvas.weathered(1.6)


def sprites():
    return {"window_barred": _barred_window(), "backboard": _backboard(),
            **{f"block_{letter}": _number(letter) for letter in "ABC"}}
