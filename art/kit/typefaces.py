"""The game's own typefaces, for what is drawn: `dotnet build` fetches them."""
import numpy as np
from PIL import Image, ImageDraw, ImageFont
from scipy.ndimage import map_coordinates

from .paths import ROOT
from .sdf import F

_PACKAGES = ROOT / "src/Host/Text/fonts/node_modules/@expo-google-fonts"
HEADING = _PACKAGES / "zcool-qingke-huangyou/400Regular/ZCOOLQingKeHuangYou_400Regular.ttf"
CAPTION = _PACKAGES / "barlow-condensed/600SemiBold/BarlowCondensed_600SemiBold.ttf"
POSTER = _PACKAGES / "noto-sans-sc/800ExtraBold/NotoSansSC_800ExtraBold.ttf"
PIXELS = 160


def inked(text, face=HEADING):
    """Centred text for kit.marks.stamp, one unit high."""
    font = ImageFont.truetype(str(face), PIXELS)
    left, top, right, bottom = font.getbbox(text, anchor="ls")
    picture = Image.new("L", (right - left + 8, bottom - top + 8))
    ImageDraw.Draw(picture).text((4 - left, 4 - top), text, 255, font, anchor="ls")
    ink = np.asarray(picture, F) / 255
    middle, size = np.divide(ink.shape, 2)[:, None], ink.shape[0] - 8

    def shape(u, v):
        return map_coordinates(ink, np.stack([-v, u]) * size + middle, order=1)
    return shape
