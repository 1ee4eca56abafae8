"""What is heard on the two maps far from the town."""
import numpy as np
from assets.sounds._foley import clang, slide
from assets.sounds._gull import gull
from kit.mastering import write_loop
from kit.synth import band, full, looped, mix, noise, pan, parted, resonate, space, swell, unit, wander, wide, wrapped

OVERLAP = 2


def breaker():
    """A wave that comes in, falls over and runs back through the pebbles."""
    body = noise(8, 50, 380) * swell(8, 3, 4.5)
    crash = noise(8, 350, 4500) * swell(8, 3.4, 4) ** 2.5
    pebbles = mix((3.6, 1, noise(4.4, 2500, 9000) * swell(4.4, 1.2, 3) ** 2 * np.exp(.5 * wander(4.4, 30))))
    return mix((0, .8, full(body)), (0, 1, full(crash)), (0, .22, full(pebbles)))


def surf(length=18):
    def side():
        return wrapped(parted(mix(*((at, gain, breaker()) for at, gain in ((0, 1), (5.6, .8), (12, .95))))), length)

    sea = looped(wide(lambda: noise(length + OVERLAP, 60, 700)), length)
    birds = mix(*((at, .5, full(space(pan(band(gull(), 600, 3200), where), 3, .8, 2600, (.2, .6))))
                  for at, where in ((4, -.7), (13.5, .6))))
    return unit(wide(side)) + .25 * unit(sea) + 4 * wrapped(birds, length)


def mine(length=22):
    """Wind through an iron tower that gives a little."""
    held = length + OVERLAP
    gusts = np.exp(.6 * wander(held, .25))

    def side():
        air = noise(held, 45, 240) * .5 * gusts + noise(held, 240, 1100) * .4 * gusts
        return air + .5 * gusts * unit(resonate(noise(held, 300), (520 * (.85 + .15 * gusts), 18)))

    def far(x, where):
        return full(space(pan(band(x, 120, 1800), where), 3, 1, 1500, (.25, .6)))

    iron = mix((3, .9, far(slide(1.6, 260, 210), -.5)), (9.5, .7, far(clang(150, 1.4), .6)),
               (15, 1, far(slide(2.2, 190, 240), .3)))
    return unit(looped(parted(wide(side)), length)) + 4.5 * wrapped(iron, length)


write_loop("Sound/Ambient/surf", surf, -26)
write_loop("Sound/Ambient/mine", mine, -30)
