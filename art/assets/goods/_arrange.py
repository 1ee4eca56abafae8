"""Puts finished things together for a picture: weapons aslant, goods in stacks and heaps. The viewer looks along y."""
from functools import cache

import bpy
import numpy as np
from mathutils import Matrix

from assets.goods import _vessels as vessels
from assets.goods._models import good, gun
from assets.goods._money import coin, gem, one, silver
from assets.goods.packs import CRATE, TIN, filled, loose

# Money that has fallen once serves for all pictures.
HEAPS = {
    "coins": (coin, loose(46, .135)), "few coins": (coin, loose(16, .09)), "hill of coins": (coin, loose(120, .19, .05)),
    "gems": (gem, loose(46, .095)), "few gems": (gem, loose(14, .06)), "hill of gems": (gem, loose(150, .14, .06)),
    "silver": (silver, loose(30, .115)), "few silver": (silver, loose(10, .07)),
    "pouch of coins": (coin, filled(vessels.pouch, (.088, .088), .178, .05, 22)),
    "tin of coins": (coin, filled(hill=.085, count=40, **TIN)),
    "crate of coins": (coin, filled(hill=.15, count=120, **CRATE)),
    "crate of gems": (gem, filled(hill=.14, count=220, **CRATE)),
    "crate of silver": (silver, filled(hill=.15, count=120, **CRATE)),
}


def put(data, x, y, z=0, turn=0, size=1, lean=0, tip=0):
    """lean: to the viewer's right, tip: towards him."""
    ob = one(data, (x, y, z), (tip, lean, turn))
    ob.scale = (size,) * 3
    return ob


@cache
def _fallen(name):
    money, things = HEAPS[name]
    found = things(money())
    places = [(ob.data, ob.matrix_world.copy()) for ob in found]
    for ob in found:
        bpy.data.objects.remove(ob)
    return places


def heap(name, x, y, z=0, turn=0, size=1):
    frame = Matrix.LocRotScale((x, y, z), Matrix.Rotation(np.radians(turn), 3, "Z"), (size,) * 3)
    things = []
    for data, place in _fallen(name):
        things.append(one(data))
        things[-1].matrix_world = frame @ place
    return things


def armed(name, skin=1, tilt=27, x=0, y=-.34, z=0, right=False, length=.98):
    """A weapon that stands on its lowest point, its muzzle up to the left, or to the right."""
    data = gun(name, skin)
    corners = np.array([vertex.co for vertex in data.vertices])
    side = -1 if right else 1
    turn = (Matrix.Rotation(np.radians(side * tilt), 4, "Y") @ Matrix.Rotation(0 if right else np.pi, 4, "Z")
            @ Matrix.Rotation(np.radians(side * 7), 4, "X"))
    size = length / np.ptp(corners[:, 0])
    lowest = (corners @ np.array(turn.to_3x3()).T)[:, 2].min() * size
    ob = one(data)
    ob.matrix_world = Matrix.Translation((x, y, z - lowest)) @ turn @ Matrix.Scale(size, 4)
    return ob


def stacked(data, places, size=1, turn=0):
    """Several of a thing at (x, y, z), each turned a little otherwise."""
    return [put(data, *place, turn + (7, -9, 4, -3, 11)[i % 5], size) for i, place in enumerate(places)]


def leaning(name, places, size=1.7):
    """Small goods, enlarged."""
    return [put(good(name), *place, (16, -14, 30, -28)[i % 4], size) for i, place in enumerate(places)]


def chests(name, places, size, open_by=None):
    return stacked(good(name, open_by), places, size)


def tins(*places):
    return stacked(good("ammobox"), places, .82)


def kits(*places):
    return stacked(good("bloodbox"), places, .82)


def syringe(x, y, turn, lean=62):
    """On the ground."""
    return put(good("inject"), x, y, .03, turn, 1.5, lean)
