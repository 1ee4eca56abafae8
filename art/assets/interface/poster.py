"""The sheet of paper for the wanted posters: yellowed, creased, torn, held by two nails."""
import numpy as np
from PIL import Image

from assets.interface._canvas import Canvas, smoothstep, union
from kit import paths

WIDTH, HEIGHT, MARGIN = 344, 476, 12
COLOURS = 128


def paper():
    c = Canvas(WIDTH, HEIGHT, oversampling=1)
    to_edge = np.minimum(np.minimum(c.x, WIDTH - c.x), np.minimum(c.y, HEIGHT - c.y)) - MARGIN
    torn = to_edge + 2.6 * c.noise(7, 1) + 1.1 * c.noise(1.6, 2)
    corner = (WIDTH - c.x) + 0.8 * (HEIGHT - c.y) - 62 + 3 * c.noise(2, 3)  # one is torn off
    sheet = smoothstep(-0.6, 0.6, np.minimum(torn, corner))
    c.paint(c.blurred(np.roll(sheet, (8, 4), (0, 1)), 5) * 0.7, "#000000")
    c.paint(sheet, "#c9b48a")

    stains = smoothstep(0.2, 2.2, c.noise(34, 4)) * 0.5 + smoothstep(0.6, 2.4, c.noise(9, 5)) * 0.28
    worn = smoothstep(46, 0, np.minimum(torn, corner)) * 0.62
    c.paint(sheet * union(stains, worn), "#5d421f")
    c.paint(sheet * np.clip(0.035 * c.noise(0.45, 6) + 0.03, 0, 1), "#2b1c0a")
    c.paint(sheet * smoothstep(1.6, 0, torn) * 0.5, "#efe2c0")
    for offset, across in ((WIDTH * 0.5, c.x), (HEIGHT * 0.34, c.y), (HEIGHT * 0.68, c.y)):
        crease = across - offset + 0.8 * c.noise(12, int(offset))
        c.paint(sheet * smoothstep(5, 0, abs(crease - 2.5)) * 0.2, "#2b1c0a")
        c.paint(sheet * smoothstep(1.6, 0, abs(crease)) * 0.5, "#f3e8cb")
    for x in (42, WIDTH - 42):
        c.paint(c.blurred(c.disc(x + 3, 33, 7), 2) * 0.8, "#1a1006")
        c.paint(c.disc(x, 29, 6.5), c.gradient(c.y, (23, "#c3cbd3"), (36, "#39414a")))
    return c


if __name__ == "__main__":
    sheet = Image.fromarray(paper().pixels())
    sheet.quantize(COLOURS, method=Image.Quantize.FASTOCTREE, dither=Image.Dither.FLOYDSTEINBERG).save(
        paths.content("Texture/UI/Poster.png"), optimize=True)
