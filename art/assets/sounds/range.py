"""The firing range, and the hens that are tried out on it."""
from functools import partial

from assets.sounds._foley import clang, click, grit, knock, slide, tinkle
from kit.mastering import write
from kit.synth import about, burst, chance, drive, mix, scatter, street, thump
from kit.throat import Throat

HEN = Throat(430, size=.5, rough=.55, growl=.25, breath=.25, wet=.15)


def bottle(pitch):
    """It bursts at once, and a few pieces ring on the ground."""
    pop = drive(mix((0, 1, burst(.02, 2600, 13000, .0001)), (0, .5, thump(.05, 700, 300)),
                    (.003, .9, scatter(.08, 36, lambda: tinkle(about(pitch, .35), .08)))), 2)
    return street(mix((0, 1, pop), (.22, .3, scatter(.5, 14, lambda: tinkle(about(pitch * .8, .4), .12), 1.6))), .7, .2)


def stone():
    crack = drive(mix((0, 1, burst(.05, 700, 7000, .0001)), (0, 1, thump(.1, 260, 110)), (0, .7, knock(420))), 2)
    pieces = scatter(.3, 6, partial(knock, 500))
    return street(mix((0, 1, crack), (.1, .5, scatter(.5, 50, grit, 1.5)), (.35, .3, pieces)), .7, .2)


def stand_up():
    """A spring, the hinge, and the stop."""
    stop = mix((0, 1, clang(310, .4)), (0, .6, click(.7)), (.12, .2, clang(330, .3)))
    return street(mix((0, .35, slide(.16, 700, 1500)), (.14, 1, stop)), .7, .2)


def fall_down():
    landing = mix((0, 1, clang(190, .5)), (0, .8, thump(.16, 170, 70)))
    return street(mix((0, .6, clang(420, .3)), (.02, .2, slide(.2, 1300, 600)), (.26, 1, landing)), .8, .2)


def cluck():
    return HEN.cry(about(.11, .3), chance.choice(("o@", "@o", "uo")), (.85, 1.15, .9), (.6, 1, .3))


def squawk(length):
    return HEN.cry(length, "@eAA@", (1, 1.5, 2.1, 2, 1.3), (.4, .9, 1, .9, .3), 3)


def flock():
    """Several at once, and one that is beside itself."""
    return street(mix((0, .8, scatter(1.3, 15, cluck, 1)), (.12, .7, squawk(.55)), (.75, .4, squawk(.4))), .8, .2)


def die():
    flutter = scatter(.4, 16, lambda: burst(about(.03), 250, 2400, .006), 1.4)
    return street(mix((0, 1, squawk(about(.3))), (.03, .6, flutter), (.02, .4, thump(.12, 240, 90))), .7, .18)


for name, pitch in (("bottle_broken", 3400), ("bottle_broken2", 4300)):
    write(f"Sound/Effect/{name}", partial(bottle, pitch), -16)
write("Sound/Effect/hit_rock", stone, -17, takes=2)
write("Sound/Effect/target_standup", stand_up, -21, takes=2)
write("Sound/Effect/target_falldown", fall_down, -18, takes=2)
write("Sound/Zombie/zchicken/born", flock, -17, takes=2)
write("Sound/Zombie/zchicken/die", die, -15, takes=3)
