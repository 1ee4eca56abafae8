"""The picture behind the menu's inner pages: the backdrop, dark and out of focus."""
import numpy as np
from PIL import Image, ImageFilter

from kit import paths

SIZE = 560, 240
TINT, NIGHT = (0.42, 0.46, 0.55), (0.012, 0.02, 0.035)

if __name__ == "__main__":
    picture = Image.open(paths.ROOT / "content/Texture/UI/Backdrop.jpg").convert("RGB").resize(SIZE, Image.LANCZOS)
    light = np.asarray(picture.filter(ImageFilter.GaussianBlur(5)), float) / 255 * TINT + NIGHT
    Image.fromarray((np.clip(light, 0, 1) * 255).round().astype(np.uint8)).save(paths.content("Texture/UI/MenuBg.jpg"),
                                                                                quality=92)
