"""Blood in flight, on the ground and on the screen. It is drawn grey: the templates make it red or green."""
import numpy as np
from scipy import ndimage

from assets.effects._sheet import around, grid, noise, picture, save
from kit import paths
from kit.sdf import step

CELL, FRAMES, COLUMNS = 192, 16, 8
SAG = .42       # how far drops fall while a splash lasts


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


def streaks(x, y, seed, count, thickness, age, fan, reach):
    """Drops that leave a wound in a few gouts within the angle fan around straight up, slow down and fall.
    Each is drawn out along its way."""
    chance = np.random.default_rng(seed)
    gouts = (np.arange(7) + chance.uniform(-.4, .4, 7) - 3) / 7 * fan - np.pi / 2
    flown, pace = 1 - np.exp(-4.5 * age), 4.5 * np.exp(-4.5 * age)
    depth = np.zeros_like(x)
    for _ in range(count):
        angle, speed = chance.choice(gouts) + chance.normal(0, .16), chance.uniform(.04, 1) ** .8 * reach
        radius = thickness * (.35 + chance.random() ** 4) * (1.3 - .7 * speed) * (1 - .45 * age)
        across, down = np.cos(angle) * speed, np.sin(angle) * speed
        way = np.array([across * pace, down * pace + 2 * SAG * age])
        off_x, off_y = x - across * flown, y - down * flown - SAG * age ** 2
        length, way = radius + np.hypot(*way) * .022, way / np.hypot(*way)
        depth += np.exp(1 - ((off_x * way[0] + off_y * way[1]) / length) ** 2 - ((off_x * way[1] - off_y * way[0]) / radius) ** 2)
    return depth


def splash(seed, count, thickness, age, fan=5.6):
    """A dense core that tears at once into drops and a mist, through which the target shows again."""
    x, y = grid(CELL)
    reach = .16 + .56 * (1 - np.exp(-4.5 * age))
    u, v = x / reach, (y + .1 * reach - .45 * SAG * age ** 2) / reach
    edge = 1 - np.hypot(u, v) + around(u, v, seed, .5, .12) * .2
    curls = noise(u * .32, v * .32, seed + 2, .62)
    sheet = step(.45, .95, edge) * step(-2.8 + 10 * age, -1.4 + 10 * age, curls) * 5
    mist = step(-.1, .6, edge + curls * .13) * step(-3.4 + 2.6 * age, .6 + age, curls) * (1 - age) ** 1.1
    return wet(sheet + streaks(x, y, seed, count, thickness, age, fan, reach=.88), mist * .95, step(1.05, .6, age))


def wound(age):
    return splash(3, 80, .022, age)


def grain(age):
    return wet(streaks(*grid(CELL), 7, 46, .014, age, fan=6.2, reach=.85), opacity=step(1.05, .55, age))


def head(age):
    return splash(11, 190, .024, age, fan=4.2)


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


def bite():
    """Two rows of teeth that have closed: holes along an oval, drawn out where they tore, and the bruise between them."""
    x, y = grid(320)
    oval = np.hypot(x / .62, y / .78)
    angle = np.arctan2(y / .78, x / .62)
    depth = np.zeros_like(x)
    chance = np.random.default_rng(5)
    for jaw in (-1, 1):
        for tooth in np.linspace(-1.15, 1.15, 9):
            at = jaw * np.pi / 2 + tooth + chance.normal(0, .03)
            fang = 1.7 if abs(abs(tooth) - .86) < .05 else 1
            off = (angle - at + np.pi) % (2 * np.pi) - np.pi
            across, along = off * .62, oval - 1 + chance.normal(0, .02)
            tear = np.where(along > 0, .055, .13) * fang
            depth += np.clip(1.2 - (across / (.042 * fang)) ** 2 - (along / tear) ** 2, 0, 1) * 9
    depth *= np.exp(noise(x, y, 31, .5) * .2)
    ring = np.exp(-((oval - 1) / .17) ** 2) * (abs(np.sin(angle)) > .2)
    bruise = ndimage.gaussian_filter(ring, 4) * np.clip(.55 + noise(x, y, 32, .7) * .25, 0, 1)
    drops = beads(x, y, spray(35, 40, .02, .7)) * step(.7, 1, oval)
    return wet(depth + drops, bruise * .75, .95)


def save_sequences(*sequences):
    frames, lines = [], []
    for draw in sequences:
        for frame in range(FRAMES):
            row, column = divmod(len(frames), COLUMNS)
            lines.append(f'  <Sprite name="{draw.__name__}{frame}" rect="{column * CELL} {row * CELL} {CELL} {CELL}"/>\n')
            frames.append(draw(.09 + .91 * (frame / (FRAMES - 1)) ** 1.2))
    save("blood", frames, COLUMNS)
    with open(paths.content("Atlas/Blood.atlas"), "w") as atlas:
        atlas.writelines(['<Atlas texture="Effects/blood">\n', *lines, "</Atlas>\n"])


if __name__ == "__main__":
    save_sequences(wound, grain, head)
    save("splash", [splash(21, 150, .025, .08 + .92 * frame / 15, fan=4.6) for frame in range(16)], columns=4)
    save("stains", [stain(seed, 160) for seed in (40, 50, 60, 70)], columns=2)
    save("screen_blot", [stain(30, 448)])
    save("screen_drops", [wet(beads(*grid(448), spray(33, 46, .026, .9)), opacity=.8)])
    save("claws", [claws()])
    save("bite", [bite()])
