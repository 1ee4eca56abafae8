"""The 27 offers of the shop, by their row: the weapon aslant in front in the skin it comes with, the goods heaped behind."""
from assets.goods import _festive as festive, _vessels as vessels
from assets.goods._arrange import armed, chests, heap, kits, leaning, put, stacked, syringe, tins
from assets.goods._display import cleared, displayed, lamp
from assets.goods._models import good, prop
from kit import bake, paths

SIZE = 640, 576
SEEN = dict(yaw=0, pitch=15, lens=70, margin=1.08)

# The light on which each lies, and by which its edges shine.
AMBER, STEEL, EMBER, MOONLIGHT, VIOLET = (1, .66, .27), (.55, .72, 1), (1, .30, .10), (.50, .72, 1), (.66, .36, 1)
JADE, HONEY, PINE, SCARLET = (.30, .90, .42), (1, .74, .32), (.95, .22, .16), (1, .20, .08)
PARTY, LAGOON = (.72, .40, 1), (.16, .88, .80)
SHINING = 10, 12, 24            # by their moon or lanterns


def festival(*ornaments):
    """What every feast brings besides its own gift."""
    return [heap("coins", .31, -.20), heap("gems", -.31, -.22, turn=40), heap("few silver", .05, -.44), *ornaments]


def dragon_boats():
    cakes = (-.20, -.05, 0), (.04, -.06, 0), (-.06, .10, 0), (.18, .08, 0), (-.09, .02, .14), (.08, .03, .14), (-.02, .03, .27)
    return festival(put(festive.leaves(15, .66, .062, spread=56), .02, .28, .10), stacked(good("zongzi"), cakes, 2.1, 10),
                    put(festive.sachet((.62, .02, .05)), -.24, -.30, 0, 12, .95, tip=-14),
                    put(festive.sachet((.95, .46, .03)), .22, -.36, 0, -14, .85, tip=-14))


def autumn_moon():
    cakes = (-.15, -.06, 0), (.13, -.04, 0), (0, .10, 0), (-.03, 0, .085), (.10, .03, .085), (.04, 0, .170)
    lantern = festive.lantern((.90, .27, .02), .35)
    return festival(put(festive.moon(), 0, .36, .40), stacked(good("yuebing"), cakes, 2.7, 4),
                    put(lantern, -.36, .10, 0, 0, .95), put(lantern, .37, .08, 0, 20, .85))


def christmas():
    red, gold, green = (.70, .012, .012), (1, .55, .10), (.01, .22, .06)
    return festival([put(festive.fir(), .09 * i, .27 + .01 * i * i, .14, 30 * i, 1.25, 19 * i) for i in range(-3, 4)],
                    put(prop("GiftBox"), -.17, .10, 0, 18, .50), put(prop("GiftBox"), .19, .12, 0, -14, .62),
                    put(good("socks"), -.25, -.13, 0, 12, 1.45, -7), put(good("socks"), -.03, -.10, 0, -6, 1.45, 5),
                    put(good("socks"), .19, -.12, 0, 8, 1.45, 9), put(good("socks"), -.12, .06, .24, 0, 1.45, -10),
                    put(festive.bauble(red), -.14, -.36, 0, 0, .9, 20), put(festive.bauble(gold), .17, -.40, 0, 0, .75, 20),
                    put(festive.bauble(green), -.42, 0, 0, 0, 1, 20), put(festive.bauble(gold), .43, .02, 0, 0, 1.1, 20))


def new_year():
    envelopes = [put(good("hongbao"), .10 * i, .02 - .03 * abs(i), .01, -5 * i, 2.5, 13 * i, -8) for i in (-2, 2, -1, 1, 0)]
    lanterns = [put(festive.lantern(), *place) for place in (
        (-.30, .16, .10, 0, 1.15), (.31, .18, .14, 20, 1.15), (0, .26, .30, 20, 1.25))]
    return festival(lanterns, envelopes, put(festive.firecrackers(), -.10, -.34, 0, 0, .8))


def party():
    purple, orange, teal, pink = (.42, .05, .62), (.95, .42, .03), (.02, .42, .46), (.85, .05, .22)
    return festival(chests("boxcopper", [(-.22, .10, 0), (.22, .12, 0)], .62), chests("boxsilver", [(0, .10, .228)], .66),
                    put(festive.balloon(purple), -.08, .16, .38, 0, .82, -22),
                    put(festive.balloon(orange), 0, .16, .44, 0, .82, -2),
                    put(festive.balloon(teal), .09, .16, .36, 0, .82, 20), put(festive.streamer(pink), -.22, -.30, 0, 14),
                    put(festive.streamer(teal), -.05, -.20, 0, -24), put(festive.streamer(orange), .02, -.36, 0, 8))


def rolls():
    """A pile of them, seen from the end."""
    places = (-.28, 0), (-.14, 0), (0, 0), (.14, 0), (-.21, .115), (-.07, .115), (.07, .115), (-.14, .23), (0, .23)
    return [put(vessels.roll(), x, .10, z, 84, 1.6) for x, z in places]


OFFERS = {
    0: (AMBER, lambda: [
        armed("AK47", tilt=31), heap("pouch of coins", .24, .02, size=1.45), heap("coins", -.20, -.12),
        heap("few silver", -.28, -.42), heap("few gems", -.07, -.50), heap("coins", .02, .10, turn=70)]),
    1: (AMBER, lambda: [
        kits((-.20, .12, 0), (-.17, .13, .185)), tins((.16, .10, 0), (.21, -.14, 0)),
        leaning("bullet", [(-.27, -.20, 0), (-.12, -.24, 0)]), syringe(-.06, -.34, 12), syringe(.04, -.42, -6, 58)]),
    2: (AMBER, lambda: [
        armed("MP5", right=True, tilt=38), heap("tin of coins", -.20, .04, size=1.5, turn=16), heap("coins", .18, -.10),
        heap("few coins", .30, -.42), put(vessels.roll(), .24, .10, 0, 24, 1.4)]),
    3: (STEEL, lambda: [
        armed("M4", tilt=36), heap("crate of silver", .12, .14, turn=-8), heap("silver", -.26, -.20),
        heap("gems", -.10, -.46, size=.9), heap("few coins", .34, -.42)]),
    4: (AMBER, lambda: [
        armed("AUG", right=True, tilt=36), heap("crate of coins", -.08, .20, turn=9, size=1.1),
        heap("pouch of coins", .30, .06, size=1.1), heap("hill of gems", .20, -.20), heap("coins", -.22, -.14)]),
    5: (AMBER, lambda: [
        armed("M249", tilt=30, y=-.44, length=1.06), heap("crate of coins", -.20, .16, turn=8, size=.8),
        heap("crate of coins", .28, .16, turn=-10, size=.8), heap("crate of gems", .06, .16, .20, turn=3, size=.8),
        heap("hill of gems", -.24, -.20), heap("coins", .24, -.16)]),
    6: (STEEL, lambda: [
        armed("AWP", tilt=42, length=1.06), chests("boxsilver", [(.14, .12, 0)], .85, 1.2),
        heap("silver", .14, .10, .15, size=1.2), heap("silver", -.20, -.12), heap("silver", .22, -.34, turn=50),
        heap("few silver", -.06, -.48)]),
    7: (AMBER, lambda: [
        chests("boxcopper", [(-.17, .16, 0), (.18, .15, 0), (-.31, -.12, 0)], .56),
        chests("boxsilver", [(-.16, .16, .205), (.17, .15, .205), (.33, -.13, 0)], .54),
        chests("boxgold", [(0, .15, .385)], .60), chests("boxgold", [(.01, -.17, 0)], .68, 1.2),
        heap("gems", .01, -.18, .10, size=1.2), heap("few coins", -.14, -.46), heap("few coins", .12, -.46, turn=80)]),
    8: (AMBER, lambda: [
        put(vessels.crate(), 0, .14, 0, 3, .8), put(vessels.crate(), .01, .14, .197, -4, .8),
        leaning("grenade", [(x, y, .36) for x in (-.15, -.05, .05, .15) for y in (.06, .18)], 1.8),
        kits((-.28, 0, 0), (-.30, .02, .185), (-.28, .02, .37)), tins((.29, 0, 0), (.31, .02, .158), (.28, .02, .316)),
        leaning("bullet", [(-.10, -.20, 0), (.02, -.24, 0)]), leaning("grenade", [(.13, -.28, .08), (.24, -.34, .08)], 1.8),
        syringe(-.30, -.34, 14)]),
    9: (JADE, dragon_boats),
    10: (HONEY, autumn_moon),
    11: (PINE, christmas),
    12: (SCARLET, new_year),
    13: (PARTY, party),
    14: (AMBER, lambda: [
        kits((-.16, .12, 0), (.17, .13, 0), (.02, .12, .185)), heap("hill of gems", -.08, -.22, size=1.15),
        heap("pouch of coins", .34, -.02, size=1.05), heap("few silver", .25, -.38),
        leaning("bullet", [(-.36, -.04, 0), (-.32, -.18, 0)]), leaning("grenade", [(.13, -.38, .08), (.20, -.30, .08)], 1.8),
        heap("few coins", -.33, -.38)]),
    15: (STEEL, lambda: [
        armed("M21", right=True, tilt=40, x=.02, y=-.26, length=1.02), armed("Ghost", 3, 40, -.02, -.36),
        tins((-.26, .10, 0), (0, .12, 0), (.26, .10, 0), (-.12, .12, .158), (.15, .12, .158))]),
    16: (AMBER, lambda: [
        armed("AWP", tilt=37, x=.10, y=-.24, z=.16, length=1.04), armed("M60", tilt=33, x=-.03, y=-.42),
        heap("crate of coins", .14, .22, turn=-6), heap("crate of silver", .17, .24, .25, turn=5, size=.85),
        heap("hill of coins", -.24, -.10), heap("silver", .32, -.24), heap("silver", -.32, -.44, size=.9)]),
    17: (AMBER, lambda: [
        armed("M249", right=True, tilt=34, length=1.02), heap("hill of coins", .02, -.02, size=1.3),
        heap("coins", -.14, .14, .06, 60, 1.2), heap("few coins", .28, -.42)]),
    18: (AMBER, lambda: [
        armed("M60", tilt=49, y=-.32), heap("crate of coins", .06, .12, turn=12), heap("coins", -.24, -.24),
        heap("coins", .27, -.28, turn=90)]),
    19: (AMBER, lambda: [
        armed("UTS15", right=True, tilt=33), rolls(), heap("coins", .26, -.12), heap("few coins", -.02, -.50)]),
    20: (AMBER, lambda: [
        armed("P99", right=True, tilt=28, length=.84, x=-.02), heap("pouch of coins", -.21, .08, size=1.5),
        heap("pouch of coins", .16, .10, size=1.3, turn=40), heap("coins", .26, -.26), heap("few coins", 0, -.50)]),
    21: (EMBER, lambda: [
        armed("Dragon", 3, 32, length=1.04), chests("boxgold", [(-.20, .14, 0), (.26, .15, 0)], .72),
        chests("boxgold", [(.04, .14, .285)], .72, 1.2), heap("gems", .04, .13, .40, size=1.2), heap("coins", -.26, -.20),
        leaning("bullet", [(.02, -.18, 0), (.12, -.16, 0)]), heap("few gems", -.10, -.46)]),
    22: (VIOLET, lambda: [
        armed("Cakra", 3, 34, right=True, length=1.02), chests("boxgold", [(-.14, .12, 0)], .95, 1.2),
        heap("hill of gems", -.14, .10, .18), tins((.26, .10, 0), (.30, .12, .158)), heap("gems", .24, -.24),
        heap("few coins", -.02, -.46)]),
    23: (EMBER, lambda: [
        armed("Death", 3, 40, -.14, length=.70), armed("Death", 3, 40, .14, -.44, right=True, length=.70),
        tins((-.32, .10, 0), (-.05, .12, 0), (.22, .10, 0), (-.19, .12, .158), (.10, .12, .158), (-.04, .12, .316)),
        chests("boxgold", [(.36, -.06, 0)], .52), heap("coins", -.34, -.16)]),
    24: (MOONLIGHT, lambda: [
        armed("Elune", 3, 37, length=1.14), put(festive.moon(.30, (.55, .75, 1)), .18, .40, .50),
        chests("boxgold", [(.27, .12, 0)], .68), heap("crate of coins", -.12, .14, turn=6, size=.9),
        heap("hill of coins", -.14, -.14, size=.9), heap("few coins", .10, -.48)]),
    25: (AMBER, lambda: [
        armed("MGL-140", 3, 30, length=.96, right=True), kits((-.25, .10, 0), (-.24, .11, .185), (-.26, .10, .37)),
        tins((.04, .12, 0), (.05, .12, .158), (.30, .08, 0)), heap("coins", .24, -.20), heap("few coins", -.04, -.48)]),
    26: (LAGOON, lambda: [
        armed("SELVA", 3, 35, length=1.08), put(festive.leaves(11, .60, .11, (.02, .17, .07), 62, .20), .10, .30, .12),
        chests("boxgold", [(.20, .12, 0)], .80), heap("hill of gems", -.20, -.10), heap("coins", .30, -.20),
        leaning("bullet", [(-.02, -.10, 0)]), heap("few coins", -.10, -.48)]),
}


def flat(things):
    for thing in things:
        yield from flat(thing) if isinstance(thing, list) else [thing]


def main(rows=tuple(OFFERS), samples=12, size=SIZE):
    bake.clear()
    for row in rows:
        colour, things = OFFERS[row]
        cleared()
        shown = list(flat(things()))
        lamp((-.8, -2.3, 1.5), (1, .95, .88), 26, 1.5, aim=(0, 0, .25))
        lamp((.2, 1.5, 1.0), colour, 50, 1.2, aim=(0, 0, .3))
        displayed(shown, paths.content(f"Texture/UI/Shop/package_{row}.png"), size, pool=colour, samples=samples,
                  shine=.5 * (row in SHINING), fills=True, **SEEN)


if __name__ == "__main__":
    main()
