"""The room in which the menu shows weapons: a bench under a work lamp, a gun wall, crates, a window boarded against the night.

It is built at twice its size, because the weapons stand before the camera twice as large as they are."""
from pathlib import Path

import numpy as np

from assets.levels.workbench import _sprites
from kit import paths
from kit.level import grime
from kit.level.hours import INDOORS
from kit.level.light import Room
from kit.level.publish import publish
from kit.level.rooms import pierced_wall
from kit.level.site import Site
from kit.level.surfaces import (BRICK, BULB, CLOTH, CONCRETE, IRON, METAL, METAL_TAG, PLANKS, PLASTER, sprite)
from kit.street import sprites
from kit.street.houses import Opening

WIDTH, HEIGHT, FRONT, BACK = 30, 11, -11, 10
TOP = 3.5                               # of the bench
STAND = (.6, .2)                       # x and z of the steel plate under the weapon
LAMP = (-2.3, 6.95, 2.6)
MOONLIGHT, WARM = (.34, .56, 1), (1, .72, .44)
EYES = 1.9                              # what lifts a walker's eyes to the camera's height


def shell(site):
    window = Opening(2.6, 8.4, 4.6, 9.4, boards)
    with site.detail(16):
        with site.at(z=BACK):
            pierced_wall(site, -WIDTH / 2, WIDTH / 2, 0, HEIGHT, BRICK.tinted(.72, .74, .8), [window])
            window.fill(site, window)
        for yaw in (90, -90):
            with site.at(yaw=yaw), site.at(z=WIDTH / 2):
                site.panel(FRONT, BACK, 0, HEIGHT, 0, PLASTER.tinted(.5))
        with site.at(yaw=180), site.at(z=-FRONT):
            site.panel(-WIDTH / 2, WIDTH / 2, 0, HEIGHT, 0, PLASTER.tinted(.4))
        site.slab(-WIDTH / 2, WIDTH / 2, FRONT, BACK, 0, CONCRETE.tinted(.5))
        site.box((-WIDTH / 2, WIDTH / 2), (0, HEIGHT), (FRONT, BACK), PLANKS.tinted(.35), skip="xXyzZ", inward=True)
    for x in (-8, 0, 8):
        site.box((x - .35, x + .35), (HEIGHT - .9, HEIGHT), (FRONT, BACK), PLANKS.tinted(.4), skip="Yz")


def boards(site, window):
    """Nailed over the opening from inside. The moon shines through the gaps."""
    with site.detail(.2):
        site.panel(-WIDTH / 2, WIDTH / 2, 2, HEIGHT + 5, .6, BULB.shining(.3, MOONLIGHT))
    site.box((window.x0, window.x1), (window.y0, window.y1), (0, .6), BRICK.tinted(.5), skip="zZ", inward=True)
    for index, (y, lean) in enumerate(((4.8, 1.5), (5.6, -2), (6.5, 2.5), (7.3, -1.5), (8.15, 1), (9.1, -3))):
        with site.at(window.middle, y, -.08 - index % 2 * .03, roll=lean):
            board(site, (-3.3, 3.3), (-.36, .36), PLANKS.tinted(site.rng.uniform(.55, .8)))
    for x, y in ((3.6, 8.7), (5.5, 6.9), (7.4, 6)):
        site.lamp((x, y, -.6), MOONLIGHT, 60, aim=(-.1, -.7, -1), cone=89)


def board(site, xs, ys, surface, depth=.14):
    """One plank along x, with the grain along it; its front faces -z."""
    across, (x0, x1), (y0, y1) = site.rng.integers(8) * .4, xs, ys
    site.face([(x0, y0, 0), (x0, y1, 0), (x1, y1, 0), (x1, y0, 0)], surface,
              [(across, .02), (across + .4, .02), (across + .4, 3.18), (across, 3.18)])
    site.box(xs, ys, (0, depth), surface.tinted(.6), skip="z")


def gun_wall(site):
    with site.at(-3.9, 3.9, BACK - .5), site.detail(26):
        site.box((-4.3, 4.3), (0, 4.2), (0, .12), PLANKS.tinted(.6), front=sprite("gun_wall"))
        site.box((-4.5, 4.5), (-.5, -.35), (-.8, .12), PLANKS.tinted(.6))
        for x in (-3.6, -2.4, -.9, .4, 1.9, 3.2):
            with site.at(x, -.35, -.35, yaw=site.rng.normal() * 12):
                small_box(site)


def small_box(site, size=(.62, .3, .46)):
    name = site.pick(("box_red", "box_blue", "box_green"))
    site.block(*size, sprite(name))


def ammo_crate(site, name, open_lid=False):
    """2.6 wide, with rope handles and steel bands."""
    wood = PLANKS.tinted(.40, .46, .30)
    site.block(2.6, 1.2, 1.5, wood, skip="y", front=sprite(name))
    for x in (-1.0, 1.0):
        site.box((x - .07, x + .07), (-.01, 1.24), (-.79, .79), IRON.tinted(1.2), skip="y")
    for x in (-1.34, 1.34):
        site.pipe([(x, .75, -.35), (x * 1.06, .5, -.2), (x * 1.06, .5, .2), (x, .75, .35)], .05, CLOTH.tinted(.5, .42, .3), 5)


def crates(site):
    """Stacks that sink into the haze towards the back."""
    names = "crate_762", "crate_44", "crate_12"
    stacks = (3.0, 6.6, 3, 5), (6.1, 5.6, 5, -7), (4.6, 8.5, 4, 2), (8.9, 6.8, 4, 9), (-9.5, 6.5, 3, 12)
    places = [(x, z, level, yaw) for x, z, levels, yaw in stacks for level in range(levels)]
    with site.detail(18):
        for index, (x, z, level, yaw) in enumerate(places):
            with site.at(x + site.rng.normal() * .08, level * 1.24, z, yaw + site.rng.normal() * 4):
                ammo_crate(site, names[index % 3])


def bench(site):
    with site.detail(30):
        for row, z in enumerate(np.arange(-4.4, 2.8, .72)):
            ends = (-10.5, -5 + row % 3 * 1.3, .8 + row % 2 * 2.6, 10.5)
            for x0, x1 in zip(ends, ends[1:]):
                with site.at(y=TOP, z=z, pitch=90):
                    shade = site.rng.uniform(.42, .56)
                    board(site, (x0, x1), (0, .72), PLANKS.tinted(shade, shade * 1.02, shade * 1.08), .3)


def steel_stand(site):
    """Round and heavy, bolted to the bench."""
    x, z = STAND
    with site.at(x, TOP, z), site.detail(36):
        site.lathe([(1.5, 0), (1.5, .1), (1.42, .16)], METAL.tinted(.42, .44, .47), 40)
        angles = np.arange(40) * np.pi / 20
        rim = np.stack([np.sin(angles) * 1.42, np.full(40, .16), np.cos(angles) * 1.42], 1)
        with site.sheet():
            for part in range(0, 40, 2):
                corners = [(0, .16, 0), *rim[[part, (part + 1) % 40, (part + 2) % 40]]]
                uv = [(.5 + px / 2.84, .5 + pz / 2.84) for px, _, pz in corners]
                site.face(corners, sprite("steel_plate", METAL_TAG).tinted(.62, .66, .72), uv)
        for angle in range(30, 360, 60):
            with site.at(np.sin(np.radians(angle)) * 1.2, .16, np.cos(np.radians(angle)) * 1.2):
                site.lathe([(.08, 0), (.08, .05), (.06, .065)], IRON.tinted(1.8), 6, lid=IRON.tinted(1.6))


def vice(site):
    steel = METAL.tinted(.20, .27, .34)
    site.lathe([(.6, 0), (.6, .12), (.36, .25), (.34, .5)], steel, 12)
    site.box((-.45, .45), (.5, 1.0), (-.9, .7), steel)
    site.box((-.62, .62), (.75, 1.5), (.1, .5), steel)
    site.box((-.62, .62), (.75, 1.5), (-.75, -.42), steel)
    site.pipe([(0, .8, -.9), (0, .8, -1.7)], .1, METAL.tinted(.6), 8)
    site.pipe([(-.6, .95, -1.6), (.6, .65, -1.6)], .05, METAL.tinted(.6), 6)


def cartridge(site, length=.42, radius=.05):
    """Lies along x."""
    with site.at(y=radius, roll=-90):
        site.lathe([(radius, 0), (radius, length * .62), (radius * .72, length * .7)], METAL.tinted(.95, .66, .26), 8, lid=IRON)
        site.lathe([(radius * .7, length * .7), (radius * .55, length * .88), (.005, length)], METAL.tinted(.8, .42, .24), 8)


def clutter(site):
    """On the bench, clear of the weapon."""
    with site.detail(26):
        with site.at(-5.2, TOP, 1.3, yaw=24):
            vice(site)
        for x, z, yaw, level in ((4.5, 1.9, 12, 0), (5.3, 1.5, -9, 0), (4.7, 1.8, -16, 1), (6.3, 2.1, 3, 0)):
            with site.at(x, TOP + level * .32, z, yaw):
                small_box(site, (.86, .32, .62))
        with site.at(3.0, TOP, 2.1, yaw=-20):
            site.lathe([(.22, 0), (.22, .5), (.17, .58), (.05, .62), (.03, .95)], METAL.tinted(.30, .34, .26), 16)
        with site.at(7.2, TOP, .4, yaw=-28):
            ammo_tin(site)
        for x, z, yaw in ((3.3, .5, 30), (3.65, .75, 75), (3.1, 1.0, -20), (3.9, .35, 140), (-2.6, 1.2, 15), (-2.3, .9, 100),
                          (3.55, .15, 5), (-2.9, .75, -50)):
            with site.at(x, TOP, z, yaw):
                cartridge(site)
        with site.at(-2.6, TOP, 2.1, yaw=-8):
            site.pipe([(-.7, .06, 0), (.3, .06, 0)], .05, METAL.tinted(.7), 6)
            site.pipe([(.3, .09, 0), (1.0, .09, 0)], .1, METAL.tinted(.4, .14, .08), 8)


def ammo_tin(site):
    steel = METAL.tinted(.34, .38, .25)
    site.block(1.6, 1.05, .8, steel, skip="y", front=sprite("crate_762"))
    site.box((-.84, .84), (1.05, 1.16), (-.44, .44), steel.tinted(.9))
    site.pipe([(-.4, 1.16, 0), (-.35, 1.34, 0), (.35, 1.34, 0), (.4, 1.16, 0)], .04, IRON.tinted(1.4), 5)


def work_lamp(site):
    """A tin shade on a cable. Several weak bulbs in place of one give it soft shadows."""
    x, y, z = LAMP
    with site.at(x, y, z, roll=-8):
        site.pipe([(0, .7, 0), (0, 5, 0)], .035, IRON.tinted(.5), 5)
        site.lathe([(.95, -.1), (.9, .06), (.34, .52), (.16, .72)], METAL.tinted(.18, .3, .24), 22)
        site.lathe([(.3, .42), (.86, .05), (.93, -.1)], METAL.shining(2.2, (1, .72, .42)), 22)
        site.lathe([(.02, -.16), (.17, -.04), (.2, .1), (.1, .3)], BULB.shining(9, (1, .82, .55)), 12)
    for angle in range(0, 360, 60):
        at = x + np.sin(np.radians(angle)) * .45, y - .35, z + np.cos(np.radians(angle)) * .45
        site.lamp(at, WARM, 15, aim=(.3, -1, -.3), cone=72, at_dusk=1)
    site.lamp((-4, 9, -7), (.75, .85, 1), 34, aim=(.35, -.6, .8), cone=60, at_dusk=1)
    for x in (-7, -1.5):
        site.lamp((x, 9.6, BACK - 3), WARM, 38, aim=(.1, -.8, .9), cone=75, at_dusk=1)


def dirt(site):
    for x, y, size in ((-10, 8, 6), (.6, 8.6, 5), (11.5, 8, 6)):
        with site.at(z=BACK - .05):
            grime.on_wall(site, x, y, grime.streaks(site.rng), size, size, grime.SOOT)
    for x, z, size in ((-3.4, -.4, 2.2), (2.9, 1.3, 1.6), (5.6, .2, 2.4), (-6.4, .4, 2.6)):
        with site.at(y=TOP):
            grime.on_ground(site, x, z, grime.cloud(site.rng), size, size * .8, grime.OIL)
    with site.at(y=TOP):
        grime.on_ground(site, 4.6, -.9, grime.splash(site.rng), 1.5, 1.1, grime.OLD_BLOOD)


site = Site(seed=11)
with site.at(y=EYES):
    site.floor(-10, 10, FRONT, -2.4)
for part in (shell, gun_wall, crates, bench, steel_stand, clutter, work_lamp, dirt):
    with site.random_stream(part.__name__):
        part(site)

publish(site, "Workbench", {"bundles/_SceneWorkbench": INDOORS}, sprites={**sprites.common(), **_sprites.sprites()},
        rooms=[Room((-WIDTH / 2, 0, FRONT), (WIDTH / 2, HEIGHT, BACK))], light_map_size=1024)
for needless in ("collision", "walk"):                  # nobody walks here
    Path(paths.content(f"bundles/_SceneWorkbench/Workbench_{needless}.glb")).unlink()
