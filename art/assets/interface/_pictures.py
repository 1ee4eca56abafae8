"""Goods and money as assets/goods has photographed them, small enough for the atlas."""
from functools import partial

import numpy as np
from PIL import Image, ImageFilter

from assets.goods._album import photo
from assets.interface._canvas import DENSITY

ITEMS = ("grenade", "bloodbox", "ammobox", "inject", "bullet", "energypackS", "energypackB", "hongbao", "yuebing", "socks",
         "zongzi", "boxcopper", "boxsilver", "boxgold", "texture")
PACKS = {"cash": 6, "gold": 7}
SHADOW = 110            # what covers less is no part of the thing itself


class Picture:
    """Fills its box of interface units, with a dark rim that keeps it apart from any ground."""
    border = None

    def __init__(self, name, width, height):
        self.name, self.width, self.height = name, width, height

    def pixels(self):
        whole = Image.open(photo(self.name)).convert("RGBA")
        left, top, right, bottom = whole.getchannel("A").point(lambda cover: 255 * (cover > SHADOW)).getbbox()
        size = self.width * DENSITY, self.height * DENSITY
        scale = min((size[0] - 4) / (right - left), (size[1] - 4) / (bottom - top))
        corner = (left + right - size[0] / scale) / 2, (top + bottom - size[1] / scale) / 2
        around = Image.new("RGBA", (whole.width * 3, whole.height * 3))
        around.paste(whole, whole.size)
        box = [whole.size[i % 2] + corner[i % 2] + (size[i % 2] / scale if i > 1 else 0) for i in range(4)]
        small = around.convert("RGBa").resize(size, Image.LANCZOS, box=box, reducing_gap=3).convert("RGBA")
        rim = Image.new("RGBA", size, "#05070a")
        cover = small.getchannel("A").filter(ImageFilter.MaxFilter(3)).filter(ImageFilter.GaussianBlur(.7))
        rim.putalpha(cover.point(lambda a: a * .7))
        return np.asarray(Image.alpha_composite(rim, small.filter(ImageFilter.UnsharpMask(1, 60, 0))))


SPRITES = {f"gamemenu_{name}": partial(Picture, name, 80, 80) for name in ITEMS}
SPRITES |= {f"menu_{kind}_{number}": partial(Picture, f"{kind}_{number}", 80, 64)
            for kind, count in PACKS.items() for number in range(1, count + 1)}
