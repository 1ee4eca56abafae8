"""Blood around the edges of the screen. It is small enough to stay uncompressed, which is faster to draw in software."""
from PIL import Image

from assets.interface._canvas import Canvas, smoothstep, union
from kit import paths


def blood_edge():
    c = Canvas(320, 180, oversampling=2, density=1)
    rim = (abs(c.x / 160 - 1) ** 3 + abs(c.y / 90 - 1) ** 3) ** (1 / 3)
    ragged = rim + 0.035 * c.noise(9, 1) + 0.016 * c.noise(2.5, 2) + 0.006 * c.noise(0.8, 3)
    c.paint(smoothstep(0.62, 1.05, rim) * 0.65, "#c8c8c8")
    drops = smoothstep(0, 0.25, c.noise(1.3, 4) - 9 * (1.04 - ragged) - 0.9)
    return c.paint(union(smoothstep(0.84, 1.08, ragged), drops * 0.7) * 0.9,
                   c.gradient(ragged, (0.8, "#ffffff"), (1.2, "#585858")))


if __name__ == "__main__":
    Image.fromarray(blood_edge().pixels()).save(paths.content("Texture/Effects/blood_edge.png"), optimize=True)
