"""The ticket hall below the street, and the steps by which one came in."""
import numpy as np

from kit.level import grime
from kit.level.rooms import stair_run, stairs
from kit.level.surfaces import BULB, CONCRETE, CORRUGATED, GLASS_TAG, METAL_TAG, sprite
from kit.street.fittings import posters
from kit.street.furniture import bin_bags, body_bag, dustbin, fire_drum, rubble, sandbags, vending_machine

from assets.levels.subway._plan import ENTRANCE, ESCALATORS, TICKETS
from assets.levels.subway._things import (BLUE, DARK, STEEL, WARM, chamber, column, emergency_lamp, luggage, papers,
                                          plan_of_the_lines, seats, tube)

GATES, STEPS = 31, 5.44                 # where the gates stand; how high the street lies above the hall, as far as one can go
MOONLIGHT = (.52, .70, 1)


def entrance(site):
    """Steps that end before a shutter, through which the night shines."""
    chamber(site, ENTRANCE, [ENTRANCE.doorway("X", 0, width=9, height=5.6)])
    with site.at(-2.4, 0, 0, yaw=-90):
        stairs(site, 8, STEPS, CONCRETE.tinted(.6, .66, .74))
    top = -2.4 - stair_run(STEPS)
    with site.at(y=STEPS):
        site.box((ENTRANCE.xs[0], top), (-STEPS, 0), (-5, 5), CONCRETE.tinted(.6, .66, .74), skip="xyzZ")
        site.floor(ENTRANCE.xs[0], top, -5, 5)
        with site.at(ENTRANCE.xs[0] + .1, yaw=-90), site.detail(12):
            site.panel(-4, 4, 0, 4.6, 0, CORRUGATED.tinted(.4, .5, .62))
            site.panel(-4, 4, 4.6, 5.6, 0, BULB.shining(1.7, MOONLIGHT))
            site.lamp((0, 5, -1), MOONLIGHT, 150, at_dusk=1)
    with site.at((ENTRANCE.xs[0] + top) / 2, 0, 0):
        site.obstacle(top - ENTRANCE.xs[0], 10, 4)


def gate(site):
    """A post between two ways through, with its flaps open."""
    with site.detail(5):
        site.block(2.6, 2.1, .5, STEEL, skip="y")
        site.box((-1.32, 1.32), (2.1, 2.2), (-.3, .3), DARK)
        site.box((-1.34, -1.3), (1.2, 1.7), (-.14, .14), BULB.shining(1.8, (.3, 1, .5)), skip="X")
        site.box((-.1, .1), (.8, 1.8), (-.6, -.25), BLUE, skip="Z")
    site.obstacle(2.6, .5, 2)


def booths(site):
    """Where tickets were sold, in the left wall."""
    with site.at(z=TICKETS.zs[1]), site.detail(8):
        for number, x in enumerate((7, 13, 19)):
            site.box((x - 2.6, x + 2.6), (0, 1.7), (-.7, 0), BLUE, skip="yZ")
            site.box((x - 2.7, x + 2.7), (1.7, 1.85), (-.9, 0), STEEL, skip="Z")
            site.box((x - 2.6, x + 2.6), (1.85, 4.2), (-.14, 0), DARK, skip="Z")
            lit = number != 1
            with site.circuit("mains"):
                glass = sprite("lit_figure" if lit else "window_smashed", GLASS_TAG)
                for left in (-2.4, -.75, .9):
                    site.panel(x + left, x + left + 1.5, 2, 4, -.16, glass.shining(1, WARM) if lit else glass)
                if lit:
                    site.lamp((x, 3, -1.4), WARM, 20, at_dusk=1)
            with site.at(x, 0, -.4):
                site.obstacle(5.2, 1, 3)


def furnish(site):
    for x in (10, 20, 38):
        for z in (-8, 8):
            with site.at(x, 0, z):
                column(site, TICKETS.height)
    for z in np.linspace(-12, 12, 9):
        site.put(gate, GATES, z)
    for z in (-14.2, 14.2):                                     # fenced beside the gates
        with site.at(GATES, 0, z), site.detail(4):
            site.box((-.1, .1), (0, 2.4), (-1.7, 1.7), STEEL, skip="y")
            site.obstacle(.4, 3.6, 2)
    site.put(plan_of_the_lines, 15, -4)
    site.put(plan_of_the_lines, 40, -12, yaw=90)
    for x in (11, 16):
        site.put(seats, x, -14.8, yaw=180)
    with site.circuit("mains"):
        site.put(vending_machine, 27.4, -15.2, yaw=180)
        site.put(vending_machine, 29.7, -15.2, yaw=180)
    site.put(dustbin, 8.6, -14.8)
    site.put(bin_bags, 28, 14.6, 3)
    site.put(sandbags, 23.6, 3, 4, 3, yaw=90)
    site.put(fire_drum, 5, -10)
    site.put(rubble, 3.4, 11, 4, 4, 16, .8)
    for x, z, count in ((7.4, 3, 4), (22, -7, 3), (36, 11, 5), (34, -9, 3)):
        site.put(luggage, x, z, count)
    papers(site, TICKETS.xs, TICKETS.zs, 60)
    site.put(body_bag, 35, 4, yaw=20)
    site.put(body_bag, 17, 2, yaw=-14)


def walls(site):
    with site.at(0, 0, TICKETS.zs[0], yaw=180), site.detail(9):
        for number, x in enumerate((-6, -38, -43)):
            site.box((x - 1.7, x + 1.7), (.9, 4.1), (-.14, 0), DARK, skip="Z", front=sprite(f"advert_{number}"))
        posters(site, -33.6, 3)
        site.box((-25.4, -18.6), (0, 1.1), (-.5, 0), BLUE, skip="yZ")
        site.box((-25.6, -18.4), (1.1, 4.7), (-.2, 0), DARK, skip="Z")
        with site.circuit("mains"):
            site.panel(-25.3, -18.7, 1.3, 4.5, -.22, sprite("stand", GLASS_TAG).shining(.9, WARM))
            site.lamp((-22, 3.2, -1.6), WARM, 34, at_dusk=1)
    with site.at(TICKETS.xs[1], 0, 0, yaw=90):
        site.box((-3, 3), (6.4, 8), (-.3, 0), DARK, skip="Z", front=sprite("way_down", METAL_TAG).shining(1))
        for x in (-11, 11):
            emergency_lamp(site, x, 5.6, 46)
    with site.at(TICKETS.xs[0], 0, 0, yaw=-90):
        for x in (-9, 9):
            emergency_lamp(site, x, 5.6, 46)
        site.panel(-1.2, 1.2, 6.3, 8.7, -.06, sprite("clock", METAL_TAG))
    for x in (5, 15, 25, 35, 43):
        for z in (-11, 0, 11):
            with site.at(x, TICKETS.height, z):
                tube(site, 4.6, 40, drop=.8, has_battery=(x, z) in ((15, 0), (35, 11)))
    for x, z, size in ((12, 2, 5), (28, -3, 5), (40, 5, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 38, -1, grime.smear(site.rng), 14, 2, grime.BLOOD, yaw=4)


def build(site):
    chamber(site, TICKETS, [TICKETS.doorway("x", 0, width=9, height=5.6),
                            TICKETS.doorway("X", ESCALATORS.z, width=13, height=5.6)])
    for part in (entrance, booths, furnish, walls):
        with site.random_stream(part.__name__):
            part(site)
