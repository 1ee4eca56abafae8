"""The laboratory's own sprites: enamel, instruments, and the few signs, which need no reading."""
import numpy as np

from kit.level.canvas import BLOCK, NARROW, Canvas

SCREEN_GREEN, SCREEN_RED, SCREEN_BLUE = "#58ffb0", "#ff5040", "#78c8ff"


def enamel():
    canvas = Canvas(192, 192, "#e4e8ea")
    canvas.cover("#b4b8ba", canvas.noise(36) * .10 + .05)
    canvas.cover("#8c8a84", canvas.noise(5, octaves=2) * .09 - .1)
    return canvas.pixels()


def numeral(text, ground="#b01c14", ink="#f0f0ec", size=(112, 112)):
    canvas = Canvas(*size, ground, seed=ord(text[0]))
    canvas.text(text, (.1, .14, .9, .86), ink, BLOCK)
    return canvas.weathered(.7)


def biohazard():
    """Three open rings round a fourth."""
    canvas = Canvas(144, 144, "#d8a818")
    canvas.polygon([(.03, .06), (.5, .96), (.97, .06)], "#16140f")
    canvas.polygon([(.1, .1), (.5, .86), (.9, .1)], "#d8a818")
    middle = np.array((.5, .37))
    for angle in np.radians((90, 210, 330)):
        x, y = middle + np.array((np.cos(angle), np.sin(angle))) * .12
        canvas.disc(x, y, .135, "#16140f")
    for angle in np.radians((90, 210, 330)):
        way = np.array((np.cos(angle), np.sin(angle)))
        canvas.disc(*(middle + way * .155), .095, "#d8a818")
        canvas.line([middle + way * .2, middle + way * .34], "#d8a818", 7)
    canvas.disc(*middle, .045, "#d8a818")
    return canvas.weathered(.8)


def _grid(canvas, colour):
    for place in np.arange(.1, 1, .1):
        canvas.line([(place, .06), (place, .94)], colour, .6)
        canvas.line([(.04, place), (.96, place)], colour, .6)


def heartbeat():
    canvas = Canvas(160, 112, "#04100c")
    _grid(canvas, "#0c3024")
    x = np.linspace(.04, .72, 160)
    beat = np.exp(-((x * 5.2 % 1 - .5) / .035) ** 2) * .34 - np.exp(-((x * 5.2 % 1 - .6) / .03) ** 2) * .12
    canvas.line(list(zip(x, .62 + beat)), SCREEN_GREEN, 2)
    canvas.line(list(zip(x, .26 + np.sin(x * 34) * .06)), SCREEN_BLUE, 1.6)
    canvas.text("38", (.76, .56, .95, .82), SCREEN_GREEN, NARROW)
    canvas.text("0", (.8, .18, .92, .4), SCREEN_RED, NARROW)
    return canvas.pixels()


def helix():
    """A strand of what they worked on, and columns of figures."""
    canvas = Canvas(192, 112, "#060d18")
    y = np.linspace(.06, .94, 60)
    a, b = .25 + np.sin(y * 13) * .13, .25 - np.sin(y * 13) * .13
    for left, right, height in zip(a[::3], b[::3], y[::3]):
        canvas.line([(left, height), (right, height)], "#345c80", 1.4)
    canvas.line(list(zip(a, y)), SCREEN_BLUE, 2.4)
    canvas.line(list(zip(b, y)), SCREEN_RED, 2.4)
    for height in np.arange(.1, .92, .075):
        end = canvas.rng.uniform(.6, .94)
        canvas.line([(.52, height), (end, height)], canvas.rng.choice(("#3c6c94", "#3c6c94", "#c04838")), 2.4)
    return canvas.pixels()


def alert():
    canvas = Canvas(160, 112, "#2a0402")
    canvas.frame((.04, .06, .96, .94), SCREEN_RED, 2)
    canvas.polygon([(.3, .2), (.5, .82), (.7, .2)], SCREEN_RED)
    canvas.rect((.475, .38, .525, .62), "#2a0402")
    canvas.rect((.475, .27, .525, .33), "#2a0402")
    return canvas.pixels()


def server():
    canvas = Canvas(96, 208, "#14171b")
    for y in np.arange(.03, .95, .062):
        canvas.rect((.08, y, .92, y + .05), "#24292f")
        canvas.line([(.12, y + .03), (.5, y + .03)], "#0c0e10", 2)
        for x in np.arange(.58, .9, .07):
            canvas.disc(x, y + .025, .014, canvas.rng.choice((SCREEN_GREEN, SCREEN_GREEN, "#1c2024", SCREEN_BLUE, SCREEN_RED)))
    return canvas.pixels()


def shelves():
    """Jars and vials behind glass."""
    canvas = Canvas(144, 208, "#8c989c")
    canvas.fade((.05, .03, .95, .97), "#44525a", "#a8b8bc")
    for shelf in np.arange(.05, .9, .185):
        canvas.rect((.05, shelf - .012, .95, shelf), "#dce0e0")
        x = .08
        while x < .88:
            width, height = canvas.rng.uniform(.05, .13), canvas.rng.uniform(.05, .14)
            liquid = canvas.rng.choice(("#4cc8a0", "#b4382c", "#c8a848", "#d8e0e0", "#6888a0"))
            canvas.rect((x, shelf, x + width, shelf + height), "#c4d0d0")
            canvas.rect((x + .01, shelf, x + width - .01, shelf + height * canvas.rng.uniform(.4, .85)), liquid)
            x += width + canvas.rng.uniform(.01, .06)
    canvas.line([(.5, .03), (.5, .97)], "#e8ecec", 4)
    canvas.frame((0, 0, 1, 1), "#c8ccce", 5)
    return canvas.weathered(.4)


def x_ray(seed):
    """Two films on a light box."""
    canvas = Canvas(176, 128, "#d8ecf8", seed=seed)
    for left in (.05, .53):
        canvas.rect((left, .07, left + .42, .93), "#0c1620")
        middle = left + .21
        canvas.line([(middle, .12), (middle + canvas.rng.normal() * .02, .88)], "#a4c4d4", 6)
        for y in np.arange(.22, .8, .085):
            reach = .15 * np.sin((y - .05) * 3.3)
            for side in (-1, 1):
                rib = (middle, y + .05), (middle + side * reach, y + .03), (middle + side * reach * 1.05, y - .05)
                canvas.line(rib, "#7898ac", 2.4)
        if seed:
            canvas.oval((middle - .1, .58, middle + .1, .88), "#90b0c0")
            for side in (-1, 1):
                canvas.disc(middle + side * .04, .72, .024, "#0c1620")
    canvas.cover("#0c1620", canvas.noise(14) * .12)
    return canvas.pixels()


def observers():
    """A lit gallery behind glass, and some who still watch."""
    canvas = Canvas(256, 128, "#b4d8e4")
    canvas.fade((0, 0, 1, 1), "#5c8494", "#d8f0f8")
    for x in (.16, .5, .84):
        canvas.rect((x - .1, .9, x + .1, .95), "#ffffff")
    canvas.rect((0, 0, 1, .16), "#2c4450")
    for x, height in ((.2, .62), (.3, .56), (.71, .66)):
        canvas.oval((x - .03, height - .02, x + .03, height + .13), "#142028")
        canvas.polygon([(x - .085, 0), (x - .075, height - .12), (x - .03, height), (x + .03, height), (x + .075, height - .12),
                        (x + .085, 0)], "#142028")
    for x in (.333, .667):
        canvas.line([(x, 0), (x, 1)], "#30383c", 4)
    canvas.cover("#1c282e", canvas.noise(16) * .14)
    return canvas.pixels()


def vent():
    canvas = Canvas(96, 64, "#9ca2a6")
    for y in np.arange(.14, .9, .12):
        canvas.rect((.08, y, .92, y + .07), "#1a1d20")
    canvas.frame((0, 0, 1, 1), "#70767a", 2)
    return canvas.weathered(.8)


def keypad():
    canvas = Canvas(48, 72, "#2a2e33")
    canvas.rect((.15, .72, .85, .9), SCREEN_RED)
    for x in (.18, .42, .66):
        for y in (.12, .27, .42, .57):
            canvas.rect((x, y, x + .16, y + .1), "#b8bcc0")
    return canvas.weathered(.5)


def sprites():
    return {
        "enamel": enamel(), "nine": numeral("9", "#e4e6e4", "#b01c14", (224, 256)), "biohazard": biohazard(),
        **{f"cell_{number}": numeral(str(number)) for number in range(1, 9)},
        "heartbeat": heartbeat(), "helix": helix(), "alert": alert(), "server": server(), "shelves": shelves(),
        "ribs": x_ray(0), "skull": x_ray(1), "observers": observers(), "vent": vent(), "keypad": keypad()}
