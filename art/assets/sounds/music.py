"""The menu's theme, the loops under a mission and the stings that end it. All are in D minor and share the theme's opening."""
from kit.instruments import bass, beats, bell, big_drum, horn, line, piano, riser, strings, tick, tom, tremolo
from kit.mastering import write, write_loop
from kit.synth import mix, pan, space, wrapped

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


def tension(beat=60 / 104):
    """A pulse that leans on the half step above its root, and gathers drums. It leaves the middle free for the voices."""
    bar = 4 * beat

    def pulse(root, above):
        return f"{root} {root} {root} {above} {root} {root} {above} {root} " * 2

    ostinato = pulse("D2", "Eb2") * 4 + pulse("Bb1", "D2") + pulse("G1", "Bb1") + pulse("Eb2", "D2") + pulse("A1", "Bb1") \
        + pulse("D2", "Eb2") * 2
    drums = "X....... ........ " * 2 + "X..x..x. X....... " * 2 + "X..x..X. X..x..xx " * 4 + "X....... ........ " * 2
    toms = "........ ....x.x. ........ ..x.X.xx " * 3 + "........ ....x.x. x..x..x. X.xxX.XX"
    return wrapped(hall(
        (0, .34, line(bass, ostinato, beat / 2)),
        (0, .36, beats(big_drum, drums, beat / 2)),
        (8 * bar, .2, pan(beats(tom, toms, beat / 4), .35)),
        (4 * bar, .14, beats(tick, "X.xxX.x. " * 24, beat / 4)),
        (0, .12, line(strings, "D3+A3:16 D3+Bb3:16 D3+F3:8 D3+G3:8 Eb3+G3:8 C#3+E3:8 D3+A3:16", beat)),
        (4 * bar, .09, line(tremolo, "A5:8 A5+Bb5:8 D6:8 D6+Eb6:8 G5+Bb5:8 A5+Bb5:8", beat)),
        (2 * bar, .2, line(piano, "D5:1.5 A4:.5 F5 E5:5 -:48 D5:1.5 A4:.5 F5 Eb5 D5:4", beat)),
        (8 * bar, .15, line(horn, "D3:6 F3:2 D3:4 Bb2:4 Eb3:6 G3:2 E3:4 C#3:4", beat)),
        (7 * bar, .12, riser(bar)),
        (15 * bar, .12, riser(bar))), 20 * bar)


def mine(beat=60 / 84):
    """Hammers on steel, and a horn that nobody answers. It strides where the other loop runs."""
    bar = 4 * beat
    stride = "D2:1.5 D2:.5 A1 C2 | D2:1.5 D2:.5 F2 C2 | Bb1:1.5 Bb1:.5 F2 Bb1 | C2:1.5 C2:.5 G2 C2 |"
    away = "G1:1.5 G1:.5 D2 F2 | Bb1:1.5 Bb1:.5 F2 A1 | Eb2:1.5 Eb2:.5 Bb1 G1 | A1:1.5 A1:.5 C#2 E2 |"
    hammers = "..x. ..X. ..x. ..Xx " * 16
    return wrapped(hall(
        (0, .36, line(bass, stride * 2 + away + stride + away, beat)),
        (0, .30, beats(big_drum, "X... ..x. X..x .... " * 20, beat / 4)),
        (4 * bar, .075, beats(lambda: pan(bell(1180, .1), .4), hammers, beat / 4)),
        (0, .13, line(strings, "D3+A3:8 F3+Bb3:4 G3+C4:4 D3+A3:8 F3+Bb3:4 G3+C4:4 G3+D4:8 Eb3+Bb3:4 E3+A3:4 "
                               "D3+A3:16 G3+Bb3:8 Eb3+G3:4 C#3+E3:4", beat)),
        (8 * bar, .17, line(horn, "D4:3 C4:1 A3:4 -:4 G3:2 A3:2 D4:3 F4:1 E4:6 -:2", beat)),
        (2 * bar, .15, line(piano, "D5:.5 -:.5 A4:.5 -:.5 C5:2 | -:4 | D5:.5 -:.5 F5:.5 -:.5 E5:2 | "
                                   "-:28 D5:.5 -:.5 A4:.5 -:.5 C5:2 | G4:4", beat)),
        (12 * bar, .08, line(tremolo, "A5:8 Bb5:4 C6:4", beat)),
        (15 * bar, .1, riser(bar))), 20 * bar)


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
write_loop("Sound/Bg/tension", tension, -29)
write_loop("Sound/Bg/mine", mine, -29)
for sting in (win, lose, succeed, trailer):
    write(f"Sound/Bg/{sting.__name__}", sting, STING)
