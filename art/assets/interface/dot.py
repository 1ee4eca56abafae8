"""The soft dot of which sparks and drops on the interface are made."""
from PIL import Image

from assets.interface._canvas import Canvas
from kit import paths

if __name__ == "__main__":
    c = Canvas(16, 16)
    c.paint(c.blurred(c.disc(8, 8, 5), 1))
    Image.fromarray(c.pixels()).save(paths.content("Texture/UI/Dot.png"), optimize=True)
