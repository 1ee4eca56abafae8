"""The subway's own sprites: a plan of the lines, and signs that need no reading."""
from kit.level.canvas import BLOCK, Canvas
from kit.street.sprites import shop_window

LINES = "#d8a020", "#c43028", "#2c8cd8", "#38a060"


def lines():
    """Four lines that meet, and their stations."""
    canvas = Canvas(288, 200, "#e4ecf0")
    for number, colour in enumerate(LINES):
        y = .2 + number * .19
        path = [(.05, y), (.3, y), (.42, .5), (.58, .5), (.72, 1 - y), (.95, 1 - y)]
        canvas.line(path, colour, 7)
        for x, height in ((.12, y), (.22, y), (.8, 1 - y), (.9, 1 - y)):
            canvas.disc(x, height, .018, "#ffffff")
    canvas.oval((.44, .42, .56, .58), "#182430")
    canvas.oval((.455, .44, .545, .56), "#ffffff")
    return canvas.weathered(.4)


def roundel(text, ground="#1c4c98"):
    canvas = Canvas(144, 144, ground, seed=ord(text))
    canvas.disc(.5, .5, .4, "#e8ecec")
    canvas.text(text, (.3, .26, .7, .74), ground, BLOCK)
    return canvas.weathered(.6)


def way_down():
    """An arrow and three steps."""
    canvas = Canvas(240, 96, "#1c4c98")
    canvas.polygon([(.12, .56), (.3, .56), (.3, .84), (.38, .84), (.38, .56), (.42, .56), (.25, .14), (.08, .56)], "#e8ecec")
    for step in range(4):
        canvas.rect((.52 + step * .1, .14, .62 + step * .1, .74 - step * .15), "#e8ecec")
    return canvas.weathered(.5)


def train_door():
    canvas = Canvas(96, 176, "#b4c0c8")
    canvas.fade((.14, .46, .86, .94), "#10161c", "#4c6478")
    canvas.line([(.5, 0), (.5, 1)], "#14181c", 3)
    canvas.rect((0, .28, 1, .36), "#1c4c98")
    canvas.frame((0, 0, 1, 1), "#3c444c", 4)
    return canvas.weathered(.9)


def advert(seed, colours):
    """Bright shapes that once sold something."""
    canvas = Canvas(160, 224, colours[0], seed=seed)
    canvas.fade((0, 0, 1, 1), colours[0], colours[1])
    for _ in range(4):
        x, y = canvas.rng.uniform(.15, .85, 2)
        canvas.disc(x, y, canvas.rng.uniform(.08, .3), canvas.rng.choice(colours))
    canvas.rect((.1, .08, .9, .2), "#f0f0e8")
    canvas.cover("#a8a498", (canvas.noise(12) - 1.1) * 9)
    return canvas.weathered(1.1)


def sprites():
    return {
        "lines": lines(), "platform_1": roundel("1"), "platform_2": roundel("2"), "way_down": way_down(),
        "train_door": train_door(), "stand": shop_window("", lit=True, seed=4),
        "advert_0": advert(1, ("#c8402c", "#f0b040", "#702018")),
        "advert_1": advert(2, ("#206890", "#80d0d8", "#f0e8c0")), "advert_2": advert(3, ("#385828", "#b8c860", "#e8e0b0"))}
