"""Models for what moves aboard: chandeliers, candles and lanterns, which hang from their origin; doors, signs, a lifeboat."""
import numpy as np

from kit.level.props import evenly, save, save_textured
from kit.level.surfaces import IRON, METAL, PLANKS, sprite
from kit.street import sprites

from assets.levels.ship import _signs, _tiles
from assets.levels.ship._pool import boat, davits
from assets.levels.ship._scenes import SCENES
from assets.levels.ship._things import BRASS, DARK, MAHOGANY, NAVY, ORANGE, RED, WHITE

CHAIN = 3.6
CHANDELIER, CUT_GLASS = METAL.tinted(.56, .43, .24), METAL.tinted(.80, .86, .92)
CROWNS = (2.7, CHAIN + 1.5, 12), (1.6, CHAIN + .5, 8)   # radius, depth below the ceiling, candles


def candles_of(radius, depth, count):
    turns = np.arange(count) * 2 * np.pi / count
    return np.stack([np.sin(turns) * radius, np.full(count, -depth), np.cos(turns) * radius], 1)


def glass_drop(site, x, y, z, length=.3):
    """Cut glass on a thread."""
    with site.at(x, y, z):
        site.lathe([(.01, -length), (.055, -length * .62), (.01, 0)], CUT_GLASS.tinted(site.rng.uniform(.6, 1)), 4)


def chandelier(site):
    """Thin arms of brass, hung with glass."""
    site.pipe([(0, 0, 0), (0, -CHAIN - 1.8, 0)], .035, CHANDELIER, 5)
    with site.at(y=-CHAIN - 2.3):
        site.lathe([(.03, 0), (.22, .3), (.1, .7), (.3, 1.3), (.07, 1.9), (.04, 2.9)], CHANDELIER, 9)
    for radius, depth, count in CROWNS:
        turns = np.linspace(0, 2 * np.pi, 2 * count + 1)
        site.pipe(np.stack([np.sin(turns) * radius, np.full(len(turns), -depth), np.cos(turns) * radius], 1), .045, CHANDELIER, 4)
        for x, y, z in candles_of(radius, depth, count):
            arm = (.08, .7), (.3, -.25), (.68, -.4), (1, 0)
            site.pipe([(x * out, y + up, z * out) for out, up in arm], .028, CHANDELIER, 3)
            with site.at(x, y + .06, z):
                site.lathe([(.02, 0), (.15, .1), (.16, .16), (.06, .18)], CHANDELIER, 6)
            glass_drop(site, x, y - .05, z)
            glass_drop(site, x * .55, y - .42, z * .55, .24)
        for near, far in zip(candles_of(radius, depth, count), np.roll(candles_of(radius, depth, count), -1, 0)):
            for share, sag in ((.25, .16), (.5, .24), (.75, .16)):      # strings of beads from arm to arm
                glass_drop(site, *(near + (far - near) * share - (0, sag, 0)), .13)


def candles(site):
    for crown in CROWNS:
        for x, y, z in candles_of(*crown):
            with site.at(x, y + .3, z):
                site.lathe([(.08, 0), (.1, .34), (.01, .62)], METAL, 6)
    with site.at(y=-CHAIN - 2.5):
        site.lathe([(.02, 0), (.16, .14), (.02, .3)], METAL, 8)


def lantern(site):
    site.pipe([(0, 0, 0), (0, -.8, 0)], .03, METAL, 4)
    with site.at(y=-1.75):
        site.lathe([(.3, 0), (.32, .1), (.24, .14)], METAL, 8)
        site.lathe([(.34, .74), (.2, .9), (.05, 1)], METAL, 8)
        for turn in range(0, 360, 90):
            with site.at(yaw=turn):
                site.pipe([(0, .1, .27), (0, .76, .27)], .025, METAL, 4)


def flame(site):
    with site.at(y=-1.6):
        site.lathe([(.02, 0), (.19, .08), (.2, .5), (.02, .58)], METAL, 8)


def cabin_door(site):
    """Closes a doorway between two walls, along x. Its handles are at high x."""
    site.box((-1.34, 1.34), (0, 4), (-.09, .09), MAHOGANY.tinted(.42))
    for side in (-1, 1):
        for y0, y1 in ((.4, 1.6), (2.1, 3.6)):
            site.box((-.95, .95), (y0, y1), sorted((side * .09, side * .14)), MAHOGANY.tinted(.6))
        site.box((.98, 1.2), (1.72, 1.94), sorted((side * .09, side * .3)), BRASS)
        site.box((-.3, .3), (3.68, 3.88), sorted((side * .09, side * .13)), BRASS)


def door_sign(site):
    """No entry. It stands out from a wall at high z, and is read from both ways of the corridor."""
    site.pipe([(0, 0, 0), (0, 0, -.3)], .04, BRASS, 4)
    for side in (-1, 1):
        site.box(sorted((0, side * .05)), (-.5, .5), (-1.3, -.3), RED.tinted(.5))
        site.box(sorted((side * .05, side * .07)), (-.11, .11), (-1.16, -.44), WHITE)


def flare_ring(site):
    """A life ring on its stand, with the flare that belongs to it."""
    for x in (-.5, .5):
        site.pipe([(x, 0, .5), (x * .6, 1.7, 0)], .05, WHITE, 5)
    site.pipe([(0, 0, -.5), (0, 1.7, 0)], .05, WHITE, 5)
    with site.at(0, 1.1, -.2, pitch=-78):
        for number in range(8):
            turns = np.radians(np.linspace(number * 45, number * 45 + 45, 4))
            site.pipe(np.stack([np.cos(turns) * .72, turns * 0, np.sin(turns) * .72], 1), .17, ORANGE if number % 2 else WHITE, 6)
    site.pipe([(0, 1.6, 0), (0, 2.3, 0)], .11, RED, 7)
    site.pipe([(0, 2.3, 0), (0, 2.42, 0)], .07, DARK, 6)


ROPE = PLANKS.tinted(.66, .58, .46)
FALLS = -4.2, 4.2                       # where the boat hangs on its ropes, along it


def falling_boat(site):
    """The origin is where it hangs, between the heads of its davits."""
    with site.at(0, -9, 3.2):
        boat(site)
        for x in FALLS:
            site.pipe([(x, 6.4, -3.2), (x, 7.4, -3.2)], .09, IRON, 6)


def falls(site):
    """One unit of both ropes, to be stretched as the boat goes down."""
    for x in FALLS:
        site.pipe([(x, 0, 0), (x, -1, 0)], .05, ROPE, 4)


def boat_winch(site):
    """The davits and, before the left one, the winch that they share. The rail is at low z."""
    davits(site)
    for x in FALLS:                                             # along the davits to the blocks at their feet
        site.pipe([(x, 9, -3.2), (x, 8.5, -.75), (x, 6, .3), (x, 1.2, .4)], .04, ROPE, 3)
    with site.at(-1.9, 0, .75):
        site.box((-.8, .8), (0, .22), (-.62, .62), IRON)
        for x in (-.72, .56):
            site.box((x, x + .16), (.22, 1.75), (-.46, .46), NAVY)
        site.box((-.5, .4), (1.75, 1.85), (-.46, .3), NAVY, front=sprite("winch"))
        with site.at(-.56, 1.1, roll=-90):
            site.lathe([(.02, 0), (.56, 0), (.56, .1), (.36, .1), (.4, .3), (.36, .5), (.4, .8), (.36, 1.02), (.56, 1.02), (.56, 1.12),
                        (.02, 1.12)], None, 14, dress=lambda side, corners: (
                            ROPE if .08 < corners[:, 1].mean() - 1.1 + .56 < 1.04 else RED, corners[:, (0, 1)]))
        site.pipe([(-.1, 1.48, -.1), (-2.2, 1.3, -.36)], .04, ROPE, 3)
        for x, way in ((.72, 1), (-.72, -1)):                   # a crank on each side
            site.pipe([(x, 1.1, 0), (x + way * .3, 1.1, 0), (x + way * .3, 1.1 + way * .62, .1), (x + way * .72, 1.1 + way * .62, .1)],
                      .055, IRON, 5)


def card_table(site):
    """The players have left in the middle of a game, with all that they had on the table."""
    chance, wood, cloth = np.random.default_rng(21), METAL.tinted(.26, .12, .07), METAL.tinted(.06, .28, .15)
    site.lathe([(.7, 0), (.62, .1), (.16, .24), (.13, 1.3), (.5, 1.42), (1.42, 1.46)], wood, 14)
    site.lathe([(1.5, 1.42), (1.56, 1.5), (1.5, 1.6), (1.38, 1.56)], wood, 14, lid=cloth)
    chips = RED, NAVY, WHITE, DARK, METAL.tinted(.12, .42, .24)
    for player in np.arange(5) * 2 * np.pi / 5:
        for aside in chance.uniform(-.3, .3, 5):
            reach, tall = chance.uniform(.78, 1.2), chance.integers(1, 9) * .035
            with site.at(np.sin(player + aside) * reach, 1.56, np.cos(player + aside) * reach):
                site.lathe([(.085, 0), (.085, tall)], chips[chance.integers(5)], 7, lid=chips[chance.integers(5)])
        for number in (-1, 1):                                  # two cards each; some have shown theirs
            with site.at(np.sin(player + number * .13) * .62, 1.565 + .004 * number, np.cos(player + number * .13) * .62,
                         yaw=np.degrees(player) + chance.normal() * 14):
                site.slab(-.1, .1, -.15, .15, 0, WHITE.tinted(1.5) if chance.random() < .6 else RED)
    for number, x in enumerate((-.44, -.22, 0, .22, .44)):
        site.slab(x - .09, x + .09, -.14, .14, 1.575, WHITE.tinted(1.5))
        site.slab(x - .03, x + .03, -.05, .05, 1.58, RED if number % 2 else DARK)


folder = next(iter(SCENES))
save(folder, "ShipChandelier", chandelier, roughness=.5)
save(folder, "ShipLantern", lantern, evenly(.27, .125, .03, 1), roughness=.5)
for name, build in (("ShipCandles", candles), ("ShipFlame", flame)):
    save(folder, name, build, evenly(1, .72, .38, 1), roughness=1, emissiveFactor=[1, .66, .30])
for name, build in (("ShipCabinDoor", cabin_door), ("ShipFlareRing", flare_ring), ("ShipFalls", falls),
                    ("ShipCardTable", card_table)):
    save(folder, name, build, roughness=.6)
for name, build in (("ShipLifeboat", falling_boat), ("ShipBoatWinch", boat_winch)):
    save_textured(folder, name, build, {**sprites.common(), **_signs.sprites()}, atlases=_tiles.tiles())
save(folder, "ShipDoorSign", door_sign, roughness=.8, emissiveFactor=[.3, 0, 0])
