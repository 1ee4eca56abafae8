"""Draws what the player aims with: crosshair, scope and its dial, tracer and muzzle flash."""
import numpy as np
from PIL import Image

from assets.interface._canvas import Canvas, around, smoothstep, union
from kit import paths

GLASS = 296  # radius of the scope's glass
DIAL = 330  # radius of the track on which the zoom knob runs


def arm():
    c = Canvas(8, 32)
    return c.paint(c.box(1.6, 2, 6.4, 30)).outline(1.6, "#000000e0")


def dot():
    c = Canvas(16, 16)
    return c.paint(c.disc(8, 8, 4.5)).outline(3, "#000000e0")


def scope():
    c = Canvas(644, 644, oversampling=2)
    mid = 322
    r = c.distance(mid, mid)
    shade = c.gradient(r, (0, "#0a182000"), (190, "#0a182008"), (255, "#04090d48"), (286, "#000000c0"), (GLASS, "#000000"))
    c.paint(np.ones(c.shape), shade)

    def on_each_arm(width, near, far):
        return union(*[c.line(width, around(mid, mid, near, a), around(mid, mid, far, a)) for a in (0, 90, 180, 270)])

    marks = [c.disc(*around(mid, mid, 26 * step, a), 1.9) for step in range(1, 6) for a in (0, 90, 180, 270)]
    reticle = union(on_each_arm(1.0, 9, GLASS), on_each_arm(5, 156, GLASS), *marks)
    # A pale seam keeps black lines visible against a dark street.
    c.paint(c.grown(reticle, 0.8) * (1 - smoothstep(200, GLASS, r)), "#c8d8e050").paint(reticle, "#020304")
    c.paint(c.blurred(c.disc(mid, mid, 3), 2), "#ff3018").paint(c.disc(mid, mid, 1.6), "#ff7050")

    from_above = np.clip((mid - c.y + 0.4 * (mid - c.x)) / 300, 0, 1)
    c.paint(c.ring(mid, mid, GLASS + 7, 12), "#0c0f13")
    return c.paint(c.ring(mid, mid, GLASS + 1, 1.5) * (0.25 + 0.75 * from_above), "#56657a")


def dial():
    """The picture's middle lies 308 to the right of the scope's and 55 above it; the dial runs from -10 to 30 degrees."""
    c = Canvas(72, 250)
    x, y = 36 - 308, 125 + 55
    notches = [c.line(1.5, around(x, y, DIAL - (11 if angle % 20 == 0 else 6), angle), around(x, y, DIAL, angle))
               for angle in range(60, 101, 4)]
    return c.paint(union(c.ring(x, y, DIAL, 1.5, 60, 100), *notches))


def tracer():
    c = Canvas(16, 16)
    return c.paint(np.exp(-((c.y - 8) / 2.2) ** 2))


def flash():
    c = Canvas(96, 96, oversampling=1)
    r, angle = c.distance(48, 48) / 48, np.arctan2(c.y - 48, c.x - 48)
    petals = abs(np.cos(2.5 * angle + 0.5 * np.sin(2 * angle))) ** 3 * (0.8 + 0.2 * np.sin(3 * angle))
    heat = np.clip(1 - r / (0.36 + 0.58 * petals) + 0.09 * c.noise(1.6, seed=3) * np.clip(3 * r, 0, 1), 0, 1) * (r < 0.98)
    return c.paint(np.ones(c.shape),
                   c.gradient(heat, (0, "#ff400000"), (0.2, "#80301060"), (0.5, "#a06028c0"), (0.85, "#e0b888")))


def main():
    for draw in (arm, dot, scope, dial, tracer, flash):
        Image.fromarray(draw().pixels()).save(paths.content(f"Texture/Sights/{draw.__name__}.png"), optimize=True)


if __name__ == "__main__":
    main()
