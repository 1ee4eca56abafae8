"""What a laboratory leaves behind its sealed doors."""
import numpy as np

from ..level.surfaces import BULB, CONCRETE, GLAZED, IRON, METAL, NEON_RED, PLASTER, sprite

WHITE = METAL.tinted(.95, .97, 1)
CULTURE = (.45, 1, .62)


def ceiling_light(site, colour=(.85, .95, 1), power=150, height=5.4):
    """Two tubes that hang over a room."""
    for x in (-1.2, 1.2):
        site.box((x - .14, x + .14), (height, height + .2), (-2.4, 2.4), BULB.shining(5, colour), skip="")
    site.lamp((0, height - .4, 0), colour, power)


def tank(site, height=5.0, radius=1.6, glow=CULTURE, broken=False):
    """A glass cylinder with something in it."""
    site.lathe([(radius + .4, 0), (radius + .4, .8), (radius, .9)], WHITE.tinted(.7), 14, lid=IRON)
    if not broken:
        site.lathe([(radius, .9), (radius, height)], BULB.shining(.8, glow), 14)
        body = (radius * .42, 1.2), (radius * .55, height * .5), (radius * .3, height * .75), (.05, height * .9)
        site.lathe(body, IRON.tinted(.4), 7)
        site.lathe([(radius + .3, height), (radius + .3, height + .7), (.05, height + .9)], WHITE.tinted(.8), 14)
        site.lamp((0, height * .6, -radius - 1.2), glow, 34)
    else:
        site.lathe([(radius, .9), (radius, 1.9)], BULB.shining(.25, glow), 14)


def tanks(site, columns=4, rows=2, spacing=5.0):
    for row in range(rows):
        for column in range(columns):
            with site.at((column - (columns - 1) / 2) * spacing, 0, (row - (rows - 1) / 2) * spacing):
                tank(site, broken=site.chance(.15))


def vessel(site, radius=6.0):
    """The great tank from which the worst of them came: burst, red, and empty."""
    site.lathe([(radius + 1.6, 0), (radius + 1.6, 1), (radius + .4, 1.2)], WHITE.tinted(.6), 20)
    site.lathe([(radius, 1.2), (.05, 1.25)], sprite("embers").shining(1.1, (1, .12, .08)), 20)
    turns = np.arange(21) * np.pi / 10
    heights = 4 + 3.4 * np.abs(np.sin(turns * 1.7 + 1)) + site.rng.random(21) * 1.2
    heights[-1] = heights[0]
    for a, b, high, next_high in zip(turns, turns[1:], heights, heights[1:]):
        pane = [(np.sin(a) * radius, 1.2, np.cos(a) * radius), (np.sin(a) * radius, high, np.cos(a) * radius),
                (np.sin(b) * radius, next_high, np.cos(b) * radius), (np.sin(b) * radius, 1.2, np.cos(b) * radius)]
        site.face(pane, BULB.shining(.55, (1, .2, .16)))
    for turn in range(0, 360, 45):
        with site.at(yaw=turn):
            site.box((-.35, .35), (0, 8.4), (radius + .5, radius + 1.2), WHITE.tinted(.5), skip="y")
    for turn in (30, 150, 270):
        with site.at(yaw=turn):
            site.pipe([(0, .6, radius + 1.4), (1, .6, radius + 4), (3, .3, radius + 6)], .5, IRON.tinted(1.3), 6)
    site.lamp((0, 6, 0), NEON_RED, 380)
    site.lamp((0, 3, -radius - 3), NEON_RED, 110)


def benches(site, count=3):
    for row in range(count):
        with site.at(0, 0, (row - (count - 1) / 2) * 4.2):
            site.block(9, 1.7, 1.6, WHITE.tinted(.85), skip="y")
            for x in np.arange(-4, 4.1, 1.6):
                with site.at(x, 1.7, site.rng.normal() * .2):
                    site.pick((_screen, _flask, _flask, _case))(site)


def _screen(site):
    site.block(1, .8, .15, IRON, front=BULB.shining(1.6, (.4, .9, 1)))


def _flask(site):
    site.lathe([(.3, 0), (.1, .5), (.1, .7)], BULB.shining(.7, site.pick(((.3, 1, .5), (1, .5, .2), (.4, .7, 1)))), 6)


def _case(site):
    site.block(.9, .5, .8, WHITE.tinted(.5))


def beds(site, count=4):
    for number in range(count):
        with site.at((number - (count - 1) / 2) * 3.6, 0, site.rng.normal() * .2, yaw=site.rng.normal() * 5):
            site.block(1.8, 1.2, 4.2, PLASTER.tinted(.8, .88, .9), skip="y")
            site.box((-.8, .8), (1.2, 1.5), (1.2, 2), PLASTER)
            if site.chance(.5):
                site.box((-.75, .75), (1.2, 1.34), (-2, 1), PLASTER.tinted(.55, .08, .06))


def servers(site, columns=5):
    for row in (-2.6, 2.6):
        for column in range(columns):
            with site.at((column - (columns - 1) / 2) * 2, 0, row):
                site.block(1.7, 4, 1.6, IRON.tinted(.9), skip="y")
                for y in (1.2, 2.1, 3):
                    site.panel(-.6, .6, y, y + .3, -.84, BULB.shining(1.6, site.pick(((.2, 1, .5), (1, .3, .15), (.3, .7, 1)))))


def sealed_door(site, width=5.4, height=6.0, is_open=False):
    """Across a passage that runs along z."""
    striped = sprite("stripes_red")
    for x in (-width / 2, width / 2):
        site.box((x - .5, x + .5), (0, height), (-.8, .8), WHITE.tinted(.8), skip="y")
    site.box((-width / 2, width / 2), (height - .7, height), (-.8, .8), striped, skip="")
    if not is_open:
        site.box((-width / 2, width / 2), (0, height - .7), (-.35, .35), METAL.tinted(.75, .2, .16), skip="y")
    site.box((-.5, .5), (height, height + .5), (-.5, .5), BULB.shining(8, NEON_RED))
    site.lamp((0, height + .5, -2), NEON_RED, 60)
    site.lamp((0, height + .5, 2), NEON_RED, 60)


def airlock(site):
    """The way in, with the alarm still turning."""
    site.slab(-7, 7, -5, 5, .08, GLAZED.tinted(.9))
    for x in (-4.6, 4.6):
        with site.at(x, 0, 0, yaw=90):
            sealed_door(site, 8, 6.2, is_open=x < 0)
    for x in np.arange(-3, 3.1, 1.5):
        site.slab(x - .3, x + .3, -4.4, 4.4, .12, CONCRETE.tinted(.95, .75, .15))
    site.lamp((0, 6, 0), (.9, .96, 1), 260)
