"""A crack, and what rolls after it from cloud to cloud."""
import numpy as np

from assets.sounds._foley import grit
from kit.mastering import write
from kit.synth import about, burst, decay, mix, noise, scatter, space, swell, wander, wide

LENGTH = 6.5


def rolling():
    waves = np.exp(1.1 * wander(LENGTH, 1.6)) * swell(LENGTH, .25, 4.5)
    return noise(LENGTH, 28, 190) * waves + .25 * noise(LENGTH, 150, 620) * waves ** 1.5


def thunder():
    claps = mix(*((about(at, .3), gain, burst(1.4, 45, 900, .01)) for at, gain in ((.05, 1), (.5, .7), (1.3, .8), (2.2, .5))))
    crack = mix((0, .5, noise(.5, 500, 5000) * decay(.5, .004)), (0, .15, scatter(.6, 90, grit)))
    return mix((0, 1, space(mix((0, .7, claps), (0, .5, crack)), 3, .5, 1500, stereo=True)), (.1, 1.1, wide(rolling)))


write("Sound/Ambient/thunder", thunder, -17, takes=3)
