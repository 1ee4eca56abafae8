"""The mask that hides what bursts, for each texture folder, and the noise by which corpses dissolve."""
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter
from scipy.stats import rankdata

from kit.figure import layout
from kit.paths import content

SIZE = 256
MARGIN = layout.MARGIN * SIZE // layout.TEXTURE_SIZE
HEAD = layout.HEAD_RECTANGLE
HIDDEN = {
    **dict.fromkeys(("mswalker", "msman", "fswoman", "mffat", "fsnurse", "mssoldier", "mspolice", "mscrawler", "fatguy",
                     "msdog",
                     "fsscreamer", "msironman", "msjumper", "msreborn", "msspanner", "msthrower", "mshunter", "mssniper",
                     "msconvict", "mfconvict", "mssewer", "mslab", "fslab", "mspatient", "mscommuter", "fscommuter", "msdriver",
                     "msguest", "fsguest", "mssailor", "mfcook", "msbather", "fsbather", "msdiver", "msminer", "mfforeman"),
                     [HEAD]),
    "mfspoiler": [HEAD, layout.BODY_ABOVE_STRIP],   # its legs remain
    "mspolluter": [layout.SHORT_STRIP],             # its sac
}

for folder, rectangles in HIDDEN.items():
    mask = np.zeros((SIZE, SIZE, 3), np.uint8)
    for left, bottom, width, height in np.array(rectangles) * SIZE / layout.TEXTURE_SIZE:
        mask[round(SIZE - bottom - height):round(SIZE - bottom + MARGIN), round(left):round(left + width + MARGIN)] = 255
    Image.fromarray(mask).save(content(f"Texture/{folder}/head.png"))

# Every grey is equally frequent, so a rising threshold eats the body at an even pace.
white = np.random.default_rng(3).standard_normal((SIZE, SIZE))
blotches = sum(gaussian_filter(white, width, mode="wrap") * width ** 1.6 for width in (1, 2, 4, 8))
greys = (rankdata(blotches).reshape(SIZE, SIZE) - 1) / SIZE
Image.fromarray(greys.astype(np.uint8)).convert("RGB").save(content("Texture/Diss.png"))
