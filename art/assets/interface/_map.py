"""The pins of the mission maps, the signs of the six kinds of mission, and those of the buttons beside the map."""
import numpy as np

from assets.interface._canvas import Canvas, around, cut, union
from assets.interface._icons import sight, skull


def head(c, grow=0.0):
    """A round head over a point that touches the ground at the lower edge."""
    radius = 21 + grow
    flanks = [around(24, 24, radius, angle) for angle in (118, 242)]
    return union(c.disc(24, 24, radius), c.polygon(*flanks, (24, 57 + grow)))


def pin():
    c = Canvas(48, 60)
    return c.paint(head(c))


def pin_edge():
    c = Canvas(48, 60)
    return c.paint(cut(head(c, 1.5), head(c, -0.4)))


def pin_ring():
    c = Canvas(48, 48)
    return c.paint(c.ring(24, 24, 17.4, 3.4))


def pin_arrows():
    """They point at the pin from four sides, and run round it."""
    c = Canvas(96, 96)
    heads = [c.polygon(around(48, 48, 37, angle), around(48, 48, 46, angle - 9), around(48, 48, 46, angle + 9))
             for angle in range(0, 360, 90)]
    trails = [c.ring(48, 48, 43, 1.6, angle + 16, angle + 74) for angle in range(0, 360, 90)]
    return c.paint(union(*heads, *trails))


def flag(c):
    cloth = c.polygon((12, 5), (34, 8), (27, 14.5), (34, 21), (12, 24))
    return union(c.box(8, 4, 11, 37, 1), cloth)


def money_bag(c):
    sack = c.disc(20, 25.5, 14, 11.5)
    neck = c.polygon((14, 15.5), (26, 15.5), (30, 5), (24, 8), (20, 4), (16, 8), (10, 5))
    band = c.line(1.8, (13, 14.6), (27, 14.6))
    mark = union(c.ring(20, 25.5, 5.4, 2.4), c.box(19, 17.8, 21, 33.2))
    return cut(union(sack, neck), band, mark)


def cup(c):
    bowl = c.polygon((10, 5), (30, 5), (28.5, 17), (23, 23.5), (17, 23.5), (11.5, 17))
    handles = cut(union(c.ring(10.5, 11.5, 5.4, 2.6), c.ring(29.5, 11.5, 5.4, 2.6)), bowl)
    return union(bowl, handles, c.box(18.4, 23, 21.6, 30), c.box(12, 30, 28, 35.5, 1))


def horned_skull(c):
    horns = [c.polygon((20 + side * 8, 11), (20 + side * 15.5, 14), (20 + side * 19, 2)) for side in (-1, 1)]
    return union(skull(c, 20, 22, 0.86), *horns)


def calendar(c):
    page = cut(c.box(6, 8, 34, 36, 2), c.box(9, 15.5, 31, 33), c.box(12, 5, 14.5, 11.5), c.box(25.5, 5, 28, 11.5))
    return union(page, c.box(12.6, 4, 13.9, 10.5), c.box(26.1, 4, 27.4, 10.5), c.star(20, 24.8, 8.2, 3.5))


def scope(c):
    return union(sight(c), c.disc(20, 20, 2))


def clipboard(c):
    board = cut(c.box(7, 6, 33, 37, 2), c.box(10, 11, 30, 34))
    lines = [part for y in (17, 23.5, 30) for part in (c.line(2.2, (12.2, y - 1), (14, y + 1), (17, y - 2.4)),
                                                       c.box(19, y - 1.2, 28, y + 1.2))]
    return union(board, c.box(14, 3, 26, 9, 1.5), *lines)


def medal(c):
    ribbons = [c.polygon((20 + side * 2, 2), (20 + side * 12, 2), (20 + side * 5, 18), (20 - side * 3, 18)) for side in (-1, 1)]
    return union(cut(c.disc(20, 26, 12), c.star(20, 26.4, 8, 3.4)), cut(union(*ribbons), c.disc(20, 26, 13.4)))


SIGNS = {
    "MainLine": flag,
    "MoneyEasy": money_bag,
    "ACTIVITY": cup,
    "Boss": horned_skull,
    "WeaponLearn": calendar,
    "Sniper": scope,
}


def sign(shape):
    c = Canvas(40, 40)
    return c.paint(shape(c))


def tape():
    """A strip of warning tape, faded and torn, which repeats along its length."""
    c = Canvas(320, 22, oversampling=2)
    torn = (c.y > 1.2 + 0.5 * c.noise(3, 11)) * (c.y < 20.6 + 0.5 * c.noise(3, 12))
    stripes = (c.x + c.y) % 40 < 20
    c.paint(torn.astype(np.float32), c.gradient(c.y, (0, "#e2a02b"), (22, "#a8701a")))
    c.paint(torn * stripes, "#15130f")
    worn = (c.noise(1.1, 13) > 1.75) * torn
    return c.paint(worn.astype(np.float32), "#6d5a3a90")


SPRITES = {draw.__name__: draw for draw in (pin, pin_edge, pin_ring, pin_arrows, tape)}
SPRITES |= {f"mission_{kind}": lambda shape=shape: sign(shape) for kind, shape in SIGNS.items()}
SPRITES |= {f"bar_{draw.__name__}": lambda draw=draw: sign(draw) for draw in (clipboard, medal)}
