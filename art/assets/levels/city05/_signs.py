"""The words that the freight yard wears."""
from kit.level.canvas import NARROW, SERIF
from kit.street.sprites import bed_sheet, sign


def sprites():
    return {
        "wagon_1": sign("4417 - 82", "#6a3a2c", "#c8bca0", size=(200, 72)),
        "wagon_2": sign("4417 - 19\nEMPTY", "#4c5240", "#c8bca0", size=(200, 72)),
        "fuel": sign("FUEL", "#3c4248", "#e0c060", size=(200, 72)),
        "milk": sign("MILK", "#a8aca0", "#28486c", SERIF, size=(200, 72)),
        "engine_12": sign("12", "#b8942c", "#181818", size=(96, 40)),
        "yard": sign("LINXI EAST - GOODS", "#22345c", "#d8d4c4", size=(480, 64)),
        "shed": sign("GOODS SHED 2", "#d0ccb8", "#3a2c22", SERIF),
        "cross_here": sign("LOOK\nBOTH WAYS", "#c8a424", "#161412", NARROW, size=(120, 88)),
        "board_here": bed_sheet("LAST\nTRAIN")}
