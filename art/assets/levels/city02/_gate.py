"""The old town gate at the square's west end. The tram once ran through it; its terrace is the marksman's post."""
import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall
from kit.level.surfaces import CONCRETE, IRON, PAVING, PLANKS, TUNGSTEN, sprite
from kit.street.fittings import wall_lamp
from kit.street.furniture import bin_bags, carton, hoarding, sandbags
from kit.street.houses import Opening, empty
from kit.street.plaza import SLATE, round_arch

STONE = PAVING.tinted(1.12, 1.02, .86)
HALF, DEPTH, TERRACE = 8.0, 14.0, 14.0
ARCH = Opening(-4.6, 4.6, 0, 9.6, empty)


def _gateway(site):
    with site.detail(9):
        pierced_wall(site, -HALF, HALF, 0, TERRACE, STONE, [ARCH])
        round_arch(site, ARCH, STONE)
        site.box((ARCH.x0, ARCH.x1), (0, ARCH.y1), (0, DEPTH), STONE.tinted(.7), skip="yzZ", inward=True)
        for side in (-1, 1):
            with site.at(side * 6.7):
                site.block(1.7, TERRACE - 1, 1.3, STONE.tinted(.9))
                site.block(2.1, 1.6, 1.7, CONCRETE.tinted(.7))
        for angle in np.linspace(0, np.pi, 11):                 # the stones of the arch
            with site.at(np.cos(angle) * 5, 5 + np.sin(angle) * 4.9, -.1, roll=np.degrees(angle) - 90):
                site.box((-.55, .55), (-.4, .9), (-.12, .1), CONCRETE.tinted(.95, .88, .74), skip="Z")
        site.box((-HALF - .3, HALF + .3), (12.6, 13.3), (-.6, 0), CONCRETE.tinted(.85, .8, .7), skip="Z")
    with site.at(z=11), site.random_stream("hoarding"):
        hoarding(site, 9.4, 6)
    site.lamp((0, 6, 5), TUNGSTEN, 60, at_dusk=.8)
    site.floor(ARCH.x0, ARCH.x1, -4, 9.6)


def _terrace(site):
    site.slab(-HALF, HALF, 0, DEPTH, TERRACE, PAVING.tinted(.8))
    with site.at(y=TERRACE):
        for x in np.arange(-HALF, HALF + .1, 2.6):
            site.box((x - .55, x + .55), (.9, 1.9), (-.5, .1), STONE, skip="y")
        site.box((-HALF - .3, HALF + .3), (-.6, .9), (-.5, .1), STONE)
        for x, side in ((-HALF, "x"), (HALF, "X")):
            site.box((x - .3, x + .3), (0, 1.9), (0, DEPTH), STONE, skip="y")
        site.floor(-HALF + .4, HALF - .4, 0, 6, apart=True)
        site.put(sandbags, -3.9, .9, 4, 2)
        site.put(sandbags, 4.2, .9, 3, 2)
        site.put(carton, 6.2, 4.6)
        site.put(bin_bags, -6, 5, 2)
        site.lamp((-6.6, 2.6, 4.4), TUNGSTEN, 14)


def _tower(site):
    with site.at(0, TERRACE, 11), site.detail(7):
        site.block(10, 20, 9.6, STONE, skip="yY")
        for x in (-4.8, 4.8):
            site.box((x - .5, x + .5), (0, 20), (-5.2, -4.7), CONCRETE.tinted(.85, .78, .66), skip="yZ")
        site.box((-5.7, 5.7), (20, 21), (-5.5, 5.5), CONCRETE.tinted(.8, .74, .64))
        site.box((-5.4, 5.4), (9.6, 10.1), (-5.2, 5.2), CONCRETE.tinted(.8, .74, .64))
        site.panel(-2.9, 2.9, 12, 17.8, -4.9, sprite("clock").shining(1.9))
        site.panel(-1, 1, 0, 4, -4.9, sprite("door_green"))
        for x in (-2.9, 2.9):
            site.panel(x - .6, x + .6, 5.6, 8.6, -4.9, sprite("window_bare"))
        with site.at(yaw=45):
            site.lathe([(7.4, 21), (5.6, 25.5), (3.4, 27), (3.2, 27.2)], SLATE, 4)
            for angle in (0, 90, 180, 270):
                with site.at(yaw=angle):
                    site.pipe([(3, 27, 0), (3, 31.5, 0)], .22, IRON, 4)
            site.lathe([(4, 31.5), (3.4, 32.2), (.9, 36.5), (.1, 42)], SLATE, 4)
        site.lathe([(1.3, 28.3), (1.1, 28.8), (.8, 30.2), (.3, 30.7), (.02, 30.8)], PLANKS.tinted(.5, .4, .2), 8)
    with site.at(0, TERRACE, 6.1):
        wall_lamp(site, 1.7, 3.4, TUNGSTEN, 24)


def build(site):
    with site.at(-36, 0, 0, yaw=-90):
        for part in (_gateway, _terrace, _tower):
            with site.random_stream(part.__name__):
                part(site)
        for x in (-6.5, 6.5):
            grime.on_wall(site, x, 9, grime.streaks(site.rng), 5, 9, (.45, .44, .38))
