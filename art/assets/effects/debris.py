"""What is struck off things and what stays on them: chips, splinters, shards, holes, soot; and the rain's splash."""
import numpy as np
from scipy import ndimage

from assets.effects._sheet import around, grid, noise, picture, save
from kit.sdf import step


def facets(x, y, seed, corners):
    """How far a place lies inside a random polygon, and which of its sides is nearest."""
    chance = np.random.default_rng(seed)
    turns = (np.arange(corners) + chance.uniform(-.2, .2, corners)) / corners * 2 * np.pi
    sides = np.stack([chance.uniform(.75, 1.15) - x * np.cos(turn) - y * np.sin(turn) for turn in turns])
    return sides.min(0), turns[sides.argmin(0)]


def chip(seed):
    x, y = grid(48)
    inside, facing = facets(x * 1.7, y * 2.1, seed, 5)
    grey = np.where(inside > .45, .8, .65 - .3 * np.sin(facing)) + noise(x, y, seed, .7) * .06
    return picture(grey, step(0, .1, inside))


def splinter(seed):
    x, y = grid(32, 128)
    ends = .68 + noise(x * .5, np.sign(y) * .3, seed, .7) * .13 + x * .15 - abs(y)
    inside = np.minimum(ends * 4, .55 + .2 * y * (-1) ** seed - abs(x))
    grey = .75 + noise(x * .6, y * .06, seed + 4, .8) * .12 - step(.1, .3, x) * .25
    return picture(grey, step(0, .1, inside))


def shard(seed):
    x, y = grid(64)
    inside, facing = facets(x * 3.4, y * 2.3, seed, 3)
    rim = step(.2, .05, inside) * (.6 + .4 * np.sin(facing))
    return picture(.8 + .2 * rim, step(0, .08, inside) * (.35 + .25 * step(-.3, .4, x + y) + rim * .6))


def stone_hole(seed):
    """A dark pit in a crater of fresh, pale stone, with cracks and dust around it."""
    x, y = grid(96)
    radius = np.hypot(x, y)
    crater = step(.04, -.04, radius - .42 - around(x, y, seed, .3) * .08)
    pit = step(.07, -.05, radius - .2 - around(x, y, seed + 4, .3) * .025)
    cracks = step(.14, 0, abs(around(x, y, seed + 8, .12, .05))) * step(.9, .4, radius)
    slope = np.gradient(ndimage.gaussian_filter(crater + pit, 2.5), axis=0)
    grey = (.55 - slope * 2.2 + noise(x, y, seed, .9) * .08) * crater * (1 - pit) * (1 - cracks * .6) + .04
    return picture(grey, np.maximum.reduce([crater, cracks * .8, step(.9, .3, radius) * (.4 + noise(x, y, seed + 2, .8) * .1)]))


def metal_hole(seed):
    """A clean puncture in a ring of bare steel, from which the paint has flaked."""
    x, y = grid(64)
    radius = np.hypot(x, y)
    bare = step(.04, -.04, radius - .5 - around(x, y, seed, .3) * .06)
    grey = (.6 + y / (radius + .01) * .3 * step(.5, .3, radius)) * bare * step(.22, .3, radius) + .02
    return picture(grey, np.maximum(bare, step(.95, .4, radius) * .5))


def scorch():
    x, y = grid(256)
    soot = step(.9, .15, np.hypot(x, y) + around(x, y, 1, .9, .08) * .09 + noise(x, y, 2, .7) * .05)
    return picture(.03 + step(1, 2.5, noise(x, y, 3, .95)) * .1, soot * .95)


def rain_splash(age):
    """From the side: a flat ring, and a crown of drops that rise and fall."""
    x, y = grid(48)
    chance = np.random.default_rng(1)
    water = step(.2, 0, abs(np.hypot(x, (y - .6) * 4.5) - .15 - .65 * age)) * .7
    for sideways, upwards in zip(np.linspace(-.7, .7, 7), chance.uniform(2, 4.6, 7)):
        water += step(.1, .02, np.hypot(x - sideways * age, (y - .6 + upwards * age * (1 - .85 * age)) * .6))
    return picture(1, water * (1 - age) ** .7)


if __name__ == "__main__":
    for draw in (chip, splinter, shard, stone_hole, metal_hole):
        save(draw.__name__ + "s", [draw(seed) for seed in range(4)], columns=2)
    save("scorch", [scorch()])
    save("rain_splash", [rain_splash((frame + 1) / 9) for frame in range(8)], columns=4)
