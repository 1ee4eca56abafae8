"""A gull's call."""
from kit.synth import bend, drive, mix, swell, tone


def gull(pitch=1.0, calls=4):
    """One long cry after the other, each weaker."""
    curve = bend(.38, 880, 1500, 1350, 960) * pitch
    return mix(*((at, gain, drive(tone(.38, curve), 1.6) * swell(.38, .06, .25))
                 for at, gain in ((0, 1), (.46, .9), (.9, .7), (1.3, .5))[:calls]))
