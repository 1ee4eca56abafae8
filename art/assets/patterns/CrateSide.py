"""One side of a crate: boards between two battens."""
import numpy as np
from PIL import Image, ImageDraw, ImageFont

from assets.patterns._pattern import Pattern, mixed
from assets.patterns._wood import nails, paint
from kit.sdf import step

SIDE, BATTEN, BOARDS = 2.2, .24, 5
pattern = Pattern("CrateSide", SIDE, SIDE, thick=.12, canBorderBreak=True, isRemainOuterSideExist=False)
half = SIDE / 2
levels = [-half, *np.linspace(BATTEN - half, half - BATTEN, BOARDS + 1), half]
for low, high in zip(levels, levels[1:]):
    pattern.polygons.append([(-half, low), (half, low), (half, high), (-half, high)])


def board(canvas):
    """A frame of battens and a brace lie on the boards."""
    x, z = abs(canvas.x), abs(canvas.z)
    number = np.searchsorted(levels[1:-1], canvas.z)
    edge = np.min([abs(canvas.z - level) for level in levels[1:-1]], 0)
    is_post, is_rail = half - x < BATTEN, (half - z < BATTEN) & (half - x >= BATTEN)
    brace = .12 - abs(canvas.x - canvas.z) / 2 ** .5
    is_brace = (brace > 0) & ~is_post & ~is_rail
    number = np.select([is_post, is_rail, is_brace], [10 + (canvas.x > 0), 12 + (canvas.z > 0), 14], number)
    edge = np.select([is_post, is_rail, is_brace], [BATTEN - half + x, np.minimum(BATTEN - half + z, x * 0 + .5), brace], edge)
    return number, edge, is_post, np.select([is_post, is_rail, is_brace], [2, 2, 1], 0)


def stencilled(canvas, colour):
    page = Image.new("L", (canvas.size, canvas.face), 0)
    for text, place in (("SUPPLY", (.36, .26)), ("07-B", (.66, .70))):
        font = ImageFont.truetype("/usr/share/fonts/opentype/urw-base35/NimbusSansNarrow-Bold.otf", round(.10 * canvas.size))
        ImageDraw.Draw(page).text((place[0] * canvas.size, place[1] * canvas.face), text, 255, font, "mm")
    ink = np.zeros(canvas.x.shape)
    ink[:canvas.face] = np.flipud(np.array(page)) / 255
    colour = mixed(colour, (.08, .07, .06), ink * step(-1.4, .4, canvas.noise(.06, 8)) * .85)
    spots = [(side * (half - BATTEN / 2), up * (half - BATTEN / 2 - down)) for side in (-1, 1) for up in (-1, 1)
             for down in (0, .42, .84)]
    return nails(canvas, colour, spots, .022)


paint(pattern, board, weathered=.35, marks=stencilled)
pattern.write()
