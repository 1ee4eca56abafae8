"""What moves in the mine, or can be moved: the wheels and the drum of the winding gear, buckets on their rope, the digger's
wheel, pumps, lamps, candles, tumbleweed, and a gauge for trucks."""
from functools import partial
from itertools import pairwise

import numpy as np

from kit.level import props
from kit.level.canvas import Canvas
from kit.level.surfaces import BULB, METAL, TUNGSTEN, sprite
from kit.street import sprites
from kit.street.fittings import bar

from assets.levels._lit import save_lit
from assets.levels.mine import _digger, _signs
from assets.levels.mine._court import WHEEL
from assets.levels.mine._scenes import SCENES
from assets.levels.mine._signs import plate
from assets.levels.mine._things import FADED, ORE, RUST, SHEET, STEEL, STRAW, TIMBER, tub

SHADE = METAL.tinted(.24, .30, .27)      # enamelled iron
LOST = 34                               # so many have not come up
SPOKES = 8                              # their animation turns wheel and drum from one to the next


def wheel(site):
    """In the xy plane."""
    turns = np.linspace(0, 2 * np.pi, 2 * SPOKES + 1)
    for z in (-.16, .16):
        site.pipe([(np.cos(turn) * WHEEL, np.sin(turn) * WHEEL, z) for turn in turns], .14, RUST.tinted(.9), 3)
    for turn in turns[:-1:2]:
        bar(site, (0, 0, 0), (np.cos(turn) * WHEEL, np.sin(turn) * WHEEL, 0), .1, RUST)
    site.pipe([(0, 0, -.5), (0, 0, .5)], .42, STEEL, 6)


def drum(site):
    """Along z, wound with rope."""
    def ring(radius, z):
        return [(np.cos(turn) * radius, np.sin(turn) * radius, z) for turn in np.arange(SPOKES * 2) * np.pi / SPOKES]

    for turn, (low, high) in enumerate(pairwise(np.linspace(-2.2, 2.2, 6))):
        site.skin([ring(1.5, low), ring(1.5, high)], STEEL.tinted(.95 if turn % 2 else .7))
    for z in (-2.3, 2.3):
        site.skin([ring(2, z - .1), ring(2, z + .1)], RUST)
        for side in (-1, 1):
            site.face(ring(2, z + side * .1)[::-side], RUST.tinted(.8))
            for turn in np.arange(SPOKES) * 2 * np.pi / SPOKES:
                rim = np.cos(turn) * 1.9, np.sin(turn) * 1.9, z + side * .14
                if side * z > 0:
                    bar(site, (0, 0, z + side * .14), rim, .09, FADED.tinted(.8))


def bucket(site):
    """Hangs from the frame's origin."""
    bar(site, (0, .15, 0), (0, -1.6, 0), .07, STEEL)
    for x in (-.9, .9):
        bar(site, (0, -.3, 0), (x, -2.4, 0), .06, STEEL)
    with site.at(yaw=45):
        site.lathe([(.7, -3.5), (1.16, -2.8), (1.24, -2.1)], RUST, 4, lid=ORE.tinted(.6))


def pump_beam(site):
    """Rocks on the frame's origin, with its head at +x."""
    site.pipe([(-4.4, 0, 0), (0, .3, 0), (4, 0, 0)], (.24, .42, .28), FADED, 4)
    head = [(4, -1.7), (3.8, 1.2), (4.7, 1.1), (5.1, 0), (4.9, -1.2)]
    for z, order in ((-.24, 1), (.24, -1)):
        site.face([(x, y, z) for x, y in head[::order]], FADED)
    for (xa, ya), (xb, yb) in zip(head, head[1:] + head[:1]):
        site.two_sided([(xa, ya, -.24), (xb, yb, -.24), (xb, yb, .24), (xa, ya, .24)], FADED.tinted(.8))
    bar(site, (5, -1, 0), (5, -5.4, 0), .05, STEEL)
    site.box((-5.2, -3.8), (-.7, .5), (-.7, .7), STEEL)


def pendant(site):
    """A shaded lamp on a long cable."""
    bar(site, (0, 0, 0), (0, -5.4, 0), .04, STEEL)
    site.lathe([(.94, -6), (.7, -5.62), (.1, -5.2)], SHADE, 8)
    site.lathe([(.12, -5.3), (.7, -5.7), (.92, -5.98)], SHADE.tinted(1.9), 8)
    site.lathe([(.02, -6.16), (.17, -6.06), (.2, -5.88), (.1, -5.6)], BULB.tinted(1, .86, .62), 6)


def tumbleweed(site):
    """A ball of dry twigs round the frame's origin."""
    for _ in range(10):
        ways = site.rng.normal(size=(3, 3))
        ways = ways / np.linalg.norm(ways, axis=1, keepdims=True) * ((.9,), (.72,), (.9,))
        site.pipe(ways, .03, STRAW.tinted(site.rng.uniform(.5, .9)), 3)


def cart(site):
    """An empty tub with a floor of boards, for somebody who rides in it. Runs along x, with a lamp in front."""
    tub(site, None)
    site.slab(-1.35, 1.35, -.8, .8, 1.25, TIMBER)
    with site.at(1.46, 1.66, yaw=-90), site.at(pitch=-90):
        site.lathe([(.2, 0), (.27, .16), (.24, .17)], STEEL, 12)
        site.lathe([(.24, .11), (.14, .15)], BULB.shining(.5, TUNGSTEN), 12)
        site.lathe([(.14, .15), (.01, .17)], BULB.shining(1, TUNGSTEN), 12)


def gate(site):
    """One leaf of the lift's, in the xy plane: sheet iron in a frame, as far as the rust has left it."""
    site.box((-1.1, 1.1), (.06, 4.6), (-.03, .03), SHEET.tinted(.62, .46, .38), skip="")
    for x in (-1.04, 1.04):
        site.box((x - .07, x + .07), (0, 4.6), (-.1, .1), RUST.tinted(.7), skip="")
    for y in (.1, 1.55, 3.05, 4.5):
        site.box((-1, 1), (y - .08, y + .08), (-.09, .09), RUST.tinted(.7), skip="xX")
    for low, high in pairwise((.18, 1.55, 3.05)):
        bar(site, (-.94, low, -.06), (.94, high, -.06), .045, RUST.tinted(.6))
    site.panel(-.96, .96, 3.14, 3.5, -.04, sprite("stripes_yellow"))


def lit_paper():
    """A bag as its candle shines through: brightest round the flame, brown where it is folded."""
    canvas = Canvas(64, 96, "#5e2a10")
    y, x = np.mgrid[1:0:96j, 0:1:64j]
    far = np.hypot((x - .5) * 1.15, (y - .34) * (.95 + .5 * (y < .34)))
    for colour, reach in (("#a04a14", .62), ("#e08a2c", .42), ("#ffc060", .25), ("#fff0b8", .1)):
        canvas.cover(colour, (reach - far) * 5 + canvas.noise(9) * .05)
    canvas.cover("#2e1408", np.clip(.17 - y, 0, 1) * 3 * (np.abs(x - .5) < .13))    # the candle itself
    for line in (.04, .27, .75, .96):
        canvas.cover("#4a200c", (.014 - np.abs(x - line + (y - .5) * .03)) * 40)
    canvas.cover("#3c1a0a", (y - .9) * 6)
    return canvas.pixels()


def vigil(site):
    """A candle in a paper bag for each man who is still down, round the water below the shaft."""
    for turn in np.linspace(0, 2 * np.pi, LOST, endpoint=False):
        reach, tall = site.rng.uniform((.95, .44), (1.16, .66))
        with site.at(np.sin(turn) * 5 * reach, 0, np.cos(turn) * 4.2 * reach, yaw=site.rng.uniform(0, 90)):
            rim = [(x * .17, tall + site.rng.normal() * .025, z * .15) for x, z in ((-1, -1), (1, -1), (1, 1), (-1, 1))]
            foot = [(x * .8, 0, z * .8) for x, _, z in rim]
            for corner in range(4):
                site.two_sided([foot[corner - 1], rim[corner - 1], rim[corner], foot[corner]], sprite("paper"))


def height_gauge(site):
    """Its ropes strike the load of a truck before the ropeway does."""
    for x in (-5.2, 5.2):
        site.pipe([(x, -1.6, 0), (x, 7.4, 0)], .24, TIMBER, 6)
        bar(site, (x, 4.4, 0), (x - np.sign(x) * 2, 6.5, 0), .13, TIMBER)
    for x in (-3.7, 0, 3.7):
        site.box((x - 1.85, x + 1.85), (6.5, 7.2), (-.2, .2), TIMBER, skip="", front=sprite("stripes_yellow"))
    for x in np.linspace(-4.4, 4.4, 9):
        low = site.rng.uniform(4.7, 5.4) if abs(x) > 1.8 else 6.1
        bar(site, (x, 6.5, 0), (x + site.rng.normal() * .05, low, 0), .045, TIMBER.tinted(.35))
    with site.at(y=4.8):
        plate(site, "trucks", 2.2, 1.4)


save = partial(props.save, next(iter(SCENES)), roughness=.8)
for name, build in (("Wheel", wheel), ("Drum", drum), ("Bucket", bucket), ("Pump", pump_beam), ("Pendant", pendant),
                    ("Tumbleweed", tumbleweed), ("Digger", _digger.wheel)):
    save(f"Mine{name}", build)
props.save_textured(next(iter(SCENES)), "MineCart", cart, sprites.common())
props.save_textured(next(iter(SCENES)), "MineGate", gate, sprites.common())
save_lit(next(iter(SCENES)), "MineVigil", vigil, lit_paper())
props.save_textured(next(iter(SCENES)), "MineGauge", height_gauge, {**sprites.common(), **_signs.sprites()})
