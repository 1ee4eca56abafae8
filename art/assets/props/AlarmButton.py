"""A red button on a striped post, under a cage that nobody has closed."""
import numpy as np

from kit.level import props
from kit.level.surfaces import METAL

YELLOW, BLACK, RED, STEEL = (
    METAL.tinted(1.5, 1.1, .12), METAL.tinted(.10, .10, .11), METAL.tinted(1.7, .10, .07), METAL.tinted(.7, .72, .76))


def button(site):
    """Faces +z."""
    site.box((-.5, .5), (0, .12), (-.4, .4), BLACK, skip="y")
    for i, y in enumerate(np.arange(.12, 1.8, .28)):
        site.box((-.14, .14), (y, y + .28), (-.14, .14), BLACK if i % 2 else YELLOW, skip="yY")
    site.box((-.44, .44), (1.8, 2.68), (-.16, .2), YELLOW, skip="")
    site.box((-.36, .36), (1.88, 2.6), (.2, .23), STEEL, skip="z")
    with site.at(0, 2.24, .23, pitch=90):
        site.lathe([(.27, 0), (.27, .06), (.24, .10)], BLACK, 14)
        site.lathe([(.22, .08), (.22, .2), (.15, .27), (.01, .29)], RED, 14)
    for x in (-.4, .4):
        site.box((x - .03, x + .03), (2.62, 3.0), (.1, .6), STEEL, skip="")
    site.box((-.4, .4), (2.94, 3.0), (.1, .6), STEEL, skip="")


props.save("Models/Props", "AlarmButton", button, roughness=.5)
