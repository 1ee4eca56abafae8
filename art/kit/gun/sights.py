"""Iron sights and telescopes. line is the height on which the eye looks along them."""
from ..finishes import BLACK, BLUED, GLASS, POLYMER, SIGHT_PAINT, STEEL
from .frames import AHEAD
from .parts import SCOPE, belongs_to


@belongs_to(SCOPE)
def notch(gun, y, base, line, half=.0095, gap=.003, thickness=.004, finish=BLACK):
    """A rear sight: a plate with a gap."""
    gun.rail([(-half, base), (-half, line, .003), (-gap, line), (-gap * .7, line - .0058), (gap * .7, line - .0058), (gap, line),
              (half, line, .003), (half, base)], y, y + thickness, finish, .0003)


@belongs_to(SCOPE)
def ring(gun, y, base, line, radius=.0066, hole=.0048, finish=BLACK):
    """A rear sight to look through."""
    gun.tube((0, y, line), (0, y + .003, line), radius, finish, .0003, 18).cut(
        gun.tube((0, y - .01, line), (0, y + .01, line), hole, sides=18))
    gun.box((-radius * .5, y, base), (radius * .5, y + .003, line - hole), finish, .0004)


@belongs_to(SCOPE)
def post(gun, y, base, line, finish=BLACK):
    """A front sight with a painted tip."""
    gun.tube((0, y, base), (0, y, line - .005), .0016, finish, 0, 8)
    gun.tube((0, y, line - .005), (0, y, line), .0016, SIGHT_PAINT, 0, 8)


@belongs_to(SCOPE)
def ears(gun, start, end, base, line, spread=.0125, finish=BLUED):
    """Two curved guards beside a front post."""
    for side in (-1, 1):
        gun.rail([(side * x, z) for x, z in ((spread * .4, base), (spread * .92, base + .006), (spread, line - .003),
                                             (spread * .72, line + .007), (spread * .6, line + .006),
                                             (spread * .8, line - .003), (spread * .74, base + .008),
                                             (spread * .24, base + .003))],
                 start, end, finish, .0003)


@belongs_to(SCOPE)
def blade(gun, y, base, line, length=.029, half=.0019, finish=BLACK):
    """A pistol's front sight: a ramp with a painted face towards the eye."""
    gun.plate([(y, base), (y + length * .69, line), (y + length * .93, line), (y + length, base)], -half, half, finish, .0003)
    gun.plate([(y + length * .33, base + (line - base) * .5), (y + length * .66, line + .0001), (y + length * .73, line - .004)],
              -half - .0002, half + .0002, SIGHT_PAINT, 0)


@belongs_to(SCOPE)
def bead(gun, y, line, finish=SIGHT_PAINT):
    gun.lathe((0, y, line - .0028), AHEAD, [(0, .0018), (.002, .0028), (.008, .0028)], finish, sides=8)


@belongs_to(SCOPE)
def telescope(gun, rear, line, length=.335, tube=.0138, eyepiece=.0205, objective=.0245, bell=.053, mounts=(.107, .215),
              finish=BLACK, rings=BLUED):
    """A scope from its rear lens on; mounts are places of its rings, counted from there. The turrets sit between them."""
    front, middle = rear + length, rear + sum(mounts) / 2 - .004
    gun.lathe((0, rear, line), AHEAD, [(.008, eyepiece * .84), (0, eyepiece * .87), (0, eyepiece), (.052, eyepiece), (.074, tube),
                                       (length - bell - .042, tube), (length - bell, objective), (length, objective),
                                       (length, objective * .9), (length - .013, objective * .9)], finish, .0008, 26)
    gun.lathe((0, rear + .001, line), AHEAD, [(0, .002), (.0007, .007), (.0022, .012), (.005, eyepiece * .85)], GLASS, sides=24)
    gun.lathe((0, front - .0095, line), (0, -1, 0), [(0, .002), (.001, objective * .5), (.003, objective * .9)], GLASS, sides=24)
    gun.lathe((0, rear - .002, line), AHEAD, [(.011, eyepiece * .9), (0, eyepiece * .9), (0, eyepiece + .001),
                                              (.012, eyepiece + .0015)], POLYMER, sides=26)
    for angle in range(0, 360, 24):
        gun.box((-.0017, rear + .035, eyepiece - .0015), (.0017, rear + .050, eyepiece + .0017), finish, .0006).move(
            (0, 0, line), (0, angle, 0))
    for y in (rear + place for place in mounts):
        gun.tube((0, y, line), (0, y + .016, line), tube + .0034, rings, .001, 20)
        gun.box((-tube - .0087, y, line - .004), (tube + .0087, y + .016, line + .004), rings)
        gun.box((-.010, y, line - .025), (.010, y + .016, line - .012), rings)
        for x in (-tube - .0057, tube + .0057):
            gun.tube((x, y + .008, line), (x, y + .008, line + .0058), .0024, STEEL, .0003, 8)
    gun.lathe((0, middle - .020, line), AHEAD, [(0, tube), (.006, tube + .004), (.034, tube + .004), (.040, tube)], finish,
              sides=20)
    for way in ((0, 0, 1), (1, 0, 0), (-1, 0, 0)):
        gun.lathe((0, middle, line), way, [(.012, .010), (.025, .010), (.025, .0122), (.034, .0122)], finish, .001)


@belongs_to(SCOPE)
def dot_sight(gun, y, base, line, length=.050, half=.017, finish=BLACK):
    """A hooded window with a glowing dot in it, on a clamp that stands on base."""
    low, high = line - half * .82, line + half
    gun.rail([(-half, low), (-half, high, .006), (half, high, .006), (half, low)], y, y + length, finish, .0010).cut(
        gun.rail([(-half + .0022, low + .0026), (-half + .0022, high - .0022, .005), (half - .0022, high - .0022, .005),
                  (half - .0022, low + .0026)], y - .01, y + length + .01))
    gun.plate([(y + .002, base), (y - .002, low + .003), (y + length, low + .003), (y + length - .004, base)], -half * .86,
              half * .86, finish, .0012)
    gun.lathe((half * .8, y + length * .5, (base + low) / 2 + .001), (1, 0, 0), [(0, .0058), (.006, .0058), (.007, .0046)], STEEL,
              sides=12)
    gun.tube((0, y + length * .7, low + .002), (0, y + length * .7, line - .0006), .00035, finish, 0, 6)
    gun.lathe((0, y + length * .7 - .0006, line), AHEAD, [(0, .0006), (.0006, .0011), (.0012, .0006)], SIGHT_PAINT, sides=8)


@belongs_to(SCOPE)
def optic(gun, rear, line, length, radius=.0165, hole=.0125, finish=BLACK):
    """A short scope to look through, with a cross of hairs in it."""
    gun.lathe((0, rear, line), AHEAD, [(0, radius * .94), (.003, radius), (length * .30, radius), (length * .36, radius * .88),
                                       (length * .64, radius * .88), (length * .74, radius * 1.06), (length, radius * 1.06)],
              finish, .0007, 24).cut(gun.tube((0, rear - .01, line), (0, rear + length + .01, line), hole, sides=24))
    middle = rear + length * .5
    for way in ((1, 0, 0), (0, 0, 1)):
        for side in (-1, 1):
            near, far = (tuple(part * side * reach for part in way) for reach in (hole * .22, hole))
            gun.tube((near[0], middle, line + near[2]), (far[0], middle, line + far[2]), .00035, finish, 0, 6)
    gun.lathe((0, middle, line), AHEAD, [(0, .0005), (.0005, .0009), (.001, .0005)], SIGHT_PAINT, sides=8)
