"""What only the two guests of the festivals can utter.

The dumpling giant booms in a dragon's wooden head, to the drum of its boat, and the Mandarin croaks with a throat that has not
drawn breath for three hundred years. The rest they have from the other bosses.
"""
from dataclasses import replace

import numpy as np

from assets.sounds._foley import clang, knock, rustle, squelch
from kit.mastering import write
from kit.synth import about, band, burst, decay, full, mix, noise, resonate, ring, scatter, street, swell, thump, unit, wander
from kit.throat import Throat

LOUD = -15

DRAGON = Throat(50, size=1.9, rough=.6, growl=.6, breath=.5, wet=.05)
GRAVE = Throat(118, size=1.05, rough=1, growl=.75, breath=1.1, wet=0)


# The dumpling giant.

def wooden(x):
    """From a hollow trunk with a painted snout."""
    return full(unit(band(x, high=2600)) + .8 * unit(resonate(x, (172, 22), (420, 60))) + .2 * unit(resonate(x, (960, 70))))


def boom(length, vowels, tune, effort, strain=4.0):
    return wooden(DRAGON.cry(length, vowels, tune, effort, strain))


def drum(weight=1.0):
    """Of a dragon boat: hide, and the rim after it."""
    return full(mix((0, weight, thump(.5, 170, 78)), (0, .5, burst(.09, 250, 2200)), (.004, .25, knock(520))))


def reeds(length, count):
    """Leaves and cord that strain."""
    creaks = scatter(length, count, lambda: full(resonate(noise(.07, 300, 4000) * decay(.07, .01), (about(700, .4), 60))), 1)
    return mix((0, .6, rustle(length)), (0, .5, creaks))


def giant_strikes():
    """Two beats, a leap, and all that rice comes down with the blow."""
    return street(mix((0, .7, drum(.8)), (.28, .9, drum()), (.1, .35, reeds(.8, 26)),
                      (.42, 1, boom(.95, "uoAao", (1.1, 2.0, 2.7, 2.0, 1.0), (.6, 1, 1, .8, .1), 5)),
                      (.95, 1.2, thump(.6, 120, 38)), (.96, .4, squelch(.4))), 1.2, .28)


def giant_throws():
    """The stone grinds over his shoulder, and leaves it with a shout."""
    grind = full(noise(.7, 120, 1600) * np.exp(1.3 * wander(.7, 60)) * swell(.7, .2, .2))
    return street(mix((.25, .6, grind), (.2, .3, reeds(1, 30)), (.5, .6, drum(.8)), (.78, .8, drum()),
                      (.98, 1, boom(.8, "oAAa", (1.2, 2.6, 2.8, 1.4), (.6, 1, 1, .1), 5)),
                      (1.28, .5, burst(.45, 150, 1900, .14))), 1.1, .26)


# The Mandarin.

def croak(length, vowels, tune, effort, strain=3.5):
    """Dry, and through paper that flutters on the lips."""
    x = GRAVE.cry(length, vowels, tune, effort, strain)
    paper = band(x, 2600, 7000) * np.clip(1 + 1.4 * wander(length, 90), 0, 2)
    return full(unit(band(x, 220, 4200)) + .3 * unit(paper))


def bell(length=1.6):
    return ring(length, (about(742, .01), 1489, 2230, 3347, 4620))


def mandarin_calls():
    """A hand bell, his feet on the stones, and a summons in one long breath."""
    bells = [(place, gain, bell()) for place, gain in ((0, .5), (.3, .4), (.6, .45), (1.3, .35), (1.75, .3))]
    answer = replace(GRAVE, pitch=61, size=1.4).cry(1.2, "uou", (.9, 1.3, .8), (.2, .7, .1), 2)
    return street(mix(*bells, (.76, 1, thump(.4, 140, 46)), (.76, .3, knock(190)),
                      (.8, 1, croak(1.25, "iiAaou", (1.7, 1.8, 2.2, 1.6, 1.3, .8), (.7, 1, 1, .9, .7, .1), 4)),
                      (1.1, .35, answer)), 1.8, .4)


def mandarin_raves():
    """He chokes on the charm, tears it off, and screams for the first time in centuries."""
    tear = full(noise(.32, 1200, 9000) * np.exp(2 * wander(.32, 240)) * swell(.32, .02, .1))
    scream = replace(GRAVE, pitch=215, size=.9, breath=.8)
    return street(mix((.05, .6, croak(.9, "r@r@", (.8, 1.2, 1, 1.6), (.4, .8, .5, 1))), (1.02, .7, tear), (1.05, .25, bell(1)),
                      (1.2, 1, scream.cry(1.15, "eiAAAa", (1.3, 2.7, 3.1, 2.9, 2.4, 1.2), (.7, 1, 1, 1, .9, .1), 5)),
                      (1.2, .7, croak(1.15, "@AAa", (1, 2.1, 1.9, 1), (.6, 1, 1, .1), 5)), (1.3, .2, clang(520, .7))),
                  1.7, .36)


for folder, make, name, takes in (("zduanwuboss", giant_strikes, "strike", 2), ("zduanwuboss", giant_throws, "throw", 2),
                                  ("zchineseboss", mandarin_calls, "call", 1), ("zchineseboss", mandarin_raves, "frenzy", 1)):
    write(f"Sound/Zombie/{folder}/{name}", make, LOUD, takes)
