"""A great passenger ship. Its deck lies at height 0 with the bow towards +x."""
import numpy as np

from ..level.surfaces import (BULB, CLOTH, GLAZED, IRON, METAL, NEON_RED, PLANKS, PLASTER, TUNGSTEN, WATER, sprite)
from .shapes import border, circle

HULL, BOTTOM, WHITE = METAL.tinted(.20, .23, .32), METAL.tinted(.62, .16, .12), METAL.tinted(.92, .92, .90)
DECK = PLANKS.tinted(.80, .72, .64)
RAKE = 9.0                              # how far the stem leans out
BOAT = (-4.6, .1), (-3.4, .8), (0, 1), (3.4, .8), (4.6, .1)     # along a lifeboat, and how wide it is there
POOL = WATER.tinted(.6, 1, 1).shining(5, (.10, .75, .85))


class Liner:
    def __init__(self, stern, bow, half_beam, taper):
        """`taper` is how far aft of the bow the sides begin to draw in."""
        self.stern, self.bow, self.half_beam, self.taper = stern, bow, half_beam, taper

    def half(self, x):
        """Half the deck's width there."""
        fore = np.clip((self.bow - x) / self.taper, 0, 1)
        return self.half_beam * np.sqrt(1 - (1 - fore) ** 2.4)

    def hull(self, site, depth=44.0):
        shoulder = self.bow - self.taper
        xs = np.append(np.arange(self.stern, shoulder, 16), shoulder + self.taper * np.linspace(0, 1, 17) ** .7)
        for side in (-1, 1):
            rings = [[(x - drop * RAKE * (x > shoulder), -drop * depth, side * self.half(x) * self._waist(drop))
                      for drop in (0, .12, .3, .48, 1)] for x in xs]
            for low, paint in ((0, WHITE.tinted(.85)), (1, HULL), (2, HULL), (3, BOTTOM)):
                site.skin([ring[low:low + 2] for ring in rings], paint, closed=False)
            site.pipe([(x, 1.3, side * self.half(x)) for x in xs], .22, WHITE, 4)
            for x in xs:
                site.pipe([(x, 0, side * self.half(x)), (x, 1.3, side * self.half(x))], .14, WHITE.tinted(.8), 3)
        for a, b in zip(xs, xs[1:]):
            site.face([(a, 0, -self.half(a)), (a, 0, self.half(a)), (b, 0, self.half(b)), (b, 0, -self.half(b))], DECK)
        for row, y in enumerate((-7.6, -11, -15.5)):
            for x in np.arange(self.stern, self.bow - self.taper * .55, 4.4):
                glass = BULB.shining(2.2, (1, .72, .36)) if site.chance(.16) else BULB.tinted(.08, .1, .13)
                z = -self.half(x) * self._waist(y / depth) - .12
                site.panel(x - .8, x + .8, y, y + 1.5, z, glass)

    @staticmethod
    def _waist(drop):
        """The sides draw in towards the keel."""
        return 1 - drop ** 2 * .35

    def boats(self, site, xs):
        """Lifeboats outside the rail; a few have gone."""
        for x in xs:
            if site.chance(.25):
                continue
            with site.at(x, -4.2, -self.half(x) - 2.2, roll=site.rng.normal() * 3):
                boat_hull(site)
                site.skin([[(along, 2 + high * fat, wide * fat) for wide, high in ((-1.6, 0), (-.8, 1), (.8, 1), (1.6, 0))]
                           for along, fat in BOAT], METAL.tinted(.95, .9, .82), closed=False)
                for along in (-3, 3):
                    site.pipe([(along, 2, 0), (along, 6.5, .2), (along, 6.8, 2.6)], .16, WHITE, 4)


def boat_hull(site):
    for side in (-1, 1):
        site.skin([[(along, y, side * wide * fat) for y, wide in ((0, .2), (.9, 1.3), (2, 1.6))] for along, fat in BOAT],
                  METAL.tinted(1, .42, .12), closed=False)


def deckhouse(site, length, width, storeys=2, lit=.2, storey=3.4):
    """Cabins with galleries, each storey a little smaller."""
    for level in range(storeys):
        long, wide = length - level * 5, width - level * 3
        with site.at(y=level * storey):
            site.block(long, storey, wide, WHITE.tinted(.88), skip="yY")
            for yaw, across, out in ((0, long, wide), (90, wide, long), (-90, wide, long)):
                with site.at(yaw=yaw):
                    for x in np.arange(1.4 - across / 2, across / 2 - 1, 2.3):
                        glass = BULB.shining(2, (1, .74, .38)) if site.chance(lit) else BULB.tinted(.10, .13, .17)
                        site.panel(x - .75, x + .75, .9, 2.6, -out / 2 - .06, glass)
            site.box((-long / 2 - .8, long / 2 + .8), (storey - .3, storey), (-wide / 2 - .8, wide / 2 + .8), WHITE)
            site.slab(-long / 2, long / 2, -wide / 2, wide / 2, storey + .03, DECK.tinted(.85))


def funnel(site, height=15.0):
    """Raked aft, with a red band."""
    rings = [[(x * 5 - part * 4, part * height, z * 3.1) for x, _, z in circle(1, count=16)[1:]] for part in (0, .55, .82, 1)]
    for low, high, paint in zip(rings, rings[1:], (METAL.tinted(.95, .93, .88), METAL.tinted(.85, .15, .10), IRON.tinted(.6))):
        site.skin([low, high], paint)
    site.face(rings[-1], IRON.tinted(.3))


def pool(site, length=15.0, width=8.0):
    """Lit from below, with loungers round it."""
    site.box((-length / 2 - 1, length / 2 + 1), (0, .5), (-width / 2 - 1, width / 2 + 1), GLAZED.tinted(.9, 1, 1), skip="y")
    site.slab(-length / 2, length / 2, -width / 2, width / 2, .56, POOL)
    site.lamp((0, 2.5, 0), (.25, .9, 1), 170)
    for x in np.arange(-length / 2, length / 2 + .1, 2.4):
        for z, yaw in ((-width / 2 - 2.6, 0), (width / 2 + 2.6, 180)):
            if site.chance(.7):
                with site.at(x, 0, z, yaw=yaw + site.rng.normal() * 14):
                    site.block(1, .6, 2.2, CLOTH.tinted(*site.pick(((.9, .9, .86), (.8, .25, .2), (.25, .45, .7)))), skip="y")


def casino(site, radius=8.5):
    """A glass dome of gold."""
    site.lathe([(radius + 1.4, 0), (radius + 1.4, 2.6), (radius, 2.7)], WHITE, 20)
    dome = [(radius * np.cos(turn), 2.7 + radius * .62 * np.sin(turn)) for turn in np.linspace(0, np.pi / 2 - .03, 6)]
    site.lathe(dome, BULB.shining(1.05, (1, .66, .2)), 20)
    for turn in np.arange(10) * np.pi / 5:
        rib = [(np.sin(turn) * size * 1.01, y + .08, np.cos(turn) * size * 1.01) for size, y in dome]
        site.pipe(rib, .13, METAL.tinted(.9, .7, .3), 3)
    for turn in range(0, 360, 60):
        with site.at(yaw=turn):
            site.lamp((0, 2, radius + 3), (1, .68, .25), 70)


def court(site, length=22.0, width=13.0):
    """A sports court in a cage of light."""
    site.slab(-length / 2, length / 2, -width / 2, width / 2, .1, PLASTER.tinted(.28, .62, .42))
    for xs, zs in (*border(length, width, .3), ((-.15, .15), (-width / 2, width / 2))):
        site.slab(*xs, *zs, .15, PLASTER)
    site.pipe(circle(2.6, .16), .14, PLASTER, 3)
    for x in (-length / 2, length / 2):
        for z in (-width / 2, width / 2):
            site.pipe([(x, 0, z), (x, 8, z)], .2, WHITE, 4)
            site.box((x - .6, x + .6), (7.6, 8.4), (z - .3, z + .3), BULB.shining(5, (.9, .96, 1)), skip="")
            site.lamp((x * .85, 7.6, z * .8), (.9, .96, 1), 130)


def mast(site, height=24.0):
    """Over the bridge: radar, yards, and a crow's nest."""
    site.block(9, 5, 17, WHITE, skip="y")
    with site.at(4.6, 2.4, 0, yaw=-90):
        site.panel(-8, 8, 0, 1.7, -.1, BULB.shining(.7, (1, .7, .35)))
    with site.at(0, 2.4, -8.6):
        site.panel(-4, 4, 0, 1.7, -.1, BULB.shining(.7, (1, .7, .35)))
    site.pipe([(0, 5, 0), (-2, height, 0)], (1, .45), WHITE, 8)
    with site.at(-1.3, height * .62, 0):
        site.lathe([(.8, -.6), (2.3, 0), (2.4, 1.5)], METAL.tinted(.9, .75, .2), 12)
    for y, half in ((.46, 5), (.8, 3.6)):
        site.pipe([(-1.2, height * y, -half), (-1.2, height * y, half)], .2, WHITE, 4)
    site.box((-5, 2), (height * .9, height * .9 + .5), (-.5, .5), WHITE.tinted(.8), skip="")
    site.box((-2.6, -1.5), (height, height + 1.1), (-.55, .55), BULB.shining(8, NEON_RED), skip="")
    site.lamp((-2, height + 3, 0), NEON_RED, 130)
    site.lamp((8, 6, 0), TUNGSTEN, 110)


def helipad(site, radius=8.0):
    site.lathe([(radius, 0), (radius, .5), (.05, .52)], METAL.tinted(.32, .38, .42), 24)
    for size in (.9, .84):
        site.pipe(circle(radius * size, .6), .16, PLASTER.tinted(1, .85, .3), 3)
    for x0, x1, z0, z1 in ((-3.6, 3.6, -.5, .5), (-.5, .5, -3.6, 3.6)):
        site.slab(x0, x1, z0, z1, .62, PLASTER)
    for turn in range(0, 360, 60):
        with site.at(yaw=turn):
            site.box((-.2, .2), (.5, .8), (radius - .5, radius - .1), BULB.shining(6, (.3, 1, .5)), skip="")


def winch(site):
    site.block(4, .5, 3, IRON.tinted(1.2), skip="y")
    site.pipe([(-1.6, 1.4, 0), (1.6, 1.4, 0)], (1, 1), METAL.tinted(.5, .3, .2), 9)
    site.pipe([(1.6, .4, 0), (7, .3, 0), (13, .3, .5)], .22, IRON.tinted(.8), 4)


def parasol(site):
    site.pipe([(0, 0, 0), (0, 2.9, 0)], .08, WHITE, 3)
    tint = site.pick(((.9, .88, .8), (.75, .2, .16), (.2, .42, .62)))
    site.lathe([(1.9, 2.3), (.05, 3.1)], CLOTH.tinted(*tint), 8)
    site.block(1.2, 1, 1.2, PLANKS, skip="y")


def drifting_boat(site, burns=False):
    """A lifeboat that got away."""
    with site.at(y=-.8):
        boat_hull(site)
    site.slab(-3.6, 3.6, -1.3, 1.3, .5, PLANKS.tinted(.7))
    for along in (-2, 0, 2):
        site.box((along - .25, along + .25), (.8, 1), (-1.5, 1.5), PLANKS)
    if burns:
        site.slab(-2.6, 2.6, -1, 1, 1.05, sprite("embers").shining(4, (1.2, .7, .4)))
    site.lamp((0, 3.4, 0), (1, .45, .14) if burns else (1, .75, .4), 420 if burns else 70)
