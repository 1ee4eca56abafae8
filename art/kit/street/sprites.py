"""Windows, doors, signs and other small sprites for the atlas of details."""
import numpy as np

from ..level.canvas import BLOCK, NARROW, SERIF, SPRAYED, Canvas

DRESSINGS = ("bare", "curtains", "blinds", "broken")
GOODS = ("#b5482f", "#d0a63c", "#3f7a8c", "#d8d2bc", "#5f8a4a", "#7a4a6a", "#30343c")


def _break_pane(canvas, x, y, size, dark=True):
    angles = np.sort(canvas.rng.random(13)) * 2 * np.pi
    directions = np.stack([np.cos(angles) / canvas.size[0], np.sin(angles) / canvas.size[1]], 1) * size
    for direction in directions:
        canvas.line([(x, y), (x, y) + direction * canvas.rng.uniform(1.2, 2.2)], "#8996a0", .6)
    corners = (x, y) + directions * canvas.rng.uniform(.35, 1.2, (13, 1))
    if dark:
        canvas.polygon(corners, "#060608")
    canvas.line([*corners, corners[0]], "#c4d0d4", .9)


def _curtains(canvas, colour, fold):
    for edge, way in ((0, 1), (1, -1)):
        top, waist = canvas.rng.uniform(.25, .45), canvas.rng.uniform(.12, .24)
        for fraction, shade in zip(np.linspace(1, .15, 7), [colour, fold] * 4):
            canvas.polygon([(edge, 1), (edge + way * top * fraction, 1), (edge + way * waist * fraction, .35),
                            (edge + way * waist * fraction * 1.2, 0), (edge, 0)], shade)


def window(dressing, lit=False, seed=0):
    canvas = Canvas(112, 176, "#000000", seed=seed)
    canvas.fade((0, 0, 1, 1), *(("#c4763a", "#ffdc98") if lit else ("#161b22", "#566678")))
    canvas.cover("#8a4a20" if lit else "#12161c", canvas.noise(16) * .2 + .15)
    if dressing == "curtains":
        _curtains(canvas, *(("#b4562a", "#8a3a1c") if lit else ("#77736a", "#57544e")))
    elif dressing == "blinds":
        for y in np.arange(.42, 1, .04):
            canvas.line([(0, y), (1, y + max(.6 - y, 0) * .5)], "#b88448" if lit else "#85847a", 4.5)
    elif dressing == "figure":
        canvas.oval((.56, .48, .74, .63), "#301a10")
        canvas.polygon([(.44, 0), (.45, .42), (.62, .5), (.82, .44), (.86, 0)], "#301a10")
        canvas.line([(.48, .42), (.3, .4), (.24, .58)], "#301a10", 9)
    elif dressing == "broken":
        _break_pane(canvas, canvas.rng.uniform(.3, .7), canvas.rng.uniform(.3, .7), 40)
    frame = "#3a2618" if lit else "#aaa698"
    canvas.frame((0, 0, 1, 1), "#0c0c0c", 9)
    canvas.frame((0, 0, 1, 1), frame, 7)
    canvas.line([(.5, 0), (.5, 1)], frame, 4)
    canvas.line([(0, .64), (1, .64)], frame, 5)
    return canvas.weathered(.7)


def facade():
    """A whole house front, for those that are only seen from afar."""
    canvas = Canvas(320, 192, "#6a5a50")
    canvas.cover("#8a7c6c", canvas.noise(40) * .5)
    for x in np.arange(.035, .99, .1):
        for y in (.08, .4, .72):
            colour = "#ffc070" if canvas.rng.random() < .06 else canvas.rng.choice(("#20262e", "#2c343e", "#3c3a38", "#141820"))
            canvas.rect((x - .008, y - .03, x + .068, y), "#9a948a")
            canvas.rect((x, y, x + .06, y + .17), colour)
            canvas.line([(x + .03, y), (x + .03, y + .17)], "#8c867c", 1)
    return canvas.weathered(.8)


def _ware(canvas, x, y, width, height, colour):
    """A packet or, if it is slim, a bottle."""
    shoulder = height * (.68 if width < .024 else 1)
    canvas.rect((x + width * .3, y, x + width * .7, y + height), colour)
    canvas.rect((x, y, x + width, y + shoulder), colour)
    canvas.oval((x + width * .15, y + shoulder * .3, x + width * .85, y + shoulder * .7), "#cfc8b4")
    canvas.line([(x + width, y), (x + width, y + shoulder)], "#241e18", 1.5)


def shop_window(words, lit=False, broken=False, seed=0):
    canvas = Canvas(*((600, 360) if lit else (400, 240)), "#000000", seed=seed)
    canvas.fade((0, 0, 1, 1), "#4a4236", "#e8dcb8")
    for shelf in (.08, .3, .52):
        canvas.fade((0, shelf, 1, shelf + .19), "#6a604c", "#1c1812")
        canvas.rect((0, shelf - .03, 1, shelf), "#a8a08a")
        x = 0
        while x < 1:
            width, height, colour = canvas.rng.uniform(.014, .04), canvas.rng.uniform(.07, .16), canvas.rng.choice(GOODS)
            for _ in range(canvas.rng.integers(1, 5) if canvas.rng.random() < .7 else 0):
                _ware(canvas, x, shelf, width, height, colour)
                x += width + .005
            x += .035
    canvas.cover("#3a3020" if lit else "#141b24", canvas.noise(30) * .07 + (.22 if lit else .72))
    if words:
        canvas.text(words, (.1, .74, .9, .86), "#7a1c14" if lit else "#b8a878", SERIF)
    if broken:
        _break_pane(canvas, .3, .42, 70, dark=not lit)
    canvas.frame((0, 0, 1, 1), "#34383a", 6)
    canvas.line([(.66, 0), (.66, .7)], "#34383a", 4)
    canvas.line([(0, .7), (1, .7)], "#34383a", 3)
    return canvas.weathered(.6)


def door(colour, glazed=False):
    canvas = Canvas(112, 224, colour)
    for x in (.14, .54):
        for y0, y1 in ((.08, .38), (.46, .9)):
            canvas.frame((x, y0, x + .32, y1), "#1c1814", 2)
    if glazed:
        canvas.fade((.14, .46, .86, .9), "#14181e", "#4c5a68")
        canvas.rect((.3, .62, .7, .7), "#c8c0a8")
        canvas.text("CLOSED", (.32, .635, .68, .685), "#8a1a14")
    canvas.rect((.86, .38, .92, .47), "#a89860")
    canvas.frame((0, 0, 1, 1), "#22201c", 4)
    return canvas.weathered(1.3)


def sign(text, ground, ink, font=BLOCK, halo=None, size=(496, 72)):
    lines = text.split("\n")
    canvas = Canvas(*size, ground, seed=len(text))
    canvas.frame((.012, .05, .988, .95), halo or ink, 2)
    pitch = .8 / len(lines)
    for row, line in enumerate(lines):
        canvas.text(line, (.07, .9 - (row + .86) * pitch, .93, .9 - (row + .14) * pitch), ink, font, halo)
    return canvas.weathered(.5 if halo else 1.2)


def cross(ground, ink):
    canvas = Canvas(96, 96, ground)
    canvas.rect((.37, .12, .63, .88), ink)
    canvas.rect((.12, .37, .88, .63), ink)
    return canvas.weathered(.5)


def poster(headline, paper, ink):
    canvas = Canvas(96, 136, paper, seed=len(headline))
    canvas.text(headline, (.07, .82, .93, .95), ink, NARROW)
    canvas.fade((.14, .32, .86, .77), ink, "#a09a8c")
    canvas.oval((.38, .5, .62, .72), "#26221e")
    canvas.polygon([(.22, .32), (.3, .47), (.5, .53), (.7, .47), (.78, .32)], "#26221e")
    for y in (.24, .18, .12):
        canvas.line([(.12, y), (canvas.rng.uniform(.6, .88), y)], "#4a463e", 2.5)
    canvas.cover("#8c887c", (canvas.noise(9) - 1.2) * 8)
    return canvas.weathered(1.2)


def newspaper():
    canvas = Canvas(64, 80, "#c4c0b2")
    canvas.text("OUTBREAK", (.06, .8, .94, .94), "#1c1c1c", NARROW)
    for y in np.arange(.08, .76, .06):
        canvas.line([(.08, y), (.92, y)], "#77746a", 1.5)
    canvas.rect((.46, .4, .94, .76), "#4a4a48")
    return canvas.weathered()


def stripes(ground, ink):
    canvas = Canvas(256, 32, ground)
    for x in np.arange(-.2, 1, .2):
        canvas.polygon([(x, 0), (x + .1, 0), (x + .2, 1), (x + .1, 1)], ink)
    return canvas.weathered(1.6)


def wheel():
    canvas = Canvas(96, 96, "#1e1e1f")
    for radius, colour in ((.44, "#2a2a2b"), (.31, "#0e0e0e"), (.29, "#8a8a86"), (.25, "#626260"), (.08, "#2c2c2c")):
        canvas.disc(.5, .5, radius, colour)
    for angle in np.arange(7) * 2 * np.pi / 7:
        canvas.disc(.5 + .18 * np.cos(angle), .5 + .18 * np.sin(angle), .04, "#141414")
    return canvas.weathered(1.5)


def manhole():
    canvas = Canvas(128, 128, "#242220")
    canvas.disc(.5, .5, .44, "#504a44")
    for place in np.arange(.1, .95, .075):
        half = np.sqrt(max(.16 - (place - .5) ** 2, 0))
        canvas.line([(.5 - half, place), (.5 + half, place)], "#242220", 2.5)
        canvas.line([(place, .5 - half), (place, .5 + half)], "#242220", 2.5)
    return canvas.weathered(1.5)


def bed_sheet(text):
    canvas = Canvas(176, 176, "#b8b4a8")
    for row, line in enumerate(text.split("\n")):
        canvas.text(line, (.08, .58 - row * .36, .92, .84 - row * .36), "#6a1812", SPRAYED)
    return canvas.weathered(1.8)


def air_conditioner():
    canvas = Canvas(96, 72, "#a8a89e", span=(0, 0, 4, 3))
    for radius in np.arange(1.25, .2, -.22):
        canvas.disc(1.5, 1.5, radius, "#707068")
        canvas.disc(1.5, 1.5, radius - .07, "#1c1c1c")
    canvas.frame((3, .4, 3.7, 2.6), "#55554e", 1)
    return canvas.weathered(1.6)


def vending_machine():
    canvas = Canvas(96, 176, "#1c4a8a")
    canvas.text("ICE COLD", (.08, .87, .92, .96), "#ffffff")
    canvas.rect((.08, .28, .7, .83), "#d4e8f0")
    for y in np.arange(.3, .8, .135):
        for x in np.arange(.11, .66, .115):
            canvas.rect((x, y, x + .08, y + .09), canvas.rng.choice(GOODS))
    canvas.rect((.77, .45, .93, .8), "#14181c")
    canvas.rect((.12, .08, .66, .19), "#0c0c0e")
    return canvas.weathered(.7)


def lantern():
    canvas = Canvas(32, 64, "#ff4a20")
    canvas.fade((0, .5, 1, 1), "#ff7030", "#8a120a")
    canvas.fade((0, 0, 1, .5), "#8a120a", "#ff7030")
    canvas.frame((0, -.1, 1, 1.1), "#9a1c0c", 2)
    for y in (0, .9):
        canvas.rect((0, y, 1, y + .1), "#3a2408")
    return canvas.pixels()


def lantern_glass():
    """Four panes with a flame behind them."""
    canvas = Canvas(48, 64, "#ffffff")
    canvas.fade((0, .5, 1, 1), "#ffffff", "#b89468")
    canvas.fade((0, 0, 1, .5), "#9c7448", "#ffffff")
    canvas.frame((0, 0, 1, 1), "#1c1812", 5)
    return canvas.pixels()


def embers():
    canvas = Canvas(96, 96, "#1a0804")
    glow = canvas.noise(3)
    canvas.cover("#e8480c", glow + .3)
    canvas.cover("#ffc860", glow - .9)
    return canvas.pixels()


def clock():
    canvas = Canvas(96, 96, "#171513")
    canvas.disc(.5, .5, .47, "#f0dca8")
    for angle in np.arange(12) * np.pi / 6:
        canvas.disc(.5 + .39 * np.cos(angle), .5 + .39 * np.sin(angle), .025, "#201810")
    canvas.line([(.38, .29), (.5, .5), (.2, .68)], "#201810", 4)
    return canvas.pixels()


def common():
    """The sprites that the kit's houses and furniture ask for by name."""
    return {
        **{f"window_{dressing}": window(dressing, seed=seed) for seed, dressing in enumerate(DRESSINGS)},
        **{f"lit_{dressing}": window(dressing, lit=True) for dressing in ("curtains", "blinds", "figure")},
        "window_smashed": window("broken", seed=9), "facade": facade(),
        "door_green": door("#3c5246"), "door_red": door("#64302a"), "door_shop": door("#4a4c50", glazed=True),
        "poster_0": poster("MISSING", "#c8c4b4", "#2a2a2a"), "poster_1": poster("STAY INSIDE", "#c8a838", "#201c18"),
        "poster_2": poster("REPORT BITES", "#c4beb0", "#9a2018"), "poster_3": poster("LAST NIGHT", "#28384c", "#d88a38"),
        "newspaper": newspaper(), "stripes_red": stripes("#d0ccc0", "#b02c1c"), "stripes_yellow": stripes("#c8a020", "#1c1c1c"),
        "wheel": wheel(), "manhole": manhole(), "air_conditioner": air_conditioner(), "vending_machine": vending_machine(),
        "lantern": lantern(), "lantern_glass": lantern_glass(),
        "embers": embers(), "clock": clock(), "white": np.ones((8, 8, 3))}
