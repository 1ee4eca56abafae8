"""Barrels and what sits on them."""
import numpy as np
from ..finishes import BLACK, BLUED, PARKERISED
from .frames import AHEAD
from .parts import MUZZLE, belongs_to


@belongs_to(MUZZLE)
def barrel(gun, start, steps, finish=BLUED, bore=.005, z=0, sides=18):
    """Steps are (distance from the start, radius); the last one is the muzzle."""
    end = steps[-1][0]
    gun.lathe((0, start, z), AHEAD, [*steps, (end, bore), (end - .025, bore)], finish, .0007, sides)


@belongs_to(MUZZLE)
def flash_hider(gun, start, end, radius=.0105, slots=(0, 90), finish=PARKERISED):
    """A tube with slots through it, at angles round the bore."""
    gun.tube((0, start, 0), (0, end, 0), radius, finish, hole=radius * .65).cut(
        *(gun.box((-.02, start + .035, -.002), (.02, end - .008, .002)).move(turn=(0, angle, 0)) for angle in slots))


@belongs_to(MUZZLE)
def muzzle_brake(gun, start, end, low=-.014, high=.014, half=.017, ports=2, finish=PARKERISED):
    """A block that sends the gas to both sides."""
    step = (end - start - .012) / ports
    gun.loft("y", [(start, low * .7, high * .7, half * .6), (start + .008, low, high, half), (end, low, high, half)], finish,
             .0012, 4, 16, 1)
    gun.solids[-1].cut(gun.tube((0, end - .02, 0), (0, end + .01, 0), .0065, sides=14),
                       *(gun.box((-.05, start + .010 + i * step, low * .62), (.05, start + .003 + (i + 1) * step, high * .62))
                         for i in range(ports)))


@belongs_to(MUZZLE)
def silencer(gun, start, end, radius=.0165, finish=BLACK):
    gun.lathe((0, start, 0), AHEAD, [(0, radius * .6), (.006, radius * .96), (.022, radius * .96), (.024, radius),
                                     (end - start - .010, radius), (end - start - .008, radius * .95),
                                     (end - start, radius * .92),
                                     (end - start, .0058), (end - start - .03, .0050)], finish, .0008, 22)


def heat_shield(gun, start, end, radius=.0158, finish=PARKERISED):
    """A pierced half tube over the barrel."""
    gun.tube((0, start, .001), (0, end, .001), radius, finish, sides=20).cut(
        gun.box((-.03, start - .1, -.03), (.03, end + .1, -.005)),
        *(gun.tube((0, y, .001), (x, y, .018), .0042, sides=8) for y in np.arange(start + .02, end - .01, .023)
          for x in (-.022, .022)))


def band(gun, start, length, low, high, half, finish=BLUED):
    """A collar round barrel and stock."""
    gun.loft("y", [(start, low, high, half), (start + length, low, high, half)], finish, square=2.9, between=1)
