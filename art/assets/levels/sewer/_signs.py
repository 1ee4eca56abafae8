"""What is written in the sewer: by the waterworks, by those who hid here, and by those who miss them."""
import numpy as np

from kit.level.canvas import NARROW, Canvas
from kit.level.surfaces import METAL_TAG, sprite
from kit.street.notices import listing, missed, note, warning
from kit.street.sprites import poster, sign

ENAMEL, CREAM, INK, RED = "#243444", "#c8c2a8", "#1c1a18", "#8c2418"
NOTICES = {
    "trunk": ("notice_tides", "warning_gas", "notice_watch", "poster_boil"),
    "refuge": ("note_nine", "missed_mother", "drawing", "notice_rations", "missed_twins", "note_boil"),
    "weir": ("warning_depth", "section", "note_shaft", "missed_diver"),
    "basins": ("notice_pools", "warning_scraper", "poster_hands", "note_water"),
    "pumps": ("notice_pumps", "warning_start", "missed_engineer", "note_quiet")}


def flood_staff():
    """As high as a door, with the marks of the worst years."""
    canvas = Canvas(64, 400, CREAM, seed=3)
    for number, y in enumerate(np.arange(0, 1, .05)):
        canvas.rect((0 if number % 2 else .5, y, .5 if number % 2 else 1, y + .025), INK)
        if number % 4 == 0:
            canvas.text(str(number // 4), (.56, y + .03, .94, y + .075), INK)
    for year, y in (("1954", .47), ("1998", .76)):
        canvas.rect((0, y, 1, y + .05), RED)
        canvas.text(year, (.08, y + .008, .92, y + .042), CREAM)
    return canvas.weathered(1.6)


def section():
    """The plan of the works. Somebody has crossed out what is lost, and marked where she sleeps."""
    canvas = Canvas(288, 160, "#a8a48c", seed=4)
    canvas.text("WORKS 4 - SECTION", (.05, .85, .6, .95), INK, NARROW)
    for box in ((.05, .4, .34, .54), (.36, .3, .52, .64), (.58, .26, .9, .5), (.66, .56, .86, .8)):
        canvas.frame(box, ENAMEL, 3)
    canvas.line([(.05, .47), (.9, .4)], "#5c7080", 5)
    for x, y in ((.19, .47), (.44, .47), (.72, .38)):
        for way in (-1, 1):
            canvas.line([(x - .03, y - .06 * way), (x + .03, y + .06 * way)], RED, 3.5)
    canvas.oval((.7, .6, .82, .76), RED)
    canvas.text("HER", (.725, .645, .795, .715), CREAM)
    canvas.frame((0, 0, 1, 1), "#4c4638", 5)
    return canvas.weathered(1.3)


def drawing():
    """By a child, who has seen her."""
    canvas = Canvas(128, 104, "#bcb6a0", seed=6)
    canvas.oval((.34, .36, .66, .68), "#2c2a30")
    canvas.oval((.43, .24, .57, .42), "#2c2a30")
    for side in (-1, 1):
        for y, reach in ((.62, .84), (.54, .66), (.44, .42), (.36, .2)):
            canvas.line([(.5 + side * .1, y), (.5 + side * .3, y + .14), (.5 + side * .42, reach - .12)], "#2c2a30", 2.6)
        canvas.disc(.5 + side * .035, .32, .016, "#b02c1c")
    for x, tall in ((.1, .2), (.19, .16), (.86, .12)):
        canvas.line([(x, .04), (x, tall)], "#4c6c8c", 3)
        canvas.disc(x, tall + .03, .028, "#b8845c")
    return canvas.weathered(.9)


def tallies():
    canvas = Canvas(224, 96, "#2e2b29", seed=7)
    for number in range(31):
        x, y = .05 + number % 15 * .058 + number % 15 // 5 * .02, .68 - number // 15 * .31
        canvas.line([(x, y), (x + canvas.rng.normal() * .005, y + .22)], "#c4c0b0", 2.6)
        if number % 5 == 4:
            canvas.line([(x - .25, y + .03), (x + .02, y + .19)], "#c4c0b0", 2.6)
    return canvas.weathered(.8)


def switchboard():
    canvas = Canvas(176, 304, "#4c5850", seed=8)
    for row, y in enumerate((.78, .56)):
        for x in (.2, .5, .8):
            canvas.disc(x, y, .105, "#1c1e1c")
            canvas.disc(x, y, .09, "#c4bda4")
            turn = canvas.rng.uniform(-2, -1.2) if row else canvas.rng.uniform(-1, 2)
            canvas.line([(x, y), (x + np.sin(turn) * .07, y + np.cos(turn) * .045)], RED, 2.4)
    for x in (.14, .38, .62):
        canvas.rect((x, .24, x + .2, .42), "#1a1c1a")
        canvas.rect((x + .07, .26, x + .13, .34), "#a03020")
    canvas.rect((.1, .08, .9, .17), "#b89830")
    canvas.text("6000 V", (.3, .1, .7, .15), INK)
    canvas.frame((0, 0, 1, 1), "#20241f", 5)
    return canvas.weathered(1.4)


def fuses():
    """Porcelain, in rows, and a main switch. One has been taken, and one was never found."""
    canvas = Canvas(150, 230, "#2c3230", seed=11)
    for row, y in enumerate((.74, .54, .34)):
        canvas.rect((.08, y - .012, .92, y + .15), "#171a19")
        for column in range(5):
            x = .11 + column * .16
            if (row, column) in ((0, 3), (1, 1)):
                for end in (.01, .105):
                    canvas.rect((x + .035, y + end, x + .095, y + end + .022), "#b08848")
            else:
                canvas.rect((x, y, x + .13, y + .138), "#d0cab8")
                canvas.disc(x + .065, y + .072, .034, "#8c2418" if row == 2 else "#6c6858")
    canvas.rect((.1, .07, .46, .26), "#b89830")
    canvas.text("MAINS\nTRUNK 4", (.12, .09, .44, .24), INK)
    canvas.rect((.58, .06, .84, .27), "#101211")
    canvas.rect((.66, .14, .76, .30), RED)
    canvas.frame((0, 0, 1, 1), "#191d1b", 4)
    return canvas.weathered(.8)


def sprites():
    small = (112, 112)
    return {
        "trunk": sign("TRUNK SEWER 4", ENAMEL, CREAM, size=(360, 56)),
        "basins": sign("SETTLING BASINS", ENAMEL, CREAM, size=(360, 56)),
        "pumps": sign("PUMP HALL", ENAMEL, CREAM, size=(280, 56)),
        "weir": sign("WEIR CHAMBER", ENAMEL, CREAM, size=(320, 56)),
        "way_up": sign("<  SHAFT 7  TO THE STREET", "#2c5040", CREAM, size=(420, 56)),
        "gas": sign("DANGER - GAS\nNO OPEN FLAME", "#a88820", INK, size=(176, 96)),
        "no_swimming": sign("DEEP WATER\nHOLD THE RAIL", CREAM, RED, size=(200, 104)),
        **{f"outfall_{number}": sign(str(number), CREAM, ENAMEL, size=(80, 60)) for number in (12, 13, 14)},
        **{f"pump_{number}": sign(str(number), CREAM, RED, size=small) for number in (1, 2, 3, 4)},
        **{f"pool_{number}": sign(f"POOL {number}", ENAMEL, CREAM, size=(176, 56)) for number in (1, 2, 3, 4)},
        "warning_gas": warning("TEST\nTHE AIR"), "warning_depth": warning("4 METRES\nDEEP"),
        "warning_scraper": warning("SCRAPER\nSTARTS ALONE"), "warning_start": warning("6000 VOLTS", "#a8482c"),
        "notice_tides": listing("HIGH WATER", ("MON|4.10", "TUE|4.55", "WED|5.40", "THU|6.25", "FRI|NEVER")),
        "notice_watch": listing("WATCH", ("NURSE|22.00", "DRIVER|0.00", "COOK|2.00", "TWINS|4.00", "DRIVER|GONE"), ink="#5c1c14"),
        "notice_rations": listing("EACH A DAY", ("RICE|1 CUP", "BEANS|1/2", "CANDLE|1/4", "BULLETS|2")),
        "notice_pools": listing("POOLS", ("1|FOUL", "2|FOUL", "3|DRAINED", "4|MOVES")),
        "notice_pumps": listing("ENGINES", ("1|RUNS", "2|SEIZED", "3|WEBBED", "4|DON'T")),
        "note_nine": note("NINE OF\nUS LEFT"), "note_boil": note("BOIL IT\nTWICE"),
        "note_shaft": note("WENT UP\nSHAFT 7\nFOLLOW"),
        "note_water": note("THE WATER\nLOOKS\nBACK"), "note_quiet": note("TAKE OFF\nYOUR\nSHOES"),
        "missed_mother": missed("MOTHER", 4), "missed_twins": missed("THE TWINS", 9), "missed_diver": missed("DIVER 2", 14),
        "missed_engineer": missed("ENGINEER 3", 21),
        "poster_boil": poster("BOIL WATER", "#b4ac90", "#2c4858"), "poster_hands": poster("WASH HANDS", "#3c5460", "#c4a468"),
        "flood_staff": flood_staff(), "section": section(), "drawing": drawing(), "tallies": tallies(),
        "switchboard": switchboard(), "fuses": fuses()}


def plate(site, name, width, height, x=0.0, y=0.0, roll=0.0):
    """On a wall that faces -z, its lower edge at y."""
    with site.at(x, y, roll=roll):
        site.panel(-width / 2, width / 2, 0, height, -.07, sprite(name, METAL_TAG))


def pinned(site, place, x=0.0, y=1.7):
    """The papers of one place, side by side on a wall that faces -z."""
    for number, name in enumerate(NOTICES[place]):
        with site.at(x + number * 1.2, y + site.rng.uniform(-.2, .2), -.04 - number * .006, roll=site.rng.normal() * 4):
            site.panel(-.5, .5, 0, .86 if name in ("drawing", "section") else 1.3, 0, sprite(name))
