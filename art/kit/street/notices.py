"""Small print for walls and doors: warnings, lists, notes by hand, pictures of those who are missed."""
import numpy as np

from ..level.canvas import BLOCK, NARROW, SERIF, SPRAYED, Canvas

PAPER, INK, PENCIL = "#c2bca8", "#24221e", "#34405c"


def warning(text, ground="#c8a020", ink="#181614"):
    """A triangle with a bang over a few words."""
    canvas = Canvas(112, 128, ground, seed=len(text))
    canvas.frame((.03, .03, .97, .97), ink, 3)
    canvas.polygon([(.2, .44), (.5, .92), (.8, .44)], ink)
    canvas.polygon([(.28, .49), (.5, .84), (.72, .49)], ground)
    canvas.rect((.475, .59, .525, .73), ink)
    canvas.disc(.5, .54, .028, ink)
    _lines(canvas, text, (.08, .08, .92, .38), ink, NARROW)
    return canvas.weathered(1.3)


def listing(title, rows, ground=PAPER, ink=INK, font=SERIF):
    """What is served, shown or due, with a price, a time or a tick at the end of each row: "TEA|2.50"."""
    canvas = Canvas(128, 176, ground, seed=len(rows))
    canvas.text(title, (.08, .85, .92, .95), ink, font)
    canvas.line([(.08, .82), (.92, .82)], ink, 1.5)
    pitch = min(.76 / len(rows), .13)
    for number, row in enumerate(rows):
        name, _, end = row.partition("|")
        top, letter = .79 - number * pitch, min(pitch * .42, .8 / (len(name) + len(end) + 1))
        for text, x in ((name, .08), (end, .92 - len(end) * letter)):
            if text:
                canvas.text(text, (x, top - pitch * .7, x + len(text) * letter, top), ink, NARROW)
    return canvas.weathered(1.1)


def note(text, paper=PAPER, ink=PENCIL):
    """Written in haste, with a strip of tape at the top."""
    canvas = Canvas(96, 112, paper, seed=len(text))
    _lines(canvas, text, (.1, .12, .9, .82), ink, SPRAYED)
    canvas.rect((.34, .9, .66, 1), "#a89c70")
    canvas.cover("#8c8270", (canvas.noise(8) - .6) * .5)
    return canvas.weathered(.9)


def missed(name, seed):
    """A photograph, and where to leave word."""
    canvas = Canvas(96, 128, PAPER, seed=seed)
    skin, hair, coat = (canvas.rng.choice(shades) for shades in (
        ("#b08868", "#8c6448", "#c4a080"), ("#2c2018", "#584028", "#8c8478"), ("#405468", "#6c3430", "#4c5c40")))
    canvas.fade((.16, .3, .84, .8), "#5c6468", "#98a0a0")
    canvas.polygon([(.2, .3), (.3, .44), (.5, .49), (.7, .44), (.8, .3)], coat)
    canvas.oval((.36, .48, .64, .77), hair)
    canvas.oval((.39, .46, .61, .7), skin)
    canvas.text("HAVE YOU SEEN", (.1, .86, .9, .95), "#8c1c14", BLOCK)
    canvas.text(name, (.16, .16, .84, .26), INK, NARROW)
    canvas.line([(.16, .09), (.84, .09)], "#5c5850", 2)
    return canvas.weathered(1.1)


def gauge(reading=.3):
    """A dial whose needle stands where it should, or beyond."""
    canvas = Canvas(64, 64, "#2c2a28")
    canvas.disc(.5, .5, .46, "#847c6c")
    canvas.disc(.5, .5, .39, "#cfc8b4")
    for turn in np.linspace(-2.2, 2.2, 12):
        x, y = np.sin(turn), np.cos(turn)
        canvas.line([(.5 + x * .3, .5 + y * .3), (.5 + x * .37, .5 + y * .37)], "#a82418" if turn > 1.4 else INK, 1.6)
    turn = -2.2 + 4.4 * reading
    canvas.line([(.5, .5), (.5 + np.sin(turn) * .31, .5 + np.cos(turn) * .31)], "#a01810", 2.4)
    return canvas.weathered(.6)


def _lines(canvas, text, box, ink, font):
    lines = text.split("\n")
    x0, y0, x1, y1 = box
    pitch = (y1 - y0) / len(lines)
    for row, line in enumerate(lines):
        canvas.text(line, (x0, y1 - (row + .86) * pitch, x1, y1 - (row + .1) * pitch), ink, font)
