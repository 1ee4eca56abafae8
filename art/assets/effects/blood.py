"""Blood in flight, on the ground and on the screen. It is drawn grey: the templates make it red or green."""
import numpy as np
from scipy import ndimage

from assets.effects._sheet import around, grid, noise, picture, save
from kit import paths
from kit.sdf import step

CELL, FRAMES, COLUMNS = 192, 16, 8


def beads(x, y, drops):
    """The depth of liquid that drops (x, y, radius) make together. They run into each other where it passes 1."""
    depth = np.zeros_like(x)
    for at_x, at_y, radius in drops:
        depth += np.exp(1 - ((x - at_x) ** 2 + (y - at_y) ** 2) / radius ** 2)
    return depth


def jets(seed, count, thickness, age):
    """Strings of drops, the foremost fastest, which the air brakes: they stretch, thin out and tear."""
    chance = np.random.default_rng(seed)
    flown = 1 - np.exp(-3.4 * age)
    for _ in range(count):
        angle, speed, bend = chance.uniform(0, 2 * np.pi), chance.uniform(.4, .92), chance.normal(0, .22)
        for share in chance.uniform(.15, 1, 16):
            heading = angle + bend * share * age + chance.normal(0, .05) * age
            radius = thickness * chance.uniform(.45, 1.1) * (1.25 - .85 * share) * (1 - .75 * age)
            yield np.cos(heading) * speed * share * flown, np.sin(heading) * speed * share * flown, radius


def spray(seed, count, thickness, age):
    """Single drops, each smeared along its way by its speed."""
    chance = np.random.default_rng(seed)
    for _ in range(count):
        angle, speed = chance.uniform(0, 2 * np.pi), chance.uniform(.05, 1) ** .6 * .95
        radius = thickness * (.4 + chance.random() ** 3) * (1 - .5 * age)
        for moment in (1, .96, .92):
            flown = speed * (1 - np.exp(-3.4 * age * moment))
            yield np.cos(angle) * flown, np.sin(angle) * flown, radius * moment ** 4


def wet(depth, mist=0., opacity=1.):
    """Bright where it is thin, dark where it is thick, with a gleam on the slopes that face the light."""
    cover = step(.7, 1.2, depth)
    down, right = np.gradient(ndimage.gaussian_filter(np.tanh(np.clip(depth - .7, 0, None) * .5), 1.3))
    grey = .72 - .36 * step(1, 7, depth) + step(.05, .2, down * .8 + right * .6) * .35 - step(0, -.2, down) * .2
    alpha = cover * opacity + mist * (1 - cover)
    return picture(grey * cover + .6 * (1 - cover), alpha)


def splash(seed, count, thickness, age):
    x, y = grid(CELL)
    reach = .18 + .5 * (1 - np.exp(-3.4 * age))
    u, v = x / reach, y / reach
    edge = 1 - np.hypot(u, v) + around(u, v, seed, .35, .06) * .17
    sheet = step(.25, .9, edge) * step(-2.4 + 9 * age, -1.2 + 9 * age, noise(u * .45, v * .45, seed + 1, .35)) * 5
    mist = step(-.4, .75, edge) * np.clip(.7 + noise(u * .4, v * .4, seed + 2, .65) * .25, 0, 1) * (1 - age) ** 1.8 * .75
    x, y = x + noise(u * .3, v * .3, seed + 3, .3) * .012, y + noise(u * .3, v * .3, seed + 4, .3) * .012
    drops = [*jets(seed, count, thickness, age), *spray(seed + 5, count * 3, thickness * .3, age)]
    return wet(sheet + beads(x, y, drops), mist, step(1.05, .6, age))


def wound(age):
    return splash(3, 12, .04, age)


def grain(age):
    return wet(beads(*grid(CELL), spray(7, 60, .014, age)), opacity=step(1.05, .55, age))


def head(age):
    return splash(11, 24, .045, age)


def stain(seed, size):
    """A splash where it has landed: a blot with fingers, and the drops that flew on."""
    x, y = grid(size)
    body = .24 - np.hypot(x, y) + around(x, y, seed, .4, .3) * .055
    depth = step(-.04, .2, body) * 7 + beads(x, y, [*jets(seed, 9, .05, .45), *spray(seed + 1, 90, .017, .8)])
    depth *= np.exp(noise(x, y, seed + 2, .4) * .3)
    specks = step(1.7, 2.6, noise(x * 1.3, y * 1.3, seed + 3, 1.05)) * step(.85, .2, np.hypot(x, y))
    return wet(depth, specks * .7, .62 + .33 * step(1, 5, depth))


def claws():
    """Four gashes along x, torn at their edges."""
    x, y = grid(512, 288)
    depth = np.zeros_like(x)
    for seed, (level, middle, reach) in enumerate(((-.5, -.05, .66), (-.16, .02, .86), (.18, -.02, .8), (.5, -.12, .56))):
        along = np.clip((x - middle) / reach, -1, 1)
        off = y - level * (1 + .18 * x) - .22 * x ** 2 + .08 + noise(x * .5, y * .3, seed, .4) * .012
        width = .095 * (1 - along ** 2) * (1 - .45 * along) * np.exp(noise(x * .6, y * 1.2, seed + 4, .6) * .24)
        depth += np.clip((width - abs(off)) * 90, 0, None)
    smear = ndimage.gaussian_filter(np.minimum(depth, 1), (7, 16))
    specks = step(2.4, 3, noise(x * 1.2, y, 9, .95) + smear * 2.5) * step(0, .05, smear)
    return wet(depth + specks * 2, smear * np.clip(.6 + noise(x * .15, y * 1.5, 8, .8) * .3, 0, 1), .93)


def save_sequences(*sequences):
    frames, lines = [], []
    for draw in sequences:
        for frame in range(FRAMES):
            row, column = divmod(len(frames), COLUMNS)
            lines.append(f'  <Sprite name="{draw.__name__}{frame}" rect="{column * CELL} {row * CELL} {CELL} {CELL}"/>\n')
            frames.append(draw(.11 + .89 * (frame / (FRAMES - 1)) ** 1.2))
    save("blood", frames, COLUMNS)
    with open(paths.content("Atlas/Blood.atlas"), "w") as atlas:
        atlas.writelines(['<Atlas texture="Effects/blood">\n', *lines, "</Atlas>\n"])


if __name__ == "__main__":
    save_sequences(wound, grain, head)
    save("splash", [splash(21, 14, .05, .1 + .9 * frame / 15) for frame in range(16)], columns=4)
    save("stains", [stain(seed, 160) for seed in (40, 50, 60, 70)], columns=2)
    save("screen_blot", [stain(30, 448)])
    save("screen_drops", [wet(beads(*grid(448), spray(33, 46, .026, .9)), opacity=.8)])
    save("claws", [claws()])
