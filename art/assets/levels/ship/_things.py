"""What all parts of the ship are made of: her walls, lamps and gear."""
import numpy as np

from kit.level import grime
from kit.level.rooms import YAWS, pierced_wall, room
from kit.level.surfaces import BULB, CLOTH, EXIT_GREEN, GLASS_TAG, IRON, METAL, METAL_TAG, PLANKS, PLASTER, sprite
from kit.street.fittings import cable
from kit.street.plants import LEAF, crown

from assets.levels.ship._tiles import DAMASK, PLATES, RUNNER, VELVET, WAINSCOT

MAHOGANY = PLANKS.tinted(.50, .33, .24)
WHITE, NAVY, DARK = METAL.tinted(.60, .61, .60), METAL.tinted(.13, .19, .30), METAL.tinted(.16, .18, .21)
BRASS, RED, ORANGE = METAL.tinted(.62, .50, .32), METAL.tinted(.50, .15, .11), METAL.tinted(.66, .34, .18)
PLUSH, CEILING, LINEN = VELVET.tinted(.95), PLASTER.tinted(.62, .60, .56), CLOTH.tinted(.72, .70, .64)
HULL = PLATES.tinted(.34, .44, .66)
WARM, SKY = (1, .72, .43), (.38, .52, .84)
DECK = 5.2                              # from one deck to the next, on her outside


def notice(site, x, y, name, width=.9, height=1.2, thick=.03):
    """On a wall that faces -z, not quite straight."""
    with site.at(x, y, -thick, roll=site.rng.normal() * 2.5):
        site.panel(-width / 2, width / 2, 0, height, 0, sprite(name))


def plate(site, x, y, name, width, height, light=None):
    """A sign with a rim on a wall that faces -z. Lit ones are out when the engines are."""
    face = sprite(name, METAL_TAG)
    with site.detail(9), site.circuit("mains" if light else None):
        site.box((x - width / 2, x + width / 2), (y, y + height), (-.14, 0), DARK, skip="Z",
                 front=face.shining(1.3) if light else face)
        if light:
            site.lamp((x, y - .3, -2), light, 3 * width, at_dusk=1)


def weathered(site, xs, ys, count, blood=1):
    """Stains on a wall that faces -z; of five, that many are blood."""
    stains = (grime.streaks, 2.2, 3.4, grime.RUST), (grime.streaks, 3, 3, grime.DIRT), (grime.cloud, 3.4, 2.4, grime.DIRT)
    blood = ((grime.drips, 1.8, 2.4, grime.BLOOD), (grime.splash, 2, 2, grime.BLOOD))[:blood]
    grime.strewn(site, grime.on_wall, xs, ys, count, *stains, *blood)


def trodden(site, xs, zs, count):
    """Stains on a floor: those of years, and those of the last nights."""
    grime.strewn(site, grime.on_ground, xs, zs, count, (grime.cloud, 5, 3.4, grime.DIRT), (grime.cloud, 3, 3, (.42, .40, .38)),
                 (grime.scratches, 4, 2.6, (.48, .45, .42)), (grime.footprints, 7, 1.7, (.44, .36, .32)),
                 (grime.footprints, 6, 1.6, (.42, .40, .38)), (grime.splash, 2.4, 2, grime.BLOOD),
                 (grime.smear, 6, 1.3, grime.OLD_BLOOD), (grime.splash, 1.8, 1.8, grime.OIL))


def deck_front(site, half, decks, holes=()):
    """Faces -z: riveted plates with a row of windows on each deck, under each of which rust has run down."""
    with site.detail(7):
        pierced_wall(site, -half, half, 0, decks * DECK, PLATES, holes)
    for deck in range(decks):
        y = deck * DECK
        site.box((-half, half), (y + DECK - .35, y + DECK), (-.6, 0), WHITE.tinted(.8), skip="xXZ")
        for low, high in ((.2, .5),) if deck else ():
            site.box((-half, half), (y + low, y + high), (-.05, 0), NAVY, skip="xXZ")
        for x in np.arange(2.4 - half, half - 1.6, 3.3):
            if deck == 0 and any(hole.x0 - 1.3 < x < hole.x1 + 1.3 for hole in holes):
                continue
            _window(site, x, y + 1.7, site.pick(("lit", "lit", "dark", "smashed")), has_frame=deck == 0)
    for x in np.arange(2 - half, half, 8.4):                    # pipes and their clamps
        with site.detail(3):
            site.pipe([(x - .9, 0, -.16), (x - .9, DECK - .35, -.16)], .07, WHITE.tinted(.7), 5)
            for y in (.9, 2.6, 4.2):
                site.box((x - 1.04, x - .76), (y, y + .12), (-.26, 0), IRON, skip="Z")


def _window(site, x, y, state, has_frame):
    pane = sprite(f"saloon_{state}", GLASS_TAG)
    with site.circuit("mains" if state == "lit" else None):
        site.panel(x - 1, x + 1, y, y + 2.3, -.04, pane.shining(.85, (1, .80, .56)) if state == "lit" else pane)
    if has_frame:
        with site.detail(5):
            site.box((x - 1.16, x + 1.16), (y - .16, y), (-.2, 0), WHITE, skip="Z")
            site.box((x - 1.16, x + 1.16), (y + 2.3, y + 2.42), (-.24, 0), WHITE, skip="Z")
    grime.on_wall(site, x + site.rng.normal() * .4, y - 1, grime.streaks(site.rng), 2.4, 2.2, grime.RUST)


def porthole(site, glass=sprite("porthole", GLASS_TAG).shining(.9), lip=BRASS, sides=14):
    """In its brass ring, on a wall that faces -z. The lip inside the ring catches the light from behind the glass."""
    with site.at(pitch=-90):
        site.lathe([(.94, 0), (.9, .2), (.74, .2)], BRASS, sides)
        site.lathe([(.74, .2), (.66, .07)], lip, sides)
    turns = -np.arange(12) * np.pi / 6
    site.face([(np.cos(turn) * .7, np.sin(turn) * .7, -.08) for turn in turns], glass,
              np.stack([np.cos(turns), np.sin(turns)], 1) * .5 + .5)


def dado(site, x0, x1, holes=()):
    """Panelling with a rail, along a wall that faces -z."""
    with site.detail(6):
        for y, thick, height, surface in ((0, .07, 2, WAINSCOT), (2, .16, .16, MAHOGANY), (0, .12, .26, MAHOGANY)):
            start = x0
            for hole in [*sorted((hole for hole in holes if hole.y0 <= y < hole.y1), key=lambda hole: hole.x0), None]:
                end = hole.x0 if hole else x1
                site.box((start, end), (y, y + height), (-thick, 0), surface, skip="xXZy")
                start = hole.x1 if hole else x1


def chamber(site, hall, doorways=(), floor=RUNNER, walls=DAMASK, ceiling=CEILING, detail=8):
    with hall.frame(site):
        with site.detail(detail):
            room(site, hall.width, hall.length, hall.height, walls, floor, ceiling, doorways)
        for name, yaw in YAWS.items():
            across, away = (hall.width, hall.length) if name in "zZ" else (hall.length, hall.width)
            with site.at(yaw=yaw), site.at(z=away / 2):
                dado(site, -across / 2, across / 2, [doorway for doorway in doorways if doorway.wall == name])


def sconce(site, x, y, power=22, lit=True):
    """On a wall. Its light comes from well off the wall, which would be burnt white round it."""
    with site.detail(3):
        site.box((x - .16, x + .16), (y - .7, y + .1), (-.06, 0), BRASS, skip="Z")
        site.pipe([(x, y - .5, -.05), (x, y - .5, -.3), (x, y - .1, -.34)], .035, BRASS, 4)
        with site.circuit("mains" if lit else None), site.at(x, y - .1, -.34):
            glass = BULB.shining(1.0, (1, .68, .38)) if lit else BULB.tinted(.45, .43, .38)
            site.lathe([(.09, 0), (.2, .2), (.17, .55)], glass, 7, lid=glass)
            if lit:
                site.lamp((0, .3, -1.5), WARM, power, at_dusk=1)


def exit_lamp(site, x, y, power=22):
    """It burns when all others have failed."""
    site.box((x - .9, x + .9), (y, y + .9), (-.14, 0), DARK, skip="Z", front=sprite("way_out", METAL_TAG).shining(1.3))
    site.lamp((x, y - .3, -1.8), EXIT_GREEN, power * .6, at_dusk=1)


def emergency_lamp(site, x, y, z):
    """Under a ceiling. Its battery wakes when the engines have failed."""
    with site.circuit("emergency"), site.detail(4):
        site.box((x - .34, x + .34), (y - .12, y), (z - .14, z + .14), DARK, skip="Y")
        site.box((x - .28, x + .28), (y - .17, y - .12), (z - .1, z + .1), BULB.shining(1.6, (.7, .88, 1)), skip="Y")
        site.lamp((x, y - 1, z), (.52, .74, 1), 17, at_dusk=1)


def festoon(site, start, end, power=60):
    """Bulbs on a wire; some have died."""
    path = cable(site, start, end, 1.3)
    with site.circuit("mains"), site.detail(1, solid=False):
        for point in np.concatenate([path[1:-1], (path[1:] + path[:-1]) / 2]):
            with site.at(*(point - (0, .34, 0))):
                glass = BULB.shining(2.2, (1, .60, .26)) if site.chance(.7) else BULB.tinted(.3)
                site.lathe([(.09, 0), (.1, .12), (.02, .26)], glass, 4)
        for point in path[2:-1:2]:
            site.lamp(point - (0, .8, 0), WARM, power / 3, at_dusk=1)


def life_ring(site):
    """On a wall or a railing, facing -z."""
    def dress(side, corners):
        return (RED if side // 2 % 2 else WHITE), corners[:, (0, 1)]
    with site.at(pitch=-90), site.detail(3):
        site.lathe([(.5, 0), (.8, 0), (.84, .14), (.65, .22), (.5, 0)], None, 12, dress=dress)
    turns = np.arange(7) * np.pi / 3
    with site.detail(2, solid=False):
        site.pipe(np.stack([np.sin(turns) * .92, np.cos(turns) * .92, np.full(7, -.1)], 1), .025, LINEN, 3)


def rope(site, radius=.8, turns=3):
    """A coil on the deck, with its end thrown aside."""
    angles = np.arange(turns * 8) * 2 * np.pi / 8
    reach = radius * (1 - .07 * np.sin(angles * .7)) - (angles // (2 * np.pi)) % 2 * .12
    path = np.stack([np.sin(angles) * reach, .07 + angles * .0175, np.cos(angles) * reach], 1)
    end = [(radius * 1.1, .07, -.4), (radius * 1.7, .06, -.1), (radius * 2.2, .06, -.7)]
    with site.detail(4, solid=False):
        site.pipe(np.concatenate([end[::-1], path]), .075, PLANKS.tinted(.66, .58, .46), 3)


def bollard(site):
    with site.detail(3):
        site.block(2.6, .2, 1, IRON, skip="y")
        for x in (-.8, .8):
            with site.at(x, .2):
                site.lathe([(.32, 0), (.3, .9), (.42, 1), (.42, 1.15)], IRON.tinted(1.2), 9, lid=IRON)
        eights = np.linspace(0, 4 * np.pi, 17)
        site.pipe(np.stack([np.sin(eights) * 1.18, .42 + eights * .035, np.sin(eights * 2) * .42], 1), .07,
                  PLANKS.tinted(.66, .58, .46), 3)
    site.obstacle(2.6, 1)


def palm(site, size=1.0):
    """In a tub. Nobody has watered it."""
    with site.detail(3, solid=False):
        site.lathe([(.62, 0), (.8, 1.1), (.9, 1.16), (.9, 1.3), (.76, 1.3)], BRASS.tinted(.62), 12,
                   lid=PLANKS.tinted(.3, .25, .2))
        trunk = np.array([(0, 1.2, 0), (.12, 2.4 * size, .1), (.05, 3.7 * size, .25)])
        site.pipe(trunk, (.2, .15, .1), PLANKS.tinted(.55, .44, .34), 6)
        with site.at(*trunk[-1]):
            crown(site, LEAF.tinted(.92, .86, .8), 8, 5, 3.1 * size)
    site.obstacle(1.6, 1.6, 4)


def bunting(site, start, end):
    """Pennants on a line."""
    path, dyes = cable(site, start, end, 1), ((.52, .19, .15), (.66, .63, .55), (.19, .26, .38), (.58, .44, .20))
    fractions = np.linspace(0, 8, 33)
    points = np.stack([np.interp(fractions, np.arange(9), path[:, axis]) for axis in range(3)], 1)
    with site.detail(2, solid=False):
        for number, (a, b) in enumerate(zip(points[:-1:2], points[1::2])):
            if site.chance(.85):
                tip = (a + b) / 2 - (0, 1.1, 0) + site.rng.normal(0, .16, 3)
                site.two_sided([a, b, tip], CLOTH.tinted(*dyes[number % 4]))


def life_rafts(site, count):
    """In their canisters, along x."""
    with site.detail(3):
        for x in (np.arange(count) - (count - 1) / 2) * 3.2:
            for foot in (-.8, .8):
                site.box((x + foot - .1, x + foot + .1), (0, .6), (-.7, .7), NAVY, skip="y")
                site.pipe([(x + foot, y, z) for y, z in ((.5, -.74), (1.5, -.7), (1.96, 0), (1.5, .7), (.5, .74))], .045, DARK, 3)
            with site.at(x - 1.3, 1.2, 0, roll=-90):
                site.lathe([(.1, 0), (.66, .12), (.72, 1.3), (.66, 2.48), (.1, 2.6)], WHITE, 9)
            for yaw in (0, 180):
                with site.at(x, yaw=yaw), site.detail(9):
                    site.panel(-.5, .5, 1.05, 1.35, -.78, sprite("raft"))
    site.obstacle(3.2 * count, 1.6)


def locker(site, name="fire_point"):
    """A steel box against a wall that faces -z, open, and emptied."""
    with site.detail(7):
        site.box((-.9, .9), (.3, 1.5), (-.7, 0), RED, skip="zZ")
        site.box((-.86, .86), (.34, 1.46), (-.66, -.02), DARK.tinted(.5), skip="z", inward=True)
        for x in (-.7, .7):
            site.box((x - .08, x + .08), (0, .3), (-.6, -.1), IRON, skip="yY")
        with site.at(-.9, .9, -.7, yaw=62):
            site.box((-1.8, 0), (-.6, .6), (-.06, 0), RED, front=sprite(name, METAL_TAG))
