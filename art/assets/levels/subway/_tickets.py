"""The ticket hall below the street, and the steps by which one came in."""
import numpy as np

from kit.level import grime
from kit.level.rooms import stair_run, stairs
from kit.level.surfaces import BULB, CONCRETE, CORRUGATED, GLASS_TAG, METAL_TAG, PLANKS, sprite
from kit.street.fittings import awning, bar, posters
from kit.street.furniture import bin_bags, body_bag, fire_drum, rubble, sandbags, vending_machine

from assets.levels.subway._belongings import busker, litter_bin, luggage, papers, pram, umbrella
from assets.levels.subway._plan import ENTRANCE, ESCALATORS, STREET, TICKETS, staff_doors
from assets.levels.subway._things import (BLUE, BRASS, DARK, STAINS, STEEL, WARM, WOOD, YELLOW, chamber, column, emergency_lamp,
                                          globe, gloom, hung, pinned, plan_of_the_lines, plate, seats, tube)

GATES = 31                              # where they stand
MOONLIGHT = (.46, .68, 1)
GRANITE = CONCRETE.tinted(.50, .53, .56)
COLUMNS = {(10, -8): ("missed_0", ), (10, 8): ("rules", ), (20, -8): ("timetable", ), (20, 8): ("note_gate", ), (38, -8): (),
           (38, 8): ()}


def entrance(site):
    """Steps that end before a shutter, through which the night shines."""
    chamber(site, ENTRANCE, [ENTRANCE.doorway("X", 0, width=9, height=5.6), *staff_doors(ENTRANCE)])
    with site.at(-2.4, 0, 0, yaw=-90):
        stairs(site, 8, STREET, GRANITE)
    top = -2.4 - stair_run(STREET)
    with site.at(y=STREET):
        site.box((ENTRANCE.xs[0], top), (-STREET, 0), (-5, 5), GRANITE, skip="xyzZ")
        site.floor(ENTRANCE.xs[0], top, -5, 5)
        with site.at(ENTRANCE.xs[0] + .16, yaw=-90), site.detail(12):
            site.panel(-4, 4, 0, 4.6, 0, CORRUGATED.tinted(.4, .5, .62))
            site.panel(-4, 4, 4.6, 5.6, 0, BULB.shining(1.5, MOONLIGHT))
            for x in np.arange(-3.6, 4, .8):
                bar(site, (x, 4.5, -.1), (x, 5.7, -.1), .06, DARK)
            site.panel(-1.4, 1.4, 1.7, 2.8, -.03, sprite("closed", METAL_TAG))
            site.lamp((0, 5, -1.2), MOONLIGHT, 420, at_dusk=1)
        papers(site, (ENTRANCE.xs[0] + .5, top), (-4, 4), 8)
    with site.at((ENTRANCE.xs[0] + top) / 2, 0, 0):
        site.obstacle(top - ENTRANCE.xs[0], 10, 4)
    with site.at(ENTRANCE.xs[1], 0, 0, yaw=90):                  # what one sees first
        with site.circuit("mains"):
            plate(site, "station_name", 7.4, 1.72, 0, 8.3, .3, .5)
            plate(site, "to_trains", 4.4, 1.04, 0, 6.9, .24, .6)
            site.lamp((0, 8.4, -2), WARM, 12, at_dusk=1)
    for z in (-3.4, 3.4):
        with site.at(-8.4, ENTRANCE.height, z):
            globe(site, 0, 2.4)
    for z, yaw in ((5, 0), (-5, 180)):
        with site.at(-8, 0, z, yaw=yaw), site.detail(8):
            for x, name in ((-3, "advert_0"), (1.4, "advert_3")):
                plate(site, name, 1.9, 2.6, x, 5.6 if (x < 0) == (yaw == 0) else 4.9)


def gate(site):
    """A post between two ways through, with its flaps open."""
    outline = [(-1.3, -.1), (-1.18, -.25), (1.18, -.25), (1.3, -.1), (1.3, .1), (1.18, .25), (-1.18, .25), (-1.3, .1)]
    with site.detail(5):
        site.skin([[(x, y, z) for x, z in outline] for y in (0, 2.06)], STEEL)
        site.skin([[(x * wide, y, z * wide) for x, z in outline] for wide, y in ((1.04, 2.06), (1.04, 2.14), (.9, 2.24))], DARK)
        site.face([(x * .9, 2.24, z * .9) for x, z in outline[::-1]], BLUE)
        for yaw in (90, -90):
            with site.at(yaw=yaw), site.at(z=-1.31):
                site.panel(-.2, .2, .3, 1.95, 0, sprite("gate_front", METAL_TAG))
        for side in (-1, 1):
            site.panel(-.9, .9, .2, .5, -.26, YELLOW.tinted(.8)) if side < 0 else None
            with site.at(.06 * side, 0, side * .25):
                site.two_sided([(-.12, .75, 0), (-.16, 1.8, side * .1), (-.05, 1.84, side * .42), (.1, 1.1, side * .46)],
                               YELLOW.tinted(.8, .5, .3))
    site.obstacle(2.6, .5, 2)


def booths(site):
    """Where tickets were sold, in the left wall, behind grilles of brass."""
    with site.at(z=TICKETS.zs[1]), site.detail(8):
        for number, x in enumerate((7, 13, 19)):
            lit = number != 1
            site.box((x - 2.6, x + 2.6), (0, 1.7), (-.7, 0), WOOD.tinted(.6), skip="yZ")
            for left in (-2.45, -.75, .95):                     # panels, a kick plate and a worn sill
                site.box((x + left, x + left + 1.5), (.5, 1.5), (-.76, -.7), WOOD.tinted(.8), skip="Z")
            site.box((x - 2.6, x + 2.6), (.02, .34), (-.75, -.7), BRASS.tinted(.7), skip="Z")
            site.box((x - 2.75, x + 2.75), (1.7, 1.85), (-.9, 0), BRASS, skip="Z")
            site.box((x - 2.6, x + 2.6), (1.85, 4.2), (-.14, 0), WOOD.tinted(.5), skip="Z")
            for post in (x - 2.6, x + 2.6):
                site.pipe([(post, 1.8, -.3), (post, 4.3, -.3)], .12, BRASS, 6)
            site.box((x - 2.8, x + 2.8), (4.2, 4.4), (-.62, 0), WOOD.tinted(.8), skip="Z")
            with site.circuit("mains"):
                glass = sprite("grille_open" if lit else "grille_shut", GLASS_TAG)
                for left in (-2.4, .1):
                    site.panel(x + left, x + left + 2.3, 1.95, 4.1, -.16, glass.shining(.95, (1, .84, .62)) if lit else glass)
                if lit:
                    site.lamp((x, 3, -1.6), WARM, 30, at_dusk=1)
            with site.at(x, 0, -.4):
                site.obstacle(5.2, 1, 3)
        with site.circuit("mains"):
            plate(site, "tickets", 6.4, 1.5, 13, 5.3, .3, 1.2)
            site.lamp((13, 5.6, -1.8), WARM, 26, at_dusk=1)
        plate(site, "lost_property", 3.6, .7, 26, 4.95)
        for x in (24.6, 27.2):
            site.box((x - .96, x + .96), (0, 3.6), (-.62, 0), BLUE.tinted(.8), skip="yZ")
            with site.circuit("mains"):
                site.panel(x - .9, x + .9, .2, 3.5, -.64, sprite("ticket_machine", GLASS_TAG).shining(.8, (1, .92, .8))
                           if x < 26 else sprite("ticket_machine", GLASS_TAG))
                site.lamp((x, 2.4, -1.7), WARM, 9, at_dusk=1) if x < 26 else None
            with site.at(x, 0, -.3):
                site.obstacle(2, .7, 3)


def kiosk(site):
    """Set into the right wall: papers in front, coffee behind, and an awning that never met the rain."""
    with site.at(22, 0, TICKETS.zs[0], yaw=180), site.detail(9):
        site.box((-3.4, 3.4), (0, 1.5), (-.6, 0), WOOD.tinted(.6), skip="yZ")
        site.panel(-3.2, 3.2, .08, 1.45, -.62, sprite("news_rack"))
        site.box((-3.6, 3.6), (1.5, 1.64), (-.85, 0), BRASS, skip="Z")
        site.box((-3.6, 3.6), (1.64, 4.7), (-.2, 0), DARK, skip="Z")
        with site.circuit("mains"):
            site.panel(-3.3, 3.3, 1.7, 4.2, -.22, sprite("stand", GLASS_TAG).shining(.7, (1, .80, .54)))
            site.lamp((0, 3.2, -1.9), WARM, 50, at_dusk=1)
            plate(site, "kiosk", 6.4, .9, 0, 4.75, .34, 1.1)
        for x in (-2.6, -1.9, .4, 1.2, 2.9):
            with site.at(x, 1.64, -.5), site.detail(3):
                site.lathe([(.1, 0), (.15, .34), (.13, .34)], PLANKS.tinted(.9, .8, .7), 7)
        awning(site, -3.6, 3.6, .30, .44, .42)
        pinned(site, ("menu", ), 4.3, 2.5)


def furnish(site):
    for (x, z), notices in COLUMNS.items():
        with site.at(x, 0, z):
            column(site, TICKETS.height, papers=notices)
    for z in np.linspace(-12, 12, 9):
        site.put(gate, GATES, z)
    for z in (-14.2, 14.2):                                     # fenced beside the gates
        with site.at(GATES, 0, z), site.detail(4):
            for y in (.3, 1.3, 2.3):
                bar(site, (0, y, -1.7), (0, y, 1.7), .07, BRASS)
            for post in np.linspace(-1.6, 1.6, 7):
                bar(site, (0, 0, post), (0, 2.3, post), .05, DARK)
            site.obstacle(.4, 3.6, 2)
    site.put(plan_of_the_lines, 15, -4)
    site.put(plan_of_the_lines, 40, -12, yaw=90)
    for x in (11, 16):
        site.put(seats, x, -14.8, yaw=180)
    with site.circuit("mains"):
        site.put(vending_machine, 27.4, -15.2, yaw=180)
        site.put(vending_machine, 29.7, -15.2, yaw=180)
    site.put(litter_bin, 8.6, -14.8)
    site.put(bin_bags, 29.4, 14.6, 2)
    site.put(sandbags, 23.6, 3, 4, 3, yaw=90)
    site.put(fire_drum, 5, -10)
    site.put(rubble, 3.4, 9.4, 4, 4, 16, .8)
    for x, z, count in ((7.4, 3, 4), (18.4, -12, 3), (36, 11, 5), (35, -11.6, 3), (13.4, -13, 3), (1.8, -7.4, 4),
                        (45, 10.2, 5)):
        site.put(luggage, x, z, count)
    for thing, x, z, yaw in ((pram, 12.6, -6.2, 40), (umbrella, 9.2, 5.6, 70), (umbrella, 28.6, -1, 10),
                             (busker, 43.4, -7.4, -90), (pram, 33.8, 14, 200)):
        site.put(thing, x, z, yaw=yaw)
    papers(site, TICKETS.xs, TICKETS.zs, 90)
    for x, z, yaw in ((35, 4, 20), (17, 2, -14), (12.6, -6.4, 70)):
        site.put(body_bag, x, z, yaw=yaw)


def walls(site):
    with site.at(0, 0, TICKETS.zs[0], yaw=180), site.detail(9):
        for number, x in enumerate((-5.6, -38)):
            plate(site, f"advert_{number}", 2.5, 3.4, x, 1)
        with site.at(z=-.05):
            posters(site, -35.4, 3)
        pinned(site, ("missed_2", "note_sister", "missed_3"), -12.6, 2.6)
        plate(site, "telephone", .9, 1.2, -9, 1.9, .3)
        plate(site, "hose_cabinet", 1.3, 1.3, -32.2, 1.6, .2)
    with site.at(0, 0, TICKETS.zs[1]), site.detail(9):
        plate(site, "advert_3", 2.5, 3.4, 36, 1)
        plate(site, "advert_2", 2.5, 3.4, 39, 1)
        pinned(site, ("fares", "rules"), 33, 2.1)
        plate(site, "first_aid", 1, 1, 45.2, 2.2, .24)
    with site.at(TICKETS.xs[1], 0, 0, yaw=90):
        with site.circuit("mains"):
            plate(site, "to_trains", 6.2, 1.46, 0, 6.4, .3, .8)
        plate(site, "stand_right", 1.8, 1.2, -9.4, 2.2)
        pinned(site, ("fares", "note_train", "missed_1"), 10.2, 2)
        for x in (-11, 11):
            emergency_lamp(site, x, 5.6, 24)
    with site.at(TICKETS.xs[0], 0, 0, yaw=-90):
        with site.circuit("mains"):
            plate(site, "way_out", 5.4, 1.27, 0, 6.3, .24, .7)
        for x in (-9, 9):
            emergency_lamp(site, x, 5.6, 24)
        plate(site, "closed", 3, 1.2, -9, 2.2)
        pinned(site, ("missed_0", "missed_1"), 8.6, 2)


def ceiling(site):
    """Beams, lamps of which half have died, and the board that still promises the 23:40."""
    with site.detail(4):
        for x in (10, 20, 30, 38):
            site.box((x - .4, x + .4), (TICKETS.height - .8, TICKETS.height), TICKETS.zs, CONCRETE.tinted(.44, .43, .40),
                     skip="YzZ")
    for x in (5, 15, 25, 34, 43):
        for z in (-11, 0, 11):
            with site.at(x, TICKETS.height, z):
                if (x, z) in ((15, 0), (34, 11), (43, -11)):
                    tube(site, 4.6, 84, drop=1, has_battery=True)
                elif (x, z) in ((25, 11), (34, -11), (43, 0)):
                    tube(site, 4.6, 90, drop=1)
                elif (x, z) == (5, 11):
                    tube(site, 4.6, drop=1, is_dead=True)
                else:
                    globe(site, 0 if (x, z) in ((15, 11), (25, -11)) else 76,
                          has_battery=(x, z) in ((5, -11), (25, 0), (43, 11)))
    gloom(site, (5, 15, 25, 36), (-9, 9), 6, 26)
    with site.at(26.6, TICKETS.height, 0, yaw=90), site.circuit("mains"):
        hung(site, "departures", 6.6, 2.6, .7, .85)
    with site.at(30, TICKETS.height - .8, 7.6, yaw=90):
        hung(site, "way_out", 4, .94, .5)
    with site.at(30, TICKETS.height - .8, -7.6, yaw=90):
        hung(site, "to_harbour", 4, .94, .5)
    with site.at(21.4, TICKETS.height, 0, yaw=90), site.circuit("mains"):       # the clock, from both sides
        bar(site, (0, -1, 0), (0, 0, 0), .06, BRASS)
        for yaw in (0, 180):
            with site.at(0, -1.9, 0, yaw=yaw), site.at(pitch=-90):
                site.lathe([(.95, 0), (1, .1), (.9, .2), (.88, .16)], BRASS, 16,
                           lid=sprite("clock", METAL_TAG).tinted(.7).shining(1.3, (1, .9, .7)))


def traces(site):
    """Of all who came through, and how they left."""
    grime.strewn(site, grime.on_ground, (1, 45), (-15, 15), 120, *STAINS)
    for x, z, size in ((12, 2, 5), (28, -3, 5), (40, 5, 4)):
        grime.on_ground(site, x, z, grime.splash(site.rng), size, size, grime.BLOOD)
    grime.on_ground(site, 38, -1, grime.smear(site.rng), 14, 2, grime.BLOOD, yaw=4)
    grime.on_ground(site, 24, 8, grime.smear(site.rng), 9, 1.8, grime.BLOOD, yaw=-50)
    with site.at(TICKETS.xs[1], 0, 0, yaw=90):
        grime.on_wall(site, -12.8, 3.6, grime.writing("MIND\nTHE DEAD"), 4.6, 2, grime.RED_SPRAY, 3)
    with site.at(0, 0, TICKETS.zs[1]):
        grime.on_wall(site, 33, 6.6, grime.writing("NO MORE TRAINS"), 7, 1.3, grime.BLACK_SPRAY, -2)
    with site.at(0, 0, TICKETS.zs[0], yaw=180):
        grime.on_wall(site, -14.4, 6.4, grime.writing("THEY STILL QUEUE"), 7.4, 1.3, grime.RED_SPRAY, 2)


def build(site):
    chamber(site, TICKETS, [TICKETS.doorway("x", 0, width=9, height=5.6),
                            TICKETS.doorway("X", ESCALATORS.z, width=13, height=5.6), *staff_doors(TICKETS)])
    for part in (entrance, booths, kiosk, furnish, walls, ceiling, traces):
        with site.random_stream(part.__name__):
            part(site)
