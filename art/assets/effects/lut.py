"""The colour grade of the effect "Lut": cold shadows, a warm sun, tired greens.

16 slices of 16 x 16 colours, from no blue to full blue."""
import numpy as np
from PIL import Image

from kit import paths

STEPS = 16
SHADOWS, LIGHTS = np.array([.05, .12, .2]), np.array([1, .86, .66])


def grade(color):
    light = color @ np.array([.3, .55, .15])
    lit = np.clip((light - .08) * 1.25, 0, 1)[..., None]
    toned = SHADOWS * (1 - lit) + LIGHTS * lit
    muted = light[..., None] + (color - light[..., None]) * .6
    return np.clip(.55 * toned * (.25 + light[..., None]) + .55 * muted, 0, 1)


def main():
    steps = np.linspace(0, 1, STEPS)
    blue, green, red = np.meshgrid(steps, steps, steps, indexing="ij")
    graded = grade(np.stack([red, green, blue], -1))
    strip = graded.transpose(1, 0, 2, 3).reshape(STEPS, STEPS * STEPS, 3)
    Image.fromarray((strip * 255 + .5).astype(np.uint8)).save(paths.content("Texture/Effects/DuskLut.png"), optimize=True)


if __name__ == "__main__":
    main()
