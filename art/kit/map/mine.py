"""Pits and what is needed to dig them, all of it rusty."""
import numpy as np

from ..level.surfaces import (BRICK, BULB, CONCRETE, CORRUGATED, EARTH, FLAME, IRON, METAL, NEON_RED, SODIUM, TUNGSTEN,
                              sprite)
from .houses import gable, windows

RUST, OCHRE = METAL.tinted(.66, .34, .20), METAL.tinted(.90, .62, .18)
SHEET = CORRUGATED.tinted(.70, .44, .32)
ORE = EARTH.tinted(.9, .56, .34)


def headframe(site, height=26.0):
    """The winding tower over the shaft, with a marksman's cabin under its wheels."""
    for x, z in ((-3, -3), (-3, 3), (3, 3), (3, -3)):
        site.pipe([(x * 1.35, 0, z * 1.35), (x, height, z)], .42, RUST, 4)
        for low in np.arange(0, height - 4, 5.2):
            site.pipe([(x * 1.2, low, z * 1.2), (z * 1.2, low + 5, -x * 1.2)], .18, RUST.tinted(.8), 3)
    for z in (-2.4, 2.4):
        site.pipe([(2.6, height, z), (17, 0, z)], .5, RUST, 4)
    site.box((-3.8, 3.8), (height, height + .5), (-3.8, 3.8), IRON.tinted(1.5), skip="")
    for z in (-1.5, 1.5):
        turns = np.linspace(0, 2 * np.pi, 17)
        site.pipe([(np.cos(turn) * 3.2, height + 3.8 + np.sin(turn) * 3.2, z) for turn in turns], .3, RUST.tinted(1.2), 4)
        for turn in turns[:-1:2]:
            site.pipe([(0, height + 3.8, z), (np.cos(turn) * 3.2, height + 3.8 + np.sin(turn) * 3.2, z)], .12, RUST, 3)
        site.pipe([(3.2, height + 3.8, z), (20, 2, z)], .09, IRON, 3)
    with site.at(y=height - 5):
        site.block(7.4, 3.4, 7.4, SHEET.tinted(.9), skip="")
        for yaw in (0, 90):
            with site.at(yaw=yaw):
                site.panel(-3, 3, 1.3, 2.5, -3.76, BULB.shining(1.2, (1, .72, .32)))
    with site.at(21, 0, 0):
        site.block(9, 6, 9, BRICK.tinted(.85, .7, .6), skip="y")
        with site.at(y=6):
            gable(site, 9, 9, 3, SHEET, BRICK.tinted(.7))
    site.box((-.5, .5), (height + 7.2, height + 8.2), (-.5, .5), BULB.shining(7, NEON_RED), skip="")
    site.lamp((0, height + 9, -3), NEON_RED, 130)
    site.lamp((0, 5, -6), SODIUM, 220)


def shed(site, width=14.0, depth=9.0, lit=.5):
    site.block(width, 5, depth, SHEET.tinted(site.rng.uniform(.6, 1)), skip="y")
    windows(site, width, 5, depth, lit, 5, sides="zx")
    with site.at(y=5):
        gable(site, width, depth, 2.6, CORRUGATED.tinted(.5, .34, .27), SHEET.tinted(.8))


def ore_cart(site, full=ORE):
    plan = (-1.5, -1), (-1.5, 1), (1.5, 1), (1.5, -1)
    site.skin([[(x * size, y, z * size) for x, z in plan] for y, size in ((.7, .75), (2.1, 1))], RUST)
    site.lathe([(1.3, 2), (.7, 2.6), (.05, 2.8)], full, 7)
    for x in (-.9, .9):
        for z in (-.9, .9):
            with site.at(x, .45, z, pitch=90):
                site.lathe([(.42, -.1), (.42, .1)], IRON, 8, lid=IRON)


def pay_office(site):
    """Where the gold was weighed. It has not been fetched."""
    site.block(14, 6.4, 9, BRICK.tinted(.95, .74, .6), skip="yY")
    windows(site, 14, 6.4, 9, .9, 6, sides="zxX")
    site.box((-7.6, 7.6), (6, 7.2), (-5, 5), CONCRETE.tinted(.8, .7, .6), skip="y")
    with site.at(0, 0, -4.6):
        site.block(3.4, 4.6, 1, CONCRETE.tinted(.8), skip="y", front=METAL.tinted(.5, .52, .56))
    gold = METAL.tinted(1, .74, .22).shining(.55, (1, .7, .2))
    for x in (-8.6, -5, 5.4, 9):
        with site.at(x, 0, -8.6 + abs(x) * .12, yaw=site.rng.normal() * 12):
            ore_cart(site, gold)
    for x in (-5, 5):
        site.lamp((x, 5, -7.5), TUNGSTEN, 190)


def scrap_ring(site, radius=10.0):
    """Walls of crushed cars round a floor of dust."""
    site.lathe([(radius, .1), (.05, .2)], EARTH.tinted(1, .78, .55), 22)
    for yaw in range(0, 360, 20):
        for level in (0, 1.5):
            with site.at(yaw=yaw + site.rng.normal() * 2), site.at(0, level, radius + 1.4):
                paint = site.pick(((.6, .3, .2), (.35, .42, .45), (.7, .55, .25), (.5, .2, .16)))
                site.block(3.6, 1.45, 2, METAL.tinted(*paint), skip="y")
    for yaw in range(17, 360, 60):
        with site.at(yaw=yaw), site.at(0, 3, radius + 1.4):
            site.lathe([(.7, 0), (.7, 1.4)], RUST, 8, lid=sprite("embers").shining(4, (1.2, .7, .4)))
            site.lamp((0, 3, 0), FLAME, 75)


def digger(site):
    """A bucket-wheel excavator, which reaches towards -x."""
    for z in (-3, 3):
        site.box((-5, 5), (0, 1.8), (z - 1.1, z + 1.1), IRON.tinted(.9), skip="y")
    site.lathe([(3.8, 1.8), (3.8, 3)], RUST, 12)
    site.block(8, 8, 6, OCHRE.tinted(.8), skip="y")
    with site.at(y=8):
        for z in (-1.6, 1.6):
            site.pipe([(0, -2, z), (-24, 3, z)], .42, OCHRE, 4)
            site.pipe([(0, 9, z), (-22, 3.5, z)], .14, IRON, 3)
            site.pipe([(0, 9, z), (14, 0, z)], .14, IRON, 3)
            site.pipe([(0, 0, z), (0, 9, z)], .35, OCHRE, 4)
            site.pipe([(0, -1, z), (15, 0, z)], .4, OCHRE, 4)
            for x in np.arange(-22, 0, 3.4):
                site.pipe([(x, 3 + x * .2 - .6, -1.6), (x + 3, 3 + x * .2, 1.6)], .12, OCHRE.tinted(.8), 3)
        site.block(5, 4, 5, IRON.tinted(1.1), skip="")
        turns = np.linspace(0, 2 * np.pi, 15)
        for z in (-.9, .9):
            site.pipe([(-25 + np.cos(turn) * 4.4, 3 + np.sin(turn) * 4.4, z) for turn in turns], .36, RUST, 4)
        for turn in turns[:-1]:
            with site.at(-25 + np.cos(turn) * 4.8, 3 + np.sin(turn) * 4.8, 0, roll=np.degrees(turn)):
                site.block(1.1, 1.5, 2.2, RUST.tinted(.8), skip="")
    site.lamp((-12, 10, -4), SODIUM, 240)


def conveyor(site, start, end):
    """From one x, height, z to another, on trestles."""
    start, end = np.array(start, float), np.array(end, float)
    aside = np.cross(end - start, (0, 1, 0))
    aside *= 1.3 / np.linalg.norm(aside)
    site.two_sided([start - aside, start + aside, end + aside, end - aside], IRON.tinted(.9))
    for edge in (-1, 1):
        site.pipe([start + aside * edge, end + aside * edge], .28, RUST, 4)
    for part in np.linspace(.12, .95, 7):
        place = start + (end - start) * part
        for edge in (-1, 1):
            x, _, z = place + aside * edge * 1.5
            site.pipe([place + aside * edge, (x, min(start[1], end[1]) - 2, z)], .2, RUST, 4)


def heap(site, radius=9.0, surface=ORE):
    outline = np.array([(1, -.1), (.55, .34), (.16, .56), (.01, .58)]) * radius
    site.lathe(outline, surface.tinted(site.rng.uniform(.7, 1)), 13)


def cactus(site, height=4.6):
    green = EARTH.tinted(.46, .58, .36)
    site.pipe([(0, 0, 0), (0, height, 0)], (.42, .34), green, 6)
    for side in (-1, 1):
        low = height * site.rng.uniform(.3, .55)
        site.pipe([(0, low, 0), (side * 1.1, low + .1, 0), (side * 1.2, low + 1.6, 0)], (.28, .28, .22), green, 5)
