"""The slot machine: a bandit of red enamel and chrome that somebody has dragged out of a bar and bolted together again.

The layout of the screen knows the places of drums, bulbs, sign and button, so they stand here in its units."""
from dataclasses import replace

import numpy as np

from assets.goods._money import coin, one
from assets.slots._shots import glowing, photograph
from kit import bake, paths
from kit.finishes import BLACK, BRASS, HOLLOW, RUST, STAINLESS, Finish, brushed
from kit.hard import Kit
from kit.sdf import F, noise
from kit.surface import Surface

UNIT = .001
LOW, HIGH = (-336, -322), (336, 256)
WINDOW = (-190, -64), (190, 136)
BEZEL = 44
BULBS = 11, 7                   # along the width and the height
BUTTON = (-82, -196), (82, -134)


def dented(p):
    """Blows, and the orange peel of thick enamel."""
    blows = np.minimum(noise(p, .030, 401) + F(.5), 0) + np.minimum(noise(p, .075, 402) + F(.4), 0)
    return blows * F(.9) + noise(p, .0022, 403) * F(.004)


ENAMEL = Finish((.47, .030, .026), (.23, .165, .125), .25, wear=.85, dirt=.35, grain=dented, streaks=.05, relief=.006)
CREAM = ENAMEL.tinted(.74, .66, .50)
CHROME = Finish((.74, .75, .78), (.95, .95, .95), .16, 1, wear=.35, dirt=.5, grain=brushed, streaks=.05, relief=.000003)
PATCH = replace(STAINLESS, colour=(.40, .41, .42), dirt=.8)
GLASS = Finish((.78, .72, .60), (.8, .8, .7), .10, wear=0, dirt=.15, relief=0)

kit = Kit("cabinet")


def at(x, z, y=0.):
    return x * UNIT, y * UNIT, z * UNIT


def box(low, high, front, back, finish=None, bevel=1.5, steps=2):
    return kit.box(at(*low, front), at(*high, back), finish, bevel * UNIT, steps)


def face(outline, front, back, finish=None, bevel=1.5):
    """A plate seen from the front; corners may have a reach, as in hard.rounded."""
    corners = [tuple(value * UNIT for value in corner) for corner in outline]
    return kit.rail(corners, front * UNIT, back * UNIT, finish, bevel * UNIT)


def frame(low, high, width, front, back, finish, corner, bevel=1.5):
    """A plate with a rounded hole, width wide all round."""
    (x0, z0), (x1, z1) = low, high

    def rim(by, reach):
        return [(x0 - by, z0 - by, reach), (x1 + by, z0 - by, reach), (x1 + by, z1 + by, reach), (x0 - by, z1 + by, reach)]
    hole = face(rim(0, corner), front - 50, back + 50, bevel=0)
    return face(rim(width, corner + width * .7), front, back, finish, bevel).cut(hole)


def bolt(x, z, front, radius=4.2, finish=PATCH):
    kit.lathe(at(x, z, front), (0, -1, 0), [(0, radius * UNIT), (radius * .45 * UNIT, radius * .92 * UNIT),
                                            (radius * .62 * UNIT, radius * .5 * UNIT)], finish, sides=6)


def bulbs():
    """Clockwise from the upper left corner."""
    (x0, z0), (x1, z1) = np.add(WINDOW, ((-BEZEL / 2,) * 2, (BEZEL / 2,) * 2))
    xs, zs = np.linspace(x0, x1, BULBS[0]), np.linspace(z1, z0, BULBS[1])
    return [*((x, z1) for x in xs), *((x1, z) for z in zs[1:]), *((x, z0) for x in xs[-2::-1]), *((x0, z) for z in zs[-2:0:-1])]


def body():
    outline = [(-286, -340), (286, -340), (286, 140, 90), (226, 206, 50), (-226, 206, 50), (-286, 140, 90)]
    face(outline, 14, 230, ENAMEL, 9).cut(box((-226, -100), (226, 172), -60, 400, bevel=0))
    for side in (-1, 1):                                    # ribs of chrome down the edges
        for i, x in enumerate((264, 273)):
            kit.tube(at(side * x, -340, 13 - i), at(side * x, 132 - i * 10, 13 - i), 3.2 * UNIT, CHROME, sides=12)


def window():
    (x0, z0), (x1, z1) = WINDOW
    frame(*WINDOW, BEZEL, 2, 26, CREAM, 6, 3)
    frame((x0 - BEZEL, z0 - BEZEL), (x1 + BEZEL, z1 + BEZEL), 9, -6, 22, CHROME, 24, 4)
    frame((x0 - 1, z0 - 1), (x1 + 1, z1 + 1), 8, -7, 20, CHROME, 7, 3)
    for x in (-65, 65):
        box((x - 5.5, z0 - 4), (x + 5.5, z1 + 4), -3, 30, CHROME, 3.5, 3)
    for x, z in bulbs():
        kit.lathe(at(x, z, 3), (0, -1, 0), [(0, .0102), (.0030, .0102), (.0042, .0086), (.0042, .0070)], BRASS, sides=20)
        kit.lathe(at(x, z, 2), (0, -1, 0), [(0, .0066), (.0060, .0066), (.0095, .0052), (.0116, .0028), (.0122, .0006)], GLASS,
                  sides=18)


def sign():
    """A lamp box with stepped wings; its front is lit, and the layout writes on it."""
    frame((-150, 196), (150, 240), 9, -26, 120, CHROME, 10, 4)
    for i, (reach, top) in enumerate(((176, 236), (198, 227), (218, 216))):
        for side in (-1, 1):
            x0, x1 = sorted((side * (158 + i * 21), side * reach))
            box((x0, 186), (x1, top), -16 + i * 7, 110, CHROME if i != 1 else ENAMEL, 4, 3)
    for x in (-146, 146):
        bolt(x * 1.05, 190, -27, 3.4, CHROME)


def deck():
    """The shelf with the button between two plates, and a tray below it."""
    shelf = [(-338, 26), (-338, -34), (-214, -34, 10), (-207, -52, 8), (-124, -52, 12), (-117, 16)]
    kit.plate([(y * UNIT, z * UNIT, *(r * UNIT for r in reach)) for z, y, *reach in shelf], -.270, .270, ENAMEL, .005, 3).cut(
        box((-176, -300), (176, -222), -80, 10, bevel=0))
    box((-276, -121), (276, -113), -58, 20, CHROME, 3, 3)
    box((-276, -215), (276, -206), -66, 20, CHROME, 3, 3)
    frame((-176, -300), (176, -222), 8, -42, -28, CHROME, 12, 3)
    box((-180, -304), (180, -218), 6, 12, BLACK.shaded(.8), 0)
    face([(-172, -302), (172, -302), (172, -284, 20), (-172, -284, 20)], -62, 6, CHROME, 4)
    frame(*BUTTON, 9, -66, -40, CHROME, 14, 4)
    box(*BUTTON, -53, -40, HOLLOW, 0)
    for side in (-1, 1):
        x0, x1 = sorted((side * 108, side * 252))
        frame((x0, -190), (x1, -140), 7, -60, -44, CHROME, 8, 2)
        box((x0, -190), (x1, -140), -54, -40, BLACK, 0)
    box((146, -178), (214, -152), -58, -50, BRASS, 2)
    box((158, -168), (202, -162), -58.6, -50, HOLLOW, 0)
    for x in (126, 234):
        bolt(x, -165, -54, 5, BRASS)


def repairs():
    """What holds it together, and the hub of the lever."""
    face([(-262, -318), (-196, -312), (-202, -280, 4), (-258, -272)], -38, -30, PATCH, 1)
    for x, z in ((-253, -310), (-205, -305), (-210, -286), (-250, -281)):
        bolt(x, z, -38, 4)
    face([(206, 176), (262, 120), (274, 134), (222, 190)], 8, 18, RUST, 1)
    for x, z in ((213, 177), (222, 183), (257, 132), (266, 136)):
        bolt(x, z, 8, 3.6, RUST)
    kit.tube(at(270, -20, 60), at(312, -20, 60), .040, CHROME, .005, 40)
    kit.tube(at(290, -20, 60), at(322, -20, 60), .026, BLACK, .003, 32)
    for x, z in ((-256, 30), (232, -250), (226, -272), (-224, -266), (252, 92)):       # shots
        kit.lathe(at(x, z, 12 if z > -110 else -35), (0, -1, 0),
                  [(0, .0065), (.0012, .0060), (.0014, .0042), (.0002, .0034)], PATCH, sides=14)


def lit():
    """The sign's glass."""
    glass = Kit("glass")
    low, high = at(-152, 194, -16), at(152, 242, -12)
    glass.box(low, high, HOLLOW, 0)
    ob = glass.build()
    ob.data.materials.clear()
    ob.data.materials.append(glowing("glass", (1, .46, .10), 2.2))


def coins():
    """What the last player had to leave behind."""
    chance, money = np.random.default_rng(8), coin()
    for _ in range(26):
        x = chance.normal(20, 70)
        if abs(x) < 150:
            lying = one(money, at(x, -281 + chance.uniform(0, 5), chance.uniform(-48, -8)),
                        (*chance.uniform(-16, 16, 2), chance.uniform(0, 360)))
            lying.scale = (.36,) * 3


def main(samples=128, texels=3072):
    bake.clear()
    for part in (body, window, sign, deck, repairs):
        part()
    Surface(kit.build(seen_only=True), texels, 1.3).dress()
    lit()
    coins()
    photograph(paths.content("Texture/UI/Slots/cabinet.png"), np.multiply(LOW, UNIT), np.multiply(HIGH, UNIT), samples)


if __name__ == "__main__":
    main()
