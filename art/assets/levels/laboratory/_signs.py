"""What is read in the laboratory: instruments, doors, rules, records, and what was pinned beside them."""
import numpy as np

from kit.level.canvas import BLOCK, NARROW, SERIF, Canvas
from kit.street.notices import gauge, listing, missed, note, warning
from kit.street.sprites import sign

SCREEN_GREEN, SCREEN_RED, SCREEN_BLUE = "#58ffb0", "#ff5040", "#78c8ff"
PAPER, INK, GREEN, RED, CREAM = "#b4b4a4", "#24282a", "#24443e", "#8c241c", "#c4c4b4"
NOTICES = (                             # what hangs on walls, in groups of its own making
    "rules_airlock", "missed_intern", "warning_biological", "note_count", "rota_night", "consent", "warning_gas", "chart_growth",
    "missed_patient", "rules_visitors", "note_hears", "theatre_list", "warning_teeth", "note_drains", "menu", "missed_keeper")


def numeral(text, ground="#8c2018", ink="#c8c8bc", size=(112, 112)):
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
    canvas = Canvas(144, 208, "#5c686a")
    canvas.fade((.05, .03, .95, .97), "#20282c", "#5c6c70")
    for shelf in np.arange(.05, .9, .185):
        canvas.rect((.05, shelf - .012, .95, shelf), "#7c8886")
        x = .08
        while x < .88:
            width, height = canvas.rng.uniform(.05, .13), canvas.rng.uniform(.05, .14)
            liquid = canvas.rng.choice(("#48988a", "#8c3428", "#a08848", "#a8b0ac", "#587084"))
            canvas.rect((x, shelf, x + width, shelf + height), "#849492")
            canvas.rect((x + .01, shelf, x + width - .01, shelf + height * canvas.rng.uniform(.4, .85)), liquid)
            x += width + canvas.rng.uniform(.01, .06)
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
    canvas = Canvas(96, 64, "#70787a")
    for y in np.arange(.14, .9, .12):
        canvas.rect((.08, y, .92, y + .07), "#1a1d20")
    canvas.frame((0, 0, 1, 1), "#4c5254", 2)
    return canvas.weathered(.8)


def keypad():
    canvas = Canvas(48, 72, "#2a2e33")
    canvas.rect((.15, .72, .85, .9), SCREEN_RED)
    for x in (.18, .42, .66):
        for y in (.12, .27, .42, .57):
            canvas.rect((x, y, x + .16, y + .1), "#b8bcc0")
    return canvas.weathered(.5)


def keys():
    canvas = Canvas(112, 36, "#24282a")
    for row, y in enumerate((.08, .32, .56, .78)):
        for x in np.arange(.02 + row * .008, .95, .066):
            canvas.rect((x, y, x + .052, y + .17), "#a0a298" if canvas.rng.random() < .85 else "#6c6e68")
    return canvas.weathered(.8)


def report(has_chart):
    """A page of somebody's case."""
    canvas = Canvas(72, 96, PAPER, seed=has_chart)
    canvas.line([(.08, .92), (.6, .92)], INK, 2.4)
    if has_chart:
        canvas.frame((.1, .44, .9, .84), INK, 1)
        x = np.linspace(.12, .88, 20)
        canvas.line(list(zip(x, .48 + (x - .1) ** 3 * .55)), "#a02818", 2)
    else:
        canvas.rect((.66, .68, .92, .94), "#545c5c")
        canvas.oval((.72, .74, .86, .91), "#a08468")
    for y in np.arange(.08, .42 if has_chart else .64, .06):
        canvas.line([(.08, y), (canvas.rng.uniform(.6, .92), y)], "#5c605c", 1)
    canvas.cover("#5c1810", (canvas.noise(12) - 1.3) * 2)
    return canvas.weathered(.9)


def record_box():
    canvas = Canvas(112, 96, "#6c6450")
    canvas.rect((.24, .36, .76, .74), PAPER)
    canvas.text("CLOSED", (.3, .56, .7, .7), RED, BLOCK)
    canvas.text("1-62", (.36, .41, .64, .52), INK, NARROW)
    canvas.oval((.4, .8, .6, .92), "#1c1a16")
    canvas.frame((0, 0, 1, 1), "#3c3628", 3)
    return canvas.weathered(1.2)


def folders():
    """In a box, seen from above."""
    canvas = Canvas(112, 80, "#2c2820")
    for x in np.arange(.02, .97, .042):
        canvas.rect((x, .03, x + .03, .97), canvas.rng.choice(("#a89c74", "#948c74", "#8c6c54", "#6c7c78", PAPER)))
    return canvas.weathered(.8)


def cage(state=None):
    """Wire before straw; what was in there, or has left."""
    canvas = Canvas(144, 120, "#0e0f0e", seed=len(state or ""))
    canvas.fade((0, 0, 1, .32), "#6c5c34", "#1c1810")
    for _ in range(46):
        x, y, lean = canvas.rng.uniform((0, .02, -.1), (1, .26, .1))
        canvas.line([(x, y), (x + lean, y + .05)], canvas.rng.choice(("#94804c", "#584824")), 1.4)
    if state == "inmate":
        canvas.oval((.24, .1, .78, .5), "#1c1614")
        canvas.oval((.16, .3, .42, .62), "#201a18")
        for x in (.24, .33):
            canvas.disc(x, .48, .022, "#d8b040")
    bars = np.arange(.06, .99, .073)
    for number, x in enumerate(bars):
        bend = .11 * np.exp(-((x - .55) / .12) ** 2) * np.sign(x - .55) if state == "burst" else 0
        canvas.line([(x, 0), (x + bend, .3), (x + bend * 1.3, .5), (x + bend, .72), (x, 1)], "#7c847f", 2)
    for y in (.03, .36, .68, .97):
        if state != "burst" or y in (.03, .97):
            canvas.line([(0, y), (1, y)], "#8c948f", 2.6)
    if state == "burst":
        canvas.cover("#5c1410", (canvas.noise(9) - .9) * 2)
    return canvas.weathered(.8)


def blood_bank():
    """Bags on wire shelves; whole rows are gone."""
    canvas = Canvas(176, 256, "#8c9c9c")
    canvas.fade((0, 0, 1, 1), "#64787c", "#b0c0c0")
    for shelf in (.04, .23, .42, .61, .80):
        for x in np.arange(.05, .9, .118):
            if canvas.rng.random() < .62:
                colour = canvas.rng.choice(("#5c1410", "#6c1c14", "#4c0e0c", "#9c7c3c"))
                canvas.polygon([(x, shelf + .02), (x - .005, shelf + .12), (x + .03, shelf + .15), (x + .07, shelf + .15),
                                (x + .1, shelf + .12), (x + .095, shelf + .02)], colour)
                canvas.rect((x + .02, shelf + .05, x + .075, shelf + .10), "#c4c4b8")
        canvas.rect((0, shelf, 1, shelf + .014), "#3c484a")
    canvas.cover("#4c1410", (canvas.noise(10, 5) - 1.5) * 1.4)
    return canvas.weathered(.5)


def locker(name):
    """A narrow door with slots and a name."""
    canvas = Canvas(96, 224, "#4c6460", seed=len(name))
    for x0, x1 in ((.05, .95),):
        canvas.frame((x0, .02, x1, .98), "#24302e", 2.4)
        canvas.frame((x0 + .03, .03, x1 - .03, .97), "#6c8680", 1)
    for y in (.84, .87, .9, .08, .11):
        canvas.rect((.24, y, .76, y + .012), "#101614")
    canvas.rect((.24, .7, .76, .76), PAPER)
    canvas.text(name, (.28, .71, .72, .75), INK, NARROW)
    canvas.rect((.82, .42, .9, .52), "#20282a")
    canvas.cover("#5c4030", (canvas.noise(5) - 1.5) * 3)
    return canvas.weathered(1.2)


def wall_chart():
    """How they grow: five outlines, each less of a man."""
    canvas = Canvas(176, 120, "#a8a894")
    canvas.text("STAGES", (.06, .84, .4, .95), INK, BLOCK)
    for number, x in enumerate((.1, .28, .46, .64, .84)):
        tall, wide, bent = .52 + number * .025, .045 + number * .011, number * .012
        shade = ("#4c6460", "#54605a", "#6c5c48", "#7c4434", "#8c2418")[number]
        canvas.oval((x - .03 + bent * 2, .1 + tall - .02, x + .03 + bent * 2.4, .1 + tall + .1), shade)
        canvas.polygon([(x - wide, .1 + tall), (x + wide + bent, .1 + tall), (x + wide * .7, .36), (x - wide * .7, .36)], shade)
        for side in (-1, 1):
            canvas.line([(x + side * wide * .5, .38), (x + side * wide * .7, .1)], shade, 6)
            canvas.line([(x + side * wide, .08 + tall), (x + side * (wide + .03), .34 - number * .03)], shade, 4)
    canvas.line([(.72, .06), (.96, .8)], "#a02818", 3)
    canvas.frame((0, 0, 1, 1), "#3c3c34", 3)
    return canvas.weathered(1.1)


def plates():
    """Where things are, and what must not be done."""
    def door(text, ground=GREEN, size=(256, 60)):
        return sign(text, ground, CREAM, size=size)

    return {
        "plate_airlock": door("AIRLOCK 1"), "plate_cells": door("WARD  1-14"), "plate_scrub": door("SCRUB ROOM"),
        "plate_tanks": door("CULTURES  >"), "plate_theatre": door("THEATRE"), "plate_plant": door("PLANT"),
        "plate_blood": door("BLOOD BANK", RED), "plate_surface": door("SURFACE  >", "#24583c"),
        "plate_changing": door("SUITS  ON  HERE"),
        "plate_quarantine": sign("QUARANTINE\nNOBODY LEAVES", "#a08428", "#181614", size=(256, 104)),
        "plate_shower": sign("SHOWER\n3 MINUTES", "#24486c", CREAM, size=(192, 104)),
        "plate_observed": sign("YOU ARE OBSERVED", CREAM, INK, size=(288, 56)),
        "plate_days": sign("DAYS SINCE\nESCAPE     0", GREEN, CREAM, size=(224, 104)),
        "plate_vessel": sign("MOTHER", "#181c1e", "#c4b890", SERIF, size=(256, 80)),
        "plate_silence": sign("SILENCE", "#181614", "#ffc890", SERIF, halo="#a05820", size=(256, 72))}


def papers():
    return {
        "warning_biological": warning("LIVING\nTISSUE"), "warning_gas": warning("NERVE GAS\nAT ALARM", RED, CREAM),
        "warning_teeth": warning("KEEP HANDS\nOFF THE GLASS"), "warning_volts": warning("400 VOLTS"),
        "warning_pressure": warning("UNDER\nPRESSURE", "#a8482c"),
        "rules_airlock": listing("TO LEAVE", ["SHOWER|1", "BURN YOUR SUIT|2", "SHOWER|3", "WAIT|9 H", "SHOW YOUR EYES|4"],
                                 font=BLOCK),
        "rules_visitors": listing("VISITORS", ["DO NOT KNOCK", "DO NOT ANSWER", "DO NOT SAY NAMES", "15 MINUTES"]),
        "rota_night": listing("NIGHT WATCH", ["MON|2", "TUE|2", "WED|1", "THU|1", "FRI|0"]),
        "theatre_list": listing("THEATRE", ["CELL 3|8.00", "CELL 9|9.30", "CELL 12|11.00", "DR. LIU|14.00"], ink="#5c1a14"),
        "menu": listing("CANTEEN", ["SOUP|FREE", "MEAT|FREE", "WHOSE?|ASK"]),
        "consent": listing("CONSENT", ["I WAS TOLD NOTHING", "I AGREE TO ALL OF IT", "NAME|X", "PAID|200"], font=SERIF),
        "note_count": note("14 CELLS\n15 VOICES"), "note_hears": note("SHE\nHEARS US\nDRAIN IT"),
        "note_drains": note("NOT IN THE\nDRAINS\nAGAIN!"),
        "missed_intern": missed("OUR INTERN", 11), "missed_patient": missed("CELL SEVEN", 12),
        "missed_keeper": missed("THE KEEPER", 14),
        "chart_growth": report(True), "gauge_low": gauge(.15), "gauge_high": gauge(.97)}


def sprites():
    return {
        "nine": numeral("9", "#a8aca4", "#8c1c14", (224, 256)), "biohazard": biohazard(),
        **{f"cell_{number}": numeral(str(number)) for number in range(1, 9)},
        "heartbeat": heartbeat(), "helix": helix(), "alert": alert(), "server": server(), "shelves": shelves(),
        "ribs": x_ray(0), "skull": x_ray(1), "observers": observers(), "vent": vent(), "keypad": keypad(),
        "keys": keys(), "report": report(False), "chart": report(True), "record_box": record_box(), "folders": folders(),
        "cage": cage(), "cage_burst": cage("burst"), "cage_inmate": cage("inmate"), "blood_bank": blood_bank(),
        "stages": wall_chart(), **{f"locker_{name.lower()}": locker(name) for name in ("VOSS", "LIU", "IVANOV", "GUEST")},
        **plates(), **papers()}
