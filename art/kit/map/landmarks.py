"""What stands under the points of a map, one for each kind of mission. Fronts look towards -z."""
import numpy as np

from ..level.surfaces import (ASPHALT, BRICK, BULB, CLOTH, CONCRETE, EARTH, FLAME, FLOODLIGHT, IRON, METAL, PLANKS,
                              PLASTER, TUNGSTEN, sprite)
from .houses import SLATES, gable, windows
from .shapes import circle

STONE = PLASTER.tinted(.95, .93, .86)
EMBER = (1, .16, .05)


def bank(site, width=20.0, depth=20.0):
    """Columns, a pediment and a dome, with the lights still on."""
    site.block(width + 4, 1.2, depth + 6, CONCRETE.tinted(.8), skip="y")
    with site.at(y=1.2):
        with site.at(z=1):
            site.block(width, 9, depth - 2, STONE, skip="yY")
            windows(site, width, 9, depth - 2, .8, 4.5, sides="zX")
        for x in np.linspace(-width / 2 + 1, width / 2 - 1, 6):
            site.pipe([(x, 0, -depth / 2 - 1), (x, 8.4, -depth / 2 - 1)], (.75, .62), STONE, 8)
        site.box((-width / 2 - .6, width / 2 + .6), (8.4, 9.6), (-depth / 2 - 2, depth / 2 + .4), STONE.tinted(.9))
        with site.at(0, 9.6, -depth / 2 + .5, yaw=90):
            gable(site, 5, width, 4.2, SLATES[0], STONE, .6)
        with site.at(0, 9.6, 2):
            site.lathe([(6.2, 0), (6.2, 2.4), (5.7, 2.5)], STONE, 12)
            site.lathe([(5.9, 2.4), (5.3, 4.8), (3.6, 6.8), (1.2, 7.9), (.3, 8.2), (.3, 10)], METAL.tinted(.42, .62, .54), 12)
    for x in (-width * .3, 0, width * .3):
        site.lamp((x, 4.5, -depth / 2 - 3.4), TUNGSTEN, 130)


def arena(site, radius=17.0):
    """A small stadium with its floodlights on: tiers round a trodden field."""
    angles = np.arange(25) * np.pi / 12
    for inner, outer, low, high in ((1, 1.14, .6, 2.6), (1.14, 1.28, 2.6, 4.6), (1.28, 1.42, 4.6, 6.6)):
        for a, b in zip(angles, angles[1:]):
            def ring(size, y, angle):
                return np.sin(angle) * radius * size * 1.25, y, np.cos(angle) * radius * size
            is_aisle = round(a * 12 / np.pi) % 4 == 0
            tier = [ring(inner, low, a), ring(outer, low, a), ring(outer, low, b), ring(inner, low, b)]
            riser = [ring(outer, low, a), ring(outer, high, a), ring(outer, high, b), ring(outer, low, b)]
            site.face(tier, CONCRETE.tinted(.45 if is_aisle else .8))
            site.two_sided(riser, CONCRETE.tinted(.55))
    field = [(np.sin(angle) * radius * 1.25, .5, np.cos(angle) * radius) for angle in angles[:-1]]
    site.face(field, EARTH.tinted(.75, .85, .6))
    for size in (.28, .3):
        site.pipe(circle(radius * size, .55), .14, PLASTER, 3)
    site.box((-.14, .14), (.5, .62), (-radius * .9, radius * .9), PLASTER)
    for turn in (40, 140, 220, 320):
        with site.at(yaw=turn):
            with site.at(0, 0, radius * 1.5):
                site.pipe([(0, 0, 0), (0, 17, 0)], .35, IRON.tinted(1.5), 5)
                site.box((-2, 2), (15.5, 18), (-.5, 0), IRON, front=BULB.shining(6, FLOODLIGHT))
                site.lamp((0, 16, -1.5), FLOODLIGHT, 700, aim=(0, -.75, -1), cone=60)


def firing_range(site, lanes=5):
    """Targets before a bank of earth; shots come from -z."""
    width, length = lanes * 4.0, 26.0
    site.slab(-width / 2 - 1, width / 2 + 1, -length / 2, length / 2, .12, EARTH.tinted(.95, .85, .7))
    for x in np.arange(lanes + 1) * 4.0 - width / 2:
        site.box((x - .25, x + .25), (0, 2.2), (-length / 2 + 4, length / 2 - 4), CONCRETE.tinted(.75), skip="y")
    rise = [(length / 2 - 4, 0), (length / 2 + .5, 6), (length / 2 + 2.5, 6), (length / 2 + 5, 0)]
    for (z0, y0), (z1, y1) in zip(rise, rise[1:]):
        site.face([(-width / 2 - 2, y0, z0), (-width / 2 - 2, y1, z1), (width / 2 + 2, y1, z1), (width / 2 + 2, y0, z0)],
                  EARTH.tinted(.8, .75, .55))
    for x in (np.arange(lanes) + .5) * 4.0 - width / 2:
        with site.at(x, .3, length / 2 - 4.6, pitch=-14):
            site.block(2.6, 3.4, .2, PLASTER.tinted(.95, .93, .85))
            for size, tint in ((1.2, (.85, .12, .08)), (.82, (1, 1, .95)), (.44, (.85, .12, .08))):
                turns = np.arange(14) * np.pi / 7
                site.face([(np.sin(turn) * size, 1.7 + np.cos(turn) * size, -.14 - (1.2 - size) * .05) for turn in turns],
                          PLASTER.tinted(*tint))
    site.box((-width / 2 - 1, width / 2 + 1), (3.3, 3.6), (-length / 2 - 1, -length / 2 + 3.6), SLATES[3])
    for x in np.linspace(-width / 2 - .6, width / 2 + .6, 4):
        site.pipe([(x, 0, -length / 2 - .6), (x, 3.4, -length / 2 - .6)], .16, PLANKS, 4)
    for x in (-width / 3, width / 3):
        site.lamp((x, 5.5, length / 2 - 9), FLOODLIGHT, 260, aim=(0, -.35, 1), cone=75)


def lair(site, radius=12.0, glow=EMBER, inside=sprite("embers")):
    """A hole that something broke through the ground, red from within."""
    turns = np.arange(19) * 2 * np.pi / 18
    reach = radius * (1 + site.rng.normal(size=18) * .09)
    reach = np.append(reach, reach[0])

    def rim(size, y):
        return [(np.sin(turn) * out * size, y, np.cos(turn) * out * size) for turn, out in zip(turns, reach)]

    for (low, y0, earth), (high, y1, _) in zip(((1.35, 0, .62), (1.0, 2.2, .4), (.72, 1.0, .2), (.5, .3, .1)),
                                               ((1.0, 2.2, 0), (.72, 1.0, 0), (.5, .3, 0), (.05, .2, 0))):
        outer, inner = rim(low, y0), rim(high, y1)
        for number in range(18):
            surface = EARTH.tinted(earth, earth * .85, earth * .8)
            if low < .8:
                surface = inside.shining(1.6 if low < .6 else .5, np.add(glow, .1).tolist())
            site.face([outer[number], outer[number + 1], inner[number + 1], inner[number]], surface)
    for turn in site.rng.uniform(0, 2 * np.pi, 16):
        with site.at(np.sin(turn) * radius * 1.1, 1, np.cos(turn) * radius * 1.1, *site.rng.uniform(-50, 50, 3)):
            slab = site.pick((ASPHALT, CONCRETE.tinted(.6), BRICK.tinted(.6)))
            site.block(*site.rng.uniform((1.5, .4, 1), (4.5, .9, 2.4)), slab, skip="")
    site.lamp((0, 5, 0), glow, 32 * radius)
    site.lamp((0, 1.8, -radius * .4), glow, 13 * radius)




def bonfire(site, power=260):
    site.lathe([(1.9, 0), (1.5, .5), (.2, .9)], sprite("embers").shining(3, (1.2, .7, .4)), 9)
    for turn in range(0, 360, 45):
        with site.at(yaw=turn):
            site.pipe([(0, .1, 1.9), (0, 2.2, .2)], .16, PLANKS.tinted(.2), 4)
    site.lamp((0, 3, 0), FLAME, power)


def tents(site, count=5):
    for number in range(count):
        with site.at((number % 3 - 1) * 6.5, 0, number // 3 * -7, yaw=site.rng.normal() * 8 + 90):
            gable(site, 5.5, 4.6, 3, CLOTH.tinted(.5, .52, .38), CLOTH.tinted(.42, .44, .32), .1)
