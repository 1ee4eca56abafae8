"""What glows: licking flames, the gas that leaves a muzzle, sparks and glints."""
import numpy as np

from assets.effects._sheet import FIRE, around, grid, noise, picture, ramp, save
from kit.sdf import step


def burning(heat):
    return picture(ramp(heat, FIRE), step(0, .45, heat))


def tongues(x, height, phase, seed, reach):
    """The heat of one sheet of burning gas: brightest along its sharp edge, which eddies bend and tear off as they rise."""
    rise = np.sqrt(height + .12) * 1.5
    x = x + noise(x * .3, rise * .9 - phase * 2, seed, -.5) * (.04 + .15 * height)
    x = x + noise(x * .6, rise * 1.8 - phase * 4, seed + 1, -.1) * (.03 + .06 * height)
    fuel = .85 * (1 - height / reach) - (x / .8) ** 2 + noise(x * 1.3, rise * .8 - phase * 2, seed + 2, .1) * (.3 + .08 * height)
    fuel -= step(.78, 1, height) + step(.66, .95, abs(x))
    veins = np.exp(-abs(noise(x * .9, rise * .8 - phase * 2, seed + 3, .15)) * 2.2)
    return step(0, .07, fuel) * (.2 + .55 * np.exp(-np.maximum(fuel, 0) * 4.5) + .4 * veins) * (1.1 - .4 * height / reach)


def flame(phase):
    """Sheets of flame behind one another, on a ragged foot. After phase 1 it begins again."""
    x, y = grid(144, 256)
    height = np.clip((.92 - y) / 1.84, 0, 1)
    heat = sum(tongues(x, height, phase, 30 + 4 * layer, reach) for layer, reach in enumerate((.85, .75, .6, .42))) * .38
    foot = step(0, .1, height - .1 * x * x + noise(x, height * .5 - phase * 2, 29, .2) * .018)
    return picture(ramp(heat * (.45 + .42 * foot) + .15, FIRE), np.minimum(heat * 2.6, 1) * foot)


def burst(seed):
    """A muzzle's flash seen down the barrel: ragged petals around a white core, and grains of burning powder."""
    x, y = grid(192)
    chance = np.random.default_rng(seed)
    radius, angle = np.hypot(x, y), np.arctan2(y, x)
    petals = np.zeros_like(x)
    for turn in (np.arange(5) + chance.uniform(-.25, .25, 5)) / 5 * 2 * np.pi:
        off = np.angle(np.exp(1j * (angle - turn + noise(x * .5, y * .5, seed, .2) * .07)))
        petals = np.maximum(petals, np.exp(-abs(off / chance.uniform(.22, .4)) ** 1.5) * chance.uniform(.55, 1))
    body = 1 - radius / (.3 + .6 * petals)
    heat = body * 1.15 + (around(x, y, seed + 9, .8, .25) * .1 + noise(x, y, seed + 5, .6) * .09) * step(0, .3, radius)
    grains = step(2.1, 3, around(x, y, seed + 20, 3, .35)) * step(.3, .5, radius) * step(.95, .7, radius)
    return burning(np.maximum(heat * step(-.3, 0, body), grains * .7))


def plume(seed):
    """The same from the side. It stands on the muzzle."""
    x, y = grid(96, 192)
    along = np.clip((.9 - y) / 1.8, 0, 1)
    x = x + noise(x * .4, y * .5, seed, .3) * .12 * along
    width = .8 * np.sin(np.pi * along ** .85) ** .9 + .02
    body = (1 - abs(x) / width) * step(0, .05, along) * step(1, .9, along)
    return burning((body * (1.2 - .85 * along) + noise(x * .9, y * .4, seed + 7, .6) * .14) * step(0, .25, body))


def glow():
    radius = np.hypot(*grid(64))
    return picture(1, np.clip(1 - radius, 0, 1) ** 1.5 / (1 + (radius * 3.2) ** 2) * 1.3)


def spark():
    x, y = grid(16, 64)
    return picture(1, np.exp(-(x / (.42 - .2 * y)) ** 2) * step(1, -.5, y) * 1.4)


def glint():
    x, y = grid(96)
    rays = sum(np.exp(-(across / .03) ** 2) * np.clip(1 - abs(along), 0, 1) ** 2 for across, along in ((x, y), (y, x)))
    return picture(1, rays * 1.3 + np.exp(-np.hypot(x, y) * 8) * 1.4)


def cross():
    x, y = grid(48)
    outside = np.minimum(np.maximum(abs(x) - .55, abs(y) - .18), np.maximum(abs(x) - .18, abs(y) - .55))
    return picture(1, step(.03, -.03, outside) + step(.3, -.1, outside) * .25)


if __name__ == "__main__":
    save("flame", [flame(frame / 32) for frame in range(32)], columns=8)
    for draw in (burst, plume):
        save(draw.__name__, [draw(seed) for seed in range(4)], columns=2)
    for draw in (glow, spark, glint, cross):
        save(draw.__name__, [draw()])
