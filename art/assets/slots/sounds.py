"""The slot machine: its tune, a lazy swing in the menu's D minor, and the drums that roll."""
from assets.sounds._foley import click
from kit.instruments import bass, beats, bell, horn, line, piano, tick
from kit.mastering import write_loop
from kit.synth import band, mix, noise, pan, ring, space, thump, wrapped

MUSIC, ROLL = -23, -33


def brush():
    return pan(ring(.05, (5200, 7400)) * .2 + noise(.05, 2500, 9000) * .5, -.25)


def swung(pattern):
    """Pairs of eighths become the first and the last third of a beat."""
    marks = pattern.replace(" ", "")
    return "".join(f"{first}.{second}" for first, second in zip(marks[::2], marks[1::2]))


def music(beat=60 / 126):
    bar = 4 * beat
    walk = "D2 F2 A2 C3 | Bb2 A2 G2 F2 | G2 A2 Bb2 G2 | A2 G2 E2 C#2 | " * 2 \
        + "G2 Bb2 D3 Bb2 | F2 A2 C3 A2 | E2 G2 Bb2 G2 | A2 C#3 E3 A2 | " \
          "D2 F2 A2 C3 | Bb2 A2 G2 F2 | E2 G2 A2 C#3 | D3 A2 D2 A2"
    tune = "-:1 A4:.67 D5:.33 F5:1 E5:.67 D5:.33 | A4:1.67 Bb4:.33 A4:2 |" \
        "-:1 G4:.67 Bb4:.33 D5:1 C5:.67 Bb4:.33 | A4:1 C#5:.67 E5:.33 A5:2 |" \
        "-:1 A5:.67 G5:.33 F5:1 E5:.67 D5:.33 | F5:1.67 D5:.33 Bb4:2 |" \
        "G4:.67 A4:.33 Bb4:.67 D5:.33 E5:1 G5:1 | E5:.67 C#5:.33 A4:3"
    comp = ("-:1.67 F4+A4+C5:.33 -:2 | -:1.67 F4+Bb4+D5:.33 -:1 F4+Bb4:1 | "
            "-:1.67 F4+G4+Bb4:.33 -:2 | -:.67 G4+Bb4+C#5:.33 -:1 G4+A4+C#5:2 | ") * 2 \
        + "-:1.67 F4+Bb4+D5:.33 -:2 | -:1.67 F4+A4+C5:.33 -:2 | -:1.67 E4+G4+Bb4:.33 -:2 | -:.67 G4+A4+C#5:.33 -:3 | " \
          "-:1.67 F4+A4+C5:.33 -:2 | -:1.67 F4+Bb4+D5:.33 -:2 | -:.67 G4+Bb4+C#5:.33 -:3 | F4+A4+D5:1 -:3"
    reply = "Bb4:1 D5:.67 F5:.33 G5:2 | A4:1 C5:.67 F5:.33 A5:2 |" \
        "G5:.67 E5:.33 C#5:.67 Bb4:.33 G4:2 | A4:.67 C#5:.33 E5:3 |" \
        "D5:1 A4:.67 D5:.33 F5:2 | Bb5:.67 A5:.33 F5:1 D5:2 | E5:.67 G5:.33 Bb5:.67 A5:.33 C#5:2 | D5:4"
    return wrapped(space(mix(
        (0, .42, line(bass, walk, beat)),
        (0, .30, line(piano, comp, beat)),
        (0, .26, line(bell, tune, beat)),
        (8 * bar, .24, line(horn, reply, beat)),
        (8 * bar, .12, line(bell, reply, beat)),
        (0, .34, beats(brush, swung("X.x.X.xxX.x.X.xx" * 8), beat / 3)),
        (0, .10, beats(tick, "..X...X." * 16, beat / 2))), 1.1, .25, 6500, stereo=True), 16 * bar)


def roll(step=.05):
    """Ten stops a second, each with a rattle after it."""
    def tooth():
        return mix((0, .8, click(1.3, .2)), (0, .5, thump(.05, 260, 140)), (.024, .3, click(1.9, 0)))

    whirr = band(noise(1.2, 140, 900), 140, 900) * .12
    return wrapped(mix((0, 1, whirr), *((i * step * 2, .7 + .3 * (i % 2), tooth()) for i in range(10))), 20 * step)


write_loop("Sound/UI/slots_music", music, MUSIC)
write_loop("Sound/UI/slot_roll", roll, ROLL)
