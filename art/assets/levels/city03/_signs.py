"""The words that the bridge and the army wear."""
from kit.level.canvas import NARROW, SERIF, Canvas
from kit.street import notices
from kit.street.sprites import bed_sheet, cross, sign


def draught():
    """How deep a ship lies, as numbers up its stem."""
    canvas = Canvas(56, 320, "#26334a")
    for row, metres in enumerate(range(12, 18)):
        canvas.text(str(metres), (.1, .03 + row * .165, .9, .12 + row * .165), "#d8d8cc")
    return canvas.weathered(1.6)


def sprites():
    return {
        "closed": sign("BRIDGE CLOSED", "#c8a424", "#161412", size=(560, 88)),
        "toll": sign("STRAIT BRIDGE - TOLL", "#22485c", "#e0e4dc", size=(560, 64)),
        "one_lane": sign("ONE LANE\nNO STOPPING", "#9a2018", "#e0dcd0", size=(160, 96)),
        "turn_off": sign("ENGINES OFF", "#c8a424", "#161412", size=(200, 56)),
        "ship_name": sign("SVEA OF THE NORTH", "#26323e", "#d8d8cc", SERIF, size=(400, 88)),
        "draught": draught(),
        "customs": sign("CUSTOMS", "#3a4248", "#d8d4c4", SERIF),
        "screening": sign("SCREENING\nHAVE PAPERS READY", "#d8d8cc", "#a01c14", NARROW, size=(320, 96)),
        "unit": sign("417", "#4a5238", "#c8c8b4", NARROW, size=(112, 56)),
        "keep_out": bed_sheet("GO\nBACK"),
        "red_cross": cross("#d8dcd4", "#d01810"),
        "fares": notices.listing("TOLLS", ("CAR|2.00", "VAN|3.50", "LORRY|6.00", "BICYCLE|.20", "ON FOOT|FREE")),
        "no_fare": notices.note("NOBODY PAYS\nTONIGHT.\nJUST GO"),
        "sailings": notices.listing("FERRIES", ("NORTH SHORE|FULL", "ISLAND|FULL", "HARBOUR|SUNK", "OTHERS|NONE")),
        "high_voltage": notices.warning("HIGH VOLTAGE"),
        "gas": notices.warning("NO NAKED FLAME"),
        "quarantine": notices.warning("QUARANTINE", "#b03020", "#e0dcc8"),
        "missed_0": notices.missed("ILSE", 3), "missed_1": notices.missed("OLD TOM", 8), "missed_2": notices.missed("NADIA", 15),
        "to_find": notices.note("JOHN -\nWE WAIT AT\nTHE LAST LAMP"),
        "speed": sign("20", "#d8d8cc", "#a01c14", size=(96, 96)),
        "weight": sign("MAX 18 T", "#d8d8cc", "#161412", size=(160, 64)),
        "weighed": sign("STOP\nAND BE WEIGHED", "#22485c", "#e0e4dc", NARROW, size=(240, 96))}
