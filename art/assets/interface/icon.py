"""The program's icon: the clawed letter of the title on dark glass, as a picture for the window and as an .ico for Windows."""
import numpy as np
from PIL import Image, ImageChops, ImageFilter

from assets.interface._canvas import Canvas
from kit import paths

SIZE, MARGIN, CORNER = 128, 3, 26  # in units of two pixels
SIZES = 16, 20, 24, 32, 40, 48, 64, 128, 256
LETTER = 512, 40, 766, 392  # in the English title


def tile():
    c = Canvas(SIZE, SIZE, oversampling=2)
    glass = c.box(MARGIN, MARGIN, SIZE - MARGIN, SIZE - MARGIN, CORNER)
    c.paint(glass, c.gradient(c.y, (0, "#2b3947"), (SIZE, "#0b1016")))
    c.paint(glass * np.exp(-(c.distance(SIZE * 0.6, SIZE * 0.62) / 44) ** 2) * 0.6, "#d98a10")
    c.paint(c.edge(glass, 2.2), c.gradient(c.y, (0, "#ffd47a"), (SIZE, "#d98a10")))
    return Image.fromarray(c.pixels())


def icon():
    letter = Image.open(paths.ROOT / "content/Texture/UI/Title_English.png").convert("RGBA").crop(LETTER)
    # Its glow has to end before its neighbours begin.
    fade = Image.new("L", letter.size)
    fade.paste(255, (14, 14, letter.width - 14, letter.height - 8))
    letter.putalpha(ImageChops.multiply(letter.getchannel("A"), fade.filter(ImageFilter.GaussianBlur(5))))
    letter.thumbnail((236, 236), Image.LANCZOS)
    picture = tile()
    picture.alpha_composite(letter, ((picture.width - letter.width) // 2, (picture.height - letter.height) // 2))
    return picture


if __name__ == "__main__":
    picture = icon()
    picture.save(paths.content("Texture/UI/Icon.png"), optimize=True)
    picture.save(paths.ROOT / "src/Desktop/Icon.ico", sizes=[(size, size) for size in SIZES])
