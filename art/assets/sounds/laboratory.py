"""What laboratory 9 sounds like: the air that is still being changed, and the tanks."""
from functools import partial

import numpy as np

from assets.sounds._foley import drop, knock
from kit.mastering import write_loop
from kit.synth import (about, band, chance, decay, full, glide, looped, mix, noise, pan, parted, resonate, scatter, seconds,
                       space, tone, unit, wander, wide, wrapped)

OVERLAP = 2


def far(x, side):
    """Behind two doors."""
    return full(space(pan(band(x, 150, 1500), side), 2.6, .9, 1800, (.12, .3)))


def klaxon(length=1.5):
    horn = sum(gain * tone(length, 392 * n) for n, gain in ((1, 1), (2, .5), (3, .35)))
    return horn * (np.sin(seconds(length) * 2 * np.pi * 1.33) > 0)


def laboratory(length=24):
    """Fans, the hum of lamps, drops in a steel basin, something that falls, and an alarm that nobody switches off."""
    held = length + OVERLAP

    def side():
        blades = noise(held, 50, 260) * (1 + .2 * tone(held, 2.5)) + .3 * unit(resonate(noise(held, 200), (233, 20)))
        return (blades + noise(held, 900, 3500) * .05) * (1 + .1 * wander(held, .4))

    hum = sum(gain * tone(length, 50 * n) for n, gain in ((2, 1), (4, .5), (6, .3), (12, .1)))
    alarms = [(at, .5, far(klaxon(), -.6)) for at in (2, 5, 14, 17)]
    events = mix(*alarms, (9, .6, far(knock(420), .5)), (9.4, .4, far(knock(510), .55)), (20.5, .7, far(knock(260), .2)))
    return unit(looped(parted(wide(side)), length)) + .16 * hum + 2.2 * wrapped(events, length)


def bubbles(length=9):
    """They rise in strings, each a little higher than the one before, through tanks that hum along."""
    def string():
        pitch, count = chance.uniform(240, 620), chance.randint(4, 12)
        return full(mix(*((i * about(.055, .25), about(.7, .3), blob(pitch * (1 + .05 * i))) for i in range(count))))

    def blob(pitch):
        held = 14 / pitch
        return tone(held, glide(held, pitch, pitch * 1.5, held)) * decay(held, .003)

    strings = [(chance.uniform(0, length), chance.uniform(.25, 1), string()) for _ in range(45)]
    rising = mix(*strings, (0, .5, scatter(length, 120, partial(drop, 700, 1800), 1)))
    return wrapped(full(rising), length) + .012 * looped(noise(length + OVERLAP, 80, 420), length)


write_loop("Sound/Ambient/laboratory", laboratory, -30)
write_loop("Sound/Ambient/bubbles", bubbles, -28)
