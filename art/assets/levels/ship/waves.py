"""Crests of waves that catch the light. The texture repeats; its v runs across them."""
import numpy as np
from PIL import Image

from kit import paths
from kit.level.tiles import soft, step

crests = 1 - np.abs(soft(14, 501, 3.2) + soft(40, 502, 3.2) * .35) / .5
patches = step(-.6, 1.5, soft(6, 503))
light = np.clip(crests, 0, 1) ** 2.4 * patches
alpha = Image.fromarray((light * 255).astype("u1")).resize((256, 256), Image.LANCZOS)
image = Image.new("RGBA", alpha.size, "white")
image.putalpha(alpha)
image.save(paths.content("Texture/Effects/waves.png"), optimize=True)
