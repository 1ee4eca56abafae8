"""Packs of money for the shop, each plainly richer than the one before: from a few coins to a pallet that spills."""
import numpy as np

from assets.goods import _vessels
from assets.goods._album import photo
from assets.goods._display import cleared, displayed, lamp, sign
from assets.goods._models import good
from assets.goods._money import COIN, coin, gem, heap, mound, one, strewn
from kit import bake, paths

CARD, SIGN = (400, 360), (320, 256)         # pixels in the shop, and in dialogs and the atlas
AMMUNITION = (((-.141, -.071, .1625), (.141, .071, .25)), ((0, -.13, .03), (.125, -.0855, .23)),
              ((0, -.13, .187), (.125, -.02, .23)))             # where the tin has it
GLOW = .25, .75, 1


def loose(count, radius, hill=0):
    def things(money):
        under = [mound(money, radius * .8, hill)] if hill else []
        return [*under, *heap(money, count, (0, 0, 0), radius, under, seed=count)]
    return things


def rolled(money):
    """One roll is closed, the other has spilt its coins."""
    rolls = [one(_vessels.roll(), (-.04, .045, 0), (0, 0, 172)), one(_vessels.roll(), (-.05, -.065, 0), (0, 0, -14))]
    inside = [one(money, (.030 + i * .0092, -.085 - i * .0023, COIN * 1.05), (0, 90 - i * 1.4, -14)) for i in range(8)]
    return [*rolls, *inside, *heap(money, 5, (.21, -.13, 0), .10, [*rolls, *inside], seed=4)]


def filled(vessel, half, height, hill, count, beside=0, at=(.10, -.26, 0), spread=.08, open_by=None, without=()):
    """A vessel with a heap of so much money in it, and some beside it."""
    def things(money):
        box = one(vessel() if callable(vessel) else good(vessel, open_by, without))
        under = mound(money, 1, hill, (0, 0, height - hill * .72))
        under.scale = half[0] * 1.04, half[1] * 1.04, 1
        inside = heap(money, count, (0, 0, height), np.multiply(half, .78), [box, under], seed=count)
        return [box, under, *inside, *(heap(money, beside, at, spread, [box, *inside], seed=beside) if beside else ())]
    return things


def pallet(money):
    """Crates, and before them a hill that has overflowed."""
    (_, _, h), (_, _, rim) = _vessels.PALLET, _vessels.CRATE
    boards, things = one(_vessels.pallet()), []
    for x, y, z, turn in ((-.29, .20, h, 4), (.31, .21, h, -5), (.02, .22, h + rim + .006, 3)):
        things.append(one(_vessels.crate(), (x, y, z), (0, 0, turn)))
        under = mound(money, 1, .05, (x, y, z + rim - .03))
        under.scale = .27, .17, 1
        things += [under, *strewn(money, 66, (.25, .155), .085, under.location, seed=round(100 * turn + 900))]
    hill = mound(money, 1, .12, (0, -.16, h))
    hill.scale = .42, .19, 1
    fallen = heap(money, 170, (0, -.16, h + .10), (.38, .18), [boards, hill, *things[::68]], seed=8)
    things += [hill, *fallen, *strewn(money, 170, (.42, .20), .145, (0, -.16, h - .005), seed=8)]
    spilt = [thing for x, count in ((-.36, 24), (.06, 40), (.42, 26))
             for thing in heap(money, count, (x, -.56, 0), .12, [boards], seed=count)]
    return [boards, *things, *spilt]


def strongbox(money):
    """Its gems shine of themselves."""
    things = filled("boxgold", (.235, .16), .225, .15, 330, 46, (.16, -.34, 0), .11, open_by=1.2)(money)
    for material in money.materials:
        material.node_tree.nodes["Principled BSDF"].inputs["Emission Strength"].default_value = .8
    lamp((0, .02, .34), GLOW, 7, .3, aim=(0, .2, .6))
    return things


TIN = dict(vessel="ammobox", half=(.14, .070), height=.172, without=AMMUNITION)
CRATE = dict(vessel=_vessels.crate, half=(.275, .175), height=.225)
PACKS = {       # things, and how much of the picture stays free
    "cash": (coin, [(loose(5, .07), 1.95), (rolled, 1.42),
                    (filled(_vessels.pouch, (.088, .088), .178, .05, 22, 14, (.13, -.17, 0)), 1.28),
                    (filled(hill=.085, count=44, beside=26, at=(.07, -.20, 0), **TIN), 1.16),
                    (filled(hill=.15, count=150, beside=44, at=(.12, -.34, 0), spread=.11, **CRATE), 1.08), (pallet, 1.02)]),
    "gold": (gem, [(loose(5, .05), 2.0), (loose(24, .085), 1.55),
                   (filled(_vessels.pouch, (.088, .088), .178, .05, 46, 18, (.12, -.17, 0)), 1.30),
                   (filled(hill=.085, count=110, beside=34, at=(.07, -.20, 0), **TIN), 1.18),
                   (filled(hill=.14, count=300, beside=50, at=(.12, -.33, 0), **CRATE), 1.10),
                   (filled("boxsilver", (.25, .165), .205, .15, 340, 60, (.14, -.35, 0), .10, open_by=1.2), 1.05),
                   (strongbox, 1.02)]),
}


def main(names=None, samples=24):
    bake.clear()
    for kind, (money, packs) in PACKS.items():
        for number, (things, room) in enumerate(packs, 1):
            name = f"{kind}_{number}"
            if names and name not in names:
                continue
            cleared()
            picture = displayed(things(money()), paths.content(f"Texture/UI/Shop/{name}.png"), CARD, yaw=20, pitch=24,
                                margin=room, samples=samples, shine=.9 * (things is strongbox))
            sign(picture, photo(name), SIGN)


if __name__ == "__main__":
    main()
