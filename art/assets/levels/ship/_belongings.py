"""What the passengers have left: luggage, clothes, supper."""
import numpy as np

from kit.level.surfaces import BULB, CLOTH, METAL, PLANKS, PLASTER, sprite

from assets.levels.ship._things import BRASS, LINEN, ORANGE, PLUSH, WARM, WHITE

DYES = (.52, .22, .18), (.22, .30, .40), (.66, .60, .50), (.24, .28, .22), (.60, .50, .30)


def cushion(site, xs, height, zs, look, top=None, inset=.12):
    """Its upper edges are rounded off."""
    (x0, x1), (z0, z1) = xs, zs
    low = np.array([(x0, 0, z0), (x0, 0, z1), (x1, 0, z1), (x1, 0, z0)])
    high = np.array([(x0 + inset, height, z0 + inset), (x0 + inset, height, z1 - inset), (x1 - inset, height, z1 - inset),
                     (x1 - inset, height, z0 + inset)])
    site.face(high, top or look)
    for a, b in zip(range(4), (1, 2, 3, 0)):
        site.face([low[a], high[a], high[b], low[b]][::-1], look)


def life_jackets(site, count):
    """Dropped in a hurry."""
    with site.detail(5, solid=False):
        for number in range(count):
            x, z = site.rng.uniform(-1.8, 1.8, 2)
            with site.at(x, number * .012, z, site.rng.random() * 360, *site.rng.normal(0, 4, 2)):
                cushion(site, (-.46, .46), site.rng.uniform(.2, .26), (-.62, .62), ORANGE, sprite("life_jacket"), .07)


def case(site):
    """Faces -z."""
    name = site.pick(("brown", "blue", "green"))
    tint = {"brown": (.36, .27, .22), "blue": (.22, .28, .33), "green": (.28, .29, .23)}[name]
    wide, high, deep = site.rng.uniform((.6, .8, .36), (.74, 1.05, .5))
    face = sprite(f"case_{name}")
    site.box((-wide, wide), (.06, high), (-deep / 2, deep / 2), METAL.tinted(*tint), skip="zyZ")
    for yaw in (0, 180):
        with site.at(yaw=yaw):
            site.panel(-wide, wide, .06, high, -deep / 2, face)
            site.pipe([(-wide, high, -deep / 2), (wide, high, -deep / 2)], .035, METAL.tinted(*tint).tinted(.6), 4)
    site.pipe([(-.2, high - .02, 0), (-.14, high + .13, 0), (.14, high + .13, 0), (.2, high - .02, 0)], .035, METAL.tinted(.2), 4)


def suitcases(site, count):
    """Some have burst."""
    with site.detail(6):
        for _ in range(count):
            x, z = site.rng.uniform((-1.2, -.8), (1.2, .8))
            lies = site.chance(.35)
            with site.at(x, .26 * lies, z, site.rng.random() * 360, 90 * lies + site.rng.normal()):
                case(site)
        with site.at(site.rng.normal(), 0, 1.2):
            clothes(site)


def clothes(site):
    """A heap on the floor."""
    turns = np.arange(9) * 2 * np.pi / 9
    with site.detail(4, solid=False):
        for shift, wide, high in ((0, .8, .26), (.5, .5, .2)):
            rough = site.rng.uniform(.7, 1.25, (3, 9))
            rings = [np.stack([np.sin(turns) * wide * reach + shift / own, high * up + turns * 0, np.cos(turns) * wide * reach],
                              1) * own[:, None] for (reach, up), own in zip(((1, 0), (.72, .7), (.1, 1)), rough)]
            site.skin(rings, CLOTH.tinted(*site.pick(DYES)))


def lounger(site, *tint):
    """Its head is at high z."""
    cloth = CLOTH.tinted(*tint)
    with site.detail(4):
        for x in (-.62, .62):
            site.pipe([(x, .62, -1.9), (x, .62, .5), (x, 1.75, 1.52)], .05, WHITE, 4)
            site.pipe([(x, .62, -1.6), (x, 0, -1.75)], .05, WHITE, 4)
            site.pipe([(x, .62, .3), (x, 0, .5)], .05, WHITE, 4)
        with site.at(y=.62):
            cushion(site, (-.58, .58), .16, (-1.85, .45), cloth, inset=.06)
        with site.at(0, .64, .47, pitch=-48):
            cushion(site, (-.58, .58), .16, (0, 1.5), cloth, inset=.06)
            site.face([(-.58, 0, 0), (.58, 0, 0), (.58, 0, 1.5), (-.58, 0, 1.5)], cloth.tinted(.7))
    if site.chance(.5):
        with site.at(.2, .79, -1, yaw=site.rng.normal() * 20):
            towel(site)
    site.obstacle(1.2, 3.2)


def towel(site):
    """Crumpled, over what lies below."""
    look, ripple = CLOTH.tinted(*site.pick(DYES)), site.rng.uniform(0, .09, (4, 5))
    rows = [[(x, lift, z) for x, lift in zip(np.linspace(.75, -.75, 5), lifts)]
            for z, lifts in zip(np.linspace(.5, -.5, 4), ripple)]
    with site.detail(5, solid=False):
        site.skin(rows, look, closed=False)


def bottle(site):
    colour = site.pick(((.12, .2, .13), (.26, .15, .08), (.3, .32, .3)))
    site.lathe([(.09, 0), (.09, .42), (.035, .58), (.035, .78)], METAL.tinted(*colour), 6)


def glass(site):
    site.lathe([(.09, 0), (.02, .05), (.02, .2), (.09, .44)], METAL.tinted(.5, .56, .56), 4)


def drinks(site, count, reach=.7):
    """On a table or a bar; some have tipped over."""
    with site.detail(3, solid=False):
        for _ in range(count):
            x, z = site.rng.uniform((-reach, -.3), (reach, .3))
            falls = site.chance(.3)
            with site.at(x, .09 * falls, z, yaw=site.rng.uniform(0, 360), roll=88 * falls):
                bottle(site) if site.chance(.4) else glass(site)


def chair(site):
    """Gilded once, with a padded back; faces -z."""
    frame = PLANKS.tinted(.52, .39, .26)
    site.box((-.46, .46), (.92, 1), (-.46, .44), frame)
    with site.at(y=1):
        cushion(site, (-.43, .43), .14, (-.43, .41), PLUSH, inset=.08)
    site.box((-.28, .28), (1.45, 2.25), (.40, .50), PLUSH, skip="yY")
    for y, wide in ((1.35, .36), (2.25, .36), (2.38, .24)):
        site.box((-wide, wide), (y, y + .13), (.38, .51), frame)
    for x in (-.4, .4):
        site.pipe([(x, 0, .56), (x, 1, .42), (x * .9, 2.36, .46)], (.04, .06, .045), frame, 3)
        site.pipe([(x, 0, -.42), (x, .94, -.4)], (.035, .06), frame, 3)


def laid_for_one(site):
    """A plate, a glass, and sometimes a bottle."""
    china = PLASTER.tinted(.9, .88, .84)
    site.lathe([(.2, 0), (.3, .04)], china, 9, lid=china.tinted(.9))
    with site.at(.36, 0, .12, roll=0 if site.chance(.6) else 86):
        glass(site)
    if site.chance(.3):
        with site.at(-.34, 0, .3):
            bottle(site)


def round_table(site, has_candle=True, chairs=3):
    """Laid for four; some chairs have fallen. Its cloth hangs in folds."""
    turns = np.arange(24) * np.pi / 12
    hem = 1 + .07 * (-1) ** np.arange(24) + site.rng.normal(0, .015, 24)
    rings = [np.stack([np.sin(turns) * wide * folds, np.full(24, y), np.cos(turns) * wide * folds], 1)
             for wide, y, folds in ((1.38, .12, hem), (1.3, 1.1, hem ** .6), (1.24, 1.5, hem ** 0), (1.2, 1.55, hem ** 0))]
    with site.detail(7):
        site.skin(rings, LINEN)
        site.face(rings[-1], LINEN, np.stack([np.sin(turns), np.cos(turns)], 1) * .4 + .5)
    with site.detail(4):
        if has_candle:
            with site.at(y=1.55):
                site.lathe([(.16, 0), (.05, .06), (.05, .3), (.1, .34)], BRASS, 6)
                site.lathe([(.05, .34), (.05, .8)], BULB.shining(.8, (1, .66, .34)), 5, lid=BULB.shining(2.4, (1, .7, .34)))
            site.lamp((0, 3.1, 0), WARM, 15, at_dusk=1)
        for turn in np.arange(4) * 90 + 45 if chairs else ():
            with site.at(yaw=turn), site.at(0, 1.55, .82, yaw=site.rng.normal() * 14):
                laid_for_one(site)
        for turn in site.rng.choice(4, chairs, replace=False) * 90 + 45:
            is_upright = site.chance(.6)
            with site.at(yaw=turn + site.rng.normal() * 9), site.at(0, 0 if is_upright else .5, 2.1,
                                                                    pitch=0 if is_upright else 88):
                chair(site)
    site.obstacle(2.8, 2.8)
