"""The words that the first town wears."""
import numpy as np

from kit.level.canvas import NARROW, SERIF
from kit.street.sprites import bed_sheet, cross, shop_window, sign
from kit.street.wrappings import shroud


def headlamp():
    """Ribbed glass in its frame, brightest before the bulb."""
    y, x = np.mgrid[-1:1:48j, -1:1:96j]
    glow = np.exp(-1.6 * x ** 2 - 1.1 * y ** 2) * (.85 + .15 * np.sin(x * 38))
    glow[(np.abs(x) > .92) | (np.abs(y) > .84)] = .05
    return glow[..., None] * (1, .95, .84)


def sprites():
    return {
        "laundry": sign("LAUNDRY", "#2c4a5c", "#d4d0bc"),
        "diner": sign("ALL NIGHT DINER", "#141a1c", "#d8fff4", SERIF, halo="#10b8a0"),
        "hotel": sign("STATION HOTEL", "#2a1c1a", "#c4a868", SERIF),
        "hotel_blade": sign("H\nO\nT\nE\nL", "#1c1010", "#ffd0b0", halo="#ff2410", size=(72, 320)),
        "pharmacy": sign("PHARMACY", "#c8ccc0", "#1c5c3c"),
        "clinic": sign("LINXI CLINIC", "#84918f", "#a01814"),
        "emergency": sign("EMERGENCY", "#8a1210", "#ffffff", size=(200, 56)),
        "garage": sign("TYRES & REPAIRS", "#b8942c", "#1c1c1c"),
        "bakery": sign("BAKERY", "#3a2c22", "#8a7a5c", SERIF),
        "furniture": sign("FURNITURE", "#4c2c28", "#c8bca0"),
        "books": sign("BOOKS & MAPS", "#24382c", "#c8b478", SERIF),
        "grocery": sign("CORNER GROCERY", "#d8c898", "#8a2418", SERIF),
        "pawn": sign("PAWN - LOANS", "#20242c", "#c8a030"),
        "bar_blade": sign("B\nA\nR", "#10121c", "#d0e4ff", halo="#2060ff", size=(72, 176)),
        "bank": sign("SAVINGS BANK", "#8c887c", "#2c2a26", SERIF),
        "cinema": sign("CLOSED UNTIL\nFURTHER NOTICE", "#f0dcac", "#28180e", NARROW, size=(400, 88)),
        "cinema_blade": sign("C\nI\nN\nE\nM\nA", "#24100c", "#fff0b8", halo="#ff8410", size=(72, 336)),
        "hardware": sign("HARDWARE", "#7a2a20", "#d8d0bc"),
        "post": sign("POST OFFICE", "#22345c", "#d0ccc0", SERIF),
        "noodles": sign("NOODLES", "#200c0c", "#ffe8a0", halo="#ff5010", size=(288, 72)),
        "tea_blade": sign("T\nE\nA", "#0c180f", "#d8ffd0", halo="#20c040", size=(72, 176)),
        "danger": sign("DANGER\nHIGH VOLTAGE", "#c8a420", "#181818", size=(128, 88)),
        "quarantine": sign("QUARANTINE ZONE\nNO ENTRY BEYOND THIS POINT", "#b49c54", "#161412", size=(640, 128)),
        "halt": sign("HALT\nSHOW\nPASS", "#9a2018", "#e0dcd0", size=(96, 120)),
        "evacuation": sign("EVACUATION\nROUTE", "#1c4c84", "#e0e0d8", size=(160, 96)),
        "billboard": sign("STAY CALM\nHELP IS COMING", "#bcb8a8", "#24384c", size=(400, 176)),
        "alive": bed_sheet("ALIVE\nINSIDE"),
        "help": bed_sheet("HELP\nUS"),
        "headlamp": headlamp(),
        "shroud": shroud() * .8,    # darker than elsewhere: those before the clinic lie in the midday sun
        "red_cross": cross("#e8ecec", "#e01810"),
        "green_cross": cross("#0c1810", "#30f070"),
        "shop_dark": shop_window("SALE", seed=1),
        "shop_smashed": shop_window(None, broken=True, seed=2),
        "shop_open": shop_window("OPEN 24 HOURS", lit=True, seed=3),
        "shop_looted": shop_window(None, lit=True, broken=True, seed=4)}
