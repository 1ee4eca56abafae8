"""Brings a sound to its loudness and writes it."""
import subprocess
import zlib
import numpy as np
from scipy.ndimage import minimum_filter1d, uniform_filter1d
from kit.paths import content
from kit.synth import RATE, band, chance, cut, samples

CEILING, SILENCE, MOMENT = .84, 10 ** (-58 / 20), .2


def loudness(x, steady=False):
    """Decibels below full scale as the ear weighs them: of the loudest moment, or of the whole if it is steady."""
    heard = band(x, low=60)
    heard = heard + .58 * band(heard, low=1500, order=1)
    power = np.atleast_2d(heard ** 2).sum(axis=0)
    return 10 * np.log10(power.mean() if steady else uniform_filter1d(power, samples(MOMENT), mode="constant").max())


def limited(x, ceiling):
    """Turned down for a few milliseconds around each peak that would pass the ceiling."""
    allowed = ceiling / np.maximum(np.abs(np.atleast_2d(x)).max(axis=0), ceiling)
    reach = samples(.003) | 1
    return x * uniform_filter1d(minimum_filter1d(allowed, reach), reach)


def levelled(x, target, steady, ceiling=CEILING):
    for _ in range(6):
        x = limited(x * 10 ** ((target - loudness(x, steady)) / 20), ceiling)
    return x


def trimmed(x):
    heard = np.flatnonzero(np.abs(np.atleast_2d(x)).max(axis=0) > SILENCE)
    return cut(x, heard[-1] / RATE)


def write(path, make, level, takes=1, length=None, ceiling=CEILING):
    """A sound that plays once. Further takes are "path-2", "path-3", ...: the game picks among them."""
    for name in [path] + [f"{path}-{take}" for take in range(2, takes + 1)]:
        x = levelled(band(_made(name, make), low=25), level, steady=False, ceiling=ceiling)
        _encode(name, cut(x, length) if length else trimmed(x))


def write_loop(path, make, level, quality=5):
    """The quality is that of the encoder, from -1 to 10: what stays in the background needs less."""
    x = _made(path, make)
    _encode(path, levelled(x - x.mean(axis=-1, keepdims=True), level, steady=True), quality)


def read(path):
    """The samples of any sound file, the channel first."""
    channels = int(subprocess.run(["soxi", "-c", path], capture_output=True, check=True).stdout)
    raw = subprocess.run(["sox", path, "-t", "f32", "-r", str(RATE), "-"], capture_output=True, check=True).stdout
    return np.frombuffer(raw, "<f4").reshape(-1, channels).T


def _made(name, make):
    chance.seed(zlib.crc32(name.encode()))
    return make()


def _encode(name, x, quality=5):
    raw = ["-t", "f32", "-r", str(RATE), "-c", str(x.ndim), "-"]
    subprocess.run(["sox", "-R", *raw, "-C", str(quality), "--comment", "", content(name + ".ogg")],
                   input=x.T.astype("<f4").tobytes(), check=True)
