"""The last train out of the freight yard: an engine that pulls an empty wagon."""
from assets.levels.city05 import _signs
from kit.level.props import save_textured
from kit.level.surfaces import METAL
from kit.street import sprites, wrappings
from kit.street.fittings import bar
from kit.street.furniture import sandbags
from kit.street.railway import FLOOR, HALF_WIDTH, engine, flat_wagon

COUPLED = 16.9                          # between the middles of engine and wagon
DECK = FLOOR + .15


def train(site):
    """It leaves along +z. On the wagon's end there is a breastwork to kneel behind."""
    with site.at(yaw=-90):
        flat_wagon(site)
        with site.at(COUPLED):
            engine(site, "engine_12", .62, .2, .12)
        bar(site, (6.9, 1.7, 0), (8.6, 1.7, 0), .16)
        with site.at(-6.2, DECK, 0, yaw=90):
            sandbags(site, 3, 2)
        for x in (-6.6, -2.2, 2.2, 6.6):
            for side in (-HALF_WIDTH + .1, HALF_WIDTH - .1):
                bar(site, (x, DECK, side), (x, DECK + 1.5, side), .07, METAL.tinted(.5, .42, .2))


save_textured("Models/Props", "WorksTrain", train, {**sprites.common(), **wrappings.sprites(), **_signs.sprites()}, seed=5)
