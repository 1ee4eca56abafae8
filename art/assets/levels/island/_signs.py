"""What is written on the island: the bar's prices, boats' names, warnings, the great duck race, and who is missed."""
import numpy as np

from kit.level.canvas import BLOCK, NARROW, SERIF, SPRAYED, Canvas
from kit.level.surfaces import METAL_TAG, sprite
from kit.level.tiles import mix, step
from kit.street.fittings import bar
from kit.street.notices import gauge, listing, missed, note, warning
from kit.street.sprites import bed_sheet, cross, poster, sign

from assets.levels.island._things import BARK, WOOD

CREAM, INK, TEAL, RED, YELLOW, DRIFTWOOD = "#c4baa0", "#20242a", "#2c5c60", "#8c2c20", "#c09830", "#6a6050"


def boards(width, height, colour=DRIFTWOOD, seed=0):
    """Painted planks, worn to the wood."""
    canvas = Canvas(width, height, colour, seed=seed)
    for y in np.linspace(0, 1, max(2, round(height / 30)) + 1)[1:-1]:
        canvas.line([(0, y), (1, y)], "#1c1812", 2)
    return canvas


def painted(text, ink=CREAM, ground=DRIFTWOOD, font=SERIF, size=(320, 72), seed=1):
    """A name on boards; paint has flaked off."""
    canvas, lines = boards(*size, ground, seed), text.split("\n")
    for row, line in enumerate(lines):
        top = .9 - row * .82 / len(lines)
        canvas.text(line, (.06, top - .7 / len(lines), .94, top), ink, font)
    flaked = step(1.7, 1.1, canvas.noise(5) + canvas.noise(1) * .3)
    return mix(boards(*size, DRIFTWOOD, seed).pixels(), canvas.weathered(1), flaked)


def race():
    """Sunday, three o'clock. Nobody fetched the ducks back in."""
    canvas = Canvas(128, 176, "#2c6470", seed=4)
    canvas.text("GREAT", (.1, .87, .9, .96), CREAM, BLOCK)
    canvas.text("DUCK RACE", (.06, .73, .94, .85), YELLOW, BLOCK)
    canvas.oval((.2, .28, .84, .54), YELLOW)
    canvas.disc(.36, .58, .14, YELLOW)
    canvas.polygon([(.24, .6), (.1, .56), (.24, .53)], "#b4582c")
    canvas.disc(.33, .62, .02, INK)
    canvas.text("SUNDAY  15.00", (.08, .14, .92, .23), CREAM, NARROW)
    canvas.text("FIRST PRIZE: A WEEK HERE", (.06, .05, .94, .11), CREAM, NARROW)
    return canvas.weathered(1.2)


def flags():
    """What the lifeguard's colours mean."""
    canvas = Canvas(112, 144, CREAM, seed=6)
    canvas.text("FLAGS", (.1, .86, .9, .96), INK, BLOCK)
    for y, colour, text in ((.64, "#3c6c40", "SWIM"), (.44, YELLOW, "TAKE CARE"), (.24, RED, "STAY OUT"), (.04, INK, "RUN")):
        canvas.rect((.08, y, .36, y + .15), colour)
        canvas.text(text, (.42, y + .03, .95, y + .12), INK, NARROW)
    return canvas.weathered(1.1)


def island_map():
    canvas = Canvas(192, 128, "#5c8488", seed=7)
    canvas.polygon([(.06, .3), (.2, .2), (.46, .24), (.7, .16), (.94, .42), (.9, .7), (.6, .84), (.24, .76)], "#b4a474")
    canvas.polygon([(.16, .42), (.5, .4), (.84, .5), (.82, .66), (.56, .76), (.26, .68)], "#5c6c3c")
    canvas.line([(.18, .3), (.24, .58), (.5, .6), (.72, .62), (.84, .56)], CREAM, 2.5)
    canvas.text("YOU ARE HERE", (.06, .04, .5, .12), INK, NARROW)
    canvas.line([(.14, .26), (.22, .34)], RED, 4)
    canvas.line([(.22, .26), (.14, .34)], RED, 4)
    canvas.text("TOUR DAILY 10.00", (.3, .88, .96, .96), CREAM, NARROW)
    canvas.frame((0, 0, 1, 1), "#4c4030", 5)
    return canvas.weathered(1.1)


def shutter(colour):
    canvas = boards(80, 128, colour, 9)
    for y in np.arange(.08, .92, .055):
        canvas.line([(.12, y), (.88, y)], "#181a18", 2)
    canvas.frame((0, 0, 1, 1), "#262420", 4)
    return canvas.weathered(1.5)


def boarded():
    """A window that somebody has nailed up from inside."""
    canvas = Canvas(96, 96, "#0c0e10", seed=2)
    for y, lean in ((.04, .05), (.3, -.06), (.56, .04), (.8, -.03)):
        canvas.polygon([(-.1, y), (1.1, y + lean), (1.1, y + lean + .17), (-.1, y + .17)], "#64584a")
        canvas.line([(-.1, y), (1.1, y + lean)], "#14110c", 2.5)
        for x in (.1, .9):
            canvas.disc(x, y + .08, .015, "#201c18")
    return canvas.weathered(1.4)


def slatted(text, seed=0):
    """The end of a fish box."""
    canvas = boards(128, 64, "#5c5850", seed)
    canvas.text(text, (.1, .26, .9, .72), "#1c2c38", BLOCK)
    return canvas.weathered(1.5)


def stripes(one, other):
    canvas = Canvas(96, 128, one, seed=len(one))
    for x in np.arange(.1, 1, .25):
        canvas.rect((x, 0, x + .125, 1), other)
    return canvas.weathered(1.3)


def scrawl(text, ground="#8c8878", ink="#6a1812", size=(220, 80)):
    canvas, lines = Canvas(*size, ground, seed=len(text)), text.split("\n")
    for row, line in enumerate(lines):
        canvas.text(line, (.04, .94 - (row + .9) * .9 / len(lines), .96, .94 - row * .9 / len(lines)), ink, SPRAYED)
    return canvas.weathered(1.2)


def sprites():
    return {
        "bar_name": painted("THE LAST WAVE", YELLOW, "#2c5054", size=(496, 80)),
        "bar_open": painted("OPENS AT FIVE", CREAM, RED, BLOCK, (224, 56), 3),
        "menu_drinks": listing("DRINKS", ("BEER|4", "RUM|6", "TWO RUMS|11", "COCONUT|5", "WATER|80"), "#26302c", CREAM),
        "menu_food": listing("TODAY", ("FISH|9", "FISH STEW|8", "FISH, COLD|7", "DUCK|OFF"), "#26302c", CREAM),
        "race": race(), "race_finish": painted("FINISH", CREAM, RED, BLOCK, (320, 64), 5), "beach_flags": flags(),
        "island_map": island_map(),
        "place_first": painted("1", INK, YELLOW, size=(96, 100), seed=17),
        "place_second": painted("2", INK, "#94948c", size=(96, 64), seed=18),
        "place_third": painted("3", CREAM, "#7c4c30", size=(96, 40), seed=19),
        "ices": painted("ICE CREAM", RED, CREAM, BLOCK, (256, 60), 20),
        "hire_chairs": listing("CHAIRS", ("1 HOUR|3", "1 DAY|9", "ALL WEEK|40", "NOT BACK|-50")),
        "hire_boats": listing("BOATS", ("ROWING|12", "CANOE|9", "TO LAND|?"), "#2c4c50", CREAM),
        "tides": listing("TIDES", ("HIGH|4.10", "LOW|10.25", "HIGH|16.35", "BODIES|17.00")),
        "warning_swim": warning("DO NOT SWIM\nTHEY DO"), "warning_jelly": warning("JELLYFISH"),
        "warning_cliff": warning("CLIFF\nNO RAIL"), "warning_wreck": warning("WRECK\nKEEP OFF", "#a84c2c"),
        "warning_coconuts": warning("COCONUTS"),
        "lifeguard": sign("LIFEGUARD", RED, CREAM, size=(320, 64)), "no_lifeguard": scrawl("OFF DUTY"),
        "arrow_village": painted("VILLAGE  >", CREAM, TEAL, BLOCK, (200, 44), 7),
        "arrow_light": painted("LIGHTHOUSE  >", CREAM, TEAL, BLOCK, (200, 44), 8),
        "arrow_beach": painted("<  BEACH", CREAM, TEAL, BLOCK, (200, 44), 9),
        "arrow_home": painted("HOME 4200 KM", CREAM, RED, BLOCK, (200, 44), 10),
        "village_name": painted("SALT COVE", CREAM, "#4c3a2c", size=(400, 88), seed=11),
        "house_fish": painted("FRESH FISH", CREAM, "#2c4858", BLOCK, (240, 56), 12),
        "house_nets": painted("NETS MENDED", INK, "#94845c", BLOCK, (240, 56), 13),
        "house_school": painted("SCHOOL", CREAM, "#5c3428", SERIF, (200, 56), 14),
        "house_doctor": painted("DOCTOR", RED, CREAM, SERIF, (200, 56), 15),
        "house_gifts": painted("SHELLS & GIFTS", YELLOW, "#3c4c44", SERIF, (280, 56), 16),
        "poster_dive": poster("DIVE!", "#a89c80", "#20485c"), "poster_sun": poster("STAY LONGER", "#a8843c", "#3c2018"),
        "missed_cook": missed("THE COOK", 2), "missed_twins": missed("BOTH TWINS", 5), "missed_guide": missed("OUR GUIDE", 9),
        "note_boat": note("TOOK THE\nBOAT\nSORRY"), "note_wait": note("WAIT FOR\nME AT THE\nLIGHT"),
        "note_quiet": note("QUIET!\nTHEY HEAR\nTHE BELL"),
        "log_keeper": listing("LOG", ("MON|FOG", "TUE|1 SHIP", "WED|3 SHIPS", "THU|0", "FRI|THEY SWIM")),
        "radio_calls": listing("CALLS", ("CH 16|--", "CH 9|--", "CH 4|SINGING"), "#2c3430", CREAM),
        "light_year": sign("1887", "#8c8878", INK, size=(128, 56)), "first_aid": cross("#b0b0a0", "#8c2c24"),
        "keep_light": scrawl("KEEP IT LIT"), "from_the_sea": scrawl("THEY CAME\nBY SEA", size=(220, 110)),
        "ship_name": sign("HALCYON", "#3c4c50", "#b8b4a0", SERIF, size=(496, 112)), 
        "boat_ann": sign("ANN", "#44686c", CREAM, SERIF, size=(128, 40)),
        "boat_hope": sign("HOPE II", "#7c3428", CREAM, SERIF, size=(160, 40)),
        "boat_gull": sign("GULL", "#8c887c", INK, SERIF, size=(128, 40)),
        "load_ducks": sign("BATH DUCKS\n40 000 PCS", "#8c5030", CREAM, size=(240, 120)),
        "load_masks": sign("SNORKELS", "#3c5c64", CREAM, size=(240, 72)),
        "box_cod": slatted("COD", 1), "box_ice": slatted("ICE", 2), "box_bait": slatted("BAIT", 3), "box_rum": slatted("RUM", 4),
        "shutter_teal": shutter("#3c6460"), "shutter_red": shutter("#74382c"), "shutter_white": shutter("#8c887c"),
        "boarded": boarded(),
        "towel_red": stripes("#94382c", CREAM), "towel_blue": stripes("#385c74", CREAM),
        "towel_yellow": stripes("#b08c38", "#7c4028"),
        "sheet_help": bed_sheet("12 ALIVE\nHURRY"), "gauge_low": gauge(.1)}


def plate(site, name, width, height, y=0.0, x=0.0, z=0.0, roll=0.0):
    """A sign on a wall that faces -z, its lower edge at y."""
    with site.at(x, y, z - .05, roll=roll):
        site.panel(-width / 2, width / 2, 0, height, -.02, sprite(name, METAL_TAG))


def pinned(site, names, pitch=1.15, y=1.7, x=0.0):
    """Papers side by side on a wall that faces -z."""
    for number, name in enumerate(names):
        tall, place = .9 if name == "first_aid" else 1.28, x + (number - (len(names) - 1) / 2) * pitch
        with site.at(place, y + site.rng.uniform(-.15, .15), -.03 - number * .006, roll=site.rng.normal() * 4):
            site.panel(-.46, .46, 0, tall, 0, sprite(name))


def post(site, name, width=1.6, height=1.8, low=1.7):
    """A board on two posts, to be read from -z."""
    with site.detail(6), site.at(roll=site.rng.normal() * 2):
        for x in (-width * .36, width * .36):
            bar(site, (x, -.4, .1), (x + site.rng.normal() * .05, low + height + .2, .1), .08, BARK)
        site.box((-width / 2, width / 2), (low, low + height), (-.06, .02), WOOD.tinted(.6), skip="xXyY", front=sprite(name))


def signpost(site, *names):
    """Boards that point along x, one above the other."""
    with site.detail(6), site.at(roll=site.rng.normal() * 3):
        bar(site, (0, -.4, 0), (0, 4.6, 0), .13, BARK)
        for number, name in enumerate(names):
            with site.at(0, 4 - number * .62, -.14 - number * .01, roll=site.rng.normal() * 5, yaw=site.rng.normal() * 8):
                site.box((-1.25, 1.25), (-.27, .27), (-.04, .04), WOOD.tinted(.6), skip="xX", front=sprite(name))
    site.obstacle(.3, .3)


def notice_board(site, *names):
    """Under a little roof of straw."""
    half = len(names) * .575 + .2
    with site.detail(6):
        for x in (-half, half):
            bar(site, (x, -.3, .05), (x, 3.8, .05), .13, BARK)
        site.box((-half, half), (1.35, 3.3), (0, .08), WOOD.tinted(.55), skip="xX")
        pinned(site, names, y=1.6)
    site.obstacle(half * 2, .3)
