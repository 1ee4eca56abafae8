"""What is written on the firing range, and what was fired at."""
import numpy as np

from kit.level.canvas import NARROW, SPRAYED, Canvas
from kit.street import notices
from kit.street.sprites import bed_sheet, sign

DISTANCES = 15, 30, 45, 60
OLD_TARGETS = 4


def shot(pixels, count, seed):
    """The same sheet with holes in it, most of them round its middle."""
    rng, (height, width) = np.random.default_rng(seed), pixels.shape[:2]
    y, x = np.mgrid[:height, :width]
    for place in rng.normal((.5, .52), (.2, .2), (count, 2)):
        away = np.hypot(x - place[0] * width, y - place[1] * height)
        pixels = np.where((away < 4)[..., None], np.clip(pixels * 1.25, 0, 1), pixels)
        pixels = np.where((away < 2.6)[..., None], .035, pixels)
    return pixels


def silhouette(seed):
    """A man of paper, with rings where it counts."""
    canvas = Canvas(112, 176, notices.PAPER, seed=seed)
    canvas.polygon([(.12, 0), (.14, .5), (.26, .6), (.42, .64), (.58, .64), (.74, .6), (.86, .5), (.88, 0)], "#2c3230")
    canvas.oval((.34, .62, .66, .93), "#2c3230")
    for radius in (.3, .2, .1):
        canvas.disc(.5, .32, radius, "#c2bca8")
        canvas.disc(.5, .32, radius - .02, "#2c3230")
    canvas.disc(.5, .78, .07, "#a02018")
    canvas.text(f"{seed * 7 + 12}", (.06, .9, .26, .97), "#8c1c14", NARROW)
    return shot(canvas.weathered(1.3), 9 + seed * 4, seed)


def scores():
    """Chalk on a door: five fingers to a stroke."""
    canvas = Canvas(224, 288, "#20241f", seed=4)
    canvas.text("ROUNDS / HEADS", (.07, .88, .93, .95), "#c8c4b0", SPRAYED)
    canvas.line([(.06, .85), (.94, .84)], "#a8a494", 2)
    hits = {"MAREK": 14, "ILSE": 23, "DOC": 6, "OLD TOM": 17, "NADIA": 25, "THE KID": 11}
    for row, (name, count) in enumerate(hits.items()):
        y = .74 - row * .125
        canvas.text(name, (.06, y, .42, y + .065), "#d0ccb8" if name != "DOC" else "#6c6a60", SPRAYED)
        for mark in range(count):
            x = .47 + mark // 5 * .1 + mark % 5 * .016
            ends = [(x - .07, y), (x + .008, y + .065)] if mark % 5 == 4 else [(x, y), (x + .004, y + .07)]
            canvas.line(ends, "#d0ccb8", 1.7)
    canvas.line([(.04, .52), (.4, .53)], "#a82418", 3)
    canvas.cover("#50564c", canvas.noise(14) * .16)
    return canvas.weathered(.8)


def sprites():
    return {
        "range": sign("FIRING RANGE", "#343a2c", "#d8d0b0", size=(480, 72)),
        "rules": sign("AIM FOR THE HEAD\nCOUNT YOUR ROUNDS\nRED STONES STAY UP", "#b8b09a", "#8a1e14", size=(260, 140)),
        "last_day": shot(bed_sheet("STAY\nSHARP"), 12, 3),
        "heads_only": sign("HEADS ONLY", "#b0a890", "#8a1e14", SPRAYED, size=(288, 64)),
        "dont_miss": sign("DON'T MISS", "#b0a890", "#22303c", SPRAYED, size=(288, 64)),
        "scores": scores(),
        "rations": notices.listing("ROUNDS A DAY", ("PISTOL|24", "RIFLE|10", "SHOTGUN|6", "THE BIG ONE|1")),
        "watches": notices.listing("TOWER", ("DUSK|ILSE", "MIDNIGHT|TOM", "DAWN|NADIA")),
        "live_rounds": notices.warning("LIVE ROUNDS"),
        "brass": notices.note("PICK UP\nYOUR BRASS.\nWE REFILL IT"),
        "missed_0": notices.missed("DOC", 5),
        "cartridges": sign("7.62\n200 ROUNDS", "#4a5238", "#c8b868", NARROW, size=(112, 64)),
        **{f"silhouette_{number}": silhouette(number) for number in range(OLD_TARGETS)},
        **{f"distance_{distance}": shot(sign(f"{distance}", "#a88a28", "#161412", size=(112, 96)), 7, distance)
           for distance in DISTANCES}}
