"""The voices of the bosses. The Butcher snorts into his sack, the Convict hoots in an iron cage, the Doctor wheezes through his
mask and his tanks answer, and the Wolf King is a dog as large as a horse."""
from dataclasses import replace
from functools import partial

import numpy as np

from assets.sounds._foley import clang, click, drop, punch, slide, squelch
from kit.mastering import write, write_loop
from kit.synth import (about, band, bend, burst, chance, drive, full, looped, mix, noise, resonate, ring, scatter, space,
                       street, swell, thump, tone, unit, wander, wrapped)
from kit.throat import Throat

VOICE, LOUD, ROAR = -16, -15, -13

HOG = Throat(58, size=1.75, rough=.9, growl=.9, breath=.7, wet=.35)
APE = Throat(92, size=1.55, rough=.7, growl=.35, breath=.5, wet=.1)
QUACK = Throat(205, size=.92, rough=.45, growl=.1, breath=1.0, wet=.1)
WOLF = Throat(88, size=1.25, rough=1, growl=.9, breath=.6, wet=.35)


def heavy(length, weight=1.0):
    return mix((0, weight, thump(length, 105, 32)), (0, .6 * weight, burst(length * .5, 80, 800)))


# The Butcher.

def sacked(x):
    """Through wet cloth: dull, with a flutter where it lies on the lips."""
    return full(band(x, high=2100) + .25 * band(x, low=2100, high=5000))


def snort():
    length = about(.28, .2)
    flutter = np.clip(tone(length, about(31)), 0, 1) ** .7
    return full(resonate(noise(length, 250, 5000) * flutter, (about(430), 160), (1250, 260)) * swell(length, .03, .1))


def hog(length, vowels, tune, effort, strain=4.0):
    above = replace(HOG, pitch=HOG.pitch * 1.98, size=1.35, growl=.5)
    return sacked(mix((0, 1, HOG.cry(length, vowels, tune, effort, strain)),
                      (.01, .35, above.cry(length, vowels, tune, effort, strain))))


def butcher_idle():
    return street(mix((0, .8, snort()), (.34, .6, snort()),
                      (.7, 1, hog(about(1.1), "@uo@", (.9, 1.3, 1, .7), (.3, .9, .7, .2), 3)),
                      (1.1, .16, slide(.5, 2300, 3100))), .9, .2)


def butcher_blow():
    """He heaves, the blades sing, and then his weight goes into it."""
    return street(mix((0, .7, snort()), (.20, .18, slide(.45, 2600, 4300)),
                      (.35, .8, hog(.5, "uoa", (.8, 1.4, 2), (.3, .8, 1))),
                      (.80, 1, hog(.55, "Aao", (2.3, 1.8, 1), (1, 1, .2), 6)), (.80, .4, burst(.22, 500, 4000, .12))), .9, .2)


def butcher_grows():
    """Three heaves, each lower than the one before, and seams that give."""
    tears = [(place, .35, full(noise(.22, 900, 6000) * np.exp(1.6 * wander(.22, 150)) * swell(.22, .04, .12)))
             for place in (.62, 1.06, 1.56)]
    heaves = [(place, 1, hog(.62, "ruao", (1.1 - i * .12, 2.0 - i * .25, 1.3), (.5, 1, .3), 5)) for i,
              place in enumerate((.3, .9, 1.4))]
    return street(mix(*heaves, *tears, (0, .8, tone(2.3, bend(2.3, 60, 44, 34)) * swell(2.3, .9, .5))), 1.6, .3)


def butcher_hurt():
    return street(mix((0, .8, punch(1.5)), (.04, 1, hog(.7, "Aea@", (2.6, 2.9, 1.7, 1), (1, 1, .6, .1), 5)),
                      (.45, .5, clang(620, .5)), (.55, .5, clang(480, .6))), 1, .22)


def butcher_dies():
    """A squeal that runs out of breath, his knees, and then all of him."""
    return street(mix((0, 1, hog(1.5, "Aeaaou", (2.9, 3.1, 2.4, 1.8, 1.1, .7), (1, 1, .9, .7, .4, .1), 5)),
                      (1.05, .9, heavy(.5)), (1.5, .5, snort()), (2.2, 1.3, heavy(.9, 1.3)), (2.22, .5, clang(330, .9)),
                      (2.3, .35, squelch(.6))), 1.6, .3)


# The Convict.

def caged(x):
    """Bars that ring with his voice."""
    return full(unit(x) + .5 * unit(resonate(x, (620, 14), (1490, 22))) + .25 * unit(resonate(x, (2330, 30))))


def ape(length, vowels, tune, effort, strain=3.5):
    return caged(APE.cry(length, vowels, tune, effort, strain))


def chain(length, count):
    return scatter(length, count, lambda: mix((0, 1, ring(.09, (about(2400, .3), about(3900, .3), about(5600, .3)))),
                                              (0, .4, burst(.01, 2000, 9000))), 1)


def convict_idle():
    hoots = [(i * .34, .4 + .12 * i, ape(.24, "uou", (1 + .1 * i, 1.5 + .12 * i, 1.1), (.4, .9, .2), 2)) for i in range(4)]
    return street(mix(*hoots, (.3, .2, chain(1.1, 14))), .8, .2)


def convict_roars():
    """Hoots that climb, fists on his chest, and a bellow."""
    hoots = [(i * .22, .5 + .1 * i, ape(.2, "uo", (1.1 + .14 * i, 1.7 + .16 * i), (.6, 1), 3)) for i in range(4)]
    drums = [(1.0 + i * .13, .8, mix((0, 1, thump(.2, 150, 62)), (0, .3, burst(.05, 200, 1500)))) for i in range(7)]
    bellow = ape(1.4, "oaAao", (1.4, 2.7, 2.9, 2.4, 1.2), (.7, 1, 1, .9, .1), 6)
    return street(mix(*hoots, *drums, (.95, 1.2, bellow), (.9, .2, chain(1.3, 26))), 1.9, .4)


def convict_leaps():
    return street(mix((0, 1, ape(.5, "uaA", (1, 2, 2.7), (.5, 1, .4))), (.1, .7, heavy(.3)), (.05, .35, chain(.5, 14)),
                      (.15, .5, burst(.5, 250, 2500, .2))), .8, .2)


def convict_lands():
    return street(mix((0, 1.3, heavy(.8, 1.4)), (.02, .5, scatter(.8, 26, lambda: burst(.04, 300, 3500))),
                      (.02, .4, clang(210, .8)), (.05, .35, chain(.7, 20))), 1.4, .3)


def convict_throws():
    """A grunt from the belly, and a block that leaves its chain."""
    return street(mix((0, 1, ape(.55, "oAa", (1.3, 2.8, 1.5), (.7, 1, .2), 5)), (.12, .6, burst(.4, 150, 1800, .14)),
                      (0, .4, chain(.5, 22)), (.2, .4, clang(300, .5))), .9, .2)


def convict_runs():
    """Feet, then knuckles, as in two bounds of his gallop; the wall drags at its chains. It goes on for as long as he runs."""
    bound = .66
    steps = (0, 1), (.07, .8), (.32, .8), (.38, .6)
    beats = [(start + place, gain, heavy(.3, gain)) for start in (0, bound) for place, gain in steps]
    drag = looped(full(noise(1.5, 300, 2600) * np.exp(wander(1.5, 30))), 2 * bound)
    return wrapped(mix(*beats, (0, .14, drag), (0, .10, chain(1.2, 30))), 2 * bound)


def convict_hurt():
    return street(mix((0, .6, clang(700, .4)), (.02, 1, ape(.42, "Aea", (2.4, 2.7, 1.4), (1, .9, .1), 5))), .7, .18)


def convict_dies():
    last = ape(1.7, "AaaAou", (2.6, 2.2, 2.4, 1.8, 1, .6), (1, .9, 1, .7, .35, .05), 5)
    return street(mix((0, 1, last), (1.35, .4, chain(1.2, 40)), (1.5, 1.2, heavy(.8, 1.3)), (1.52, .7, clang(260, 1.2))), 1.7,
                  .35)


# Doctor Edgar.

def masked(x):
    """Through a rubber mask, with the valve that clicks behind each breath."""
    return full(unit(band(x, 350, 3600)) + .5 * unit(resonate(x, (1050, 90))))


def quack(length, vowels, tune, effort, strain=2.5):
    return masked(QUACK.cry(length, vowels, tune, effort, strain))


def wheeze(length=.5):
    return mix((0, .6, QUACK.whisper(length, "ie@", (.2, 1, .2))), (length, .25, click(1.4, .1)))


def tanks(length, count=20):
    return scatter(length, count, partial(drop, 260, 950), 1)


def doctor_steps():
    """A thin leg and a heavy arm."""
    return street(mix((0, .8, click(.55, 1)), (0, .8, thump(.18, 140, 60)), (.03, .12, ring(.3, (1730, 2610, 3880)))), .5, .15)


def doctor_calls():
    """A whistle, a shout over the street, and a hand bell."""
    whistle = tone(.9, 1900 * (1 + .05 * np.sign(tone(.9, 19)))) * swell(.9, .04, .1)
    bell = [(1.0 + i * .17, .3, ring(.9, (1245, 2510, 3380, 5100))) for i in range(8)]
    return street(mix((0, .35, whistle), *bell,
                      (1.0, 1, quack(1.3, "eaAaie", (1.2, 1.9, 1.7, 2, 1.8, 1.2), (.8, 1, 1, .9, 1, .3), 3.5))), 2, .45)


def doctor_laughs():
    """Goes on for as long as he laughs."""
    length = 2.6
    bursts = np.concatenate([np.arange(0, 1.3, .155), np.arange(1.6, 2.5, .14)])
    notes = [(place, .7 + .3 * np.sin(place * 4) ** 2, quack(.13, "ie", (2.1 - .25 * (place % 1.4), 1.5 - .15 * (place % 1.4)),
                                                             (1, .3), 3)) for place in bursts]
    return wrapped(space(mix(*notes, (1.28, .5, wheeze(.3)), (2.42, .4, wheeze(.15))), .5, .25), length)


def doctor_commands():
    """A current that climbs and falls, and what is in the tanks boils. It goes on for as long as he holds the ball."""
    length = 2.4
    t = np.arange(round(2.9 * 44100)) / 44100
    sweep = 96 * (1 + .22 * np.sin(2 * np.pi * t / .8))
    phase = np.cumsum(sweep) / 44100 * 2 * np.pi
    hum = np.sin(phase) + .7 * np.sin(2 * phase) + .5 * np.sin(5 * phase) * (.6 + .4 * np.sin(2 * np.pi * 7.5 * t))
    sparks = scatter(2.9, 46, lambda: burst(chance.uniform(.004, .03), 2200, 10000, .0001), 1)
    return looped(mix((0, 1, full(drive(hum, 2.4))), (0, .35, sparks[:len(hum)]), (0, .5, tanks(2.6, 44))), length)


def doctor_strikes():
    needles = scatter(.3, 12, lambda: ring(.16, (about(3100), about(4650), about(6200))), 1.2)
    return street(mix((0, .5, wheeze(.25)), (.25, 1, quack(.45, "iAe", (1.6, 2.5, 1.4), (.8, 1, .2), 4)),
                      (.42, .5, burst(.25, 400, 4500, .1)), (.45, .25, needles)), .8, .2)


def doctor_hurt():
    return street(mix((0, .5, punch(.7)), (.02, 1, quack(.38, "Aie", (2.3, 2.1, 1.4), (1, .7, .1), 3)),
                      (.05, .18, ring(.5, (1980, 3120, 4710))), (.1, .4, tanks(.5, 12))), .7, .2)


def doctor_charges():
    """Pain that turns into rage, while his tanks run over."""
    cry = quack(2.1, "eiAAaAA", (1.4, 2.6, 2.2, 1.8, 2.6, 2.9, 1.9), (.7, 1, .8, .7, 1, 1, .1), 5)
    arm = replace(HOG, pitch=46).cry(2.1, "@ruoa", (.8, 1, 1.5, 1.9, 1.2), (.2, .5, .9, 1, .1), 4)
    return street(mix((0, 1, cry), (0, .6, arm), (.3, .6, tanks(1.9, 60)), (1.2, .25, burst(.8, 1500, 9000, .3))), 1.5, .35)


def doctor_dies():
    glass = scatter(.8, 40, lambda: ring(chance.uniform(.05, .3), (about(2700, .4), about(4400, .4), about(6900, .3))), 1.7)
    gas = burst(1.8, 1800, 9000, .02)
    return street(mix((0, 1, quack(1.2, "Aiaeu", (2.5, 2.8, 2, 1.4, .7), (1, 1, .8, .5, .1), 3.5)), (1.15, .8, heavy(.5)),
                      (1.2, .6, glass), (1.25, .35, gas), (1.3, .6, tanks(1.5, 50))), 1.4, .3)


# The Wolf King.

def wolf(length, vowels, tune, effort, strain=4.5):
    under = replace(WOLF, pitch=45, size=1.7, growl=1)
    return mix((0, 1, WOLF.cry(length, vowels, tune, effort, strain)),
               (0, .55, under.cry(length, vowels, tune, effort, strain)))


def wolf_strikes():
    """The sound begins .3 s into the blow, which lands .45 s later."""
    return street(mix((0, 1, wolf(.75, "rAAa", (1.1, 2.1, 2.5, 1.2), (.5, 1, 1, .1))), (.28, .45, burst(.25, 500, 5500, .1)),
                      (.44, .3, slide(.2, 3900, 2400))), .8, .2)


def wolf_bites():
    jaws = mix((0, 1, click(.5, 1.2)), (0, .8, thump(.12, 200, 70)), (.02, .8, squelch(.5)))
    return street(mix((0, .9, wolf(.4, "reA", (1, 1.6, 2.2), (.6, 1, .8))), (.36, 1, jaws),
                      (.45, .7, wolf(.6, "r@r", (.9, 1.1, .7), (.9, .9, .2)))), .6, .18)


def wolf_roars():
    """From a growl to a howl that holds, over a beating heart. It is cut off when the roar ends."""
    length = 6.5
    howl = replace(WOLF, pitch=150, rough=.35, growl=.25, breath=.3).cry(length, "uuoooAooou",
                                                                         (.9, 1.5, 2.5, 2.9, 3, 2.95, 3, 2.7, 2.2, 1.1),
                                                                         (.2, .8, 1, 1, 1, 1, 1, .9, .6, .05), 3)
    growl = wolf(length, "rraAaraAar", (.7, 1, 1.4, 1.7, 1.5, 1.2, 1.6, 1.7, 1.3, .7), (.8, 1, 1, .8, .9, 1, .9, 1, .8, .1), 5)
    heart = [(place + gap, gain, thump(.3, 80, 34)) for place in np.arange(.3, 6, .8) for gap, gain in ((0, 1), (.22, .7))]
    return street(mix((0, .8, howl), (0, .8, growl), *heart), 2.6, .5)


def wolf_lands():
    claws = scatter(.35, 16, lambda: mix((0, 1, click(1.3, .2)), (0, .5, burst(.05, 1500, 7000))), 1.3)
    return street(mix((0, 1, heavy(.55, 1.2)), (.01, .35, claws), (.08, .6, wolf(.35, "r@", (1.2, .8), (.9, .2), 3))), .9, .22)


def wolf_leaps():
    return street(mix((0, 1, wolf(.4, "rAo", (1, 1.8, 1.5), (.7, 1, .2))), (.08, .6, heavy(.25)),
                      (.1, .5, burst(.4, 300, 3200, .15))), .7, .18)


SOUNDS = {
    "zbutcher": [(butcher_idle, "b1001", VOICE, 2), (butcher_blow, "b1002", LOUD, 2), (butcher_grows, "b1003", LOUD, 1),
                 (butcher_hurt, "b1005", LOUD, 2), (butcher_dies, "b1006", ROAR, 1)],
    "zprisonboss": [(convict_idle, "b2001", VOICE, 2), (convict_roars, "b2002", ROAR, 1), (convict_leaps, "b2003", LOUD, 1),
                    (convict_lands, "b2004", LOUD, 2), (convict_throws, "b2005", LOUD, 2), (convict_hurt, "2007", LOUD, 2),
                    (convict_dies, "2008", ROAR, 1)],
    "zdoctorboss": [(doctor_steps, "b4001", VOICE, 3), (doctor_calls, "b4002", LOUD, 1), (doctor_strikes, "b4005", LOUD, 2),
                    (doctor_hurt, "b4006", LOUD, 2), (doctor_charges, "b4007", ROAR, 1), (doctor_dies, "b4008", ROAR, 1)],
    "zwerewolf": [(wolf_strikes, "attack", LOUD, 2), (wolf_bites, "bite", LOUD, 1), (wolf_roars, "snarl", ROAR, 1),
                  (wolf_leaps, "jumpstart", VOICE, 1), (wolf_lands, "jumpend", LOUD, 2)],
}

for folder, sounds in SOUNDS.items():
    for make, name, level, takes in sounds:
        write(f"Sound/Zombie/{folder}/{name}", make, level, takes)
write_loop("Sound/Zombie/zprisonboss/b2006", convict_runs, LOUD)
write_loop("Sound/Zombie/zdoctorboss/b4003", doctor_laughs, LOUD)
write_loop("Sound/Zombie/zdoctorboss/b4004", doctor_commands, VOICE)
