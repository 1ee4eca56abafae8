"""
Badges of the achievements: steel plates with one sign in relief, to be tinted. The dark band below takes a number. And the edge
of the stamp on what was taken.
"""
import numpy as np
from PIL import Image

from assets.interface._canvas import Canvas, around, cut, smoothstep, union
from assets.interface._icons import SHAPES, cartridge, cross, pistol, skull

SIZE, SIGN = 48, 31
BAND = 35.5


def numeral(strokes, serifs):
    """Of lines from the top to the bottom, with serifs from x to x at a height."""
    return lambda c: union(*[c.line(4.8, (top, 7), (bottom, 33)) for top, bottom in strokes],
                           *[c.line(3, (left, y), (right, y)) for left, right, y in serifs])


three = numeral(((9, 9), (20, 20), (31, 31)), ((5, 35, 7), (5, 35, 33)))
five = numeral(((7, 20), (33, 20)), ((3, 13, 7), (27, 37, 7)))
ten = numeral(((8, 32), (32, 8)), ((4, 13, 7), (27, 36, 7), (4, 13, 33), (27, 36, 33)))


def trophy(c):
    bowl = union(c.box(11, 4, 29, 14), c.disc(20, 14, 9, 10))
    handles = [c.edge(c.disc(20 + side * 10, 11, 7, 6), 2.8) for side in (-1, 1)]
    return union(bowl, *handles, c.box(18, 22, 22, 31), c.box(12, 30, 28, 36, 1))


def grenade(c):
    grooves = [c.line(1.4, (6, y), (32, y)) for y in (20.5, 26.5, 32)]
    body = cut(c.disc(19, 25, 11, 12.5), *grooves, c.line(1.4, (19, 14), (19, 38)))
    return union(body, c.box(15, 6, 23, 13, 1), c.line(3, (16, 5.5), (26, 5.5), (32, 13), (33.5, 24)), c.ring(10, 9, 4, 1.9))


def coin(c):
    return cut(c.disc(20, 20, 17), c.ring(20, 20, 13.6, 1.7), c.box(15, 15, 25, 25))


def gem(c):
    stone = c.polygon((10, 7), (30, 7), (38, 17), (20, 36), (2, 17))
    facets = ((2, 17), (38, 17)), ((10, 7), (14, 17), (20, 36)), ((30, 7), (26, 17), (20, 36)), ((14, 17), (20, 7), (26, 17))
    return cut(stone, *[c.line(1.5, *facet) for facet in facets])


def rifle(c):
    body, sights = c.box(10, 13, 27, 20, 1), c.box(13, 10, 20, 12.4)
    barrel = union(c.box(26, 15, 39, 17.4), c.box(32, 11, 34, 16))
    grip, clip = c.polygon((11, 19), (16, 19), (13, 28), (8.5, 28)), c.polygon((17, 19), (23, 19), (26, 30), (20, 31))
    return union(c.polygon((1, 16), (11, 14), (11, 21), (2, 25)), body, sights, barrel, grip, clip)


def full_rifle(c):
    """With a star above it."""
    return union(np.roll(rifle(c), 6 * c.scale, 0), c.star(20, 8.5, 8.5, 3.7))


def long_shot(c):
    """A cartridge in the scope."""
    return union(c.ring(20, 20, 17, 2.8), cartridge(c, 20, 5, 35, 4.6), *[c.line(2.4, (x, 20), (x + 8, 20)) for x in (3, 29)])


def sack(c):
    neck = c.polygon((11, 3), (29, 3), (25, 10), (15, 10))
    body = union(c.disc(20, 25, 14, 12), c.polygon((13, 11), (27, 11), (32, 22), (8, 22)))
    return cut(union(neck, body), c.edge(c.disc(20, 24.5, 6.5), 1.7), c.box(18, 22.5, 22, 26.5))


def bottle_cap(c):
    teeth = [c.disc(*around(20, 20, 15.4, angle), 3) for angle in range(0, 360, 20)]
    return cut(union(c.disc(20, 20, 15.4), *teeth), c.ring(20, 20, 11.5, 1.5), c.star(20, 20, 7, 3))


def shield(c):
    return c.polygon((4, 3), (24, 1), (44, 3), (44, 33), (38, 43), (24, 47), (10, 43), (4, 33))


def plate(c):
    return c.polygon((9, 1), (39, 1), (47, 9), (47, 39), (39, 47), (9, 47), (1, 39), (1, 9))


def medal(c):
    return union(c.disc(24, 20, 20), c.box(6, 30, 42, 47, 3))


# By its file's name: the plate, and the sign on it.
BADGES = {
    "kill": (shield, skull),
    "headshot": (shield, SHAPES["headshot"]),
    "kill3": (shield, three),
    "kill5": (shield, five),
    "kill10": (shield, ten),
    "sniper": (plate, SHAPES["aim"]),
    "act": (plate, trophy),
    "nohurt": (plate, lambda c: cross(c, 20, 20, 16, 6)),
    "pistol": (shield, pistol),
    "item": (medal, grenade),
    "all": (shield, lambda c: c.star(20, 24, 21, 9)),
    "usegold": (medal, coin),
    "usegem": (medal, gem),
    "maxgun": (plate, full_rifle),
    "gun": (plate, rifle),
    "headshot_sniper": (shield, long_shot),
    "moneymission": (plate, sack),
    "bottlecap": (medal, bottle_cap),
}


def placed(c, sign, top):
    """The sign, drawn on its 40 units, above the band."""
    drawn = Image.fromarray((sign(Canvas(40, 40)) * 255).astype(np.uint8))
    side = SIGN * c.scale
    sheet = Image.new("L", c.shape[::-1])
    sheet.paste(drawn.resize((side, side), Image.LANCZOS), (int((SIZE - SIGN) / 2 * c.scale), int(top * c.scale)))
    return np.asarray(sheet, np.float32) / 255


def lit(c, height):
    """Light from the upper left on that relief, from 0 to 1."""
    slope_y, slope_x = np.gradient(height * c.scale)
    normal = np.stack([-slope_x, -slope_y, np.ones_like(height)], -1)
    normal /= np.linalg.norm(normal, axis=-1, keepdims=True)
    light = np.array([-.48, -.62, .62])
    return np.clip(normal @ (light / np.linalg.norm(light)), 0, 1)


def badge(name):
    outline, sign = BADGES[name]
    c = Canvas(SIZE, SIZE)
    whole = outline(c)
    floor = c.shrunk(whole, 2.6)
    relief = placed(c, sign, 5 if name != "all" else 7)
    band = floor * (c.y > BAND) if name != "all" else np.zeros(c.shape, np.float32)
    relief = relief * floor * (c.y < BAND - .8 if name != "all" else 1)

    height = 1.5 * c.blurred(whole, .5) - 1.1 * c.blurred(floor, .5) + 1.5 * c.blurred(relief, .45)
    light = lit(c, height)
    brushed = c.noise(.15, len(name)) * .02 + c.noise(2.5, 7) * .03
    hollow = smoothstep(0, 1, c.blurred(relief, 1.4)) * (1 - relief)
    tone = np.where(relief > .5, .96, np.where(floor > .5, .34, .74))
    tone = tone * (.42 + .82 * light) + brushed - .16 * hollow
    tone = np.where(band > .5, .13, tone)
    grey = np.clip(tone, 0, 1)[..., None]
    c.paint(whole, np.concatenate([grey, grey, grey * 1.01, np.ones_like(grey)], -1))
    return c.outline(.8)


def stamp():
    """Two lines of ink that has not taken everywhere."""
    c = Canvas(124, 46)
    edge = union(c.edge(c.box(2, 2, 122, 44, 5), 2.6), c.edge(c.box(6.5, 6.5, 117.5, 39.5, 2), 1.1))
    dry = smoothstep(.9, 1.7, c.noise(.9, 3) + .5 * c.noise(4, 5))
    return c.paint(edge * (1 - dry))


SPRITES = {"badge_" + name: lambda name=name: badge(name) for name in BADGES} | {"stamp": stamp}
