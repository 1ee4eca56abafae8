"""How all chests open: the latches snap, the lid lifts a little and lets out light, then flies up."""
import numpy as np
from scipy.interpolate import PchipInterpolator
from scipy.spatial.transform import Rotation

RATE = 30
LATCH = (0, 0), (.04, 0), (.10, 118), (.15, 96), (.21, 104), (1.2, 104)
LID = (0, 0), (.26, 0), (.31, 7), (.36, 4.5), (.60, 7), (.68, 34), (.82, 112), (.90, 101), (.98, 107), (1.06, 104), (1.2, 105)


def opening(latches, lid="lid"):
    """The clip OPEN. Every further latch snaps a moment after the one before."""
    times = np.arange(0, 1.2 + .5 / RATE, 1 / RATE)

    def turning(keys, sign, late=0):
        angles = PchipInterpolator(*zip(*keys))(np.clip(times - late, 0, 1.2))
        return np.zeros((len(times), 3)), Rotation.from_euler("x", sign * angles, degrees=True)

    return {"OPEN": (times, {lid: turning(LID, -1), **{name: turning(LATCH, 1, .07 * i) for i, name in enumerate(latches)}})}


def lights(metal, mouth):
    """What shines through the seam, and what rises from the open chest."""
    return [("seamLight", (0, -mouth[1], mouth[2]), f'<ParticleSystem path="Chest/{metal}Seam"/>'),
            ("light2Obj", (0, 0, mouth[2]), f'<ParticleSystem path="Chest/{metal}"/>')]


def shell(good, low, high, finish, wall, bevel=.004, above=False):
    """An open box: its mouth is at the top, or below if it is a lid."""
    inner_low = np.add(low, (wall, wall, -1 if above else wall))
    inner_high = np.subtract(high, (wall, wall, wall if above else -1))
    return good.box(low, high, finish, bevel, 2).cut(good.box(tuple(inner_low), tuple(inner_high), bevel=0))


def rivets(good, places, way, radius, finish, sides=7):
    for place in places:
        good.lathe(place, way, [(0, radius), (radius * .55, radius * .55)], finish, sides=sides)
