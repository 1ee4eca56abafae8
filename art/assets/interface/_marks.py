"""What a fight leaves on the screen: arrows, medals, blood."""
import numpy as np

from assets.interface._canvas import Canvas, around, cut, smoothstep, union
from assets.interface._icons import sight, skull

BRONZE = ("#ffd2a6", "#c9773a", "#6e3814")
SILVER = ("#ffffff", "#b4c2d0", "#566270")
GOLD = ("#fff4bd", "#ffb92e", "#99590a")
BLOOD = ("#ffd0c0", "#e0442c", "#6a1008")


def direction(top, bottom, glow, horns=()):
    """An arc for a circle of radius 150 round the crosshair, with a point that shows outwards."""
    c = Canvas(112, 32)
    along = smoothstep(56, 8, abs(c.x - 56))
    arc = (abs(c.distance(56, 168) - 150) < 0.6 + 2.6 * along) * along
    shape = union(arc, c.polygon((56, 3), (66, 17), (46, 17)), *[c.polygon(*horn) for horn in horns])
    c.paint(np.minimum(c.blurred(shape, 1.6) * 1.3, 1), glow)
    return c.paint(shape, c.gradient(c.y, (3, top), (20, bottom)))


def enemy_dir():
    return direction("#ff8a66", "#f5301e", "#4a0502")


def wolf_dir():
    """Between two ears."""
    return direction("#f4e8ff", "#a05cff", "#2a0a55", (((38, 5), (46, 18), (33, 20)), ((74, 5), (79, 20), (66, 18))))


def crystals(c):
    """The polluter's: shards that grow from a drop."""
    def shard(turn):
        return c.polygon(around(64, 50, 33 - abs(turn) / 5, turn), around(64, 46, 15, turn + 22), (64, 52),
                         around(64, 46, 15, turn - 22))

    shards = [shard(turn) for turn in (-48, 0, 48)]
    facets = [c.line(1.1, (64, 52), around(64, 50, 30 - abs(turn) / 5, turn)) for turn in (-48, 0, 48)]
    return cut(union(*shards, c.disc(64, 53, 10)), *facets, c.disc(64, 54, 4.5))


def visor(c):
    """The iron man's: a riveted plate with a slit."""
    plate = c.polygon((47, 22), (64, 17), (81, 22), (81, 44), (75, 60), (53, 60), (47, 44))
    rivets = [c.disc(x, y, 1.7) for x, y in ((51, 26), (77, 26), (51, 42), (77, 42), (57, 56), (71, 56))]
    return cut(plate, c.box(51, 31, 77, 36.5, 1.5), *[c.line(1.4, (x, 44), (x, 52)) for x in (59, 64, 69)], *rivets)


def leap(c):
    """The jumper's: three claws at the end of an arc."""
    arc = c.line(4.5, *[(42 + 4 * step, 24 + (step - 4) ** 2 * 1.9) for step in range(8)])
    claws = [c.polygon((tip - 8, 34), (tip - 2, 32), (tip, 61), (tip - 5, 48)) for tip in (68, 77, 86)]
    return union(arc, c.disc(42, 54, 4.5), *claws)


def scream(c):
    """The screamer's: a long open mouth, and what comes out of it."""
    waves = [c.ring(64, 42, radius, 2.6, start, start + 70) for radius in (22, 28) for start in (55, 235)]
    face = c.disc(64, 40, 13.5, 20)
    return union(cut(face, c.disc(64, 48, 6, 9.5), c.disc(58.5, 30, 3.2, 4.2), c.disc(69.5, 30, 3.2, 4.2)), *waves)


def burst(c):
    """The spoiler's: a belly that flies apart."""
    drops = [c.disc(*around(64, 40, 25, angle), 2.6) for angle in range(15, 375, 45)]
    return union(cut(c.star(64, 40, 22, 11, 9), c.disc(64, 40, 6.5)), *drops)


def medal(metal, feathers, emblem=lambda c: skull(c, 64, 40, 1.15)):
    c = Canvas(128, 80)
    shine = c.gradient(c.y, *zip((6, 38, 76), metal))
    for side in (-1, 1):
        for row in range(feathers):
            top, reach = 24 + row * 9, 61 - row * 8 - (4 - feathers) * 4
            corners = (24, top + 3), (reach, top - 9), (reach - 5, top - 0.5), (24, top + 10)
            c.paint(c.polygon(*[(64 + side * x, y) for x, y in corners]), shine)
    shield = c.polygon(*[around(64, 40, 36, angle) for angle in range(0, 360, 60)])
    c.paint(c.grown(shield, 1.5), "#05070a")
    c.paint(shield, shine)
    c.paint(c.shrunk(shield, 3.5), c.gradient(c.y, (8, "#3a1210"), (72, "#0b0d12")))
    return c.paint(emblem(c), shine).outline()


def rank_medal(metal):
    """For the first places of a board: it hangs from a short ribbon."""
    c = Canvas(64, 64)
    for side, cloth in ((-1, "#b8231a"), (1, "#8a160f")):
        c.paint(c.polygon((32 - side * 3, 34), (32 + side * 9, 34), (32 + side * 20, 2), (32 + side * 7, 2)), cloth)
    shine = c.gradient(c.y, *zip((20, 40, 62), metal))
    c.paint(c.disc(32, 41, 21.5), "#05070a")
    c.paint(c.disc(32, 41, 20), shine)
    c.paint(c.disc(32, 41, 15.5), c.gradient(c.y, *zip((26, 44, 56), metal[::-1])))
    return c.paint(c.star(32, 41.5, 12.5, 5.2), shine).outline()


def headshot_stamp():
    c = Canvas(72, 72)
    c.paint(sight(c, 36, 36, 27, 3, (23, 33)), "#f5402c")
    return c.paint(cut(skull(c, 36, 36, 1.1), c.star(38, 25.5, 5.5, 2.2, 7)), "#f4f7fa").outline()


def splat():
    c = Canvas(256, 128, oversampling=2)
    core = 1 - np.hypot((c.x - 128) / 124, (c.y - 64) / 58)
    field = core + 0.09 * c.noise(7, 5) + 0.05 * c.noise(2, 6) + 0.015 * c.noise(0.6, 7)
    drops = (c.noise(1.3, 8) > 2.5 - core * 2.5) * (core > 0.03)
    return c.paint(union(smoothstep(0.36, 0.38, field), drops), c.gradient(field, (0.3, "#ffffff"), (1, "#a8a8a8")))


def claw():
    c = Canvas(160, 160, oversampling=2)
    along = (c.y - c.x) * 0.707
    across = (c.x + c.y - 160) * 0.707 + along ** 2 / 500 + 0.9 * c.noise(1.2, 9)
    gashes = [abs(across - offset) < 7.5 * (1 - (along / length) ** 2) for offset, length in ((-22, 74), (4, 94), (30, 78))]
    return c.paint(union(*gashes).astype(np.float32))


def bullet_hole():
    """Through a sheet of metal or paper: a torn bright rim, cracks, soot."""
    c = Canvas(80, 80)
    angle = np.arctan2(c.y - 40, c.x - 40)
    ragged = c.distance(40, 40) * (1 + 0.09 * np.sin(5 * angle + 1) + 0.06 * np.sin(9 * angle)) + 0.5 * c.noise(0.7, 10)
    c.paint(smoothstep(38, 10, ragged) * 0.75, "#05070a")
    for turn, length in ((8, 37), (64, 30), (121, 35), (170, 27), (222, 36), (281, 31), (330, 26)):
        tip, bend = around(40, 40, length, turn), around(40, 40, length * 0.6, turn + 6)
        c.paint(c.line(1.3, (40, 40), bend, tip) * smoothstep(length, 12, c.distance(40, 40)), "#dfe7ee")
    c.paint((ragged < 15.5).astype(np.float32), c.gradient(c.y, (26, "#f4f7fa"), (54, "#6d7a87")))
    return c.paint((ragged < 11).astype(np.float32), "#020304")


SPRITES = {draw.__name__: draw for draw in (enemy_dir, wolf_dir, headshot_stamp, splat, claw, bullet_hole)}
SPRITES |= {"medal_3": lambda: medal(BRONZE, 2), "medal_5": lambda: medal(SILVER, 3), "medal_10": lambda: medal(GOLD, 4)}
SPRITES |= {f"rank_{place}": lambda metal=metal: rank_medal(metal) for place, metal in ((1, GOLD), (2, SILVER), (3, BRONZE))}
SPRITES |= {f"icon_s_{name}": lambda emblem=emblem: medal(BLOOD, 3, emblem) for name, emblem in (
    ("polluter", crystals), ("ironman", visor), ("jumper", leap), ("screamer", scream), ("spoiler", burst))}
