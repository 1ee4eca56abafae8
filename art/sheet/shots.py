"""Tells how well weapons can be told apart by ear: prints the pairs whose shots sound most alike.

Words on the command line keep only the pairs with one of these weapons.
"""
import sys
from itertools import combinations, combinations_with_replacement

import numpy as np

from kit.mastering import loudness, read
from kit.paths import CONTENT
from kit.synth import RATE, samples

PAIRS = 12
HEARD, STEP = samples(.3), samples(.01)
WINDOW, FINE = np.hanning(1024), 4096
ONSET, FLOOR = .05, -50         # a share of the peak, and dB below the loudness of the shot
THIRDS = 50 * 2 ** (np.arange(26) / 3)


def spectrum(path):
    """The shot in dB, by steps of 10 ms and thirds of an octave, at the same loudness as all others."""
    x = read(path)
    start = np.flatnonzero(np.abs(x).max(axis=0) > ONSET * np.abs(x).max())[0]
    x = x[:, start:start + HEARD + len(WINDOW)] * 10 ** (-loudness(x) / 20)
    x = np.pad(x, ((0, 0), (len(WINDOW) // 2, HEARD + len(WINDOW) - x.shape[1])))
    moments = np.lib.stride_tricks.sliding_window_view(x, len(WINDOW), axis=1)[:, :HEARD:STEP] * WINDOW
    power = (np.abs(np.fft.rfft(moments, FINE)) ** 2).sum(axis=0) * 2 / FINE / np.sum(WINDOW ** 2)
    bands = np.searchsorted(np.fft.rfftfreq(FINE, 1 / RATE), THIRDS)
    return np.maximum(10 * np.log10(np.add.reduceat(power, bands, axis=1)[:, :-1] + 1e-12), FLOOR)


def distance(one, other):
    """The mean over all takes."""
    pairs = combinations(one, 2) if one is other else ((a, b) for a in one for b in other)
    return np.mean([np.abs(a - b).mean() for a, b in pairs])


def main():
    kinds = (CONTENT / "GameData/Configs/GunConfigs.txt").read_text().splitlines()[:5]
    kinds = [kind.split(",") for kind in kinds]
    shots = {gun: [spectrum(path) for path in sorted((CONTENT / "bundles" / gun).glob(f"{gun}_Shoot*.ogg"))]
             for kind in kinds for gun in kind}
    distances = {pair: distance(*map(shots.get, pair)) for pair in combinations_with_replacement(shots, 2)}
    words = [word.lower() for word in sys.argv[1:]]
    closest = sorted((apart, *pair) for pair, apart in distances.items()
                     if pair[0] != pair[1] and (not words or any(gun.lower() in words for gun in pair)))
    for apart, one, other in closest[:PAIRS]:
        print(f"{apart:4.1f} dB  {one} and {other}")
    takes = np.median([distances[gun, gun] for gun in shots])
    within = np.median([distances[pair] for kind in kinds for pair in combinations(kind, 2)])
    print(f"Two takes of one weapon differ by {takes:.1f} dB, two weapons of one kind by {within:.1f} dB.")


if __name__ == "__main__":
    main()
