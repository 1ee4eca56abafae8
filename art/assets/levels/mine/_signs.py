"""What is written in the mine: names, numbers, warnings, lists, and chalk on planks."""
import numpy as np

from kit.level.canvas import BLOCK, NARROW, SPRAYED, Canvas
from kit.level.surfaces import IRON, METAL_TAG, sprite
from kit.level.tiles import mix, step
from kit.street.fittings import bar
from kit.street.notices import gauge, listing, missed, note, warning
from kit.street.sprites import bed_sheet, cross, poster, sign

ROSTER = ("warning_blasting", "notice_bells", "notice_shift", "poster_look_up", "warning_rock", "note_pay", "missed_shift",
          "notice_cage", "first_aid", "note_gas", "missed_cart", "poster_lamp")     # what hangs on boards and beside portals
FADED, BLACK, CREAM, RED = "#a08a4c", "#1c1a18", "#c0b69e", "#7c2a20"


def planks(width, height, seed=0):
    """Grey boards to write on."""
    canvas = Canvas(width, height, "#4a4239", seed=seed)
    canvas.cover("#645a4c", canvas.noise(30, .12) * .5)
    for y in np.linspace(0, 1, max(2, round(height / 34)) + 1)[1:-1]:
        canvas.line([(0, y), (1, y)], "#15120f", 2)
    return canvas


def chalk(text, seed=1, size=(300, 76), colour="#cdcabd"):
    """In haste, by somebody who had nothing else."""
    canvas = planks(*size, seed)
    lines = text.split("\n")
    for row, line in enumerate(lines):
        top = .92 - row * .86 / len(lines)
        canvas.text(line, (.05, top - .74 / len(lines), .95, top), colour, SPRAYED)
    plain = planks(*size, seed).pixels()
    return mix(plain, canvas.weathered(.8), step(2.1, .5, canvas.noise(2)) * .95)


def tallies(count=23):
    """The days, or the men."""
    canvas = planks(300, 76, 7)
    for number in range(count):
        x, y = .06 + number % 12 * .075 + number % 12 // 5 * .02, .56 - number // 12 * .44
        canvas.line([(x, y), (x + canvas.rng.normal() * .006, y + .32)], "#cdcabd", 3)
        if number % 5 == 4:
            canvas.line([(x - .26, y + .04), (x + .03, y + .28)], "#cdcabd", 3)
    return canvas.weathered(.8)


def tag_board():
    """Whose tag hangs here is still below."""
    canvas = Canvas(260, 176, "#2c3a34", seed=3)
    canvas.text("STILL BELOW", (.1, .86, .9, .96), CREAM, NARROW)
    for row in range(6):
        for column in range(12):
            x, y = .07 + column * .078, .74 - row * .135
            canvas.disc(x, y + .03, .006, "#0c0e0c")
            if canvas.rng.random() < .78:
                canvas.oval((x - .024, y - .06, x + .024, y + .016), "#9c7c3c")
                canvas.text(str(canvas.rng.integers(10, 99)), (x - .015, y - .043, x + .015, y - .007), BLACK, NARROW)
    canvas.frame((0, 0, 1, 1), "#4c4234", 6)
    return canvas.weathered(1)


def section():
    """The plan of the levels, with crosses where the roof came down."""
    canvas = Canvas(224, 160, "#b4a98c", seed=5)
    canvas.rect((.74, .08, .79, .9), "#4c5c64")
    for number, y in enumerate((.74, .56, .38, .2)):
        canvas.line([(.74, y), (.2 - number * .03, y + canvas.rng.normal() * .03)], "#4c5c64", 5)
        canvas.text(f"{140 + number * 70} M", (.82, y - .04, .97, y + .03), BLACK, NARROW)
        x = canvas.rng.uniform(.3, .6)
        for way in (-1, 1):
            canvas.line([(x - .03, y - .05 * way), (x + .03, y + .05 * way)], "#8c1c14", 3.5)
    canvas.text("LINXI No. 3", (.05, .86, .5, .96), BLACK, BLOCK)
    canvas.frame((0, 0, 1, 1), "#54483a", 5)
    return canvas.weathered(1.3)


def switchboard():
    canvas = Canvas(144, 176, "#4c5854", seed=8)
    for x in (.12, .42, .72):
        canvas.disc(x + .08, .84, .07, "#c4bca4")
        canvas.line([(x + .08, .82), (x + .08 + canvas.rng.normal() * .03, .88)], RED, 2)
        canvas.rect((x, .3, x + .16, .66), "#1a1d1c")
        down = canvas.rng.random() < .7
        canvas.rect((x + .05, .36 if down else .5, x + .11, .5 if down else .62), "#a03020")
    canvas.rect((.12, .08, .88, .2), "#c0a030")
    canvas.text("6000 V", (.3, .1, .7, .18), BLACK)
    canvas.frame((0, 0, 1, 1), "#20241f", 4)
    return canvas.weathered(1.4)


def stencilled(text, seed=0):
    """The end of a box of boards."""
    canvas = planks(128, 72, seed)
    canvas.text(text, (.12, .3, .88, .7), "#16110c", BLOCK)
    canvas.frame((0, 0, 1, 1), "#2a241d", 6)
    return canvas.weathered(1.3)


def box_end():
    """With a handle of rope."""
    canvas = planks(84, 72, 4)
    for colour, drop in (("#16110c", .05), ("#8a7850", 0)):
        canvas.line([(x, .34 + 2.6 * (x - .5) ** 2 - drop) for x in np.linspace(.22, .78, 9)], colour, 6)
    for x in (.22, .78):
        canvas.disc(x, .56, .055, "#6c5c3c")
    canvas.frame((0, 0, 1, 1), "#2a241d", 6)
    return canvas.weathered(1.3)


def box_lid():
    """With its battens, and the nails in them."""
    canvas = planks(128, 88, 5)
    for x in (.16, .84):
        canvas.rect((x - .065, .03, x + .075, .97), "#120e0a")
        canvas.rect((x - .06, .03, x + .06, .97), "#6c5e4a")
        for y in (.14, .38, .62, .86):
            canvas.disc(x, y, .012, "#1c1814")
    canvas.frame((0, 0, 1, 1), "#2a241d", 3)
    return canvas.weathered(1.1)


def sticks(colour, shine):
    """In two rows, as one looks down on them; some are gone."""
    canvas = Canvas(128, 84, "#14100d", seed=6)
    for row in (0, 1):
        for x in np.arange(.02, .95, .075):
            if canvas.rng.random() < .8:
                low = .04 + row * .49 + canvas.rng.normal() * .012
                canvas.rect((x, low, x + .066, low + .43), colour)
                canvas.line([(x + .026, low + .03), (x + .026, low + .4)], shine, 2)
                canvas.line([(x + .033, low + .43), (x + .033 + canvas.rng.normal() * .02, low + .5)], "#b8a888", 1.2)
    return canvas.weathered(.7)


def coils():
    canvas = Canvas(128, 84, "#14100d", seed=9)
    for x, y in ((.2, .3), (.52, .26), (.82, .32), (.3, .72), (.64, .7), (.88, .76)):
        for reach in np.linspace(.15, .05, 5):
            turns = np.linspace(0, 2 * np.pi, 15)
            canvas.line(np.column_stack([x + np.cos(turns) * reach, y + np.sin(turns) * reach * 1.5]).tolist(),
                        ("#7a3424", "#94806a")[round(reach * 100) % 2], 3)
    return canvas.weathered(.7)


def radiator():
    canvas = Canvas(128, 96, "#16171a")
    for x in np.arange(.05, .96, .045):
        canvas.line([(x, .04), (x, .96)], "#4a4a46", 2.6)
    for y in (.33, .66):
        canvas.line([(0, y), (1, y)], "#5c5a52", 4)
    canvas.frame((0, 0, 1, 1), "#6c6448", 6)
    return canvas.weathered(1.5)


def sprites():
    name = "#4c4a44"
    return {
        "mine_name": sign("LINXI  No. 3", "#8c8474", "#2a2624"),
        "wagon_number": sign("LX 1104", "#8c8474", "#2a2624"), "engine_number": sign("27", "#2a2a2c", "#c0a050", size=(96, 72)),
        "digger_name": sign("GOLIATH", "#5c5644", "#cdc2a0", size=(496, 112)),
        **{f"truck_{number}": sign(number, FADED, BLACK, size=(112, 80)) for number in ("07", "12", "19")},
        "drift_main": sign("MAIN DRIFT  0 M", name, CREAM, size=(400, 56)),
        "drift_east": sign("EAST DRIFT", name, CREAM, size=(400, 56)),
        "drift_west": sign("WEST DRIFT", name, CREAM, size=(400, 56)),
        "store_blasting": sign("EXPLOSIVES", RED, CREAM, size=(320, 60)),
        "lift": sign("LIFT  12 MEN", name, CREAM, size=(320, 60)),
        "pay_office": sign("PAY OFFICE", "#2c4448", CREAM, size=(360, 60)),
        "lamp_room": sign("LAMP ROOM", name, CREAM, size=(320, 60)),
        "keep_out": sign("DANGER\nKEEP OUT", RED, CREAM, size=(160, 104)),
        "helmet_lamp_tag": sign("HELMET  LAMP  TAG\nOR NO SHIFT", "#2c4860", CREAM, size=(300, 104)),
        "no_fire": sign("NO NAKED\nLIGHTS", CREAM, RED, size=(160, 104)),
        "trucks": sign("GIVE WAY\nTO TRUCKS", FADED, BLACK, size=(160, 104)),
        "accidents": sign("0 DAYS\nWITHOUT ACCIDENT", "#2c5040", CREAM, size=(280, 112)),
        "way_out": sign("<  WAY OUT", "#24583c", "#c8d0c0", size=(240, 64)),
        "warning_blasting": warning("BLASTING\nRUN AT THE HORN"), "warning_rock": warning("LOOSE ROCK"),
        "warning_buckets": warning("BUCKETS\nOVERHEAD"), "warning_cable": warning("6000 VOLTS", "#a8482c"),
        "notice_bells": listing("BELLS", ("STOP|1", "LOWER|2", "MEN|3", "RAISE|4", "DO NOT|7")),
        "notice_shift": listing("SHIFT C", ("FACE 1|12", "FACE 2|9", "PUMPS|3", "HOIST|2", "CAME UP|0"), ink="#5c1c14"),
        "notice_cage": listing("CAGE", ("DOWN|6.00", "DOWN|14.00", "DOWN|22.00", "UP|--")),
        "note_pay": note("NO PAY\nUNTIL\nTHEY ARE\nUP"), "note_gas": note("BIRD\nDEAD AT\nLEVEL 4"),
        "missed_shift": missed("SHIFT C", 3), "missed_cart": missed("CART SIX", 8), "first_aid": cross("#b8b8a8", "#2c6a48"),
        "poster_look_up": poster("LOOK UP", "#a89c80", "#5c2a1c"), "poster_lamp": poster("LAMP ON?", "#2c3c48", "#c09a58"),
        "chalk_knock": chalk("THEY KNOCK BACK"), "chalk_deeper": chalk("NO DEEPER", 2),
        "chalk_lamps": chalk("AIM AT THE LAMPS", 4),
        "chalk_days": tallies(), "tag_board": tag_board(), "section": section(),
        "switchboard": switchboard(), "radiator": radiator(),
        "box_dynamite": stencilled("DYNAMITE", 1), "box_candles": stencilled("CANDLES", 2), "box_fuses": stencilled("FUSES", 3),
        "box_end": box_end(), "box_lid": box_lid(), "in_fuses": coils(),
        "in_dynamite": sticks("#8c2e22", "#b85a44"), "in_candles": sticks("#a89c7c", "#d6ccae"),
        "sheet_below": bed_sheet("34 MEN\nBELOW"), "gauge_low": gauge(.1), "gauge_high": gauge(.95)}


def plate(site, name, width, height, y=0.0, x=0.0, z=0.0, roll=0.0):
    """A sign on a wall that faces -z, its lower edge at y."""
    with site.at(x, y, z - .05, roll=roll):
        site.panel(-width / 2, width / 2, 0, height, -.02, sprite(name, METAL_TAG))


def post(site, name, width=2.2, height=1.5, low=2.5):
    """A sign on two posts, to be read from -z."""
    with site.detail(6):
        for x in (-width * .36, width * .36):
            bar(site, (x, -.2, .08), (x + site.rng.normal() * .05, low + height + .15, .08), .08)
        site.box((-width / 2, width / 2), (low, low + height), (-.06, 0), IRON, skip="xXyY", front=sprite(name, METAL_TAG))


def pinned(site, names, pitch=1.25, y=1.7, x=0.0):
    """Papers side by side on a wall that faces -z."""
    for number, name in enumerate(names):
        tall, place = 1 if name == "first_aid" else 1.36, x + (number - (len(names) - 1) / 2) * pitch
        with site.at(place, y + site.rng.uniform(-.15, .15), -.03 - number * .006, roll=site.rng.normal() * 4):
            site.panel(-.5, .5, 0, tall, 0, sprite(name))
