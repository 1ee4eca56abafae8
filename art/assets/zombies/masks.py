"""The mask that hides a burst head, for each texture folder, and the noise by which corpses dissolve."""
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter
from scipy.stats import rankdata

from kit.figure.layout import HEAD_SHARE
from kit.paths import content

FOLDERS = ("mswalker", "msman", "fswoman", "mffat", "fsnurse", "mssoldier", "mspolice", "mscrawler", "fatguy", "msdog")
SIZE = 256

mask = np.zeros((SIZE, SIZE, 3), np.uint8)
mask[:round(SIZE * HEAD_SHARE)] = 255
for folder in FOLDERS:
    Image.fromarray(mask).save(content(f"Texture/{folder}/head.png"))

# Every grey is equally frequent, so a rising threshold eats the body at an even pace.
white = np.random.default_rng(3).standard_normal((SIZE, SIZE))
blotches = sum(gaussian_filter(white, width, mode="wrap") * width ** 1.6 for width in (1, 2, 4, 8))
greys = (rankdata(blotches).reshape(SIZE, SIZE) - 1) / SIZE
Image.fromarray(greys.astype(np.uint8)).convert("RGB").save(content("Texture/Diss.png"))
