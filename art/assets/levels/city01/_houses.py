"""The houses of the first town. Each row is listed from left to right as one stands before it."""
from kit.level import grime
from kit.level.surfaces import (BRICK, BULB, CONCRETE, FLAME, FLUORESCENT, GLAZED, IRON, METAL, NEON_RED, PLANKS, PLASTER,
                                SODIUM, TUNGSTEN, sprite)
from kit.street import fittings, furniture
from kit.street.fittings import awning, blade_sign, fire_escape, posters, sign, wall_lamp
from kit.street.houses import KERB, House, boarded, door, pane, passage, row, shop_window, shutter
from kit.street.street import sides

from assets.levels.city01._ground import ROAD

RED_BRICK, BROWN_BRICK, GREY_BRICK = BRICK, BRICK.tinted(.82, .88, .86), BRICK.tinted(.68, .84, .95)
CREAM, SLATE, SAGE, OCHRE = (PLASTER.tinted(*tint) for tint in ((1, .96, .86), (.72, .8, .86), (.76, .85, .76), (.95, .8, .6)))
MERCURY = .58, .82, 1
DARK, SMASHED = pane("shop_dark"), pane("shop_smashed")


def graffiti(site, x, y, text, width, colour):
    grime.on_wall(site, x, y, grime.writing(text), width, width / 6 * (text.count("\n") + 1), colour, site.rng.normal() * 4)


def blood(site, x, y=2.4):
    grime.on_wall(site, x, y, grime.splash(site.rng), 3, 3, grime.BLOOD)
    grime.on_wall(site, x, y - 1.1, grime.streaks(site.rng), 1.3, 2.2, grime.BLOOD)


def laundry(site):
    sign(site, 1.5, 10.5, "laundry")
    graffiti(site, 4.2, 2.6, "NO WAY\nOUT", 5.5, grime.RED_SPRAY)


def diner(site):
    sign(site, 1, 11, "diner", (.15, 1, .8))
    awning(site, .8, 7, .75, .25, .2)
    fire_escape(site, 4.4, 11.4, (7.3, 13.3))


def hotel(site):
    sign(site, 2.5, 11, "hotel")
    blade_sign(site, 11, 7.2, 2, 9, "hotel_blade", NEON_RED)
    posters(site, 10.4, 2)
    fittings.bed_sheet(site, 6, 13.4, "alive")


def pharmacy(site):
    sign(site, .8, 7.4, "pharmacy")
    blade_sign(site, .9, 6.8, 2, 2, "green_cross", (.15, 1, .35))


def clinic(site):
    site.box((3.6, 12.4), (5.3, 5.8), (-2.2, 0), METAL.tinted(.66), skip="Z")
    with site.at(z=-1.75):
        sign(site, 3.6, 12.4, "clinic", (.3, .36, .4), y=5.85)
    site.box((6.2, 9.8), (5.2, 5.3), (-1.3, -1), BULB.shining(3, FLUORESCENT), skip="Y")
    site.lamp((8, 4.9, -1.3), FLUORESCENT, 36, aim=(0, -1, 0), cone=100)
    blade_sign(site, 16.6, 7, 2.6, 2.6, "red_cross", (.8, .25, .2))
    sign(site, 12.6, 16.2, "emergency", NEON_RED, y=4.6, height=1)
    blood(site, 11.1)


def lobby(site):
    for z in (-3, -7.5):
        site.box((-1.5, 1.5), (5.15, 5.3), (z, z + .35), BULB.shining(3, FLUORESCENT), skip="Y")
        site.lamp((0, 4.6, z), FLUORESCENT, 9, at_dusk=1)
    with site.at(-2.6, 0, -1):
        site.block(4.6, 1.9, 1.4, PLANKS)
        site.box((-2.4, 2.4), (1.9, 2.05), (-.85, .8), METAL)
        site.obstacle(4.6, 1.4)
    with site.at(4.3, 0, -5, yaw=90):
        furniture.stretcher(site)
    with site.at(-4.3, 0, -6, yaw=-90):
        furniture.bench(site)
    site.panel(1.6, 3.6, 0, 4, -.05, sprite("door_shop"))
    site.panel(-3.4, -1.8, 2.9, 4.5, -.05, sprite("red_cross"))
    graffiti(site, 0, 3.6, "HELP", 5, grime.BLOOD)
    blood(site, .4, 1.9)
    grime.on_wall(site, 0, 5, grime.streaks(site.rng), 11, 7, (.4, .38, .3))


def garage(site):
    sign(site, 2.5, 12.5, "garage", y=4.7)
    wall_lamp(site, 12.8, 4, SODIUM, 16)
    with site.at(9, 12, 6.5, yaw=50):
        fittings.billboard(site, "billboard", 12, 5.3)


def bakery(site):
    sign(site, 1, 8, "bakery")
    for x in (3.2, 10.6):
        grime.on_wall(site, x, 4.6, grime.cloud(site.rng), 8, 6, grime.SOOT)
    site.lamp((7, 8.5, -2), FLAME, 36, at_dusk=1)


def smouldering(site):
    site.slab(-2, 2, -1.2, 0, .05, sprite("embers").shining(1.3))
    site.lamp((0, 1.6, -1), FLAME, 45, at_dusk=1)


def tenement(site):
    sign(site, .8, 6, "furniture")
    fire_escape(site, 5, 13, (7.3, 13.3, 19.3))
    with site.at(4, 24, 4):
        fittings.water_tank(site)


def books(site):
    sign(site, 1.5, 10.5, "books")
    awning(site, 4.4, 11.2, .3, .5, .38)


def grocery(site):
    sign(site, 1.5, 10.8, "grocery", TUNGSTEN)
    with site.at(5, 12, 5):
        fittings.water_tank(site)


def pawnshop(site):
    sign(site, 1, 9.5, "pawn")
    blade_sign(site, 1, 7, 1.7, 4.2, "bar_blade", (.15, .35, 1))
    graffiti(site, 4, 2.7, "THEY\nHEAR", 6.5, grime.BLACK_SPRAY)


def bank(site):
    sign(site, 2, 10, "bank")
    for x in (.9, 3.3, 8.7, 11.1):
        site.box((x - .45, x + .45), (KERB, 4.6), (-.4, 0), CONCRETE, skip="yZ")
    posters(site, 2.1, 1)
    blood(site, 9.9)


def cinema(site):
    lettering = sprite("cinema").shining(1)
    site.box((2.5, 11.5), (5, 7), (-2.3, 0), METAL.tinted(.6, .2, .16), skip="Z", front=lettering)
    for x in range(3, 12):
        site.box((x - .1, x + .1), (4.82, 5), (-2.1, -1.9), BULB.shining(3, TUNGSTEN) if x % 4 else IRON, skip="Y")
    site.lamp((7, 4.3, -1.4), TUNGSTEN, 48)
    blade_sign(site, 13, 6.6, 1.9, 8.6, "cinema_blade", SODIUM)
    posters(site, 1.4, 2, y=1.8)
    posters(site, 11.4, 2, y=1.8)


def hardware(site):
    sign(site, 1.5, 10.5, "hardware")
    graffiti(site, 4, 2.6, "HEAD\nSHOTS", 7, grime.RED_SPRAY)


def post_office(site):
    sign(site, 3, 12, "post")
    fittings.bed_sheet(site, 7, 13.4, "help")
    wall_lamp(site, 6.9, 3.9, TUNGSTEN, 14)


def noodle_bar(site):
    sign(site, 4, 9, "noodles", (1, .35, .1))
    blade_sign(site, 12, 5.2, 1.3, 3.2, "tea_blade", (.1, .45, .15))


def hotel_side(site):
    posters(site, 2, 4)
    wall_lamp(site, 10, 4.9, MERCURY, 64)


def storeroom(site):
    """Its tubes came on with the batteries: the one cold light among the lanterns."""
    wall_lamp(site, 4.5, 4.9, MERCURY, 48)
    wall_lamp(site, 14.4, 4.6, MERCURY, 40)


def substation(site):
    site.panel(2.2, 3.8, 2.4, 3.5, -.04, sprite("danger"))
    wall_lamp(site, 6, 4.8, FLUORESCENT, 34)
    for y, radius in ((5.7, .26), (6.4, .14)):
        site.pipe([(0, y, -.35), (14, y, -.35)], radius, METAL.tinted(.6), 6)
    site.pipe([(9, KERB, -.35), (9, 5.7, -.35)], .22, METAL.tinted(.6), 6)


def back_stairs(site):
    fire_escape(site, 3, 11, (7.3, 13.3))
    graffiti(site, 5, 3, "TURN BACK", 7, grime.PALE_SPRAY)


def loading_bay(site):
    wall_lamp(site, 4, 5, FLUORESCENT, 42)
    graffiti(site, 4, 2.8, "DEAD\nEND", 5, grime.RED_SPRAY)


def beyond(site, width):
    """Houses that are only ever seen through the fog."""
    walls = (RED_BRICK, SLATE, BROWN_BRICK, CREAM)
    return [House(width / 3, site.pick((2, 3, 4)), site.pick(walls), [shutter(2, 9, .6)], lit=[(1, index)], plain=True)
            for index in range(3)]


def north_side(site, north):
    with site.detail(3):
        north.houses(-64, beyond(site, 42), (False, True))
    north.houses(-22, [
        House(16, 4, BROWN_BRICK, [door(4, "door_red"), shop_window(8, 14, boarded)], lit=[(2, 2)]),
        House(13, 3, SLATE, [shutter(1.2, 7.2, .75, .8, .8), door(10, "door_shop")], laundry, lit=[(1, 2)]),
        House(12, 3, RED_BRICK, [shop_window(1, 6.4, pane("shop_open", (1, .8, .52), 42)), passage(7.2, 11.2)], diner,
              GLAZED.tinted(.6, .85, .8), [(2, 0)]),
        House(12, 4, CREAM, [shop_window(1, 4, boarded), passage(5, 9.4)], hotel, CONCRETE, [(1, 1), (3, 0), (2, 2)])],
        (True, False))
    north.houses(39, [
        House(8, 2, SAGE, [shop_window(1.2, 6.8, pane("shop_looted", (.5, .8, .6), 18))], pharmacy),
        House(18, 2, PLASTER, [shop_window(1, 4.4, boarded), passage(5.8, 10.2, 11, GLAZED, 2.8, 4.6, lobby),
                               shop_window(13.2, 17, pane("window_blinds"))], clinic, GLAZED.tinted(.76, .8, .8), [(1, 3)]),
        House(15, 2, BROWN_BRICK, [shutter(.9, 4.4, .5, .6, .75), passage(5.4, 11.4, 8)], garage),
        House(14, 3, GREY_BRICK,
              [shop_window(1, 5.6, SMASHED), passage(8.4, 12.8, 8, BRICK.tinted(.5), furnish=smouldering)],
              bakery, burnt=True),
        House(14, 4, RED_BRICK, [shop_window(1, 5.6, DARK), passage(7.6, 12)], tenement, lit=[(2, 1), (3, 2)]),
        House(14, 3, OCHRE, [shutter(2, 8, .7), door(11, "door_green")], lit=[(1, 0)])], (False, True))
    with site.detail(3):
        north.houses(122, beyond(site, 42), (True, True))


def south_side(site, south):
    with site.detail(3):
        south.houses(164, beyond(site, 42), (True, True))
    south.houses(122, [
        House(12, 2, BROWN_BRICK, [shutter(2, 9, .6)]),
        House(14, 3, SLATE, [door(2.5, "door_red"), shop_window(5.5, 12, boarded)], lit=[(2, 1)]),
        House(14, 3, RED_BRICK, [passage(1.6, 6), shop_window(7.8, 13, SMASHED)], post_office, CONCRETE, [(1, 2)]),
        House(8, 2, OCHRE, [door(2.2, "door_green")], lambda site: posters(site, 4.6, 3))], (True, False))
    south.houses(66, [
        House(12, 2, BROWN_BRICK, [shutter(1, 7, .8, .8, .72), door(9.6, "door_shop")], hardware, lit=[(1, 1)]),
        House(14, 2, CREAM, [passage(4, 10, 8, PLASTER.tinted(.6, .3, .28))], cinema, GLAZED.tinted(.6, .28, .25)),
        House(12, 3, CONCRETE, [passage(3.9, 8.1)], bank, lit=[(2, 0)]),
        House(12, 3, GREY_BRICK, [shutter(1, 7, .85), door(9.5, "door_red")], pawnshop, lit=[(1, 1)]),
        House(12, 2, OCHRE, [passage(1, 5), shop_window(5.8, 11.2, pane("shop_looted", (1, .75, .45), 36))], grocery),
        House(12, 3, RED_BRICK, [door(2.4, "door_green"), shop_window(4.8, 10.8, DARK)], books, lit=[(1, 0), (2, 2)]),
        House(14, 3, SAGE, [shop_window(2, 8, boarded), door(11, "door_red")], lit=[(1, 1)])], (False, True))
    with site.detail(3):
        south.houses(-22, beyond(site, 42), (True, False))


def market_alley(left, right):
    left.houses(11, [
        House(14, 4, CREAM, [door(10, "door_red")], hotel_side, CONCRETE, [(1, 2)], plain=True,
              second_front=True),
        House(16, 3, BROWN_BRICK, [shutter(2, 7, .48, .55, .58), door(12, "door_green")], storeroom, lit=[(1, 1)], plain=True)])
    right.houses(41, [
        House(16, 3, BROWN_BRICK, [passage(.6, 6), shop_window(9, 14, boarded)], lit=[(2, 2)], plain=True),
        House(14, 2, SAGE, [shop_window(3.6, 9.4, pane("shop_open", (1, .6, .3), 22))], noodle_bar, plain=True,
              second_front=True)])


def service_alley(left, right):
    left.houses(11, [
        House(14, 2, OCHRE, [door(6, "door_green")], substation, BROWN_BRICK, plain=True, second_front=True),
        House(16, 3, GREY_BRICK, [shutter(9, 14, .5, .62, .55)], back_stairs, lit=[(1, 1)], plain=True)])
    right.houses(41, [
        House(16, 3, CONCRETE.tinted(.5, .62, .7), [passage(.6, 6)], lambda site: blood(site, 8), plain=True),
        House(14, 2, BROWN_BRICK, [shop_window(3, 7, boarded)], lambda site: posters(site, 9.5, 3), plain=True,
              second_front=True)])


def alley_ends(site):
    """A hair lower than the alleys' sides, whose cornices they meet."""
    with site.at(31, -.01, 41):
        row(site, [House(8, 3, OCHRE, [door(4, "door_red")], lambda site: wall_lamp(site, 4, 4.8, TUNGSTEN, 34), lit=[(1, 0)])])
    with site.at(74, -.01, -41, yaw=180):
        row(site, [House(8, 3, GREY_BRICK, [shutter(1.2, 6.8, .8)], loading_bay, plain=True)])


def build(site):
    north, south = sides(site, ROAD.half_width, ROAD.walls)
    north_side(site, north)
    south_side(site, south)
    with site.at(35, yaw=-90):
        market_alley(*sides(site, 0, 4))
    with site.at(70, yaw=90):
        service_alley(*sides(site, 0, 4))
    alley_ends(site)
