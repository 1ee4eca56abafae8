"""White signs of a weapon's six parts, 56 × 56 units, the muzzle at the left."""
import numpy as np

from assets.interface._canvas import Canvas, cut, union
from assets.interface._icons import cartridge


def stock(c):
    butt = union(c.polygon((3, 18), (24, 18), (45, 14), (45, 43), (36, 43), (25, 29), (3, 29)), c.box(3, 16.5, 9, 30.5, 1))
    pad = c.polygon((47, 13.2), (51, 12.6), (53, 14.5), (53, 42.5), (51, 44.4), (47, 44.4))
    return union(cut(butt, c.polygon((27, 22.6), (40, 20.3), (40, 34), (36, 34)), c.disc(15, 23.5, 1.8)), pad)


def muzzle(c):
    brake = cut(c.box(19, 17, 41, 39, 2), *[c.box(x, 21.5, x + 3.4, 34.5, 1.2) for x in (23, 29, 35)])
    blast = [c.polygon((15, 28 + dy * 0.32), (15, 28 + dy * 0.32 + 2.6), (3.5, 28 + dy + 1.3)) for dy in (-14, -1.3, 11.4)]
    return union(brake, c.box(42.5, 22, 54, 34, 1), *blast)


def ammo(c):
    return union(*[cartridge(c, x, 7, 49, 6) for x in (12, 28, 44)])


def barrel(c):
    """The weapon's body, with its port, trigger and grip."""
    body = c.polygon((2, 17), (46, 15), (54, 18), (54, 29), (40, 31), (2, 30))
    grip = c.polygon((37, 29), (48, 28), (52, 46), (43, 47.5))
    guard = cut(c.box(22, 28, 40, 40, 5), c.box(25, 27, 37.5, 37.2, 3.5))
    trigger = c.line(2.2, (32, 29), (30.4, 35))
    return union(cut(body, c.box(14, 20.4, 30, 25, 1), c.disc(47, 23, 1.9)), grip, guard, trigger)


def scope(c):
    tube = union(c.box(14, 19.5, 42, 28.5, 1), c.polygon((3, 14), (13, 14), (19, 19.5), (19, 28.5), (13, 34), (3, 34)),
                 c.polygon((53, 15.5), (45, 15.5), (39, 19.5), (39, 28.5), (45, 32.5), (53, 32.5)))
    turret = union(c.box(24.5, 11.5, 33.5, 18, 1), c.box(26, 8.5, 32, 12, 0.8))
    mounts = [c.box(x, 27, x + 5, 40) for x in (20, 33)]
    return union(cut(tube, c.box(7.2, 14, 8.6, 34), c.box(48.4, 15, 49.6, 33)), turret, *mounts, c.box(14, 40, 44, 44.5, 1))


def clip(c):
    """A curved magazine, its first round on top."""
    angle, far = np.arctan2(c.y - 10, c.x + 26), c.distance(-26, 10)
    body = ((far > 43) & (far < 64) & (angle > 0.06) & (angle < 0.64)).astype(np.float32)
    ribs = [((abs(far - radius) < 1) & (angle > 0.16) & (angle < 0.55)).astype(np.float32) for radius in (49.5, 57)]
    round_ = union(c.box(20, 4.5, 34, 10.2, 0.8), c.polygon((19, 4.8), (19, 9.9), (9, 8.4), (9, 6.6)))
    return union(cut(body, *ribs), round_)


def sign(draw):
    c = Canvas(56, 56)
    return c.paint(draw(c))


# Named after the kinds of GunAccessType.
SPRITES = {f"part_{draw.__name__.title()}": lambda draw=draw: sign(draw) for draw in (stock, muzzle, ammo, barrel, scope, clip)}
