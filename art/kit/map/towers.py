"""Tall buildings, a flyover, and what else a great city has."""
import numpy as np

from ..level.surfaces import (ASPHALT, BRICK, BULB, CONCRETE, GLAZED, IRON, METAL, NEON_RED, PLASTER, SODIUM,
                              TUNGSTEN, sprite)
from ..street.skyline import radio_mast
from .houses import DARK, LIT, flat_roof, street_lamp
from .shapes import circle

FLOOR = 4.2
SHELLS = (CONCRETE.tinted(.75), CONCRETE.tinted(.62, .66, .7), PLASTER.tinted(.72, .68, .58), BRICK.tinted(.7, .72, .74),
          GLAZED.tinted(.5, .56, .6))
GLASS = BULB.tinted(.20, .27, .32)


def _punched(site, across, out, height, lit):
    bays = int(across / 3.8)
    for y in np.arange(2.2, height - 3, FLOOR):
        for x in (np.arange(bays) + .5) * across / bays - across / 2:
            pane = sprite(site.pick(LIT)).shining(2.2, (1, .8, .45)) if site.chance(lit) else sprite(site.pick(DARK)).tinted(.6)
            site.panel(x - 1.1, x + 1.1, y, y + 2.4, -out / 2 - .06, pane)


def _banded(site, across, out, height, lit):
    for y in np.arange(2.2, height - 3, FLOOR):
        site.panel(.8 - across / 2, across / 2 - .8, y, y + 2, -out / 2 - .06, GLASS)
        if site.chance(lit * 3):
            x = site.rng.uniform(1 - across / 2, across / 2 - 5)
            site.panel(x, x + site.rng.uniform(1.6, 4), y + .1, y + 1.9, -out / 2 - .12, BULB.shining(1.3, (1, .74, .36)))


def _finned(site, across, out, height, lit):
    site.panel(.6 - across / 2, across / 2 - .6, 1, height - 2, -out / 2 - .06, GLASS)
    for x in np.linspace(-across / 2 + .8, across / 2 - .8, int(across / 2.6) + 1):
        site.box((x - .25, x + .25), (0, height), (-out / 2 - .6, -out / 2), CONCRETE.tinted(.7), skip="yZ")
    for y in np.arange(3, height - 3, FLOOR):
        if site.chance(lit * 3):
            x = site.rng.uniform(1 - across / 2, across / 2 - 4)
            site.panel(x, x + 2.2, y, y + 1.8, -out / 2 - .12, BULB.shining(1.3, (1, .74, .36)))


def tower(site, width, depth, height, lit=.08, broken=None):
    """On the frame's origin, with windows in the walls at low z and low x."""
    shell, dress = site.pick(SHELLS), site.pick((_punched, _punched, _banded, _finned))
    site.block(width, height, depth, shell, skip="yY")
    dress(site, width, depth, height, lit)
    with site.at(yaw=90):
        dress(site, depth, width, height, lit)
    with site.at(y=height):
        if site.chance(.14) if broken is None else broken:
            _torn_top(site, width, depth, shell)
        else:
            flat_roof(site, width, depth, CONCRETE.tinted(.34, .35, .37))
            if site.chance(.5):
                site.block(width * .4, 4, depth * .4, shell.tinted(.8), skip="y")
                site.pipe([(0, 4, 0), (0, site.rng.uniform(9, 16), 0)], .2, IRON, 4)


def _torn_top(site, width, depth, shell):
    """Upper floors blown open: slabs, and stumps of columns."""
    for floor in range(3):
        reach = 1 - floor * .26
        end, y = width * (reach - .5), floor * FLOOR
        site.box((-width / 2, end), (y, y + .5), (-depth / 2, depth / 2), CONCRETE.tinted(.4))
        for x in np.arange(-width / 2 + .6, end, 4.4):
            for z in (-depth / 2 + .5, depth / 2 - .5):
                rest = FLOOR * site.rng.uniform(.5, 1)
                site.box((x - .4, x + .4), (y, y + rest), (z - .4, z + .4), shell.tinted(.7), skip="y")


def flyover(site, path, height=10.0, width=15.0, gap=(), lamps=SODIUM):
    """A raised road along points x, z. Between the stretches numbered in `gap` its deck has come down."""
    path = np.asarray(path, float)
    for number, (start, end) in enumerate(zip(path, path[1:])):
        length = np.linalg.norm(end - start)
        fallen = number in gap
        with site.at(*np.insert(start, 1, 0), yaw=np.degrees(np.arctan2(*(end - start)))):
            tilt = np.degrees(np.arcsin(min(.9, (height - 1) / length))) if fallen else 0
            with site.at(0, height, 0, pitch=tilt, roll=4 if fallen else 0):
                _deck(site, -.8, length + .8, width)
            if fallen:
                for _ in range(16):
                    with site.at(site.rng.normal() * 6, .6, length * site.rng.uniform(.6, 1.15), *site.rng.uniform(-60, 60, 3)):
                        site.block(*site.rng.uniform((1, .5, 1), (5, 1, 3.5)), CONCRETE.tinted(.6), skip="")
                continue
            for z in np.arange(length / 4, length, length / 2):
                site.box((-1.4, 1.4), (0, height - 1), (z - 1, z + 1), CONCRETE.tinted(.6), skip="yY")
                beam = 1 - width / 2, width / 2 - 1
                site.box(beam, (height - 2.4, height - 1), (z - 1.1, z + 1.1), CONCRETE.tinted(.55), skip="Y")
            if lamps:
                with site.at(width / 2 - .6, height, length / 2, yaw=90):
                    street_lamp(site, 210, lamps)


def _deck(site, z0, z1, width):
    site.box((-width / 2, width / 2), (-1.1, 0), (z0, z1), CONCRETE.tinted(.6), skip="Y")
    site.slab(-width / 2, width / 2, z0, z1, 0, ASPHALT.tinted(.95))
    for x in (-width / 2, width / 2, 0):
        site.box((x - .25, x + .25), (0, 1), (z0, z1), CONCRETE.tinted(.85), skip="y")
    for x in (-width / 4, width / 4):
        for z in np.arange(z0 + 2, z1 - 3, 7):
            site.slab(x - .16, x + .16, z, z + 3.4, .04, PLASTER)


def mall(site, width=40.0, depth=26.0):
    """Shops round a glazed hall, every lamp of which still burns."""
    site.block(width, 9, depth, PLASTER.tinted(.85, .8, .7), skip="yY")
    for yaw, across, out in ((0, width, depth), (90, depth, width), (-90, depth, width)):
        with site.at(yaw=yaw):
            site.panel(1 - across / 2, across / 2 - 1, .6, 3.9, -out / 2 - .1, BULB.shining(.9, (1, .72, .36)))
            for x in np.arange(-across / 2 + 1, across / 2, 4):
                site.box((x - .3, x + .3), (0, 9), (-out / 2 - .5, -out / 2), CONCRETE.tinted(.8), skip="yZ")
            site.panel(2 - across / 2, across / 2 - 2, 5.4, 7.6, -out / 2 - .12, BULB.shining(.5, (1, .35, .12)))
    with site.at(y=9):
        flat_roof(site, width, depth, clutter=False)
        arch = [(np.cos(turn) * 5.5, np.sin(turn) * 5) for turn in np.linspace(np.pi, 0, 9)]
        for along, yaw in ((width * .42, 90), (depth * .42, 0)):
            with site.at(yaw=yaw):
                hoops = [[(x, y, z) for x, y in arch] for z in np.linspace(-along, along, 9)]
                site.skin(hoops, BULB.shining(.85, (1, .76, .42)), closed=False)
                for z in np.linspace(-along, along, 9):
                    site.pipe([(x * 1.02, y * 1.02, z) for x, y in arch], .16, IRON, 3)
    for x in (-width * .35, 0, width * .35):
        site.lamp((x, 4, -depth / 2 - 4), TUNGSTEN, 160)


def big_wheel(site, radius=17.0):
    """Stands across x, and still turns its coloured lamps."""
    hub, turns = radius + 3, np.arange(17) * np.pi / 8
    for z in (-1.6, 1.6):
        for size in (1, .72):
            rim = [(x, hub + y, z) for x, _, y in circle(radius * size, count=16)]
            site.pipe(rim, .22, METAL.tinted(.9), 4)
        for turn in turns[:-1]:
            site.pipe([(0, hub, z), (np.cos(turn) * radius, hub + np.sin(turn) * radius, z)], .12, METAL.tinted(.8), 3)
        for x in (-radius * .55, radius * .55):
            site.pipe([(x, 0, z * 3), (0, hub, z)], .45, METAL.tinted(.7, .2, .15), 5)
    for number, turn in enumerate(turns[:-1]):
        x, y = np.cos(turn) * radius, hub + np.sin(turn) * radius
        colour = ((1, .25, .1), (1, .8, .25), (.2, .8, 1))[number % 3]
        with site.at(x, y - 2.6, 0):
            site.block(2.6, 2.2, 2.6, METAL.tinted(*colour), skip="")
        site.box((x - .4, x + .4), (y - .4, y + .4), (-2.3, -1.7), BULB.shining(5, colour))
    site.block(radius * 1.5, .6, 12, CONCRETE.tinted(.7))
    site.lamp((0, hub, -9), (1, .5, .2), 420)
    site.lamp((0, 4, -9), (1, .7, .3), 160)


def beacon(site):
    """For the roof that a marksman chose."""
    site.pipe([(0, 0, 0), (0, 10, 0)], .3, IRON.tinted(1.5), 5)
    site.box((-.6, .6), (10, 11.2), (-.6, .6), BULB.shining(7, NEON_RED))
    site.lamp((0, 13, 0), NEON_RED, 170)


def cooling_tower(site, radius=24.0, height=58.0, broken=0.0):
    profile = [(radius * (1 + .38 * (1 - part * 1.45) ** 2) * .78, part * height) for part in np.linspace(0, 1, 9)]
    turns = np.arange(29) * 2 * np.pi / 28
    tops = height * (1 - broken * np.clip(np.sin(turns * 1.5 + 1) + site.rng.normal(size=29) * .12, 0, 1))
    tops[-1] = tops[0]
    for (r0, y0), (r1, y1) in zip(profile, profile[1:]):
        for a, b, high, next_high in zip(turns, turns[1:], tops, tops[1:]):
            if y0 < min(high, next_high):
                corners = (a, r0, y0), (a, r1, min(y1, high)), (b, r1, min(y1, next_high)), (b, r0, y0)
                site.face([(np.sin(turn) * size, y, np.cos(turn) * size) for turn, size, y in corners], CONCRETE.tinted(.62))


def pylon(site):
    radio_mast(site)
    for y, half in ((34, 13), (44, 9)):
        site.pipe([(-half, y, 0), (half, y, 0)], .5, IRON, 4)


def watcher(site, size=1.0):
    """Something that stands on long legs, and does not move while one looks."""
    dark = PLASTER.tinted(.16, .17, .18)
    for turn in (20, 75, 140, 205, 265, 330):
        with site.at(yaw=turn + site.rng.normal() * 7):
            leg = np.array([(0, 36, 3), (0, 50, 15), (0, 24, 26), (0, 0, 31)]) * size
            site.pipe(leg, (2.1, 1.5, 1.1, .4), dark, 6)
    site.lathe(np.array([(.1, 27), (6, 32), (7.5, 37), (4, 43), (.1, 45)]) * size, dark, 11)
    for x in (-2.4, 0, 2.4):
        eye = BULB.shining(2.4, (1, .10, .05))
        site.box((x - .7, x + .7), (33 * size, 34.2 * size), (-7.6 * size, -6.6 * size), eye, skip="")
