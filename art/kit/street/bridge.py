"""The parts of a steel suspension bridge along x: towers, cables, parapets, and a deck that may have holes."""
from itertools import pairwise, product

import numpy as np

from ..level.surfaces import ASPHALT, BULB, CONCRETE, IRON, METAL, PAVING, METAL_TAG, sprite
from .fittings import bar

OXIDE = METAL.tinted(.62, .24, .17)
HANGERS, PARAPET, DECK = 6.0, 2.3, 1.3  # spacing; height; thickness


def lattice(site, start, end, width, steps, surface=OXIDE, radius=.09):
    """Two rails with a zigzag between them; `width` is the offset from one to the other."""
    start, end, width = (np.asarray(each, float) for each in (start, end, width))
    for rail in (start, start + width):
        site.pipe([rail, rail + end - start], radius * 1.4, surface, 4)
    places = np.linspace(start, end, steps + 1)
    for index, (near, far) in enumerate(zip(places, places[1:])):
        low, high = (near, far + width) if index % 2 else (near + width, far)
        bar(site, low, high, radius, surface)


def tower(site, half_span, foot, height, beams):
    """Two riveted legs across the road, joined by beams at these heights. The road runs along x."""
    with site.detail(5):
        for side in (-1, 1):
            for low, high, thick in ((foot, 0, 3.4), (0, height * .45, 2.7), (height * .45, height, 2.2)):
                with site.at(z=side * half_span):
                    site.box((-thick / 2, thick / 2), (low, high), (-thick * .42, thick * .42), OXIDE, skip="yY"
                             if high < height else "y")
                    for x in (-thick / 2, thick / 2):
                        for z in (-thick * .42, thick * .42):
                            site.box((x - .13, x + .13), (low, high), (z - .13, z + .13), OXIDE.tinted(.8), skip="yY")
            with site.at(0, height, side * half_span):
                site.block(3, 1.1, 2.6, OXIDE.tinted(.85))
                site.box((-.25, .25), (1.1, 1.7), (-.25, .25), BULB.shining(4, (1, .05, .03)), skip="y")
        for y in beams:
            for x in (-.95, .95):
                lattice(site, (x, y, -half_span), (x, y, half_span), (0, 2.4, 0), 8, radius=.12)
            site.box((-1.1, 1.1), (y + 2.3, y + 2.5), (-half_span, half_span), OXIDE.tinted(.7), skip="zZ")
            site.box((-1.1, 1.1), (y - .15, y + .05), (-half_span, half_span), OXIDE.tinted(.7), skip="zZ")
        for low, high in zip(beams, beams[1:]):
            for side in (-1, 1):
                site.pipe([(0, low + 2.4, -side * half_span), (0, high, side * half_span)], .3, OXIDE, 4)


def _hanging(x, start, end, sag):
    """The height of a cable between two towers, or down to an anchor if it doesn't sag."""
    (x0, y0), (x1, y1) = start, end
    fraction = (x - x0) / (x1 - x0)
    return y0 + (y1 - y0) * fraction - 4 * sag * fraction * (1 - fraction)


def main_cables(site, half_span, start, end, sag, hangers_to=0.0, gap=None):
    """From one (x, y) to the other on both sides. Hangers lead down to that height, but not inside the gap from x to x."""
    xs = np.linspace(start[0], end[0], (round((end[0] - start[0]) / 3.5) if sag else 1) + 1)
    with site.detail(1, solid=False):
        for z in (-half_span, half_span):
            site.pipe([(x, _hanging(x, start, end, sag), z) for x in xs], .42, OXIDE.tinted(.8), 6)
            for x in np.arange(start[0] + HANGERS, end[0] - HANGERS / 2, HANGERS) if sag else ():
                is_torn = gap and z > 0 and gap[0] < x < gap[1]
                top = _hanging(x, start, end, sag)
                if is_torn:
                    site.pipe([(x, top, z), (x + .3, top * .6, z + .4), (x + 1, top * .45, z + .9)], .07, IRON, 3)
                else:
                    for off in (-.22, .22):
                        bar(site, (x + off, hangers_to, z), (x + off, top, z), .07, IRON)


def parapet(site, x0, x1, z):
    """An iron railing with panels of crossed bars."""
    count = round((x1 - x0) / 4)
    posts = np.linspace(x0, x1, count + 1)
    with site.detail(3):
        for height, thick in ((PARAPET, .13), (.35, .08)):
            site.box((x0, x1), (height - thick, height), (z - .12, z + .12), OXIDE, skip="xX")
        for x in posts:
            site.box((x - .14, x + .14), (0, PARAPET + .25), (z - .17, z + .17), OXIDE.tinted(.85), skip="y")
    with site.detail(2, solid=False):
        for near, far in zip(posts, posts[1:]):
            bar(site, (near, .35, z), (far, PARAPET - .1, z), .05, OXIDE)
            bar(site, (near, PARAPET - .1, z), (far, .35, z), .05, OXIDE)
            site.box(((near + far) / 2 - .04, (near + far) / 2 + .04), (.3, PARAPET), (z - .04, z + .04), OXIDE, skip="yY")


def deck(site, x0, x1, z0, z1, footway=8.0, cells=3, road=ASPHALT):
    """Asphalt between footways of concrete slabs, with girders below its edges."""
    for low, high, surface in ((max(z0, -footway), min(z1, footway), road), (z0, -footway, PAVING), (footway, z1, PAVING)):
        if low < high:
            strips = np.linspace(low, high, cells + 1 if surface is road else 2)
            with site.sheet():
                for xs, zs in product(pairwise(np.linspace(x0, x1, cells + 1)), pairwise(strips)):
                    site.slab(*xs, *zs, 0, surface)
    with site.detail(3):
        site.box((x0, x1), (-DECK, 0), (z0, z1), CONCRETE.tinted(.5), skip="Y")
    site.floor(x0, x1, z0, z1)


def underside(site, x0, x1, half_width):
    """Cross girders and long ones, for those who stand below."""
    with site.detail(2, solid=False):
        for x in np.arange(x0, x1, HANGERS):
            site.box((x - .3, x + .3), (-DECK - 1.6, -DECK), (-half_width, half_width), OXIDE.tinted(.6), skip="Y")
        for z in (-half_width, -half_width / 3, half_width / 3, half_width):
            site.box((x0, x1), (-DECK - 2.4, -DECK), (z - .2, z + .2), OXIDE.tinted(.7), skip="YxX")


def boom(site, length, raised=0.0):
    """A barrier arm along x."""
    site.block(.7, 1.9, .7, METAL.tinted(.75, .6, .16))
    with site.at(0, 1.7, -.45, roll=raised):
        site.box((-.9, length), (-.11, .11), (-.05, .05), sprite("stripes_red", METAL_TAG))
    site.obstacle(.7, .7)
