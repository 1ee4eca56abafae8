"""What is written on the firing range."""
from kit.street.sprites import bed_sheet, sign

DISTANCES = 15, 30, 45, 60


def sprites():
    return {
        "range": sign("FIRING RANGE", "#343a2c", "#d8d0b0", size=(480, 72)),
        "rules": sign("AIM FOR THE HEAD\nCOUNT YOUR ROUNDS\nRED STONES STAY UP", "#b8b09a", "#8a1e14", size=(260, 140)),
        "last_day": bed_sheet("STAY\nSHARP"),
        **{f"distance_{distance}": sign(f"{distance}", "#c8a424", "#161412", size=(112, 96)) for distance in DISTANCES}}
