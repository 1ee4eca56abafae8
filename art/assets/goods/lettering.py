"""The game's title, a picture for each language: letters cut from old steel, painted once, with a fire behind them."""
import numpy as np
from PIL import Image, ImageDraw, ImageFont
from scipy.ndimage import distance_transform_edt, gaussian_filter, map_coordinates, shift

from kit import paths
from kit.typefaces import POSTER

SIZE, FINE = (1040, 400), 2                 # pixels of the picture, and how much finer it is worked out
LEFT, BASELINE, TALL = 22, 336, 262         # of the letters
THICK, BEVEL = 30, 11                       # thickness to the lower right, and slope of the edges, in fine pixels
PAINT, STEEL, RUST, BLOOD = (.82, .785, .71), (.13, .14, .16), (.30, .115, .045), (.20, .010, .008)
DUSK, FIRE = np.array((.74, .86, 1.06)), np.array((1, .40, .09))
SPARK = np.array((1, .66, .26))

# The Latin letters, one high, as outlines; each is (outline, left edge).
CUT, STROKE = .075, .235
L = [(0, 0), (0, 1), (STROKE, 1 - CUT), (STROKE, .22), (.60, .22), (.60, CUT), (.60 - CUT, 0)]
I = [(0, CUT * .6), (0, 1), (STROKE, 1), (STROKE, 0), (CUT, 0)]
N = [(0, 0), (0, 1), (.26, 1), (.50, .46), (.50, 1), (.735, 1), (.735, CUT), (.735 - CUT * .6, 0), (.49, 0), (.235, .55),
     (.235, 0)]
X = [(.02, 1), (.275, 1), (.395, .70), (.515, 1), (.775, 1), (.530, .515), (.80, 0), (.535, 0), (.395, .315), (.200, -.135),
     (-.06, -.215), (.255, .505)]
LATIN = (L, 0), (I, .735), (N, 1.105), (X, 1.965), (I, 2.890)

# Claws and bullets: (start, end, half width, bow), and (x, y, radius), in pixels.
CLAWS = [((548, 66), (660, 330), 2.2, 8), ((588, 56), (706, 344), 3.6, 8), ((632, 64), (744, 322), 2.0, 8)]
TITLES = {
    "English": ("LINXI", CLAWS, [(52, 132, 6), (238, 282, 5), (798, 146, 6.5)], 3),
    "Chinese": ("林溪", [], [(100, 138, 5.5), (238, 292, 5), (500, 286, 5)], 5),
}


def letters(text):
    picture = Image.new("L", tuple(np.multiply(SIZE, FINE)))
    pen = ImageDraw.Draw(picture)
    if text == "LINXI":
        for outline, left in LATIN:
            pen.polygon([((LEFT + (left + x) * TALL) * FINE, (BASELINE - y * TALL) * FINE) for x, y in outline], 255)
    else:
        font = ImageFont.truetype(str(POSTER), round(TALL * 1.16 * FINE))
        left, *_ = font.getmask(text).getbbox()
        pen.text((LEFT * FINE - left, (BASELINE + 8) * FINE - font.getbbox(text)[3]), text, 255, font)
    return np.asarray(picture, float) / 255


def step(low, high, value):
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def clouds(shape, size, seed, stretch=(1, 1), octaves=4):
    """Smooth noise of deviation 1, drawn out along an axis if wanted."""
    chance, total = np.random.default_rng(seed), 0
    for octave in range(octaves):
        grain = size / 2 ** octave
        field = gaussian_filter(chance.standard_normal(shape), (grain * stretch[0], grain * stretch[1]), mode="wrap")
        total = total + field / field.std() * .6 ** octave
    return total / total.std()


def gash(x, y, start, end, width, bow):
    """A cut that tapers at both ends: how deep every pixel lies in it."""
    way = np.subtract(end, start)
    length = np.hypot(*way)
    along = ((x - start[0]) * way[0] + (y - start[1]) * way[1]) / length ** 2
    across = ((x - start[0]) * way[1] - (y - start[1]) * way[0]) / length + bow * np.sin(np.pi * np.clip(along, 0, 1))
    return width * np.sqrt(np.clip(4 * along * (1 - along), 0, 1)) - np.abs(across)


def damaged(mask, claws, holes, seed):
    """Edges bitten by rust, claws that went through, and bullets. Returns what is left, and its dents."""
    shape = mask.shape
    y, x = np.indices(shape, float)
    wave = [clouds(shape, 7, seed + i, octaves=2) * .95 for i in (0, 1)]
    mask = gaussian_filter(map_coordinates(mask, [y + wave[0], x + wave[1]], order=1), .8)
    inside = distance_transform_edt(mask > .5)
    mask = mask * (1 - step(0, 1, clouds(shape, 9, seed + 2) * 3.5 - inside * .55 - 4.2))
    jag, dents = clouds(shape, 3, seed + 3, octaves=2), 0
    for claw in claws:
        depth = gash(x / FINE, y / FINE, *claw) * FINE + jag * 1.1
        mask = np.minimum(mask, 1 - step(-.8, .8, depth))
        dents = dents - 5 * step(-9, 0, depth)
    for hole_x, hole_y, radius in holes:
        far = np.hypot(x / FINE - hole_x, y / FINE - hole_y) * FINE - radius * FINE + jag * .8
        mask = np.minimum(mask, step(-.8, .8, far))
        dents = dents - 13 * np.exp(-(np.maximum(far, 0) / (radius * FINE * .9)) ** 2)
    return mask, dents


def painted(inside, dents, y, seed):
    """Colour, height and bareness of the old paint: it holds best in the middle, and rust runs down from where it has gone."""
    shape = inside.shape
    low = step(.3, 1, 1 + (y / FINE - BASELINE) / TALL)
    flaking = clouds(shape, 44, seed, octaves=6) * .80 + clouds(shape, 6, seed + 1, octaves=3) * .25
    scratches = np.abs(clouds(shape, 3, seed + 2, (.5, 26), 2)) < .03
    paint = step(-.95, -.80, flaking + np.minimum(inside / 20, 1) * 1.1 - .58 - .35 * low + dents * .10) * (1 - scratches * .7)
    bare = 1 - paint
    runs = sum(shift(gaussian_filter(bare, (16, 1.4)), (down, 0), order=0) for down in (14, 34, 60)) / 3
    runs *= step(-.4, 1.2, clouds(shape, 3, seed + 3, (14, 1), 3))

    rust = step(-.5, .9, clouds(shape, 12, seed + 6) + bare * .3)[..., None]
    metal = np.array(STEEL) + (np.array(RUST) - STEEL) * rust
    grime = np.clip(.10 + .10 * clouds(shape, 40, seed + 7) + .34 * low, 0, .7)[..., None]
    colour = np.array(PAINT) * (1 - grime) + np.array((.16, .13, .10)) * grime
    colour += (np.array(RUST) * 1.25 - colour) * np.clip(runs * 1.1, 0, .8)[..., None]
    colour = colour * paint[..., None] + metal * bare[..., None]
    spatter = step(2.2, 2.3, clouds(shape, 30, seed + 8, octaves=5) + low * .9)[..., None]
    colour += (np.array(BLOOD) - colour) * spatter * .9
    height = BEVEL * .62 * (1 - (1 - np.minimum(inside / BEVEL, 1)) ** 2) + paint * 1.3
    height += clouds(shape, 34, seed + 4, octaves=2) * 2.4
    return colour, height + dents + clouds(shape, 2.2, seed + 5, octaves=2) * (.18 + .35 * bare), bare * (1 - .6 * rust[..., 0])


def lit(colour, height, bright, near):
    """Dusk from above, and the fire from the lower right."""
    slope_y, slope_x = np.gradient(gaussian_filter(height, .7))
    normal = np.stack([-slope_x, -slope_y, np.ones(height.shape)], -1)
    normal /= np.linalg.norm(normal, axis=-1, keepdims=True)
    light, shine = 0, (.12 + .5 * bright)[..., None]
    for way, tint, strength, sharp, gloss in (((-.45, -.75, .62), DUSK, .98, 28, .55),
                                              ((.86, .34, .20), FIRE * near, 3.2, 16, 2.6)):
        way = np.divide(way, np.linalg.norm(way))
        half = (way + (0, 0, 1)) / np.linalg.norm(way + (0, 0, 1))
        facing, mirror = (np.clip(normal @ axis, 0, 1)[..., None] for axis in (way, half))
        light = light + tint * (colour * facing * strength + mirror ** sharp * shine * gloss)
    return light + colour * DUSK * .20


def sides(mask, near, seed):
    """The thickness of the plate, glowing towards the fire."""
    glow = near * (1 + .10 * clouds(mask.shape, 14, seed, octaves=2))[..., None]
    colour, cover = np.zeros((*mask.shape, 3)), np.zeros(mask.shape)
    for depth in range(THICK, 0, -1):
        layer = shift(mask, (depth * .42, depth * .80), order=1)
        tone = (.030, .022, .022) + np.clip(glow * (.16 + .85 * (1 - depth / THICK) ** .7), 0, 2) * (.98, .33, .055)
        colour += (tone - colour) * layer[..., None]
        cover = np.maximum(cover, layer)
    return colour, cover


def embers(shape, count, seed):
    chance, (y, x), light = np.random.default_rng(seed), np.indices(shape, float), np.zeros(shape)
    for _ in range(count):
        at_x, at_y, size = chance.beta(2.6, 1.4) * shape[1], chance.uniform(.02, .98) * shape[0], chance.uniform(1.0, 2.9)
        turn, long = chance.uniform(-1.2, .1), chance.uniform(1.4, 4)
        along = (x - at_x) * np.cos(turn) + (y - at_y) * np.sin(turn)
        across = (y - at_y) * np.cos(turn) - (x - at_x) * np.sin(turn)
        light += np.exp(-(along / size / long) ** 2 - (across / size) ** 2) * chance.uniform(.5, 1)
    return np.clip(light, 0, 1)


def title(text, claws, holes, seed):
    mask, dents = damaged(letters(text), claws, holes, seed)
    y, x = np.indices(mask.shape, float)
    near = (.16 + .84 * step(.05, .80, x / FINE / SIZE[0]))[..., None]
    colour, height, bright = painted(distance_transform_edt(mask > .5), dents, y, seed + 20)
    block, cover = sides(mask, near, seed + 30)
    block += (lit(colour, height, bright, near) - block) * mask[..., None]
    halo = np.clip(gaussian_filter(cover, 30) * .85 + gaussian_filter(cover, 9) * .3, 0, 1) * near[..., 0] ** 1.8 * .55

    alpha, total = np.clip(gaussian_filter(cover, 13) * 1.25, 0, 1) * .72, np.zeros_like(block)        # a shadow under it all
    for layer, tone in ((halo, FIRE), (cover, block), (embers(mask.shape, 46, seed + 40) * .95, SPARK)):
        total += (np.clip(tone, 0, None) - total) * layer[..., None]
        alpha += layer * (1 - alpha)
    whole = np.dstack([total, alpha]).reshape(SIZE[1], FINE, SIZE[0], FINE, 4).mean((1, 3))
    # As much room at the right as at the left, so that a page can centre it.
    whole = whole[:, :np.flatnonzero((mask > .5).any(0))[-1] // FINE + LEFT + THICK]
    (height, width), (row, column) = whole.shape[:2], np.indices(whole.shape[:2])
    whole *= step(0, 20, np.minimum(np.minimum(row, height - 1 - row), np.minimum(column, width - 1 - column)))[..., None]
    rgb = (1 - np.exp(-1.35 * whole[..., :3] / np.maximum(whole[..., 3:], 1e-4))) / .84
    return Image.fromarray((np.clip(np.dstack([rgb, whole[..., 3]]), 0, 1) * 255).round().astype(np.uint8))


if __name__ == "__main__":
    for language, parts in TITLES.items():
        title(*parts).save(paths.content(f"Texture/UI/Title_{language}.png"), optimize=True)
