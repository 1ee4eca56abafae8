"""What grows, lies and stands in more than one place of the island."""
import numpy as np

from kit.level import relief
from kit.level.surfaces import BULB, CLOTH, FLAME, METAL, PLANKS
from kit.street.fittings import bar

from assets.levels.island._tiles import ROCK

LEAF, BARK, WOOD = CLOTH.tinted(.50, .74, .24), PLANKS.tinted(.66, .58, .50), PLANKS.tinted(.86, .80, .72)
THATCH, ROPE = PLANKS.tinted(1, .86, .56), CLOTH.tinted(.8, .7, .5)
WHITE, RED, TEAL = METAL.tinted(.96, .95, .90), METAL.tinted(.80, .16, .11), METAL.tinted(.20, .58, .60)


def crown(site, fronds=9, parts=7, reach=4.8):
    """The leaves of a palm, feathered, round the frame's origin."""
    for number in range(fronds):
        droop, length = site.rng.uniform(.75, 1.35), reach * site.rng.uniform(.85, 1.1)
        t = np.linspace(0, 1, parts + 1)
        rib = np.stack([t * 0, 1.5 * np.sin(t * 2.2) - 2.9 * droop * t ** 2, length * t * (1 - .16 * t * droop)], 1)
        leaf = LEAF.tinted(site.rng.uniform(.72, 1))
        with site.at(yaw=number * 360 / fronds + site.rng.normal() * 9):
            for at, (near, far) in enumerate(zip(rib, rib[1:])):
                wide = 1.3 * np.sin(np.pi * (at + 1.2) / (parts + 1.4))
                for side in (-1, 1):
                    site.two_sided([near, near + (far - near) * min(1, 4.6 / parts), far + (side * wide, -.5 * wide, .55)], leaf)


def trunk(site, height, lean):
    """Leans towards +x; the crown sits on its end."""
    t = np.linspace(0, 1, 5)
    site.pipe(np.stack([lean * t ** 1.7, height * t - .2, t * 0], 1), .36 - .17 * t, BARK, 6)
    site.obstacle(.5, .5)


def palm(site, height=9.0, fronds=9, parts=7):
    lean = site.rng.uniform(.8, 3)
    with site.detail(2, solid=False):
        trunk(site, height, lean)
        with site.at(lean, height - .3):
            crown(site, fronds, parts)
            for turn in (20, 140, 260):
                with site.at(yaw=turn), site.at(0, -.1, .42):
                    site.lathe([(.05, -.3), (.3, 0), (.05, .3)], PLANKS.tinted(.45, .36, .22), 5)


def swaying_palm(site):
    """Life has its leaves."""
    with site.detail(2, solid=False):
        trunk(site, 8, 1.6)


def fern(site):
    """Low leaves that hide where grass and sand meet."""
    with site.detail(1, solid=False):
        for turn in np.arange(8) * 45 + site.rng.uniform(0, 45):
            size = site.rng.uniform(.7, 1.5)
            with site.at(yaw=turn + site.rng.normal() * 14):
                site.two_sided([(-.13, -.1, 0), (site.rng.normal() * .1, size, size * .7), (.13, -.1, 0)],
                               LEAF.tinted(site.rng.uniform(.7, 1), site.rng.uniform(.85, 1), .8))


def rock(site, size=2.0, height=1.4, blocks=True):
    relief.rock(site, ROCK, size, height, blocks)


def torch(site):
    """Burns in the evening; Life has its flame."""
    bar(site, (0, 0, 0), (0, 3.4, 0), .11, BARK)
    with site.circuit("torches"), site.detail(3):
        site.lathe([(.12, 3.2), (.3, 3.55), (.26, 3.8)], PLANKS.tinted(.3), 6, lid=BULB.shining(3, FLAME))
        site.lamp((0, 4.5, 0), FLAME, 90, at_dusk=1)


KEEL = (-.25, .1), (.1, .5), (.45, .9), (1.1, 1.12)      # a boat's height and half its width


def boat(site, paint=TEAL, length=6.4):
    """A rowing boat, its bow at +z."""
    ribs = ((-.5, .78), (-.3, 1), (.1, 1), (.36, .66), (.5, .05))
    with site.detail(5):
        for side in (-1, 1):
            rings = [[(side * wide * fat, y + 2 * along ** 2 * (y > 1), along * length) for y, wide in KEEL] for along,
                     fat in ribs]
            site.skin(rings, paint, closed=False)
            site.skin([ring[::-1] for ring in rings], WOOD.tinted(.8), closed=False)
        stern = [(wide * .78, y + .5 * (y > 1), -.5 * length) for y, wide in KEEL]
        site.two_sided([(-x, y, z) for x, y, z in stern] + stern[::-1], paint)
        site.slab(-.5, .5, -.46 * length, .3 * length, .16, WOOD.tinted(.6))
        for along in (-.28, .06):
            site.box((-.84, .84), (.62, .72), (along * length - .25, along * length + .25), WOOD)
    site.obstacle(2.2, length * .94)


def parasol(site, *tint):
    """With two deckchairs below."""
    bar(site, (0, 0, 0), (.3, 4.1, 0), .07, WOOD)
    turns = np.arange(9) * np.pi / 4
    rim = np.stack([np.sin(turns) * 2.5 + .3, 3.2 + (np.arange(9) % 2) * .12, np.cos(turns) * 2.5], 1)
    with site.detail(4):
        for number, (a, b) in enumerate(zip(rim, rim[1:])):
            site.two_sided([a, (.3, 4.1, 0), b], CLOTH.tinted(*tint) if number % 2 else CLOTH)
        for x in (-1.5, 1.7):
            with site.at(x, 0, -.3, yaw=site.rng.normal() * 9):
                for low, high in (((-.1, .55, -1.5), (.1, .6, .2)), ((0, .6, .2), (0, 1.7, 1.3))):
                    site.two_sided([(-.5, *low[1:]), (-.5, *high[1:]), (.5, *high[1:]), (.5, *low[1:])], CLOTH.tinted(*tint))
                for side in (-.5, .5):
                    bar(site, (side, 0, -1.4), (side, 1.7, 1.3), .05, WOOD)
                    bar(site, (side, .6, -1.5), (side, 0, .9), .05, WOOD)
    site.obstacle(4.4, 2.6)


def low_wall(site, length):
    """Of piled stones, along x."""
    for start in np.arange(0, length, 3.0):
        end = min(start + 3, length)
        top = site.rng.uniform(1.2, 1.6)
        site.box((start, end), (-.8, top), (-.4, .4), ROCK.tinted(site.rng.uniform(.85, 1)), skip="y")
    with site.at(length / 2):
        site.obstacle(length, .9, 2)
