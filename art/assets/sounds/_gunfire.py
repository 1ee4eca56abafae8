"""A shot: the wave from the muzzle, the gas behind it, and the air that answers."""
from dataclasses import dataclass

import numpy as np
from scipy.signal import sosfilt

from kit.synth import RATE, band, burst, decay, drive, full, mix, noise, seconds, unit, wander, wide

OCTAVES = 63, 125, 250, 500, 1000, 2000, 4000, 8000
HOT_GAS = 680       # the speed of sound in it


def coloured(x, gains):
    """Raised or lowered by so many dB at each of the OCTAVES."""
    sections = []
    for pitch, gain in zip(OCTAVES, gains):
        strength, turn = 10 ** (gain / 40), 2 * np.pi * pitch / RATE
        width = np.sin(turn) / 2 / 1.6
        b = np.array([1 + width * strength, -2 * np.cos(turn), 1 - width * strength])
        a = np.array([1 + width / strength, -2 * np.cos(turn), 1 - width / strength])
        sections.append([*b / a[0], *a / a[0]])
    return sosfilt(np.array(sections), x)


@dataclass(frozen=True)
class Muzzle:
    bore: float             # in millimetres: the wider, the lower the blast
    barrel: float           # in metres: a pipe with notes of its own
    gas: float              # seconds until its roar has died
    bright: float           # Hz above which the roar fades
    air: float              # how loud the open air answers
    colour: tuple           # in dB for each octave from 63 Hz
    crack: float = 1.0      # of a bullet faster than sound
    push: float = 1.0       # of the air, felt rather than heard
    edge: float = 5.0       # how torn the bang is
    fade: float = 1.3       # seconds until the open air is still

    def report(self):
        bang = drive(band(mix((0, 2.4, self._jolts()), (0, .8, self._roar())), 70), self.edge)
        bang = band(drive(coloured(bang, self.colour), 2.5), high=self.bright, order=1)
        # The saturation holds the roar up; in the open it falls at once.
        bang = full(bang * 10 ** (-1.1 * np.arange(len(bang)) / RATE / (self.gas + .05)))
        push = full(mix((0, .4, full(burst(self.gas + .12, 36, 125, .010))),
                        (0, 1, full(burst(self.gas * .6 + .08, 110, 290, .002)))))
        return mix((0, 1, bang), (0, .4 * self.crack, full(burst(.03, 2200, 12000, .0001))), (0, .65 * self.push, push))

    def shot(self, stereo=True):
        """In the open."""
        def answer():
            # It darkens at once, and leaves room for the voices of those who come.
            rolling = mix((0, 1, burst(self.fade, 110, 1100, .03)), (0, .5, burst(self.fade * .35, 1100, 5000, .015)))
            return full(coloured(rolling, self.colour)) * np.exp(.3 * wander(self.fade, 12))

        return mix((0, 1, self.report()), (.015, self.air, wide(answer) if stereo else answer()))

    def _jolts(self):
        """A blow and the suction after it, then the same from the ground and the shooter."""
        t = seconds(.012) / (self.bore * 2.6e-5)
        jolt = (1 - t) * np.exp(-t)
        return mix(*((at, gain, jolt) for at, gain in ((0, 1), (.0011, -.4), (.0026, .35), (.0061, -.25))))

    def _roar(self):
        x = noise(self.gas)
        notes = [n * HOT_GAS / 4 / self.barrel for n in (1, 3, 5, 7)]
        pipe = sum(unit(band(x, note * .85, note * 1.18, 1)) / (i + 1) for i, note in enumerate(notes) if note < 9000)
        return (unit(pipe) + .5 * unit(x)) * decay(self.gas)
