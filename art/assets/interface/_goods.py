"""Items and money, drawn in colour."""
import math

from assets.interface._canvas import DENSITY, Canvas, union
from assets.interface._icons import cartridge, cross

BRASS = ("#8a5a14", "#ffe9a3", "#e0a637", "#6d440e")
COPPER = ("#7c3416", "#ffc49a", "#d0703a", "#5e2610")
STEEL = ("#59636e", "#f4f8fb", "#a5b0bb", "#434b54")
OLIVE = ("#39451f", "#a3b568", "#66783a", "#27301a")
SERUM = ("#0b6c8a", "#c8faff", "#2fc6ee", "#08506b")
COIN_FRAMES = 12
LARGE = DENSITY * 2  # money is shown at up to twice its size


def rounded(c, left, right, metal):
    """Shading of an upright cylinder that is lit from the left."""
    return c.gradient(c.x, *zip([left + (right - left) * share for share in (0, 0.28, 0.6, 1)], metal))


def paint_cartridge(c, x, top, bottom, radius):
    shape = cartridge(c, x, top, bottom, radius)
    c.paint(shape, rounded(c, x - radius, x + radius, BRASS))
    c.paint(shape * (c.y < top + (bottom - top) * 0.36), rounded(c, x - radius, x + radius, COPPER))


def grenade():
    c = Canvas(48, 48)
    body = c.disc(23, 29.5, 12.5, 15)
    c.paint(body, rounded(c, 10.5, 35.5, OLIVE))
    grooves = [c.ring(23, y - 30, 30, 1.1) for y in (22, 28, 34, 40)] + [c.edge(c.disc(23, 29.5, 5, 17), 1.1)]
    c.paint(body * union(*grooves), "#161c0dc0")
    c.paint(c.box(18, 7, 28, 16, 1), rounded(c, 18, 28, STEEL))
    c.paint(c.line(3, (19, 6.5), (29, 6.5), (36, 16), (38.5, 31)), "#c3ccd5")
    return c.paint(c.ring(13.5, 11.5, 4.6, 1.5), "#ffd166").turn(12).outline()


def inject():
    c = Canvas(48, 48)
    c.paint(c.polygon((23.2, 38), (24.8, 38), (24.4, 48), (23.6, 48)), "#eef3f7")
    c.paint(union(c.box(22.5, 2, 25.5, 12), c.box(18, 0, 30, 2.6, 1), c.box(21, 35, 27, 39, 1)), rounded(c, 18, 30, STEEL))
    c.paint(c.box(18, 11, 30, 36, 2), "#d5e6f0")
    c.paint(c.box(19.2, 16, 28.8, 34.8, 1), rounded(c, 19, 29, SERUM))
    c.paint(union(*[c.box(24.5, y, 29, y + 0.8) for y in (19, 23, 27, 31)]), "#06303f")
    return c.paint(c.box(14.5, 9.5, 33.5, 12.5, 1.2), rounded(c, 14, 34, STEEL)).turn(45).outline()


def bullet():
    c = Canvas(48, 48)
    flame = c.polygon((24, 1), (30, 12), (35, 6), (41, 24), (37, 41), (11, 41), (7, 24), (13, 8), (18, 13))
    c.paint(flame, c.gradient(c.y, (2, "#ff9a2e"), (24, "#d92c16"), (41, "#6d0d08")))
    for x in (18, 30):
        c.paint(c.grown(cartridge(c, x, 11, 45, 4.6), 1), "#2a0804")
        paint_cartridge(c, x, 11, 45, 4.6)
    return c.outline()


def ammobox():
    c = Canvas(48, 48)
    for x in (12, 20, 28, 36):
        paint_cartridge(c, x, 5, 30, 3.2)
    c.paint(c.box(5, 23, 43, 43, 2), c.gradient(c.y, (23, "#75884a"), (43, "#39451f")))
    c.paint(c.box(3.5, 20.5, 44.5, 25.5, 1.2), "#93a660")
    c.paint(c.box(5, 25.5, 43, 26.7), "#1b220fa0")
    return c.paint(union(c.ring(19.7, 34.5, 3.9, 1.9), c.ring(28.3, 34.5, 3.9, 1.9)), "#ffd95e").outline()


def bloodbox():
    c = Canvas(48, 48)
    c.paint(c.edge(c.box(16, 6, 32, 18, 3), 2.6), "#9aa5b0")
    c.paint(c.box(4, 12, 44, 42, 4), c.gradient(c.y, (12, "#f0503f"), (42, "#9c1a14")))
    c.paint(c.box(4, 12, 44, 42, 4) * (abs(abs(c.x - 24) - 15) < 1.2), "#4d0a0770")
    return c.paint(cross(c, 24, 27, 9.5, 3.3), "#fbfdff").outline()


def coin(turn=0.0, size=40, density=LARGE):
    c = Canvas(size, size, density=density)
    middle, radius = size / 2, size * 0.44
    squeeze = max(abs(math.cos(turn)), 0.06)
    depth = math.sin(turn) * math.copysign(radius * 0.11, math.cos(turn))
    rim = [c.disc(middle + depth * share, middle, radius * squeeze, radius) for share in (-1, -0.5, 0, 0.5)]
    c.paint(union(*rim), "#a86a10")
    x = middle + depth
    c.paint(c.disc(x, middle, radius * squeeze, radius), c.gradient(c.y, (2, "#fff2b0"), (middle, "#ffc933"), (size, "#d98a12")))
    c.paint(c.disc(x, middle, radius * 0.78 * squeeze, radius * 0.78), c.gradient(c.y, (4, "#d68c14"), (size, "#ffcf45")))
    hole = radius * 0.3
    c.paint(c.box(x - hole * 1.4 * squeeze, middle - hole * 1.4, x + hole * 1.4 * squeeze, middle + hole * 1.4), "#ffeb9e")
    return c.paint(c.box(x - hole * squeeze, middle - hole, x + hole * squeeze, middle + hole), "#6b3f06").outline(0.7)


def gem():
    c = Canvas(40, 40, density=LARGE)
    tip = (20, 36)
    facets = {
        "#9be9ff": ((11, 6), (3, 16), (13, 16)), "#e2fbff": ((11, 6), (20, 6), (13, 16)),
        "#b6f1ff": ((20, 6), (13, 16), (27, 16)), "#7fdcfa": ((20, 6), (29, 6), (27, 16)),
        "#3fb6ea": ((29, 6), (37, 16), (27, 16)), "#35aee6": ((3, 16), (13, 16), tip),
        "#62d0f7": ((13, 16), (27, 16), tip), "#1879bd": ((27, 16), (37, 16), tip),
    }
    for colour, corners in facets.items():
        c.paint(c.polygon(*corners), colour)
    return c.outline(0.7)


def silver():
    c = Canvas(40, 40, density=LARGE)
    c.paint(c.disc(20, 20, 17.6), c.gradient(c.y, (2, "#ffffff"), (20, "#c3ccd5"), (40, "#78838f")))
    c.paint(c.disc(20, 20, 13.7), c.gradient(c.y, (4, "#6f7b88"), (40, "#c9d2db")))
    return c.paint(c.star(20, 20.6, 10.5, 4.4), "#f4f8fb").outline(0.7)


def cap():
    c = Canvas(40, 40, density=LARGE)
    c.paint(c.star(20, 20, 18.4, 15.6, points=18), rounded(c, 2, 38, STEEL))
    c.paint(c.disc(20, 20, 13.6), c.gradient(c.y, (6, "#f0503f"), (34, "#9c1a14")))
    return c.paint(c.ring(20, 20, 7.5, 2.4), "#fbfdff").outline(0.7)


# Money has one face, from the counters to the rewards. Items are drawn only for running text: see _pictures for the others.
SPRITES = {"gamemenu_cash": coin, "gamemenu_gold": gem, "gamemenu_silver": silver, "gamemenu_cap": cap}
SPRITES |= {"text_" + draw.__name__: draw for draw in (grenade, inject, bullet, ammobox, bloodbox)}
SPRITES |= {str(frame): lambda frame=frame: coin(math.pi * frame / COIN_FRAMES, 48, DENSITY) for frame in range(COIN_FRAMES)}
