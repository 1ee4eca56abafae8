"""What can be read in the subway, and what is only painted: doors, adverts, the fronts of machines and cases."""
import numpy as np

from kit.level.canvas import BLOCK, NARROW, SERIF, SPRAYED, Canvas
from kit.street.notices import gauge, listing, missed, note, warning
from kit.street.sprites import cross, shop_window, sign

GREEN, IVORY, YELLOW, INK, RED = "#143c3c", "#c8c0a4", "#b08428", "#16191a", "#8c241c"
LINES = {"HARBOUR": YELLOW, "RIVER": "#9c3828", "HILLS": "#3c7c54", "RING": "#34688c"}


def lines():
    """Four lines that meet here, and their stations; somebody has crossed out where not to go."""
    canvas = Canvas(320, 208, "#8c8876")
    for number, (name, colour) in enumerate(LINES.items()):
        y = .14 + number * .19
        path = [(.05, y), (.3, y), (.42, .47), (.58, .47), (.72, .84 - y), (.95, .84 - y)]
        canvas.line(path, colour, 7)
        for x, height in ((.12, y), (.22, y), (.8, .84 - y), (.9, .84 - y)):
            canvas.disc(x, height, .016, "#e0dcc8")
        canvas.text(name, (.06, y + .035, .2, y + .085), INK, NARROW)
    canvas.oval((.43, .39, .57, .55), INK)
    canvas.oval((.445, .41, .555, .53), "#e0dcc8")
    canvas.text("YOU ARE HERE", (.36, .57, .64, .63), RED, NARROW)
    for x, y in ((.12, .14), (.8, .32), (.9, .51), (.22, .71), (.8, .7)):
        canvas.line([(x - .03, y - .045), (x + .03, y + .045)], RED, 4)
        canvas.line([(x - .03, y + .045), (x + .03, y - .045)], RED, 4)
    canvas.rect((0, .9, 1, 1), GREEN)
    canvas.text("PLAN OF THE LINES", (.2, .92, .8, .98), IVORY)
    return canvas.weathered(.6)


def roundel(text):
    canvas = Canvas(144, 144, GREEN, seed=ord(text))
    canvas.disc(.5, .5, .43, YELLOW)
    canvas.disc(.5, .5, .36, IVORY)
    canvas.text(text, (.3, .27, .7, .73), INK, BLOCK)
    return canvas.weathered(1)


def station_name():
    """Enamel, with a bar in the colour of the line."""
    canvas = Canvas(448, 104, IVORY, seed=3)
    canvas.rect((0, 0, 1, .2), YELLOW)
    canvas.text("MARKET HALL", (.06, .34, .94, .84), INK, BLOCK)
    canvas.frame((0, 0, 1, 1), "#2c2c28", 4)
    canvas.cover("#3c2c20", (canvas.noise(9, 2) - 1.5) * 3)
    return canvas.weathered(1.2)


def pointer(text, way, ground=GREEN, ink=IVORY):
    """Words and an arrow, which points left, right or down."""
    canvas = Canvas(272, 64, ground, seed=len(text))
    x, tips = (.9, 1) if way == ">" else (.1, -1)
    if way == "v":
        canvas.polygon([(.1, .14), (.04, .5), (.085, .5), (.085, .86), (.115, .86), (.115, .5), (.16, .5)], ink)
    else:
        canvas.polygon([(x + .06 * tips, .5), (x, .16), (x, .4), (x - .07 * tips, .4), (x - .07 * tips, .6), (x, .6), (x, .84)],
                       ink)
    canvas.text(text, (.05, .24, .78, .76) if way == ">" else (.22, .24, .95, .76), ink, BLOCK)
    return canvas.weathered(1)


def departures():
    """Flaps that fell for the last time on a Monday night."""
    canvas = Canvas(448, 176, "#101314", seed=11)
    rows = ("23:28", "HARBOUR", "CANCELLED"), ("23:34", "RIVER", "CANCELLED"), ("23:40", "HARBOUR", "ON TIME"), \
           ("23:41", "RING", "NO STAFF"), ("--:--", "HI LS", "- - - -")
    canvas.text("DEPARTURES", (.04, .87, .4, .96), YELLOW, BLOCK)
    for row, words in enumerate(rows):
        top = .81 - row * .16
        for (x0, x1), text in zip(((.04, .19), (.24, .56), (.62, .95)), words):
            canvas.rect((x0 - .012, top - .125, x1 + .012, top), "#1e2324")
            width = (x1 - x0) * min(1, len(text) / (5, 8, 9)[int(x0 > .2) + int(x0 > .6)])
            canvas.text(text, (x0, top - .1, x0 + width, top - .025), "#e0b860" if "TIME" in text else "#b8b4a0", BLOCK)
            canvas.line([(x0 - .012, top - .062), (x1 + .012, top - .062)], "#101314", 1.2)
    return canvas.weathered(.4)


def train_door():
    canvas = Canvas(96, 176, "#7c6428")
    canvas.rect((0, .4, 1, 1), "#8c8874")
    canvas.rect((0, .32, 1, .4), "#1c3434")
    for x in (.08, .56):
        canvas.fade((x, .47, x + .36, .93), "#0c1216", "#30424c")
        canvas.frame((x, .47, x + .36, .93), "#24282a", 3)
    canvas.line([(.5, 0), (.5, 1)], "#14181a", 3)
    canvas.text("MIND THE GAP", (.1, .425, .9, .455), IVORY, NARROW)
    canvas.cover("#2c2018", (canvas.noise(10, 3) - .9) * 1.2)
    canvas.frame((0, 0, 1, 1), "#282c2c", 4)
    return canvas.weathered(1.2)


def cab_door():
    canvas = Canvas(80, 176, "#54503c")
    canvas.fade((.2, .5, .8, .92), "#0c1216", "#2c3c44")
    canvas.frame((.2, .5, .8, .92), "#1c2020", 3)
    canvas.rect((.78, .34, .86, .44), "#a89c80")
    canvas.text("STAFF", (.24, .38, .7, .43), IVORY, NARROW)
    canvas.frame((0, 0, 1, 1), "#1c1e1e", 4)
    return canvas.weathered(1.3)


def windscreen(is_smashed):
    canvas = Canvas(96, 96, "#000000", seed=is_smashed + 4)
    canvas.fade((0, 0, 1, 1), "#10181c", "#3c4c54")
    canvas.polygon([(0, .3), (1, .8), (1, 1), (0, .56)], "#506068")
    if is_smashed:
        canvas.polygon([(.3, .3), (.36, .6), (.6, .72), (.74, .5), (.66, .24), (.46, .36)], "#060809")
        for turn in np.linspace(0, 2 * np.pi, 15):
            reach = canvas.rng.uniform(.25, .6)
            canvas.line([(.52, .48), (.52 + np.sin(turn) * reach, .48 + np.cos(turn) * reach)], "#9cacb0", 1)
        canvas.disc(.3, .3, .07, "#4c1410")
        canvas.line([(.3, .3), (.32, .02)], "#4c1410", 4)
    canvas.frame((0, 0, 1, 1), "#16191a", 5)
    return canvas.weathered(.7)


def destination(text, ink="#ffc060"):
    canvas = Canvas(208, 48, "#0c0e0e", seed=2)
    canvas.text(text, (.05, .2, .95, .8), ink, BLOCK)
    return canvas.weathered(.3)


def advert(seed, colours, headline, motif):
    """Sold something once; half of it has been torn off since."""
    canvas = Canvas(168, 232, colours[0], seed=seed)
    canvas.fade((0, 0, 1, 1), colours[0], colours[1])
    motif(canvas, colours[2])
    canvas.rect((0, .05, 1, .21), colours[2])
    canvas.text(headline, (.07, .08, .93, .18), colours[1], SERIF)
    torn = canvas.noise(16) - 1.25
    canvas.cover("#8c8674", torn * 9)
    canvas.cover("#54503f", (torn - .25) * 9)
    return canvas.weathered(1.2)


def _ship(canvas, ink):
    canvas.rect((0, .21, 1, .4), "#2c4c58")
    canvas.polygon([(.1, .44), (.18, .33), (.84, .33), (.94, .47)], ink)
    for deck in range(3):
        canvas.rect((.2 + deck * .04, .45 + deck * .06, .78 - deck * .05, .49 + deck * .06), IVORY)
    canvas.rect((.42, .63, .52, .74), RED)
    canvas.disc(.76, .84, .08, "#d0a050")


def _bottle(canvas, ink):
    for x, tall in ((.3, .5), (.5, .64), (.7, .5)):
        canvas.rect((x - .08, .24, x + .08, .24 + tall * .7), ink)
        canvas.rect((x - .03, .24, x + .03, .24 + tall), ink)
        canvas.rect((x - .08, .34, x + .08, .46), IVORY)


def _smile(canvas, ink):
    canvas.oval((.18, .36, .82, .92), "#b08c70")
    canvas.polygon([(.16, .7), (.3, .95), (.7, .95), (.84, .7), (.66, .84), (.34, .84)], ink)
    for x in (.37, .63):
        canvas.disc(x, .68, .035, INK)
        canvas.line([(x - .06, .62), (x + .06, .74)], RED, 3)
    canvas.polygon([(.3, .54), (.7, .54), (.6, .44), (.4, .44)], IVORY)
    for x in (.38, .46, .54, .62):
        canvas.line([(x, .44), (x, .54)], INK, 1.5)


def _tower(canvas, ink):
    for x, wide, tall in ((.12, .16, .4), (.34, .2, .62), (.6, .14, .5), (.78, .14, .34)):
        canvas.rect((x, .21, x + wide, .21 + tall), ink)
        for y in np.arange(.26, .18 + tall, .06):
            canvas.line([(x + .03, y), (x + wide - .03, y)], "#c89c50", 2.5)


def ticket_machine():
    canvas = Canvas(128, 224, "#3c5450")
    canvas.rect((.08, .6, .92, .94), "#0c1614")
    canvas.text("SELECT", (.14, .84, .6, .9), "#ffc868", BLOCK)
    for row in range(4):
        canvas.rect((.14, .64 + row * .045, .58, .67 + row * .045), "#d89c40")
        canvas.disc(.76, .655 + row * .045, .035, "#d8d0b0")
    canvas.rect((.14, .42, .46, .54), "#1c2424")
    for x in range(3):
        for y in range(4):
            canvas.rect((.56 + x * .11, .4 + y * .04, .64 + x * .11, .43 + y * .04), "#a8a490")
    canvas.rect((.14, .16, .86, .32), "#141a1a")
    canvas.text("TICKETS HERE", (.18, .33, .82, .37), IVORY, NARROW)
    canvas.rect((.06, .02, .94, .1), YELLOW)
    return canvas.weathered(.9)


def gate_front():
    """A red cross and a slot that has had its last ticket."""
    canvas = Canvas(64, 160, "#5c6462", seed=8)
    canvas.rect((.14, .7, .86, .95), "#101414")
    canvas.line([(.3, .75), (.7, .9)], "#d83c2c", 7)
    canvas.line([(.3, .9), (.7, .75)], "#d83c2c", 7)
    canvas.rect((.2, .56, .8, .6), "#0c0e0e")
    canvas.rect((0, .04, 1, .12), YELLOW)
    canvas.frame((.06, .16, .94, .5), "#303634", 2)
    return canvas.weathered(1.3)


def news_rack():
    """Papers in rows. All say the same."""
    canvas = Canvas(320, 160, "#241c16", seed=6)
    for row in range(3):
        for column in range(9):
            x, y = .012 + column * .11, .05 + row * .32
            if canvas.rng.random() < .86:
                paper = canvas.rng.choice(("#a8a490", "#b4a884", "#8c4434", "#3c5c64", "#a88838"))
                canvas.rect((x, y, x + .096, y + .25), paper)
                canvas.rect((x + .01, y + .19, x + .086, y + .235), "#241c1c")
                canvas.rect((x + .02, y + .05, x + .076, y + .16), "#5c5448")
        canvas.rect((0, row * .32 + .01, 1, row * .32 + .05), "#5c4830")
    return canvas.weathered(.8)


def grille(words, is_open):
    """Brass bars before somebody's counter."""
    canvas = Canvas(208, 136, "#000000", seed=len(words))
    canvas.fade((0, 0, 1, 1), *(("#8c5c2c", "#d8a860") if is_open else ("#0c1012", "#1c2628")))
    if is_open:
        canvas.oval((.42, .42, .56, .68), "#2c1c14")            # whoever sits there does not look up
        canvas.polygon([(.28, 0), (.32, .36), (.49, .46), (.66, .36), (.72, 0)], "#2c1c14")
        canvas.rect((.74, .36, .94, .9), "#6c4824")
    for x in np.arange(.03, 1, .047):
        canvas.line([(x, .18), (x, 1)], "#6c5428", 2.4)
    canvas.line([(0, .56), (1, .56)], "#6c5428", 3)
    canvas.rect((.36, .0, .64, .17), "#0c0a08")
    canvas.rect((.16, .78, .84, .95), GREEN if is_open else RED)
    canvas.text(words, (.2, .81, .8, .92), IVORY, BLOCK)
    canvas.frame((0, 0, 1, 1), "#4c3c20", 5)
    return canvas.weathered(.6)


def case(colour, trim):
    """The front of something that was too heavy to run with."""
    canvas = Canvas(96, 112, colour, seed=len(trim))
    for x in np.arange(.12, .92, .13):
        canvas.line([(x, .06), (x, .94)], trim, 2.5)
    canvas.frame((.02, .02, .98, .98), "#141414", 3)
    canvas.rect((.3, .56, .7, .76), "#b0a890")
    canvas.text("HARBOUR", (.34, .62, .66, .7), RED, NARROW)
    return canvas.weathered(1.3)


def plush():
    """The cloth of the seats, in the colours of the line, sat through in the middle."""
    canvas = Canvas(96, 72, "#1f3c3c", seed=16)
    for x in np.arange(.06, 1, .17):
        for y in np.arange(.1, 1, .22):
            canvas.polygon([(x, y + .07), (x + .05, y), (x, y - .07), (x - .05, y)], "#8c6c30")
            canvas.disc(x + .085, y + .11, .014, "#8c4434")
    canvas.cover("#4c4838", canvas.noise(16) * .35 + .2)
    return canvas.weathered(1.1)


def mosaic():
    """The first train to the harbour, in ten thousand small stones."""
    canvas = Canvas(128, 60, "#2c5058", seed=17)
    canvas.fade((0, .3, 1, 1), "#c08c48", "#24444c")
    canvas.disc(.72, .5, .13, "#d8b468")
    for turn in np.linspace(.1, np.pi - .1, 9):
        x, y = np.cos(turn), np.sin(turn)
        canvas.line([(.72 + x * .16, .5 + y * .32), (.72 + x * .5, .5 + y)], "#a87c40", 1.6)
    canvas.fade((0, 0, 1, .36), "#142c34", "#2c5c60")
    for y in (.08, .18, .28):
        for x in np.arange(.45 + y * .3, 1, .11):
            canvas.line([(x, y), (x + .05, y + .03)], "#7c9c90", 1.2)
    for x, high in ((.80, .2), (.88, .28), (.95, .16)):
        canvas.line([(x, .34), (x, .36 + high)], "#1c2424", 1)
        canvas.polygon([(x - .04, .34), (x + .04, .34), (x + .03, .28), (x - .03, .28)], "#1c2424")
    canvas.polygon([(0, .16), (.42, .26), (.42, .72), (0, .92)], "#a87c2c")
    canvas.polygon([(0, .5), (.42, .48), (.42, .68), (0, .82)], "#182c30")
    for x in (.03, .13, .22, .3, .37):
        canvas.rect((x, .52, x + .05, .7), "#d8c088")
    canvas.polygon([(.42, .26), (.5, .3), (.5, .64), (.42, .72)], "#8c6424")
    canvas.disc(.47, .38, .016, "#f0e0b0")
    canvas.line([(0, .12), (.6, .26)], "#14181a", 2)
    canvas.line([(0, .02), (.7, .2)], "#14181a", 2)
    stones = np.kron(canvas.pixels(), np.ones((6, 6, 1)))
    y, x = np.mgrid[:stones.shape[0], :stones.shape[1]]
    tone = np.kron(canvas.rng.uniform(.74, 1.12, (60, 128)), np.ones((6, 6)))
    fallen = np.kron(canvas.noise(5, octaves=2) > 1.75, np.ones((6, 6))) > 0
    stones = stones * (tone * np.where((x % 6 == 0) | (y % 6 == 0), .45, 1))[..., None]
    return np.where(fallen[..., None], (.24, .22, .19), stones) * .8


def hose_cabinet():
    canvas = Canvas(96, 96, RED, seed=12)
    canvas.rect((.1, .1, .9, .78), "#1c2224")
    for radius in (.3, .24, .18, .12):
        canvas.disc(.5, .44, radius, "#8c7c5c" if round(radius * 50) % 2 else "#54482f")
    canvas.text("FIRE", (.3, .82, .7, .94), IVORY, BLOCK)
    canvas.line([(.1, .7), (.5, .3), (.9, .5)], "#9cacb0", 1)
    return canvas.weathered(1)


def telephone():
    canvas = Canvas(72, 96, YELLOW, seed=13)
    canvas.text("HELP", (.16, .8, .84, .94), INK, BLOCK)
    canvas.rect((.16, .1, .84, .74), "#242a2a")
    canvas.line([(.32, .24), (.32, .62)], "#0c0e0e", 9)
    canvas.line([(.34, .2), (.6, .06), (.7, .2)], "#0c0e0e", 2)
    canvas.disc(.64, .52, .09, RED)
    return canvas.weathered(1.1)


def relays():
    """Behind glass, row upon row; a few still think."""
    canvas = Canvas(144, 256, "#2c3432", seed=14)
    for y in np.arange(.05, .92, .078):
        for x in np.arange(.07, .9, .125):
            canvas.rect((x, y, x + .1, y + .055), canvas.rng.choice(("#141a1a", "#1c2424", "#3c3424")))
            canvas.disc(x + .05, y + .042, .014, canvas.rng.choice(("#5c2018", "#204838", "#d8903c", "#20282a")))
    canvas.frame((0, 0, 1, 1), "#5c6460", 5)
    return canvas.weathered(.8)


def chart():
    """Which train is where. All are here."""
    canvas = Canvas(272, 112, "#1c2624", seed=15)
    for y, colour in ((.3, YELLOW), (.62, YELLOW)):
        canvas.line([(.05, y), (.95, y)], colour, 4)
        for x in np.arange(.1, .95, .12):
            canvas.disc(x, y, .014, "#d83828" if .35 < x < .75 else "#38443f")
    canvas.line([(.62, .3), (.74, .62)], YELLOW, 4)
    canvas.text("MARKET HALL", (.4, .72, .7, .84), IVORY, NARROW)
    canvas.text("HARBOUR", (.82, .72, .96, .82), IVORY, NARROW)
    return canvas.weathered(.5)


def milk_glass():
    """A lamp's globe from its foot to its top: brightest round the middle, with dust above and dead flies below."""
    canvas = Canvas(96, 64, "#ffffff", seed=9)
    canvas.fade((0, 0, 1, .42), "#947450", "#fffaf0")
    canvas.fade((0, .62, 1, 1), "#fffaf0", "#b49c7c")
    for x in canvas.rng.random(26):
        canvas.disc(x, abs(canvas.rng.normal()) * .07 + .03, .008, "#3c2c1c")
    return canvas.weathered(.35)


def number(text, ground=IVORY, ink=INK):
    canvas = Canvas(24 * len(text) + 24, 44, ground, seed=len(text))
    canvas.text(text, (.12, .2, .88, .8), ink, BLOCK)
    canvas.frame((0, 0, 1, 1), ink, 2)
    return canvas.weathered(1.3)


def cardboard(text):
    canvas = Canvas(144, 96, "#7c6444", seed=len(text))
    for row, line in enumerate(text.split("\n")):
        canvas.text(line, (.08, .62 - row * .3, .92, .86 - row * .3), INK, SPRAYED)
    return canvas.weathered(1)


def words():
    """Where things are, what must not be done, and what people had to tell each other in the end."""
    return {
        "tickets": sign("TICKETS", "#14201f", "#ffd090", SERIF, halo="#a0641c", size=(288, 72)),
        "kiosk": sign("PAPERS  COFFEE  TOBACCO", "#14201f", "#ffc880", SERIF, halo="#8c5418", size=(400, 56)),
        "lost_property": sign("LOST PROPERTY", GREEN, IVORY, size=(256, 48)),
        "stand_right": sign("STAND ON\nTHE RIGHT", GREEN, IVORY, size=(144, 96)),
        "no_entry": sign("NO ENTRY", RED, IVORY, size=(176, 48)),
        "last_stop": sign("NO PASSENGERS BEYOND THIS POINT", YELLOW, INK, NARROW, size=(352, 44)),
        "closed": sign("STATION CLOSED\nBY ORDER", IVORY, RED, size=(224, 88)),
        "to_trains": pointer("TRAINS", "v"), "way_out": pointer("WAY OUT", "<", YELLOW, INK),
        "to_harbour": pointer("HARBOUR", ">"), "to_river": pointer("RIVER", "<"),
        "live_rail": warning("LIVE RAIL\n750 VOLTS"), "low_roof": warning("STAFF ONLY\nTRAINS RUN", RED, IVORY),
        "no_running": warning("DO NOT RUN\nTHEY HEAR YOU", IVORY, RED),
        "timetable": listing("HARBOUR LINE", ["FIRST TRAIN|5.10", "TO 9.00|EVERY 3", "TO 16.00|EVERY 6", "TO 23.00|EVERY 8",
                                              "LAST TRAIN|23.40"], font=BLOCK),
        "fares": listing("FARES", ["ONE ZONE|2.40", "TWO ZONES|3.60", "CHILDREN|1.20", "DOGS|1.20", "FINE|60.00"]),
        "rules": listing("IN AN EMERGENCY", ["STAY BEHIND THE LINE", "DO NOT HELP THE BITTEN", "SILENCE YOUR PHONE",
                                             "THERE WILL BE A TRAIN"], font=BLOCK),
        "menu": listing("HOT DRINKS", ["COFFEE|1.80", "TEA|1.50", "BROTH|2.20", "WATER|20.00"], "#283432", IVORY),
        "note_train": note("DO NOT\nTAKE THE\nLAST TRAIN", "#86806e", INK), "note_sister": note("MEI, WE ARE\nAT THE\nHARBOUR"),
        "note_gate": note("THEY WAIT\nFOR THE\nGATES"), "missed_0": missed("TOMAS, 7", 4), "missed_1": missed("MRS. HU", 6),
        "missed_2": missed("ANNA W.", 9), "missed_3": missed("JUN, DRIVER", 12), "first_aid": cross("#a8a898", "#2c6a48"),
        "gauge": gauge(.85), "busker": cardboard("WILL PLAY\nFOR FOOD")}


def sprites():
    return {
        "lines": lines(), "platform_1": roundel("1"), "platform_2": roundel("2"), "station_name": station_name(),
        "departures": departures(), "train_door": train_door(), "cab_door": cab_door(), "windscreen": windscreen(False),
        "windscreen_smashed": windscreen(True), "last_train": destination("23:40 HARBOUR"),
        "out_of_service": destination("OUT OF SERVICE", "#8c6c40"),
        "stand": shop_window("", lit=True, seed=4), "ticket_machine": ticket_machine(), "gate_front": gate_front(),
        "news_rack": news_rack(), "grille_open": grille("TICKETS", True), "grille_shut": grille("CLOSED", False),
        "hose_cabinet": hose_cabinet(), "telephone": telephone(), "relays": relays(), "mosaic": mosaic(), "plush": plush(),
        "chart": chart(), "milk_glass": milk_glass(),
        "case_red": case("#5c2a24", "#3c1a18"), "case_blue": case("#2c3c48", "#1c2830"), "case_tan": case("#6c5840", "#4c3c2c"),
        **{f"car_{text}": number(text) for text in ("417", "418", "502")},
        **{f"metre_{text}": number(text, INK, IVORY) for text in ("12.4", "12.5", "12.6")},
        "advert_0": advert(1, ("#28404c", "#c0a878", "#7c2c20"), "SEE THE SEA", _ship),
        "advert_1": advert(2, ("#7c3020", "#d0a858", "#2c2018"), "ORLOV BEER", _bottle),
        "advert_2": advert(3, ("#8c8468", "#c8c0a0", "#2c4c4c"), "WHITER TEETH", _smile),
        "advert_3": advert(4, ("#1c2838", "#5c6c78", "#14181c"), "LIVE HIGHER", _tower), **words()}
