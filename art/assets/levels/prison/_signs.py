"""The words that the prison wears."""
from kit.street import notices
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
        "dead_inside": bed_sheet("ALL\nDEAD"),
        "rules": notices.listing("RULES", ("WALK|1", "STAND IN LINE|2", "NO CORNERS|3", "NO BITING|4")),
        "visits": notices.listing("VISITS", ("SATURDAY|2 - 4", "SUNDAY|2 - 4", "TODAY|NONE")),
        "menu": notices.listing("THIS WEEK", ("MONDAY|BEANS", "TUESDAY|BEANS", "WEDNESDAY|?", "FRIDAY|RUN")),
        "roll_call": notices.listing("ROLL CALL", ("BLOCK A|212", "BLOCK B|198", "NOW|41", "AND STANDING|9")),
        "shifts": notices.listing("WORKSHOP", ("COLE|LEFT", "DRAKE|LEFT", "IVO|BITTEN", "PIKE|HERE")),
        "danger_saws": notices.warning("MIND YOUR HANDS"),
        "quarantine": notices.warning("QUARANTINE", "#b03020", "#e0dcc8"),
        "tunnel": notices.note("CELL 31.\nBEHIND THE\nSINK. GO"),
        "missed_0": notices.missed("WARDEN FOY", 2),
        "missed_1": notices.missed("LITTLE JO", 6), "missed_2": notices.missed("IVO", 17)}
