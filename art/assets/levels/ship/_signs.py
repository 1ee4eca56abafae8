"""What can be read aboard, and what is only painted: windows, doors, pictures, luggage."""
import numpy as np

from kit.level.canvas import BLOCK, NARROW, SERIF, Canvas
from kit.street.notices import listing, missed, note, warning
from kit.street.sprites import bed_sheet, sign

NAVY, CREAM, BRASS, INK, RED = "#1c2c44", "#c8c0a8", "#a08448", "#22262c", "#8c241c"


def window(is_lit):
    """Of a saloon, with drawn-back curtains."""
    canvas = Canvas(112, 128, "#000000", seed=is_lit)
    canvas.fade((0, 0, 1, 1), *(("#a86c38", "#e8c48c") if is_lit else ("#10161e", "#344254")))
    for edge, way in ((0, 1), (1, -1)):
        canvas.polygon([(edge, 0), (edge + way * .24, 0), (edge + way * .17, .45), (edge + way * .22, 1), (edge, 1)],
                       "#7c3c28" if is_lit else "#2c2a30")
    if is_lit:
        canvas.rect((.3, 0, .7, .2), "#4c2c1c")                 # a table, and the lamp on it
        canvas.disc(.46, .34, .08, "#ffe8b8")
        canvas.line([(.46, .2), (.46, .3)], "#4c2c1c", 3)
    canvas.line([(.5, 0), (.5, 1)], "#6c665a", 4)
    canvas.line([(0, .66), (1, .66)], "#6c665a", 4)
    canvas.frame((0, 0, 1, 1), "#6c665a", 8)
    return canvas.weathered(.6)


def smashed_window():
    """Somebody has tried to keep them out."""
    canvas = Canvas(112, 128, "#0c1016", seed=3)
    canvas.polygon([(0, 0), (0, .5), (.2, .3), (.34, .42), (.5, .16), (.7, .3), (.8, .12), (1, .4), (1, 0)], "#2c3a48")
    for y, lean in ((.28, .03), (.55, -.05), (.8, .02)):
        canvas.polygon([(-.1, y), (1.1, y + lean), (1.1, y + lean + .13), (-.1, y + .13)], "#6c5638")
        canvas.line([(-.1, y), (1.1, y + lean)], "#1c140c", 2)
    canvas.frame((0, 0, 1, 1), "#6c665a", 8)
    return canvas.weathered(1)


def sea_view(sky, water, glitter, has_moon):
    """What lies behind glass."""
    canvas = Canvas(128, 184, "#000000")
    canvas.fade((0, .38, 1, 1), *sky)
    canvas.fade((0, 0, 1, .38), *water)
    for y in np.arange(.06, .37, .035):
        x, width = .56 + canvas.rng.normal() * .03, canvas.rng.uniform(.06, .22)
        canvas.line([(x - width, y), (x + width, y)], glitter, 1.6)
    if has_moon:
        canvas.disc(.56, .62, .1, "#c05038")
    for x in (.33, .67):
        canvas.line([(x, 0), (x, 1)], "#74603c", 4)
    canvas.line([(0, .72), (1, .72)], "#74603c", 4)
    canvas.frame((0, 0, 1, 1), "#74603c", 6)
    return canvas.weathered(.5)


def porthole_glass():
    """The red sea; the ring is modelled."""
    canvas = Canvas(96, 96, "#241420")
    canvas.fade((0, 0, 1, .46), "#100c16", "#341820")
    for y, width in zip(np.linspace(.1, .42, 7), (.2, .34, .26, .4, .2, .3, .12)):
        canvas.line([(.54 - width / 2, y), (.54 + width / 2, y)], "#94382c", 1.6)
    canvas.disc(.6, .66, .1, "#c85438")
    return canvas.weathered(.4)


def porthole_from_outside(curtain, is_lit=True):
    """A small cabin, seen through thick glass: the ceiling lamp, the bunk below it, and a curtain."""
    canvas = Canvas(80, 80, "#000000", seed=round(curtain * 10))
    canvas.fade((0, 0, 1, 1), *(("#6c3c20", "#d8a468") if is_lit else ("#0c1016", "#26323e")))
    if is_lit:
        canvas.rect((0, 0, 1, .3), "#38201a")                   # the bunk, and its blanket
        canvas.polygon([(0, .3), (.3, .36), (.62, .3), (1, .34), (1, .2), (0, .2)], "#6c4630")
        canvas.disc(.56, .74, .13, "#ffe8b8")
        canvas.line([(.56, .84), (.56, 1)], "#4c2c1c", 3)
    canvas.polygon([(0, 0), (curtain * .8, 0), (curtain, .5), (curtain * .9, 1), (0, 1)], "#70301f" if is_lit else "#1c2028")
    for fold in np.arange(.08, curtain, .12):
        canvas.line([(fold * .8, 0), (fold, 1)], "#4c2018" if is_lit else "#12161c", 2)
    return canvas.weathered(.4)


def cabin_door():
    canvas = Canvas(128, 224, "#4c3022")
    for y0, y1 in ((.06, .44), (.5, .94)):
        canvas.rect((.14, y0, .86, y1), "#5a3a28")
        canvas.frame((.14, y0, .86, y1), "#241610", 3)
        canvas.frame((.18, y0 + .02, .82, y1 - .02), "#6c4a32", 1)
    canvas.disc(.9, .47, .028, BRASS)
    canvas.rect((.87, .38, .93, .44), BRASS)
    canvas.frame((0, 0, 1, 1), "#20140c", 4)
    canvas.cover("#2c1c14", (canvas.noise(12) - .8) * .6)
    return canvas.weathered(1)


def battered_door():
    """Fists have been at it, for days."""
    canvas = Canvas(128, 224, "#4c3022", seed=4)
    for y0, y1 in ((.06, .44), (.5, .94)):
        canvas.rect((.14, y0, .86, y1), "#523424")
        canvas.frame((.14, y0, .86, y1), "#241610", 3)
    for _ in range(26):
        x, y = canvas.rng.uniform(.15, .8), canvas.rng.uniform(.4, .85)
        canvas.line([(x, y), (x + canvas.rng.normal() * .04, y - canvas.rng.uniform(.04, .16))], "#a08058", 1.4)
    for x, y in ((.4, .7), (.62, .58), (.3, .5)):
        canvas.disc(x, y, .05, "#5c1410")
        for finger in np.linspace(-.05, .05, 4):
            canvas.line([(x + finger, y + .03), (x + finger * 1.5, y + .09)], "#5c1410", 3)
        canvas.line([(x, y), (x + .01, y - .2)], "#4c100c", 4)
    canvas.disc(.9, .47, .028, BRASS)
    canvas.frame((0, 0, 1, 1), "#20140c", 4)
    return canvas.weathered(1)


def steel_door(words):
    canvas = Canvas(112, 208, "#5c6668", seed=len(words))
    canvas.frame((.06, .03, .94, .97), "#2c3234", 3)
    canvas.disc(.5, .72, .13, "#2c3234")
    canvas.disc(.5, .72, .1, "#141c22")
    for y in (.14, .5, .86):
        canvas.rect((.02, y, .12, y + .05), "#24282a")
    canvas.line([(.78, .34), (.78, .5)], "#c0b8a0", 4)
    canvas.text(words, (.16, .2, .84, .27), "#b08c30", NARROW)
    canvas.cover("#4c2c1c", (canvas.noise(7, 3) - 1) * 1.6)
    return canvas.weathered(1.3)


def seascape(seed, sky, water):
    """A painting in a gilded frame."""
    canvas = Canvas(176, 120, "#000000", seed=seed)
    canvas.fade((0, .4, 1, 1), sky, "#384c60")
    canvas.fade((0, 0, 1, .4), "#14222c", water)
    x = canvas.rng.uniform(.35, .6)
    canvas.polygon([(x - .16, .34), (x + .16, .34), (x + .11, .27), (x - .12, .27)], "#2c1c14")
    canvas.polygon([(x, .36), (x, .8), (x + .14, .38)], "#b8b09c")
    canvas.polygon([(x - .02, .38), (x - .02, .72), (x - .12, .38)], "#a89c84")
    canvas.frame((0, 0, 1, 1), "#4c3814", 11)
    canvas.frame((0, 0, 1, 1), "#8c6c34", 7)
    return canvas.weathered(.8)


def captain():
    """He promised that the ship would never stop."""
    canvas = Canvas(120, 160, "#2c3438", seed=7)
    canvas.cover("#4c4c40", canvas.noise(30) * .3 + .2)
    canvas.polygon([(.12, .06), (.2, .36), (.4, .46), (.6, .46), (.8, .36), (.88, .06)], "#141c2c")
    for x in (.42, .58):
        for y in (.14, .24, .34):
            canvas.disc(x, y, .016, BRASS)
    canvas.oval((.36, .44, .64, .76), "#a88468")
    canvas.polygon([(.36, .58), (.64, .58), (.58, .42), (.42, .42)], "#a8a49c")
    canvas.polygon([(.32, .7), (.68, .7), (.74, .84), (.26, .84)], "#c0baa8")
    canvas.rect((.32, .68, .68, .73), "#141418")
    for x in (.44, .56):
        canvas.line([(x - .05, .6), (x + .05, .66)], RED, 2.5)  # somebody has crossed out his eyes
        canvas.line([(x - .05, .66), (x + .05, .6)], RED, 2.5)
    canvas.frame((0, 0, 1, 1), "#4c3814", 11)
    canvas.frame((0, 0, 1, 1), "#8c6c34", 7)
    return canvas.weathered(.8)


def mirror():
    canvas = Canvas(96, 144, "#4c5a60", seed=2)
    canvas.polygon([(0, .2), (1, .8), (1, .95), (0, .4)], "#74848a")
    for end in ((.1, .9), (.9, .3), (.3, .2), (.95, .7), (.5, .05)):
        canvas.line([(.45, .6), end], "#141a1e", 1.4)
    canvas.frame((0, 0, 1, 1), "#6c5430", 7)
    return canvas.weathered(.6)


def wardrobe():
    """Open: what hangs in it, and what is gone."""
    canvas = Canvas(128, 208, "#18120e", seed=5)
    canvas.line([(.06, .9), (.94, .9)], "#8c8470", 3)
    for x, colour, low in ((.14, "#3c4858", .34), (.3, "#6c3c34", .46), (.42, "#a89c84", .3), (.72, "#2c3428", .38)):
        canvas.polygon([(x, .88), (x - .07, .8), (x - .06, low), (x + .12, low), (x + .1, .8)], colour)
        canvas.line([(x + .05, .8), (x + .05, low)], "#14100c", 1.4)
    for x, colour in ((.1, "#54402c"), (.4, "#20242c"), (.6, "#5c2c24")):
        canvas.rect((x, .03, x + .22, .12), colour)
    canvas.frame((0, 0, 1, 1), "#3c281a", 7)
    return canvas.weathered(.8)


def suitcase(colour, strap):
    canvas = Canvas(112, 80, colour, seed=len(strap))
    canvas.frame((.02, .03, .98, .97), "#181410", 3)
    for x in (.24, .7):
        canvas.rect((x, 0, x + .06, 1), strap)
        canvas.rect((x - .01, .62, x + .07, .74), BRASS)
    canvas.rect((.4, .3, .58, .52), CREAM)
    for y in (.36, .43):
        canvas.line([(.42, y), (.55, y)], INK, 1)
    for x in (.04, .96):
        for y in (.06, .94):
            canvas.disc(x, y, .05, "#2c2218")
    return canvas.weathered(1.2)


def life_jacket():
    canvas = Canvas(64, 96, "#a0502c")
    for x in (.06, .56):
        canvas.rect((x, .04, x + .38, .96), "#b05c30")
        canvas.frame((x, .04, x + .38, .96), "#5c2c18", 1.5)
        canvas.rect((x, .74, x + .38, .82), "#b4b4a8")
    canvas.rect((0, .42, 1, .5), "#2c2c30")
    canvas.rect((.42, .4, .58, .52), "#14161a")
    return canvas.weathered(1.1)


def compass():
    """Laid into the dance floor."""
    canvas = Canvas(400, 400, "#644830")
    for radius, colour in ((.49, "#2c1a10"), (.46, "#907048"), (.40, "#2c1a10"), (.385, "#785438")):
        canvas.disc(.5, .5, radius, colour)
    for reach, first in ((.27, np.pi / 4), (.44, 0)):
        for turn in np.arange(4) * np.pi / 2 + first:
            tip = .5 + np.cos(turn) * reach, .5 + np.sin(turn) * reach
            for side, colour in ((-1, "#24160e"), (1, "#a48c60")):
                waist = turn + side * np.pi / 4
                canvas.polygon([(.5, .5), (.5 + np.cos(waist) * .09, .5 + np.sin(waist) * .09), tip], colour)
    canvas.cover("#4c4034", (canvas.noise(26) - .3) * .5)
    return canvas.weathered(1.1)


def her_name():
    """In lamps, on her side."""
    canvas = Canvas(512, 80, "#060c1c")
    canvas.text("AURELIA", (.04, .14, .96, .86), "#ffe2ae", BLOCK)
    return canvas.weathered(.2)


def way_out():
    """Somebody runs through a door."""
    canvas = Canvas(176, 88, "#0c6c3c")
    canvas.rect((.62, .12, .86, .88), "#b8ccbc")
    canvas.disc(.47, .76, .05, "#b8ccbc")
    for points in ([(.44, .66), (.38, .4), (.26, .24)], [(.38, .4), (.5, .3), (.48, .12)], [(.3, .52), (.44, .64), (.56, .5)]):
        canvas.line(points, "#b8ccbc", 7)
    return canvas.weathered(.5)


def farewell():
    """Painted by the crew for the last evening."""
    canvas = Canvas(512, 80, "#a49c88")
    canvas.text("CAPTAIN'S FAREWELL BALL", (.04, .24, .96, .76), "#5c1a1a", SERIF)
    canvas.frame((0, 0, 1, 1), "#7c5c2c", 5)
    return canvas.weathered(1.2)


def deck_plan():
    """The ship from the side and from above."""
    canvas = Canvas(320, 192, "#b4ae9c")
    canvas.polygon([(.06, .66), (.1, .56), (.86, .56), (.95, .7)], "#28405c")
    for level, (x0, x1) in enumerate(((.1, .8), (.14, .74), (.2, .7))):
        canvas.rect((x0, .67 + level * .07, x1, .72 + level * .07), "#7c8890")
    canvas.rect((.24, .88, .32, .96), "#8c3428")
    canvas.polygon([(.06, .12), (.06, .4), (.76, .4), (.95, .26), (.76, .12)], "#7c8890")
    for x in np.arange(.1, .74, .08):
        canvas.rect((x, .15, x + .06, .24), "#a48850")
        canvas.rect((x, .28, x + .06, .37), "#8c5440")
    for x0, x1, y in ((.12, .4, .2), (.12, .56, .33), (.44, .6, .2)):
        canvas.line([(x0, y), (x1, y + .02)], RED, 4)           # crossed out, deck by deck
    canvas.text("YOU ARE HERE", (.6, .44, .92, .52), RED, NARROW)
    canvas.frame((0, 0, 1, 1), "#6c5430", 6)
    return canvas.weathered(.8)


def keys():
    """The board behind the purser's desk; few have been handed in."""
    canvas = Canvas(192, 96, "#3c2a1c")
    for row, y in enumerate(np.arange(.14, .9, .2)):
        for column, x in enumerate(np.arange(.05, .95, .083)):
            canvas.rect((x, y - .06, x + .066, y + .1), "#20160e")
            canvas.disc(x + .033, y + .07, .01, BRASS)
            if (row * 7 + column * 3) % 5 == 0:
                canvas.line([(x + .033, y + .07), (x + .033, y - .02)], "#b8a060", 3)
    canvas.frame((0, 0, 1, 1), "#5c4028", 4)
    return canvas.weathered(.6)


def bottles():
    """On glass shelves, before a mirror; half of them lie."""
    canvas = Canvas(384, 128, "#000000", seed=9)
    canvas.fade((0, 0, 1, 1), "#3c2c1c", "#b08850")
    for shelf in (.04, .36, .68):
        for x in np.arange(.01, .97, .026):
            if canvas.rng.random() < .68:
                tall = canvas.rng.uniform(.16, .26)
                colour = canvas.rng.choice(("#243c28", "#5c3418", "#20242c", "#7c6c40", "#4c1c1c"))
                canvas.rect((x, shelf, x + .018, shelf + tall * .66), colour)
                canvas.rect((x + .006, shelf, x + .012, shelf + tall), colour)
                canvas.rect((x, shelf + tall * .2, x + .018, shelf + tall * .42), "#a89c80")
        canvas.rect((0, shelf - .04, 1, shelf), "#6c7470")
    return canvas.weathered(.6)


def door_number(number):
    canvas = Canvas(56, 36, BRASS, seed=number)
    canvas.frame((0, 0, 1, 1), "#4c3814", 2)
    canvas.text(str(number), (.12, .2, .88, .8), "#20180c", BLOCK)
    return canvas.weathered(.9)


def plate(text, ground=NAVY, ink=CREAM, size=(224, 56), font=BLOCK):
    return sign(text, ground, ink, font, size=size)


def words():
    """Where things are, and what must not be done."""
    return {
        "ballroom": sign("GRAND BALLROOM", "#14161c", "#ffd8a4", SERIF, halo="#a85820", size=(448, 72)),
        "lido_bar": sign("LIDO BAR", "#101a1c", "#c8fff0", SERIF, halo="#20807c", size=(256, 64)),
        "purser": sign("PURSER", "#1c1812", "#e8c880", SERIF, halo="#7c5420", size=(192, 56)),
        "muster_a": plate("MUSTER\nSTATION A", "#1c5c40", size=(128, 88)),
        "muster_b": plate("MUSTER\nSTATION B", "#1c5c40", size=(128, 88)),
        "cabins": plate("CABINS 601-640", size=(192, 44)),
        "to_ballroom": plate("BALLROOM  >", size=(176, 44), font=SERIF),
        "to_boats": plate("<  LIFEBOATS", "#7c2a1c", size=(176, 44)),
        "crew_only": plate("CREW ONLY", RED, size=(160, 44)),
        "no_smoking": plate("NO SMOKING ON DECK", CREAM, INK, (208, 40), NARROW),
        "pool_closed": plate("POOL CLOSED\nBY ORDER OF THE DOCTOR", CREAM, RED, (224, 80)),
        "well_deck": plate("NO PASSENGERS BEYOND THIS LINE", "#b08c24", INK, (352, 40), NARROW),
        "fire_point": plate("FIRE\nPOINT", RED, size=(80, 72)),
        "boat_7": plate("7   AURELIA   50 PERSONS", "#8c8878", INK, (320, 32)),
        "raft": plate("RAFT 25 P", "#8c8878", RED, (128, 40)),
        "no_diving": warning("NO DIVING\nDEPTH 1.6", CREAM, RED), "winch": warning("STAND CLEAR\nOF THE ROPES"),
        "rotor": warning("ROTOR\nKEEP LOW"), "high_voltage": warning("HIGH\nVOLTAGE"),
        "stay_in": listing("TO ALL PASSENGERS", ["STAY IN YOUR CABIN", "LOCK THE DOOR", "DO NOT OPEN TO FAMILY", "BOIL NOTHING",
                                                 "WE ARE TURNING BACK"]),
        "programme": listing("TONIGHT", ["DINNER|19.00", "THE AURELIA BAND|20.30", "FAREWELL WALTZ|22.00", "FIREWORKS|23.00",
                                         "BREAKFAST|8.00"], CREAM, "#5c1a1a"),
        "drinks": listing("LIDO BAR", ["SEA BREEZE|9", "RUM PUNCH|8", "OLD SAILOR|11", "COLD BEER|5", "WATER|SOLD OUT"],
                          "#2c3034", CREAM),
        "aboard": listing("ABOARD", ["DECK 9|312", "DECK 8|207", "DECK 7|96", "DECK 6|31", "DECK 5|4"], font=BLOCK),
        "note_deck": note("GONE TO\nTHE BOW\nFOLLOW US"), "note_knock": note("DON'T\nKNOCK\nHE HEARS"),
        "note_mother": note("MAMA\nCABIN 614\nIS OPEN"),
        "missed_0": missed("ELSA, 9", 1), "missed_1": missed("MR. ORLOV", 2), "missed_2": missed("LIN WEI", 5),
        "help_us": bed_sheet("SOS\nALIVE"), "turn_back": bed_sheet("TURN\nBACK")}


def sprites():
    night, red = ("#141c30", "#0c1222"), ("#4c2430", "#141428")
    return {
        "saloon_lit": window(True), "saloon_dark": window(False), "saloon_smashed": smashed_window(),
        "porthole": porthole_glass(), "porthole_bunk": porthole_from_outside(.2), "porthole_curtain": porthole_from_outside(.56),
        "porthole_dark": porthole_from_outside(.3, is_lit=False),
        "red_window": sea_view(red, ("#0c0c18", "#241420"), "#8c3428", True),
        "blue_window": sea_view(("#24344c", "#0e1626"), night, "#4c6484", False),
        "cabin_door": cabin_door(), "battered_door": battered_door(),
        "steel_door": steel_door("STORES"), "winch_door": steel_door("WINCH"),
        "seascape_0": seascape(1, "#a87c58", "#385060"), "seascape_1": seascape(2, "#98a09c", "#284854"), "captain": captain(),
        "mirror": mirror(), "wardrobe": wardrobe(), "case_brown": suitcase("#54382a", "#2c1c14"),
        "case_blue": suitcase("#2c3c48", "#181c20"), "case_green": suitcase("#3c4030", "#4c3420"), "life_jacket": life_jacket(),
        "compass": compass(), "her_name": her_name(), "way_out": way_out(), "deck_plan": deck_plan(), "farewell": farewell(),
        "keys": keys(), "bottles": bottles(),
        **{f"number_{number}": door_number(number) for number in range(611, 618)}, **words()}
