"""Gems and silver coins that turn, as flip-books of half a turn."""
import math

from assets.interface._canvas import Canvas, union

FRAMES = 12
SIZE = 40
SIDES = 8
ICE = ("#0f5f9c", "#2f9fdd", "#7fdcfa", "#e9fcff")


def silver(turn):
    """A coin seen ever more from the side, with its thickness."""
    c = Canvas(SIZE, SIZE)
    middle, radius = SIZE / 2, SIZE * 0.44
    squeeze = max(abs(math.cos(turn)), 0.06)
    depth = math.sin(turn) * math.copysign(radius * 0.11, math.cos(turn))
    c.paint(union(*[c.disc(middle + depth * share, middle, radius * squeeze, radius) for share in (-1, -0.5, 0, 0.5)]), "#59636e")
    x = middle + depth
    c.paint(c.disc(x, middle, radius * squeeze, radius), c.gradient(c.y, (2, "#ffffff"), (middle, "#c3ccd5"), (SIZE, "#78838f")))
    c.paint(c.disc(x, middle, radius * 0.78 * squeeze, radius * 0.78), c.gradient(c.y, (4, "#6f7b88"), (SIZE, "#c9d2db")))
    corners = [(math.sin(i * math.pi / 5), -math.cos(i * math.pi / 5), 0.26 if i % 2 else 0.6) for i in range(10)]
    return c.paint(c.polygon(*[(x + dx * r * radius * squeeze, middle + dy * r * radius) for dx, dy, r in corners]),
                   "#f4f8fb").outline(0.7)


def gem(turn):
    """A cut stone around its upright axis: table, crown and point."""
    c = Canvas(SIZE, SIZE)

    def ring(radius, y, shift):
        angles = [turn / 2 + (i + shift) * math.tau / SIDES for i in range(SIDES + 1)]
        return [(SIZE / 2 + radius * math.sin(a), y - radius * 0.16 * math.cos(a), math.cos(a)) for a in angles]

    table, girdle, tip = ring(9.5, 8, 0.5), ring(17, 16, 0), (SIZE / 2, 37, 1)
    faces = []
    for i in range(SIDES):
        faces += [(girdle[i], girdle[i + 1], tip), (girdle[i], girdle[i + 1], table[i]),
                  (girdle[i + 1], table[i], table[(i + 1) % SIDES])]
    for face in faces:
        if sum(corner[2] for corner in face if corner is not tip) > 0:
            continue  # looks away
        x = sum(corner[0] for corner in face) / 3
        light = math.sin(x * 0.42 + face[0][0] * 0.3) * 0.5 + 0.5
        c.paint(c.polygon(*[corner[:2] for corner in face]), ICE[min(int(light * 3 + (tip not in face)), 3)])
    return c.paint(c.polygon(*[corner[:2] for corner in table[:SIDES]]), "#d6f7ff").outline(0.7)


SPRITES = {f"{draw.__name__}{frame}": lambda draw=draw, frame=frame: draw(math.pi * frame / FRAMES)
           for draw in (gem, silver) for frame in range(FRAMES)}
