"""Loops that belong to a place."""
from functools import partial
import numpy as np
from assets.sounds._foley import clang, drop, grit, knock
from kit.mastering import write_loop
from kit.synth import (band, bend, burst, drive, full, looped, mix, noise, pan, parted, resonate, scatter, seconds, space,
                       street, swell, tone, turns, unit, wander, wide, wrapped)
from kit.throat import Throat

OVERLAP = 2


def far_off(x, side):
    """Many streets away: no highs, and more echo than sound."""
    return full(space(pan(band(x, 140, 1300), side), 3.5, 2, 1600, (.3, .7)))


def city():
    """What is left of it: a siren that runs down, shots, a loose sheet of metal, somebody who is no longer anybody."""
    siren = drive(tone(11, bend(11, 280, 520, 590, 600, 540, 420, 300, 210)), 2) * swell(11, 4, 5)
    shots = mix(*((at, 1, burst(.15, 150, 1500)) for at in (0, .5, .72, 1.6)))
    howl = Throat(170, size=1.1).cry(2.2, "uoaou", (.9, 1.4, 1.5, 1.2, .8), (.3, 1, 1, .2))
    return mix((2, .55, far_off(siren, -.6)), (15, 1.3, far_off(shots, .7)), (21, .8, far_off(clang(130, 1.5), -.3)),
               (26, .8, far_off(howl, .5)), (33, 1.6, far_off(burst(2, 40, 300, .01), -.7)))


def wind(length=40):
    held = length + OVERLAP
    gusts = np.exp(.65 * wander(held, .22) + .25 * wander(held, .9))

    def side():
        air = noise(held, 45, 220) * (.3 + .35 * gusts) + noise(held, 220, 900) * .4 * gusts
        air += noise(held, 900, 4000) * .06 * gusts ** 2
        gaps = [unit(resonate(noise(held, 300), (pitch * (.85 + .15 * gusts), 14))) * np.clip(wander(held, .2), 0, 1)
                for pitch in (410, 633, 905)]
        return air + sum(gaps) * .2 * gusts

    return unit(looped(parted(wide(side)), length)) + 5 * wrapped(city(), length)


def fire(length=11):
    held = length + OVERLAP
    flames = noise(held, 55, 420) * np.exp(.5 * wander(held, 7)) + .16 * noise(held, 900, 6000) * np.exp(.7 * wander(held, 16))
    crackle = mix((0, 11, scatter(length, 420, grit, 1)), (0, 9, scatter(length, 22, partial(knock, 900), 1)))
    return looped(flames, length) * .7 + wrapped(crackle, length)


def rain(length=12):
    held = length + OVERLAP

    def side():
        sheet = (noise(held, 800, 5500) + .65 * noise(held, 120, 900)) * (1 + .12 * wander(held, .5))
        near = mix((0, 13, scatter(length, 1500, grit, 1)), (0, 6, scatter(length, 260, partial(drop, 900, 2800), 1)))
        return looped(sheet, length) + wrapped(near, length)

    return wide(side)


def alarm(length=6):
    """Two seconds each of whoops, two tones and warble from a cheap horn."""
    t = seconds(length)
    whoops, two_tones, warble = 720 + 800 * (t * 2.5 % 1), np.where(t * 2 % 1 < .5, 1180, 880), 1150 + 380 * tone(length, 6)
    phase = turns(length, np.select([t < 2, t < 4], [whoops, two_tones], warble))
    phase *= round(phase[-1]) / phase[-1]
    horn = sum(gain * np.sin(2 * np.pi * n * phase) for n, gain in ((1, 1), (2, .3), (3, .35), (5, .1)))
    return wrapped(street(horn, 1.1, .4), length)


write_loop("Sound/Ambient/wind", wind, -34)
write_loop("Sound/Ambient/fire", fire, -26)
write_loop("Sound/Ambient/rain", rain, -29)
write_loop("Sound/Ambient/alarm", alarm, -18)
