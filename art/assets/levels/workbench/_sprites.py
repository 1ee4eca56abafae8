"""What hangs on the walls of the workshop and lies on its bench, as flat pictures."""
import numpy as np
from PIL import Image, ImageFilter

from kit import paths
from kit.level.canvas import BLOCK, NARROW, Canvas

PIXELS_A_UNIT = 96
GUNS = (("M4", 1.9, 3.5, 2.6), ("SPAS12", 1.9, 2.45, 2.7), ("LeeEnfield", 1.9, 1.4, 3.1), ("MP5", 5.35, 3.45, 2.0),
        ("M1911", 5.0, 2.45, 1.0), ("M629", 6.25, 2.45, 1.1))


def _hung(picture, name, x, y, length, board):
    """A gun's icon without its pale rim, and the shadow that it throws on the board."""
    width = round(length * PIXELS_A_UNIT)
    icon = Image.open(paths.ROOT / f"content/bundles/{name}/{name}_ui1.png").convert("RGBA")
    icon = icon.crop(icon.getbbox())
    cover = icon.getchannel("A").filter(ImageFilter.MinFilter(7)).filter(ImageFilter.GaussianBlur(.6))
    size = width, round(width * icon.height / icon.width)
    icon, cover = icon.convert("RGB").resize(size, Image.LANCZOS), cover.resize(size, Image.LANCZOS)
    corner = round(x * PIXELS_A_UNIT - width / 2), round((board[1] - y) * PIXELS_A_UNIT - size[1] / 2)
    shadow = Image.new("L", picture.size)
    shadow.paste(cover, (corner[0] + 9, corner[1] + 10))
    picture.paste("#0c0a08", mask=shadow.filter(ImageFilter.GaussianBlur(5)).point(lambda value: value * .8))
    picture.paste(icon.point(lambda value: value * .62), corner, cover)


def gun_wall(width, height):
    """A pegboard with weapons on hooks."""
    canvas = Canvas(round(width * PIXELS_A_UNIT), round(height * PIXELS_A_UNIT), "#6d5f4c", (0, 0, width, height), seed=4)
    for x in np.arange(.1, width, .2):
        for y in np.arange(.1, height, .2):
            canvas.disc(x, y, .022, "#1d1813")
    canvas.frame((.02, .02, width - .02, height - .02), "#2e261c", 5)
    _tools(canvas)
    picture = Image.fromarray((canvas.weathered(.9) * 255).astype("u1"))
    for gun in GUNS:
        _hung(picture, *gun, (width, height))
    return np.asarray(picture) / 255


def _tools(canvas):
    """Spanners by size and screwdrivers, each with its shadow."""
    def twice(draw):
        for offset, tint in ((.07, "#1a1510"), (0, None)):
            draw(offset, tint)

    for index, size in enumerate((1.05, .92, .8, .68)):
        def spanner(offset, tint, x=7.35 + index * .3, size=size):
            steel = tint or "#8d9296"
            canvas.line([(x + offset, 3.75 - offset), (x + offset, 3.75 - size - offset)], steel, 7)
            for y in (3.75, 3.75 - size):
                canvas.disc(x + offset, y - offset, .09, steel)
                canvas.disc(x + offset, y - offset, .04, "#4c4234" if not tint else tint)
        twice(spanner)

    for index, handle in enumerate(("#a33a22", "#c59a2a", "#2f5d78", "#a33a22")):
        def driver(offset, tint, x=7.35 + index * .3, handle=handle):
            canvas.line([(x + offset, 2.3 - offset), (x + offset, 1.95 - offset)], tint or handle, 13)
            canvas.line([(x + offset, 1.95 - offset), (x + offset, 1.45 - offset)], tint or "#9a9fa3", 4)
        twice(driver)


def crate(words):
    """The side of an ammunition crate, stencilled."""
    canvas = Canvas(256, 128, "#5b6142", seed=len(words))
    for y in (.33, .66):
        canvas.line([(0, y), (1, y)], "#1f2116", 2)
    lines = words.split("\n")
    for row, line in enumerate(lines):
        canvas.text(line, (.16, .66 - row * .28, .84, .86 - row * .28), "#98946c", BLOCK)
    canvas.frame((0, 0, 1, 1), "#2b2e1e", 5)
    return canvas.weathered(1.5)


def cartridges(colour, words):
    """The lid of a box of cartridges."""
    canvas = Canvas(128, 96, colour, seed=len(words))
    canvas.rect((0, .58, 1, .9), "#e8e0c8")
    canvas.text(words, (.08, .64, .92, .84), "#1c1812", NARROW)
    canvas.frame((.03, .04, .97, .96), "#1c1812", 2)
    return canvas.weathered(.8)


def steel_plate():
    """Thick steel seen from above, scratched, heat-stained, with a yellow ring that has worn off in places."""
    canvas = Canvas(512, 512, "#5c6064", seed=9)
    for _ in range(150):
        x, y, angle, length = canvas.rng.random(4) * (1, 1, np.pi, .3)
        end = x + np.cos(angle) * length, y + np.sin(angle) * length
        canvas.line([(x, y), end], canvas.rng.choice(("#84898d", "#34373a", "#9aa0a4", "#3c3f42")), canvas.rng.uniform(.5, 1.6))
    for angle in np.arange(0, 360, 15):
        first, last = np.radians(angle), np.radians(angle + 7.5)
        ring = [(.5 + radius * np.cos(a), .5 + radius * np.sin(a))
                for radius, ends in ((.47, (first, last)), (.42, (last, first))) for a in ends]
        canvas.polygon(ring, "#b08a28")
    canvas.cover("#585c60", (canvas.noise(7) - .1) * 1.6)
    canvas.cover("#4a3324", (canvas.noise(28) - 1.1) * .8)
    return canvas.weathered(.7)


def sprites():
    return {
        "gun_wall": gun_wall(8.6, 4.2), "steel_plate": steel_plate(), "crate_762": crate("7.62 x 39\n840 RDS"),
        "crate_44": crate("CAL .44\n500 RDS"), "crate_12": crate("12 GAUGE\n250 SHELLS"),
        "box_red": cartridges("#8e2a1e", ".44 MAG"), "box_blue": cartridges("#27486a", "9 MM"),
        "box_green": cartridges("#3d5a34", "12 GA")}
