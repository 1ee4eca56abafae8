"""The ship's own sprites: windows, doors and pictures. None needs reading."""
import numpy as np

from kit.level.canvas import BLOCK, Canvas
from kit.street.sprites import shop_window


def window(is_lit):
    """Of a saloon, with drawn-back curtains."""
    canvas = Canvas(112, 128, "#000000", seed=is_lit)
    canvas.fade((0, 0, 1, 1), *(("#c88040", "#ffe0a4") if is_lit else ("#10161e", "#3c4a5c")))
    for edge, way in ((0, 1), (1, -1)):
        canvas.polygon([(edge, 0), (edge + way * .12, 0), (edge + way * .1, .5), (edge + way * .3, 1), (edge, 1)],
                       "#a04428" if is_lit else "#2c2a30")
    canvas.frame((0, 0, 1, 1), "#8c8474", 8)
    return canvas.weathered(.4)


def porthole():
    """The red sea through a ring of brass."""
    canvas = Canvas(128, 128, "#c8bca4")
    canvas.disc(.5, .5, .48, "#6c5024")
    canvas.disc(.5, .5, .44, "#d0a048")
    canvas.disc(.5, .5, .36, "#2c1420")
    for y, width in zip(np.linspace(.2, .48, 7), (.2, .34, .26, .4, .2, .3, .12)):
        canvas.line([(.52 - width / 2, y), (.52 + width / 2, y)], "#b04030", 2)
    canvas.disc(.58, .66, .09, "#f07048")
    for turn in np.arange(0, 2 * np.pi, np.pi / 4):
        canvas.disc(.5 + np.cos(turn) * .4, .5 + np.sin(turn) * .4, .018, "#6c5024")
    return canvas.weathered(.3)


def tall_window():
    """Of the ballroom: the moon's road on the sea, between red curtains."""
    canvas = Canvas(128, 184, "#000000")
    canvas.fade((0, .38, 1, 1), "#64283a", "#141428")
    canvas.fade((0, 0, 1, .38), "#0c0c18", "#2c1424")
    for y in np.arange(.06, .37, .035):
        x, width = .56 + canvas.rng.normal() * .03, canvas.rng.uniform(.06, .22)
        canvas.line([(x - width, y), (x + width, y)], "#b83c28", 2)
    canvas.disc(.56, .62, .1, "#e06440")
    for edge, way in ((0, 1), (1, -1)):
        canvas.polygon([(edge, 0), (edge + way * .14, 0), (edge + way * .1, .4), (edge + way * .34, 1), (edge, 1)], "#701820")
    for x in (.33, .67):
        canvas.line([(x, 0), (x, 1)], "#a07c38", 4)
    canvas.line([(0, .72), (1, .72)], "#a07c38", 4)
    canvas.frame((0, 0, 1, 1), "#a07c38", 6)
    return canvas.weathered(.3)


def cabin_door():
    canvas = Canvas(112, 208, "#6c3c22")
    for y0, y1 in ((.06, .44), (.5, .94)):
        canvas.rect((.14, y0, .86, y1), "#7c4a2a")
        canvas.frame((.14, y0, .86, y1), "#3a1e10", 3)
    canvas.disc(.9, .47, .028, "#e0b458")
    canvas.disc(.5, .78, .05, "#e0b458")
    canvas.frame((0, 0, 1, 1), "#2c160c", 4)
    return canvas.weathered(.7)


def seascape(seed, sky, water):
    """A painting in a gilded frame."""
    canvas = Canvas(176, 120, "#000000", seed=seed)
    canvas.fade((0, .4, 1, 1), sky, "#38506c")
    canvas.fade((0, 0, 1, .4), "#14222c", water)
    x = canvas.rng.uniform(.35, .6)
    canvas.polygon([(x - .16, .34), (x + .16, .34), (x + .11, .27), (x - .12, .27)], "#2c1c14")
    canvas.polygon([(x, .36), (x, .8), (x + .14, .38)], "#e8e0cc")
    canvas.polygon([(x - .02, .38), (x - .02, .72), (x - .12, .38)], "#d8ccb0")
    canvas.frame((0, 0, 1, 1), "#6c4c18", 11)
    canvas.frame((0, 0, 1, 1), "#c8983c", 7)
    return canvas.weathered(.4)


def compass():
    """Laid into the dance floor."""
    canvas = Canvas(320, 320, "#8a5c34")
    for radius, colour in ((.49, "#3c2010"), (.46, "#c89c5c"), (.40, "#3c2010"), (.385, "#a87444")):
        canvas.disc(.5, .5, radius, colour)
    for reach, first in ((.27, np.pi / 4), (.44, 0)):
        for turn in np.arange(4) * np.pi / 2 + first:
            tip = .5 + np.cos(turn) * reach, .5 + np.sin(turn) * reach
            for side, colour in ((-1, "#2c180e"), (1, "#e0c088")):
                waist = turn + side * np.pi / 4
                canvas.polygon([(.5, .5), (.5 + np.cos(waist) * .09, .5 + np.sin(waist) * .09), tip], colour)
    return canvas.weathered(.7)


def helipad():
    canvas = Canvas(384, 384, "#5c7870")
    canvas.disc(.5, .5, .46, "#d8dcd4")
    canvas.disc(.5, .5, .42, "#54706a")
    canvas.text("H", (.3, .28, .7, .72), "#e0e4dc", BLOCK)
    canvas.cover("#4c5450", (canvas.noise(20) - .7) * .8)
    return canvas.weathered(1.4)


def her_name():
    """In lamps, on her side."""
    canvas = Canvas(512, 80, "#060c1c")
    canvas.text("AURELIA", (.04, .14, .96, .86), "#ffe2ae", BLOCK)
    return canvas.weathered(.2)


def way_out():
    """Somebody runs through a door."""
    canvas = Canvas(176, 88, "#108848")
    canvas.rect((.62, .12, .86, .88), "#e8f4ec")
    canvas.disc(.47, .76, .05, "#e8f4ec")
    for points in ([(.44, .66), (.38, .4), (.26, .24)], [(.38, .4), (.5, .3), (.48, .12)], [(.3, .52), (.44, .64), (.56, .5)]):
        canvas.line(points, "#e8f4ec", 7)
    return canvas.weathered(.3)


def deck_plan():
    """The ship from the side and from above."""
    canvas = Canvas(320, 192, "#e4e0d0")
    hull = [(.06, .66), (.1, .56), (.86, .56), (.95, .7)]
    canvas.polygon(hull, "#28406c")
    for level, (x0, x1) in enumerate(((.1, .8), (.14, .74), (.2, .7))):
        canvas.rect((x0, .67 + level * .07, x1, .72 + level * .07), "#98a4b0")
    canvas.rect((.24, .88, .32, .96), "#b83828")
    canvas.polygon([(.06, .12), (.06, .4), (.76, .4), (.95, .26), (.76, .12)], "#98a4b0")
    for x in np.arange(.1, .74, .08):
        canvas.rect((x, .15, x + .06, .24), "#d8b060")
        canvas.rect((x, .28, x + .06, .37), "#c86848")
    canvas.frame((0, 0, 1, 1), "#8c6c30", 6)
    return canvas.weathered(.5)


def sprites():
    return {
        "saloon_lit": window(True), "saloon_dark": window(False), "porthole": porthole(), "tall_window": tall_window(),
        "cabin_door": cabin_door(),
        "seascape_0": seascape(1, "#e8a868", "#406880"), "seascape_1": seascape(2, "#d0d8d8", "#28586c"),
        "compass": compass(), "her_name": her_name(), "helipad": helipad(), "way_out": way_out(), "deck_plan": deck_plan(),
        "bottles": shop_window("", lit=True, seed=8)}
