"""Smoke and the fireball: a billowing volume that swells and frays, lit from above and seen from the side."""
import numpy as np
from scipy import ndimage
from scipy.spatial import cKDTree

from assets.effects._sheet import FIRE, picture, ramp, save
from kit.sdf import step

SIZE, LAYERS, FRAMES = 128, 56, 36
PLACES = np.stack(np.meshgrid(*(np.linspace(-1, 1, count, dtype=np.float32) for count in (LAYERS, SIZE, SIZE)), indexing="ij"))


def billows(seed, side=96):
    """Lumps upon lumps, as a cube that repeats."""
    chance = np.random.default_rng(seed)
    places = np.indices((side,) * 3).reshape(3, -1).T / side
    total = 0
    for cells, weight in ((4, 1), (9, .5), (20, .24)):
        distance = cKDTree(chance.random((cells ** 3, 3)), boxsize=1).query(places)[0]
        total = total - weight * distance * cells
    return ((total - total.mean()) / total.std()).reshape((side,) * 3).astype(np.float32)


def sample(cube, places):
    return ndimage.map_coordinates(cube, places * len(cube), order=1, mode="grid-wrap")


def puff(cube, age):
    """How deep each place lies within the cloud, and the wisps into which the cloud frays."""
    inside = PLACES / (.42 + .33 * (1 - (1 - age) ** 3))
    swirl = np.stack([sample(cube, inside * .09 + shift + age * .05) for shift in (.1, .4, .7)])
    inside = inside + swirl * (.03 + .10 * age)
    lumps = sample(cube, inside * (.30 - .07 * age) + np.float32([.2 * age, .12 * age, 0])[:, None, None, None])
    return .95 - np.linalg.norm(inside, axis=0) + lumps * .13, sample(cube, inside * .24 + .5)


def daylight(density):
    return .38 + .62 * np.exp(-np.cumsum(density, 1) * 2 / SIZE * .55)


def seen(density, colour):
    opacity = 1 - np.exp(-density * 2 / LAYERS)
    share = opacity * np.cumprod(1 - opacity, 0) / (1 - opacity) + 1e-7
    return picture((share[..., None] * colour).sum(0) / share.sum(0)[..., None], share.sum(0))


def smoke(cube, age):
    depth, wisps = puff(cube, age)
    density = step(0, .22 + .3 * age, depth) * step(-2.5 + 3.2 * age, .2 + 2 * age, wisps) * 7 * (1 - age) ** 1.3
    return seen(density, np.repeat(daylight(density)[..., None], 3, -1))


def fireball(cube, age):
    depth, wisps = puff(cube, age)
    curls = sample(cube, PLACES * (.85 - .3 * age) + age * .25)
    depth = depth + curls * .04
    density = step(0, .13 + .3 * age ** 2, depth) * step(-5 + 5.5 * age, -2 + 4 * age, wisps) * 24 * (1 - age) ** 1.6
    # Bulges cool first and wrap themselves in soot; the folds between them glow on.
    heat = .62 - 1.65 * age + depth * 1.9 - wisps * (.2 + .1 * age) - curls * .2
    glow = step(-.1, .3, heat)[..., None]
    soot = daylight(density)[..., None] * (.20, .185, .18)
    return seen(density, soot * (1 - glow) + ramp(heat, FIRE) * glow)


if __name__ == "__main__":
    for draw, seed in ((smoke, 1), (fireball, 2)):
        volume = billows(seed)
        save(draw.__name__, [draw(volume, frame / FRAMES) for frame in range(FRAMES)], columns=6)
