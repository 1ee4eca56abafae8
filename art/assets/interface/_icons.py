"""White signs of 40 × 40 units, coloured by the layout."""
from assets.interface._canvas import Canvas, around, cut, union


def skull(c, x=20, y=20, size=1.0):
    def at(dx, dy):
        return x + dx * size, y + dy * size

    def mirrored(*points):
        return [c.polygon(*[at(side * dx, dy) for dx, dy in points]) for side in (-1, 1)]

    head = union(c.disc(*at(0, -4), 13.5 * size, 13 * size),
                 *mirrored((0, -4), (13, -2), (12, 3), (13, 6.5), (8, 9.5), (7, 16), (0, 17)))
    eyes = mirrored((2, 0), (9.5, -3.5), (10, 1.5), (7.5, 4.2), (3.5, 3.8))
    nose = c.polygon(at(0, 4.5), at(2.3, 9.5), at(-2.3, 9.5))
    teeth = [c.line(1.1 * size, at(dx, 12.5), at(dx, 18)) for dx in (-3.6, 0, 3.6)]
    return cut(head, *eyes, nose, *teeth)


def sight(c, x=20, y=20, radius=13.0, width=2.6, reach=(8, 18.5)):
    ticks = [c.line(width, around(x, y, reach[0], angle), around(x, y, reach[1], angle)) for angle in range(0, 360, 90)]
    return union(c.ring(x, y, radius, width), *ticks)


def cartridge(c, x, top, bottom, radius):
    neck = top + (bottom - top) * 0.36
    tip = c.disc(x, neck, radius * 0.8, neck - top) * (c.y < neck - 0.6)
    return union(tip, c.box(x - radius, neck + 0.6, x + radius, bottom - 3), c.box(x - radius, bottom - 2, x + radius, bottom))


def cross(c, x, y, reach, half):
    return union(c.box(x - half, y - reach, x + half, y + reach, 0.8), c.box(x - reach, y - half, x + reach, y + half, 0.8))


def reload(c):
    head = c.polygon(around(20, 20, 9.5, 305), around(20, 20, 20.5, 305), around(20, 20, 16.5, 338))
    return union(c.ring(20, 20, 15, 3, 0, 306), head, cartridge(c, 20, 11, 28, 3.2))


def swap(c):
    return union(c.box(6, 11.4, 27, 14.6), c.polygon((25, 6), (35, 13), (25, 20)),
                 c.box(13, 25.4, 34, 28.6), c.polygon((15, 20), (5, 27), (15, 34)))


def turn(c):
    return union(c.ring(21.5, 17, 10, 4.4, -90, 90), c.box(29.3, 17, 33.7, 35), c.box(9.3, 17, 13.7, 25),
                 c.polygon((3, 24), (20, 24), (11.5, 35)))


def mouse(c, side):
    body = c.box(8, 3, 32, 37, 11.5)
    buttons = body * (c.y < 19)
    return union(c.edge(body, 2.4), buttons * (c.y > 17), buttons * (abs(c.x - 20) < 1), buttons * ((c.x - 20) * side > 0))


def gear(c):
    teeth = [c.polygon(*[around(20, 20, radius, angle + off) for radius, off in ((11, -17), (17, -9), (17, 9), (11, 17))])
             for angle in range(0, 360, 45)]
    return cut(union(c.disc(20, 20, 12.5), *teeth), c.disc(20, 20, 5.5))


def lock(c):
    body = cut(c.box(8, 18, 32, 36, 2.5), c.disc(20, 25, 2.6), c.box(19, 25, 21, 31))
    return union(body, c.ring(20, 13, 7, 3.4, -90, 90), c.box(11.3, 13, 14.7, 19), c.box(25.3, 13, 28.7, 19))


def gift(c):
    bow = [c.edge(c.disc(20 + side * 5.5, 9, 5.5, 4), 2.4) for side in (-1, 1)]
    return union(cut(union(c.box(5, 12, 35, 19, 1), c.box(7, 21, 33, 36, 1)), c.box(18.4, 12, 21.6, 36)), *bow)


def crate(c):
    """Boards in a frame, with a brace across."""
    inside = c.box(8.6, 8.6, 31.4, 31.4)
    boards = cut(inside, *[c.box(8, y - 0.9, 32, y + 0.9) for y in (16, 24)], c.line(9, (8, 32), (32, 8)))
    return union(cut(c.box(3, 3, 37, 37, 1.5), c.box(7, 7, 33, 33)), boards, inside * c.line(5.4, (8, 32), (32, 8)))


def bottle_cap(c):
    teeth = [c.disc(*around(20, 20, 14.6, angle), 2.5) for angle in range(0, 360, 20)]
    return cut(union(c.disc(20, 20, 14.6), *teeth), c.ring(20, 20, 11.6, 1.6), c.star(20, 20.6, 7.6, 3.2))


def coins(c):
    return union(*[cut(c.disc(x, y, 11, 4.6), c.disc(x, y - 2.6, 11, 4.6)) for x, y in ((15, 33), (15, 27), (15, 21), (25, 33))],
                 c.disc(15, 15, 11, 4.6))


def envelope(c):
    return cut(c.box(4, 9, 36, 32, 1.5), c.line(2.4, (4, 10), (20, 23), (36, 10)))


def door(c):
    return union(cut(c.box(5, 5, 22, 36, 1), c.box(8.4, 8.4, 18.6, 32.6)), c.box(13, 18.2, 30, 21.8),
                 c.polygon((27, 12), (36, 20), (27, 28)))


def globe(c):
    return union(c.ring(20, 20, 15, 2.6), c.edge(c.disc(20, 20, 7.5, 15), 2.2), c.box(6, 18.9, 34, 21.1),
                 *[c.box(8.5, y - 1, 31.5, y + 1) for y in (12.5, 27.5)])


def pistol(c):
    grip = c.polygon((7, 18), (17, 18), (14, 35), (4, 35))
    return union(c.box(4, 8, 37, 17, 1), grip, c.edge(c.disc(19.5, 20.5, 5.5, 5), 2.4) * (c.y > 17), c.box(31, 5.5, 34, 8))


def wrench(c):
    jaws = [cut(c.disc(x, y, 8.5), c.line(6.4, (x, y), (x + way * 9, y - way * 9)))
            for x, y, way in ((28.5, 11.5, 1), (11.5, 28.5, -1))]
    return union(*jaws, c.line(6.5, (15, 25), (25, 15)))


def bell(c):
    return union(c.disc(20, 15, 9, 10.5), c.box(11, 15, 29, 27), c.polygon((5.5, 31), (11, 25), (29, 25), (34.5, 31)),
                 c.disc(20, 34, 3.6), c.disc(20, 4, 2.2))


def slot_machine(c):
    windows = [c.box(x, 13, x + 7, 29, 0.8) for x in (5.4, 14, 22.6)]
    signs = [c.polygon((x, 17), (x + 3, 21), (x, 25), (x - 3, 21)) for x in (8.9, 17.5, 26.1)]
    return union(cut(c.box(2, 9, 33, 33, 2), *windows), *signs, c.line(2.4, (33, 24), (37, 24), (37, 12)), c.disc(37, 9.6, 2.8))


def share(c):
    return union(*[c.disc(*place, 5) for place in ((9, 20), (30, 8.5), (30, 31.5))], c.line(2.6, (30, 8.5), (9, 20), (30, 31.5)))


def gamepad(c):
    return cut(union(c.box(3, 11, 37, 28, 8), c.disc(8.5, 27, 5.5), c.disc(31.5, 27, 5.5)),
               cross(c, 13, 19.5, 4.6, 1.6), c.disc(25.6, 19.5, 2.1), c.disc(31, 19.5, 2.1))


def ration(c):
    """A card with a clipped corner, half of it punched."""
    holes = [c.disc(x, y, 2.5) for y in (21.5, 29) for x in (11, 18, 25)]
    rest = [c.ring(31, y, 2, 1.2) for y in (21.5, 29)]
    return union(cut(c.polygon((4, 7), (30, 7), (36, 13), (36, 34), (4, 34)), c.box(8, 11.5, 25, 14.5), *holes, *rest))


SHAPES = {
    "pistol": pistol,
    "wrench": wrench,
    "energy": lambda c: c.polygon((23, 2), (8, 23), (18.5, 23), (15, 38), (32, 16), (21, 16)),
    "gift": gift,
    "crate": crate,
    "ration": ration,
    "coins": coins,
    "cap": bottle_cap,
    "mail": envelope,
    "bell": bell,
    "slots": slot_machine,
    "share": share,
    "games": gamepad,
    "exit": door,
    "globe": globe,
    "skull": skull,
    "headshot": lambda c: union(skull(c, size=0.62), sight(c, radius=15.5, width=2, reach=(13, 19))),
    "aim": lambda c: union(sight(c), c.disc(20, 20, 2)),
    "fire": lambda c: union(*[cartridge(c, x, 5, 35, 3.8) for x in (10, 20, 30)]),
    "reload": reload,
    "swap": swap,
    "turn": turn,
    "pause": lambda c: union(c.box(10, 8, 17, 32, 1), c.box(23, 8, 30, 32, 1)),
    "play": lambda c: c.polygon((12, 7), (33, 20), (12, 33)),
    "back": lambda c: c.line(4.5, (25, 8), (13, 20), (25, 32)),
    "close": lambda c: union(c.line(4, (10, 10), (30, 30)), c.line(4, (30, 10), (10, 30))),
    "plus": lambda c: cross(c, 20, 20, 14, 2.6),
    "check": lambda c: c.line(5, (8, 21), (17, 30), (32, 11)),
    "health": lambda c: cross(c, 20, 20, 15, 5.2),
    "clock": lambda c: union(c.ring(20, 22, 13.5, 3), c.line(3, (20, 14), (20, 22), (25, 26)), c.box(15, 2, 25, 5.5, 1)),
    "goal": lambda c: union(c.edge(c.star(20, 20, 18, 18, 2), 3), c.star(20, 20, 8, 8, 2)),
    "star": lambda c: c.star(20, 21.5, 18, 7.8),
    "lock": lock,
    "warning": lambda c: cut(c.grown(c.polygon((20, 6), (35, 33), (5, 33)), 2), c.box(18.2, 14, 21.8, 25, 1.4),
                             c.disc(20, 29, 2.2)),
    "gear": gear,
    "mouse_left": lambda c: mouse(c, -1),
    "mouse_right": lambda c: mouse(c, 1),
}


def icon(shape):
    c = Canvas(40, 40)
    return c.paint(shape(c))


SPRITES = {"icon_" + name: lambda shape=shape: icon(shape) for name, shape in SHAPES.items()}
