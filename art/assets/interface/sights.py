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


def arms(c, mid, width, near, far, angles=(0, 90, 180, 270)):
    return [c.line(width, around(mid, mid, near, a), around(mid, mid, far, a)) for a in angles]


def scope():
    def reticle(c, mid):
        marks = [c.disc(*around(mid, mid, 26 * step, a), 1.9) for step in range(1, 6) for a in (0, 90, 180, 270)]
        return union(*arms(c, mid, 1.0, 9, GLASS), *arms(c, mid, 5, 156, GLASS), *marks), "#ff3018"
    return tube(reticle)


def scope_post():
    """An old glass: a pointed post between two bars."""
    def reticle(c, mid):
        point = union(c.line(2, (mid, mid + 2), (mid, mid + 30)), c.line(9, (mid, mid + 22), (mid, mid + GLASS)))
        return union(point, *arms(c, mid, 9, 60, GLASS, (90, 270))), None
    return tube(reticle)


def scope_dots():
    """Dots to measure by, and a ring round the middle."""
    def reticle(c, mid):
        dots = [c.disc(*around(mid, mid, 20 * step, a), 3) for step in range(1, 9) for a in (0, 90, 180, 270)]
        bars = arms(c, mid, 7, 190, GLASS, (90, 180, 270))
        return union(*arms(c, mid, 1.4, 0, GLASS), *bars, c.ring(mid, mid, 60, 1.4), *dots), None
    return tube(reticle)


def scope_tree():
    """Rows that get wider, for wind and fall."""
    def reticle(c, mid):
        rows = [c.line(1.8, (mid - 12 * i, mid + 24 * i), (mid + 12 * i, mid + 24 * i)) for i in range(1, 9)]
        ticks = [c.line(1.8, (mid + 22 * i, mid - 5), (mid + 22 * i, mid + 5)) for i in range(-9, 10) if i]
        return union(*arms(c, mid, 1.8, 8, GLASS), *rows, *ticks), "#30e050"
    return tube(reticle)


def scope_heavy():
    """Thick bars, and half circles by which a body's width tells its distance."""
    def reticle(c, mid):
        bodies = [c.ring(mid, mid + 96, radius, 1.6, 270, 450) for radius in (16, 28, 44)]
        return union(*arms(c, mid, 1.6, 4, 120), *arms(c, mid, 11, 110, GLASS), *bodies), "#ff9018"
    return tube(reticle)


def bracket():
    c = Canvas(16, 48)
    return c.paint(union(c.line(2.6, (4, 6), (4, 42)), c.line(2.6, (4, 6), (11, 6)), c.line(2.6, (4, 42), (11, 42)))).outline(
        1.6, "#000000e0")


def dot():
    c = Canvas(16, 16)
    return c.paint(c.disc(8, 8, 4.5)).outline(3, "#000000e0")


def tube(reticle):
    """A rifle's scope: black all round."""
    c = Canvas(644, 644, oversampling=2)
    mid = 322
    r = c.distance(mid, mid)
    shade = c.gradient(r, (0, "#0a182000"), (190, "#0a182008"), (255, "#04090d48"), (286, "#000000c0"), (GLASS, "#000000"))
    c.paint(np.ones(c.shape), shade)

    lines, lit = reticle(c, mid)
    # A pale seam keeps black lines visible against a dark street.
    c.paint(c.grown(lines, 0.8) * (1 - smoothstep(200, GLASS, r)), "#c8d8e050").paint(lines, "#020304")
    if lit:
        c.paint(c.blurred(c.disc(mid, mid, 3), 2), lit).paint(c.disc(mid, mid, 1.6), lit)

    from_above = np.clip((mid - c.y + 0.4 * (mid - c.x)) / 300, 0, 1)
    c.paint(c.ring(mid, mid, GLASS + 7, 12), "#0c0f13")
    return c.paint(c.ring(mid, mid, GLASS + 1, 1.5) * (0.25 + 0.75 * from_above), "#56657a")


def lens(reticle, radius=262, rim=16):
    """A sight with a wide view: the street goes on beside its rim."""
    c = Canvas(644, 644, oversampling=2)
    mid, edge = 322, radius + rim
    r = c.distance(mid, mid)
    shade = c.gradient(r, (0, "#0a182000"), (radius * .7, "#0a182010"), (radius * .93, "#04090d50"), (radius, "#000000d0"))
    c.paint(r < radius + 2, shade)
    c.paint(c.ring(mid, mid, radius + rim / 2, rim), "#0c0f13")
    from_above = np.clip((mid - c.y + 0.4 * (mid - c.x)) / 300, 0, 1)
    c.paint(c.ring(mid, mid, edge - 1, 2) * (0.2 + 0.8 * from_above), "#56657a")
    for mark, colour in reticle(c, mid):
        c.paint(c.grown(mark, 0.8), "#c8d8e040").paint(mark, colour)
    return c


def scope_circle():
    return lens(lambda c, mid: [(c.ring(mid, mid, 30, 5), "#05070a"), (c.disc(mid, mid, 2), "#05070a")])


def scope_lit():
    def reticle(c, mid):
        yield union(*[c.line(1.6, around(mid, mid, 22, a), around(mid, mid, 250, a)) for a in (0, 180, 270)]), "#05070a"
        rungs = [(mid + 30 + 22 * i, 14 - 2 * i) for i in range(4)]
        yield union(*[c.line(1.6, (mid - half, y), (mid + half, y)) for y, half in rungs]), "#05070a"
        yield c.ring(mid, mid, 16, 1.6), "#05070a"
    return lens(reticle)


def scope_chevron():
    return lens(lambda c, mid: [(union(c.line(4, (mid - 13, mid + 17), (mid, mid)), c.line(4, (mid, mid), (mid + 13, mid + 17))),
                                 "#ff4020")], 276, 10)


def scope_drop():
    """Each line is for an arrow's fall over a longer way."""
    def reticle(c, mid):
        yield union(c.line(1.4, (mid, mid + 6), (mid, mid + 250)), c.line(1.4, (mid - 250, mid), (mid - 8, mid)),
                    c.line(1.4, (mid + 8, mid), (mid + 250, mid))), "#05070a"
        rungs = [(mid + 36 + 36 * i, 34 - 5 * i) for i in range(4)]
        yield union(*[c.line(2, (mid - half, y), (mid + half, y)) for y, half in rungs]), "#05070a"
        yield c.disc(mid, mid, 2), "#30e060"
    return lens(reticle, 250, 20)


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
    for draw in (arm, bracket, dot, scope, scope_post, scope_dots, scope_tree, scope_heavy,
                 scope_circle, scope_lit, scope_chevron, scope_drop, dial, tracer, flash):
        Image.fromarray(draw().pixels()).save(paths.content(f"Texture/Sights/{draw.__name__}.png"), optimize=True)


if __name__ == "__main__":
    main()
