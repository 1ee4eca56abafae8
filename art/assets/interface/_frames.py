"""Plates, frames and fades from which screens are laid out. White ones take their colour from the layout."""
import numpy as np

from assets.interface._canvas import Canvas, smoothstep, union


def chamfered(c, corner):
    """The house shape: a rectangle without its upper left and lower right corner."""
    w, h = c.width, c.height
    return c.polygon((corner, 0), (w, 0), (w, h - corner), (w - corner, h), (0, h), (0, corner))


def white():
    c = Canvas(4, 4)
    return c.paint(np.ones(c.shape))


def panel():
    c = Canvas(48, 48, border=16)
    shape = chamfered(c, 12)
    c.paint(shape, "#0b1016f4")
    return c.paint(c.edge(shape, 1), "#a9bfd638")


def plate():
    c = Canvas(32, 32, border=10)
    return c.paint(chamfered(c, 8))


def frame():
    c = Canvas(32, 32, border=10)
    return c.paint(c.edge(chamfered(c, 8), 1))


def keycap():
    c = Canvas(18, 18, border=6)
    shape = c.box(0, 0, 18, 18, 3.5)
    c.paint(shape, "#8b96a3")
    return c.paint(c.box(0, 0, 18, 16.5, 3.5), "#e9eef3")


def disc():
    c = Canvas(64, 64)
    return c.paint(c.disc(32, 32, 31.5))


def ring():
    c = Canvas(64, 64)
    return c.paint(c.ring(32, 32, 30.5, 2))


def spinner():
    c = Canvas(48, 48)
    turn = np.degrees(np.arctan2(c.x - 24, 24 - c.y)) % 360 / 360
    return c.paint(c.ring(24, 24, 20, 4) * turn ** 1.5)


def glow():
    c = Canvas(64, 64, oversampling=1)
    return c.paint(smoothstep(32, 0, c.distance(32, 32)) ** 1.5)


def fade():
    c = Canvas(64, 4, oversampling=1)
    return c.paint(smoothstep(64, 14, c.x))


def fade_up():
    c = Canvas(4, 64, oversampling=1)
    return c.paint(smoothstep(0, 64, c.y))


def band():
    c = Canvas(128, 4, oversampling=1)
    return c.paint(smoothstep(64, 36, abs(c.x - 64)))


def vignette():
    c = Canvas(96, 96, oversampling=1)
    return c.paint(smoothstep(20, 70, c.distance(48, 48)))


def spotlight():
    """Dark, with a clear middle of any size."""
    c = Canvas(64, 64, border=24, oversampling=1)
    outside = np.hypot(np.maximum(abs(c.x - 32) - 8, 0), np.maximum(abs(c.y - 32) - 8, 0))
    return c.paint(smoothstep(0, 24, outside))


def health_cells():
    """Ten slanted cells; a fill along the line empties them one by one."""
    c = Canvas(280, 14)
    cells = [c.polygon((x + 4, 0), (x + 29, 0), (x + 25, 14), (x, 14)) for x in np.linspace(0, 251, 10)]
    return c.paint(union(*cells), c.gradient(c.y, (0, "#ffffff"), (14, "#cfcfcf")))


SPRITES = {draw.__name__: draw for draw in (
    white, panel, plate, frame, keycap, disc, ring, spinner, glow, fade, fade_up, band, vignette, spotlight, health_cells)}
