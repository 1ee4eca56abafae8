"""A flag for each language of the word table, named after it."""
import numpy as np

from assets.interface._canvas import Canvas, around, union

WIDTH, HEIGHT = 42, 28


def cloth(c):
    """Waves of light over what is painted, and a thin rim."""
    c.premultiplied[..., :3] *= (1 + 0.1 * np.sin(c.x / WIDTH * 7 + c.y / HEIGHT))[..., None].astype(np.float32)
    c.premultiplied = np.clip(c.premultiplied, 0, 1)
    return c.paint(c.edge(c.box(0, 0, WIDTH, HEIGHT), 0.8), "#05070a90")


def star(c, x, y, radius, degrees=0):
    return c.polygon(*[around(x, y, radius * (0.382 if i % 2 else 1), i * 36 + degrees) for i in range(10)])


def chinese():
    c = Canvas(WIDTH, HEIGHT)
    c.paint(np.ones(c.shape, np.float32), "#d02a22")
    small = [(14, 2.8, 23), (16.8, 5.6, 46), (16.8, 9.8, 70), (14, 12.6, 21)]
    return cloth(c.paint(union(star(c, 7, 7, 4.2), *[star(c, x, y, 1.5, angle) for x, y, angle in small]), "#ffde3c"))


def english():
    c = Canvas(WIDTH, HEIGHT)
    diagonals = [((0, 0), (WIDTH, HEIGHT)), ((0, HEIGHT), (WIDTH, 0))]
    c.paint(np.ones(c.shape, np.float32), "#1f3a78")
    c.paint(union(*[c.line(5.4, *ends) for ends in diagonals]), "#f2f2ee")
    c.paint(union(*[c.line(1.9, *ends) for ends in diagonals]), "#c8202e")
    for half, colour in ((4.6, "#f2f2ee"), (2.8, "#c8202e")):
        c.paint(union(c.box(WIDTH / 2 - half, 0, WIDTH / 2 + half, HEIGHT),
                      c.box(0, HEIGHT / 2 - half, WIDTH, HEIGHT / 2 + half)), colour)
    return cloth(c)


SPRITES = {"flag_Chinese": chinese, "flag_English": english}
