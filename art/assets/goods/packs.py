"""Packs of money for the shop, each richer than the one before: a handful, heaps, a sack, a case, a chest."""
from assets.goods._money import chest, coin, gem, heap, mound, sack, strewn
from assets.goods._studio import photograph
from kit import bake, paths

SIZE = 320, 256
CASE, CHEST = ("boxsilver", .225, .28, .17), ("boxgold", .235, .26, .16)       # name, height, half width and depth of the inside


def loose(count, radius, hill=0):
    def things(money):
        under = [mound(money, radius * .8, hill)] if hill else []
        return [*under, *heap(money, count, (0, 0, 0), radius, under, seed=count)]
    return things


def bagged(count, beside):
    def things(money):
        bag = sack()
        under = mound(money, .088, .055, (0, 0, .125))
        return [bag, under, *heap(money, count, (0, 0, .17), .07, [bag, under], seed=count),
                *heap(money, beside, (.07, -.19, 0), .07, [bag], seed=beside)]
    return things


def boxed(box, count, beside):
    name, height, width, depth = box

    def things(money):
        parts = chest(name)
        under = mound(money, 1, .09, (0, 0, height - .055))
        under.scale = width, depth, 1
        return [*parts, under, *strewn(money, count, (width * .9, depth * .88), .10, under.location),
                *heap(money, beside, (.20, -.31, 0), .08, parts, seed=beside)]
    return things


PACKS = {
    "cash": (coin, [loose(6, .07), loose(22, .10), loose(105, .16, .045), bagged(26, 9),
                    boxed(CASE, 120, 8), boxed(CHEST, 150, 26)]),
    "gold": (gem, [loose(3, .04), loose(9, .05), loose(28, .075), loose(110, .12, .035), bagged(50, 12),
                   boxed(CASE, 260, 12), boxed(CHEST, 300, 40)]),
}

if __name__ == "__main__":
    for kind, (money, packs) in PACKS.items():
        for number, things in enumerate(packs, 1):
            bake.clear()
            photograph(things(money()), paths.content(f"Texture/UI/Goods/{kind}_{number}.png"), yaw=20, pitch=24, size=SIZE)
