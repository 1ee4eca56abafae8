"""Draws a map of a modelled place."""
import numpy as np
from PIL import Image

from .. import paths
from ..level.site import Site
from ..level.walk import FLAT
from ..street import fleet, sprites, wrappings
from .ink import Wax, inked, on_paper
from .light import lit
from .survey import Survey
from .textures import Textures
from .view import PIXELS, WIDTH

FINER = 1.5                             # lines are drawn larger first
QUALITY = 76


def draw(name, view, weather, paper, parts, notes, seed=1, ground=FLAT, signs=None):
    """Writes Texture/Maps/<name>. Each part(site) builds some of the place; notes(wax) adds what survivors drew on the plan.

    `signs` are sprites beyond those that all streets have."""
    site = Site(seed, ground)
    for part in parts:
        with site.random_stream(part.__name__):
            part(site)
    liveries = {name: pixels for livery in fleet.LIVERIES for name, pixels in livery.sprites().items()}
    textures = Textures({**sprites.common(), **wrappings.sprites(), **liveries, **(signs or {})})
    size = [int(side * FINER) for side in PIXELS]
    survey = Survey(site, view, textures, size)
    shown = inked(survey, lit(survey, weather), paper, size[0] / WIDTH)
    sheet = on_paper(_reduced(shown), paper)
    notes(Wax(sheet))
    image = Image.fromarray((np.clip(sheet, 0, 1) * 255 + .5).astype("u1"))
    image.save(paths.content(f"Texture/Maps/{name}.jpg"), quality=QUALITY, optimize=True)


def _reduced(shown):
    channels = (Image.fromarray(channel).resize(PIXELS, Image.LANCZOS) for channel in np.moveaxis(shown, 2, 0))
    return np.stack([np.asarray(channel) for channel in channels], 2)
