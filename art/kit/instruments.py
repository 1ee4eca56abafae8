"""A small band for the music. Notes are written as "D3", "Bb4", "C#5"."""
import numpy as np

from kit.synth import (band, bend, burst, chance, decay, drive, full, mix, noise, pan, resonate, ring, samples, saw, swell,
                       thump, tone, unit, wander, wide)

STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def hertz(note):
    step = STEPS[note[0]] + note.count("#") - note.count("b") + 12 * int(note[-1])
    return 440 * 2 ** ((step - 57) / 12)


def line(instrument, score, beat):
    """A voice written as "D4:2 F4 -:1 D3+A3:4": notes, rests and chords, each a beat long unless it says otherwise."""
    layers, at = [], 0
    for word in score.replace("|", " ").split():
        chord, _, beats = word.partition(":")
        length = float(beats or 1) * beat
        if chord != "-":
            layers += [(at, chance.uniform(.8, 1), instrument(hertz(note), length)) for note in chord.split("+")]
        at += length
    return mix(*layers)


def beats(drum, pattern, step):
    """A drum's part written as "X..x": hard, rest, rest, soft."""
    marks = pattern.replace(" ", "")
    return mix(*((i * step, 1 if mark == "X" else .45, drum()) for i, mark in enumerate(marks) if mark != "."))


def piano(pitch, length):
    """An old upright: two stiff strings a little out of tune, under a soft hammer."""
    life = min(length + 3.5, 7 * (220 / pitch) ** .4)
    layers = [(0, .05, burst(.06, 150, 1400))]
    for n in range(1, min(14, int(7000 / pitch))):
        partial, rings = pitch * n * (1 + .0003 * n * n) ** .5, life / n ** .55
        strings = tone(rings, partial * .9988) + .7 * tone(rings, partial * 1.0014)
        layers.append((0, chance.uniform(.7, 1) / n ** 1.35, strings * decay(rings, .003)))
    return pan(full(mix(*layers)), max(-.6, min(.6, (pitch - 330) / 700)))


def strings(pitch, length, brightness=2200):
    """A section, each player with a vibrato of their own."""
    held = length + .7

    def desk():
        players = sum(saw(held, pitch * (1 + .004 * wander(held, 1.5) + .003 * tone(held, chance.uniform(4.5, 6))))
                      for _ in range(3))
        return unit(band(players, 60, brightness)) * swell(held, min(1.2, length / 2), .9)

    return wide(desk) * .3


def tremolo(pitch, length):
    """High strings that shiver and grow."""
    x = strings(pitch, length, 4200)
    held = length + .7
    return x * (.65 + .35 * tone(held, 11 + wander(held, 2))) * bend(held, .15, .4, 1, .8)


def choir(pitch, length):
    """Men and women on a dark vowel, far back."""
    held = length + .9

    def row():
        folds = sum(saw(held, pitch * (1 + .005 * wander(held, 2) + .006 * tone(held, chance.uniform(4.6, 5.6))))
                    for _ in range(3))
        sung = resonate(unit(band(folds, high=3500)) + .5 * noise(held, 500, 4000), (430, 90), (760, 110), (2600, 260))
        return unit(sung) * swell(held, min(.7, length / 2), .9)

    return wide(row) * .3


def glass(pitch, length):
    """The rims of wet glasses."""
    held = length + 1.4

    def rim():
        breath = 1 + .25 * wander(held, 3)
        return sum(gain * tone(held, pitch * ratio * (1 + .0015 * wander(held, 2)))
                   for ratio, gain in ((1, 1), (2, .45), (2.76, .2), (4.1, .12))) * breath * swell(held, min(.9, length / 2), 1.4)

    return wide(lambda: unit(rim())) * .3


def accordion(pitch, length):
    """Two reeds for each note, tuned apart."""
    held = length + .12

    def reed(detune):
        return band(saw(held, pitch * detune) - .7 * saw(held, pitch * detune), 150, 4200) * (1 + .1 * wander(held, 5))

    bellows = swell(held, min(.09, length / 2), .12)
    return mix((0, .3, pan(unit(reed(.9965)) * bellows, -.4)), (0, .3, pan(unit(reed(1.0045)) * bellows, .4)))


def flute(pitch, length):
    """Of bone: more breath than tone."""
    held = length + .15
    note = pitch * (1 + .006 * tone(held, 5) * np.linspace(0, 1, samples(held)))
    air = unit(band(noise(held), pitch * .97, pitch * 1.03, 1)) * .4 + noise(held, 2000, 7000) * .06
    return full((tone(held, note) + .25 * tone(held, 2 * note) + air) * swell(held, .07, .15))


def harp(pitch, length):
    """A plucked string, dull and long."""
    life = max(length * 2, 1.2)
    return full(mix(*((0, 1 / n ** 1.2, tone(life / n ** .7, pitch * n) * decay(life / n ** .7, .002))
                      for n in range(1, min(12, int(5000 / pitch)))), (0, .1, burst(.03, 300, 2500))))


def sequencer(pitch, length):
    """An old synthesiser, whose filter shuts after each note."""
    life = length * 1.6
    square = np.sign(tone(life, pitch)) + .5 * saw(life, pitch * 1.006)
    return full(band(square, 60, 500) + band(square, 500, 4500) * decay(life) ** 1.6) * decay(life, .003) ** .5


def bass(pitch, length):
    """Short and growling; its overtones carry it on small speakers."""
    life = length * 2.6
    raw = saw(life, pitch * .997) + saw(life, pitch * 1.003)
    plucked = band(raw, 100, 380) + .25 * tone(life, pitch) + band(raw, 300, 1500) * decay(life) ** .5
    return drive(plucked * decay(life, .006), 1.8)


def horn(pitch, length):
    held = length + .3
    lips = sum(saw(held, pitch * (detune + .003 * wander(held, 5))) for detune in (.997, 1, 1.004))
    force = swell(held, .06, .35)
    return full(band(lips, high=600) * force + band(lips, 600, 2200) * force ** 3 * bend(held, 1, .5, .3))


def bell(pitch, length):
    return ring(length + 2, [pitch * ratio for ratio in (1, 2.005, 2.76, 4.07, 5.4)])


def big_drum():
    return drive(mix((0, 1, thump(.7, 135, 58)), (0, .7, ring(.6, (112, 168, 233, 302))), (0, .3, burst(.16, 150, 2200))), 1.6)


def iron_drum():
    """An oil drum under a hammer."""
    sheet = ring(.5, [97 * ratio for ratio in (1, 1.6, 2.3, 3.9, 5.2, 8.1, 11.7)])
    return drive(mix((0, 1, thump(.4, 120, 66)), (0, .9, sheet), (0, .5, burst(.03, 900, 7000, .0002))), 1.5)


def hand_drum():
    """Skin on a wooden frame."""
    return full(mix((0, 1, thump(.5, 118, 84)), (0, .35, ring(.3, (168, 251, 330))), (0, .3, burst(.035, 400, 3200))))


def tom():
    return full(mix((0, 1, thump(.45, 220, 112)), (0, .2, burst(.08, 300, 3000))))


def tick():
    return pan(full(burst(.06, 5000, 11000)), chance.uniform(-.6, .6))


def riser(length):
    """A cymbal played backwards."""
    return wide(lambda: noise(length, 1800, 8000) * decay(length, .03)[::-1] ** .6) * .3
