"""Voices without words: vocal folds that beat unevenly, heard through a mouth that moves from vowel to vowel."""
from dataclasses import dataclass
import numpy as np
from kit.synth import about, band, bend, chance, drive, noise, resonate, swell, tone, turns, unit, wander

# A man's first three resonances. "e" is the vowel of "bed", "A" of "bad", "@" the slack one of "uh".
VOWELS = {"a": (760, 1150, 2500), "A": (700, 1620, 2450), "e": (540, 1780, 2500), "i": (340, 2100, 2800), "@": (560, 1250, 2450),
          "o": (500, 840, 2480), "u": (340, 760, 2300), "r": (450, 1180, 1650)}
WIDTHS = (110, 130, 190)
UPPER = ((3400, 260), (4400, 340), (5500, 500), (6800, 800))


@dataclass(frozen=True)
class Throat:
    pitch: float
    size: float = 1     # of the mouth and gullet, against a man's
    rough: float = .6   # how unevenly the folds beat
    growl: float = .5   # the slow rattle of the flesh above them
    breath: float = .3
    wet: float = .3     # gurgling

    def cry(self, length, vowels, tune, effort, strain=2.0):
        """The tune is in multiples of the throat's pitch; it, the vowels and the effort are spread over the length."""
        pitch = about(self.pitch) * bend(length, *tune) * (1 + self.rough * (.06 * wander(length, 7) + .07 * wander(length, 70)))
        force = bend(length, *effort) * (1 + .3 * self.rough * wander(length, 8)) * swell(length, .025, min(.15, length / 3))
        folds, opening = self._folds(length, pitch)
        air = unit(noise(length, 350, 9000) * (.35 + opening))
        # A weak voice is mostly air.
        source = (folds * force ** 1.4 + air * self.breath * force ** .7) * self._rattle(length) * self._gurgle(length)
        return band(drive(self._mouth(source, length, vowels), strain), 65, 8000)

    def whisper(self, length, vowels, effort):
        source = noise(length, 350, 9000) * bend(length, *effort) * swell(length, .02, .05) * self._gurgle(length)
        return drive(self._mouth(source, length, vowels), 1)

    def _folds(self, length, pitch):
        phase = turns(length, pitch)
        beat, share = phase.astype(int), phase % 1
        opening = np.where(share < .6, (share / .6) ** 2 * (1 - share / .6), 0) * 6.75
        strength = np.exp(chance.standard_normal(beat[-1] + 1) * .45 * self.rough)[beat]
        # Now and then every second beat fails, and the voice breaks an octave down.
        strength *= 1 - beat % 2 * np.clip(.5 + 1.2 * wander(length, 4), 0, 1) * self.rough
        return unit(np.diff(opening * strength, prepend=0)), opening

    def _rattle(self, length):
        flaps = (.5 + .5 * tone(length, about(34, .2) / self.size * (1 + .35 * wander(length, 18)))) ** 2
        depth = self.growl * (.75 + .25 * wander(length, 3))
        return 1 - depth + 2 * depth * flaps

    def _gurgle(self, length):
        return np.exp(1.4 * self.wet * wander(length, 45))

    def _mouth(self, source, length, vowels):
        size = about(self.size, .04)
        tracks = zip(*(VOWELS[vowel] for vowel in vowels))
        moving = [(bend(length, *track) / size * (1 + .03 * wander(length, 6) + .1 * self.wet * wander(length, 35)), width)
                  for track, width in zip(tracks, WIDTHS)]
        x = resonate(source, *moving, *((pitch / size, width) for pitch, width in UPPER))
        # The rasp at the teeth is what lets a voice be heard, and placed, through gunfire.
        return unit(x) + .3 * unit(band(x, low=2400 / size, order=4)) + .07 * unit(band(source, 3500, 8000))
