"""What grows, lies and stands in more than one place of the island."""
import numpy as np

from kit.level import relief
from kit.level.surfaces import BULB, CLOTH, FLAME, METAL, PLANKS, sprite
from kit.street import plants
from kit.street.fittings import bar

from assets.levels.island._ground import kinds
from assets.levels.island._tiles import ROCK, SAND, STRAW, TRUNK, TURF, WORN

LEAF, FROND = plants.LEAF, CLOTH.tinted(.54, .60, .36)
BARK, WOOD = PLANKS.tinted(.58, .55, .52), PLANKS.tinted(.76, .73, .70)
THATCH, ROPE = STRAW, CLOTH.tinted(.60, .52, .38)
WHITE, RED, TEAL = METAL.tinted(.72, .70, .64), METAL.tinted(.52, .18, .13), METAL.tinted(.19, .40, .41)
YELLOW, RUST = METAL.tinted(.72, .54, .18), METAL.tinted(.44, .30, .22)


def trunk(site, height, lean, sides=6):
    """Leans towards +x; the crown sits on its end."""
    t = np.array((0, .07, .4, .7, 1))
    site.pipe(np.stack([lean * t ** 1.7, height * t - .2, t * 0], 1), (.5, .36, .29, .24, .2), TRUNK, sides)
    site.obstacle(.5, .5)


def palm(site, height=9.0, fronds=8, parts=5, lean=None):
    """It leans towards +x, by chance unless that is told."""
    lean = lean or site.rng.uniform(.8, 3)
    with site.detail(2, solid=False):
        trunk(site, height, lean, 5 if parts > 4 else 4)
        with site.at(lean, height - .3):
            plants.crown(site, LEAF, fronds, parts)
            for turn in (20, 170) if parts > 4 else ():
                with site.at(yaw=turn), site.at(0, -.1, .36):
                    site.lathe([(.05, -.3), (.3, 0), (.05, .3)], PLANKS.tinted(.55, .46, .32), 4)


def swaying_palm(site):
    """Life has its leaves."""
    with site.detail(2, solid=False):
        trunk(site, 8, 1.6)


def fern(site):
    """Low leaves that hide where grass and sand meet."""
    with site.detail(1, solid=False):
        for turn in np.arange(4) * 90 + site.rng.uniform(0, 90):
            size = site.rng.uniform(.7, 1.5)
            with site.at(yaw=turn + site.rng.normal() * 14):
                site.two_sided([(-.13, -.1, 0), (site.rng.normal() * .1, size, size * .7), (.13, -.1, 0)],
                               FROND.tinted(site.rng.uniform(.7, 1), site.rng.uniform(.85, 1), .8))


def rock(site, size=2.0, height=1.4, blocks=True):
    """On a slope it sinks in until nothing of it hangs in the air. The ground has drifted up against it."""
    x, y, z = site.placed((0, 0, 0))
    turns = np.arange(12) * np.pi / 6
    lowest = site.ground.height(x + np.sin(turns) * size * 1.3, z + np.cos(turns) * size * 1.3).min()
    drift = SAND if lowest < 2.6 else WORN if kinds(x, z)[-1] > -1 else TURF
    with site.at(y=min(lowest + height * .4 - y, 0)):
        relief.rock(site, ROCK, size, height, blocks, drift if lowest > -.2 else None)


def torch(site):
    """Burns in the evening; Life has its flame."""
    bar(site, (0, 0, 0), (0, 3.4, 0), .11, BARK)
    with site.circuit("torches"), site.detail(3):
        site.lathe([(.12, 3.2), (.3, 3.55), (.26, 3.8)], PLANKS.tinted(.3), 6, lid=BULB.shining(3, FLAME))
        site.lamp((0, 4.5, 0), FLAME, 90, at_dusk=1)


KEEL = (-.25, .1), (.1, .5), (.45, .9), (1.1, 1.12)      # a boat's height and half its width


def boat(site, paint=TEAL, length=6.4, name=None):
    """A rowing boat, its bow at +z."""
    ribs = ((-.5, .78), (-.3, 1), (-.05, 1.04), (.2, .92), (.38, .62), (.5, .05))
    with site.detail(6):
        for side in (-1, 1):
            rings = [[(side * wide * fat, y + 2 * along ** 2 * (y > 1), along * length) for y, wide in KEEL] for along,
                     fat in ribs]
            site.skin(rings, paint, closed=False)
            site.skin([ring[::-1] for ring in rings], WOOD.tinted(.8), closed=False)
            site.pipe([ring[-1] for ring in rings], .07, WOOD.tinted(.7), 4)
            if name:
                (x0, y0, z0), (x1, y1, z1) = rings[3][3], rings[4][3]
                low, out = np.array((-side * .06, -.42, 0)), np.array((side * .05, 0, 0))
                corners = [(x0, y0 - .12, z0), (x1, y1 - .12, z1)][::-side]
                start, end = (np.array(corner) + out for corner in corners)
                site.face([start + low, start, end, end + low], sprite(name))
        stern = [(wide * .78, y + .5 * (y > 1), -.5 * length) for y, wide in KEEL]
        site.two_sided([(-x, y, z) for x, y, z in stern] + stern[::-1], paint)
        site.slab(-.5, .5, -.46 * length, .3 * length, .16, WOOD.tinted(.6))
        for along in (-.28, .06):
            site.box((-.84, .84), (.62, .72), (along * length - .25, along * length + .25), WOOD)
        for x, turn in ((-.3, 4), (.34, -7)):
            with site.at(x, .84, -.3, yaw=turn):
                site.pipe([(0, 0, -2.4), (0, .06, 1.6)], .045, WOOD, 4)
                site.two_sided([(-.13, .07, 1.5), (-.17, .09, 2.5), (.17, .09, 2.5), (.13, .07, 1.5)], WOOD)
    site.obstacle(2.2, length * .94)


def low_wall(site, length):
    """Of piled stones, along x."""
    with site.detail(5):
        for row, (low, wide) in enumerate(((-.6, .56), (.62, .44))):
            start = -site.rng.random() * .8
            while start < length:
                end = start + site.rng.uniform(1.1, 2.1)
                if row == 0 or site.chance(.8):
                    high, lean = low + site.rng.uniform(.5, .66) + (row == 0) * .72, site.rng.normal(0, .05, 4)
                    near, far = max(start, 0) + .04, min(end, length) - .04
                    if far - near > .2:
                        _stone(site, near, far, low, high, wide, lean)
                start = end
    with site.at(length / 2):
        site.obstacle(length, .9, 2)


def _stone(site, x0, x1, y0, y1, wide, lean):
    """Rounded off towards its top."""
    look, inset = ROCK.tinted(site.rng.uniform(.7, 1.05)), .12
    foot = [(x0, y0, -wide + lean[0]), (x0, y0, wide), (x1, y0, wide), (x1, y0, -wide + lean[1])]
    top = [(x0 + inset, y1 + lean[2], -wide + inset), (x0 + inset, y1, wide - inset), (x1 - inset, y1, wide - inset),
           (x1 - inset, y1 + lean[3], -wide + inset)]
    for a, b in ((0, 1), (1, 2), (2, 3), (3, 0)):
        site.face([foot[b], top[b], top[a], foot[a]], look)
    site.face([top[0], top[1], top[2]], look)
    site.face([top[0], top[2], top[3]], look)
