"""What the wind and the waves move: palm tops, flags, boats, the ducks of the race, and the foam that runs up the sand. Also
the luggage of those who left."""
import numpy as np
from scipy.ndimage import gaussian_filter

from kit import paths
from kit.level import props
from kit.level.atlas import image_of
from kit.level.canvas import BLOCK, Canvas
from kit.level.surfaces import CLOTH, METAL, sprite
from kit.level.tiles import clouds, step
from kit.street import plants
from kit.street.fittings import bar

from assets.levels.island._gear import duck
from assets.levels.island._scenes import SCENES
from assets.levels.island._things import LEAF, RED, TEAL, WHITE, WOOD, boat


def palm_top(site):
    plants.crown(site, LEAF, 9, 6, 4.2)


def vinyl():
    """The skin of the great duck: seams, patches, the number that it started with, and what has touched it since."""
    canvas = Canvas(384, 320, "#e0aa30", seed=12)
    canvas.cover("#b47c24", canvas.noise(30) * .3 + .1)
    for x in np.linspace(0, 1, 9):
        canvas.line([(x, 0), (x, 1)], "#8c5c18", 2)
        canvas.line([(x + .006, 0), (x + .006, 1)], "#dcb858", 1)
    for y in (.3, .62):
        canvas.line([(0, y), (1, y)], "#8c5c18", 1.5)
    for x, y in ((.2, .5), (.56, .74), (.86, .36)):
        canvas.rect((x, y, x + .05, y + .07), "#a88434")
        canvas.frame((x, y, x + .05, y + .07), "#6c4c14", 1)
    for x in (.18, .68):
        canvas.disc(x + .05, .46, .06, "#c4bca4")
        canvas.text("1", (x + .02, .4, x + .08, .52), "#20242a", BLOCK)
    canvas.cover("#5c1812", step(1.1, 1.9, canvas.noise(12, 2)) * .8)
    canvas.cover("#4c5038", step(.5, 1.6, canvas.noise(20)) * .5)
    return canvas.weathered(.8)


def great_duck(site):
    """As tall as a house, moored at the finish. It has lost air: its head hangs, and its back has folds. It looks towards +z."""
    turns = np.arange(16) * np.pi / 8
    outline = (                         # along it: its middle's height, half its width and half its height
        (3.6, 1.9, .5, .5), (3.3, 1.8, 1.8, 1.6), (2.3, 1.7, 2.8, 2.2), (.8, 1.7, 3.3, 2.3), (-.9, 1.8, 3.2, 2.1),
        (-2.4, 2.2, 2.5, 1.8), (-3.6, 3, 1.5, 1.2), (-4.5, 4, .5, .4))
    rings = []
    for number, (z, y, wide, high) in enumerate(outline):
        folds = 1 + .045 * np.sin(turns * 5 + number * 2) * (np.cos(turns) > -.2)
        rings.append(np.stack([np.sin(turns) * wide * folds, y + np.cos(turns) * high * folds, turns * 0 + z], 1))
    site.skin(rings, sprite("vinyl"))
    with site.at(.3, 3.7, 2.0, pitch=24, roll=-16):
        profile = [(1.5, -.6), (1.35, .3), (1.75, 1.1), (1.95, 2), (1.7, 2.9), (1, 3.5), (.1, 3.7)]
        site.lathe(profile, sprite("vinyl").tinted(.98, .96, .9), 14)
        beak = METAL.tinted(.86, .44, .20)
        for y, high, length in ((1.95, .42, 1.5), (1.6, -.3, 1.15)):
            spans = [[(np.cos(turn) * wide, y + np.sin(turn) * high * tall, z) for turn in np.linspace(0, np.pi, 6)]
                     for z, wide, tall in ((1.5, 1.05, 1), (1.9 + length * .5, .95, .8), (1.8 + length, .5, .35))]
            site.skin(spans, beak, closed=False)
            site.skin([row[::-1] for row in spans], beak.tinted(.5), closed=False)
        for side in (-1, 1):
            with site.at(yaw=side * 46), site.at(0, 2.45, 1.66, pitch=74):
                site.lathe([(.4, 0), (.36, .12)], WHITE, 10, lid=WHITE)
                site.lathe([(.2, .12), (.17, .18)], METAL.tinted(.05), 8, lid=METAL.tinted(.05))
    for side in (-1, 1):
        wing = [[(side * (3.1 + out), y, z) for y, z in ((2.2, 1.5), (3.1, .2), (3.3, -1.4), (2.6, -2.9))] for out in (0, .42)]
        site.skin([wing[0], [(x * .9, y - 1, z * .8) for x, y, z in wing[1]]][::side], sprite("vinyl").tinted(.8), closed=False)
    site.pipe([(0, .6, 3.6), (.8, -.4, 6), (1.4, -.5, 8)], .06, WOOD, 4)


def flotilla(site):
    """Those that are still in the race."""
    for _ in range(11):
        x, z = site.rng.normal(0, (3.4, 1.5))
        with site.at(x, -.06, z, site.rng.normal() * 50, *site.rng.normal(0, 7, 2)):
            duck(site, 1.1)


def flag(site):
    """One strip of it, hung at x 0; Life sews several together."""
    for y, dye in ((0, (.9, .2, .12)), (.8, (.95, .78, .2))):
        site.two_sided([(0, y, 0), (0, y + .8, 0), (.75, y + .8, 0), (.75, y, 0)], CLOTH.tinted(*dye))


def yacht(site):
    """At anchor, with furled sails; its bow is at +z."""
    boat(site, WHITE, 11)
    site.box((-.9, .9), (1, 1.7), (-2.2, 1.8), WHITE.tinted(.9), skip="y")
    site.box((-.92, .92), (1.2, 1.5), (-2, 1.4), RED.tinted(.3), skip="yY")
    bar(site, (0, 1, 1), (0, 12.5, .6), .1, WHITE)
    bar(site, (0, 2.6, .9), (0, 2.7, -4.6), .08, WOOD)
    site.pipe([(0, 2.8, .7), (0, 3, -2), (0, 2.8, -4.4)], (.2, .3, .14), CLOTH, 6)
    for z in (5, -5.2):
        bar(site, (0, 12.4, .6), (0, 1.4, z), .02, RED.tinted(.4))


def rowing_boat(site):
    """Tied to the jetty."""
    boat(site, TEAL, 5.8)
    bar(site, (0, -.3, 2.88), (0, 1.7, 2.9), .1, WOOD.tinted(.7))
    site.pipe([(0, 1.5, 2.9), (.3, 1, 3.6), (.9, 1.5, 4.8)], .035, CLOTH.tinted(.60, .52, .38), 3)


def moorings(site):
    """What the jetty's posts wear: caps against the rain, and turns of rope."""
    for z in np.arange(1, 30, 5):
        for x in (-1.7, 1.7):
            with site.at(x, 2.38, -z):
                site.lathe([(.30, -.04), (.30, .02), (.12, .05)], WOOD.tinted(.62), 7, lid=WOOD.tinted(.5))
                site.lathe([(.27, -.62), (.30, -.5), (.27, -.38)], CLOTH.tinted(.52, .45, .33), 6)


def fog_horn(site):
    """Its trumpet looks towards +z, over the tank that feeds it."""
    site.box((-.62, .62), (0, .5), (-.45, .45), METAL.tinted(.30, .31, .31), skip="y")
    for x in (-.42, .42):
        bar(site, (x, .5, 0), (x, 1.1, 0), .07, METAL.tinted(.42))
    with site.at(-.68, 1.25, 0, roll=-90):
        site.lathe([(.1, 0), (.38, .1), (.4, .68), (.38, 1.26), (.1, 1.36)], RED, 12)
    site.pipe([(0, 1.6, -.2), (0, 2.3, -.5), (0, 2.55, -.3)], .1, METAL.tinted(.62, .48, .26), 6)
    with site.at(0, 2.55, -.4, pitch=90):
        site.lathe([(.1, 0), (.14, .7), (.26, 1.15), (.62, 1.4), (.66, 1.44)], METAL.tinted(.78, .60, .30), 14)
        site.lathe([(.64, 1.44), (.23, 1.13), (.02, .7)], RED.tinted(.45), 14)


def hide(colour, shade, seed):
    """The side of a suitcase that has been round the world."""
    canvas = Canvas(192, 128, colour, seed=seed)
    canvas.cover(shade, canvas.noise(20) * .25 + .15)
    for x in (0, .89):
        for y in (0, .83):
            canvas.rect((x, y, x + .11, y + .17), "#3c2a1c")
    for x in (.2, .72):
        canvas.rect((x, 0, x + .08, 1), "#4a3320")
        canvas.line([(x + .01, 0), (x + .01, 1)], "#7c6040", 1)
        canvas.rect((x - .01, .52, x + .09, .64), "#b09a64")
    canvas.rect((.36, .26, .62, .6), "#c8bc9c")
    canvas.text("ISLAND\nHOTEL", (.37, .28, .61, .58), "#7c2c20", BLOCK)
    canvas.frame((0, 0, 1, 1), "#241a12", 3)
    return canvas.weathered(.9)


def slats():
    canvas = Canvas(128, 64, "#8a7454", seed=3)
    canvas.cover("#5c4a34", canvas.noise(9, 6) * .3 + .2)
    for x in np.linspace(0, 1, 6):
        canvas.line([(x, 0), (x, 1)], "#1c150e", 3)
    return canvas.weathered(.8)


SLATS = sprite("slats")
HIDES = {"hide_blue": hide("#35506a", "#24384c", 1), "hide_tan": hide("#8c6a42", "#644a2e", 2),
         "hide_green": hide("#46594a", "#2e3c32", 3)}


def suitcase(site, look, size=1.0):
    """Lying flat, its handle towards -z."""
    wide, high, deep = .68 * size, .42 * size, .46 * size
    outline = (-1, -.86), (-.9, -1), (.9, -1), (1, -.86), (1, .86), (.9, 1), (-.9, 1), (-1, .86)
    rings = [[(x * wide, y, z * deep) for x, z in outline] for y in (0, high)]
    for start in range(8):
        end = (start + 1) % 8
        site.face([rings[0][start], rings[1][start], rings[1][end], rings[0][end]], sprite(look).tinted(.85))
    site.face([(-wide, high, -deep), (-wide, high, deep), (wide, high, deep), (wide, high, -deep)], sprite(look))
    site.pipe([(-.16, high * .5, -deep), (-.12, high * .5, -deep - .1), (.12, high * .5, -deep - .1), (.16, high * .5, -deep)],
              .025, SLATS.tinted(.4), 3)


def luggage(site):
    """As far as the porter came: a hand cart on its handles, and the cases that slid off its lower end."""
    with site.at(0, .12, 0, pitch=9):
        site.box((-.95, .95), (.6, .72), (-1.5, 1.3), SLATS, skip="")
        for x in (-.7, .7):
            bar(site, (x, .66, 1.2), (x * .8, .62, 3.1), .06, SLATS)
        bar(site, (-.56, .62, 3.05), (.56, .62, 3.05), .05, SLATS)
        for x, turn in ((-1.02, -90), (1.02, 90)):
            with site.at(x, .56, -.3, roll=-turn):
                site.lathe([(.64, -.06), (.64, .06)], SLATS.tinted(.5), 12, lid=SLATS.tinted(.7))
            with site.at(x, .56, -.3, roll=turn):
                site.lathe([(.64, .05), (.63, .06)], SLATS.tinted(.5), 12, lid=SLATS.tinted(.5))
        for x, y, z, turn, look, size in ((-.1, .72, -.8, 4, "hide_blue", 1.15), (.1, .72, .5, 94, "hide_tan", 1.05),
                                          (0, 1.21, -.75, -12, "hide_green", .95)):
            with site.at(x, y, z, yaw=turn):
                suitcase(site, look, size)
    for x, z, turn, look in ((-.5, -2.6, 24, "hide_tan"), (.8, -3.4, -35, "hide_blue")):
        with site.at(x, .02, z, yaw=turn):
            suitcase(site, look)


def foam(name, alpha):
    pixels = np.dstack([np.ones((*alpha.shape, 3)), np.clip(alpha, 0, 1)])
    image_of(pixels[::2, ::2]).save(paths.content(f"Texture/Levels/{name}.png"))


def lace(seed):
    """The holes that the foam tears into, seamless both ways."""
    return step(.62, .10, np.abs(clouds(9, seed, 4))[:512])


def wash():
    """Its upper edge runs up the sand; behind it the water is thin."""
    up = np.mgrid[1:0:512j, 0:1:1024j][0]
    edge = .86 + clouds(5, 500, 4)[256] * .05
    behind = edge - up
    return (step(0, .012, behind) * step(.16, .02, behind) + lace(510) * step(0, .03, behind) * step(.75, .1, behind) * .8) * .95


def crests():
    """Broken lines of white that come in from the sea."""
    up = np.mgrid[1:0:512j, 0:1:1024j][0]
    lines = [step(.06, .0, np.abs(up - middle - clouds(4, seed, 3)[100] * .04)) * step(-.5, .5, clouds(5, seed + 5, 3)[300])
             for seed, middle in ((520, .25), (540, .72))]
    return gaussian_filter(sum(lines), 1.2) * (.5 + .5 * lace(530))


folder = next(iter(SCENES))
for name, build in (("IslandFlag", flag), ("IslandYacht", yacht), ("IslandFlotilla", flotilla),
                    ("IslandFogHorn", fog_horn), ("IslandRowingBoat", rowing_boat), ("IslandMoorings", moorings)):
    props.save(folder, name, build, roughness=.8)
for name, build, sprites in (("IslandPalmTop", palm_top, plants.sprites()),
                             ("IslandGreatDuck", great_duck, {"vinyl": vinyl()}),
                             ("IslandLuggage", luggage, {**HIDES, "slats": slats()})):
    props.save_textured(folder, name, build, sprites)
foam("wash", wash())
foam("crests", crests())
