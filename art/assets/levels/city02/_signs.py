"""The words that the tram square wears."""
from kit.level.canvas import SERIF
from kit.street import notices
from kit.street.sprites import bed_sheet, cross, shop_window, sign


def sprites():
    return {
        "line_7": sign("7  HARBOUR", "#14160f", "#ffd890", size=(176, 44)),
        "line_3": sign("3  DEPOT", "#14160f", "#ffd890", size=(176, 44)),
        "tram_stop": sign("MARKET SQUARE", "#1c4c44", "#e4e8dc", size=(400, 64)),
        "gallery": sign("ROYAL GALLERY", "#241c14", "#e8c070", SERIF),
        "cafe": sign("CAFE CENTRAL", "#2c1610", "#e4c890", SERIF),
        "grand_hotel": sign("GRAND HOTEL", "#181c28", "#ffe0a0", SERIF, halo="#e08020"),
        "watches": sign("WATCHMAKER", "#26302c", "#c8b478", SERIF),
        "theatre": sign("CITY THEATRE", "#3c1418", "#f0d8a0", SERIF, halo="#c03020"),
        "store": sign("EMPORIUM", "#3a342c", "#a89870", SERIF),
        "wine": sign("WINES", "#301020", "#d8b890", SERIF, size=(248, 72)),
        "tailor": sign("TAILOR", "#202834", "#c8c0a8", SERIF, size=(248, 72)),
        "maps": sign("PRINTS & MAPS", "#2c3824", "#d0c090", SERIF),
        "news": sign("NEWS", "#d8d0b8", "#8a2418", size=(200, 44)),
        "triage": sign("TRIAGE", "#e0e4e0", "#b01c18", size=(200, 64)),
        "timetable": notices.listing("LINE 7", ("HARBOUR|18.10", "HARBOUR|18.25", "HARBOUR|LATE", "HARBOUR|NEVER")),
        "bill": notices.listing("TONIGHT", ("ACT ONE|19.30", "ACT TWO|20.40", "ACT THREE|RUN")),
        "last_seen": notices.note("MAMA, WE ARE\nAT THE GATE.\nNOT THE TRAM"),
        "missed_0": notices.missed("CLARA", 5), "missed_1": notices.missed("THE TWINS", 9),
        "missed_2": notices.missed("MR. ABEL", 12), "missed_3": notices.missed("ROSA", 18),
        "waiting": bed_sheet("NO\nTRAMS"),
        "red_cross": cross("#d8dcd4", "#d01810"),
        "shop_dark": shop_window("CLOSED", seed=1),
        "shop_smashed": shop_window(None, broken=True, seed=2),
        "shop_open": shop_window("PASTRIES", lit=True, seed=3),
        "shop_kiosk": shop_window("EXTRA", seed=5)}
