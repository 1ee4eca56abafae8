"""The month card's ration card: 30 printed days, a stamped emblem, and room for what the game writes on it."""
import numpy as np
from PIL import Image

from assets.interface._canvas import Canvas, around, cut, smoothstep, union
from kit import paths

WIDTH, HEIGHT = 480, 300
COLUMNS, ROWS = [37.5 + 45 * i for i in range(10)], (140, 190, 240)       # where the days are
DAY = 17
INK, STAMP = "#4b4a2c", "#a3231a"
COLOURS = 200


def worn(c, grain, seed, low=-1.5, high=-0.5):
    """Where ink has held."""
    return smoothstep(low, high, c.noise(grain, seed))


def emblem(c, x, y):
    """A star in a laurel wreath, in two rings."""
    leaves = []
    for side in (-1, 1):
        for turn in np.arange(62, 176, 19):
            for far, lean in ((27.5, -34), (22.5, 30)):
                root, tip = around(x, y, 25, side * turn), around(x, y, far + (far - 25) * 1.2, side * (turn - 19))
                middle = np.add(root, tip) / 2
                leaves.append(c.polygon(root, around(*middle, 2.5, side * (turn + lean)), tip,
                                        around(*middle, 2.5, side * (turn + lean + 180))))
    return union(c.ring(x, y, 41, 3.2), c.ring(x, y, 35.5, 1.3), c.star(x, y - 1, 15, 6), *leaves)


def card():
    c = Canvas(WIDTH, HEIGHT, oversampling=2)
    sheet = c.box(5, 5, WIDTH - 5, HEIGHT - 7, 9)
    notches = [c.disc(x, y, 3.1) for x in (5, WIDTH - 5) for y in range(22, HEIGHT - 14, 13)]
    sheet = cut(sheet, *notches)
    c.paint(c.blurred(np.roll(sheet, (8, 2), (0, 1)), 3) * 0.7, "#000000")
    c.paint(sheet, c.gradient(c.y, (0, "#dcc898"), (HEIGHT, "#c8b07c")))

    to_edge = np.minimum(np.minimum(c.x, WIDTH - c.x), np.minimum(c.y, HEIGHT - c.y)) - 5
    stains = union(smoothstep(0.4, 2.4, c.noise(30, 4)) * 0.42, smoothstep(0.9, 2.6, c.noise(8, 5)) * 0.22,
                   smoothstep(26, 0, to_edge) * 0.42)
    c.paint(sheet * stains, "#6d4f26")
    c.paint(sheet * np.clip(0.035 * c.noise(0.45, 6) + 0.03, 0, 1), "#2b1c0a")
    mug = abs(c.distance(398, 262) - 33 - 0.9 * c.noise(9, 8)) < 1.5 + 0.8 * c.noise(14, 9)
    c.paint(sheet * c.blurred(mug.astype(np.float32), 0.5) * 0.34, "#5b3a16")

    along = np.where(np.minimum(c.x, WIDTH - c.x) < np.minimum(c.y, HEIGHT - c.y), c.y, c.x)
    braid = [abs(to_edge - 8 - 2.3 * np.sin(along / 4.5 + phase)) < 0.4 for phase in (0, 2.1, 4.2)]
    frame = union(*braid, abs(to_edge - 12.3) < 0.7, abs(to_edge - 4) < 0.45)
    rules = union(c.box(18, 113, WIDTH - 18, 114.6), c.box(18, 116.6, WIDTH - 18, 117.2))
    held = worn(c, 1.3, 11) * sheet
    c.paint(union(frame, rules) * held * 0.78, INK)
    for y in ROWS:
        for x in COLUMNS:
            day = c.disc(x, y, DAY)
            c.paint(day * 0.34, "#f2e4bf")
            c.paint(union(c.edge(day, 1.5), c.ring(x, y, DAY - 3.4, 0.6)) * held * 0.85, INK)
    stamp = emblem(c, 68, 63)
    c.paint(c.blurred(stamp, 0.35) * worn(c, 1.6, 12, -2.0, -0.6) * worn(c, 11, 13, -2.4, -0.9) * 0.88, STAMP)

    crease = c.x - WIDTH / 2 + 0.8 * c.noise(12, 14)
    c.paint(sheet * smoothstep(5, 0, abs(crease - 2.5)) * 0.16, "#2b1c0a")
    c.paint(sheet * smoothstep(1.4, 0, abs(crease)) * 0.42, "#f6ebcf")
    return c


if __name__ == "__main__":
    picture = Image.fromarray(card().pixels())
    picture.quantize(COLOURS, method=Image.Quantize.FASTOCTREE, dither=Image.Dither.FLOYDSTEINBERG).save(
        paths.content("Texture/UI/Shop/ration_card.png"), optimize=True)
