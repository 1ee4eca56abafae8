"""Engines, heard from beside them."""
import numpy as np
from kit.mastering import write_loop
from kit.synth import band, drive, looped, noise, resonate, seconds, unit, wander

OVERLAP = .5


def blows(held, pitch, softness, uneven=0.0):
    """An envelope that falls from 1 after each blow; uneven ones have their own strength, in a round of four."""
    phase = seconds(held) * pitch
    strength = 1 + uneven * np.array((0, .7, -.5, .3))[phase.astype(int) % 4]
    return np.exp(-(phase % 1) / softness) * strength


def partials(held, pitch, gains):
    return sum(gain * np.sin(2 * np.pi * pitch * n * seconds(held)) for n, gain in enumerate(gains, 1))


def helicopter(length=4):
    """Two slaps a turn, the air that they push, the tail rotor's drone and the whine of a turbine."""
    held = length + OVERLAP
    slap = blows(held, 13, .42, .12)
    blade = resonate(noise(held, 40, 700) * slap, (92, 60), (210, 160))
    thud = partials(held, 13, (0, .2, .5, 1, 1, .8, .5, .3)) * slap
    rush = noise(held, 300, 3200) * (.25 + slap) * (1 + .15 * wander(held, 3))
    drone = drive(partials(held, 78, (1, .6, .45, .3, .2)), 2) * (.8 + .2 * slap)
    whine = partials(held, 1950, (1, .22)) + .6 * partials(held, 2874, (1,)) + .25 * noise(held, 1800, 5200)
    return looped(unit(blade) + .7 * unit(thud) + .42 * unit(rush) + .3 * unit(drone) + .07 * unit(whine), length)


def engine(length=3):
    """An old pickup in low gear: four cylinders of which one misses, a loose exhaust and a fan."""
    held, firing = length + OVERLAP, 44
    stroke = blows(held, firing, .22, .45)
    body = resonate(noise(held, 30, 900) * stroke ** 2, (88, 50), (176, 90), (410, 260))
    beat = drive(partials(held, firing / 2, (.5, 1, .4, .8, .3, .5, .2, .3)) * (.5 + stroke), 2.5)
    exhaust = band(noise(held, 500, 2600) * stroke ** 3, 500, 2600)
    rattle = resonate(noise(held) * blows(held, firing / 4, .06), (1730, 120), (2950, 220))
    fan = noise(held, 200, 1500) * (1 + .3 * np.sin(2 * np.pi * 24 * seconds(held)))
    return looped(unit(beat) + .8 * unit(body) + .2 * unit(exhaust) + .07 * unit(rattle) + .14 * unit(fan), length)


write_loop("Sound/Bg/helicopter", helicopter, -19)
write_loop("Sound/Ambient/engine", engine, -21)
