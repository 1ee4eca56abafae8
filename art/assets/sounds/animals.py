"""Crows and gulls: their calls, and the wings of one that takes off."""
import numpy as np
from assets.sounds._gull import gull
from kit.mastering import write
from kit.synth import about, band, chance, decay, mix, noise, street
from kit.throat import Throat

CROW = Throat(390, size=.62, rough=.9, growl=.35, breath=.9, wet=0)


def caws():
    """Two to four, hoarse and falling, each like the one before."""
    length, gap = about(.27, .2), about(.42, .15)
    calls = [(i * gap, .8 + .2 * chance.rand(), CROW.cry(length, "AAa", (1.05, 1.2, .85), (.7, 1, .5), 4.5))
             for i in range(chance.randint(2, 5))]
    return band(street(mix(*calls), 1.4, .3), low=500)


def cry():
    """Over open water, so there is hardly an echo."""
    return band(street(gull(about(1, .12), chance.randint(2, 5)), 1.1, .12), 600, 5200)


def wings():
    """Each beat pushes air, and the feathers clap at first."""
    beats = []
    for i in range(7):
        push = noise(.15, 160, 1500) * np.sin(np.pi * np.linspace(0, 1, len(noise(.15, 160, 1500)))) ** 2
        beats.append((.02 + i * about(.125, .06), .95 ** i * (1 - i / 9), push))
        beats.append((.02 + i * .125, .35 * (1 - i / 7), noise(.03, 1500, 6000) * decay(.03)))
    return street(mix(*beats), .6, .15)


write("Sound/Effect/crow_caw", caws, -21, takes=4)
write("Sound/Effect/crow_wings", wings, -24, takes=3)
write("Sound/Effect/gull_cry", cry, -22, takes=3)
