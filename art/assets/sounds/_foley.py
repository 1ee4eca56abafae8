"""The small noises of which the larger ones are put together. Each peaks at about 1."""
import zlib

import numpy as np
from kit.synth import (about, band, burst, chance, decay, drive, full, glide, mix, noise, resonate, ring, scatter, swell, thump,
                       tone, wander)


def partials(low, high, count):
    return np.exp(chance.uniform(np.log(low), np.log(high), count))


def click(pitch=1.0, weight=.4):
    """Steel meets steel and bounces once."""
    def touch():
        return mix((0, .5, burst(.022, 1300 * pitch, 9000, .0001)), (0, .8, ring(.075, partials(1300 * pitch, 7000 * pitch, 12))))

    body = mix((0, 1, thump(.07, 330 * pitch, 170 * pitch)), (0, .5, burst(.06, 300, 1300)))
    return drive(mix((0, 1, touch()), (about(.011, .3), .4, touch()), (0, weight, body)), 1.5)


def slide(length, start, end):
    """Steel runs along steel, from one pitch to another."""
    rub = noise(length, 700, 8000) * np.exp(.9 * wander(length, 220))
    pitch = np.linspace(start, end, len(rub))
    return full((full(resonate(rub, (pitch, 350))) + .5 * full(rub)) * swell(length, length * .6, length * .15))


def rustle(length):
    """Sleeve and webbing."""
    return full(noise(length, 500, 4500) * np.exp(wander(length, 40)) * swell(length, length / 2, length / 2))


def tinkle(pitch=3800, length=.16):
    pitch = about(pitch, .15)
    return ring(length, [pitch * ratio for ratio in (1, 1.47, 2.09, 2.56)])


def grit():
    pitch = chance.uniform(1200, 5500)
    return full(burst(chance.uniform(.004, .02), pitch, pitch * 2))


def knock(pitch=260):
    """On a board."""
    pitch = about(pitch, .25)
    return full(mix((0, 1, ring(.16, [about(pitch * ratio) for ratio in (1, 1.7, 2.6, 3.9, 5.5)])),
                    (0, .4, burst(.03, 600, 4500))))


def clang(low=380, length=.5):
    """On sheet metal."""
    return full(mix((0, 1, ring(length, partials(low, low * 12, 26))), (0, .4, burst(.02, 1500, 11000, .0001))))


def drop(low=450, high=1800):
    """A bubble that bursts."""
    pitch, length = chance.uniform(low, high), chance.uniform(.02, .05)
    return tone(length, glide(length, pitch, pitch * 2, length)) * decay(length, .001)


def squelch(length):
    smear = noise(length, 350, 4200) * np.exp(2 * wander(length, 110)) * decay(length, .01) ** .6
    return full(mix((0, 1, full(smear)), (.01, .45, scatter(length, round(length * 60), drop))))


def punch(weight=1.0):
    """Into a body."""
    return drive(mix((0, .6, burst(.05, 600, 3800)), (0, weight, thump(.2, 210, 75)), (0, .45, burst(.13, 150, 700))), 2)


class Steel:
    """A part that always rings with the same notes, whoever strikes it."""

    def __init__(self, name, low, high, life=.05, count=16):
        notes = np.random.RandomState(zlib.crc32(name.encode()))
        self.low, self.high, self.life = low, high, life
        self.pitches = np.exp(notes.uniform(np.log(low), np.log(high), count))
        self.gains = notes.uniform(.25, 1, count)

    def struck(self, force=1.0):
        """Two parts meet and bounce once. The force is that of the body behind them."""
        def touch():
            lives = about(1.8 * self.life, .1) * (self.low / self.pitches) ** .5
            notes = mix(*((0, gain, tone(life, pitch) * decay(life, .0002))
                          for gain, pitch, life in zip(self.gains, self.pitches, lives)))
            return mix((0, 1, full(notes)), (0, .6, full(burst(.012, self.low, self.high * 1.5, .0001))))

        body = full(burst(.07, self.low * .2, self.low * .8, .001))
        return full(mix((0, 1, touch()), (about(.009, .3), .35, touch()), (0, force, body)))

    def slid(self, length, rising=True):
        """Along its rails."""
        rub = noise(length, self.low, self.high * 1.5) * np.exp(1.1 * wander(length, 260))
        notes = sum(gain * full(band(rub, pitch * .95, pitch * 1.05, 1)) for gain, pitch in zip(self.gains[:5], self.pitches))
        force = np.linspace(*((.3, 1) if rising else (1, .4)), len(rub))
        return full((full(rub) + .6 * notes) * force * swell(length, length * .3, length * .15))
