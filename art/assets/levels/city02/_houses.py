"""The houses round the tram square. Each row is listed from left to right as one stands before it."""
import numpy as np

from kit.level import grime
from kit.level.rooms import pierced_wall
from kit.level.surfaces import BRICK, CONCRETE, FLAME, GLAZED, IRON, PLANKS, PLASTER, TUNGSTEN, sprite
from kit.street.blocks import STREET, blocks
from kit.street.fittings import awning, bed_sheet, posters, sign, wall_lamp
from kit.street.houses import STOREY, House, Opening, boarded, door, empty, pane, passage, row, shop_window, shutter
from kit.street.plaza import IRONWORK, SLATE, arcade, arches, lantern, round_arch, slate_roof
from kit.street.skyline import clock_tower, tower_block
from kit.street.street import sides

from assets.levels.city02._ground import AVENUE, CORNER, EAST, GALLERY, GALLERY_END, SQUARE, WEST

OCHRE, ROSE, SAGE, CREAM, DOVE, RUST = (PLASTER.tinted(*tint) for tint in (
    (1, .80, .50), (1, .70, .62), (.70, .84, .70), (1, .95, .82), (.76, .84, .92), (.86, .52, .38)))
MAHOGANY = PLANKS.tinted(.42, .26, .19)
STONE = CONCRETE.tinted(1, .94, .82)
DARK, SMASHED, LIT = pane("shop_dark"), pane("shop_smashed"), pane("shop_open", (1, .78, .48), 30)


def dressed(name, width, storeys, *parts, lit=()):
    """What makes a house: a slate roof, and whatever else is built on it."""
    def dress(site):
        slate_roof(site, width, storeys, lit)
        for part in parts:
            part(site)
    dress.__name__ = name
    return dress


def signed(x0, x1, name, light=None, y=5.5, height=1.1):
    return lambda site: sign(site, x0, x1, name, light, y, height)


def arcaded(name, width, storeys, wall, shops, *parts, lit=(), lit_dormers=(), ends=(True, True), power="arcades"):
    """`ends` tells on which sides the walk behind the arches is closed, `power` the circuit of its lanterns."""
    count = round(width / 4.8)

    def walk(site):
        with site.circuit(power):
            arcade(site, width, shops, count, ends)
    return House(width, storeys, wall, arches(width, STONE, count), dressed(name, width, storeys, walk, *parts, lit=lit_dormers),
                 STONE, lit)


def pillared(x0, x1, height):
    """Half columns over the upper storeys, under a gable: for theatres and banks."""
    def build(site):
        with site.detail(6):
            for x in np.linspace(x0, x1, 6):
                with site.at(x, STOREY, -.35):
                    site.lathe([(.62, 0), (.62, .4), (.45, .6), (.38, height - 1), (.62, height - .4), (.62, height)], STONE,
                               10)
            site.box((x0 - .9, x1 + .9), (STOREY + height, STOREY + height + .9), (-1.1, 0), STONE, skip="Z")
            top, middle = STOREY + height + .9, (x0 + x1) / 2
            site.face([(x0 - .9, top, -.9), (middle, top + 3, -.9), (x1 + .9, top, -.9)], STONE.tinted(.9))
            for side, x in ((1, x0 - 1.1), (-1, x1 + 1.1)):
                site.two_sided([(x, top, -1.2), (middle, top + 3.2, -1.2), (middle, top + 3.2, 1), (x, top, 1)],
                               STONE.tinted(.75))
    return build


def smouldering(site):
    site.slab(-2, 2, -1.2, 0, .05, sprite("embers").shining(1.3))
    site.lamp((0, 1.6, -1), FLAME, 45, at_dusk=1)


def burnt_front(site):
    sign(site, 4, 18, "store", y=5.3)
    for x in (4, 11, 19):
        grime.on_wall(site, x, 5, grime.cloud(site.rng), 9, 8, grime.SOOT)


def corner_turret(site):
    """Hangs from the frame's origin, at the corner of two fronts."""
    with site.detail(6):
        site.lathe([(.1, 4.6), (1.2, 5.6), (2.3, 6.6), (2.3, 7), (2.1, 7.1), (2.1, 17.6), (2.5, 18), (2.5, 18.4)], CREAM, 12)
        site.lathe([(2.7, 18.3), (1.7, 21), (.5, 24.5), (.12, 26), (.3, 26.4), (.02, 28.5)], SLATE, 12)
        for yaw in np.arange(12) * 30 + 15:
            for y in (8, 13.4):
                with site.at(yaw=yaw), site.at(0, y, -2.04):
                    site.panel(-.42, .42, 0, 2.9, 0, sprite("window_curtains"))


def north_side(site, north):
    north.houses(WEST, [
        arcaded("cafe", 15, 3, OCHRE, [door(2.4, "door_shop"), shop_window(4.6, 10.4, LIT), door(12.6, "door_green")],
                signed(2, 13, "cafe", TUNGSTEN), lit=[(1, 1)], lit_dormers=(2,), ends=(True, False), power="cafe"),
        arcaded("watches", 14, 2, ROSE, [shop_window(1.4, 5.8, SMASHED), door(8, "door_red"), shop_window(9.6, 13, boarded)],
                signed(2, 12, "watches", (.3, .6, 1)), lit=[(1, 2)], ends=(False, False)),
        arcaded("wine", 15, 3, SAGE, [door(2.6, "door_red"), shutter(5, 10, .6, .4, .35), door(13, "door_green")],
                signed(4.6, 10.4, "wine"), lit=[(2, 0)], ends=(False, True))], (True, False))
    north.houses(GALLERY[1], [
        arcaded("grand hotel", 19, 3, CREAM, [shop_window(1.4, 6, DARK), door(8.4, "door_shop"), door(10.6, "door_shop"),
                                              shop_window(13, 17.6, boarded)],
                signed(3, 16, "grand_hotel", TUNGSTEN), lit=[(1, 0), (2, 3)], lit_dormers=(1,), power="hotel")], (False, True))


def south_side(site, south):
    south.houses(CORNER, [
        House(14, 3, DOVE, [shop_window(1.4, 6, DARK), door(8.2, "door_red"), shop_window(10, 13, boarded)],
              dressed("maps", 14, 3, signed(1.4, 9.6, "maps", y=4.7), lit=(0,)), STONE, [(1, 1)]),
        House(22, 3, STONE, [shop_window(1.4, 6.4, SMASHED), passage(8.4, 13.6, 8, BRICK.tinted(.5), furnish=smouldering),
                             shop_window(15.6, 20.6, SMASHED)], burnt_front, burnt=True),
        House(20, 3, CREAM, [passage(2.4, 5.4), passage(8, 12, 9, PLASTER.tinted(.6, .28, .25)), passage(14.6, 17.6)],
              dressed("theatre", 20, 3, signed(4, 16, "theatre", (1, .4, .2), 4.8), pillared(3.2, 16.8, 9.6),
                      lambda site: posters(site, 6, 2), lambda site: posters(site, 12.7, 2)), STONE, [(2, 1)]),
        House(16, 2, RUST, [shutter(1.4, 6.4, .5, .56, .5), door(8.6, "door_green"), shop_window(10.4, 15, boarded)],
              dressed("tailor", 16, 2, signed(1.4, 6.4, "tailor", y=4.7), lambda site: bed_sheet(site, 11, 10.4, "waiting"),
                      lit=(3,)),
              lit=[(1, 1)])], (True, True))


def ends(site):
    """The fronts beside the gate, and those on both sides of the avenue's mouth.

    The latter are a hair higher, or their roofs would lie in those of the avenue's first houses."""
    with site.at(WEST, 0, -30, yaw=-90):
        row(site, [House(11, 3, SAGE, [door(3, "door_red"), shop_window(5, 9.6, boarded)], dressed("left", 11, 3), STONE,
                         [(2, 0)]),
                   House(11, 2, OCHRE, [shop_window(1.4, 6, DARK), door(8.6, "door_green")],
                         dressed("gatehouse", 11, 2, lit=(1,)))],
            (True, True))
    with site.at(WEST, 0, 8, yaw=-90):
        row(site, [House(11, 2, ROSE, [passage(1.8, 6), door(8.6, "door_red")], dressed("porter", 11, 2), lit=[(1, 1)]),
                   House(11, 2, DOVE, [shutter(1.6, 8, .7, .6, .5)], dressed("right", 11, 2), STONE)], (True, True))
    with site.at(CORNER, .01, 30, yaw=90):
        row(site, [House(16, 3, CREAM, [shop_window(1.4, 6.4, LIT), door(9, "door_shop"), shop_window(11, 14.6, boarded)],
                         lambda site: awning(site, 1, 6.8, .66, .2, .16), STONE, [(1, 3), (2, 0)])], (True, False))
    with site.at(CORNER, .01, -14, yaw=90):
        row(site, [House(16, 3, CREAM, [shop_window(1.6, 6, SMASHED), door(8, "door_red"), shutter(10, 15, .5, .4, .36)],
                         None, STONE, [(2, 2)])], (False, True))
    for z in (14, -14):
        with site.at(CORNER, 0, z):
            corner_turret(site)


def avenue(north, south):
    north.houses(CORNER, [
        House(14, 3, CREAM, [shop_window(3.4, 8.4, DARK), door(11, "door_shop")], None, STONE, [(1, 1)]),
        House(16, 3, ROSE, [door(3, "door_green"), shop_window(5.4, 10.4, boarded)], dressed("one", 16, 3, lit=(1,)),
              lit=[(2, 2)]),
        House(15, 2, DOVE, [passage(5, 10, 8)], dressed("three", 15, 2), STONE, [(1, 0)]),
        House(16, 3, OCHRE, [shutter(2, 8, .6, .5, .4), door(12, "door_red")], dressed("five", 16, 3), lit=[(1, 3)]),
        House(15, 3, SAGE, [shop_window(2, 7, DARK), door(10, "door_green")], dressed("seven", 15, 3, lit=(2,)))],
                 (False, False))
    south.houses(EAST, [
        House(15, 3, CREAM, [door(4, "door_red"), shop_window(7, 12, boarded)], dressed("eight", 15, 3), STONE, [(2, 1)]),
        House(16, 2, RUST, [passage(2, 6), shop_window(9, 14, SMASHED)], dressed("six", 16, 2, lit=(0,)), lit=[(1, 2)]),
        House(15, 3, BRICK.tinted(.8), [shutter(2, 9, .5, .56, .6), door(12, "door_shop")], dressed("four", 15, 3), STONE,
              [(1, 1)]),
        House(16, 3, DOVE, [shop_window(2, 7, DARK), passage(9, 13)], dressed("two", 16, 3, lit=(3,)), lit=[(2, 3)]),
        House(14, 3, CREAM, [door(3, "door_red"), shop_window(5.6, 10.6, boarded)], None, STONE, [(1, 0)])], (False, False))


def _portal(site):
    """In the gap between the square's houses, in whose frame it is built."""
    width = GALLERY[1] - GALLERY[0]
    hole = Opening(1.1, width - 1.1, 0, 9.2, empty)
    pierced_wall(site, 0, width, 0, 13.4, STONE, [hole])
    round_arch(site, hole, STONE)
    with site.at(width, 0, .45, yaw=180):
        pierced_wall(site, 0, width, 0, 13.4, STONE.tinted(.7), [hole])
    site.box((hole.x0, hole.x1), (0, hole.y1), (0, .45), STONE.tinted(.8), skip="zZy", inward=True)
    site.box((-.2, width + .2), (13.4, 14.2), (-.8, .6), STONE)
    site.face([(0, 14.2, -.3), (width / 2, 17.4, -.3), (width, 14.2, -.3)], STONE)
    site.face([(width, 14.2, .3), (width / 2, 17.4, .3), (0, 14.2, .3)], STONE)
    site.panel(width / 2 - 1.1, width / 2 + 1.1, 14.4, 16.4, -.34, sprite("clock").shining(1.8))
    sign(site, .5, width - .5, "gallery", TUNGSTEN, 10.6, 1.6)
    for x in (.1, width - 1.1):
        site.box((x, x + 1), (0, 10), (-.4, 0), STONE.tinted(.85), skip="yZ")


def _glass_roof(site, length):
    """Iron hoops, and the panes that are left between them. x runs along the gallery."""
    angles = np.linspace(0, np.pi, 9)
    hoops = [[(x, 12 + np.sin(angle) * 3.4, np.cos(angle) * 4.5) for angle in angles] for x in np.arange(0, length + .1, 4)]
    with site.detail(2, solid=False):
        for hoop in hoops:
            site.pipe(hoop, .13, IRONWORK, 4)
        for index in range(9):
            site.pipe([hoops[0][index], hoops[-1][index]], .06, IRONWORK, 3)
        for near, far in zip(hoops, hoops[1:]):
            for index in range(8):
                if site.chance(.55):
                    site.two_sided([near[index], near[index + 1], far[index + 1], far[index]], GLAZED.tinted(.16, .25, .27))


def gallery(site):
    with site.at(GALLERY[0], 0, 30), site.random_stream("portal"):
        _portal(site)
    length = GALLERY_END - 31
    with site.at(sum(GALLERY) / 2, yaw=-90):
        left, right = sides(site, 0, 4.5)
        left.houses(30.5, [
            House(16, 2, CREAM, [shop_window(2, 6.6, LIT), door(8.6, "door_shop"), shop_window(10.4, 15, SMASHED)],
                  None, MAHOGANY, [(1, 2)], plain=True),
            House(15.5, 2, CREAM, [shop_window(1.4, 6, DARK), passage(8, 12)], None, MAHOGANY, [(1, 0)], plain=True)])
        right.houses(62, [
            House(15.5, 2, CREAM, [shutter(2, 7, .5, .4, .3), door(10, "door_red")], lambda site: posters(site, 11.6, 3),
                  MAHOGANY, [(1, 1)], plain=True),
            House(16, 2, CREAM, [shop_window(1.4, 6.4, boarded), shop_window(9, 14.4, LIT)], None, MAHOGANY,
                  [(1, 3)], plain=True)])
        with site.at(31):
            _glass_roof(site, length)
        for x, lit in ((37, False), (45, False), (53, True)):
            with site.at(x, 8.4):
                site.pipe([(0, 1.2, 0), (0, 6.8, 0)], .04, IRON, 3)
                with site.at(y=-1.4):
                    lantern(site, 1.6, lit=lit)
                if lit:
                    site.lamp((0, -1.8, 0), TUNGSTEN, 60, at_dusk=.8)
    with site.at(GALLERY[0], 0, GALLERY_END):
        row(site, [House(9, 3, STONE, [door(4.5, "door_red")], lambda site: wall_lamp(site, 4.5, 5, TUNGSTEN, 40), plain=True)])
        grime.on_wall(site, 4.5, 3, grime.writing("SOLD\nOUT"), 7, 3, grime.RED_SPRAY)


def beyond(site, width):
    """Houses that are only ever seen through the fog."""
    return [House(width / 3, site.pick((2, 3)), site.pick((CREAM, DOVE, ROSE, OCHRE)), [shutter(2, 9, .6)], lit=[(1, index)],
                  plain=True)
            for index in range(3)]


def rest_of_town(site):
    with site.detail(.7, solid=False):
        site.slab(-170, 240, -170, 170, -.06, STREET)
        for yaw, ends_at in ((0, (-170, 240)), (180, (-240, 170))):
            with site.at(yaw=yaw):
                blocks(site, *ends_at, 78, 170)
        blocks(site, -170, -54, -78, 74)
        with site.at(186, 0, 6, yaw=90):
            clock_tower(site)
        for x, z, width, height in ((196, -24, 22, 42), (204, 30, 24, 30), (214, -58, 26, 54), (170, 44, 20, 34)):
            with site.at(x, 0, z, yaw=90):
                tower_block(site, width, height)


def build(site):
    square, boulevard = sides(site, SQUARE.half_width, SQUARE.walls), sides(site, AVENUE.half_width, AVENUE.walls)
    north_side(site, square[0])
    south_side(site, square[1])
    ends(site)
    avenue(*boulevard)
    gallery(site)
    with site.detail(3):
        boulevard[0].houses(EAST, beyond(site, 45), (False, True))
        boulevard[1].houses(EAST + 45, beyond(site, 45), (True, False))
    with site.random_stream("rest of town"):
        rest_of_town(site)
