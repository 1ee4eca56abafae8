"""The words that the freight yard wears."""
from kit.level.canvas import NARROW, SERIF, Canvas
from kit.street import notices
from kit.street.sprites import bed_sheet, sign

WAGONS = {"wagon_1": ("44", "17-82", "SEED", "#5c3226"), "wagon_2": ("44", "17-19", "EMPTY", "#444a3a"),
          "wagon_3": ("22", "06-05", "RETURN", "#54302a"), "wagon_4": ("44", "18-63", "FLOUR", "#40483a"),
          "wagon_5": ("31", "90-27", "FURNITURE", "#60382a"), "wagon_6": ("10", "54-40", "HOPS", "#4a2a24")}
HOPPERS = {"coal_1": ("C 318\n21 T", "#30343a"), "coal_2": ("C 077\n21 T", "#40281e")}


def wagon_plate(owner, number, load, ground):
    """Leaves a gap, for a post of the wagon's frame runs across it."""
    canvas, ink = Canvas(240, 96, ground), "#c8bca0"
    canvas.frame((.015, .04, .985, .96), ink, 2)
    canvas.text(owner, (.05, .2, .37, .8), ink)
    canvas.text(number, (.5, .5, .95, .86), ink)
    canvas.text(load, (.5, .14, .95, .4), ink, NARROW)
    return canvas.weathered()


def sprites():
    return {
        **{name: wagon_plate(*words) for name, words in WAGONS.items()},
        **{name: sign(words, ground, "#c8bca0", size=(200, 72)) for name, (words, ground) in HOPPERS.items()},
        "railway": sign("LINXI EASTERN", "#2c2a28", "#b89a54", SERIF, size=(200, 56)),
        "harbour_line": sign("HARBOUR LINE", "#243c4c", "#c4c8c0", size=(480, 80)),
        "cold_goods": sign("COLD GOODS - KEEP SHUT", "#54281a", "#d0c4a8", NARROW, size=(480, 80)),
        "northern": sign("NORTHERN & SONS", "#363e30", "#d0b870", SERIF, size=(480, 80)),
        "fuel": sign("FUEL", "#3c4248", "#e0c060", size=(200, 72)),
        "milk": sign("MILK", "#a8aca0", "#28486c", SERIF, size=(200, 72)),
        "engine_12": sign("12", "#b8942c", "#181818", size=(96, 40)),
        "yard": sign("LINXI EAST - GOODS", "#22345c", "#d8d4c4", size=(480, 64)),
        "shed": sign("GOODS SHED 2", "#d0ccb8", "#3a2c22", SERIF),
        "cross_here": sign("LOOK\nBOTH WAYS", "#c8a424", "#161412", NARROW, size=(120, 88)),
        "whistle": sign("WHISTLE", "#b8b4a4", "#181614", NARROW, size=(120, 48)),
        "walking_pace": sign("WALKING\nPACE", "#c8a424", "#161412", NARROW, size=(120, 88)),
        **{f"track_{number}": sign(str(number), "#1c3044", "#d0ccbc", size=(64, 64)) for number in (1, 2, 3, 4)},
        "bay_a": sign("BAY A", "#3a4038", "#c8c4ac", size=(160, 56)),
        "bay_b": sign("BAY B", "#3a4038", "#c8c4ac", size=(160, 56)),
        "board_here": bed_sheet("LAST\nTRAIN"),
        "no_flame": notices.warning("NO NAKED FLAME"),
        "live_wires": notices.warning("DO NOT CLIMB"),
        "no_shunting": notices.warning("NOT TO BE MOVED", "#a83020", "#dcd4c0"),
        "load_shoes": notices.listing("LOAD", ("SHOES|9000", "LEFT|4500", "TO|NOBODY")),
        "inspected": notices.listing("INSPECTED", ("BRAKES|OK", "DOORS|OK", "SMELL|NO"), "#a8b0a4"),
        "departures": notices.listing("TONIGHT", ("18.20|GONE", "19.05|GONE", "20.40|FULL", "22.00|-")),
        "shifts": notices.listing("NIGHT SHIFT", ("OLGA|HERE", "BRUNO|HERE", "MILO|BITTEN", "JUNE|WHERE?")),
        "to_repair": notices.note("BRAKE\nSTICKS!"),
        "fragile": notices.note("GLASS\nTHIS SIDE\nUP", "#b89058", "#30241a"),
        "stowaway": notices.note("3 OF US\nIN HERE.\nKNOCK"),
        "wait_here": notices.note("DAD: I TOOK\nTRACK 3,\nEAST"),
        "missed_0": notices.missed("PETRA", 4), "missed_1": notices.missed("SAM, 9", 11),
        "missed_2": notices.missed("MR. LOWE", 21)}
