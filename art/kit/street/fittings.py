"""What hangs on a house front or stands on its roof, in the house's frame."""
import numpy as np

from ..level.surfaces import BRICK, BULB, CLOTH, CONCRETE, GLASS_TAG, IRON, METAL, METAL_TAG, PLANKS, sprite


def board(site, length, surface=PLANKS):
    """One plank along x."""
    across = site.rng.integers(8) * .4
    corners = [(-length / 2, -.23, 0), (-length / 2, .23, 0), (length / 2, .23, 0), (length / 2, -.23, 0)]
    along = min(length, 3.1)    # any longer and it would show the joint at the end of the tile
    site.face(corners, surface, [(across, .05), (across + .4, .05), (across + .4, along), (across, along)])


def sign(site, x0, x1, name, light=None, y=4.6, height=1.25):
    face = sprite(name, METAL_TAG)
    site.box((x0, x1), (y, y + height), (-.35, 0), IRON, skip="Z", front=face.shining(1.5) if light else face)
    if light:
        site.lamp(((x0 + x1) / 2, y + .4, -1.6), light, 2.2 * (x1 - x0))


def blade_sign(site, x, y, width, height, name, light=None):
    """Stands out from the wall, to be read from along the street."""
    face = sprite(name, METAL_TAG).shining(2) if light else sprite(name, METAL_TAG)
    for bracket in (y + .3, y + height - .3):
        site.pipe([(x, bracket, 0), (x, bracket, -.6)], .06, IRON, 4)
    with site.at(x, y, -.5 - width / 2, yaw=90):
        site.block(width, height, .4, IRON, skip="Z", front=face)
    with site.at(x, y, -.5 - width / 2, yaw=-90):
        site.panel(-width / 2, width / 2, 0, height, -.2, face)
    for side in (-1.3, 1.3) if light else ():
        site.lamp((x + side, y + height / 2, -.8 - width / 2), light, 4 * height)


def awning(site, x0, x1, *tint):
    edges = np.linspace(x0, x1, int((x1 - x0) / .62) + 1)
    sag = np.sin(np.linspace(0, np.pi, len(edges))) * .18 + np.linspace(0, site.rng.random() * .3, len(edges))
    for stripe, (a, b, low_a, low_b) in enumerate(zip(edges, edges[1:], 4.15 - sag, 4.15 - sag[1:])):
        cloth = CLOTH.tinted(*tint) if stripe % 2 else CLOTH
        site.two_sided([(a, low_a, -1.8), (a, 4.6, 0), (b, 4.6, 0), (b, low_b, -1.8)], cloth)
        fringe = site.rng.uniform(.2, .5)
        site.two_sided([(a, low_a - .35, -1.8), (a, low_a, -1.8), (b, low_b, -1.8), (b, low_b - fringe, -1.8)], cloth)


def wall_lamp(site, x, y, colour, power):
    site.box((x - .3, x + .3), (y + .25, y + .38), (-.7, 0), IRON, skip="Z")
    site.box((x - .18, x + .18), (y, y + .25), (-.58, -.2), BULB.shining(2.5, colour), skip="Y")
    site.lamp((x, y - .4, -.9), colour, power)


def posters(site, x, count, y=2.1):
    for index in range(count):
        with site.at(x + index * 1.05, y + site.rng.random() * .6, -.03 - index * .006, roll=site.rng.normal() * 4):
            site.panel(-.48, .48, 0, 1.35, 0, sprite(f"poster_{site.rng.integers(4)}"))


def bed_sheet(site, x, top, name):
    """Hung from a window, in folds."""
    fractions = np.linspace(0, 1, 8)
    folds = [[(x + (fraction - .5) * 3.4, top - drop * (3.3 + site.rng.random() * .15), -.4 - drop * (fold % 2) * .3)
              for fold, fraction in enumerate(fractions)] for drop in (0, 1)]

    def dress(side, _corners):
        return sprite(name), [(fractions[side], 1), (fractions[side + 1], 1), (fractions[side + 1], 0), (fractions[side], 0)]

    with site.detail(5, solid=False):
        site.skin(folds, None, closed=False, dress=dress)


def air_conditioner(site, x, y):
    site.box((x - .75, x + .75), (y, y + 1.1), (-.8, 0), METAL.tinted(.85), skip="Z", front=sprite("air_conditioner", METAL_TAG))


def bar(site, start, end, radius=.045, surface=IRON):
    site.pipe([start, end], radius, surface, 3)


def fire_escape(site, x0, x1, levels):
    with site.detail(3, solid=False):
        for number, y in enumerate(levels):
            site.box((x0, x1), (y - .14, y), (-1.8, 0), IRON, skip="Z")
            corners = [(x0, 0), (x0, -1.8), (x1, -1.8), (x1, 0)]
            for (xa, za), (xb, zb) in zip(corners, corners[1:]):
                bar(site, (xa, y + 1.7, za), (xb, y + 1.7, zb), .06)
                for x, z in np.linspace((xa, za), (xb, zb), int(np.hypot(xb - xa, zb - za) / .6), endpoint=False):
                    bar(site, (x, y, z), (x, y + 1.7, z), .035)
            for x in (x0, x1):
                bar(site, (x, y - 1.4, 0), (x, y - .1, -1.7), .06)
            if number:
                ladder(site, (x0 + .8, levels[number - 1], -1), (x1 - 1.2, y, -1), (0, 0, .5))


def ladder(site, foot, top, half_width):
    for side in (-1, 1):
        bar(site, np.add(foot, np.multiply(half_width, side)), np.add(top, np.multiply(half_width, side)), .08)
    for rung in np.linspace(foot, top, int(np.linalg.norm(np.subtract(top, foot)) / .65))[1:]:
        bar(site, rung - half_width, rung + half_width, .06)


def chimney(site):
    site.block(1.9, 2.6, 1.2, BRICK.tinted(.75), skip="yY")
    site.box((-1.1, 1.1), (2.6, 2.85), (-.75, .75), CONCRETE.tinted(.7), skip="Y")
    for x in (-.45, .45):
        site.pipe([(x, 2.8, 0), (x, 3.7, 0)], .2, BRICK.tinted(.7))


def aerial(site):
    with site.detail(1, solid=False), site.at(yaw=site.rng.uniform(-40, 40), roll=site.rng.normal() * 4):
        bar(site, (0, 0, 0), (0, 5.5, 0), .05)
        for y, half in ((5.2, .7), (4.6, 1), (4, 1.3)):
            bar(site, (0, y, -half), (0, y, half), .04)


def water_tank(site):
    with site.detail(3, solid=False):
        for x, z in ((-1.7, -1.7), (-1.7, 1.7), (1.7, 1.7), (1.7, -1.7)):
            bar(site, (x, 0, z), (x, 4, z), .14)
            bar(site, (x, 0, z), (z, 4, -x), .06)
        site.lathe([(.01, 3.9), (2.5, 4), (2.5, 4.2), (2.4, 8.4)], PLANKS.tinted(.7), 12)
        site.lathe([(2.3, 8.35), (2.7, 8.4), (.01, 10)], IRON, 12)


def billboard(site, name, width, height):
    with site.detail(4):
        for x in np.linspace(-width / 2 + 1, width / 2 - 1, 4):
            bar(site, (x, 0, .3), (x, height + 2, .3), .14)
            bar(site, (x, 0, 3), (x, height + 1, .3), .1)
        site.box((-width / 2, width / 2), (2, height + 2), (0, .2), IRON, front=sprite(name, METAL_TAG))
        site.lamp((0, 2, -4), (1, .85, .6), 45, aim=(0, .6, 1), cone=90)


def cable(site, start, end, sag):
    """Returns the points through which it hangs."""
    fraction = np.linspace(0, 1, 9)
    path = np.linspace(start, end, 9) - np.outer(4 * fraction * (1 - fraction), (0, sag, 0))
    with site.detail(.5, solid=False):
        site.pipe(path, .04, IRON.tinted(.4), 3)
    return path


def lanterns(site, start, end):
    paper = sprite("lantern", GLASS_TAG).shining(1.7)
    profile = (.16, -1.05), (.2, -.95), (.44, -.78), (.5, -.55), (.44, -.32), (.2, -.15), (.14, -.03)
    path = cable(site, start, end, .7)

    def dress(_side, corners):
        return paper, np.stack([(0, 1, 1, 0), corners[:, 1] + 1.05], 1)

    for point in path[2:-1:2]:
        with site.at(*point, roll=site.rng.normal() * 5), site.detail(1, solid=False):
            site.lathe(profile, paper, dress=dress)
    site.lamp(path[4] - (0, 1.7, 0), (1, .24, .10), 20)


def washing(site, start, end):
    path, dyes = cable(site, start, end, .6), ((1, 1, 1), (.5, .6, .8), (.8, .45, .4), (.9, .85, .6))
    with site.detail(3, solid=False):
        for a, b in zip(path[1:-2], path[2:-1]):
            b, drop = a + (b - a) * .85, np.array((0, site.rng.uniform(1, 2.2), site.rng.normal() * .15))
            site.two_sided([a - drop, a, b, b - drop], CLOTH.tinted(*site.pick(dyes)))
