"""The words that the prison wears."""
from kit.street.sprites import bed_sheet, cross, sign


def sprites():
    return {
        "prison": sign("STATE PRISON", "#3c4036", "#d4ccb0", size=(480, 80)),
        "visitors": sign("ALL VISITORS\nSTOP HERE", "#c8a424", "#161412", size=(176, 96)),
        "laundry_block": sign("LAUNDRY", "#4a5048", "#c8c4ac", size=(260, 56)),
        "workshop": sign("WORKSHOP", "#4a5048", "#c8c4ac", size=(260, 56)),
        "canteen": sign("CANTEEN", "#4a5048", "#c8c4ac", size=(260, 56)),
        "line": sign("STAY BEHIND THE LINE", "#a02018", "#e4e0d0", size=(360, 48)),
        "red_cross": cross("#d8dcd4", "#d01810"),
        "free": bed_sheet("FREE\nUS"),
        "dead_inside": bed_sheet("ALL\nDEAD")}
