"""The menu's theme, the loops under a mission and the stings that end it. All are in D minor and share the theme's opening."""
from functools import partial

import numpy as np

from assets.sounds._foley import drop
from kit.instruments import (accordion, bass, beats, bell, big_drum, choir, flute, glass, hand_drum, harp, hertz, horn,
                             iron_drum, line, piano, riser, sequencer, strings, tick, tom, tremolo)
from kit.mastering import write, write_loop
from kit.synth import chance, full, mix, pan, samples, space, swell, wrapped

STING = -15


def hall(*layers):
    return space(mix(*layers), 3.4, .5, 5000, stereo=True)


def broken_chords(*chords):
    """A bar of eighths for each chord of root, fifth and tenth."""
    return " ".join(f"{root}:.5 {fifth}:.5 {tenth}:1 {fifth}:1 {tenth}:1" for root, fifth, tenth in map(str.split, chords))


def menu(beat=60 / 72):
    """A lament for piano, then its answer with strings and drums, ending on the dominant so that it leads round."""
    bar = 4 * beat
    lament = "D5:1.5 A4:.5 F5 E5 | D5:3 -:1 | D5:1.5 Bb4:.5 G5 F5 | E5:2 C#5:2 |" \
             "D5:1.5 A4:.5 F5 E5 | D5:2 F5 A5 | G5:1.5 F5:.5 Eb5 D5 | C#5:3 A4"
    answer = "A5:2 F5 D5 | Bb5:2 A5 F5 | G5:1.5 A5:.5 Bb5 G5 | A5:3 F5 | F5:1.5 G5:.5 F5 D5 | Eb5:2 G5 Bb4 | D5:2 E5:2 | C#5:4"
    d, b_flat, g, a, e_flat = "D3 A3 F4", "Bb2 F3 D4", "G2 D3 Bb3", "A2 E3 C#4", "Eb3 Bb3 G4"
    left_hand = broken_chords(d, b_flat, g, a, d, b_flat, e_flat, a, d, b_flat, g, d, b_flat, e_flat, "A2 E3 D4", a)
    roots = "D2:4 Bb1:4 G1:4 A1:4 D2:4 Bb1:4 Eb2:4 A1:4 D2:4 Bb1:4 G1:4 D2:4 Bb1:4 Eb2:4 A1:8"
    harmony = "F3+A3+D4:4 F3+Bb3+D4:4 G3+Bb3+D4:4 F3+A3+D4:4 F3+Bb3+D4:4 G3+Bb3+Eb4:4 E3+A3+D4:4 E3+A3+C#4:4"
    return wrapped(hall(
        (0, .55, line(piano, lament + " " + answer, beat)),
        (0, .26, line(piano, left_hand, beat)),
        (0, .22, line(strings, roots, beat)),
        (4 * bar, .06, line(tremolo, "A5:8 Bb5:4 A5:4", beat)),
        (8 * bar, .17, line(strings, harmony, beat)),
        (8 * bar, .14, line(strings, answer, beat)),
        (0, .25, beats(big_drum, "X... .... .... .... " * 2, beat)),
        (8 * bar, .3, beats(big_drum, "X..x.... " * 6 + "X..x..x. X.......", beat / 2)),
        (7 * bar, .1, riser(bar)),
        (0, .07, line(bell, "D4:32 D4:16 Bb3:8 A3:8", beat))), 16 * bar)


def figure(instrument, steps, roots, beat, meter):
    """An ostinato: it repeats its steps, in semitones, in each bar over the next root."""
    notes = steps.split()
    return mix(*(((bar * meter + i * meter / len(notes)) * beat, chance.uniform(.8, 1),
                  instrument(hertz(root) * 2 ** (int(step) / 12), beat / 2))
                 for bar, root in enumerate(roots.split()) for i, step in enumerate(notes) if step != "-"))


def journey(beat, steps, roots, chords, lead, call, answer, drums, close, far, meter=4, bars=40, low=bass, pad=strings,
            drum=big_drum):
    """
    Music under a mission, in D minor: it begins with its pulse, gathers, falls back to a held breath, and comes again with
    all it has. Roots, chords and the two melodies fill eight bars, drums and what is struck close by one.
    """
    part, step, last = 8 * meter * beat, meter * beat / len(drums), bars // 8 - 1
    breath = last - 1
    pulse, harmony = figure(low, steps, roots, beat, meter), line(pad, chords, beat)
    rhythm, strikes = beats(drum, drums * 8, step), beats(close, (far + "." * len(far)) * 4, step)
    melodies = [line(lead, melody, beat) for melody in (answer, call)]
    doubled = [line(pad, melody, beat) for melody in (answer, call)]
    layers = []
    for at in range(last + 1):
        voices = ((.13, harmony), (.34 * (at != breath), pulse), (.34 * (at not in (0, breath)), rhythm),
                  (.16 * (at > 1 and at != breath), strikes), (.18 * (at > 0), melodies[at % 2]),
                  (.1 * (at > breath // 2), doubled[at % 2]))
        layers += [(at * part, gain, x) for gain, x in voices if gain]
    layers += [(last * part - 2 * meter * beat, .12, riser(2 * meter * beat)),
               (breath * part, .08, line(tremolo, f"A5:{4 * meter} Bb5:{4 * meter}", beat))]
    # The file begins a moment before the first beat, where least is heard of its seam. The encoder misses the ends of loud notes.
    length = bars * meter * beat
    return np.roll(wrapped(hall(*layers), length), samples(.06), axis=-1) * swell(length, .012, .06)


def bright_piano(pitch, length):
    return piano(2 * pitch, length)


def side_drum():
    return pan(tom(), .35)


def anvil():
    return pan(bell(1180, .1), .4)


def drip():
    return pan(full(drop(700, 1900)), chance.uniform(-.6, .6))


# Each quotes the four notes that open the menu's theme.
JOURNEYS = {
    "town": dict(
        beat=60 / 104, steps="0 0 0 1 0 0 1 0", roots="D2 D2 D2 D2 Bb1 G1 Eb2 A1",
        chords="D3+A3:16 D3+F3:4 D3+G3:4 Eb3+G3:4 C#3+E3:4",
        lead=piano, call="D5:1.5 A4:.5 F5 E5:5 -:8 D5:1.5 A4:.5 F5 Eb5 D5:4 -:8",
        answer="A4:3 Bb4 A4:4 F4:3 G4 A4:4 Bb4:3 A4 G4:4 E4:8",
        drums="X..x..x.", close=side_drum, far="....x.xx"),
    "siege": dict(
        pad=choir,
        beat=60 / 105, steps="0 - 0 0 - 0 3 1", roots="D2 D2 C2 C2 Bb1 Bb1 A1 A1",
        chords="D3+F3:8 C3+G3:8 Bb2+F3:8 A2+E3:4 A2+C#3:4",
        lead=horn, call="D4:1.5 A3:.5 F4 E4:5 D4:2 C4:2 E4:4 F4:3 D4 F4:4 E4:8",
        answer="A4:4 F4:2 D4:2 G4:4 E4:4 F4:2 G4:2 A4:4 C#4:8",
        drums="X..xX.x.X.xxX.x.", close=side_drum, far="x.xxx.xxx.xxXXXX"),
    "sewer": dict(
        low=harp, pad=glass, drum=hand_drum,
        beat=60 / 80, steps="0 - - 1 - 0 - -", roots="D2 D2 Eb2 D2 D2 C2 Bb1 A1",
        chords="D3+A3:8 Eb3+Bb3:4 D3+A3:12 C#3+G3:8",
        lead=bell, call="D4:1.5 A3:.5 F4 E4:13 -:16", answer="-:4 Eb4:4 D4:8 -:4 C4:4 A3:8", drums="X.....x.", close=drip,
        far="..x.xx.x", bars=32),
    "laboratory": dict(
        low=sequencer, pad=glass,
        beat=60 / 126, steps="0 12 7 12 1 12 7 12", roots="D2 D2 D2 D2 F2 F2 E2 E2", chords="D3+Ab3:16 F3+B3:8 E3+Bb3:8",
        lead=bright_piano, call="D4:.5 -:.5 A4:.5 -:.5 F4 E4:5 -:8 D4:.5 -:.5 A4:.5 -:.5 Ab4 G4:13",
        answer="F4 -:3 E4 -:3 F4 -:3 Ab4 -:3 B3 -:3 F4 -:3 E4 -:3 Bb3:4", drums="X...x...", close=tick, far="xxXxxXxx",
        bars=48),
    "subway": dict(
        low=sequencer, drum=iron_drum,
        beat=60 / 120, steps="0 0 - 0 0 - 3 -", roots="D2 D2 F2 F2 G2 G2 A1 A1",
        chords="D3+A3:8 F3+C4:8 G3+D4:8 A3+E4:4 A3+C#4:4",
        lead=horn, call="-:8 D4:1.5 A3:.5 F4 E4:5 -:8 G3:2 A3:6", answer="A4:6 G4:2 F4:6 E4:2 D4:6 E4:2 C#4:8",
        drums="X.xX.x..", close=tick,
        far="X.xX.xX.", bars=48),
    "ship": dict(
        low=harp, pad=accordion, drum=hand_drum,
        beat=60 / 138, steps="0 - 7 - 7 -", roots="D2 D2 G1 A1 Bb1 G1 E2 A1",
        chords="D3+F3:6 G3+Bb3:3 A3+C#4:3 F3+Bb3:3 G3+Bb3:3 G3+E4:3 A3+C#4:3",
        lead=piano, call="D5:1.5 A4:.5 F5 E5:3 D5:2 Bb4 A4:3 F5:2 D5 Bb4:3 G4:2 Bb4 A4:3",
        answer="A5:3 F5:2 D5 Bb4:3 C#5:3 D5:2 F5 G5:3 E5:3 C#5:3",
        drums="X...x.", close=side_drum, far="..x.x.", meter=3, bars=72),
    "island": dict(
        low=harp, pad=choir, drum=hand_drum,
        beat=60 / 100, steps="0 - - 0 - 7 5 -", roots="D2 D2 F2 C2 D2 D2 G1 A1",
        chords="D3+A3:8 F3+A3:4 E3+G3:4 D3+A3:8 G3+Bb3:4 E3+A3:4",
        lead=flute, call="D4:1.5 A3:.5 F4 E4:5 -:8 C4:2 D4:14",
        answer="A4:2 G4:2 F4:4 E4:2 C4:2 D4:4 F4:2 G4:2 A4:4 G4:4 E4:4",
        drums="X..xx.x.", close=side_drum, far="x.Xx.xXx"),
    "mine": dict(
        pad=accordion, drum=iron_drum,
        beat=60 / 84, steps="0 - - 0 7 - 10 -", roots="D2 D2 Bb1 C2 G1 Bb1 Eb2 A1",
        chords="D3+A3:8 F3+Bb3:4 G3+C4:4 G3+D4:8 Eb3+Bb3:4 E3+A3:4",
        lead=horn, call="D4:1.5 A3:.5 F4 E4:5 -:8 G3:2 A3:2 D4:3 F4 E4:8", answer="D4:3 C4 A3:8 -:4 D4:3 F4 E4:8 C#4:4",
        drums="X...x.X.", close=anvil, far="..x...Xx", bars=32),
    # The bosses: those who stride, and those who leap.
    "giant": dict(
        pad=choir, drum=iron_drum,
        beat=60 / 126, steps="0 0 1 0 0 1 3 1", roots="D2 D2 Eb2 D2 D2 F2 Eb2 C#2",
        chords="D3+Ab3:8 Eb3+A3:4 D3+Ab3:8 F3+B3:4 Eb3+A3:4 C#3+G3:4",
        lead=horn, call="D4:1.5 A3:.5 F4 Eb4:5 D4:8 F4:1.5 D4:.5 Ab4 G4:5 C#4:8",
        answer="D4:4 Eb4:4 F4:4 Ab4:4 G4:4 F4:4 Eb4:4 C#4:4",
        drums="X.xXX.xxX.xXXXXX", close=side_drum, far="x.Xxx.XxX.XxXXXX", bars=48),
    "hunter": dict(
        beat=60 / 160, steps="0 12 0 1 0 12 3 1", roots="D2 D2 D2 F2 G2 G2 Eb2 A1",
        chords="D3+F3:12 F3+Ab3:4 G3+Bb3:8 Eb3+Bb3:4 C#3+A3:4",
        lead=tremolo, call="D5:1.5 A4:.5 F5 E5:5 D5:2 F5:2 Ab5:4 G5:8 Eb5:4 C#5:4",
        answer="A5:4 F5:4 D5:4 Ab5:4 G5:4 D5:4 Bb4:4 A5:4",
        drums="X..x..X.", close=side_drum, far="xxXxxXxX", bars=64),
}


def win(beat=.34):
    """The theme's opening, for once in the major."""
    return hall((0, .4, line(horn, "D4:1.5 A3:.5 F4 G4 A4+F#4:7", beat)),
                (0, .45, line(strings, "Bb2+F3+D4:2 C3+G3+E4:2 D2+D3+A3+F#4:7", beat)),
                (0, .6, beats(big_drum, "X...x.xxX", beat / 2)),
                (4 * beat, .2, line(bell, "D5+A5:4", beat)))


def lose(beat=.6):
    """The same, sinking."""
    return hall((0, .5, line(piano, "D4+D2:1.5 A3:.5 Eb4 D2+D3+Ab3:4", beat)),
                (0, .45, line(strings, "D2+A2+F3:3 D2+Eb3+Ab3:4", beat)),
                (0, .7, beats(big_drum, "X..X", beat)),
                (3 * beat, .25, line(bell, "D3:5", beat)))


def succeed():
    """The blow with which the title is stamped on the result; it falls into the last chord of win."""
    return hall((0, .8, big_drum()), (0, .5, tom()), (0, .35, line(bell, "D5:.2 A5:1", .5)))


def trailer(beat=.5):
    """Five seconds for a video: the theme over drums that close in, up to a last blow."""
    return hall((0, .75, big_drum()),
                (0, .5, line(strings, "D2+A2+D3:4 Bb1+F2+D3:3 A1+A2+E3:2 D2+D3:1", beat)),
                (0, .34, line(horn, "D4:1.5 A3:.5 F4 E4 D4:1.5 F4:.5 A4 G4 A4+D4:2", beat)),
                (0, .12, line(tremolo, "A5:4 Bb5:3 A5+C#6:2", beat)),
                (4 * beat, .4, beats(big_drum, "X...X.x.X.X.XxXxX", beat / 4)),
                (4 * beat, .2, pan(beats(tom, "..x...x..x.xx.XXX", beat / 4), .35)),
                (2 * beat, .22, riser(6.8 * beat)),
                (9 * beat, .85, big_drum()), (9 * beat, .5, tom()), (9 * beat, .25, line(bell, "D4+D3:4", .5)))


write_loop("Sound/Bg/menu", menu, -21)
for name, score in JOURNEYS.items():
    write_loop(f"Sound/Bg/{name}", partial(journey, **score), -29, quality=-.2)
for sting in (win, lose, succeed, trailer):
    write(f"Sound/Bg/{sting.__name__}", sting, STING)
