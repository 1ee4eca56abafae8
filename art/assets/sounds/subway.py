"""What the subway sounds like: wind from the tunnels, steel that still moves somewhere, announcements, and a train's horn."""
import numpy as np

from assets.sounds._foley import clang, drop, slide
from kit.mastering import write, write_loop
from kit.synth import (band, decay, drive, full, looped, mix, noise, pan, parted, resonate, space, swell, tone, unit, wander,
                       wide, wrapped)

OVERLAP = 2


def far(x, side):
    """Down a long tunnel."""
    return full(space(pan(band(x, 90, 1700), side), 4, 1.3, 1500, (.18, .4)))


def chime():
    """Of announcements that nobody makes any more."""
    return mix(*((at, gain, tone(1.6, pitch) * decay(1.6, .01))
                 for at, gain, pitch in ((0, 1, 659), (.45, 1, 523), (.9, .9, 392))))


def horn(length=2.2):
    """Three trumpets that nobody has tuned, and the tunnel's answer."""
    notes = ((0, gain, drive(tone(length, pitch) + .5 * tone(length, 2.01 * pitch), 3) * swell(length, .08, .3))
             for gain, pitch in ((1, 277), (.9, 329), (.7, 412)))
    return space(mix(*notes), 2.4, .5, 1800, (.12, .3))


def subway(length=26):
    held = length + OVERLAP

    def side():
        gusts = np.exp(.7 * wander(held, .2))
        air = noise(held, 35, 170) * .7 * gusts + noise(held, 170, 700) * .25 * gusts
        return air + .35 * gusts * unit(resonate(noise(held, 150), (178 * (.9 + .1 * gusts), 16)))

    events = mix((3, .7, far(chime(), .3)), (8, .8, far(slide(2.4, 320, 240), -.6)), (13, .5, far(clang(140, 1.4), .7)),
                 (18, .7, far(slide(1.5, 210, 300), .5)), (22, .4, far(drop(500, 900), -.2)))
    return unit(looped(parted(wide(side)), length)) + 3 * wrapped(events, length)


write_loop("Sound/Ambient/subway", subway, -29)
write("Sound/Effect/train_horn", horn, -18)
write("Sound/Effect/chime", lambda: space(chime(), 2, .4, 2500, (.1, .2)), -22)
