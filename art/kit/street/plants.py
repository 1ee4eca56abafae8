"""What grows in warm places, wild or in tubs."""
import numpy as np

from ..level.canvas import Canvas
from ..level.surfaces import sprite
from ..level.tiles import step

LEAF = sprite("leaf")                   # tint it less than a plain surface: it is green already
WITHERED = (1, .72, .5)


def leaf():
    """Three blades that end in one point, brown at the tip; what a frond is feathered with."""
    canvas = Canvas(64, 128, "#4c5c30")
    canvas.cover("#66743e", canvas.noise(1.2, 12) * .3 + .2)
    for x in (1 / 3, 2 / 3):
        canvas.line([(x, 0), (x, 1)], "#1c2810", 4)
    for x in (1 / 6, .5, 5 / 6):
        canvas.line([(x, 0), (x, 1)], "#848a54", 1.5)
    height = np.linspace(1, 0, canvas.size[1])[:, None]
    canvas.cover("#7c5a30", step(.72, 1.05, height + canvas.noise(6) * .08))
    canvas.cover("#24300f", step(.3, 0, height) * .6)
    return canvas.pixels()


def crown(site, leaves=LEAF, fronds=9, parts=7, reach=4.8):
    """The leaves of a palm, feathered, round the frame's origin. The youngest stand up, the oldest have withered and hang."""
    size, t = reach / 4.8, np.linspace(0, 1, parts + 1)
    for number in range(fronds):
        age = (number * 4 % fronds + .5) / fronds
        droop = .15 + age * 1.3 + site.rng.normal() * .08
        length = reach * site.rng.uniform(.85, 1.1) * (1 - max(age - .85, 0) * 2)
        rib = np.stack([t * 0, ((1.1 + 1.9 * (1 - age)) * np.sin(t * 2.2) - 2.9 * droop * t ** 2) * size,
                        length * t * (1 - .16 * t * droop)], 1)
        look = leaves.tinted(site.rng.uniform(.72, 1)).tinted(*(WITHERED if age > .85 else (1, 1, 1)))
        with site.at(yaw=number * 360 / fronds + site.rng.normal() * 9):
            for at, (near, far) in enumerate(zip(rib, rib[1:])):
                wide = 1.6 * np.sin(np.pi * (at + 1) / (parts + .7)) * size * site.rng.uniform(.85, 1.1)
                for side in (-1, 1):
                    tip = far + (side * wide, -wide * site.rng.uniform(.25, .55), .8 * size)
                    _leaflet(site, near, near + (far - near) * 1.15, tip, look)


def _leaflet(site, near, far, tip, look):
    points, uv = np.array([near, far, tip]), np.array([(0, 0), (1, 0), (.5, 1)]) if look.sprite else None
    for order in (1, -1):
        site.face(points[::order], look, None if uv is None else uv[::order])


def sprites():
    return {"leaf": leaf()}
